/*
 * Holds one equipment slot: the item it asks for, whether that item is in it, and the experience,
 * rank and skill that follow. Setup names the item and has to come before Equip, which ignores any
 * other item. Rank is kept alongside mExp and recalculated whenever Equip or GainExp changes it;
 * the skill is then set up for that rank. The thresholds come from the rarity's enhancement data
 * through StepOf.
 */
namespace VIDA;

/// <summary>One of the slots that a job asks to be filled before its next rank, and the state of the item in it.</summary>
public partial class EquipData
{
    private long mUniqueID;
    internal ItemParam? mItemParam;
    private RarityParam? mRarityParam;
    private int mExp;
    private int mRank = 1;
    private SkillData? mSkill;
    internal bool mEquiped;

    public long UniqueID => mUniqueID;
    public ItemParam? ItemParam => mItemParam;
    public RarityParam? RarityParam => mRarityParam;
    public string? ItemID => mItemParam?.iname;
    public int Rank => mRank;
    public EItemType ItemType => mItemParam?.type ?? EItemType.Used;
    public int Rarity => mItemParam?.rare ?? 0;
    public int Exp => mExp;
    public SkillData? Skill => mSkill;

    /// <summary>
    /// Returns false for an empty or unknown id, with the slot already reset. On success the item
    /// is known but not yet equipped.
    /// </summary>
    public bool Setup(string? item_iname)
    {
        Reset();
        if (string.IsNullOrEmpty(item_iname)) return false;
        mItemParam = GameManager.Instance.MasterParam.GetItemParam(item_iname);
        if (mItemParam == null) return false;
        mRarityParam = GameManager.Instance.MasterParam.GetRarityParam(mItemParam.rare);
        SetupSkill(CalcRank());
        return true;
    }

    public void Reset()
    {
        mUniqueID = 0;
        mItemParam = null;
        mSkill = null;
        mExp = 0;
        mRank = 1;
        mEquiped = false;
    }

    public void Equip(Json_Equip? json)
    {
        if (json != null) Equip(json.iname, json.iid, json.exp);
    }

    public void Equip(string iname, long iid, int exp)
    {
        // An id of 0 means that nothing is equipped, and a name other than the slot's is refused;
        // either way the state stays untouched.
        if (mItemParam == null || iid == 0 || iname != mItemParam.iname) return;
        mUniqueID = iid;
        mExp = exp;
        // Reads mExp, so the experience has to be set first.
        mRank = CalcRank();
        mEquiped = true;
        SetupSkill(mRank);
    }

    public bool IsValid() => mItemParam != null;

    public bool IsEquiped() => mEquiped;

    /// <summary>
    /// Without enhancement data the cap is 1, so the item stays at its first rank.
    /// </summary>
    public int GetRankCap() => mRarityParam?.EquipEnhanceParam?.rankcap ?? 1;

    /// <summary>The experience that a rank takes.</summary>
    public int GetNextExp(int rank)
    {
        AssertRank(rank);
        return StepOf(rank);
    }

    /// <summary>The experience that all ranks up to this one take.</summary>
    public int GetNeedExp(int rank)
    {
        // Includes the step of rank 1 itself. With steps of 0, 100 and 200, rank 3 needs 300.
        AssertRank(rank);
        return Enumerable.Range(1, rank).Sum(StepOf);
    }

    public int CalcRankFromExp(int current)
    {
        // Climbs while the running total is covered and the cap isn't reached; meeting a threshold
        // exactly is enough. With steps of 0, 100 and 200, 150 passes 0 and 100 but not 300, which
        // gives rank 2. The result is at least 1, even if the first step isn't covered.
        var (rank, total) = (0, 0);
        while (rank < GetRankCap() && (total += StepOf(rank + 1)) <= current) rank++;
        return Math.Max(rank, 1);
    }

    public int CalcRank() => CalcRankFromExp(mExp);

    public int GetExp() => GetExpFromExp(mExp);

    /// <summary>
    /// What lies beyond the start of the current rank: with the same steps, 150 is rank 2, which
    /// needs 100, so 50 remain.
    /// </summary>
    public int GetExpFromExp(int current) => current - GetNeedExp(CalcRankFromExp(current));

    public int GetNextExp() => GetNextExpFromExp(mExp);

    public int GetNextExpFromExp(int current) => MasterParam.ExpToNext(current, GetRankCap(), StepOf);

    public void GainExp(int exp)
    {
        // The sum isn't cut off at the cap; there the rank stops while the experience goes on
        // growing.
        mExp += exp;
        mRank = CalcRank();
        if (mSkill != null) SetupSkill(mRank);
    }

    public void UpdateParam() => mSkill?.UpdateParam();

    public int GetEnhanceCostScale() => mRarityParam?.EquipEnhanceParam?.cost_scale ?? 0;

    /// <summary>What strengthened the item comes back when the job leaves its rank.</summary>
    public List<ItemData>? GetReturnItemList()
    {
        // Null means no equipped item or no data for its rank; an empty list means that the rank
        // gives nothing back.
        if (mItemParam == null || !mEquiped || mRarityParam?.EquipEnhanceParam?.GetRankParam(mRank) is not { } rank) return null;
        var items = new List<ItemData>();
        foreach (var returned in rank.return_item.Where(r => !string.IsNullOrEmpty(r.iname) && r.num > 0))
        {
            var item = new ItemData();
            item.Setup(0, returned.iname, returned.num);
            items.Add(item);
        }
        return items;
    }

    public override string ToString() => $"ItemParam=[{mItemParam}] ({nameof(EquipData)})";

    /// <summary>
    /// A rank without data costs 0.
    /// </summary>
    private int StepOf(int rank) => mRarityParam?.EquipEnhanceParam?.GetRankParam(rank)?.need_point ?? 0;

    private void SetupSkill(int rank)
    {
        if (string.IsNullOrEmpty(mItemParam?.skill)) return;
        // Reuses the existing object, so whoever holds Skill sees the new rank, until Reset drops
        // it.
        mSkill ??= new SkillData();
        mSkill.Setup(mItemParam.skill, rank, GetRankCap());
    }

    /// <summary>
    /// Valid ranks run from 1 to the cap, both included.
    /// </summary>
    private void AssertRank(int rank) => DebugUtility.Assert(
        rank >= 1 && rank <= GetRankCap(), $"アイテムのレアリティ{Rarity}には指定ランク{rank}の情報に存在しない。");
}
