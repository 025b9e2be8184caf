namespace Fivelane.Tests;

/// <summary>Screens without a window, and a finger that touches them. Places are canvas units from the middle.</summary>
public abstract class UiScene : IDisposable
{
    protected UiRoot Root { get; } = UiRoot.Create();

    public void Dispose()
    {
        SceneObject.Destroy(Root.Object);
        FrameLoop.Step(0.01);
        UiInput.Enabled = true;
        CleanUp();
        GC.SuppressFinalize(this);
    }

    /// <summary>What a test changed besides.</summary>
    protected virtual void CleanUp() { }

    protected Panel AddPanel(int depth, SceneObject? parent = null) =>
        new SceneObject("panel", parent ?? Root.Object).AddComponent<Panel>(p => p.Depth = depth);

    /// <summary>A sprite, 100 units wide and high, with a collider of its size.</summary>
    protected static Sprite AddTile(Component parent, float x = 0, float y = 0, int depth = 0, string name = "tile")
    {
        var o = new SceneObject(name, parent.Object);
        o.Transform.LocalPosition = new Vector3(x, y, 0);
        o.AddComponent<BoxCollider>(c => c.Size = new Vector3(100, 100, 0));
        return o.AddComponent<Sprite>(s => s.Depth = depth);
    }

    /// <summary>Presses, after a look at what is there.</summary>
    protected static void Down(float x = 0, float y = 0)
    {
        FrameLoop.Step(0.01);
        FrameLoop.Step(Steadiness.Moment);
        Enter(Input.PressPointer, x, y);
    }

    protected static void Move(float x, float y = 0) => Enter(Input.MovePointer, x, y);
    protected static void Up(float x = 0, float y = 0) => Enter(Input.ReleasePointer, x, y);

    protected static void Tap(float x = 0, float y = 0)
    {
        Down(x, y);
        Up(x, y);
        FrameLoop.Step(0.01); // the next touch starts from nothing
    }

    static void Enter(Action<Vector2> change, float x, float y)
    {
        float pixels = Screen.Height / UiRoot.ActiveHeight;
        change(new Vector2(Screen.Width, Screen.Height) / 2 + new Vector2(x, y) * pixels);
        FrameLoop.Step(0.01);
    }
}
