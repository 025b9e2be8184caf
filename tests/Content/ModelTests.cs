/*
 * Tests solids built from outlines, the mapping between a ball's surface and its flat picture, and
 * the baked templates of the package. The role test takes its lists of parts from the data rows
 * and looks each one up in the loaded template: some on the model itself, the others below each of
 * three bodies. The last test loads every template file and reads the engine's log for errors.
 */
namespace Fivelane.Tests;

public class ModelTests
{
    [Fact]
    public void Solids_show_their_outside_upwards()
    {
        var builder = new MeshBuilder();
        builder.Lathe(6, new Vector2(1, 2), (0.5f, 0, new Marks(1)), (0.5f, 1, new Marks(1)), (0, 2, new Marks(1)));
        builder.Lathe(4, Vector2.Zero, (0.5f, 0, new Marks(1)), (0.5f, 1, new Marks(1)));
        // Remembers where the third solid will begin, so that the next Move touches it alone.
        int mirrored = builder.Count;
        builder.Lathe(5, Vector2.Zero, (0.5f, 0, new Marks(1)), (0.2f, 1, new Marks(1)));
        // Mirroring turns the triangles round, and uneven scaling tilts slanted sides, so corner
        // order and normals must both be put right for the check below.
        builder.Move(mirrored, Matrix4x4.CreateScale(-1, 2, 1));
        // Turning around z changes no height.
        builder.Move(0, Matrix4x4.CreateRotationZ(1));
        var mesh = builder.ToMesh("solid");
        // The first solid's tip at height 2 is the highest point, so the least z must be -2.
        Assert.Equal(-2, mesh.Centre.Z - mesh.Extent.Z, 5); // up is -z

        // Reads three numbers of a corner: its position from 0, its normal from 5.
        Vector3 At(int corner, int from = 0) =>
            new(
                mesh.Corners[corner * Mesh.Stride + from],
                mesh.Corners[corner * Mesh.Stride + from + 1],
                mesh.Corners[corner * Mesh.Stride + from + 2]);
        for (int i = 0; i < mesh.Triangles.Length; i += 3)
        {
            var (a, b, c) = (mesh.Triangles[i], mesh.Triangles[i + 1], mesh.Triangles[i + 2]);
            // The order of the corners decides which way this points; a triangle wound the wrong
            // way gives -1 instead of 1 below.
            var seenFrom = Vector3.Normalize(Vector3.Cross(At(b) - At(a), At(c) - At(a)));
            Assert.Equal(1, Vector3.Dot(seenFrom, At(a, from: 5)), 3);
        }
    }

    /// <summary>Roles find their parts by name, and their clips: "node:clip". Those of the body must be there for every quality.</summary>
    [Theory]
    [InlineData("DefaultBall", "ball_frag", "")]
    [InlineData("ShieldBall", "",
        "Stagepiece/HuDunBall tx_xing huzhao tx_weiqi Broken_Sound "
        + "AnimationCurveForAlpha AnimationCurveForScale AnimationCurveForBroken AnimationCurveForCollision "
        + "Stagepiece/juese001_qiche:Shieldball01,Shieldball02,Shieldball03,Shieldball04,Shieldball05,Shieldball06")]
    [InlineData("BasketballBall", "", "")]
    [InlineData("MummyBall", "tx_dead",
        "Stagepiece/tx_run tx_hit tx_start_success/tx_bengdai tx_start_fail/tx_bengdai_fail AnimationCurveForOffset "
        + "Stagepiece/RoleDie/RoleDieGuangzhao Stagepiece/RoleLife:MummyBall02 Stagepiece/RoleDie:MummyBall01")]
    [InlineData("EyeBall", "Trail dead", "level_29_yanjing level_29_yanjing_ani:EyeBall")]
    [InlineData("MechanicsBall", "",
        "Stagepiece/level_32_jixieqiu:MechanicsBall01,MechanicsBall02,MechanicsBall03,MechanicsBall04,MechanicsBall05 tx_weiqi_01")]
    [InlineData("SnowBall", "Tx_Dead", "level_33_xueqiu:Snowball")]
    [InlineData("SoundBall", "Success_Sound Failer_Sound Broken_Sound",
        "L R level_37_juseqiu/jueseqiu37010/jueseqiu3702 level_37_juseqiu:SoundBall01,SoundBall02,SoundBall03,SoundBall04,SoundBall05 "
        + "level_37_juseqiu/jueseqiu37010/hudun/dun_1:hudun_in,hudun_out,hudun_idle,hudun_dead")]
    [InlineData("FloatBall", "lv40_glow_02_1",
        "lv40_smoke_04 lv40_glow_05 lv40_glow_14 xing_Sound Fail_Sound Broken_Sound "
        + "role/level40_shengjiachong:FloatBall01,FloatBall02,FloatBall03,FloatBall06,FloatBall07")]
    [InlineData("ClownBall", "death Success_Sound Failer_Sound Broken_Sound",
        "kulou_start_success kulou_start_fail level_42_kulou02 level_42_kulouqiu:ClownBall_Jump,ClownBall_BigJump,ClownBall_Show")]
    [InlineData("FootBall", "", "")]
    [InlineData("SorrelBall", "",
        "HuDunBall tx_xing Broken_Sound "
        + "AnimationCurveForAlpha AnimationCurveForScale AnimationCurveForBroken AnimationCurveForCollision "
        + "level_47_juese:Tidesballd1,Tidesballd2,Tidesballd3,Tidesballd4")]
    [InlineData("NanguaBall", "tx_dead", "tx_run tx_hit level_52_juesegua01:NanguaBall_Show,NanguaBall_Stand,NanguaBall_Death")]
    public void A_role_has_all_parts_that_the_game_plays(string role, string ownParts, string bodyParts)
    {
        var model = Assets.Load<SceneObject>("Ball/" + role)!;
        Assert.NotNull(model.Child("FragmentsGroup"));
        CheckParts(model, ownParts);
        // Each body is checked against the full list, so a part missing from just one quality is
        // found.
        foreach (string body in (string[])["QuadGroup/bank/BallQuad", "GeoGroup/bank/BallGeo_LowPoly", "GeoGroup/bank/BallGeo_HighPoly"])
            CheckParts(model.Child(body)!, bodyParts);

        static void CheckParts(SceneObject parent, string parts)
        {
            // An empty list must give no parts; a plain split would give one without a name.
            foreach (string part in parts.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            {
                string[] words = part.Split(':');
                // Spaces separate the parts, so a space within a name is written as an underscore:
                // tx_weiqi_01 looks for "tx_weiqi 01", while tx_weiqi stays as it is.
                var node = parent.Child(words[0].Replace("weiqi_", "weiqi "));
                Assert.True(node != null, $"{parent.Name} has no {words[0]}");
                // The message is the clip's name. A node without a player fails as well, by an
                // exception.
                if (words.Length > 1) Assert.All(words[1].Split(','), clip => Assert.True(node!.GetComponent<ClipPlayer>()!.State(clip) is not null, clip));
            }
        }
    }

    [Fact]
    public void A_picture_lies_on_a_ball_without_gaps()
    {
        for (int part = 0; part < MeshBuilder.BallParts; part++)
        {
            var side = MeshBuilder.PartDirection(part);
            // The shares with zeros lie where a coordinate has no sign, at the borders between
            // parts; there the direction alone can't tell the part, so the side is handed over
            // with it.
            foreach (var share in (Vector3[])[new(1, 2, 3), new(5, 1, 0), new(0, 0, 1), new(0, 3, 1), new(2, 0, 3)])
            {
                var direction = Vector3.Normalize(share * side);
                // To the picture and back again must end at the same direction, but for rounding.
                Assert.True(Vector3.Distance(direction, BallSheet.DirectionAt(BallSheet.PlaceOf(direction, side))) < 1e-4f, $"{side} {share}");
            }
        }
    }

    [Fact]
    public void Every_baked_template_can_be_read()
    {
        Assets.AddProvider(Singleton<GameSounds>.Instance);
        // The log is shared, and errors from earlier tests must not count here.
        EngineLog.Clear();
        var trees = Directory.GetFiles(Assets.Package.Folder, "*.tree", SearchOption.AllDirectories);
        // Without this, a package with no templates would pass.
        Assert.NotEmpty(trees);
        // Assets are named by their path within the package, without the extension:
        // Ball/FootBall.tree is loaded as Ball/FootBall.
        foreach (string tree in trees)
            Assert.True(Assets.Load<SceneObject>(Path.ChangeExtension(Path.GetRelativePath(Assets.Package.Folder, tree), null)) != null, tree);
        // A template can load and still have logged an error on the way.
        Assert.DoesNotContain(EngineLog.Lines, l => l.Level == LogLevel.Error);
    }
}
