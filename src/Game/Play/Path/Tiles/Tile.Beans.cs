using A = Fivelane.Game.TileAnimType;
using G = Fivelane.Game.GeoType;
using V = Fivelane.Game.TileVal;

namespace Fivelane.Game;

/// <summary>What a trigger tile looks like and what its tile needs.</summary>
[Flags]
enum BeanTraits
{
    None = 0,
    Sound = 1 << 0,
    AltSound = 1 << 1,
    Switchable = 1 << 2,
    Fixed = 1 << 3,
    NoGround = 1 << 4,
    Launch = 1 << 5,
    SuperJump = 1 << 6 | Launch,
    /// <summary>Nothing is to be seen.</summary>
    Bare = 1 << 7,
    /// <summary>Its model is pooled among the hazards.</summary>
    Prop = 1 << 8,
}

// Trigger tiles: each acts on the ball the first time it gets there.
public sealed partial class Tile
{
    readonly record struct Bean(G Model, A Animation = A.Null, BeanTraits Traits = BeanTraits.None);

    /// <summary>Animation <see cref="TileAnimType.Null"/>: none. Codes that are missing here have an addition and nothing else.</summary>
    static readonly Dictionary<V, Bean> beans = new()
    {
        [V.EnemySmallBean] = new(G.EnemySmallBean, Traits: BeanTraits.Sound | BeanTraits.Switchable),
        [V.EnemyBigBean] = new(G.EnemyBigBean, A.BigBean, BeanTraits.Sound | BeanTraits.Switchable),
        [V.BeanLv25Accelerate] = new(G.BeanLv25Accelerate, A.BigBean, BeanTraits.Fixed),
        [V.BeanLv25Deceleration] = new(G.BeanLv25Deceleration, A.BigBean, BeanTraits.Fixed),
        [V.BeanLv25BrigdeUp] = new(G.BeanLv25BrigdeUp, A.BeanLv25BrigdeUp, BeanTraits.Fixed),
        [V.BeanLv25BrigdeDown] = new(G.BeanLv25BrigdeDown, A.BeanLv25BrigdeDown, BeanTraits.Fixed),
        [V.BackwardQueryLv26shangpoLeft] = new(G.BackwardQueryLv26shangpoLeft, A.BackwardQueryLv26shangpoLeft, BeanTraits.Fixed | BeanTraits.Prop),
        [V.BackwardQueryLv26shangpoRight] = new(G.BackwardQueryLv26shangpoRight, A.BackwardQueryLv26shangpoRight, BeanTraits.Fixed | BeanTraits.Prop),
        [V.EnemyLv26FirePlace] = new(G.EnemyLv26FirePlace, A.EnemyLv26FirePlace, BeanTraits.Fixed),
        [V.EnemyLv34Snow] = new(G.EnemyLv34Snow, A.EnemyLv34Snow),
        [V.BeanLv28BouncePlate] = new(G.BeanLv28BouncePlate, A.BeanLv28BouncePlate, BeanTraits.Fixed | BeanTraits.SuperJump),
        [V.BeanLv28BasketballStandsLeft] = new(G.BeanLv28BasketballStandsLeft, A.BeanLv28BasketballStandsLeft, BeanTraits.Prop),
        [V.BeanLv28BasketballStandsRight] = new(G.BeanLv28BasketballStandsRight, A.BeanLv28BasketballStandsRight, BeanTraits.Prop),
        [V.BeanLv28BasketballStandsCenter] = new(G.BeanLv28BasketballStandsCenter, A.BeanLv28BasketballStandsCenter, BeanTraits.Prop),
        [V.BeanLv28Net] = new(G.BeanLv28Net, A.BigBean, BeanTraits.Fixed),
        [V.BeanSimulationNet] = new(G.BeanSimulationNet, Traits: BeanTraits.Fixed),
        [V.EnemySimulationDie] = new(G.Null, Traits: BeanTraits.Bare | BeanTraits.NoGround),
        [V.BeanLv28Button] = new(G.BeanLv28Button, A.BeanLv28Button),
        [V.BeanJump10Tile] = new(G.BeanJump10Tile, A.BeanJump10Tile),
        [V.BeanBack6Tile] = new(G.BeanBack6Tile, A.BeanBack6Tile, BeanTraits.NoGround),
        [V.BeanLv30Cobweb] = new(G.BeanLv30Cobweb, A.BeanLv30Cobweb),
        [V.BeanSimulationDeceleration] = new(G.BeanSimulationDeceleration),
        [V.BeanLv32StartReverse] = new(G.BeanLv32StartReverse),
        [V.BeanLv32EndReverse] = new(G.BeanLv32EndReverse),
        [V.BeanLv34FatherChristmaShow] = new(G.BeanLv34FatherChristmaShow),
        [V.BeanLv34FatherChristmaHide] = new(G.BeanLv34FatherChristmaHide),
        [V.BeanLv34GiftBox] = new(G.BeanLv34GiftBox, A.BeanLv34GiftBox, BeanTraits.Sound | BeanTraits.AltSound),
        [V.BeanLv40ShowButton] = new(G.BeanLv40ShowButton, A.BeanLv40ShowButton, BeanTraits.Launch),
        [V.BeanLv40HideButton] = new(G.BeanLv40HideButton),
        [V.BeanLv42ClownDown] = new(G.BeanLv42ClownDown, A.BeanLv42ClownDown, BeanTraits.Sound | BeanTraits.Launch | BeanTraits.NoGround),
        [V.SimulationAirKillBall] = new(G.SimulationAirKillBall, Traits: BeanTraits.Sound),
        [V.SimulationGoal] = new(G.SimulationAirKillBall, Traits: BeanTraits.Sound),
        [V.BeanLv44_Net] = new(G.BeanLv44_Net, A.BeanLv44_Net),
        [V.BeanLv44_Hand] = new(G.BeanLv44_Hand, A.BeanLv44_Hand),
        [V.BeanLv44ShootBall] = new(G.BeanLv44ShootBall, A.BeanLv44ShootBall, BeanTraits.SuperJump),
        [V.EnemyLv46door2] = new(G.EnemyLv46door2, A.EnemyLv46door2),
        [V.EnemyLv46door2MergeBall] = new(G.EnemyLv46door2, A.EnemyLv46door2),
        [V.BeanLv48Fly] = new(G.BeanLv48Fly, A.BeanLv48Fly),
        [V.BeanDouableJumpTile] = new(G.BeanDouableJumpTile, Traits: BeanTraits.Switchable | BeanTraits.NoGround),
        [V.Bean_603_Level50_PipeIn] = new(G.Bean_603_Level50_PipeIn, A.Bean_603_Level50_PipeIn),
        [V.Bean_604_Level50_PipeOut] = new(G.Bean_604_Level50_PipeOut, A.Bean_604_Level50_PipeOut),
        [V.Second_Bean_626_Level50_PipeIn] = new(G.Bean_603_Level50_PipeIn, A.Bean_603_Level50_PipeIn),
        [V.Second_Bean_627_Level50_PipeOut] = new(G.Bean_604_Level50_PipeOut, A.Bean_604_Level50_PipeOut),
    };

    void ConfigureBean()
    {
        HasAddition = true;
        if (!beans.TryGetValue(TypeVal, out var bean)) return;
        if (bean.Animation != A.Null) animType = bean.Animation;
        HasAddition = !Is(BeanTraits.Bare);
        HasAudio = Is(BeanTraits.Sound);
        HasAltAudio = Is(BeanTraits.AltSound);
        if (Is(BeanTraits.Switchable)) IsAdditionSwitchable = true;
        if (Is(BeanTraits.Fixed)) IsAdditionSwitchable = false;
        IsGeoHidden |= Is(BeanTraits.NoGround);
        IsJump |= Is(BeanTraits.Launch);
        IsSuperJump |= Is(BeanTraits.SuperJump);
        if (HasAddition)
            AdditionPrefabID = new(Is(BeanTraits.Prop) ? PrefabType.Enemy : PrefabType.Bean, ThemedModels.For(bean.Model, LevelDesigner.CurrentWorldThemeNumber));

        bool Is(BeanTraits traits) => (bean.Traits & traits) == traits;
    }
}
