namespace Fivelane.Engine;

public enum ClipChannel { X, Y, Z, AngleX, AngleY, AngleZ, ScaleX, ScaleY, ScaleZ }

/// <summary>How one value of one node below the player moves. The path is made of child names, "" for the player itself.</summary>
public sealed record ClipTrack(string Path, ClipChannel Channel, Curve Curve);

/// <summary>Movement of a tree of nodes over time.</summary>
public sealed class Clip(string name, float length, params ClipTrack[] tracks)
{
    public string Name { get; } = name;
    public float Length { get; } = length;
    public IReadOnlyList<ClipTrack> Tracks => tracks;
}
