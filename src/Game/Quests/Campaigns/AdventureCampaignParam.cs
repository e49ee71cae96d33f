/*
 * Keeps the campaigns that change the cost and time of expeditions, and answers what holds for an
 * area. Deserialize fills the list held by the hub, and the static lookups search it by campaign
 * name or by area. The rates are percentages, and only campaigns running at the server's present
 * time affect them. Without a hub or a list, lookups by area find nothing and the rates stay at
 * 100.
 */
namespace VIDA;

/// <summary>A time in which expeditions to some areas are cheaper or quicker. Campaigns that overlap multiply.</summary>
public class AdventureCampaignParam
{
    /// <summary>
    /// 100 percent leaves a cost or time as it is.
    /// </summary>
    public const int RATE_DEFAULT = 100;

    public enum eCampaignType { AdvCostCorrect, AdvTimeCorrect, MAX }

    public string Iname { get; private set; }
    public DateTime BeginAt { get; private set; } = DateTime.MinValue;
    public DateTime EndAt { get; private set; } = DateTime.MaxValue;
    public int AdvCostRate { get; private set; }
    public int AdvTimeRate { get; private set; }
    public List<string> AdvAreaList { get; private set; } = [];

    public static void Deserialize(ref List<AdventureCampaignParam>? list, JSON_AdventureCampaignParam[]? json) =>
        QuestRows.Fill(ref list, json, static (campaign, row) => campaign.Deserialize(row));

    public static AdventureCampaignParam? GetParam(string? iname) => QuestRows.Hub?.AdventureCampaignParamList?.Find(campaign => campaign.Iname == iname);

    /// <summary>
    /// Returns campaigns of any date; callers check the period themselves.
    /// </summary>
    public static List<AdventureCampaignParam> GetParamFromAreaIname(string area_iname) =>
        QuestRows.Hub?.AdventureCampaignParamList?.FindAll(campaign => campaign.AdvAreaList.Contains(area_iname)) ?? [];

    public static bool IsApplyCampaign(string area_iname, eCampaignType type) =>
        GetParamFromAreaIname(area_iname).Exists(campaign => campaign.IsApplyCampaignInstance(type));

    public static int CalcAdvCostRate(string area_iname) => Combined(area_iname, static campaign => campaign.AdvCostRate);

    public static int CalcAdvTimeRate(string area_iname) => Combined(area_iname, static campaign => campaign.AdvTimeRate);

    public void Deserialize(JSON_AdventureCampaignParam json)
    {
        Iname = json.iname;
        AdvCostRate = json.adv_cost_rate;
        AdvTimeRate = json.adv_time_rate;
        // A missing list becomes an empty one, so the search by area can't hit null and the
        // campaign covers no area.
        AdvAreaList = [.. json.adv_areas ?? []];
        (BeginAt, EndAt) = (MasterDate.Parse(json.begin_at), MasterDate.Parse(json.end_at, DateTime.MaxValue));
    }

    /// <summary>
    /// Both ends belong to the period.
    /// </summary>
    public bool IsWithinPeriod() => BeginAt <= TimeManager.ServerTime && TimeManager.ServerTime <= EndAt;

    /// <summary>
    /// MAX asks for either effect. A running campaign with cost 80 and time 100 is true for
    /// AdvCostCorrect and MAX, but false for AdvTimeCorrect.
    /// </summary>
    public bool IsApplyCampaignInstance(eCampaignType type) => IsWithinPeriod() &&
        ((type is eCampaignType.AdvCostCorrect or eCampaignType.MAX && AdvCostRate != RATE_DEFAULT) ||
         (type is eCampaignType.AdvTimeCorrect or eCampaignType.MAX && AdvTimeRate != RATE_DEFAULT));

    /// <summary>
    /// Starts from 100 and folds in the rate of each running campaign in turn, so an area without
    /// one gets 100 back.
    /// </summary>
    private static int Combined(string area, Func<AdventureCampaignParam, int> rateOf) => GetParamFromAreaIname(area)
        .Where(static campaign => campaign.IsWithinPeriod())
        .Aggregate(RATE_DEFAULT, (rate, campaign) => GameUtility.CalcRateRoundDown(rate, rateOf(campaign)));
}
