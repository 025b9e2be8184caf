namespace Fivelane.Game;

/// <summary>What helps the ball in this run: one prop for each name.</summary>
public sealed class PropManager
{
    readonly Dictionary<string, PropBase> m_propBases = [];

    /// <summary>Takes the place of a prop of the same name.</summary>
    public T AddProp<T>(float duration) where T : PropBase, new()
    {
        var prop = new T { m_duration = duration };
        m_propBases[prop.GetName()] = prop;
        return prop;
    }

    public T? GetProp<T>() where T : PropBase, new() => (T?)GetProp(new T().GetName());
    public PropBase? GetProp(string name) => m_propBases.GetValueOrDefault(name);

    public void RemoveProp(string name) => m_propBases.Remove(name);
    public void RemoveProps() => m_propBases.Clear();

    /// <summary>Armed, or set off already.</summary>
    public bool IsUsing(string name) => GetProp(name)?.m_state is PropState.Using or PropState.TriggerEnter or PropState.TriggerStay;
    public bool IsTrigger(string name) => GetProp(name)?.m_state is PropState.TriggerEnter or PropState.TriggerStay;

    public void SwitchPropState(string name, PropState state) => GetProp(name)?.SwitchPropState(state);

    public void OnUpdate()
    {
        foreach (var prop in m_propBases.Values) prop.OnUpdate();
    }

    /// <summary>The ball's role shows the state.</summary>
    public static void RefreshViewForProp(string name, PropState state) => GameManager.HandleProp(name, state);
}
