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

    /// <summary>Sends the next child that lies against a way of the content to the middle.</summary>
    internal void StepAgainst(Vector2 way)
    {
        if (!CentredObject.Exists()) return;
        var from = Transform.PointToLocal(CentredObject.Transform.Position);
        Transform? next = null;
        float least = float.MaxValue;
        foreach (var child in Transform.Children)
        {
            float ahead = Vector3.Dot(child.LocalPosition - from, -Vector3.Normalize(new Vector3(way, 0)));
            if (child.Object.Active && ahead > 1 && ahead < least) (next, least) = (child, ahead);
        }
        if (next is not null) CentreOn(next);
    }

    /// <summary>Sends the child that holds an object to the middle; false when none does.</summary>
    internal bool CentreOnOneWith(Transform inside)
    {
        for (var t = inside; t is not null; t = t.Parent)
            if (ReferenceEquals(t.Parent, Transform))
            {
                CentreOn(t);
                return true;
            }
        return false;
    }

    /// <summary>Centres the child nearest to where the content would have moved on to.</summary>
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
