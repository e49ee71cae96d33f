/*
 * Asks the server for one summon's chances and passes the answer to the current
 * GachaInfoRateWindow. The id travels in the value list of the button event: OnActivate makes sure
 * that there is a list, and Ask reads the id from it.
 */
namespace VIDA;

/// <summary>Fetches the chances of the summon whose button was pressed.</summary>
[NodeType("Gacha/RequestGachaRate", DefaultNodeColor)]
[Pin(PIN_IN_REQUEST, "指定の召喚提供割合取得", PinTypes.Input, PIN_IN_REQUEST)]
[Pin(PIN_OT_REQUEST_SUCCESS, "Success", PinTypes.Output, PIN_OT_REQUEST_SUCCESS)]
[Pin(PIN_OT_REQUEST_FAILED, "Failed", PinTypes.Output, PIN_OT_REQUEST_FAILED)]
public class FlowNode_ReqGachaRate : RequestNode<Json_GachaRateParam>
{
    public const int PIN_IN_REQUEST = 100, PIN_OT_REQUEST_SUCCESS = 110, PIN_OT_REQUEST_FAILED = 120;

    protected override (int Input, int Output) Way => (PIN_IN_REQUEST, PIN_OT_REQUEST_SUCCESS);

    public override void OnActivate(int pinID)
    {
        if (FlowNode_ButtonEvent.currentValue is SerializeValueList) base.OnActivate(pinID);
        else if (pinID == PIN_IN_REQUEST) Finish(PIN_OT_REQUEST_FAILED);
    }

    /// <summary>
    /// A missing list, a missing id and an empty id all give null, so a request is built only with
    /// an id.
    /// </summary>
    protected override WebAPI? Ask() =>
        (FlowNode_ButtonEvent.currentValue as SerializeValueList)?.GetString("select_gachaid") is { Length: > 0 } id ? new ReqGachaRate(id) : null;

    /// <summary>
    /// With no window registered the answer is dropped.
    /// </summary>
    protected override void Take(Json_GachaRateParam body) => GachaInfoRateWindow.instance?.DeserializeRateList(body);

    protected override void OnEmpty() => Leave(PIN_OT_REQUEST_FAILED)();

    protected override Action On(Network.EErrCode code) => code == Network.EErrCode.NoGacha ? OnFailed : Refuse;
}
