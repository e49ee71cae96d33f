/*
 * Asks by the job's unique ID, and once the answer is applied picks the output from
 * GlobalVars.JobRankUpType, which has to be set by then.
 */
using static VIDA.Network;

namespace VIDA;

/// <summary>Brings the selected job to its next rank, and tells what that meant for the unit.</summary>
[NodeType("System/Unit/JobRankup", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input)]
[Pin(1, "Success", PinTypes.Output)]
[Pin(PIN_OUT_UNLOCK, "Unlock", PinTypes.Output)]
[Pin(PIN_OUT_CLASS_CHANGE, "ClassChange", PinTypes.Output)]
public class FlowNode_JobRankup : GrowthNode
{
    public const int PIN_OUT_UNLOCK = 2, PIN_OUT_CLASS_CHANGE = 3;

    public override void OnActivate(int pinID)
    {
        // Done before the base class handles the pin, so the flag follows the return items known
        // when asking, not the answer.
        if (pinID == 0 && GlobalVars.ReturnItems is { Count: > 0 }) FlowNode_Variable.Set("RETURN_ITEMS", "1");
        base.OnActivate(pinID);
    }

    protected override WebAPI Ask() => new ReqJobRankup(GlobalVars.SelectedJobUniqueID, ResponseCallback);

    protected override void Take(Json_PlayerDataAll body)
    {
        base.Take(body);
        // Unit is looked up anew on each use, so this reaches the unit that the player's data
        // holds after the answer.
        Unit?.SetJobIndex(GlobalVars.SelectedUnitJobIndex);
        Outcome = GlobalVars.JobRankUpType.Get() switch
        {
            GlobalVars.JobRankUpTypes.Unlock => PIN_OUT_UNLOCK,
            GlobalVars.JobRankUpTypes.ClassChange => PIN_OUT_CLASS_CHANGE,
            _ => Outcome,
        };
    }

    protected override Action On(EErrCode code) => code == EErrCode.NoJobLvUpEquip ? OnFailed : Refuse;
}
