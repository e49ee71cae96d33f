namespace VIDA;

public class Json_ResAwardList
{
    public string[] awards;
}

public class Json_ResSelectAward
{
    public string selected_award;
}

public class ReqAwardList(Network.ResponseCallback response) : WebAPI("award", response);

public class ReqUpdateSelectAward(string iname, Network.ResponseCallback response)
    : WebAPI("award/select", response, ("selected_award", iname));

/// <summary>Asks which titles the player has, for a list or for the player's own record.</summary>
[NodeType("System/Award/ReqAwardList", DefaultNodeColor)]
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input, 0)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output, 10)]
[Pin(PIN_OUT_FAILURE, "Failure", PinTypes.Output, 11)]
public class FlowNode_ReqAwardList : RequestNode<Json_ResAwardList>
{
    public const int PIN_IN_REQUEST = 0, PIN_OUT_SUCCESS = 10, PIN_OUT_FAILURE = 11;

    public GameObject? Target;
    public MODE mMode;

    public enum MODE { SetAwardList, SetPlayerAward }

    protected override (int Input, int Output) Way => (PIN_IN_REQUEST, PIN_OUT_SUCCESS);

    protected override WebAPI Ask() => new ReqAwardList(ResponseCallback);

    protected override void OnEmpty() => Leave(PIN_OUT_FAILURE)();

    protected override void Take(Json_ResAwardList body)
    {
        if (mMode == MODE.SetPlayerAward) Player.SetHaveAward(body.awards);
        else if (Target.OrNull()?.Get<AwardList>() is { } list) list.SetOpenAwards(body.awards);
        else Outcome = PIN_OUT_FAILURE;
    }
}

/// <summary>Makes the picked title the player's.</summary>
[NodeType("System/Award/ReqUpdateSelectAward", DefaultNodeColor)]
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input, 0)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output, 10)]
[Pin(PIN_OUT_FAILURE, "Failure", PinTypes.Output, 11)]
public class FlowNode_ReqUpdateSelectAward : RequestNode<Json_ResSelectAward>
{
    public const int PIN_IN_REQUEST = 0, PIN_OUT_SUCCESS = 10, PIN_OUT_FAILURE = 11;

    protected override (int Input, int Output) Way => (PIN_IN_REQUEST, PIN_OUT_SUCCESS);

    protected override WebAPI? Ask()
    {
        string picked = FlowNode_Variable.Get(AwardList.Picked) ?? "";
        return picked == (Player.SelectedAward ?? "") ? Skip(PIN_OUT_SUCCESS) : new ReqUpdateSelectAward(picked, ResponseCallback);
    }

    protected override void Take(Json_ResSelectAward body) => Player.SelectedAward = body.selected_award ?? "";

    protected override Action On(Network.EErrCode code) => OnFailed;
}
