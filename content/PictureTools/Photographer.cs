using SkiaSharp;

namespace Fivelane.Pictures;

/// <summary>Rolls a ball that can't die through the beginning of a world and keeps the picture with most to see.</summary>
sealed class Photographer
{
    const float Frame = 1 / 30f;
    const int FirstRow = 12, LastRow = 150, RowsBeforeChange = 12, Size = 320;

    /// <summary>The upper border of the square that is cut out: the ball lies in its lower third.</summary>
    const float Top = 0.18f;

    float finger = Screen.Width / 2f;

    /// <summary>The picture of a world as a file. A program can visit one.</summary>
    public byte[] Visit(int world)
    {
        GameManager.Not_Death = true;
        GameProgram.Start(new GameOptions { World = world });
        while (GameManager.theBall == null || GameManager.GameStarted || !GameInput.m_isListen) FrameLoop.Step(Frame);
        Input.PressPointer(new Vector2(finger, Screen.Height / 3f));
        int last = LevelDesigner.GetThemeChanges(world).Skip(1).Select(c => c.row - RowsBeforeChange).Append(LastRow).Min();
        byte[] best = [];
        for (int row = 0; row < Math.Max(last, FirstRow + 1);)
        {
            Steer();
            FrameLoop.Step(Frame);
            if (GameManager.BallRowNum == row) continue;
            row = GameManager.BallRowNum;
            if (row < FirstRow || GameManager.theBall!.IsJumping) continue;
            byte[] picture = Cut(Capture());
            if (picture.Length > best.Length) best = picture; // the more there is to see, the longer the file
        }
        return best;
    }

    /// <summary>Towards the lane with ground and without anything on it.</summary>
    void Steer()
    {
        var ball = Ball.Position;
        float Cost(int lane)
        {
            float cost = MathF.Abs(lane + 0.5f - ball.X);
            for (int ahead = 1; ahead <= 3; ahead++)
                if (TileAt(GameManager.BallRowNum + ahead, lane) is not { } tile || tile.GeoTransform == null) cost += 5f / ahead;
                else if (tile.CanKillBall) cost += 4;
            return cost;
        }
        float aim = Enumerable.Range(0, TileBoard.ColumnCount).MinBy(Cost) + 0.5f;
        finger = Math.Clamp(finger + Math.Clamp((aim - ball.X) * 20, -16, 16), 10, Screen.Width - 10);
        Input.MovePointer(new Vector2(finger, Screen.Height / 3f));
    }

    static Tile? TileAt(int row, int lane) => GameManager.TileBoard.IsRowOnBoard(row) ? GameManager.TileBoard.TileAt(row, lane) : null;

    static Texture Capture()
    {
        GameHud.HideHud();
        Texture? picture = null;
        var camera = new SceneObject("photographer").AddComponent<Shutter>(s => s.Done = p => picture = p);
        while (picture is null) FrameLoop.Step(Frame / 100);
        SceneObject.Destroy(camera.Object);
        return picture;
    }

    static byte[] Cut(Texture picture)
    {
        using var whole = SKImage.FromPixelCopy(new SKImageInfo(picture.Width, picture.Height, SKColorType.Rgba8888, SKAlphaType.Opaque), picture.Pixels);
        using var surface = SKSurface.Create(new SKImageInfo(Size, Size));
        surface.Canvas.DrawImage(whole, SKRect.Create(0, picture.Height * Top, picture.Width, picture.Width), new SKRect(0, 0, Size, Size), new SKSamplingOptions(SKCubicResampler.Mitchell));
        using var cut = surface.Snapshot();
        return cut.Encode(SKEncodedImageFormat.Webp, 80).ToArray();
    }

    sealed class Shutter : Component
    {
        public Action<Texture>? Done;

        protected override void OnStart() => StartTask(Shoot());

        IEnumerator<Wait> Shoot()
        {
            yield return Wait.EndOfFrame;
            Done!(Graphics.Capture());
        }
    }
}
