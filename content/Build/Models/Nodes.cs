namespace Fivelane.Content;

/// <summary>Nodes that many models have.</summary>
static class Nodes
{
    /// <summary>A model for a path of the package, named after the path's end.</summary>
    public static SceneObject Model(string path) => SceneObject.Template(path[(path.LastIndexOf('/') + 1)..]);

    /// <summary>A node that stands upright with what hangs below it.</summary>
    public static SceneObject Stand(string name, SceneObject parent)
    {
        var node = new SceneObject(name, parent);
        node.Transform.LocalAngles = Upright.Angles;
        return node;
    }

    /// <summary>The same for a model that the game turns by these angles when it places it.</summary>
    public static SceneObject Stand(string name, SceneObject parent, Vector3 turned)
    {
        var node = new SceneObject(name, parent);
        node.Transform.LocalRotation = Quaternion.Inverse(Angles.ToRotation(turned)) * Angles.ToRotation(Upright.Angles);
        return node;
    }

    /// <summary>
    /// The node of a thing whose movement is a clip. Clips may move what hangs below it, never the node itself, which the game places, shows and
    /// hides. It stands upright.
    /// </summary>
    public static SceneObject Actor(SceneObject model, params Clip[] clips)
    {
        var actor = new SceneObject("part1", Stand("nani", model));
        actor.AddComponent<ClipPlayer>().Clips = [.. clips];
        return actor;
    }

    /// <summary>A value of a node below an actor that eases from one state to another.</summary>
    public static ClipTrack Ease(string node, ClipChannel channel, float from, float to, float start, float end) =>
        new(node, channel, new(new(start, from), new(end, to)));

    /// <summary>The same, ever faster: for what falls or strikes.</summary>
    public static ClipTrack Fall(string node, ClipChannel channel, float from, float to, float start, float end) =>
        new(node, channel, new(new(start, from), new(end, to, 2 * (to - from) / (end - start))));

    /// <summary>What the game plays when the thing moves; some have a second sound by the name "altSound".</summary>
    public static void Sound(SceneObject model, string clip, string node = "sound") =>
        new SceneObject(node, model).AddComponent<AudioSource>().Clip = Refer.Sound("Base/Sound/" + clip);

    /// <summary>The soft shadow below a thing of this half width. The parent may stand upright or lie as the world does.</summary>
    public static SceneObject Shadow(SceneObject parent, float half, bool upright = false, float strength = 0.55f, string name = "shadow") =>
        Sprite(name, parent, "Shadow", SpriteCell.SquareShadow, new Vector2(half * 1.45f), SpriteFacing.Floor, strength, 1, OnFloor(upright, 0.042f));

    /// <summary>The long shadow of something this wide, on its highest part; a floating thing throws only a spot.</summary>
    public static void CastShadow(SceneObject top, float half, float height = 0, bool isFloating = false)
    {
        var node = new SceneObject("cast", top);
        node.Transform.LocalPosition = new Vector3(0, height, 0);
        node.AddComponent<CastShadow>(s =>
        {
            (s.Material, s.Cell) = (Refer.Material("Materials/Shadow"), (int)(isFloating ? SpriteCell.SquareShadow : SpriteCell.CastShadow));
            (s.Width, s.Strength, s.IsFloating) = (half, 0.5f, isFloating);
        });
    }

    /// <summary>The light that a danger throws on the floor.</summary>
    public static SceneObject Ember(SceneObject parent, float radius = 0.95f, bool upright = false, float strength = 0.34f) =>
        Sprite("ember", parent, "Ember", SpriteCell.SoftDisc, new Vector2(radius), SpriteFacing.Floor, strength, 0.9f, OnFloor(upright, 0.041f));

    /// <summary>A cell that something will hit: a black plate with burning stripes, so that it looks like danger on any path.</summary>
    /// <param name="at">On a node that stands upright.</param>
    public static void WarningCell(SceneObject parent, Vector3 at, string name = "mark")
    {
        const float half = 0.47f;
        Sprite("plate", parent, "Shadow", SpriteCell.Plain, new Vector2(half), SpriteFacing.Floor, 0.9f, 1, at);
        Sprite(name, parent, "Ember", SpriteCell.Stripes, new Vector2(half), SpriteFacing.Floor, 0.85f, 0.9f, at + new Vector3(0, 0.002f, 0));
    }

    /// <summary>A kerb in the path's own colour around the hole that a thing comes out of.</summary>
    public static void Socle(SceneObject parent, bool upright = false)
    {
        const float wide = 0.27f, height = 0.05f;
        var mesh = new MeshBuilder();
        mesh.Column(8, wide, 0).Up(wide - 0.02f, height, Surface.Side).To(wide - 0.09f, Surface.Rim).Up(wide - 0.11f, 0, Surface.Side.Shaded(0.7f));
        Upright.Shape("base", parent, upright ? mesh.ToUprightMesh("socle") : mesh.ToMesh("socle"), MaterialKind.General);
    }

    /// <summary>A soft shape of half this size; a theme colours its material. Paint 1 covers what lies behind, 0 adds light to it.</summary>
    public static SceneObject Sprite(
        string name, SceneObject parent, string material, SpriteCell cell, Vector2 size, SpriteFacing facing,
        float strength, float paint, Vector3 at, float pull = 0)
    {
        var node = new SceneObject(name, parent);
        node.Transform.LocalPosition = at;
        node.AddComponent<WorldSprite>(s =>
        {
            (s.Material, s.Cell, s.Size, s.Facing) = (Refer.Material("Materials/" + material), (int)cell, size, facing);
            (s.Color, s.Paint, s.Pull) = (Color.White.WithAlpha(strength), paint, pull);
        });
        return node;
    }

    /// <summary>Just above the lips of the path.</summary>
    static Vector3 OnFloor(bool upright, float height) => upright ? new(0, height, 0) : new(0, 0, -height);
}
