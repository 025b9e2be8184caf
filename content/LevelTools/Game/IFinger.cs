using Fivelane.Engine;

namespace Fivelane.Levels;

/// <summary>What the pilot steers with, in pixels from the lower left corner.</summary>
public interface IFinger
{
    void Press(Vector2 at);
    void Move(Vector2 to);
    void Release(Vector2 at);
}

/// <summary>A finger that no window knows of.</summary>
sealed class ScriptedFinger : IFinger
{
    public void Press(Vector2 at) => Input.PressPointer(at);
    public void Move(Vector2 to) => Input.MovePointer(to);
    public void Release(Vector2 at) => Input.ReleasePointer(at);
}
