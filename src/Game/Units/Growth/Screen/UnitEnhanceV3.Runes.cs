using System.Collections;

namespace VIDA;

// The way to the unit's runes.
public partial class UnitEnhanceV3
{
    public VIDA_Button UnitGoRuneButton;

    private RuneInventory? mRuneInventoryWindow;

    public void RuneUIActive()
    {
        if (!mRuneInventoryWindow && !mKeepWindowLocked) Run(ShowRunes());
    }

    private void UpdateUnitRuneButtonState() => UnitGoRuneButton.GameObject.SetActive(!Unit.IsRental && Player.CheckUnlock(UnlockTargets.Rune));

    /// <summary>The player may dress others meanwhile; the screen comes back to the unit that it showed.</summary>
    private IEnumerator ShowRunes()
    {
        yield return WaitForKyokaRequestAsync();
        BeginStatusChangeCheck();
        GlobalVars.SelectedUnitUniqueID.Set(mCurrentUnitID);
        mRuneInventoryWindow = RuneInventory.CreateRuneInventory(RuneInventory.DEFAULT_PATH_RUNE_INVENTORY_WINDOW);
        Fire(PIN_OUT_RUNE);
        mRuneInventoryWindow.OrNull()?.Init(is_restore: false, RuneInventory.DrawType.ENHANCE);
        while (mRuneInventoryWindow) yield return null;
        GlobalVars.SelectedUnitUniqueID.Set(mCurrentUnitID);
        SetUnitDirty();
        ShowGrowth();
    }
}
