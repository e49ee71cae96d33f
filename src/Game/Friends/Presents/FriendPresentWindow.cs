/*
 * Hosts the three present windows, defines the pins they answer to, and holds PresentRow, the base
 * of the rows that draw a present. Windows gives the host one parameter object per window, whose
 * type property names the window class. PresentRow.Show hands rows to a grid; when a cell is
 * enabled, its row binds the present to the icon and refreshes it. Subclasses change Bind or add
 * to OnEnable for what their cells need besides.
 */
namespace VIDA;

/// <summary>Presents among friends: what the player wishes for, what has come and what goes out. It hosts three windows.</summary>
[NodeType("UI/FriendPresentWindow")]
[Pin(INPUT_ROOTWINDOW_OPEN, "ルートウィンド開く", PinTypes.Input)]
[Pin(INPUT_ROOTWINDOW_CLOSE, "ルートウィンド閉じる", PinTypes.Input)]
[Pin(INPUT_ROOTWINDOW_TAB_RECEIVE, "受け取りタブ", PinTypes.Input)]
[Pin(INPUT_ROOTWINDOW_TAB_SEND, "贈るタブ", PinTypes.Input)]
[Pin(INPUT_ROOTWINDOW_RECEIVEALL, "一括受け取り", PinTypes.Input)]
[Pin(INPUT_ROOTWINDOW_SENDALL, "一括送信", PinTypes.Input)]
[Pin(INPUT_ROOTWINDOW_REFRESH_WISHLIST, "ウィッシュリスト更新", PinTypes.Input)]
[Pin(INPUT_ROOTWINDOW_REFRESH_RECEIVELIST, "受け取りリスト更新", PinTypes.Input)]
[Pin(INPUT_ROOTWINDOW_CLEAR_RECEIVELIST, "受け取りリストクリア", PinTypes.Input)]
[Pin(INPUT_ROOTWINDOW_REFRESH_SENDLIST, "贈るリスト更新", PinTypes.Input)]
[Pin(OUTPUT_ROOTWINDOW_OPEND, "ルートウィンド開いた", PinTypes.Output, 1000)]
[Pin(OUTPUT_ROOTWINDOW_CLOSED, "ルートウィンド閉じた", PinTypes.Output, 1001)]
[Pin(INPUT_WANTWINDOW_OPEN, "欲しいものウィンド開く", PinTypes.Input)]
[Pin(INPUT_WANTWINDOW_CLOSE, "欲しいものウィンド閉じる", PinTypes.Input)]
[Pin(INPUT_WANTWINDOW_ITEMSELECT, "欲しいもの選択", PinTypes.Input)]
[Pin(OUTPUT_WANTWINDOW_CLOSED, "欲しいものウィンド閉じた", PinTypes.Output, 1010)]
[Pin(INPUT_GAVEWINDOW_OPEN, "贈ってくれた人ウィンド開く", PinTypes.Input)]
[Pin(INPUT_GAVEWINDOW_CLOSE, "贈ってくれた人ウィンド閉じる", PinTypes.Input)]
[Pin(OUTPUT_GAVEWINDOW_CLOSED, "贈ってくれた人ウィンド閉じた", PinTypes.Output, 1020)]
public class FriendPresentWindow : FlowWindowHost
{
    /// <summary>
    /// Numbers are grouped by window: 100 to 191 for the root, 200 to 290 for the wishes on offer,
    /// 300 to 390 for the senders. They must stay distinct, since windows tell their pins apart by
    /// number alone; 160, the wish refresh, is heeded by all three.
    /// </summary>
    public const int INPUT_ROOTWINDOW_OPEN = 100, INPUT_ROOTWINDOW_CLOSE = 110, INPUT_ROOTWINDOW_TAB_RECEIVE = 120, INPUT_ROOTWINDOW_TAB_SEND = 130;
    public const int INPUT_ROOTWINDOW_RECEIVEALL = 140, INPUT_ROOTWINDOW_SENDALL = 150, INPUT_ROOTWINDOW_REFRESH_WISHLIST = 160;
    public const int INPUT_ROOTWINDOW_REFRESH_RECEIVELIST = 170, INPUT_ROOTWINDOW_CLEAR_RECEIVELIST = 171, INPUT_ROOTWINDOW_REFRESH_SENDLIST = 180;
    public const int OUTPUT_ROOTWINDOW_CLOSED = 190, OUTPUT_ROOTWINDOW_OPEND = 191;
    public const int INPUT_WANTWINDOW_OPEN = 200, INPUT_WANTWINDOW_CLOSE = 210, INPUT_WANTWINDOW_ITEMSELECT = 220, OUTPUT_WANTWINDOW_CLOSED = 290;
    public const int INPUT_GAVEWINDOW_OPEN = 300, INPUT_GAVEWINDOW_CLOSE = 310, OUTPUT_GAVEWINDOW_CLOSED = 390;

    public FriendPresentRootWindow.SerializeParam m_RootWindowParam = new();
    public FriendPresentWantWindow.SerializeParam m_WantWindowParam = new();
    public FriendPresentGaveWindow.SerializeParam m_GaveWindowParam = new();

    protected override FlowWindowBase.SerializeParamBase[] Windows => [m_RootWindowParam, m_WantWindowParam, m_GaveWindowParam];

    protected override void Awake()
    {
        base.Awake();
        // The list lives on the player and not in this window, and its Deserialize only adds.
        // Without this step, presents from an earlier visit would be counted again on top of a new
        // answer.
        GameManager.Instance.Player.FriendPresentReceiveList.Clear();
    }
}

/// <summary>A row that draws a present on its cell.</summary>
public abstract class PresentRow(FriendPresentItemParam? m_Present) : ContentSource.Param
{
    /// <summary>
    /// Null for a free wish place, or where a friend's wish could not be resolved.
    /// </summary>
    public FriendPresentItemParam? present => m_Present;

    /// <summary>Gives a grid new rows, from the top.</summary>
    public static void Show(GameObject? list, ContentSource.Param[] rows)
    {
        // Does nothing if the list is missing or has no ContentController beneath it. Inactive
        // children are searched too, because the root window also fills the list of the tab it
        // hides.
        if (list.OrNull()?.InChildren<ContentController>(inactive: true) is not { } grid) return;
        var source = new ContentSource();
        source.SetTable(rows);
        grid.Initialize(source, Vector2.Zero);
    }

    public override void OnEnable(ContentNode node)
    {
        // A cell without an icon is left alone. Otherwise Bind comes before Refresh, so the icon
        // is redrawn with the present of this row.
        if (node.InChildren<FriendPresentItemIcon>() is not { } icon) return;
        Bind(icon);
        icon.Refresh();
    }

    protected virtual void Bind(FriendPresentItemIcon icon) => icon.Bind(present, false);
}
