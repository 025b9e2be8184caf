namespace Fivelane.Game;

/// <summary>Writes on its label how long the sale of fragments still lasts, and tells everybody when it is over.</summary>
public sealed class RoleFragTimeMono : Component
{
    protected override void OnStart() => TweenTime.Run(Object, Modules.Get<RoleFragCollectDataModule>().Sale,
        static () => EventCenter.Send(LocalMessageType.CC_ROLE_FRAG_TIME_OVER));
}
