namespace Fivelane.Game;

/// <summary>The one object of a class, made when it is first asked for.</summary>
public class Singleton<T> where T : class, new()
{
    static T? instance;

    public static T Instance => instance ??= new T();
}
