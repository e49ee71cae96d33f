/*
 * Shows an item in its place and marks the place that the player is choosing for. Select stores
 * the slot in the static Active, and Update compares against it, so choosing one slot unmarks the
 * one before. SetItem draws the item it is given.
 */
namespace VIDA;

/// <summary>One of the five things that the party carries.</summary>
public class InventorySlot : Component
{
    public static InventorySlot? Active;

    public Animator? StateAnimator;
    public string AnimatorBoolName = "active";
    public GameObject? Empty;
    public GameObject? NonEmpty;
    public GameObject[] HideIfEmpty = [];
    public int Index;
    public VIDA_Button? Button;

    public void Select() => Active = this;

    public void SetItem(ItemData? item)
    {
        DataSource.Bind(GameObject, item);
        GameUtility.SetGameObjectActive(Empty, item == null);
        GameUtility.SetGameObjectActive(NonEmpty, item != null);
        GameParameter.UpdateAll(GameObject);
    }

    protected override void Update()
    {
        if (StateAnimator && !string.IsNullOrEmpty(AnimatorBoolName)) StateAnimator!.SetBool(AnimatorBoolName, Active == this);
        if (HideIfEmpty.Length == 0) return;
        // Looks at the player's inventory by Index, not at the item bound by SetItem; an index out
        // of range counts as empty.
        bool isFilled = GameManager.Instance.Player.Inventory.ElementAtOrDefault(Index)?.Param != null;
        foreach (var part in HideIfEmpty) GameUtility.SetGameObjectActive(part, isFilled);
    }
}

/// <summary>Where the number of an item is written.</summary>
public class ItemAmount : Component
{
    public Label? Amount;
}
