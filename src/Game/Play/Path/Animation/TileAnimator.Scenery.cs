namespace Fivelane.Game;

// Obstacles and scenery that grow out of a tile as the ball comes near.
public static partial class TileAnimator
{
    const float SceneryReach = 15;

    static readonly float[] buildingHeights = [0.685f, 0.88f, 0.505f, 1.559f, 0.723f];

    /// <summary>
    /// How far the ball is between two distances, from 0 to 1; tells whether it has not come to the first yet, or has passed the second.
    /// </summary>
    static float Progress(float distance, float from, float to, out bool before, out bool past) =>
        MathUtils.InverseLerpBounded(distance, from, to, out before, out past);
    static float Progress(float distance, float from, float to) => MathUtils.InverseLerpBounded(distance, from, to);

    /// <summary>The last part rises first and carries the others; the first one waits a little longer.</summary>
    static void RiseRiser(AnimatedTile it)
    {
        const float interval = 0.225f, gap = 1.4444447f;
        var (tile, d) = it;
        if (d > SceneryReach) return;
        float p = Progress(d, 5.65f, 2.65f, out _, out bool past);
        float full = LevelDesigner.CurrentRules.RiserStep;
        var parts = tile.AnimPartTransforms;
        for (int i = 0; i < parts.Length; i++)
        {
            float start = interval * (parts.Length - 1 - i + (i == 0 ? gap : 0));
            TransformUtils.SetY(parts[i], full * Progress(p, start, 1), local: true);
        }
        if (!past) return;
        it.Finish();
        tile.PlaySound();
        tile.SwitchAddition(false);
    }

    /// <summary>Four stages telescope, the last one folds its arms out, and the head looks at the ball.</summary>
    static void RiseTower(AnimatedTile it)
    {
        const int stages = 4, head = 16;
        var (tile, d) = it;
        if (d > SceneryReach) return;
        float p = Progress(d, 8.65f, 2.65f, out bool before, out _);
        if (before) return;
        var parts = tile.AnimPartTransforms;
        for (int i = 0; i < stages; i++)
        {
            bool isTop = i == stages - 1;
            if (p < 0.2f * i) break;
            float s = Progress(p, 0.2f * i, isTop ? 0.7f : 0.2f * (i + 1));
            float e = Easing.RiseWobble(s, 0.1f, 0.75f);
            TransformUtils.SetY(parts[i], isTop ? 0.125f + 0.125f * e : 0.01f + 0.49f * e, local: true);
            if (!isTop) continue;
            if (it.TryTrigger()) tile.PlaySound();
            for (int arm = stages; arm < parts.Length; arm++)
                parts[arm].LocalAngles = new Vector3(0, 0, -(1 - s) * (arm < 8 ? 35 : arm < 12 ? 20 : arm < head ? 30 : 0));
        }
        float yaw = TransformUtils.GetLookAtAngle(Ball.Position.X - parts[head].Position.X, -d);
        parts[head].LocalAngles = new Vector3(0, Math.Clamp(yaw, -90, 90), 0);
    }

    static void RiseBuilding(AnimatedTile it)
    {
        var (tile, d) = it;
        if (d > SceneryReach) return;
        float e = Easing.RiseWobble(Progress(d, 12, 6, out bool before, out bool past), 0.1f, 0.75f);
        if (before) return;
        for (int i = 0; i < tile.AnimPartTransforms.Length; i++)
        {
            if (i >= buildingHeights.Length) Log.Warning($"Tile Animator: Warning: Received unhandled case of {i} in RiseBuilding");
            TransformUtils.SetY(tile.AnimPartTransforms[i], i < buildingHeights.Length ? e * buildingHeights[i] : 0, local: true);
        }
        if (!past) return;
        tile.PlaySound();
        it.Finish();
    }

    /// <summary>Either the crown comes first and the leaves at once, or the parts pop up one after the other and the crown last.</summary>
    static void RiseTree(AnimatedTile it)
    {
        var (tile, d) = it;
        if (d > SceneryReach) return;
        float p = Progress(d, 12.65f, 2.65f, out bool before, out bool past);
        if (before) return;
        var parts = tile.AnimPartTransforms;
        bool crownFirst = it.Key.animVariant.Special;
        if (crownFirst)
        {
            TransformUtils.SetY(tile.AnimTransform, 0.85f * Easing.RiseWobble(p, 0.125f, 0.25f), local: true);
            float leaves = 0.075f * Easing.Overshoot(Progress(p, 0.25f, 0.4f), 1.6666666f, 0.5f);
            foreach (var part in parts) TransformUtils.SetY(part, p >= 0.25f ? leaves : 0, local: true);
        }
        else
        {
            float share = 1f / (parts.Length + 2);
            for (int i = 0; i < parts.Length; i++)
                TransformUtils.SetY(parts[i], 0.3f * Easing.Overshoot(Progress(p, share * i, share * (i + 1)), 1.1666666f, 0.5f), local: true);
            float top = share * parts.Length;
            if (p >= top) TransformUtils.SetY(tile.AnimTransform, 0.4f * Easing.RiseWobble(Progress(p, top, 1), 0.1f, 0.25f), local: true);
        }
        float heard = crownFirst ? 0.25f : parts.Length / (parts.Length + 2f);
        if (p >= heard && it.TryTrigger()) tile.PlaySound();
        if (past) it.Finish();
    }

    /// <summary>Ten pieces of trunk, then the fronds open.</summary>
    static void RisePalmTree(AnimatedTile it)
    {
        const int trunk = 10;
        var (tile, d) = it;
        if (d > SceneryReach) return;
        float p = Progress(d, 6, 4, out bool before, out _);
        if (before) return;
        if (it.TryTrigger()) tile.PlaySound();
        float open = Easing.RiseWobble(Progress(d, 6, 2.25f, out _, out bool past), 0.1f, 0.5f);
        var parts = tile.AnimPartTransforms;
        for (int i = 0; i < parts.Length; i++)
            if (i < trunk) TransformUtils.SetY(parts[i], 0.2f * Progress(p, 0.1f * i, 0.1f * (i + 1)), local: true);
            else parts[i].LocalAngles = new Vector3(0, 0, 120 * open);
        if (past) it.Finish();
    }

    /// <summary>A pyramid jumps up, grows its tiers in the air and lands with a shake.</summary>
    static void RisePyramid(AnimatedTile it)
    {
        var (tile, d) = it;
        if (d > SceneryReach) return;
        float p = Progress(d, 10, 1, out bool before, out bool past);
        if (before) return;
        var size = it.Key.animVariant;
        var (tier, shake, jump) = size.Special ? (0.25f, 1f, 3f) : size.Value ? (0.25f, 0.75f, 2f) : (0.1875f, 0.25f, 1.25f);
        tile.AltAnimTransform!.LocalRotation = Quaternion.Identity;
        var parts = tile.AnimPartTransforms;
        float height = past ? 0 : Easing.HumpAt(p, 0.85f);
        TransformUtils.SetY(tile.AnimTransform, jump * height, local: true);
        for (int i = 1; i < parts.Length; i++) TransformUtils.SetY(parts[i], TierHeight(p, i, parts.Length - 1) * tier, local: true);
        if (DeviceQualityChecker.QualityIsHigh && tile.ShadowTransform != null)
            tile.ShadowTransform!.LocalScale = new Vector3(0.7f + 0.3f * (1 - height));
        if (!past) return;
        tile.PlaySound();
        CameraShake(shake);
        it.Finish();
    }

    /// <summary>Share of a tier's final height: they grow too high one by one and settle together.</summary>
    static float TierHeight(float p, int tier, int tiers)
    {
        const float grown = 0.4f, settled = 0.8f, over = 1.3f;
        if (p < grown) return over * Progress(p / grown, (float)tier / tiers, (float)(tier + 1) / tiers);
        return p < settled ? MathUtils.Lerp((p - grown) / (settled - grown), over, 1) : 1;
    }
}
