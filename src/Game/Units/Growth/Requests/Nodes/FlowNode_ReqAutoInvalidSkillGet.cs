/*
 * Request asks the server only until an answer has been taken, and from then on finishes at once
 * with success, while ForceRequest asks each time.
 */
namespace VIDA;

/// <summary>Fetches, once while the game runs, which skills the units leave alone when they fight by themselves.</summary>
[NodeType("Ability/Req/AutoInvalidSkillGet")]
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input)]
[Pin(PIN_IN_FORCE_REQUEST, "ForceRequest", PinTypes.Input)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output)]
[PackedAnswer<ReqInvalidSkillGet.Response>]
public partial class FlowNode_ReqAutoInvalidSkillGet : RequestNode<ReqInvalidSkillGet.Response>
{
    public const int PIN_IN_REQUEST = 1, PIN_IN_FORCE_REQUEST = 2, PIN_OUT_SUCCESS = 101;

    public override void OnActivate(int pinID)
    {
        if (pinID == PIN_IN_FORCE_REQUEST || (pinID == PIN_IN_REQUEST && !GlobalVars.IsInvalidSkillRequested)) Send(static () => new ReqInvalidSkillGet { IsQuiet = true }.Packed(), PIN_OUT_SUCCESS);
        else if (pinID == PIN_IN_REQUEST) Finish(PIN_OUT_SUCCESS);
    }

    protected override void Take(ReqInvalidSkillGet.Response body)
    {
        // A missing list counts as empty, and units that the player's data doesn't hold are passed
        // over.
        foreach (var choice in body.invalid_units ?? []) Player.FindUnitDataByUniqueID(choice.iid)?.InvalidSkill.Deserialize(choice.invalid_skills);
        // Set only once an answer has been taken, so after a request that never gets here the next
        // Request asks again.
        GlobalVars.IsInvalidSkillRequested = true;
    }
}
