namespace VIDA;

/// <summary>Opens the page where the game can be rated.</summary>
[Pin(1, "Action", PinTypes.Input)]
public class ReviewAction : Screen
{
    public string url = "";

    public override void Activated(int pinID)
    {
        if (pinID == 1 && url != "") Success();
    }

    public void Success() => Browser.Open(url);
}

public class ReqGoogleReview(Network.ResponseCallback response) : WebAPI("serial/register/greview", response);

/// <summary>Tells the server, if the player agrees, that the game was rated, and takes the thanks for it. A game that no shop has asks nobody.</summary>
[NodeType("System/RegisterGreview", DefaultNodeColor)]
[Pin(PIN_IN_REGISTER, "Register Greview", PinTypes.Input)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output)]
[Pin(PIN_OUT_FAILED, "Failed", PinTypes.Output)]
public class FlowNode_RegisterGreview : RequestNode<Json_GoogleReview>
{
    public const int PIN_IN_REGISTER = 1, PIN_OUT_SUCCESS = 10, PIN_OUT_FAILED = 11;

    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_IN_REGISTER) return;
        if (IsOffline) Finish(PIN_OUT_SUCCESS);
        else if (Network.Hosting == Hosting.Operated) UIUtility.ConfirmBox(LocalizedText.Get("sys.CONFIRM_GOOGLE_REVIEW"), _ => Send(Ask, PIN_OUT_SUCCESS), null);
    }

    protected override WebAPI Ask() => new ReqGoogleReview(ResponseCallback);

    protected override void Take(Json_GoogleReview body) => Hub.Deserialize(body);

    protected override Action On(Network.EErrCode code) => code == Network.EErrCode.CountLimitForPlayer ? Leave(PIN_OUT_SUCCESS) : Refuse;
}
