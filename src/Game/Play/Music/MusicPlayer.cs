namespace Fivelane.Game;

/// <summary>Decides what the one music channel plays: the menu's track, that of the world being played, or a taste of another world's.</summary>
public sealed partial class MusicPlayer : Component
{
    const int MenuTrack = 36;
    const int None = -1;
    const float TrackVolume = 0.9f;
    const double SecondsToPicture = 1 / 60d;

    /// <summary>While false, nothing is started, stopped or changed.</summary>
    public static bool isEnabled = true;

    static MusicPlayer? instance;
    static readonly MusicChannel mChannel = new();
    static float mPitch = 1;
    static AudioClip? mDefaultMusic, mGameMusic;
    static int mLastComeInNumber = None, mTryPlayMusic = None;
    static RowClock? clock;

    public static MusicPlayer mInstance
    {
        get
        {
            init();
            return instance!;
        }
    }

    /// <summary>Makes the player, which outlives all scenes. More calls do nothing.</summary>
    public static void init()
    {
        if (instance is not null) return;
        var host = new SceneObject("MusicPlayer");
        host.SurviveSceneLoads();
        mChannel.Attach(host);
        instance = host.AddComponent<MusicPlayer>();
        AudioOutput.DeviceChanged += instance.OnAudioDeviceChanged;
    }

    /// <summary>The menu's music: the world's own track once the world is open.</summary>
    public void PlaySceneMenuMusic(int number, float? start)
    {
        if (!isEnabled) return;
        (mTryPlayMusic, clock) = (None, null);
        number = MenuTrackOf(number);
        Log.Message($"PlaySceneMenuMusic = {number}mLastComeInNumber = {mLastComeInNumber}");
        if (number != mLastComeInNumber)
        {
            Log.Message("PlaySceneMenuMusic load Menu");
            LoadAndPlayMenuMusic(number, start);
        }
        else if (isPlayAssetBundle(number)) Play(DefaultMusic(), number, start);
        else RestartOrPlay(number, start);
    }

    /// <summary>Has the menu's music for a world and the sounds that go with it played in, so that both are heard at once later.</summary>
    public static void PrepareMenuMusic(int world)
    {
        int track = MenuTrackOf(world);
        LoadMenuMusic(track);
        TuneSounds(track);
    }

    public void LoadAndPlayMenuMusic(int number, float? start)
    {
        var clip = LoadMenuMusic(number);
        if (clip.Exists() && mChannel.Source!.Clip?.Name == clip.Name) return;
        Play(clip, number, start);
        if (mLastComeInNumber >= 2)
        {
            Log.Message($"UNLOAD music for menu  {mLastComeInNumber}");
            ResourceLoader.UnloadPaths(PackagePath(mLastComeInNumber));
            ResourceLoader.UnloadUnused();
        }
        mLastComeInNumber = number;
    }

    /// <summary>Starts the world's track with the ball.</summary>
    public void PlayScencGameMusic(int number, float? start)
    {
        if (!isEnabled) return;
        mTryPlayMusic = None;
        Log.Message($"PlayScencGameMusic = {number}");
        if (number == mLastComeInNumber && IsPackaged(number)) RestartOrPlay(number, start);
        else
        {
            mLastComeInNumber = number;
            Log.Message("PlayScencGameMusic load");
            Play(IsPackaged(number) ? TrackOf(number) : mGameMusic, number, start);
        }
        clock = Singleton<WorldTracks>.Instance.ClockFor(number);
    }

    /// <summary>Seconds by which sound comes later to the player than the picture, which is seen a frame after its time.</summary>
    static double Lag => Math.Max(0, AudioOutput.Delay - SecondsToPicture);

    /// <summary>Keeps the world's track with the ball; to be told once a frame how far the ball has rolled.</summary>
    /// <param name="isHeld">a tile slows, speeds or throws back the ball</param>
    public void FollowBall(float row, bool isHeld)
    {
        if (clock is null || mChannel.State != ChannelState.Playing) return;
        mChannel.Lean(clock.Speed(row, mChannel.Source!.Position, isHeld, Lag));
        if (clock.Leap != 0) mChannel.Source.Position += clock.Leap; // one voice fades out while the next fades in
    }

    public void Pause()
    {
        if (isEnabled) mChannel.Pause();
    }

    public void Unpause()
    {
        if (isEnabled) mChannel.Resume();
    }

    public void Stop()
    {
        if (!isEnabled) return;
        mChannel.Stop();
        // Whoever died hears the beginning again soon.
        Singleton<WorldTracks>.Instance.PlayAnew(mLastComeInNumber);
    }

    public void setMute(bool mute)
    {
        if (isEnabled) mChannel.SetMute(mute);
    }

    public void setVolume(float volume)
    {
        if (isEnabled) mChannel.SetVolume(volume);
    }

    public void setPitch(float pitch)
    {
        if (isEnabled) mChannel.SetPitch(pitch);
    }

    public float GetCurrentTime() => (float)mChannel.Source!.Position;

    /// <summary>Where the track will be when the ball comes to a row near it.</summary>
    public float TimeAt(float row) => GetCurrentTime() + (float)(clock?.SecondsBetween(Ball.Position.Y, row) ?? 0);

    /// <summary>Moves the track; always answers 0.</summary>
    public float SetCurrentTime(float seconds)
    {
        mChannel.Source!.Position = seconds;
        return 0;
    }

    protected override void OnFixedUpdate() => mChannel.TrackTime();

    /// <summary>A new device goes on with what was being heard; what was paused or stopped stays so.</summary>
    void OnAudioDeviceChanged(bool present)
    {
        if (mChannel.State == ChannelState.Playing) mChannel.ResumeFromLastTime();
    }

    /// <summary>Plays the present track from its beginning, or another one if something came between.</summary>
    static void RestartOrPlay(int number, float? start)
    {
        var wanted = number == MenuTrack ? DefaultMusic() : TrackOf(number);
        if (ReferenceEquals(mChannel.Source!.Clip, wanted)) mChannel.Restart();
        else Play(wanted, number, start);
    }

    static void Play(AudioClip? clip, int number, float? start)
    {
        mChannel.Play(clip, TrackVolume, mPitch, start);
        TuneSounds(clip == mDefaultMusic ? MenuTrack : number);
    }

    static void TuneSounds(int track)
    {
        if (Singleton<WorldTracks>.Instance.KeyOf(track) is { } key) Singleton<GameSounds>.Instance.Tune(key);
    }

    /// <summary>That of a world, if it is open.</summary>
    static int MenuTrackOf(int world)
    {
        bool hasRule = LevelInformationDataModule.levelInformation.ContainsKey(world) || UnlockDataModule.ExperienceEndProgress.ContainsKey(world);
        return hasRule && !UnlockDataModule.IsOwned(world) ? MenuTrack : world;
    }

    static AudioClip? LoadMenuMusic(int number) =>
        number != MenuTrack && IsPackaged(number) ? ResourceLoader.Load<AudioClip>(PackagePath(number)) : DefaultMusic();

    static AudioClip? TrackOf(int number) =>
        mGameMusic.OrNull()?.Name == $"Music{number}" ? mGameMusic : ResourceLoader.Load<AudioClip>(PackagePath(number));

    static AudioClip? DefaultMusic() => mDefaultMusic = mDefaultMusic.OrNull() ?? ResourceLoader.Load<AudioClip>(PackagePath(MenuTrack));

    /// <summary>The track came with the program, unless the world's row says that it has to be downloaded.</summary>
    static bool IsPackaged(int number) => Singleton<TableRegistry>.Instance.GetLevelTable().GetById(number) is not { packaged: not 1 };

    static string PackagePath(int number) => WorldTracks.Path + number;
    static string BundlePath(int number) => "Pack/Music/Music" + number;
}
