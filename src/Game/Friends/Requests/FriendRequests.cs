using static VIDA.Network;

namespace VIDA;

public class ReqFriendList(bool is_follower, ResponseCallback response) : WebAPI("friend", response, ("is_follower", is_follower ? 1 : null));

public class ReqFriendFollower(ResponseCallback response) : WebAPI("friend/follower", response);

public class ReqFriendReq(string fuid, ResponseCallback response) : WebAPI("friend/req", response, ("fuid", fuid));

public class ReqFriendBlockApply(string[]? friends, string[]? blocks, ResponseCallback response)
    : WebAPI("friend/multi/req", response, ("friends", friends ?? []), ("blocks", blocks ?? []));

public class ReqFriendApprove(string fuid, ResponseCallback response) : WebAPI("friend/approve", response, ("fuid", fuid));

public class ReqFriendReject(string[] fuids, ResponseCallback response) : WebAPI("friend/reject", response, ("fuids", fuids));

public class ReqFriendRemove(string[] fuids, ResponseCallback response) : WebAPI("friend/remove", response, ("fuids", fuids));

public class ReqFriendFavoriteAdd(string fuid, ResponseCallback response) : WebAPI("friend/favorite/add", response, ("fuid", fuid));

public class ReqFriendFavoriteRemove(string fuid, ResponseCallback response) : WebAPI("friend/favorite/remove", response, ("fuid", fuid));

public class ReqFriendFind(string fuid, ResponseCallback response) : WebAPI("friend/find", response, ("fuid", fuid));

public class ReqFriendFindByUsername(string username, ResponseCallback response) : WebAPI("friend/search", response, ("name", username));

public class Json_FriendList
{
    public Json_Friend[]? friends;
    public int first_count;
    public int follower_count;
}

public class Json_FriendArray
{
    public Json_Friend[] friends = [];
}

public class Json_ApproveFriend
{
    public Json_PlayerData player;
    public Json_Friend[]? friends;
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
    public string[]? friends;
    public string[]? blocks;
}
