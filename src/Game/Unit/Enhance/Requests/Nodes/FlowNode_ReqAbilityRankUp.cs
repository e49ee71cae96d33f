/*
 * Moves the gathered rank-ups out of GlobalVars into mAsked before sending, so steps made while
 * the request runs collect in a fresh dictionary and a shortage takes back only those that were
 * asked.
 */
using static VIDA.Network;

namespace VIDA;

/// <summary>Tells the server of all ranks that abilities have gained since it last heard.</summary>
[NodeType("System/Unit/ReqAbilityRankUp", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input)]
[Pin(1, "Success", PinTypes.Output)]
public class FlowNode_ReqAbilityRankUp : GrowthNode
{
    private Dictionary<long, int> mAsked = [];

    protected override WebAPI? Ask()
    {
        if (GlobalVars.AbilitiesRankUp.Count == 0) return Skip(1);
        (mAsked, GlobalVars.AbilitiesRankUp) = (GlobalVars.AbilitiesRankUp, []);
        return new ReqAbilityRankUp(mAsked, ResponseCallback);
    }

    protected override Action On(EErrCode code) => code == EErrCode.AbilityMaterialShort ? TakeBack : OnRetry;

    private void TakeBack()
    {
        // An ability is listed once per step, so 2 steps give it twice; unknown ones drop out.
        Player.TakeBackRankUps(mAsked.SelectMany(static steps => Enumerable.Repeat(Unit?.GetAbilityData(steps.Key), steps.Value)).OfType<AbilityData>());
        GrowthAnswer.RefreshPurse();
        OnBack();
    }
}
