using Content.Home;
using Content.Parties;

namespace Content.Quests;

/// <summary>What the rooms of quests have in common.</summary>
internal static class Outing
{
    /// <summary>The way from a chosen quest to its battle. Input 100 opens the party.</summary>
    /// <param name="back">Where the player is after the battle.</param>
    /// <param name="over">Tells that the quest is closed by now, and leads on from there.</param>
    public static FlowNode_PartyWindow Gate(GameObject root, RestorePoints back, FlowNode_EmbedSystemMessage? over = null)
    {
        var party = root.PartyWindow(PartyWindow2.EditPartyTypes.Auto).SubPins(Party.Screen, "GO", "BACK");
        var battle = root.Node<FlowNode_StartQuest>(n => (n.ReplaceScene, n.SetRestorePoint, n.RestorePoint) = (true, back != RestorePoints.Home, back))
            .Ignores(Unheard.OfStart);
        party.Link("GO", battle, FlowNode_StartQuest.PIN_IN_LOAD);
        over ??= root.Message("sys.QUEST_PERIOD_END");
        int[] closed = [FlowNode_StartQuest.PIN_OUT_NOT_GPS_QUEST, FlowNode_StartQuest.PIN_OUT_ADVANCE_NOT_OPEN, FlowNode_StartQuest.PIN_OUT_GENESIS_OUT_OF_PERIOD, FlowNode_StartQuest.PIN_OUT_DRAGONGOD_OUT_OF_PERIOD];
        foreach (int pin in closed) battle.Link(pin, over);
        over.Link("Done", party, "Destroy");
        party.Link("BACK", party, "Destroy");
        party.Link("Destroyed", root.Updates(), "Update");
        return party;
    }

    /// <summary>The node of a component that lies further down in the same tree.</summary>
    public static FlowNode_GameObject PinsOf(this GameObject root, Component part) =>
        root.GetAll<FlowNode_GameObject>().FirstOrDefault(n => n.Target == part) ?? root.Node<FlowNode_GameObject>(n => n.Target = part);

    /// <summary>Its input 100 leads to a room, or home.</summary>
    public static FlowNode_TriggerGlobalEvent To(this EngineObject on, string? room) => on.Raising(room is null ? Rooms.Return : Rooms.Way(room));

    /// <param name="savesOnLeaving">Then the way back is the only one.</param>
    public static RectTransform Screen(GameObject root, string title, string back, bool savesOnLeaving = false)
    {
        var screen = Ui.Screen(root.Name + "Screen");
        screen.SetParent(root.Transform, false);
        Shortcuts.Header(screen, title, back, isRoom: !savesOnLeaving);
        Values.Purse(screen);
        return screen;
    }

    /// <summary>Somebody who says what the room is for.</summary>
    public static Label Host(EngineObject panel, string who, string words, float height = 230)
    {
        var pair = Ui.Stack(panel, -10).Named("Speaker"); // the plate covers where the picture ends
        var stage = Ui.Make<RectTransform>(pair, "Host").Size(height: height).Grow();
        stage.GameObject.Add<ClipArea>();
        Ui.Picture(stage, Ref.To<Texture2D>($"Story/Actors/{who}_joy")).Place(Align.UpperCenter, 0, 44, 290, 300);
        return Ui.Text(Ui.Panel(pair, Plate.Card, 12), words);
    }

    /// <summary>Makes a plate a row that tells its list when it is tapped.</summary>
    public static GameObject Chooses(Component plate)
    {
        var events = plate as ListItemEvents ?? plate.GameObject.Add<ListItemEvents>();
        Ui.Press(plate).Click(events.Select);
        return plate.Hidden().GameObject;
    }

    public static QuestTimeLimit Timer(Component owner, EngineObject on)
    {
        var timer = owner.GameObject.Add<QuestTimeLimit>();
        var tag = Ui.Tag(on, sign: Sign.Clock);
        (timer.Body, timer.Timer) = (tag.GameObject, Ui.Word(tag));
        return timer;
    }
}
