namespace Fivelane.Game;

/// <summary>A screen, known by its id (see <see cref="ViewNames"/>).</summary>
public interface IViewModule : INamedHandler
{
    /// <summary>Makes the screen's tree; called before it is first shown, and again when its tree was destroyed.</summary>
    SceneObject CreateView();
    void OnShow();
    void OnHide();
}
