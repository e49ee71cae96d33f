/*
 * Looks up trophies, unlocks, awards, guild records, rewards and video links, leaning on the
 * Found, Find and Copy helpers of the same class. Tables may be null before loading, and most
 * methods then answer with null or an empty collection. Unknown keys are mostly silent; awards and
 * friend presents can log an error. The video getters share FindVideos, which also reads the
 * player's level, so their answers change as the player grows.
 */
namespace VIDA;

// Missions, titles, features and what guilds and friends share.
public partial class MasterParam
{
    /// <summary>
    /// Before the trophies are loaded this is an empty array, so callers can loop without a null
    /// check.
    /// </summary>
    public TrophyObjective[] GetTrophiesOfType(TrophyConditionTypes type) => mTrophyDict?[type] ?? [];

    /// <summary>
    /// The look-up uses the name index, but the trophy table itself must be there too; without it
    /// the answer is null whatever the index holds.
    /// </summary>
    public TrophyParam? GetTrophy(string? iname) => mTrophy == null ? null : Found(mTrophyInameDict, iname);

    public GuildTrophyParam? GetGuildTrophy(string? iname) => mGuildTrophy == null ? null : Found(mGuildTrophyInameDict, iname);

    /// <summary>Of several, the last of the table.</summary>
    public UnlockParam? GetUnlockParam(string iname) => Array.FindLast(mUnlock ?? [], unlock => unlock.iname == iname);

    /// <summary>
    /// Follows the same rule as the look-up by name: when two rows share a target, the later row
    /// wins.
    /// </summary>
    public UnlockParam? FindUnlockParam(UnlockTargets value) => Array.FindLast(mUnlock ?? [], unlock => unlock.UnlockTarget == value);

    public bool ContainsAwardID(string? key) => Found(mAwardDictionary, key) != null;

    /// <summary>
    /// An empty key is logged as well unless showLogError is false.
    /// </summary>
    public AwardParam? GetAwardParam(string? key, bool showLogError = true) => Find(mAwardDictionary, key, showLogError);

    public AwardParam[] GetAllAwards() => Copy(mAwardParam);

    /// <summary>With one present alone there is nothing to choose.</summary>
    public bool IsFriendPresentItemParamValid() => mFriendPresentItemParam is { Count: > 1 };

    public FriendPresentItemParam[] GetFriendPresentItemParams() => mFriendPresentItemParam?.Values.ToArray() ?? [];

    public FriendPresentItemParam? GetFriendPresentItemParam(string? key)
    {
        // No table or no key is quietly null; only a key that the table lacks reaches the error
        // below.
        if (mFriendPresentItemParam == null || string.IsNullOrEmpty(key)) return null;
        if (mFriendPresentItemParam.TryGetValue(key, out var found)) return found;
        EngineLog.Error("存在しないフレンドプレゼントアイテムパラメータを参照しています > " + key);
        return null;
    }

    /// <summary>
    /// Gives the stored array, not a copy, so callers must not change its entries.
    /// </summary>
    public TowerScoreParam[]? FindTowerScoreParam(string? score_iname) => Found(mTowerScores, score_iname);

    public GuildEmblemParam? GetGuildEmbleme(string? iname) => Found(mGuildEmblemDictionary, iname);

    /// <summary>Emblems that every guild may carry.</summary>
    public GuildEmblemParam[] GetNoConditionsGuildEmblemes() => [.. (mGuildEmblemParam ?? []).Where(emblem => emblem.ConditionsType < 1)];

    public GuildFacilityParam? GetGuildFacility(string? iname) => Found(mGuildFacilityDictionary, iname);

    /// <summary>
    /// The dictionary is keyed by iname, so this walks its values and takes the first facility of
    /// the type.
    /// </summary>
    public GuildFacilityParam? GetGuildFacilityFromFacilityType(GuildFacilityParam.eFacilityType type) =>
        mGuildFacilityDictionary?.Values.FirstOrDefault(facility => facility.type == type);

    /// <summary>An unknown reward is an empty one.</summary>
    public GuildAttendRewardParam GetGuildAttendRewardParam(string id) =>
        mGuildAttendRewardParams?.Find(reward => reward.id == id) ?? new GuildAttendRewardParam();

    /// <summary>Only an absent id gives an empty reward; an unknown one gives none.</summary>
    public GuildRoleBonusRewardParam? GetGuildRoleBonusRewardParam(string? id) =>
        id == null ? new GuildRoleBonusRewardParam() : mGuildRoleBonusRewardParams?.Find(reward => reward.id == id);

    public GuildTrainingUnit? GetGuildTrainingUnit(string unit_iname) => mGuildTrainingUnit?.Find(unit => unit.UnitIname == unit_iname);

    public GuildSearchFilterParam? FindGuildSearchFilter(eGuildSearchFilterTypes type) =>
        Array.Find(mGuildSeartchFilterParams ?? [], filter => filter.filter_type == type);

    /// <summary>
    /// A missing table is replaced by an empty list that stays in the field, so the field is no
    /// longer null after the first call.
    /// </summary>
    public List<ArenaRewardParam> GetArenaRewardParams() => ArenaRewardParam.GetSortedRewardParams(mArenaRewardParams ??= []);

    /// <summary>Films are asked for by alias; a text that is none is the path itself.</summary>
    public string TranslateMoviePath(string path) =>
        Array.Find(mStreamingMovies ?? [], movie => movie.alias == path)?.path ?? path;

    /// <summary>
    /// add_count is a place in the table counted from 0: with three boxes, 2 gives the last and 3
    /// gives null.
    /// </summary>
    public AutoRepeatQuestBoxParam? GetAutoRepeatQuestBoxParam(int add_count) =>
        mAutoRepeatQuestBoxParams != null && add_count < mAutoRepeatQuestBoxParams.Length ? mAutoRepeatQuestBoxParams[add_count] : null;

    public AutoRepeatQuestBoxParam? GetLastAutoRepeatQuestBoxParam() => mAutoRepeatQuestBoxParams?.LastOrDefault();

    /// <summary>
    /// None is turned away first, so a link whose own place is None is never returned.
    /// </summary>
    public ExternalVideoLinkParam? GetExternalVideoLinkParam(ExternalVideoLinkParam.ePlaceType type) =>
        type == ExternalVideoLinkParam.ePlaceType.None ? null : mExternalVideoLinkParams?.Find(link => link.PlaceType == type);

    /// <summary>
    /// A link can serve several quests; one without a quest list matches none.
    /// </summary>
    public List<ExternalVideoLinkParam> GetQuestExternalVideoLinkParams(string? quest_iname) =>
        FindVideos(quest_iname, ExternalVideoLinkParam.ePlaceType.Quest, link => link.QuestInames?.Contains(quest_iname) == true);

    public bool IsExistsQuestExternalVideoLinkParam(string quest_iname) => GetQuestExternalVideoLinkParams(quest_iname).Count > 0;

    public List<ExternalVideoLinkParam> GetUnitExternalVideoLinkParams(string? unit_iname) =>
        FindVideos(unit_iname, ExternalVideoLinkParam.ePlaceType.Unit, link => link.UnitIname == unit_iname);

    /// <summary>
    /// Holds the rules common to quest and unit videos; the caller adds only its own test as match.
    /// </summary>
    private List<ExternalVideoLinkParam> FindVideos(
        string? iname, ExternalVideoLinkParam.ePlaceType place, Predicate<ExternalVideoLinkParam> match)
    {
        // Answers before GameManager is touched, so a call without a name or a table needs no
        // player.
        if (mExternalVideoLinkParams == null || string.IsNullOrEmpty(iname)) return [];
        int level = GameManager.Instance.Player.CalcLevel();
        // HideLevel is the first level at which the link disappears: with 20 it shows at level 19
        // and not at 20. Below 1 it never hides. Links without a path are dropped.
        return mExternalVideoLinkParams.FindAll(link => !string.IsNullOrEmpty(link.VideoPath) && link.PlaceType == place &&
            (link.HideLevel < 1 || level < link.HideLevel) && match(link));
    }
}
