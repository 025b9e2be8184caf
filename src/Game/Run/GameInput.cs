namespace Fivelane.Game;

/// <summary>Turns touches into steering.</summary>
public sealed partial class GameInput
{
    /// <summary>Left and right are exchanged.</summary>
    public static bool m_IsReverse;

    /// <summary>While on, the ball is moved sideways by something else.</summary>
    public static void ChangeMouseXPos(bool on) { }
}
