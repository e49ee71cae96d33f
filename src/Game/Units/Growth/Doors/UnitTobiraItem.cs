/*
 * Draws one door in the list of UnitTobiraInventory. Initialize sets icon, lock, highlight and
 * level marks from the unit and the master data, and Select is called apart from it whenever the
 * choice moves. The owner binds the button and uses Category to find the chosen item.
 */
namespace VIDA;

/// <summary>One of a unit's doors, to be chosen.</summary>
public class UnitTobiraItem : Component
{
    public ImageArray TobiraDisableImages, TobiraEnableImages;
    public UnitTobiraParamLevel[] LevelIcons = [];
    public Label Name;
    public GameObject SelectedGO, LockGO;

    /// <summary>The door could be opened, or opened further, right now.</summary>
    public GameObject HilightGo;
    public VIDA_Button Button;

    public TobiraParam.Category Category { get; private set; }

    public void Initialize(UnitData unit, TobiraParam.Category category)
    {
        Category = category;
        var door = unit.GetTobiraData(category);
        bool exists = GameManager.Instance.MasterParam.GetTobiraParam(unit.UnitID, category) is { Enable: true }, isOpen = door is { IsUnlocked: true };
        Name.Text = TobiraParam.GetCategoryName(category);
        // Images count from 0 and doors from 1, so door 1 takes image 0.
        TobiraDisableImages.ImageIndex = TobiraEnableImages.ImageIndex = (int)category - 1;
        TobiraDisableImages.GameObject.SetActive(!isOpen);
        TobiraEnableImages.GameObject.SetActive(isOpen);
        // The lock shows for a door the unit does not have, or a closed one whose conditions are
        // unmet. A closed door that could be opened shows none.
        LockGO.SetActive(!exists || (!isOpen && !TobiraUtility.IsClearAllToboraConditions(unit, category)));
        HilightGo.SetActive(exists && TobiraUtility.CanGoOn(unit, category));
        Button.Interactable = exists;
        // A unit without data for this door has no level yet, so its marks are drawn for 0.
        foreach (var mark in LevelIcons) mark.Refresh(door?.ViewLv ?? 0);
    }

    public void Select(bool select) => SelectedGO.SetActive(select);
}
