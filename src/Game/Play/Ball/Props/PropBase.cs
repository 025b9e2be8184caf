namespace Fivelane.Game;

public enum PropType { Active, Passive }

public enum PropState { Reste, Using, TriggerEnter, TriggerStay, TriggerExit }

/// <summary>Something that may help the ball for a while: armed, then set off by a hit, then over.</summary>
public abstract class PropBase
{
    public float m_time = 1, m_duration = 1;
    public PropState m_state;

    public abstract PropType GetPropType();
    public abstract string GetName();

    protected virtual void OnRest() { }
    protected virtual void OnUsing() { }
    protected virtual void OnEnterTrigger() { }
    protected virtual void OnStayTrigger() { }
    protected virtual void OnExitTrigger() { }

    /// <summary>Setting it off goes on to staying so at once.</summary>
    public void SwitchPropState(PropState state)
    {
        m_state = state;
        PropManager.RefreshViewForProp(GetName(), state);
        if (state == PropState.TriggerStay) return;
        if (state == PropState.TriggerExit) OnExitTrigger();
        m_time = 0;
        if (state == PropState.Reste) OnRest();
        else if (state == PropState.Using) OnUsing();
        else if (state == PropState.TriggerEnter)
        {
            OnEnterTrigger();
            SwitchPropState(PropState.TriggerStay);
        }
    }

    public void OnUpdate()
    {
        if (m_state != PropState.TriggerStay) return;
        m_time += Time.Delta;
        OnStayTrigger();
        PropManager.RefreshViewForProp(GetName(), m_state);
        if (m_time >= m_duration) SwitchPropState(PropState.TriggerExit);
    }
}
