/*
 * Holds the tables behind matches between players and fills them from the quest list's JSON.
 * ReadVersus is the single entry: it replaces table after table, and the other parts of
 * GameManager then search the lists by id, name or time. Rows refer to each other by plain ids
 * that nothing checks here, so a lookup has to cope with a missing partner. Two tables survive a
 * JSON that leaves them out.
 */
namespace VIDA;

// The tables of matches between players.
public partial class GameManager
{
    /// <summary>
    /// Null until ReadVersus has run, unlike the lists, which start empty so that early lookups
    /// find nothing instead of failing.
    /// </summary>
    public ParamDictionary<string, VersusUnitCondParam>? mVersusUnitCondParam;

    /// <summary>
    /// Row order matters: the item lookups of the tower take a position in this list, not a floor's
    /// number.
    /// </summary>
    private List<VersusTowerParam> mVersusTowerFloor = [];
    private List<VersusScheduleParam> mVersusScheduleParam = [];
    private List<VersusCoinParam> mVersusCoinParam = [];
    private List<VersusFirstWinBonusParam> mVersusFirstWinBonus = [];
    /// <summary>
    /// Its id leads to the rows of mVersusStreakWinBonus that share it.
    /// </summary>
    private List<VersusStreakWinScheduleParam> mVersusStreakSchedule = [];
    private List<VersusStreakWinBonusParam> mVersusStreakWinBonus = [];
    private List<VersusRuleParam> mVersusRule = [];
    private List<VersusCoinCampParam> mVersusCoinCamp = [];
    /// <summary>
    /// Looked up by ScheduleId for friend, draft and ranked matches alike; its draft ids point into
    /// mVersusDraftDecks.
    /// </summary>
    private List<VersusEnableTimeParam> mVersusEnableTime = [];
    private List<VersusRankParam> mVersusRank = [];
    private List<VersusRankClassParam> mVersusRankClass = [];
    private List<VersusRankRankingRewardParam> mVersusRankRankingReward = [];
    private List<VersusRankRewardParam> mVersusRankReward = [];
    /// <summary>
    /// Says which missions belong to a season; the missions themselves are in mVersusRankMission,
    /// joined by IName.
    /// </summary>
    private List<VersusRankMissionScheduleParam> mVersusRankMissionSchedule = [];
    private List<VersusRankMissionParam> mVersusRankMission = [];
    private List<VersusRankNPCPartyParam> mVersusRankNPCPartyParam = [];
    private List<VersusRankNPCUnitParam> mVersusRankNPCUnitParam = [];
    private List<VersusDraftDeckParam> mVersusDraftDecks = [];
    private List<VersusDraftUnitParam> mVersusDraftUnit = [];

    /// <summary>
    /// Hands out the list itself, so whoever changes it changes the table.
    /// </summary>
    public List<VersusRankNPCPartyParam> VersusRankNPCPartyParam => mVersusRankNPCPartyParam;
    public List<VersusRankNPCUnitParam> VersusRankNPCUnitParam => mVersusRankNPCUnitParam;

    private void ReadVersus(string? language, Json_QuestList json)
    {
        mVersusTowerFloor = Rows(json.versusTowerFloor, static (VersusTowerParam floor, JSON_VersusTowerParam row) => floor.Deserialize(row));
        mVersusScheduleParam = Rows(json.versusschedule, static (VersusScheduleParam season, JSON_VersusSchedule row) => season.Deserialize(row));
        mVersusCoinParam = Rows(json.versuscoin, static (VersusCoinParam coins, JSON_VersusCoin row) => coins.Deserialize(row));
        Keep(out mVersusFirstWinBonus, json.versusfirstwinbonus, static (bonus, row) => bonus.Deserialize(row));
        // Skipped when absent, so the schedule read earlier stays. The same goes for
        // versusenabletime below.
        if (json.versusstreakwinschedule != null) Keep(out mVersusStreakSchedule, json.versusstreakwinschedule, static (time, row) => time.Deserialize(row));
        Keep(out mVersusStreakWinBonus, json.versusstreakwinbonus, static (bonus, row) => bonus.Deserialize(row));
        Keep(out mVersusRule, json.versusrule, static (rule, row) => rule.Deserialize(row));
        Keep(out mVersusCoinCamp, json.versuscoincamp, static (campaign, row) => campaign.Deserialize(row));
        if (json.versusenabletime != null) Keep(out mVersusEnableTime, json.versusenabletime, static (time, row) => time.Deserialize(row));
        // Seasons, missions and decks take the language along if there is one. The lambda captures
        // it and so can't be static.
        Keep(out mVersusRank, json.VersusRank, (season, row) => language == null ? season.Deserialize(row) : season.Deserialize(language, row));
        Keep(out mVersusRankClass, json.VersusRankClass, static (rank, row) => rank.Deserialize(row));
        Keep(out mVersusRankRankingReward, json.VersusRankRankingReward, static (reward, row) => reward.Deserialize(row));
        Keep(out mVersusRankReward, json.VersusRankReward, static (reward, row) => reward.Deserialize(row));
        Keep(out mVersusRankMissionSchedule, json.VersusRankMissionSchedule, static (entry, row) => entry.Deserialize(row));
        Keep(out mVersusRankMission, json.VersusRankMission, (mission, row) => language == null ? mission.Deserialize(row) : mission.Deserialize(language, row));
        // The namespace is needed because the property of the same name hides the type inside this
        // class. A missing array is passed as an empty one.
        VIDA.VersusRankNPCPartyParam.Deserialize(ref mVersusRankNPCPartyParam, json.VersusRankNPCParty ?? []);
        VIDA.VersusRankNPCUnitParam.Deserialize(ref mVersusRankNPCUnitParam, json.VersusRankNPCUnit ?? []);
        Keep(out mVersusDraftDecks, json.VersusDraftDeck, (deck, row) => language == null ? deck.Deserialize(row) : deck.Deserialize(language, row));
        // Each unit also gets its position in the whole table, counted from 1 and not restarted
        // for each deck.
        Keep(out mVersusDraftUnit, json.VersusDraftUnit?.Index().ToArray(), static (unit, row) => unit.Deserialize(row.Index + 1, row.Item));
        VersusUnitCondParam.Deserialize(ref mVersusUnitCondParam, json.VersusUnitCond);

        // The out parameter lets the compiler infer the row types from field and array, so the
        // lambdas above needn't spell them out.
        static void Keep<T, TRow>(out List<T> table, TRow[]? rows, Func<T, TRow, bool> read) where T : new() => table = QuestRows.Kept(rows, read);
    }
}
