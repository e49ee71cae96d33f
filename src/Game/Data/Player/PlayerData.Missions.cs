using Deed = VIDA.TrophyConditionTypes;

namespace VIDA;

// How deeds count for missions. Each kind of deed has objectives; most name what they want it done with, and those that name
// nothing take anything.
public partial class PlayerData
{
    private readonly UpdateTrophyInterval mUpdateInterval = new();

    /// <summary>Something counted: tell the server soon.</summary>
    public void SetTrophySyncNow() => GameManager.Instance.update_trophy_interval.SetSyncNow();

    /// <summary>The last objective first, since a mission that gets done can open others.</summary>
    private static IEnumerable<TrophyObjective> ObjectivesOf(Deed deed, Func<TrophyObjective, bool>? which = null)
    {
        var all = Master.GetTrophiesOfType(deed);
        for (int i = all.Length - 1; i >= 0; i--)
            if (which == null || which(all[i])) yield return all[i];
    }

    private void Add(Deed deed, int count = 1, Func<TrophyObjective, bool>? which = null)
    {
        foreach (var objective in ObjectivesOf(deed, which)) mTrophyData.AddTrophyCounter(objective, count);
    }

    private void Set(Deed deed, int value, Func<TrophyObjective, bool>? which = null)
    {
        foreach (var objective in ObjectivesOf(deed, which)) mTrophyData.SetTrophyCounter(objective, value);
    }

    /// <summary>Sets a counter unless it is higher already.</summary>
    private void Raise(Deed deed, int value, Func<TrophyObjective, bool>? which = null)
    {
        foreach (var objective in ObjectivesOf(deed, which)) Raise(objective, value);
    }

    private void Raise(TrophyObjective objective, int value)
    {
        if (mTrophyData.GetTrophyCounter(objective.Param).Count is { Length: > 0 } count && value >= count[0])
            mTrophyData.SetTrophyCounter(objective, value);
    }

    private static bool IsOpen(TrophyObjective objective) => string.IsNullOrEmpty(objective.sval_base);

    /// <summary>Wants just this, or anything.</summary>
    private static Func<TrophyObjective, bool> For(string? name) => objective => IsOpen(objective) || objective.ContainsSval(name!);

    private static Func<TrophyObjective, bool> First(string? name) => objective => IsOpen(objective) || objective.sval_base == name;

    private static Func<TrophyObjective, bool> Listing(string? name) => objective => objective.ContainsSval(name!);

    private static Func<TrophyObjective, bool> Reached(int value) => objective => value >= objective.ival;

    /// <summary>Objectives that name two things, such as a unit and its job.</summary>
    private static bool IsPair(TrophyObjective objective, string a, string b) => objective.sval_base.Split(',') is [var first, var second, ..] && first == a && second == b;

    /// <summary>The same, where a missing name takes anything.</summary>
    private static bool FitsPair(TrophyObjective objective, string a, string b) => IsOpen(objective) ||
        objective.sval_base.Split(',') is [var first, var second, ..] && (first == "" || first == a) && (second == "" || second == b);
}
