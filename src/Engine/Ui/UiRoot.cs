namespace Fivelane.Engine;

/// <summary>
/// The object below which screens are drawn: 1280 units high, origin in the middle, y up. Screens and world share coordinates
/// but never see each other.
/// </summary>
public sealed class UiRoot : Component
{
    public const float ActiveHeight = 1280;

    /// <summary>World units a canvas unit takes.</summary>
    public const float Unit = 1 / 640f;

    public static UiRoot? Instance { get; private set; }

    public static float ActiveWidth => ActiveHeight * Screen.Width / Screen.Height;

    public static bool Contains(SceneObject o) => Instance.Exists() && ReferenceEquals(o.Transform.Root, Instance.Transform);

    protected internal override void OnCreate()
    {
        Instance = this;
        Transform.LocalScale = new Vector3(Unit);
    }
}
