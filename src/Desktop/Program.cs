using Fivelane.Desktop;

if (CommandLine.Read(args) is not { } options) return 2;
string picture = Path.Combine(Assets.Package.Folder, "Icon/fivelane.png");
var wakeCall = new WakeCall(Environment.ProcessPath!, App.StorageRoot, options.Server);
if (options.Reminds)
{
    await ReminderCall.Run(wakeCall, ReminderCall.NoticeOfSystem(wakeCall, picture));
    return 0;
}
using var storage = StorageLock.Take(App.StorageRoot, $"{options.World ?? options.Page}");
if (storage is null)
{
    Console.Error.WriteLine($"{App.ProductName} is running already. \"--data FOLDER\" starts it with data of its own.");
    return 3;
}
using var window = Window.OpenForPlayer(App.ProductName, picture, options.Size);
if (window is null) return 1;
window.IsCalled = () => storage.NextWish() is { } wish && SecondStart.Hear(wish);
AudioOutput.Open();
ReminderPermission.Service = new SystemReminders(App.StorageRoot, wakeCall.FindWaker());
if (options.TestPath) TestPath.Build();
else GameProgram.Start(options);
window.Run();
App.EndWithin(TimeSpan.FromSeconds(2));
AudioOutput.Close();
return 0;
