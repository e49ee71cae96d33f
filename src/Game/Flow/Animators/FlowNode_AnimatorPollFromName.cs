namespace VIDA;

/// <summary>Waits for a state of an object that stood in the scene, by name, when this node was created.</summary>
[NodeType("Animator/PollFromName", DefaultNodeColor)]
[Pin(10, "Start", PinTypes.Input)]
[Pin(100, "Output", PinTypes.Output)]
public class FlowNode_AnimatorPollFromName : FlowNode
{
    public string m_AnimatorName = "";
    public string m_StateName = "";
    private Animator? m_Animator;

    public override void OnActivate(int pinID)
    {
        if (pinID == 10) Enabled = true;
    }

    protected override void Awake()
    {
        base.Awake();
        if (!string.IsNullOrEmpty(m_AnimatorName)) m_Animator = Objects.Find(m_AnimatorName)?.Get<Animator>();
    }

    protected override void Update()
    {
        if (m_Animator.OrNull() is { GameObject.ActiveInHierarchy: true, ClipCount: > 0 } animator && !animator.State().Is(m_StateName)) return;
        Enabled = false;
        ActivateOutputLinks(100);
    }
}
