namespace Fivelane.Game;

/// <summary>Shows on its own text how long the current stream of the stopwatch ran until the scene was there.</summary>
public sealed class DebugTimer : Component
{
    protected override void OnCreate()
    {
        if (Object.GetComponent<Text3D>() is { } text) text.Text = $"{Benchmarking.GetSecondsTimed():0.00} O";
        Benchmarking.TryDebugSecondsTimed("Debug Scene Start");
    }
}
