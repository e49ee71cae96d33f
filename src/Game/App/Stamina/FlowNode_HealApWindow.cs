/*
 * Opens the food window through the base GUI node if the player has food, and fires HealCoin if
 * not. OnActivate notes which pin asked, and OnInstanceCreate passes that to the HealAp in the new
 * window.
 */
namespace VIDA;

/// <summary>Opens the list of food; somebody without any is led to restoring for coins.</summary>
[NodeType("UI/HealApWindow", DefaultNodeColor)]
[Pin(PIN_INPUT_HOME, "Home", PinTypes.Input, PIN_INPUT_HOME)]
[Pin(PIN_INPUT_QUEST, "Quest", PinTypes.Input, PIN_INPUT_QUEST)]
[Pin(PIN_OUTPUT_HEALCOIN, "HealCoin", PinTypes.Output, PIN_OUTPUT_HEALCOIN)]
[Pin(PIN_INPUT_ADVENTURE, "Adventure", PinTypes.Input, PIN_INPUT_ADVENTURE)]
public class FlowNode_HealApWindow : FlowNode_GUI
{
    private const int PIN_INPUT_HOME = 103;
    private const int PIN_INPUT_QUEST = 104;
    private const int PIN_OUTPUT_HEALCOIN = 105;
    private const int PIN_INPUT_ADVENTURE = 106;

    /// <summary>
    /// Kept in fields because OnInstanceCreate isn't given the pin. Both flags false means the home
    /// pin.
    /// </summary>
    private bool mIsQuest;
    private bool mIsAdventure;

    public override void OnActivate(int pinID)
    {
        if (pinID is not (PIN_INPUT_HOME or PIN_INPUT_QUEST or PIN_INPUT_ADVENTURE))
        {
            base.OnActivate(pinID);
            return;
        }
        (mIsQuest, mIsAdventure) = (pinID == PIN_INPUT_QUEST, pinID == PIN_INPUT_ADVENTURE);
        // The base node gets its own create pin, not the one that came in.
        if (GameManager.Instance.Player.IsHaveHealAPItems()) base.OnActivate(PIN_IN_CREATE);
        else HealCoin();
    }

    public void HealCoin() => ActivateOutputLinks(PIN_OUTPUT_HEALCOIN);

    protected override void OnInstanceCreate()
    {
        base.OnInstanceCreate();
        // The search covers inactive children too. A null party window makes Refresh count a
        // single run.
        Instance.OrNull()?.InChildren<HealAp>(inactive: true)?.Refresh(mIsQuest, this.InChildren<PartyWindow2>(), mIsAdventure);
    }
}
