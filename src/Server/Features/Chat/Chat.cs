using Server.Calls;
using Server.Players;
using static VIDA.ChatLogParam;
using static VIDA.Network;

namespace Server.Features;

/// <summary>Talk in the world's channels, in guilds and in rooms. Each place keeps its last lines, and nobody hears whom they have blocked.</summary>
internal static partial class Chat
{
    /// <summary>Among the names of closed features, this one closes chat.</summary>
    private const string Closing = "CHAT";

    private const int Channels = 40, OnPage = 20, Kept = 50, SecondsBetween = 3, BusyMinutes = 60;

    [Answers("chat/channel/auto")]
    public static object Assign(Call call) => new JSON_ChatChannelAutoAssign { channel = 1, channel_one_page_num = OnPage, max_channel_size = Channels };

    [Answers("chat/channel/master")]
    public static object Names(Call call) => new JSON_ChatChannelMaster { channels = Tables.ReadText<Json_ChatChannelMasterParam[]>(ChatUtility.CHAT_CHANNEL_MASTER_PATH) ?? [] };

    [Answers("chat/channel")]
    public static object Activity(Call call) => new JSON_ChatChannel
    {
        channels = [.. (call.Read<ChannelChoice>().channel_ids ?? []).Where(static id => id is >= 1 and <= Channels).Distinct().Select(id => new ChatChannelParam
        {
            id = id, name = "", fever_level = call.Commons.Chat.Find("world/" + id)?.Lines.Count(said => said.Line.posted_at > call.Now - BusyMinutes * 60) ?? 0,
        })],
    };

    [Answers("chat/message")]
    public static object ReadWorld(Call call)
    {
        if (call.Number("channel") == 1) Gossip(call, World(call), call.Locals, "world");
        return Read(call, Lines(call, World(call)));
    }

    [Answers("chat/guild/message")]
    public static object ReadGuild(Call call)
    {
        HearGuild(call);
        return Read(call, Lines(call, Guild(call)));
    }

    /// <summary>Lets the neighbours in the caller's guild talk, which also tells when they were last seen.</summary>
    public static void HearGuild(Call call) => Gossip(call, Guild(call), Guilds.MembersOf(call, Guilds.Of(call, call.Player)!).Where(Neighbours.Has), "guild");

    /// <summary>Knowing a room's name is not enough: one hears only what was said while one was there.</summary>
    [Answers("chat/room/message")]
    public static object ReadRoom(Call call)
    {
        var places = call.Has("room_token") ? Lines(call, Room(call)) : call.Commons.Chat.All.SelectMany(static place => place.Name.StartsWith("room/") ? place.Lines : []);
        string own = call.Player.Data.Now.fuid;
        return Read(call, places.Where(said => said.Line.fuid == own || said.Hearers.Contains(own)));
    }

    [Answers("chat/send")]
    public static object SayInWorld(Call call) => Say(call, World(call), Words(call));

    [Answers("chat/send/stamp")]
    public static object StampInWorld(Call call) => Say(call, World(call), Stamp(call));

    [Answers("chat/guild/send")]
    public static object SayInGuild(Call call) => Say(call, Guild(call), Words(call));

    [Answers("chat/guild/send/stamp")]
    public static object StampInGuild(Call call) => Say(call, Guild(call), Stamp(call));

    [Answers("chat/room/send")]
    public static object SayInRoom(Call call) => Say(call, Room(call), Words(call), OthersIn(call));

    [Answers("chat/room/send/stamp")]
    public static object StampInRoom(Call call) => Say(call, Room(call), Stamp(call), OthersIn(call));

    [Answers("chat/send/guild/invite")]
    public static object Invite(Call call)
    {
        var (guild, line) = (Call.Need(Guilds.Of(call, call.Player), EErrCode.Guild_NotJoined), Words(call));
        Call.Check(Guilds.Leads(call.Player), EErrCode.NoUserAction);
        line.messageType = eChatMessageType.GUILD_INVITE;
        line.gid = guild.Id;
        line.guild_name = guild.Name;
        line.award_id = guild.Emblem;
        (line.lower_level, line.is_auto_approval, line.policy) = (guild.LowerLevel, guild.IsOpen ? 1 : 0, guild.Policy);
        return Say(call, World(call), line);
    }

    /// <summary>A line of the game's own in a guild's talk.</summary>
    public static void Announce(Call call, Guild guild, string text) =>
        Keep(call, "guild/" + guild.Id, new ChatLogParam { messageType = eChatMessageType.SYSTEM_GUILD, message = text, posted_at = call.Now }, []);

    /// <summary>Has a member show a battle in the guild's talk.</summary>
    public static void ShowReport(Call call, Guild guild, int report, string text) =>
        Keep(call, "guild/" + guild.Id, Signed(new ChatLogParam { messageType = eChatMessageType.GUILDRAID_PARTY, message = text, report_id = report }, call.Player, call.Now), []);

    /// <summary>When somebody was last heard anywhere, or 0.</summary>
    public static long SpokeAt(Call call, PlayerState speaker)
    {
        string id = speaker.Data.Now.fuid;
        return call.Commons.Chat.All.SelectMany(static place => place.Lines).Where(said => said.Line.fuid == id).Select(static said => said.Line.posted_at).DefaultIfEmpty().Max();
    }

    private static string World(Call call) => call.Number("channel") is >= 1 and <= Channels and var channel ? "world/" + channel : throw new GameError(EErrCode.NoChannelAction);

    private static string Guild(Call call) => "guild/" + Call.Need(Guilds.Of(call, call.Player), EErrCode.Guild_NotJoined).Id;

    private static string Room(Call call) => call.Text("room_token") is { Length: > 0 and <= 64 } token ? "room/" + token : throw new GameError(EErrCode.NoChannelAction);

    /// <summary>One speaks in a room to those who are there.</summary>
    private static string[] OthersIn(Call call)
    {
        lock (call.Rooms.Gate)
        {
            var room = Call.Need(call.Rooms.Find(call.Text("room_token")), EErrCode.NoChannelAction);
            Call.Check(room.MemberOf(call.Who.Player) is not null, EErrCode.NoChannelAction);
            return [.. room.Members.Where(member => member.Player != call.Who.Player).Select(member => call.FindPlayer(member.Player)!.Data.Now.fuid)];
        }
    }

    private static List<ChatPlace.Said> Lines(Call call, string place) => call.Commons.Chat.Find(place)?.Lines ?? [];

    private static ChatLogParam Words(Call call)
    {
        string text = Sayings.In(call, "message");
        Call.Check(text.Length is > 0 and <= ChatWindow.CharacterLimit, EErrCode.NoUserAction);
        return new ChatLogParam { messageType = eChatMessageType.MESSAGE, message = Sayings.ByPlayer(text) };
    }

    private static ChatLogParam Stamp(Call call)
    {
        long id = call.Number("stamp_id");
        Call.Check(Tables.ReadText<JSON_ChatStampParam[]>(ChatStamp.CHAT_STAMP_MASTER_PATH)?.Any(stamp => stamp.fields?.id == id) == true, EErrCode.NoUserAction);
        return new ChatLogParam { messageType = eChatMessageType.STAMP, stamp_id = (int)id };
    }

    /// <summary>Chat can be closed like a feature, but says so in its own window.</summary>
    private static void CheckOpen(Call call) => Call.Check(!call.Options.BlockedFeatures.Contains(Closing), EErrCode.ChatMaintenance);

    private static JSON_ChatLog Read(Call call, IEnumerable<ChatPlace.Said> lines)
    {
        CheckOpen(call);
        long known = call.Number("exclude_id");
        var (blocked, caller) = (call.Player.Social.Now.Blocked, Coop.CallerOf(call));
        var news = lines.Select(static said => said.Line).Where(line => line.id > known && !(long.TryParse(line.fuid, out long speaker) && blocked.ContainsKey(speaker)));
        return new JSON_ChatLog
        {
            player = new() { multi_inv = caller is null ? 0 : 1, invited_by = caller },
            messages = [.. news.OrderBy(static line => line.id).TakeLast((int)Math.Clamp(call.Number("limit"), 0, Kept))],
            official_messages = [.. Remarks.Where(static remark => remark.place == "official")
                .Select((remark, i) => new ChatLogOfficialParam
                {
                    id = i + 1, title = remark.title ?? "", message = remark.text, url = remark.page, posted_at = call.Player.Data.Now.newgame_at,
                })],
        };
    }

    private static JSON_ChatSendRes Say(Call call, string place, ChatLogParam line, params string[] hearers)
    {
        CheckOpen(call);
        Call.Check(call.HasPassed(SecondsBetween, since: call.Player.Social.Now.SpokeAt), EErrCode.SendChatInterval);
        call.Player.Social.Change().SpokeAt = call.Now;
        Keep(call, place, Signed(line, call.Player, call.Now), hearers);
        return new JSON_ChatSendRes { is_success = 1 };
    }

    private static ChatLogParam Signed(ChatLogParam line, PlayerState speaker, long at)
    {
        var (data, unit) = (speaker.Data.Now, Supports.UnitOf(speaker));
        var job = Array.Find(unit.jobs, job => job.iid == unit.select.job);
        line.fuid = data.fuid;
        line.uid = data.fuid;
        line.name = data.name;
        line.posted_at = at;
        (line.icon, line.job_iname, line.skin_iname) = (unit.iname, job?.iname, job?.cur_skin);
        return line;
    }

    private static void Keep(Call call, string name, ChatLogParam line, string[] hearers)
    {
        var places = call.Commons.Chat;
        if (places.Find(name) is null)
        {
            // Rooms come and go; what was said in them is kept for a day.
            foreach (var old in places.All.Where(place => place.Name.StartsWith("room/") && place.Lines[^1].Line.posted_at < call.Now - 86_400).ToArray()) places.Remove(old.Name);
        }
        var place = places.Change(name) ?? places.Add(new ChatPlace { Name = name });
        line.id = call.Commons.NextId();
        place.Lines = [.. place.Lines.Append(new(line, hearers)).TakeLast(Kept)];
    }

    private sealed record ChannelChoice(int[]? channel_ids);
}
