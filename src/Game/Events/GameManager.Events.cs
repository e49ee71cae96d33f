namespace VIDA;

// The tables of events.
public partial class GameManager
{
    public ParamDictionary<string, DragonGodParam>? mDragonGodParam;
    public ParamDictionary<string, PointQuestParam>? mPointQuestParam;
    public ParamDictionary<string, PointQuestEventParam>? mPointQuestEventParam;
    public ParamDictionary<string, PointQuestEventRewardParam>? mPointQuestEventRewardParam;
    public ParamDictionary<string, PointQuestMissionParam>? mPointQuestMissionParam;
    public ParamDictionary<string, PointQuestRankingRewardParam>? mPointQuestRankingRewardParam;
    public ParamDictionary<string, PointQuestTotalRewardParam>? mPointQuestTotalRewardParam;

    private List<GenesisStarParam>? mGenesisStarParam;
    private List<GenesisRewardParam>? mGenesisRewardParam;
    private List<GenesisLapBossParam>? mGenesisLapBossParam;
    private List<GenesisChapterParam>? mGenesisChapterParam;
    private List<AdvanceStarParam>? mAdvanceStarParam;
    private List<AdvanceRewardParam>? mAdvanceRewardParam;
    private List<AdvanceLapBossParam>? mAdvanceLapBossParam;
    private List<AdvanceEventParam>? mAdvanceEventParam;
    private List<CombatPowerQuestParam>? mCombatPowerQuestParamList;

    public List<GenesisChapterParam>? GenesisChapterParamList => mGenesisChapterParam;
    public List<AdvanceEventParam>? AdvanceEventParamList => mAdvanceEventParam;
    public List<CombatPowerQuestParam>? CombatPowerQuestParamList => mCombatPowerQuestParamList;

    public GenesisChapterParam? GetGenesisChapterParam(string? iname) => Noted(mGenesisChapterParam, iname, static chapter => chapter.Iname);
    public GenesisChapterParam? GetGenesisChapterParamFromAreaId(string? area_id) => Noted(mGenesisChapterParam, area_id, static chapter => chapter.AreaId, "area_id");
    public GenesisStarParam? GetGenesisStarParam(string? iname) => Noted(mGenesisStarParam, iname, static stars => stars.Iname);
    public GenesisRewardParam? GetGenesisRewardParam(string? iname) => Noted(mGenesisRewardParam, iname, static reward => reward.Iname);
    public GenesisLapBossParam? GetGenesisLapBossParam(string? iname) => Noted(mGenesisLapBossParam, iname, static boss => boss.Iname);

    public AdvanceEventParam? GetAdvanceEventParam(string? iname) => Noted(mAdvanceEventParam, iname, static one => one.Iname);
    public AdvanceEventParam? GetAdvanceEventParamFromAreaId(string? area_id) => Noted(mAdvanceEventParam, area_id, static one => one.AreaId, "area_id");
    public AdvanceStarParam? GetAdvanceStarParam(string? iname) => Noted(mAdvanceStarParam, iname, static stars => stars.Iname);
    public AdvanceRewardParam? GetAdvanceRewardParam(string? iname) => Noted(mAdvanceRewardParam, iname, static reward => reward.Iname);
    public AdvanceLapBossParam? GetAdvanceLapBossParam(string? iname) => Noted(mAdvanceLapBossParam, iname, static boss => boss.Iname);

    private void ReadEvents(string? language, Json_QuestList json)
    {
        GenesisStarParam.Deserialize(ref mGenesisStarParam, json.GenesisStar);
        GenesisRewardParam.Deserialize(ref mGenesisRewardParam, json.GenesisReward);
        GenesisLapBossParam.Deserialize(ref mGenesisLapBossParam, json.GenesisLapBoss);
        GenesisChapterParam.Deserialize(language, ref mGenesisChapterParam, json.GenesisChapter);
        AdvanceStarParam.Deserialize(ref mAdvanceStarParam, json.AdvanceStar);
        AdvanceRewardParam.Deserialize(ref mAdvanceRewardParam, json.AdvanceReward);
        AdvanceLapBossParam.Deserialize(ref mAdvanceLapBossParam, json.AdvanceLapBoss);
        AdvanceEventParam.Deserialize(language, ref mAdvanceEventParam, json.AdvanceEvent);
        CombatPowerQuestParam.Deserialize(ref mCombatPowerQuestParamList, json.CombatPowerQuest);
        DragonGodParam.Deserialize(ref mDragonGodParam, json.DragonGod);
        PointQuestParam.Deserialize(ref mPointQuestParam, json.PointQuest);
        PointQuestEventParam.Deserialize(ref mPointQuestEventParam, json.PointQuestEvent);
        PointQuestEventRewardParam.Deserialize(ref mPointQuestEventRewardParam, json.PointQuestEventReward);
        PointQuestMissionParam.Deserialize(ref mPointQuestMissionParam, json.PointQuestMission);
        PointQuestRankingRewardParam.Deserialize(ref mPointQuestRankingRewardParam, json.PointQuestRankingReward);
        PointQuestTotalRewardParam.Deserialize(ref mPointQuestTotalRewardParam, json.PointQuestTotalReward);
    }
}
