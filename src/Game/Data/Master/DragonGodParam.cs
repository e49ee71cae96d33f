/*
 * Reads dragon-god events from master rows and finds the one that is running by server time. The
 * challenge period and the open period share one search and a beginning, and differ only in the
 * end date that they pass to it.
 */
namespace VIDA;

/// <summary>A dragon-god event: how long it can be played, and how long its shop stays.</summary>
public partial class DragonGodParam
{
    private string mIname;
    private bool mIsValid;
    private DateTime mBeginAt;
    private DateTime mEndAt;
    private DateTime mExitAt;

    public string Iname => mIname;
    public bool IsValid => mIsValid;
    public DateTime BeginAt => mBeginAt;
    public DateTime EndAt => mEndAt;
    public DateTime ExitAt => mExitAt;

    public void Deserialize(JSON_DragonGodParam? json)
    {
        if (json == null) return;
        mIname = json.iname;
        mIsValid = json.is_valid != 0;
        // The second arguments lie at the far ends of time, so where Parse hands them back the
        // event is unlimited on that side.
        mBeginAt = MasterDate.Parse(json.begin_at, DateTime.MinValue);
        mEndAt = MasterDate.Parse(json.end_at, DateTime.MaxValue);
        mExitAt = MasterDate.Parse(json.exit_at, DateTime.MaxValue);
    }

    public static void Deserialize(ref ParamDictionary<string, DragonGodParam>? ref_params, JSON_DragonGodParam[]? json)
    {
        (ref_params ??= new ParamDictionary<string, DragonGodParam>()).Clear();
        MasterRows.ToIndex(ref ref_params!, json, row => row.iname, (param, row) => param.Deserialize(row));
    }

    public static DragonGodParam? GetChallengePeriod() => Find(param => param.mEndAt);

    public static bool IsChallengePeriod() => GetChallengePeriod() != null;

    public static DragonGodParam? GetOpenDragonGod() => Find(param => param.mExitAt);

    public static bool IsOpenDragonGod() => GetOpenDragonGod() != null;

    private static DragonGodParam? Find(Func<DragonGodParam, DateTime> end)
    {
        // Before the game manager or its table exists, no event counts as running.
        if (GameManager.GetInstanceIfInitialized()?.mDragonGodParam is not { } events) return null;
        var now = TimeManager.ServerTime;
        // Both ends are inclusive. If events overlap, the first in the table's order is taken.
        return events.Values.FirstOrDefault(param => param.mBeginAt <= now && now <= end(param));
    }
}
