/*
 * Builds the awakening request from the material shares that UnitKakuseiWindow works out, and
 * reports the limit break only after GrowthNode has applied the answer.
 */
namespace VIDA;

/// <summary>Awakens the selected unit by one level.</summary>
[NodeType("System/Unit/AddPlus", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input)]
[Pin(1, "Success", PinTypes.Output)]
public class FlowNode_AddPlus : GrowthNode
{
    protected override WebAPI? Ask()
    {
        if (Unit is not { } unit) return null;
        var (own, element, common) = UnitKakuseiWindow.Shares(unit);
        // The level sent is one above the present one: a unit at AwakeLv 2 asks for 3.
        return new ReqUnitAwake(unit.UniqueID, unit.AwakeLv + 1, own, element, common, ResponseCallback);
    }

    protected override void Take(Json_PlayerDataAll body)
    {
        base.Take(body);
        Player.OnLimitBreak(Unit!.UnitID!);
    }

    protected override Action On(Network.EErrCode code) => code == Network.EErrCode.PlusMaterialShot ? OnFailed : Refuse;
}
