/*
 * Builds a tower that four crews climb with two units each, out of the CrewTower sheet.
 * AddCrewTower adds one quest without maps and a chapter of the same iname, then a floor for each
 * row through CrewFloor and its rewards through CrewPrizes. The maps hang on the floors, which
 * name the tower by tower_id and their rewards by the row's iname. The order of the rows is the
 * order of the floors.
 */
using Content.World;
using Prize = VIDA.MultiTowerRewardItem.RewardType;

namespace Content.Tables;

// The tower for several crews.
public sealed partial class World
{
    private const string CrewTower = "QE_CT", CrewTowerName = "The Back Stairs";
    private const int Crews = 4, UnitsOfACrew = 2, Always = 99;

    private void AddCrewTower()
    {
        var rows = Sheet.Read("CrewTower").Rows;
        Quests.quests = [.. Quests.quests, new JSON_QuestParam
        {
            iname = CrewTower, name = CrewTowerName, type = (int)QuestTypes.MultiTower, multi = 1, pnum = Crews, i_lyt = "", not_search = 1, map = [], world = CoopSection, area = CrewTower,
        }];
        Quests.areas = [.. Quests.areas, new JSON_ChapterParam { iname = CrewTower, name = CrewTowerName, world = CoopSection, chap = CoopSection }];
        Say<ChapterParam>(questTexts, CrewTower, CrewTowerName, "");
        Say<QuestParam>(questTexts, CrewTower, CrewTowerName, "Up in secret, two units from each crew.");
        Quests.multitowerFloor = [.. rows.Select((row, i) => CrewFloor(row, i + 1))];
        // The prize column holds for round 1 alone, the again column for rounds 2 to 99.
        Quests.multitowerRewards = [.. rows.Select(static row => new JSON_MultiTowerRewardParam { iname = row["iname"], rewards = [.. CrewPrizes(row, "prize", 1, 1), .. CrewPrizes(row, "again", 2, Always)] })];
    }

    private JSON_MultiTowerFloorParam CrewFloor(Sheet.Row row, int number)
    {
        // A floor asks for the one below it, and the first asks for 0. Floors 1 and 2 have joblv
        // 1, floors 3 to 5 have 2. The floor's iname comes from its number, so a row put in
        // between renames the floors after it, while set file and rewards keep to the row's iname.
        var floor = new JSON_MultiTowerFloorParam
        {
            id = number, iname = $"{CrewTower}_{number}", title = row["name"], name = $"Floor {number}: {row["name"]}", expr = row["about"], cond = "Beat every foe", tower_id = CrewTower,
            cond_floor = number - 1, reward_id = row["iname"], floor = (short)number, pt = 3, lv = (short)row.Int("level"), joblv = (short)(1 + number / 3), unitnum = UnitsOfACrew,
            is_skip = row.Find("skip") is null ? 0 : 1,
            map = [new JSON_MapParam { scn = row["ground"], set = SetOf(row["iname"]), btl = "", bgm = Fields.Of(row).Music, ev = "" }],
        };
        Say<MultiTowerFloorParam>(questTexts, floor.iname, floor.name, floor.expr);
        questTexts[typeof(MultiTowerFloorParam).GenerateLocalizedID(floor.iname, "TITLE")] = floor.title;
        questTexts[typeof(MultiTowerFloorParam).GenerateLocalizedID(floor.iname, "COND")] = floor.cond;
        return floor;
    }

    private static IEnumerable<JSON_MultiTowerRewardItem> CrewPrizes(Sheet.Row row, string column, int first, int last) => row.List(column).Select(static word => word.Split(':')).Select(parts =>
    {
        // A word is a kind and a number, such as GOLD:500. Words with AF_ or AWARD_ are whole
        // inames already; whatever matches no case counts as an item and gets IT_ in front.
        var (type, iname) = parts[0] switch
        {
            "COIN" => (Prize.Coin, ""),
            "GOLD" => (Prize.Gold, ""),
            ['A', 'F', '_', ..] => (Prize.Artifact, parts[0]),
            ['A', 'W', 'A', 'R', 'D', '_', ..] => (Prize.Award, parts[0]),
            _ => (Prize.Item, "IT_" + parts[0]),
        };
        return new JSON_MultiTowerRewardItem { round_st = first, round_ed = last, type = (int)type, itemname = iname, num = int.Parse(parts[1]) };
    });
}
