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
[Pin(PIN_IN_ENABLE, "Enable", PinTypes.Input)]
[Pin(PIN_IN_DISABLE, "Disable", PinTypes.Input)]
[Pin(PIN_OUT_DONE, "Output", PinTypes.Output)]
public class FlowNode_TutorialControlUI : FlowNode
{
    public const int PIN_IN_ENABLE = 1, PIN_IN_DISABLE = 2, PIN_OUT_DONE = 10;

    public eMaskBattleUI ControlType;

    public override void OnActivate(int pinID)
    {
        if (pinID is PIN_IN_ENABLE or PIN_IN_DISABLE) SceneBattle.Instance.OrNull()?.EnableControlBattleUI(ControlType, pinID == PIN_IN_ENABLE);
        ActivateOutputLinks(PIN_OUT_DONE);
    }
}

/// <summary>Shows or hides the button that lets the crew fight by themselves.</summary>
[Pin(PIN_IN_ENABLE, "Enable", PinTypes.Input)]
[Pin(PIN_IN_DISABLE, "Disable", PinTypes.Input)]
[Pin(PIN_OUT_DONE, "Output", PinTypes.Output)]
public class FlowNode_TutorialToggleAutoBattle : FlowNode
{
    public const int PIN_IN_ENABLE = 1, PIN_IN_DISABLE = 2, PIN_OUT_DONE = 10;

    public override void OnActivate(int pinID)
    {
        if (pinID is PIN_IN_ENABLE or PIN_IN_DISABLE) SceneBattle.Instance.OrNull()?.mInGameMenu.OrNull()?.ToggleAutoBattle(pinID == PIN_IN_ENABLE);
        ActivateOutputLinks(PIN_OUT_DONE);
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
