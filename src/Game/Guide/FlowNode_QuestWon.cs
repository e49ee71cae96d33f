namespace VIDA;

/// <summary>Says whether the player has ever won that quest.</summary>
[Pin(0, "Ask", PinTypes.Input)]
[Pin(1, "Won", PinTypes.Output)]
[Pin(2, "Not yet", PinTypes.Output)]
public class FlowNode_QuestWon : FlowNode
{
    public string Quest = "";

    public override void OnActivate(int pinID)
    {
        ActivateOutputLinks(GameManager.Instance.Player.IsQuestCleared(Quest) ? 1 : 2);
    }
}
