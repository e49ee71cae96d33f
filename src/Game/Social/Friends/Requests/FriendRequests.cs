/*
 * Builds the requests to the server's friend endpoints and declares the JSON shapes of answers.
 * Each request class only hands its path, callback and fields to SocialRequest; the friend nodes
 * create the requests and read the answers in OnSuccess. Nullable arrays mark lists that may be
 * missing, which the nodes take as empty or as no change.
 */
using static VIDA.Network;

namespace VIDA;

/// <summary>
/// is_follower is passed as 1 or, when followers are not wanted, replaced by null; it is never
/// passed as 0.
/// </summary>
public class ReqFriendList(bool is_follower, ResponseCallback response) : SocialRequest("friend", response, is_follower ? KeyValueToString("is_follower", 1) : null);

public class ReqFriendFollower(ResponseCallback response) : SocialRequest("friend/follower", response);

public class ReqFriendReq(string fuid, ResponseCallback response) : SocialRequest("friend/req", response, Text("fuid", fuid));

/// <summary>
/// Both lists travel in one call, so a single answer reports on friend requests and blocks
/// together.
/// </summary>
public class ReqFriendBlockApply(string[]? friends, string[]? blocks, ResponseCallback response)
    : SocialRequest("friend/multi/req", response, Texts("friends", friends), Texts("blocks", blocks));

public class ReqFriendApprove(string fuid, ResponseCallback response) : SocialRequest("friend/approve", response, Text("fuid", fuid));

public class ReqFriendReject(string[] fuids, ResponseCallback response) : SocialRequest("friend/reject", response, Texts("fuids", fuids));

public class ReqFriendRemove(string[] fuids, ResponseCallback response) : SocialRequest("friend/remove", response, Texts("fuids", fuids));

public class ReqFriendFavoriteAdd(string fuid, ResponseCallback response) : SocialRequest("friend/favorite/add", response, Text("fuid", fuid));

public class ReqFriendFavoriteRemove(string fuid, ResponseCallback response) : SocialRequest("friend/favorite/remove", response, Text("fuid", fuid));

public class ReqFriendFind(string fuid, ResponseCallback response) : SocialRequest("friend/find", response, Text("fuid", fuid));

public class ReqFriendFindByUsername(string username, ResponseCallback response) : SocialRequest("friend/search", response, Text("name", username));

public class Json_FriendList
{
    public Json_Friend[]? friends;
    public int first_count;
    public int follower_count;
}

/// <summary>
/// friends starts as an empty array, so it is not null when the answer lacks the field.
/// </summary>
public class Json_FriendArray
{
    public Json_Friend[] friends = [];
}

public class Json_ApproveFriend
{
    public Json_PlayerData player;
    public Json_Friend[]? friends;
    /// <summary>
    /// Copied to Player.FirstFriendCount when an approval is taken over, ahead of the recount.
    /// </summary>
    public int first_count;
}

public class Json_RequestFriendResponse
{
    public Json_PlayerData player;

    /// <summary>Absent when everything was accepted.</summary>
    public Json_RequestFriendErrors? errors;
    public string[]? blocks;
}

public class Json_RequestFriendErrors
{
    /// <summary>
    /// A non-empty list here adds the message about refused friend requests; blocks does the same
    /// for refused blocks.
    /// </summary>
    public string[]? friends;
    public string[]? blocks;
}
