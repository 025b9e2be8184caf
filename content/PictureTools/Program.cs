using System.Globalization;
using Fivelane.Pictures;

// Takes the picture of a world that the menus show. Needs a display. For all worlds:
// for world in $(seq 53); do pictures $world content/pictures/worlds/$world.webp; done
if (args is not [var number, var file] || !int.TryParse(number, NumberStyles.None, CultureInfo.InvariantCulture, out int world) || world is < 1 or > 53)
{
    Console.Error.WriteLine("pictures WORLD FILE   plays into the world and writes its picture");
    return 2;
}

// What the player of this machine has done stays as it is.
App.StorageRoot = Directory.CreateTempSubdirectory("pictures").FullName;
using (var window = Window.Open("pictures", hidden: true))
{
    if (window is null) return 1;
    File.WriteAllBytes(file, new Photographer().Visit(world));
}
Directory.Delete(App.StorageRoot, recursive: true);
return 0;
