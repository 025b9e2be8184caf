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
    case ["all"]: for (int world = 1; world <= WorldNumbers.Last; world++) Bench.Track(book, world, null); return 0;
    case ["compare"]: Bench.Compare(book); return 0;
    case ["levels", var world]: Bench.Levels(book, int.Parse(world)); return 0;
    case ["masks", var world]: Bench.Masks(book, int.Parse(world)); return 0;
    case ["portrait", var world, var file]: Bench.Portray(book, int.Parse(world), file, 0, 0); return 0;
    case ["portrait", var world, var file, var from, var to]:
        Bench.Portray(book, int.Parse(world), file, double.Parse(from), double.Parse(to));
        return 0;
    case ["voices", var file, .. var patches]: Bench.Voices(static name => File.ReadAllText(folder + name + ".txt"), book, file, patches); return 0;
    case ["beats", var world]: Bench.Beats(int.Parse(world)); return 0;
    case ["room", var seconds]: Bench.Knock(double.Parse(seconds)); return 0;
    case ["effects", var key, .. var rest]: Bench.Effects(book, new MusicKey(key), rest.ElementAtOrDefault(0)); return 0;
    case ["trims"]: Bench.Trims(book); return 0;
}
Console.WriteLine("""
    music track 5 [FILE.wav]        plays world 5's piece and measures its sections
    music parts 5                   measures each instrument of it alone
    music all                       plays and measures every world's piece
    music compare                   measures and compares every world's piece: seams, beats, melodies, twins
    music levels 5                  tells which parts are too loud or too soft for the usual balance
    music masks 5                   tells how much of each instrument can be picked out of the band
    music portrait 5 FILE.png [FROM TO]   draws notes, tones and loudness, of the whole piece or between two seconds
    music voices FILE.png whistle flute ...   draws one phrase as each of these instruments sings it
    music beats 5                   prints the second of each beat of the road, to compare with what a beat tracker hears
    music room 1.5                  tells how densely a room that rings for 1.5 s answers a knock, from 0 to 1
    music effects "D major" [DIR]   plays and measures the effects in a key
    music trims                     prints the trims that bring all patches to the same loudness; run it after changing a sound
    """);
return 1;
