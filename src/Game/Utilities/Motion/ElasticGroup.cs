using System.Runtime.InteropServices;

namespace Fivelane.Game;

/// <summary>One elastic for each component of a vector. The vector may be any value made of floats alone.</summary>
public abstract class ElasticGroup<TVector> where TVector : unmanaged
{
    const int Attributes = 4;

    readonly string name;
    readonly Elastic[] members = new Elastic[Marshal.SizeOf<TVector>() / sizeof(float)];

    /// <param name="attributes">
    /// Tension, initial value, friction and margin, in this order. One number for an attribute is shared by all members; the
    /// first attributes may have a number for each member instead.
    /// </param>
    protected ElasticGroup(string name, bool advanced, float[] attributes)
    {
        this.name = name;
        int perMember = (attributes.Length - Attributes) / (members.Length - 1);
        for (int m = 0; m < members.Length; m++)
        {
            float tension = Of(0, m), initial = Of(1, m), friction = Of(2, m), margin = Of(3, m);
            members[m] = advanced ? new ElasticAdvanced(tension, initial, friction, margin) : new Elastic(tension, initial, friction, margin);
        }

        float Of(int attribute, int member)
        {
            int start = Math.Min(attribute, perMember) * members.Length + Math.Max(attribute - perMember, 0);
            return attributes[attribute < perMember ? start + member : start];
        }
    }

    /// <summary>One member alone; the first is 0.</summary>
    public Elastic this[int member] => members[member];

    public TVector TargetValue => Vector(m => m.TargetValue);
    public TVector SmoothValue => Vector(m => m.SmoothValue);

    public void SetTarget(TVector v) => Each(v, (m, c) => m.SetTarget(c));
    public void SetTargetAndUpdate(TVector v) => Each(v, (m, c) => m.SetTargetAndUpdate(c));
    public void SetImmediate(TVector v) => Each(v, (m, c) => m.SetImmediate(c));
    public void SetMargin(TVector v) => Each(v, (m, c) => m.SetMargin(c));
    public void SetTension(TVector v) => Each(v, (m, c) => m.SetTension(c));

    public void SetTargetAll(float v) => Each(m => m.SetTarget(v));
    public void SetTargetAndUpdateAll(float v) => Each(m => m.SetTargetAndUpdate(v));
    public void SetImmediateAll(float v) => Each(m => m.SetImmediate(v));
    public void SetMarginAll(float v) => Each(m => m.SetMargin(v));
    public void SetTensionAll(float v) => Each(m => m.SetTension(v));
    public void UpdateAll() => Each(m => m.Update());

    public bool AnyMoving => members.Any(m => m.IsMoving);
    public bool AllSettled => !AnyMoving;
    public bool AllAtInitial => members.All(m => m.IsAtInitial);
    public bool AnyNotAtInitial => !AllAtInitial;

    public override string ToString() => Describe(true);

    public string Describe(bool withTension)
    {
        string text = $"Elastic {name} - TargetValues ({Join(m => $"{m.TargetValue:0.00}")})";
        if (AnyMoving) text += $", SmooothValues ({Join(m => $"{m.SmoothValue:0.00}")})";
        if (withTension) text += $", Attributes ({Join(m => m.DescribeTension())})";
        return text;
    }

    string Join(Func<Elastic, string> text) => string.Join(", ", members.Select(text));
    void Each(Action<Elastic> act) => Array.ForEach(members, act);

    void Each(TVector v, Action<Elastic, float> act)
    {
        var components = MemoryMarshal.Cast<TVector, float>(new ReadOnlySpan<TVector>(in v));
        for (int m = 0; m < members.Length; m++) act(members[m], components[m]);
    }

    TVector Vector(Func<Elastic, float> value) => MemoryMarshal.Cast<float, TVector>(Array.ConvertAll(members, m => value(m)))[0];
}

public sealed class ElasticPair(params float[] attributes) : ElasticGroup<Vector2>("Pair", false, attributes);
public sealed class ElasticTrio(params float[] attributes) : ElasticGroup<Vector3>("Trio", false, attributes);
public sealed class ElasticQuad(params float[] attributes) : ElasticGroup<Vector4>("Quad", false, attributes);
public sealed class ElasticQuint(params float[] attributes) : ElasticGroup<Vector5>("Quint", false, attributes);
public sealed class ElasticHex(params float[] attributes) : ElasticGroup<Vector6>("Hex", false, attributes);

public readonly record struct Vector5(float A, float B, float C, float D, float E)
{
    public Vector5(float all) : this(all, all, all, all, all) { }
    public static Vector5 Zero => default;
    public static Vector5 One => new(1);
}

public readonly record struct Vector6(float A, float B, float C, float D, float E, float F)
{
    public Vector6(float all) : this(all, all, all, all, all, all) { }
    public static Vector6 Zero => default;
    public static Vector6 One => new(1);
}
