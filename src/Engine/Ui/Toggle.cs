namespace Fivelane.Engine;

/// <summary>A switch that a click turns over.</summary>
public sealed class Toggle : Component
{
    [Copied] bool value;

    /// <summary>Shown while the switch is on; what lies first in it when it is not set.</summary>
    public Widget? Mark;

    public bool Value
    {
        get => value;
        set
        {
            this.value = value;
            Show();
        }
    }

    public void OnClick() => Value = !value;

    protected internal override void OnEnable() => Show();

    void Show()
    {
        if (!Mark.Exists() && ObjectOrNull is not null && Transform.Children is [var first, ..]) Mark = first.Object.GetComponent<Widget>();
        if (!Mark.Exists() || Mark.Enabled == value) return;
        Mark.Enabled = value;
        Mark.SayAnew();
    }
}
