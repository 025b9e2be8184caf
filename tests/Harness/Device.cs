using System.Reflection;

namespace Fivelane.Tests;

/// <summary>
/// A device that the game is started on, as often as a test likes: each start begins with fresh static state and finds what the
/// one before it stored. The body is a static lambda; only plain values (numbers, texts, arrays of them) go in and out.
/// <code>
/// using var device = new Device();
/// device.Start(static game => { game.OpenWorld(1); game.Run(seconds: 5); Prefs.SetInt("a", 1); });
/// device.Start(static game => Assert.Equal(1, Prefs.GetInt("a")));
/// </code>
/// </summary>
public sealed class Device : IDisposable
{
    const int StartsKept = 10;
    static int starts;

    readonly TempFolder storage = new();
    long ticks = new ManualTime().UtcNow.Ticks;

    /// <summary>Where the starts keep preferences and downloads.</summary>
    public string Folder => storage.Path;

    /// <summary>Another device with all that is stored on this one.</summary>
    public Device Copy()
    {
        var copy = new Device { ticks = ticks };
        foreach (string file in Directory.GetFiles(Folder, "*", SearchOption.AllDirectories))
        {
            string place = Path.Combine(copy.Folder, Path.GetRelativePath(Folder, file));
            Directory.CreateDirectory(Path.GetDirectoryName(place)!);
            File.Copy(file, place);
        }
        return copy;
    }

    /// <summary>Plays, then quits as a player would.</summary>
    public void Start(Action<TestGame> body) => Run(body, null, quits: true);
    public void Start<TIn>(TIn value, Action<TestGame, TIn> body) => Run(body, value, quits: true);
    public TOut Start<TOut>(Func<TestGame, TOut> body) => (TOut)Run(body, null, quits: true)!;
    public TOut Start<TIn, TOut>(TIn value, Func<TestGame, TIn, TOut> body) => (TOut)Run(body, value, quits: true)!;

    /// <summary>Plays, then ends without a word, as when the system kills the game.</summary>
    public void StartAndCrash(Action<TestGame> body) => Run(body, null, quits: false);
    public void StartAndCrash<TIn>(TIn value, Action<TestGame, TIn> body) => Run(body, value, quits: false);

    /// <summary>Time that passes between two starts.</summary>
    public void Wait(TimeSpan time) => ticks += time.Ticks;

    /// <summary>One start on a new device.</summary>
    public static void Once(Action<TestGame> body)
    {
        using var device = new Device();
        device.Start(body);
    }

    public static void Once<TIn>(TIn value, Action<TestGame, TIn> body)
    {
        using var device = new Device();
        device.Start(value, body);
    }

    public void Dispose() => storage.Dispose();

    object? Run(Delegate body, object? value, bool quits)
    {
        if (body.Target is { } closure
            && closure.GetType().GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic).Length > 0)
            throw new ArgumentException("The body must be a static lambda: what it captures belongs to another start");
        var context = new FreshContext();
        try
        {
            var start = context.Tests.GetType(typeof(FreshStart).FullName!)!.GetMethod(nameof(FreshStart.Run))!;
            object?[] arguments = [body.Method.MetadataToken, storage.Path, ticks, quits, value];
            object? result = start.Invoke(null, BindingFlags.DoNotWrapExceptions, null, arguments, null);
            ticks = (long)arguments[2]!;
            return result;
        }
        finally
        {
            context.Unload();
            // what a start leaves behind goes in one collection, but nothing asks for it while there is memory
            if (++starts % StartsKept == 0) GC.Collect();
        }
    }
}

/// <summary>The far side of <see cref="Device"/>: runs inside the fresh context.</summary>
static class FreshStart
{
    public static object? Run(int method, string storage, ref long ticks, bool quits, object? value)
    {
        var time = new ManualTime(new DateTime(ticks, DateTimeKind.Utc));
        Time.Source = time;
        App.StorageRoot = storage;
        var game = new TestGame(time);
        var body = (MethodInfo)typeof(FreshStart).Module.ResolveMethod(method)!;
        object? target = body.IsStatic ? null : Activator.CreateInstance(body.DeclaringType!, nonPublic: true);
        object? result = body.Invoke(target, BindingFlags.DoNotWrapExceptions, null, body.GetParameters().Length == 1 ? [game] : [game, value], null);
        if (quits) App.RunQuit();
        game.FailOnErrors();
        ticks = time.UtcNow.Ticks;
        if (result is not null && result.GetType().IsCollectible) throw new ArgumentException("Only plain values may leave a start");
        return result;
    }
}
