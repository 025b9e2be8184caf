namespace Fivelane.Engine;

/// <summary>
/// An effect that plays for a while. Playing, stopping and clearing include the systems below it. Deactivating clears it, and
/// activating starts those that play by themselves.
/// </summary>
public sealed class ParticleSystem : ParticleSource
{
    public float Duration = 1;
    public bool Loops;
    public bool PlaysByItself;
    public float StartDelay;
    public Color StartColor = Color.White;
    public Color EndColor = Color.Clear;
    /// <summary>Pieces thrown a second while it plays.</summary>
    public float Rate;
    /// <summary>Pieces thrown at the start of every round.</summary>
    public int Burst;
    public float LifeLow = 0.5f, LifeHigh = 0.5f;
    public float SpeedLow = 1, SpeedHigh = 1;
    /// <summary>Half of a piece's width when it starts.</summary>
    public float SizeLow = 0.1f, SizeHigh = 0.1f;
    /// <summary>Size over a piece's life, as a share of its first size.</summary>
    public Curve SizeOverLife = Curve.Straight(0, 1, 1, 0);
    /// <summary>Pulls pieces this way; down is +z in the world.</summary>
    public Vector3 Pull;
    /// <summary>Pieces start within a ball of this radius.</summary>
    public float Radius;
    /// <summary>Opening angle in degrees around the object's +z; 180 throws everywhere.</summary>
    public float Spread = 180;

    enum Order { Play, Stop, Clear }

    float waited, due;
    bool hasBurst;

    public bool IsPlaying { get; private set; }

    /// <summary>Seconds since the present round began; may be set before or while it plays.</summary>
    public float Time { get; set; }

    public void Play() => ForAll(Object, Order.Play);

    /// <summary>Throws no more; what flies finishes its life.</summary>
    public void Stop() => ForAll(Object, Order.Stop);

    public void Clear() => ForAll(Object, Order.Clear);

    private protected override float MostPieces => Burst + Rate * LifeHigh + 1;
    private protected override bool IsThrowing => IsPlaying;
    private protected override Vector3 Acceleration => Pull;

    private protected override (Color Color, float Size) LookAt(float share) => (Color.Lerp(StartColor, EndColor, share), SizeOverLife.At(share));

    private protected override void Throw()
    {
        float step = Step;
        if (waited < StartDelay)
        {
            waited += step;
            if (waited < StartDelay) return;
            step = waited - StartDelay;
        }
        BurstOnce();
        Time += step;
        if (Rate > 0)
            for (due += Rate * MathF.Min(step, Duration); due >= 1; due--) ThrowOne();
        if (Time < Duration) return;
        if (Loops) (Time, hasBurst) = (Duration > 0 ? Time % Duration : 0, false);
        else StopOne();
    }

    protected internal override void OnEnable()
    {
        base.OnEnable();
        if (PlaysByItself) PlayOne();
    }

    protected internal override void OnDisable()
    {
        StopOne();
        base.OnDisable();
    }

    void PlayOne()
    {
        if (IsPlaying || !IsSwitchedOn) return;
        (IsPlaying, waited, due, hasBurst) = (true, 0, 0, false);
        if (StartDelay <= 0) BurstOnce();
        StartMoving();
    }

    void StopOne() => (IsPlaying, Time) = (false, 0);

    void BurstOnce()
    {
        if (hasBurst) return;
        hasBurst = true;
        for (int i = 0; i < Burst; i++) ThrowOne();
    }

    void ThrowOne()
    {
        // Evenly over the part of a ball that the spread leaves open.
        float up = Between(MathF.Cos(Math.Clamp(Spread, 0, 180) * MathF.PI / 180), 1), flat = MathF.Sqrt(MathF.Max(0, 1 - up * up));
        var (sin, cos) = MathF.SinCos(Between(0, MathF.Tau));
        var way = new Vector3(cos * flat, sin * flat, up);
        Add(way * (Radius * Between(0, 1)), way * Between(SpeedLow, SpeedHigh), Between(LifeLow, LifeHigh), Between(SizeLow, SizeHigh));
    }

    void Obey(Order order)
    {
        switch (order)
        {
            case Order.Play: PlayOne(); break;
            case Order.Stop: StopOne(); break;
            default: Forget(); break;
        }
    }

    static void ForAll(SceneObject o, Order order)
    {
        var components = o.Components;
        for (int i = 0; i < components.Count; i++)
            if (components[i] is ParticleSystem { IsDestroyed: false } s) s.Obey(order);
        for (int i = 0; i < o.Transform.ChildCount; i++) ForAll(o.Transform.GetChild(i).Object, order);
    }
}
