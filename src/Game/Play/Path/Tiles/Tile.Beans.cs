/*
 * Lists how trigger tiles look and which traits they carry, and copies that into the tile during
 * set-up. ConfigureBean finds the entry by TypeVal and fills in traits, animType and
 * AdditionPrefabID. Display works from these later: it fetches the model from the pool, looks for
 * audio sources where the Sound trait is set, and makes no animator when the animation is Null.
 * What a tile does to the ball stands in beanEffects under the same codes, so a trigger listed
 * here alone, such as EnemySmallBean, is shown but changes nothing in EatBean.
 */
using A = Fivelane.Game.TileAnimType;
using G = Fivelane.Game.GeoType;
using T = Fivelane.Game.TileTraits;
using V = Fivelane.Game.TileVal;

namespace Fivelane.Game;

// Trigger tiles: each acts on the ball the first time it gets there.
public sealed partial class Tile
{
    /// <summary>
    /// Traits given in an entry replace the default Fixed, they are not added to it. BeanJump10Tile
    /// therefore writes T.Fixed | T.Sound, while EnemySmallBean with T.Sound alone has an entry
    /// without Fixed.
    /// </summary>
    readonly record struct Bean(G Model, A Animation = A.Null, T Traits = T.Fixed)
    {
        /// <summary>Some of the models are pooled among the hazards.</summary>
        public PrefabType Pool { get; init; } = PrefabType.Bean;
    }

    /// <summary>Animation <see cref="TileAnimType.Null"/>: none. Codes that are missing here have an addition and nothing else.</summary>
    static readonly Dictionary<V, Bean> beans = new()
    {
        [V.EnemySmallBean] = new(G.EnemySmallBean, Traits: T.Sound),
        [V.EnemyBigBean] = new(G.EnemyBigBean, A.BigBean, T.Sound),
        [V.BeanLv25Accelerate] = new(G.BeanLv25Accelerate, A.BigBean),
        [V.BeanLv25Deceleration] = new(G.BeanLv25Deceleration, A.BigBean),
        [V.BeanLv25BrigdeUp] = new(G.BeanLv25BrigdeUp, A.BeanLv25BrigdeUp),
        [V.BeanLv25BrigdeDown] = new(G.BeanLv25BrigdeDown, A.BeanLv25BrigdeDown),
        [V.BackwardQueryLv26shangpoLeft] = new(G.BackwardQueryLv26shangpoLeft, A.BackwardQueryLv26shangpoLeft) { Pool = PrefabType.Enemy },
        [V.BackwardQueryLv26shangpoRight] = new(G.BackwardQueryLv26shangpoRight, A.BackwardQueryLv26shangpoRight) { Pool = PrefabType.Enemy },
        [V.EnemyLv26FirePlace] = new(G.EnemyLv26FirePlace, A.EnemyLv26FirePlace),
        [V.EnemyLv34Snow] = new(G.EnemyLv34Snow, A.EnemyLv34Snow),
        [V.BeanLv28BouncePlate] = new(G.BeanLv28BouncePlate, A.BeanLv28BouncePlate, T.Fixed | T.SuperJump),
        [V.BeanLv28BasketballStandsLeft] = new(G.BeanLv28BasketballStandsLeft, A.BeanLv28BasketballStandsLeft) { Pool = PrefabType.Enemy },
        [V.BeanLv28BasketballStandsRight] = new(G.BeanLv28BasketballStandsRight, A.BeanLv28BasketballStandsRight) { Pool = PrefabType.Enemy },
        [V.BeanLv28BasketballStandsCenter] = new(G.BeanLv28BasketballStandsCenter, A.BeanLv28BasketballStandsCenter) { Pool = PrefabType.Enemy },
        [V.BeanLv28Net] = new(G.BeanLv28Net, A.BigBean),
        [V.BeanSimulationNet] = new(G.BeanSimulationNet),
        [V.EnemySimulationDie] = new(G.Null, Traits: T.Fixed | T.Bare | T.NoGround),
        [V.BeanLv28Button] = new(G.BeanLv28Button, A.BeanLv28Button),
        [V.BeanJump10Tile] = new(G.BeanJump10Tile, A.BeanJump10Tile, T.Fixed | T.Sound),
        [V.BeanBack6Tile] = new(G.BeanBack6Tile, A.BeanBack6Tile, T.Fixed | T.NoGround),
        [V.BeanLv30Cobweb] = new(G.BeanLv30Cobweb, A.BeanLv30Cobweb),
        [V.BeanSimulationDeceleration] = new(G.BeanSimulationDeceleration),
        [V.BeanLv32StartReverse] = new(G.BeanLv32StartReverse),
        [V.BeanLv32EndReverse] = new(G.BeanLv32EndReverse),
        [V.BeanLv34FatherChristmaShow] = new(G.BeanLv34FatherChristmaShow),
        [V.BeanLv34FatherChristmaHide] = new(G.BeanLv34FatherChristmaHide),
        [V.BeanLv34GiftBox] = new(G.BeanLv34GiftBox, A.BeanLv34GiftBox, T.Fixed | T.AltSound),
        [V.BeanLv40ShowButton] = new(G.BeanLv40ShowButton, A.BeanLv40ShowButton, T.Fixed | T.Launch),
        [V.BeanLv40HideButton] = new(G.BeanLv40HideButton),
        [V.BeanLv42ClownDown] = new(G.BeanLv42ClownDown, A.BeanLv42ClownDown, T.Fixed | T.Sound | T.Launch | T.NoGround),
        [V.SimulationAirKillBall] = new(G.SimulationAirKillBall, Traits: T.Fixed | T.Sound),
        [V.SimulationGoal] = new(G.SimulationAirKillBall, Traits: T.Fixed | T.Sound),
        [V.BeanLv44_Net] = new(G.BeanLv44_Net, A.BeanLv44_Net),
        [V.BeanLv44_Hand] = new(G.BeanLv44_Hand, A.BeanLv44_Hand),
        [V.BeanLv44ShootBall] = new(G.BeanLv44ShootBall, A.BeanLv44ShootBall, T.Fixed | T.SuperJump),
        [V.EnemyLv46door2] = new(G.EnemyLv46door2, A.EnemyLv46door2),
        [V.EnemyLv46door2MergeBall] = new(G.EnemyLv46door2, A.EnemyLv46door2),
        [V.BeanLv48Fly] = new(G.BeanLv48Fly, A.BeanLv48Fly),
        [V.BeanDouableJumpTile] = new(G.BeanDouableJumpTile, Traits: T.NoGround),
        [V.Bean_603_Level50_PipeIn] = new(G.Bean_603_Level50_PipeIn, A.Bean_603_Level50_PipeIn),
        [V.Bean_604_Level50_PipeOut] = new(G.Bean_604_Level50_PipeOut, A.Bean_604_Level50_PipeOut),
        [V.Second_Bean_626_Level50_PipeIn] = new(G.Bean_603_Level50_PipeIn, A.Bean_603_Level50_PipeIn),
        [V.Second_Bean_627_Level50_PipeOut] = new(G.Bean_604_Level50_PipeOut, A.Bean_604_Level50_PipeOut),
    };

    /// <summary>
    /// Goes by the table of models, not by the effects: BeanLv34Jump1Tile has an effect but no
    /// entry here, so the answer for it is false.
    /// </summary>
    internal static bool IsTrigger(V code) => beans.ContainsKey(code);

    void ConfigureBean()
    {
        // Comes before the look-up so that codes without an entry are given Fixed too.
        SetTraits(T.Fixed);
        if (!beans.TryGetValue(TypeVal, out var bean)) return;
        SetTraits(bean.Traits);
        // Null means that the entry names no animation, so a value set earlier is left standing.
        if (bean.Animation != A.Null) animType = bean.Animation;
        // The same entry can end in different models, as the theme of the current world has its
        // say. The pool must match the model: ramps and basketball stands are fetched from the
        // Enemy pool, the rest from Bean.
        if (HasAddition) AdditionPrefabID = new(bean.Pool, ThemedModels.For(bean.Model, LevelDesigner.CurrentWorldThemeNumber));
    }
}
