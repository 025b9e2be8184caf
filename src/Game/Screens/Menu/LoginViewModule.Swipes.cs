namespace Fivelane.Game;

// Turning pages by finger, wheel and arrow keys.
public sealed partial class LoginViewModule
{
    const float Seconds = 0.3f;

    /// <summary>Canvas units that are enough to turn a page, fewer for a quick finger, and what the strip gives beyond its ends.</summary>
    const float FarEnough = 150, QuickEnough = 30, Resistance = 0.3f;

    /// <summary>Canvas units a second that make a quick finger.</summary>
    const float QuickSpeed = 500;

    const float WheelPause = 0.15f;

    float dragged, speed, wheel, wheelRest;

    bool MayTurn => SelectedKey > 0 ? GetSelectType == SelectType.DefaultIn : home!.currentTab == HomeTab.Home;

    /// <summary>Once a frame, while the menu is ready.</summary>
    public void TurnPagesByKeys()
    {
        speed *= MathF.Exp(-8 * Time.UnscaledDelta); // a finger that rests before it lets go is not quick
        bool hears = HasPlayer && MayTurn;
        UiInput.SideArrows = !hears ? SideArrows.MoveFocus : SelectedKey == 0 ? SideArrows.MoveFocusFirst : SideArrows.TurnPages;
        if (!hears) return;
        wheelRest -= Time.UnscaledDelta;
        wheel = wheelRest > 0 ? 0 : wheel + Input.Wheel;
        if (HasPressed(Key.Right) || wheel <= -1) Turn(1);
        else if (HasPressed(Key.Left) || wheel >= 1) Turn(-1);

        static bool HasPressed(Key key) => Input.WentDown(key) && !UiInput.ArrowIsUsed;
    }

    void Turn(int way)
    {
        (wheel, wheelRest) = (0, WheelPause);
        if (way < 0) FocusPreviousKey(Seconds);
        else if (SelectedKey < nodes.Count) FocusNextKey(Seconds);
        else WorldMapModel!.OnClickRightButton();
    }

    /// <summary>Everything that moves along can be taken hold of, buttons too.</summary>
    void BindSwipes()
    {
        var ofHome = ui.m_logoForMove.GetComponentsBelow<BoxCollider>(includeInactive: true).Select(c => c.Object);
        BindSwipes([ui.SwipeArea, ui.LevelButton.Object, .. ofHome]);
    }

    void BindSwipes(SceneObject[] grips)
    {
        foreach (var grip in grips)
        {
            var slots = EventSlots.Get(grip);
            slots.Drag = (_, way) => Drag(way.X);
            slots.DragEnd = _ => LetGo();
        }
    }

    void Drag(float way)
    {
        if (!MayTurn) return;
        ui.Move.Enabled = false;
        dragged += way;
        if (Time.UnscaledDelta > 0) speed += (way / Time.UnscaledDelta - speed) * 0.5f;
        bool isBeyond = SelectedKey == 0 && dragged > 0 || SelectedKey == nodes.Count && dragged < 0;
        ui.Move.Transform.LocalPosition = new Vector3(dragged * (isBeyond ? Resistance : 1), 0, 0) - PlaceOf(SelectedKey);
        home!.SetVisible(SelectedKey < 2);
    }

    void LetGo()
    {
        bool isQuick = MathF.Abs(speed) > QuickSpeed && MathF.Abs(dragged) > QuickEnough && speed * dragged > 0;
        int way = !MayTurn ? 0 : isQuick || MathF.Abs(dragged) > FarEnough ? -MathF.Sign(dragged) : 0; // another page may have opened meanwhile
        (dragged, speed) = (0, 0);
        if (way > 0 && SelectedKey > 0) WorldMapModel!.SwipeForward();
        else Focus(Math.Max(0, SelectedKey + way), true, Seconds);
    }
}
