namespace VIDA;

/// <summary>Has the guide say a line and point at something.</summary>
[Pin(HIGHLIGHT, "Highlight", PinTypes.Input)]
[Pin(REMOVE, "Remove", PinTypes.Input)]
[Pin(RENEW, "Reinstantiate and Enter", PinTypes.Input)]
[Pin(1, "Output", PinTypes.Output)]
[Pin(NEXT, "Highlight Next", PinTypes.Output)]
public abstract class FlowNode_Highlight : FlowNodePersistent
{
    public const int HIGHLIGHT = 10, REMOVE = 11, RENEW = 12, NEXT = 2;

    public bool interactable, portraitvisible;
    public string UnitID = "", TextID = "";
    public EventDialogBubble.Anchors dialogBubbleAnchor;

    protected virtual bool IsSmall => false;

    public override void OnActivate(int pinID)
    {
        if (pinID is REMOVE or RENEW && UlmyHighlightObject.Instance() is { } old) Objects.Destroy(old.GameObject);
        if (pinID == RENEW) UlmyHighlightObject.Make();
        if (pinID == HIGHLIGHT && UlmyHighlightObject.Instance(create: true) is { } guide)
        {
            Aim(guide);
            guide.Highlight(UnitID, TextID, () => ActivateOutputLinks(NEXT), dialogBubbleAnchor, portraitvisible, interactable, IsSmall);
        }
        ActivateOutputLinks(1);
    }

    protected abstract void Aim(UlmyHighlightObject guide);
}

/// <summary>At a part of the screen. Hints are for the time after the opening, unless they belong to it.</summary>
public class FlowNode_HighlightObject : FlowNode_Highlight
{
    public GameObject? HighlightTarget;

    /// <summary>For a target in another template.</summary>
    public string TargetID = "";
    public bool smallhighlight;
    public bool inOpening;

    /// <summary>See <see cref="UlmyHighlightObject.LetsThrough"/>.</summary>
    public bool letsThrough;

    protected override bool IsSmall => smallhighlight;

    protected override void Start()
    {
        if (!inOpening && GameManager.Instance.IsTutorial) Objects.Destroy(this);
    }

    protected override void Aim(UlmyHighlightObject guide)
    {
        guide.highlightedObject = HighlightTarget.OrNull() ?? GameObjectID.FindGameObject(TargetID);
        guide.highlightedObject.OrNull()?.SetActive(true);
        guide.LetsThrough = letsThrough;
    }
}

/// <summary>At a cell of the battlefield.</summary>
public class FlowNode_HighlightGrid : FlowNode_Highlight
{
    public int gridX, gridY;

    protected override void Start() => Enabled = GameManager.Instance.IsTutorial;

    protected override void Aim(UlmyHighlightObject guide) => (guide.highlightedObject, guide.highlightedGrid, guide.LetsThrough) = (null, new(gridX, gridY), false);
}
