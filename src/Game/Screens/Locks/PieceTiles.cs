namespace Fivelane.Game;

/// <summary>Covers a world's picture with a tile for every piece of it, five lanes wide; each piece that is found opens one.</summary>
sealed class PieceTiles
{
    const int Lanes = 5, Width = 596, Height = 464, Gap = 4;

    static readonly Color colour = Color.Bytes(0x4a, 0x58, 0xb0);

    /// <summary>In the order in which they open, which is the same each time.</summary>
    readonly SceneObject[] tiles;

    public PieceTiles(SceneObject parent, int pieces)
    {
        int rows = (pieces + Lanes - 1) / Lanes;
        float wide = Width / (float)Lanes, high = Height / (float)rows;
        tiles = [.. Enumerable.Range(0, pieces).Select(Tile)];
        var order = new RandomSource(pieces);
        for (int i = pieces; i > 1; i--)
        {
            int other = order.Below(i);
            (tiles[i - 1], tiles[other]) = (tiles[other], tiles[i - 1]);
        }

        SceneObject Tile(int number)
        {
            var tile = new SceneObject("tile", parent);
            tile.Transform.LocalPosition = new Vector3((number % Lanes + 0.5f) * wide - Width / 2f, Height / 2f - (number / Lanes + 0.5f) * high, 0);
            tile.AddComponent<Sprite>(s =>
                (s.SpriteName, s.Color, s.Width, s.Height, s.BorderScale) = ("button", colour, (int)wide - Gap, (int)high - Gap, 0.5f));
            return tile;
        }
    }

    public void Show(int found)
    {
        for (int i = 0; i < tiles.Length; i++) tiles[i].SetActive(i >= found);
    }
}
