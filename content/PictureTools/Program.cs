using System.Globalization;
using Fivelane.Pictures;
using SkiaSharp;

// Takes pictures of worlds while they are played. Needs a display.
// pictures WORLD FILE.webp [ROW]    the picture that the menus show, of the row that shows most or of this one. For all worlds:
//                                   for world in $(seq 53); do pictures $world content/pictures/worlds/$world.webp; done
// pictures WORLD FOLDER [ROW ...]   what a player sees at these rows; else five pictures from the sixth second to the end
// pictures wide WORLD FOLDER ...    the same in a wide window
// pictures sheet FOLDER FILE.webp [WORLD ...]   joins such pictures, so that worlds can be told apart side by side: as they are, and small and grey
// pictures alike FOLDER             the pairs of worlds on such pictures that could be taken for each other soonest
if (args is ["sheet", var folder, var file, .. var worlds])
{
    Save(ContactSheet.Of(folder, [.. worlds.Select(Number)]), file);
    return 0;
}
if (args is ["alike", var looked])
{
    foreach (var (one, other, distance) in Likeness.Rank(looked).Take(40))
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{one,2} and {other,2}  {distance:0.000}"));
    return 0;
}
bool isWide = args is ["wide", ..];
if (isWide) args = args[1..];
if (args is not [var number, var place, .. var wanted]
    || !int.TryParse(number, NumberStyles.None, CultureInfo.InvariantCulture, out int world) || world is < 1 or > WorldNumbers.Last)
{
    Console.Error.WriteLine("pictures WORLD FILE.webp [ROW] | pictures [wide] WORLD FOLDER [ROW ...] | "
        + "pictures sheet FOLDER FILE.webp [WORLD ...] | pictures alike FOLDER");
    return 2;
}
bool isPortrait = place.EndsWith(".webp");
int[] rows = wanted.Length == 0 && !isPortrait ? Visit.RowsToKnow(world) : [.. wanted.Select(Number)];

// What the player of this machine has done stays as it is.
App.StorageRoot = Directory.CreateTempSubdirectory("pictures").FullName;
if (isWide) Screen.FitInto(1600, 900); // the window opens as large as that
using (var window = Window.Open("pictures", hidden: true))
{
    if (window is null) return 1;
    if (isPortrait && rows.Length == 0) Save(Portrait.Of(world), place);
    else
    {
        var awaited = new Queue<int>(rows.Order());
        Visit.Play(world, visit =>
        {
            if (!awaited.TryPeek(out int row) || visit.Row < row) return;
            awaited.Dequeue();
            Save(visit.Take(), isPortrait ? place : Path.Combine(place, $"{world:00}-{row:0000}.png"));
        });
    }
}
Directory.Delete(App.StorageRoot, recursive: true);
return 0;

static int Number(string word) => int.Parse(word, CultureInfo.InvariantCulture);

static void Save(SKImage picture, string file)
{
    const int quality = 80;
    using var data = picture.Encode(file.EndsWith(".webp") ? SKEncodedImageFormat.Webp : SKEncodedImageFormat.Png, quality);
    File.WriteAllBytes(file, data.ToArray());
}
