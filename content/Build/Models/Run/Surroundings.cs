namespace Fivelane.Content;

/// <summary>What is around the path in every world: the land far below, dust in the air, and streaks past a flying ball.</summary>
static class Surroundings
{
    /// <summary>
    /// A level square below the camera group, large enough for the widest view: that of two balls, which reaches almost up to the horizon. The game
    /// scales it by so much, and more while they roll.
    /// </summary>
    public static SceneObject Land(SceneObject cameraGroup)
    {
        const float below = 25, scale = 41.5f, half = 440 / scale;
        var mesh = new MeshBuilder();
        mesh.Quad(new(-half, -half, 0), new(half, -half, 0), new(half, half, 0), new(-half, half, 0), new Marks(1));
        var land = Upright.Shape("Background", cameraGroup, mesh.ToMesh("land"), MaterialKind.Background);
        land.Transform.LocalPosition = new Vector3(0, 0, below);
        land.Transform.LocalScale = new Vector3(scale);
        return land;
    }

    /// <summary>What stands far ahead, at the upper border of the picture. The world's face brings the mesh.</summary>
    public static void Horizon(SceneObject cameraGroup)
    {
        const float ahead = 46, cameraHeight = 4;
        var horizon = new SceneObject("Horizon", cameraGroup);
        horizon.Transform.LocalPosition = new Vector3(0, ahead, cameraHeight);
        horizon.AddComponent<Renderer>(r => r.SharedMaterial = Refer.Material("Materials/Midground"));
        horizon.AddComponent<Skyline>();
        Nodes.Sprite("glow", horizon, "Lantern", SpriteCell.SoftDisc, Vector2.One, SpriteFacing.Eye, 0, 0.2f, Vector3.Zero, pull: 0.15f);
        foreach (string side in (string[])["left", "right"])
            new SceneObject(side, horizon).AddComponent<Renderer>(r => r.SharedMaterial = Refer.Material("Materials/Midground"));
    }

    public static void SecondLine(SceneObject root)
    {
        const int landmarks = 12;
        var line = new SceneObject("Second Line", root);
        line.AddComponent<SecondLine>();
        for (int i = 0; i < landmarks; i++) new SceneObject("turning", Piece("landmark", line)).AddComponent<Renderer>(Paint);

        static SceneObject Piece(string name, SceneObject parent) => new SceneObject(name, parent).AddComponent<Renderer>(Paint).Object;
        static void Paint(Renderer r) => r.SharedMaterial = Refer.Material("Materials/Midground");
    }

    public static void Dust(SceneObject root)
    {
        const float far = 24, near = 10;
        Dust(root, 44, -6.5f, 6.5f);
        // Beside it, where only a wide window shows any.
        Dust(root, 40, -far, -near);
        Dust(root, 40, near, far);
    }

    /// <param name="left">From here to the right end it floats, counted from the path's middle.</param>
    static void Dust(SceneObject root, int count, float left, float right)
    {
        const float freeOnPath = 3.5f, room = 0.5f;
        var dust = new SceneObject("Dust", root);
        float rows = dust.AddComponent<Motes>(m => (m.Left, m.Right) = (left - room, right + room)).Rows;
        var random = new Random(3);
        for (int i = 0; i < count; i++)
        {
            float aside = left + (right - left) * random.NextSingle(), depth = 4.5f - random.NextSingle() * 6.5f;
            if (depth < 0 && MathF.Abs(aside) < freeOnPath) depth = -depth; // nothing hangs before the ball
            var at = new Vector3(TileBoard.PathCentre + aside, random.NextSingle() * rows, depth);
            Nodes.Sprite("mote", dust, "Mote", SpriteCell.SoftDisc, new(0.05f + 0.07f * random.NextSingle()), SpriteFacing.Eye, 0.55f, 0.4f, at);
        }
    }

    public static void Streaks(SceneObject cameraGroup)
    {
        const int count = 40;
        // Half the picture's width grows so much with every row.
        const float near = 1.7f, perRow = 0.25f;
        var streaks = new SceneObject("Speed Lines", cameraGroup);
        float reach = streaks.AddComponent<SpeedLines>().Reach;
        var random = new Random(5);
        for (int i = 0; i < count; i++)
        {
            float ahead = random.NextSingle() * reach, side = i % 2 * 2 - 1;
            var at = new Vector3(side * (near + perRow * ahead) * (0.66f + 0.45f * random.NextSingle()), ahead, 4.8f - 2.2f * random.NextSingle());
            Nodes.Sprite("streak", streaks, "Streak", SpriteCell.Streak,
                new(0.016f + 0.016f * random.NextSingle(), 0.9f + 1.5f * random.NextSingle()), SpriteFacing.Along, 0, 0.7f, at);
        }
    }

    /// <summary>The looks that some themes lay over the picture; they are off until the run switches them on.</summary>
    public static void Looks(SceneObject eye)
    {
        var looks = eye.AddComponent<CameraPostEffectManager>();
        looks.LowEndPostEffectFilmGrainComponents = [Off(eye.AddComponent<FilmGrain>())];
        looks.LowEndPostEffectGreenMonitorComponents =
        [
            Off(eye.AddComponent<GreenMonitor>(m => (m.GreenIntensity, m.BackgroundIntensity, m.EffectIntensity) = (0.1f, 0, 0.8f)))
        ];
        looks.HighEndPostEffectColorMonitorComponents = [Off(eye.AddComponent<ColorMonitor>())];
        looks.LowEndPostEffectRetroComponents =
        [
            Off(eye.AddComponent<ScanLines>(l => (l.LineBlend, l.VertLineFreq, l.VerticalSpeed) = (0.22f, 1000, 0.02f)))
        ];
    }

    static ImageEffect Off(ImageEffect effect)
    {
        effect.Enabled = false;
        return effect;
    }
}
