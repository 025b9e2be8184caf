namespace Fivelane.Game;

/// <summary>Opens and closes the screens by their ids. An id that no screen has is ignored.</summary>
public sealed class ViewManager
{
    public void Open(string id) { }
    public void Close(string id) { }
}
