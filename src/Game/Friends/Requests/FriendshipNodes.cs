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
public class FlowNode_RequestFriend : FlowNode_Friendship<Json_RequestFriendResponse>
{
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
        var rows = pinID == 0 ? [] : this.AllInChildren<FriendWindowItem>();
        string[] friends = pinID != 0 ? [.. rows.Where(static row => row.IsOn).Select(static row => row.FUID)] : Target is { } one ? [one] : [];
        string[] blocks = [.. rows.Where(static row => !row.IsOn && row.IsBlockOn).Select(static row => row.FUID)];
        asked = [.. friends, .. blocks];
        if (asked.Length == 0) Finish(10);
        else if (asked.SequenceEqual(met) && Clock.UnscaledNow - metAt < SecondTap) return;
        else if (friends.Any(Player.CheckFriend)) Say(LocalizedText.Get("sys.FRIEND_ALREADY_FRIEND"), () => ActivateOutputLinks(6));
        else
        {
            apiType = (friends.Length > 0 ? Asks : 0) | (blocks.Length > 0 ? Blocks : 0);
            Send(() => new ReqFriendBlockApply(friends, blocks, ResponseCallback), apiType switch { Asks | Blocks => 12, Blocks => 11, _ => 1 });
        }
    }

    protected override void Take(Json_RequestFriendResponse body)
    {
        Hub.Deserialize(body.player);
        if (body.blocks is not null) GlobalVars.BlockList = [.. body.blocks];
        Hub.RequestUpdateBadges(GameManager.BadgeTypes.DailyMission);
        refused = string.Join(' ', About(body.errors?.friends, "sys.FRIEND_REQ_ERROR_MESSAGE").Concat(About(body.errors?.blocks, "sys.BLOCK_REQ_ERROR_MESSAGE")));
        if (body.errors is null) (met, metAt) = (asked, Clock.UnscaledNow);
        else Outcome = 13;

        static IEnumerable<string> About(string[]? refused, string key) => refused is { Length: > 0 } ? [LocalizedText.Get(key)] : [];
    }

    protected override void Done(int pin)
    {
        if (pin == 13) Say(refused, () => Finish(13));
        else Finish(pin);
    }
}

[NodeType("System/Friend/ApproveFriend")]
[Pin(0, "Request", PinTypes.Input)]
[Pin(1, "Success", PinTypes.Output)]
public class FlowNode_ReqApproveFriend : FlowNode_Friendship<Json_ApproveFriend>
{
    private string? req_fuid;

    protected override WebAPI? Ask()
    {
        req_fuid = Target;
        if (req_fuid is not null) return new ReqFriendApprove(req_fuid, ResponseCallback);
        Done(1);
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
[Pin(10, "ひとり拒否", PinTypes.Input)]
[Pin(11, "すべて拒否", PinTypes.Input)]
[Pin(20, "ひとり拒否成功", PinTypes.Output)]
[Pin(21, "すべて拒否成功", PinTypes.Output)]
public class FlowNode_RejectFriend : FlowNode_Friendship<Json_PlayerData>
{
    private string? remove_fuid;

    public override void OnActivate(int pinID)
    {
        if (Enabled || pinID is not (10 or 11)) return;
        remove_fuid = pinID == 11 ? null : GlobalVars.SelectedFriend?.FUID;
        string[] refused = pinID == 11 ? [.. Player.FriendsFollower.Select(static asker => asker.FUID)] : remove_fuid is null ? [] : [remove_fuid];
        Send(() => refused.Length > 0 ? new ReqFriendReject(refused, ResponseCallback) : null, pinID + 10);
    }

    protected override void Take(Json_PlayerData body)
    {
        Hub.RequestUpdateBadges(GameManager.BadgeTypes.DailyMission);
        if (remove_fuid is null) Player.RemoveFriendFollowerAll();
        else Player.RemoveFriendFollower(remove_fuid);
    }
}

[NodeType("System/Friend/RemoveFriend")]
[Pin(10, "ひとりフレンド解除", PinTypes.Input)]
[Pin(20, "ひとりフレンド解除成功", PinTypes.Output)]
public class FlowNode_RemoveFriend : FlowNode_Friendship<Json_PlayerDataAll>
{
    protected override (int Input, int Output) Way => (10, 20);

    protected override WebAPI? Ask() => GlobalVars.SelectedFriend is { } friend ? new ReqFriendRemove([friend.FUID], ResponseCallback) : null;

    protected override void Take(Json_PlayerDataAll body)
    {
        Hub.Deserialize(body.player);
        TakeFriends(body.friends);
        Player.UpdateFriendCount();
        Hub.RequestUpdateBadges(GameManager.BadgeTypes.DailyMission);
    }
}

[Pin(0, "Request", PinTypes.Input)]
[Pin(1, "Success", PinTypes.Output)]
public abstract class FlowNode_Friend_Favorite(bool adds) : FlowNode_Friendship<Json_FriendArray>
{
    private string? mTargetFuid;

    private FriendData? Friend => Player.Friends.Find(friend => friend.FUID == mTargetFuid);

    protected override WebAPI? Ask()
    {
        mTargetFuid = Target;
        if (mTargetFuid is null) return Skip(1);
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
