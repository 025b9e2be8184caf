namespace Fivelane.Content;

/// <summary>Two roles within a shell of light. The game draws the shell by the curves that come along.</summary>
public sealed class ShellRoles : IModelSet
{
    /// <summary>The game turns the double of the tides this way.</summary>
    static readonly Vector3 turned = new(40, 180, 0);

    public IEnumerable<Model> Models => [new("Ball/ShieldBall", Guard), new("Ball/SorrelBall", Tides)];

    static SceneObject Guard() => RoleBody.Make("ShieldBall", static (body, fineness) =>
    {
        const float roll = 1, death = 0.4f, leap = 0.9f, jump = 0.5f, show = 4, enter = 1.1f, front = 360 - RoleBody.FacesRun;
        var stage = body.Node("Stagepiece", new Vector3(RoleBody.FacesRun, 0, 0));
        stage.Node("juese001_qiche").Acts(
            new("Shieldball01", roll, [Moves.Even("ball", ClipChannel.AngleX, 0, 360, roll), .. Moves.Sizes("ball", roll, 1, 1)]),
            new("Shieldball02", death, Moves.Sizes("ball", death, 1, 1.25f, 0)),
            new("Shieldball03", leap, [Moves.Even("ball", ClipChannel.AngleX, 0, 360, leap), Moves.Through("ball", ClipChannel.AngleZ, leap, 0, 360)]),
            new("Shieldball04", jump, [Moves.Even("ball", ClipChannel.AngleX, 0, 360, jump), .. Moves.Squash("ball", jump, 0.8f, 1.15f, 1)]),
            new("Shieldball05", show, [Moves.Still("ball", ClipChannel.AngleX, front), Moves.Through("ball", ClipChannel.AngleZ, show, 0, 14, -14, 0), Moves.Through("ball", ClipChannel.AngleY, show, 0, -22, 22, 0)]),
            new("Shieldball06", enter, [Moves.Through("ball", ClipChannel.AngleX, enter, front - 360, front), .. Moves.Sizes("ball", enter, 0.3f, 1.1f, 1)])).Ball("ball", "Guard", fineness, 0.47f);
        AddShell(body, stage, fineness, 0xffd45a);
        body.Wake("tx_weiqi", 0x7fe0ff);
        body.Swirl("huzhao", 0x9fe8ff, SpriteCell.Halo, 1);
    });

    static SceneObject Tides() => RoleBody.Make("SorrelBall", static (body, fineness) =>
    {
        const float roll = 1.2f, death = 0.4f, leap = 0.9f, jump = 0.5f;
        var figure = body.Node("level_47_juese").Acts(
            new("Tidesballd1", roll, [Moves.Still("sea", ClipChannel.AngleX, 0), Moves.Even("sea/ball", ClipChannel.AngleY, 0, 360, roll), Moves.Through("sea", ClipChannel.AngleZ, roll, -9, 9, -9), .. Moves.Sizes("sea", roll, 1, 1)]),
            new("Tidesballd2", death, Moves.Sizes("sea", death, 1, 1.25f, 0)),
            new("Tidesballd3", leap, [Moves.Even("sea/ball", ClipChannel.AngleY, 0, 720, leap), Moves.Through("sea", ClipChannel.AngleX, leap, 0, 360)]),
            new("Tidesballd4", jump, [Moves.Even("sea/ball", ClipChannel.AngleY, 0, 360, jump), .. Moves.Squash("sea", jump, 0.75f, 1.2f, 1)]));
        // At rest it looks at whom it is shown to.
        figure.Node("sea", new Vector3(30, 180, 0)).Ball("ball", "Tides", fineness, 0.47f);
        AddShell(body, body, fineness, 0xffffff);
    }, angles: turned);

    /// <summary>The shell with its sound, the stars that greet it, and how it comes, fails to come, and breaks.</summary>
    static void AddShell(SceneObject body, SceneObject stage, int fineness, uint stars)
    {
        BallEffects.Shell("HuDunBall", stage, fineness: fineness).AddComponent<AudioSource>().Clip = Refer.Sound("Base/Sound/Failure");
        body.Swirl("tx_xing", stars).AddComponent<AudioSource>().Clip = Refer.Sound("Base/Sound/Success");
        body.Sound("Broken_Sound", "ShieldBreak");
        Curve("Alpha", new(new(0, 0), new(1, 1)));
        Curve("Scale", new(new(0, 1.8f), new(0.7f, 0.94f), new(1, 1)));
        Curve("Broken", Fivelane.Engine.Curve.Polyline((0, 1), (0.2f, 0.55f), (0.35f, 0.95f), (0.55f, 0.4f), (0.7f, 0.7f), (1, 0)));
        Curve("Collision", new(new(0, 0, 0, 3.5f), new(0.5f, 1)));

        void Curve(string name, Curve curve) => body.Node("AnimationCurveFor" + name).AddComponent<AnimationCurveForBall>(c => c.mAnimationCurve = curve);
    }
}
