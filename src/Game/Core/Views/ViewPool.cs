namespace Fivelane.Game;

/// <summary>Holds the screens that stand in the scene instead of being made from templates, and the worlds of the map.</summary>
public sealed class ViewPool : Component
{
    public SceneObject? m_login, m_logoForMove, m_tab, m_selectLevelForMove, m_selectLevelForDontMove, m_reslutUI, m_reslutForMove,
        m_chargeForMove, m_prompt, m_topView, m_Turorial, m_pastLevel, m_loadingView, m_mainView, m_processView, m_Dialog, m_dialogYes,
        m_UnlockView, m_Dialog_RedeemViewModule, m_LevelListViewModule, m_ResultNormalViewModule, m_ResultCountDownViewModule;

    public List<WorldNode> m_worlds = [];
}
