using System.Globalization;
using Server.Calls;
using Server.Players;
using static VIDA.Network;

namespace Server.Features;

/// <summary>Finding other players, asking them, and being friends. Neighbours say yes at once.</summary>
internal static partial class Friends
{
    private const int MostRequests = 50, ShortestSearch = 3, MostFound = 10, MostNamed = 50;

    private static JSON_FixParam Rules => Tables.World.Master.Fix[0];

    public static bool Are(Call call, PlayerState other) => call.Player.Ties.Find(other.Id)?.Type == Tie.Friend;

    public static IEnumerable<PlayerState> Of(Call call) => TiesOf(call.Player, Tie.Friend).Select(tie => call.As(tie.Other).Player);

    /// <summary>One of the two has blocked the other.</summary>
    public static bool AreEstranged(PlayerState one, PlayerState other) => one.Social.Now.Blocked.ContainsKey(other.Id) || other.Social.Now.Blocked.ContainsKey(one.Id);

    /// <summary>Another player as the caller sees them.</summary>
    public static Json_Friend Describe(Call call, PlayerState other)
    {
        var (data, tie) = (other.Data.Now, call.Player.Ties.Find(other.Id));
        return new Json_Friend
        {
            uid = data.fuid, fuid = data.fuid, name = data.name, lv = data.lv, award = data.selected_award ?? "", lastlogin = Guilds.SeenAt(call, other),
            unit = Supports.UnitOf(other), guild = Guilds.ViewOf(call, other)!, is_multi_push = data.multi?.is_multi_push ?? 1,
            multi_comment = data.multi is { multi_comment.Length: > 0 } own ? own.multi_comment : Neighbours.MottoOf(other),
            type = tie?.Type ?? "none", is_favorite = tie?.IsFavorite == true ? 1 : 0,
            created_at = DateTime.UnixEpoch.AddSeconds(tie?.Since ?? 0).ToString(FriendList.DateFormat, CultureInfo.InvariantCulture),
            wish = WishOf(call, other), status = tie?.GaveOn == call.Today ? "1" : "0",
        };
    }

    /// <summary>Names those who have said yes since the player was last in the town.</summary>
    public static void TellAtHome(Call call, JSON_HomeApiResponse home)
    {
        if (call.Player.Social.Now.SaidYes.Count == 0) return;
        var said = call.Player.Social.Change().SaidYes;
        home.new_friends = [.. said.Select(id => call.As(id).Player.Data.Now.name)];
        said.Clear();
    }

    [Answers("friend")]
    public static object List(Call call) => new Json_FriendList
    {
        friends = Listed(call, Tie.Friend), first_count = FirstFriendsOf(call.Player).Count, follower_count = TiesOf(call.Player, Tie.Asking).Count(),
    };

    [Answers("friend/follower")]
    public static object Followers(Call call) => new Json_PlayerDataAll { friends = Listed(call, Tie.Asking) };

    [Answers("friend/find")]
    public static object FindByCode(Call call)
    {
        var found = Call.Need(call.FindPlayer(call.Text("fuid").Trim()), EErrCode.FindNoFriend);
        Call.Check(found != call.Player, EErrCode.FindIsMine);
        return Found(call, [found]);
    }

    /// <summary>A name that is just what was typed comes before those that only begin so.</summary>
    [Answers("friend/search")]
    public static object FindByName(Call call)
    {
        string name = call.Text("name").Trim();
        Call.Check(name.Length >= ShortestSearch, EErrCode.StringTooShort);
        return Found(call, call.Named(name, MostNamed));
    }

    [Answers("friend/req")]
    public static object AskOne(Call call)
    {
        Ask(call, call.Text("fuid"));
        return new Json_PlayerDataAll { player = call.Player.Data.Now };
    }

    /// <summary>Of several wishes, those that can't be met are named and the others are met.</summary>
    [Answers("friend/multi/req")]
    public static object AskAndBlock(Call call)
    {
        var (friends, blocks) = call.Read<Wishes>();
        if (friends is [var only] && blocks is null or [] && Hindrance(call, call.FindPlayer(only)) is { } why and not EErrCode.ReqNoFriend) throw new GameError(why);
        List<string> unasked = [], unblocked = [];
        foreach (string fuid in (friends ?? []).Distinct())
        {
            if (Hindrance(call, call.FindPlayer(fuid)) is null) Ask(call, fuid);
            else unasked.Add(fuid);
        }
        foreach (string fuid in blocks ?? [])
            if (!Chat.Block(call, call.FindPlayer(fuid))) unblocked.Add(fuid);
        return new Json_RequestFriendResponse
        {
            player = call.Player.Data.Now, errors = unasked.Count + unblocked.Count > 0 ? new() { friends = [.. unasked], blocks = [.. unblocked] } : null,
            blocks = [.. call.Player.Social.Now.Blocked.Keys.Select(id => call.As(id).Player.Data.Now.fuid)],
        };
    }

    [Answers("friend/approve")]
    public static object Approve(Call call)
    {
        var other = Tied(call, call.Text("fuid"), Tie.Asking, EErrCode.ApprNoRequest);
        Call.Check(HasRoom(call.Player), EErrCode.ApprRequestMax);
        Call.Check(HasRoom(other), EErrCode.ApprFriendIsFull);
        Befriend(call, other);
        return new Json_ApproveFriend { player = call.Player.Data.Now, friends = Listed(call, Tie.Friend), first_count = FirstFriendsOf(call.Player).Count };
    }

    [Answers("friend/reject")]
    public static object Reject(Call call)
    {
        foreach (string fuid in Named(call)) Part(call.Player, Tied(call, fuid, Tie.Asking, EErrCode.RmNoFriend));
        return call.Player.Data.Now;
    }

    [Answers("friend/remove")]
    public static object Remove(Call call)
    {
        foreach (string fuid in Named(call)) Part(call.Player, Tied(call, fuid, Tie.Friend, EErrCode.RmNoFriend));
        return new Json_PlayerDataAll { player = call.Player.Data.Now, friends = Listed(call, Tie.Friend) };
    }

    [Answers("friend/favorite/add")]
    public static object Favour(Call call) => Mark(call, true);

    [Answers("friend/favorite/remove")]
    public static object Disfavour(Call call) => Mark(call, false);

    public static void Part(PlayerState one, PlayerState other)
    {
        one.Ties.Remove(other.Id);
        other.Ties.Remove(one.Id);
        Recount(one);
        Recount(other);
    }

    private static IEnumerable<Tie> TiesOf(PlayerState player, string type) => player.Ties.All.Where(tie => tie.Type == type);

    private static Json_Friend[] Listed(Call call, string type) => [.. TiesOf(call.Player, type).Select(tie => Describe(call, call.As(tie.Other).Player))];

    private static IEnumerable<string> Named(Call call) => Call.Need(call.Read<Names>().fuids, EErrCode.IllegalParam).Distinct();

    private static bool HasRoom(PlayerState player) => TiesOf(player, Tie.Friend).Count() < Tables.World.Master.Player[player.Data.Now.lv - 1].fcap;

    private static PlayerState Tied(Call call, string fuid, string type, EErrCode otherwise) =>
        call.FindPlayer(fuid) is { } other && call.Player.Ties.Find(other.Id)?.Type == type ? other : throw new GameError(otherwise);

    private static Json_PlayerDataAll Found(Call call, IEnumerable<PlayerState> candidates)
    {
        Json_Friend[] found = [.. candidates.Where(other => !other.Social.Now.Blocked.ContainsKey(call.Player.Id)).Take(MostFound).Select(other => Describe(call, other))];
        Call.Check(found.Length > 0, EErrCode.FindNoFriend);
        return new Json_PlayerDataAll { friends = found };
    }

    private static Json_FriendArray Mark(Call call, bool isFavorite)
    {
        call.Player.Ties.Change(Tied(call, call.Text("fuid"), Tie.Friend, EErrCode.RmNoFriend).Id)!.IsFavorite = isFavorite;
        return new Json_FriendArray { friends = Listed(call, Tie.Friend) };
    }

    private static EErrCode? Hindrance(Call call, PlayerState? other) =>
        other is null || other == call.Player || AreEstranged(call.Player, other) ? EErrCode.ReqNoFriend
        : call.Player.Ties.Find(other.Id)?.Type switch
        {
            Tie.Friend => EErrCode.ReqFriendRegistered,
            Tie.Asked => EErrCode.ReqFriendRequesting,
            _ when !HasRoom(call.Player) || TiesOf(call.Player, Tie.Asked).Count() >= MostRequests => EErrCode.ReqFriendRequestMax,
            _ when !HasRoom(other) || TiesOf(other, Tie.Asking).Count() >= MostRequests => EErrCode.ReqFriendIsFull,
            _ => null,
        };

    /// <summary>Two who ask each other are friends.</summary>
    private static void Ask(Call call, string fuid)
    {
        var other = call.FindPlayer(fuid);
        if (Hindrance(call, other) is { } why) throw new GameError(why);
        if (Neighbours.Has(other!) || call.Player.Ties.Find(other!.Id) is not null) Befriend(call, other!);
        else Bind(call, other!, Tie.Asked);
    }

    private static void Befriend(Call call, PlayerState other)
    {
        Thank(call, other);
        Thank(call.As(other.Id), call.Player);
        Bind(call, other, Tie.Friend);
        if (!Neighbours.Has(other)) other.Social.Change().SaidYes.Add(call.Player.Id);
    }

    /// <summary>The first friends bring gems. Whoever parts and comes back doesn't count again.</summary>
    private static void Thank(Call call, PlayerState friend)
    {
        var first = FirstFriendsOf(call.Player);
        if (Neighbours.Has(call.Player) || first.Count >= Rules.firstfriend_max || first.Contains(friend.Id)) return;
        call.Player.Social.Change().FirstFriends = [.. first, friend.Id];
        call.Post("FIRST_FRIEND", dated: false, new Json_Gift { coin = Rules.firstfriend_coin });
    }

    /// <summary>Those who were friends before anybody counted are among them.</summary>
    private static IReadOnlyCollection<long> FirstFriendsOf(PlayerState player) =>
        player.Social.Now.FirstFriends ?? [.. TiesOf(player, Tie.Friend).Take(Rules.firstfriend_max).Select(static tie => tie.Other)];

    private static void Bind(Call call, PlayerState other, string type)
    {
        call.Player.Ties.Add(new Tie { Other = other.Id, Type = type, Since = call.Now });
        other.Ties.Add(new Tie { Other = call.Player.Id, Type = type == Tie.Asked ? Tie.Asking : type, Since = call.Now });
        Recount(call.Player);
        Recount(other);
    }

    private static void Recount(PlayerState player) => player.Data.Change().friends = new Json_Friends
    {
        friendnum = TiesOf(player, Tie.Friend).Count(),
        follower = [.. TiesOf(player, Tie.Asking).Select(static tie => tie.Other.ToString("D9", CultureInfo.InvariantCulture))],
    };

    private sealed record Wishes(string[]? friends, string[]? blocks);

    private sealed record Names(string[]? fuids);
}
