/*
 * Sends the requests that open a slot for, equip, level up or reset an inspiration skill, and
 * applies their answers. FlowNode_SetInspSkillTargetData must first put the targets into
 * GlobalVars, where the request nodes read them. A request node builds its call in Ask; when the
 * answer comes, Read runs the node's Apply and then refreshes the owners. Error codes go through
 * On, which can leave by a pin for the currency that ran short.
 */
using static VIDA.Network;
using static VIDA.Network.EErrCode;

namespace VIDA;

/// <summary>A request about an inspired skill. Its targets lie in <see cref="GlobalVars"/>.</summary>
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input, PIN_IN_REQUEST)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output, PIN_OUT_SUCCESS)]
public abstract class FlowNode_InspSkillRequest : RequestNode<object>
{
    /// <summary>The pins for too little of a currency follow the order of <see cref="InspSkillCostType"/>.</summary>
    public const int PIN_IN_REQUEST = 1, PIN_OUT_SUCCESS = 101, PIN_OUT_COST_SHORT = 201;

    /// <summary>
    /// Is read again when the answer is applied, so the target must stay set until then; without
    /// one this throws.
    /// </summary>
    protected static ArtifactData Target => GlobalVars.TargetInspSkillArtifact ?? throw new InvalidOperationException("Target artifact is not set.");
    protected static InspirationSkillData Skill => GlobalVars.TargetInspSkill ?? throw new InvalidOperationException("Target skill is not set.");

    /// <summary>What it is paid with, if anything.</summary>
    protected virtual InspSkillCostType? Currency => null;

    protected override (int Input, int Output) Way => (PIN_IN_REQUEST, PIN_OUT_SUCCESS);

    protected abstract void Apply(WWWResult www);

    /// <summary>
    /// Apply goes first, because the refresh must see the changed artifacts.
    /// </summary>
    protected override void Read(WWWResult www)
    {
        Apply(www);
        ArtifactAnswer.Refresh();
    }

    /// <summary>
    /// Adds the currency's enum value to 201, so a value of 1 leaves by pin 202. Other codes, and a
    /// shortage where Currency is null, are refused.
    /// </summary>
    protected override Action On(EErrCode code) => code == InspSkill_CostShort && Currency is { } currency ? Leave(PIN_OUT_COST_SHORT + (int)currency) : Refuse;

    /// <summary>Without a skill in the answer, the artifact has lost it.</summary>
    protected static void Keep(ReqInspSkillReset.Response body)
    {
        if (body.player != null) Hub.Deserialize(body.player);
        // Changes the player's own artifact, found by id, and not Target directly. An id the
        // player does not have counts as a broken answer.
        var artifact = Hub.Player.FindArtifactByUniqueID(Target.UniqueID) ?? throw new InvalidJSONException();
        if (body.inspiration_skill is { } skill) artifact.DeserializeInspSkill(skill);
        else artifact.RemoveInspSkill(Skill.UniqueID);
    }
}

[NodeType("System/ReqInspSkill/AddSlot", DefaultNodeColor)]
[Pin(PIN_OUT_COST_SHORT, "コスト不足(GOLD)", PinTypes.Output)]
[Pin(PIN_OUT_COST_SHORT + 1, "コスト不足(COIN)", PinTypes.Output)]
[Pin(PIN_OUT_COST_SHORT + 2, "コスト不足(COIN_P)", PinTypes.Output)]
public class FlowNode_ReqInspSkillAddSlot : FlowNode_InspSkillRequest
{
    /// <summary>
    /// The price depends on which slot opens next. Where no cost is found, Currency is null and a
    /// shortage is refused instead of taking a cost pin.
    /// </summary>
    protected override InspSkillCostType? Currency => Master.GetInspSkillOpenCost(Target.GetNextOpenInspSlot())?.Type;

    protected override WebAPI Ask() => new ReqInspSkillAddSlot(Target.UniqueID, ResponseCallback);

    protected override void Apply(WWWResult www)
    {
        var body = Body<ReqInspSkillAddSlot.Response>(www);
        Hub.Deserialize(body.player!);
        // Sends the one artifact in as a difference, so the player's others stay.
        Hub.Deserialize([body.artifact!], differenceUpdate: true);
    }
}

[NodeType("System/ReqInspSkill/Equip", DefaultNodeColor)]
public class FlowNode_ReqInspSkillEquip : FlowNode_InspSkillRequest
{
    /// <summary>
    /// Leaves Currency at null, so this node has no cost pins.
    /// </summary>
    protected override WebAPI Ask() => new ReqInspSkillEquip(Target.UniqueID, Skill.UniqueID, ResponseCallback);

    protected override void Apply(WWWResult www) => Hub.Deserialize([Body<ReqInspSkillEquip.Response>(www).artifact!], differenceUpdate: true);
}

[NodeType("System/ReqInspSkill/LvUp", DefaultNodeColor)]
[Pin(PIN_OUT_COST_SHORT, "コスト不足", PinTypes.Output)]
public class FlowNode_ReqInspSkillLvUp : FlowNode_InspSkillRequest
{
    /// <summary>
    /// Is fixed to gold, hence the single cost pin on this node.
    /// </summary>
    protected override InspSkillCostType? Currency => InspSkillCostType.GOLD;

    /// <summary>
    /// Needs at least one material and throws before a request is made if the list is null or
    /// empty.
    /// </summary>
    protected override WebAPI Ask() => GlobalVars.MixInspSkillArtifactList is [_, ..] materials
        ? new ReqInspSkillLvUp(Target.UniqueID, Skill.UniqueID, [.. materials.Select(static material => material.UniqueID)], ResponseCallback)
        : throw new InvalidOperationException("Target skill is not set.");

    protected override void Apply(WWWResult www)
    {
        var body = Body<ReqInspSkillLvUp.Response>(www);
        Keep(body);
        // Removes the materials that the answer names, not those in GlobalVars; without mix_iids
        // none are removed. The list of materials itself is not emptied here, which is what
        // ClearMixArtifact is for.
        foreach (long id in body.mix_iids ?? []) Hub.Player.RemoveArtifactByUniqueID(id);
    }
}

[NodeType("System/ReqInspSkill/Reset", DefaultNodeColor)]
[Pin(PIN_OUT_COST_SHORT, "コスト不足(GOLD)", PinTypes.Output)]
[Pin(PIN_OUT_COST_SHORT + 1, "コスト不足(COIN)", PinTypes.Output)]
[Pin(PIN_OUT_COST_SHORT + 2, "コスト不足(COIN_P)", PinTypes.Output)]
public class FlowNode_ReqInspSkillReset : FlowNode_InspSkillRequest
{
    /// <summary>
    /// Comes from the skill's own reset cost; with no such cost, a shortage is refused.
    /// </summary>
    protected override InspSkillCostType? Currency => Skill.InspSkillParam.GetResetCost()?.Type;

    protected override WebAPI Ask() => new ReqInspSkillReset(Target.UniqueID, Skill.UniqueID, ResponseCallback);

    protected override void Apply(WWWResult www) => Keep(Body<ReqInspSkillReset.Response>(www));
}

/// <summary>Takes a target for those requests from what is bound to an object, or forgets it.</summary>
[NodeType("System/ReqInspSkill/SetTargetData", DefaultNodeColor)]
[Pin(0, "Set", PinTypes.Input, 0)]
[Pin(10, "Done", PinTypes.Output, 10)]
public class FlowNode_SetInspSkillTargetData : FlowNode
{
    public SetType setType;
    public GameObject? target;

    public enum SetType { TargetArtifact, TargetInspirationSkill, MixArtifact, ClearTargetArtifact, ClearTargetInspirationSkill, ClearMixArtifact }

    /// <summary>
    /// Does not look at the pin, and fires Done even when nothing was bound.
    /// </summary>
    public override void OnActivate(int pinID)
    {
        switch (setType)
        {
            // With nothing bound, the earlier target stays; forgetting it takes
            // ClearTargetArtifact.
            case SetType.TargetArtifact: GlobalVars.TargetInspSkillArtifact = Bound<ArtifactData>() ?? GlobalVars.TargetInspSkillArtifact; break;
            case SetType.TargetInspirationSkill: GlobalVars.TargetInspSkill = Bound<InspirationSkillData>() ?? GlobalVars.TargetInspSkill; break;
            // Appends to the list, so setting twice without ClearMixArtifact in between keeps both
            // sets, repeats included.
            case SetType.MixArtifact: GlobalVars.MixInspSkillArtifactList.AddRange(Bound<List<ArtifactData>>() ?? []); break;
            case SetType.ClearTargetArtifact: GlobalVars.TargetInspSkillArtifact = null; break;
            case SetType.ClearTargetInspirationSkill: GlobalVars.TargetInspSkill = null; break;
            // Puts a new list in place, so whoever still holds the old one keeps its contents.
            case SetType.ClearMixArtifact: GlobalVars.MixInspSkillArtifactList = []; break;
        }
        ActivateOutputLinks(10);
    }

    /// <summary>
    /// Searches the target object if there is one, otherwise the node's own.
    /// </summary>
    private T? Bound<T>() where T : class => DataSource.FindDataOfClass<T>(target.OrNull() ?? GameObject, null);
}
