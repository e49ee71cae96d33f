using Content.Units;
using static Content.Gear.RuneParts;
using static Content.Units.GrowthParts;

namespace Content.Gear;

/// <summary>The windows over Serif's bench.</summary>
internal static class RuneWindows
{
    [Tree(RuneEnhanceWindow.PATH)]
    private static GameObject Enhance()
    {
        var window = Work<RuneEnhanceWindow>("Strengthen a rune", out var page);
        var run = window.mRuneContinueEnhance = page.GameObject.Add<RuneContinueEnhance>();
        run.ModeTabs = Ui.Tabs(page, "Once", "To a level", "Many tries");
        var limit = Ui.Line(page, 8).Size(height: 44);
        (run.LimitText, run.Limit) = (Ui.Text(limit, "", TextLook.Strong).Grow(), Count(limit, 300));
        var level = Ui.Line(page, 10).Size(height: 44);
        window.mLevelNow = Ui.Text(level, "", TextLook.Title);
        Ui.Icon(level, Sign.Next).Colored(Skin.Copper);
        window.mLevelNext = Ui.Text(level, "", TextLook.Title).Colored(Skin.Copper).Grow();
        window.mRuneDrawAfterBaseState = Value(level, 300);
        var odds = window.mRuneDrawEnhancePercentage = page.GameObject.Add<RuneDrawEnhancePercentage>();
        var chance = Ui.Line(page, 8).Size(height: 40);
        Ui.Text(chance, "Chance", TextLook.Strong);
        odds.mPercentage = Ui.Text(chance, "", TextLook.Name).Grow();
        window.mUseGaugeButton = Ui.Toggle(chance, "Use the gauge");
        var gauge = Ui.Line(page, 8).Size(height: 30);
        (odds.mGauge, odds.mGaugeText) = (Ui.Gauge(gauge, GaugeKind.Experience, 0).Grow(), Ui.Text(gauge, "", TextLook.Number));
        (odds.mGaugeStartSE, odds.mGaugeFullSE) = ("SE_0507", "SE_0012");
        Ui.Text(page, "Failures fill the gauge. It can make a try certain.", TextLook.Secondary);
        Ui.Space(page);
        window.mRuneDrawCost = Cost(page);
        var buttons = Ui.Line(page, 8, Align.MiddleRight);
        window.mEnhanceButton = Ui.Button(buttons, "Strengthen", ButtonKind.Yolk, ButtonSize.Main).Named("Try it").Size(width: 240).WhyNot("You are short of dust or gold, or the rune has to awaken first.");
        window.mContinueEnhanceStopButton = Ui.Button(buttons, "Stop", ButtonKind.Cobalt, ButtonSize.Main).Size(width: 240);
        window.Request = window.Node<FlowNode_ReqRuneEnhance>().Ignores();
        return window.GameObject;
    }

    [Tree(RuneEvoWindow.PATH)]
    private static GameObject Evolve()
    {
        var window = Work<RuneEvoWindow>("Awaken a rune", out var page);
        Ui.Text(page, "An awakened rune gains a star and one more value, drawn by lot. Then it can be strengthened again.");
        Ui.Space(page);
        window.mRuneDrawCost = Cost(page);
        window.mEvoButton = Ui.Button(Ui.Line(page, 8, Align.MiddleRight), "Awaken", ButtonKind.Yolk, ButtonSize.Main).Named("Wake it").Size(width: 240).WhyNot("It has to be strengthened first, or you are short of dust or gold.");
        window.Request = window.Node<FlowNode_ReqRuneEvo>().Ignores();
        return window.GameObject;
    }

    [Tree(RuneResetStatusWindow.PATH)]
    private static GameObject Reset()
    {
        var window = Work<RuneResetStatusWindow>("Recut a rune", out var page);
        var tabs = Ui.Tabs(page, "Roll again", "Raise");
        (window.mButtonReset, window.mButtonEnhance, window.Hint) = (tabs[0], tabs[1], Ui.Text(page));
        window.mRuneDrawCostTemp = Cost(Ui.Stack(page, 8), "Pay").Hidden();
        Ui.Space(page);
        var buttons = Ui.Line(page, 8, Align.MiddleRight);
        window.mConfigButton = Ui.Button(buttons, "Keep rolling", ButtonKind.Cobalt, icon: Sign.Auto);
        window.mButtonStop = Ui.Button(buttons, "Stop", ButtonKind.Cobalt).Size(width: 200);
        (window.ResetBase, window.ResetEvo) = (window.Node<FlowNode_ReqRuneResetParamBase>().Ignores(), window.Node<FlowNode_ReqRuneResetStatusEvo>().Ignores());
        window.EnhanceEvo = window.Node<FlowNode_ReqRuneParamEnhEvo>().Ignores();
        return window.GameObject;
    }

    [Tree(RuneResetStatusConfigWindow.PATH)]
    private static GameObject Plan()
    {
        var plan = Popup<RuneResetStatusConfigWindow>("Keep rolling", out var window, 940);
        var columns = Ui.Columns(window, 1, 1);
        Ui.Text(columns[0], "Roll these", TextLook.Heading);
        plan.mForecastChild = Aimed(Ui.Stack(columns[0], 6), 424).Hidden();
        Ui.Text(columns[0], "until each has at least", TextLook.Heading);
        var kind = Ui.Line(columns[0], 8).Size(height: 44);
        plan.mButtonLeft = Ui.Button(kind, "", size: ButtonSize.Small, icon: Sign.Back).Named("Kind before").Size(44, 38);
        plan.mTextStatus = Ui.Text(kind, "", TextLook.Strong, Align.MiddleCenter).Grow();
        plan.mButtonRight = Ui.Button(kind, "", size: ButtonSize.Small, icon: Sign.Next).Named("Kind after").Size(44, 38);
        plan.Target = Count(Ui.Line(columns[0]), 420);
        Ui.Text(columns[1], "Pay with these, in the order chosen", TextLook.Heading);
        var way = plan.mPriorityChildTemplate = Row(Ui.Stack(columns[1], 6), 60, 0, pressed: true).Hidden();
        way.Mark = Chosen(way);
        way.Mark.Get<Image>()!.RaycastTarget = false;
        plan.mToggleCount = Ui.Toggle(columns[1], "Only so many rounds");
        plan.Rounds = Count(Ui.Line(columns[1]), 420);
        plan.mOkButton = Ui.Button(Ui.Footer(window), "Begin", ButtonKind.Yolk).Size(width: 240).WhyNot("Choose what to aim for, and how to pay.");
        return plan.GameObject;
    }

    [Tree(RuneEvoStatusWindow.PATH)]
    private static GameObject Lots()
    {
        var lots = Popup<RuneEvoStatusWindow>("What can awaken", out var window, 560);
        lots.ListView = Row(Ui.List(window, gap: 6), 66, 0).Hidden();
        return lots.GameObject;
    }

    [Tree(RuneCloseUp.PATH)]
    private static GameObject CloseUp()
    {
        var look = Popup<RuneCloseUp>("", out var window, 560);
        var card = look.mRuneDrawInfo = Card(window, 500, out _);
        card.mRuneName.Hidden();
        card.mRuneName = GearParts.TitleOf(window);
        return look.GameObject;
    }

    [Tree(RuneDisassemblyWindow.PATH)]
    private static GameObject Disassembly()
    {
        var parting = Popup<RuneDisassemblyWindow>("Take runes apart", out var window, 1160);
        var columns = Ui.Columns(window, 630, 440);
        parting.mRuneSelectableListWindow = List(columns[0], 6, out var tools);
        Ui.Make<RectTransform>(tools, "Gap").Grow();
        parting.mClearButton = Ui.Button(tools, "Clear", size: ButtonSize.Small);
        parting.mSelectAllButton = Ui.Button(tools, "Choose all", ButtonKind.Cobalt, ButtonSize.Small);
        parting.mRuneDrawInfo = Card(columns[1], 440, out var head);
        parting.mResetButton = Ui.Button(head, "", size: ButtonSize.Small, icon: Sign.X).Named("Leave out").Size(39, 38);
        parting.mRuneUnselectedPanel = Ui.Text(columns[1], "Choose the runes that shall be dust. Favourites and worn runes are safe.").GameObject;
        Cell(Ui.List(columns[1], out parting.mRuneDisassemblyScrollList, new(66, 72), 6, 6), 50);
        parting.mTextRarityWarning = Ui.Text(columns[1], "Some of these are rare.", TextLook.Strong).Colored(Skin.Iron).GameObject;
        parting.Material = Row(Ui.Stack(columns[1], 6), isItem: true).Hidden();
        parting.mTextSelectedNum = Cards.CardParts.Figure(Ui.Line(columns[1], 6), "Chosen");
        var bottom = Ui.Line(columns[1], 8);
        Ui.Text(bottom, "Costs", TextLook.Secondary);
        parting.mTextZeny = Price(bottom).Grow();
        parting.mExecButton = Ui.Button(bottom, "Take apart", ButtonKind.Yolk, ButtonSize.Main).Named("Grind them").WhyNot("Choose some runes first. Taking them apart costs gold.");
        (parting.Request, parting.mWarningRarity) = (parting.Node<FlowNode_ReqRuneDisassembly>().Ignores(), 2);
        return parting.GameObject;
    }

    [Tree(RuneDisassemblyEffectWindow.PATH)]
    private static GameObject Dust()
    {
        var result = Popup<RuneDisassemblyEffectWindow>("In return", out var window, 560, closable: false);
        result.Grade = Ui.Text(window, "", TextLook.Name, Align.MiddleCenter);
        (result.SuccessEffect, result.GradeSounds, result.GradeColors) = (Ref.To<GameObject>(Results.Flash), ["SE_0501", "SE_0012", "SE_1030"], [Skin.Ink, Skin.Copper, Skin.Cobalt]);
        result.mItemIcon = Row(Ui.Stack(window, 6).Grow(1, 1), isItem: true).Hidden();
        return Understood(result);
    }

    [Tree(RuneStorageAddWindow.PATH)]
    private static GameObject Storage()
    {
        var storage = Popup<RuneStorageAddWindow>("A bigger box", out var window, 600);
        storage.m_Message = Ui.Text(window, "", align: Align.MiddleCenter);
        var line = Ui.Line(window, 12, Align.MiddleCenter).Grow(1, 1);
        storage.m_BeforeStorageSize = Ui.Text(line, "", TextLook.Title);
        Ui.Icon(line, Sign.Next).Colored(Skin.Copper);
        storage.m_AfterStorageSize = Ui.Text(line, "", TextLook.Title).Colored(Skin.Copper);
        (storage.BuyButton, storage.Request) = (Ui.Button(Ui.Footer(window), "Buy", ButtonKind.Yolk).Size(width: 220).WhyNot("You don’t have enough gems, or the box is as big as it gets."), storage.Node<FlowNode_ReqRuneStorageAdd>().Ignores());
        return storage.GameObject;
    }

    [Tree(RuneDropQuestWindow.PATH)]
    private static GameObject Finds()
    {
        var finds = Popup<RuneDropQuestWindow>("Where runes are found", out var window, 760);
        var sets = Ui.Line(window);
        finds.mRuneSetEffectTabTemplate = Ui.TabButton(sets, "", sets.GameObject.Add<ToggleGroup>()).Hidden();
        (finds.mRuneSlotTabs, finds.Sought, finds.Quests) = (Ui.Tabs(window, Places), Row(window, isItem: true), Quests(window));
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
        var footer = Ui.Footer(window);
        (filter.AllButton, filter.ClearButton) = (Ui.Button(footer, "All"), Ui.Button(footer, "Clear"));
        filter.SaveButton = Ui.Button(footer, "sys.CMD_OK", ButtonKind.Yolk).Size(width: 240);
        return filter.GameObject;
    }

    /// <summary>The rune and what came of the last try on the left, beside a page for the work.</summary>
    private static T Work<T>(string title, out ColumnLayout page) where T : RuneWindow, new()
    {
        var work = Popup<T>(title, out var window, 1040);
        var columns = Ui.Columns(window, 440, 510);
        work.mRuneDrawInfo = Card(columns[0], 440, out _);
        work.Outcome = Ui.Text(columns[0], "", TextLook.Name, Align.MiddleCenter).Grow(1, 1);
        work.mButtonDetail = Ui.Button(Ui.Line(columns[0]), "What can awaken", size: ButtonSize.Small, icon: Sign.Book);
        (work.SuccessColor, work.MissColor, work.SuccessEffect) = (Skin.Copper, Skin.Iron, Ref.To<GameObject>(Results.Flash));
        page = columns[1];
        return work;
    }
}
