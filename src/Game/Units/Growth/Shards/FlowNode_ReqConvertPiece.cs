using static VIDA.Network;

namespace VIDA;

/// <summary>Makes a unit's shards of those that belong to nobody. The count window leaves its choice with the pressed button.</summary>
[NodeType("System/Shop/ReqConvertPiece", DefaultNodeColor)]
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input), Pin(PIN_IN_SUCCESS, "Success", PinTypes.Output)]
public class FlowNode_ReqConvertPiece : RequestNode<FlowNode_ReqConvertPiece.Json_Response>
{
    public const int PIN_IN_REQUEST = 1, PIN_IN_SUCCESS = 100;

    protected override (int Input, int Output) Way => (PIN_IN_REQUEST, PIN_IN_SUCCESS);

    protected override WebAPI? Ask() => FlowNode_ButtonEvent.currentValue is SerializeValueList choice
        ? new ReqConvertPiece(choice.GetString("consume")!, choice.GetString("unit")!, choice.GetInt("piecenum"), ResponseCallback)
        : null;

    protected override void Take(Json_Response body)
    {
        Player.Deserialize(body.items);
        GrowthAnswer.RefreshBadges();
    }

    [Serializable]
    public class Json_Response
    {
        public Json_Item[] items;
    }
}
