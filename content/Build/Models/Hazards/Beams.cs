namespace Fivelane.Content;

/// <summary>Light that kills: it lies along a column, from its source towards the player.</summary>
static class Beams
{
    /// <summary>Marks the heated cells of a column. The parent lies as the world does.</summary>
    /// <param name="light">The beam above them.</param>
    public static void Heat(SceneObject parent, int rows, params WorldSprite[] light)
    {
        var trail = new SceneObject("trail", parent);
        trail.AddComponent<HeatTrail>(t => t.Beams = light);
        for (int row = 0; row < rows; row++)
            Nodes.Sprite("heat", trail, "Ember", SpriteCell.Trail, new Vector2(0.5f), SpriteFacing.Floor, 0.75f, 0.9f, new Vector3(0, -row, -0.043f));
    }

    /// <summary>Shows along the floor where it will burn: a thin line with a dot in every row. The parent lies as the world does.</summary>
    public static void Aim(SceneObject parent, int rows)
    {
        const float floor = -0.043f;
        Nodes.Sprite("line", parent, "Ember", SpriteCell.Beam, new Vector2(0.09f, rows / 2f),
            SpriteFacing.Floor, 0.8f, 0.9f, new Vector3(0, -rows / 2f, floor));
        for (int row = 1; row < rows; row++)
            Nodes.Sprite("dot", parent, "Ember", SpriteCell.SoftDisc, new Vector2(0.16f),
                SpriteFacing.Floor, 0.8f, 0.9f, new Vector3(0, -row, floor));
    }

    /// <summary>A burning beam with a white core, at this height. The parent lies as the world does.</summary>
    public static WorldSprite[] Shine(SceneObject parent, float length, float height)
    {
        var middle = new Vector3(0, -HeatTrail.BeamStart - length / 2, -height);
        var beam = Nodes.Sprite("beam", parent, "Ember", SpriteCell.Beam, new Vector2(0.5f, length / 2), SpriteFacing.Along, 1, 0.7f, middle);
        var core = Nodes.Sprite("core", parent, "Particle", SpriteCell.Beam,
            new Vector2(0.16f, length / 2), SpriteFacing.Along, 1, 0.9f, middle - new Vector3(0, 0, 0.01f));
        Nodes.Sprite("muzzle", parent, "Ember", SpriteCell.SoftDisc, new Vector2(0.9f),
            SpriteFacing.Eye, 1, 0, new Vector3(0, -0.35f, -height), pull: 0.03f);
        return [beam.GetComponent<WorldSprite>()!, core.GetComponent<WorldSprite>()!];
    }
}
