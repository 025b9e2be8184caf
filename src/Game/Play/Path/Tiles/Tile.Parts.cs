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

    /// <summary>Column of the tile whose geometry carries this one's.</summary>
    public int AnimParentTileNum { get; private set; }

    /// <summary>Start angle of a tilted tile.</summary>
    public float? yAngle { get; private set; }
    public bool isBroken { get; internal set; }

    FrameAnim.PrefixSequence? groundSwitch, additionSwitch, beamSwitch;

    /// <summary>Looks up and poses the moving parts, marks the cells they reach and registers the tile with the animator.</summary>
    void CreateAnimator()
    {
        var recipe = RecipeOf(animType);
        if (recipe is null)
            Log.Message($"TILE: ERROR: Unexpected AnimType of {animType} for tile {this} - please extend function CreateAnimator to allow for {animType} type Animations");
        else if (AdditionTransform != null) recipe(this, SceneRefs.Of(AdditionTransform!));
        MarkNeighbours();

        if (IsSlider) SliderTransform = GeoTransform;
        if (AnimTransform != null && animType is not (TileAnimType.Pyramid or TileAnimType.PyramidSlider))
        {
            AnimTransform!.LocalPosition = Vector3.Zero;
            AnimTransform.WorldAngles = new Vector3(270, 0, 0);
        }
        if (IsAirbourne) TransformUtils.Hide(ShadowTransform);
        TileAnimator.Add(Index, animType, animVariant, direction, animValue);
        IsAnimated = true;
    }

    void MarkNeighbours()
    {
        foreach (var mark in DangerMarks.Of(animType, direction))
        {
            int row = RowIndex + mark.Rows, column = TileIndex + mark.Columns;
            if (IsSecondFloor && mark.Upper != DeathType.Null) SetSecondDangerAt(row, column, mark.Upper);
            else SetDangerAt(row, column, mark.Danger);
        }
    }

    /// <summary>Lets another tile of the row carry this one's geometry. Most kinds then have no animation of their own.</summary>
    public void ConfigureAnimChild(int parentColumn)
    {
        IsAnimChild = true;
        AnimParentTileNum = parentColumn;
        switch (animType)
        {
            case TileAnimType.RiserSlider: animType = TileAnimType.Riser; break;
            case TileAnimType.TowerSlider: animType = TileAnimType.Tower; break;
            case TileAnimType.TreeSlider: animType = TileAnimType.Tree; break;
            case TileAnimType.PalmTreeSlider: animType = TileAnimType.PalmTree; break;
            case TileAnimType.PyramidSlider: animType = TileAnimType.Pyramid; break;
            case TileAnimType.PillarSlider: animType = TileAnimType.Pillar; break;
            case TileAnimType.LaserSlider: animType = TileAnimType.Laser; break;
            case TileAnimType.SpotlightSlider: animType = TileAnimType.Spotlight; break;
            case TileAnimType.PickupSlider: animType = TileAnimType.Pickup; break;
            case TileAnimType.StarSlider: animType = TileAnimType.Star; break;
            case TileAnimType.EnemyPokerTreeSlider: animType = TileAnimType.EnemyPokerTree; break;
            case TileAnimType.Roller or TileAnimType.ChristmasManRoller: animVariant = new Tri(true, false); break;
            case TileAnimType.Rotation or TileAnimType.EnemyJumpFromL1 or TileAnimType.EnemyJumpFromR1
                or TileAnimType.LeaningGeneralCube3 or TileAnimType.EnemyLeaningRiser or TileAnimType.EnemyLeaningTower: break;
            default: IsAnimSkipped = true; break;
        }
    }

    /// <summary>Notes how far to the right the tiles reach whose geometry this one carries.</summary>
    public void ConfigureAnimParent(int childColumn)
    {
        int reach = childColumn - TileIndex;
        childOffsetMax = IsAnimParent ? Math.Max(childOffsetMax, reach) : reach;
        IsAnimParent = true;
    }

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
        groundSwitch = additionSwitch = beamSwitch = null;
    }
}
