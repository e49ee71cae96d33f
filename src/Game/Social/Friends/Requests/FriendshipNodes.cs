/*
 * Sends, approves and rejects friend requests, ends friendships and sets or clears favourites.
 * Each node picks its target in OnActivate, from GlobalVars, the window's rows or the player's
 * applicants, and sends one request. OnSuccess then takes the body, updates Player and the shared
 * GlobalVars, and leaves by a pin. Nodes that must know at answer time what was asked keep it in a
 * field, so the choice has to be stored before Send. Offline, approving, rejecting, removing and
 * favouring finish by their success pin without a request.
 */
using static VIDA.Network;

namespace VIDA;

/// <summary>A request that changes how the player stands to somebody.</summary>
public abstract class FlowNode_Friendship : FlowNode_SocialRequest
{
    /// <summary>Whoever was picked, or else whoever was found last.</summary>
    protected static string? Target => new[] { GlobalVars.SelectedFriendID, GlobalVars.FoundFriend?.FUID }.FirstOrDefault(static id => !string.IsNullOrEmpty(id));

    /// <summary>
    /// then runs from the message's callback; without it the flow ends at the message.
    /// </summary>
    protected static void Tell(string text, Action? then = null) => UIUtility.SystemMessage("", text, _ => then?.Invoke());

    protected static void TakeFriends(Json_Friend[]? friends) => Player.Deserialize(friends ?? [], FriendStates.Friend);

    /// <summary>
    /// Asks for the displayed friend number to be updated before the pin fires, so the nodes that
    /// follow run after it.
    /// </summary>
    protected void FinishCounted(int pin)
    {
        GameParameter.UpdateValuesOfType(ParameterTypes.PLAYER_FRIENDNUM);
        Finish(pin);
    }
}

/// <summary>Asks the chosen player for friendship; or asks and blocks as the rows below this node say.</summary>
[NodeType("System/Friend/RequestFriend")]
[Pin(0, "Request", PinTypes.Input)]
[Pin(5, "一括申請Request", PinTypes.Input)]
[Pin(1, "Success", PinTypes.Output)]
[Pin(11, "Success(ブロックリスト申請のみ)", PinTypes.Output)]
[Pin(12, "Success(フレンド申請&ブロックリスト申請)", PinTypes.Output)]
[Pin(13, "Failed(フレンドorブロック)", PinTypes.Output)]
[Pin(10, "Request無し", PinTypes.Output)]
[Pin(6, "すでにフレンド", PinTypes.Output)]
[Pin(2, "自分のフレンドリスト上限", PinTypes.Output)]
[Pin(3, "相手のフレンドリスト上限", PinTypes.Output)]
[Pin(4, "存在しないプレイヤーを指定した", PinTypes.Output)]
[Pin(7, "すでに申請を出している", PinTypes.Output)]
public class FlowNode_RequestFriend : FlowNode_Friendship
{
    /// <summary>
    /// Bit flags made from the enum: Asks is 1 &lt;&lt; 1 = 2 and Blocks is 1 &lt;&lt; 2 = 4, so
    /// both together make 6.
    /// </summary>
    private const int Asks = 1 << (int)APIType.Friend, Blocks = 1 << (int)APIType.Block;

    /// <summary>
    /// Remembers what the pending request asked for, as OnSuccess needs it to choose between the
    /// success pins.
    /// </summary>
    private int apiType;

    public enum APIType
    {
        None = 0,
        Friend = 1,
        Block = 2,
    }

    public override void OnActivate(int pinID)
    {
        if (Enabled) return;
        // Pin 0 leaves the rows empty, so blocks stays empty too and only Target is asked. Other
        // pins read the ticks in the window's rows.
        var rows = pinID == 0 ? [] : this.AllInChildren<FriendWindowItem>();
        string[] friends = pinID != 0 ? [.. rows.Where(static row => row.IsOn).Select(static row => row.FUID)] : Target is { } one ? [one] : [];
        // A row ticked for both friendship and blocking counts as a friend request, so no row
        // lands in both lists.
        string[] blocks = [.. rows.Where(static row => !row.IsOn && row.IsBlockOn).Select(static row => row.FUID)];
        // With nothing to send the node leaves by pin 10. A single existing friend among those
        // asked stops the whole batch, blocks included.
        if (friends.Length + blocks.Length == 0) Finish(10);
        else if (friends.Any(Player.CheckFriend)) Tell(LocalizedText.Get("sys.FRIEND_ALREADY_FRIEND"), () => ActivateOutputLinks(6));
        else
        {
            apiType = (friends.Length > 0 ? Asks : 0) | (blocks.Length > 0 ? Blocks : 0);
            Send(new ReqFriendBlockApply(friends, blocks, ResponseCallback));
        }
    }

    public override void OnSuccess(WWWResult www)
    {
        var body = BodyOrRetry<Json_RequestFriendResponse>(
            www, EErrCode.ReqFriendRequestMax, EErrCode.ReqFriendIsFull, EErrCode.ReqFriendRegistered, EErrCode.ReqFriendRequesting);
        // No pin fires from here when the body is missing or Takes returns false.
        if (body is null || !Takes(() => Take(body))) return;
        // No errors object means that everything was accepted: flags 6 leave by pin 12, 4 by pin
        // 11 and 2 by pin 1.
        if (body.errors is not { } errors)
        {
            Finish(apiType switch { Asks | Blocks => 12, Blocks => 11, _ => 1 });
            return;
        }
        // The body has been applied by now, so a partial refusal still updates the player and the
        // block list. The texts for both kinds are joined into one message, and pin 13 fires from
        // its callback.
        Tell(About(errors.friends, "sys.FRIEND_REQ_ERROR_MESSAGE") + About(errors.blocks, "sys.BLOCK_REQ_ERROR_MESSAGE"), () => Finish(13));

        static string About(string[]? refused, string key) => refused is { Length: > 0 } ? LocalizedText.Get(key) : "";
    }

    private static void Take(Json_RequestFriendResponse body)
    {
        Hub.Deserialize(body.player);
        // The new list replaces the old one whole: an empty array clears it, while null leaves it
        // as it was.
        if (body.blocks is not null) GlobalVars.BlockList = [.. body.blocks];
        Hub.RequestUpdateBadges(GameManager.BadgeTypes.DailyMission);
    }
}

[NodeType("System/Friend/ApproveFriend")]
[Pin(0, "Request", PinTypes.Input)]
[Pin(1, "Success", PinTypes.Output)]
public class FlowNode_ReqApproveFriend : FlowNode_Friendship
{
    /// <summary>
    /// Kept from request to answer, so that Take removes the applicant who was approved even if the
    /// selection changes meanwhile.
    /// </summary>
    private string? req_fuid;

    public override void OnActivate(int pinID)
    {
        if (pinID != 0) return;
        // Offline is treated like having no target: both leave by pin 1 with no request sent.
        req_fuid = IsOffline ? null : Target;
        if (req_fuid is null) FinishCounted(1);
        else Send(new ReqFriendApprove(req_fuid, ResponseCallback));
    }

    public override void OnSuccess(WWWResult www)
    {
        var body = BodyOrRetry<Json_ApproveFriend>(www, EErrCode.ApprNoRequest, EErrCode.ApprRequestMax, EErrCode.ApprFriendIsFull);
        if (body is not null && Takes(() => Take(body))) FinishCounted(1);
    }

    private void Take(Json_ApproveFriend body)
    {
        // Done by hand, because the answer brings the friends but not the applicants who remain.
        Player.RemoveFriendFollower(req_fuid);
        Hub.Deserialize(body.player);
        TakeFriends(body.friends);
        Player.FirstFriendCount = body.first_count;
        // The recount comes last, once the new friends and first_count are both in place.
        Player.UpdateFriendCount();
    }
}

[NodeType("System/Friend/RejectFriend")]
[Pin(10, "ひとり拒否", PinTypes.Input)]
[Pin(11, "すべて拒否", PinTypes.Input)]
[Pin(20, "ひとり拒否成功", PinTypes.Output)]
[Pin(21, "すべて拒否成功", PinTypes.Output)]
public class FlowNode_RejectFriend : FlowNode_Friendship
{
    private bool mIsRemoveAll;
    private string? remove_fuid;

    /// <summary>
    /// Follows the mode of the latest activation, for the offline exit and for the answer alike.
    /// </summary>
    private int Done => mIsRemoveAll ? 21 : 20;

    public override void OnActivate(int pinID)
    {
        if (Enabled || pinID is not (10 or 11)) return;
        mIsRemoveAll = pinID == 11;
        // Reads SelectedFriend and not Target, so a player who was merely found by a search is not
        // rejected in its place.
        remove_fuid = mIsRemoveAll ? null : GlobalVars.SelectedFriend?.FUID;
        string[] refused = mIsRemoveAll ? [.. Player.FriendsFollower.Select(static asker => asker.FUID)] : remove_fuid is null ? [] : [remove_fuid];
        // Online with nobody to reject, no request is sent and no pin fires.
        if (IsOffline) Finish(Done);
        else if (refused.Length > 0) Send(new ReqFriendReject(refused, ResponseCallback));
    }

    public override void OnSuccess(WWWResult www)
    {
        // The body is only checked for being there; the applicants are removed locally according
        // to what was asked.
        if (BodyOrRetry<Json_PlayerData>(www, EErrCode.RmNoFriend) is null) return;
        Hub.RequestUpdateBadges(GameManager.BadgeTypes.DailyMission);
        RemoveAPI();
        if (mIsRemoveAll) Player.RemoveFriendFollowerAll();
        else Player.RemoveFriendFollower(remove_fuid);
        FinishCounted(Done);
    }
}

[NodeType("System/Friend/RemoveFriend")]
[Pin(10, "ひとりフレンド解除", PinTypes.Input)]
[Pin(20, "ひとりフレンド解除成功", PinTypes.Output)]
public class FlowNode_RemoveFriend : FlowNode_Friendship
{
    public override void OnActivate(int pinID)
    {
        if (Enabled || pinID != 10) return;
        // Online without a selected friend, nothing is sent and no pin fires.
        if (IsOffline) Finish(20);
        else if (GlobalVars.SelectedFriend is { } friend) Send(new ReqFriendRemove([friend.FUID], ResponseCallback));
    }

    public override void OnSuccess(WWWResult www)
    {
        if (BodyOrRetry<Json_PlayerDataAll>(www, EErrCode.RmNoFriend) is { } body && Takes(() => Take(body))) FinishCounted(20);
    }

    private static void Take(Json_PlayerDataAll body)
    {
        Hub.Deserialize(body.player);
        TakeFriends(body.friends);
        Player.UpdateFriendCount();
        Hub.RequestUpdateBadges(GameManager.BadgeTypes.DailyMission);
    }
}

/// <summary>
/// Serves both favourite nodes: adds picks the request, the text shown when there is nothing to
/// change, and whether the friend count is refreshed afterwards.
/// </summary>
[Pin(0, "Request", PinTypes.Input)]
[Pin(1, "Success", PinTypes.Output)]
public abstract class FlowNode_Friend_Favorite(bool adds) : FlowNode_Friendship
{
    private string? mTargetFuid;

    /// <summary>
    /// Searched anew on every read, so Take sees the list as TakeFriends left it; null when the
    /// target is not among the friends.
    /// </summary>
    private FriendData? Friend => Player.Friends.Find(friend => friend.FUID == mTargetFuid);

    public override void OnActivate(int pinID)
    {
        if (pinID != 0) return;
        mTargetFuid = Target;
        // If the mark already stands as wanted, the player is told and no pin fires. For a target
        // who is not a friend, Friend?.IsFavorite is null, which equals neither true nor false, so
        // the request is still sent.
        if (IsOffline || mTargetFuid is null) Finish(1);
        else if (Friend?.IsFavorite == adds) Tell(LocalizedText.Get(adds ? "sys.FRIEND_ALREADY_FAVORITE" : "sys.FRIEND_NO_FAVORITE"));
        else Send(adds ? new ReqFriendFavoriteAdd(mTargetFuid, ResponseCallback) : new ReqFriendFavoriteRemove(mTargetFuid, ResponseCallback));
    }

    public override void OnSuccess(WWWResult www)
    {
        if (BodyOrRetry<Json_FriendArray>(www) is { } body && Takes(() => Take(body))) Finish(1);
    }

    private void Take(Json_FriendArray body)
    {
        TakeFriends(body.friends);
        // Must follow TakeFriends, so that the selection points at the refreshed entry. If the
        // target is not in the new list, the old selection stays.
        GlobalVars.SelectedFriend = Friend ?? GlobalVars.SelectedFriend;
        if (adds) Player.UpdateFriendCount();
    }
}

[NodeType("System/Friend/Favorite/RequestFavorite")]
public class FlowNode_Friend_RequestFavorite() : FlowNode_Friend_Favorite(adds: true);

[NodeType("System/Friend/Favorite/RemoveFavorite")]
public class FlowNode_Friend_RemoveFavorite() : FlowNode_Friend_Favorite(adds: false);
