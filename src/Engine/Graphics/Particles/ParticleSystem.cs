namespace Fivelane.Engine;

/// <summary>
/// Small glowing pieces thrown from an object. Playing, stopping and clearing include the systems below it.
/// </summary>
public sealed class ParticleSystem : Component, IAnimated
{
    public float Duration = 1;
    public bool Loops;
    public bool PlaysByItself;
    public float StartDelay;
    public Color StartColor = Color.White;
    /// <summary>Pieces thrown a second while it plays.</summary>
    public float Rate;
    /// <summary>Pieces thrown at the start.</summary>
    public int Burst;
    public float LifeLow = 0.5f, LifeHigh = 0.5f;
    public float SpeedLow = 1, SpeedHigh = 1;
    public float SizeLow = 0.1f, SizeHigh = 0.1f;
    /// <summary>Size over a piece's life, as a share of its first size.</summary>
    public Curve SizeOverLife = Curve.Straight(0, 1, 1, 0);
    public Color EndColor = Color.Clear;
    public Vector3 Pull;
    /// <summary>Pieces start within a ball of this radius.</summary>
    public float Radius;
    /// <summary>Opening angle in degrees around the object's +z; 180 throws everywhere.</summary>
    public float Spread = 180;
    /// <summary>Which of the sixteen sprites of the material's sheet.</summary>
    public int Sprite;
    /// <summary>1 paints over, 0 adds light.</summary>
    public float Paint;
    /// <summary>Pieces are drawn out along their way by this many seconds of it.</summary>
    public float Stretch;
    public Material? Material;

    public bool IsPlaying { get; private set; }
    public float Time { get; set; }

    public void Play() => IsPlaying = true;
    /// <summary>Throws no more; what flies finishes its life.</summary>
    public void Stop() => IsPlaying = false;
    public void Clear() { }
    public void Advance() { }
}

/// <summary>The older kind: throws between a least and a most number of pieces a second while its switch is on.</summary>
public sealed class ParticleEmitter : Component, IAnimated
{
    public bool Emit;
    public float MinimumEmission = 10, MaximumEmission = 10;
    /// <summary>Shortest and longest life of a piece, in seconds.</summary>
    public float MinimumEnergy = 0.5f, MaximumEnergy = 0.5f;
    public float MinimumSize = 0.1f, MaximumSize = 0.1f;
    public Vector3 LocalVelocity, RandomVelocity;
    public Vector3 Force, RandomForce;
    /// <summary>Five colours over a piece's life.</summary>
    public Color[] Colors = [Color.White, Color.White, Color.White, Color.White, Color.Clear];
    /// <summary>Throws all at once, then switches itself off.</summary>
    public bool OneShot;
    public int Sprite;
    public float Paint;
    public Material? Material;

    public void Clear() { }
    public void Advance() { }
}
