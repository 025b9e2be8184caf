namespace Fivelane.Game;

/// <summary>A card of the list of worlds. The list moves it from world to world.</summary>
public sealed record LevelListItem(Button card, Sprite bglight, SceneObject @lock, SceneObject new_badge, Sprite diamond, Label gems_of_all,
    Label progress, Label place) : Widgets
{
    static readonly Color allGems = Color.Bytes(58, 62, 124), finished = Color.Bytes(127, 65, 215), unfinished = Color.White.WithAlpha(160 / 255f);

    /// <summary>Its place in the list; -1 while it waits beside it.</summary>
    public int Index { get; set; } = -1;

    public int Level { get; private set; }

    public void SetData(int level, int count)
    {
        Level = level;
        Root.GetComponent<WorldCard>()!.Show(level);
        new_badge.SetActive(NewLevelDataModule.IsMarkedNew(level));
        ShowLock();
        diamond.Color = MaterialManager.GemColorOf(level);
        place.Write($"{Index + 1}/{count}");

        int gems = WorldProgressStore.GetBestGems(level - 1), most = LevelInfoService.Instance.GetDiamondCount(level);
        int percent = WorldProgressStore.GetBestProgress(level - 1);
        Write(gems_of_all, $"{gems}/{most}", gems == most ? allGems : null);
        Write(progress, $"{percent}%", percent >= 100 ? finished : null);
        // What a world without crowns has moves up a little.
        int up = LevelInfoService.Instance.HasCrowns(level) ? 0 : 15;
        progress.Transform.LocalPosition = new Vector3(197, up - 89, 0);
        diamond.Transform.LocalPosition = new Vector3(148, up - 43, 0);
    }

    public void ShowLock() => @lock.SetActive(!UnlockDataModule.IsOpen(Level));

    /// <summary>What is complete stands out, dark in a white rim.</summary>
    static void Write(Label label, string text, Color? complete)
    {
        label.Write(text);
        (label.Color, label.EffectColor) = (complete ?? unfinished, complete is null ? default : Color.White);
    }
}
