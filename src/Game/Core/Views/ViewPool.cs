namespace Fivelane.Game;

/// <summary>Holds the worlds of the map, as the launcher read them; the data module of the map is the way to them.</summary>
public sealed class ViewPool : Component
{
    public List<WorldNode> m_worlds = [];
}
