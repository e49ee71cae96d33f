namespace Content.Tables;

// Quests beside the story: elite ones, those of the day and of the week, those behind keys and in the archive, and the crew's own.
public sealed partial class World
{
    public const string PieceSection = "WD_PIECE", SkipTicket = "IT_SKIP_TICKET";
    private const string TaleSection = "WD_CHARA", SpareKey = "IT_SPARE_KEY", ReadersTicket = "IT_READERS_TICKET";
    private const string StorySeries = "QE_ST", LandSeries = "QE_LA";
    private const int EliteTries = 3;

    private enum SideKind
    {
        Daily,
        Limited,
        Key,
        Encounter,
        Season,
        Artifact,
        Tale,
        Strength,
        Guest,
        Practice,
        Near,
    }

    /// <summary>Every table whose rows are fought on a spare ground: iname, name, ground, level, foes, finds, prize and about.</summary>
    public static IEnumerable<Sheet.Row> FieldQuests => Sheet.Read("SideQuests").Rows.Concat(Sheet.Read("SagaQuests").Rows);

    /// <summary>Where field quests go on when their first map is won.</summary>
    public static IEnumerable<Sheet.Row> FurtherMaps => Sheet.Read("FurtherMaps").Rows;

    /// <summary>One of the story's own, in its later parts.</summary>
    public static bool IsStory(Sheet.Row quest) => quest["iname"].StartsWith(StorySeries, StringComparison.Ordinal);

    private void AddSideQuests()
    {
        Item(SpareKey, "Spare Key", "Was under the mat. Opens a locked quest.", EItemType.Other, EItemTabType.Ticket, 2);
        Item(ReadersTicket, "Reader’s Ticket", "Opens a past event in the archive.", EItemType.Other, EItemTabType.Ticket, 2);
        AddSection(SectionParam.DAILY_SECTION_INAME, "Events");
        AddSection(TaleSection, "Tales");
        AddSection(PieceSection, "Shards");
        AddSection(SectionParam.RENTAL_SECTION_INAME, "Guests");
        var chapters = Sheet.Read("SideChapters").Rows.ToDictionary(static row => row["iname"]);
        foreach (var rows in Sheet.Read("SideQuests").Rows.GroupBy(static row => (Chapter: row["chapter"], Series: row["iname"][..5])))
        {
            var chapter = chapters.GetValueOrDefault(rows.Key.Chapter);
            string? before = null;
            foreach (var row in rows)
            {
                var quest = AddFieldQuest(row, QuestTypes.Event, rows.Key.Chapter, SectionParam.DAILY_SECTION_INAME, chapter?["name"] ?? (rows.Key.Series == "QE_EX" ? "Extra" : "Elite"), before);
                quest.gold = row.Int("gold", quest.gold);
                if (chapter is null && IsStory(row)) MakeStory(quest);
                else if (chapter is null && rows.Key.Series == "QE_EX") MakeExtra(quest, row);
                else if (chapter is null) MakeElite(quest, row);
                else if (quest.iname == Guide.Lessons.PracticeQuest) MakeLesson(quest);
                else if (chapter.Enum<SideKind>("kind") == SideKind.Tale) MakeTale(quest);
                else if (chapter.Enum<SideKind>("kind") == SideKind.Guest)
                    (quest.type, quest.world, quest.ticket, quest.is_auto_repeat_quest) = ((int)QuestTypes.UnitRental, SectionParam.RENTAL_SECTION_INAME, "", 0);
                else Schedule(quest, chapter);
                if (rows.Key.Series == LandSeries) LetIn(quest, row);
                before = quest.type is (int)QuestTypes.CombatPower or (int)QuestTypes.Beginner || rows.Key.Series == LandSeries ? null : quest.iname; // those ask for something else, or for nothing
            }
        }
        foreach (var chapter in chapters.Values) AddSideChapter(chapter);
        foreach (var row in Sheet.Read("Scenes").Rows) AddScene(row);
        Quests.CombatPowerQuest = Sheet.Records<JSON_CombatPowerQuestParam>("Strengths");
        Quests.parties = Sheet.Records<JSON_QuestPartyParam>("Casts");
        foreach (var cast in Quests.parties) Array.Find(Quests.quests, quest => quest.iname == cast.iname)!.party_id = cast.iname;
        AddFindsOfTheDay();
        AddCampaigns();
    }

    // The game knows only periods, so each of these days has its own.
    private void AddCampaigns()
    {
        var rows = Sheet.Read("Campaigns").Rows;
        Quests.CampaignChildren =
        [
            .. rows.Select(static row => new JSON_QuestCampaignChildParam
            {
                iname = row["iname"], scope = (int)(row.Find("unit") is null ? QuestCampaignScopes.QuestType : QuestCampaignScopes.Unit),
                quest_type = (int)row.Enum<QuestTypes>("quests"), quest_id = "", unit = row.Find("unit") ?? "",
                drop_rate = 100, drop_num = row.Int("finds"), ap_rate = row.Int("energy"), exp_player = row.Int("player"), exp_unit = row.Int("units"),
            }),
        ];
        Quests.CampaignTrust =
        [
            .. rows.Where(static row => row.Int("trust") != 100 || row.Int("often") != 100 || row.Find("card") is not null).Select(row => new JSON_QuestCampaignTrust
            {
                children_iname = row["iname"], concept_card = row.Find("card")!,
                card_trust_qe_bonus = Changed(row, "trust", Master.Fix[0].card_trust_qe_bonus),
                card_trust_lottery_rate = Changed(row, "often", Master.Fix[0].card_trust_lottery_rate),
            }),
        ];
        Quests.CampaignInspSkill =
        [
            .. from row in rows
               let favour = row.Find("skill")?.Split(':')
               where favour is not null
               select new JSON_QuestCampaignInspSkill { children_iname = row["iname"], insp = favour[0], rate = Number(favour[1]) },
        ];
        Quests.CampaignParents =
        [
            .. from row in rows
               from day in DaysLike(row, row["day"])
               select new JSON_QuestCampaignParentParam
               {
                   iname = $"{row["iname"]}_{day:yyMMdd}", begin_at = $"{day:yyyy-MM-dd} 00:00:00", end_at = $"{day:yyyy-MM-dd} 23:59:59", children = [row["iname"]],
               },
        ];

        // A campaign names only what it changes.
        static int Changed(Sheet.Row row, string column, int usual) => row.Int(column) == 100 ? 0 : usual * row.Int(column) / 100;
    }

    /// <summary>A quest without a battle: a scene that opens beside the story.</summary>
    private void AddScene(Sheet.Row row)
    {
        var quest = new JSON_QuestParam
        {
            iname = row["iname"], title = "A scene", name = row["name"], expr = row["about"], cond = "", world = Section, area = row["chapter"], mission = "", i_lyt = "",
            cond_quests = [row["after"]], type = (int)QuestTypes.Free, lv = 1, aplv = 1, map = [], evst = Story.Screenplay.Find(row["iname"].ToLowerInvariant(), "before"),
        };
        Quests.quests = [.. Quests.quests, quest];
        Say<QuestParam>(questTexts, quest.iname, quest.name, quest.expr);
        questTexts[typeof(QuestParam).GenerateLocalizedID(quest.iname, "TITLE")] = quest.title;
    }

    private void AddSection(string iname, string name)
    {
        Quests.worlds = [.. Quests.worlds, new JSON_SectionParam { iname = iname, name = name, expr = name, hide = 1 }];
        Say<SectionParam>(questTexts, iname, name, name);
    }

    private JSON_ChapterParam AddChapter(string iname, string section, string name, string about)
    {
        var chapter = new JSON_ChapterParam { iname = iname, name = name, expr = about, world = section, chap = section };
        Quests.areas = [.. Quests.areas, chapter];
        Say<ChapterParam>(questTexts, iname, name, about);
        return chapter;
    }

    private void AddSideChapter(Sheet.Row row)
    {
        var kind = row.Enum<SideKind>("kind");
        var chapter = AddChapter(row["iname"], SectionOf(kind), row["name"], row["about"]);
        (chapter.limit, chapter.banr) = (row.Int("tries"), row.Find("banner") is { } banner ? "Chapters/" + banner : "");
        (chapter.item, chapter.beginner_lock) = (row.Find("card") ?? "", row.Int("lessons"));
        if (kind == SideKind.Key) (chapter.keyitem1, chapter.keynum1, chapter.keytime) = (SpareKey, 1, row.Int("minutes") * 60);
        if (kind is < SideKind.Encounter or > SideKind.Artifact) return;
        chapter.hurl = Sheet.Read("Pages").Rows.Select(static page => page["id"]).FirstOrDefault(id => id == "events/" + row["iname"]) ?? "";
        string[] prizes = [.. Quests.quests.Where(quest => quest.area == chapter.iname).SelectMany(static quest => quest.fclr_items).Select(static item => item.Split(',')[0])];
        string[] met = [.. prizes.Select(static item => item.Replace("IT_SHARD_", "UN_V2_")).Where(id => Array.Exists(Master.Unit, unit => unit.iname == id))];
        Quests.archives =
        [
            .. Quests.archives ?? [],
            new JSON_ArchiveParam
            {
                iname = "AC" + chapter.iname[2..], area_iname = chapter.iname, type = kind - SideKind.Encounter, begin_at = "2026-01-01", keyitem1 = ReadersTicket,
                keynum1 = 1, keytime = row.Int("minutes") * 60, unit1 = met.ElementAtOrDefault(0) ?? "", unit2 = met.ElementAtOrDefault(1) ?? "",
                items = [.. prizes.Select(static item => new JSON_ArchiveItemsParam { id = item })],
            },
        ];
    }

    private static string SectionOf(SideKind kind) => kind switch
    {
        SideKind.Tale => TaleSection,
        SideKind.Guest => SectionParam.RENTAL_SECTION_INAME,
        _ => SectionParam.DAILY_SECTION_INAME,
    };

    /// <summary>Adds a quest with its missions, finds and texts. What it costs and gives follows from its level.</summary>
    private JSON_QuestParam AddFieldQuest(Sheet.Row row, QuestTypes type, string chapter, string section, string place, string? before)
    {
        string iname = row["iname"], file = iname.ToLowerInvariant();
        int level = row.Int("level"), energy = 4 + level / 4;
        var goals = Content.World.Goals.Of(iname);
        var further = FurtherMaps.Where(map => map["quest"] == iname).ToArray();
        var quest = new JSON_QuestParam
        {
            iname = iname, title = place, name = row["name"], expr = row["about"], cond = goals.Line, world = section, area = chapter,
            cond_quests = before is null ? [] : [before], type = (int)type, lv = level, aplv = 1, pt = energy, pexp = 12 * energy, uexp = 15 * level,
            gold = 250 + 45 * level, mission = "MO_" + iname, ticket = SkipTicket, is_auto_repeat_quest = 1, i_lyt = "", atag = string.Join(',', FieldOf(iname, "only")), pnum = 1, unum = 5,
            win = goals.HasChief ? 1 : 0, lose = goals.Wards.Length > 0 ? 1 : 0,
            sprt = Quests.quests[0].sprt, fclr_items = [.. row.List("prize").Select(PrizeId)],
            map = [Map(row), .. further.Select(Map)],
            evst = Story.Screenplay.Find(file, "before"), evw = Story.Screenplay.Find(file, "after"),
        };
        Quests.quests = [.. Quests.quests, quest];
        if (FieldOf(iname, "weather").Length > 0) Quests.WeatherSet = [.. Quests.WeatherSet, Sky(quest)];
        Quests.objectives = [.. Quests.objectives, new JSON_ObjectiveParam
        {
            iname = quest.mission,
            objective = goals.Stars(["KillAllEnemy", "LimitedTurn:16", "NoDeath"], ("IT_BREAD", 1), ("IT_LETTER", 1), (SkipTicket, 2)),
        }];
        Say<QuestParam>(questTexts, iname, quest.name, quest.expr);
        questTexts[typeof(QuestParam).GenerateLocalizedID(iname, "TITLE")] = quest.title;
        questTexts[typeof(QuestParam).GenerateLocalizedID(iname, "COND")] = quest.cond;
        AddFinds(iname, iname, [.. row.List("finds").SelectMany(ItemsOf)]);
        foreach (var map in further) AddFinds(iname, map["iname"], [.. map.List("finds").SelectMany(ItemsOf)]);
        return quest;

        static JSON_MapParam Map(Sheet.Row row)
        {
            string file = row["iname"].ToLowerInvariant();
            return new JSON_MapParam { scn = row["ground"], set = file + "_set", btl = "", bgm = Content.World.Fields.Of(row).Music, ev = Story.Screenplay.Find(file + "_field") };
        }

        // RUNES_EMBER stands for every stone of that set; CC_DUEL is a card.
        static IEnumerable<string> ItemsOf(string find) => IsCard(find) ? [find]
            : find.Split('_') is ["RUNES", var set] ? Enumerable.Range(1, RunePlaces).Select(place => $"IT_RUNE_{set}_{place}") : ["IT_" + find];
    }

    /// <summary>On some days of the week, other things are found.</summary>
    private void AddFindsOfTheDay()
    {
        foreach (var row in Sheet.Read("DayFinds").Rows)
        {
            string quest = row["quest"];
            string[] finds = [.. row.List("finds").Select(static find => "IT_" + find)];
            Drops.simpleDropTable = [.. Drops.simpleDropTable, .. DaysLike(row, row["day"]).Select(day => new JSON_SimpleDropTableParam
            {
                iname = $"{DropsOf(quest)}:{day:yyMMdd}", begin_at = $"{day:yyyy-MM-dd} 00:00:00", end_at = $"{day:yyyy-MM-dd} 23:59:59", droplist = finds,
            })];
            foreach (string item in finds.Distinct()) FoundIn(item, quest);
        }
    }

    /// <summary>Units, cards and gear bear their whole names; all else is an item.</summary>
    private static string PrizeId(string prize) => prize.Split('_')[0] is "UN" or "CC" or "AF" ? prize : "IT_" + prize;

    private static bool IsCard(string find) => find.StartsWith("CC_", StringComparison.Ordinal);

    // Each map of a quest has its own.
    private void AddFinds(string quest, string map, string[] finds)
    {
        string[] cards = Array.FindAll(finds, IsCard), items = Array.FindAll(finds, static find => !IsCard(find));
        Drops.simpleDropTable = [.. Drops.simpleDropTable, new() { iname = DropsOf(map), droplist = items, dropcards = cards }];
        Drops.simpleLocalMaps = [.. Drops.simpleLocalMaps, new() { iname = SetOf(map), droplist = [DropsOf(map)] }];
        foreach (string item in items.Distinct()) FoundIn(item, quest);
    }

    private void FoundIn(string item, string quest)
    {
        if (Array.Find(Drops.simpleQuestDrops, drop => drop.iname == item) is not { } known) Drops.simpleQuestDrops = [.. Drops.simpleQuestDrops, new() { iname = item, questlist = [quest] }];
        else if (!known.questlist.Contains(quest)) known.questlist = [.. known.questlist, quest];
    }

    /// <summary>A quest of the story's later parts. The first of a part opens with the part.</summary>
    private void MakeStory(JSON_QuestParam quest)
    {
        var row = Sheet.Read("Chapters").Rows.Find(row => row["iname"] == quest.area)!;
        var part = Array.Find(Quests.worlds, part => part.iname == row["part"])!;
        (quest.type, quest.world, quest.title) = ((int)QuestTypes.Story, part.iname, row["land"]);
        questTexts[typeof(QuestParam).GenerateLocalizedID(quest.iname, "TITLE")] = quest.title;
        if (quest.cond_quests.Length == 0) quest.cond_quests = [part.release_key_quest];
    }

    /// <summary>A fight that costs nothing and pays nothing. Nobody is so strong that it ends before its lessons do.</summary>
    private static void MakeLesson(JSON_QuestParam quest)
    {
        quest.type = (int)QuestTypes.Tutorial;
        quest.nav = Guide.Lessons.PracticeFight;
        (quest.pt, quest.gold) = (0, 0);
        (quest.pexp, quest.uexp) = (0, 0);
        (quest.mission, quest.ticket) = ("", "");
        (quest.is_auto_repeat_quest, quest.notitm) = (0, 1);
        quest.dmg_up_en = 40;
    }

    private static void MakeElite(JSON_QuestParam quest, Sheet.Row row)
    {
        quest.type = (int)QuestTypes.Free;
        quest.mode = (int)QuestDifficulties.Elite;
        quest.world = Section;
        quest.cond_quests = [row["ground"].ToUpperInvariant()];
        quest.limit = EliteTries;
        quest.dayreset = 1;
        quest.reset_cost = "RS_USUAL";
        quest.reset_max = 2;
    }

    /// <summary>The hardest form of a quest. It asks for the unit whose shards it gives, and all of them share their tries.</summary>
    private static void MakeExtra(JSON_QuestParam quest, Sheet.Row row)
    {
        MakeElite(quest, row);
        (quest.type, quest.mode, quest.cond_quests) = ((int)QuestTypes.StoryExtra, (int)QuestDifficulties.Extra, [row["ground"].ToUpperInvariant().Replace("_ST_", "_EL_")]);
        quest.extra = 1;
        quest.open_unit = "UN_V2_" + row["prize"].Split('_', ',')[1];
    }

    /// <summary>Only people of the land after which the quest is called may go.</summary>
    private void LetIn(JSON_QuestParam quest, Sheet.Row row)
    {
        int land = Array.FindIndex(Places, land => quest.iname.EndsWith(land, StringComparison.OrdinalIgnoreCase));
        if (land < 0) throw row.Wrong("is called after no land");
        (quest.rdy_cnd, quest.is_auto_repeat_quest) = ("QC_" + Places[land], 0);
        Quests.conditions = [.. Quests.conditions ?? [], new JSON_QuestCondParam { iname = quest.rdy_cnd, birth = [GameUtility.Birthplaces[land]] }];
    }

    // A quest that is hidden shows only while the server says that it is open, and so do its scenes.
    private static void OpenOn(JSON_QuestParam quest, Sheet.Row days)
    {
        quest.youbi = string.Join(',', days.List("days").Select(day => DayNumber(days, day)));
        quest.hide = quest.replay_limit = quest.youbi.Length > 0 ? 1 : 0;
    }

    private static void Schedule(JSON_QuestParam quest, Sheet.Row chapter)
    {
        if (chapter.Enum<SideKind>("kind") == SideKind.Strength) quest.type = (int)QuestTypes.CombatPower;
        if (chapter.Enum<SideKind>("kind") == SideKind.Practice) quest.type = (int)QuestTypes.Beginner;
        if (chapter.Enum<SideKind>("kind") == SideKind.Near) quest.type = (int)QuestTypes.Gps;
        OpenOn(quest, chapter);
        quest.key_limit = chapter.Int("wins");
        quest.subtype = (int)(chapter.Enum<SideKind>("kind") == SideKind.Daily ? SubQuestTypes.Normal : SubQuestTypes.Limited);
    }

    /// <summary>All dates of a weekday.</summary>
    private static IEnumerable<DateTime> DaysLike(Sheet.Row row, string day)
    {
        return Enumerable.Range(0, SeasonsOf(days: 7)).Select(week => FirstMonday.AddDays(7 * week - 1 + DayNumber(row, day)));
    }

    private static int DayNumber(Sheet.Row row, string day) =>
        Array.FindIndex(Enum.GetNames<DayOfWeek>(), name => name[..3] == day) is >= 0 and var found ? found : throw row.Wrong($"has no day {day}");

    private void MakeTale(JSON_QuestParam quest)
    {
        quest.type = (int)QuestTypes.Character;
        if (quest.iname.StartsWith("QE_PC", StringComparison.Ordinal))
        {
            quest.world = PieceSection;
            quest.limit = EliteTries;
            quest.dayreset = 1;
            quest.is_auto_repeat_quest = 0;
            return;
        }
        quest.world = TaleSection;
        quest.ticket = "";
        quest.is_auto_repeat_quest = 0;
        quest.rdy_cnd_ch = "QC_" + quest.iname;
        Quests.conditions = [.. Quests.conditions ?? [], new JSON_QuestCondParam { iname = quest.rdy_cnd_ch, ulvmin = quest.lv }];
        if (quest.area.StartsWith("UN_", StringComparison.Ordinal)) quest.units = [quest.area];
    }
}
