namespace Fivelane.Engine;

/// <summary>
/// Throws between a least and a most number of pieces a second while its switch is on. What flies finishes its life, also when
/// the object is parked elsewhere meanwhile.
/// </summary>
public sealed class ParticleEmitter : ParticleSource
{
    [Copied] bool emit;

    public float MinimumEmission = 10, MaximumEmission = 10;
    /// <summary>Shortest and longest life of a piece, in seconds.</summary>
    public float MinimumEnergy = 0.5f, MaximumEnergy = 0.5f;
    /// <summary>Half of a piece's width.</summary>
    public float MinimumSize = 0.1f, MaximumSize = 0.1f;
    public Vector3 LocalVelocity;
    /// <summary>Added to the speed of each piece, by up to so much either way.</summary>
    public Vector3 RandomVelocity;
    public Vector3 Force;
    /// <summary>Shakes every piece in every frame, by up to half of it either way.</summary>
    public Vector3 RandomForce;
    /// <summary>Colours over a piece's life, evenly spaced.</summary>
    public Color[] Colors = [Color.White, Color.White, Color.White, Color.White, Color.Clear];
    /// <summary>Throws a second's pieces at once, then switches itself off.</summary>
    public bool OneShot;

    float due;

    public bool Emit
    {
        get => emit;
        set
        {
            emit = value;
            if (emit && IsRunning) StartMoving();
        }
    }

    private protected override float MostPieces => MaximumEmission * (OneShot ? 1 : MaximumEnergy) + 1;
    private protected override bool IsThrowing => emit;
    private protected override Vector3 Acceleration => Force + AnyWay * RandomForce / 2;

    private protected override void Throw()
    {
        due += Between(MinimumEmission, MaximumEmission) * (OneShot ? 1 : Step);
        for (; due >= 1; due--)
            Add(Vector3.Zero, LocalVelocity + AnyWay * RandomVelocity, Between(MinimumEnergy, MaximumEnergy), Between(MinimumSize, MaximumSize));
        if (OneShot) emit = false;
    }

    private protected override (Color Color, float Size) LookAt(float share)
    {
        if (Colors.Length == 0) return (Color.White, 1);
        float at = share * (Colors.Length - 1);
        int i = (int)at;
        return (i + 1 < Colors.Length ? Color.Lerp(Colors[i], Colors[i + 1], at - i) : Colors[^1], 1);
    }

    protected internal override void OnEnable()
    {
        base.OnEnable();
        if (emit) StartMoving();
    }
}
