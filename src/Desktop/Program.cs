using Fivelane.Desktop;

if (args.Any(static a => a is "-h" or "--help"))
{
    Notice.Say(CommandLine.Usage);
    return 0;
}
if (CommandLine.Read(args) is not { } options) return 2;
string package = Assets.Package.Folder, picture = Path.Combine(package, "Icon/fivelane.png");
var wakeCall = new WakeCall(Environment.ProcessPath!, App.StorageRoot, options.Server);
if (options.Reminds)
{
    await ReminderCall.Run(wakeCall, ReminderCall.NoticeOfSystem(wakeCall, picture));
    return 0;
}
if (!Directory.Exists(Path.Combine(package, "Prefab"))) // all screens lie in it
{
    Notice.Complain($"The game's pictures, worlds and texts are not in {package}. The program only runs beside the files that came with it.");
    return 1;
}
using var storage = StorageLock.Take(App.StorageRoot, $"{options.World ?? options.Page}", out bool isHeard);
if (storage is null)
{
    if (isHeard) return 0; // the game that runs already comes to the front
    Notice.Complain($"{App.ProductName} is running already. \"--data FOLDER\" starts it with data of its own.");
    return 3;
}
var log = EngineLog.Written;
EngineLog.Written = line =>
{
    if (line.Level == LogLevel.Error) Notice.Complain(line.Text);
    else log?.Invoke(line);
};
using var window = Window.OpenForPlayer(App.ProductName, picture, options.Size);
EngineLog.Written = log;
if (window is null) return 1;
window.IsCalled = () => storage.NextWish() is { } wish && SecondStart.Hear(wish);
window.IsStill = static () => GameHud.IsHalted;
AudioOutput.Open();
ReminderPermission.Service = new SystemReminders(App.StorageRoot, wakeCall.FindWaker());
if (options.TestPath) TestPath.Build();
else GameProgram.Start(options);
window.Run();
App.EndWithin(TimeSpan.FromSeconds(2));
AudioOutput.Close();
return 0;
