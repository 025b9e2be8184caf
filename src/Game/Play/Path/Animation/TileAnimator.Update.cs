namespace Fivelane.Game;

public static partial class TileAnimator
{
    /// <summary>After a revive on the spot, clips of tiles at least so many rows ahead start anew.</summary>
    const int restoreAnimDistance = 6;

    /// <summary>Set for the first update after a revive on the spot.</summary>
    public static bool restoreAnimInSitu;

    /// <summary>Poses one tile for this frame.</summary>
    delegate void Animator(AnimatedTile it);

    /// <summary>Moves all registered tiles. What registers meanwhile joins in, so counts are read anew on every step.</summary>
    public static void UpdateAnimation()
    {
        for (int r = 0; r < animatedRows.Count; r++)
        {
            var row = animatedRows[r];
            if (row.IsEmpty) continue;
            for (int k = 0; k < row.KeyCount; k++) AnimateKey(r, k);
            for (int i = row.Finished.Count - 1; i >= 0; i--) RemoveKey(row, row.Finished[i]);
            row.EndUpdate();
        }
        restoreAnimInSitu = false;
    }

    internal static bool Moves(TileAnimType type) => animators[(int)type] is not null;

    /// <summary>Stops and releases the clips; poses that follow the ball stand still with it.</summary>
    public static void AnimationPause(bool isPause)
    {
        foreach (var row in animatedRows)
            for (int k = 0; k < row.KeyCount; k++) TileOf(row.KeyAt(k).index)?.newAnimTrasFromAnimation.OrNull()?.SetSpeed(isPause ? 0 : 1);
    }

    static void AnimateKey(int rowIndex, int keyIndex)
    {
        var row = animatedRows[rowIndex];
        ref var key = ref row.KeyAt(keyIndex);
        var tile = TileOf(key.index);
        if (tile is { IsHidden: true }) return;
        if (tile is { IsInUse: true })
        {
            try
            {
                animators[(int)key.animType]?.Invoke(new(tile, row, keyIndex));
            }
            catch (Exception e) // a broken model: this tile stands still and is harmless from now on, the others go on
            {
                EngineLog.Error($"===>{key.animType}==>IntTrio:{tile.Index}==>param({rowIndex},{keyIndex})"
                    + $"==>worldNum:{CurrentWorld.Num}==>{e.Message}");
                tile.SetAsHarmless();
                row.Finish(keyIndex);
            }
            return;
        }
        Log.Warning($"TLAN: Attempt to animate invalid Tile index {key.index}. "
            + $"Removing tile from animation loop ({(tile is null ? "NULL" : "InUse: False")})");
        row.Finish(keyIndex);
    }

    /// <summary>Shakes the camera; the further away, the weaker.</summary>
    static void CameraShake(float strength, float distance = 0, bool withEffect = false)
    {
        const float reach = 20;
        strength *= 1 - MathF.Abs(distance) / reach;
        if (strength > 0) CameraControl.ShakeCamera(withEffect, Easing.Sine(strength, true, false));
    }

    /// <summary>A phase from 0 to 1 that repeats every two periods of ball travel.</summary>
    static float CyclePhase(float distance, float period, float offset)
    {
        float turns = (distance / period - offset) / 2;
        return turns < 0 ? -(turns % 1) : 1 - turns % 1;
    }

    /// <summary>Lets the tile be heard from where its moving part is.</summary>
    static void Pan(Tile tile)
    {
        const float range = 3;
        if (tile.AnimTransform == null) return;
        float pan = Math.Clamp((tile.AnimTransform.Position.X - BallPos.X) / range, -1, 1);
        if (tile.AudioPlayer != null) tile.AudioPlayer.Pan = pan;
        if (tile.AltAudioPlayer != null) tile.AltAudioPlayer.Pan = pan;
    }
}
