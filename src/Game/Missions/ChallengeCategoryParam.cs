/*
 * Holds a group's period and priority, read from JSON by Deserialize and tested against a given
 * time and the player's start by IsAvailablePeriod.
 */
namespace VIDA;

/// <summary>A group of challenge missions with a common time.</summary>
public partial class ChallengeCategoryParam
{
    public string iname;
    public TimeParser begin_at = new();
    public TimeParser end_at = new();
    public int prio;
    public TimeParser beginner_period = new(); // whoever began earlier never sees the group

    public int Priority => prio;

    /// <summary>
    /// Null input returns false and leaves the fields as they were.
    /// </summary>
    public bool Deserialize(JSON_ChallengeCategoryParam? json)
    {
        if (json == null) return false;
        iname = json.iname;
        prio = json.prio;
        begin_at.Set(json.begin_at, DateTime.MinValue);
        end_at.Set(json.end_at, DateTime.MaxValue);
        beginner_period.Set(json.beginner_period, DateTime.MinValue);
        return true;
    }

    /// <summary>
    /// Both ends are inclusive, and a player who began exactly at beginner_period still qualifies.
    /// </summary>
    public bool IsAvailablePeriod(DateTime now) =>
        begin_at.DateTimes <= now && now <= end_at.DateTimes &&
        GameManager.Instance.Player.NewGameAtDateTime >= beginner_period.DateTimes;
}
