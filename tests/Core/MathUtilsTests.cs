/*
 * Pins down the number helpers in MathUtils, above all at their edges: whole numbers, zero
 * divisors, falling bounds and values exactly on a bound. Most results sit in one table of label,
 * actual and expected number, and the tests after it check the overloads that also report a side
 * or a distance. Overloads with nearly the same arguments can treat the ends differently, so the
 * argument types in these calls matter.
 */
using static Fivelane.Game.MathUtils;

namespace Fivelane.Tests;

public class MathUtilsTests
{
    /// <summary>
    /// On whole numbers these differ from the usual floor and ceiling: FloorToInt(-2) is -3 and
    /// CeilToInt(2) is 3, while FloorToInt(2) and CeilToInt(-2) stay put. Zero goes with the
    /// positive numbers, giving 0 and 1.
    /// </summary>
    [Theory]
    [InlineData(-2.5f, -3, -2)]
    [InlineData(-2f, -3, -2)]
    [InlineData(-0.5f, -1, 0)]
    [InlineData(0f, 0, 1)]
    [InlineData(0.5f, 0, 1)]
    [InlineData(2f, 2, 3)]
    [InlineData(2.3f, 2, 3)]
    public void A_whole_number_moves_one_step_in_the_direction_away_from_zero(float v, int down, int up)
    {
        Assert.Equal((down, up), (FloorToInt(v), CeilToInt(v)));
        Assert.Equal(down, RoundTowardToInt(v, true, out float fraction));
        // The fraction has no sign: -2.5 gives 0.5.
        Assert.Equal(MathF.Abs(v) % 1, fraction);
    }

    /// <summary>
    /// Several rows pack two results into one number, which works because C# evaluates the call
    /// before it reads the out variable. For -7 by 2 the quotient is -4 and the rest -1, so -1 * 10
    /// - 4 = -14. SignedDivide takes the divisor first and gives a rest without sign: -7 by 3 is -2
    /// rest 1, so -20 + 1 = -19. The whole-number wrap excludes its single bound, as 3 becomes 0,
    /// while the float form returns 3.
    /// </summary>
    public static TheoryData<string, float, float> Numbers => new()
    {
        { "an even number is rounded up too", HalfCeil(4), 3 },
        { "half of an odd number", HalfCeil(5), 3 },
        { "quotient down", DivRem(-7, 2, out int quotient) * 10 + quotient, -14 },
        { "no division by 0", DivRem(7, 0, out _), 7 },
        { "divisor first", SignedDivide(3, -7, out int rest) * 10 + rest, -19 },
        { "both negative", SignedDivide(-3, -7, out rest) * 10 + rest, 21 },
        { "by 0", SignedDivide(0, 7) + SignedDivide(0f, 7f), 0 },
        { "floats", SignedDivide(0.5f, -1.75f, out float left) * 10 + left, -29.75f },
        { "whole powers wrap", Pow(2, 31), int.MinValue },
        { "negative power", Pow(2f, -2), 0.25f },
        { "not a number loses", Min(float.NaN, 1f), 1 },
        { "half-way is odd", ToNumber(IsOdd(0.5f)) + ToNumber(IsOdd(-3)), 2 },
        { "per axis", Distance2D(1f, 4f, 10f, 14f), 5 },
        { "in space", Distance3D(new Vector3(1, 2, 3), 3, 5, 9), 7 },
        { "degrees", SinDeg(30) + AtanDeg(1), 45.5f },
        { "fills the view", ViewDistance(90), 0.5f },
        { "upper bound first", Clamp(5, 10, 0), 0 },
        { "open above", Clamp(5f, 6, null) + Clamp(5f, null, null), 11 },
        { "free", Lerp(2, 0, 10), 20 },
        { "held", LerpClamped(2, 0, 10), 10 },
        { "held, then reversed", LerpClamped(2, 0, 10, true), 0 },
        { "index half-way", IndexAt(0.5f, 5, false), 2 },
        { "index half-way up", IndexAtCeil(0.5f, 5), 3 },
        { "never past the end", IndexAtCeil(1, 5), 4 },
        { "weight held", Mix(2f, 4f, 3), 4 },
        { "arc", Parabola(2, 1, 1), 0.75f },
        { "falling bounds", InverseLerpBounded(5, 10, 0), 0.5f },
        { "carried over", Remap(5, 0, 10, 100, 200), 150 },
        { "reversed index", RemapIndex(1, 5, 9, true), 6 },
        { "whole wrap", Wrap(-3, 3) * 100 + Wrap(-1, 3) * 10 + Wrap(3, 3), 20 },
        { "both bounds in reach", Wrap(7, 2, 4), 4 },
        { "float wrap reaches its end", Wrap(3f, 3f) + Wrap(-3f, 3f), 6 },
        { "no way to go", Wrap(7f, 2f, 2f) + PingPong(4, 3, 3), 5 },
        { "reflected above", PingPong(12, 0, 10), 8 },
        { "reflected below", PingPong(-2f, 0f, 10f), 2 },
        { "reflected twice", PingPong(25, 0, 10), 5 },
        { "there and back below", PingPong(-15, 0, 10), 5 },
        { "inside", PingPong(7, 10, 0), 7 },
    };

    /// <summary>
    /// Whole results are converted to float on their way into the table, and the comparison is
    /// approximate.
    /// </summary>
    [Theory, MemberData(nameof(Numbers))]
    public void Numbers_come_out_as_levels_and_motion_expect(string what, float actual, float expected) =>
        Assert.True(ApproxEqual(expected, actual), $"{what}: {actual} instead of {expected}");

    /// <summary>
    /// The range falls from 10 to 0, so 12 lies before its start and -3 behind its end. Exactly on
    /// the start, neither flag is set.
    /// </summary>
    [Theory]
    [InlineData(12, 0, true, false)]
    [InlineData(-3, 1, false, true)]
    [InlineData(10, 0, false, false)]
    public void The_flags_name_the_bound_that_was_passed(float v, float expected, bool before, bool after)
    {
        Assert.Equal(expected, InverseLerpBounded(v, 10, 0, out bool isBefore, out bool isAfter));
        Assert.Equal((before, after), (isBefore, isAfter));
    }

    [Fact]
    public void Which_ends_count_as_inside_depends_on_the_form()
    {
        bool below;
        // Without the flag, IsWithin includes its upper end, IsBetween does not, and falling
        // bounds contain nothing.
        Assert.True(IsWithin(5, 0, 5) && !IsBetween(5, 0, 5) && !IsWithin(5, 10, 0));

        // With the flag, falling bounds are accepted, and the lower end 0 counts as below.
        Assert.False(IsWithin(0, 10, 0, out below));
        Assert.True(below && IsWithin(5, 10, 0, out below) && !below);
        // For whole numbers IsBetween with the flag includes the upper end 10. For floats it does
        // not, and IsWithin does.
        Assert.True(IsBetween(10, 10, 0, out below));
        Assert.True(IsWithin(10f, 10f, 0f, out below));
        Assert.False(IsBetween(10f, 10f, 0f, out below) || below);

        // A missing upper bound leaves the range open. The form with the flag still counts the
        // lower bound 3 as below, the one without it counts 3 as inside.
        Assert.False(IsWithin(3, 3, null, out below));
        Assert.True(below && IsBetween(3, 3, null) && IsWithin(3, (int?)null, null));

        // The cast picks the nullable overload, which accepts the value 4 at its bound. The plain
        // one refuses the same numbers.
        Assert.True(IsAtBound(4, (int?)4, 7) && !IsAtBound(4, 4, 7));
    }

    /// <summary>
    /// Distance 0 does not mean inside: at the lower bound 2 it is 0 while the below flag is set.
    /// From 8 up to 11 it is 3.
    /// </summary>
    [Theory]
    [InlineData(1, 1, true)]
    [InlineData(2, 0, true)]
    [InlineData(5, 0, false)]
    [InlineData(11, 3, false)]
    public void The_distance_tells_how_far_outside(int v, int expected, bool below)
    {
        IsWithin(v, 2, 8, out bool isBelow, out int distance);
        Assert.Equal((expected, below), (distance, isBelow));
    }
}
