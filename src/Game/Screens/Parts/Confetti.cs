namespace Fivelane.Game;

/// <summary>Lets tiles of the path rain once over the screen, to a fanfare, when its object becomes active.</summary>
public sealed class Confetti : Component
{
    const float Seconds = 1.4f, Spread = 0.35f, Above = 60;

    static readonly Color[] colours = [Color.Bytes(0xff, 0xc8, 0x4e), Color.White, Color.Bytes(0xff, 0x7f, 0x45), Color.Bytes(0x43, 0xd0, 0xf5)];

    public int Tiles = 60;

    /// <param name="Start">Where it hangs, above the screen.</param>
    readonly record struct Flake(Sprite Tile, Vector2 Start, float Delay, float Drift, float Spin);

    Flake[] flakes = [];
    float elapsed;

    protected override void OnEnable()
    {
        if (flakes.Length == 0) flakes = [.. Enumerable.Range(0, Tiles).Select(MakeFlake)];
        elapsed = 0;
        UiSounds.Play("Finish");
    }

    protected override void OnUpdate()
    {
        if (elapsed > Seconds + Spread) return;
        elapsed += Time.UnscaledDelta;
        float depth = UiRoot.ActiveHeight + 2 * Above;
        foreach (var (tile, start, delay, drift, spin) in flakes)
        {
            float share = Math.Clamp((elapsed - delay) / Seconds, 0, 1);
            tile.Transform.LocalPosition = new Vector3(start.X + drift * share, start.Y - depth * share * (0.6f + 0.4f * share), 0);
            tile.Transform.LocalAngles = new Vector3(0, 0, spin * share);
            tile.Object.SetActive(share < 1); // where it hangs higher, its tips would stay in sight
        }
    }

    Flake MakeFlake(int number)
    {
        var random = Random.Shared;
        var start = new Vector2((random.NextSingle() - 0.5f) * UiRoot.ActiveWidth, UiRoot.ActiveHeight / 2f + Above);
        var tile = new SceneObject("tile", Object).AddComponent<Sprite>(s =>
        {
            (s.SpriteName, s.BorderScale, s.Color) = ("plate", 0.18f, colours[number % colours.Length]);
            s.Width = s.Height = random.Next(14, 33);
        });
        tile.Transform.LocalPosition = new Vector3(start, 0);
        return new Flake(tile, start, random.NextSingle() * Spread, random.Next(-90, 91), random.Next(-400, 401));
    }
}
