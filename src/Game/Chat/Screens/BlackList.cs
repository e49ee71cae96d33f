/*
 * Shows the blocked players page by page, and holds the nodes that fetch a page, block somebody or
 * lift a block. The screen and the nodes talk through flow variables: the screen writes the page
 * and fires its request pin, and the fetching node reads the page and puts the answer into the
 * screen's BList. The Refresh pin then draws it. Choosing a row writes the player's id, which the
 * blocking nodes read.
 */
using System.Globalization;
using static VIDA.Network;

namespace VIDA;

public class ChatBlackListParam
{
    public string name;
    public string uid;
    public long blocked_at;
    public long lastlogin;
    public string? icon;
    public string? skin_iname;
    public string? job_iname;
    public int exp;
    public Json_Unit? unit;
}

/// <summary>One page of those whom the player has blocked.</summary>
public class JSON_ChatBlackList
{
    public ChatBlackListParam[]? blacklist;
    /// <summary>
    /// Counts the blocked on all pages, not just this one, as the number of pages is worked out
    /// from it.
    /// </summary>
    public int total;
}

[NodeType("Request/ReqBlackList(ブロックリスト取得)")]
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output)]
[Pin(PIN_OUT_MAINTENANCE, "Maintenance", PinTypes.Output)]
public class FlowNode_ReqChatBlackList : RequestNode<JSON_ChatBlackList>
{
    public const int PIN_IN_REQUEST = 0, PIN_OUT_SUCCESS = 1, PIN_OUT_MAINTENANCE = 2;

    /// <summary>
    /// Has to equal the screen's LimitView, or the pages counted there won't match those fetched
    /// here.
    /// </summary>
    public int GetLimit = 10;

    /// <summary>It fills <see cref="GlobalVars.BlockList"/>, and no screen.</summary>
    public bool IsGetOnly;

    /// <summary>
    /// A variable that is missing or holds no number means page 1, which is also what the screen
    /// leaves behind when destroyed.
    /// </summary>
    protected override WebAPI Ask() =>
        new ReqChatBlackList(int.TryParse(FlowNode_Variable.Get(BlackList.PageVariable), out int page) ? page : 1, GetLimit, ResponseCallback);

    protected override void Take(JSON_ChatBlackList body)
    {
        // Only hands over the data. Nothing is drawn until the screen's Refresh pin is activated.
        this.InChildren<BlackList>()?.BList = body;
        GlobalVars.BlockList = IsGetOnly ? [.. (body.blacklist ?? []).Select(static blocked => blocked.uid)] : [];
    }

    protected override Action On(EErrCode code)
    {
        if (code != EErrCode.ChatMaintenance) return Refuse;
        // The message is set before the pin fires, so it is there when the maintenance notice
        // appears.
        this.Get<BlackList>()?.RefreshMaintenanceMessage(ErrMsg);
        return Leave(PIN_OUT_MAINTENANCE);
    }
}

/// <summary>Blocks the player in the variable "SelectUserID", or lets them be heard again.</summary>
[Pin(0, "Request", PinTypes.Input)]
[Pin(1, "Success", PinTypes.Output)]
public abstract class FlowNode_ChangeBlackList(bool adds) : RequestNode<JSON_ChatBlackListRes>
{
    protected override WebAPI Ask()
    {
        // Read when the request is built, so the variable must be set before the node is
        // activated.
        string? uid = FlowNode_Variable.Get("SelectUserID");
        return adds ? new ReqAddChatBlackList(uid, ResponseCallback) : new ReqRemoveChatBlackList(uid, ResponseCallback);
    }

    protected override void Take(JSON_ChatBlackListRes body) => Require(body.is_success == 1);
}

[NodeType("System/ReqChat/ReqAddChatBlackList")]
[Pin(10, "CanNotAddBlackList", PinTypes.Output)]
public class FlowNode_ReqAddChatBlackList() : FlowNode_ChangeBlackList(adds: true);

[NodeType("System/ReqChat/ReqRemoveChatBlackList")]
public class FlowNode_ReqRemoveChatBlackList() : FlowNode_ChangeBlackList(adds: false);

[Pin(PIN_IN_REFRESH, "Refresh", PinTypes.Input)]
[Pin(PIN_IN_NEXT, "Next", PinTypes.Input)]
[Pin(PIN_IN_PREV, "Prev", PinTypes.Input)]
[Pin(PIN_OUT_DETAIL, "Detail Request", PinTypes.Output)]
[Pin(PIN_OUT_REQUEST, "BlackList Request", PinTypes.Output)]
public class BlackList : Screen
{
    public const int PIN_IN_REFRESH = 0, PIN_IN_NEXT = 1, PIN_IN_PREV = 2, PIN_OUT_DETAIL = 10, PIN_OUT_REQUEST = 11;

    public const string PageVariable = "BLACKLIST_OFFSET";

    public BlackListItem? ItemTemplate;
    public GameObject? ItemEmpty;
    public Button? Prev, Next;
    public Label? Pager, ChatMaintenanceMsg;
    public int LimitView = 10;

    private int mCurrentPage = 1;

    /// <summary>
    /// Null until a first answer comes, which counts as no pages and no rows.
    /// </summary>
    public JSON_ChatBlackList? BList { get; set; }

    /// <summary>
    /// Rounds up: with 10 to a page, 20 blocked give (20+9)/10 = 2 pages, 21 give 3 and none give
    /// 0. LimitView must be above 0.
    /// </summary>
    private int Pages => ((BList?.total ?? 0) + LimitView - 1) / LimitView;

    public override void Activated(int pinID)
    {
        if (pinID == PIN_IN_REFRESH) Refresh();
        else OnSelectPage(mCurrentPage + (pinID == PIN_IN_NEXT ? 1 : -1));
    }

    public void RefreshMaintenanceMessage(string? message)
    {
        // An empty message keeps the text that the label already has.
        if (!string.IsNullOrEmpty(message)) ChatMaintenanceMsg.OrNull()?.Text = message;
    }

    protected override void Awake()
    {
        GameUtility.SetGameObjectActive(ItemTemplate, false);
        GameUtility.SetGameObjectActive(ItemEmpty, false);
    }

    /// <summary>
    /// Without this, the next screen would start at page 1 while the node fetched the page left
    /// here.
    /// </summary>
    protected override void OnDestroy() => FlowNode_Variable.Set(PageVariable, "");

    private void OnSelectPage(int page)
    {
        // Also refuses every page while there are none.
        if (page < 1 || page > Pages) return;
        // Both the field and the variable change before the pin fires, because the request takes
        // its page from the variable.
        FlowNode_Variable.Set(PageVariable, (mCurrentPage = page).ToString(CultureInfo.InvariantCulture));
        Fire(PIN_OUT_REQUEST);
    }

    /// <summary>
    /// Both variables must be in place before the pin fires, as whatever it starts may read them.
    /// </summary>
    private void OnSelectItems(string uid)
    {
        FlowNode_Variable.Set("SelectUserID", uid);
        FlowNode_Variable.Set("IsBlackList", "1");
        Fire(PIN_OUT_DETAIL);
    }

    private void Refresh()
    {
        // The last of a page may just have been let go.
        if (mCurrentPage > Pages && Pages > 0)
        {
            // With 11 blocked, lifting the block on the one on page 2 leaves a single page. That
            // page is requested and nothing is drawn until its answer comes. With nobody left this
            // is skipped, and the empty notice shows.
            OnSelectPage(Pages);
            return;
        }
        var rows = ItemTemplate.Repeat(BList?.blacklist, (row, blocked) =>
        {
            row.Refresh(blocked);
            row.Get<Button>()!.Clicked.Add(() => OnSelectItems(blocked.uid));
        });
        GameUtility.SetGameObjectActive(ItemEmpty, rows.Count == 0);
        // The smaller of the two gives 0 of 0 for an empty list, rather than 1 of 0.
        Pager.OrNull()?.Text = LocalizedText.Get("sys.TEXT_PAGER_TEMP", Math.Min(mCurrentPage, Pages), Pages);
        Next.OrNull()?.Interactable = mCurrentPage < Pages;
        Prev.OrNull()?.Interactable = mCurrentPage > 1;
    }
}

/// <summary>
/// Fills one row of the list. The level is worked out from the experience, as the answer carries no
/// level.
/// </summary>
public class BlackListItem : Component
{
    public Label? Name, Lv, LastLogin;

    public void Refresh(ChatBlackListParam blocked)
    {
        Name.OrNull()?.Text = blocked.name;
        Lv.OrNull()?.Text = PlayerData.CalcLevelFromExp(blocked.exp).ToString(CultureInfo.InvariantCulture);
        LastLogin.OrNull()?.Text = ChatLogItem.GetPostAt(blocked.lastlogin);
        // Binds the unit to the row's object, for the parts that draw from its data source.
        DataSource.Bind(GameObject, FriendData.UnitOf(blocked.unit));
    }
}
