namespace Fivelane.Game;

/// <summary>The ball dressed as a snowman, which takes one hit for it.</summary>
public sealed class SnowManBall
{
    public void EnterSnowManMode() { }
}
