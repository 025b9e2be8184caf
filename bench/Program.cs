using Fivelane.Bench;

// What a frame costs beside the bare submission of the same meshes. Both run by turns, so that a busy machine disturbs them alike.
// dotnet run -c Release --project bench              a scene of the engine with thousands of parked objects
// dotnet run -c Release --project bench -- WORLD     the real game while the pilot plays a world
// dotnet run -c Release --project bench -- home      the home page, in whatever season it is
// dotnet run -c Release --project bench -- roles     what the ball costs in each role, or "roles EyeBall ..." in some
// dotnet run -c Release --project bench -- face WORLD     what the world's landmarks, horizon and air cost
// dotnet run -c Release --project bench -- server PLAYERS    what the server carries, a million players unless told
const int Rounds = 40, FramesInRound = 25, WarmUp = 8;

if (args is ["server", .. var load]) return await ServerLoad.Run(load);
Screen.VerticalSync = 0;
using var window = Window.Open("Fivelane benchmark");
if (window is null) return 1;
if (args is ["roles", .. var names])
{
    RoleStand.Compare(world: 1, names.Length > 0 ? [.. names.Select(Enum.Parse<Fivelane.Game.RoleKind>)] : Enum.GetValues<Fivelane.Game.RoleKind>());
    return 0;
}
if (args is ["face", var faced])
{
    FaceStand.Compare(int.Parse(faced));
    return 0;
}
if (args is ["home"])
{
    HomePage.Watch();
    return 0;
}
if (args is [var world])
{
    WorldRun.Play(int.Parse(world));
    return 0;
}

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

Console.WriteLine($"{scene.Objects} objects, {scene.Nodes} nodes, {scene.CountVisible()} meshes in sight, {bare.Runs} draw calls");
Measure.Compare(engine, loop);
return 0;
