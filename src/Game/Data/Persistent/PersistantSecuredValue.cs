namespace Fivelane.Game;

/// <summary>
/// A stored number that notices when somebody edited it in the preferences, and then keeps the smaller of what is there and
/// what it wrote. The default is not stored until it is needed to tell it from 0.
/// </summary>
public abstract class PersistantSecuredValue<T> : PersistantValue where T : struct, INumber<T>
{
    readonly T initial;
    readonly SecurityString security;
    T held;
    bool isSecurityOld, isChecked;

    protected PersistantSecuredValue(string key, string name, string owner, T initial) : base(key, name, owner)
    {
        this.initial = initial;
        security = new SecurityString(key, DisplayName);
    }

    /// <summary>What <see cref="Increment()"/> and <see cref="Decrement()"/> go by.</summary>
    protected virtual T UnitStep => T.One;

    public bool IsSecure => security.Matches(Encode(GetUnchecked())) || security.IsEmpty && Matches(held, initial);

    /// <summary>The value, mended when it was edited. What was found in order needs no other look until it changes.</summary>
    public T Get()
    {
        if (!isChecked && !(isChecked = IsSecure))
        {
            int found = Encode(held), expected = security.IsEmpty ? Encode(initial) : security.StoredEncoded;
            int kept = Math.Abs((long)found) < Math.Abs((long)expected) ? found : expected;
            EngineLog.Warning($"PRST: ERROR: Found unsecured persisted int value of {found} for {DisplayName} (expected {expected}). "
                + $"Reseting to {kept}");
            Assign(Decode(kept));
        }
        return held;
    }

    /// <summary>The value as it stands in the preferences, edited or not.</summary>
    public T GetUnchecked()
    {
        EnsureLoaded();
        return held;
    }

    /// <summary>Answers whether something was written.</summary>
    public bool Set(T value)
    {
        EnsureLoaded();
        Assign(value);
        if (!isSecurityOld) return false;
        security.SetFromEncoded(Encode(held));
        isSecurityOld = false;
        return true;
    }

    public void Increment() => Increment(UnitStep);
    public void Decrement() => Decrement(UnitStep);
    public void Increment(T amount) => Set(GetUnchecked() + amount);
    public void Decrement(T amount) => Set(GetUnchecked() - amount);
    public void Reset() => Set(initial);

    public float AsFloat() => float.CreateTruncating(GetUnchecked());
    public string AsText(string format) => GetUnchecked().ToString(format, null);
    public override string ToString() => ValueText.Of(GetUnchecked());

    /// <summary>The nearest value that may be held.</summary>
    protected virtual T Limit(T value) => value;
    protected virtual bool Matches(T a, T b) => a == b;
    protected abstract T Read();
    protected abstract void Write(T value);

    /// <summary>The value as the whole number that is vouched for, and back.</summary>
    protected abstract int Encode(T value);
    protected abstract T Decode(int encoded);

    protected sealed override void WriteToStore() => Write(held);
    protected sealed override void OnStored() => (isSecurityOld, isChecked) = (true, false);

    protected sealed override bool LoadFromStore()
    {
        if (PrefsGate.HasKey(Key)) held = Read();
        else Set(initial);
        return !Matches(held, initial);
    }

    void Assign(T value)
    {
        value = Limit(value);
        if (Matches(held, value)) return;
        held = value;
        Store();
    }
}
