using Content.Artifacts;
using Content.Units;
using static Content.Kit.GrowthParts;
using static Content.Quests.QuestParts;
using static Content.Runes.RuneParts;

namespace Content.Runes;

/// <summary>The windows over Serif's bench.</summary>
internal static class RuneWindows
{
    [Tree(RuneManager.PREFAB_PATH_RUNE_ENHANCE_WINDOW)]
    private static GameObject Enhance()
    {
        var window = Work<RuneEnhanceWindow>("Strengthen a rune", out var page, out _);
        var run = window.mRuneContinueEnhance = page.GameObject.Add<RuneContinueEnhance>();
        var tabs = Ui.Tabs(page, "Once", "To a level", "Many tries");
        run.mPlusCountTab = tabs[1];
        run.mEnhanceCountTab = tabs[2];
        run.mPlusCount = [1, 2, 3];
        run.mEnhanceCount = [3, 5, 10, 20];
        var limits = Ui.Stack(page, 0).Size(height: 44); // also while neither shows, or the tabs would jump away from the mouse
        (run.mSelectedPlusCountText, run.mPlusCountTemplate) = Limits(limits);
        (run.mSelectedEnhanceCountText, run.mEnhanceCountTemplate) = Limits(limits);
        window.mRuneDrawEnhanceLevel = Level(page, out var level);
        Ui.Make<RectTransform>(level, "Gap").Grow();
        window.mRuneDrawAfterBaseState = MainValue(level, 300);
        window.mRuneDrawEnhancePercentage = Odds(page);
        Ui.Space(page);
        window.mRuneDrawCost = Cost(page);
        window.mEnhanceButton = Ui.Button(Ui.Line(page, 8, Align.MiddleRight), "Strengthen", ButtonKind.Yolk, ButtonSize.Main).Named("Try it").Size(width: 240)
            .Leads(window.Pins(), RuneEnhanceWindow.INPUT_ENHANCE).WhyNot("You are short of dust or gold.");
        window.Asks<FlowNode_ReqRuneEnhance>(RuneEnhanceWindow.OUTPUT_ENHANCE_START, RuneEnhanceWindow.INPUT_ENHANCE_FINISH)
            .Ignores("No level left", "Too little material", "Too little money");
        return window.GameObject;
    }

    [Tree(RuneManager.PREFAB_PATH_RUNE_ENHANCE_EFFECT)]
    private static GameObject Enhanced()
    {
        var result = Popup<RuneEnhanceEffectWindow>("The chisel’s work", out var window, 1000);
        var pins = result.Pins();
        var columns = Ui.Columns(window, 440, 470);
        result.mRuneIcon = Centred(columns[0], 120);
        result.mRuneDrawEnhanceEffect = Verdict(columns[0], result.mRuneIcon, 120);
        result.mRuneDrawEnhanceLevel = Level(columns[0], out var level);
        level.ChildAlign = Align.MiddleCenter;
        var values = columns[0].GameObject.Add<RuneDrawEnhancedBaseState>();
        result.mRuneDrawEnhancedBaseState = values;
        (values.mBaseStatusBefore, values.mBaseStatusAfter) = (Named("Before"), Named("Now"));

        var again = Ui.Stack(columns[1], 8).Grow(1, 1);
        result.mSwitchObj_NextEnhance = again.GameObject;
        result.mRuneDrawEnhancePercentage = Odds(again);
        Ui.Space(again);
        result.mRuneDrawCost = Cost(again);
        var buttons = Ui.Line(again, 8, Align.MiddleRight);
        result.mEnhanceButton = Ui.Button(buttons, "Once more", ButtonKind.Yolk, ButtonSize.Main).Size(width: 220)
            .Leads(pins, RuneEnhanceEffectWindow.INPUT_ENHANCE).WhyNot("You are short of dust or gold.");
        result.mContinueEnhanceStopButton = Ui.Button(buttons, "Stop", ButtonKind.Cobalt, ButtonSize.Main).Size(width: 160).Leads(pins, RuneEnhanceEffectWindow.INPUT_STOP_CONTINUE).GoesBack();
        var awaken = Ui.Stack(columns[1], 8).Grow(1, 1);
        result.mSwitchObj_NextEvo = awaken.GameObject;
        result.Advice = Ui.Text(awaken);
        Ui.Space(awaken);
        Ui.Button(Ui.Line(awaken, 8, Align.MiddleRight), "To the rune", ButtonKind.Yolk, ButtonSize.Main).Size(width: 240).Leads(pins, RuneEnhanceEffectWindow.INPUT_TO_EQUIP);
        result.Asks<FlowNode_ReqRuneEnhance>(
            RuneEnhanceEffectWindow.OUTPUT_ENHANCE_START, RuneEnhanceEffectWindow.INPUT_ENHANCE_FINISH, refused: RuneEnhanceEffectWindow.INPUT_ENHANCE_REFUSED);
        return result.GameObject;

        StatusList Named(string when)
        {
            var line = Ui.Line(columns[0], 8);
            Ui.Text(line, when, TextLook.Secondary).Size(width: 80);
            return GearParts.Statuses(line, 1, 350);
        }
    }

    [Tree(RuneManager.PREFAB_PATH_RUNE_EVO_WINDOW)]
    private static GameObject Evolve()
    {
        var window = Work<RuneEvoWindow>("Awaken a rune", out var page, out _);
        (window.mRuneIconBfore, window.mRuneIconAfter) = Change(page);
        Ui.Text(page, "An awakened rune gains one more value, drawn by lot, and can be strengthened again.");
        Ui.Space(page);
        window.mRuneDrawCost = Cost(page);
        window.mEvoButton = Ui.Button(Ui.Line(page, 8, Align.MiddleRight), "Awaken", ButtonKind.Yolk, ButtonSize.Main).Named("Wake it").Size(width: 240)
            .Leads(window.Pins(), RuneEvoWindow.INPUT_EVO).WhyNot("You are short of dust or gold.");
        window.Asks<FlowNode_ReqRuneEvo>(RuneEvoWindow.OUTPUT_EVO_START, RuneEvoWindow.INPUT_EVO_FINISH)
            .Ignores("Too little material", "Too little money", "Wide awake", "Not strong enough");
        return window.GameObject;
    }

    [Tree(RuneManager.PREFAB_PATH_RUNE_EVO_EFFECT)]
    private static GameObject Evolved()
    {
        var result = Popup<RuneEvoEffectWindow>("Awakened!", out var window, 620, closable: false);
        (result.mRuneIconBfore, result.mRuneIconAfter) = Change(window);
        result.mRuneDrawEnhanceEffect = Verdict(window, result.mRuneIconAfter, 84);
        result.mOneSetting = Value(Ui.Line(window, 0, Align.MiddleCenter), 440);
        return Understood(result);
    }

    [Tree(RuneManager.PREFAB_PATH_RUNE_RESET_STATUS_WINDOW)]
    private static GameObject Reset()
    {
        var window = Work<RuneResetStatusWindow>("Recut a rune", out var page, out var left);
        var pins = window.Pins();
        window.mRuneDrawEnhanceEffect = Outcome(left, window.mRuneDrawInfo.mRuneIcon);
        window.mRuneDrawEnhanceEffect.Transform.SiblingIndex = 1; // below the card
        window.mRuneDrawEnhanceEffect.SuccessSound = "SE_0014"; // new isn't always better
        var tabs = Ui.Tabs(page, "Roll again", "Raise");
        (window.mButtonReset, window.mButtonEnhance, window.Hint) = (tabs[0], tabs[1], Ui.Text(page));
        window.mRuneDrawCostTemp = Cost(Ui.Stack(page, 8), "Pay").Hidden();
        Ui.Space(page);
        var buttons = Ui.Line(page, 8, Align.MiddleRight);
        window.mConfigButton = Ui.Button(buttons, "Keep rolling", ButtonKind.Cobalt, icon: Sign.Auto).Leads(pins, RuneResetStatusWindow.INPUT_RESET_CONTINUE);
        window.mButtonStop = Ui.Button(buttons, "Stop", ButtonKind.Cobalt).Size(width: 200).Leads(pins, RuneResetStatusWindow.INPUT_STOP_CONTINUE).GoesBack();
        window.Asks<FlowNode_ReqRuneResetParamBase>(RuneResetStatusWindow.OUTPUT_RESET_BASE_START, RuneResetStatusWindow.INPUT_RESET_BASE_FINISH)
            .Ignores("Too little material", "Too little money");
        window.Asks<FlowNode_ReqRuneResetStatusEvo>(
            RuneResetStatusWindow.OUTPUT_RESET_EVO_START, RuneResetStatusWindow.INPUT_RESET_EVO_FINISH, refused: RuneResetStatusWindow.INPUT_RESET_EVO_REFUSED);
        window.Asks<FlowNode_ReqRuneParamEnhEvo>(RuneResetStatusWindow.OUTPUT_ENHANCE_EVO_START, RuneResetStatusWindow.INPUT_ENHANCE_EVO_FINISH)
            .Ignores("Too little material", "Too little money", "No such value", "Nothing to raise");
        return window.GameObject;
    }

    [Tree(RuneManager.PREFAB_PATH_RUNE_PARAM_ENH_EFFECT)]
    private static GameObject Raised()
    {
        var result = Popup<RuneParamEnhEvoEffectWindow>("Raise a value", out var window, 620);
        result.mRuneIcon = Centred(window, 100);
        result.mRuneDrawEnhanceEffect = Verdict(window, result.mRuneIcon, 100);
        result.mRuneDrawEvoStateOneSetting = Value(Ui.Line(window, 0, Align.MiddleCenter), 440);
        result.mRuneDrawCostEnhanceEvoTemp = Cost(Ui.Stack(window, 8), "Again").Hidden();
        result.Asks<FlowNode_ReqRuneParamEnhEvo>(RuneParamEnhEvoEffectWindow.OUTPUT_ENHANCE_EVO_REQUEST_START, RuneParamEnhEvoEffectWindow.INPUT_ENHANCE_EVO_REQUEST_END)
            .Ignores("Too little material", "Too little money", "No such value", "Nothing to raise");
        return result.GameObject;
    }

    [Tree(RuneResetStatusWindow.PREFAB_PATH_RUNE_RESET_STATUS_CONFIG_WINDOW)]
    private static GameObject Plan()
    {
        var plan = Popup<RuneResetStatusConfigWindow>("Keep rolling", out var window, 940);
        var columns = Ui.Columns(window, 1, 1);
        Ui.Text(columns[0], "Roll these", TextLook.Heading);
        plan.mRuneResetEvoStatusForecast = columns[0].GameObject.Add<RuneResetEvoStatusForecast>();
        plan.mRuneResetEvoStatusForecast.mForecastChild = Aimed(Ui.Stack(columns[0], 6), 424).Hidden();
        Ui.Text(columns[0], "until each has at least", TextLook.Heading);
        var kind = Ui.Line(columns[0], 8).Size(height: 44);
        var target = plan.mStatusGauseSelector = columns[0].GameObject.Add<RuneStatusGaugeSelector>();
        var kinds = target.mRuneEvoStatusSelector = kind.GameObject.Add<RuneEvoStatusSelector>();
        kinds.mButtonLeft = Ui.Button(kind, "", size: ButtonSize.Small, icon: Sign.Back).Named("Kind before").Size(44, 38);
        kinds.mTextStatus = Ui.Text(kind, "", TextLook.Strong, Align.MiddleCenter).Grow();
        kinds.mButtonRight = Ui.Button(kind, "", size: ButtonSize.Small, icon: Sign.Next).Named("Kind after").Size(44, 38);
        target.mSliderCommon = Count(Ui.Line(columns[0]), 420);
        Ui.Text(columns[1], "Pay with these, in the order chosen", TextLook.Heading);
        var ways = plan.mRuneResetEvoStatusPriority = columns[1].GameObject.Add<RuneResetEvoStatusPriority>();
        ways.mUseCountText = Ui.Text(columns[1], "", TextLook.Secondary);
        ways.mPriorityChildTemplate = WayToPay(Ui.Stack(columns[1], 6)).Hidden();
        var rounds = plan.mRuneResetEvoStatusCount = columns[1].GameObject.Add<RuneResetEvoStatusCount>();
        var limits = Ui.Tabs(columns[1], "No limit", "Some rounds");
        (rounds.mToggleNoLimit, rounds.mToggleCount, rounds.mCountUpDownCommon) = (limits[0], limits[1], Count(Ui.Line(columns[1]), 420));
        plan.mOkButton = Ui.Button(Ui.Footer(window), "Begin", ButtonKind.Yolk).Size(width: 240).WhyNot("Choose what to aim for, and how to pay.");
        return plan.GameObject;
    }

    [Tree(RuneEvoStatusWindow.PATH)]
    private static GameObject Lots()
    {
        var lots = Popup<RuneEvoStatusWindow>("What can awaken", out var window, 560);
        var row = Ui.Row<RuneEvoStateLottery>(Ui.List(window, gap: 6), 52);
        lots.ListView = row.Hidden();
        (row.StatusType, row.StatusMin, row.StatusMax) = (Ui.Text(row, "", TextLook.Strong).Grow(), Ui.Text(row, "", TextLook.Secondary), Ui.Text(row, "", TextLook.Number));
        return lots.GameObject;
    }

    [Tree(RuneCloseUp.PATH)]
    private static GameObject CloseUp()
    {
        var look = Popup<RuneCloseUp>("", out var window, 560);
        var card = look.mRuneDrawInfo = Card(window, 500, out _);
        card.mRuneName.Transform.Parent!.Hidden();
        card.mRuneName = GearParts.TitleOf(window);
        return look.GameObject;
    }

    [Tree(RuneManager.PREFAB_PATH_RUNE_DISASSEMBLY_WINDOW)]
    private static GameObject Disassembly()
    {
        var parting = Popup<RuneDisassemblyWindow>("Take runes apart", out var window, 1160);
        var pins = parting.Pins();
        var columns = Ui.Columns(window, 630, 440);
        columns[0].Size(height: 566); // as much as a choice asks for at its side, or the runes would move under the player's next tap
        parting.mRuneSelectableListWindow = List(columns[0], 630, 6, out var tools);
        Ui.Make<RectTransform>(tools, "Gap").Grow();
        Box(tools);
        parting.mClearButton = Ui.Button(tools, "Clear", size: ButtonSize.Small).Leads(pins, RuneDisassemblyWindow.INPUT_RUNE_CLEAR);
        parting.mSelectAllButton = Ui.Button(tools, "Choose all", ButtonKind.Cobalt, ButtonSize.Small).Leads(pins, RuneDisassemblyWindow.INPUT_RUNE_SELECT_ALL);
        parting.mRuneDrawInfo = Card(columns[1], 440, out var head);
        Ui.Button(head, "", size: ButtonSize.Small, icon: Sign.Book).Named("What can awaken").Size(39, 38).Leads(pins, RuneDisassemblyWindow.INPUT_RUNE_STATUS_CONFIRM);
        Ui.Button(head, "", size: ButtonSize.Small, icon: Sign.X).Named("Leave out").Size(39, 38).Leads(pins, RuneDisassemblyWindow.INPUT_RUNE_UNSELECTED);
        parting.mRuneUnselectedPanel = Ui.Text(columns[1], "Choose the runes that shall be dust. Favourites and worn runes are safe.").GameObject;
        Cell(Stones(columns[1], new(66, 72), 6, out parting.mRuneDisassemblyScrollList), 50);
        var totals = parting.mRuneDrawDisassemblyInfo = columns[1].GameObject.Add<RuneDrawDisassemblyInfo>();
        totals.mTextRarityWarning = Ui.Text(columns[1], "Some of these are rare.", TextLook.Strong).Colored(Skin.Iron).GameObject;
        totals.mIconObj = Row(Ui.Stack(columns[1], 6), isItem: true).Hidden();
        totals.mTextSelectedNum = Cards.CardParts.Figure(Ui.Line(columns[1], 6), "Chosen");
        var bottom = Ui.Line(columns[1], 8);
        Ui.Text(bottom, "Costs", TextLook.Secondary);
        totals.mTextZeny = Price(bottom).Grow();
        parting.mExecButton = Ui.Button(bottom, "Take apart", ButtonKind.Yolk, ButtonSize.Main).Named("Grind them")
            .Leads(pins, RuneDisassemblyWindow.INPUT_RUNE_EXEC).WhyNot("Choose some runes first. Taking them apart costs gold.");
        parting.Asks<FlowNode_ReqRuneDisassembly>(RuneDisassemblyWindow.OUTPUT_NETWORK_START_EXEC, RuneDisassemblyWindow.INPUT_NETWORK_FINISH_EXEC)
            .Ignores("Some are worn", "Too little money", "Some are favourites");
        parting.mWarningRarity = 2;
        return parting.GameObject;
    }

    [Tree(RuneManager.PREFAB_PATH_RUNE_DISASSEMBLY_EFF_WINDOW)]
    private static GameObject Dust()
    {
        var result = Popup<RuneDisassemblyEffectWindow>("In return", out var window, 560, closable: false);
        var title = Ui.Text(window, "", TextLook.Name, Align.MiddleCenter);
        var grade = result.mRuneDrawDisassemblyEffect = title.GameObject.Add<RuneDrawDisassemblyEffect>();
        (grade.mTitle, grade.SuccessEffect) = (title, Ref.To<GameObject>(Results.Flash));
        (grade.GradeSounds, grade.GradeColors) = (["SE_0501", "SE_0012", "SE_1030"], [Skin.Ink, Skin.Copper, Skin.Cobalt]);
        result.mItemIcon = Row(Ui.Stack(window, 6).Grow(1, 1), isItem: true).Hidden();
        return Understood(result);
    }

    [Tree(RuneStorageAddWindow.PATH)]
    private static GameObject Storage()
    {
        var storage = Popup<RuneStorageAddWindow>("A bigger box", out var window, 600);
        storage.m_Message = Ui.Text(window, "", align: Align.MiddleCenter);
        var line = Ui.Line(window, 12, Align.MiddleCenter).Grow(1, 1);
        storage.Growth = line.GameObject;
        storage.m_BeforeStorageSize = Ui.Text(line, "", TextLook.Title);
        Ui.Icon(line, Sign.Next).Colored(Skin.Copper);
        storage.m_AfterStorageSize = Ui.Text(line, "", TextLook.Title).Colored(Skin.Copper);
        var request = storage.Node<FlowNode_ReqRuneStorageAdd>().Ignores("As big as it gets", "Too few gems");
        request.Link(RuneRequestNode.PIN_OUT_SUCCESS, storage.Pins(), "Bought");
        storage.BuyButton = Ui.Button(Ui.Footer(window), "Buy", ButtonKind.Yolk).Size(width: 220).Leads(request, RuneRequestNode.PIN_IN_REQUEST)
            .WhyNot("You don’t have enough gems, or the box is as big as it gets.");
        return storage.GameObject;
    }

    [Tree(RuneInventory.PREFAB_PATH_RUNE_DROP_QUEST_WINDOW)]
    private static GameObject Finds()
    {
        var finds = Popup<RuneDropQuestWindow>("Where runes are found", out var window, 1040);
        var sets = Ui.Line(window);
        var tab = finds.mRuneSetEffectTabTemplate = Ui.TabButton(sets, "", sets.GameObject.Add<ToggleGroup>()).Hidden();
        SetSign(Ui.Make<RectTransform>(tab, "Set").Place(Align.MiddleLeft, 8, 0, 30, 30));
        finds.mRuneSlotTabs = Ui.Tabs(window, Places);
        var columns = Ui.Columns(window, 700, 250);
        (finds.Sought, finds.Quests) = (Row(columns[0], isItem: true), QuestRows(columns[0]));
        finds.UnitName = Ui.Text(columns[1], "", TextLook.Heading);
        finds.mEquipedSetEffectDetail = CompleteSets(columns[1]);
        LeadsToQuests(finds, RuneDropQuestWindow.PIN_OUT_QUEST, RestorePoints.UnitRune);
        return finds.GameObject;
    }

    [Tree(RuneSortWindow.PATH)]
    private static GameObject Sort()
    {
        var sort = Popup<RuneSortWindow>("Sort by", out var window, 700);
        var keys = Grid(window, 3, new(206, 46));
        sort.mToggleTemplate = Ui.TabButton(keys, "", keys.GameObject.Add<ToggleGroup>()).Hidden();
        var directions = Ui.Tabs(window, "Highest first", "Lowest first");
        (sort.mToggleDescending, sort.mToggleAscending) = (directions[0], directions[1]);
        Ui.Space(window);
        sort.SaveButton = Ui.Button(Ui.Footer(window), "sys.CMD_OK", ButtonKind.Yolk).Size(width: 240);
        return sort.GameObject;
    }

    [Tree(RuneFilterWindow.PATH)]
    private static GameObject Filter()
    {
        var filter = GearParts.Filter<RuneFilterWindow>(out var window);
        var set = Ui.Make<RectTransform>(filter.TemplateCategory.m_ToggleTemplate, "Set").Place(Align.MiddleLeft, 6, 0, 25, 25).Shows(ParameterTypes.FILTER_RUNE_SETEFF_ICON);
        SetSign(set);
        var footer = Ui.Footer(window);
        (filter.AllButton, filter.ClearButton) = (Ui.Button(footer, "All"), Ui.Button(footer, "Clear"));
        filter.SaveButton = Ui.Button(footer, "sys.CMD_OK", ButtonKind.Yolk).Size(width: 240);
        return filter.GameObject;
    }

    /// <summary>The rune on the left, beside a page for the work.</summary>
    private static T Work<T>(string title, out ColumnLayout page, out ColumnLayout left) where T : RuneWindow, new()
    {
        var work = Popup<T>(title, out var window, 1040);
        var columns = Ui.Columns(window, 440, 510);
        (left, page) = (columns[0], columns[1]);
        work.mRuneDrawInfo = Card(left, 440, out _);
        work.mButtonDetail = Ui.Button(Ui.Line(left), "What can awaken", size: ButtonSize.Small, icon: Sign.Book);
        return work;
    }

    /// <summary>A window asks the server by an output, and hears of it by an input.</summary>
    private static T Asks<T>(this Component window, PinRef ask, PinRef answer, PinRef? refused = null) where T : RuneRequestNode
    {
        var (pins, request) = (window.Pins(), window.Node<T>());
        pins.Link(ask, request).Link(RuneRequestNode.PIN_OUT_SUCCESS, pins, answer);
        if (refused is not { } pin) return request;
        foreach (int refusal in request.Pins.Where(static own => own is { PinType: PinTypes.Output, PinID: > RuneRequestNode.PIN_OUT_SUCCESS and < 200 }).Select(static own => own.PinID).Distinct())
            request.Link(refusal, pins, pin);
        request.Link(request.OnBackPinIndex, pins, pin);
        return request;
    }

    /// <summary>A line with what can be chosen as the end of a run.</summary>
    private static (Label Chosen, Toggle Template) Limits(EngineObject page)
    {
        var line = Ui.Line(page, 8).Size(height: 44);
        return (Ui.Text(line, "", TextLook.Strong).Grow(), Ui.TabButton(line, "", line.GameObject.Add<ToggleGroup>()).Size(width: 56).Hidden());
    }

    /// <summary>A row that is bright while it is chosen.</summary>
    private static RuneResetEvoStatusPriorityChild WayToPay(EngineObject list)
    {
        var way = Ui.Row<RuneResetEvoStatusPriorityChild>(list, 76);
        var chosen = Ui.Panel(way, Plate.Row_Chosen, 0).Cover();
        var toggle = way.GameObject.Add<VIDA_ToggleButtonObject>();
        (toggle.Look, toggle.ClickSound, toggle.Mark) = (ControlLook.None, (int)SystemSound.ECue.Select, chosen);
        (way.mTogglePriority, way.mRuneDrawCost, way.mNumber) = (toggle, Cost(way).Grow(), Ui.Text(way, "", TextLook.Number));
        return way;
    }

    private static RuneIcon Centred(EngineObject parent, float side) => Stone(Ui.Line(parent, 0, Align.MiddleCenter).Size(height: side + 10), side);

    /// <summary>A rune before and after.</summary>
    private static (RuneIcon Before, RuneIcon After) Change(EngineObject parent)
    {
        var line = Ui.Line(parent, 24, Align.MiddleCenter).Size(height: 100);
        var before = Stone(line, 84);
        Ui.Icon(line, Sign.Next).Colored(Skin.Copper);
        return (before, Stone(line, 84));
    }
}
