using Content.Home;

namespace Content.Quests;

/// <summary>Quests that the crew plays by itself while the player does something else.</summary>
internal static partial class Repeats
{
    [Tree("UI/AutoRepeatQuest/Start")]
    public static GameObject Start()
    {
        var window = Ui.Dialog<AutoRepeatQuestStart>("Repeat", WindowSize.Medium);
        Ui.Header(window, "sys.AUTO_REPEAT_QUEST_TITLE", "REPEAT_CLOSE");
        Ui.Text(window, "The crew goes round by itself, even while the game is closed. It takes stamina, but no tickets. " + Skips.Unfought, TextLook.Secondary);
        var facts = Ui.Panel(window, Plate.Inset, 14, 10);
        var time = Fact(facts, Sign.Clock, "One round takes").Size(height: 34); // also without its button, or what lies below would show over the reasons
        window.QuestClearTime = Ui.Text(time, "", TextLook.Number);
        var measure = Ui.Button(time, "Take the time", size: ButtonSize.Small).Named("Measure").Size(width: 210).Click("REPEAT_MEASURE");
        (window.mMeasureButton, window.mMeasureText) = (measure.GameObject, measure.InChildren<Label>());
        var box = Fact(facts, Sign.Bag, "Places in the box");
        window.mBoxSizeText = Ui.Text(box, "", TextLook.Number);
        window.mBoxAddButton = Ui.Button(box, "Enlarge", size: ButtonSize.Small).Size(width: 210).Click("REPEAT_BOX");

        var rounds = Fact(window, Sign.Auto, "Rounds");
        var (minus, number, plus) = Ui.Counter(rounds);
        Ui.Icon(rounds, Sign.Cup, 22);
        window.PriceText = Ui.Text(rounds, "", TextLook.Number);
        (window.AutoLapNumSub, window.SelectAutoLapNum, window.AutoLapNumAdd) = (minus, number, plus);
        window.UseSelectBoxFull = Ui.Toggle(window, "Go on until the box is full");
        window.UseAPHealItem = Ui.Toggle(window, "Eat from the bag when stamina runs out");
        Ui.Button(window.UseAPHealItem.Transform.Parent!, "Which food", size: ButtonSize.Small).Size(width: 160).Click("REPEAT_FOOD");
        window.mPushNotifyToggle = Ui.Toggle(window, "Tell me when they are back");
        Ui.Space(window);
        window.mStartButton = Ui.Button(Ui.Footer(window), "Send them off", ButtonKind.Yolk).Size(width: 260).Click("REPEAT_START");
        var mask = Ui.Panel(window, Plate.Card, 20).Named("NotYet").Cover(0, 170, 0, 0);
        window.mDisableReasonText = Ui.Text(mask, "", TextLook.Body, Align.MiddleCenter).Grow(1, 1);
        window.mDisableMask = mask.Hidden().GameObject;

        var pins = window.Pins();
        window.Node<FlowNode_Startup>().Link(window.Node<FlowNode_ReqAutoRepeatQuestBox>()).Link(FlowNode_ReqAutoRepeatQuestBox.PIN_OUTPUT_END, pins, AutoRepeatQuestStart.PIN_IN_INIT);
        window.Event("REPEAT_MEASURE").Link(pins, AutoRepeatQuestStart.PIN_IN_START_QUEST);
        window.Event("REPEAT_BOX").Link(window.Popup(Box), "Create").Link("Destroyed", pins, AutoRepeatQuestStart.PIN_IN_REFRESH);
        window.Event("REPEAT_FOOD").Link(window.Popup(Food), "Create");
        window.Event("REPEAT_CLOSE").Link(window.Node<FlowNode_ReqAutoRepeatQuestDataSet>(n => n.Target = window)).Link("Success", window.Exit("Closed"));
        window.Event("REPEAT_START").Link(pins, AutoRepeatQuestStart.PIN_IN_CLICK_START)
            .Link(AutoRepeatQuestStart.PIN_OT_REQUEST, window.Node<FlowNode_ReqAutoRepeatQuestStart>(n => n.Target = window)).Link("Success", window.Exit("Started"));
        return window.GameObject;
    }

    /// <summary>The button after a quest that sends the crew round once more.</summary>
    public static AutoRepeatQuestCommon Again(EngineObject line, string click, Vector2 size)
    {
        var button = Ui.Button(line, "Repeat", icon: Sign.Auto).Size(size.X, size.Y).Click(click);
        var again = button.GameObject.Add<AutoRepeatQuestCommon>();
        again.Mask = Ui.TapArea(button).Named("WhyNot").Click(again.TellWhyNot).Hidden();
        var best = Ui.Tag(button, Align.UpperRight, 10, 18, sign: Sign.Clock);
        (again.Best, again.BestTime) = (best.Hidden().GameObject, Ui.Word(best));
        return again;
    }

    /// <summary>The button at home that shows while a quest repeats.</summary>
    public static void AddTo(GameObject canvas)
    {
        var watch = canvas.Add<AutoRepeatQuestProgressButton>();
        var button = Ui.Button(canvas, "Repeating", ButtonKind.Cobalt, icon: Sign.Auto).Named("Repeating").Place(Align.LowerRight, -116, 174, 200, 52).Click("HOME_REPEATING");
        (watch.mButtonObj, watch.mBadgeObj) = (button.Hidden().GameObject, Ui.Waits(button));
        canvas.Doorbell("HOME_REPEATING").Link(canvas.Node<FlowNode_AutoRepeatQuestWindowRoot>(static n => (n.mConfirm, n.mExit) = (false, true)))
            .Link("Stay", canvas.Updates(), "Update");
    }

    [Tree(FlowNode_AutoRepeatQuestWindowRoot.Window)]
    private static GameObject Progress()
    {
        var window = Ui.Dialog<AutoRepeatQuestInfo>("Repeating", WindowSize.Large);
        Ui.Header(window, close: "REPEATING_CLOSE").Shows(ParameterTypes.QUEST_NAME);
        var sides = Ui.Columns(window, 1, 1);
        window.mMap = Ui.Picture(sides[0]).Size(height: 296).Grow();
        var crew = Crew(window.mMap);
        window.mGauge = Ui.Gauge(sides[0], GaugeKind.Experience, 0);
        var state = Ui.Line(sides[0]);
        Ui.Text(state, "Rounds", TextLook.Strong).Wrap = false;
        window.mCurrentLapText = Ui.Text(state, "", TextLook.Number).Grow();
        window.mRestTimeText = Ui.Text(state, "", TextLook.Title);
        window.mBoxFullOnText = Ui.Text(state, "Until the box is full", TextLook.Strong);

        var places = Fact(sides[1], Sign.Bag, "In the box");
        window.mBoxCountText = Ui.Text(places, "", TextLook.Number);
        window.mBoxAddButton = Ui.Button(places, "Enlarge", size: ButtonSize.Small).Click("REPEATING_BOX").GameObject;
        window.mDropItemEmpty = Ui.Text(sides[1], "Nothing yet. They have only just put their boots on.", TextLook.Secondary).GameObject;
        window.mNothingFound = Ui.Text(sides[1], "Nothing else, this time.", TextLook.Secondary).Hidden().GameObject;
        var finds = window.GameObject.Add<AutoRepeatQuestWindow>();
        var (find, name) = Things.Named(Ui.List(sides[1], 4, Things.Cell, 6));
        var icon = Things.Item<DropItemIcon>(find);
        (icon.NameText, icon.IsUpdateValueWithSecretFlag) = (name, true);
        finds.mDropTemplate = find.Hidden().GameObject;
        var foot = Ui.Footer(window);
        window.mRunningNavi = Ui.Button(foot, "Call them back").Size(width: 260).Click(finds.Activated, AutoRepeatQuestWindow.PIN_INPUT_FINISH).GameObject;
        window.mFinishedNavi = Ui.Button(foot, "Collect", ButtonKind.Yolk).Size(width: 260).Click("REPEATING_FINISH").Hidden().GameObject;

        window.GameObject.Add<SerializeValueBehaviour>();
        var (pins, found, top) = (window.GameObject.PinsOf(window), window.GameObject.PinsOf(finds), window.GameObject.PinsOf(crew));
        var (ask, result) = (window.Node<FlowNode_ReqAutoRepeatQuestProgress>(), window.GameObject.PinsOf(window.GameObject.Add<AutoRepeatQuestResult>()));
        var close = window.Node<FlowNode_DestroyObject>(n => n.Target = window.GameObject);
        window.Node<FlowNode_Startup>().Link(ask).Link("Success", pins, AutoRepeatQuestInfo.PIN_INPUT_REFRESH);
        top.Link(AutoRepeatQuestTop.PIN_OUTPUT_AUTO_REFRESH, ask);
        ask.Link("Success", found, AutoRepeatQuestWindow.PIN_INPUT_INIT);
        var box = window.Event("REPEATING_BOX");
        box.Link(top, AutoRepeatQuestTop.PIN_INPUT_AUTO_REFRESH_PAUSE_ON);
        var enlarged = box.Link(window.Popup(Box), "Create");
        enlarged.Link("Destroyed", pins, AutoRepeatQuestInfo.PIN_INPUT_REFRESH);
        enlarged.Link("Destroyed", top, AutoRepeatQuestTop.PIN_INPUT_AUTO_REFRESH_PAUSE_OFF);
        window.Event("REPEATING_CLOSE").Link(close);
        var collect = window.Event("REPEATING_FINISH").Link(window.Node<FlowNode_ReqAutoRepeatQuestResult>());
        found.Link(AutoRepeatQuestWindow.PIN_OUTPUT_CONFIRM_SUSPEND, top, AutoRepeatQuestTop.PIN_INPUT_AUTO_REFRESH_PAUSE_ON);
        var question = found.Link(AutoRepeatQuestWindow.PIN_OUTPUT_CONFIRM_SUSPEND, window.Node<FlowNode_YesNoDialog>(static n => n.Text = "sys.AUTO_REPEAT_QUEST_CONFIRM_SUSPEND"), "Open");
        question.Link("Yes", collect);
        question.Link("No", top, AutoRepeatQuestTop.PIN_INPUT_AUTO_REFRESH_PAUSE_OFF);
        collect.Link("Success", result, AutoRepeatQuestResult.PIN_INPUT_SHOW_RESULT).Link(AutoRepeatQuestResult.PIN_OUTPUT_SHOW_RESULT_END, close);
        return window.GameObject;
    }

    [Tree("UI/AutoRepeatQuest/Box")]
    private static GameObject Box()
    {
        var window = Ui.Dialog<AutoRepeatQuestBoxAddWindow>("RepeatBox");
        Ui.Header(window, "A larger box", exit: "Closed");
        window.mMessageText = Ui.Text(window, "", TextLook.Body, Align.MiddleCenter).Grow(1, 1);
        window.mDecideButton = Ui.Button(Ui.Footer(window), "Enlarge it", ButtonKind.Yolk).Size(width: 220).Click("REPEATBOX_ADD");
        window.Event("REPEATBOX_ADD").Link(window.Node<FlowNode_ReqAutoRepeatQuestBoxAdd>()).Link(
            [
                FlowNode_ReqAutoRepeatQuestBoxAdd.PIN_OUTPUT_BOX_ADD_END, FlowNode_ReqAutoRepeatQuestBoxAdd.PIN_OUTPUT_ERR_NOT_ENOUGH_COIN,
                FlowNode_ReqAutoRepeatQuestBoxAdd.PIN_OUTPUT_ERR_BOX_SIZE_LIMIT,
            ],
            window.Exit("Closed"));
        return window.GameObject;
    }

    [Tree("UI/AutoRepeatQuest/Food")]
    private static GameObject Food()
    {
        var window = Ui.Dialog<AutoRepeatQuestApItemPriority>("RepeatFood", WindowSize.Medium);
        Ui.Header(window, "Which food", exit: "Closed");
        Ui.Text(window, "Click them in the order in which they are to be eaten.", TextLook.Secondary);
        var row = FoodRow<AutoRepeatQuestApItemContent>(Ui.List(window));
        row.mPriorityText = Ui.Text(Ui.Panel(row, Plate.Inset, 0).Size(52, 52), "", TextLook.Name, Align.MiddleCenter).Cover();
        window.mApItemTemplate = Outing.Chooses(row);
        window.mDecideButton = Ui.Button(Ui.Footer(window), "Keep this order", ButtonKind.Yolk).Click("REPEATFOOD_KEEP");
        window.Event("REPEATFOOD_KEEP").Link(window.Node<FlowNode_ReqAutoRepeatQuestSetApItemPriority>(n => n.Target = window)).Link("Success", window.Exit("Closed"));
        return window.GameObject;
    }

    public static T FoodRow<T>(ScrollView list) where T : Component
    {
        var row = Ui.Row<T>(list, 92);
        Things.Item(row, 70);
        var texts = Ui.Stack(row);
        Ui.Value(texts, ParameterTypes.ITEM_NAME, TextLook.Heading);
        Ui.Value(texts, ParameterTypes.ITEM_DESC, TextLook.Secondary);
        return row;
    }

    private static RowLayout Fact(EngineObject parent, Sign sign, string what)
    {
        var line = Ui.Line(parent);
        Ui.Icon(line, sign);
        Ui.Text(line, what, TextLook.Strong).Grow();
        return line;
    }
}
