namespace Fivelane.Engine;

/// <summary>While it is on, the child nearest the middle of the scroll view above comes to rest there.</summary>
public sealed class CentreOnChild : Component
{
    /// <summary>Told which object goes to the middle, inside the call that sends it there.</summary>
    public Action<SceneObject>? Centred;

    public float Strength = 8;

    public SceneObject? CentredObject { get; private set; }

    /// <summary>Sends the nearest child to the middle.</summary>
    public void Recentre() => Recentre(Vector2.Zero);

    /// <summary>Sends an object somewhere below to the middle.</summary>
    public void CentreOn(Transform target)
    {
        if (Object.GetComponentAbove<ScrollView>() is not { } view) return;
        var parent = view.Transform.Parent ?? view.Transform;
        var way = parent.PointToLocal(view.Panel.WorldCorners.Centre) - parent.PointToLocal(target.Position);
        var along = view.Mask(new Vector2(way.X, way.Y));
        CentredObject = target.Object;
        SpringMove.Begin(view.Object, view.Transform.LocalPosition + new Vector3(along, 0), Strength);
        try { Centred?.Invoke(target.Object); }
        catch (Exception e) { Guard.Report(e, this); }
    }

    /// <summary>The same for content that would still have moved on by some way.</summary>
    internal void Recentre(Vector2 momentum)
    {
        if (Object.GetComponentAbove<ScrollView>() is not { } view) return;
        var parent = view.Transform.Parent ?? view.Transform;
        var middle = parent.PointToLocal(view.Panel.WorldCorners.Centre) - new Vector3(momentum, 0);
        Transform? nearest = null;
        float least = float.MaxValue;
        foreach (var child in Transform.Children)
        {
            if (!child.Object.Active) continue;
            float distance = Vector3.DistanceSquared(parent.PointToLocal(child.Position), middle);
            if (distance < least) (nearest, least) = (child, distance);
        }
        if (nearest is not null) CentreOn(nearest);
    }

    protected internal override void OnEnable() => Recentre();
}
