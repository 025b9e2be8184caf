namespace Fivelane.Levels;

/// <summary>A ball that a pilot steers and watches: that of a quick study, or the one of the running game.</summary>
public interface ISteered
{
    /// <summary>Place across the lanes, 0 to 5.</summary>
    float X { get; }

    /// <summary>Distance along the path in rows.</summary>
    float Y { get; }

    /// <summary>The row in which the present jump lands, or 0.</summary>
    int LandingRow { get; }

    /// <summary>Why the ball died, or null.</summary>
    string? Death { get; }

    /// <summary>The tiles whose gems and crowns it took.</summary>
    List<PathTile> Pickups { get; }

    int Gems => Pickups.Count(t => t.Rule.Gem);
    int Crowns => Pickups.Count(t => t.Rule.Crown);

    /// <summary>The tiles as a player expects them to be when the ball gets there.</summary>
    PathBoard Look();

    /// <summary>One frame of a sixtieth of a second with the pointer asking for a place across the path.</summary>
    void Step(float pointer);

    /// <summary>Puts a dead ball down again somewhere else; false where a fall is the end.</summary>
    bool Revive(float x, float y);
}
