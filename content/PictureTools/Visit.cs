using SkiaSharp;

namespace Fivelane.Pictures;

/// <summary>Rolls a ball that can't die through a world; a program can visit one. Only what is photographed is drawn.</summary>
sealed class Visit
{
    const float Frame = 1 / 60f;
    const int RowsSeen = 3, Patience = 240;

    /// <summary>Frames that are drawn before a picture, since trails and particles grow by being seen.</summary>
    const int Exposure = 4;

    readonly IGraphicsDevice window = Graphics.Device, blind = new NullDevice();
    float finger = Screen.Width / 2f;

    public Visit(int world)
    {
        Time.Source = new ManualTime();
        GameManager.Not_Death = true;
        GameProgram.Start(new GameOptions { World = world });
        Graphics.Device = blind;
        while (GameManager.theBall == null || GameManager.GameStarted || !GameInput.m_isListen) FrameLoop.Step(Frame);
        Input.PressPointer(new Vector2(finger, Screen.Height / 3f));
    }

    public static int Row => GameManager.BallRowNum;

    public static Tile? TileAt(int row, int lane) =>
        GameManager.TileBoard.IsRowOnBoard(row) && GameManager.TileBoard.TileAt(row, lane) is { } tile && tile.GeoTransform != null ? tile : null;

    /// <summary>False when the ball no longer rolls, as in worlds where a twin of it can die.</summary>
    public bool RollTo(int row)
    {
        for (int waited = 0, last = Row; Row < row; waited = Row == last ? waited + 1 : 0, last = Row)
        {
            if (waited > Patience) return false;
            Step();
        }
        return true;
    }

    /// <summary>The whole picture, without the words that lie over a run.</summary>
    public SKImage Take()
    {
        UiRoot.Instance!.Object.SetActive(false);
        Graphics.Device = window;
        for (int i = 0; i < Exposure; i++) Step();
        Texture? picture = null;
        var camera = new SceneObject("photographer").AddComponent<Shutter>(s => s.Done = p => picture = p);
        while (picture is null) FrameLoop.Step(Frame / 100);
        SceneObject.Destroy(camera.Object);
        UiRoot.Instance.Object.SetActive(true);
        Graphics.Device = blind;
        return SKImage.FromPixelCopy(new SKImageInfo(picture.Width, picture.Height, SKColorType.Rgba8888, SKAlphaType.Opaque), picture.Pixels);
    }

    void Step()
    {
        Steer();
        FrameLoop.Step(Frame);
    }

    /// <summary>Towards the lane with ground and without anything on it.</summary>
    void Steer()
    {
        float x = Ball.Position.X;
        float Cost(int lane)
        {
            float cost = MathF.Abs(lane + 0.5f - x);
            for (int ahead = 1; ahead <= RowsSeen; ahead++)
                if (TileAt(Row + ahead, lane) is not { } tile) cost += 5f / ahead;
                else if (tile.CanKillBall) cost += 4;
            return cost;
        }
        float aim = Enumerable.Range(0, TileBoard.ColumnCount).MinBy(Cost) + 0.5f;
        finger = Math.Clamp(finger + Math.Clamp((aim - x) * 10, -8, 8), 10, Screen.Width - 10);
        Input.MovePointer(new Vector2(finger, Screen.Height / 3f));
    }

    sealed class Shutter : Component
    {
        public Action<Texture>? Done;

        protected internal override void OnStart() => StartTask(Shoot());

        IEnumerator<Wait> Shoot()
        {
            yield return Wait.EndOfFrame;
            Done!(Graphics.Capture());
        }
    }
}
