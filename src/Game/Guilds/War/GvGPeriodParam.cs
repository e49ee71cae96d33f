/*
 * Loads the seasons of the war and finds the one that fits the server's clock. IsNow is the shared
 * test of time, and Current applies it for the lookups that expect a season to be there.
 * GetGvGPeriod covers the war itself and GetGvGExitPeriod the wider span around it, while
 * GetGvGNearPeriod falls back on another season when none is running.
 */
namespace VIDA;

/// <summary>A season of the guild war, and the hours of its days.</summary>
public class GvGPeriodParam : GvGMasterParam<JSON_GvGPeriodParam>
{
    public int Id;
    public DateTime PrepareAt, BeginAt, EndAt, ExitAt;
    public string DeclarationStartTime, DeclarationEndTime;
    public int DeclarationCoolMinites;
    public string BattleStartTime, BattleEndTime;

    /// <summary>The half time.</summary>
    public string BattleCoolStartTime, BattleCoolEndTime;
    public int DeclaredCoolMinutes;
    public int BattleCoolSeconds;
    public int DeclareNum;
    public int MapIndex;
    public int MatchingCountMin, MatchingCountMax;
    public int FirstOccupyNodeNum;
    public int DefenseUnitMin;
    public string URL, URL_TITLE;

    /// <summary>One rule a day, over and over.</summary>
    public List<string> RuleCycle = [];

    private static List<GvGPeriodParam>? All => GvGMaster.Table(static hub => hub.mGvGPeriodParam);

    public static GvGPeriodParam? GetGvGPeriod() => Current(static period => IsNow(period.BeginAt, period.EndAt));

    /// <summary>
    /// Looks by id alone, whatever the time, and gives null for an unknown id.
    /// </summary>
    public static GvGPeriodParam? GetGvGPeriod(int id) => All?.Find(period => period.Id == id);

    /// <summary>The season that is on offer, with the days before and after the war.</summary>
    public static GvGPeriodParam? GetGvGExitPeriod() => Current(static period => IsNow(period.PrepareAt, period.ExitAt));

    /// <summary>
    /// Comparing with true turns a missing table into false. A search without a match is an
    /// ordinary answer here, so Current and its message are not used.
    /// </summary>
    public static bool IsGvGPrepare() => All?.Exists(static period => IsNow(period.PrepareAt, period.BeginAt)) == true;

    /// <summary>The running season, or the last that began, or the first of all.</summary>
    public static GvGPeriodParam? GetGvGNearPeriod()
    {
        if (All is not { Count: > 0 } all) return null;
        // Without a running season, the latest start that is not in the future wins. With starts
        // on days 1 and 10 and the first season over, day 8 gives the first. If none has begun,
        // the first row of the table is taken, not the earliest start.
        return all.Find(static period => IsNow(period.BeginAt, period.EndAt))
            ?? all.Where(static period => period.BeginAt <= TimeManager.ServerTime).OrderBy(static period => period.BeginAt).LastOrDefault(all[0]);
    }

    public override bool Deserialize(JSON_GvGPeriodParam? json)
    {
        if (json == null) return false;
        (PrepareAt, BeginAt) = (MasterDate.Parse(json.prepare_start_at), MasterDate.Parse(json.begin_at));
        (EndAt, ExitAt) = (MasterDate.Parse(json.end_at), MasterDate.Parse(json.exit_at));
        (DeclarationStartTime, DeclarationEndTime) = (json.declaration_start_time, json.declaration_end_time);
        (BattleStartTime, BattleEndTime) = (json.battle_start_time, json.battle_end_time);
        (BattleCoolStartTime, BattleCoolEndTime) = (json.battle_cool_start_time, json.battle_cool_end_time);
        (DeclarationCoolMinites, DeclaredCoolMinutes, BattleCoolSeconds) = (json.declaration_cool_minites, json.declared_cool_minutes, json.battle_cool_seconds);
        Id = json.id;
        DeclareNum = json.declare_num;
        MapIndex = json.map_idx;
        MatchingCountMin = json.matching_count_min;
        MatchingCountMax = json.matching_count_max;
        FirstOccupyNodeNum = json.first_occupy_node_num;
        DefenseUnitMin = json.defense_unit_min;
        URL = json.url;
        URL_TITLE = json.url_title;
        RuleCycle = [.. json.rule_cycle ?? []];
        return true;
    }

    /// <summary>
    /// The start counts and the end does not, so two seasons that meet at one instant never both
    /// hold.
    /// </summary>
    private static bool IsNow(DateTime from, DateTime until) => from <= TimeManager.ServerTime && TimeManager.ServerTime < until;

    /// <summary>
    /// A missing table gives null without a word; a table without a match goes through
    /// QuestRows.Missing. If several seasons match, the first row wins.
    /// </summary>
    private static GvGPeriodParam? Current(Predicate<GvGPeriodParam> holds) =>
        All is { } all ? all.Find(holds) ?? QuestRows.Missing<GvGPeriodParam>("GetGvGPeriod data not Schedule!") : null;
}
