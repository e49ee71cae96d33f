using Content.Home;
using Content.Screens;
using Content.Units;

namespace Content.Quests;

/// <summary>The story's quests: chapters like pages, the quests of one, and the quest that the player looks at.</summary>
internal static class QuestLists
{
    [Scene("QuestList")]
    private static GameObject[] Scene()
    {
        var root = Rooms.Root("QuestList");
        var screen = Ui.Screen("Quests");
        screen.SetParent(root.Transform, false);
        Shortcuts.Header(screen, "Story");
        Values.Purse(screen);
        var mostUsed = QuestShortcuts.AddTo(root, screen);

        var left = Ui.Panel(screen, Plate.Window, 24).Size(width: 540);
        var pager = Chapters(screen, left);
        var tabs = left.GameObject.Add<DifficultyTabs>();
        tabs.Tabs = Ui.Tabs(left, "Normal", "Elite", "Extra");
        foreach (var tab in tabs.Tabs) tab.WhyNot("This chapter has no such quests.");
        Ui.Button(tabs.Tabs[0].Transform.Parent!, "Shard round", size: ButtonSize.Small).Size(height: 44).Click(Rooms.Way(BookmarkRoom.Name));
        var list = tabs.List = List(left);
        list.BtnUnitRanking = mostUsed.GameObject;
        Progress(left, pager);
        var preview = Preview(Ui.Panel(screen, Plate.Window, 24), list);
        Guide.Lessons.AtQuests(preview, Shortcuts.Opener(screen));

        Graph(root, pager, list, preview);
        return [root];
    }

    private static void Graph(GameObject root, ChapterPager pager, QuestListV2 list, QuestPreview preview)
    {
        var latest = root.Node<FlowNode_SelectLatestChapter>();
        var progress = root.Node<FlowNode_ReqBtlCom>().Ignores(Unheard.OfProgress);
        var ranked = root.Node<FlowNode_RankingQuestSchedule>();
        root.Node<FlowNode_Startup>().Link(ranked).Link([FlowNode_RankingQuestSchedule.PIN_OUT_SOME, FlowNode_RankingQuestSchedule.PIN_OUT_NONE], progress);
        root.Hearing(GameManager.NewDay).Link(root.Node<FlowNode_RankingQuestSchedule>());
        var fromMap = root.Node<FlowNode_Variable>(static n => (n.Name, n.Value) = (WorldMapStop.Chosen, "1"));
        var forget = root.Node<FlowNode_Variable>(static n => n.Name = WorldMapStop.Chosen);

        // Whoever was led to a quest finds it chosen. Back from a battle, the list stands where it stood, unless the chapter has ended.
        var returned = root.Node<FlowNode_RestoreMenuVariable>(static n => (n.RestorePoint, n.ResetRestorePoint, n.AutoReset) = (RestorePoints.QuestList, RestorePoints.Home, true));
        progress.Link("Success", returned, FlowNode_RestoreMenuVariable.PIN_ID_COMPARE).Link(FlowNode_RestoreMenuVariable.PIN_ID_UNEQUAL, fromMap, "Compare").Link("!= Variable", latest);
        fromMap.Link("== Variable", forget, "Set");
        root.Hearing(Rooms.Anew).Link(fromMap, "Set"); // and so does whoever has read letters
        var pages = root.Node<FlowNode_GameObject>(n => n.Target = pager);
        var quests = root.Node<FlowNode_GameObject>(n => n.Target = list);
        var look = root.Node<FlowNode_GameObject>(n => n.Target = preview);
        foreach (var part in new[] { pages, quests })
        {
            latest.Link(part, part == quests ? "Normal" : "Refresh");
            forget.Link("Assigned", part, part == quests ? "Last difficulty" : "Refresh");
        }
        returned.Link(FlowNode_RestoreMenuVariable.PIN_ID_EQUAL, pages, "Back from a battle");
        returned.Link(FlowNode_RestoreMenuVariable.PIN_ID_EQUAL, quests, "Last difficulty");
        pages.Link("Turned", quests, "Last difficulty");
        root.Event("QUESTS_CONTENTS").Opens("Triggered", StoryContents.Window, "Chosen").Link("Chosen", pages, "A chapter was chosen elsewhere");
        var tabs = root.Node<FlowNode_UpdateParameter>(n => n.Target = pager.GameObject);
        var listed = root.Node<FlowNode_Delay>(static n => n.Timer = 0.001f); // the list and what stands beside it are more than one frame's work
        quests.Link([QuestListV2.PIN_OUT_DIFF_CHANGE_NORMAL, QuestListV2.PIN_OUT_DIFF_CHANGE_HARD, QuestListV2.PIN_OUT_DIFF_CHANGE_EXTRA], listed, "Start");
        listed.Link("Finished", look, "Choose the next one");
        listed.Link("Finished", pages, "Refresh");
        listed.Link("Finished", tabs, "Update");
        listed.Link("Finished", root.Node<FlowNode_RefreshHomeBgSection>()); // the crew goes home to where the player has been reading
        root.Node<FlowNode_OnQuestSelect>().Link(root.Node<FlowNode_QuestApCondNotifyPush>())
            .Link(FlowNode_QuestApCondNotifyPush.PIN_OUT_OUTPUT, look, "Show the chosen one");
        quests.Link("Story chosen", Arena.Stands.Start(root, RestorePoints.QuestList), FlowNode_StartQuest.PIN_IN_LOAD);

        look.Link(QuestPreview.PinOpen, Outing.Gate(root, RestorePoints.QuestList), "Create");
    }

    private static ChapterPager Chapters(Component screen, Component left)
    {
        var pager = left.GameObject.Add<ChapterPager>();
        var plate = Ui.Panel(left, Plate.Title, 0).Named("Chapter").Place(Align.UpperCenter, 0, 20, 400, 50);
        pager.Title = Ui.Text(plate, "", TextLook.Name, Align.MiddleCenter).Cover(16, 0, 16, 2);
        Ui.Press(plate).Click("QUESTS_CONTENTS");
        pager.PrevButton = Ui.Button(left, "", icon: Sign.Back).Named("Prev").Place(Align.UpperLeft, 14, 18, 46, 46);
        pager.NextButton = Ui.Button(left, "", icon: Sign.Next).Named("Next").Place(Align.UpperRight, -14, 18, 46, 46);
        pager.Place = Ui.Text(screen, "", TextLook.Secondary).Named("Place").BesideTitle(screen);
        Ui.Space(left).Size(height: 12);
        return pager;
    }

    public static QuestListV2 List(EngineObject left)
    {
        var view = Ui.List(left, gap: 14);
        var list = view.Content!.GameObject.Add<QuestListV2>();
        list.ShowAllQuests = false;
        list.RefreshOnStart = false;
        list.Descending = false;
        list.ScrollRect = view;
        list.ListID = 1;
        list.ItemTemplate = list.EventTemplateLimit = list.EliteQuestItem = list.EliteQuestDisAbleItem = list.ExtraQuestItem = list.StoryExtraQuestItem =
            list.StoryExtraQuestDisableItem = list.CombatPowerQuestItem = list.CombatPowerQuestLimitItem = Row(view, "Quest", Stars).GameObject;
        list.ScenarioQuestItem = Row(view, "Scene", static row => Ui.Icon(row, Sign.Book, 30).Colored(Skin.Cobalt)).GameObject;
        return list;
    }

    private static RowLayout Stars(EngineObject row) => Stars(row, 28, 12);

    public static RowLayout Stars(EngineObject row, float size, float gap)
    {
        var line = Ui.Line(row, gap);
        for (int i = 0; i < 3; i++) Values.Star(line, i, size);
        return line;
    }

    private static QuestRow Row(ScrollView view, string name, Func<EngineObject, Component> end)
    {
        var row = Ui.Row<ListItemEvents>(view, 92);
        row.GameObject.Name = name;
        var look = row.GameObject.Add<QuestRow>();
        look.Chosen = Ui.Image(row, Skin.Of(Plate.Row_Chosen)).Named("Chosen").Cover().GameObject;
        look.Chosen.Get<Image>()!.Kind = ImageKind.Sliced;
        var number = Ui.Panel(row, Plate.Inset, 0).Size(58, 50);
        look.Number = Ui.Text(number, "1-1", TextLook.Number, Align.MiddleCenter).Cover();
        var texts = Ui.Stack(row);
        Ui.Text(texts, "", TextLook.Name).Shows(ParameterTypes.QUEST_NAME).Wrap = false; // a long one gets smaller, and must not push its ground away
        var second = Ui.Line(texts, 10);
        look.Ground = Ui.Text(second, "", TextLook.Secondary).Shows(ParameterTypes.QUEST_SUBTITLE).GameObject;
        look.Tries = Ui.Text(second, "", TextLook.Secondary);
        look.PlayedOut = Ui.Tag(second, look: TagLook.Dark, text: "Done for today", sign: Sign.Check).GameObject;
        (look.End, look.Locked) = (end(row).GameObject, Ui.Icon(row, Sign.Lock, 30).Hidden().GameObject);
        Ui.Press(row).Click(row.Select);
        Friends.Rankings.Mark(second, row);
        Campaigns.AddTo(second, isShort: true); // last, for it takes its place even while it is empty
        return look.Hidden();
    }

    private static void Progress(EngineObject left, ChapterPager pager)
    {
        var card = Ui.Panel(left, Plate.Inset, 16, 8).Size(height: 92);
        var line = Ui.Line(card);
        Ui.Text(line, "Chapter stars", TextLook.Heading).Grow();
        pager.StarsText = Ui.Text(line, "0 / 9", TextLook.Number);
        pager.Stars = Ui.Gauge(card, GaugeKind.Half, 0, 9);
    }

    /// <param name="list">Where the quest stands, if it is in one. It knows what may be missing.</param>
    public static QuestPreview Preview(Component right, QuestListV2? list)
    {
        var preview = right.GameObject.Add<QuestPreview>();
        preview.List = list;
        var scene = Ui.Panel(right, Plate.Flat, 0).Size(height: 238);
        scene.Color = Color.FromRgb(0x2A46A4);
        Ground.SetDark(scene, true);
        preview.Map = Ui.Picture(scene).Place(Align.MiddleRight, -2, 0, 400, 234);
        var about = Ui.Stack(scene, 6).Cover(24, 12, 350, 12);
        preview.Place = Ui.Text(about, "", TextLook.Secondary);
        Ui.Text(about, "", TextLook.Title).Shows(ParameterTypes.QUEST_NAME);
        Ui.Text(about, "", TextLook.Body).Shows(ParameterTypes.QUEST_DESCRIPTION);
        preview.Level = Ui.Text(about, "", TextLook.Strong);
        var signs = Ui.Line(about);
        Values.WhoMayGo(Ui.Tag(signs, look: TagLook.Yolk));
        preview.Campaigns = Campaigns.AddTo(signs);

        Goal(right);
        var columns = Ui.Columns(right, 1.2f, 1);
        foreach (var column in columns) column.Spacing = 6; // or the headings lose their room in an extra quest, which has most to tell
        Ui.Text(columns[0], "Stars", TextLook.Heading);
        for (int i = 0; i < 3; i++) Values.Mission(columns[0], i);
        preview.Elements = WonWith(columns[0]);
        Ui.Text(columns[1], "Foes", TextLook.Heading);
        var foes = Ui.Line(columns[1], 10);
        preview.FoeTemplate = UnitParts.Face(foes, 62).Hidden().GameObject;
        preview.MoreFoes = Ui.Text(foes, "", TextLook.Number);
        var prizes = Ui.Line(columns[1], 8).Named("Prizes");
        prizes.Padding = new Padding(0, 0, 5, 0); // or the signs at their corners lie on the foes
        Ui.Text(prizes, "First victory", TextLook.Strong);
        preview.PrizeTemplate = Things.Gift(prizes, 54).Explained().Hidden();

        var foot = Ui.Line(right, 16, Align.LowerLeft);
        var gains = Ui.Stack(foot, 8);
        Ui.Text(gains, "Rewards", TextLook.Heading);
        var line2 = Ui.Line(gains, 10);
        Ui.Icon(line2, Emblem.Coin, 30);
        preview.Gold = Ui.Text(line2, "0", TextLook.Number);
        Ui.Icon(line2, Sign.Book, 26);
        preview.Exp = Ui.Text(line2, "0", TextLook.Number);
        preview.Finds = Finds(gains, 54, 6);
        Values.Onward(foot, "Prepare").Leads(preview.Pins(), QuestPreview.PinPrepare);
        return preview.Hidden(); // until a quest is chosen: nobody can set out for none
    }

    /// <summary>What wins the bound quest.</summary>
    public static void Goal(EngineObject parent)
    {
        var goal = Ui.Line(parent).Named("Goal");
        Ui.Icon(goal, Sign.Flag, 26);
        Ui.Text(goal, "", TextLook.Strong).Grow().Shows(ParameterTypes.QUEST_OBJECTIVE);
    }

    /// <summary>What can be found in the bound quest. Where there is more than has room, a tap on the last place shows all.</summary>
    public static QuestDropItemList Finds(Component parent, float side, int most)
    {
        var line = Ui.Line(parent, 6);
        var finds = line.GameObject.Add<QuestDropItemList>();
        (finds.ItemTemplate, finds.Most) = (Things.Item<DropItemIcon>(line, side, counted: false).Hidden().GameObject, most);
        var more = Ui.Button(line, "", size: ButtonSize.Small).Named("More").Size(side, side);
        finds.More = more.Click(more.GameObject.Add<QuestLook>().LookCloser);
        return finds;
    }

    /// <summary>An extra quest tells which elements have won it by themselves, since missions ask for that.</summary>
    private static ExtraQuestTrophyProgressPanel WonWith(Component parent)
    {
        var panel = Ui.Line(parent, 4).Named("WonWith").Hidden().GameObject.Add<ExtraQuestTrophyProgressPanel>();
        Ui.Text(panel, "Won alone by", TextLook.Small).Grow();
        Emblem[] signs = [Emblem.Element_Fire, Emblem.Element_Water, Emblem.Element_Wind, Emblem.Element_Thunder, Emblem.Element_Shine, Emblem.Element_Dark];
        (panel.mElementIcons_On, panel.mElementIcons_Off) = ([null, .. signs.Select(sign => Ui.Icon(panel, sign, 24))], [null, .. signs.Select(Pale)]);
        return panel;

        Image Pale(Emblem sign)
        {
            var icon = Ui.Icon(panel, sign, 24);
            icon.Color = Color.White with { A = 0.25f };
            return icon;
        }
    }

    /// <summary>The same for a quest that the player is about to set out for.</summary>
    [Tree("UI/QuestDetail")]
    private static GameObject Detail()
    {
        var window = Ui.Window<QuestDetail>("QuestDetail").Plays(Motions.Dialog());
        Ui.Header(window).Shows(ParameterTypes.QUEST_NAME);
        Ui.Text(window, "", TextLook.Body).Shows(ParameterTypes.QUEST_DESCRIPTION);
        Goal(Ui.Panel(window, Plate.Inset));

        var rules = Ui.Line(window).Named("Rules");
        Ui.Tag(rules, "No second try after a defeat", TagLook.Danger).Shows(ParameterTypes.QUEST_IS_MAP_NO_CONTINUE);
        Values.WhoMayGo(Ui.Tag(rules, look: TagLook.Yolk));
        Ui.Tag(rules, "No blow goes beyond a limit", TagLook.Dark).Shows(ParameterTypes.QUEST_IS_MAP_DAMAGE_LIMIT);
        Ui.Tag(rules, "Reserves can step in", TagLook.Good).Shows(ParameterTypes.QUEST_IS_UNIT_CHANGE);

        Campaigns.AddTo(rules);
        Ui.Text(rules, "", TextLook.Secondary).Grow().Shows(ParameterTypes.QUEST_UI_DETAIL_INFO);

        Ui.Text(window, "Stars", TextLook.Heading);
        var missions = Ui.Stack(window);
        window.m_ContentRoot = missions.GameObject;
        window.m_NoMissionText = Ui.Text(missions, "There are none to win here.", TextLook.Secondary).GameObject;
        var row = Values.Mission(missions, 0).GameObject.Add<QuestMissionItem>();
        (row.Star, row.ObjectigveParam) = (row.AllInChildren<GameParameter>(inactive: true)[0], row.AllInChildren<GameParameter>(inactive: true)[1]);
        window.m_RewardItemTemplate = window.m_RewardUnitTemplate = window.m_RewardArtifactTemplate = window.m_RewardCardTemplate = window.m_RewardNothingTemplate = row;

        var heading = Ui.Text(window, "What can be found here", TextLook.Heading);
        var all = GrowthParts.Grid(window, 12, new(50), 6);
        var finds = all.GameObject.Add<QuestDropItemList>();
        (finds.ItemTemplate, finds.Heading) = (Things.Item<DropItemIcon>(all, 50, counted: false).Hidden().GameObject, heading.GameObject);

        Ui.Space(window);
        var closer = window.GameObject.Add<WindowCloser>();
        Ui.Button(Ui.Footer(window), "Close").Grow().GoesBack().Click(closer.Close);
        return window.GameObject;
    }
}
