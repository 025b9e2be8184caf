namespace Fivelane.Game;

/// <summary>A piece of a broken ball. It flies straight out of its parent's middle, so the parents' turns spread the pieces.</summary>
public readonly struct FragmentPiece
{
    static readonly Vector3 velocity = new(0, 0, 12.5f);
    readonly Transform piece;

    public FragmentPiece(Renderer renderer, MaterialKind material, MaterialKind innerMaterial)
    {
        piece = renderer.Transform;
        piece.LocalPosition = Vector3.Zero;
        renderer.SharedMaterial = MaterialManager.Materials[material];
        InnerMaterial = innerMaterial;
    }

    /// <summary>What the piece would show on its inside.</summary>
    public MaterialKind InnerMaterial { get; }

    public void Step() => piece.LocalPosition += velocity * Time.Smooth;
}
