/*
 * Holds one offer and the conditions for it, copied from a row of the master data. The rows of
 * conditions become objects of their own, so nothing here points back to the JSON. Whether a
 * condition is met isn't decided here.
 */
namespace VIDA;

/// <summary>An offer that pops up after something happened.</summary>
public partial class BuyCoinHotDealParam
{
    /// <summary>
    /// Products refer to their offer by this name, see BuyCoinProductParam.GetHotDealParam.
    /// </summary>
    public string iname;
    public int appearance_time;
    public int interval;
    public string prefab_name;
    public Condition condition;
    public int condition_total_num;
    public List<HotDealConditionParam> condition_params = new();
    public string speech;
    public string url;
    public int sort_order;

    /// <summary>
    /// The numbers are those of the master data, so a member must not be renumbered. None stands
    /// for 0.
    /// </summary>
    public enum Condition
    {
        Login = 1,
        LvUp = 2,
        QuestClear = 3,
        TowerClear = 4,
        UnitGet = 5,
        UnitTobiraOpen = 6,
        UnitTobiraMaster = 7,
        UnitLvOver = 8,
        CombatOver = 9,
        CardGet = 10,
        GachaUnitRarety = 11,
        GachaCardRarety = 12,
        DuelRanking = 13,
        DuelWinning = 14,
        DuelLosing = 15,
        RankMatch = 16,
        ComeBack = 17,
    }

    public bool Deserialize(JSON_BuyCoinHotDealParam? json)
    {
        if (json == null) return false;
        iname = json.iname;
        appearance_time = json.appearance_time;
        interval = json.interval;
        prefab_name = json.prefab_name;
        // The cast checks nothing: 3 becomes QuestClear, while a number not listed is kept without
        // a name.
        condition = (Condition)json.condition;
        condition_total_num = json.condition_total_num;
        condition_params = [.. MasterRows.Each<HotDealConditionParam, JSON_BuyCoinHotDealParam.JSON_HotDealConditionParam>(
            json.condition_params, (condition, row) => condition.Deserialize(row))];
        speech = json.speech;
        url = json.url;
        sort_order = json.sort_order;
        return true;
    }

    public class HotDealConditionParam
    {
        public string condition_str;
        public int condition_num;

        public void Deserialize(JSON_BuyCoinHotDealParam.JSON_HotDealConditionParam? json)
        {
            // A null row leaves the condition with its defaults, a null string and 0, and reports
            // nothing to the caller.
            if (json == null) return;
            condition_str = json.condition_str;
            condition_num = json.condition_num;
        }
    }
}
