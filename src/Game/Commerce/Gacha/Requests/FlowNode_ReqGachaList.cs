/*
 * Fetches the list of summons, gives it to the game and leaves by one of three pins: success,
 * failure, or the check for a pending summon. Offline it reports success without a request.
 */
namespace VIDA;

/// <summary>Fetches the summons on offer.</summary>
[NodeType("System/Gacha/ReqGachaList", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input, 0)]
[Pin(1, "Success", PinTypes.Output, 1)]
[Pin(2, "Failure", PinTypes.Output, 2)]
[Pin(3, "ToCheckPending(引き直し召喚チェック)", PinTypes.Output, 3)]
public class FlowNode_ReqGachaList : FlowNode_GachaRequest
{
    /// <summary>Also asks for the player's options.</summary>
    public bool IsSetGachaOption;

    public override void OnActivate(int pinID)
    {
        if (pinID != 0) return;
        if (Network.Mode == Network.EConnectMode.Offline) Success();
        else Send(new ReqGacha(new() { is_option = IsSetGachaOption ? 1 : 0 }, ResponseCallback));
    }

    public override void OnSuccess(WWWResult www)
    {
        if (IsRefused()) return;
        var body = ReadBody<Json_GachaList>(www);
        Network.RemoveAPI();
        // The request is already removed here, so a bad list ends on the failure pin and not in
        // OnFailed. An empty array is no failure by itself.
        if (body?.gachas is null || !Applies(() => Hub.Deserialize(body)))
        {
            Failure();
            return;
        }
        GachaManager.GetInstanceIfInitialized()?.SetGachaOption(body.options);
        GachaResultData.Reset();
        // A variable of "1" sends the graph to the pending check instead of the plain success.
        if (FlowNode_Variable.Get(GachaResultData.PendingVariable) == "1") ToCheckPending();
        else Success();
    }

    private void Success() => Finish(1);

    private void Failure() => Finish(2);

    private void ToCheckPending() => Finish(3);
}
