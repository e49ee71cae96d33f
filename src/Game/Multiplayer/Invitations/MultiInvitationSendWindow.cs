/*
 * Lets the host tick friends and holds their uids for the request. Opening clears the ticks and
 * fills the list from Choice; a tick changes m_SendList, and RefreshUI carries its state to the
 * rows. The send pin only reports that the choice is ready: FlowNode_ReqMultiInvitation then reads
 * it through GetSendList and, once the server has answered, adds each uid through AddInvited. That
 * record is static, so it outlasts the window until ClearInvited is called.
 */
using static VIDA.MultiInvitationWindow;

namespace VIDA;

/// <summary>Friends who have been here within a day, of whom the host calls up to five.</summary>
public class MultiInvitationSendWindow() : FlowPanel<MultiInvitationSendWindow, MultiInvitationSendWindow.SerializeParam>(OUTPUT_SENDWINDOW_CLOSED)
{
    /// <summary>
    /// RefreshUI keeps this limit by locking the unticked rows once it is reached.
    /// </summary>
    public const int CHECK_MAX = 5;

    private const int Day = 86400;
    private static readonly List<string> m_Invited = [];

    private readonly List<string> m_SendList = [];
    /// <summary>
    /// Links each drawn row to its friend's uid, so RefreshUI can update the rows without building
    /// the list again.
    /// </summary>
    private List<(SerializeValueList Values, string Uid)> rows = [];

    public override string name => "FriendInvicationSendWindow";

    /// <summary>Whoever has been called is offered again only for another room.</summary>
    public static void ClearInvited() => m_Invited.Clear();

    public static void AddInvited(string uid) => m_Invited.Add(uid);

    /// <summary>
    /// A copy, so ticks made later don't alter a request that is already on its way.
    /// </summary>
    public string[] GetSendList() => [.. m_SendList];

    public bool IsSendList(string uid) => m_SendList.Contains(uid);

    public override int OnActivate(int pinId)
    {
        switch (pinId)
        {
            case INPUT_SENDWINDOW_OPEN:
                Open(); // first, since lists measure themselves
                m_ValueList.SetField("checkmax", CHECK_MAX);
                InitializeContentList();
                // Has to follow the filling of the list, because it walks the rows collected
                // there.
                RefreshUI();
                break;
            case INPUT_SENDWINDOW_CLOSE:
                Leave();
                break;
            case INPUT_SENDWINDOW_SELECTFRIEND when (FlowNode_ButtonEvent.currentValue as SerializeValueList)?.GetDataSource<FriendData>("_self") is { } friend:
                // Works as a switch: Remove returns false for a uid that isn't in the list, and
                // only then is it added.
                if (!m_SendList.Remove(friend.UID)) m_SendList.Add(friend.UID);
                break;
            case INPUT_SENDWINDOW_SEND:
                return OUTPUT_SENDWINDOW_SENDOK;
        }
        return -1;
    }

    /// <summary>Favourites first, then who was here last. Whose unit helps in the room already isn't called.</summary>
    private static IEnumerable<FriendData> Choice()
    {
        long now = TimeManager.GetUnixSec(TimeManager.ServerTime, true);
        string[] helping = [.. PhotonManager.Instance.GetCurrentRoomPlayerList().Where(static player => player.data is { isSupportAI: true }).Select(static player => player.data.UID)];
        // The ascending order is reversed, so favourites, ranked as long.MaxValue, lead and the
        // latest logins follow. Favourites must pass the filter too; a login exactly 86400 seconds
        // ago still does.
        return GameManager.Instance.Player.Friends.Where(friend => !helping.Contains(friend.UID) && !m_Invited.Contains(friend.UID) && now - friend.LastLogin <= Day)
            .OrderBy(static friend => friend.IsFavorite ? long.MaxValue : friend.LastLogin).Reverse();
    }

    private void InitializeContentList()
    {
        m_SendList.Clear();
        rows = [];
        m_Param.list.Repeat(Choice(), (row, friend) =>
        {
            DataSource.Bind(row.GameObject, friend.Unit);
            row.list.SetField("comment", friend.MultiComment ?? "");
            row.list.SetActive("motto", !string.IsNullOrEmpty(friend.MultiComment));
            rows.Add((row.list, friend.UID));
        });
    }

    protected override void RefreshUI()
    {
        foreach (var (values, uid) in rows)
        {
            values.SetUIOn("toggle", IsSendList(uid));
            // Ticked rows stay usable at the limit, so a choice can be taken back: with five of
            // eight friends ticked, the other three are hatched.
            bool isOver = m_SendList.Count >= CHECK_MAX && !IsSendList(uid);
            values.SetActive("hatch", isOver);
            values.SetInteractable("tick", !isOver);
        }
        m_ValueList.SetField("checknum", m_SendList.Count);
        m_ValueList.SetInteractable("btn_invication", m_SendList.Count > 0);
    }

    [Serializable]
    public class SerializeParam : SerializeParamBase
    {
        /// <summary>The template of a row.</summary>
        public SerializeValueBehaviour? list;

        public override Type type => typeof(MultiInvitationSendWindow);
    }
}
