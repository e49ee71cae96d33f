/*
 * Holds the state of one choice apart from the node that draws it, so the state outlives the
 * node's binding. OnSetup and OnEnable bind a node and draw, and OnDisable lets it go.
 */
namespace VIDA;

/// <summary>One choice in the list of whom to feature.</summary>
public class GachaPickupIconParam(GachaDropData drop, bool canChange) : ContentSource.Param
{
    private GachaDropIconNode? mNode;

    public GachaDropData drop_data => drop;

    public bool interactable => canChange;

    public bool select { get; set; }

    public bool suits { get; init; }

    public override void OnSetup(ContentNode node)
    {
        GameUtility.SetButtonIntaractable(node.Get<Button>(), interactable);
        OnEnable(node);
    }

    public override void OnEnable(ContentNode node)
    {
        mNode = node as GachaDropIconNode;
        Refresh();
    }

    public override void OnDisable(ContentNode node) => mNode = null;

    /// <summary>
    /// Setting select draws nothing by itself, so this must follow. Without a bound node it does
    /// nothing, and OnEnable draws the state later.
    /// </summary>
    public void Refresh()
    {
        if (!mNode) return;
        mNode!.Setup(drop_data, false);
        mNode.Select(select);
        GameUtility.SetGameObjectActive(mNode.SuitsBadge, suits);
    }
}
