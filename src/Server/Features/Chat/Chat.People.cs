using Server.Calls;
using Server.Players;
using static VIDA.Network;

namespace Server.Features;

// Who is behind a line, whom one does not want to hear, and the neighbours' small talk.
internal static partial class Chat
{
    private const int MostBlocked = 100, GossipSeconds = 240, FirstLines = 6;

    private static Remark[] Remarks => Tables.World.Own<Remark>("Remarks");

    [Answers("chat/profile")]
    public static object Profile(Call call)
    {
        var other = Target(call);
        var about = Friends.Describe(call, other);
        return new JSON_ChatPlayerData
        {
            name = about.name, exp = other.Data.Now.exp, lastlogin = about.lastlogin, fuid = about.fuid, unit = about.unit, award = about.award,
            is_friend = (byte)(Friends.Are(call, other) ? 1 : 0), is_favorite = (byte)about.is_favorite,
        };
    }

    [Answers("chat/blacklist")]
    public static object Blocked(Call call)
    {
        CheckOpen(call);
        var blocked = call.Player.Social.Now.Blocked;
        int size = (int)Math.Clamp(call.Number("limit"), 1, MostBlocked), page = (int)Math.Clamp(call.Number("offset"), 1, MostBlocked);
        return new JSON_ChatBlackList
        {
            total = blocked.Count,
            blacklist = [.. blocked.OrderByDescending(static entry => entry.Value).Skip((page - 1) * size).Take(size).Select(entry =>
            {
                var other = call.As(entry.Key).Player;
                var (data, unit) = (other.Data.Now, Supports.UnitOf(other));
                return new ChatBlackListParam
                {
                    name = data.name, uid = data.fuid, exp = data.exp, blocked_at = entry.Value, lastlogin = Guilds.SeenAt(call, other), icon = unit.iname, unit = unit,
                };
            })],
        };
    }

    [Answers("chat/blacklist/add")]
    public static object AddBlock(Call call)
    {
        Call.Check(Block(call, call.FindPlayer(call.Text("target_uid"))), EErrCode.CanNotAddBlackList);
        return new JSON_ChatBlackListRes { is_success = 1 };
    }

    [Answers("chat/blacklist/remove")]
    public static object RemoveBlock(Call call)
    {
        call.Player.Social.Change().Blocked.Remove(Target(call).Id);
        return new JSON_ChatBlackListRes { is_success = 1 };
    }

    /// <summary>Blocking ends whatever there was between the two. Says whether it could be done.</summary>
    public static bool Block(Call call, PlayerState? other)
    {
        if (other is null || other == call.Player || call.Player.Social.Now.Blocked.Count >= MostBlocked) return false;
        call.Player.Social.Change().Blocked.TryAdd(other.Id, call.Now);
        Friends.Part(call.Player, other);
        return true;
    }

    private static PlayerState Target(Call call) => Call.Need(call.FindPlayer(call.Text("target_uid")), EErrCode.NoUserAction);

    /// <summary>Says what the neighbours have said since a place was last looked at: a line every few minutes, in the table's order.</summary>
    private static void Gossip(Call call, string place, IEnumerable<PlayerState> neighbours, string kind)
    {
        long now = call.Now / GossipSeconds, last = (Lines(call, place).FindLast(static said => !said.Line.IsSystemLine())?.Line.posted_at ?? 0) / GossipSeconds;
        if (last >= now || neighbours.ToArray() is not { Length: > 0 } speakers) return;
        var remarks = Array.FindAll(Remarks, remark => remark.place == kind);
        for (long turn = Math.Max(last + 1, now - FirstLines + 1); turn <= now; turn++)
        {
            var line = new ChatLogParam { messageType = ChatLogParam.eChatMessageType.MESSAGE, message = remarks[turn % remarks.Length].text };
            Keep(call, place, Signed(line, speakers[turn * 7 % speakers.Length], turn * GossipSeconds), []);
        }
    }

    private sealed record Remark(string place, string? title, string? page, string text);
}
