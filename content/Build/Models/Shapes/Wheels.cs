namespace Fivelane.Content;

/// <summary>Round things around their own middle, with the axle along the path.</summary>
static class Wheels
{
    public const float Radius = 0.5f;

    /// <summary>The same on the side towards the player and on the far one: a solid that grows out of the middle.</summary>
    static MeshBuilder BothSides(this MeshBuilder mesh, Action<MeshBuilder> half)
    {
        mesh.Put(Solids.Turned(90, 0, 0), half);
        return mesh.Put(Solids.Turned(-90, 0, 0), half);
    }

    /// <summary>Things around the rim, built at its top.</summary>
    static void OnRim(this MeshBuilder mesh, int count, Action<MeshBuilder> thing)
    {
        for (int i = 0; i < count; i++) mesh.Put(Solids.Turned(0, 360f * i / count, 0), thing);
    }

    static void Hub(MeshBuilder mesh, float radius, float height) =>
        mesh.Column(8, radius * 1.3f, height).Up(radius, height + 0.06f, Surface.Edge).Lid(Surface.Lid);

    public static void SpikedWheel(this MeshBuilder mesh, int spikes)
    {
        mesh.BothSides(m =>
        {
            m.Column(spikes, 0.36f, 0).Up(0.13f, Surface.Body).Up(0.31f, 0.18f, Surface.Edge).Lid(Surface.Lid);
            Hub(m, 0.13f, 0.18f);
        });
        mesh.OnRim(spikes, m => m.Column(4, 0.1f, 0.32f, turn: 0).Up(0.08f, 0.37f, Surface.Edge).Tip(Radius, Surface.Point));
    }

    /// <summary>Hollow: a tyre, or a wheel with as many spokes.</summary>
    public static void Ring(this MeshBuilder mesh, int sides, float thickness, int spokes)
    {
        float inner = Radius - thickness, half = 0.15f;
        mesh.BothSides(m =>
        {
            m.Column(sides, Radius, 0).Up(half - 0.04f, Surface.Body).Up(Radius - 0.04f, half, Surface.Edge)
                .To(inner + 0.03f, Surface.Lid).Up(inner, half - 0.03f, Surface.Edge).Up(inner, 0, Surface.Body);
            if (spokes > 0) Hub(m, 0.1f, 0.02f);
        });
        mesh.OnRim(spokes, m => m.Column(4, 0.035f, 0, turn: 0).Up(0.05f, inner + 0.02f, Surface.Body));
    }

    /// <summary>Flat, with grooves.</summary>
    public static void Disc(this MeshBuilder mesh, int sides, float half) => mesh.BothSides(m =>
    {
        m.Column(sides, Radius, 0).Up(half - 0.03f, Surface.Edge).Up(Radius - 0.03f, half, Surface.Edge)
            .To(0.38f, Surface.Lid).To(0.36f, Surface.Edge).To(0.27f, Surface.Lid).To(0.25f, Surface.Edge)
            .To(0.17f, Surface.Lid).Up(0.15f, half + 0.02f, Surface.Edge).Lid(Surface.Lid);
    });

    public static void Gear(this MeshBuilder mesh, int teeth)
    {
        float tooth = 1.9f / teeth;
        mesh.BothSides(m =>
        {
            m.Column(teeth, 0.4f, 0).Up(0.1f, Surface.Body).Up(0.36f, 0.15f, Surface.Edge)
                .To(0.27f, Surface.Lid).Up(0.24f, 0.08f, Surface.Edge).Lid(Surface.Lid.Shaded(0.8f));
            Hub(m, 0.1f, 0.08f);
        });
        mesh.OnRim(teeth, m => m.Box(new(-tooth / 2, -0.1f, 0.36f), new(tooth / 2, 0.1f, Radius), Surface.Body, Surface.Edge));
    }

    public static void Saw(this MeshBuilder mesh, int teeth)
    {
        mesh.BothSides(m =>
        {
            m.Column(teeth, 0.39f, 0).Up(0.36f, 0.05f, Surface.Edge).To(0.2f, Surface.Lid).Up(0.17f, 0.09f, Surface.Edge).Lid(Surface.Lid);
            Hub(m, 0.08f, 0.09f);
        });
        mesh.OnRim(teeth, m => m.Put(Solids.At(0.04f, 0, 0) * Solids.Turned(0, 18, 0),
            t => t.Column(4, 0.07f, 0.34f, turn: 0).Tip(Radius, Surface.Edge)));
    }

    /// <summary>Its hands burn.</summary>
    public static void Clock(this MeshBuilder mesh) => mesh.BothSides(m =>
    {
        m.Column(12, Radius, 0).Up(0.1f, Surface.Body).Up(Radius - 0.05f, 0.15f, Surface.Edge)
            .To(0.4f, Surface.Lid).Up(0.38f, 0.11f, Surface.Edge).Lid(Surface.Lid.Shaded(0.8f));
        m.Stroke(new(0, -0.05f), new(0, 0.33f), 0.05f, 0.11f, 0.14f, Surface.Edge);
        m.Stroke(new(-0.05f, 0), new(0.2f, 0.06f), 0.06f, 0.11f, 0.14f, Surface.Edge);
        for (int i = 0; i < 4; i++) m.Put(Solids.Turned(0, 0, 90 * i), t => t.Stroke(new(0, 0.3f), new(0, 0.37f), 0.05f, 0.11f, 0.13f, Surface.Edge));
    });

    /// <summary>A ball with as many spikes around each of three belts; without any it is a plain one.</summary>
    public static void SpikedBall(this MeshBuilder mesh, int spikes)
    {
        mesh.Boulder(Vector3.Zero, spikes > 0 ? 0.38f : Radius, 8);
        foreach (float tilt in (ReadOnlySpan<float>)[35, 90, 145])
            for (int i = 0; i < spikes; i++)
                mesh.Put(Solids.Turned(tilt, 0, 360f * (i + tilt / 110) / spikes), m => m.Spike(0.08f, 0.32f, Radius));
    }
}
