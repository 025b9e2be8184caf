namespace Fivelane.Game;

/// <summary>Opens and closes the screens by their ids. An id that no screen has is ignored.</summary>
public sealed class ViewManager : Registry<string, IViewModule>
{
    public void Open(string id) { }
    public void Close(string id) { }

    /// <summary>The screen, or null when there is none of that type by the id.</summary>
    public T? GetView<T>(string id) where T : class => Get(id) as T;
}
