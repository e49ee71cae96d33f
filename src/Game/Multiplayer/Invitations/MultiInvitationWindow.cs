/*
 * Joins the send window and the receive window in one flow node. Its constants are the pins that
 * both windows switch on in OnActivate and return as results, and Windows hands their parameter
 * sets to FlowWindowHost.
 */
namespace VIDA;

/// <summary>Hosts the window in which friends are called to a room, the one that shows such calls, or both.</summary>
[NodeType("UI/MultiInvitationWindow")]
[Pin(INPUT_SENDWINDOW_OPEN, "送信ウィンド開く", PinTypes.Input), Pin(INPUT_SENDWINDOW_CLOSE, "送信ウィンド閉じる", PinTypes.Input)]
[Pin(INPUT_SENDWINDOW_SELECTFRIEND, "送信フレンド選択", PinTypes.Input), Pin(INPUT_SENDWINDOW_SEND, "送信準備", PinTypes.Input)]
[Pin(OUTPUT_SENDWINDOW_SENDOK, "送信準備完了", PinTypes.Output), Pin(OUTPUT_SENDWINDOW_CLOSED, "送信ウィンド閉じた", PinTypes.Output)]
[Pin(INPUT_RECEIVEWINDOW_OPEN, "受け取りウィンド開く", PinTypes.Input), Pin(INPUT_RECEIVEWINDOW_CLOSE, "受け取りウィンド閉じる", PinTypes.Input)]
[Pin(INPUT_RECEIVEWINDOW_TAB_ACTIVE, "アクティブタブ", PinTypes.Input), Pin(INPUT_RECEIVEWINDOW_TAB_LOG, "履歴タブ", PinTypes.Input)]
[Pin(INPUT_RECEIVEWINDOW_PLAY, "プレイ", PinTypes.Input), Pin(INPUT_RECEIVEWINDOW_REFRESH_ACTIVELIST, "アクティブリスト更新", PinTypes.Input)]
[Pin(INPUT_RECEIVEWINDOW_REFRESH_LOGLIST, "履歴リスト更新", PinTypes.Input), Pin(OUTPUT_RECEIVEWINDOW_CLOSED, "受け取りウィンド閉じた", PinTypes.Output)]
[Pin(OUTPUT_RECEIVEWINDOW_TBCHANGED, "タブ切り替え完了", PinTypes.Output)]
public class MultiInvitationWindow : FlowWindowHost
{
    /// <summary>
    /// Both windows share one range of pins, so a number may be used only once: the send window has
    /// 100 to 191, the receive window 200 to 300.
    /// </summary>
    public const int INPUT_SENDWINDOW_OPEN = 100, INPUT_SENDWINDOW_CLOSE = 110, INPUT_SENDWINDOW_SELECTFRIEND = 120, INPUT_SENDWINDOW_SEND = 130;
    public const int OUTPUT_SENDWINDOW_SENDOK = 190, OUTPUT_SENDWINDOW_CLOSED = 191;
    public const int INPUT_RECEIVEWINDOW_OPEN = 200, INPUT_RECEIVEWINDOW_CLOSE = 210, INPUT_RECEIVEWINDOW_TAB_ACTIVE = 220, INPUT_RECEIVEWINDOW_TAB_LOG = 230;
    public const int INPUT_RECEIVEWINDOW_PLAY = 240, INPUT_RECEIVEWINDOW_REFRESH_ACTIVELIST = 250, INPUT_RECEIVEWINDOW_REFRESH_LOGLIST = 260;
    public const int OUTPUT_RECEIVEWINDOW_CLOSED = 290, OUTPUT_RECEIVEWINDOW_TBCHANGED = 300;

    /// <summary>
    /// Each set names its window class through its type property.
    /// </summary>
    public MultiInvitationSendWindow.SerializeParam m_SendWindowParam = new();
    public MultiInvitationReceiveWindow.SerializeParam m_ReceiveWindowParam = new();

    /// <summary>
    /// The array is new on each read, but it holds the same two parameter objects.
    /// </summary>
    protected override FlowWindowBase.SerializeParamBase[] Windows => [m_SendWindowParam, m_ReceiveWindowParam];
}
