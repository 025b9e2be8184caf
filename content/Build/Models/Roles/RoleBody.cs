namespace Fivelane.Content;

/// <summary>Hangs the parts of a role below its body.</summary>
/// <param name="fineness">of balls: the body is built once for each quality that a device may have</param>
delegate void RoleParts(SceneObject body, int fineness);

/// <summary>
/// What all roles of the ball are made of. Figures stand upright and look at the player, along -z. In a run the camera sees them from behind and
/// above; where a role is shown off, they are looked at from the front.
/// </summary>
static class RoleBody
{
    public const float Radius = 0.5f;

    /// <summary>Turns an upright figure that doesn't roll towards the camera of a run.</summary>
    public const float FacesRun = 310;

    /// <summary>The nodes that every role has: the body in three qualities, each below one that leans into bends.</summary>
    /// <param name="angles">of the body; the game gives some bodies' doubles these by itself</param>
    /// <param name="scale">of the body; parts that are given the opposite have their own size again</param>
    public static SceneObject Make(string name, RoleParts parts, Vector3 angles = default, float scale = 1)
    {
        var role = SceneObject.Template(name);
        Body("BallQuad", Lean("QuadGroup"), 5);
        var round = Lean("GeoGroup");
        Body("BallGeo_LowPoly", round, 8);
        Body("BallGeo_HighPoly", round, 13);
        _ = new SceneObject("FragmentsGroup", role);
        return role;

        SceneObject Lean(string group) => new("bank", new SceneObject(group, role));
        void Body(string name, SceneObject parent, int fineness)
        {
            var body = new SceneObject(name, parent);
            (body.Transform.LocalAngles, body.Transform.LocalScale) = (angles, new Vector3(scale));
            parts(body, fineness);
        }
    }

    /// <summary>A painted ball that looks at the player.</summary>
    public static SceneObject Ball(this SceneObject parent, string name, string skin, int fineness, float radius = Radius)
    {
        var mesh = new MeshBuilder();
        mesh.Ball(radius, new Marks(1), fineness);
        return Upright.Shape(name, parent, mesh.ToUprightMesh(skin), "Roles/" + skin);
    }

    /// <summary>Something in plain colours (see <see cref="Dye"/>), built standing up.</summary>
    public static SceneObject Wear(this SceneObject parent, string name, Action<MeshBuilder> shape)
    {
        var mesh = new MeshBuilder();
        shape(mesh);
        return Upright.Shape(name, parent, mesh.ToUprightMesh(name), "Roles/" + Dye.Sheet);
    }

    /// <summary>A smooth ball among other shapes.</summary>
    public static void Bead(this MeshBuilder mesh, Vector3 at, Vector3 radius, Surface color, int fineness = 4) =>
        mesh.Put(Matrix4x4.CreateScale(radius) * Solids.At(at), m =>
        {
            m.Cell = color.Cell;
            m.Ball(1, color.High, fineness);
        });

    public static SceneObject Node(this SceneObject parent, string name, Vector3 angles = default, float scale = 1)
    {
        var node = new SceneObject(name, parent);
        (node.Transform.LocalAngles, node.Transform.LocalScale) = (angles, new Vector3(scale));
        return node;
    }

    /// <summary>A node whose clips move what hangs below it.</summary>
    public static SceneObject Acts(this SceneObject node, params Clip[] clips)
    {
        node.AddComponent<ClipPlayer>().Clips = [.. clips];
        return node;
    }

    public static void Sound(this SceneObject parent, string name, string effect) => Nodes.Sound(parent, effect, name);

    /// <summary>Sounds for a power that is with the ball in this run, one that is not, and one that was used up.</summary>
    public static void SaysItsLuck(this SceneObject role, string success = "Success_Sound", string failure = "Failer_Sound")
    {
        role.Sound(success, "Success");
        role.Sound(failure, "Failure");
        role.Sound("Broken_Sound", "ShieldBreak");
    }
}
