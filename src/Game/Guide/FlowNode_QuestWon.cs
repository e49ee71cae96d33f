namespace VIDA;

/// <summary>Goes on if the player has ever won that quest.</summary>
[Pin(0, "Ask", PinTypes.Input)]
[Pin(1, "Won", PinTypes.Output)]
public class FlowNode_QuestWon : FlowNode
{
    public string Quest = "";

    public override void OnActivate(int pinID)
    {
        if (GameManager.Instance.Player.IsQuestCleared(Quest)) ActivateOutputLinks(1);
    }
}
