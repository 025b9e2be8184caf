namespace Fivelane.Game;

// Props of later worlds that move with the ball's distance or in a few counted steps.
public static partial class TileAnimator
{
    /// <summary>A piece of road that comes up to the ball's height.</summary>
    static void AnimateRoadUp(AnimatedTile it)
    {
        const float step = 0.2f, height = 3;
        var (tile, d) = it;
        if (d is > -2 and < 6 && tile.AnimTransform is { } road && road.LocalPosition.Z >= -height)
            TransformUtils.SetZ(road, road.LocalPosition.Z - step * FrameSteps, local: true);
    }

    static void AnimateGyroscope(AnimatedTile it)
    {
        var (tile, d) = it;
        if (d is >= 18.2f or <= -5) return;
        float speed = d > 0 ? 180 : 720;
        tile.AnimTransform.OrNull()?.Rotate(new Vector3(0, (tile.direction == Direction.Left ? speed : -speed) * Time.Delta, 0));
    }

    /// <summary>Ground that runs ahead with the ball for so many rows.</summary>
    static Animator ForwardTile(int maxLift) => it =>
    {
        var (tile, d) = it;
        if (d is >= -5 and <= 5) TransformUtils.SetY(tile.AdditionTransform, MathF.Min(5 - d, maxLift), local: true);
    };

    /// <summary>Rides two lanes to the side while the ball comes near.</summary>
    static void AnimateMonocycle(AnimatedTile it)
    {
        const float lanes = 2;
        var (tile, d) = it;
        ref int step = ref it.Key.step;
        var rider = PlayerOf(tile);
        float length = LevelDesigner.CurrentWorldData.RiderRows;
        if (d > 0 && d <= length)
        {
            float way = d / length;
            if (way >= 0.5f && way < 1 && step == 0)
            {
                TransformUtils.Show(tile.AdditionTransform);
                rider.Play("anim1");
                step = 1;
            }
            else if (way < 0.5f && step == 1)
            {
                rider.Play("anim2");
                step = 2;
            }
            TransformUtils.SetX(rider, -lanes * (1 - way), local: true);
        }
        else if (d <= -5 && step == 2)
        {
            TransformUtils.SetX(rider, 0, local: true);
            TransformUtils.Hide(tile.AdditionTransform);
            it.Finish();
            step = 3;
        }
    }

    /// <summary>A clown comes down to the path and throws the ball.</summary>
    static void AnimateClownDown(AnimatedTile it)
    {
        var (tile, d) = it;
        ref int step = ref it.Key.step;
        var clown = tile.AnimTransform!;
        if (step == 0)
        {
            TransformUtils.Show(tile.AdditionTransform);
            clown.WorldAngles = new Vector3(90, 180, 0);
            TransformUtils.SetZ(clown, -3.5f, local: true);
            step = 1;
        }
        if (d is > 2 and <= 12)
        {
            if (d <= 6 && step == 1)
            {
                tile.PlaySound();
                step = 2;
            }
            TransformUtils.SetZ(clown, (d - 2) * -0.3f - 0.5f, local: true);
        }
        else if (d <= 2 && step == 2)
        {
            clown.Find("level_42_xiaochou02")?.GetComponent<ClipPlayer>()?.Play("anim1");
            step = 3;
        }
        else if (d <= -5 && step == 3)
        {
            TransformUtils.Hide(tile.AdditionTransform);
            it.Finish();
            step = 4;
        }
    }

    /// <summary>A door over the whole path, with a ring of light that opens.</summary>
    static void AnimateLv42Door(AnimatedTile it)
    {
        var (tile, d) = it;
        if (d is > 15 or < -15) return;
        ref int step = ref it.Key.step;
        var door = PlayerOf(tile);
        var ring = tile.AnimParticleSystem.OrNull();
        if (step == 0)
        {
            door.Object.SetActive(true);
            ring?.Stop();
            StartEffect(ring);
            step = 1;
        }
        else if (d > 8 && step == 1)
        {
            door.Play("anim1");
            ring?.GetComponent<ScaleTween>()?.PlayForward();
            step = 2;
        }
        else if (d < -10) door.Object.SetActive(false);
    }

    /// <summary>The net of the hoop glows brighter as the ball comes.</summary>
    static void AnimateNetGlow(AnimatedTile it)
    {
        var (tile, d) = it;
        if (d < -5) return;
        tile.AdditionTransform.OrNull()?.Find("nani/part1/qiumen002")?.GetComponent<Renderer>()?.Material
            ?.SetFloat("_InnerColorPower", MathF.Max(1 - d / 10, 0));
    }

    /// <summary>Ground that swings in from the side.</summary>
    static Animator CornerSwing(float startAngle) => it =>
    {
        var (tile, d) = it;
        if (tile.AltAnimTransform != null) tile.AltAnimTransform.WorldAngles = new Vector3(0, 0, startAngle * (1 - Progress(d, 7, 2)));
    };

    static void AnimateFireworkParticles(AnimatedTile it)
    {
        var (tile, d) = it;
        if (d is <= 15 and >= -15)
        {
            if (it.TryTrigger()) StartEffect(tile.AnimParticleSystem);
        }
        else if (d < -15) EndEffect(tile.AnimParticleSystem);
    }

    /// <summary>A club that waits beside its place and glides there.</summary>
    static Animator ClubMove(float x, float z) => it =>
    {
        var (tile, d) = it;
        var club = PlayerOf(tile);
        if (IsFirstFar(it))
        {
            club.Object.SetActive(true);
            club.Transform.LocalPosition = new Vector3(x, 0, z);
            club.Play("anim1");
        }
        if (d <= SettleDistance) Settle(club.Transform);
    };

    static Animator TileMove(float x, float y) => it =>
    {
        var (tile, d) = it;
        if (tile.AdditionTransform is not { } ground) return;
        if (IsFirstFar(it)) ground.LocalPosition = new Vector3(x, y, 0);
        if (d <= SettleDistance) Settle(ground);
    };

    const float SettleDistance = 5;

    static bool IsFirstFar(AnimatedTile it) => it.Distance > 10 && it.Key.step++ == 0;

    /// <summary>One step of a damped spring towards the node's own place; it is there within a few frames.</summary>
    static void Settle(Transform node)
    {
        float x = 2 * Time.Delta / Time.Smooth;
        node.LocalPosition *= (1 + x) / (1 + x + 0.48f * x * x + 0.235f * x * x * x);
    }
}
