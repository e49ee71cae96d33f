/*
 * Holds the guild war's tables and fills them from the quest list. Tables read through
 * GvGMaster.Deserialize keep their old records when the JSON lacks their rows. A list is null
 * until its first load, so readers must allow for that.
 */
namespace VIDA;

// The tables of the guild war. Their records look themselves up.
public partial class GameManager
{
    public List<GvGPeriodParam>? mGvGPeriodParam;
    public List<GvGNodeParam>? mGvGNodeParam;
    public List<GvGNPCPartyParam>? mGvGNPCPartyParam;
    public List<GvGNPCUnitParam>? mGvGNPCUnitParam;
    public List<GvGRewardRankingParam>? mGvGRewardRankingParam;
    public List<GvGRewardParam>? mGvGRewardParam;
    public List<GvGRuleParam>? mGvGRuleParam;
    public List<GvGNodeRewardParam>? mGvGNodeRewardParam;
    public List<GvGLeagueParam>? mGvGLeagueParam;
    public List<GvGCalcRateSettingParam>? mGvGCalcRateSettingParam;

    private void ReadGuildWar(string? language, Json_QuestList json)
    {
        GvGMaster.Deserialize(ref mGvGPeriodParam, json.GvGPeriod);
        GvGMaster.Deserialize(ref mGvGNodeParam, json.GvGNode);
        GvGMaster.Deserialize(ref mGvGNPCPartyParam, json.GvGNPCParty);
        // This record isn't a GvGMasterParam, so the shared helper can't take it. The list is
        // replaced by whatever Kept returns, with no check for missing rows first.
        mGvGNPCUnitParam = QuestRows.Kept(json.GvGNPCUnit, static (GvGNPCUnitParam unit, JSON_GvGNPCUnitParam row) => unit.Deserialize(row));
        GvGMaster.Deserialize(ref mGvGRewardRankingParam, json.GvGRewardRanking);
        GvGMaster.Deserialize(ref mGvGRewardParam, json.GvGReward);
        GvGMaster.Deserialize(ref mGvGRuleParam, json.GvGRule);
        GvGMaster.Deserialize(ref mGvGNodeRewardParam, json.GvGNodeReward);
        GvGMaster.Deserialize(ref mGvGLeagueParam, json.GvGLeague);
        GvGMaster.Deserialize(ref mGvGCalcRateSettingParam, json.GvGCalcRateSetting);
        // Localizing works on the records themselves and so must follow the loading. Without a
        // language the texts stay as they were read.
        if (language == null) return;
        mGvGRuleParam?.ForEach(rule => rule.localizeFields(language));
        mGvGLeagueParam?.ForEach(league => league.localizeFields(language));
    }
}
