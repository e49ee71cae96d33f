namespace VIDA;

/// <summary>Saves the abilities in the slots of all jobs that the selected unit has learnt, one job after another.</summary>
[NodeType("System/Unit/SetAbility", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input)]
[Pin(1, "Success", PinTypes.Output)]
public partial class FlowNode_SetAbility : FlowNode
{
    private readonly Queue<JobData> mJobs = [];

    public override void OnActivate(int pinID)
    {
        if (pinID != 0 || GameManager.Instance.Player.FindUnitDataByUniqueID(GlobalVars.SelectedUnitUniqueID) is not { } unit) return;
        mJobs.Clear();
        // In a loadout a unit has only the one job.
        bool isLoadout = UnitOverWriteUtility.IsNeedOverWrite(GlobalVars.OverWritePartyType);
        foreach (var job in unit.Jobs ?? [])
        {
            if (job.IsActivated && (!isLoadout || job == unit.CurrentJob)) mJobs.Enqueue(job);
        }
        UpdateAbilities(unit);
    }

    private void UpdateAbilities(UnitData unit)
    {
        if (mJobs.TryDequeue(out var job)) OutfitRequest.SetAbilities(unit, job, [.. job.AbilitySlots], () => UpdateAbilities(unit));
        else if (this) ActivateOutputLinks(1);
    }
}
