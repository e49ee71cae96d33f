namespace VIDA;

/// <summary>Saves what the player has switched in an <see cref="AutoInvalidSkillEditWindow"/>.</summary>
[NodeType("Ability/Req/AutoInvalidSkillSet")]
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output)]
[PackedAnswer<ReqInvalidSkillSet.Response>]
public partial class FlowNode_ReqAutoInvalidSkillSet : RequestNode<ReqInvalidSkillSet.Response>
{
    public const int PIN_IN_REQUEST = 1, PIN_OUT_SUCCESS = 101;

    // Of what was asked. By the time the answer comes, the player may look at another kind of battle.
    private EInvalidSkillApplyType mApplyType;

    protected override (int Input, int Output) Way => (PIN_IN_REQUEST, PIN_OUT_SUCCESS);

    protected override WebAPI? Ask()
    {
        if (AutoInvalidSkillEditWindow.Instance.OrNull() is not { } window) return null;
        mApplyType = AutoInvalidSkillEditWindow.SelectApplyType;
        return new ReqInvalidSkillSet(window.GetTargetUnitIid(), mApplyType, window.GetInvalidSkillData(onlySelectedType: true)) { IsQuiet = true }.Packed();
    }

    protected override void Take(ReqInvalidSkillSet.Response body)
    {
        if (Player.FindUnitDataByUniqueID(body.iid) is not { } unit) return;
        unit.InvalidSkill.Deserialize(body.invalid_skills, mApplyType);
        if (mApplyType != EInvalidSkillApplyType.COMMON) UnitOverWriteUtility.UpdateInvalidSkillOverWriteData(unit, mApplyType);
    }
}
