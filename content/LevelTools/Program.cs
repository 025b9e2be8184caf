using Fivelane.Levels;

switch (args)
{
    case ["phrases", .. var names]:
        PhraseIndex.Write([.. names]);
        return 0;
    case ["compose", .. var worlds]:
        LevelWorld[] made = [.. Plans(worlds).Select(ComposeCommand.Run)];
        return made.Sum(world => PlayCommand.Run(world));
    case ["draft", var world, .. var title]:
        Console.Write(Draft.Plan(LevelWorld.Of(int.Parse(world)), string.Join(' ', title)));
        return 0;
    case ["check", var file, var world]: return CheckCommand.Run(file, LevelWorld.Of(int.Parse(world)));
    case ["view", var world, .. var rows]:
        ViewCommand.Run(Plans([world]).First(), [.. rows.Select(int.Parse)]);
        return 0;
    case ["play", var world, .. var rows]: return PlayCommand.Run(LevelWorld.Of(int.Parse(world)), [.. rows.Select(int.Parse)]);
    default:
        Console.WriteLine("""
            levels compose [WORLD ...]            makes levels from their plans, judges them, writes and draws them
            levels draft WORLD TITLE              prints a first plan for a world
            levels check FILE WORLD               judges a level text
            levels view WORLD ROW ...             draws what the player sees at some rows
            levels play WORLD [ROW ...]           plays a world in the real game, as it was last built, and photographs it at some rows
            levels phrases [NAME or FAMILY ...]   tries out phrases and draws them; without names it writes their index
            """);
        return 1;
}

static IEnumerable<string> Plans(string[] numbers)
{
    var wanted = numbers.Select(int.Parse).ToHashSet();
    return Directory.GetFiles(LevelFolders.Worlds, "world*.plan").Order()
        .Where(f => wanted.Count == 0 || wanted.Contains(int.Parse(Path.GetFileNameWithoutExtension(f)[5..])));
}
