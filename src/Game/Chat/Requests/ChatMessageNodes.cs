/*
 * Fetches the messages of a chat tab and sends texts and stamps. The window first hands a node its
 * arguments, which are kept as a function that builds the request, and the node runs that function
 * when its input pin is activated. Answers to a fetch go to the window on the same object, unless
 * other arguments have been set meanwhile, in which case the node asks again. The sending node
 * holds one text or one stamp at a time and reports through a callback and its output pins.
 */
using static VIDA.ChatWindow;
using static VIDA.Network;

namespace VIDA;

/// <summary>Asks for the messages of one tab, without showing that the game is busy, and hands them to the window on its object.</summary>
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output)]
[Pin(PIN_OUT_FAILURE, "ChatFailure", PinTypes.Output)]
public abstract class FlowNode_ReqChatMessage(eChatType tab) : RequestNode<JSON_ChatLog>
{
    public const int PIN_IN_REQUEST = 0, PIN_OUT_SUCCESS = 10, PIN_OUT_FAILURE = 100;

    /// <summary>
    /// mSetup is what was prepared last, mAsked what was last sent. Each Prepare brings a new
    /// function, so even equal arguments make the request under way outdated.
    /// </summary>
    private Func<WebAPI>? mSetup, mAsked;

    protected override (int Input, int Output) Way => (PIN_IN_REQUEST, PIN_OUT_SUCCESS);

    /// <summary>The window wants something else by now, such as another channel: what comes belongs to a log that no longer shows.</summary>
    private bool IsOutdated => mSetup != mAsked;

    /// <summary>
    /// Without a prepared request there is nothing to ask, hence null. mAsked is noted here so that
    /// a later Prepare can be noticed.
    /// </summary>
    protected override WebAPI? Ask()
    {
        if (mSetup is null) return null;
        IsIndicator = false;
        mAsked = mSetup;
        var request = mSetup();
        request.IsPoll = true;
        return request;
    }

    public override void OnSuccess(WWWResult www)
    {
        IsIndicator = true;
        // Clearing both makes them equal, so a current answer still counts as current in the steps
        // that follow. An outdated one leaves mSetup in place for Done to ask with.
        if (!IsOutdated) ResetParam();
        base.OnSuccess(www);
    }

    public void ResetParam() => mSetup = mAsked = null;

    protected void Prepare(Func<WebAPI> request) => mSetup = request;

    /// <summary>
    /// The room tab overrides this to merge in its system messages.
    /// </summary>
    protected virtual void Hand(ChatWindow window, ChatLog log) => window.SetChatLog(log, tab);

    protected override void Take(JSON_ChatLog body)
    {
        var log = new ChatLog();
        log.Deserialize(body);
        // Invitations don't depend on the tab, so the badge is set even from an outdated answer.
        MultiInvitationReceiveWindow.SetBadge(body.player is { multi_inv: not 0 }, body.player?.invited_by);
        if (IsOutdated || !this || this.Get<ChatWindow>() is not { } window) return;
        Hand(window, log);
        // The official messages come in the same answer, so their tab is filled along with the one
        // asked for.
        window.SetChatLog(log, eChatType.Official);
    }

    protected override void Done(int pin)
    {
        // Offline the node finishes even when outdated, instead of asking again.
        if (IsOffline || !IsOutdated)
        {
            base.Done(pin);
            return;
        }
        // Starts over with the newer request. No output pin fires for the outdated one.
        Enabled = false;
        OnActivate(Way.Input);
    }

    /// <summary>
    /// Not being in a guild goes on through the success pin. Other errors run the steps below,
    /// where the error is reset last.
    /// </summary>
    protected override Action On(EErrCode code) => code is EErrCode.Guild_NotJoined_First or EErrCode.Guild_NotJoined ? Leave(PIN_OUT_SUCCESS) : () =>
    {
        RemoveAPI();
        Finish(PIN_OUT_FAILURE); // whoever hears of it may show the server's words
        ResetError();
    };
}

[NodeType("System/ReqChat/ReqChatLogWorld")]
public class FlowNode_ReqChatMessageWorld() : FlowNode_ReqChatMessage(eChatType.World)
{
    /// <summary>
    /// Only prepares. The request is built when the node asks, so the invitation flag is read at
    /// that moment.
    /// </summary>
    public void SetChatMessageInfo(int channel, long start_id, int limit, long exclude_id) =>
        Prepare(() => new ReqChatMessage(start_id, channel, limit, exclude_id, Player.MultiInvitaionFlag, ResponseCallback));
}

[NodeType("System/ReqChat/ReqChatLogRoom")]
public class FlowNode_ReqChatMessageRoom() : FlowNode_ReqChatMessage(eChatType.Room)
{
    /// <summary>
    /// Both belong to the newest prepared request. They also fit the answer in Hand, because Take
    /// drops outdated answers before that.
    /// </summary>
    private long mExcludeID;
    private bool mIsSystemMessageMerge;

    public void SetChatMessageInfo(string? room_token, long start_id, int limit, long exclude_id, bool is_sys_msg_merge)
    {
        (mExcludeID, mIsSystemMessageMerge) = (exclude_id, is_sys_msg_merge);
        Prepare(() => new ReqChatMessageRoom(start_id, room_token, limit, exclude_id, Player.MultiInvitaionFlag, ResponseCallback));
    }

    protected override void Hand(ChatWindow window, ChatLog log)
    {
        if (mIsSystemMessageMerge) window.SetChatLogAndSystemMessageMerge(log, mExcludeID);
        else base.Hand(window, log);
    }
}

[NodeType("System/ReqChat/ReqChatLogGuild")]
public class FlowNode_ReqChatMessageGuild() : FlowNode_ReqChatMessage(eChatType.Guild)
{
    public void SetChatMessageInfo(long start_id, int limit, long exclude_id) => Prepare(() => new ReqChatMessageGuild(start_id, limit, exclude_id, ResponseCallback));

    /// <summary>The player may have left the guild on another device. Once that is known, the window forgets its talk.</summary>
    protected override Action On(EErrCode code)
    {
        // Done before the base handles the code, so the guild is already empty when the success
        // pin fires. Guild_NotJoined_First doesn't empty it.
        if (code == EErrCode.Guild_NotJoined) Hub.Deserialize(new JSON_PlayerGuild());
        return base.On(code);
    }
}

/// <summary>Sends the one text or stamp that it was last given.</summary>
[NodeType("System/ReqChat/ReqSendChatMessage")]
[Pin(PIN_IN_SEND_TEXT, "メッセージ送信", PinTypes.Input)]
[Pin(PIN_IN_SEND_STAMP, "スタンプ送信", PinTypes.Input)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output)]
[Pin(PIN_OUT_FAILURE, "Failure", PinTypes.Output)]
[Pin(PIN_OUT_INTERVAL, "Interval", PinTypes.Output)]
public class FlowNode_SendChatMessage : RequestNode<JSON_ChatSendRes>
{
    public const int PIN_IN_SEND_TEXT = 0, PIN_IN_SEND_STAMP = 4, PIN_OUT_SUCCESS = 1, PIN_OUT_FAILURE = 2, PIN_OUT_INTERVAL = 3;

    public const string CautionVariable = "MESSAGE_CAUTION_SEND_MESSAGE";

    /// <summary>
    /// At most one of the two is set, as SetText and SetStamp each clear the other.
    /// </summary>
    private Func<WebAPI>? mMessage, mStamp;
    private FinishSendCallback? mCallback;

    /// <summary>
    /// A UID that several members share is listed once.
    /// </summary>
    public static string[] GetRoomMemberUIDs(bool is_ignore_self) =>
        [.. room_member_manager.RoomMembers.Where(member => !is_ignore_self || !IsSelf(member)).Select(static member => member.UID).Distinct()];

    /// <summary>
    /// An invitation to a guild takes the same arguments but goes to a request of its own.
    /// </summary>
    public void SetMessageData(int channle, string message, bool is_guild_invite, FinishSendCallback? callback) => SetText(message, () => is_guild_invite
        ? new ReqSendInviteChatMessageWorld(channle, message, ResponseCallback)
        : new ReqSendChatMessageWorld(channle, message, ResponseCallback), callback);

    /// <summary>
    /// The receivers are collected when the request is built, so members who come or go after this
    /// call are still taken into account.
    /// </summary>
    public void SetMessageData(string? room_token, string message, FinishSendCallback? callback) =>
        SetText(message, () => new ReqSendChatMessageRoom(room_token, message, GetRoomMemberUIDs(true), ResponseCallback), callback);

    public void SetMessageData(string message, FinishSendCallback? callback) => SetText(message, () => new ReqSendChatMessageGuild(message, ResponseCallback), callback);

    public void SetStampData(int channle, int stamp_id, FinishSendCallback? callback) =>
        SetStamp(stamp_id, () => new ReqSendChatStampWorld(channle, stamp_id, ResponseCallback), callback);

    public void SetStampData(string? room_token, int stamp_id, FinishSendCallback? callback) =>
        SetStamp(stamp_id, () => new ReqSendChatStampRoom(room_token, stamp_id, GetRoomMemberUIDs(true), ResponseCallback), callback);

    public void SetStampData(int stamp_id, FinishSendCallback? callback) => SetStamp(stamp_id, () => new ReqSendChatStampGuild(stamp_id, ResponseCallback), callback);

    public void ResetParam() => (mMessage, mStamp, mCallback) = (null, null, null);

    public void ReqestSendMessage() => SendQuietly(mMessage);

    public void ReqestSendStamp() => SendQuietly(mStamp);

    public override void OnActivate(int pinID)
    {
        if (pinID == PIN_IN_SEND_TEXT) ReqestSendMessage();
        else if (pinID == PIN_IN_SEND_STAMP) ReqestSendStamp();
    }

    public override void OnSuccess(WWWResult www)
    {
        IsIndicator = true;
        // Removes the words of an earlier refusal, which would otherwise outlast a message that
        // got through.
        FlowNode_Variable.Set(CautionVariable, "");
        base.OnSuccess(www);
    }

    /// <summary>
    /// An answer can arrive and still say no: only is_success 1 runs the callback. The text is
    /// dropped either way, so it can't be sent twice.
    /// </summary>
    protected override void Take(JSON_ChatSendRes body)
    {
        if (body.is_success == 1) mCallback?.Invoke();
        else Outcome = PIN_OUT_FAILURE;
        mMessage = null;
    }

    /// <summary>
    /// Guild errors are refused. Sending too soon has a pin of its own, and the server's words are
    /// put in the variable before it fires. The rest leave by the failure pin.
    /// </summary>
    protected override Action On(EErrCode code)
    {
        if (code is EErrCode.Guild_NotJoined_First or EErrCode.Guild_NotJoined) return Refuse;
        if (code != EErrCode.SendChatInterval) return Leave(PIN_OUT_FAILURE);
        FlowNode_Variable.Set(CautionVariable, ErrMsg ?? "");
        return Leave(PIN_OUT_INTERVAL);
    }

    /// <summary>
    /// An empty text leaves no request, and sending then does nothing.
    /// </summary>
    private void SetText(string message, Func<WebAPI> request, FinishSendCallback? callback) =>
        (mMessage, mStamp, mCallback) = (string.IsNullOrEmpty(message) ? null : request, null, callback);

    /// <param name="stamp">Below 0 for none.</param>
    private void SetStamp(int stamp, Func<WebAPI> request, FinishSendCallback? callback) => (mMessage, mStamp, mCallback) = (null, stamp < 0 ? null : request, callback);

    private void SendQuietly(Func<WebAPI>? request)
    {
        // While the node is enabled a further call is dropped, not queued.
        if (request is null || Enabled) return;
        // Stays off for this request; OnSuccess turns it on again.
        IsIndicator = false;
        Send(request, PIN_OUT_SUCCESS);
    }
}
