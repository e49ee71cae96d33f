namespace VIDA;

/// <summary>The way to the beginners' screen, which glows while something is left to do there.</summary>
[Pin(PIN_IN_REFRESH, "更新", PinTypes.Input, 0)]
public class BeginnerQuestIcon : Screen
{
    public const int PIN_IN_REFRESH = 0;

    public bool ShowOnlyBeginnerPeriod;
    public GameObject? Badge, Emmision;

    public override void Activated(int pinID)
    {
        if (pinID != PIN_IN_REFRESH) return;
        if (ShowOnlyBeginnerPeriod) GameObject.SetActive(GameManager.Instance.Player.IsBeginner());
        GameUtility.SetGameObjectActive(Badge, BeginnerTop.HasUnreadTips);
        if (Emmision) Emmision!.SetActive(BeginnerTop.HasUnreadTips || BeginnerTop.HasOpenPractice);
    }
}

/// <summary>Glows during the player's first days.</summary>
public class BeginnerGlow : Component
{
    public GameObject? beginner_glow;

    protected override void Start()
    {
        if (beginner_glow && GameManager.Instance.Player.IsBeginner()) Objects.Copy(beginner_glow!, Transform).Transform.SiblingIndex = 0; // marks lie over it
    }
}

/// <summary>Says whether the beginners' screen opens on its quests the next time.</summary>
[NodeType("System/SetGoToBeginnerQuest", DefaultNodeColor)]
[Pin(PIN_IN_SET_TRUE, "SetTrue", PinTypes.Input, 0)]
[Pin(PIN_IN_SET_FALSE, "SetFalse", PinTypes.Input, 1)]
[Pin(PIN_OUT_RESULT, "Result", PinTypes.Output, 100)]
public class FlowNode_SetGoToBeginnerQuest : FlowNode
{
    public const int PIN_IN_SET_TRUE = 0, PIN_IN_SET_FALSE = 1, PIN_OUT_RESULT = 100;

    public override void OnActivate(int pinID)
    {
        if (pinID is PIN_IN_SET_TRUE or PIN_IN_SET_FALSE) GlobalVars.RestoreBeginnerQuest = pinID == PIN_IN_SET_TRUE;
        ActivateOutputLinks(PIN_OUT_RESULT);
    }
}
