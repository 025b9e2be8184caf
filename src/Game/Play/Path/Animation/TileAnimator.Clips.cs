namespace Fivelane.Game;

// Props whose movement is a clip that starts at a distance.
public static partial class TileAnimator
{
    static void AnimatorPlayClip(AnimatedTile it, ClipWindow window)
    {
        var (tile, d) = it;
        if (d >= window.MaxDistance) return;
        if (window.Rotates && !tile.IsAnimChild) AnimateRotation(it);
        var player = PlayerOf(tile);
        if (d <= window.StartDistance)
        {
            if (d < window.ResetDistance) PutAway(player, window.KeepsPlace);
            return;
        }
        if (!window.IsRevealed && d < window.ShowDistance) player.Object.SetActive(true);
        if (d < window.PlayDistance && d > window.PlayUntil && it.TryFire())
        {
            player.Object.SetActive(true);
            if (window.HasSound && tile.AudioPlayer != null) tile.PlaySound();
            if (window.Clip != "") player.Play(window.Clip);
        }
        else if (window.Impact is { } impact && d < impact.Distance && it.TakeFlag())
        {
            if (impact.HasSound) tile.PlaySound();
            CameraShake(impact.Strength, withEffect: impact.WithEffect);
        }
        // After a revive on the spot, props that were under way begin anew, in time for the ball.
        if (restoreAnimInSitu && d < window.PlayDistance && d >= restoreAnimDistance && window.Clip != "")
        {
            player.Stop();
            player.Play(window.Clip);
        }
    }

    /// <summary>Keeps the clip at its first picture while far, and stops it where it stands when the ball arrives.</summary>
    static void AnimatorPlayFreezeClip(AnimatedTile it, ClipWindow window)
    {
        var (tile, d) = it;
        var player = PlayerOf(tile);
        var clip = player.State(window.Clip)!;
        if (d >= window.MaxDistance)
        {
            if (!MathUtils.ApproxEqual(clip.NormalisedTime, 0)) Rewind(player, clip);
        }
        else if (d > window.StartDistance)
        {
            player.Object.SetActive(true);
            if (d < window.PlayDistance && it.TryFire())
            {
                Rewind(player, clip);
                clip.Speed = 1;
                player.Play(window.Clip);
            }
            else if (d <= 0 && it.TakeFlag()) clip.Speed = 0;
        }
        else if (d < window.ResetDistance)
        {
            Rewind(player, clip);
            PutAway(player, false);
        }

        static void Rewind(ClipPlayer player, ClipState clip)
        {
            player.Play(clip.Name);
            clip.Time = 0;
            player.Sample();
            player.Stop();
        }
    }

    /// <summary>Shows what stands on the tile while the ball is near.</summary>
    static void AnimatorToggleAddition(AnimatedTile it, float startDistance, float resetDistance)
    {
        var (tile, d) = it;
        if (d >= 18) return;
        if (d > startDistance)
        {
            if (it.TryTrigger()) TransformUtils.Show(tile.AdditionTransform);
        }
        else if (d < resetDistance) TransformUtils.Hide(tile.AdditionTransform);
    }

    static void AnimatorTileParticle(AnimatedTile it, float playDistance, float resetDistance)
    {
        var (tile, d) = it;
        if (d >= playDistance) return;
        if (d < resetDistance) EndEffect(tile.TileParticle);
        else if (it.TryTrigger())
        {
            StartEffect(tile.TileParticle);
            tile.PlaySound();
        }
    }

    /// <summary>Shows prop and effect when far, starts both, and puts them away behind the ball.</summary>
    static void AnimatorStagedClip(AnimatedTile it, string clip)
    {
        var (tile, d) = it;
        ref int step = ref it.Key.step;
        var player = PlayerOf(tile);
        if (d > 18)
        {
            if (step != 0) return;
            player.Object.SetActive(true);
            tile.AnimParticleSystem.OrNull()?.Object.SetActive(true);
            step = 1;
        }
        else if (d >= -5)
        {
            if (step > 1) return;
            player.Object.SetActive(true);
            StartEffect(tile.AnimParticleSystem);
            player.Play(clip);
            step = 2;
        }
        else if (step == 2)
        {
            player.Object.SetActive(false);
            EndEffect(tile.AnimParticleSystem);
            step = 3;
        }
    }

    static ClipPlayer PlayerOf(Tile tile) =>
        tile.newAnimTrasFromAnimation.OrNull() ?? throw new InvalidOperationException($"{tile.AdditionPrefabID} has no player on \"part1\"");

    /// <summary>Puts a prop back and hides it.</summary>
    static void PutAway(ClipPlayer player, bool keepsPlace)
    {
        if (!player.Object.ActiveSelf) return;
        if (!keepsPlace) player.Transform.LocalPosition = Vector3.Zero;
        player.Object.SetActive(false);
    }
}
