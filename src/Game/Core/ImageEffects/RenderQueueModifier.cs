/*
 * Follows the render queue of a widget and gives the renderers below this object the queue one
 * step above or below it, such as 3001 or 2999 for 3000.
 */
namespace Fivelane.Game;

public enum RenderQueueSide { Front, Back }

/// <summary>Keeps things of the world just before or behind a widget.</summary>
public sealed class RenderQueueModifier : Component
{
    public Widget? target;
    public RenderQueueSide type;

    Renderer[] renderers = [];
    int applied;

    /// <summary>
    /// Collected once: inactive ones are included, but renderers added later are not.
    /// </summary>
    protected override void OnStart() => renderers = [.. Object.GetComponentsBelow<Renderer>(includeInactive: true)];

    protected override void OnFixedUpdate()
    {
        if (target.OrNull()?.RenderQueue is not { } queue) return;
        queue += type == RenderQueueSide.Front ? 1 : -1;
        // Materials are touched only when the wanted queue changes.
        if (queue == applied) return;
        applied = queue;
        foreach (var renderer in renderers)
            if (renderer.Material is { } material) material.RenderQueue = queue;
    }
}
