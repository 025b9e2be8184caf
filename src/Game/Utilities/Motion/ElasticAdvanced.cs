namespace Fivelane.Game;

/// <summary>An elastic that can be pulled differently until it comes to rest.</summary>
public class ElasticAdvanced(float tension = Elastic.DefaultTension, float initial = 0, float friction = 0, float margin = Elastic.DefaultMargin)
    : Elastic(tension, initial, friction, margin)
{
    Tension? usual; // while another one pulls

    public void SetTemporaryTension(float t)
    {
        usual ??= Pull;
        Pull = new(t, 0);
    }

    public void SetTargetWithTemporaryTension(float target, float t)
    {
        SetTarget(target);
        SetTemporaryTension(t);
    }

    /// <summary>Takes effect at the next rest while a temporary tension pulls.</summary>
    public override void SetTension(float v)
    {
        if (usual is null) Pull = new(v, 0);
        else usual = new(v, 0);
    }

    protected override void OnSettled()
    {
        Pull = usual ?? Pull;
        usual = null;
    }

    public override string ToString() => Describe(true);

    public override string Describe(bool withTension)
    {
        string temporary = IsMoving && usual is not null ? $", Temporary Tension {ValueText.Of(Pull.Current() * 100 / usual.Current())}%" : "";
        return "Elastic Advanced - " + DescribeValues() + temporary + (withTension ? $", {DescribeTension()}" : "");
    }
}

/// <summary>An elastic with a second tension for movements that need a boost.</summary>
public sealed class BoostedElastic(
    float tension = Elastic.DefaultTension, float boost = 1, float initial = 0,
    float friction = 0, float margin = Elastic.DefaultMargin)
    : ElasticAdvanced(tension, initial, friction, margin)
{
    float boost = boost;

    public void SetBoostTension(float v) => boost = v;
    public void RetargetWithBoost(float target) => SetTargetWithTemporaryTension(target, boost);
}
