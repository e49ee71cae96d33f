/*
 * Runs the two side windows, one to choose a wish and one that names the senders of a present. The
 * shared base takes three pin numbers, opens and closes on two of them, and fills its list from
 * Rows on opening or on a wish refresh while open. Rows is read at that moment, so the uids of the
 * sender window must be in place before its open pin arrives. The chosen wish and the live sender
 * window are reached through static members.
 */
using static VIDA.FriendPresentWindow;

namespace VIDA;

/// <summary>A window with one list, which is made anew whenever it opens, and with the wishes behind it.</summary>
public abstract class FriendPresentListWindow(int opens, int closes, int closed) : FlowWindowBase
{
    private GameObject? list;

    public override void Initialize(SerializeParamBase param)
    {
        base.Initialize(param);
        // A param of another kind stops the window here with an exception, before it could run
        // without a list.
        list = (param as ListParam ?? throw new InvalidCastException(this + " > Failed serializeParam null.")).list;
        Close(true);
    }

    public override int OnActivate(int pinId)
    {
        if (pinId == closes) Close();
        // Only two pins get past this step to refill the list: the opening one, and the wish
        // refresh while isOpen or isOpened holds. The closing pin ends in the branch below with
        // -1.
        if (pinId == opens) Open();
        else if (pinId != INPUT_ROOTWINDOW_REFRESH_WISHLIST || !(isOpen || isOpened)) return -1;
        PresentRow.Show(list, [.. Rows()]);
        return -1;
    }

    public override int Update()
    {
        base.Update();
        // The closed pin is returned from here and not from OnActivate, so it waits until isClosed
        // holds; the children are switched off before that.
        if (!isClosed) return -1;
        SetActiveChild(false);
        return closed;
    }

    /// <summary>
    /// Read to its end at once by OnActivate, so a lazy query over current data will do.
    /// </summary>
    protected abstract IEnumerable<ContentSource.Param> Rows();

    [Serializable]
    public abstract class ListParam : SerializeParamBase
    {
        public GameObject? list;
    }
}

/// <summary>What can be wished for now; what is soonest gone comes first.</summary>
public class FriendPresentWantWindow() : FriendPresentListWindow(INPUT_WANTWINDOW_OPEN, INPUT_WANTWINDOW_CLOSE, OUTPUT_WANTWINDOW_CLOSED)
{
    public override string name => "FriendPresentWantWindow";

    protected override IEnumerable<ContentSource.Param> Rows()
    {
        long now = TimeManager.FromDateTime(TimeManager.ServerTime);
        // A present without a limit sorts as long.MaxValue and so comes last: rest times of 500,
        // none and 20 give 20, 500, none. Filter and order share one server time, so both judge by
        // the same moment.
        return GameManager.Instance.MasterParam.GetFriendPresentItemParams().Where(present => !present.IsDefault && present.IsValid(now))
            .OrderBy(present => present.HasTimeLimit ? present.GetRestTime(now) : long.MaxValue).Select(static present => new Content.ItemAccessor(present));
    }

    public static class Content
    {
        /// <summary>
        /// One half of a wish change: FlowNode_ReqWishList pairs it with WantContent.clickItem and
        /// makes no request while either is null.
        /// </summary>
        public static ItemAccessor? clickItem { get; private set; }

        public sealed class ItemAccessor(FriendPresentItemParam wish) : PresentRow(wish)
        {
            public string presentId => present?.iname ?? FriendPresentItemParam.DEAULT_ID;

            public override void OnClick(ContentNode node)
            {
                clickItem = this;
                ButtonEvent.Invoke("FRIENDPRESENT_WANTLIST_SELECT", node);
            }
        }
    }

    [Serializable]
    public class SerializeParam : ListParam
    {
        public override Type type => typeof(FriendPresentWantWindow);
    }
}

/// <summary>Who sent one kind of present, as far as they are still friends.</summary>
public class FriendPresentGaveWindow() : FriendPresentListWindow(INPUT_GAVEWINDOW_OPEN, INPUT_GAVEWINDOW_CLOSE, OUTPUT_GAVEWINDOW_CLOSED)
{
    /// <summary>
    /// Holds its uids through closing and opening; a new set takes ClearFuids first, then AddUid
    /// for each sender.
    /// </summary>
    private readonly List<string> m_FriendUidList = [];

    public static FriendPresentGaveWindow? instance { get; private set; }
    public override string name => "FriendPresentGaveWindow";

    public override void Initialize(SerializeParamBase param)
    {
        // Lets the request node find the window and hand it the senders. After Release it is null,
        // and the node's Known then answers false.
        instance = this;
        base.Initialize(param);
    }

    public override void Release()
    {
        base.Release();
        instance = null;
    }

    public void ClearFuids() => m_FriendUidList.Clear();

    public void AddUid(string uid) => m_FriendUidList.Add(uid);

    /// <summary>
    /// Find gives null for a uid that is no longer among the friends, and OfType drops it: three
    /// uids with one former friend give two rows.
    /// </summary>
    protected override IEnumerable<ContentSource.Param> Rows() => m_FriendUidList
        .Select(static uid => GameManager.Instance.Player.Friends.Find(friend => friend.UID == uid)).OfType<FriendData>().Select(static friend => new Sender(friend));

    private sealed class Sender(FriendData friendData) : ContentSource.Param
    {
        public override void OnEnable(ContentNode node) => node.Get<SerializeValueBehaviour>()?.list.SetField("name", friendData.PlayerName);
    }

    [Serializable]
    public class SerializeParam : ListParam
    {
        public override Type type => typeof(FriendPresentGaveWindow);
    }
}
