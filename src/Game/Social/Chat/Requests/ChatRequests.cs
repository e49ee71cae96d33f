/*
 * Builds the chat's web requests: reading and sending messages and stamps for world, room and
 * guild, choosing channels, looking at profiles and keeping the blacklist. Each class names a path
 * and passes its parameters as written JSON members to SocialRequest, which drops null or empty
 * ones and joins the rest. Free text goes through Text or Texts, which escape it; numbers go
 * through KeyValueToString directly. Two small answer types follow at the end.
 */
using static VIDA.Network;

namespace VIDA;

/// <summary>
/// "is_multi_push" is sent as 1 or not at all: when false the member is null, and SocialRequest
/// leaves it out.
/// </summary>
public class ReqChatMessage(long start_id, int channel, int limit, long exclude_id, bool isMultiPush, ResponseCallback response) : SocialRequest(
    "chat/message", response, KeyValueToString("start_id", start_id), KeyValueToString("channel", channel), KeyValueToString("limit", limit),
    KeyValueToString("exclude_id", exclude_id), isMultiPush ? KeyValueToString("is_multi_push", 1) : null);

/// <summary>
/// An empty room token is left out too, by the check made here; Text alone would turn null into an
/// empty string and still write the member.
/// </summary>
public class ReqChatMessageRoom(long start_id, string? room_token, int limit, long exclude_id, bool isMultiPush, ResponseCallback response) : SocialRequest(
    "chat/room/message", response, KeyValueToString("start_id", start_id), string.IsNullOrEmpty(room_token) ? null : Text("room_token", room_token),
    KeyValueToString("limit", limit), KeyValueToString("exclude_id", exclude_id), isMultiPush ? KeyValueToString("is_multi_push", 1) : null);

/// <summary>
/// Needs neither channel nor room, as the path alone selects the guild chat.
/// </summary>
public class ReqChatMessageGuild(long start_id, int limit, long exclude_id, ResponseCallback response)
    : SocialRequest("chat/guild/message", response, KeyValueToString("start_id", start_id), KeyValueToString("limit", limit), KeyValueToString("exclude_id", exclude_id));

public class ReqSendChatMessageWorld(int channel, string message, ResponseCallback response)
    : SocialRequest("chat/send", response, KeyValueToString("channel", channel), Text("message", message));

/// <summary>
/// Has the same members as ReqSendChatMessageWorld; only the path makes it a guild invitation.
/// </summary>
public class ReqSendInviteChatMessageWorld(int channel, string message, ResponseCallback response)
    : SocialRequest("chat/send/guild/invite", response, KeyValueToString("channel", channel), Text("message", message));

/// <summary>
/// Unlike in ReqChatMessageRoom, the token is passed on even when null, as an empty string. Without
/// any uids the list is still written, as "uids":[].
/// </summary>
public class ReqSendChatMessageRoom(string? room_token, string message, string[] uids, ResponseCallback response)
    : SocialRequest("chat/room/send", response, Text("room_token", room_token), Text("message", message), Texts("uids", uids));

public class ReqSendChatMessageGuild(string message, ResponseCallback response) : SocialRequest("chat/guild/send", response, Text("message", message));

public class ReqSendChatStampWorld(int channel, int stamp_id, ResponseCallback response)
    : SocialRequest("chat/send/stamp", response, KeyValueToString("channel", channel), KeyValueToString("stamp_id", stamp_id));

/// <summary>
/// Takes the same token and uids as a room message, with the stamp's number in place of the text.
/// </summary>
public class ReqSendChatStampRoom(string? room_token, int stamp_id, string[] uids, ResponseCallback response)
    : SocialRequest("chat/room/send/stamp", response, Text("room_token", room_token), KeyValueToString("stamp_id", stamp_id), Texts("uids", uids));

public class ReqSendChatStampGuild(int stamp_id, ResponseCallback response) : SocialRequest("chat/guild/send/stamp", response, KeyValueToString("stamp_id", stamp_id));

/// <summary>
/// The ids are widened to long to suit JsonText.Array; their order is kept and duplicates are not
/// removed.
/// </summary>
public class ReqChatChannelList(IEnumerable<int> channel_ids, ResponseCallback response)
    : SocialRequest("chat/channel", response, JsonText.Array("channel_ids", channel_ids.Select(static id => (long)id)));

/// <summary>
/// Sends no members of its own, so GetRequestString gets an empty string.
/// </summary>
public class ReqChatChannelAutoAssign(ResponseCallback response) : SocialRequest("chat/channel/auto", response);

public class ReqChatChannelMaster(ResponseCallback response) : SocialRequest("chat/channel/master", response);

/// <summary>
/// A null uid is passed on as an empty string, not refused here.
/// </summary>
public class ReqChatUserProfile(string? target_uid, ResponseCallback response) : SocialRequest("chat/profile", response, Text("target_uid", target_uid));

/// <param name="offset">The page, from 1.</param>
public class ReqChatBlackList(int offset, int limit, ResponseCallback response)
    : SocialRequest("chat/blacklist", response, KeyValueToString("offset", offset), KeyValueToString("limit", limit));

public class ReqAddChatBlackList(string? target_uid, ResponseCallback response) : SocialRequest("chat/blacklist/add", response, Text("target_uid", target_uid));

/// <summary>
/// Takes the same member as ReqAddChatBlackList, so the path alone tells adding from removing.
/// </summary>
public class ReqRemoveChatBlackList(string? target_uid, ResponseCallback response) : SocialRequest("chat/blacklist/remove", response, Text("target_uid", target_uid));

public class JSON_ChatSendRes
{
    public byte is_success;
}

/// <summary>
/// Has the same flag as JSON_ChatSendRes but is a type of its own, so a change to one does not
/// reach the other.
/// </summary>
public class JSON_ChatBlackListRes
{
    public byte is_success;
}
