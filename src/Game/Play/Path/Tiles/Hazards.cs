/*
 * Turns the table of hazards into an array indexed by kind, once, so that Of is a plain lookup. A
 * kind without a row stops the set-up with an exception, while Of answers values outside the enum
 * with the harmless hazard.
 */
namespace Fivelane.Game;

/// <summary>Tells for every kind of danger how it kills, what it looks like and what its tile needs.</summary>
public static partial class Hazards
{
    static readonly Hazard harmless = new(KillRule.NoDanger);
    static readonly Hazard[] all;

    static Hazards()
    {
        all = new Hazard[(int)TileAdditionType.Null + 1];
        all[^1] = harmless;
        for (TileAdditionType kind = 0; kind < TileAdditionType.Null; kind++)
        {
            if (!table.TryGetValue(kind, out var hazard)) throw new InvalidOperationException($"{kind} has no row in Hazards.Table.cs");
            string name = kind.ToString();
            // A row that names no Animation or Model gets the enum member spelled like its kind,
            // or Null, so renaming a member can change the look.
            all[(int)kind] = hazard with
            {
                Animation = hazard.Animation ?? (Enum.TryParse(name, out TileAnimType animation) ? animation : TileAnimType.Null),
                Model = hazard.Model ?? (Enum.TryParse(name, out GeoType model) ? model : GeoType.Null),
            };
        }
    }

    public static Hazard Of(TileAdditionType kind) => (uint)kind < (uint)all.Length ? all[(int)kind] : harmless;
}
