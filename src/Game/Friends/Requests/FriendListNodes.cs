using static VIDA.Network;

namespace VIDA;

[NodeType("Network/FriendList")]
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input)]
[Pin(PIN_IN_REQUEST_WITH_ASKERS, "Request(フレンド申請も含む)", PinTypes.Input)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output)]
public class FlowNode_FriendList : RequestNode<Json_FriendList>
{
    public const int PIN_IN_REQUEST = 0, PIN_IN_REQUEST_WITH_ASKERS = 2, PIN_OUT_SUCCESS = 1;

    public bool IsFollower;

    public override void OnActivate(int pinID)
    {
        if (pinID is not (PIN_IN_REQUEST or PIN_IN_REQUEST_WITH_ASKERS)) return;
        IsFollower = pinID == PIN_IN_REQUEST_WITH_ASKERS;
        Send(Ask, PIN_OUT_SUCCESS);
    }

    protected override WebAPI Ask() => new ReqFriendList(IsFollower, ResponseCallback);

    protected override void Take(Json_FriendList body)
    {
        Player.Deserialize(body.friends ?? [], FriendStates.Friend);
        if (IsFollower)
        {
            Player.FollowerNum = body.follower_count;
            this.InChildren<InnWindow>()?.Refresh();
        }
        Player.FirstFriendCount = body.first_count;
        Player.UpdateFriendCount();
    }

    protected override Action On(EErrCode code) => OnFailed;
}

[NodeType("Network/ReqFriendFollower")]
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output)]
public class FlowNode_ReqFriendFollower : RequestNode<Json_PlayerDataAll>
{
    public const int PIN_IN_REQUEST = 0, PIN_OUT_SUCCESS = 1;

    protected override WebAPI Ask() => new ReqFriendFollower(ResponseCallback);

    protected override void Take(Json_PlayerDataAll body) => Player.Deserialize(body.friends ?? [], FriendStates.Follwer);

    protected override Action On(EErrCode code) => OnFailed;
}

/// <summary>
/// Looks for the player whose code or name was typed, and leaves them in <see cref="GlobalVars.FoundFriend"/>. A name may fit several, of whom the
/// first is taken until the player chooses another.
/// </summary>
[NodeType("System/Friend/FindFriend")]
[Pin(ByCode, "Request", PinTypes.Input)]
[Pin(ByName, "Request(Name)", PinTypes.Input)]
[Pin(Found, "Success", PinTypes.Output)]
[Pin(NotFound, "みつからなかった", PinTypes.Output)]
public class FlowNode_FindFriend : RequestNode<Json_PlayerDataAll>
{
    public const int ByCode = 0, ByName = 1, Found = 10, NotFound = 200;

    public InputField? InputFieldFriendID;

    public override void OnActivate(int pinID)
    {
        if (pinID is not (ByCode or ByName) || Enabled) return;
        if (IsOffline) Finish(NotFound);
        else if (InputFieldFriendID.OrNull()?.Text is { Length: > 0 } text)
        {
            GlobalVars.SelectedFriendID = ""; // so that what follows acts on whoever is found
            Send(() => pinID == ByCode ? new ReqFriendFind(text, ResponseCallback) : new ReqFriendFindByUsername(text, ResponseCallback), Found);
        }
    }

    protected override void Take(Json_PlayerDataAll body)
    {
        if (body.friends is not [_, ..])
        {
            Outcome = NotFound;
            return;
        }
        GlobalVars.FoundFriends = [.. MasterRows.Each(body.friends, static (FriendData found, Json_Friend row) => found.Deserialize(row))];
        GlobalVars.FoundFriend = GlobalVars.FoundFriends[0];
    }

    protected override Action On(EErrCode code) => code == EErrCode.FindNoFriend ? Leave(NotFound) : Refuse;
}

/// <summary>Tells whether the player has to choose among those who were found.</summary>
[NodeType("System/Friend/FoundFriends")]
[Pin(PIN_IN_LOOK, "Look", PinTypes.Input)]
[Pin(PIN_OUT_ONE, "One", PinTypes.Output)]
[Pin(PIN_OUT_SEVERAL, "Several", PinTypes.Output)]
public class FlowNode_FoundFriends : FlowNode
{
    public const int PIN_IN_LOOK = 0, PIN_OUT_ONE = 1, PIN_OUT_SEVERAL = 2;

    public override void OnActivate(int pinID) => ActivateOutputLinks(GlobalVars.FoundFriends.Count > 1 ? PIN_OUT_SEVERAL : PIN_OUT_ONE);
}

[NodeType("Event/OnFriendSelect")]
[Pin(PIN_OUT_SELECTED, "Selected", PinTypes.Output)]
public class FlowNode_OnFriendSelect : FlowNodePersistent
{
    public const int PIN_OUT_SELECTED = 1;

    public override void OnActivate(int pinID)
    {
    }

    public void Selected() => ActivateOutputLinks(PIN_OUT_SELECTED);
}
