namespace Fivelane.Game;

/// <summary>What stands beside the path in a theme: which pieces, how deep below it, how far from its middle, and how rarely.</summary>
/// <param name="finalDepth">Depth of a piece that the camera has reached.</param>
/// <param name="riseDistance">How much deeper it begins.</param>
/// <param name="gapOdds">Weight of a row without any.</param>
public readonly struct MidgroundConfig(float finalDepth, float riseDistance, float minimum, float maximum, int gapOdds, params GeoType[] geoTypes)
{
    public readonly float riseDistance = riseDistance, startDepth = finalDepth + riseDistance;
    readonly FloatRange lateralRange = new(minimum, maximum);

    /// <summary>Draws a row: the kind of piece, whether there is one at all, and its place beside the path's middle.</summary>
    /// <param name="side">1 to the right, -1 to the left, 0 for none.</param>
    public GeoType ChooseGeo(out bool hasGeo, out float offset, out float side)
    {
        var kind = RandomUtils.ElementFrom(geoTypes);
        side = RandomUtils.Int(0, gapOdds + 1) switch { 0 => 1, 1 => -1, _ => 0 };
        hasGeo = side != 0;
        offset = hasGeo ? lateralRange.RandomValue * side : 0;
        return kind;
    }
}
