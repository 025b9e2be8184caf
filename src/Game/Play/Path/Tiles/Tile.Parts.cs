namespace Fivelane.Game;

// The nodes of the tile's geometry that the animators move.
public sealed partial class Tile
{
    /// <summary>Node of the tile itself; carries ground and addition.</summary>
    public Transform? RootTransform { get; private set; }
    public Transform? GeoTransform { get; private set; }
    public Transform? AdditionTransform { get; private set; }

    public Transform? AnimTransform { get; private set; }
    public Transform? AltAnimTransform { get; private set; }
    public Transform[] AnimPartTransforms { get; private set; } = [];
    public Transform? ShadowTransform { get; private set; }
    public Transform? ShadowAltTransform { get; private set; }
    /// <summary>What a slider moves across the lanes.</summary>
    public Transform? SliderTransform { get; private set; }
    public Transform? PickupTransform { get; private set; }
    /// <summary>Nodes with an effect of their own, shown when the tile extends.</summary>
    public Transform[] extendPartices { get; private set; } = [];

    /// <summary>Plays the clips of a prop.</summary>
    public ClipPlayer? newAnimTrasFromAnimation { get; private set; }
    public ParticleSystem? TileParticle { get; private set; }
    public ParticleSystem? AnimParticleSystem { get; private set; }
    public AudioSource? AudioPlayer { get; private set; }
    public AudioSource? AltAudioPlayer { get; private set; }

    FrameAnim.PrefixSequence? groundSwitch, additionSwitch;

    /// <summary>Who shows a pooled piece at present.</summary>
    static readonly Dictionary<Transform, Tile> users = new(4096);

    /// <summary>The pools hand pieces of tiles behind the ball on; those tiles must not go on posing or hiding them.</summary>
    void TakeOver(Transform piece)
    {
        if (users.TryGetValue(piece, out var before) && before != this)
        {
            TileAnimator.TryRemove(before.Index, keepSliding: false);
            if (before.AdditionTransform == piece) before.SetAsHarmless();
            before.ForgetParts();
        }
        users[piece] = this;
    }

    void Release(Transform? piece)
    {
        if (piece is not null && users.TryGetValue(piece, out var user) && user == this) users.Remove(piece);
    }

    /// <summary>Nothing may be moved that meanwhile belongs to another tile.</summary>
    void ForgetParts()
    {
        Release(GeoTransform);
        Release(AdditionTransform);
        GeoTransform = AdditionTransform = AnimTransform = AltAnimTransform = ShadowTransform = ShadowAltTransform = null;
        SliderTransform = PickupTransform = null;
        AnimPartTransforms = extendPartices = [];
        newAnimTrasFromAnimation = null;
        TileParticle = AnimParticleSystem = null;
        AudioPlayer = AltAudioPlayer = null;
        groundSwitch = additionSwitch = null;
    }
}
