/*
 * Fills the Quests tables for expeditions, with three levels for each row of the Expeditions
 * sheet. AddExpeditions writes areas, costs, conditions and campaigns, while ExpeditionLevel,
 * ExpeditionConditions and SpecialTerms work out the single entries. A level finds its cost and
 * its conditions by one id, the row's iname with the level after it, so the places that build this
 * id must stay alike. The order of the rows sets ui_index and decides which areas get special
 * terms.
 */
using static VIDA.AdventureCondParam;

namespace Content.Tables;

// The areas of expeditions, with what each level costs, asks for and gives.
public sealed partial class World
{
    private const int ExpeditionLevels = 3;

    private void AddExpeditions()
    {
        var areas = Sheet.Read("Expeditions").Rows;
        var levels = Enumerable.Range(1, ExpeditionLevels);
        // An area with after names that area and level 1. The two lists go in pairs, so both stay
        // empty without it.
        Quests.AdventureArea = [.. areas.Select((row, i) => new JSON_AdventureAreaParam
        {
            iname = row["iname"], area_name = row["name"], ui_index = i, quests = [.. levels.Select(level => ExpeditionLevel(row, level))],
            cond_areas = row.Find("after") is { } before ? [before] : [], cond_levels = row.Find("after") is null ? [] : [1],
            webview_url = "expeditions/" + row["iname"], webview_title = row["name"],
        })];
        foreach (var area in Quests.AdventureArea) questTexts[typeof(AdventureAreaParam).GenerateLocalizedID(area.iname, "AREANAME")] = area.area_name;
        Quests.AdventureCost = [.. from row in areas from level in levels select new JSON_AdventureCostParam
        {
            // Each further level adds half the row's stamina: 10 gives 10, 15 and 20, while 5
            // gives 5, 7 and 10, as the division drops the rest.
            iname = $"{row["iname"]}_{level}", ap_num = row.Int("stamina") * (level + 1) / 2,
            costs = row.Find("fare") is { } fare ? [new() { item_iname = fare, item_num = level }] : [],
        }];
        Quests.AdventureCond = [.. from row in areas from level in levels select new JSON_AdventureCondParam
        {
            iname = $"{row["iname"]}_{level}", conds = [.. ExpeditionConditions(row, level)],
        }];
        Quests.AdventureNum = [new() { adv_num = 2, adv_conds = [new() { adv_add = 1, clear_num = 2 }, new() { adv_add = 1, clear_num = 20 }] }];
        // SpecialTerms picks from places 2 to 5, counted from 0, so the sheet needs at least six
        // areas. Month 1 takes 3 and 4, month 3 takes 5 and 2.
        Quests.AdventureCampaign = [.. from year in EachYear from month in Enumerable.Range(1, 12) select SpecialTerms(year, month, areas)];
        Quests.AdventureItem = [new() { item_iname = "IT_SKIP_TICKET", reduce_min = 60 }];
    }

    /// <summary>In the second week of each month two areas are near, in turn: half the way, and a third of the cost off.</summary>
    private static JSON_AdventureCampaignParam SpecialTerms(int year, int month, List<Sheet.Row> areas) => new()
    {
        iname = $"AC_{year}_{month}", begin_at = $"{year}-{month:D2}-08", end_at = $"{year}-{month:D2}-15", adv_cost_rate = 67, adv_time_rate = 50,
        adv_areas = [areas[2 + month % 4]["iname"], areas[2 + (month + 1) % 4]["iname"]],
    };

    private static IEnumerable<JSON_AdventureCondParam.Cond> ExpeditionConditions(Sheet.Row row, int level)
    {
        // A row with level 20 asks for 20, 28 and 36.
        yield return new() { cond_type = (int)eCondType.Level, level = row.Int("level") + (level - 1) * 8 };
        if (row.Find("elements")?.Split(' ') is { } elements)
            yield return new() { cond_type = (int)eCondType.Element, elems = Array.ConvertAll(elements, static name => (int)Enum.Parse<EElement>(name)) };
    }

    private JSON_AdventureAreaParam.QuestInfo ExpeditionLevel(Sheet.Row row, int level)
    {
        // The time grows with the level, and its parts are written without leading zeros: 90
        // minutes give 1:30 at level 1 and 3:0 at level 2.
        var (id, minutes) = ($"{row["iname"]}_{level}", row.Int("minutes") * level);
        var info = new JSON_AdventureAreaParam.QuestInfo
        {
            adv_time = $"{minutes / 60}:{minutes % 60}", cost_id = id, cond_id = id, buff_id = Buff("BF_" + id, [$"{row["buff"]}+{level}"], row, growth: 1),
            buff_name = row["title"], buff_desc = Capital($"{StatusName(row["buff"])} +{level}% for the whole crew"),
        };
        questTexts[typeof(AdventureAreaParam.QuestInfo).GenerateLocalizedID(info.buff_id, "BUFFNAME")] = info.buff_name;
        questTexts[typeof(AdventureAreaParam.QuestInfo).GenerateLocalizedID(info.buff_id, "BUFFDESC")] = info.buff_desc;
        return info;
    }
}
