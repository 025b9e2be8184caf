namespace Fivelane.Game;

/// <summary>Lets the copies of a model differ: each keeps one of its children, turned by some quarter turns.</summary>
public sealed class Variety : Component
{
    protected override void OnCreate()
    {
        int chosen = RandomSource.Ornaments.Below(Transform.ChildCount);
        for (int i = 0; i < Transform.ChildCount; i++) Transform.GetChild(i).Object.SetActive(i == chosen);
        if (Transform.ChildCount > 0) Transform.GetChild(chosen).Rotate(new Vector3(0, 0, 90 * RandomSource.Ornaments.Below(4)));
    }
}
