using System.Reflection;

namespace Fivelane.Engine;

/// <summary>
/// Calls a public operation of some component by the names of object and operation, between two frames. Answers of the
/// platform arrive this way.
/// </summary>
public static class Messages
{
    static readonly Queue<(string Target, string Operation, string? Text)> waiting = new();

    public static void Send(string target, string operation, string? text = null) => waiting.Enqueue((target, operation, text));

    internal static void Deliver()
    {
        for (int n = waiting.Count; n > 0; n--)
        {
            var (target, operation, text) = waiting.Dequeue();
            var found = Scene.Find(target);
            if (found == null) EngineLog.Warning($"No object \"{target}\" for the message \"{operation}\"");
            else if (!Call(found, operation, text)) EngineLog.Warning($"\"{target}\" has no operation \"{operation}\"");
        }
    }

    /// <summary>Calls the operation on every component of the object that has it, with the argument if it takes one.</summary>
    internal static bool Call(SceneObject target, string operation, object? argument)
    {
        bool any = false;
        foreach (var c in target.Components.ToArray())
        {
            if (c.IsDestroyed || Find(c.GetType(), operation) is not { } method) continue;
            any = true;
            object?[] arguments = method.GetParameters().Length == 0 ? [] : [argument];
            try { method.Invoke(c, arguments); }
            catch (TargetInvocationException e) { Guard.Report(e.InnerException!, c); }
            catch (ArgumentException e) { Guard.Report(e, c); }
        }
        return any;
    }

    /// <summary>Overloads that want more than one argument are not meant.</summary>
    static MethodInfo? Find(Type type, string operation)
    {
        foreach (var method in type.GetMethods(BindingFlags.Instance | BindingFlags.Public))
            if (method.Name == operation && method.GetParameters().Length < 2) return method;
        return null;
    }
}
