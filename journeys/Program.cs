using Fivelane.Journeys;

// Plays the game as a person does: in its real window, with the display's mouse or keyboard, seeing only what a player sees.
// journeys FOLDER [NAME ...]   makes all journeys, or some, by mouse and by keys, and puts pictures of them into the folder
// journeys gallery FOLDER MOCK-UPS [SCREEN ...] [LANGUAGE ...] [1600x900]
//                              lays pictures of all screens, or of some by their ids, beside their mock-ups, as windows of any size show them
switch (args)
{
    case ["sit", var name, var number, var hand, var folder, var server]:
        return Sitting.Take(Journeys.Named(name), int.Parse(number), hand, folder, server);
    case ["serve", var address, var file]:
        return MortalServer.Serve(address, file);
    case ["gallery", var folder, var mockups, .. var screens]:
        return Gallery.Take(folder, mockups, screens);
    case [var folder, .. var names] when !folder.StartsWith('-') && names.All(n => Journeys.All.Any(j => j.Name == n)):
        return Sitting.TakeAll(Journeys.All.Where(j => names.Length == 0 || names.Contains(j.Name)), folder) ? 0 : 1;
    default:
        Console.Error.WriteLine("journeys gallery FOLDER MOCK-UPS [SCREEN ...] [LANGUAGE ...] [1600x900]");
        Console.Error.WriteLine($"journeys FOLDER [{string.Join(" | ", Journeys.All.Select(j => j.Name))} ...]");
        Console.Error.WriteLine("All journeys take a quarter of an hour on eight cores, most of them less than a minute.");
        return 2;
}
