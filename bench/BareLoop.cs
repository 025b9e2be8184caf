namespace Fivelane.Bench;

/// <summary>Sends the runs of the last frame again, straight to the device: no scene, no culling, no sorting.</summary>
sealed class BareLoop
{
    readonly IGraphicsDevice device;
    readonly Eye eye;
    readonly DrawRun[] runs;
    readonly Instance[] instances;

    public BareLoop(IGraphicsDevice device)
    {
        this.device = device;
        var listener = new Listener();
        eye = new Eye(Camera.Main!);
        var queue = new DrawQueue();
        RenderList.Collect(eye, queue);
        queue.Flush(listener, eye);
        (runs, instances) = (listener.Runs, listener.Instances);
    }

    public int Runs => runs.Length;

    public void ShowFrame()
    {
        device.Begin(Color.Black);
        device.DrawMeshes(eye, runs, instances);
        device.Present();
    }

    /// <summary>Writes down what it is told to draw.</summary>
    sealed class Listener : NullDevice
    {
        public DrawRun[] Runs { get; private set; } = [];
        public Instance[] Instances { get; private set; } = [];

        public override void DrawMeshes(in Eye eye, ReadOnlySpan<DrawRun> runs, ReadOnlySpan<Instance> instances) =>
            (Runs, Instances) = (runs.ToArray(), instances.ToArray());
    }
}
