/*
 * Turns input pins into server requests about invitations and passes the answers to the two
 * invitation windows and the badge. In both nodes OnActivate decides whether a request is needed
 * at all, Ask builds it, Take hands over the answer and On picks what follows an error.
 * FlowNode_ReqMultiInvitation serves three requests and remembers in asked which one is running.
 * FlowNode_ReqMultiInvitationHistory serves one, and skips it when the open window already holds
 * the page.
 */
using static VIDA.Network;

namespace VIDA;

/// <summary>Asks for the rooms that friends call the player to, calls friends to the player's own, and looks whether there is any call.</summary>
[NodeType("System/WebApi/MultiInvitation")]
[Pin(INPUT_ROOMINVITATION, "マルチ招待一覧", PinTypes.Input), Pin(OUTPUT_ROOMINVITATION_SUCCESS, "マルチ招待一覧取得完了", PinTypes.Output)]
[Pin(OUTPUT_ROOMINVITATION_FAILED, "マルチ招待一覧取得失敗", PinTypes.Output)]
[Pin(INPUT_ROOMINVITATIONSEND, "マルチ招待", PinTypes.Input), Pin(OUTPUT_ROOMINVITATIONSEND_SUCCESS, "マルチ招待完了", PinTypes.Output)]
[Pin(OUTPUT_ROOMINVITATIONSEND_FAILED, "マルチ招待失敗", PinTypes.Output)]
[Pin(INPUT_NOTIFYINVITATION, "マルチ招待通知取得", PinTypes.Input), Pin(OUTPUT_NOTIFYINVITATION_SUCCESS, "マルチ招待通知完了", PinTypes.Output)]
[Pin(OUTPUT_NOTIFYINVITATION_FAILED, "マルチ招待通知失敗", PinTypes.Output)]
public class FlowNode_ReqMultiInvitation : RequestNode<MultiInvitations>
{
    /// <summary>
    /// In all three groups success is the input plus 10 and failure the input plus 20. OnActivate
    /// calculates the outputs that way, so 200 leads to 210 or 220, and new numbers must keep the
    /// spacing.
    /// </summary>
    public const int INPUT_ROOMINVITATION = 100, OUTPUT_ROOMINVITATION_SUCCESS = 110, OUTPUT_ROOMINVITATION_FAILED = 120;
    public const int INPUT_ROOMINVITATIONSEND = 200, OUTPUT_ROOMINVITATIONSEND_SUCCESS = 210, OUTPUT_ROOMINVITATIONSEND_FAILED = 220;
    public const int INPUT_NOTIFYINVITATION = 300, OUTPUT_NOTIFYINVITATION_SUCCESS = 310, OUTPUT_NOTIFYINVITATION_FAILED = 320;

    /// <summary>
    /// The input pin of the request under way. Ask, NeedsBody, Take and On all branch on it, which
    /// is why OnActivate drops a pin that comes while the node is enabled.
    /// </summary>
    private int asked;
    /// <summary>
    /// Kept from Ask to Take, so that exactly those uids that were sent are marked as invited, even
    /// if the ticks have changed meanwhile.
    /// </summary>
    private string[] called = [];

    public override void OnActivate(int pinID)
    {
        if (Enabled) return;
        asked = pinID;
        if (Mode == EConnectMode.Offline) Finish(pinID + 20);
        else if (pinID != INPUT_NOTIFYINVITATION || Player.MultiInvitaionFlag) Send(Ask, pinID + 10);
        else
        {
            // Without the player's flag the server isn't asked: the badge goes out and the flow
            // continues as after a successful check.
            MultiInvitationBadge.isValid = false;
            Finish(OUTPUT_NOTIFYINVITATION_SUCCESS);
        }
    }

    protected override WebAPI Ask()
    {
        if (asked == INPUT_ROOMINVITATION) return new Api_RoomInvitation();
        if (asked == INPUT_NOTIFYINVITATION) return new Api_NotifyInvitation { IsQuiet = true };
        called = MultiInvitationSendWindow.instance?.GetSendList() ?? [];
        return new Api_RoomInvitationSend(GlobalVars.SelectedMultiPlayRoomID, GlobalVars.SelectedMPRoomType, called);
    }

    // Whom the player has called is known here, and an answer that tells of no call means that there is none.
    protected override bool NeedsBody => asked == INPUT_ROOMINVITATION;

    /// <summary>
    /// Uids count as invited only here, after an answer, so friends whose call failed can still be
    /// offered. An answer to the check that has no player part puts the badge out.
    /// </summary>
    protected override void Take(MultiInvitations body)
    {
        if (asked == INPUT_ROOMINVITATION) MultiInvitationReceiveWindow.instance?.DeserializeActiveList(body);
        else if (asked == INPUT_NOTIFYINVITATION) MultiInvitationReceiveWindow.SetBadge(body.player is { multi_inv: not 0 }, body.player?.invited_by);
        else foreach (string uid in called) MultiInvitationSendWindow.AddInvited(uid);
    }

    protected override Action On(EErrCode code)
    {
        if (asked != INPUT_NOTIFYINVITATION) return OnFailed;
        // This also makes the next check that finds a call push its notice again, since SetBadge
        // does so only while the badge is off.
        MultiInvitationBadge.isValid = false;
        return Leave(OUTPUT_NOTIFYINVITATION_FAILED); // nobody asked, so nobody is told
    }

    public class Api_RoomInvitation() : WebAPI("btl/room/invitation");

    /// <summary>
    /// Only Tower gets its own name; every other room type is sent as "multi".
    /// </summary>
    public class Api_RoomInvitationSend(int roomid, PhotonRoomData.RoomType type, string[] uids) : WebAPI("btl/room/invitation/send",
        ("roomid", roomid), ("btype", type == PhotonRoomData.RoomType.Tower ? "multi_tower" : MultiInvitationReceiveWindow.Coop), ("send_uids", uids));

    public class Api_NotifyInvitation() : WebAPI("btl/multi/invitation", ("is_multi_push", 1));
}

/// <summary>Fetches earlier calls for the window that is open, once.</summary>
[NodeType("System/WebApi/MultiInvitationHistory")]
[Pin(INPUT_MULTIINVITATION, "マルチ招待ログ一覧", PinTypes.Input), Pin(OUTPUT_MULTIINVITATION_SUCCESS, "マルチ招待ログ一覧取得完了", PinTypes.Output)]
[Pin(OUTPUT_MULTIINVITATION_FAILED, "マルチ招待ログ一覧取得失敗", PinTypes.Output)]
public class FlowNode_ReqMultiInvitationHistory : RequestNode<MultiInvitations>
{
    public const int INPUT_MULTIINVITATION = 100, OUTPUT_MULTIINVITATION_SUCCESS = 110, OUTPUT_MULTIINVITATION_FAILED = 120;

    /// <summary>
    /// Both asked of the server and stored with the answer, so the comparison in OnActivate
    /// recognises a log that is already there.
    /// </summary>
    private const int Page = 1;

    public override void OnActivate(int pinID)
    {
        if (pinID != INPUT_MULTIINVITATION || Enabled || MultiInvitationReceiveWindow.instance is not { } window) return;
        if (window.GetLogPage() == Page) Finish(OUTPUT_MULTIINVITATION_SUCCESS);
        else if (Mode == EConnectMode.Offline) Finish(OUTPUT_MULTIINVITATION_FAILED);
        else Send(Ask, OUTPUT_MULTIINVITATION_SUCCESS);
    }

    protected override WebAPI Ask() => new Api_MultiInvitationHistory();

    /// <summary>
    /// An answer that arrives after the window has gone is dropped.
    /// </summary>
    protected override void Take(MultiInvitations body) => MultiInvitationReceiveWindow.instance?.DeserializeLogList(Page, body);

    protected override Action On(EErrCode code) => OnFailed;

    public class Api_MultiInvitationHistory() : WebAPI("btl/room/invitation/history", ("page", Page), ("id", 0));
}
