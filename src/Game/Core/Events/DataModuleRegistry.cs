namespace Fivelane.Game;

/// <summary>All data modules, by name and by class.</summary>
public sealed class DataModuleRegistry : Registry<string, IDataModule>
{
    readonly Dictionary<Type, IDataModule> byClass = [];

    public void Add(IDataModule module)
    {
        Set(module.GetName(), module);
        byClass[module.GetType()] = module;
        module.RegisterEvents(Singleton<EventCenter>.Instance);
    }

    /// <summary>The module, or null when it was not added; one of another class is a mistake of the caller and throws.</summary>
    public T? Get<T>(string name) where T : class, IDataModule => (T?)Get(name);

    /// <summary>The module of this very class, or null when it was not added.</summary>
    public T? Get<T>() where T : class, IDataModule => (T?)byClass.GetValueOrDefault(typeof(T));
}
