/*
 * Reads which titles the player owns and changes the one in use. FlowNode_ReqAwardList passes the
 * titles either to an AwardList on Target or to the player's record, depending on mMode.
 * FlowNode_ReqUpdateSelectAward sends the title picked in that list, which reaches it through the
 * flow variable AwardList.Picked, and stores what the server answers.
 */
namespace VIDA;

public class Json_ResAwardList
{
    public string[] awards;
}

public class Json_ResSelectAward
{
    public string selected_award;
}

public class ReqAwardList : WebAPI
{
    public ReqAwardList(Network.ResponseCallback response) => (name, body, callback) = ("award", GetRequestString(null), response);
}

public class ReqUpdateSelectAward : WebAPI
{
    /// <summary>
    /// The name is escaped because it becomes part of the body's text. An empty name is sent too,
    /// when a player who has a title picks none.
    /// </summary>
    public ReqUpdateSelectAward(string iname, Network.ResponseCallback response) =>
        (name, body, callback) = ("award/select", GetRequestString(KeyValueToString("selected_award", EscapeString(iname))), response);
}

/// <summary>Asks which titles the player has, for a list or for the player's own record.</summary>
[NodeType("System/Award/ReqAwardList", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input, 0)]
[Pin(10, "Success", PinTypes.Output, 10)]
[Pin(11, "Failure", PinTypes.Output, 11)]
public class FlowNode_ReqAwardList : FlowNode_Network
{
    /// <summary>
    /// Needed for SetAwardList alone. SetPlayerAward works without it.
    /// </summary>
    public GameObject? Target;
    public MODE mMode;

    public enum MODE { SetAwardList, SetPlayerAward }

    public override void OnActivate(int pinID)
    {
        if (pinID != 0) return;
        ExecRequest(new ReqAwardList(ResponseCallback));
        Enabled = true;
    }

    public override void OnSuccess(WWWResult www)
    {
        if (Network.IsError)
        {
            OnRetry();
            return;
        }
        var body = ReadBody<Json_ResAwardList>(www);
        // From here on there is no retry, so the request is removed whichever pin follows.
        Network.RemoveAPI();
        var list = Target.OrNull()?.Get<AwardList>();
        // Besides a body, SetAwardList needs an AwardList on Target. If either is missing, pin 11
        // fires and nothing is stored.
        bool isTaken = body != null && (mMode == MODE.SetPlayerAward || list is not null);
        if (isTaken && mMode == MODE.SetPlayerAward) GameManager.Instance.Player.SetHaveAward(body!.awards);
        else if (isTaken) list!.SetOpenAwards(body!.awards);
        Finish(isTaken ? 10 : 11);
    }
}

/// <summary>Makes the picked title the player's.</summary>
[NodeType("System/Award/ReqUpdateSelectAward", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input, 0)]
[Pin(10, "Success", PinTypes.Output, 10)]
[Pin(11, "Failure", PinTypes.Output, 11)]
public class FlowNode_ReqUpdateSelectAward : FlowNode_Network
{
    public override void OnActivate(int pinID)
    {
        if (pinID != 0) return;
        string picked = FlowNode_Variable.Get(AwardList.Picked) ?? "";
        // Null and empty count as the same, so "no title" picked by a player without one is no
        // change. An unchanged pick succeeds without a request.
        if (picked == (GameManager.Instance.Player.SelectedAward ?? ""))
        {
            Finish(10);
            return;
        }
        ExecRequest(new ReqUpdateSelectAward(picked, ResponseCallback));
        Enabled = true;
    }

    public override void OnSuccess(WWWResult www)
    {
        // Unlike the list above, a missing body is not retried here but fails.
        if (ReadBody<Json_ResSelectAward>(www) is not { } body)
        {
            OnFailed();
            return;
        }
        Network.RemoveAPI();
        // Takes the title from the server's answer, not from what was picked. Null becomes empty.
        GameManager.Instance.Player.SelectedAward = body.selected_award ?? "";
        Finish(10);
    }
}
