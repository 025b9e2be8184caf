namespace Fivelane.Game;

/// <summary>Opens and closes the screens by their ids.</summary>
public sealed class ViewManager
{
    /// <summary>An id that no screen has is ignored.</summary>
    public void Close(string id) { }
}
