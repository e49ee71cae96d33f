/*
 * Describes the chat calls to the server, one class for each, as a path with named arguments.
 * Reading calls take a starting id, a limit and an id to exclude, while sending calls take a
 * channel, a room token or neither, depending on who is to hear. The classes hold no logic beyond
 * replacing missing values; the nodes build them and handle the answers.
 */
using static VIDA.Network;

namespace VIDA;

/// <summary>
/// The flag is sent as 1 or null, not as 0.
/// </summary>
public class ReqChatMessage(long start_id, int channel, int limit, long exclude_id, bool isMultiPush, ResponseCallback response) : WebAPI(
    "chat/message", response, ("start_id", start_id), ("channel", channel), ("limit", limit), ("exclude_id", exclude_id), ("is_multi_push", isMultiPush ? 1 : null));

/// <summary>
/// An empty token is turned into null here, while the calls that send to a room turn null into an
/// empty text.
/// </summary>
public class ReqChatMessageRoom(long start_id, string? room_token, int limit, long exclude_id, bool isMultiPush, ResponseCallback response) : WebAPI(
    "chat/room/message", response, ("start_id", start_id), ("room_token", string.IsNullOrEmpty(room_token) ? null : room_token),
    ("limit", limit), ("exclude_id", exclude_id), ("is_multi_push", isMultiPush ? 1 : null));

/// <summary>
/// Needs no guild id, and has no flag for invitations, unlike the world and room calls.
/// </summary>
public class ReqChatMessageGuild(long start_id, int limit, long exclude_id, ResponseCallback response)
    : WebAPI("chat/guild/message", response, ("start_id", start_id), ("limit", limit), ("exclude_id", exclude_id));

public class ReqSendChatMessageWorld(int channel, string message, ResponseCallback response)
    : WebAPI("chat/send", response, ("channel", channel), ("message", message));

/// <summary>
/// Same arguments as an ordinary world message; only the path tells the server that it is an
/// invitation.
/// </summary>
public class ReqSendInviteChatMessageWorld(int channel, string message, ResponseCallback response)
    : WebAPI("chat/send/guild/invite", response, ("channel", channel), ("message", message));

/// <summary>
/// The client names the receivers in uids. FlowNode_SendChatMessage leaves the player out of them.
/// </summary>
public class ReqSendChatMessageRoom(string? room_token, string message, string[] uids, ResponseCallback response)
    : WebAPI("chat/room/send", response, ("room_token", room_token ?? ""), ("message", message), ("uids", uids));

public class ReqSendChatMessageGuild(string message, ResponseCallback response) : WebAPI("chat/guild/send", response, ("message", message));

public class ReqSendChatStampWorld(int channel, int stamp_id, ResponseCallback response)
    : WebAPI("chat/send/stamp", response, ("channel", channel), ("stamp_id", stamp_id));

/// <summary>
/// Takes its receivers from the client, as the room text does.
/// </summary>
public class ReqSendChatStampRoom(string? room_token, int stamp_id, string[] uids, ResponseCallback response)
    : WebAPI("chat/room/send/stamp", response, ("room_token", room_token ?? ""), ("stamp_id", stamp_id), ("uids", uids));

public class ReqSendChatStampGuild(int stamp_id, ResponseCallback response) : WebAPI("chat/guild/send/stamp", response, ("stamp_id", stamp_id));

/// <summary>
/// Asks about several channels in one call.
/// </summary>
public class ReqChatChannelList(IEnumerable<int> channel_ids, ResponseCallback response)
    : WebAPI("chat/channel", response, ("channel_ids", channel_ids));

/// <summary>
/// Takes no channel, so the choice is left to the server.
/// </summary>
public class ReqChatChannelAutoAssign(ResponseCallback response) : WebAPI("chat/channel/auto", response);

public class ReqChatChannelMaster(ResponseCallback response) : WebAPI("chat/channel/master", response);

/// <summary>
/// A missing target is sent as an empty text, as in the two calls that change the blacklist.
/// </summary>
public class ReqChatUserProfile(string? target_uid, ResponseCallback response) : WebAPI("chat/profile", response, ("target_uid", target_uid ?? ""));

/// <param name="offset">The page, from 1.</param>
public class ReqChatBlackList(int offset, int limit, ResponseCallback response)
    : WebAPI("chat/blacklist", response, ("offset", offset), ("limit", limit));

public class ReqAddChatBlackList(string? target_uid, ResponseCallback response) : WebAPI("chat/blacklist/add", response, ("target_uid", target_uid ?? ""));

public class ReqRemoveChatBlackList(string? target_uid, ResponseCallback response) : WebAPI("chat/blacklist/remove", response, ("target_uid", target_uid ?? ""));

/// <summary>
/// 1 means that the text or stamp was accepted. FlowNode_SendChatMessage takes any other value as a
/// failure, even though the call itself went through.
/// </summary>
public class JSON_ChatSendRes
{
    public byte is_success;
}

/// <summary>
/// Answers both adding and removing; FlowNode_ChangeBlackList requires a 1.
/// </summary>
public class JSON_ChatBlackListRes
{
    public byte is_success;
}
