namespace VIDA;

// Items, and the five that go into battle.
public partial class PlayerData
{
    /// <summary>With <paramref name="all"/>, things whose time is over count too.</summary>
    public ItemData? FindItemDataByItemID(string? iname, bool all = false) => string.IsNullOrEmpty(iname)
        ? null
        : mItems?.Find(item => item.ItemID == iname && (all || item.Param is not { IsExpire: true }));

    public ItemData? FindItemDataByItemParam(ItemParam? param) =>
        param == null ? null : mItems?.Find(item => item.Param == param && !param.IsExpire);

    public ItemData? FindByItemID(string? itemID) => itemID == null ? null : mID2ItemData.GetValueOrDefault(itemID);

    public bool HasItem(string? iname) => FindItemDataByItemID(iname) is { Num: > 0 };

    public int GetItemAmount(string? iname, bool noCap = false) =>
        FindItemDataByItemID(iname) is { } item ? noCap ? item.NumNonCap : item.Num : 0;

    public bool ItemEntryExists(string iname) => mID2ItemData.ContainsKey(iname);

    public int GetItemSlotAmount() => mItems?.Count(item => item.Num != 0) ?? 0;

    public bool CheckItemCapacity(ItemParam item, int num) => ITEM_CAP - num >= (FindItemDataByItemParam(item)?.NumNonCap ?? 0);

    public bool CheckEnableConvertGold() => Items.Exists(item => item.ItemType == EItemType.GoldConvert && item.Num > 0);

    /// <summary>What restores stamina, in the order of the master data.</summary>
    public IEnumerable<ItemData> Food => Items.Where(static item => item is { ItemType: EItemType.ApHeal, Num: > 0 }).OrderBy(static item => item.No);

    public bool IsHaveHealAPItems() => Food.Any();

    /// <summary>What there is now, to compare with later.</summary>
    public Dictionary<ItemParam, int> CreateItemSnapshot()
    {
        var snapshot = new Dictionary<ItemParam, int>();
        foreach (var item in mItems ?? [])
            if (item.Param != null) snapshot[item.Param] = item.NumNonCap;
        return snapshot;
    }

    /// <summary>A negative number takes away.</summary>
    public void GainItem(string itemID, int num)
    {
        if (FindByItemID(itemID) is { } known)
        {
            known.Gain(num);
            return;
        }
        var item = new ItemData();
        item.Setup(0, itemID, num);
        item.IsNew = true;
        if (item.ItemType == EItemType.UnitSkin) item.IsNewSkin = true;
        (mItems ??= []).Add(item);
        mID2ItemData[itemID] = item;
    }

    public void ClearItems()
    {
        mItems?.Clear();
        mID2ItemData.Clear();
    }

    public void ClearNewItemFlags()
    {
        foreach (var item in mItems ?? []) item.IsNew = false;
    }

    public void ClearItemFlags(ItemData.ItemFlags flags)
    {
        if (flags == 0) return;
        foreach (var item in mItems ?? []) item.ResetFlag(flags);
    }

    public void SetInventory(int index, ItemData? item)
    {
        if (0 <= index && index < INVENTORY_SIZE) mInventory[index] = item;
    }

    public ItemData? FindInventoryByItemID(string? iname) =>
        string.IsNullOrEmpty(iname) ? null : Array.Find(mInventory, item => item != null && item.ItemID == iname);

    public bool IsExistExpireItem_Inventory() => Array.Exists(mInventory, item => item?.Param is { IsExpire: true });

    public void SaveInventory()
    {
        for (int i = 0; i < INVENTORY_SIZE; i++)
        {
            string key = PlayerPrefsUtility.PLAYERDATA_INVENTORY + i;
            if (mInventory[i] is { } item) PlayerPrefsUtility.SetString(key, item.ItemID);
            else PlayerPrefsUtility.DeleteKey(key);
        }
    }

    /// <summary>Fills the slots with what the player put there last.</summary>
    public void UpdateInventory()
    {
        for (int i = 0; i < INVENTORY_SIZE; i++)
            mInventory[i] = FindItemDataByItemID(PlayerPrefsUtility.GetString(PlayerPrefsUtility.PLAYERDATA_INVENTORY + i));
    }
}
