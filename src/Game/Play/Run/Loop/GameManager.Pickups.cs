namespace Fivelane.Game;

// What the ball picks up in this run.
public sealed partial class GameManager
{
    static readonly GeoKey textKey = new(PrefabType.Pickup, GeoType.PickupText);

    public static int GemsThisGame { get; private set; }
    public static int CrownsThisGame { get; private set; }
    public static int BallThisGame { get; private set; }
    public static int ShieldThisGame { get; private set; }

    /// <summary>All of them together. A ball that comes back has what it had found by then.</summary>
    internal static RunFinds Finds
    {
        get => new(GemsThisGame, CrownsThisGame, BallThisGame, ShieldThisGame);
        set => (GemsThisGame, CrownsThisGame, BallThisGame, ShieldThisGame) = value;
    }

    /// <summary>A pickup is taken. Where crown spots hold lots, the index says which.</summary>
    public static void ApplyScoreFor(PickupType pickup, int index)
    {
        if (pickup is not (PickupType.Star or PickupType.StarFloater or PickupType.StarSlider or PickupType.AirCrown))
        {
            GemsManager.AddGem();
            GemsThisGame++;
            ScoreManager.AddVita(BallRules.ValuePerPickup);
            Celebrate(GeoType.Particles_PickupBig, theBall!.PickupSound);
            ShowScoreFor(BallRules.ValuePerPickup);
            return;
        }
        if (!RewardDropPlacer.IsActive)
        {
            CrownsThisGame++;
            Celebrate(GeoType.Particles_PickupBig, theBall!.CrownSound);
            return;
        }
        switch (m_CrownRandom.DropAt(index))
        {
            case RewardDropKind.CROWN when CrownsThisGame < CrownsPerWorld: // a revive shuffles anew: who has all of them finds a box
                GameHud.DisplayCrowns(++CrownsThisGame);
                Celebrate(GeoType.Particles_PickupCrown, theBall!.CrownSound);
                break;
            case RewardDropKind.CROWN or RewardDropKind.BOX:
                Celebrate(GeoType.Particles_PickupBox, theBall!.BoxSound);
                OpenBox();
                break;
        }
    }

    /// <summary>Lets an amount rise from the ball.</summary>
    public static void ShowScoreFor(int amount)
    {
        if (BufferManager.GetGeo(textKey) is not { } text) return;
        (text.GetComponent<CollectionTextAnimator>() ?? text.Object.AddComponent<CollectionTextAnimator>())
            .Initialize(theBall!.Transform, textKey, amount, 0);
    }

    /// <summary>What it holds is the player's at once, however the run ends.</summary>
    static void OpenBox()
    {
        if (m_CrownRandom.RollBoxReward() == BoxRewardKind.BALL)
        {
            PropUtil.addProp(PropUtil.ID_BALL, 1);
            GameHud.DisplayBalls(++BallThisGame);
        }
        else if (PropsShield.IsUseingShield)
        {
            PropUtil.addProp(PropUtil.ID_SHIELD, 1);
            GameHud.DisplayShields(++ShieldThisGame);
        }
        else PropsShield.UseShieldFree();
    }

    static void Celebrate(GeoType burst, AudioSource? sound)
    {
        ParticleManager.Detonate(burst);
        if (GameSounds.AreOn) sound.OrNull()?.Play();
    }
}
