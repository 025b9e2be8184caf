namespace Fivelane.Engine;

/// <summary>What happens on an object with a collider. Each event has one handler: assigning replaces it, null removes it.</summary>
public sealed class EventSlots : Component
{
    public Action<SceneObject>? Click;

    /// <summary>True when the object is pressed, false when it is let go.</summary>
    public Action<SceneObject, bool>? Press;

    /// <summary>How far the finger moved in canvas units; the first time all the way since the press.</summary>
    public Action<SceneObject, Vector2>? Drag;

    public Action<SceneObject>? DragEnd;

    /// <summary>Drags on this object move that scroll view instead of the nearest one above.</summary>
    public ScrollView? Scrolls;

    /// <summary>The object's slots, added when it has none.</summary>
    public static EventSlots Get(SceneObject o) => o.GetComponent<EventSlots>() ?? o.AddComponent<EventSlots>();
}
