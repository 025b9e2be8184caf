namespace Fivelane.Game;

public sealed partial class MusicPlayer
{
    const float ToastSeconds = 4;

    /// <summary>How far the track of the next run is loaded; 1 when it is there.</summary>
    public float mAssetsLoadProcess { get; private set; }

    /// <summary>Gets the track of the next run ready, and the sounds that go with it.</summary>
    public void loadGameMusic(int number)
    {
        Log.Message($"loadGameMusic Number= {number}");
        TuneSounds(number);
        Singleton<GameSounds>.Instance.PrepareRun();
        string path = BundlePath(number);
        if (IsPackaged(number))
        {
            if (number == mLastComeInNumber) return;
            Log.Message($"reloadGameMusic Number= {number}");
            path = PackagePath(number);
        }
        else if (MaterialManager.m_materialManager.IsReadCmr)
        {
            BundleLoader.LoadAsync<AudioClip>(path, (_, asset) => OnGameMusicLoaded(number, asset), assetBundleProcess, number);
            return;
        }
        mGameMusic = ResourceLoader.Load<AudioClip>(path);
        mAssetsLoadProcess = 1;
    }

    /// <summary>A taste of a world that is not on this device yet; the others can simply be played.</summary>
    public void PlaySceneTryMusic(int number, float? start)
    {
        if (!isEnabled || number == mTryPlayMusic) return;
        Log.Message($"PlaySceneTryMusic = {number}");
        if (IsPackaged(number)) return;
        string path = BundlePath(number);
        if (MaterialManager.m_materialManager.IsReadCmr)
        {
            BundleLoader.LoadAsync<AudioClip>(path, (_, asset) => OnTryMusicLoaded(number, start, asset), null, number);
            return;
        }
        mTryPlayMusic = number;
        mChannel.Stop();
        Play(ResourceLoader.Load<AudioClip>(path), number, start);
    }

    /// <summary>Whether a world's track can be played on this device.</summary>
    public static bool ifAssetMusicExists(int number) => !MaterialManager.m_materialManager.IsReadCmr || BundleLoader.Exists(BundlePath(number));

    static bool isPlayAssetBundle(int number)
    {
        bool packaged = IsPackaged(number);
        Log.Message($"res = {packaged}");
        Log.Message($"number = {number}");
        return !packaged;
    }

    void assetBundleProcess(float progress)
    {
        Log.Message($"assetBundleProcess f= {progress}");
        mAssetsLoadProcess = progress;
    }

    /// <summary>Whoever waits for the track waits no longer, also when it can't be had: the world is played to another one then.</summary>
    void OnGameMusicLoaded(int number, EngineObject? asset)
    {
        Log.Message($" AssetBundleManager  LoadAsync obj = {asset}");
        mAssetsLoadProcess = 1;
        if (!asset.Exists()) UITools.ShowToast(LanguageManager.GetText(Texts.MusicMissing), ToastSeconds, "music_off");
        mGameMusic = asset.Exists() ? asset as AudioClip : DefaultMusic();
        if (number != mLastComeInNumber && mLastComeInNumber >= 2)
        {
            Log.Message($"unloadGameMusic Number= {mLastComeInNumber}");
            ReleaseBundle(mLastComeInNumber);
        }
        mLastComeInNumber = number;
    }

    static void OnTryMusicLoaded(int number, float? start, EngineObject? asset)
    {
        Log.Message($"AssetBundleManager = {asset}");
        mChannel.Stop();
        Play(asset.Exists() ? asset as AudioClip : DefaultMusic(), number, start);
        if (number != mTryPlayMusic && mTryPlayMusic >= 2) ReleaseBundle(mTryPlayMusic);
        mTryPlayMusic = number;
    }

    static void ReleaseBundle(int number)
    {
        string path = BundlePath(number);
        if (MaterialManager.m_materialManager.IsReadCmr) BundleLoader.Unload(path);
        else ResourceLoader.UnloadPaths(path);
        BundleLoader.StopLoad(number);
    }
}
