namespace Fivelane.Engine;

/// <summary>Keeps an exception in one callback from ending the frame: it is logged with its trace instead.</summary>
public static class Guard
{
    public static void Run(Component component, Action<Component> callback)
    {
        try { callback(component); }
        catch (Exception e) { Report(e, component); }
    }

    public static void Run(Action? callback)
    {
        try { callback?.Invoke(); }
        catch (Exception e) { Report(e, null); }
    }

    public static void Report(Exception e, EngineObject? context) =>
        EngineLog.Error($"{(context is null ? "" : context.GetType().Name + " on \"" + context.Name + "\": ")}{e}");
}
