namespace Fivelane.Game;

public sealed record ShareUI(WorldPicture picture, Label name, Label currentscore, SceneObject CrownContainer, Sprite[] crown_,
    Label currentdiamond, Label currentdiamondmax) : Widgets;

/// <summary>
/// Lays out the result of the last run, takes a picture of it and puts that among the player's pictures. It stands for no longer than that takes.
/// </summary>
public sealed class ShareView() : View<ShareUI>(ViewNames.ShareViewModule), IBackKeyScreen
{
    const float Longest = 5;

    public override void OnShow()
    {
        RefreshCard();
        CoroutineManager.CreateCoroutine(CoroutineManagerType.WAIT_FOR_SCREEN_CAPTURE, CloseTask());
    }

    void RefreshCard()
    {
        int world = CurrentWorld.Num, crowns = WorldProgressStore.GetLastCrowns();
        ui.picture.Show(world);
        ui.name.Say(LoginDataModule.NameOf(world));
        ui.currentscore.Write($"{WorldProgressStore.GetLastProgress()}%");
        ui.CrownContainer.SetActive(LevelInfoService.Instance.HasCrowns(world));
        for (int i = 0; i < ui.crown_.Length; i++) ui.crown_[i].SpriteName = i < crowns ? "crown" : "crown_empty";
        ui.currentdiamond.Write(WorldProgressStore.GetLastGems());
        ui.currentdiamondmax.Write($"/{LevelInfoService.Instance.GetDiamondCount(world)}");
        StartCapture(Tell);
    }

    public override void OnHide()
    {
        CoroutineManager.DestroyCoroutine(CoroutineManagerType.WAIT_FOR_SCREEN_CAPTURE);
        base.OnHide();
    }

    /// <summary>The picture is being taken.</summary>
    public void OnBackKey() { }

    /// <summary>Puts what the screen shows after this frame among the player's pictures. Any screen may ask for it.</summary>
    /// <param name="finished">hears the file's path, or null when it could not be written</param>
    public static void StartCapture(Action<string?> finished)
    {
        CoroutineManager.CreateCoroutine(CoroutineManagerType.WAIT_FOR_SCREEN_CAPTURE, CaptureTask());

        IEnumerator<Wait> CaptureTask()
        {
            yield return Wait.EndOfFrame;
            string folder = PictureFolder();
            string? path = Path.Combine(folder, $"{App.ProductName} {Time.Now:yyyy-MM-dd HH.mm.ss}.png");
            try
            {
                FileUtil.CreateDirectory(folder);
                FileUtil.WriteAllBytes(path, Pictures.EncodePng(Graphics.Capture()));
            }
            catch (Exception e)
            {
                EngineLog.Error($"ScreenCaptrueError:{e.Message}");
                path = null;
            }
            finished(path);
        }
    }

    /// <summary>Where the player looks for pictures; a system without such a place has them among the game's data.</summary>
    static string PictureFolder()
    {
        string pictures = Environment.GetFolderPath(Environment.SpecialFolder.MyPictures);
        return Path.Combine(pictures.Length > 0 ? pictures : App.DataFolder, App.ProductName);
    }

    /// <summary>Tells what has become of a picture, and copies the words that go with it.</summary>
    /// <param name="message">Stands in place of where the picture lies.</param>
    public static void Offer(string? path, string words, string? message = null)
    {
        if (path is null)
        {
            UITools.ShowMessage(Texts.PictureNotSaved);
            return;
        }
        if (StorePage.Exists) words += $"\n{StorePage.Address}{App.PackageId}";
        Clipboard.Present.Text = words;
        message ??= string.Format(LanguageManager.GetText(Texts.PictureSaved), Path.GetDirectoryName(path));
        UITools.ShowDialog($"{message}\n{LanguageManager.GetText(Texts.WordsCopied)}",
            LanguageManager.GetText(Texts.Look), LanguageManager.GetText(Texts.GotIt),
            () => NativeUtils.Device.ShowFile(path), null, showClose: false, tall: false);
    }

    void Tell(string? path)
    {
        Close();
        TansySDKScript.QXSystemSocialShareCallback(ShareScene.Result, path is not null);
        string world = LanguageManager.GetText(LoginDataModule.NameOf(CurrentWorld.Num));
        Offer(path, $"{App.ProductName}: {world}, {WorldProgressStore.GetLastProgress()}%");
    }

    IEnumerator<Wait> CloseTask()
    {
        yield return Wait.RealSeconds(Longest);
        Close();
    }
}
