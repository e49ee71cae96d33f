namespace VIDA;

/// <summary>Remembers the player's parties, so that a screen can take changes back.</summary>
[NodeType("UI/SaveParty", DefaultNodeColor)]
[Pin(1, "Save", PinTypes.Input, 1)]
[Pin(2, "Reset", PinTypes.Input, 2)]
[Pin(50, "SaveWithID", PinTypes.Input, 50)]
[Pin(51, "ResetWithID", PinTypes.Input, 51)]
[Pin(100, "Out", PinTypes.Output, 100)]
[Pin(200, "OutSaveWithID", PinTypes.Output, 200)]
[Pin(201, "OutResetWithID", PinTypes.Output, 201)]
public class FlowNode_SaveParty : FlowNode
{
    private readonly long[][] mSavedUnits = [.. Enumerable.Range(0, (int)PlayerPartyTypes.Max).Select(static _ => Array.Empty<long>())];
    private int mSavedPartyID;
    private ItemData?[] mSavedInventory = new ItemData?[5];

    private static PlayerData Player => GameManager.Instance.Player;

    public override void OnActivate(int pinID)
    {
        switch (pinID)
        {
            case 1:
                SaveUnits();
                ActivateOutputLinks(100);
                break;
            case 2:
                RestoreUnits();
                ActivateOutputLinks(100);
                FlowNode_OnPartyChange.Invoke();
                break;
            case 50:
                SaveUnits();
                (mSavedPartyID, mSavedInventory) = (GlobalVars.SelectedPartyIndex, Player.Inventory);
                ActivateOutputLinks(200);
                break;
            case 51:
                RestoreUnits();
                GlobalVars.SelectedPartyIndex.Set(mSavedPartyID);
                for (int i = 0; i < mSavedInventory.Length; i++) Player.SetInventory(i, mSavedInventory[i]);
                ActivateOutputLinks(201);
                break;
        }
    }

    private void SaveUnits()
    {
        for (int i = 0; i < mSavedUnits.Length; i++)
        {
            var party = Player.FindPartyOfType((PlayerPartyTypes)i);
            mSavedUnits[i] = [.. Enumerable.Range(0, party.MAX_UNIT).Select(party.GetUnitUniqueID)];
        }
    }

    private void RestoreUnits()
    {
        foreach (var (type, units) in mSavedUnits.Index())
            foreach (var (slot, unit) in units.Index()) Player.FindPartyOfType((PlayerPartyTypes)type).SetUnitUniqueID(slot, unit);
    }
}
