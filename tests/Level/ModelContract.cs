using System.Text.RegularExpressions;

namespace Fivelane.Tests.Level;

/// <summary>
/// The nodes that the tiles look for in their models, as trees of names: <c>a{b c}</c> is a with b and c below it. Marks behind a
/// name: <c>*</c> clip player, <c>~</c> audio player, <c>!</c> particle effect, <c>^</c> emitter, <c>#</c> mesh. <c>part x3</c>
/// stands for three parts; an underscore in quotes for a blank. <see cref="Build"/> makes a bare model of them.
/// </summary>
static partial class ModelContract
{
    /// <summary>
    /// Each line lists kinds before the colon and the tree that they share behind it. A kind must
    /// be a name of GeoType and may stand here only once, or Read throws and the class can't be
    /// used. Empty lines are skipped.
    /// </summary>
    const string Trees = """
        Sound: ~
        Normal MoveJumpLeft MoveJumpRight BeanLv34Jump1Tile: # state1# state2#
        PickupBig: pickup{mesh#}
        pickupCrown: pickup{crownpart# boxpart#}
        ArrowMover ArrowMoverAuto TrrigerRedLaser TrrigerGreenLaser: state1# state2# sound~

        Riser Lv10Riser LV14EnemyRiser Lv15Riser EnemyLv32ColumnSlider EnemyLv34ColumnSlider: anim{part# x3} base# sound~ state1# state2#
        TreeTall TreeSmall1 TreeSmall2 Lv8TreeTall Lv8TreeSmall1 Lv8TreeSmall2 Them14TreeTall Them14TreeSmall1 Them14TreeSmall2: part1#{part2#{anim#}} shadow# base# sound~
        Lv11TreeSmall LV11TreeTall LV14EnemyBuilding Lv15Talltree EnemyLv32LongColumnSlider EnemyLv34Tree2: part1#{part2#{anim#}} shadow# base# sound~
        TreePalm: anim{part# x14} shadow# base# sound~
        Tower: part# x17 base# sound~
        Building: part# x5 base# sound~
        PyramidSmall PyramidMid: altAnim{anim{part# x3} shadow#} sound~
        Crusher Lv10Crusher: anim{altAnim# part# x2} shadow# sound~ state1# state2#
        Pounder: anim# base# sound~
        Slasher Lv15Slasher BinaryMini: anim{altAnim#} base# sound~
        Roller LV14EnemyRoller EnemyLv25GunLun EnemyLv28GunLun EnemyLv32GunLun EnemyLv34GunLun EnemyLv37GunLun EnemyLv44GunLun EnemyLv46GunLun Enemy_579_Level48ClockRight EnemyLv50GunLun: anim{altAnim#} shadow# state1# state2#
        ChristmasManRoller: anim{altAnim#} shadow# sound~ state1# state2#
        Floater LV9_Floater: anim{part# x4} shadow# shadowAlt# sound~ state1# state2#
        Pillar Lv8Pillar Lv9Pillar Lv10Pillar Switcher Lv8Switcher Lv9Switcher: nani{anim{part# x12}} sound~
        PillarLaser Lv9PillarLaser Lv11EnemyPillarLaser Lv10PillarLaser: nani{anim{part# x12}} sound~ altSound~ state1# state2#
        Laser FloodLaser LV17Laser: anim{part# x2} altAnim^ sound~ altSound~ state1# state2#
        Spotlight FloodLight: anim# state1# state2#
        Turret: anim{turret_body# laser# particles!} sound~ altSound~
        TeslaTower: anim{tesla_tower# radio_pulse{effect!}} altAnim{a# b# c#} base# sound~ altSound~
        RadioTower LV14RadioTower Lv15Bigtree: RadioPulse{Particle'_'System!} base# sound~
        Shinto Lv8Shinto Them14Shinto Lv10Shinto LV14Shinto LV17Shinto: anim{part1#{part2#}} base# sound~ altSound~
        SuperJumper: state1# state2# sound~
        EnemySuccessiveJump: state1# state2#
        EnemyRedLaserH EnemyGreenLaserH: anim altAnim# particles!
        EnemyRedLaserV EnemyGreenLaserV ParticlesLv44Lihua: particles!
        EnemyBatSwarm Fireworks: Particle! sound~
        BrickDownOneLine01 BrickDownOneLine02 BrickDownOneLine03 BrickDownOneLine04 BrickDownOneLine05 BrickDownOneLine06 BrickDownOneLine07 BrickDownOneLine08: nani{part1*{mesh#} Particle!} sound~ altSound~
        OneBlockInToOffD OneBlockInToOff OneBlockOffToInD: nani{part1*{mesh#} Particle!} sound~
        EnemyDestroy1Left EnemyDestroy1Right EnemyDestroy2Left EnemyDestroy2Right EnemyDestroy3 EnemyLv20CubeDes: nani{part1*{mesh#} Particle!} sound~
        EnemyExtendTile1 EnemyExtendTile2 EnemyExtendTile3 EnemyExtendTile4: nani{part1*{mesh#}} tx_shensuo1! tx_shensuo2! sound~
        EnemyFloaterAirFallGround EnemyLv25Gyroscope EnemyLv42Circle: anim#
        RoadUp: part#
        EnemyLv9TakeBack EnemyLv10TakeBack EnemyLv37Forward1Tile: mesh#
        EnemyLv44_RightBottom EnemyLv44_LeftBottom EnemyLv44_RightTop EnemyLv44_LeftTop: altAnim#

        EnemyBigBean BeanDouableJumpTile: state1# state2# sound~
        BeanLv25Accelerate BeanLv25Deceleration BeanLv28Net BeanLv44ShootBall BeanLv28BouncePlate BeanLv44BouncePlate EnemyLv34Snow BeanSimulationNet: mesh#
        BeanSimulationDeceleration BeanLv40HideButton BeanLv34FatherChristmaShow BeanLv34FatherChristmaHide EnemeyLaserBlock: mesh#
        SimulationAirKillBall: mesh# sound~
        BeanJump10Tile: state01{chufa! jiduan{lizi!}}
        BeanBack6Tile: state01{level_30_fantanban*{tx_back{lizi!}}}
        BeanLv32StartReverse BeanLv32EndReverse: state01{tx_chenkpoint_after{lizi!}}
        BeanLv40ShowButton: state01{tx_button! level40_anniu*}
        BeanLv42ClownDown: anim{level_42_xiaochou02*} altAnim sound~
        EnemyLv26FirePlace: state01{blue_fire red_fire}
        BackwardQueryLv26shunyiStart BackwardQueryLv26shunyiEnd: state01#
        BeanLv28BasketballStandsLeft BeanLv28BasketballStandsRight BeanLv28BasketballStandsCenter: nani{part1*{tx_Miss!}}
        BeanLv44_Net: nani{lizi! part1*{qiumen002#}}
        Bean_604_Level50_PipeOut: nani{part1*{50_yantong1002{glow06!}}}
        """;

    /// <summary>A prop that plays clips: it brings whatever its hazard needs.</summary>
    const string Prop = "nani{part1*{mesh#}} particles! sound~ altSound~";

    /// <summary>
    /// Each clip player gets all of these, whatever its tile plays; a tile that asks for another
    /// name needs it added here.
    /// </summary>
    static readonly string[] clips =
    [
        "anim1", "anim2", "anim3", "anim4", "anim5", "anim6", "anim01", "Take 001", "0", "001", "bee", "gamepad", "plane", "snake", "blocksRotate", "verticalCannon",
        "center", "left1", "left2", "right1", "right2", "center_s", "left1_s", "left2_s", "right1_s", "right2_s", "DownPartOne", "DownPartTwo", "up", "move",
        "Box_one_LtoR", "Box_one_RtoL", "Box_Two_LtoR", "Box_Two_RtoL", "Restore", "Sign", "enemyTower", "enemyTower_UP", "enemyTower_down", "HammerTower", "HammerTower_R",
    ];

    /// <summary>
    /// Must stand above the provider: static fields are set in the order of the text, and making
    /// the provider reads the paths, which already asks TreeOf for these trees.
    /// </summary>
    static readonly Dictionary<GeoType, string> trees = Read();

    static readonly Provider provider = new();

    /// <summary>From now on the pools are filled with bare models, as long as there are no real ones.</summary>
    public static void Provide() => provider.IsOn = true;

    /// <summary>
    /// Makes a new template at each call. The root gets only a Tile, and no nodes.
    /// </summary>
    public static SceneObject Build(GeoType kind)
    {
        var model = SceneObject.Template(kind.ToString());
        if (kind == GeoType.Root) model.AddComponent<Tile>();
        else Grow(model, TreeOf(kind));
        return model;
    }

    /// <summary>
    /// A kind without a line of its own gets a single mesh on the model itself if it is a plain
    /// tile, up to TileLv10 in the order of the enum; beyond that it gets the nodes of a prop.
    /// </summary>
    static string TreeOf(GeoType kind) => trees.GetValueOrDefault(kind, kind <= GeoType.TileLv10 ? "#" : Prop);

    static Dictionary<GeoType, string> Read()
    {
        var read = new Dictionary<GeoType, string>();
        foreach (string line in Trees.Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            int colon = line.IndexOf(':');
            // "Sound: ~" gives the kind Sound the tree "~". Add throws on a kind that was read
            // before, also when two names of the enum share a value.
            foreach (string kind in line[..colon].Split(' ')) read.Add(Enum.Parse<GeoType>(kind), line[(colon + 1)..].Trim());
        }
        return read;
    }

    /// <summary>
    /// Walks through the tree with two marks: at is the node that gets children, last the one made
    /// last. An opening brace goes down into last, a closing one back to the parent. In "anim{part#
    /// x3} base#", anim is made below the model, part0 to part2 below anim, and base below the
    /// model again.
    /// </summary>
    static void Grow(SceneObject at, string tree)
    {
        SceneObject last = at;
        foreach (Match step in Steps().Matches(tree))
        {
            // A blank separates nodes, so a name that contains one is written with the quoted
            // underscore: "Particle'_'System" becomes "Particle System". Other underscores stay.
            string name = step.Groups["name"].Value.Replace("'_'", " ");
            if (step.Value == "}") at = at.Transform.Parent!.Object;
            else if (step.Value == "{") at = last;
            else
            {
                int count = step.Groups["count"].Success ? int.Parse(step.Groups["count"].Value) : 1;
                // Numbers start at 0 and are added only if there is more than one: "part# x3"
                // makes part0, part1 and part2, while "part#" stays part. Marks without a name go
                // to the current node itself, as in "# state1#", where the model gets the mesh.
                for (int i = 0; i < count; i++) Equip(last = name == "" ? at : new SceneObject(count > 1 ? name + i : name, at), step.Groups["marks"].Value);
            }
        }
    }

    static void Equip(SceneObject node, string marks)
    {
        // Marks add up: a node gets one component for each of them.
        foreach (char mark in marks)
            switch (mark)
            {
                case '*': node.AddComponent<ClipPlayer>().Clips = [.. clips.Select(c => new Clip(c, 1))]; break;
                case '~': node.AddComponent<AudioSource>(); break;
                case '!': node.AddComponent<ParticleSystem>(); break;
                case '^': node.AddComponent<ParticleEmitter>(); break;
                case '#': node.AddComponent<Renderer>(); break;
            }
    }

    /// <summary>By path of the model; of the kinds that share one, the one that needs most of it.</summary>
    static Dictionary<string, GeoType> ReadPaths()
    {
        // Starts with a path made from the name of each kind, without regard to case. Distinct is
        // needed because names that share a value come up more than once and would give the same
        // key twice.
        var kinds = Enum.GetValues<GeoType>().Distinct().ToDictionary(k => $"Base/World/{k}", StringComparer.OrdinalIgnoreCase);
        foreach (var (list, folder) in ((string, string)[])[("prefabNameToPath", "Base/World/"), ("prefabNameToPathNew", "Pack/World/")])
            foreach (string line in Assets.Load<DataAsset>("PrefabInfo/" + list)!.Text.Split('\n'))
            {
                // A line is a number, a comma and a path below the folder, so each line needs its
                // comma, the last one too.
                int comma = line.IndexOf(',');
                var kind = (GeoType)int.Parse(line[..comma]);
                string path = folder + line[(comma + 1)..];
                // The length of the tree's text stands for how much a kind needs. With equal
                // lengths the kind that was there first keeps the path.
                if (!kinds.TryGetValue(path, out var other) || TreeOf(kind).Length > TreeOf(other).Length) kinds[path] = kind;
            }
        return kinds;
    }

    sealed class Provider : IAssetProvider
    {
        /// <summary>
        /// Field initialisers run before the body of the constructor, so the lists are loaded
        /// before this provider is registered.
        /// </summary>
        readonly Dictionary<string, GeoType> kinds = ReadPaths();

        public bool IsOn;

        public Provider() => Assets.AddProvider(this);

        /// <summary>
        /// Steps in only for a scene object with a known path that the package can't supply;
        /// otherwise null says that there is nothing from here.
        /// </summary>
        public EngineObject? Load(string path, Type type) =>
            IsOn && type == typeof(SceneObject) && kinds.TryGetValue(path, out var kind) && Assets.Package.Find(path, type) is null ? Build(kind) : null;
    }

    /// <summary>
    /// Matches a brace, or a name with its marks and count, each of which may be missing. The look
    /// back at the end keeps the blank after a closing brace from matching as an empty node. A
    /// match with neither name nor marks adds nothing in Grow.
    /// </summary>
    [GeneratedRegex(@"[{}]|(?<name>[\w']*)(?<marks>[*~!^#]*)(?: x(?<count>\d+))?(?<=[\w*~!^#])")]
    private static partial Regex Steps();
}
