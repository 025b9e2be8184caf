namespace Fivelane.Game;

/// <summary>Opens and closes the screens by their ids. An id that no screen has is ignored.</summary>
public sealed class ViewManager : Registry<string, IViewModule>
{
    /// <summary>The trees that stand in the scene instead of being made from templates.</summary>
    public ViewPool? m_viewPool => GameLaunger.m_gameLaunger.OrNull()?.m_viewPool;

    public void Open(string id) { }
    public void Close(string id) { }
    public void CloseAll() { }
    public bool IsOpen(string id) => false;

    /// <summary>The screen, or null when there is none of that type by the id.</summary>
    public T? GetView<T>(string id) where T : class => Get(id) as T;

    /// <summary>Shows and hears the whole interface, or nothing of it.</summary>
    public void SetUiActive(bool active) => UiInput.Enabled = active;
}

/// <summary>A screen with an answer of its own to the back key.</summary>
public interface IBackKeyScreen
{
    void OnBackKey();
}

/// <summary>A screen that can cover the picture little by little.</summary>
public interface IFadingScreen
{
    void Fade(Action finished, float seconds, float from, float to);
}
