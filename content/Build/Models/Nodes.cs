namespace Fivelane.Content;

/// <summary>Nodes that many models have.</summary>
static class Nodes
{
    /// <summary>A node that stands upright with what hangs below it.</summary>
    public static SceneObject Stand(string name, SceneObject parent)
    {
        var node = new SceneObject(name, parent);
        node.Transform.LocalAngles = Upright.Angles;
        return node;
    }

    /// <summary>What the game plays when the thing moves; some have a second sound by the name "altSound".</summary>
    public static void Sound(SceneObject model, string clip, string node = "sound") => new SceneObject(node, model).AddComponent<AudioSource>().Clip = Refer.Sound("Base/Sound/" + clip);

    /// <summary>The soft shadow below a thing of this half width. The parent may stand upright or lie as the world does.</summary>
    public static SceneObject Shadow(SceneObject parent, float half, bool upright = false, float strength = 0.55f, string name = "shadow") =>
        Sprite(name, parent, "Shadow", SpriteCell.SquareShadow, new Vector2(half * 1.45f), SpriteFacing.Floor, strength, 1, OnFloor(upright, 0.042f));

    /// <summary>The light that a danger throws on the floor.</summary>
    public static SceneObject Ember(SceneObject parent, float radius = 0.95f, bool upright = false, float strength = 0.34f) =>
        Sprite("ember", parent, "Ember", SpriteCell.SoftDisc, new Vector2(radius), SpriteFacing.Floor, strength, 0.9f, OnFloor(upright, 0.041f));

    /// <summary>A soft shape of half this size; a theme colours its material. Paint 1 covers what lies behind, 0 adds light to it.</summary>
    public static SceneObject Sprite(string name, SceneObject parent, string material, SpriteCell cell, Vector2 size, SpriteFacing facing, float strength, float paint, Vector3 at, float pull = 0)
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
