using SkiaSharp;

namespace Fivelane.Levels;

/// <summary>Draws what the player sees at one moment: the run camera over the tiles, hazards as plain boxes.</summary>
sealed class View(Pencil pencil, LevelText level, TrackPoint ball)
{
    const int Width = 540, Height = 960, RowsAhead = 25, RowsBehind = 3;

    static readonly SKColor background = new(0x1B, 0x22, 0x33), danger = new(0xE5, 0x3C, 0x3C), tree = new(0x8E, 0x1F, 0x3A), overhead = new(0xB0, 0x5C, 0xFF),
        gem = new(0x2B, 0xE8, 0xD0), crown = new(0xFF, 0xC9, 0x2B), safePress = new(0x60, 0x66, 0x74);

    // The run camera: behind the ball, 40 degrees down, following it across by three quarters.
    readonly float camX = 0.75f * ball.X + 0.625f, camY = ball.Y - 3.5f, camH = 4;
    readonly float sin = MathF.Sin(40 * MathF.PI / 180), cos = MathF.Cos(40 * MathF.PI / 180), focal = Height / 2f / MathF.Tan(30 * MathF.PI / 180);

    public static void Draw(string file, LevelText level, TrackPoint[] moments)
    {
        using var pencil = new Pencil(Width * moments.Length, Height, background);
        for (int i = 0; i < moments.Length; i++)
        {
            pencil.Canvas.Save();
            pencil.Canvas.ClipRect(new SKRect(i * Width, 0, (i + 1) * Width - 4, Height));
            pencil.Canvas.Translate(i * Width, 0);
            new View(pencil, level, moments[i]).Draw();
            pencil.Canvas.Restore();
        }
        pencil.Save(file);
    }

    void Draw()
    {
        for (int row = Math.Min(level.Rows.Count - 1, (int)ball.Y + RowsAhead); row >= Math.Max(0, (int)ball.Y - RowsBehind); row--)
        {
            float fade = Math.Clamp((RowsAhead - (row - ball.Y)) / 8, 0.25f, 1);
            foreach (int lane in (ReadOnlySpan<int>)[0, 4, 1, 3, 2])
                if (level.Rows[row][lane] is not 0 and var code && TileRules.Find(code) is { } rule) DrawTile(rule, row, lane, fade);
            if (row == (int)ball.Y) DrawBall();
        }
    }

    void DrawBall()
    {
        float h = ball.Flying ? 1.5f : 0.5f;
        if (Project(ball.X, ball.Y, h) is { } middle && Project(ball.X + 0.5f, ball.Y, h) is { } rim) pencil.Disc(middle.X, middle.Y, rim.X - middle.X, SKColors.White);
    }

    void DrawTile(TileRule rule, int row, int lane, float fade)
    {
        SKColor floor = rule.Jump > 0 ? new(0xFA, 0xFA, 0xFF) : rule.Crumbles ? new(0xB2, 0x9A, 0x7E) : rule.Mover != 0 ? new(0xF2, 0xE8, 0xC0)
            : (row + lane) % 2 == 0 ? new(0x5C, 0x9A, 0xC4) : new(0x55, 0x90, 0xB8);
        // Left, right, near, far, low and high as parts of the tile.
        void Thing(float l, float r, float n, float f, float low, float high, SKColor color) => Box(lane + l, lane + r, row + n, row + f, low, high, Pencil.Shade(color, fade));

        if (rule.Floor) Thing(0.02f, 0.98f, 0.02f, 0.98f, -0.25f, 0, floor);
        if (rule.Kill is Kill.Roll or Kill.Near or Kill.Roller or Kill.Laser) Thing(0.15f, 0.85f, 0.15f, 0.85f, 0, 0.65f, danger);
        foreach (var (_, rows, lanes) in rule.Beside)
            if (rows == 0) Thing(lanes + 0.05f, lanes + 0.95f, 0.4f, 0.6f, 0.25f, 0.45f, danger);
        if (rule.Kill is Kill.All or Kill.Tree) Thing(0.2f, 0.8f, 0.2f, 0.8f, 0, 2.4f, tree);
        if (rule.Kill is Kill.Air or Kill.Hover) Thing(0.15f, 0.85f, 0.3f, 0.7f, 1.5f, 2, overhead);
        if (rule.Model == GeoType.Crusher && rule.Kill == Kill.None) Thing(0.15f, 0.85f, 0.15f, 0.85f, 1.8f, 2.3f, safePress);
        if (rule.Gem) Thing(0.35f, 0.65f, 0.35f, 0.65f, rule.InAir ? 1.6f : 0.4f, rule.InAir ? 1.9f : 0.75f, gem);
        if (rule.Crown) Thing(0.25f, 0.75f, 0.25f, 0.75f, rule.InAir ? 1.6f : 0.4f, rule.InAir ? 2.1f : 0.9f, crown);
    }

    void Box(float x0, float x1, float y0, float y1, float h0, float h1, SKColor c)
    {
        if (camX < x0) Quad(Pencil.Shade(c, 0.6f), new(x0, y0, h0), new(x0, y1, h0), new(x0, y1, h1), new(x0, y0, h1));
        if (camX > x1) Quad(Pencil.Shade(c, 0.6f), new(x1, y0, h0), new(x1, y1, h0), new(x1, y1, h1), new(x1, y0, h1));
        Quad(Pencil.Shade(c, 0.78f), new(x0, y0, h0), new(x1, y0, h0), new(x1, y0, h1), new(x0, y0, h1));
        Quad(c, new(x0, y0, h1), new(x1, y0, h1), new(x1, y1, h1), new(x0, y1, h1));
    }

    void Quad(SKColor color, Vector3 a, Vector3 b, Vector3 c, Vector3 d)
    {
        if (Project(a.X, a.Y, a.Z) is { } p && Project(b.X, b.Y, b.Z) is { } q && Project(c.X, c.Y, c.Z) is { } r && Project(d.X, d.Y, d.Z) is { } s) pencil.Shape(color, p, q, r, s);
    }

    /// <summary>Where a place with its height over the path stands in the picture; null behind the camera.</summary>
    SKPoint? Project(float x, float y, float h)
    {
        float dx = x - camX, dy = y - camY, dh = h - camH;
        float depth = dy * cos - dh * sin, up = dy * sin + dh * cos;
        return depth < 0.3f ? null : new SKPoint(Width / 2f + dx / depth * focal, Height / 2f - up / depth * focal);
    }
}
