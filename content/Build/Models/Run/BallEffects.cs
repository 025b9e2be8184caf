namespace Fivelane.Content;

/// <summary>What the ball wears when it is strong, and what it does to the path.</summary>
static class BallEffects
{
    /// <summary>Curved blades of light around the ball, each with a bright head and a fading tail.</summary>
    /// <param name="Lift">how much higher their outer edge lies</param>
    public readonly record struct Blades(int Count, float Radius, float Width, float Lift, float Height = 0);

    /// <summary>What the ball does to the path: its shadow and its light, which go with its body, and the trail it leaves.</summary>
    public static void AddGroundLight(SceneObject ball, SceneObject body)
    {
        var trail = new SceneObject("trail", ball);
        trail.AddComponent<GroundContact>(c =>
        {
            c.Spots =
            [
                Spot("shadow", "Shadow", SpriteCell.SoftDisc, 0.55f, 0.85f, 0.4f),
                Spot("cast", "Shadow", SpriteCell.SoftDisc, 0.5f, 0.45f, 0),
                Spot("light", "Glow", SpriteCell.SoftDisc, 0.95f, 0.3f, 0.4f)
            ];
            c.Trail = trail.AddComponent<WorldTrail>(
                t => (t.Material, t.Cell, t.Color) = (Refer.Material("Materials/BallTrail"), (int)SpriteCell.Trail, Color.White.WithAlpha(0.8f)));
        });

        // The lower it hangs on the ball, the nearer below it the spot lies.
        CastShadow Spot(string name, string material, SpriteCell cell, float half, float strength, float below)
        {
            var node = new SceneObject(name, body);
            node.Transform.LocalPosition = new Vector3(0, 0, below);
            return node.AddComponent<CastShadow>(s => (s.Material, s.Cell, s.Width, s.Strength, s.IsFloating,
                s.LeapsFrom) = (Refer.Material("Materials/" + material), (int)cell, half, strength, true, 0.6f - below));
        }
    }

    /// <summary>A bubble that can be seen at its outline.</summary>
    public static SceneObject Shell(string name, SceneObject parent, float radius = 0.62f, int fineness = 7)
    {
        var mesh = new MeshBuilder();
        mesh.Ball(radius, new Marks(1), fineness);
        return Upright.Shape(name, parent, mesh.ToMesh(name), "Shell");
    }

    public static SceneObject Whirl(string name, SceneObject parent, params ReadOnlySpan<Blades> rings)
    {
        const int pieces = 10;
        const float across = 0.25f, from = 0.75f, tip = 0.25f; // where the streak lies on the sheet of shapes
        var mesh = new MeshBuilder();
        foreach (var ring in rings)
            for (int i = 0; i < ring.Count * pieces; i++)
            {
                int piece = i % pieces;
                mesh.Cell = new(from, tip * (pieces - piece - 1) / pieces, from + across, tip * (pieces - piece) / pieces);
                mesh.Quad(At(i, 0), At(i, 1), At(i + 1, 1), At(i + 1, 0), new Marks(1));

                Vector3 At(int i, float outwards)
                {
                    float radius = ring.Radius + ring.Width * outwards;
                    var (sin, cos) = MathF.SinCos(MathF.Tau * i / (ring.Count * pieces));
                    return new Vector3(cos * radius, sin * radius, ring.Height + ring.Lift * outwards);
                }
            }
        var whirl = Upright.Shape(name, parent, mesh.ToUprightMesh(name), "Whirl");
        whirl.Transform.LocalAngles = Upright.Angles;
        return whirl;
    }

    public static ParticleSystem Burst(SceneObject node, int pieces, float speed) => node.AddComponent<ParticleSystem>(p =>
    {
        p.Material = Refer.Material("Materials/Particle");
        (p.Burst, p.SpeedLow, p.SpeedHigh, p.LifeLow, p.LifeHigh) = (pieces, speed / 2, speed, 0.3f, 0.6f);
        (p.SizeLow, p.SizeHigh, p.Radius) = (0.05f, 0.1f, 0.4f);
    });
}
