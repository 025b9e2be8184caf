namespace Fivelane.Game;

/// <summary>
/// What hangs and drifts in the air while the camera passes, which gives the depth a scale;
/// one that fell behind is needed again ahead. The world's face says what it is.
/// </summary>
public sealed class Motes : Component
{
    /// <summary>Rows that the motes are spread over, and how many of them lie behind the camera.</summary>
    public float Rows = 24, RowsBehind = -2;

    /// <summary>Between these places, counted from the path's middle, they drift.</summary>
    public float Left, Right;

    /// <summary>What drifts stays within these heights, and never before the ball.</summary>
    const float Highest = -2.2f, Lowest = 4.6f, FreeOnPath = 3.4f, PathCentre = TileBoard.PathCentre;

    WorldSprite[] motes = [];
    Vector3[] places = [];
    WorldFace? face;
    MoteStyle style = MoteStyle.Styles["dust"];

    protected override void OnStart()
    {
        motes = [.. Enumerable.Range(0, Transform.ChildCount).Select(i => Transform.GetChild(i).GetComponent<WorldSprite>()!)];
        places = Array.ConvertAll(motes, m => m.Transform.LocalPosition);
    }

    protected override void OnLateUpdate()
    {
        if (!ReferenceEquals(face, WorldFaces.Current)) Change(face = WorldFaces.Current);
        if (Camera.Main is not { } camera) return;
        float first = camera.Transform.Position.Y - RowsBehind, time = (float)Time.Game;
        bool moves = style.Drift != default;
        for (int i = 0; i < places.Length; i++)
        {
            ref var place = ref places[i];
            float row = place.Y + MathF.Ceiling((first - place.Y) / Rows) * Rows;
            if (row == place.Y && !moves) continue;
            place.Y = row;
            place += style.Drift * Time.Delta;
            place.X = PathCentre + Within(place.X - PathCentre, Left, Right);
            place.Z = Within(place.Z, MathF.Abs(place.X - PathCentre) < FreeOnPath ? 0.6f : Highest, Lowest);
            motes[i].Transform.LocalPosition = place with { X = place.X + style.Sway * MathF.Sin(time * 0.9f + i) };
            if (style.Spin != 0) motes[i].Turn = time * style.Spin + i * 47;
        }
    }

    void Change(WorldFace? to)
    {
        if (!MoteStyle.Styles.TryGetValue(to?.Air ?? "dust", out style)) style = MoteStyle.Styles["dust"];
        for (int i = 0; i < motes.Length; i++)
        {
            float size = Motion.Mix(style.Size.X, style.Size.Y, i * 0.618f % 1);
            var tint = style.Tint.Length > 0 ? Over(style.Tint[i % style.Tint.Length], motes[i].Material!.GetColor("_Color")) : Color.White;
            (motes[i].Cell, motes[i].Size, motes[i].Color, motes[i].Paint) =
                (style.Cell, new Vector2(size, size * style.Stretch), tint.WithAlpha(i % style.OneOf == 0 ? style.Strength : 0), style.Paint);
            motes[i].Turn = style.Drift.X > 1 ? 90 : 0; // a wind draws them along
        }
    }

    /// <summary>What makes a colour of its own out of the theme's dust.</summary>
    static Color Over(Color tint, Color dust) =>
        new(tint.R / MathF.Max(dust.R, 0.2f), tint.G / MathF.Max(dust.G, 0.2f), tint.B / MathF.Max(dust.B, 0.2f));

    static float Within(float value, float low, float high) => value < low ? value + high - low : value > high ? value - high + low : value;
}
