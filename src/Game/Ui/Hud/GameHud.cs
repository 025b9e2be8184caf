namespace Fivelane.Game;

/// <summary>What is shown over a run.</summary>
public sealed partial class GameHud
{
    /// <summary>Icons that fly in when a reward is taken: 0 crown, 1 ball, 2 shield.</summary>
    public static readonly Dictionary<int, SceneObject> MoveIcons = [];
}
