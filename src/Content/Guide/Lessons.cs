using static VIDA.EventDialogBubble.Anchors;
using static VIDA.FlowNode_TutorialMask;
using static VIDA.FlowNode_TutorialTrigger;

namespace Content.Guide;

/// <summary>What the guide teaches: in the first battle and at home during the opening, then on the way to the next quest.</summary>
internal static partial class Lessons
{
    public const string FirstQuest = "QE_ST_01_01", SecondQuest = "QE_ST_01_02", FirstBattle = "FirstBattle";

    /// <summary>Global events: the guide begins to speak of speed and automatic play, and has done so.</summary>
    public const string TellsOfPace = "GUIDE_TELLS_OF_PACE", ToldOfPace = "GUIDE_TOLD_OF_PACE";

    /// <summary>The IDs of the party's empty place for a borrowed unit, and of the button that raises a job.</summary>
    public const string FriendsPlace = "PARTY_FRIEND", RankUp = "UNIT_RANK_UP";

    // The Tidy come for the kiln, and don't get it.
    private const string SavesTheKiln = "QE_ST_01_03";

    /// <summary>The third quest is hard on a crew without equipment.</summary>
    /// <param name="rested">Fires when everything else has been told at home.</param>
    public static void AtHome(FlowNode pins, PinRef rested, GameObject screen) =>
        LeadToFirstUnit(new(pins.Link(rested, pins.Node<FlowNode_WhenFree>()), "Free", Topic.Growth), pins)
            .Ask("GROWTH", TopLeft, screen.Transform.Find("Units")!.GameObject.Get<Selectable>()!).End();

    /// <param name="menu">Leads to the other rooms. Who goes on from quest to quest would never hear of the kiln, nor of the shards that a victory has brought.</param>
    public static void AtQuests(Component list, Selectable menu)
    {
        var kiln = new Lesson(list.Node<FlowNode_Startup>().Link(list.Node<FlowNode_QuestWon>(static n => n.Quest = SavesTheKiln)), "Won", Topic.Kiln);
        kiln.Ask("TO_KILN", BottomLeft, menu).End();
        var canJoin = list.Node<FlowNode_Condition>(static n => n.Condition = FlowNode_Condition.Conditions.SOMEBODY_CAN_JOIN);
        kiln.Next(Topic.Invitation, canJoin, FlowNode_Condition.PIN_YES).Ask("INVITATION", BottomLeft, menu).End();
    }

    /// <summary>Whoever came out of the kiln stands in reserve already, and a friend's unit may come along.</summary>
    public static void AtParty(PartyWindow2 window)
    {
        var laidOut = window.Node<FlowNode_Startup>().Link(window.Node<FlowNode_Delay>(static n => n.Timer = 0.5f), "Start");
        new Lesson(laidOut, "Finished", Topic.Party).Invite("BORROW", BottomLeft, id: FriendsPlace).End();
    }

    /// <summary>A job's next rank is worth more than a level, and takes one click.</summary>
    public static void AtUnit(FlowNode pins, PinRef shown) => new Lesson(pins, shown, Topic.Unit).Noted(Topic.Growth).Invite("RANK", TopLeft, id: RankUp).End();

    /// <summary>When the first of the crew has come as far as its doors.</summary>
    public static void AtDoors(FlowNode pins, PinRef near, Component buttons) => new Lesson(pins, near, Topic.Doors).Say("DOORS", BottomLeft, buttons).End();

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
            .Then(graph.AutoPlay(), "Disable", "Output").Say("WELCOME", BottomLeft).Say("QUEUE", BottomLeft, id: "BATTLE_QUEUE").SayOfPace(graph, "GOAL")
            .AskToWalk("WALK", TopLeft, 2, 3, walks).End();
        var alone = graph.Hearing(Layers.SentAway);
        alone.Link(graph.AutoPlay(), "Enable");
        alone.Link(graph.Raising(ToldOfPace));
        new Lesson(graph.When(TriggerTypes.UnitSelectDirection), "Triggered", Topic.Facing).Invite("FACING", BottomLeft).End();
        new Lesson(graph.When(TriggerTypes.HotTargetsChange), "Triggered", Topic.Strike)
            .Mask(eComponentId.TAP_NORMAL_ATTACK, Layers.InReach).Noted().Mask(eComponentId.EXEC_NORMAL_ATTACK, Layers.Forecast);
        // Without a mask for the foe, nobody hears that one is in reach.
        graph.Node<FlowNode_TutorialMask>(static n => n.ComponentId = eComponentId.ATTACK_TARGET_DESC);
        return graph;
    }

    /// <summary>Nobody is offered automatic play before hearing what it is.</summary>
    private static Lesson SayOfPace(this Lesson lesson, GameObject graph, string line) => lesson.Then(graph.AutoPlay(), "Enable", "Output")
        .Then(graph.Raising(TellsOfPace), "Trigger", "Triggered").Say(line, BottomLeft, id: "BATTLE_STATUS").Then(graph.Raising(ToldOfPace), "Trigger", "Triggered");

    private static FlowNode_TutorialToggleAutoBattle AutoPlay(this GameObject graph) => graph.Node<FlowNode_TutorialToggleAutoBattle>();

    /// <param name="waits">It counts only once it has been activated.</param>
    private static FlowNode_TutorialTrigger When(this GameObject graph, TriggerTypes moment, bool waits = false) => graph.Node<FlowNode_TutorialTrigger>(n =>
        (n.TriggerType, n.Flags, n.iVal0) = (moment, waits ? ActivateFlags.AutoDeactivate : ActivateFlags.AutoActivate | ActivateFlags.AutoDeactivate, -1));
}
