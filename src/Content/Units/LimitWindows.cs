using Content.Kit;
using static Content.Kit.GrowthParts;
using static Content.Quests.QuestParts;

namespace Content.Units;

/// <summary>The windows in which items become levels, awakenings, another rarity or a new member of the crew.</summary>
internal static class LimitWindows
{
    public static GameObject LevelUp<T>(string verb, ButtonKind fill = ButtonKind.Cobalt, Action<T, Component>? advise = null) where T : ExpItemsWindow, new()
    {
        var up = Popup<T>("Level up", out var window, 960);
        var summary = Ui.Line(window);
        up.CurrentLevel = Ui.Text(summary, "", TextLook.Title);
        Ui.Icon(summary, Sign.Next);
        up.FinishedLevel = Ui.Text(summary, "", TextLook.KeyNumber);
        (up.SameLevelColor, up.RisenLevelColor, up.CappedLevelColor) = (Skin.Ink, Skin.Copper, Skin.Iron);
        up.MaxLevel = Ui.Text(summary, "", TextLook.Number).Size(width: 70).Colored(Skin.Ink2);
        (up.LevelGauge, up.AddLevelGauge) = Cards.CardParts.Gauges(summary);
        up.NextExp = Ui.Text(summary, "", TextLook.Secondary, Align.MiddleRight).Size(width: 150);
        up.ListItemTemplate = Choice(Ui.List(window, gap: 8), 380, ticked: true);
        advise?.Invoke(up, window);
        var footer = Ui.Footer(window);
        (up.CancelBtn, up.MaxBtn) = (Ui.Button(footer, "Clear"), Ui.Button(footer, "Fill up", fill).WhyNot("Tick first what may be used."));
        up.GetAllExp = Ui.Text(footer, "", TextLook.Number, Align.MiddleRight).Grow();
        up.DecideBtn = Ui.Button(footer, verb, ButtonKind.Yolk, ButtonSize.Main).Size(width: 240).WhyNot("Choose how many first.");
        return up.GameObject;
    }

    /// <summary>Where the unit's plain attack hits, seen from above.</summary>
    [Tree("UI/UnitReach")]
    public static GameObject Reach()
    {
        var window = Ui.Dialog<UnitAttackRangeWindow>("UnitReach", WindowSize.Small);
        Ui.Header(window, "How far it reaches", exit: "Closed");
        window.RangeMinMax = Ui.Text(window, "", TextLook.Strong, Align.MiddleCenter);
        var cells = Ui.Line(window, 0, Align.MiddleCenter).Size(height: 348);
        var grid = Grid(cells, 7, new(44), 6).Size(344, 344);
        window.Parent = grid.GameObject;
        window.RangeTemplate = Cell(Skin.Iron).GameObject;
        window.SpaceTemplate = Cell(Skin.Mist).GameObject;
        (window.Own, window.Reached) = (Skin.Cobalt, Skin.Iron);
        return window.GameObject;

        Image Cell(Color color) => Ui.Image(grid, color).Named("Cell");
    }

    [Tree(UnitEnhanceV3.UNIT_EXPMAX_UI_PATH)]
    private static GameObject LevelUp() => LevelUp<UnitLevelUpWindow>("Read", ButtonKind.Plain, static (up, window) =>
    {
        var line = Ui.Line(window).Size(height: 52);
        up.WillDo = Ui.Text(line).Grow();
        up.ToWanted = Ui.Button(line, "sys.LETTERS_TO_LEVEL", ButtonKind.Good).Named("To level");
    });

    [Tree(UnitLevelUpWindow.CONFIRM_PATH)]
    private static GameObject LevelUpConfirm() => Confirm<ItemStacksWindow>("Read these?", "Read them");

    [Tree(UnitKakeraConfirm.PATH)]
    private static GameObject AwakenConfirm() => Confirm<UnitKakeraConfirm>("Use these shards?");

    [Tree(UnitManagementWindow.PATH_UNIT_KAKERA_WINDOW)]
    private static GameObject Awaken()
    {
        var awaken = Popup<UnitKakeraWindow>("Awaken", out var window, 1180);
        var columns = Ui.Columns(window, 7, 3.6f);
        var summary = Ui.Line(columns[0], 24).Size(height: 130);
        var level = Ui.Stack(summary).Share();
        awaken.AwakeLevel = Ui.Text(level, "", TextLook.Title);
        UnitParts.Awakenings(level);
        awaken.NextNeedPieceCount = Ui.Text(level, "", TextLook.Secondary);
        var gains = Ui.Stack(summary, 4).Share();
        awaken.AwakeResult = Ui.Text(gains, "", TextLook.Strong).Colored(Skin.Copper);
        awaken.JobUnlock = Row(gains, 50, 38).Hidden();
        awaken.PieceTemplate = Choice(Ui.Stack(columns[0], 8), 322, ticked: true, pressed: true);
        var counter = awaken.PieceTemplate.Count;
        counter.Plus5Btn = Ui.Button(counter, "+5", size: ButtonSize.Small).Size(44, 40);
        awaken.PieceTemplate.Item.Detail!.Hidden();
        (awaken.QuestTitle, awaken.QuestList) = Sources(columns[1]);
        var footer = Ui.Footer(window);
        (awaken.CancelButton, awaken.MaxButton) = (Ui.Button(footer, "Clear"), Ui.Button(footer, "Fill up", ButtonKind.Cobalt));
        Ui.Space(footer);
        awaken.DecideButton = Ui.Button(footer, "Awaken", ButtonKind.Yolk, ButtonSize.Main).Named("Decide").Size(width: 260);
        LeadsToQuests(awaken, UnitKakeraWindow.PIN_OUT_QUEST, RestorePoints.UnitKakera);
        return awaken.GameObject;
    }

    /// <summary>One level, where somebody's shards lie.</summary>
    [Tree(UnitKakuseiWindow.PATH)]
    private static GameObject AwakenOnce()
    {
        var awaken = Popup<UnitKakuseiWindow>("Awaken", out var window, 640);
        awaken.Prefab_Kakusei = Results.Awakening;
        var line = Ui.Line(window, 20);
        UnitParts.Face(line, 110);
        var words = Ui.Stack(line, 6).Share();
        awaken.KakeraMsg = Ui.Text(words, "", TextLook.Heading);
        (awaken.KakeraCharaMsg, awaken.KakeraElementMsg, awaken.KakeraCommonMsg) = (Ui.Text(words), Ui.Text(words), Ui.Text(words));
        awaken.AwakeResult = Ui.Text(words, "", TextLook.Strong).Colored(Skin.Copper);
        awaken.JobUnlock = Row(Ui.Stack(window, 8), 60, 44).Hidden();
        awaken.KakuseiButton = Ui.Button(Ui.Footer(window), "Awaken", ButtonKind.Yolk).Named("Decide").Size(width: 220).WhyNot("More shards are needed.");
        awaken.Pins().Link(UnitKakuseiWindow.PIN_OUT_AWAKEN, awaken.Node<FlowNode_AddPlus>()).Link("Success", awaken.Pins(), UnitKakuseiWindow.PIN_IN_AWAKENED);
        return awaken.GameObject;
    }

    [Tree(UnitEnhanceV3.PREFAB_PATH_EVOLUTION_WINDOW)]
    private static GameObject Evolve()
    {
        var evolve = Popup<UnitEvolutionWindow>("Evolve", out var window, 1060);
        var columns = Ui.Columns(window, 3, 2);
        Ui.Text(columns[0], "One more diamond", TextLook.Title);
        evolve.Result = Ui.Text(columns[0], "", TextLook.Strong).Colored(Skin.Copper);
        evolve.Pins().Link(UnitEvolutionWindow.PIN_OUT_EVOLVED, evolve.Node<FlowNode_AddRare>());
        return Takes(evolve, window, columns, "Evolve", RestorePoints.UnitEvolution);
    }

    /// <summary>Ends a window with the materials on the left, their quests on the right, and the price below.</summary>
    public static GameObject Takes(MaterialWindow step, Component window, ColumnLayout[] columns, string verb, RestorePoints returnTo)
    {
        var need = step.ItemSlotTemplate = Row(Ui.List(columns[0], gap: 8), isItem: true, pressed: true).Hidden();
        need.Mark = Ui.Tag(need, "Stand-ins", TagLook.Cobalt).GameObject;
        (step.QuestTitle, step.SubPanel) = Sources(columns[1]);
        var footer = Ui.Footer(window);
        step.HelpText = Ui.Text(footer, "", TextLook.Strong).Grow().Colored(Skin.Iron);
        step.Cost = Price(Ui.Line(footer, 8));
        step.DecideButton = Ui.Button(footer, verb, ButtonKind.Yolk, ButtonSize.Main).Named("Decide").Size(width: 260);
        LeadsToQuests(step, MaterialWindow.PIN_OUT_QUEST, returnTo);
        return step.GameObject;
    }

    [Tree(UnitManagementWindow.PATH_UNIT_UNLOCK_WINDOW)]
    private static GameObject Unlock()
    {
        var unlock = Popup<UnitUnlockWindow>("Shards", out var window, 1000);
        var columns = Ui.Columns(window, 2, 3);
        var ground = Ui.Panel(columns[0], Plate.Card, 0).Grow(1, 1);
        var tile = ground.GameObject.Add<UnitIcon>();
        (tile.Tint, tile.IsLarge, tile.Element) = (ground, true, UnitParts.Element(ground, 44));
        tile.Icon = Ui.Picture(ground).Place(Align.UpperCenter, 0, -20, 360, 360);
        tile.Name = Ui.Text(ground, "", TextLook.Title, Align.MiddleCenter).Place(Align.LowerCenter, 0, 54, 340, 44);
        tile.Rarity = UnitParts.Pips(Ui.Line(ground, 0, Align.MiddleCenter).Place(Align.LowerCenter, 0, 24, 340, 26), 24);
        unlock.BtnLook = Ui.Button(ground, "", icon: Sign.Eye).Named("Look").Place(Align.UpperRight, -12, -12, 52, 52);
        unlock.Shards = Row(columns[1], isItem: true);
        var limit = Ui.Line(columns[1], 6);
        Ui.Text(limit, "Only until", TextLook.Strong).Colored(Skin.Iron);
        Ui.Value(limit, ParameterTypes.UNITPARAM_EXTRA_UNLOCKLIMIT, TextLook.Strong).Colored(Skin.Iron);
        unlock.GOUnlockLimit = limit.GameObject;
        var panel = Ui.Panel(columns[1], Plate.Inset).Grow(1, 1);
        (unlock.TxtTitle, unlock.TxtComment, unlock.QuestList) = (Ui.Text(panel, "", TextLook.Heading), Ui.Text(panel), QuestRows(panel));
        unlock.BtnDecide = Ui.Button(columns[1], "Invite", ButtonKind.Yolk, ButtonSize.Main).Grow().WhyNot("Some shards are still missing.");
        var request = unlock.Node<FlowNode_ReqUnitUnlock>();
        unlock.Pins().Link(UnitUnlockWindow.PIN_OUT_UNLOCK, request).Link("Success", unlock.Pins(), UnitUnlockWindow.PIN_IN_JOINED);
        request.Link("Download Assets", unlock.Node<FlowNode_DownloadAssets>(static n => n.ProgressBar = true), "Download");
        LeadsToQuests(unlock, UnitUnlockWindow.PIN_OUT_QUEST, RestorePoints.UnitUnlock);
        return unlock.GameObject;
    }

    public static (Label Title, DropQuestList List) Sources(EngineObject column)
    {
        var panel = Ui.Panel(column, Plate.Inset).Grow(1, 1);
        return (Ui.Text(panel, "", TextLook.Strong), QuestRows(panel));
    }

    public static GameObject Confirm<T>(string title, string yes = "Use them") where T : ItemStacksWindow, new()
    {
        var confirm = Popup<T>(title, out var window, 700);
        confirm.ItemTemplate = Results.Items(window);
        confirm.DecideButton = Ui.Button(Ui.Footer(window), yes, ButtonKind.Yolk).Named("Yes").Size(width: 220);
        return confirm.GameObject;
    }
}
