namespace Fivelane.Game;

/// <summary>What most data modules share: their id and the events they listen to.</summary>
public abstract class DataModule(string id, params LocalMessageType[] events) : IDataModule
{
    public string GetName() => id;

    public void RegisterEvents(EventCenter center)
    {
        foreach (var e in events) center.AddListener(e, this);
    }

    public virtual void HandleEvent(UiEvent e) { }
}
