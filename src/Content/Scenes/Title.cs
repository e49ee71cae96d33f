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
        var canvas = Boot.Logo("VIDA_TITLE");
        canvas.Add<CanvasStack>();
        canvas.Add<SceneRoot>();
        Ui.Text(canvas, "title.MOTTO", TextLook.Title).Place(Align.UpperLeft, 70, -250, 700, 50).Color = Skin.Ink;
        Ui.Button(canvas, "title.BEGIN", ButtonKind.Yolk, ButtonSize.Main).Named("Begin").Place(Align.UpperLeft, 68, -338, 300, 92).Click("TITLE_BEGIN");
        var foot = Ui.Line(canvas).Place(Align.LowerLeft, 68, 28, 600, 56);
        Ui.Button(foot, "title.OPTIONS", icon: Sign.Gear).Named("Options").Click("TITLE_OPTIONS");
        canvas.Event("TITLE_OPTIONS").Link(canvas.Popup(Options.AtTitle), "Create");
        Ui.Button(foot, "title.BRING", icon: Sign.Unit).Named("Bring").Click("TITLE_BRING");
        BringsCrew(canvas);
        Ui.Button(foot, "title.LEAVE", icon: Sign.Back).Named("Leave").GoesBack().Click("TITLE_LEAVE");
        Ui.Text(canvas, "", TextLook.Strong).Place(Align.UpperLeft, 72, -306, 600, 28).Shows(ParameterTypes.GLOBAL_PLAYER_WELCOMENAME).Color = Skin.Ink;
        var code = Ui.Text(canvas, "", TextLook.Strong, Align.MiddleRight).Place(Align.UpperRight, -28, -20, 500, 30).Shows(ParameterTypes.GLOBAL_PLAYER_OKYAKUSAMACODE).Only(Hosting.Operated);
        (code.Color, code.Outline) = (Color.White, new Outline(Skin.Ink, 2));

        SignIn(canvas);
        canvas.Node<FlowNode_Startup>().Link(canvas.Node<FlowNode_MilestoneTrigger>(static n => n.Milestone = FlowNode_MilestoneTrigger.MilestoneType.title));
        canvas.Node<FlowNode_Startup>().Link(canvas.Node<FlowNode_PlayBGM>(static n => n.BGMName = "BGM_0001"));
        var question = canvas.Node<FlowNode_YesNoDialog>(static n =>
            (n.Title, n.Text, n.yesText, n.noText) = ("sys.LEAVE_TITLE", "sys.LEAVE_TEXT", "Leave", "Stay"));
        canvas.Event("TITLE_LEAVE").Link(question, "Open");
        question.Link("Yes", canvas.Node<FlowNode_ShutdownApp>());
        return [.. TitleWorld.All(), Hands.Make(), canvas, Connection.Indicator()];
    }

    /// <summary>Whoever has played on another machine takes the crew over from there, and starts again as that player.</summary>
    private static void BringsCrew(GameObject canvas)
    {
        // Only a registered machine may ask for another player.
        var known = canvas.Event("TITLE_BRING").Link(canvas.Node<FlowNode_CheckDeviceId>());
        var window = canvas.Popup(Account.BringCrew, "Moved");
        known.Link("Enable", window, "Create");
        known.Link("Disable", canvas.Node<FlowNode_NewGameRegister>()).Link("Success", window, "Create");
        window.Link("Moved", canvas.Node<FlowNode_LoadScene>(static n => n.SceneType = SceneTypes.BootScene));
    }

    /// <summary>From the first press to home: account, player, name, progress.</summary>
    private static void SignIn(GameObject canvas)
    {
        var register = canvas.Node<FlowNode_NewGameRegister>();
        var who = canvas.Node<FlowNode_PlayerCheck>();
        var login = canvas.Node<FlowNode_Login>();
        var make = canvas.Node<FlowNode_PlayNew>();
        var progress = canvas.Node<FlowNode_ReqLoginPack>();
        var board = canvas.Node<FlowNode_ReqEventBoardParam>().Ignores("Unreadable");
        var onwards = canvas.Node<FlowNode_ResumeTutorial>();
        var restart = canvas.Node<FlowNode_LoadScene>(static n => n.SceneType = SceneTypes.BootScene);

        var token = canvas.Node<FlowNode_GetAccessToken>().Ignores("Migrate"); // no account moves here from elsewhere
        var isAsked = canvas.Event("TITLE_BEGIN").Link(canvas.Node<FlowNode_Condition>(static n => n.Condition = FlowNode_Condition.Conditions.Ulmy_IS_THIRDPARTYDATACOLLECTION_POPUP));
        isAsked.Link(FlowNode_Condition.PIN_YES, token);
        var (counting, answer) = (isAsked.Opens(FlowNode_Condition.PIN_NO, Account.Counting, "Agreed"), canvas.Node<FlowNode_SetThirdPartyDataCollectionPref>());
        counting.Link("Agreed", answer, "Opt-In");
        counting.Link("Closed", answer, "Opt-Out");
        answer.Link(token);
        var device = token.Link("Success", canvas.Node<FlowNode_CheckDeviceId>());
        device.Link("Enable", who);
        device.Link("Disable", register).Link("Success", who);
        who.Link("Success", login);
        who.Link("Migrate", who); // the device belongs to another account now
        login.Link("Success To PlayNew", make).Link("Success", canvas.Reports("player_new")).Link(login); // only a login tells how far the tutorial is
        login.Link("Success To ReqBtlCom", canvas.Reports("player_guest"));
        login.Link("Success To ReqBtlCom", progress).Link("Success", canvas.Node<FlowNode_SendAlterMaster>().Ignores("Failed"))
            .Link("Success", canvas.Node<FlowNode_SavedTrophyProgress>(), "LoadTrophyProgress").Link(canvas.Node<FlowNode_SavedTrophyProgress>(), "UpdateByGameManager")
            .Link(canvas.Node<FlowNode_ReqBlockFeature>().Ignores("Failure"))
            .Link("Success", canvas.Node<FlowNode_ReqCompensateReceiveTropy>()).Link("End", board);
        var loadouts = board.Link("Success", canvas.Node<FlowNode_ReqOverWriteParty>(static n => n.mExecConditions = FlowNode_ReqOverWriteParty.ExecConditions.ResumeBattle));
        Guide.Opening.AsksFirst(loadouts, 101, onwards); // a battle that waits is taken up before home tells of them
        onwards.Link("DravoChainWish", onwards, "GotoHome");
        onwards.Link("Tutorial Skipped", onwards, "DebugEndMovieLoad"); // what is left of the tutorial

        var battle = canvas.Node<FlowNode_StartQuest>(static n => n.ReplaceScene = true).Ignores(Unheard.OfStart);
        onwards.Link("Resume Quest", battle, FlowNode_StartQuest.PIN_IN_RESUME);
        onwards.Link("Start Quest", battle, FlowNode_StartQuest.PIN_IN_LOAD);
        battle.Link(battle.OnBackPinIndex, onwards, "GotoHome");
        battle.Link(FlowNode_StartQuest.PIN_OUT_FAILED, onwards, "GotoHome");
        battle.Link(FlowNode_StartQuest.PIN_OUT_QUEST_RESUME_FAILED_IS_REHASH, onwards, "ResumeNormalQuest Cancel");
        var floor = Towers.TowerRoom.Start(canvas);
        onwards.Link("Resume Tower", floor, FlowNode_StartQuest.PIN_IN_RESUME).Link(FlowNode_TowerStartQuest.PIN_OUT_TOWER_ERROR, onwards, "ResumeTowerError");

        Multiplayer.CoopBoard.Resumes(onwards);
        Towers.CrewTowerRoom.Resumes(onwards);

        var naming = canvas.Opener(PlayerName.Window, "Named");
        var name = canvas.Node<FlowNode_SetName>().Ignores("Rename");
        login.Link("Success To SetName", naming, "Create").Link("Named", name).Link("Success", naming, "Destroy").Link("Destroyed", progress);

        var failed = canvas.Message("title.SIGN_IN_FAILED");
        failed.Link("Done", restart);
        login.Link(FlowNode_Login.PIN_TITLE, failed);
        make.Link(FlowNode_PlayNew.PIN_OUT_RESET_TO_TITLE, failed);
        name.Link(FlowNode_SetName.PIN_OUT_FAILURE, failed);
        token.Link("Banned", canvas.Message("sys.BAN_USER_MESSAGE")); // for how long, only the game's own server knows
        var suspended = canvas.Popup(Bans.Suspended);
        who.Link("Banned", suspended, "Create");
        login.Link([5, 6], suspended, "Create");
        who.Link("BannedBelgium", canvas.Popup(Bans.NotOffered), "Create");
    }
}
