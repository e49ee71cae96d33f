namespace Content.Tables;

// The quest document: the world's chapters and their quests.
public sealed partial class World
{
    private const string Section = "WD_01";

    public Json_QuestList Quests { get; } = new();

    private void AddQuests()
    {
        var chapters = Sheet.Read("Chapters").Rows;
        var quests = Sheet.Read("Quests").Rows;
        Quests.worlds = [.. Sheet.Read("Parts").Rows.Select(static row => new JSON_SectionParam
        {
            iname = row["iname"], name = row["name"], expr = row["about"], story_part = row.Int("part"), home = row["home"], bgm = row["music"],
            release_key_quest = row.Find("after") ?? "", message_sys_id = $"STORY_PART_{row["part"]}_LOCKED",
        })];
        Quests.areas = [.. chapters.Select(static row => new JSON_ChapterParam { iname = row["iname"], name = row["name"], expr = row["about"], world = row["iname"], chap = row["part"] })];
        Quests.quests = [.. quests.Select((row, i) => Quest(row, ChapterOf(row), i == 0 ? [] : [quests[i - 1]["iname"]]))];
        Quests.objectives = [.. quests.Select(Objectives)];
        foreach (var world in Quests.worlds) Say<SectionParam>(questTexts, world.iname, world.name, world.expr);
        foreach (var area in Quests.areas) Say<ChapterParam>(questTexts, area.iname, area.name, area.expr);
        foreach (var quest in Quests.quests)
        {
            Say<QuestParam>(questTexts, quest.iname, quest.name, quest.expr);
            questTexts[typeof(QuestParam).GenerateLocalizedID(quest.iname, "TITLE")] = quest.title;
            questTexts[typeof(QuestParam).GenerateLocalizedID(quest.iname, "COND")] = quest.cond;
        }

        string ChapterOf(Sheet.Row quest) =>
            chapters.Find(chapter => chapter["land"] == quest["chapter"])?["iname"] ?? throw quest.Wrong("belongs to no chapter");
    }

    private static JSON_QuestParam Quest(Sheet.Row row, string chapter, string[] before)
    {
        string iname = row["iname"], file = iname.ToLowerInvariant();
        return new JSON_QuestParam
        {
            iname = iname,
            title = row["place"],
            name = row["name"],
            expr = row["about"],
            cond = Content.World.Goals.Of(iname).Line,
            world = Section,
            area = chapter,
            cond_quests = before,
            nav = iname == Guide.Lessons.FirstQuest ? Guide.Lessons.FirstBattle : null!,
            type = (int)QuestTypes.Story,
            lv = row.Int("level"),
            aplv = 1,
            pt = row.Int("energy"),
            pexp = row.Int("exp"),
            uexp = row.Int("exp") * 3,
            gold = row.Int("gold"),
            mission = "MO_" + iname,
            map = [new JSON_MapParam { scn = file, set = file + "_set", btl = "", bgm = row["music"], ev = Story.Screenplay.Find(file + "_field") }],
            evst = Story.Screenplay.Find(file, "before"),
            evw = Story.Screenplay.Find(file, "after"),
            i_lyt = "",
            ticket = SkipTicket,
            is_auto_repeat_quest = 1,
            pnum = 1,
            unum = 5,
            win = Content.World.Goals.Of(iname).HasChief ? 1 : 0,
            lose = Content.World.Goals.Of(iname).Wards.Length > 0 ? 1 : 0,
            fclr_items = [.. row.List("prize").Select(PrizeId)],
        };
    }

    private static JSON_ObjectiveParam Objectives(Sheet.Row quest) => new()
    {
        iname = "MO_" + quest["iname"],
        objective = Content.World.Goals.Of(quest["iname"]).Stars(["KillAllEnemy", "LimitedTurn:" + quest["turns"], "NoDeath"], ("IT_BREAD", 1), ("IT_LETTER", 1), ("IT_KILN_TICKET", 1)),
    };
}
