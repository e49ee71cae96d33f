using Content.Events;
using Content.Missions;
using Content.Screens;

namespace Content.Quests;

/// <summary>Winning without a battle: how many times, and what came of it.</summary>
internal static class Skips
{
    /// <summary>What a round without the player's own battle doesn't bring.</summary>
    public const string Unfought = "The gold that foes carry and most of their food are only found in battles that you fight.";

    [Tree("UI/RaidSettings")]
    private static GameObject Settings()
    {
        var window = Ui.Dialog<RaidSettingsWindow>("RaidSettings");
        Ui.Header(window, "Skip the battle");
        var (minus, number, plus) = Ui.Counter(Ui.Line(window, align: Align.MiddleCenter));
        (window.SubButton, window.CountText, window.AddButton) = (minus, number, plus);
        window.Slider = Ui.Slider(window, 1, 2, whole: true);
        var costs = Ui.Panel(window, Plate.Inset, 14, 8);
        (window.CostText, window.TicketText) = (Cost(costs, Skin.Of(Emblem.Cup), "Stamina"), Cost(costs, null, "Night Train Tickets"));
        var cost = window.CostText.Transform.Parent!;
        (window.CostName, window.StaminaSign) = (cost.InChildren<Label>(), cost.InChildren<Image>()!.GameObject);
        window.WritSign = Ui.Picture(cost).Size(34, 34).Hidden();
        window.WritSign.Transform.SiblingIndex = 0;
        var tries = Ui.Line(window, align: Align.MiddleCenter);
        Ui.Word(Ui.Tag(tries, "Extra quests left today", TagLook.Cobalt)).Shows(ParameterTypes.QUEST_UI_STORYEX_RESTCOUNT);
        window.StoryExChallengeCount = tries.GameObject;
        Ui.Text(window, Unfought, TextLook.Secondary, Align.MiddleCenter);
        Ui.Space(window);
        var foot = Ui.Footer(window);
        Ui.Button(foot, "Not now").Size(width: 190).GoesBack().Click(window.GameObject.Add<WindowCloser>().Close);
        Ui.Button(foot, "Skip them", ButtonKind.Yolk).Size(width: 190).Click(window.OnOKClick);
        return window.GameObject;
    }

    /// <param name="sign">None for the ticket's.</param>
    public static Label Cost(EngineObject panel, Sprite? sign, string what)
    {
        var line = Ui.Line(panel);
        if (sign is null) Ui.Picture(line, Ref.To<Texture2D>("ItemIcon/it_skip_ticket")).Size(34, 34);
        else Ui.Image(line, sign).Size(34, 34);
        Ui.Text(line, what).Grow();
        return Ui.Text(line, "0", TextLook.Number);
    }

    [Tree(RaidResultWindow.Path)]
    private static GameObject Result()
    {
        var window = Ui.Dialog<RaidResultWindow>("RaidResult", WindowSize.Large).Tall(600);
        (window.ResultScrollInterval, window.ExpGainTimeMax) = (0.3f, 0.8f);
        Ui.Header(window, "Back with the spoils");
        var sides = Ui.Columns(window, 1, 1.25f);
        var player = Ui.Line(Ui.Panel(sides[0], Plate.Inset, 14), 10);
        Ui.Value(player, ParameterTypes.GLOBAL_PLAYER_NAME, TextLook.Heading);
        Ui.Word(player, "Lv", TextLook.Secondary);
        window.TxtPlayerLvVal = Ui.Text(player, "", TextLook.Heading);
        window.PlayerGauge = Ui.Gauge(player, GaugeKind.Jewel, thin: true).Grow();
        window.TxtPlayerExpVal = Ui.Text(player, "", TextLook.Number);
        var crew = Ui.Line(sides[0]);
        Ui.Text(crew, "Crew", TextLook.Heading).Grow();
        window.TxtUnitExpVal = Ui.Text(crew, "", TextLook.Number);
        var row = Ui.Row<Image>(Ui.List(sides[0], gap: 6), 72).Named("Unit");
        UnitParts.Face(row, 54).Name = Ui.Text(row, "", TextLook.Name).Size(width: 120);
        Ui.Gauge(row, GaugeKind.Experience, parts: 5, thin: true).Grow().Shows(ParameterTypes.UNIT_EXP);
        Ui.Tag(row, Align.MiddleRight, -12, 0, "sys.LEVEL_RISEN", TagLook.Good).Named("Risen").GameObject.Add<CanvasGroup>();
        row.Plays(new MotionGraph().State("learning", new MotionClip().Fade(0, 0, 0, path: "Risen"))
            .State("risen", new MotionClip().Fade(0, 1, 0.1f, path: "Risen").Zoom(1.4f, 1, 0.25f, path: "Risen")).Go("risen", "levelup"));
        window.UnitListItem = row.Hidden().GameObject;

        var head = Ui.Line(sides[1]);
        Ui.Text(head, "Found", TextLook.Heading);
        window.TxtRuns = Ui.Text(head, "", TextLook.Secondary).Grow();
        Ui.Icon(head, Emblem.Coin, 32);
        window.TxtGainGoldVal = Ui.Text(head, "", TextLook.Name);
        window.ByRun = Ui.Button(head, "Each round", size: ButtonSize.Small).Size(width: 130).Click(window.SwitchLists).Hidden().GameObject;
        window.NothingFound = Ui.Text(sides[1], "Nothing else, this time.", TextLook.Secondary).Hidden().GameObject;
        var all = Ui.List(sides[1], 4, Things.Cell);
        window.DropItemWindow = all.GameObject;
        window.TreasureListItem = Things.NamedGift(all).Hidden().GameObject;
        Rounds(window, sides[1]);

        window.NewItemBadge = Ui.New(window.TreasureListItem.Transform.Parent!, 2, 6).Hidden().GameObject;

        var done = Ui.Footer(window).Size(height: 66);
        window.ReturnToQuestListButton = Ui.Button(done, "To the quests").Size(width: 210).Click("RAIDRESULT_QUESTS").Hidden();
        window.AutoRepeatQuestStartBtn = Repeats.Again(done, "RAIDRESULT_REPEAT", new(210, 62)).Hidden();
        Ui.Button(done, "Good", ButtonKind.Yolk).Size(width: 240).GoesBack().Click(window.GameObject.Add<WindowCloser>().Close);
        var hurry = Ui.TapArea(window.Transform.Find("Frame")!).Named("Hurry").Click("RAIDRESULT_HURRY");
        var pins = window.Pins();
        window.Event("RAIDRESULT_HURRY").Link(pins, "Hurry");
        window.Node<FlowNode_Startup>().Link(pins, "Show the finds").Link("Finds shown", pins, "Count for the player")
            .Link("Player counted", pins, "Count for the crew").Link("Crew counted", window.Node<FlowNode_ConceptCardGetUnit>()).Link(LevelUp.IfRisen(window));
        pins.Link("Crew counted", window.Node<FlowNode_ToggleGameObject>(n => n.Target = done.Hidden().GameObject), "Enable");
        pins.Link("Crew counted", window.Node<FlowNode_ToggleGameObject>(n => n.Target = hurry.GameObject), "Disable");
        Lead(window, pins);
        return window.GameObject;
    }

    /// <summary>The same finds, round by round.</summary>
    private static void Rounds(RaidResultWindow window, EngineObject side)
    {
        var list = Ui.List(side, gap: 6);
        window.ResultLayout = list.Hidden().GameObject;
        var round = window.ResultTemplate = Ui.Row<RaidResultElement>(list, 72).Hidden();
        var words = Ui.Stack(round, 0).Size(width: 92);
        (round.TxtTitle, round.TxtGold) = (Ui.Text(words, "", TextLook.Strong), Ui.Text(words, "", TextLook.Small));
        round.ItemTemplate = Things.Gift(Ui.Line(round, 4).Grow(), 50).Hidden().GameObject;
    }

    /// <summary>Leads each of the outputs for a list of quests into its room.</summary>
    private static IEnumerable<FlowNode> ToLists(FlowNode_GameObject pins)
    {
        (int Pin, string? Room)[] lists =
        [
            (RaidResultWindow.PIN_GOTO_QUEST, "QuestList"), (RaidResultWindow.PIN_GOTO_EVENT, EventRoom.Name), (RaidResultWindow.PIN_GOTO_GENESIS, SagaRooms.Genesis),
            (RaidResultWindow.PIN_GOTO_ADVANCE, SagaRooms.Advance), (RaidResultWindow.PIN_GOTO_DRAGONGOD, SagaRooms.Points),
            (RaidResultWindow.PIN_GOTO_POINTEVENT, SagaRooms.Points),
        ];
        return [.. lists.Select(list => pins.Link(list.Pin, pins.To(list.Room))), .. ToOthers(pins)];
    }

    /// <summary>The same for quests that have rooms of their own: the one for the chosen quest, or home.</summary>
    private static IEnumerable<FlowNode> ToOthers(FlowNode_GameObject pins)
    {
        var kind = pins.Link(RaidResultWindow.PIN_GOTO_UNKNOWN, pins.Node<FlowNode_CheckSelectedQuestType>(static n => n.m_TargetDataType = FlowNode_CheckSelectedQuestType.eDataType.GlobalVars_SelectedQuestID));
        (int Pin, string Room)[] rooms =
        [
            (FlowNode_CheckSelectedQuestType.OUTPUT_CHARACTER, TaleRoom.Name), (FlowNode_CheckSelectedQuestType.OUTPUT_TOWER, Towers.TowerRoom.Name),
            (FlowNode_CheckSelectedQuestType.OUTPUT_MULTI, Multiplayer.CoopBoard.Name),
        ];
        var others = Pin.DeclaredBy(typeof(FlowNode_CheckSelectedQuestType)).Where(static pin => pin.PinType == PinTypes.Output).Select(static pin => pin.PinID)
            .Except(rooms.Select(static room => room.Pin)).Except([FlowNode_CheckSelectedQuestType.OUTPUT_BEGINNER]);
        var yard = kind.Link(FlowNode_CheckSelectedQuestType.OUTPUT_BEGINNER, pins.Node<FlowNode_SetGoToBeginnerQuest>(), "SetTrue");
        return
        [
            .. rooms.Select(room => kind.Link(room.Pin, pins.To(room.Room))), kind.Link([.. others.Select(static pin => (PinRef)pin)], pins.To(null)),
            yard.LeadsToPage(default, MissionPages.Page.Tips),
        ];
    }

    /// <summary>Where an item is found. It opens over the item's own window, and goes with it.</summary>
    [Tree("UI/WhereFound")]
    public static GameObject WhereFound()
    {
        var window = Ui.Dialog<CommonMaterialQuestWindow>("WhereFound", WindowSize.Medium);
        window.TitleText = Ui.Header(window, exit: "Closed");
        Ui.Text(window, "Foes leave it in these quests.", TextLook.Secondary);
        window.Quests = QuestParts.QuestRows(window);
        _ = ToLists(window.Pins());
        Home.Rooms.GoesOnLeaving(window.GameObject);
        return window.GameObject;
    }

    /// <summary>From a quest that was repeated, to its list or once more round.</summary>
    private static void Lead(RaidResultWindow window, FlowNode_GameObject pins)
    {
        var gone = window.Node<FlowNode_DestroyObject>(n => n.Target = window.GameObject);
        window.Event("RAIDRESULT_QUESTS").Link(pins, RaidResultWindow.PIN_INPUT_RETURN_QUEST);
        foreach (var way in ToLists(pins)) way.Link(gone);

        window.Event("RAIDRESULT_REPEAT").Link(pins, RaidResultWindow.PIN_INPUT_AUTO_REPEAT_INIT);
        var again = window.Event("RAIDRESULT_REPEAT").Opens("Triggered", Repeats.Start, "Started");
        again.Link(["Closed", "Started"], pins, RaidResultWindow.PIN_INPUT_AUTO_REPEAT_REVERT);
        again.Link("Started", gone);
    }
}
