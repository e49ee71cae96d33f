namespace VIDA;

/// <summary>Makes the language that the player has picked the game's. What is on the screen keeps its words until the game begins anew.</summary>
[NodeType("System/TakeLanguage", DefaultNodeColor)]
[Pin(0, "Take", PinTypes.Input)]
[Pin(1, "Taken", PinTypes.Output)]
public class FlowNode_TakeLanguage : FlowNode
{
    public UlmyConfigWindow? Selector;

    public override void OnActivate(int pinID)
    {
        if (pinID != 0 || Array.Find(Selector.OrNull()?.languageToggles ?? [], static toggle => toggle.IsOn) is not { } picked) return;
        GameUtility.Config_Language = picked.GameObject.Name;
        PlayersLanguage.Speak();
        Prefs.Save();
        ActivateOutputLinks(1);
    }
}
