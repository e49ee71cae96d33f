using static VIDA.AdventureBookFillingWindow;

namespace Content.Expeditions;

// What the parties bring home, and the books that keep it.
internal static partial class ExpeditionRoom
{
    [Tree("UI/Adventure/Finds")]
    private static GameObject Finds()
    {
        var window = Ui.Dialog<AdventureAcquiredItems>("ExpeditionFinds", WindowSize.Medium).Tall(360);
        Ui.Header(window, "Look what we found");
        window.GameObject.Add<AdventureEffectWindow>().TextOfStatus = Ui.Text(window, "", align: Align.MiddleCenter);
        window.Template = Find(Ui.Line(window, 16, Align.MiddleCenter).Grow(1, 1), 96).Hidden();
        window.mSkipButton = Ui.TapArea(window);
        Ui.Button(Ui.Footer(window), "Thank you", ButtonKind.Yolk).Size(width: 220).GoesBack().Click("EXPEDITION_THANKED");
        window.Event("EXPEDITION_THANKED").Link(window.Exit("Closed"));
        return window.GameObject;
    }

    [Tree("UI/Adventure/BookFilling")]
    private static GameObject Filling()
    {
        var window = Ui.Dialog<AdventureBookFillingWindow>("BookFilling", WindowSize.Medium).Tall(400);
        Ui.Header(window, "Book of finds");
        (window.TextBookHead, window.WaitTime) = (Ui.Text(window, "", TextLook.Heading, Align.MiddleCenter), 0.4f);
        window.TemplateReward = Entry(Ui.Line(window, 12, Align.MiddleCenter).Grow(1, 1));
        var full = Ui.Text(Ui.Line(window, align: Align.MiddleCenter).Size(height: 30), "The page is full! The whole crew grows stronger.", TextLook.Strong).Hidden();
        window.SkipButton = Ui.TapArea(window).Click(window.Activated, PIN_IN_ADV_SKIP_OPEN_ANIMETION).GameObject;
        Ui.Button(Ui.Footer(window), "Shut the book", ButtonKind.Yolk).Size(width: 240).GoesBack().Click(window.Activated, PIN_IN_ADV_END_EFFECT);
        var pins = window.Pins();
        window.Node<FlowNode_Startup>().Link(pins, PIN_IN_INIT).Link(PIN_OUT_INIT, pins, PIN_IN_ADV_START_OPEN_ANIMETION);
        pins.Link(PIN_OUT_ADV_END_OPEN_ANIMETION, window.Node<FlowNode_ToggleGameObject>(n => n.Target = full.GameObject), "Enable");
        pins.Link(PIN_OUT_COMPLETE, window.Exit("Closed"));
        return window.GameObject;
    }

    [Tree("UI/Adventure/Book")]
    private static GameObject Book()
    {
        var window = Ui.Dialog<AdventureBookWindow>("BookOfFinds", WindowSize.Large);
        Ui.Header(window, "Book of finds", exit: "Closed");
        var sides = Ui.Columns(window, 1, 2);
        window.ScrollAreaInfo = Ui.List(sides[0]);
        var tab = window.TemplateItem = Ui.Row<AdventureBookItemArea>(window.ScrollAreaInfo, 68).Hidden();
        tab.GoCurrent = Ui.Icon(tab, Emblem.Pip, 20).GameObject;
        tab.TextAreaName = Ui.Text(tab, "", TextLook.Strong).Grow();
        (tab.TextAreaLevelNum, tab.ButtonSelect) = (Level(Ui.Line(tab, 4)), Ui.Press(tab));
        window.TemplateReward = Entry(Ui.Line(sides[1], 12, Align.MiddleCenter).Size(height: 120));

        var rung = window.TemplateBuff = Ui.Row<AdventureBookItemBuff>(Ui.List(sides[1]), 72).Hidden();
        var level = Ui.Line(rung, 6);
        (rung.TextBuffLevelObject, rung.TextBuffLevelNum, rung.TextBuffInformName) = (level.GameObject, Level(level), Ui.Text(level, "", TextLook.Heading));
        rung.TextBuffInformExp = Ui.Text(rung, "", TextLook.Secondary).Grow();
        (rung.BuffNowBadge, rung.BuffNextBadge) = (Ui.Text(rung, "Now", TextLook.Strong).GameObject, Ui.Text(rung, "sys.STEP_NEXT", TextLook.Secondary).GameObject);
        window.Node<FlowNode_Startup>().Link(window.Pins(), AdventureBookWindow.PIN_IN_INIT);
        return window.GameObject;
    }

    [Tree("UI/Adventure/History")]
    private static GameObject Logbook()
    {
        var window = Ui.Dialog<AdventureHistoryWindow>("PastExpeditions", WindowSize.Large);
        Ui.Header(window, "Logbook", exit: "Closed");
        var row = window.TemplateItem = Ui.Row<AdventureHistoryItem>(Ui.List(window), 96).Hidden();
        (row.TextAreaName, row.TextAreaLevelNum, row.TextAllCombatPower) = Caption(row);
        row.TemplateUnit = UnitParts.Face(Ui.Line(row, 8), 60).Hidden();
        row.TemplateReward = Find(Ui.Line(row, 6).Grow(), 60).Hidden();
        row.TextAdvDate = Ui.Text(row, "", TextLook.Secondary);
        window.Nothing = Nothing(window, "Nobody has come back from here yet.");
        window.Node<FlowNode_Startup>().Link(window.Pins(), AdventureHistoryWindow.PIN_IN_INIT);
        return window.GameObject;
    }

    private static RewardIcon Find(EngineObject parent, float side, bool counted = true)
    {
        var find = Ui.Make<RewardIcon>(parent, "Find").Size(side, side);
        var item = Things.Item(find, side, counted: counted).Cover();
        item.GameObject.Add<CanvasGroup>();
        find.mRewardItem = item.Plays(Appearing).GameObject;
        if (!counted) return find;
        find.mTextAmount = item.Num!.GameObject.Name;
        (find.mAmountObj, item.Num) = (find.mTextAmount, null); // the count is the find's, not the bag's
        return find;
    }

    private static AdventureBookItemRewardNode Entry(EngineObject line)
    {
        var find = Find(line, 96, counted: false);
        var entry = find.GameObject.Add<AdventureBookItemRewardNode>();
        var cover = Ui.Panel(find, Plate.Dark, 0).Cover();
        Ui.Text(cover, "?", TextLook.Title, Align.MiddleCenter).Cover();
        (entry.Icon, entry.GoNotOpen) = (find, cover.GameObject);
        return entry.Hidden();
    }
}
