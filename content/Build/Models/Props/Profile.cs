namespace Fivelane.Content;

/// <summary>
/// A turned outline from the foot up, written as <c>radius@height,...</c>; heights are shares of the whole. What leads to a ring marked
/// with <c>!</c> burns, though no more than a narrow band of it. Below a floating one there is a floor.
/// </summary>
static class Profile
{
    const float Band = 0.11f;

    public static void Turned(this MeshBuilder mesh, string outline, int sides, Room room, Vector2 at = default)
    {
        Column? column = null;
        foreach (string word in outline.Split(','))
        {
            bool burns = word.EndsWith('!');
            string[] ring = word.TrimEnd('!').Split('@');
            if (ring.Length != 2) throw new FormatException($"\"{word}\" is no ring of an outline; write radius@height");
            float height = room.At(Look.ReadNumber(ring[1])), radius = room.Fit(Look.ReadNumber(ring[0]), height);
            if (column is not { } below)
            {
                if (room.Low > 0) mesh.Column(sides, 0, height, at).To(radius, Surface.Below);
                column = mesh.Column(sides, radius, height, at);
            }
            else
            {
                if (burns && height - below.Height > Band)
                    below = below.Up(
                        below.Radius + (radius - below.Radius) * (1 - Band / (height - below.Height)), height - Band, SideOf(below, height));
                column = below.Up(radius, height, burns ? Surface.Edge : SideOf(below, height));
            }
        }
        if (column is { Radius: > 0.001f } open) open.Lid(Surface.Lid);
    }

    static Surface SideOf(Column below, float height) =>
        MathF.Abs(height - below.Height) < 0.02f ? Surface.Lid : below.Height < 0.1f ? Surface.Foot : Surface.Body;
}
