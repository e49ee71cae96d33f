namespace VIDA;

// Five things that the party carries into battle, always without a gap between them.
public partial class PartyWindow2
{
    protected const int CarriedItems = 5;

    public GenericSlot?[] ItemSlots = [];
    public GenericSlot?[] PopupItemSlots = [];
    public GameObject? AddItemOverlay;
    public GameObject? AddPopupItemOverlay;

    /// <summary>Shown while the quest allows nothing to be carried.</summary>
    public GameObject? NoItemText;

    protected ItemData?[] mCurrentItems = new ItemData?[CarriedItems];
    protected List<ItemData> mOwnItems = [];

    protected bool InventoryDirty
    {
        get
        {
            var inventory = Player.Inventory;
            return Enumerable.Range(0, CarriedItems).Any(i => Player.FindItemDataByItemParam(mCurrentItems[i]?.Param) != inventory[i]);
        }
    }

    private IEnumerable<ItemData> Usable => mOwnItems.Where(static item => item is { ItemType: EItemType.Used, Skill: not null, Param.IsExpire: false });

    /// <summary>Without an item, those behind move forward.</summary>
    protected virtual void SetItemSlot(int slotIndex, ItemData? item)
    {
        if (ItemSlots.Length == 0)
        {
            mCurrentItems[slotIndex] = item;
            return;
        }
        if (item == null)
        {
            for (int i = slotIndex; i < CarriedItems; i++) ShowItem(i, i + 1 < CarriedItems ? mCurrentItems[i + 1] : null);
            return;
        }
        var carried = new ItemData();
        carried.Setup(item.UniqueID, item.Param!, Math.Min(item.Num, item.Param!.invcap));
        ShowItem(slotIndex, carried);
        OnSlotChange(ItemSlots.ElementAtOrDefault(slotIndex));
        OnSlotChange(PopupItemSlots.ElementAtOrDefault(slotIndex));
    }

    protected virtual void OnItemSlotsChange()
    {
        Invite(AddItemOverlay, ItemSlots);
        Invite(AddPopupItemOverlay, PopupItemSlots);

        void Invite(GameObject? overlay, GenericSlot?[] slots)
        {
            if (!overlay) return;
            overlay!.SetActive(false);
            int free = Array.IndexOf(mCurrentItems, null);
            if (mItemsLocked || mCurrentQuest?.HasStarForThrift == true || Usable.All(item => SlotOf(item) >= 0) || slots.ElementAtOrDefault(free).OrNull() is not { } slot) return;
            overlay.Transform.SetParent(slot.Transform, keepWorld: false);
            overlay.SetActive(true);
        }
    }

    protected virtual void LoadInventory()
    {
        RefreshAllItemSlots();
        if (RemoveExpiredItem_Inventory()) RefreshAllItemSlots();
        OnItemSlotsChange();
    }

    protected void RefreshAllItemSlots()
    {
        var inventory = Player.Inventory;
        Array.Clear(mCurrentItems); // else an empty place would draw old ones forward
        for (int i = 0; i < CarriedItems; i++) SetItemSlot(i, inventory.ElementAtOrDefault(i));
        OnItemSlotsChange();
    }

    /// <summary>Drops what can no longer be used. True when there was something.</summary>
    protected bool RemoveExpiredItem_Inventory()
    {
        if (!Player.IsExistExpireItem_Inventory()) return false;
        ItemData[] left = [.. Player.Inventory.OfType<ItemData>().Where(static item => item.Param is { IsExpire: false })];
        mCurrentItems = new ItemData?[CarriedItems];
        left.CopyTo(mCurrentItems, 0);
        SaveInventory(true);
        return true;
    }

    protected void SaveInventory(bool force)
    {
        if (!force && (!mInitialized || !InventoryDirty)) return;
        for (int i = 0; i < CarriedItems; i++) Player.SetInventory(i, Player.FindItemDataByItemParam(mCurrentItems[i]?.Param));
        Player.SaveInventory();
    }

    private void StartItems()
    {
        mOwnItems = [.. Player.Items];
        GameUtility.SetGameObjectActive(AddItemOverlay, false);
        GameUtility.SetGameObjectActive(AddPopupItemOverlay, false);
    }

    private void ShowItem(int i, ItemData? item)
    {
        mCurrentItems[i] = item;
        ItemSlots.ElementAtOrDefault(i).OrNull()?.SetSlotData(item);
        PopupItemSlots.ElementAtOrDefault(i).OrNull()?.SetSlotData(item);
    }
}
