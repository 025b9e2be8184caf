namespace Fivelane.Game;

/// <summary>Whether there is music of a world to be heard before one enters it.</summary>
public enum MusicTryState { NotTry, Try }

/// <summary>Whether there is a film about a world.</summary>
public enum RecommendState { Recommend, NotRecommend }

public sealed record worldNode2(Sprite halo, TextureWidget picture, Label page, SceneObject m_levelPageLabel, SceneObject m_lock, SceneObject pulse,
    SceneObject m_New_Icon, SceneObject m_Reward_Icon, SceneObject enter, Button film, Label film_text, Button disk, SceneObject note,
    PositionTween mCount_Down, Label mCount_Down_Time) : Widgets;

/// <summary>The page of one world. There are three of them, which are given another world as the player goes on.</summary>
public sealed class WorldNodeScript(Transform strip)
{
    const int BesideDisk = -56;

    static readonly Color filmColour = Color.Bytes(0x43, 0xd0, 0xf5);

    readonly worldNode2 ui = Widgets.Make<worldNode2>(strip);

    /// <summary>The page's place on the map; 0 while it has no world.</summary>
    public int Key { get; private set; }
    public int levelNumber { get; private set; }
    public NodeWindowState m_windowState { get; private set; }

    public void Show(int key, WorldNode world, int pages)
    {
        (Key, levelNumber) = (key, world.m_levelNumber);
        ui.Root.Name = "worldNode" + levelNumber;
        Card.Show(levelNumber);
        ui.page.Write($"{key}/{pages}");
        ui.m_Reward_Icon.SetActive(world.m_levelType == LevelType.LEVEL_REWARD);
        ui.m_New_Icon.SetActive(NewLevelDataModule.IsMarkedNew(levelNumber));
        ui.halo.Color = MaterialManager.PaletteOf(levelNumber).GuiLightAltColor.color.WithAlpha(0.5f);
        ApplyNodeMusicState();
        ShowWayIn(UnlockDataModule.IsOpen(levelNumber));
        setCountDownActive(false);
    }

    static LoginDataModule Levels => Modules.Get<LoginDataModule>();

    WorldCard Card => ui.Root.GetComponent<WorldCard>()!;

    /// <summary>Gives the page away for another world.</summary>
    public void Free() => Key = 0;

    public void PlaceAt(Vector3 place) => ui.Root.Transform.LocalPosition = place;
    public void SetLevelPageLabelActive(bool shown) => ui.m_levelPageLabel.SetActive(shown);

    void ApplyNodeMusicState()
    {
        bool hasMusic = !Levels.IsBuiltInLevel(levelNumber) && Levels.IsLevelPerfect(levelNumber) && MusicPlayer.ifAssetMusicExists(levelNumber);
        bool hasFilm = LoginDataModule.TryGetRecommend(levelNumber, out var film);
        UpdateUITransform(hasMusic ? MusicTryState.Try : MusicTryState.NotTry, hasFilm ? RecommendState.Recommend : RecommendState.NotRecommend);
        if (film is not null) SetRecommendInfo(film);
        ui.disk.SetClick(PlayTaste);
        StopMusicAnim();
    }

    /// <summary>Lays out what there is to hear and to see of the world before one enters it.</summary>
    public void UpdateUITransform(MusicTryState music, RecommendState film)
    {
        ui.disk.Object.SetActive(music == MusicTryState.Try);
        ui.film.Object.SetActive(film == RecommendState.Recommend);
        ui.film.Transform.LocalPosition = ui.film.Transform.LocalPosition with { X = music == MusicTryState.Try ? BesideDisk : 0 };
    }

    void SetRecommendInfo(RecommendVideoEntry film)
    {
        ui.film_text.Write(film.Text);
        WorldColours.Tint(ui.film, film.HasColor ? film.Color.Value : filmColour);
        ui.film.SetClick(film.Open);
    }

    void StopMusicAnim()
    {
        ui.note.SetActive(false);
        ui.disk.GetComponent<RotationTween>()!.Enabled = false;
    }

    void PlayTaste()
    {
        if (UserSettings.IsMusicOff) return;
        MusicPlayer.mInstance.PlaySceneTryMusic(levelNumber, null);
        ui.disk.GetComponent<RotationTween>()!.PlayForward();
        if (ui.note.ActiveSelf) return;
        ui.note.SetActive(true);
        foreach (var tween in ui.note.GetComponentsBelow<Tween>()) tween.PlayForward();
    }

    /// <summary>A page whose files could not be fetched looks pale.</summary>
    public void SetWindowActive(NodeWindowState state)
    {
        m_windowState = state;
        ui.picture.Alpha = state == NodeWindowState.PERFECT ? 1 : 0.5f;
    }

    /// <summary>An open world says "play", a closed one has a lock.</summary>
    void ShowWayIn(bool isOpen)
    {
        ui.m_lock.SetActive(!isOpen);
        ui.enter.SetActive(isOpen);
    }

    /// <summary>The lock draws attention to itself once.</summary>
    public void SetLockActive(bool shown)
    {
        ShowWayIn(!shown);
        if (!shown) return;
        var (grow, fade) = (ui.pulse.GetComponent<ScaleTween>()!, ui.pulse.GetComponent<AlphaTween>()!);
        grow.SetFinished(() =>
        {
            fade.ResetToStart();
            fade.PlayForward();
        });
        grow.ResetToStart();
        grow.PlayForward();
    }

    /// <summary>How long the world stays open.</summary>
    public void setCountDownActive(bool shown)
    {
        if (ui.mCount_Down.Object.ActiveSelf == shown) return;
        ui.mCount_Down.Object.SetActive(shown);
        ui.mCount_Down.ResetToStart();
        if (shown) ui.mCount_Down.PlayForward();
    }

    public void ShowTimeLeft(TimeSpan left) => ui.mCount_Down_Time.Write($"{left.Hours}:{left.Minutes:00}:{left.Seconds:00}");

    public void Destroy()
    {
        ThumbnailMaterials.ReleaseWorldTextures(levelNumber);
        SceneObject.Destroy(ui.Root);
    }
}
