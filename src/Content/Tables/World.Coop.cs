/*
 * Makes a quest for several players out of each row of the Coop sheet, borrowing title, condition,
 * mission and maps from a quest that already stands in Quests.quests. AddCoop therefore has to run
 * after the quests of those fields are added. It first adds the section, the chapters and the
 * condition against going alone, then the quests that name them. CoopWithFoes tells which rows
 * have a set file of their own, and must use the same test as AddCoop.
 */
namespace Content.Tables;

// Quests for several players.
public sealed partial class World
{
    private const string CoopSection = "WD_TOGETHER", EventQuest = "QE_ME", NearQuest = "QE_MA", NotAlone = "QC_COMPANY";
    private const int EveryDay = 1, OfEvents = 100;

    /// <summary>Where foes have another level than the field's own.</summary>
    public static IEnumerable<Sheet.Row> CoopWithFoes => Sheet.Read("Coop").Rows.Where(static row => row.Find("foes") is not null);

    /// <summary>The file that says who stands where in a quest.</summary>
    public static string SetOf(string quest) => quest.ToLowerInvariant() + "_set";

    private void AddCoop()
    {
        var rows = Sheet.Read("Coop").Rows;
        Quests.worlds = [.. Quests.worlds, new JSON_SectionParam { iname = CoopSection, name = "Together", hide = 1 }];
        Say<SectionParam>(questTexts, CoopSection, "Together", "");
        // Distinct compares place and look together, so the rows of one place must give the same
        // look, or its chapter is added twice under one iname.
        foreach (var (place, look) in rows.Select(static row => (row["place"], row.Find("look"))).Distinct())
        {
            Quests.areas = [.. Quests.areas, new JSON_ChapterParam { iname = AreaOf(place), name = place, world = CoopSection, chap = CoopSection, item = look ?? "" }];
            Say<ChapterParam>(questTexts, AreaOf(place), place, "");
        }
        Quests.conditions = [.. Quests.conditions ?? [], new JSON_QuestCondParam { iname = NotAlone, not_solo = 1 }];
        foreach (var row in rows)
        {
            var field = Array.Find(Quests.quests, quest => quest.iname == row["field"]) ?? throw row.Wrong("names no quest's field");
            // The start of the iname decides the kind: QE_ME gives multi 100 and is_multileader,
            // QE_MA gives the type MultiGps, and other names keep the type Multi with multi 1.
            bool isEvent = row["iname"].StartsWith(EventQuest, StringComparison.Ordinal);
            // With foes in the row, the maps point at this quest's own set file; without them the
            // field's file is shared. An exp of 40 gives pexp 40 and uexp 120. Only the word no
            // under alone asks for company.
            var quest = new JSON_QuestParam
            {
                iname = row["iname"], name = row["name"], expr = row["about"], title = field.title, cond = field.cond, world = CoopSection, area = AreaOf(row["place"]),
                type = (int)(row["iname"].StartsWith(NearQuest, StringComparison.Ordinal) ? QuestTypes.MultiGps : QuestTypes.Multi), multi = isEvent ? OfEvents : EveryDay,
                is_multileader = isEvent ? 1 : 0, pnum = row.Int("players"), unum = row.Int("units"), lv = row.Int("level"), aplv = 1, pt = row.Int("energy"),
                pexp = row.Int("exp"), uexp = row.Int("exp") * 3, gold = row.Int("gold"), mcoin = row.Int("coins"),
                mission = field.mission, win = field.win, lose = field.lose, i_lyt = "", sprt = 1, notitm = 1,
                rdy_cnd = row.Find("alone") == "no" ? NotAlone : "",
                map = [.. field.map.Select(map => new JSON_MapParam { scn = map.scn, set = row.Find("foes") is null ? map.set : SetOf(row["iname"]), btl = map.btl, bgm = map.bgm })],
            };
            OpenOn(quest, row);
            Quests.quests = [.. Quests.quests, quest];
            Say<QuestParam>(questTexts, quest.iname, quest.name, quest.expr);
            questTexts[typeof(QuestParam).GenerateLocalizedID(quest.iname, "TITLE")] = quest.title;
            questTexts[typeof(QuestParam).GenerateLocalizedID(quest.iname, "COND")] = quest.cond;
        }

        static string AreaOf(string place) => "AR_MP_" + Id(place);
    }
}
