/*
 * Drives the main panel of the present screen by pin: it opens, switches tabs and refills the
 * lists of wishes, received presents and friends to send to. OnActivate picks the Show methods,
 * which read the player's data, turn it into PresentRow objects and hand them to PresentRow.Show.
 * The send status is static and is set from outside through SetSendStatus; it reaches the screen
 * only when ShowFriends next runs. A click on a wish leaves its place in WantContent.clickItem for
 * the request that changes it.
 */
using static VIDA.FriendPresentWindow;

namespace VIDA;

/// <summary>The three wishes, and two tabs: presents that have come, and friends to send to.</summary>
public class FriendPresentRootWindow() : FlowPanel<FriendPresentRootWindow, FriendPresentRootWindow.SerializeParam>(OUTPUT_ROOTWINDOW_CLOSED)
{
    /// <summary>
    /// Static, so it outlives the window. Setting it redraws nothing; text and button follow at the
    /// next ShowFriends.
    /// </summary>
    private static SendStatus m_SendStatus = SendStatus.UNSENT;

    private Tab m_Tab;

    public enum Tab
    {
        NONE = 0,
        RECEIVE = 1,
        SEND = 2,
    }

    public enum SendStatus
    {
        NONE = 0,
        UNSENT = 1,
        SENDING = 2,
        SENTFAILED = 3,
        SENDED = 4,
    }

    public override string name => "FriendPresentRootWindow";

    private static PlayerData Player => GameManager.Instance.Player;

    public static void SetSendStatus(SendStatus status) => m_SendStatus = status;

    public override int OnActivate(int pinId)
    {
        switch (pinId)
        {
            case INPUT_ROOTWINDOW_OPEN:
                Open(); // first, since lists measure themselves
                // SetTab is true only on a change. m_Tab begins as NONE, so the first open fills
                // all three lists; if RECEIVE is already the tab, nothing is refilled here.
                if (SetTab(Tab.RECEIVE))
                {
                    ShowWishes();
                    ShowReceived();
                    ShowFriends();
                }
                return OUTPUT_ROOTWINDOW_OPEND;
            case INPUT_ROOTWINDOW_CLOSE:
                Leave();
                break;
            // If this tab is already shown the guard fails, no other case matches, and the pin
            // ends in -1 with the lists left alone.
            case INPUT_ROOTWINDOW_TAB_RECEIVE when SetTab(Tab.RECEIVE):
                ShowWishes();
                ShowReceived();
                break;
            // The guard belongs to the tab pin alone; the refresh pin below shares the body and
            // refills the list whichever tab is open.
            case INPUT_ROOTWINDOW_TAB_SEND when SetTab(Tab.SEND):
            case INPUT_ROOTWINDOW_REFRESH_SENDLIST:
                ShowFriends();
                break;
            case INPUT_ROOTWINDOW_REFRESH_WISHLIST:
                ShowWishes();
                break;
            case INPUT_ROOTWINDOW_REFRESH_RECEIVELIST or INPUT_ROOTWINDOW_CLEAR_RECEIVELIST:
                // Empties the player's own list first, so ShowReceived then finds no rows, raises
                // the EMPTY event and turns the receive button off.
                if (pinId == INPUT_ROOTWINDOW_CLEAR_RECEIVELIST) Player.FriendPresentReceiveList.Clear();
                ShowWishes(); // they tell how much the player has
                ShowReceived();
                break;
        }
        return -1;
    }

    protected override void RefreshUI() => AllowTabs();

    private bool SetTab(Tab tab)
    {
        if (tab == m_Tab) return false;
        GameUtility.SetGameObjectActive(m_Param.tabReceive, tab == Tab.RECEIVE);
        GameUtility.SetGameObjectActive(m_Param.tabSend, tab == Tab.SEND);
        m_Tab = tab;
        return true;
    }

    /// <summary>
    /// Free slots are null in the array and still become rows, so that an empty place can be
    /// clicked and filled.
    /// </summary>
    private void ShowWishes() => PresentRow.Show(m_Param.wantList, [.. Player.FriendPresentWishList.array.Select(static wish => new WantContent.ItemAccessor(wish))]);

    private void ShowReceived()
    {
        PresentRow[] rows = [.. Player.FriendPresentReceiveList.list.Select(static kind => new ReceiveContent.ItemAccessor(kind))];
        GlobalEvent.Invoke(rows.Length > 0 ? "GOT_PRESENT_RECEIVE" : "EMPTY_PRESENT_RECEIVE", this);
        PresentRow.Show(m_Param.receiveList, rows);
        m_ValueList.SetInteractable("btn_receive", rows.Length > 0);
    }

    private void ShowFriends()
    {
        // A friend stays only if WishStatus is not "1" and the wish leads to a present. An empty
        // wish falls back to DefaultParam in SendContent, while one that the master data cannot
        // resolve gives a null present and is dropped.
        PresentRow[] rows = [.. Player.Friends.Where(static friend => friend.WishStatus != "1")
            .Select(static friend => new SendContent(friend)).Where(static row => row.present is not null)];
        GlobalEvent.Invoke(rows.Length > 0 ? "GOT_PRESENT_SEND" : "EMPTY_PRESENT_SEND", this);
        PresentRow.Show(m_Param.sendList, rows);
        // UNSENT without rows falls through to the empty text, as NONE does. The other three
        // states keep their text even when no friend is left.
        m_ValueList.SetField("status", m_SendStatus switch
        {
            SendStatus.UNSENT when rows.Length > 0 => LocalizedText.Get("sys.FRIENDPRESENT_STATUS_UNSENT"),
            SendStatus.SENDING => LocalizedText.Get("sys.FRIENDPRESENT_STATUS_SENDING"),
            SendStatus.SENTFAILED => LocalizedText.Get("sys.FRIENDPRESENT_STATUS_SENTFAILED"),
            SendStatus.SENDED => LocalizedText.Get("sys.FRIENDPRESENT_STATUS_SENDED"),
            _ => "",
        });
        // After SENTFAILED or SENDED the button works again as long as a row remains; NONE,
        // SENDING or an empty list lock it.
        m_ValueList.SetInteractable("btn_send", rows.Length > 0 && m_SendStatus is not (SendStatus.NONE or SendStatus.SENDING));
    }

    public static class WantContent
    {
        /// <summary>The place of a wish that was clicked last.</summary>
        public static ItemAccessor? clickItem { get; private set; }

        public sealed class ItemAccessor(FriendPresentItemParam? wish) : PresentRow(wish)
        {
            /// <summary>
            /// Serves as the zero-based slot: the wish request sends it plus one, so the middle
            /// place is 1 here and 2 on the wire.
            /// </summary>
            public int priority => id;

            public override void OnClick(ContentNode node)
            {
                // Stored before the event goes out, so that whatever the event starts already
                // finds the new place.
                clickItem = this;
                ButtonEvent.Invoke("FRIENDPRESENT_WANTLIST_OPEN", node);
            }

            protected override void Bind(FriendPresentItemIcon icon)
            {
                // A free place has no present to bind, so the icon is cleared instead.
                if (present is null) icon.Clear();
                else icon.Bind(present, true);
            }
        }
    }

    public static class ReceiveContent
    {
        public sealed class ItemAccessor(FriendPresentReceiveList.Param m_Param) : PresentRow(m_Param.present)
        {
            /// <summary>
            /// Open to others because the request for the senders takes the present from the
            /// pressed row.
            /// </summary>
            public FriendPresentReceiveList.Param param { get; } = m_Param;

            public override void OnEnable(ContentNode node)
            {
                base.OnEnable(node);
                node.Get<SerializeValueBehaviour>()?.list.SetField("num", param.num);
            }
        }
    }

    private sealed class SendContent(FriendData friend) : PresentRow(
        string.IsNullOrEmpty(friend.Wish) ? FriendPresentItemParam.DefaultParam : GameManager.Instance.MasterParam.GetFriendPresentItemParam(friend.Wish))
    {
        public override void OnEnable(ContentNode node)
        {
            // Friend and unit are bound to the cell before UpdateAll, which fills the display from
            // bound data. The base call comes last and draws the wished present.
            DataSource.Bind(node.GameObject, friend);
            DataSource.Bind(node.GameObject, friend.Unit);
            GameParameter.UpdateAll(node.GameObject);
            base.OnEnable(node);
        }
    }

    [Serializable]
    public class SerializeParam : SerializeParamBase
    {
        public GameObject? tabReceive, tabSend, wantList, receiveList, sendList;

        public override Type type => typeof(FriendPresentRootWindow);
    }
}
