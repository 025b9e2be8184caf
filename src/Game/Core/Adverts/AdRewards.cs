using System.Reflection;

namespace Fivelane.Game;

/// <summary>The operation is called when a video that was shown for one of the places has been watched.</summary>
[AttributeUsage(AttributeTargets.Method)]
public class RewardAttribute(params AD_SENCE[] places) : Attribute
{
    public IReadOnlyList<AD_SENCE> Places => places;
}

/// <summary>The operation is called when such a video was broken off or couldn't be shown.</summary>
public sealed class NoRewardAttribute(params AD_SENCE[] places) : RewardAttribute(places);

/// <summary>
/// Who grants what for a watched video, by place. Screens fill it with operations marked <see cref="RewardAttribute"/>,
/// others by <see cref="Set"/>. An operation may take the place.
/// </summary>
public static class AdRewards
{
    static readonly Dictionary<(AD_SENCE, bool Watched), Action<AD_SENCE>> actions = [];

    public static void Set(AD_SENCE place, Action<AD_SENCE> watched, Action<AD_SENCE>? missed = null)
    {
        actions[(place, true)] = watched;
        if (missed is not null) actions[(place, false)] = missed;
    }

    /// <summary>Takes the marked operations of a screen.</summary>
    public static void AddFrom(object screen)
    {
        foreach (var operation in screen.GetType().GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic))
            foreach (var mark in operation.GetCustomAttributes<RewardAttribute>())
                foreach (var place in mark.Places) actions[(place, mark is not NoRewardAttribute)] = CallOf(operation, screen);
    }

    /// <summary>A place without a reward grants nothing.</summary>
    public static void Grant(AD_SENCE place, bool watched) => actions.GetValueOrDefault((place, watched))?.Invoke(place);

    static Action<AD_SENCE> CallOf(MethodInfo operation, object screen)
    {
        if (operation.GetParameters().Length > 0) return operation.CreateDelegate<Action<AD_SENCE>>(screen);
        var call = operation.CreateDelegate<Action>(screen);
        return _ => call();
    }
}
