namespace Fivelane.Game;

/// <summary>What a touch does to a panel's screen, and whether it goes on to what lies below.</summary>
public enum PanelClickedOperation { PCO_None, PCO_PassTouchEvent, PCO_CloseView, PCO_CloseViewAndPassTouchEvent }

/// <summary>A panel that closes its screen when it is touched, or when anything beside it is.</summary>
public sealed class XTSPanel : Panel
{
    /// <summary>How much larger than the panel the touches reach that it hears of: to the edges of the widest window.</summary>
    const float Reach = 5;

    public PanelClickedOperation m_insidePanelClickedOperation, m_outOfPanelClickedOperation;

    /// <summary>Any touch takes it away.</summary>
    public bool m_isTip;

    string m_viewModuleName = "";

    /// <summary>Told at every opening which screen the panel belongs to.</summary>
    public void setViewModuleName(string name) => m_viewModuleName = name;

    /// <summary>The present touch ends here.</summary>
    public bool isInterruptTouchEvent() => Operation is PanelClickedOperation.PCO_None or PanelClickedOperation.PCO_CloseView;

    public void OnClick()
    {
        if (Operation is PanelClickedOperation.PCO_CloseView or PanelClickedOperation.PCO_CloseViewAndPassTouchEvent)
            Views.Close(m_viewModuleName);
    }

    protected override void OnStart()
    {
        base.OnStart();
        if (m_isTip)
            (m_insidePanelClickedOperation, m_outOfPanelClickedOperation) =
                (PanelClickedOperation.PCO_CloseView, PanelClickedOperation.PCO_CloseViewAndPassTouchEvent);
        var box = GetComponent<BoxCollider>() ?? Object.AddComponent<BoxCollider>();
        box.Size = new Vector3(ViewSize * Reach, 0);
    }

    PanelClickedOperation Operation => IsTouched ? m_insidePanelClickedOperation : m_outOfPanelClickedOperation;

    bool IsTouched
    {
        get
        {
            if (DrawnBounds is not { } drawn) return false;
            var camera = UiCamera.Main!.Camera;
            Vector3 low = camera.WorldToScreen(drawn.Min), high = camera.WorldToScreen(drawn.Max);
            var at = Input.PointerPosition;
            return at.X >= low.X && at.Y >= low.Y && at.X <= high.X && at.Y <= high.Y;
        }
    }
}
