namespace Fivelane.Game;

public static partial class LevelDesigner
{
    /// <summary>Particles of extending tiles, by theme number; -1 is for all others.</summary>
    public static readonly Dictionary<int, Color> ExtendTileColor = new()
    {
        [-1] = Color.Bytes(0, 162, 255),
        [34] = Color.Bytes(0, 162, 255),
        [35] = Color.Bytes(12, 246, 0),
        [36] = Color.Bytes(200, 200, 200, 200),
        [50] = Color.Bytes(130, 68, 98),
    };
}
