using Fivelane.Levels;
using SkiaSharp;

namespace Fivelane.Pictures;

/// <summary>Lets the pilot play a world, and takes pictures on the way; a program can visit one. Only what is photographed is drawn.</summary>
sealed class Visit
{
    const float Frame = 1 / 60f;

    /// <summary>Frames that are drawn before a picture, since trails and particles grow by being seen.</summary>
    const int Exposure = 4;

    readonly IGraphicsDevice window = Graphics.Device, blind = new NullDevice { Window = Graphics.Device };
    readonly Action<Visit> enterRow;
    int row = -1;

    Visit(Action<Visit> enterRow) => this.enterRow = enterRow;

    /// <summary>Plays a world to its end.</summary>
    /// <param name="enterRow">What to do in every new row of the ball.</param>
    public static void Play(int world, Action<Visit> enterRow)
    {
        Time.Source = new ManualTime();
        GameManager.GamesBeforeFirstTutorial = int.MaxValue;
        GameProgram.Start(new GameOptions { World = world });
        var visit = new Visit(enterRow);
        Graphics.Device = visit.blind;
        GamePilot.Play(world, Wishes.Everything, visit.Step);
    }

    public int Row => row;

    /// <summary>Where a world is looked at to tell it from others: once as it begins, then all along its way.</summary>
    public static int[] RowsToKnow(int world)
    {
        const int firstLook = 6; // seconds
        var way = LevelDesigner.GetWorldData(world);
        return [way.RowOf(firstLook), .. ((float[])[0.25f, 0.45f, 0.7f, 0.92f]).Select(share => (int)(way.Length * share))];
    }

    public static Tile? TileAt(int row, int lane) =>
        TileBoard.Present.IsRowOnBoard(row) && TileBoard.Present.TileAt(row, lane) is { } tile && tile.GeoTransform != null ? tile : null;

    /// <summary>The whole picture, without the words that lie over a run.</summary>
    public SKImage Take()
    {
        UiRoot.Instance!.Object.SetActive(false);
        Graphics.Device = window;
        const float moment = Frame / 100; // so short that the pilot's hand is not missed
        for (int i = 0; i < Exposure; i++) FrameLoop.Step(moment);
        Texture? picture = null;
        var camera = new SceneObject("photographer").AddComponent<Shutter>(s => s.Done = p => picture = p);
        while (picture is null) FrameLoop.Step(moment);
        SceneObject.Destroy(camera.Object);
        UiRoot.Instance.Object.SetActive(true);
        Graphics.Device = blind;
        return SKImage.FromPixelCopy(new SKImageInfo(picture.Width, picture.Height, SKColorType.Rgba8888, SKAlphaType.Opaque), picture.Pixels);
    }

    void Step()
    {
        FrameLoop.Step(Frame);
        if (!GameManager.GameStarted || GameManager.GameOver || Ball.RowNum <= row) return;
        row = Ball.RowNum;
        enterRow(this);
    }

    sealed class Shutter : Component
    {
        public Action<Texture>? Done;

        protected internal override void OnStart() => StartTask(Shoot());

        IEnumerator<Wait> Shoot()
        {
            yield return Wait.EndOfFrame;
            Done!(Graphics.Device.Capture(Screen.World));
        }
    }
}
