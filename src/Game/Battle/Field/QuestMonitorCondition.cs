/*
 * Keeps the three lists of unit conditions that can settle a map, in one class for play and one
 * for the file. Both CopyTo methods clear the target before filling it, so they replace its
 * conditions and do not add to them.
 */
namespace VIDA;

/// <summary>What decides a map besides the last unit standing: deeds of units, places to reach, units that leave.</summary>
public sealed class QuestMonitorCondition
{
    public List<UnitMonitorCondition> actions = [];
    public List<UnitMonitorCondition> goals = [];
    public List<UnitMonitorCondition> withdraw = [];

    public void Clear()
    {
        actions.Clear();
        goals.Clear();
        withdraw.Clear();
    }

    /// <summary>
    /// The condition objects are shared with the target; only the lists are separate. The target
    /// must be another object, since clearing it first would empty the source.
    /// </summary>
    public void CopyTo(QuestMonitorCondition dst)
    {
        dst.Clear();
        dst.actions.AddRange(actions);
        dst.goals.AddRange(goals);
        dst.withdraw.AddRange(withdraw);
    }
}

public sealed class UnitMonitorCondition
{
    public string iname = "";
    public string tag = "";
    public int turn;
    /// <summary>
    /// Map cells count from 0, so the default of -1 names no cell.
    /// </summary>
    public int x = -1;
    public int y = -1;
}

public sealed class JSON_QuestMonitorCondition
{
    public UnitMonitorCondition[]? actions;
    public UnitMonitorCondition[]? goals;
    public UnitMonitorCondition[]? withdraw;

    public void CopyTo(QuestMonitorCondition dst)
    {
        dst.Clear();
        // A list missing from the file counts as empty.
        dst.actions.AddRange(actions ?? []);
        dst.goals.AddRange(goals ?? []);
        dst.withdraw.AddRange(withdraw ?? []);
    }
}
