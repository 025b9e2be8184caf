using Fivelane.Desktop;

if (CommandLine.Read(args) is not { } options) return 2;
using var storage = StorageLock.Take(App.StorageRoot);
if (storage is null)
{
    Console.Error.WriteLine($"{App.ProductName} is running already. \"--data FOLDER\" starts it with data of its own.");
    return 3;
}
using var window = Window.Open(App.ProductName, icon: Path.Combine(Assets.Package.Folder, "Icon/fivelane.png"));
if (window is null) return 1;
window.IsCalled = storage.WasCalled;
AudioOutput.Open();
if (options.TestPath) TestPath.Build();
else GameProgram.Start(options);
window.Run();
AudioOutput.Close();
return 0;
