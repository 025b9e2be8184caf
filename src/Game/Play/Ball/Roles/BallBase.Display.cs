namespace Fivelane.Game;

// The body in motion, and its mirrored double.
public abstract partial class BallBase
{
    const float RollPerRow = 50, LargestBank = 60, CloneAlpha = 0.3f;

    /// <summary>Shaders that can be seen through.</summary>
    static readonly string[] cloneShaders =
        ["Driftmoor/Role/Other_Role", "Driftmoor/Lit/Diffuse (with Ambient) Specular (with Gloss and Ambient), Custom Fog"];

    SceneObject? geometry, bankPivot, cloneRoot, cloneWings, cloneFlight;

    protected bool rollEnabled = true, rollReversed, cloneShown;
    protected float rollFactor = 1;

    /// <summary>The body for the device's quality.</summary>
    public SceneObject? GetGeometry() => geometry ??= (quality switch
    {
        DeviceQuality.High => ball.GeoHighPoly,
        DeviceQuality.Low => ball.GeoLowPoly,
        _ => ball.GeoQuad,
    })?.Object;

    /// <summary>Turns the body into its course.</summary>
    public SceneObject? GetBankPivot() => bankPivot ??= GetGeometry()?.Transform.Parent?.Object;

    public void ResetBank()
    {
        if (rollEnabled && GetBankPivot() is { } pivot) pivot.Transform.Rotation = Quaternion.Identity;
    }

    /// <summary>Rolls the body with its way and turns it towards where it goes.</summary>
    public void UpdateDisplay(Vector3 position, Vector3 movement)
    {
        if (GetGeometry() is not { } body || GetBankPivot() is not { } pivot) return;
        if (rollEnabled)
        {
            float angle = movement.Y * (rollReversed ? -RollPerRow : RollPerRow) * rollFactor;
            body.Transform.LocalRotation = Quaternion.Normalize(body.Transform.LocalRotation * Angles.ToRotation(angle, 0, 0));
            if (cloneRoot != null) cloneRoot.Transform.LocalRotation = body.Transform.LocalRotation;
        }
        BankTowards(pivot.Transform, new Vector2(position.X + movement.X, position.Y + 0.5f));
    }

    /// <summary>Shows a translucent copy of the body; the ball's own wings and flight come along.</summary>
    public void ShowClone(SceneObject? wings, SceneObject? flight)
    {
        if (cloneRoot == null && GetGeometry() is { } body)
        {
            cloneRoot = SceneObject.Instantiate(body, Vector3.Zero, Quaternion.Identity);
            cloneRoot.Name = "CloneBall";
            cloneWings = Attach(wings);
            cloneFlight = Attach(flight);
            foreach (var renderer in cloneRoot.GetComponentsBelow<Renderer>(includeInactive: true))
            {
                if (Array.IndexOf(cloneShaders, renderer.SharedMaterial?.Shader) < 0) continue;
                var glass = renderer.Material!;
                glass.SetFloat("_Alpha", CloneAlpha);
                glass.SetKeyword("_ALPHAANIM_ON", true);
                glass.SetFloat("_AinmSpeed", 1);
            }
        }
        if (cloneRoot != null) OnCloneShown(cloneRoot!);

        SceneObject? Attach(SceneObject? part)
        {
            if (part == null) return null;
            var copy = SceneObject.Instantiate(part!, Vector3.Zero, Quaternion.Identity);
            copy.Transform.SetParent(cloneRoot!.Transform);
            return copy;
        }
    }

    public void UpdateClone(Vector3 position, JumpState jump, BallState state)
    {
        if (cloneRoot == null) return;
        cloneRoot!.Transform.LocalPosition = position with { X = TileBoard.ColumnCount - position.X };
        cloneWings.OrNull()?.SetActive(jump == JumpState.SuperJump);
        cloneFlight.OrNull()?.SetActive(state is BallState.StartFlyBall or BallState.FlyBalling or BallState.EndFlyBall);
    }

    public void DestroyClone()
    {
        OnCloneHidden();
        SceneObject.Destroy(cloneRoot);
        cloneRoot = cloneWings = cloneFlight = null;
    }

    /// <summary>Turns a pivot about the upright axis towards a point of the path, as far as a ball may lean.</summary>
    static void BankTowards(Transform pivot, Vector2 towards)
    {
        var from = pivot.Position;
        float ahead = MathF.Abs(towards.Y - from.Y), turn = -MathF.Atan2(towards.X - from.X, ahead) * 180 / MathF.PI;
        pivot.WorldAngles = pivot.WorldAngles with { Z = Math.Clamp(turn, -LargestBank, LargestBank) };
    }
}
