namespace Fivelane.Game;

public sealed record WorldAdvertUI(WorldCard world, Label state, Sprite best, SceneObject head) : Widgets;

/// <summary>A world that waits for its finish, shown between two runs. Every way out answers from the first moment.</summary>
public sealed class WorldAdvertView() : View<WorldAdvertUI>(ViewNames.WorldAdvertViewModule)
{
    int world;

    /// <summary>Told once when the picture is gone.</summary>
    public Action? Left { get; set; }

    public override void OnShow()
    {
        // Another than last time, if there is one.
        world = UnfinishedWorlds.ToPlay(ADUtils.WorldAhead, world) is > 0 and var other ? other : UnfinishedWorlds.ToPlay(ADUtils.WorldAhead);
        ui.world.Show(world);
        ui.state.Say(() => UnfinishedWorlds.StateOf(world));
        float best = WorldProgressStore.GetBestProgress(world - 1) / 100f;
        ui.best.FillAmount = best;
        ui.head.Transform.LocalPosition = new Vector3((best - 0.5f) * ui.best.Width, 0, 0);
    }

    public override void OnHide()
    {
        base.OnHide();
        var left = Left;
        Left = null;
        left?.Invoke();
    }

    [Click("btn_play")]
    void OnClickPlay()
    {
        ADUtils.LeaveAdvertForElsewhere();
        Close();
        GameTools.EnterNow(world);
    }

    [Click("btn_close")]
    void OnClickClose() => Close();

    [Click("btn_cross")]
    void OnClickCross() => Close();
}
