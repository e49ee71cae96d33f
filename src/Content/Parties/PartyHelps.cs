using Content.Events;
using Content.Quests;
using Content.Screens;

namespace Content.Parties;

/// <summary>What spares the player work at the party: skipping, repeating, a recommended team, and the teams of others.</summary>
internal static class PartyHelps
{
    public static void AddTo(PartyWindow2 window)
    {
        var pins = window.Pins();
        Guide.Lessons.AtParty(window);
        PartyTries.AddTo(window);
        MoreToRead(window);
        var foot = window.ForwardButton!.Transform.Parent!;
        var quick = Ui.Stack(foot, 10).Named("Quick").Size(width: 170);
        quick.Transform.SiblingIndex = window.ForwardButton.Transform.SiblingIndex;
        window.RaidN = Ui.Button(quick, "Skip", ButtonKind.Cobalt, icon: Sign.Speed).Named("Skip").Size(170, 48).WhyNot("No attempts are left.");
        (window.RaidInfo, window.RaidNCount) = (window.RaidN.GameObject, window.RaidN.InChildren<Label>());
        (window.AutoRepeatQuestBtn, window.AutoRepeatQuestBtnMask) = RepeatButton(quick);
        (window.AutoRepeatQuestBestTimeBtn, window.AutoRepeatQuestBestTimeBtnMask) = RepeatButton(quick);
        window.AutoRepeatQuestBestTimeText = Ui.Word(Ui.Tag(window.AutoRepeatQuestBestTimeBtn, Align.LowerRight, 10, -19, sign: Sign.Clock));
        var extra = Ui.Tag(window.ForwardButton.Transform.Parent!.Parent!, Align.UpperRight, -34, 14, "Extra quests left today", TagLook.Cobalt);
        Ui.Word(extra).Shows(ParameterTypes.QUEST_UI_STORYEX_RESTCOUNT);
        window.StoryExChallengeCount = extra.GameObject;

        // The run takes the party as the server has it.
        var repeat = window.Popup(Repeats.Start, "Started");
        Runes.RuneRoom.Unburdens(window, window.Event("PARTY_REPEAT"), "Triggered", out _).Link("false", pins, PartyWindow2.PIN_INPUT_PARTY_REFRESH_START).Link(PartyWindow2.PIN_OUTPUT_PARTY_REFRESH_END, repeat, "Create");
        var watch = window.Node<FlowNode_AutoRepeatQuestWindowRoot>(static n => (n.mConfirm, n.mExit) = (false, true));
        repeat.Link("Started", window.Node<FlowNode_Delay>(static n => n.Timer = 0.1f), "Start").Link("Finished", watch).Link("Stay", window.Exit("BACK"));
        window.WaitsForRepeats = true;
        var free = window.Node<FlowNode_AutoRepeatQuestWindowRoot>(static n => n.mExit = true);
        free.Link("None repeats", window.Exit("GO"));
        Runes.RuneRoom.Unburdens(window, pins, PartyWindow2.PIN_OUTPUT_GO, out _).Link("false", free);

        var rules = Ui.Line(foot.Parent!, 4).Named("Rules").Place(Align.UpperLeft, 410, -16, 236, 36); // beside the word "Foes"
        window.ButtonMapEffectQuest = Ui.Button(rules, "The ground", size: ButtonSize.Small).Size(116, 36).Hidden();
        window.PrefabMapEffectQuest = HomeGround.Path;
        window.PointQuestMissionConfirmBtn = Ui.Button(rules, "For points", size: ButtonSize.Small).Size(116, 36).Hidden();
        window.PointQuestMissionConfirmBtn.Heard(window, "PARTY_POINTS").Opens("Triggered", SagaRooms.ForPoints);
        var tools = Tools(window);
        window.RenameButton = Ui.Button(tools, "Rename", size: ButtonSize.Small).Click("PARTY_RENAME");
        window.RecommendKindButton = Ui.Button(tools, "Recommend", size: ButtonSize.Small).Click("PARTY_RECOMMEND");
        window.Event("PARTY_RENAME").Link(window.Popup(TeamName, "Named"), "Create").Link("Named", pins, PartyWindow2.PIN_INPUT_TEAM_NAME);
        window.Event("PARTY_RECOMMEND").Link(window.Popup(Recommend, "Chosen"), "Create").Link("Chosen", window.Node<FlowNode_ReqConceptCard>())
            .Link(FlowNode_ReqConceptCard.PIN_OUT_FETCHED, pins, PartyWindow2.PIN_INPUT_RECOMMEND_TEAM);
    }

    private static void MoreToRead(PartyWindow2 window)
    {
        window.MailTeaches = Tells("Your letterbox holds letters to read");
        window.MailTeaches.Heard(window, "PARTY_MAIL").Opens("Triggered", Mail.Mailbox.Screen).Link("Destroyed", window.Pins(), PartyWindow2.PIN_INPUT_FORCE_REFRESH_NOTEAM);
        window.MissionsTeach = Tells("Finished missions bring letters to read");
        window.Pins().Link(PartyWindow2.PIN_OUTPUT_MISSIONS, window.Raising(Home.Rooms.Way(Missions.MissionRoom.Name)));

        VIDA_Button Tells(string where) =>
            Ui.Press(Ui.Tag(window.TotalCombatPower!.Transform.Parent!.Parent!, Align.UpperLeft, 20, 16, where, TagLook.Good, Sign.Up).Hidden());
    }

    /// <summary>Who fights the battle, and who has won it.</summary>
    /// <returns>The line on which more may stand.</returns>
    public static RowLayout Tools(PartyWindow2 window)
    {
        var tools = Ui.Line(window, 10, Align.MiddleRight).Named("Tools").Place(Align.UpperRight, -24, -80, 560, 38);
        tools.Transform.SetParent(window.Transform, false);
        window.BattleSettingButton = Ui.Button(tools, "Auto play", size: ButtonSize.Small);
        window.BattleSettingButton.Heard(window, window.Own("PARTY_AUTO")).Opens("Triggered", AutoPlay);
        window.RecentTeamButton = Ui.Button(tools, "Who won here", size: ButtonSize.Small).Click(window.Own("PARTY_RECENT"));
        window.Event(window.Own("PARTY_RECENT")).Link(window.Popup(Recent), "Create");
        return tools;
    }

    /// <summary>A button, and what lies over it while it can't be used and says why.</summary>
    private static (VIDA_Button Button, VIDA_Button Mask) RepeatButton(EngineObject line)
    {
        var button = Ui.Button(line, "Repeat", icon: Sign.Auto).Size(170, 48).Click("PARTY_REPEAT");
        return (button, Ui.TapArea(button).Named("WhyNot").Hidden());
    }

    [Tree("UI/AutoPlay")]
    private static GameObject AutoPlay()
    {
        var window = Ui.Dialog<AutoBattleSetting>("AutoPlay");
        Ui.Header(window, "Automatic play", exit: "Closed");
        window.Auto = Ui.Toggle(window, "The crew fights by itself");
        window.Treasure = Ui.Toggle(window, "It fetches chests first");
        window.NoSkills = Ui.Toggle(window, "It saves its skills");
        window.Off = Ui.Text(window, "You give the orders.", TextLook.Secondary, Align.MiddleCenter).GameObject;
        window.Prohibited = Ui.Text(window, "This quest has to be won by hand once.", TextLook.Strong, Align.MiddleCenter).Hidden().GameObject;
        Ui.Space(window);
        var scenes = Ui.Line(window, 20);
        (window.SkillScenes, window.CloseUps) = (Ui.Toggle(scenes, "Skill scenes"), Ui.Toggle(scenes, "Close-ups"));
        return window.GameObject;
    }

    [Tree("UI/TeamName")]
    public static GameObject TeamName()
    {
        var window = Ui.Dialog<TeamNameInputWindow>("TeamName");
        Ui.Header(window, "Name this party", exit: "Closed");
        var name = Ui.Field<InputFieldCensorship>(window, "A name", 10);
        (window.inputField, name.IsReady) = (name, true);
        Ui.Space(window);
        Ui.Button(Ui.Footer(window), "Save", ButtonKind.Yolk).Size(width: 220).Sends(name).Click(window.SetInputName).Click("TEAMNAME_KEEP");
        window.Event("TEAMNAME_KEEP").Link(window.Node<FlowNode_Delay>(static n => n.Timer = 0.05f), "Start").Link("Finished", window.Exit("Named"));
        return window.GameObject;
    }

    [Tree("UI/RecommendTeam")]
    private static GameObject Recommend()
    {
        var window = Ui.Dialog<RecommendTeamWindow>("RecommendTeam", WindowSize.Large);
        Ui.Header(window, "Recommend a party", exit: "Closed");
        Ui.Text(window, "Those with the most", TextLook.Heading);
        window.TypeToggles = Ui.Tabs(window, 5, Ui.LargeBody, [.. RecommendTeamWindow.Types.Select(static type => type.Title)]);
        Ui.Text(window, "Element first", TextLook.Heading);
        window.ElementToggles = Ui.Tabs(window, [.. Enumerable.Range(0, 7).Select(static i => RecommendTeamWindow.TitleOf((EElement)i))]);
        window.SelectAutoEquipConceptCard = Ui.Toggle(window, "Whoever has no card gets one");
        Ui.Space(window);
        Ui.Button(Ui.Footer(window), "Form it", ButtonKind.Yolk).Size(width: 240).Click("RECOMMENDTEAM_FORM");
        var pins = window.Event("RECOMMENDTEAM_FORM").Link(window.Pins(), RecommendTeamWindow.INPUT_SAVE_CHANGES);
        pins.Link(["Kept", "Kept, with cards"], window.Exit("Chosen"));
        return window.GameObject;
    }

    [Tree("UI/RecentParties")]
    private static GameObject Recent()
    {
        var window = Ui.Dialog<RecentPartyList>("RecentParties", WindowSize.Large);
        Ui.Header(window, "Who won here", exit: "Closed");
        window.ErrorText = Ui.Text(window, "", TextLook.Heading, Align.MiddleCenter).Cover().Hidden();
        var panel = Ui.Row<RecentPartyPanel>(Ui.List(window, gap: 8), 108);
        var who = Ui.Stack(panel);
        (panel.UserName, panel.Level, panel.ClearDate) = (Ui.Text(who, "", TextLook.Name), Ui.Text(who, "", TextLook.Secondary), Ui.Text(who, "", TextLook.Small));
        panel.ConditionStars = [.. Enumerable.Range(0, 3).Select(_ => Ui.Icon(Ui.Icon(panel, Emblem.Star_Empty), Emblem.Star).Cover().GameObject)];
        var places = Ui.Line(panel, 8, Align.MiddleRight).Size(width: 540);
        panel.MainMemberHolder = panel.SubMemberHolder = places.Transform;
        panel.UnitSlotTemplate = panel.NpcSlotTemplate = PartyWinners.Place(places, 66);
        Ui.Press(panel).Click(panel.GameObject.Add<ListItemEvents>().Select);
        window.PartyPanelTemplate = panel.Hidden().GameObject;
        var foot = Ui.Line(window);
        window.CheckBox = Ui.Toggle(foot, "Only units that you have");
        window.CheckBox.Transform.Parent!.Grow();
        var (_, back, next) = Ui.Pager(foot, out window.PageInfo!);
        (window.PrevButton, window.NextButton) = (back.Click(window.OnPrev), next.Click(window.OnNext));
        window.Node<FlowNode_Startup>().Link(window.Pins(), "Request");
        window.Pins().Opens("Chosen", PartyWinners.Window);
        return window.GameObject;
    }
}
