/*
 * Drives a shader value on the renderers below this object from 0 to 1 by elapsed time, not by
 * real loading progress, then loads scene 0.
 */
namespace Fivelane.Game;

/// <summary>Fills a bar in the time that loading usually takes, then goes on to the first scene.</summary>
public sealed class LoadingBar : Component
{
    public float EstimatedLoadingTime = 2;

    Renderer[] renderers = [];
    float remaining;
    bool isFull;

    protected override void OnStart()
    {
        renderers = [.. Object.GetComponentsBelow<Renderer>(includeInactive: true)];
        if (renderers.Length == 0) EngineLog.Error($"LDBR: ERROR: LoadingBar was unable to find any renderers on {Name} or it's children");
        remaining = EstimatedLoadingTime;
        Fill(0);
    }

    protected override void OnUpdate()
    {
        if (renderers.Length == 0) return;
        // Checked before the time is advanced, so the full bar is set one update before the scene
        // load.
        if (isFull)
        {
            Scene.Load(0);
            return;
        }
        remaining -= Time.Smooth;
        isFull = remaining <= 0;
        // With 2 seconds estimated and 0.5 left the fill is 0.75. An estimate of 0 counts as full
        // at once and is never divided by.
        Fill(isFull ? 1 : 1 - remaining / EstimatedLoadingTime);
    }

    void Fill(float amount)
    {
        foreach (var renderer in renderers) renderer.Material?.SetFloat("_Ammount", amount);
    }
}
