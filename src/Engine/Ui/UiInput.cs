namespace Fivelane.Engine;

/// <summary>Gives touches to the topmost widget under them.</summary>
public static class UiInput
{
    /// <summary>Off during play: no widget hears anything.</summary>
    public static bool Enabled { get; set; } = true;

    /// <summary>The present touch began over a widget.</summary>
    public static bool IsOverWidget { get; private set; }

    /// <summary>The object that the present touch began on, or null.</summary>
    public static SceneObject? Hovered { get; private set; }

    internal static void Route() { }
}
