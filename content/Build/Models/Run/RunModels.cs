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
        new(Folder + "Pickups/03_pickupText", RisingNumber),
    ];

    static SceneObject Root()
    {
        var root = SceneObject.Template("00_root");
        root.AddComponent<Tile>();
        return root;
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

        static Mesh Block(int odd, bool broken)
        {
            float width = broken ? 0.4f : 0.47f, height = broken ? 0.16f : 0.2f;
            var marks = new Marks(1, Rim: odd);
            var mesh = new MeshBuilder();
            mesh.Lathe(4, Vector2.Zero, (width, -height, marks), (width, height, marks));
            mesh.Move(0, Matrix4x4.CreateScale(1, 0.25f, 1));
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
        Upright.Shape("ring", middle, Rim(1, 0.86f), MaterialKind.Portal);
        Upright.Shape("inner", middle, Rim(0.8f, 0.74f), MaterialKind.Portal);
        var outer = Upright.Shape("outer", middle, Rim(1.25f, 1.2f), MaterialKind.Portal);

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

        static Mesh Rim(float outer, float inner)
        {
            const int sides = 8;
            var mesh = new MeshBuilder();
            for (int i = 0; i < sides; i++)
            {
                Vector3 a = At(i, outer), b = At(i + 1, outer), c = At(i + 1, inner), d = At(i, inner);
                mesh.Quad(a, b, c, d, new Marks(1, Glow: 1));
            }
            return mesh.ToMesh("rim");

            static Vector3 At(int side, float radius)
            {
                var (sin, cos) = MathF.SinCos((side + 0.5f) * MathF.Tau / sides);
                return new Vector3(cos * radius, sin * radius, 0);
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
