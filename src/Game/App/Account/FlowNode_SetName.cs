/*
 * Checks a typed name on the device, then asks the server to set it. A name that fails the local
 * check shows a message and leaves through the rename output without a request. An accepted one
 * brings back player data, which is loaded into GameManager before the node reports success.
 * Offline, the node succeeds at once and checks nothing.
 */
namespace VIDA;

/// <summary>Gives the player the name that was typed.</summary>
[NodeType("System/Login/SetName", DefaultNodeColor)]
[Pin(100, "Start", PinTypes.Input, 0)]
[Pin(1, "Success", PinTypes.Output, 10)]
[Pin(2, "Failure", PinTypes.Output, 11)]
[Pin(3, "Rename", PinTypes.Output, 12)]
public class FlowNode_SetName : FlowNode_Network
{
    private const int Shortest = 4, Longest = 12;

    public void Success() => Finish(1);

    public void Failure() => Finish(2);

    public override void OnActivate(int pinID)
    {
        if (pinID != 100) return;
        if (Network.Mode != Network.EConnectMode.Online)
        {
            Success();
            return;
        }
        // An empty entry falls back to the current name, which still has to pass the check below.
        if (string.IsNullOrEmpty(GlobalVars.EditPlayerName)) GlobalVars.EditPlayerName = GameManager.Instance.Player.Name;
        string name = GlobalVars.EditPlayerName ?? "";
        if (Complaint(name) is { } key)
        {
            UIUtility.SystemMessage(LocalizedText.Get(key), null);
            Finish(3);
            return;
        }
        ExecRequest(new ReqSetName(name, ResponseCallback));
        Enabled = true;
    }

    public override void OnSuccess(WWWResult www)
    {
        if (Network.IsError)
        {
            // A name that is taken or not allowed would be refused again, so only other errors are
            // retried.
            if (Network.ErrCode is Network.EErrCode.DuplicateName or Network.EErrCode.IllegalName) OnBack();
            else OnRetry();
            return;
        }
        if (ReadBody<Json_PlayerDataAll>(www) is not { } changed)
        {
            OnRetry();
            return;
        }
        var hub = GameManager.Instance;
        try
        {
            hub.Deserialize(changed.player);
            hub.Deserialize(changed.units);
            hub.Deserialize(changed.items);
            hub.Deserialize(changed.mails);
            GameParameter.UpdateValuesOfType(ParameterTypes.GLOBAL_PLAYER_NAME);
            Network.RemoveAPI();
        }
        catch (Exception e)
        {
            // The answer did arrive, so the request is removed here too, and the node ends through
            // Failure instead of retrying.
            DebugUtility.LogException(e);
            Network.RemoveAPI();
            Failure();
            return;
        }
        Success();
    }

    /// <summary>
    /// Gives the text key of the objection, or null for an acceptable name. Lengths count UTF-16
    /// units and both limits are allowed: 3 and 13 are turned down, 4 and 12 go on to isLegal.
    /// </summary>
    private static string? Complaint(string name) =>
        name.Length == 0 ? "sys.RENAME_PLAYER_NAME"
        : name.Length is < Shortest or > Longest ? "sys.PLAYER_NAME_INCORRECT_LENGTH"
        : MyMsgInput.isLegal(name) ? null
        : "sys.RENAME_PLAYER_NAME";
}
