/*
 * Builds the floating pickups: gem, star and snowflake through the shared Gem method, and the
 * crown together with its box through Crown. The mesh methods draw around the origin, and the
 * height above the path is set on the shape node afterwards. Glows are children of the floating
 * shape and move with it, while shadows and reflections belong to the model and stay on the floor.
 */
namespace Fivelane.Content;

/// <summary>What floats over the path and is the player's: gems, crowns, and the boxes that take a crown's place.</summary>
public sealed class Gems : IModelSet
{
    /// <summary>
    /// Heights of the mesh origin, not of its lowest point: the gem mesh reaches from -0.34 to 0.2,
    /// so at 0.62 it hangs between 0.28 and 0.82.
    /// </summary>
    const float GemHeight = 0.62f, CrownHeight = 0.75f;

    public IEnumerable<Model> Models =>
    [
        new("Base/World/Pickups/01_pickup", () => Gem("01_pickup", GemMesh(), nameof(MaterialKind.Pickup))),
        new("Base/World/Pickups/02_star", () => Gem("02_star", StarMesh(), nameof(MaterialKind.Pickup))),
        new("Base/World/Explosions/CollectGameobject", () => Gem("CollectGameobject", SnowflakeMesh(), "Roles/" + Dye.Sheet)),
        new("Base/World/Pickups/04_crown", Crown),
    ];

    /// <summary>The game turns and lifts the inner node, so it hangs in one that stands upright.</summary>
    static SceneObject Gem(string name, Mesh mesh, string material)
    {
        var model = SceneObject.Template(name);
        var pickup = new SceneObject("pickup", Nodes.Stand("stand", model));
        var gem = Upright.Shape("gem", pickup, mesh, material);
        // The height is set on the gem and not on "pickup", which leaves that node's own position
        // free for the game to move.
        gem.Transform.LocalPosition = new Vector3(0, GemHeight, 0);
        Nodes.Sprite("halo", gem, "Halo", SpriteCell.SoftDisc, new Vector2(0.8f), SpriteFacing.Eye, 0.7f, 0.85f, default, pull: -0.035f);
        Nodes.Sprite("gleam", gem, "Halo", SpriteCell.SoftDisc, new Vector2(0.42f), SpriteFacing.Eye, 0.3f, 0, default, pull: 0.1f);
        Nodes.Sprite("spark", gem, "Particle", SpriteCell.Spark, new Vector2(0.17f), SpriteFacing.Eye, 1, 0.5f, new Vector3(0, 0.2f, 0), pull: 0.12f);
        Nodes.Sprite("shadow", model, "Shadow", SpriteCell.Disc, new Vector2(0.28f), SpriteFacing.Floor, 0.45f, 1, new Vector3(0, 0, -0.042f));
        // Lies 0.001 below the shadow's level, because two floor sprites on one plane would
        // flicker where they overlap.
        Nodes.Sprite("reflection", model, "Halo", SpriteCell.Reflection, new Vector2(0.26f, 0.62f),
            SpriteFacing.Floor, 0.3f, 0.8f, new Vector3(0, -0.55f, -0.041f));
        return model;
    }

    /// <summary>A hanging drop: a long point below, a crown of facets above.</summary>
    static Mesh GemMesh()
    {
        var mesh = new MeshBuilder();
        // A column that starts with radius 0 begins in a point; it is widest, 0.21, at height
        // 0.06, and each facet further up is brighter.
        mesh.Column(6, 0, -0.34f).Up(0.21f, 0.06f, new(default, 0.55f, 1)).Up(0.13f, 0.2f, new(default, 1, 1.15f)).Lid(new(default, 1.3f, 1.3f));
        return mesh.ToUprightMesh("gem");
    }

    static Mesh StarMesh()
    {
        const int points = 5;
        var mesh = new MeshBuilder();
        // Each side is a fan of ten triangles from the rim to a raised middle. The two sides take
        // a and b in opposite order, so that both face outwards.
        for (int side = -1; side <= 1; side += 2)
            for (int i = 0; i < 2 * points; i++)
            {
                Vector3 a = Corner(i), b = Corner(i + 1), middle = new(0, side * 0.09f, 0);
                if (side < 0) mesh.Triangle(a, b, middle, new(0.9f), new(1.25f));
                else mesh.Triangle(b, a, middle, new(0.9f), new(1.25f));
            }
        return mesh.ToUprightMesh("star");

        // Even corners are tips at 0.3, odd ones notches at 0.14, each 36 degrees further round:
        // corner 0 is (0, 0, 0.3), corner 1 about (-0.08, 0, 0.11). Corner 10 falls on corner 0
        // again and closes the outline.
        static Vector3 Corner(int i)
        {
            float radius = i % 2 == 0 ? 0.3f : 0.14f;
            var (sin, cos) = MathF.SinCos(i * MathF.PI / points);
            return new(-sin * radius, 0, cos * radius);
        }
    }

    /// <summary>As on the screens of the snow event: ice with a dark border, the same in every world.</summary>
    static Mesh SnowflakeMesh()
    {
        const float thin = 0.45f;
        var mesh = new MeshBuilder();
        // The border is a thicker copy, squashed in depth. Its radius of 0.062 shows 0.024 around
        // the white arms, but its depth of 0.062 * 0.45 = 0.028 stays behind their 0.038, so the
        // white keeps the front and the back.
        mesh.Put(Matrix4x4.CreateScale(1, thin, 1), static m => Arms(m, 0.062f, 0.022f, Dye.Blue));
        Arms(mesh, 0.038f, 0, Dye.White.Lit());
        return mesh.ToUprightMesh("snowflake");

        // Six arms stand 60 degrees apart, each with two twigs at 45 degrees. With longer at 0 a
        // twig runs from (0, 0.17) to (0.08, 0.25); with 0.022 it ends at (0.102, 0.272), so the
        // border also reaches past the ends.
        static void Arms(MeshBuilder mesh, float radius, float longer, Surface colour)
        {
            const int arms = 6, sides = 6;
            const float reach = 0.32f, fork = 0.17f, twig = 0.08f;
            for (int i = 0; i < arms; i++)
                mesh.Put(Solids.Turned(0, 360f * i / arms, 0), m =>
                {
                    m.Bar(default, new(0, 0, reach + longer), radius, sides, colour);
                    for (int side = -1; side <= 1; side += 2)
                        m.Bar(new(0, 0, fork), new(side * (twig + longer), 0, fork + twig + longer), radius, sides, colour);
                });
        }
    }

    static SceneObject Crown()
    {
        var model = SceneObject.Template("04_crown");
        var pickup = new SceneObject("pickup", model);
        // Stands the node up by itself, as no stand lies in between; the heights set in Floating
        // therefore count along its own Y.
        pickup.Transform.LocalAngles = new Vector3(90, 180, 0);
        Floating("crownpart", CrownMesh());
        Floating("boxpart", BoxMesh());
        Nodes.Sprite("shadow", model, "Shadow", SpriteCell.Disc, new Vector2(0.4f), SpriteFacing.Floor, 0.5f, 1, new Vector3(0, 0, -0.042f));
        return model;

        // Called once for the crown and once for the box. Both hang at the same spot with their
        // own glows, so they overlap unless one of them is hidden.
        void Floating(string name, Mesh mesh)
        {
            var part = Upright.Shape(name, pickup, mesh, "Crown");
            part.Transform.LocalPosition = new Vector3(0, CrownHeight, 0);
            Nodes.Sprite("halo", part, "Gold", SpriteCell.SoftDisc, new Vector2(1.25f), SpriteFacing.Eye, 0.8f, 0.85f, default, pull: -0.035f);
            Nodes.Sprite("curtain", part, "Gold", SpriteCell.Curtain, new Vector2(0.5f, 1.5f),
                SpriteFacing.Upright, 0.5f, 0.4f, new Vector3(0, 0.75f, 0), pull: -0.05f);
            Nodes.Sprite("spark", part, "Particle", SpriteCell.Spark, new Vector2(0.24f),
                SpriteFacing.Eye, 1, 0.6f, new Vector3(0, 0.3f, 0), pull: 0.1f);
        }
    }

    /// <summary>Five points with a pearl on each; open above, so one sees its inside.</summary>
    static Mesh CrownMesh()
    {
        // Ten corners make five points, as tips and valleys alternate. The count must stay even,
        // or the last corner would not meet the first.
        const int corners = 10;
        const float foot = 0.3f, brim = 0.31f, rim = 0.37f, tip = 0.42f;
        Surface band = new(default, 0.8f, 0.9f), inside = new(default, 0.65f, 0.9f);
        var mesh = new MeshBuilder();
        for (int i = 0; i < corners; i++)
        {
            bool isPoint = i % 2 == 0;
            Vector3 a = At(i, foot, -0.2f), b = At(i + 1, foot, -0.2f),
                c = At(i + 1, brim, -0.08f), d = At(i, brim, -0.08f),
                e = Edge(i + 1, 0), f = Edge(i, 0);
            mesh.Quad(a, b, c, d, band.Low, band.High);
            // The upper edge goes up and down, so this quad is not flat and must fold along a
            // diagonal. Alternating the fold makes the two flanks of a point mirror each other.
            mesh.Quad(new(d, new(1), default), new(c, new(1), default), new(e, new(1.2f), default), new(f, new(1.2f), default), foldsAcross: isPoint);
            // The inner wall lists its corners the other way round to face inwards. That also
            // swaps the diagonals, hence the negated flag: both walls then fold along the same
            // line.
            mesh.Quad(
                new(At(i + 1, foot - 0.03f, -0.18f), inside.Low, default), new(At(i, foot - 0.03f, -0.18f), inside.Low, default),
                new(Edge(i, 0.012f), inside.High, default), new(Edge(i + 1, 0.012f), inside.High, default), foldsAcross: !isPoint);
            // Here f is the tip at 0.36, so the pearl starts inside the point at 0.32 and ends at
            // 0.435.
            if (isPoint)
                mesh.Column(4, 0, f.Z - 0.04f, new(f.X, f.Y)).Up(0.055f, f.Z + 0.015f, new(default, 0.9f, 1.1f))
                    .Tip(f.Z + 0.075f, new(default, 1.1f, 1.3f));
        }
        return mesh.ToUprightMesh("crown");

        static Vector3 At(int i, float radius, float height)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / corners);
            return new(cos * radius, sin * radius, height);
        }
        // Tips lean out to radius 0.42 at height 0.36, valleys lie at 0.37 and 0.1. The inward
        // shift gives the wall its thickness.
        static Vector3 Edge(int i, float inwards) => i % 2 == 0 ? At(i, tip - inwards, 0.36f) : At(i, rim - inwards, 0.1f);
    }

    /// <summary>A chest with a bow.</summary>
    static Mesh BoxMesh()
    {
        Surface body = new(default, 0.75f, 1), lid = new(default, 1.2f, 1.2f);
        var mesh = new MeshBuilder();
        // Going from radius 0 to 0.24 at one height closes the underside, which can be seen on a
        // floating box. The same kind of step at 0.08, from 0.26 to 0.3, makes the lid overhang.
        mesh.Column(4, 0, -0.24f).To(0.24f, body.Shaded(0.6f)).Up(0.26f, 0.08f, body)
            .Up(0.3f, 0.08f, body.Shaded(0.7f)).Up(0.3f, 0.17f, body).Up(0.27f, 0.2f, lid).Lid(lid);
        // Two spikes start at the top of the lid, 0.2, and lean 38 degrees to either side to form
        // the bow.
        for (int side = -1; side <= 1; side += 2)
            mesh.Put(Solids.Turned(0, side * 38, 0) * Solids.At(side * 0.05f, 0, 0.2f),
                m => m.Column(4, 0.04f, 0, turn: 0).Up(0.11f, 0.1f, lid).Tip(0.2f, lid));
        return mesh.ToUprightMesh("box");
    }
}
