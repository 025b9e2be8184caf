using System.Globalization;
using Fivelane.Pictures;
using SkiaSharp;

// Takes pictures of worlds while they are played. Needs a display.
// pictures WORLD FILE.webp [ROW]    the picture that the menus show, of the row that shows most or of this one. For all worlds:
//                                   for world in $(seq 53); do pictures $world content/pictures/worlds/$world.webp; done
// pictures WORLD FOLDER ROW ROW ...   what a player sees at these rows
if (args is not [var number, var place, .. var wanted] || !int.TryParse(number, NumberStyles.None, CultureInfo.InvariantCulture, out int world) || world is < 1 or > 53)
{
    Console.Error.WriteLine("pictures WORLD FILE.webp [ROW] | pictures WORLD FOLDER ROW ...");
    return 2;
}
int[] rows = [.. wanted.Select(static r => int.Parse(r, CultureInfo.InvariantCulture))];
bool isPortrait = place.EndsWith(".webp");

// What the player of this machine has done stays as it is.
App.StorageRoot = Directory.CreateTempSubdirectory("pictures").FullName;
using (var window = Window.Open("pictures", hidden: true))
{
    if (window is null) return 1;
    var visit = new Visit(world);
    if (isPortrait && rows.Length == 0) Save(Portrait.Of(visit, world), place);
    foreach (int row in rows)
    {
        visit.RollTo(row);
        Save(visit.Take(), isPortrait ? place : Path.Combine(place, $"{world:00}-{row:0000}.png"));
    }
}
Directory.Delete(App.StorageRoot, recursive: true);
return 0;

static void Save(SKImage picture, string file)
{
    const int quality = 80;
    using var data = picture.Encode(file.EndsWith(".webp") ? SKEncodedImageFormat.Webp : SKEncodedImageFormat.Png, quality);
    File.WriteAllBytes(file, data.ToArray());
}
