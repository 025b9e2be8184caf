namespace Fivelane.Game;

/// <summary>Length, speed and beat of every world.</summary>
static class WorldTable
{
    // Must stand first: the worlds below are made from it.
    public static readonly FloatRange GlobalVelocityRange = new(3.75f, 8);

    /// <summary>The worlds by world index.</summary>
    public static readonly WorldData[] Worlds =
    [
        // name, rows, start and top velocity, share of the rows over which it grows, rows a beat
        new("1", 500, 0.525f, 0.525f, 1, 6),
        new("2", 650, 0.625f, 0.625f, 1, 7),
        new("3", 805, 0.725f, 0.8f, 1, 5),
        new("4", 970, 0.8f, 1, 1, 6),
        new("5", 1170, 0.85f, 1, 0.5f, 6),
        new("6", 1095, 0.85f, 0.9f, 0.9f, 6),
        new("7", 1150, 0.85f, 0.9f, 0.9f, 6),
        new("8", 914, 0.895f, 0.9f, 0.85f, 6),
        new("9", 1118, 0.87f, 0.9f, 0.9f, 6),
        new("10", 1112, 0.8f, 0.9f, 1, 6),
        new("11", 1136, 0.85f, 1, 1, 6),
        new("12", 1100, 0.8f, 0.9f, 1, 6),
        new("13", 650, 0.625f, 0.625f, 1, 7),
        new("14", 1043, 0.85f, 0.85f, 1, 6),
        new("15", 1042, 0.875f, 0.875f, 1, 7),
        new("16", 1035, 0.725f, 0.8f, 1, 5),
        new("17", 1079, 0.875f, 0.875f, 1, 7) { RewindsProps = true },
        new("18", 780, 0.65f, 0.65f, 1, 7),
        new("19", 1022, 0.85f, 1, 1, 7),
        new("20", 946, 0.7f, 0.75f, 1, 7) { ExtendFrom = 5, RamFrom = 11 },
        new("21", 1188, 0.85f, 0.875f, 1, 7),
        new("22", 1070, 0.725f, 0.8f, 1, 7),
        new("23", 1150, 0.85f, 0.9f, 0.9f, 6),
        new("24", 1040, 0.725f, 0.8f, 1, 7),
        new("25", 1150, 0.85f, 0.85f, 0.85f, 6),
        new("26", 1150, 0.85f, 0.85f, 0.85f, 6),
        new("27", 1130, 0.8f, 0.8f, 0.85f, 6),
        new("28", 1142, 0.87f, 1, 1, 7),
        new("29", 1050, 0.725f, 0.8f, 0.85f, 6),
        new("30", 1142, 0.87f, 1, 1, 7),
        new("31", 969, 0.65f, 0.8f, 1, 7),
        new("32", 1105, 0.85f, 0.9f, 1, 7),
        new("33", 712, 0.6f, 0.7f, 1, 7),
        new("34", 1130, 0.85f, 0.9f, 1, 7),
        new("35", 728, 0.625f, 0.7f, 1, 7),
        new("36", 456, 0.45f, 0.625f, 1, 7),
        new("37", 1118, 0.87f, 0.9f, 0.9f, 6),
        new("38", 944, 0.625f, 0.625f, 1, 7),
        new("39", 764, 0.725f, 0.8f, 0.9f, 6),
        new("40", 1100, 0.8f, 1, 1, 7),
        new("41", 845, 0.525f, 0.7f, 1, 7),
        new("42", 1180, 0.87f, 0.9f, 0.9f, 6) { RiderRows = 15 },
        new("43", 485, 0.625f, 0.625f, 1, 7),
        new("44", 1154, 0.87f, 0.9f, 0.9f, 6),
        new("45", 511, 0.725f, 0.8f, 0.9f, 6),
        new("46", 1355, 0.725f, 0.8f, 0.9f, 6),
        new("47", 1145, 0.725f, 0.8f, 0.9f, 6),
        new("48", 1660, 0.6f, 0.7f, 1, 7),
        new("49", 1021, 0.6f, 0.7f, 1, 7),
        new("50", 1108, 0.9f, 1.1f, 1, 7),
        new("51", 836, 0.725f, 0.9f, 1, 7),
        new("52", 1100, 0.8f, 0.9f, 1, 7),
        new("53", 840, 0.725f, 0.8f, 1, 7),
    ];
}
