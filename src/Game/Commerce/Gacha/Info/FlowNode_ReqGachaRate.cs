/*
 * Reads the summon's id from the values of the last button event, asks the server for its chances
 * and passes the answer to GachaInfoRateWindow. It leaves by the failure pin if there are no
 * values or no body.
 */
namespace VIDA;

/// <summary>Fetches the chances of the summon whose button was pressed.</summary>
[NodeType("Gacha/RequestGachaRate", DefaultNodeColor)]
[Pin(PIN_IN_REQUEST, "指定の召喚提供割合取得", PinTypes.Input, PIN_IN_REQUEST)]
[Pin(PIN_OT_REQUEST_SUCCESS, "Success", PinTypes.Output, PIN_OT_REQUEST_SUCCESS)]
[Pin(PIN_OT_REQUEST_FAILED, "Failed", PinTypes.Output, PIN_OT_REQUEST_FAILED)]
public class FlowNode_ReqGachaRate : FlowNode_GachaRequest
{
    public const int PIN_IN_REQUEST = 100, PIN_OT_REQUEST_SUCCESS = 110, PIN_OT_REQUEST_FAILED = 120;

    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_IN_REQUEST) return;
        if (FlowNode_ButtonEvent.currentValue is not SerializeValueList values) Finish(PIN_OT_REQUEST_FAILED);
        else if (values.GetString("select_gachaid") is { Length: > 0 } id) Send(new ReqGachaRate(id, ResponseCallback));
    }

    public override void OnSuccess(WWWResult www)
    {
        // Naming OnFailedPinIndex makes IsRefused call OnFailed for an unknown summon instead of
        // offering a retry.
        if (IsRefused((Network.EErrCode.NoGacha, OnFailedPinIndex))) return;
        var body = ReadBody<Json_GachaRateParam>(www);
        Network.RemoveAPI();
        // Success depends on the body alone: without an open window the list is dropped and the
        // success pin still fires.
        if (body is not null) GachaInfoRateWindow.instance?.DeserializeRateList(body);
        Finish(body is null ? PIN_OT_REQUEST_FAILED : PIN_OT_REQUEST_SUCCESS);
    }
}
