namespace Fivelane.Game;

// Many hazards of a kind may strike in the same instant; only a few of them are heard.
public sealed partial class Tile
{
    const int max_times_played = 2;
    const double max_time_between_plays = 0.15;
    const int max_mover_time_played = 5;
    const double max_mover_time_between_plays = 0.1;

    /// <summary>Starts in the present burst, and when the last of them was.</summary>
    struct SoundBurst
    {
        int started;
        double last;

        public bool TryStart(int most, double pause)
        {
            double now = Time.Real;
            if (started < most) started++;
            else if (now - last > pause) started = 1;
            else return false;
            last = now;
            return true;
        }
    }

    /// <summary>By kind of danger; movers share one.</summary>
    static readonly SoundBurst[] bursts = new SoundBurst[(int)TileAdditionType.Null + 1];
    static SoundBurst moverBurst;

    public void PlaySound()
    {
        if (!GameSounds.AreOn || !GameManager.GameStarted) return;
        if (!Has(TileTraits.Sound))
        {
            EngineLog.Error($"TILE: ERROR: Attempt to PlaySound() on a tile WITHOUT a predefined sound effect: {this}");
            return;
        }
        if (AudioPlayer == null)
        {
            Log.Message($"Tile: No Audio Player attached when Has Audio Set to true with danger type: {dangerType}");
            return;
        }
        bool isLimited = Has(TileTraits.LimitedSound);
        if (isLimited && !MayStart()) return;
        AudioPlayer!.Volume = !isLimited && TypeVal is TileVal.TriggerRedLaser or TileVal.TriggerGreenLaser ? 1 : 0.5f;
        AudioPlayer.Play();
    }

    public void PlayAltSound()
    {
        if (!GameSounds.AreOn) return;
        if (!Has(TileTraits.AltSound))
        {
            EngineLog.Error($"TILE: ERROR: Attempt to PlayAltSound() on a tile WITHOUT a predefined sound effect: {this}");
            return;
        }
        if (AltAudioPlayer == null) return;
        AltAudioPlayer!.Volume = 0.5f;
        AltAudioPlayer.Play();
    }

    /// <summary>Plays a sound of the run at this tile.</summary>
    public void PlayNewSound(AudioName name)
    {
        if (!GameSounds.AreOn || BufferManager.GetGeo(new(PrefabType.General, GeoType.Sound)) is not { } node) return;
        node.SetParent(RootTransform, keepWorldPose: false);
        node.LocalPosition = Vector3.Zero;
        if (node.GetComponent<AudioSource>() is not { } player || !GameSounds.Sounds.TryGetValue(name, out var clip)) return;
        player.Clip = clip;
        if (name == AudioName.Jump) player.Volume = TypeVal == TileVal.BeanLv34Jump1Tile ? 0.25f : 0.6f;
        player.Play();
    }

    bool MayStart() => IsMover
        ? moverBurst.TryStart(max_mover_time_played, max_mover_time_between_plays)
        : bursts[(int)dangerType].TryStart(max_times_played, max_time_between_plays);
}
