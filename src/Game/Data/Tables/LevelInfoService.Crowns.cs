namespace Fivelane.Game;

public sealed partial class LevelInfoService
{
    /// <summary>Back of a world's crowns on the map, by world number; -1 is for all others.</summary>
    public static readonly Dictionary<int, Color> crownBackData = new()
    {
        [-1] = Color.Bytes(208, 209, 211, 56),
        [3] = Color.Bytes(255, 255, 255, 90),
        [16] = Color.Bytes(208, 209, 211, 56),
        [17] = Color.Bytes(208, 209, 211, 150),
        [18] = Color.Bytes(255, 255, 255, 90),
        [22] = Color.Bytes(255, 255, 255, 100),
        [25] = Color.Bytes(255, 255, 255, 100),
        [26] = Color.Bytes(255, 255, 255, 100),
        [29] = Color.Bytes(208, 209, 211, 145),
        [30] = Color.Bytes(255, 255, 255, 120),
        [31] = Color.Bytes(255, 255, 255, 120),
        [34] = Color.Bytes(69, 73, 81, 56),
        [37] = Color.Bytes(208, 209, 211, 90),
        [40] = Color.Bytes(255, 255, 255, 120),
        [45] = Color.Bytes(255, 255, 255, 120),
        [50] = Color.Bytes(255, 255, 255, 120),
        [51] = Color.Bytes(255, 255, 255, 120),
    };

    /// <summary>The crowns themselves, by world number; -1 is for all others.</summary>
    public static readonly Dictionary<int, Color> crownFrontData = new()
    {
        [-1] = Color.Bytes(250, 177, 0),
        [16] = Color.Bytes(250, 177, 0),
        [17] = Color.Bytes(250, 177, 0),
    };
}
