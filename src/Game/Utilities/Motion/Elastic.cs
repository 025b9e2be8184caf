namespace Fivelane.Game;

/// <summary>
/// A value that chases its target a little further at every update and comes to rest exactly on it, once it is within the
/// margin.
/// </summary>
public partial class Elastic
{
    protected const float DefaultTension = 1, DefaultMargin = 0.001f;

    float initialValue, margin;

    public Elastic(float tension = DefaultTension, float initial = 0, float friction = 0, float margin = DefaultMargin) =>
        Init(tension, initial, friction, margin);

    protected Tension Pull { get; set; }

    /// <summary>Written directly it starts no movement: use <see cref="SetTarget"/>.</summary>
    public float TargetValue { get; set; }
    public float SmoothValue { get; set; }

    /// <summary>At rest on its target; updates do nothing.</summary>
    public bool IsSettled { get; set; }
    public bool IsMoving => !IsSettled;

    /// <summary>At rest on its first value, and not sent anywhere since.</summary>
    public bool IsAtInitial { get; set; }
    public bool IsNotAtInitial => !IsAtInitial;

    /// <summary>Starts a movement; the target it already has changes nothing.</summary>
    public void SetTarget(float v)
    {
        if (MathUtils.ApproxEqual(v, TargetValue)) return;
        TargetValue = v;
        IsSettled = IsAtInitial = false;
        Pull.RestartFriction();
    }

    /// <summary>Goes there without a movement.</summary>
    public void SetImmediate(float v)
    {
        TargetValue = v;
        SnapToTarget();
    }

    public void SetTargetAndUpdate(float v)
    {
        SetTarget(v);
        Update();
    }

    /// <summary>One step, once a frame.</summary>
    public void Update()
    {
        if (IsSettled) return;
        if (MathUtils.Distance(TargetValue, SmoothValue) <= margin) SnapToTarget();
        else SmoothValue = MathUtils.Mix(SmoothValue, TargetValue, Pull.Current() * Time.Smooth);
    }

    public void SnapToTarget()
    {
        SmoothValue = TargetValue;
        IsSettled = true;
        if (MathUtils.ApproxEqual(TargetValue, initialValue)) IsAtInitial = true;
        OnSettled();
        Pull.RestartFriction(); // the next movement starts gently again
    }

    public void SetMargin(float m) => margin = m;
    public virtual void SetTension(float v) => Pull.SetValue(v);

    [System.Diagnostics.CodeAnalysis.MemberNotNull(nameof(Pull))]
    protected void Init(float tension, float initial, float friction, float margin)
    {
        Pull = new(tension, friction);
        this.margin = margin;
        TargetValue = initial;
        SnapToTarget();
        IsAtInitial = true;
        initialValue = initial;
    }

    protected virtual void OnSettled() { }

    public override string ToString() => Describe(false);

    public virtual string Describe(bool withTension) => "Elastic - " + DescribeValues() + (withTension ? $", {DescribeTension()}" : "");

    protected string DescribeValues() => $"TargetValue {TargetValue:0.00}" + (IsMoving ? $", SmoothValue {SmoothValue:0.00}" : "");

    public string DescribeTension() => MathUtils.ApproxEqual(margin, DefaultMargin) ? Pull.ToString() : $"{Pull}, Margin {margin:0.0000}";
}
