namespace Fivelane.Engine;

public readonly record struct Ray(Vector3 Origin, Vector3 Direction);

/// <summary>
/// An eye that looks along its own +z, with +y up and +x right. The world is left-handed; the one place that knows how the
/// graphics library differs is <see cref="View"/>.
/// </summary>
public sealed class Camera : Component
{
    const string MainTag = "MainCamera";

    /// <summary>Vertical, in degrees.</summary>
    public float FieldOfView = 60;
    public float Near = 0.1f, Far = 200;
    public Color ClearColor = Color.Black;
    public bool Orthographic;
    /// <summary>Half the height of what an orthographic camera sees.</summary>
    public float OrthographicSize = 5;

    static readonly List<Camera> running = [];

    /// <summary>The running camera that carries the main tag, or null.</summary>
    public static Camera? Main
    {
        get
        {
            foreach (var c in running)
                if (c.Object.Tag == MainTag) return c;
            return null;
        }
    }

    public void MakeMain() => Object.Tag = MainTag;

    /// <summary>From world to eye space for row vectors; here, and nowhere else, the world's handedness is turned.</summary>
    public Matrix4x4 View
    {
        get
        {
            var pose = Matrix4x4.CreateFromQuaternion(Transform.Rotation);
            pose.Translation = Transform.Position;
            Matrix4x4.Invert(pose, out var inverse);
            return inverse * Matrix4x4.CreateScale(1, 1, -1);
        }
    }

    public Matrix4x4 Projection
    {
        get
        {
            float aspect = Screen.World.Aspect;
            var m = new Matrix4x4();
            if (Orthographic)
            {
                m.M11 = 1 / (OrthographicSize * aspect);
                m.M22 = 1 / OrthographicSize;
                m.M33 = -2 / (Far - Near);
                m.M43 = -(Far + Near) / (Far - Near);
                m.M44 = 1;
                return m;
            }
            float f = 1 / MathF.Tan(FieldOfView * MathF.PI / 360);
            m.M11 = f / aspect;
            m.M22 = f;
            m.M33 = (Far + Near) / (Near - Far);
            m.M34 = -1;
            m.M43 = 2 * Far * Near / (Near - Far);
            return m;
        }
    }

    /// <summary>
    /// 0 to 1 across all that the camera sees, also beside the screen, from its lower left corner;
    /// z is the distance from the eye along its view.
    /// </summary>
    public Vector3 WorldToViewport(Vector3 point)
    {
        var eye = Vector3.Transform(point, View);
        var clip = Vector4.Transform(new Vector4(eye, 1), Projection);
        return new Vector3(clip.X / clip.W / 2 + 0.5f, clip.Y / clip.W / 2 + 0.5f, -eye.Z);
    }

    public Vector3 ViewportToWorld(Vector3 point)
    {
        float half = Orthographic ? OrthographicSize : MathF.Tan(FieldOfView * MathF.PI / 360) * point.Z;
        var local = new Vector3((point.X * 2 - 1) * half * Screen.World.Aspect, (point.Y * 2 - 1) * half, point.Z);
        return Transform.Position + Vector3.Transform(local, Transform.Rotation);
    }

    /// <summary>Pixels from the lower left corner of the screen; z is the distance.</summary>
    public Vector3 WorldToScreen(Vector3 point) => WorldToViewport(point) * PictureSize - ToScreen;
    public Vector3 ScreenToWorld(Vector3 point) => ViewportToWorld((point + ToScreen) / PictureSize);

    static Vector3 PictureSize => new(Screen.World.Width, Screen.World.Height, 1);

    /// <summary>From the picture's corner to the screen's.</summary>
    static Vector3 ToScreen => new(Screen.Area.Left - Screen.World.Left, 0, 0);

    public Ray ScreenRay(Vector2 pixel)
    {
        var near = ScreenToWorld(new Vector3(pixel, Near));
        return new Ray(near, Vector3.Normalize(ScreenToWorld(new Vector3(pixel, Near + 1)) - near));
    }

    protected internal override void OnEnable()
    {
        running.Add(this);
        UiTree.Invalidate(); // it may be one for models on a screen
    }

    protected internal override void OnDisable() => running.Remove(this);
}
