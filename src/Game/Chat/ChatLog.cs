namespace VIDA;

/// <summary>One message. Those that the client makes itself have ids below zero.</summary>
public class ChatLogParam
{
    public long id;
    public byte message_type;
    public string? fuid;
    public string? uid;
    public string? icon;
    public string? skin_iname;
    public string? job_iname;
    [Words(OrTyped = true)] public string message = ""; // neighbours speak the reader's language
    public int stamp_id;
    public string name = "";
    public long posted_at;
    public long gid;
    [Words(OrTyped = true)] public string? guild_name;
    public int lower_level;
    public int is_auto_approval;
    public string? award_id;
    public int policy;

    /// <summary>1 where the message holds a text for each language.</summary>
    public byte type;
    public int report_id;

    public enum eChatMessageType : byte
    {
        UNKNOWN = 0,
        MESSAGE = 1,
        STAMP = 2,
        SYSTEM = 3,
        GUILD_INVITE = 4,
        SYSTEM_GUILD = 5,
        GUILDRAID_PARTY = 6,
    }

    public eChatMessageType messageType { get => (eChatMessageType)message_type; set => message_type = (byte)value; }

    public bool IsSystemLine() => messageType is eChatMessageType.SYSTEM or eChatMessageType.SYSTEM_GUILD;
}

public class ChatLogOfficialParam : ChatLogParam
{
    [Words] public string title = "";
    public string? url;
}

public class JSON_ChatLog
{
    public ChatLogParam[]? messages;
    public Player? player;
    public ChatLogOfficialParam[]? official_messages;

    public class Player
    {
        public int multi_inv;
        public string? invited_by;
    }
}

/// <summary>The newest messages of one tab, oldest first.</summary>
public class ChatLog
{
    private const string UnitTag = "<UN_V2";

    public List<ChatLogParam> messages = [];
    public List<ChatLogOfficialParam> official_messages = [];

    /// <summary>It has to be drawn anew: the newest message has changed, or the server sent one that belongs before it.</summary>
    public bool is_dirty;

    private long top_message_id_server, last_message_id, last_message_posted_at, last_message_id_server;

    public long TopMessageIdServer => Math.Max(top_message_id_server, 0);
    public long LastMessageIdServer => Math.Max(last_message_id_server, 0);
    public long LastMessagePostedAt => last_message_posted_at;
    public ChatLogParam? Newest => messages.LastOrDefault();

    /// <summary>Room is made among the messages that were there, even for new ones that are older.</summary>
    public void AddMessage(params IEnumerable<ChatLogParam> batch)
    {
        ChatLogParam[] added = [.. batch.Where(message => !Has(message.id))];
        int surplus = messages.Count + added.Length - ChatWindow.MAX_CHAT_LOG_ITEM;
        messages = [.. messages.Skip(surplus).Concat(added).OrderBy(static message => (message.posted_at, message.id)).TakeLast(ChatWindow.MAX_CHAT_LOG_ITEM)];
        RefreshId();
    }

    public bool Has(long id) => messages.Exists(message => message.id == id);

    public void RefreshId()
    {
        top_message_id_server = messages.Find(static message => !message.IsSystemLine())?.id ?? top_message_id_server;
        last_message_id_server = messages.FindLast(static message => !message.IsSystemLine())?.id ?? last_message_id_server;
        if (Newest is not { } newest) return;
        is_dirty |= newest.id != last_message_id;
        (last_message_id, last_message_posted_at) = (newest.id, newest.posted_at);
    }

    public void Clear()
    {
        Reset();
        is_dirty = true;
    }

    public void Reset()
    {
        messages = [];
        top_message_id_server = last_message_id = last_message_posted_at = last_message_id_server = 0;
    }

    public void RemoveByIndex(int index)
    {
        if (index < 0 || index >= messages.Count) return;
        messages.RemoveAt(index);
        RefreshId();
    }

    public void Deserialize(JSON_ChatLog? json)
    {
        if (json is null) return;
        (messages, official_messages) = ([.. json.messages ?? []], [.. json.official_messages ?? []]);
        foreach (var line in messages.Where(static line => line.messageType is ChatLogParam.eChatMessageType.SYSTEM_GUILD or ChatLogParam.eChatMessageType.GUILDRAID_PARTY))
            line.message = ReadReport(line.message);
    }

    /// <summary>What the server tells of a guild, in the player's language. A unit's name takes the place of the tag that stands for it.</summary>
    internal static string ReadReport(string? sent)
    {
        string text = Telling.Read(sent);
        int start = text.IndexOf(UnitTag, StringComparison.Ordinal), end = start < 0 ? -1 : text.IndexOf('>', start);
        return end > 0 && GameManager.Instance.FindUnitParam(text[(start + 1)..end]) is { } unit ? text.Replace(text[start..(end + 1)], unit.name) : text;
    }
}
