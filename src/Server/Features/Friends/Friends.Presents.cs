using Server.Calls;
using Server.Players;
using static VIDA.Network;

namespace Server.Features;

// Presents cost the sender nothing; each friend can be sent one a day. And what the neighbours do for the player by themselves.
internal static partial class Friends
{
    private const int MostWaiting = 200, NeighboursAsking = 2, SeasonedFriends = 6;

    [Answers("present")]
    public static object PresentStatus(Call call) => new { result = TiesOf(call.Player, Tie.Friend).Any(tie => tie.GaveOn == call.Today) ? "1" : "" };

    [Answers("present/send")]
    public static object SendPresents(Call call)
    {
        foreach (var friend in Of(call).ToArray()) Give(call, friend);
        return new { result = true };
    }

    [Answers("presentlist")]
    public static object Waiting(Call call)
    {
        var waiting = call.Player.Social.Now.Presents;
        if (call.Player.Social.Now.PresentsShown != waiting.Count) call.Player.Social.Change().PresentsShown = waiting.Count;
        return waiting.ToArray();
    }

    /// <summary>What has come since the player looked waits until they have read whom it is from.</summary>
    [Answers("presentlist/exec")]
    public static object OpenPresents(Call call)
    {
        var social = call.Player.Social.Change();
        var waiting = social.Presents.Take(social.PresentsShown ?? social.Presents.Count).ToList();
        FlowNode_ReqPresentList.JsonItem[] opened =
            [.. waiting.CountBy(static present => present.pname).Select(static kind => new FlowNode_ReqPresentList.JsonItem { iname = kind.Key, num = kind.Value })];
        social.Presents.RemoveRange(0, waiting.Count);
        social.PresentsShown = 0;
        foreach (var kind in opened)
        {
            if (Tables.World.Find<JSON_FriendPresentItemParam>(kind.iname) is not { } present) continue;
            if (string.IsNullOrEmpty(present.item)) call.Grant(new Json_Gift { gold = present.zeny * kind.num });
            else call.GrantItem(present.item, present.num * kind.num);
        }
        return new FlowNode_ReqPresentList.Json_Received { presents = opened };
    }

    [Answers("wishlist")]
    public static object Wishlist(Call call) => call.Player.Social.Now.Wishes
        .Select(static (wish, i) => new FriendPresentWishList.Json { iname = wish, priority = i + 1 }).Where(static wish => wish.iname != "").ToArray();

    [Answers("wishlist/set")]
    public static object Wish(Call call)
    {
        var (wishes, place) = (call.Player.Social.Change().Wishes, call.Number("priority") - 1);
        Call.Check(place >= 0 && place < wishes.Length && IsOffered(call, call.Text("iname")), EErrCode.IllegalParam);
        wishes[place] = call.Text("iname");
        return new { result = true };
    }

    /// <summary>From the second day on, neighbours who are friends send presents, and one of about the player's level asks to be one.</summary>
    [When(Moment.NewDay)]
    public static void BeginDay(Call call)
    {
        var player = call.Player;
        if (TimeManager.FromUnixTime(player.Data.Now.newgame_at).Date == call.Date.Date) return;
        foreach (var friend in Of(call).Where(Neighbours.Has).ToArray()) Give(call.As(friend.Id), player);
        if (HasRoom(player) && TiesOf(player, Tie.Asking).Count() < NeighboursAsking && Strangers(call).Take(3).ToArray() is { Length: > 0 } near)
            Bind(call.As(Call.Draw(near, static _ => 1).Id), player, Tie.Asked);
    }

    [When(Moment.Seasoned)]
    public static void Season(Call call)
    {
        foreach (var other in call.Company.Where(static other => !Neighbours.Has(other)).ToArray()) Bind(call.As(other.Id), call.Player, Tie.Friend);
        foreach (var (i, other) in Strangers(call).Take(SeasonedFriends + NeighboursAsking).ToArray().Index())
        {
            Bind(call.As(other.Id), call.Player, i < SeasonedFriends ? Tie.Friend : Tie.Asked);
            call.Player.Social.Change().Wishes[0] = Tables.World.Master.FriendPresentItem[1 + i % 2].iname;
            if (i < SeasonedFriends) Give(call.As(other.Id), call.Player);
        }
    }

    private static IEnumerable<PlayerState> Strangers(Call call) => call.Locals
        .Where(other => call.Player.Ties.Find(other.Id) is null && !AreEstranged(call.Player, other) && HasRoom(other))
        .OrderBy(other => Math.Abs(other.Data.Now.lv - call.Player.Data.Now.lv));

    private static bool IsOffered(Call call, string iname)
    {
        var present = new FriendPresentItemParam();
        return Tables.World.Find<JSON_FriendPresentItemParam>(iname) is { } record
            && present.Deserialize(new JSON_FriendPresentItemParam { iname = "", begin_at = record.begin_at, end_at = record.end_at }) && present.IsValid(call.Now);
    }

    /// <summary>
    /// The first wish that can be met today, or none. Whoever never made one gets what there is in this month only. A neighbour wishes for something else each day,
    /// of what there always is.
    /// </summary>
    private static string WishOf(Call call, PlayerState player)
    {
        var all = Array.FindAll(Tables.World.Master.FriendPresentItem, static present => string.IsNullOrEmpty(present.end_at));
        string[] wishes = Neighbours.Has(player) && all.Length > 0 ? [all[(player.Id + call.Today) % all.Length].iname] : player.Social.Now.Wishes;
        if (Array.TrueForAll(wishes, static wish => wish == "")) wishes = [.. Tables.World.Master.FriendPresentItem.Except(all).Select(static present => present.iname)];
        return Array.Find(wishes, wish => IsOffered(call, wish)) ?? "";
    }

    private static void Give(Call call, PlayerState friend)
    {
        var tie = call.Player.Ties.Change(friend.Id)!;
        if (tie.GaveOn == call.Today) return;
        tie.GaveOn = call.Today;
        if (Neighbours.Has(friend) || friend.Social.Now.Presents.Count >= MostWaiting) return;
        string wish = WishOf(call, friend);
        friend.Social.Change().Presents.Add(new() { uid = friend.Data.Now.fuid, fuid = call.Player.Data.Now.fuid, pname = wish == "" ? FriendPresentItemParam.DEAULT_ID : wish });
    }
}
