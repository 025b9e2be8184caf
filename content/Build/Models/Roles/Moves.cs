namespace Fivelane.Content;

/// <summary>Movements that clips of roles and figures are put together from.</summary>
static class Moves
{
    /// <summary>Evenly from one value to another.</summary>
    public static ClipTrack Even(string node, ClipChannel channel, float from, float to, float seconds) => new(node, channel, Curve.Straight(0, from, seconds, to));

    /// <summary>Values at equal distances of time, each reached softly; the first and the last are the clip's ends.</summary>
    public static ClipTrack Through(string node, ClipChannel channel, float seconds, params ReadOnlySpan<float> values)
    {
        var keys = new CurveKey[values.Length];
        for (int i = 0; i < keys.Length; i++) keys[i] = new(seconds * i / Math.Max(1, keys.Length - 1), values[i]);
        return new(node, channel, new Curve(keys));
    }

    /// <summary>Keeps a value that other clips change.</summary>
    public static ClipTrack Still(string node, ClipChannel channel, float value) => new(node, channel, new Curve(new CurveKey(0, value)));

    /// <summary>Grows and shrinks on all sides through these sizes.</summary>
    public static ClipTrack[] Sizes(string node, float seconds, params ReadOnlySpan<float> values) =>
        [Through(node, ClipChannel.ScaleX, seconds, values), Through(node, ClipChannel.ScaleY, seconds, values), Through(node, ClipChannel.ScaleZ, seconds, values)];

    /// <summary>Gets flatter and taller through these heights, and keeps its mass.</summary>
    public static ClipTrack[] Squash(string node, float seconds, params ReadOnlySpan<float> heights)
    {
        var widths = new float[heights.Length];
        for (int i = 0; i < widths.Length; i++) widths[i] = 1 / MathF.Sqrt(MathF.Max(heights[i], 0.05f));
        return [Through(node, ClipChannel.ScaleY, seconds, heights), Through(node, ClipChannel.ScaleX, seconds, widths), Through(node, ClipChannel.ScaleZ, seconds, widths)];
    }
}
