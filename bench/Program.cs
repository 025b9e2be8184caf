using System.Globalization;
using Fivelane.Bench;

// What a frame of the engine costs beside the bare submission of the same meshes. Both run by turns, so that a busy machine
// disturbs them alike: dotnet run -c Release --project bench
const int Rounds = 40, FramesInRound = 25, WarmUp = 8;

Screen.VerticalSync = 0;
using var window = Window.Open("Fivelane benchmark");
if (window is null) return 1;

var scene = new PooledScene();
scene.ShowFrame();
var bare = new BareLoop(Graphics.Device);
var engine = new Measure("engine", scene.ShowFrame);
var loop = new Measure("bare loop", bare.ShowFrame);
for (int round = -WarmUp; round < Rounds; round++)
{
    engine.Run(FramesInRound, counts: round >= 0);
    loop.Run(FramesInRound, counts: round >= 0);
}

Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{scene.Objects} objects, {scene.Nodes} nodes, {scene.CountVisible()} meshes in sight, {bare.Runs} draw calls"));
Console.WriteLine($"{"",-10}{"ms a frame",12}{"CPU ms",10}{"main thread",14}{"bytes",8}");
Console.WriteLine(engine);
Console.WriteLine(loop);
Console.WriteLine(string.Create(CultureInfo.InvariantCulture,
    $"{"ratio",-10}{engine.Time / loop.Time,12:0.00}{engine.Processor / loop.Processor,10:0.00}{engine.Thread / loop.Thread,14:0.00}   (goal 1.25 at most, 0 bytes)"));
return 0;
