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
        Flat(name, parent, "Shadow", SpriteCell.SquareShadow, half * 1.45f, strength, upright);

    /// <summary>The light that a danger throws on the floor.</summary>
    public static SceneObject Ember(SceneObject parent, float radius = 0.95f, bool upright = false, float strength = 0.34f) =>
        Flat("ember", parent, "Ember", SpriteCell.SoftDisc, radius, strength, upright);

    static SceneObject Flat(string name, SceneObject parent, string material, SpriteCell cell, float half, float strength, bool upright)
    {
        const float height = 0.042f; // just above the lips of the path
        var node = new SceneObject(name, parent);
        node.Transform.LocalPosition = upright ? new Vector3(0, height, 0) : new Vector3(0, 0, -height);
        node.AddComponent<WorldSprite>(s =>
        {
            (s.Material, s.Cell, s.Size, s.Facing) = (Refer.Material("Materials/" + material), (int)cell, new Vector2(half), SpriteFacing.Floor);
            (s.Color, s.Paint) = (Color.White.WithAlpha(strength), 1);
        });
        return node;
    }
}
