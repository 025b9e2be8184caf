namespace Fivelane.Game;

/// <summary>The data behind the screens, asked for by its class.</summary>
public static class Modules
{
    public static T Get<T>() where T : class, IDataModule => Find<T>() ?? throw new InvalidOperationException($"There is no {typeof(T).Name}");

    /// <summary>The module, or null while the game hasn't come as far as to add it.</summary>
    public static T? Find<T>() where T : class, IDataModule => Singleton<DataModuleRegistry>.Instance.Get<T>();
}
