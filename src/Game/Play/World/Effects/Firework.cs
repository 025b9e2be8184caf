namespace Fivelane.Game;

/// <summary>A flat burst that turns to the camera, grows while it explodes, and fades.</summary>
public sealed class Firework : Component
{
    const string Amount = "_Ammount", Alpha = "_Alpha";

    enum Phase { Idle, Exploding, Fading }

    public float explodeTime = 1, fadeTime = 3;

    /// <summary>Part of the explosion after which the burst has its full size.</summary>
    public float growRate = 0.5f;

    Material? material, shared;
    float? fullSize;
    float remaining;
    Phase phase;

    public float TotalAnimTime => explodeTime + fadeTime;

    /// <summary>Starts it, unless it plays already, or ends it at once.</summary>
    public bool emit
    {
        get => phase != Phase.Idle;
        set
        {
            if (!value) Reset();
            else if (!emit) Begin();
        }
    }

    protected override void OnEnable()
    {
        fullSize ??= Transform.LocalScale.X; // a burst at rest has none left
        if (material is null && GetComponent<Renderer>() is { } renderer) (shared, material) = (renderer.SharedMaterial, renderer.Material);
        Reset();
    }

    protected override void OnUpdate()
    {
        if (phase == Phase.Exploding)
        {
            if (Easing.TimerStep(ref remaining, explodeTime, out float amount, easeOut: false, easeIn: true))
                (phase, remaining) = (Phase.Fading, fadeTime);
            material?.SetFloat(Amount, amount);
            Transform.LocalScale = new Vector3(fullSize!.Value * Math.Min(amount / growRate, 1));
        }
        else if (phase == Phase.Fading)
        {
            if (Easing.TimerStepDown(ref remaining, fadeTime, out float alpha, easeOut: false, easeIn: true)) Reset();
            else material?.SetFloat(Alpha, alpha);
        }
    }

    void Begin()
    {
        (phase, remaining) = (Phase.Exploding, explodeTime);
        if (shared != null) material?.SetColor("_Color", shared.GetColor("_Color")); // the theme may have changed it
        if (Camera.Main is not { } camera) return;
        Transform.LookAt(camera.Transform.Position);
        Transform.Rotate(new Vector3(0, 180, 0));
    }

    void Reset()
    {
        phase = Phase.Idle;
        Transform.LocalScale = Vector3.Zero;
        material?.SetFloat(Amount, 0);
        material?.SetFloat(Alpha, 1);
    }
}
