using System.Collections;

namespace VIDA;

// Experience items. They work at once on the copies of unit and items; the server hears of them later, all together.
public partial class UnitEnhanceV3
{
    public const string UNIT_EXPMAX_UI_PATH = "UI/UnitLevelupWindow";

    public string Prefab_LeveUp = "", ExpOverflowWarning = "";

    private readonly OrderedDictionary<string, int> mUsedExpItems = [];

    /// <summary>Undoes what missions have counted since the last request, should it be refused.</summary>
    private Action? mForgetLevels;
    private List<GrowthRow> mExpItemRows = [];
    private ExpItemTouchController? mCurrentKyoukaItemHold;

    public List<ItemData> TmpExpItems { get; private set; } = [];

    private string CappedText => Unit.Rarity < Unit.GetRarityCap() || Unit.AwakeLv < Unit.GetAwakeLevelCap() ? "sys.LEVEL_CAPPED" : "sys.UE_FULLY_GROWN";

    // What was used lies in the bag until the server has heard of it.
    private bool HasLetters => Player.Items.Exists(item => item.ItemType == EItemType.ExpUpUnit && item.Num > mUsedExpItems.GetValueOrDefault(item.ItemID!));

    private void InitKyokaPanel(UnitEnhancePanel page) => Popup.Bind(page.UnitLevelupButton, OnExpMaxOpen);

    private void RefreshExpItems(UnitEnhancePanel page)
    {
        // Until the server has heard of what was used, the bag still holds it.
        if (mUsedExpItems.Count == 0 && !mSendingKyokaRequest) TakeExpItems(page);
        page.NoExpItems.SetActive(TmpExpItems.Count == 0);
        RefreshExpItemsButtonState();
    }

    /// <summary>Copies what the bag holds, unless the copies are still right. What was used up here stays in its place.</summary>
    private void TakeExpItems(UnitEnhancePanel page)
    {
        ItemData[] items = [.. Player.Items.Where(static item => item is { ItemType: EItemType.ExpUpUnit, Num: > 0 }).OrderBy(static item => item.Param!.value)];
        if (items.Select(Stock).SequenceEqual(TmpExpItems.Where(static item => item.Num > 0).Select(Stock))) return;
        TmpExpItems = [.. items.Select(static item => ItemData.CreateItemDataForDisplay(item.ItemID!, item.Num))];
        mExpItemRows = page.ExpItemTemplate.Repeat(TmpExpItems, (row, item) =>
        {
            var hold = row.GameObject.Add<ExpItemTouchController>();
            hold.OnPointerDownFunc = () => mCurrentKyoukaItemHold = hold;
            hold.UseItemFunc = () => OnExpItemClick(item, false);
        });

        static (string?, int) Stock(ItemData item) => (item.ItemID, item.Num);
    }

    private void RefreshExpItemsButtonState()
    {
        foreach (var (row, item) in mExpItemRows.Zip(TmpExpItems))
        {
            row.Show(item.Param!, item.Num);
            GameUtility.SetText(row.Detail, LocalizedText.Get("sys.UE_EXP_VALUE", Written.Number(item.Param!.value)));
            row.Button!.Interactable = item.Num > 0;
        }
        if (Page<UnitEnhancePanel>(eTabButtons.Enhance) is { } page) page.UnitLevelupButton.Interactable = page.ExpItemHint.Enabled = TmpExpItems.Exists(static item => item.Num > 0);
    }

    private void OnExpItemClick(ItemData item, bool mayOverflow)
    {
        if (mSceneChanging || ExecQueuedKyokaRequest(SubmitUnitKyoka) || item.Num <= 0) return;
        if (!Unit.CheckGainExp())
        {
            EndHold();
            Popup.Refuse(CappedText);
        }
        else if (!mayOverflow && Unit.GetGainExpCap() - Unit.Exp is var room && room < item.Param!.value)
        {
            EndHold();
            UIUtility.ConfirmBox(LocalizedText.Get(ExpOverflowWarning, Written.Number(item.Param!.value - room), Written.Number(item.Param.value)), _ => OnExpItemClick(item, true), null);
        }
        else
        {
            OnUnitBulkLevelUp(new() { [item.ItemID!] = 1 });
            if (item.Num == 0) MySound.Instance.PlaySEOneShot("SE_0015");
        }
    }

    private void OnExpMaxOpen()
    {
        if (!Unit.CheckGainExp()) Popup.Refuse(CappedText);
        else Popup.Open<UnitLevelUpWindow>(UNIT_EXPMAX_UI_PATH, this)?.Init(Unit, TmpExpItems, OnUnitBulkLevelUp);
    }

    private void OnUnitBulkLevelUp(Dictionary<string, int> counts)
    {
        if (mSceneChanging) return;
        int level = Unit.Lv;
        mForgetLevels ??= Player.TrophyData.Remember();
        BeginStatusChangeCheck();
        foreach (var item in TmpExpItems)
        {
            for (int i = 0; i < counts.GetValueOrDefault(item.ItemID!) && Player.UseExpPotion(Unit, item); i++)
            {
                mUsedExpItems[item.ItemID!] = mUsedExpItems.GetValueOrDefault(item.ItemID!) + 1;
                QueueKyokaRequest(SubmitUnitKyoka);
            }
        }
        AnimateGainExp(Unit.Exp);
        RefreshExpItemsButtonState();
        UpdateGrowthBadges();
        if (Unit.Lv == level) return;
        EndHold();
        Run(PostUnitLevelUp(level), () => Fire(PIN_OUT_LEVEL_UP_SHOWN));
    }

    private void SubmitUnitKyoka()
    {
        Submit((answer, trophies, bingo) => new ReqUnitExpAdd(mCurrentUnitID, mUsedExpItems, answer, trophies, bingo), mForgetLevels);
        mUsedExpItems.Clear();
        mForgetLevels = null;
    }

    private IEnumerator PostUnitLevelUp(int prevLv)
    {
        var before = Unit;
        yield return WaitForKyokaRequestAsync();
        if (mWasRefused) yield break;
        while (mExpStart < mExpEnd) yield return null;
        ShowGrowth();
        PlayReaction();
        Player.UpdateUnitTrophyStates(false);
        yield return Present<GrowthBanner>(Prefab_LeveUp, banner => banner.Show($"{prevLv}", $"{Unit.Lv}"), "chara_0017");
        if (Unit.IsOpenCharacterQuest() && (Unit.OpenCharacterQuestOnLevelUp(prevLv) || Unit.OpenNewCharacterEpisodeOnLevelUp(prevLv)))
            yield return OpenCharacterQuestPopupInternalAsync();
        yield return ShowUnlockSkillEffect(before);
        CheckPlayBackUnlock();
    }

    private IEnumerator OpenCharacterQuestPopupInternalAsync()
    {
        Hub.AddCharacterQuestPopup(Unit);
        yield return Hub.ShowCharacterQuestPopupAsync(GameSettings.Instance.CharacterQuest_Unlock);
    }

    private void EndHold()
    {
        mCurrentKyoukaItemHold.OrNull()?.StatusReset();
        mCurrentKyoukaItemHold = null;
    }
}
