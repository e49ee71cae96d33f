using static VIDA.Network;

namespace VIDA;

/// <summary>Tells the server of all ranks that abilities have gained since it last heard.</summary>
[NodeType("System/Unit/ReqAbilityRankUp", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input)]
[Pin(1, "Success", PinTypes.Output)]
public class FlowNode_ReqAbilityRankUp : GrowthNode
{
    protected override WebAPI? Ask()
    {
        var steps = GlobalVars.AbilitiesRankUp;
        if (steps.Count == 0) return Skip(1);
        GlobalVars.AbilitiesRankUp = [];
        return new ReqAbilityRankUp(steps, ResponseCallback);
    }

    protected override Action On(EErrCode code) => code == EErrCode.AbilityMaterialShort ? OnBack : OnRetry;
}
