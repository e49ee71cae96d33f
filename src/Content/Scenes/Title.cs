using Content.Home;
using Content.Screens;
using Content.World;
using SceneTypes = VIDA.FlowNode_LoadScene.SceneTypes;

namespace Content.Scenes;

/// <summary>The title: the islands and some of the crew, and the way in. Signing in begins when the player does.</summary>
internal static class Title
{
    [Scene("Title")]
    private static GameObject[] Scene()
    {
        var canvas = new GameObject("VIDA_TITLE", typeof(Canvas), typeof(Raycaster), typeof(VIDA_CanvasScaler), typeof(SceneRoot));
        Boot.Logo(canvas);
        Ui.Text(canvas, "title.MOTTO", TextLook.Title).Place(Align.UpperLeft, 70, -250, 700, 50).Color = Skin.Ink;
        Ui.Button(canvas, "title.BEGIN", ButtonKind.Yolk, ButtonSize.Main).Named("Begin").Place(Align.UpperLeft, 68, -338, 300, 92).Click("TITLE_BEGIN");
        var foot = Ui.Line(canvas).Place(Align.LowerLeft, 68, 28, 600, 56);
        Ui.Button(foot, "title.OPTIONS", icon: Sign.Gear).Named("Options").Click("TITLE_OPTIONS");
        canvas.Event("TITLE_OPTIONS").Link(1, canvas.Opens(Options.AtTitle), 100);
        Ui.Button(foot, "title.BRING", icon: Sign.Unit).Named("Bring").Click("TITLE_BRING");
        BringsCrew(canvas);
        Ui.Button(foot, "title.LEAVE", icon: Sign.Back).Named("Leave").GoesBack().Click("TITLE_LEAVE");
        Ui.Text(canvas, "", TextLook.Strong).Place(Align.UpperLeft, 72, -306, 600, 28).Shows(ParameterTypes.GLOBAL_PLAYER_WELCOMENAME).Color = Skin.Ink;
        var code = Ui.Text(canvas, "", TextLook.Strong, Align.MiddleRight).Place(Align.LowerRight, -28, 20, 500, 30).Shows(ParameterTypes.GLOBAL_PLAYER_OKYAKUSAMACODE);
        (code.Color, code.Outline) = (Color.White, new Outline(Skin.Ink, 2));

        SignIn(canvas);
        canvas.Node<FlowNode_Startup>().Link(1, canvas.Node<FlowNode_MilestoneTrigger>(static n => n.Milestone = FlowNode_MilestoneTrigger.MilestoneType.title), 10);
        var question = canvas.Node<FlowNode_YesNoDialog>(static n =>
            (n.Title, n.Text, n.yesText, n.noText) = ("sys.LEAVE_TITLE", "sys.LEAVE_TEXT", "Leave", "Stay"));
        canvas.Event("TITLE_LEAVE").Link(1, question, 10);
        question.Link(1, canvas.Node<FlowNode_ShutdownApp>(), 1);
        return [.. TitleWorld.All(), Hands.Make(), canvas, Connection.Indicator()];
    }

    /// <summary>Whoever has played on another machine takes the crew over from there, and starts again as that player.</summary>
    private static void BringsCrew(GameObject canvas)
    {
        // Only a registered machine may ask for another player.
        var known = canvas.Event("TITLE_BRING").Link(1, canvas.Node<FlowNode_CheckDeviceId>(), 101);
        var window = canvas.Popup(Account.BringCrew, "Moved");
        known.Link(1001, window, Popups.Open);
        known.Link(1002, canvas.Node<FlowNode_NewGameRegister>(), 0).Link(10, window, Popups.Open);
        window.Link(Popups.Agreed, canvas.Node<FlowNode_LoadScene>(static n => n.SceneType = SceneTypes.BootScene), 100);
    }

    /// <summary>From the first press to home: account, player, name, progress.</summary>
    private static void SignIn(GameObject canvas)
    {
        var register = canvas.Node<FlowNode_NewGameRegister>();
        var who = canvas.Node<FlowNode_PlayerCheck>();
        var login = canvas.Node<FlowNode_Login>();
        var make = canvas.Node<FlowNode_PlayNew>();
        var progress = canvas.Node<FlowNode_ReqLoginPack>();
        var board = canvas.Node<FlowNode_ReqEventBoardParam>().Ignores(2);
        var onwards = canvas.Node<FlowNode_ResumeTutorial>();
        var restart = canvas.Node<FlowNode_LoadScene>(static n => n.SceneType = SceneTypes.BootScene);

        var token = canvas.Node<FlowNode_GetAccessToken>().Ignores(2); // no account moves here from elsewhere
        var isAsked = canvas.Event("TITLE_BEGIN").Link(1, canvas.Node<FlowNode_Condition>(static n => n.Condition = FlowNode_Condition.Conditions.Ulmy_IS_THIRDPARTYDATACOLLECTION_POPUP), FlowNode_Condition.PIN_TEST);
        isAsked.Link(FlowNode_Condition.PIN_YES, token, 0);
        var (counting, answer) = (isAsked.Opens(FlowNode_Condition.PIN_NO, Account.Counting, "Agreed"), canvas.Node<FlowNode_SetThirdPartyDataCollectionPref>());
        counting.Link(Popups.Agreed, answer, 100);
        counting.Link(Popups.Closed, answer, 101);
        answer.Link(1, token, 0);
        var device = token.Link(1, canvas.Node<FlowNode_CheckDeviceId>(), 101);
        device.Link(1001, who, 0);
        device.Link(1002, register, 0).Link(10, who, 0);
        who.Link(11, login, 10);
        who.Link(12, who, 0); // the device belongs to another account now
        login.Link(1, make, 10).Link(1, Reports("player_new"), 10).Link(1, login, 10); // only a login tells how far the tutorial is
        login.Link(3, Reports("player_guest"), 10);
        login.Link(3, progress, 1).Link(10, canvas.Node<FlowNode_SavedTrophyProgress>(), 1).Link(0, canvas.Node<FlowNode_SavedTrophyProgress>(), 2)
            .Link(0, canvas.Node<FlowNode_ReqBlockFeature>().Ignores(2), 0)
            .Link(1, canvas.Node<FlowNode_ReqCompensateReceiveTropy>(), 1).Link(101, board, 0);
        Guide.Opening.AsksFirst(board, 1, onwards);
        onwards.Link(18, onwards, 17);
        onwards.Link(4, onwards, 10); // what is left of the tutorial

        var battle = canvas.Node<FlowNode_StartQuest>(static n => n.ReplaceScene = true).Ignores();
        onwards.Link(3, battle, FlowNode_StartQuest.PIN_IN_RESUME);
        onwards.Link(2, battle, FlowNode_StartQuest.PIN_IN_LOAD);
        battle.Link(battle.OnBackPinIndex, onwards, 17);
        battle.Link(FlowNode_StartQuest.PIN_OUT_FAILED, onwards, 17);
        battle.Link(FlowNode_StartQuest.PIN_OUT_QUEST_RESUME_FAILED_IS_REHASH, onwards, 22);
        var floor = Contests.TowerRoom.Start(canvas);
        onwards.Link(5, floor, FlowNode_StartQuest.PIN_IN_RESUME).Link(FlowNode_TowerStartQuest.PIN_OUT_TOWER_ERROR, onwards, 8);

        Coop.CoopBoard.Resumes(onwards);
        Contests.CrewTowerRoom.Resumes(onwards);

        var naming = canvas.Node<FlowNode_GUI>(static n => n.Modal = true).SubPins(PlayerName.Window, ("Named", 200));
        var name = canvas.Node<FlowNode_SetName>().Ignores(3);
        login.Link(2, naming, 100).Link(200, name, 100).Link(1, naming, 101).Link(2, progress, 1);
        name.Link(10008, Tell("title.NAME_REFUSED"), 10);

        foreach (var (node, pin) in new (FlowNode, int)[] { (login, 4), (make, 2), (name, 2) }) node.Link(pin, Tell("title.SIGN_IN_FAILED", restart), 10);
        foreach (var (node, pin) in new (FlowNode, int)[] { (token, 3), (login, 5), (login, 6) }) node.Link(pin, Tell("sys.BAN_USER_MESSAGE"), 10);
        foreach (var (pin, window) in new (int, Func<GameObject>)[] { (13, Bans.Suspended), (14, Bans.NotOffered) })
        {
            who.Link(pin, canvas.Opens(window), 100);
        }

        FlowNode_AnalyticsTracker Reports(string step) => canvas.Node<FlowNode_AnalyticsTracker>(n => n._trackingTag = step);

        FlowNode_EmbedSystemMessage Tell(string text, FlowNode? then = null)
        {
            var message = canvas.Message(text);
            if (then is not null && message.OutputLinks is []) message.Link(1, then, 100);
            return message;
        }
    }
}
