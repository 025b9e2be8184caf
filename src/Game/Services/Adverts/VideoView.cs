namespace Fivelane.Game;

public sealed record VideoUI(
    WorldPicture picture, Label label_world, SceneObject unfinished, Label state, Sprite ring, Label label_seconds) : Widgets;

/// <summary>A moment of another world: its picture, its name, its music, and a ring that closes. Whoever leaves before has broken it off.</summary>
public sealed class VideoView() : View<VideoUI>(ViewNames.VideoViewModule)
{
    const float Seconds = 5;

    float elapsed;
    int lastWorld;

    /// <summary>Told once whether the next video was seen to its end.</summary>
    public Action<bool>? Ended { get; set; }

    public override void OnShow()
    {
        elapsed = 0;
        int world = lastWorld = UnfinishedWorlds.ToSee(except: lastWorld);
        ui.label_world.Say(LoginDataModule.NameOf(world));
        ui.picture.Show(world);
        ui.unfinished.SetActive(!WorldProgressStore.IsCompleted(world - 1));
        ui.state.Say(() => UnfinishedWorlds.StateOf(world));
        MusicPlayer.mInstance.PlayInterlude(world);
        UpdateDelegate.Get(ui.Root).m_onUpdate = Advance;
        Advance();
    }

    public override void OnHide()
    {
        base.OnHide();
        MusicPlayer.mInstance.EndInterlude();
        var ended = Ended;
        Ended = null;
        ended?.Invoke(elapsed >= Seconds);
    }

    [Click("btn_close")]
    void OnClickClose() => Close();

    void Advance()
    {
        elapsed += Time.UnscaledDelta;
        ui.ring.FillAmount = elapsed / Seconds;
        ui.label_seconds.Write(Math.Max(1, (int)MathF.Ceiling(Seconds - elapsed)));
        if (elapsed >= Seconds) Close();
    }
}
