using static VIDA.FlowNode_BattleUI_MultiPlay;
using static VIDA.ParameterTypes;

namespace Content.Battle;

// What lies over a battle of several players besides: who is thinking, the time that is left, who came or went.
internal static partial class Hud
{
    private const float BelowNews = -204; // somebody may run out of time and leave

    [Tree("UI/BattleUI_MultiPlay")]
    private static GameObject Together()
    {
        var top = Ui.Sheet("BattleUI_MultiPlay");
        var stack = top.Get<CanvasStack>()!;
        (stack.Modal, stack.Priority) = (false, Layer - 1); // the menu opens over it
        var news = top.Node<FlowNode_BattleUI_MultiPlay>();

        var thinking = Note(news, "Thinking", -96, [PIN_OUT_SHOW_THINKING], [PIN_OUT_HIDE_THINKING, PIN_OUT_SELF_DISCONNECTED, PIN_OUT_MAP_END]);
        Ui.Value(thinking, MULTI_CURRENT_PLAYER_NAME, TextLook.Name);
        Ui.Text(thinking, "sys.MULTI_BATTLE_THINKING");
        var next = Ui.Line(thinking, 6).Shows(MULTI_REST_MY_UNIT_IS_ZERO, 1);
        Ui.Space(next).Size(width: 12);
        Ui.Value(next, MULTI_MY_NEXT_TURN, TextLook.Small);
        Ui.Text(next, "before you", TextLook.Small);
        var time = Note(news, "Time", -96, [PIN_OUT_SHOW_TIME_LIMIT], [PIN_OUT_HIDE_TIME_LIMIT, PIN_OUT_SELF_DISCONNECTED, PIN_OUT_MAP_END]);
        var beat = Ui.Icon(time, Sign.Sword, 24);
        var pulse = beat.GameObject.Add<Emission>();
        (pulse.Image, pulse.Duration, pulse.AnimationCurve) = (beat, 1, AnimationCurve.Linear(0, 1, 1, 0.25f));
        Ui.Text(time, "Your turn", TextLook.Name);
        Ui.Value(time, MULTI_INPUT_TIME_LIMIT, TextLook.Number);
        Ui.Text(time, "s"); // a bare number looks like that of the turn
        var more = Ui.Value(time, MULTIPLAY_ADD_INPUTTIME, TextLook.Number).Hidden();
        news.Switches(PIN_OUT_EXTRA_TIME, more, true);
        news.Link(PIN_OUT_EXTRA_TIME, news.Node<FlowNode_Delay>(static n => n.Timer = 2), "Start").Switches("Finished", more, false);
        Ui.Text(Note(news, "Waiting", -96, [PIN_OUT_SYNC_START], [PIN_OUT_SYNC_END, PIN_OUT_SELF_DISCONNECTED]), "Waiting for the others");
        Ui.Text(Note(news, "HostDecides", -300, [PIN_OUT_SHOW_WAIT_CONTINUE], [PIN_OUT_HIDE_WAIT_CONTINUE, PIN_OUT_SELF_DISCONNECTED]),
            "The host decides whether to go on");
        var gone = Passing(news, "Gone", PIN_OUT_OTHER_DISCONNECTED, [PIN_OUT_CLOSE_OTHER_DISCONNECTED], PIN_IN_OTHER_DISCONNECTED_READ, width: 800);
        Ui.Value(gone, MULTI_PLAYER_NAME, TextLook.Name);
        Ui.Text(gone, "has left the battle.");
        Ui.Text(gone, "Their crew fights on its own.");
        var led = Ui.Line(gone).Hidden(); // in a match nobody decides for the others
        var kind = news.Link(PIN_OUT_OTHER_DISCONNECTED, news.Node<FlowNode_MP_WhatRoomType>());
        foreach (string together in new[] { "Coop", "Tower" }) kind.Switches(together, led, true);
        Ui.Text(led, "You are the host now.").Shows(MULTI_NOTIFY_DISCONNECTED_PLAYER_IS_ROOM_OWNER, (int)SceneBattle.ENotifyDisconnectedPlayerType.OWNER_AND_I_AM_OWNER);
        Ui.Text(Passing(news, "TimeUp", PIN_OUT_TIME_IS_UP, [PIN_OUT_MAP_END, PIN_OUT_SELF_DISCONNECTED], y: BelowNews), "Time’s up.");
        var slow = Passing(news, "OthersTimeUp", PIN_OUT_OTHERS_TIME_IS_UP, [PIN_OUT_MAP_END, PIN_OUT_SELF_DISCONNECTED], y: BelowNews);
        Ui.Value(slow, MULTI_PLAYER_NAME, TextLook.Name);
        Ui.Text(slow, "has run out of time.");
        Ui.Text(Passing(news, "Won", PIN_OUT_FORCED_WIN, [PIN_OUT_CLOSE_FORCED_WIN], PIN_IN_FORCED_WIN_READ), "Your opponent is gone. The match is yours.");
        news.Link(PIN_OUT_ALREADY_OVER, news.Message("sys.VERSUS_OVER")).Link("Done", news, PIN_IN_ALREADY_OVER_READ);
        var back = Passing(news, "Back", PIN_OUT_OTHER_RESUMED, [PIN_OUT_CLOSE_OTHER_RESUMED], PIN_IN_OTHER_RESUMED_READ);
        Ui.Value(back, MULTI_PLAYER_NAME, TextLook.Name);
        Ui.Text(back, "is back in the battle.");
        var rejoined = Passing(news, "Rejoined", PIN_OUT_SELF_RESUMED, [PIN_OUT_CLOSE_SELF_RESUMED]);
        Ui.Text(rejoined, "You are back in the battle.");
        Ui.Text(rejoined, "The others have gone.").Shows(MULTIPLAY_RESUME_BUT_NOT_PLAYER);

        // Gone at the end, unless the battle goes on after that.
        var corner = Ui.Clear(news, "WithOthers");
        news.Switches(PIN_OUT_MAP_END, corner, false);
        foreach (int turn in new[] { PIN_OUT_OWN_UNIT_START, PIN_OUT_OTHERS_UNIT_START, PIN_OUT_ENEMY_UNIT_START }) news.Switches(turn, corner, true);
        Stamps(news, corner);
        Chat.Talk.InBattle(news, corner);
        GoOn(news);
        Watching(news);
        return top;
    }

    [Tree("UI/UnitOwnerIndex")]
    private static GameObject Owner()
    {
        var top = Ui.MakeRect("Owner");
        Ui.Value(Ui.Panel(top, Plate.Title, 0).Place(Align.MiddleCenter, 0, -78, 130, 30), MULTI_PLAYER_NAME, TextLook.Strong, Align.MiddleCenter).Cover();
        return top.GameObject;
    }

    [Tree("UI/Battle/Stamp")]
    private static GameObject Stamp()
    {
        var top = Ui.MakeRect("Stamp");
        Ui.Icon(top, Emblem.Star, 72).Place(Align.MiddleCenter, 0, 60, 72, 72);
        top.Node<FlowNode_Startup>().Link(top.Node<FlowNode_Delay>(static n => n.Timer = 1.5f), "Start").Link("Finished", top.Node<FlowNode_DestroyObject>(n => n.Target = top.GameObject));
        return top.GameObject;
    }

    /// <summary>How such battles begin and end in the usual display.</summary>
    private static void WithOthers(GameObject top, FlowNode_BattleUI ui)
    {
        ui.QuestStart_VS = ui.QuestStart;
        ui.QuestWin_Versus = ui.QuestWin;
        ui.QuestLose_Versus = ui.QuestLose;
        ui.QuestLose_VersusVideoButton = ui.QuestLose;
        ui.QuestStart_RankMatch = ui.QuestStart;
        OwnResult(top, ui.Result_Versus = "Result_Versus", Multiplayer.VersusHall.ResultPath);
        OwnResult(top, ui.Result_RankMatch = "Result_RankMatch", Multiplayer.RankedHall.ResultPath);

        // A battle that brought nothing has no result to tell it.
        var met = ui.Link(FlowNode_BattleUI.PIN_OUT_FIRST_CONTACT, Quests.Result.FirstContact(top), "Open");
        ui.Link(FlowNode_BattleUI.PIN_OUT_FIRST_CONTACT, top.Node<FlowNode_BattleSignal>(), "Stop");
        met.Link("Closed", top.Node<FlowNode_BattleSignal>(), "Resume");

        // Those who lose the room start again at the title, which offers the way back.
        var restart = top.Node<FlowNode_LoadScene>(static n => n.SceneType = FlowNode_LoadScene.SceneTypes.BootScene);
        ui.Link([FlowNode_BattleUI.PIN_OUT_BANNED, FlowNode_BattleUI.PIN_OUT_SEQUENCE_ERROR], top.Message("sys.ROOM_OUT_OF_STEP")).Link("Done", restart);
        ui.Link(FlowNode_BattleUI.PIN_OUT_DISCONNECTED, top.Message("sys.ROOM_LOST")).Link("Done", restart);
    }

    private static void Stamps(FlowNode_BattleUI_MultiPlay news, Component corner)
    {
        var picker = Ui.Line(corner, 8).Named("Stamps").Place(Align.MiddleLeft, 20, -70, 330, 64).Hidden().GameObject.Add<BattleStamp>();
        picker.Sprites = [.. new[] { Emblem.Star, Emblem.Cup, Emblem.Element_Fire, Emblem.Gem }.Select(emblem => Skin.Of(emblem))];
        picker.StampTemplates = [.. picker.Sprites.Select(static _ => Ref.To<GameObject>("UI/Battle/Stamp"))];
        var item = Ui.Panel(picker, Plate.Row, 0).Named("Stamp").Size(64, 64);
        Ui.Image(item, Skin.Of(Plate.Row_Chosen)).Id(picker.SelectCursorObjectID = "STAMP_CURSOR").Cover().Kind = ImageKind.Sliced;
        Ui.Image(item).Id(picker.SpriteObjectID = "STAMP_SIGN").Cover(10, 10, 10, 10);
        picker.ItemTemplate = Multiplayer.CoopBoard.Chosen(item.GameObject.Add<ListItemEvents>()).Get<ListItemEvents>();

        var open = Ui.Button(corner, "", icon: Sign.Heart).Named("Cheer").Place(Align.MiddleLeft, 20, 0, 56, 56).Click("STAMPS_OPEN");
        var close = Ui.Button(corner, "", icon: Sign.X).Named("StopCheering").Place(Align.MiddleLeft, 20, 0, 56, 56).Click("STAMPS_CLOSE").Hidden();
        var hint = Ui.Text(Ui.Panel(corner, Plate.Dark, 10).Named("HowToCheer").Place(Align.MiddleLeft, 20, -136, 330, 44).Hidden(), "Choose a sign, then click a tile.", TextLook.Strong).Transform.Parent!;
        news.Event("STAMPS_OPEN").Link(news, PIN_IN_STAMPS_OPENED);
        news.Event("STAMPS_CLOSE").Link(news, PIN_IN_STAMPS_CLOSED);
        foreach (var part in new Component[] { picker, close, open, hint })
        {
            var toggle = news.Node<FlowNode_ToggleGameObject>(n => n.Target = part.GameObject);
            news.Event("STAMPS_OPEN").Link(toggle, part == open ? "Disable" : "Enable");
            news.Event("STAMPS_CLOSE").Link(toggle, part == open ? "Enable" : "Disable");
            news.Link(PIN_OUT_AUDIENCE_MODE, toggle, "Disable");
        }
    }

    /// <summary>Who fights whom, for those who only watch.</summary>
    private static void Watching(FlowNode_BattleUI_MultiPlay news)
    {
        const string Leave = "AUDIENCE_LEAVE";
        var menu = Ui.Make<InGameMenu_Audience>(news, "Watching").Cover().Hidden();
        (menu.Name1P, menu.Lv1P, menu.TotalAtk1P, menu.Units_1P) = Side(Align.LowerLeft, 20);
        (menu.Name2P, menu.Lv2P, menu.TotalAtk2P, menu.Units_2P) = Side(Align.LowerRight, -20);
        Ui.Button(menu, "Stop watching", icon: Sign.X).Place(Align.LowerCenter, 0, 20, 220, 50).Click(Leave);
        menu.Event(Leave).Link(menu.Pins(), InGameMenu_Audience.PINID_GIVEUP);
        menu.Pins().Link(InGameMenu_Audience.PINID_UNIT, menu.Popup(Details), "Create");
        news.Link(PIN_OUT_AUDIENCE_MODE, news.Node<FlowNode_ToggleGameObject>(n => n.Target = menu.GameObject), "Enable");

        (Label Name, Label Level, Label Strength, GameObject[] Units) Side(Align corner, float x)
        {
            var plate = Ui.Panel(menu, Plate.Dark, 10, 6).Place(corner, x, 20, 310, 180);
            var name = Ui.Text(plate, "", TextLook.Name, Align.MiddleCenter);
            var about = Ui.Line(plate, 6, Align.MiddleCenter);
            Ui.Text(about, "Level", TextLook.Small);
            var level = Ui.Text(about, "1", TextLook.Strong);
            Ui.Space(about).Size(width: 10);
            Ui.Icon(about, Sign.Sword, 18);
            var strength = Ui.Text(about, "0", TextLook.Strong);
            var line = Ui.Line(plate, 8, Align.MiddleCenter);
            return (name, level, strength, [.. Enumerable.Range(0, VersusRuleParam.THREE_ON_THREE).Select(_ => Seen(UnitParts.Face(line, 76).Named("Fighter")).GameObject)]);
        }

        static Component Seen(Component face)
        {
            Ui.Gauge(face, thin: true).Named("Health").Place(Align.LowerCenter, 0, -12, 76, 8).Shows(ParameterTypes.UNIT_DTU_HP);
            Ui.Gauge(face, GaugeKind.Jewel, thin: true).Named("Jewels").Place(Align.LowerCenter, 0, -22, 76, 8).Shows(ParameterTypes.UNIT_DTU_MP);
            Ui.Press(face);
            return face.GameObject.Add<CanvasGroup>();
        }
    }

    private static void GoOn(FlowNode_BattleUI_MultiPlay news)
    {
        var question = Ui.Panel(news, Plate.Window, 24).Named("GoOn").Place(Align.MiddleCenter, 0, 0, 600, 230).Hidden();
        var offer = question.GameObject.Add<ContinueOffer>();
        offer.Message = Ui.Text(question, "", TextLook.Heading, Align.MiddleCenter).Grow(1, 1);
        var purse = Ui.Line(question, 6, Align.MiddleCenter);
        Ui.Icon(purse, Emblem.Gem);
        offer.CoinNum = Ui.Text(purse, "", TextLook.Number);
        var answers = Ui.Line(question, 16, Align.MiddleCenter);
        Ui.Button(answers, "Give up").Grow().Click("GOON_NO");
        Ui.Button(answers, "Go on", ButtonKind.Yolk).Grow().Click("GOON_YES");
        var (shown, choice) = (news.Node<FlowNode_ToggleGameObject>(n => n.Target = question.GameObject), news.Node<FlowNode_MultiPlaySelectContinue>());
        var pay = news.Event("GOON_YES").Link(news.Node<FlowNode_MultiPlayContinueCoin>(), "Revive");
        news.Link(PIN_OUT_SELECT_CONTINUE, shown, "Enable");
        pay.Link("Success", choice, FlowNode_MultiPlaySelectContinue.PIN_IN_CONTINUE).Link(shown, "Disable");
        pay.Link(FlowNode_MultiPlayContinueCoin.PIN_OUT_NOT_ENOUGH_COIN, news.Message("sys.ROOM_FEW_GEMS"));
        news.Event("GOON_NO").Link(choice, FlowNode_MultiPlaySelectContinue.PIN_IN_GIVE_UP);
    }

    private static RowLayout Note(FlowNode news, string name, float y, PinRef[] opens, PinRef[] closes, float width = 460)
    {
        var plate = Ui.Panel(news, Plate.Dark, 6).Named(name).Place(Align.UpperCenter, 0, y, width, 40).Hidden(); // below it float the gauges of whoever stands far off
        var toggle = news.Node<FlowNode_ToggleGameObject>(n => n.Target = plate.GameObject);
        toggle.Link(news.Node<FlowNode_UpdateParameter>(n => n.Target = plate.GameObject), "Update");
        news.Link(opens, toggle, "Enable");
        news.Link(closes, toggle, "Disable");
        return Ui.Line(plate, 10, Align.MiddleCenter);
    }

    /// <param name="overtaken">What takes the note away before its time.</param>
    /// <param name="read">The input that hears when it has gone.</param>
    private static RowLayout Passing(FlowNode news, string name, PinRef opens, PinRef[] overtaken, PinRef? read = null, float width = 560, float y = -156)
    {
        var line = Note(news, name, y, [opens], overtaken, width);
        var wait = news.Link(opens, news.Node<FlowNode_Delay>(static n => n.Timer = 4), "Start");
        news.Link(overtaken, wait, "Cancel");
        wait.Link("Finished", news.Node<FlowNode_ToggleGameObject>(n => n.Target = line.Transform.Parent!.GameObject), "Disable");
        if (read is not { } input) return line;
        wait.Link("Finished", news, input);
        wait.Link("Cancelled", news, input);
        return line;
    }
}
