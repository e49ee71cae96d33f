namespace VIDA;

/// <summary>Chooses the kind of battle for which the player says what a unit may do by itself: a given one, or that of the party at hand.</summary>
[NodeType("SetInvalidSkillApplyType")]
[Pin(PIN_IN_SET_APPLY_TYPE, "SetApplyType", PinTypes.Input)]
[Pin(PIN_IN_CHECK_PARTY_EDITOR, "CheckPartyEditor", PinTypes.Input)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output)]
public class FlowNode_SetInvalidSkillApplyType : FlowNode
{
    public const int PIN_IN_SET_APPLY_TYPE = 0, PIN_IN_CHECK_PARTY_EDITOR = 1, PIN_OUT_SUCCESS = 10;

    public EInvalidSkillApplyType InvalidSkillApplyType;

    private static EInvalidSkillApplyType OfParty => GlobalVars.OverWritePartyType.Get() switch
    {
        eOverWritePartyType.Arena or eOverWritePartyType.ArenaDef => EInvalidSkillApplyType.DUEL,
        eOverWritePartyType.GvGPreset or eOverWritePartyType.GvGTemp => EInvalidSkillApplyType.GvG,
        _ => EInvalidSkillApplyType.COMMON,
    };

    public override void OnActivate(int pinID)
    {
        AutoInvalidSkillEditWindow.SelectApplyType = pinID == PIN_IN_CHECK_PARTY_EDITOR ? OfParty : InvalidSkillApplyType;
        ActivateOutputLinks(PIN_OUT_SUCCESS);
    }
}
