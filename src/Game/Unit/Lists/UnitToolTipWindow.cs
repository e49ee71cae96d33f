/*
 * Shows one unit's values and, if it is editable, lets parts of its loadout be changed in place.
 * Setup must run first: it wires the buttons and hooks the parts' change callbacks to Refresh,
 * which reads the unit again and redraws it all. The rune inventory is a window of its own, so
 * Update watches for its end and refreshes then.
 */
namespace VIDA;

/// <summary>A closer look at a unit in a list. One of the player's own changes here what it fights as: job, abilities, artifacts, cards, runes.</summary>
public class UnitToolTipWindow : Popup
{
    public const string PATH = "UI/UnitTooltip";

    public string PATH_RUNE_INVENTORY_WINDOW = RuneInventory.DEFAULT_PATH_RUNE_INVENTORY_WINDOW;

    public StatusList Values;
    public UnitJobDropdown Jobs;
    public AbilitySlots Abilities;
    public ArtifactSlots Artifacts;
    public ConceptCardSlots Cards;
    public VIDA_Button mRuneButton, mAutoSkillButton;

    /// <summary>Says that changes count for one kind of party only.</summary>
    public Label Where;

    private UnitData mUnit = new();
    private RuneInventory? mRuneInventoryWindow;
    /// <summary>
    /// mIsAway tells an inventory that was opened and is gone from one never opened, as both leave
    /// the reference empty.
    /// </summary>
    private bool mIsEditable, mIsAway;

    public void Setup(UnitData unit, bool isEditable)
    {
        (mUnit, mIsEditable) = (unit, isEditable);
        mRuneButton.GameObject.SetActive(isEditable && Player.CheckUnlock(UnlockTargets.Rune));
        Bind(mRuneButton, OnSelectRune);
        SetVisibleAutoSkillButton(isEditable);
        // The id is read at the click, from the unit that Refresh has put into mUnit by then.
        Bind(mAutoSkillButton, () => Open<AutoInvalidSkillEditWindowTooltipVersion>(AutoInvalidSkillEditWindowTooltipVersion.PATH_INVALID_SKILL_WINDOW, this)?.Unit = mUnit.UniqueID);
        // One activated job leaves nothing to choose. Jobs is read only for an editable unit, so
        // here others may come without.
        Jobs.GameObject.SetActive(isEditable && unit.Jobs!.Count(static job => job.IsActivated) > 1);
        Where.Text = isEditable && UnitOverWriteUtility.IsNeedOverWrite(GlobalVars.OverWritePartyType) ? LocalizedText.Get("sys.UNIT_LOADOUT") : "";
        Abilities.OnChanged = Refresh;
        Cards.OnChanged = Refresh;
        Artifacts.OnChanged = Refresh;
        Refresh();
    }

    public void SetVisibleAutoSkillButton(bool visible) => mAutoSkillButton.GameObject.SetActive(visible && Master.FixParam.GetIsInvalidSkillEnable());

    protected override void Update()
    {
        base.Update();
        if (mIsAway && !mRuneInventoryWindow) OnCloseRuneInventoryWindow();
    }

    private void OnCloseRuneInventoryWindow()
    {
        mIsAway = false;
        // Set anew, in case the selection moved while the inventory was open.
        GlobalVars.SelectedUnitUniqueID.Set(mUnit.UniqueID);
        Refresh();
    }

    private void OnSelectRune()
    {
        GlobalVars.SelectedUnitUniqueID.Set(mUnit.UniqueID);
        mRuneInventoryWindow = RuneInventory.CreateRuneInventory(PATH_RUNE_INVENTORY_WINDOW);
        // If no inventory could be made, the next Update finds it missing and takes the closing
        // path at once.
        mIsAway = true;
        mRuneInventoryWindow.OrNull()?.Init(is_restore: false, RuneInventory.DrawType.TOOLTIP);
    }

    private void Refresh()
    {
        // Looks the unit up again by its id and applies the overrides of the party type; if that
        // gives null, the old one stays.
        if (mIsEditable) mUnit = UnitOverWriteUtility.Apply(Player.FindUnitDataByUniqueID(mUnit.UniqueID), GlobalVars.OverWritePartyType) ?? mUnit;
        DataSource.Bind(GameObject, mUnit);
        GameParameter.UpdateAll(GameObject);
        var own = new BaseStatus();
        // The values are copied to a fresh status, so that the list doesn't get the unit's own
        // object.
        mUnit.Status.param.CopyTo(own.param);
        Values.SetValues(own, new BaseStatus());
        if (mIsEditable) Jobs.Refresh(mUnit, Refresh);
        Abilities.Refresh(mIsEditable);
        Cards.Refresh(mIsEditable && Player.CheckUnlock(UnlockTargets.ConceptCard));
        Artifacts.Refresh(mIsEditable && Player.CheckUnlock(UnlockTargets.Artifact));
    }
}
