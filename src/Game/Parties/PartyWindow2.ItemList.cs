using System.Collections;
using System.Diagnostics;

namespace VIDA;

// The list from which the player fills the places for items. Its entry 0 takes an item out, entry n is the player's item n - 1.
public partial class PartyWindow2
{
    private const int RemoveEntry = 0;

    private static readonly TimeSpan WorkPerFrame = TimeSpan.FromMilliseconds(2);

    public VirtualList? ItemList;
    public ListItemEvents? ItemListItem;
    public VIDA_Button? ItemRemoveItem;
    public VIDA_Button? CloseItemList;
    public bool AlwaysShowRemoveItem;

    public VIDA_ToggleButton? ItemFilter_All;
    public VIDA_ToggleButton? ItemFilter_Offense;
    public VIDA_ToggleButton? ItemFilter_Support;

    /// <summary>They mark the entries that are in the places for items.</summary>
    public RectTransform?[] ChosenItemBadges = [];

    public RectTransform? ItemListHilit;
    public string ItemListHilitParent = "";
    public RectTransform? ItemListPopupHilit;
    public string ItemListPopupHilitParent = "";

    private readonly List<RectTransform> mItemPoolA = [];
    private readonly List<RectTransform> mItemPoolB = [];
    private VIDA_ToggleButton?[] mItemFilterToggles = [];
    private ItemFilterTypes mItemFilter;

    protected enum ItemFilterTypes
    {
        All = 0,
        Offense = 1,
        Support = 2,
    }

    private static void PutAway(RectTransform? node)
    {
        if (!node) return;
        node!.SetParent(UIUtility.Pool, keepWorld: false);
        node.GameObject.SetActive(false);
    }

    private static void AttachAndShow(RectTransform node, Transform parent, string subPath)
    {
        node.SetParent((subPath == "" ? null : parent.Find(subPath)) ?? parent, keepWorld: false);
        node.GameObject.SetActive(true);
    }

    private static bool Suits(ItemData item, ItemFilterTypes filter) => filter switch
    {
        ItemFilterTypes.Offense => item.Skill!.EffectType is SkillEffectTypes.Attack or SkillEffectTypes.Debuff or SkillEffectTypes.FailCondition
            or SkillEffectTypes.RateDamage or SkillEffectTypes.RateDamageCurrent,
        ItemFilterTypes.Support => item.Skill!.EffectType is SkillEffectTypes.Heal or SkillEffectTypes.RateHeal or SkillEffectTypes.Buff
            or SkillEffectTypes.CureCondition or SkillEffectTypes.DisableCondition or SkillEffectTypes.Revive or SkillEffectTypes.GemsIncDec,
        _ => true,
    };

    private void ListenToItems()
    {
        Listen(CloseItemList, OnCloseItemListClick);
        Listen(ItemRemoveItem, OnItemRemoveSelect);
        foreach (var slot in ItemSlots) slot.OrNull()?.OnSelect = OnItemSlotClick;
        foreach (var slot in PopupItemSlots) slot.OrNull()?.OnSelect = OnPopupItemSlotClick;
        mItemFilterToggles = [ItemFilter_All, ItemFilter_Offense, ItemFilter_Support];
        foreach (var toggle in mItemFilterToggles) Listen(toggle, OnItemFilterChange);
        ShowItemFilter();
        GameUtility.SetGameObjectActive(ItemListItem, false);
        if (ItemList) ItemList!.OnGetItemObject = OnGetItemListItem;
        StartTask(PopulateItemList());
    }

    /// <summary>What was put away is no part of the window any more, and would outlive it.</summary>
    private void DestroyItemList()
    {
        GameUtility.DestroyGameObjects<RectTransform>([.. mItemPoolA, .. mItemPoolB, .. ChosenItemBadges, ItemListHilit, ItemListPopupHilit]);
        GameUtility.DestroyGameObject(ItemRemoveItem);
    }

    private void OnItemFilterChange(VIDA_Button button)
    {
        int filter = Array.IndexOf(mItemFilterToggles, button);
        if (!button.Interactable || filter == (int)mItemFilter) return;
        mItemFilter = (ItemFilterTypes)filter;
        ShowItemFilter();
        RefreshItemList();
    }

    private void ShowItemFilter()
    {
        for (int i = 0; i < mItemFilterToggles.Length; i++) mItemFilterToggles[i].OrNull()?.IsOn = i == (int)mItemFilter;
    }

    private int EntryOf(ItemData? carried) => carried == null ? -1 : mOwnItems.FindIndex(item => item.Param == carried.Param) + 1;

    private int SlotOf(ItemData item) => Array.FindIndex(mCurrentItems, carried => carried != null && carried.Param == item.Param);

    private void RefreshItemList()
    {
        if (ItemList.OrNull() is { } list)
        {
            var current = mCurrentItems[mSelectedSlotIndex];
            list.ClearItems();
            if (current != null || AlwaysShowRemoveItem) list.AddItem(RemoveEntry);
            ItemData[] carried = [.. mCurrentItems.Select(item => Player.FindItemDataByItemParam(item?.Param)).OfType<ItemData>()];
            var others = Usable.Where(item => Suits(item, mItemFilter)).Except(carried);
            foreach (var item in carried.Where(static item => !item.Param!.IsExpire).Concat(others)) list.AddItem(mOwnItems.IndexOf(item) + 1);
            list.Refresh(true);
            PutAway(ItemListHilit);
            if (ItemListHilit && EntryOf(current) is > RemoveEntry and var entry && list.FindItem(entry) is { } shown) AttachAndShow(ItemListHilit!, shown, ItemListHilitParent);
            for (int i = 0; i < ChosenItemBadges.Length; i++)
            {
                PutAway(ChosenItemBadges[i]);
                if (i != mSelectedSlotIndex && ChosenItemBadges[i].OrNull() is { } badge && list.FindItem(EntryOf(mCurrentItems.ElementAtOrDefault(i))) is { } chosen) AttachAndShow(badge, chosen, "");
            }
        }
        PutAway(ItemListPopupHilit);
        if (ItemListPopupHilit && PopupItemSlots.ElementAtOrDefault(mSelectedSlotIndex).OrNull() is { } slot)
            AttachAndShow(ItemListPopupHilit!, slot.Transform, ItemListPopupHilitParent);
        Fire(PIN_OUTPUT_ITEM_SELSTART);
    }

    private RectTransform? OnGetItemListItem(int id, int old, RectTransform? current)
    {
        var remove = ItemRemoveItem.OrNull()?.Transform as RectTransform;
        if (id == RemoveEntry) return remove;
        if (!ItemListItem) return null;
        var entry = current;
        if (old <= RemoveEntry || entry is null)
        {
            if (current is not null && current == remove) current.SetParent(UIUtility.Pool, keepWorld: false);
            entry = mItemPoolA.LastOrDefault() ?? CreateItemListItem();
            mItemPoolA.Remove(entry);
            mItemPoolB.Add(entry);
        }
        var item = mOwnItems[id - 1];
        DataSource.Bind(entry.GameObject, item);
        entry.GameObject.SetActive(true);
        GameParameter.UpdateAll(entry.GameObject);

        int slot = SlotOf(item);
        if (ItemListHilit.OrNull() is { } highlight)
        {
            if (slot >= 0 && slot == mSelectedSlotIndex) AttachAndShow(highlight, entry, ItemListHilitParent);
            else if (highlight.Parent == (entry.Find(ItemListHilitParent) ?? entry)) PutAway(highlight);
        }
        foreach (var badge in ChosenItemBadges)
            if ((slot < 0 || slot == mSelectedSlotIndex) && badge && badge!.Parent == entry) PutAway(badge);
        if (slot >= 0 && slot != mSelectedSlotIndex && ChosenItemBadges.ElementAtOrDefault(slot).OrNull() is { } own) AttachAndShow(own, entry, "");
        return entry;
    }

    private RectTransform CreateItemListItem()
    {
        var entry = Objects.Copy(ItemListItem!);
        entry.OnSelect = OnItemSelect;
        return (RectTransform)entry.Transform;
    }

    /// <summary>Prepares a screen of entries, a few in each frame.</summary>
    private IEnumerator PopulateItemList()
    {
        if (!ItemList || !ItemListItem) yield break;
        var watch = Stopwatch.StartNew();
        while (mItemPoolA.Count < ItemList!.NumVisibleItems)
        {
            var entry = CreateItemListItem();
            entry.SetParent(UIUtility.Pool, keepWorld: false);
            mItemPoolA.Add(entry);
            if (watch.Elapsed < WorkPerFrame) continue;
            yield return null;
            watch.Restart();
        }
    }

    /// <summary>What is carried already changes places with what was here.</summary>
    private void OnItemSelect(GameObject entry)
    {
        var old = mCurrentItems[mSelectedSlotIndex];
        int place = mSelectedSlotIndex;
        while (place > 0 && mCurrentItems[place - 1] == null) place--;
        if (DataSource.FindDataOfClass<ItemData>(entry, null) is { } chosen && chosen != old)
        {
            int other = SlotOf(chosen);
            if (other >= 0 && old == null)
            {
                place--;
            }
            else
            {
                SetItemSlot(place, chosen);
                if (other >= 0) SetItemSlot(other, old);
            }
        }
        mSelectedSlotIndex = Math.Min(place + 1, CarriedItems - 1);
        RefreshItemList();
        OnItemSlotsChange();
        EndItemChange();
    }

    private void OnItemRemoveSelect(VIDA_Button button)
    {
        SetItemSlot(mSelectedSlotIndex, null);
        OnItemSlotsChange();
        RefreshItemList();
        EndItemChange();
    }

    private void EndItemChange()
    {
        SaveInventory(false);
        if (PopupItemSlots.Length == 0) Fire(PIN_OUTPUT_ITEM_SELEND);
    }

    private void OnItemSlotClick(GenericSlot slot, bool interactable) => SelectItemSlot(Array.IndexOf(ItemSlots, slot), interactable);
    private void OnPopupItemSlotClick(GenericSlot slot, bool interactable) => SelectItemSlot(Array.IndexOf(PopupItemSlots, slot), interactable);
    private void OnItemSlotOpenClick(VIDA_Button button) => SelectItemSlot(0, true);

    private void SelectItemSlot(int index, bool interactable)
    {
        if (!interactable || !mInitialized || index is < 0 or >= CarriedItems) return;
        mSelectedSlotIndex = index;
        RefreshItemList();
    }

    private void OnCloseItemListClick(VIDA_Button button)
    {
        if (button.Interactable) Fire(PIN_OUTPUT_ITEM_SELEND);
    }
}
