using System.Threading.Tasks;

namespace Fivelane.Journeys;

/// <summary>
/// Photographs the screens of the running game as different players see them, in languages that differ most, and lays them beside their mock-ups.
/// </summary>
static class Gallery
{
    /// <summary>As many games as a machine draws beside each other without waiting.</summary>
    const int AtOnce = 4;

    /// <summary>A screen that closes may open another one.</summary>
    const int MostInTurn = 3;

    /// <summary>German is long, Arabic runs to the left, Japanese needs other fonts.</summary>
    static readonly SystemLanguage[] usual = [SystemLanguage.English, SystemLanguage.German, SystemLanguage.Arabic, SystemLanguage.Japanese];

    static ViewManager Views => Singleton<ViewManager>.Instance;
    static IEnumerable<string> Open => Views.Keys.Where(Views.IsOpen);

    /// <param name="wanted">ids of screens and names of languages, all without any, and the window's size</param>
    public static int Take(string folder, string mockups, string[] wanted)
    {
        string window = Array.Find(wanted, static w => SizeIn(w) is not null) ?? "540x960";
        wanted = Array.FindAll(wanted, static w => SizeIn(w) is null);
        var languages = wanted.Where(IsLanguage).Select(Enum.Parse<SystemLanguage>).ToArray();
        if (languages.Length == 0) languages = usual;
        string[] screens = [.. wanted.Where(static w => !IsLanguage(w))];
        var photos = Array.FindAll(Photos.All, p => screens.Length == 0 || screens.Contains(p.Screen));
        var visits = (from place in photos.Select(static p => p.Place).Distinct()
                      from guest in Enum.GetValues<Guest>()
                      from language in languages
                      select (
                          Name: string.Join(' ', [place.ToString(), guest.ToString(), language.ToString(), window, .. screens]),
                          Folder: FolderOf(place, guest, language))).ToArray();
        bool[] complete = new bool[visits.Length];
        Parallel.For(0, visits.Length, new ParallelOptions { MaxDegreeOfParallelism = AtOnce },
            i => complete[i] = Sitting.TakeAll(Visit(visits[i].Name), Sitting.Hands[0], visits[i].Folder));
        foreach (var photo in photos)
            Sheet.Lay(
                Path.Combine(folder, photo.Name + ".png"),
                Path.Combine(mockups, photo.Mockup + ".png"),
                photo.Only, languages,
                (guest, language) => Find(FolderOf(photo.Place, guest, language), $"*-{photo.Name}.png"));
        return complete.All(static c => c) ? 0 : 1;

        string FolderOf(Place place, Guest guest, SystemLanguage language) => Path.Combine(folder, "single", $"{place}-{guest}-{language}");
        static string? Find(string place, string name) => Directory.EnumerateFiles(place, name, SearchOption.AllDirectories).FirstOrDefault();
        static bool IsLanguage(string word) => Enum.TryParse<SystemLanguage>(word, out _);
    }

    static (int Width, int Height)? SizeIn(string word) =>
        word.Split('x') is [var width, var height] && int.TryParse(width, out int across) && int.TryParse(height, out int up) ? (across, up) : null;

    /// <summary>
    /// The journey that takes the photos of one place, for one guest in one language. Its name says all of that, since each has a process of its own.
    /// </summary>
    public static Journey Visit(string name)
    {
        string[] words = name.Split(' ');
        var (place, guest) = (Enum.Parse<Place>(words[0]), Enum.Parse<Guest>(words[1]));
        var photos = Photos.All.Where(p => p.Place == place && (p.Only ?? guest) == guest && (words.Length == 4 || words.Contains(p.Screen)));
        return new Journey(name, p =>
        {
            if (place == Place.Launch) NameForgotten();
            if (guest == Guest.Owner) Owner.BeGiven();
            Photos.Arrive(p, place);
            foreach (var photo in photos) Take(p, place, photo);
        })
        {
            Language = Enum.Parse<SystemLanguage>(words[2]), Window = SizeIn(words[3])!.Value, HasServer = guest == Guest.Owner, Shop = "trial", Others = Rivals.Join,
        };
    }

    static void NameForgotten()
    {
        foreach (string screen in Views.Keys.Except(Photos.All.Select(static p => p.Screen))) Console.WriteLine($"Nobody takes a photo of {screen}");
    }

    static void Take(Player p, Place place, Photo photo)
    {
        Desk.MoveMouse(0, 0); // what lies under it is brighter
        CloseOthers(place, photo.Screen);
        try
        {
            if (photo.Open is { } open) open(p);
            else if (!Views.IsOpen(photo.Screen)) Views.Open(photo.Screen);
            p.Wait(photo.After);
            if (!Views.IsOpen(photo.Screen)) throw new LostException("it closed by itself");
            if (!Views.IsInFront(photo.Screen)) CloseOthers(place, photo.Screen); // it may have brought another one along
            p.Wait(0.1);
            p.Look(photo.Name);
        }
        catch (LostException lost) { Console.WriteLine($"No photo of {photo.Name}: {lost.Message}"); }
        CloseOthers(place);
        if (place == Place.Menu) Photos.GoHome();
        p.Wait(0.5);
    }

    static void CloseOthers(Place place, string screen = "")
    {
        for (int i = 0; i < MostInTurn && Open.Except([.. Photos.ScreensOf(place), screen]).ToArray() is { Length: > 0 } more; i++)
            foreach (string other in more) Views.Close(other);
    }
}
