using Fivelane.Levels;

if (args is not ["check", var file, var world])
{
    Console.WriteLine("levels check FILE WORLD    looks for mistakes in a level text");
    return 1;
}
var faults = new List<LevelFault>();
var level = LevelReader.Read(File.ReadAllText(file), faults);
if (faults.Count == 0) LevelChecks.Check(level, LevelWorld.Of(int.Parse(world)), faults);
foreach (var (line, message) in faults) Console.WriteLine($"{file}({line}): {message}");
return faults.Count;
