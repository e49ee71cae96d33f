/*
 * Keeps a copy of the unit ids in the player's parties and writes it back on request. The pins
 * with an ID also cover the chosen party index and the inventory. Both pairs share mSavedUnits, so
 * a save by either replaces the units that the other would restore. The copy lives in this node
 * and is not written to the device.
 */
namespace VIDA;

/// <summary>Remembers the player's parties, so that a screen can take changes back.</summary>
[NodeType("UI/SaveParty", DefaultNodeColor)]
[Pin(PIN_IN_SAVE, "Save", PinTypes.Input, 1)]
[Pin(PIN_IN_RESET, "Reset", PinTypes.Input, 2)]
[Pin(PIN_IN_SAVE_WITH_ID, "SaveWithID", PinTypes.Input, 50)]
[Pin(PIN_IN_RESET_WITH_ID, "ResetWithID", PinTypes.Input, 51)]
[Pin(PIN_OUT_DONE, "Out", PinTypes.Output, 100)]
[Pin(PIN_OUT_SAVED_WITH_ID, "OutSaveWithID", PinTypes.Output, 200)]
[Pin(PIN_OUT_RESET_WITH_ID, "OutResetWithID", PinTypes.Output, 201)]
public class FlowNode_SaveParty : FlowNode
{
    public const int PIN_IN_SAVE = 1, PIN_IN_RESET = 2, PIN_IN_SAVE_WITH_ID = 50, PIN_IN_RESET_WITH_ID = 51;
    public const int PIN_OUT_DONE = 100, PIN_OUT_SAVED_WITH_ID = 200, PIN_OUT_RESET_WITH_ID = 201;

    /// <summary>
    /// Indexed by PlayerPartyTypes. The arrays start empty, so a reset before the first save
    /// changes no units.
    /// </summary>
    private readonly long[][] mSavedUnits = [.. Enumerable.Range(0, (int)PlayerPartyTypes.Max).Select(static _ => Array.Empty<long>())];
    private int mSavedPartyID;
    private ItemData?[] mSavedInventory = new ItemData?[5];

    private static PlayerData Player => GameManager.Instance.Player;

    public override void OnActivate(int pinID)
    {
        switch (pinID)
        {
            case PIN_IN_SAVE:
                SaveUnits();
                ActivateOutputLinks(PIN_OUT_DONE);
                break;
            case PIN_IN_RESET:
                RestoreUnits();
                ActivateOutputLinks(PIN_OUT_DONE);
                // Tells listening nodes after the output has run. Only the plain reset does this;
                // the one with an ID leaves it to what hangs on its own output.
                FlowNode_OnPartyChange.Invoke();
                break;
            case PIN_IN_SAVE_WITH_ID:
                SaveUnits();
                (mSavedPartyID, mSavedInventory) = (GlobalVars.SelectedPartyIndex, Player.Inventory);
                ActivateOutputLinks(PIN_OUT_SAVED_WITH_ID);
                break;
            case PIN_IN_RESET_WITH_ID:
                RestoreUnits();
                // The index and the inventory go back after the units, and before the output runs,
                // so what follows finds the whole saved state.
                GlobalVars.SelectedPartyIndex.Set(mSavedPartyID);
                for (int i = 0; i < mSavedInventory.Length; i++) Player.SetInventory(i, mSavedInventory[i]);
                ActivateOutputLinks(PIN_OUT_RESET_WITH_ID);
                break;
        }
    }

    private void SaveUnits()
    {
        for (int i = 0; i < mSavedUnits.Length; i++)
        {
            var party = Player.FindPartyOfType((PlayerPartyTypes)i);
            // Reads as many slots as the party itself has, since the size may differ between
            // types. Ids are copied rather than units, so later changes to the party don't touch
            // them.
            mSavedUnits[i] = [.. Enumerable.Range(0, party.MAX_UNIT).Select(party.GetUnitUniqueID)];
        }
    }

    private void RestoreUnits()
    {
        foreach (var (type, units) in mSavedUnits.Index())
            foreach (var (slot, unit) in units.Index()) Player.FindPartyOfType((PlayerPartyTypes)type).SetUnitUniqueID(slot, unit);
    }
}
