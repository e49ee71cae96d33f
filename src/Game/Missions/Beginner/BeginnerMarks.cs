namespace VIDA;

/// <summary>The way to the beginners' screen, which glows while something is left to do there.</summary>
[Pin(0, "更新", PinTypes.Input, 0)]
public class BeginnerQuestIcon : Screen
{
    public bool ShowOnlyBeginnerPeriod;
    public GameObject? Badge, Emmision;

    public override void Activated(int pinID)
    {
        if (pinID != 0) return;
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
[Pin(0, "SetTrue", PinTypes.Input, 0)]
[Pin(1, "SetFalse", PinTypes.Input, 1)]
[Pin(100, "Result", PinTypes.Output, 100)]
public class FlowNode_SetGoToBeginnerQuest : FlowNode
{
    public override void OnActivate(int pinID)
    {
        if (pinID is 0 or 1) GlobalVars.RestoreBeginnerQuest = pinID == 0;
        ActivateOutputLinks(100);
    }
}
