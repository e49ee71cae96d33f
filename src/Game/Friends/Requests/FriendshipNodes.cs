using static VIDA.Network;

namespace VIDA;

/// <summary>A request that changes how the player stands to somebody.</summary>
public abstract class FlowNode_Friendship<TAnswer> : RequestNode<TAnswer> where TAnswer : class, new()
{
    /// <summary>Whoever was picked, or else whoever was found last.</summary>
    protected static string? Target => new[] { GlobalVars.SelectedFriendID, GlobalVars.FoundFriend?.FUID }.FirstOrDefault(static id => !string.IsNullOrEmpty(id));

    protected static void Say(string text, Action? then = null) => UIUtility.SystemMessage("", text, _ => then?.Invoke(), systemModal: true);

    protected static void TakeFriends(Json_Friend[]? friends) => Player.Deserialize(friends ?? [], FriendStates.Friend);

    protected override void Done(int pin)
    {
        GameParameter.UpdateValuesOfType(ParameterTypes.PLAYER_FRIENDNUM);
        base.Done(pin);
    }
}

/// <summary>Asks the chosen player for friendship; or asks and blocks as the rows below this node say.</summary>
[NodeType("System/Friend/RequestFriend")]
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input)]
[Pin(PIN_IN_REQUEST_ROWS, "一括申請Request", PinTypes.Input)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output)]
[Pin(PIN_OUT_BLOCKED, "Success(ブロックリスト申請のみ)", PinTypes.Output)]
[Pin(PIN_OUT_ASKED_AND_BLOCKED, "Success(フレンド申請&ブロックリスト申請)", PinTypes.Output)]
[Pin(PIN_OUT_FAILED, "Failed(フレンドorブロック)", PinTypes.Output)]
[Pin(PIN_OUT_NOTHING_ASKED, "Request無し", PinTypes.Output)]
[Pin(PIN_OUT_ALREADY_FRIEND, "すでにフレンド", PinTypes.Output)]
[Pin(PIN_OUT_OWN_LIST_FULL, "自分のフレンドリスト上限", PinTypes.Output)]
[Pin(PIN_OUT_THEIR_LIST_FULL, "相手のフレンドリスト上限", PinTypes.Output)]
[Pin(PIN_OUT_NO_SUCH_PLAYER, "存在しないプレイヤーを指定した", PinTypes.Output)]
[Pin(PIN_OUT_ALREADY_ASKED, "すでに申請を出している", PinTypes.Output)]
public class FlowNode_RequestFriend : FlowNode_Friendship<Json_RequestFriendResponse>
{
    public const int PIN_IN_REQUEST = 0, PIN_IN_REQUEST_ROWS = 5;
    public const int PIN_OUT_SUCCESS = 1, PIN_OUT_BLOCKED = 11, PIN_OUT_ASKED_AND_BLOCKED = 12, PIN_OUT_FAILED = 13, PIN_OUT_NOTHING_ASKED = 10;
    public const int PIN_OUT_ALREADY_FRIEND = 6, PIN_OUT_OWN_LIST_FULL = 2, PIN_OUT_THEIR_LIST_FULL = 3, PIN_OUT_NO_SUCH_PLAYER = 4, PIN_OUT_ALREADY_ASKED = 7;
    private const int Asks = 1 << (int)APIType.Friend, Blocks = 1 << (int)APIType.Block;

    private const float SecondTap = 1;

    private int apiType;
    private string refused = "";

    // Those of the last request that was met, and when. A second tap, begun before the answer came, asks for the same.
    private string[] asked = [], met = [];
    private float metAt;

    public enum APIType
    {
        None = 0,
        Friend = 1,
        Block = 2,
    }

    public override void OnActivate(int pinID)
    {
        if (Enabled) return;
        var rows = pinID == PIN_IN_REQUEST ? [] : this.AllInChildren<FriendWindowItem>();
        string[] friends = pinID != PIN_IN_REQUEST ? [.. rows.Where(static row => row.IsOn).Select(static row => row.FUID)] : Target is { } one ? [one] : [];
        string[] blocks = [.. rows.Where(static row => !row.IsOn && row.IsBlockOn).Select(static row => row.FUID)];
        asked = [.. friends, .. blocks];
        if (asked.Length == 0) Finish(PIN_OUT_NOTHING_ASKED);
        else if (asked.SequenceEqual(met) && Clock.UnscaledNow - metAt < SecondTap) return;
        else if (friends.Any(Player.CheckFriend)) Say(LocalizedText.Get("sys.FRIEND_ALREADY_FRIEND"), () => ActivateOutputLinks(PIN_OUT_ALREADY_FRIEND));
        else
        {
            apiType = (friends.Length > 0 ? Asks : 0) | (blocks.Length > 0 ? Blocks : 0);
            Send(() => new ReqFriendBlockApply(friends, blocks, ResponseCallback),
                apiType switch { Asks | Blocks => PIN_OUT_ASKED_AND_BLOCKED, Blocks => PIN_OUT_BLOCKED, _ => PIN_OUT_SUCCESS });
        }
    }

    protected override void Take(Json_RequestFriendResponse body)
    {
        Hub.Deserialize(body.player);
        if (body.blocks is not null) GlobalVars.BlockList = [.. body.blocks];
        Hub.RequestUpdateBadges(GameManager.BadgeTypes.DailyMission);
        refused = string.Join(' ', About(body.errors?.friends, "sys.FRIEND_REQ_ERROR_MESSAGE").Concat(About(body.errors?.blocks, "sys.BLOCK_REQ_ERROR_MESSAGE")));
        if (body.errors is null) (met, metAt) = (asked, Clock.UnscaledNow);
        else Outcome = PIN_OUT_FAILED;

        static IEnumerable<string> About(string[]? refused, string key) => refused is { Length: > 0 } ? [LocalizedText.Get(key)] : [];
    }

    protected override void Done(int pin)
    {
        if (pin == PIN_OUT_FAILED) Say(refused, () => Finish(PIN_OUT_FAILED));
        else Finish(pin);
    }
}

[NodeType("System/Friend/ApproveFriend")]
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output)]
public class FlowNode_ReqApproveFriend : FlowNode_Friendship<Json_ApproveFriend>
{
    public const int PIN_IN_REQUEST = 0, PIN_OUT_SUCCESS = 1;

    private string? req_fuid;

    protected override WebAPI? Ask()
    {
        req_fuid = Target;
        if (req_fuid is not null) return new ReqFriendApprove(req_fuid, ResponseCallback);
        Done(PIN_OUT_SUCCESS);
        return null;
    }

    protected override void Take(Json_ApproveFriend body)
    {
        Player.RemoveFriendFollower(req_fuid);
        Hub.Deserialize(body.player);
        TakeFriends(body.friends);
        Player.FirstFriendCount = body.first_count;
        Player.UpdateFriendCount();
    }
}

[NodeType("System/Friend/RejectFriend")]
[Pin(PIN_IN_ONE, "ひとり拒否", PinTypes.Input)]
[Pin(PIN_IN_ALL, "すべて拒否", PinTypes.Input)]
[Pin(PIN_OUT_ONE_REJECTED, "ひとり拒否成功", PinTypes.Output)]
[Pin(PIN_OUT_ALL_REJECTED, "すべて拒否成功", PinTypes.Output)]
public class FlowNode_RejectFriend : FlowNode_Friendship<Json_PlayerData>
{
    public const int PIN_IN_ONE = 10, PIN_IN_ALL = 11, PIN_OUT_ONE_REJECTED = 20, PIN_OUT_ALL_REJECTED = 21;

    private string? remove_fuid;

    public override void OnActivate(int pinID)
    {
        if (Enabled || pinID is not (PIN_IN_ONE or PIN_IN_ALL)) return;
        remove_fuid = pinID == PIN_IN_ALL ? null : GlobalVars.SelectedFriend?.FUID;
        string[] refused = pinID == PIN_IN_ALL ? [.. Player.FriendsFollower.Select(static asker => asker.FUID)] : remove_fuid is null ? [] : [remove_fuid];
        Send(() => refused.Length > 0 ? new ReqFriendReject(refused, ResponseCallback) : null, pinID == PIN_IN_ALL ? PIN_OUT_ALL_REJECTED : PIN_OUT_ONE_REJECTED);
    }

    protected override void Take(Json_PlayerData body)
    {
        Hub.RequestUpdateBadges(GameManager.BadgeTypes.DailyMission);
        if (remove_fuid is null) Player.RemoveFriendFollowerAll();
        else Player.RemoveFriendFollower(remove_fuid);
    }
}

[NodeType("System/Friend/RemoveFriend")]
[Pin(PIN_IN_REMOVE, "ひとりフレンド解除", PinTypes.Input)]
[Pin(PIN_OUT_REMOVED, "ひとりフレンド解除成功", PinTypes.Output)]
public class FlowNode_RemoveFriend : FlowNode_Friendship<Json_PlayerDataAll>
{
    public const int PIN_IN_REMOVE = 10, PIN_OUT_REMOVED = 20;

    protected override (int Input, int Output) Way => (PIN_IN_REMOVE, PIN_OUT_REMOVED);

    protected override WebAPI? Ask() => GlobalVars.SelectedFriend is { } friend ? new ReqFriendRemove([friend.FUID], ResponseCallback) : null;

    protected override Action On(EErrCode code) => code == EErrCode.RmNoFriend ? Tell(PIN_OUT_REMOVED) : Refuse; // the other one was faster

    protected override void Take(Json_PlayerDataAll body)
    {
        Hub.Deserialize(body.player);
        TakeFriends(body.friends);
        Player.UpdateFriendCount();
        Hub.RequestUpdateBadges(GameManager.BadgeTypes.DailyMission);
    }
}

[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output)]
public abstract class FlowNode_Friend_Favorite(bool adds) : FlowNode_Friendship<Json_FriendArray>
{
    public const int PIN_IN_REQUEST = 0, PIN_OUT_SUCCESS = 1;

    private string? mTargetFuid;

    private FriendData? Friend => Player.Friends.Find(friend => friend.FUID == mTargetFuid);

    protected override WebAPI? Ask()
    {
        mTargetFuid = Target;
        if (mTargetFuid is null) return Skip(PIN_OUT_SUCCESS);
        if (Friend?.IsFavorite != adds) return adds ? new ReqFriendFavoriteAdd(mTargetFuid, ResponseCallback) : new ReqFriendFavoriteRemove(mTargetFuid, ResponseCallback);
        Say(LocalizedText.Get(adds ? "sys.FRIEND_ALREADY_FAVORITE" : "sys.FRIEND_NO_FAVORITE"));
        return null;
    }

    protected override void Take(Json_FriendArray body)
    {
        TakeFriends(body.friends);
        GlobalVars.SelectedFriend = Friend ?? GlobalVars.SelectedFriend;
        if (adds) Player.UpdateFriendCount();
    }
}

[NodeType("System/Friend/Favorite/RequestFavorite")]
public class FlowNode_Friend_RequestFavorite() : FlowNode_Friend_Favorite(adds: true);

[NodeType("System/Friend/Favorite/RemoveFavorite")]
public class FlowNode_Friend_RemoveFavorite() : FlowNode_Friend_Favorite(adds: false);
