/*
 * Joins a number and an id to the ItemParam that describes the item. One of the Setup methods has
 * to run first; before that most getters fall back to 0 or null, and ItemType to Used. Deserialize
 * goes through the Setup that looks up the name, which passes on to the one that takes an
 * ItemParam. Later changes keep the number from falling below 0, while the cap is applied only
 * when Num is read.
 */
namespace VIDA;

/// <summary>A stack of items that the player owns, or one made to be shown.</summary>
public partial class ItemData
{
    private long mUniqueID;
    internal ItemParam? mItemParam;
    private RarityParam? mRarityParam;
    private SkillData? mSkill;
    private ItemFlags mFlags;
    internal int mNum;

    [Flags]
    public enum ItemFlags { NewItem = 1, NewSkin = 2 }

    public long UniqueID => mUniqueID;
    public ItemParam? Param => mItemParam;
    public RarityParam? RarityParam => mRarityParam;
    public SkillData? Skill => mSkill;
    public int No => mItemParam?.no ?? 0;
    public string? ItemID => mItemParam?.iname;
    public EItemType ItemType => mItemParam?.type ?? EItemType.Used;
    public int Rarity => mItemParam?.rare ?? 0;
    public int HaveCap => mItemParam?.cap ?? 0;
    public int InventoryCap => mItemParam?.invcap ?? 0;
    public int Buy => mItemParam?.buy ?? 0;
    public int Sell => mItemParam?.sell ?? 0;
    public RecipeParam? Recipe => mItemParam?.Recipe;

    /// <summary>At most what can be held of the item.</summary>
    public int Num => mItemParam == null ? mNum : Math.Min(mNum, mItemParam.cap);

    /// <summary>
    /// Goes beyond the cap where Num doesn't: with 120 held and a cap of 99, this is 120 and Num is
    /// 99.
    /// </summary>
    public int NumNonCap => mNum;
    /// <summary>
    /// True while any are left; it doesn't tell whether some have been spent.
    /// </summary>
    public bool IsUsed => mNum > 0;

    public bool IsNew
    {
        get => GetFlag(ItemFlags.NewItem);
        set => Set(ItemFlags.NewItem, value);
    }

    public bool IsNewSkin
    {
        get => GetFlag(ItemFlags.NewSkin);
        set => Set(ItemFlags.NewSkin, value);
    }

    public bool Deserialize(Json_Item? json) => json != null && Setup(json.iid, json.iname, json.num);

    /// <summary>
    /// An unknown name is logged and gives false. Param is then null, while the id and the number
    /// stay as they were.
    /// </summary>
    public bool Setup(long iid, string iname, int num)
    {
        mItemParam = GameManager.Instance.MasterParam.GetItemParam(iname);
        if (mItemParam == null)
        {
            DebugUtility.LogError($"ItemParam iname \"{iname}\" not found.");
            return false;
        }
        mRarityParam = GameManager.Instance.MasterParam.GetRarityParam(mItemParam.rare);
        return Setup(iid, mItemParam, num);
    }

    /// <summary>
    /// Doesn't look up the rarity. Called directly on a new ItemData, it leaves RarityParam null,
    /// and GetRankCap gives 1.
    /// </summary>
    public bool Setup(long iid, ItemParam itemParam, int num)
    {
        mUniqueID = iid;
        mItemParam = itemParam;
        mNum = num;
        if (string.IsNullOrEmpty(itemParam.skill)) return true;
        mSkill = new SkillData();
        // GetRankCap reads the rarity, so the other Setup has to fetch that before it comes here.
        mSkill.Setup(itemParam.skill, 1, GetRankCap());
        return true;
    }

    public void Gain(int num) => mNum = Math.Max(mNum + num, 0);

    /// <summary>
    /// Taking more than there is leaves 0: with 3 held, Used(5) doesn't end at -2.
    /// </summary>
    public void Used(int num) => mNum = Math.Max(mNum - num, 0);

    public void SetNum(int num) => mNum = Math.Max(num, 0);

    public void SetFlag(ItemFlags flag) => mFlags |= flag;

    public void ResetFlag(ItemFlags flag) => mFlags &= ~flag;

    public void ResetAllFlag(ItemFlags flag) => mFlags = 0;

    /// <summary>
    /// If several flags are asked for at once, one that is set is enough.
    /// </summary>
    public bool GetFlag(ItemFlags flag) => (mFlags & flag) != 0;

    public int GetRankCap() => mRarityParam?.EquipEnhanceParam?.rankcap ?? 1;

    public bool CheckEquipEnhanceMaterial() => mItemParam?.CheckEquipEnhanceMaterial() == true;

    /// <summary>
    /// Not added to the player's items, and the id is 1 for whatever item it is. With an unknown
    /// name it still returns an ItemData, whose Param is null.
    /// </summary>
    public static ItemData CreateItemDataForDisplay(string iname, int num)
    {
        var item = new ItemData();
        item.Setup(1, iname, num);
        return item;
    }

    public override string ToString() => mItemParam?.name + GetType().FullName;

    private void Set(ItemFlags flag, bool on)
    {
        if (on) SetFlag(flag);
        else ResetFlag(flag);
    }
}
