namespace Fivelane.Game;

/// <summary>All data modules by name.</summary>
public sealed class DataModuleRegistry : Registry<string, IDataModule>
{
    public void Add(IDataModule module)
    {
        Set(module.GetName(), module);
        module.RegisterEvents(Singleton<EventCenter>.Instance);
    }

    /// <summary>The module, or null when it was not added; one of another class is a mistake of the caller and throws.</summary>
    public T? Get<T>(string name) where T : class, IDataModule => (T?)Get(name);
}
