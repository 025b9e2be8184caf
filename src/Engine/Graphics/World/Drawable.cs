namespace Fivelane.Engine;

/// <summary>What cameras see: everything that can add pieces to a picture.</summary>
public abstract class Drawable : Component
{
    private protected Drawable() { }

    /// <summary>Off: the object stays where it is but is not drawn.</summary>
    public bool IsDrawn = true;

    /// <summary>Seen by a camera in the last drawn frame.</summary>
    public bool IsVisible => VisibleInFrame >= Time.Frame - 1 && VisibleInFrame > 0;

    /// <summary>Queue of the material; on screens it tells whether the thing lies behind widgets or before them.</summary>
    internal virtual int RenderQueue => 2000;

    internal int VisibleInFrame { get; set; }

    /// <summary>Place in the list of all that is drawn; negative outside of it.</summary>
    internal int Slot { get; set; } = -1;

    /// <summary>A ball in the world that holds everything it draws. Asked again when the transform changes.</summary>
    internal abstract void GetBounds(out Vector3 centre, out float radius);

    internal abstract void AddTo(DrawQueue queue, in Eye eye, float distance);

    /// <summary>Tells that the bounds changed although the transform did not.</summary>
    private protected void RefreshBounds() => RenderList.Refresh(this);

    protected internal override void OnEnable() => RenderList.Add(this);
    protected internal override void OnDisable() => RenderList.Remove(this);
}
