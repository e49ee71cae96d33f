namespace VIDA;

/// <summary>Ends a battle of the opening as won.</summary>
[Pin(1, "Input", PinTypes.Input)]
public class FlowNode_TutorialBattleSkip : FlowNode
{
    public override void OnActivate(int pinID)
    {
        if (pinID == 1) SceneBattle.Instance.OrNull()?.TutorialBattleSkip();
    }
}

/// <summary>Takes controls of the battle away until they are explained, or gives them back.</summary>
[Pin(1, "Enable", PinTypes.Input)]
[Pin(2, "Disable", PinTypes.Input)]
[Pin(10, "Output", PinTypes.Output)]
public class FlowNode_TutorialControlUI : FlowNode
{
    public eMaskBattleUI ControlType;

    public override void OnActivate(int pinID)
    {
        if (pinID is 1 or 2) SceneBattle.Instance.OrNull()?.EnableControlBattleUI(ControlType, pinID == 1);
        ActivateOutputLinks(10);
    }
}

/// <summary>Shows or hides the button that lets the crew fight by themselves.</summary>
[Pin(1, "Enable", PinTypes.Input)]
[Pin(2, "Disable", PinTypes.Input)]
[Pin(10, "Output", PinTypes.Output)]
public class FlowNode_TutorialToggleAutoBattle : FlowNode
{
    public override void OnActivate(int pinID)
    {
        if (pinID is 1 or 2) SceneBattle.Instance.OrNull()?.mInGameMenu.OrNull()?.ToggleAutoBattle(pinID == 1);
        ActivateOutputLinks(10);
    }
}

/// <summary>Glows over two buttons of a battle, for a player who hasn't found them yet.</summary>
public class UlmyButtonHighlightController : Component
{
    public GameObject? speedupHighlight, autoHighlight;

    protected override void Start()
    {
        if (SceneBattle.Instance.OrNull()?.Battle is { RequestAutoBattle: true }) autoHighlight.OrNull()?.SetActive(false);
        if (PlayerPrefsUtility.GetInt("SPEED_UP", 0) == 1) speedupHighlight.OrNull()?.SetActive(false);
    }
}
