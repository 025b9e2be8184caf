using SkiaSharp;

namespace Fivelane.Levels;

/// <summary>Draws one tile from above: what carries, what kills and how, what can be taken.</summary>
static class TileSign
{
    static readonly SKColor danger = new(0xE2, 0x3B, 0x3B), trunk = new(0x7A, 0x12, 0x2B), overhead = new(0xB0, 0x5C, 0xFF),
        pad = new(0xF4, 0xF7, 0xFF), strongPad = new(0xFF, 0xF0, 0x70), crumbling = new(0xA9, 0x95, 0x7F), moving = new(0xE6, 0xE0, 0xC8),
        gem = new(0x2B, 0xE8, 0xD0), crown = new(0xFF, 0xC9, 0x2B), harmless = new(0x30, 0x30, 0x30);

    public static void Draw(Pencil pencil, TileRule rule, float x, float y, float size, SKColor floor, bool light)
    {
        float c = x + size / 2, m = y + size / 2, r = size / 2;
        if (rule.Floor)
        {
            var shade = rule.Crumble != "" ? crumbling : rule.Mover != Sides.None ? moving : floor;
            pencil.Box(x + 0.5f, y + 0.5f, size - 1, size - 1, Pencil.Shade(shade, light ? 1 : 0.93f));
        }
        else if (rule.Kill == Kill.None) pencil.Frame(x + 2, y + 2, size - 4, size - 4, floor.WithAlpha(110));
        if (rule.Mover != Sides.None) pencil.Write(rule.Mover switch { Sides.Left => "◀", Sides.Right => "▶", _ => "▲" }, x + 2, y + 10, 9, SKColors.Black);
        if (rule.Jump > 0) pencil.Box(x + 1.5f, y + 1.5f, size - 3, size - 3, rule.Jump > 4 ? strongPad : pad, 3);
        DrawDanger(pencil, rule, x, y, size, c, m, r);
        foreach (var (_, lanes) in rule.Beside) pencil.Box(x + lanes * size + (lanes < 0 ? 0 : -1), m - 2, size + 1, 4, danger);
        if (rule.Gem) Diamond(pencil, c, m, rule.InAir ? 3 : 4.5f, gem);
        if (!rule.Crown) return;
        pencil.Disc(c, m, r + 1, new SKColor(0, 0, 0, 140));
        Diamond(pencil, c, m, r + 1, crown);
    }

    static void DrawDanger(Pencil pencil, TileRule rule, float x, float y, float size, float c, float m, float r)
    {
        switch (rule.Kill)
        {
            case Kill.Roll when rule.Pool == "crusher":
                pencil.Disc(c, m, r - 1, danger);
                pencil.Disc(c, m, r - 4, SKColors.Black);
                break;
            case Kill.Roll or Kill.Near: pencil.Box(x + 2, y + 2, size - 4, size - 4, danger); break;
            case Kill.All or Kill.Tree:
                pencil.Disc(c, m, r, trunk);
                pencil.Disc(c, m, r - 3, danger);
                break;
            case Kill.Air or Kill.Hover: pencil.Ring(c, m, r - 2, overhead, 2.5f); break;
            case Kill.Roller: pencil.Ring(c, m, r - 1, danger, 3); break;
            case Kill.Laser:
                pencil.Box(x + 3, y, size - 6, size * 6, new SKColor(255, 60, 60, 110));
                pencil.Box(x + 1, y + 1, size - 2, size - 2, danger);
                break;
            case Kill.None when rule.Pool == "crusher": pencil.Ring(c, m, r - 2, harmless, 2); break;
        }
    }

    static void Diamond(Pencil pencil, float x, float y, float r, SKColor color) => pencil.Shape(color, new(x, y - r), new(x + r, y), new(x, y + r), new(x - r, y));
}
