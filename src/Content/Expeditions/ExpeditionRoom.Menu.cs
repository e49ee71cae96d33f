using Content.Units;
using static VIDA.AdventureMenu;
using static VIDA.AdventureNode<VIDA.ReqAdventure.Response>;
using static VIDA.FlowNode_AdventureCommonWindow;
using static VIDA.FlowNode_AdventureCommonWindow.eAdventureWindowType;

namespace Content.Expeditions;

// An area's own window, the list of all parties, and the questions that they ask.
internal static partial class ExpeditionRoom
{
    [Tree("UI/Adventure/Menu")]
    private static GameObject Menu()
    {
        var menu = Ui.Dialog<AdventureMenu>("Expedition", WindowSize.Large).Tall(540);
        menu.AdventureAreaNameText = Ui.Header(menu, "…", "EXPEDITION_LEAVE");
        var sides = Ui.Columns(menu, 1, 2);
        menu.AdventureAreaIcon = Ui.Image(Ui.Make<RectTransform>(sides[0], "View").Size(342, 200)).Cover();
        var level = Ui.Line(sides[0], 6);
        menu.AdventureLevelText = Level(level);
        Ui.Space(level);
        menu.HelpButtonObj = Events.SagaRooms.Help(level, menu.GameObject).GameObject;
        Ui.Button(level, "Logbook", size: ButtonSize.Small, icon: Sign.Book).Click("EXPEDITION_LOG");
        var condition = Ui.Line(Ui.Stack(sides[0], 6), 8).Hidden();
        menu.CondTempleateObj = condition.GameObject.Add<AdventureCond>();
        menu.CondTempleateObj.CondStateImages = Ui.Image<ImageArray>(condition, Skin.Of(Emblem.Pip_Empty)).Size(24, 24);
        menu.CondTempleateObj.CondStateImages.Images = [Skin.Of(Emblem.Pip_Empty), Skin.Of(Emblem.Pip)];
        menu.CondTempleateObj.CondText = Ui.Text(condition).Size(width: 290);

        var party = Ui.Line(sides[1], 12, Align.MiddleCenter);
        party.GameObject.Add<CanvasGroup>();
        (menu.DispatchedAnim, menu.DispatchedAnimTriggerName) = (party.Plays(Leaving).Get<Animator>(), "leave");
        (menu.UnitTempleateObj, menu.UnitChangeAnimDelay) = (Slot(party), 0.1f);
        menu.GroupText = Ui.Text(sides[1], "", TextLook.Secondary, Align.MiddleCenter).Size(height: 52);
        var figures = Ui.Line(sides[1], 12, Align.MiddleCenter);
        var power = Chip(figures, 250);
        Ui.Text(power, "Party’s power", TextLook.Secondary);
        (menu.PartyCombatPowerObj, menu.PartyCombatPowerText) = (power.Transform.Parent!.GameObject, Ui.Text(power, "0", TextLook.Number));
        var costs = Ui.Line(figures, 8);
        ((menu.CostItemTempleateObj, menu.CostApTempleateObj), menu.CostDisplayObj) = (Costs(costs), costs.GameObject);

        var states = Ui.Footer(menu);
        var (start, now, end) = (Ui.Line(states, 16).Hidden(), Ui.Line(states, 16).Hidden(), Ui.Line(states, 16).Hidden());
        (menu.AdventureStartObj, menu.AdventureNowObj, menu.AdventureEndObj) = (start.GameObject, now.GameObject, end.GameObject);
        menu.RecommendButton = Press(start, "Choose for me", ButtonKind.Plain, PIN_INPUT_RECOMMEND_BUTTON);
        menu.StartButton = Press(start, "Send them", ButtonKind.Yolk, PIN_INPUT_ADVENTURE_START).WhyNot("It takes four who fit the area, and what the journey costs.");
        Ui.Button(now, "Call back").Size(width: 220).Click("EXPEDITION_CANCEL");
        menu.AdventureTimeText = Ui.Text(Chip(now, 180), "", TextLook.Number);
        Ui.Button(now, "Hurry", ButtonKind.Cobalt, icon: Sign.Speed).Size(width: 220).Click("EXPEDITION_HURRY");
        Press(end, "Welcome them", ButtonKind.Yolk, PIN_INPUT_ADVENTURE_END);
        menu.SVBOther = Ui.Clear(menu, "Values").GameObject.Add<SerializeValueBehaviour>();
        ConnectParty(menu);
        ConnectRoad(menu);
        ConnectReturn(menu);
        return menu.GameObject;

        VIDA_Button Press(EngineObject line, string text, ButtonKind kind, int pin) => Ui.Button(line, text, kind).Size(width: 260).Click(menu.Activated, pin);
    }

    /// <summary>They walk out of sight, and their places show again who is away.</summary>
    private static MotionGraph Leaving => new MotionGraph().State("there", new MotionClip().Move(default, default, 0).Fade(1, 1, 0))
        .State("leaving", new MotionClip().Move(default, new(560, 0), 0.6f, Ease.InOut).Fade(1, 0, 0.6f, Ease.InOut).Move(default, default, 0, begin: 0.62f).Fade(0, 1, 0.3f, begin: 0.62f))
        .Go("leaving", "leave", from: "there").Then("leaving", "there");

    private static void ConnectParty(AdventureMenu menu)
    {
        var pins = menu.Pins();
        var startup = menu.Node<FlowNode_Startup>();
        startup.Link(pins, PIN_INPUT_INIT);
        startup.Link(menu.Opener(UnitList.Window), "Create"); // it waits there, closed
        pins.Link(PIN_OUTPUT_UNIT_LIST_OPEN, menu.Raising(ChooseMember));
        menu.Hearing(UnitList.Chosen).Link(pins, PIN_INPUT_UNIT_SELECT);
        menu.Hearing("UNITLIST_EMPTIED").Link(pins, PIN_INPUT_UNIT_REMOVE);
        pins.Link(PIN_OUTPUT_UNIT_LIST_CLOSE, menu.Node<FlowNode_TriggerButtonEvent>(static n => (n.EventName, n.Force) = ("UNITLIST_BTN_CLOSE", true)));
        var isEmpty = pins.Link(PIN_OUTPUT_RECOMMEND_PARTY_START_CHECK, menu.Node<FlowNode_AdventurePartyIsEmpty>());
        isEmpty.Link("Yes", pins, PIN_INPUT_RECOMMEND_START); // only a party that would be lost is worth a question
        isEmpty.Link("No", Notice(menu, ADVENTURE_RECOMMEND_CHECK), "Create").Link("Yes", pins, PIN_INPUT_RECOMMEND_START);
        pins.Link(PIN_OUTPUT_RECOMMEND_PARTY_NOT_START, Notice(menu, ADVENTURE_NOT_START), "Create");
        OffersFood(menu, PIN_OUTPUT_AP_NOT_ENOUGH, PIN_INPUT_REFRESH);
        pins.Link(PIN_OUTPUT_START, menu.Popup(Farewell, "Yes"), "Create").Link("Yes", Sending(menu, pins, PIN_INPUT_CHANGE_STATE));

        menu.Event("EXPEDITION_LEAVE").Link(pins, PIN_INPUT_MENU_CLOSE).Link(PIN_OUTPUT_MENU_CLOSE, menu.Exit("Closed"));
        var save = pins.Link(PIN_OUTPUT_SAVE_PARTY, menu.Node<FlowNode_ReqAdventureParty>());
        save.Link(PIN_OUT_SUCCESS, menu.Exit("Closed"));
        save.Link(PIN_OUT_SALLY_OF_UNIT, menu.Message("sys.ADVENTURE_QUEST_NOT_KEPT")).Link("Done", menu.Exit("Closed"));
        menu.Event("EXPEDITION_LOG").Link(menu.Node<FlowNode_ReqAdventureHistory>()).Link(PIN_OUT_SUCCESS, menu.Popup(Logbook), "Create");
    }

    private static void ConnectRoad(AdventureMenu menu)
    {
        var cancel = menu.Event("EXPEDITION_CANCEL").Link(Notice(menu, ADVENTURE_CANCEL_CHECK), "Create").Link("Yes", menu.Node<FlowNode_ReqAdventureCancel>());
        Refreshes(menu, cancel, PIN_OUT_SUCCESS, PIN_OUT_ADVENTURE_END);
        cancel.Link(PIN_OUT_ADVENTURE_NOT_START, LookingAgain(menu));
        cancel.Link(PIN_OUT_SUCCESS, Notice(menu, ADVENTURE_CANCEL_CONNECT_END), "Create");
        var hurry = menu.Event("EXPEDITION_HURRY").Link(menu.Popup(Hurry, "Yes"), "Create").Link("Yes", Notice(menu, CHECK_SAVE_ITEM), "Create")
            .Link("Yes", menu.Node<FlowNode_ReqAdventureTimeReduce>());
        Refreshes(menu, hurry, PIN_OUT_SUCCESS, PIN_OUT_ADVENTURE_END);
        hurry.Link(hurry.OnBackPinIndex, LookingAgain(menu));
    }

    private static void ConnectReturn(AdventureMenu menu)
    {
        var pins = menu.Pins();
        var end = pins.Link(PIN_OUTPUT_END_CONNECT, menu.Node<FlowNode_ReqAdventureEnd>().Ignores(FlowNode_ReqAdventureEnd.PIN_OUT_LEVEL_UP));
        Refreshes(menu, end, PIN_OUT_SUCCESS);
        end.Link([PIN_OUT_ADVENTURE_NOT_FIX, PIN_OUT_ADVENTURE_NOT_START], LookingAgain(menu));
        end.Link(PIN_OUT_SUCCESS, menu.Popup(Finds), "Create").Link("Closed", pins, PIN_INPUT_ADVENTURE_END_EFFECT);
        var area = Notice(menu, ADVENTURE_END_ADD_AREA);
        (area.m_Type, area.m_Object) = (FlowNode_GUIEx.ValueType.RefObject, menu.SVBOther);
        pins.Link(PIN_OUTPUT_OPEN_PICTURE, menu.Popup(Filling), "Create").Link("Closed", pins, PIN_INPUT_ADVENTURE_END_EFFECT_NEXT);
        pins.Link(PIN_OUTPUT_ADD_AREA, area, "Create").Link("Closed", pins, PIN_INPUT_ADVENTURE_END_EFFECT_NEXT);
        pins.Link(PIN_OUTPUT_ADD_PARTY, Notice(menu, ADVENTURE_END_ADD_PARTY), "Create").Link("Closed", pins, PIN_INPUT_ADVENTURE_END_EFFECT_NEXT);
    }

    private static void Refreshes(AdventureMenu menu, FlowNode request, params int[] answers)
    {
        foreach (int answer in answers) request.Link(answer, menu.Pins(), PIN_INPUT_CHANGE_STATE);
    }

    private static AdventureSlot Slot(EngineObject line)
    {
        var card = Ui.Panel(line, Plate.Card, 0).Size(156, 226);
        var slot = card.GameObject.Add<AdventureSlot>();
        var unit = Ui.Clear(card, "Unit");
        UnitParts.Face(unit, 116).Place(Align.UpperCenter, 0, -22, 116, 116).Name =
            Ui.Text(unit, "", TextLook.Heading, Align.MiddleCenter).Place(Align.LowerCenter, 0, 56, 150, 28);
        slot.CombatPower = Ui.Text(Ui.Panel(unit, Plate.Dark, 2).Place(Align.LowerCenter, 0, 18, 120, 34), "", TextLook.Strong, Align.MiddleCenter).Grow(1, 1);
        (slot.UnitUIObj, slot.Empty) = (unit.GameObject, Ui.Icon(card, Sign.Plus, 44).Place(Align.MiddleCenter, 0, 0, 44, 44).GameObject);
        slot.AnimObj = Ui.Icon(card, Emblem.Star, 34).Place(Align.UpperRight, 0, 0, 34, 34).GameObject;
        (slot.SameUnit, slot.Dispatched) = (Word("Other self"), Word("Away"));
        slot.IconButton = Ui.Press(card);
        return slot.Hidden();

        GameObject Word(string text) => Mark(card, text, Plate.Dark).Place(Align.UpperCenter, 0, -66, 110, 30).GameObject;
    }

    /// <summary>A dark plate with a line of things on it.</summary>
    private static RowLayout Chip(EngineObject line, float width) => Ui.Line(Ui.Panel(line, Plate.Dark, 6).Size(width, 52).Grow(0), 8, Align.MiddleCenter).Grow(1, 1);

    private static (AdventureCost Item, AdventureCost Stamina) Costs(EngineObject line)
    {
        return (Cost(AdventureCost.eAdventureCostType.ITEM, static chip => Things.Item(chip, 38, counted: false)),
            Cost(AdventureCost.eAdventureCostType.AP, static chip => Ui.Icon(chip, Emblem.Cup, 32)));

        AdventureCost Cost(AdventureCost.eAdventureCostType type, Action<RowLayout> sign)
        {
            var chip = Chip(line, 150);
            var cost = chip.Transform.Parent!.GameObject.Add<AdventureCost>();
            sign(chip);
            (cost.CostType, cost.DisplayCapNum, cost.CostNum) = (type, 999, Ui.Text(chip, "0", TextLook.Number));
            Ui.Text(chip, "of", TextLook.Small);
            cost.Amount = Ui.Text(chip, "0", TextLook.Small);
            return cost.Hidden();
        }
    }

    private static FlowNode_AdventureCommonWindow Notice(Component on, eAdventureWindowType type) =>
        on.Node<FlowNode_AdventureCommonWindow>(n => (n.Modal, n.WindowType) = (true, type)).GoesBy(Common, "Closed", "Yes");

    [Tree(AdventureCommonWindow.WINDOW_RESOURCE_PATH)]
    private static GameObject Common()
    {
        var window = Ui.Dialog<AdventureCommonWindow>("ExpeditionNotice", WindowSize.Medium);
        (window.SVBWindow, window.TitleText) = (window.GameObject.Add<SerializeValueBehaviour>(), Ui.Header(window, "…"));
        window.MainText = Ui.Text(window, "", align: Align.MiddleCenter).Grow(1, 1);
        var footer = Ui.Footer(window);
        window.DecideButtonObj = Ui.Button(footer, "sys.CMD_OK", ButtonKind.Yolk).Named("Understood").Size(width: 200).GoesBack().Click("EXPEDITION_NO").Hidden().GameObject;
        var choice = Ui.Line(footer).Hidden();
        window.YesNoButtonObj = choice.GameObject;
        Ui.Button(choice, "sys.CMD_NO").Named("No").Size(width: 200).GoesBack().Or(ButtonKind.Yolk).Click("EXPEDITION_NO");
        var yes = Ui.Button(choice, "sys.CMD_YES", ButtonKind.Yolk).Named("Yes").Size(width: 200).Or(ButtonKind.Plain).Click("EXPEDITION_YES");

        // What a journey has cost is lost when it is broken off, so nobody shall do that by tapping twice.
        window.Pins().Link(AdventureCommonWindow.PIN_OUTPUT_DELAY_OKBUTTON, window.Node<FlowNode_ToggleInteractable>(n => n.Target = yes.GameObject), "Disable")
            .Link(window.Node<FlowNode_Delay>(static n => n.Timer = 0.8f), "Start").Link("Finished", window.Node<FlowNode_ToggleInteractable>(n => n.Target = yes.GameObject), "Enable");
        window.Event("EXPEDITION_NO").Link(window.Exit("Closed"));
        window.Event("EXPEDITION_YES").Link(window.Exit("Yes"));
        return window.GameObject;
    }

    [Tree("UI/Adventure/Start")]
    private static GameObject Farewell()
    {
        var window = Ui.Dialog<AdventureStart>("Farewell", WindowSize.Medium);
        Ui.Header(window, "Setting out", exit: "Closed");
        window.AdventureStartDesc = Ui.Text(window, "", align: Align.MiddleCenter).Grow(1, 1);
        window.AdventureTimeText = Ui.Text(window, "", TextLook.Name, Align.MiddleCenter);
        window.LocalNotificationToggle = Ui.Toggle(window, "Tell me when they are back", isOn: true);
        Ui.Button(Ui.Footer(window), "Off you go", ButtonKind.Yolk).Size(width: 240).Click(window.Activated, AdventureStart.PIN_INPUT_CHECK_TOGGLE);
        window.Pins().Link(AdventureStart.PIN_OUTPUT_CHECK_TOGGLE, window.Exit("Yes"));
        return window.GameObject;
    }

    [Tree("UI/Adventure/SaveTime")]
    private static GameObject Hurry()
    {
        var window = Ui.Dialog<AdventureSaveTimeItem>("Hurrying", WindowSize.Medium).Tall(400);
        Ui.Header(window, "Hurry them home", exit: "Closed");
        window.AdventureTimeText = Ui.Text(Chip(Ui.Line(window, align: Align.MiddleCenter), 180), "", TextLook.Number);
        var row = window.TimeItemTempleate = Ui.Row<AdventureTimeItem>(Ui.List(window), 96).Hidden();
        Things.Item(row, 72);
        var words = Ui.Stack(row);
        Ui.Value(words, ParameterTypes.ITEM_NAME, TextLook.Heading);
        row.AdventureItemEffectText = Ui.Text(words, "", TextLook.Secondary);
        row.ItemButton = Ui.Button(row, "Use", ButtonKind.Yolk).Size(width: 130);
        window.Nothing = Nothing(window, "A night train ticket would help, but you have none.");
        window.Pins().Link(AdventureSaveTimeItem.PIN_OUTPUT_CONNECT_START, window.Exit("Yes"));
        return window.GameObject;
    }

    [Tree("UI/Adventure/Parties")]
    private static GameObject Parties()
    {
        var window = Ui.Dialog<AdventureDispatchBundle>("AllExpeditions", WindowSize.Large);
        Ui.Header(window, "All parties", exit: "Closed");
        (window.NowAdventureCount, window.MaxAdventureCount) = Share(Ui.Line(window, 8), "Parties out");
        var row = window.Template = Ui.Row<AdventureDispatchItem>(Ui.List(window), 100).Hidden();
        (row.AdventureAreaNameText, row.AdventureAreaLevel, row.CombatPowerText) = Caption(row);
        row.UnitTemplate = UnitParts.Face(Ui.Line(row, 8), 64).Hidden();
        Ui.Space(row);
        var start = Ui.Line(row, 8);
        (row.CostItemTempleateObj, row.CostApTempleateObj) = Costs(Ui.Line(start, 6));
        (row.AdventureStartObj, row.AdventureStartButton) = (start.GameObject, Ui.Button(start, "Send", ButtonKind.Yolk).WhyNot("You don’t have what this journey costs."));
        var clock = Chip(row, 170);
        (row.AdventureDuringObj, row.AdventureDuringTimeText) = (clock.Transform.Parent!.GameObject, Ui.Text(clock, "", TextLook.Number));
        row.AdventureDoneObj = Ui.Text(row, "They are back!", TextLook.Heading).GameObject;
        row.MenuButton = Ui.Button(row, "", icon: Sign.Next).Named("Details");
        window.Nothing = Nothing(window, "Nobody is out, and no four of the crew fit an area.");

        var pins = window.Pins();
        window.Node<FlowNode_Startup>().Link(pins, AdventureDispatchBundle.PIN_INPUT_INIT);
        pins.Link(AdventureDispatchBundle.PIN_OUTPUT_ADVENTURE_START, Sending(window, pins, AdventureDispatchBundle.PIN_INPUT_INIT));
        pins.Link(AdventureDispatchBundle.PIN_OUTPUT_ADVENTURE_MENU, window.Exit("Yes"));
        OffersFood(window, AdventureDispatchBundle.PIN_OUTPUT_ADVENTURE_AP_RECOVER, AdventureDispatchBundle.PIN_INPUT_INIT);
        return window.GameObject;
    }

    private static (Label Name, Label Level, Label Power) Caption(EngineObject row)
    {
        var words = Ui.Stack(row).Grow(0).Size(width: 250);
        var name = Ui.Text(words, "", TextLook.Heading);
        var figures = Ui.Line(words, 6);
        var level = Level(figures);
        Ui.Text(figures, "Power", TextLook.Secondary);
        return (name, level, Ui.Text(figures, "", TextLook.Strong));
    }

    private static GameObject Nothing(Component window, string text) => Ui.Text(window, text, TextLook.Secondary, Align.MiddleCenter).Cover(20, 80, 20, 20).Hidden().GameObject;
}
