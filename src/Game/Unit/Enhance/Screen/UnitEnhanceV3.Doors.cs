/*
 * Leads from the unit screen to the tobira windows. A unit that has them unlocked goes straight to
 * ShowDoors; otherwise the unlock window opens, and its OnUnlocked runs PostUnitUnlockTobira,
 * which presents the news and then enters ShowDoors too. Once the inventory has closed, the unit
 * is marked dirty and its growth is shown again.
 */
using System.Collections;

namespace VIDA;

// The way to the unit's doors, and through the first of them.
public partial class UnitEnhanceV3
{
    public VIDA_Button UnitTobiraButton;
    public GameObject TobiraBadge;
    public string Prefab_Unlock_Tobira = "";

    public void OnTobiraButtonClick()
    {
        if (Unit.IsUnlockTobira)
        {
            TobiraUIActive(is_immediate: false);
            return;
        }
        ExecQueuedKyokaRequest();
        if (Popup.Open<UnitUnlockTobiraWindow>(UnitUnlockTobiraWindow.PATH, this) is not { } window) return;
        BeginStatusChangeCheck();
        window.OnUnlocked = () => Run(PostUnitUnlockTobira());
        window.Refresh(Unit);
    }

    /// <param name="is_immediate">The player comes back from a quest for a door's materials.</param>
    public void TobiraUIActive(bool is_immediate)
    {
        if (Unit.IsUnlockTobira) Run(ShowDoors(is_immediate));
    }

    private void UpdateUnitTobiraButtonState()
    {
        UnitTobiraButton.GameObject.SetActive(Unit.IsExistsTobiraUnlockParamInMaster());
        // An unlocked unit gets the badge if a door from 1 to MAX_TOBIRA_COUNT - 1 can go on; door
        // 0 isn't asked. A locked unit gets it when it can be unlocked.
        TobiraBadge.SetActive(Unit.IsUnlockTobira
            ? Enumerable.Range(1, TobiraParam.MAX_TOBIRA_COUNT - 1).Any(door => TobiraUtility.CanGoOn(Unit, (TobiraParam.Category)door))
            : Unit.CanUnlockTobira());
    }

    private IEnumerator PostUnitUnlockTobira()
    {
        SetUnitDirty();
        ShowGrowth();
        PlayReaction();
        yield return Present<UnitTobiraLearnAbilityPopup>(Prefab_Unlock_Tobira, window => window.Setup(
            LocalizedText.Get("sys.TOBIRA_UNLOCKED"), [(LocalizedText.Get("sys.TOBIRA_UNLOCKED_NEXT"), LocalizedText.Get("sys.TOBIRA_UNLOCKED_NEXT_DESC"))]), "chara_0022");
        yield return ShowDoors(false);
    }

    private IEnumerator ShowDoors(bool isRestore)
    {
        // Pending growth requests are waited for, so that the inventory doesn't open in the middle
        // of one.
        yield return WaitForKyokaRequestAsync();
        BeginStatusChangeCheck();
        GlobalVars.SelectedUnitUniqueID.Set(mCurrentUnitID);
        if (Popup.Open<UnitTobiraInventory>(UnitTobiraInventory.PATH, this) is not { } doors) yield break;
        doors.Init(isRestore);
        yield return doors.Gone();
        SetUnitDirty();
        ShowGrowth();
        UpdateTabInteractable();
    }
}
