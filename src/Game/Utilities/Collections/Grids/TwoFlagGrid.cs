namespace Fivelane.Game;

/// <summary>A value and whether it is special.</summary>
public interface ITwoFlags<TSelf> where TSelf : struct, ITwoFlags<TSelf>
{
    bool Value { get; }
    bool Special { get; }
    static abstract TSelf Of(bool value, bool special);
}

/// <summary>A grid whose cells carry two flags. Mind that IsTrue looks at the value alone here, special or not.</summary>
public abstract class TwoFlagGrid<T, TState>(int[] sizes, string code, string displayName)
    : ParallelMultiDimCollection<T, TState>(sizes, code, displayName)
    where TState : struct, ITwoFlags<TState>
{
    public void SetValue(GridIndex index, bool value, bool special) => SetState(index, TState.Of(value, special));
    public void SetSpecial(GridIndex index) => SetSpecialFlag(index, true);
    public void SetSpecialFlag(GridIndex index, bool special) => SetValue(index, IsTrue(index), special);

    public bool IsTrue(GridIndex index) => Is(index, true, null);
    public bool IsSpecial(GridIndex index) => Is(index, null, true);
    public bool IsPlainTrue(GridIndex index) => Is(index, true, false);

    /// <summary>A flag that is null may be either. False when the cell is not there.</summary>
    protected bool Is(GridIndex index, bool? value, bool? special) =>
        TryGetState(index, out var state) && (value ?? state.Value) == state.Value && (special ?? state.Special) == state.Special;
}
