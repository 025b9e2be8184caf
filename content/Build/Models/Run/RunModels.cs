namespace Fivelane.Content;

/// <summary>What every run needs beside tiles and ball: the finish line, the portal, and rising numbers.</summary>
public sealed class RunModels : IModelSet
{
    const string Folder = "Base/World/";

    public IEnumerable<Model> Models =>
    [
        new(Folder + "Core/00_root", Root),
        new(Folder + "Core/03_finish", FinishLine),
        new(Folder + "Core/04_portal_new", Portal),
        new(Folder + "Core/06_soundEffect", Sound),
        new(Folder + "Pickups/03_pickupText", RisingNumber),
    ];

    static SceneObject Root()
    {
        var root = SceneObject.Template("00_root");
        root.AddComponent<Tile>();
        return root;
    }

    /// <summary>Plays any sound of the run at a tile.</summary>
    static SceneObject Sound()
    {
        var sound = SceneObject.Template("06_soundEffect");
        sound.AddComponent<AudioSource>();
        return sound;
    }

    /// <summary>Five blocks at the ball's height. Each has two looks, whole and broken, for a finish line and two for a record.</summary>
    static SceneObject FinishLine()
    {
        var root = SceneObject.Template("03_finish");
        var line = new SceneObject("anim", root);
        line.Transform.LocalPosition = new Vector3(-2.5f, 0, 0);
        line.Transform.LocalAngles = new Vector3(90, 0, 180); // upright, seen from behind: blocks count against x
        for (int i = 0; i < 5; i++)
        {
            var block = new SceneObject("block" + i, line);
            block.Transform.LocalPosition = new Vector3(-0.5f - i, 0, 0);
            var looks = new SceneObject("state", block);
            for (int look = 0; look < 4; look++) Upright.Shape("look" + look, looks, Block(i % 2, look % 2 == 0), MaterialKind.Finish);
        }
        return root;

        // Chequered tablets; broken ones have lost their corners.
        static Mesh Block(int odd, bool broken)
        {
            const float half = 0.47f, thick = 0.11f, height = 0.24f;
            const int columns = 4, rows = 2;
            float wide = half / columns, high = height / rows;
            var mesh = new MeshBuilder();
            for (int column = 0; column < columns; column++)
                for (int row = 0; row < rows; row++)
                {
                    bool isCorner = column is 0 or columns - 1;
                    if (broken && isCorner && (column + row + odd) % 2 == 0) continue;
                    bool isPale = (column + row + odd) % 2 == 0;
                    var side = isPale ? Surface.Rim : Surface.Side;
                    var middle = new Vector3((2 * column + 1) * wide - half, 0, (2 * row + 1) * high - height);
                    var reach = new Vector3(wide * (broken ? 0.86f : 1), thick, high * (broken ? 0.86f : 1));
                    mesh.Box(middle - reach, middle + reach, side, side, side);
                }
            return mesh.ToUprightMesh("block");
        }
    }

    /// <summary>
    /// A ring of light. Upright around the ball's way it is a gate, and lying on the path the ball jumps out of it; where its middle lies
    /// on the posed node follows from the places that the game gives that node for both.
    /// </summary>
    static SceneObject Portal()
    {
        const float openSeconds = 1.2f, idleSeconds = 2;
        var root = SceneObject.Template("04_portal_new");
        var stand = new SceneObject("stand", root);
        stand.Transform.LocalPosition = new Vector3(0, 0, -0.5f);
        stand.Transform.LocalAngles = Upright.Angles;
        var anim = new SceneObject("anim", stand);
        var middle = new SceneObject("middle", anim);
        middle.Transform.LocalPosition = new Vector3(-0.5f, 0.5f, 0);
        Upright.Shape("ring", middle, Rim(1, 0.8f, 8), MaterialKind.Mover);
        Upright.Shape("inner", middle, Rim(0.76f, 0.68f, 8), MaterialKind.Mover);
        var outer = Upright.Shape("outer", middle, Rim(1.34f, 1.22f, 16), MaterialKind.Mover);
        Nodes.Sprite("shine", middle, "Glow", SpriteCell.SoftDisc, new Vector2(1.1f), SpriteFacing.Eye, 0.7f, 0.5f, default, pull: 0.16f);
        Nodes.Sprite("core", middle, "Particle", SpriteCell.Halo, new Vector2(0.8f), SpriteFacing.Eye, 0.35f, 0.2f, default, pull: 0.17f);

        var portal = root.AddComponent<PortalAnim>();
        (portal.AnimTransform, portal.EndTransforms) = (anim.Transform, [outer.Transform]);
        portal.CommonAnim = anim.AddComponent<ClipPlayer>();
        portal.CommonAnim.Clips =
        [
            new("Portal_Anim02", openSeconds, Size(ClipChannel.ScaleX, 0), Size(ClipChannel.ScaleY, 0), Turn(openSeconds)),
            new("Portal_Anim03", idleSeconds, Size(ClipChannel.ScaleX, 1), Size(ClipChannel.ScaleY, 1), Turn(idleSeconds)),
        ];
        return root;

        static ClipTrack Size(ClipChannel side, float from) => new("middle", side, Curve.Straight(0, from, openSeconds, 1));
        static ClipTrack Turn(float seconds) => new("middle/ring", ClipChannel.AngleZ, Curve.Straight(0, 0, seconds, 360));

        // Stones of a ring, bright on both faces, with gaps between them.
        static Mesh Rim(float outer, float inner, int stones)
        {
            const float half = 0.06f, gap = 0.08f;
            var mesh = new MeshBuilder();
            for (int i = 0; i < stones; i++)
            {
                Vector2 a = At(i + gap, inner), b = At(i + gap, outer), c = At(i + 1 - gap, outer), d = At(i + 1 - gap, inner);
                for (int face = 0; face < 2; face++)
                    mesh.Put(face == 0 ? Matrix4x4.Identity
                        : Matrix4x4.CreateScale(1, 1, -1), m => m.Plate([a, b, c, d], 0, half, Surface.Rim, Surface.Rim, Surface.Sign, 0.2f));
            }
            return mesh.ToMesh("rim");

            Vector2 At(float stone, float radius)
            {
                var (sin, cos) = MathF.SinCos(stone * MathF.Tau / stones);
                return new Vector2(cos, sin) * radius;
            }
        }
    }

    static SceneObject RisingNumber()
    {
        var root = SceneObject.Template("03_pickupText");
        root.AddComponent<CollectionTextAnimator>();
        var text = new SceneObject("text", root);
        text.Transform.LocalAngles = new Vector3(310, 0, 0); // towards the camera
        text.AddComponent<Text3D>().CharacterSize = 0.4f;
        return root;
    }
}
