using static VIDA.EventDialogBubble.Anchors;
using static VIDA.FlowNode_TutorialMask;
using static VIDA.FlowNode_TutorialTrigger;

namespace Content.Guide;

/// <summary>What the guide teaches: in the first battle and at home during the opening, then on the way to the next quest.</summary>
internal static partial class Lessons
{
    public const string FirstQuest = "QE_ST_01_01", FirstBattle = "FirstBattle";

    /// <summary>Global events: the guide begins to speak of speed and automatic play, and has done so.</summary>
    public const string TellsOfPace = "GUIDE_TELLS_OF_PACE", ToldOfPace = "GUIDE_TOLD_OF_PACE";

    /// <summary>The ID of the party's empty place for a borrowed unit.</summary>
    public const string FriendsPlace = "PARTY_FRIEND";

    /// <param name="rested">Fires when everything else has been told at home.</param>
    /// <param name="town">Shows the screen.</param>
    public static void AtHome(FlowNode pins, int rested, GameObject screen, FlowNode town)
    {
        Opening.AtHome(pins, town, doors =>
        {
            foreach (string door in new[] { "Units", "Summon", "Missions", "Options" })
                if (Part(door) is { } button) doors.Say(door.ToUpperInvariant(), TopLeft, button);
            doors.Say("FAREWELL", TopLeft, Part("Quest")).End();
        });
        // The second quest is hard on a crew that has never read a postcard.
        var home = new Lesson(pins.Link(rested, pins.Node<FlowNode_WhenFree>()), "Free", Topic.Growth);
        LeadToFirstUnit(home, pins).Ask("GROWTH", TopLeft, Part("Units")!).End();
        // The next quest is easier with the best that the first gems can buy.
        var kiln = home.Next(Topic.Home).First(Topic.Kiln).Ask("TO_KILN", TopLeft, Part("Summon")!);
        kiln.End();
        kiln.Next(Topic.Home).Ask("TO_QUEST", BottomLeft, Part("Quest")!).End();

        Selectable? Part(string name) => screen.Transform.Find(name)?.GameObject.Get<Selectable>();
    }

    /// <param name="menu">Leads to the other rooms. Who goes on from quest to quest would never hear of the shards that a victory has brought.</param>
    public static void AtQuests(Component list, Selectable prepare, Selectable menu)
    {
        var quests = new Lesson(list.Node<FlowNode_Startup>(), "Output", Topic.Quest);
        var canJoin = list.Node<FlowNode_Condition>(static n => n.Condition = FlowNode_Condition.Conditions.SOMEBODY_CAN_JOIN);
        quests.Next(Topic.Invitation, canJoin, FlowNode_Condition.PIN_YES).Ask("INVITATION", BottomLeft, menu).End();
        quests.Noted(Topic.Home).Ask("PREPARE", BottomLeft, prepare).End();
    }

    /// <summary>Whoever came out of the kiln has a place in the party before it sets out.</summary>
    public static void AtParty(PartyWindow2 window) => new Lesson(window.Node<FlowNode_Startup>(), "Output", Topic.Party)
        .Ask("FILL", TopLeft, window.RecommendTeamButton!).Invite("BORROW", BottomLeft, id: FriendsPlace).End();

    /// <summary>What the player should do is said last: a click on it during other words would only lead to the next ones.</summary>
    /// <param name="page">Where equipment is put on, or something read.</param>
    /// <param name="level">Opens the page for reading.</param>
    /// <param name="others">Leads to the next unit.</param>
    public static void AtUnit(FlowNode pins, PinRef shown, Component page, Selectable level, Component others) => new Lesson(pins, shown, Topic.Unit).Noted(Topic.Growth)
        .Say("UNIT", TopLeft, page).Ask("LEVEL", BottomLeft, level).Say("OTHERS", TopLeft, others).Invite("LETTERS", TopLeft, page).End();

    /// <summary>When the first of the crew has come as far as its doors.</summary>
    public static void AtDoors(FlowNode pins, PinRef near, Component buttons) => new Lesson(pins, near, Topic.Doors).Say("DOORS", TopLeft, buttons).End();

    /// <param name="rested">Fires when all new friends have been introduced.</param>
    public static void AtBonds(FlowNode pins, PinRef rested, Component friends) => new Lesson(pins, rested, Topic.Bonds).Say("BONDS", BottomRight, friends).End();

    /// <param name="cards">Fires if the player has any.</param>
    public static void AtCards(FlowNode pins, int cards, Component album) => new Lesson(pins, cards, Topic.Cards).Say("CARDS", BottomLeft, album).End();

    /// <param name="shelf">Holds the list, which tells of what is chosen.</param>
    /// <param name="tools">Where that grows.</param>
    public static void AtForge(ArtifactWindow window, Component shelf, Component tools)
    {
        new Lesson(window.Node<FlowNode_Startup>(), "Output", Topic.Forge).Say("FORGE", BottomRight, shelf).End();
        var lent = window.ArtifactScrollList!.Pins().Link(IArtifactList.PIN_ID_SELECTED, window.Node<FlowNode_CheckArtifactStatus>(static n => n.flag = FlowNode_CheckArtifactStatus.Flag.SelectArmor));
        new Lesson(lent, "True", Topic.Armour).Say("ARMOUR", BottomLeft, tools).End();
    }

    /// <summary>The crew's room will open on the unit with which everybody begins, instead of its list, unless the player sends the guide away.</summary>
    private static Lesson LeadToFirstUnit(Lesson lesson, FlowNode pins)
    {
        pins.Hearing(Layers.SentAway).Link(Opens(RestorePoints.Home), "Set");
        var select = pins.Node<FlowNode_SelectUnit>(static n => n.UnitID = "UN_V2_RENN");
        var led = pins.Node<FlowNode_Variable>(static n => (n.Name, n.Value) = (UnitManagementWindow.TutorialVariable, "1"));
        select.Link("Unit Not Found", led, "Set"); // the list opens then
        return lesson.Then(select, "Select", "Selected").Then(led, "Set", "Assigned").Then(Opens(RestorePoints.UnitKyouka), "Set", "Out");

        FlowNode_RestoreMenu Opens(RestorePoints point) => pins.Node<FlowNode_RestoreMenu>(n => n.RestorePoint = point);
    }

    [Tree("UI/" + FirstBattle)]
    private static GameObject Battle()
    {
        var graph = new GameObject(FirstBattle);
        var walks = graph.When(TriggerTypes.UnitMoveStart, waits: true);
        new Lesson(graph.When(TriggerTypes.FinishCameraUnitFocus), "Triggered", Topic.Turn)
            .Then(graph.AutoPlay(), "Disable", "Output").Say("WELCOME", BottomLeft).Say("QUEUE", BottomLeft, id: "BATTLE_QUEUE").SayOfPace(graph, "GOAL", "BATTLE_STATUS")
            .AskToWalk("WALK", TopLeft, 2, 3, walks).End();
        var alone = graph.Hearing(Layers.SentAway);
        alone.Link(graph.AutoPlay(), "Enable");
        alone.Link(graph.Raising(ToldOfPace));
        new Lesson(graph.When(TriggerTypes.UnitSelectDirection), "Triggered", Topic.Facing).Say("FACING", BottomLeft).End();
        new Lesson(graph.When(TriggerTypes.HotTargetsChange), "Triggered", Topic.Strike)
            .Mask(eComponentId.TAP_NORMAL_ATTACK, Layers.InReach).Noted().Mask(eComponentId.EXEC_NORMAL_ATTACK, Layers.Forecast);
        // Without a mask for the foe, nobody hears that one is in reach.
        graph.Node<FlowNode_TutorialMask>(static n => n.ComponentId = eComponentId.ATTACK_TARGET_DESC);
        return graph;
    }

    /// <summary>Nobody is offered automatic play before hearing what it is.</summary>
    private static Lesson SayOfPace(this Lesson lesson, GameObject graph, string line, string id) => lesson.Then(graph.AutoPlay(), "Enable", "Output")
        .Then(graph.Raising(TellsOfPace), "Trigger", "Triggered").Say(line, BottomLeft, id: id).Then(graph.Raising(ToldOfPace), "Trigger", "Triggered");

    private static FlowNode_TutorialToggleAutoBattle AutoPlay(this GameObject graph) => graph.Node<FlowNode_TutorialToggleAutoBattle>();

    /// <param name="waits">It counts only once it has been activated.</param>
    private static FlowNode_TutorialTrigger When(this GameObject graph, TriggerTypes moment, bool waits = false) => graph.Node<FlowNode_TutorialTrigger>(n =>
        (n.TriggerType, n.Flags, n.iVal0) = (moment, waits ? ActivateFlags.AutoDeactivate : ActivateFlags.AutoActivate | ActivateFlags.AutoDeactivate, -1));
}
