namespace VIDA;

/// <summary>Selects a unit of the player's for what follows, and with it a job and one of its slots.</summary>
[NodeType("System/Unit/SelectUnit", DefaultNodeColor)]
[Pin(PIN_IN_SELECT, "Select", PinTypes.Input)]
[Pin(PIN_OUT_SELECTED, "Selected", PinTypes.Output)]
[Pin(PIN_OUT_NOT_FOUND, "Unit Not Found", PinTypes.Output)]
public class FlowNode_SelectUnit : FlowNode
{
    public const int PIN_IN_SELECT = 0, PIN_OUT_SELECTED = 1, PIN_OUT_NOT_FOUND = 2;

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
        if (pinID != PIN_IN_SELECT) return;
        var player = GameManager.Instance.Player;
        var unit = UnitID != "" ? player.FindUnitDataByUnitID(UnitID) : player.FindUnitDataByUniqueID(UniqueID);
        var job = unit?.Jobs?.FirstOrDefault(job => job.JobID == JobID);
        if (unit != null || !KeepSelection)
        {
            GlobalVars.SelectedUnitUniqueID.Set(unit?.UniqueID ?? 0);
            if (SelectEquipSlot) GlobalVars.SelectedEquipmentSlot.Set(unit == null ? -1 : EquipSlot);
        }
        if (SelectJob && (job != null || !KeepSelection)) GlobalVars.SelectedJobUniqueID.Set(job?.UniqueID ?? 0);
        ActivateOutputLinks(unit != null ? PIN_OUT_SELECTED : PIN_OUT_NOT_FOUND);
    }
}
