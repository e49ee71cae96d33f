/*
 * Compares the player's stamina with the cost of the chosen quest over all its runs, and fires
 * Pass or HEALAP. OnRestoreStamina is a separate entry that leads to restoring for coins, or to
 * buying coins when they don't suffice.
 */
namespace VIDA;

/// <summary>Asks whether the player has the stamina for the chosen quest, and leads to ways to get it.</summary>
[NodeType("System/Check/CheckStamina", DefaultNodeColor)]
[Pin(PINID_IN, "In", PinTypes.Input, PINID_IN)]
[Pin(PINID_PASS, "Pass", PinTypes.Output, PINID_PASS)]
[Pin(PINID_RESTORE, "Restore", PinTypes.Output, PINID_RESTORE)]
[Pin(PINID_IAP, "IAP", PinTypes.Output, PINID_IAP)]
[Pin(PINID_HEALAP, "HEALAP", PinTypes.Output, PINID_HEALAP)]
public class FlowNode_CheckStamina : FlowNode
{
    private const int PINID_IN = 0;
    private const int PINID_PASS = 100;
    private const int PINID_RESTORE = 101;
    private const int PINID_IAP = 102;
    private const int PINID_HEALAP = 103;

    public string DebugQuestID = "";

    private static PlayerData Player => GameManager.Instance.Player;

    public override void OnActivate(int pinID)
    {
        if (pinID != PINID_IN) return;
        string? id = DebugQuestID.Length > 0 ? DebugQuestID : GlobalVars.SelectedQuestID;
        // An unknown quest is logged and fires no pin, so the graph stops here.
        if (GameManager.Instance.FindQuest(id) is not { } quest)
        {
            DebugUtility.LogError($"QuestNotFound \"{id}\"");
            return;
        }
        // A RaidNum of 0 counts as one run. A cost of 10 with 3 runs needs 30: stamina 29 gives
        // HEALAP, 30 gives Pass.
        int need = quest.RequiredApWithPlayerLv(Player.Lv) * Math.Max(GlobalVars.RaidNum, 1);
        ActivateOutputLinks(Player.Stamina < need ? PINID_HEALAP : PINID_PASS);
    }

    public void OnRestoreStamina()
    {
        // Holding exactly the price is enough. Declining the question sets RaidNum back to 0.
        if (Player.Coin >= Player.GetStaminaRecoveryCost()) ActivateOutputLinks(PINID_RESTORE);
        else UIUtility.ConfirmBox(LocalizedText.Get("sys.OUT_OF_STAMINA_BUYCOIN"), null, _ => ActivateOutputLinks(PINID_IAP), static _ => GlobalVars.RaidNum = 0);
    }
}
