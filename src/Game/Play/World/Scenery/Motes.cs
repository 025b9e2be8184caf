namespace Fivelane.Game;

/// <summary>
/// Dust in the air. Every mote hangs still while the camera passes, which gives the depth a scale; one that fell behind is needed again ahead.
/// </summary>
public sealed class Motes : Component
{
    /// <summary>Rows that the motes are spread over, and how many of them lie behind the camera.</summary>
    public float Rows = 24, RowsBehind = -2;

    float[] places = [];

    protected override void OnStart()
    {
        places = new float[Transform.ChildCount];
        for (int i = 0; i < places.Length; i++) places[i] = Transform.GetChild(i).LocalPosition.Y;
    }

    protected override void OnLateUpdate()
    {
        float first = CameraControl.GroupPosition.Y - RowsBehind;
        for (int i = 0; i < places.Length; i++)
        {
            float place = places[i] + MathF.Ceiling((first - places[i]) / Rows) * Rows;
            if (place == places[i]) continue;
            places[i] = place;
            var mote = Transform.GetChild(i);
            mote.LocalPosition = mote.LocalPosition with { Y = place };
        }
    }
}
