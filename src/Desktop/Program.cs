using Fivelane.Desktop;

if (CommandLine.Read(args) is not { } options) return 2;
using var window = Window.Open(App.ProductName);
if (window is null) return 1;
AudioOutput.Open();
if (options.TestPath) TestPath.Build();
else GameProgram.Start(options);
window.Run();
AudioOutput.Close();
return 0;
