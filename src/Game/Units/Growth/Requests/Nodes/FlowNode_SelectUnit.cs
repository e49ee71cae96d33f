namespace VIDA;

/// <summary>Selects a unit of the player's for what follows, and with it a job and one of its slots.</summary>
[NodeType("System/Unit/SelectUnit", DefaultNodeColor)]
[Pin(0, "Select", PinTypes.Input)]
[Pin(1, "Selected", PinTypes.Output)]
[Pin(2, "Unit Not Found", PinTypes.Output)]
public class FlowNode_SelectUnit : FlowNode
{
    /// <summary>By its name, or else by its number.</summary>
    public string UnitID = "";
    public long UniqueID;

    /// <summary>Nothing changes when there is no such unit or job.</summary>
    public bool KeepSelection;
    public bool SelectJob, SelectEquipSlot;
    public string JobID = "";
    public int EquipSlot = -1;

    public override void OnActivate(int pinID)
    {
        if (pinID != 0) return;
        var player = GameManager.Instance.Player;
        var unit = UnitID != "" ? player.FindUnitDataByUnitID(UnitID) : player.FindUnitDataByUniqueID(UniqueID);
        var job = unit?.Jobs?.FirstOrDefault(job => job.JobID == JobID);
        if (unit != null || !KeepSelection)
        {
            GlobalVars.SelectedUnitUniqueID.Set(unit?.UniqueID ?? 0);
            if (SelectEquipSlot) GlobalVars.SelectedEquipmentSlot.Set(unit == null ? -1 : EquipSlot);
        }
        if (SelectJob && (job != null || !KeepSelection)) GlobalVars.SelectedJobUniqueID.Set(job?.UniqueID ?? 0);
        ActivateOutputLinks(unit != null ? 1 : 2);
    }
}
