namespace Fivelane.Game;

/// <summary>The light that a role leaves behind on the path instead of the world's own.</summary>
public sealed class RoleTrail : Component
{
    public Material? Material;
    public Color Color;
}
