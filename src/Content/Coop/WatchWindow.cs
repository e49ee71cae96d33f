using Content.Contests;
using static Content.Coop.CoopBoard;
using static Content.Guilds.GuildParts;
using static VIDA.FlowNode_StartQuest;
using Waits = VIDA.FlowNode_VersusAudienceWaitStarted;

namespace Content.Coop;

/// <summary>Matches that are under way. One that is chosen opens as a battle that the player only sees.</summary>
internal static class WatchWindow
{
    [Tree("UI/VersusWatch")]
    public static GameObject Screen()
    {
        var window = Ui.Window("VersusWatch", WindowSize.Large).Tall(600);
        Ui.Header(window, "Watch a match", exit: "Closed");
        var view = Ui.List(window, gap: 10);
        var rooms = view.GameObject.Add<VersusViewRoomList>();
        var row = Ui.Row<ListItemEvents>(view, 116).Named("WatchedMatch");
        var info = row.GameObject.Add<VersusViewRoomInfo>();
        info.Player1P = Player(row);
        var middle = Ui.Stack(row, 4).Size(150);
        Ui.Icon(Ui.Line(middle, align: Align.MiddleCenter), Sign.Sword, 36);
        info.MapName = Ui.Text(middle, "", TextLook.Secondary, Align.MiddleCenter);
        info.Player2P = Player(row);
        rooms.ItemTemplate = Chosen(row);
        rooms.Nobody = Ui.Text(window, "Nobody is fighting just now.", TextLook.Heading, Align.MiddleCenter).GameObject;
        Graph(window, rooms.Pins());
        return window.GameObject;
    }

    private static VersusViewPlayerInfo Player(Component row)
    {
        var player = Ui.Line(row, 10).Size(width: 310).GameObject.Add<VersusViewPlayerInfo>();
        player.LeaderUnit = UnitParts.Face(player, 84).GameObject;
        var words = Ui.Stack(player, 2);
        player.Name = Ui.Text(words, "", TextLook.Name);
        (player.Lv, player.Total) = (Pair(words, "Level", TextLook.Secondary), Pair(words, "Power", TextLook.Strong));
        return player;
    }

    private static void Graph(Component window, FlowNode rooms)
    {
        var battle = window.Start(RestorePoints.Versus);
        var begun = window.Node<Waits>();
        rooms.Link(101, battle, PIN_IN_AUDIENCE_CONNECT).Link(PIN_OUT_NETWORK_SUCCESS, begun, Waits.PIN_IN_START).Link(Waits.PIN_OUT_FINISH, battle, PIN_IN_AUDIENCE_START);
        battle.Link(PIN_OUT_NO_AUDIENCE_DATA, window.Node<FlowNode_Delay>(static n => n.Timer = 0.5f), 10).Link(1, battle, PIN_IN_AUDIENCE_START);
        var over = window.Message("sys.MULTI_VERSUS_AUDIENCE_END");
        Lead(battle, [PIN_OUT_NO_ROOM, PIN_OUT_AUDIENCE_FAILED], over, 10);
        begun.Link(Waits.PIN_OUT_FAILED, over, 10);
        battle.Link(PIN_OUT_AUDIENCE_FAILED_MAX, window.Message("sys.VERSUS_NOT_WATCHED"), 10);
    }
}
