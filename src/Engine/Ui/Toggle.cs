namespace Fivelane.Engine;

/// <summary>A switch that a click turns over.</summary>
public sealed class Toggle : Component
{
    [Copied] bool value;

    /// <summary>Shown while the switch is on.</summary>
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
        if (Mark.Exists()) Mark.Enabled = value;
    }
}
