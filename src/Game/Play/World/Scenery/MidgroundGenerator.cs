namespace Fivelane.Game;

/// <summary>
/// One row beside the path, with a piece of scenery or without. The piece rises as the camera comes nearer;
/// when the theme changes it slides back and sinks. Behind the menu another one comes up in its place.
/// </summary>
public sealed class MidgroundGenerator
{
    const float ExitSeconds = 2, ExitBack = 10, ExitDown = 15;

    /// <summary>Rows behind the camera group from which on no window shows a landmark any more.</summary>
    const float OutOfSight = 12;

    /// <summary>What stood in the last row. Its landmarks reach ahead, and a wide window still shows them in its lower corners.</summary>
    (Transform Geo, GeoKey Key, Variety Look, Vector3 Place)? passed;

    GeoKey key;
    Transform? geo;
    Variety? look;
    Vector3 basePosition;
    float rise;
    bool hasGeo;

    /// <summary>How far the piece has sunk, from 0 to 1, and what is added in a second.</summary>
    float sunk, sinking;

    public MidgroundGenerator() => Regenerate();

    /// <summary>Draws what stands in the next row of the ring. An empty row counts as well.</summary>
    public void Regenerate()
    {
        var scenery = MidgroundManager.CurrentConfig;
        rise = scenery.riseDistance;
        var kind = scenery.ChooseGeo(out hasGeo, out float offset, out _);
        hasGeo &= BufferManager.IfGeoBuffersContain(kind); // scenery that is missing must not cost the run
        key = hasGeo ? new GeoKey(PrefabType.Midground, kind) : GeoKey.Null;
        geo = hasGeo ? BufferManager.GetGeo(key) : null;
        hasGeo = geo != null;
        float row = MidgroundManager.TakeRow();
        if (hasGeo)
        {
            basePosition = new Vector3(offset + TileBoard.PathCentre, row, scenery.startDepth);
            TransformUtils.Hide(geo);
            look = geo!.GetComponent<Variety>();
            WorldFaces.Dress(look, row, offset, scenery.startDepth - rise, rise);
        }
        sunk = sinking = 0;
    }

    /// <param name="t">How far the row is through the ring: 0 is the farthest, 1 the one that goes next.</param>
    public void UpdatePosition(float t, float cameraY)
    {
        if (passed is { } last)
        {
            if (cameraY > last.Place.Y + OutOfSight) GiveBackPassed();
            else last.Look.Turn();
        }
        if (!hasGeo || sunk == 1 && sinking > 0) return;
        sunk = Math.Clamp(sunk + sinking * Time.Smooth, 0, 1);
        float approach = Easing.Power(MathF.Min(t, 1), easeIn: false, easeOut: true, 2), exit = Easing.Power(sunk, easeIn: true, easeOut: false, 2);
        look?.Turn();
        geo!.Position = basePosition + new Vector3(0, -ExitBack * exit, ExitDown * exit - approach * (1 - exit) * rise);
    }

    /// <summary>Lets the piece sink away; once is enough.</summary>
    public void BeginExit(float seconds = ExitSeconds)
    {
        if (sinking <= 0) sinking = 1 / seconds;
    }

    /// <summary>Lets the piece come up from where others sink to.</summary>
    public void BeginArrival(float seconds) => (sunk, sinking) = (1, -1 / seconds);

    /// <summary>The row has gone through the ring. Landmarks stay for a while; what lies deep below the path is out of sight.</summary>
    public void Pass()
    {
        if (!hasGeo || look == null)
        {
            GiveBackGeo();
            return;
        }
        GiveBackPassed();
        passed = (geo!, key, look, geo!.Position);
    }

    public void GiveBackGeo()
    {
        GiveBackPassed();
        if (hasGeo) BufferManager.GiveGeo(geo!, key, true);
    }

    /// <summary>A small pool may have handed the piece out again.</summary>
    void GiveBackPassed()
    {
        if (passed is var (piece, kind, _, place) && piece.Position == place) BufferManager.GiveGeo(piece, kind, true);
        passed = null;
    }

    public void SetName(string name)
    {
        if (hasGeo) geo!.Name = name;
    }
}
