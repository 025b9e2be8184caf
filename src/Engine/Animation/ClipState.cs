namespace Fivelane.Engine;

/// <summary>A clip as one player plays it: its place in time and its speed.</summary>
public sealed class ClipState
{
    readonly (Transform Node, ClipChannel Channel, Curve Curve)[] bound;

    internal ClipState(Clip clip, Transform root)
    {
        Clip = clip;
        var list = new List<(Transform, ClipChannel, Curve)>();
        foreach (var track in clip.Tracks)
        {
            var node = track.Path == "" ? root : root.Find(track.Path);
            if (node is null) EngineLog.Warning($"Clip \"{clip.Name}\" on \"{root.Name}\" moves a missing node \"{track.Path}\"");
            else list.Add((node, track.Channel, track.Curve));
        }
        bound = [.. list];
    }

    public Clip Clip { get; }
    public string Name => Clip.Name;
    public float Length => Clip.Length;

    /// <summary>Seconds into the clip. Kept in double precision, so that its end meets a wait of the same length.</summary>
    public double Time { get; set; }
    public float Speed { get; set; } = 1;

    public float NormalisedTime
    {
        get => Length > 0 ? (float)(Time / Length) : 0;
        set => Time = value * Length;
    }

    internal void Apply()
    {
        float t = (float)Time;
        foreach (var (node, channel, curve) in bound)
        {
            float v = curve.At(t);
            switch (channel)
            {
                case < ClipChannel.AngleX: node.LocalPosition = With(node.LocalPosition, (int)channel, v); break;
                case < ClipChannel.ScaleX: node.Turn(channel - ClipChannel.AngleX, v); break;
                default: node.LocalScale = With(node.LocalScale, channel - ClipChannel.ScaleX, v); break;
            }
        }
    }

    static Vector3 With(Vector3 v, int axis, float value)
    {
        v[axis] = value;
        return v;
    }
}
