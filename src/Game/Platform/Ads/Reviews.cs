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

public class ReqGoogleReview : WebAPI
{
    public ReqGoogleReview(Network.ResponseCallback response) => (name, body, callback) = ("serial/register/greview", GetRequestString(null), response);
}

/// <summary>Tells the server, if the player agrees, that the game was rated, and takes the thanks for it.</summary>
[NodeType("System/RegisterGreview", DefaultNodeColor)]
[Pin(1, "Register Greview", PinTypes.Input)]
[Pin(10, "Success", PinTypes.Output)]
[Pin(11, "Failed", PinTypes.Output)]
public class FlowNode_RegisterGreview : FlowNode_Network
{
    public override void OnActivate(int pinID)
    {
        if (pinID != 1) return;
        if (Network.Mode == Network.EConnectMode.Offline) Finish(10);
        else UIUtility.ConfirmBox(LocalizedText.Get("sys.CONFIRM_GOOGLE_REVIEW"), _ => Send(), null);
    }

    public override void OnSuccess(WWWResult www)
    {
        if (Network.IsError && Network.ErrCode != Network.EErrCode.CountLimitForPlayer)
        {
            OnBack();
            return;
        }
        var thanks = ReadBody<Json_GoogleReview>(www);
        Network.RemoveAPI();
        Network.ResetError();
        try
        {
            if (thanks is not null) GameManager.Instance.Deserialize(thanks);
        }
        catch (Exception e)
        {
            DebugUtility.LogException(e);
            Finish(11);
            return;
        }
        Finish(10);
    }

    private void Send()
    {
        ExecRequest(new ReqGoogleReview(ResponseCallback));
        Enabled = true;
    }
}
