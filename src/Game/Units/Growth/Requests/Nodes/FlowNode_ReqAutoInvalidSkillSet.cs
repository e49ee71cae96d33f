namespace VIDA;

/// <summary>Saves what the player has switched in an <see cref="AutoInvalidSkillEditWindow"/>.</summary>
[NodeType("Ability/Req/AutoInvalidSkillSet")]
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output)]
[PackedAnswer<ReqInvalidSkillSet.Response>]
public partial class FlowNode_ReqAutoInvalidSkillSet : RequestNode<ReqInvalidSkillSet.Response>
{
    public const int PIN_IN_REQUEST = 1, PIN_OUT_SUCCESS = 101;

    // Of the switch that is being answered.
    private EInvalidSkillApplyType mApplyType;

    protected override (int Input, int Output) Way => (PIN_IN_REQUEST, PIN_OUT_SUCCESS);

    /// <summary>Asks at once, even while an earlier switch is being saved: a moment later the player may look at another unit.</summary>
    public override void OnActivate(int pinID)
    {
        Enabled = false;
        base.OnActivate(pinID);
    }

    protected override WebAPI? Ask()
    {
        if (AutoInvalidSkillEditWindow.Instance.OrNull() is not { } window) return null;
        var kind = AutoInvalidSkillEditWindow.SelectApplyType;
        var request = new ReqInvalidSkillSet(window.GetTargetUnitIid(), kind, window.GetInvalidSkillData()) { IsQuiet = true }.Packed();
        request.callback = www =>
        {
            mApplyType = kind;
            if (this && Network.IsRefused) Tell(OnBackPinIndex)(); // asked quietly, but by the player
            else ResponseCallback(www);
        };
        return request;
    }

    protected override void Take(ReqInvalidSkillSet.Response body)
    {
        if (Player.FindUnitDataByUniqueID(body.iid) is not { } unit) return;
        unit.InvalidSkill.Deserialize(body.invalid_skills, mApplyType);
        if (mApplyType != EInvalidSkillApplyType.COMMON) UnitOverWriteUtility.UpdateInvalidSkillOverWriteData(unit, mApplyType);
    }
}
