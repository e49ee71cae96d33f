/*
 * Runs the window that lists the rooms the player is called to. Request nodes hand their answers
 * to DeserializeActiveList and DeserializeLogList, which only store them; rows are drawn when a
 * pin opens the window, switches the tab or asks for a refresh. OnActivate receives those pins and
 * returns an output pin, or -1 when there is none to fire. Picking a room leads to Follow, which
 * leaves the choice in GlobalVars, raises a menu event and closes the window.
 */
using static VIDA.MultiInvitationWindow;

namespace VIDA;

/// <summary>Who calls the player to a room: rooms that still wait, and on a second tab earlier calls.</summary>
public partial class MultiInvitationReceiveWindow() : FlowPanel<MultiInvitationReceiveWindow, MultiInvitationReceiveWindow.SerializeParam>(OUTPUT_RECEIVEWINDOW_CLOSED)
{
    /// <summary>A variable that is "1" while the player is on the way to a room that a friend called him to.</summary>
    public const string Following = "MULTI_INVITATION_FOLLOWING";

    /// <summary>Its value when a friend's call leads into the room, and when a link does.</summary>
    public const string ByCall = "1", ByLink = "2", ByOwnLink = "3";

    /// <summary>
    /// Starts as NONE, so the first SetTab on opening counts as a change and the lists get filled.
    /// </summary>
    private Tab m_Tab;
    private ActiveData? m_ActiveData;
    private LogData? m_LogData;

    public enum Tab
    {
        NONE = 0,
        ACTIVE = 1,
        LOG = 2,
    }

    public override string name => "MultiInvitationReceiveWindow";

    /// <summary>Whether somebody calls the player, who is told of it once.</summary>
    public static void SetBadge(bool value, string? caller = null)
    {
        // An open window shows the calls itself, so badge and notice are both held back while
        // there is an instance.
        bool calls = value && instance is null;
        // Must come before isValid is set: the old value tells whether the player already knows.
        // Two checks in a row that find a call push one notice, not two.
        if (calls && !MultiInvitationBadge.isValid) NotifyList.PushMultiInvitation(caller);
        MultiInvitationBadge.isValid = calls;
    }

    /// <summary>
    /// Searches all stored rooms, including those whose isValid is false.
    /// </summary>
    public ActiveData.RoomData? GetActiveRoomData(int roomId) => m_ActiveData?.rooms.Find(room => room.roomid == roomId);

    public int GetLogPage() => m_LogData?.page ?? -1;

    public bool DeserializeActiveList(MultiInvitations? json)
    {
        // A missing list is stored as an empty one, replacing what was there; only the return
        // value tells the two apart.
        m_ActiveData = new(json?.rooms ?? []);
        return json?.rooms is not null;
    }

    public bool DeserializeLogList(int page, MultiInvitations? json)
    {
        // An empty list counts as fetched, but a missing one leaves the page at -1, so the history
        // node will ask again.
        m_LogData = new(json?.list is null ? -1 : page, json?.list ?? []);
        return true;
    }

    public override int OnActivate(int pinId)
    {
        switch (pinId)
        {
            case INPUT_RECEIVEWINDOW_OPEN:
                Open(); // first, since lists measure themselves
                MultiInvitationBadge.isValid = false;
                // If the tab is already showing, the rows are left as they are until a refresh pin
                // comes.
                if (!SetTab(Tab.ACTIVE)) break;
                InitializeActiveList();
                InitializeLogList();
                break;
            case INPUT_RECEIVEWINDOW_CLOSE:
                Leave();
                break;
            case INPUT_RECEIVEWINDOW_TAB_ACTIVE:
                if (SetTab(Tab.ACTIVE)) InitializeActiveList();
                // Returned even if the tab was showing already, so a flow that waits for the
                // change still goes on.
                return OUTPUT_RECEIVEWINDOW_TBCHANGED;
            case INPUT_RECEIVEWINDOW_TAB_LOG:
                if (SetTab(Tab.LOG)) InitializeLogList();
                return OUTPUT_RECEIVEWINDOW_TBCHANGED;
            // Without a room in the button's value the case doesn't match, and the pin has no
            // effect.
            case INPUT_RECEIVEWINDOW_PLAY when (FlowNode_ButtonEvent.currentValue as SerializeValueList)?.GetDataSource<ActiveData.RoomData>("item") is { } room:
                Follow(room);
                break;
            case INPUT_RECEIVEWINDOW_REFRESH_ACTIVELIST:
                InitializeActiveList();
                break;
            case INPUT_RECEIVEWINDOW_REFRESH_LOGLIST:
                InitializeLogList();
                break;
        }
        return -1;
    }

    public bool SetTab(Tab tab)
    {
        if (tab == m_Tab) return false;
        GameUtility.SetGameObjectActive(m_Param.tabActive, tab == Tab.ACTIVE);
        GameUtility.SetGameObjectActive(m_Param.tabLog, tab == Tab.LOG);
        m_Tab = tab;
        return true;
    }

    private static string Since(long moment)
    {
        // A moment ahead of the server's clock counts as now. Only the largest unit is shown:
        // 90000 seconds are a day and an hour and read as 1 day, and anything under 60 seconds
        // reads as now.
        var elapsed = TimeSpan.FromSeconds(Math.Max(0, Network.GetServerTime() - moment));
        return elapsed.Days > 0 ? LocalizedText.Get("sys.MULTIINVITATION_RECEIVE_TIMEDAY", elapsed.Days)
            : elapsed.Hours > 0 ? LocalizedText.Get("sys.MULTIINVITATION_RECEIVE_TIMHOUR", elapsed.Hours)
            : elapsed.Minutes > 0 ? LocalizedText.Get("sys.MULTIINVITATION_RECEIVE_TIMEMINUTE", elapsed.Minutes) : LocalizedText.Get("sys.CHAT_POSTAT_NOW");
    }

    protected override void RefreshUI() => AllowTabs();

    /// <summary>
    /// The filter guarantees friend and quest, but not the unit; if the record brought none, the
    /// friend's own unit stands in.
    /// </summary>
    private void InitializeActiveList() => m_Param.activeList.Repeat(m_ActiveData?.rooms.FindAll(static room => room.isValid), static (row, room) =>
    {
        DataSource.Bind(row.GameObject, room.friend!);
        DataSource.Bind(row.GameObject, room.unit ?? room.friend!.Unit);
        row.list.SetField("quest_name", room.quest!.name);
        row.list.SetField("comment", room.comment);
    });

    /// <summary>What still waits stands on the other tab.</summary>
    private void InitializeLogList() =>
        m_Param.logList.Repeat(m_LogData?.rooms.FindAll(room => room.isValid && GetActiveRoomData(room.roomid) is null), static (row, room) =>
        {
            DataSource.Bind(row.GameObject, room.unit);
            row.list.SetField("quest_name", room.quest!.name);
            row.list.SetField("name", room.name);
            row.list.SetField("lv", room.lv);
            // Worked out when the row is drawn, so the age stands still until the list is filled
            // again.
            row.list.SetField("time", Since(room.created_at));
        });

    /// <summary>The board of rooms goes on from here.</summary>
    private void Follow(ActiveData.RoomData room)
    {
        var (player, isTower) = (GameManager.Instance.Player, room.multiType == MultiType.TOWER);
        // Checked before anything is stored, so a player whose level is too low keeps the window
        // open and the earlier selection unchanged.
        if (LevelLock.ShowLockMessage(player.Lv, player.VipRank, isTower ? UnlockTargets.Tower : UnlockTargets.MultiPlay)) return;
        (GlobalVars.SelectedMultiPlayRoomID, GlobalVars.MultiInvitationRoomOwner, GlobalVars.MultiInvitationRoomLocked) = (room.roomid, room.friend!.FUID, room.locked);
        if (isTower) GlobalVars.SelectedMultiTowerID = GameManager.Instance.GetMTFloorParam(room.quest!.iname)?.tower_id; // the call names the floor
        else GlobalVars.SelectedQuestID = room.quest!.iname;
        // Set before the event is raised, so that whoever handles it finds the mark, the room and
        // the quest or tower in place.
        FlowNode_Variable.Set(Following, ByCall);
        GlobalEvent.Invoke(isTower ? "MENU_MULTITOWER" : "MENU_MULTI", null);
        Leave();
    }

    [Serializable]
    public class SerializeParam : SerializeParamBase
    {
        public GameObject? tabActive, tabLog;

        /// <summary>The templates of their rows.</summary>
        public SerializeValueBehaviour? activeList, logList;

        public override Type type => typeof(MultiInvitationReceiveWindow);
    }
}
