using System.Globalization;
using Fivelane.Music;

// Run in the project's folder, so that texts are heard as they are now, not as they were last packed.
CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
const string folder = "content/music/";
var book = new MusicBook(static name => File.Exists(folder + name + ".txt") ? File.ReadAllText(folder + name + ".txt") : null);
switch (args)
{
    case ["track", var world, .. var rest]: Bench.Track(book, int.Parse(world), rest.ElementAtOrDefault(0)); return 0;
    case ["parts", var world]: Bench.Parts(book, int.Parse(world)); return 0;
    case ["all"]: for (int world = 1; world <= 53; world++) Bench.Track(book, world, null); return 0;
    case ["write", var world]: Bench.Write(book, int.Parse(world)); return 0;
    case ["effects", var key, .. var rest]: Bench.Effects(book, new MusicKey(key), rest.ElementAtOrDefault(0)); return 0;
    case ["trims"]: Bench.Trims(book); return 0;
}
Console.WriteLine("""
    music track 5 [FILE.wav]        plays world 5's piece and measures its sections
    music parts 5                   measures each instrument of it alone
    music all                       plays and measures every world's piece
    music write 23                  prints a composed piece as a score, to polish by hand
    music effects "D major" [DIR]   plays and measures the effects in a key
    music trims                     prints the trims that bring all patches to the same loudness; run it after changing a sound
    """);
return 1;
