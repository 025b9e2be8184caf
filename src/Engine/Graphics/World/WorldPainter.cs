namespace Fivelane.Engine;

/// <summary>Draws the world as its main camera sees it, through the image effects that sit on the camera.</summary>
static class WorldPainter
{
    static readonly DrawQueue queue = new();
    static readonly List<ImageEffect> effects = [];

    public static void Draw(IGraphicsDevice device, Camera camera)
    {
        var eye = new Eye(camera);
        RenderList.Collect(eye, queue);
        queue.Flush(device, eye);
        ApplyEffects(device, camera);
    }

    static void ApplyEffects(IGraphicsDevice device, Camera camera)
    {
        var components = camera.Object.Components;
        for (int i = 0; i < components.Count; i++)
            if (components[i] is ImageEffect { IsRunning: true } effect) effects.Add(effect);
        if (effects.Count == 0) return;
        var source = device.Grab();
        for (int i = 0; i < effects.Count; i++)
        {
            var destination = device.Target(source, isLast: i == effects.Count - 1);
            try { effects[i].Apply(source, destination); }
            catch (Exception e) { EngineLog.Error($"{effects[i]}: {e}"); }
            source = destination;
        }
        effects.Clear();
    }
}
