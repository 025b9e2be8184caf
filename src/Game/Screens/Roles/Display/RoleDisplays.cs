namespace Fivelane.Game;

// Roles that turn, bob, or do one thing for as long as they are shown.

/// <summary>The plain ball wears colours of its own here, not those of a world.</summary>
public sealed class DefaultBallDisplay(SceneObject root, DeviceQuality quality) : RoleDisplayHelper(root, quality)
{
    public override void Show()
    {
        foreach (string hidden in (ReadOnlySpan<string>)["FragmentsGroup", "QuadGroup", "GeoGroup"]) whole.Show(hidden, false);
        whole.Show("ball_frag", true);
        Stand(new(0, -0.04f, 1.6f));
    }

    public override void Tick() => Bob();
}

public sealed class BasketballDisplay(SceneObject root, DeviceQuality quality) : SpinningDisplay(root, quality);
public sealed class FootBallDisplay(SceneObject root, DeviceQuality quality) : SpinningDisplay(root, quality);

public abstract class SpinningDisplay(SceneObject root, DeviceQuality quality) : RoleDisplayHelper(root, quality)
{
    public override void Show()
    {
        base.Show();
        Stand(new(0, 0, 1.4f));
    }
}

public sealed class SorrelBallDisplay(SceneObject root, DeviceQuality quality) : RoleDisplayHelper(root, quality)
{
    public override void Show()
    {
        base.Show();
        Stand(new(0, -0.04f, 1.6f));
        Body.Show("HuDunBall", false);
    }

    public override void Tick() => Bob();
}

/// <summary>A role whose figure repeats one clip.</summary>
public abstract class ActingDisplay(SceneObject root, DeviceQuality quality, string part, string clip) : RoleDisplayHelper(root, quality)
{
    public override void Show()
    {
        base.Show();
        Act(part, clip, PlayStyle.Loop);
    }

    public override void Tick() { }
}

public sealed class EyeBallDisplay(SceneObject root, DeviceQuality quality) : ActingDisplay(root, quality, "level_29_yanjing_ani", "EyeBall")
{
    public override void Show()
    {
        base.Show();
        Body.Show("level_29_yanjing", false);
        Stand(new(0, 0, 1.4f), lean: new(90, 0, 0));
    }
}

public sealed class MechanicsBallDisplay(SceneObject root, DeviceQuality quality)
    : ActingDisplay(root, quality, "level_32_jixieqiu", "MechanicsBall05")
{
    public override void Show()
    {
        base.Show();
        Stand(new(0, 0, 1.6f), lean: new(-5, 0, 0));
    }
}

public sealed class SnowBallDisplay(SceneObject root, DeviceQuality quality) : ActingDisplay(root, quality, "level_33_xueqiu", "Snowball")
{
    public override void Show()
    {
        base.Show();
        Stand(new(0, -0.04f, 1.6f), new(35, 0, 180));
    }
}

public sealed class ClownBallDisplay(SceneObject root, DeviceQuality quality) : ActingDisplay(root, quality, "level_42_kulouqiu", "ClownBall_Show")
{
    public override void Show()
    {
        base.Show();
        Body.Show("level_42_kulou02", false);
        Stand(new(0, -0.35f, 2.2f), new(0, 180, 0));
    }
}

/// <summary>Sings in its first colours, in a wave of sound.</summary>
public sealed class SoundBallDisplay(SceneObject root, DeviceQuality quality) : ActingDisplay(root, quality, "level_37_juseqiu", "SoundBall05")
{
    const string Skin = "Base/Role/jueseqiu_yinxiang2";

    public override void Show()
    {
        base.Show();
        if (Body.Get<Renderer>("jueseqiu3702")?.Material is { } skin) skin.MainTexture = ResourceLoader.Load<Texture>(Skin);
        if (Body.Get<ClipPlayer>("dun_1") is { } wave)
        {
            wave.Style = PlayStyle.Loop;
            wave.Play("hudun_idle");
        }
        Stand(new(0, -0.04f, 1.9f), lean: new(-5, 0, 0));
    }

    public override void Release()
    {
        base.Release();
        ResourceLoader.UnloadPaths(Skin);
        ResourceLoader.UnloadUnused();
    }
}
