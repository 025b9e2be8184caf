namespace Fivelane.Content;

/// <summary>Who comes along in the two winter worlds: the snowman that the ball may turn into, and the one who brings presents.</summary>
public sealed class WinterModels : IModelSet
{
    public IEnumerable<Model> Models => [new("Prefab/Balls/SnowMan", SnowMan), new("Base/World/Core/08_Gift", Sleigh)];

    /// <summary>His lower ball rolls; the rest of him does his best to stay on top.</summary>
    static SceneObject SnowMan()
    {
        const float roll = 0.9f, jump = 0.5f, leap = 0.9f, foot = -0.14f, lean = 282;
        var model = SceneObject.Template("SnowMan");
        var figure = model.Node("role", new Vector3(lean, 0, 0)).Node("level_33_xueren").Acts(
            new("SnowMan01", roll,
                Moves.Even("ball", ClipChannel.AngleX, 0, 360, roll),
                Moves.Through("body", ClipChannel.AngleZ, roll, -7, 7, -7),
                Moves.Still("body", ClipChannel.AngleY, 0),
                Moves.Through("body/hat", ClipChannel.Y, roll, 0, 0.03f, 0, 0.03f, 0)),
            new("SnowMan02", jump,
                Moves.Through("body", ClipChannel.AngleY, jump, 0, 360),
                Moves.Through("body/hat", ClipChannel.Y, jump, 0, 0.25f, 0)),
            new("SnowMan03", leap,
                Moves.Through("body", ClipChannel.AngleY, leap, 0, 720),
                Moves.Through("body/hat", ClipChannel.Y, leap, 0, 0.5f, 0.5f, 0)));
        figure.Ball("ball", "Snow", 12, 0.36f).Transform.LocalPosition = new Vector3(0, foot, 0);
        var body = figure.Wear("body", static m =>
        {
            m.Bead(new(0, 0, 0.27f), new(0.25f), Dye.White, 7);
            m.Column(14, 0.26f, 0.04f).Up(0.32f, 0.07f, Dye.Red).Up(0.31f, 0.15f, Dye.Red).To(0.2f, Dye.Red);
            m.Put(Solids.Turned(-12, 0, 20) * Solids.At(0.02f, 0, 0),
                static t => t.Box(new(0, -0.4f, -0.16f), new(0.12f, -0.33f, 0.1f), Dye.Red, Dye.Red));
            m.Bar(new(0, -0.22f, 0.27f), new(0, -0.46f, 0.24f), 0.05f, 7, Dye.Orange, 0.01f);
            for (int side = -1; side <= 1; side += 2)
            {
                m.Bead(new(side * 0.09f, -0.215f, 0.35f), new(0.035f), Dye.Night, 3);
                m.Bar(new(side * 0.24f, 0, 0), new(side * 0.5f, -0.06f, 0.2f), 0.02f, 5, Dye.Wood);
            }
        });
        body.Wear("hat", static m => m.Column(14, 0.26f, 0.44f).Up(0.26f, 0.47f, Dye.Night)
            .To(0.17f, Dye.Night).Up(0.17f, 0.53f, Dye.Red).Up(0.18f, 0.72f, Dye.Night).Lid(Dye.Night));
        model.Burst("Tx_BallChange", 0xffffff, pieces: 40, shape: SpriteCell.Dot, size: 0.12f);
        return model;
    }

    /// <summary>He flies ahead, looks back at the player, and leaves presents.</summary>
    static SceneObject Sleigh()
    {
        const float swing = 1.6f;
        var model = SceneObject.Template("08_Gift");
        var figure = model.Node("Offset", Upright.Angles).Node("level_33_shengdanlaoren002").Acts(
            new Clip("Gift_Anim", swing, Moves.Through("sleigh", ClipChannel.AngleX, swing, 0, -9, 0, 9, 0),
                Moves.Through("sleigh", ClipChannel.Y, swing, 0, 0.12f, 0, 0.12f, 0),
                Moves.Through("sleigh/man", ClipChannel.AngleZ, swing, -9, 9, -9)));
        var sleigh = figure.Wear("sleigh", static m =>
        {
            ReadOnlySpan<Vector2> outline =
            [
                new(-0.42f, -0.5f),
                new(0.42f, -0.5f),
                new(0.46f, 0.2f),
                new(0.26f, 0.62f),
                new(-0.26f, 0.62f),
                new(-0.46f, 0.2f)
            ];
            m.Plate(outline, -0.26f, 0.04f, Dye.Red, Dye.Gold, Dye.Wood, 0.14f);
            for (int side = -1; side <= 1; side += 2)
            {
                m.Bar(new(side * 0.34f, -0.62f, -0.36f), new(side * 0.34f, 0.6f, -0.36f), 0.035f, 6, Dye.Gold);
                m.Bar(new(side * 0.34f, 0.58f, -0.37f), new(side * 0.34f, 0.8f, -0.12f), 0.035f, 6, Dye.Gold);
                foreach (float at in (ReadOnlySpan<float>)[-0.3f, 0.3f])
                    m.Bar(new(side * 0.34f, at, -0.36f), new(side * 0.34f, at, -0.2f), 0.025f, 5, Dye.Gold);
            }
            Parcel(m, new(-0.2f, -0.3f, 0.02f), 0.16f, Dye.Green, Dye.Red);
            Parcel(m, new(0.17f, -0.32f, 0.02f), 0.13f, Dye.Blue, Dye.White);
        });
        sleigh.Wear("man", static m =>
        {
            m.Bead(new(0, 0.1f, 0.2f), new(0.27f, 0.24f, 0.28f), Dye.Red, 6);
            m.Column(12, 0.2f, 0.36f, new(0, 0.1f)).Up(0.21f, 0.42f, Dye.White).Lid(Dye.White);
            m.Bead(new(0, 0.06f, 0.54f), new(0.17f), Dye.Cloth, 6);
            m.Bead(new(0, -0.05f, 0.46f), new(0.16f, 0.1f, 0.15f), Dye.White, 5);
            m.Bead(new(0, -0.13f, 0.56f), new(0.035f), Dye.Red, 3);
            for (int side = -1; side <= 1; side += 2)
            {
                m.Bead(new(side * 0.065f, -0.09f, 0.61f), new(0.025f), Dye.Night, 3);
                m.Bar(new(side * 0.2f, 0.06f, 0.3f), new(side * 0.42f, -0.16f, 0.42f), 0.07f, 7, Dye.Red, 0.06f, Dye.White);
            }
            m.Column(12, 0.18f, 0.64f, new(0, 0.06f)).Up(0.19f, 0.7f, Dye.White).To(0.15f, Dye.White).Up(0.05f, 0.92f, Dye.Red).Lid(Dye.Red);
            m.Bead(new(0, 0.06f, 0.95f), new(0.06f), Dye.White, 4);
        });
        model.Wake("stars", 0xffe27a, SpriteCell.Spark, 0.14f).GetComponent<ParticleSystem>()!.PlaysByItself = true;
        return model;
    }

    static void Parcel(MeshBuilder mesh, Vector3 at, float half, Surface paper, Surface ribbon)
    {
        mesh.Box(at - new Vector3(half, half, 0), at + new Vector3(half, half, 2 * half), paper, paper);
        float band = half * 0.22f, out1 = half * 1.04f;
        mesh.Box(at - new Vector3(band, out1, 0), at + new Vector3(band, out1, 2.06f * half), ribbon, ribbon);
        mesh.Box(at - new Vector3(out1, band, 0), at + new Vector3(out1, band, 2.06f * half), ribbon, ribbon);
        for (int side = -1; side <= 1; side += 2)
            mesh.Bead(at + new Vector3(side * half * 0.35f, 0, half * 2.25f), new(half * 0.38f, half * 0.2f, half * 0.26f), ribbon, 3);
    }
}
