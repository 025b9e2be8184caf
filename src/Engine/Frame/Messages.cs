using System.Reflection;

namespace Fivelane.Engine;

/// <summary>Calls public operations of components by their names: those that layouts give to buttons, and what answers a click by itself.</summary>
static class Messages
{
    /// <summary>Calls the operation on every component of the object that has it, with the argument if it takes one.</summary>
    public static bool Call(SceneObject target, string operation, object? argument)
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
