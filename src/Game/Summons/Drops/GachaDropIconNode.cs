namespace VIDA;

/// <summary>A cell that shows one result, and whether it is chosen.</summary>
public class GachaDropIconNode : ContentNode
{
    public GameObject? DropUnit, DropItem, DropArtifact, DropConceptCard, SelectedBadge;

    /// <summary>Marks what suits the player's party best.</summary>
    public GameObject? SuitsBadge;

    public GachaDropData? DropData { get; private set; }

    private GachaDropIcons Icons => new(DropUnit, DropItem, DropArtifact, DropConceptCard);

    /// <param name="selected">Has no say: see <see cref="Select"/>.</param>
    public void Setup(GachaDropData? drop, bool selected)
    {
        if (drop is null) return;
        Reset();
        DropData = drop;
        Icons.Show(drop);
    }

    public void Select(bool on) => GameUtility.SetGameObjectActive(SelectedBadge, on);

    public void Reset()
    {
        DropData = null;
        Icons.Hide();
        Select(false);
    }
}
