namespace VIDA;

/// <summary>A closer look at a unit in a list. One of the player's own can change artifacts and runes here.</summary>
public class UnitToolTipWindow : Popup
{
    public const string PATH = "UI/UnitTooltip";

    public StatusList Values;
    public GrowthRow AbilityTemplate;
    public ArtifactSlots Artifacts;
    public VIDA_Button mRuneButton;

    private UnitData mUnit = new();
    private RuneInventory? mRuneInventoryWindow;
    private bool mIsEditable, mIsAway;

    public void Setup(UnitData unit, bool isEditable)
    {
        (mUnit, mIsEditable) = (unit, isEditable);
        mRuneButton.GameObject.SetActive(isEditable && Player.CheckUnlock(UnlockTargets.Rune));
        Bind(mRuneButton, OnSelectRune);
        Artifacts.OnChanged = Refresh;
        Refresh();
    }

    protected override void Update()
    {
        base.Update();
        if (!mIsAway || mRuneInventoryWindow) return;
        mIsAway = false;
        GlobalVars.SelectedUnitUniqueID.Set(mUnit.UniqueID);
        Refresh();
    }

    private void OnSelectRune()
    {
        GlobalVars.SelectedUnitUniqueID.Set(mUnit.UniqueID);
        mRuneInventoryWindow = RuneInventory.CreateRuneInventory(RuneInventory.DEFAULT_PATH_RUNE_INVENTORY_WINDOW);
        mIsAway = true;
        if (mRuneInventoryWindow == null) return;
        mRuneInventoryWindow.DropButton.GameObject.SetActive(false); // the party is on its way to a quest already
        mRuneInventoryWindow.Init(is_restore: false);
    }

    private void Refresh()
    {
        if (mIsEditable) mUnit = UnitOverWriteUtility.Apply(Player.FindUnitDataByUniqueID(mUnit.UniqueID), GlobalVars.OverWritePartyType) ?? mUnit;
        DataSource.Bind(GameObject, mUnit);
        GameParameter.UpdateAll(GameObject);
        var own = new BaseStatus();
        mUnit.Status.param.CopyTo(own.param);
        Values.SetValues(own, new BaseStatus());
        AbilityTemplate.Repeat(mUnit.CreateEquipAbilitys().Select(static set => (set?.DerivedAbility ?? set)?.Param).OfType<AbilityParam>(),
            static (row, ability) => row.Show(AssetPath.AbilityIcon(ability), ability.name, UnitAbilityList.NameOf(ability.slot)));
        Artifacts.Refresh(mIsEditable && Player.CheckUnlock(UnlockTargets.Artifact));
    }
}
