/*
 * Fetches the player's friends, fetches those who applied for friendship, and searches for a
 * player by code or name. Each requesting node checks its pin in OnActivate and sends a request,
 * and OnSuccess stores the answer and leaves by an output pin. The lists go into Player, while a
 * found player goes into GlobalVars.FoundFriend for the friendship nodes to act on.
 * FlowNode_OnFriendSelect sends nothing and only starts a flow when told of a selection.
 */
using static VIDA.Network;

namespace VIDA;

[NodeType("Network/FriendList")]
[Pin(0, "Request", PinTypes.Input)]
[Pin(2, "Request(フレンド申請も含む)", PinTypes.Input)]
[Pin(1, "Success", PinTypes.Output)]
public class FlowNode_FriendList : FlowNode_SocialRequest
{
    public bool IsFollower;

    public override void OnActivate(int pinID)
    {
        if (pinID is not (0 or 2)) return;
        // Pin 2 wants applicants counted as well: the request then carries is_follower, and Take
        // also reads follower_count.
        IsFollower = pinID == 2;
        if (Enabled) return;
        if (IsOffline) Finish(1);
        else Send(new ReqFriendList(IsFollower, ResponseCallback));
    }

    public override void OnSuccess(WWWResult www)
    {
        if (ReadBody<Json_FriendList>(www) is { } body) TakeOrFail(() => Take(body), 1);
        else OnFailed();
    }

    private void Take(Json_FriendList body)
    {
        Player.Deserialize(body.friends ?? [], FriendStates.Friend);
        if (IsFollower)
        {
            // An answer to pin 0 leaves FollowerNum alone, since a follower_count still at its
            // default 0 would otherwise overwrite it.
            Player.FollowerNum = body.follower_count;
            this.InChildren<InnWindow>()?.Refresh();
        }
        Player.FirstFriendCount = body.first_count;
        Player.UpdateFriendCount();
    }
}

[NodeType("Network/ReqFriendFollower")]
[Pin(0, "Request", PinTypes.Input)]
[Pin(1, "Success", PinTypes.Output)]
public class FlowNode_ReqFriendFollower : FlowNode_SocialRequest
{
    public override void OnActivate(int pinID)
    {
        if (pinID != 0 || Enabled) return;
        if (IsOffline) Finish(1);
        else Send(new ReqFriendFollower(ResponseCallback));
    }

    public override void OnSuccess(WWWResult www)
    {
        // The friends field holds applicants in this answer, so they are stored under Follwer and
        // not Friend.
        if (ReadBody<Json_PlayerDataAll>(www) is { } body) TakeOrFail(() => Player.Deserialize(body.friends ?? [], FriendStates.Follwer), 1);
        else OnFailed();
    }
}

/// <summary>Looks for the player whose code or name was typed, and leaves them in <see cref="GlobalVars.FoundFriend"/>.</summary>
[NodeType("System/Friend/FindFriend")]
[Pin(ByCode, "Request", PinTypes.Input)]
[Pin(ByName, "Request(Name)", PinTypes.Input)]
[Pin(Found, "Success", PinTypes.Output)]
[Pin(NotFound, "みつからなかった", PinTypes.Output)]
public class FlowNode_FindFriend : FlowNode_SocialRequest
{
    public const int ByCode = 0, ByName = 1, Found = 10, NotFound = 200;

    public InputField? InputFieldFriendID;

    public override void OnActivate(int pinID)
    {
        if (pinID is not (ByCode or ByName) || Enabled) return;
        // Offline counts as nobody found. With no text typed, neither branch runs and no pin
        // fires.
        if (IsOffline) Finish(NotFound);
        else if (InputFieldFriendID.OrNull()?.Text is { Length: > 0 } text)
        {
            GlobalVars.SelectedFriendID = ""; // so that what follows acts on whoever is found
            Send(pinID == ByCode ? new ReqFriendFind(text, ResponseCallback) : new ReqFriendFindByUsername(text, ResponseCallback));
        }
    }

    public override void OnSuccess(WWWResult www)
    {
        // Tested ahead of BodyOrRetry, so that finding nobody leaves by pin 200 and is not handled
        // like the other errors.
        if (IsError && ErrCode == EErrCode.FindNoFriend)
        {
            Drop();
            Finish(NotFound);
            return;
        }
        if (BodyOrRetry<Json_PlayerDataAll>(www, EErrCode.FindIsMine, EErrCode.StringTooShort) is not { } body) return;
        RemoveAPI();
        // The pattern fails on null as well as on an empty list; if several players match, the
        // first is taken.
        if (body.friends is not [var first, ..])
        {
            Finish(NotFound);
            return;
        }
        var found = new FriendData();
        found.Deserialize(first);
        // FlowNode_Friendship.Target falls back to this player, because OnActivate emptied
        // SelectedFriendID.
        GlobalVars.FoundFriend = found;
        Finish(Found);
    }
}

[NodeType("Event/OnFriendSelect")]
[Pin(1, "Selected", PinTypes.Output)]
public class FlowNode_OnFriendSelect : FlowNodePersistent
{
    /// <summary>
    /// Input pins do nothing here; the flow starts when Selected is called.
    /// </summary>
    public override void OnActivate(int pinID)
    {
    }

    public void Selected() => ActivateOutputLinks(1);
}
