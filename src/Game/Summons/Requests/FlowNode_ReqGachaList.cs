/*
 * Asks the server for the summon list and stores it for the screens. Take puts the reply into the
 * hub, hands the options to GachaManager if there is one, and clears the last result. It sets
 * Outcome only where the flow has to leave by another pin than the usual one.
 */
namespace VIDA;

/// <summary>Fetches the summons on offer.</summary>
[NodeType("System/Gacha/ReqGachaList", DefaultNodeColor)]
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input, 0)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output, 1)]
[Pin(PIN_OUT_FAILURE, "Failure", PinTypes.Output, 2)]
[Pin(PIN_OUT_CHECK_PENDING, "ToCheckPending(引き直し召喚チェック)", PinTypes.Output, 3)]
public class FlowNode_ReqGachaList : RequestNode<Json_GachaList>
{
    public const int PIN_IN_REQUEST = 0, PIN_OUT_SUCCESS = 1, PIN_OUT_FAILURE = 2, PIN_OUT_CHECK_PENDING = 3;

    /// <summary>Also asks for the player's options.</summary>
    public bool IsSetGachaOption;

    protected override WebAPI Ask() => new ReqGacha(new() { is_option = IsSetGachaOption ? 1 : 0 }, ResponseCallback);

    protected override void Take(Json_GachaList body)
    {
        if (body.gachas is null)
        {
            Outcome = PIN_OUT_FAILURE;
            return;
        }
        Hub.Deserialize(body);
        GachaManager.GetInstanceIfInitialized()?.SetGachaOption(body.options);
        GachaResultData.Reset();
        // Only "1" counts as pending; the nodes that decide on a result or find none pending clear
        // it.
        if (FlowNode_Variable.Get(GachaResultData.PendingVariable) == "1") Outcome = PIN_OUT_CHECK_PENDING;
    }

    protected override void OnEmpty() => OnBroken();
    protected override void OnBroken() => Leave(PIN_OUT_FAILURE)();
}
