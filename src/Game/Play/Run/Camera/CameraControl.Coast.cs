namespace Fivelane.Game;

// When the ball is lost, the camera glides on a little and comes to rest.
public sealed partial class CameraControl
{
    const float CoastSeconds = 2;

    /// <summary>The group's way in each of the last frames.</summary>
    static readonly FloatBuffer pace = new(10);

    static Vector3? lastPlace;
    static bool stopped, coastStarted, centering;
    static float coastSpeed, coastTimer;

    /// <summary>The coast will end over the middle of the path.</summary>
    public static void StartCentering() => centering = true;

    static void RememberPace()
    {
        var place = mainCamGroup!.Position;
        if (lastPlace is { } last && place.Y >= last.Y) pace.Add(place.Y - last.Y); // backwards is only a new start
        else pace.Reset();
        lastPlace = place;
    }

    static void Coast()
    {
        if (!coastStarted)
        {
            coastStarted = true;
            coastSpeed = pace.IsEmpty ? 0 : pace.Average;
            coastTimer = CoastSeconds;
        }
        coastTimer -= Time.Smooth;
        if (coastTimer <= 0)
        {
            stopped = true;
            return;
        }
        if (mainCamGroup == null || lastPlace is not { } last) return;
        float left = coastTimer / CoastSeconds;
        float x = centering ? Motion.Mix(PathCentre, last.X, Easing.Sine(left, true, true)) : last.X;
        PlaceGroup(mainCamGroup.Position with { X = x, Y = mainCamGroup.Position.Y + coastSpeed * left });
    }
}
