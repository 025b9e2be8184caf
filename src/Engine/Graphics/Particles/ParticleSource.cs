namespace Fivelane.Engine;

/// <summary>
/// Throws small sprites and moves them until their life is over. They fly in the world, whatever becomes of the object, unless
/// they are attached to it. Memory for all that its settings can bring into the air is there from the start.
/// </summary>
public abstract class ParticleSource : Drawable, IAnimated
{
    struct Particle
    {
        public Vector3 Place, Velocity;
        public float Age, Life, Size;
    }

    public Material? Material;
    /// <summary>Which of the sixteen shapes of the material's sheet.</summary>
    public int Cell;
    /// <summary>1 paints over, 0 adds light.</summary>
    public float Paint;
    /// <summary>Pieces are drawn out along their way by this many seconds of it.</summary>
    public float Stretch;
    /// <summary>Pieces move along with the object.</summary>
    public bool IsAttached;

    const int LeastRoom = 16, MostRoom = 1000;

    Particle[] pieces = [];
    Vector3 low, high;
    bool isMoving;

    internal override int RenderQueue => Material.OrNull()?.RenderQueue ?? base.RenderQueue;

    private protected ParticleSource() { }

    /// <summary>Pieces in the air.</summary>
    public int Count { get; private set; }

    /// <summary>What is in the air vanishes.</summary>
    private protected void Forget()
    {
        Count = 0;
        RenderList.Remove(this);
    }

    private protected static float Step => Time.Delta;

    /// <summary>From -1 to 1 in each direction.</summary>
    private protected static Vector3 AnyWay => new(Between(-1, 1), Between(-1, 1), Between(-1, 1));

    private protected static float Between(float low, float high) => low + (high - low) * RandomSource.Ornaments.NextUnit();

    /// <summary>So many pieces can be in the air.</summary>
    private protected abstract float MostPieces { get; }

    /// <summary>Whether new pieces may come.</summary>
    private protected abstract bool IsThrowing { get; }

    /// <summary>Lets out what is due after another step.</summary>
    private protected abstract void Throw();

    private protected abstract Vector3 Acceleration { get; }

    /// <summary>Colour and size of a piece at a share of its life.</summary>
    private protected abstract (Color Color, float Size) LookAt(float share);

    /// <summary>To be called when throwing starts; the first move follows in the next frame.</summary>
    private protected void StartMoving()
    {
        if (isMoving) return;
        isMoving = true;
        Animations.Add(this);
    }

    public void Advance()
    {
        if (IsThrowing) Throw();
        float step = Step;
        for (int i = 0; i < Count; i++)
        {
            ref var p = ref pieces[i];
            if ((p.Age += step) >= p.Life)
            {
                p = pieces[--Count];
                i--;
                continue;
            }
            p.Velocity += Acceleration * step;
            p.Place += p.Velocity * step;
        }
        Measure();
        if (Count > 0 || IsThrowing) return;
        RenderList.Remove(this);
        Animations.Remove(this);
        isMoving = false;
    }

    /// <summary>A new piece by its place and speed beside the object.</summary>
    private protected void Add(Vector3 place, Vector3 velocity, float life, float size)
    {
        if (Count == pieces.Length) Array.Resize(ref pieces, Count * 2);
        if (!IsAttached)
        {
            var world = Transform.World;
            (place, velocity) = (Vector3.Transform(place, world), Vector3.TransformNormal(velocity, world));
            size *= new Vector3(world.M11, world.M12, world.M13).Length();
        }
        pieces[Count++] = new Particle { Place = place, Velocity = velocity, Life = MathF.Max(life, 0.01f), Size = size };
        RenderList.Add(this);
        RefreshBounds();
    }

    internal override void GetBounds(out Vector3 centre, out float radius)
    {
        Measure();
        (centre, radius) = ((low + high) / 2, (high - low).Length() / 2);
        if (!IsAttached) return;
        var world = Transform.World;
        centre = Vector3.Transform(centre, world);
        radius *= new Vector3(world.M11, world.M12, world.M13).Length();
    }

    internal override void AddTo(DrawQueue queue, in Eye eye, float distance)
    {
        if (!Material.Exists()) return;
        var world = IsAttached ? Transform.World : Matrix4x4.Identity;
        float scale = new Vector3(world.M11, world.M12, world.M13).Length();
        for (int i = 0; i < Count; i++)
        {
            ref var p = ref pieces[i];
            var (color, share) = LookAt(p.Age / p.Life);
            if (color.A <= 0) continue;
            float size = p.Size * share * scale;
            var place = Vector3.Transform(p.Place, world);
            Vector3 right = eye.Right * size, up = eye.Up * size;
            if (Stretch > 0)
            {
                var way = Vector3.TransformNormal(p.Velocity, world) * Stretch;
                float length = way.Length();
                if (length > size) (right, up) = (SpriteShape.Across(way / length, place, eye) * size, way);
            }
            queue.AddSprite(Material, false, SpriteShape.Make(place, right, up, Cell, color, Paint, 0.3f), eye.Distance(place));
        }
    }

    // Only what is in the air stands in the list of things to draw.
    protected internal override void OnEnable()
    {
        if (pieces.Length == 0) pieces = new Particle[(int)Math.Clamp(MostPieces, LeastRoom, MostRoom)];
    }

    protected internal override void OnDisable()
    {
        Forget();
        if (!isMoving) return;
        Animations.Remove(this);
        isMoving = false;
    }

    void Measure()
    {
        (low, high) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        float size = 0;
        for (int i = 0; i < Count; i++)
        {
            ref var p = ref pieces[i];
            low = Vector3.Min(low, p.Place);
            high = Vector3.Max(high, p.Place);
            size = MathF.Max(size, MathF.Max(p.Size, p.Velocity.Length() * Stretch));
        }
        if (Count == 0) low = high = default;
        (low, high) = (low - new Vector3(size), high + new Vector3(size));
        if (Slot >= 0) RefreshBounds();
    }
}
