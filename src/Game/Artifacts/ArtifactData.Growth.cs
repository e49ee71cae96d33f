/*
 * Turns experience into levels, and pieces with gold into rarity. The level is derived from mExp
 * through the master's table and held under LvCap, which belongs to the current rarity, so an
 * artifact at its cap has to rise in rarity before it can grow further. Both paths end by
 * rebuilding the skills and abilities that depend on level and rarity.
 */
namespace VIDA;

// Level and rarity.
public partial class ArtifactData
{
    [Flags]
    public enum RarityUpResults { Success = 0, NoLv = 1, NoGold = 2, NoKakera = 4, RarityMaxed = 8 }

    // Three kinds of items count as pieces: the artifact's own, those of its rarity and those of all artifacts.
    public ItemParam? Kakera => PieceOf(mArtifactParam?.kakera);
    public ItemParam? RarityKakera => PieceOf(Master.FixParam.ArtifactRarePiece?.ElementAtOrDefault(mRarity));
    public ItemParam? CommonKakera => PieceOf(Master.FixParam.ArtifactCommonPiece);
    public ItemData? KakeraData => GameManager.Instance.Player.FindItemDataByItemParam(Kakera);
    public ItemData? RarityKakeraData => GameManager.Instance.Player.FindItemDataByItemParam(RarityKakera);
    public ItemData? CommonKakeraData => GameManager.Instance.Player.FindItemDataByItemParam(CommonKakera);

    /// <summary>What lies in the bag would raise it by a level.</summary>
    public bool CanGrow => mLv < LvCap &&
        GetNextExp() <= GameManager.Instance.Player.Items.Sum(static item => item.Param is { type: EItemType.ExpUpArtifact } param ? (long)param.value * item.Num : 0);

    private static int[] ExpTable => Master.GetArtifactExpTable() ?? [];

    public static int StaticCalcExpFromLevel(int level) => ExpTable.Take(level).Sum();

    /// <summary>The first entry of the table is what level 1 takes, so gains count from the second.</summary>
    public static int StaticCalcLevelFromExp(int exp)
    {
        // With a table of 0, 100, 200, an exp of 99 stays at level 1, 100 gives level 2, and 300
        // gives level 3, where the table's end stops the loop. An empty table gives 1.
        var (level, total) = (1, 0);
        while (level < ExpTable.Length && (total += ExpTable[level]) <= exp) level++;
        return level;
    }

    public int GetLevelFromExp(int exp) => Math.Min(StaticCalcLevelFromExp(exp), LvCap);

    public int GetTotalExpFromLevel(int level) => StaticCalcExpFromLevel(Math.Min(level, LvCap));

    /// <summary>
    /// Reads the single entry that leads into the given level: with 0, 100, 200, level 2 gives 100.
    /// Beyond the table it gives 0.
    /// </summary>
    public int GetNextExpFromLevel(int level) => ExpTable.ElementAtOrDefault(Math.Max(Math.Min(level, LvCap) - 1, 0));

    public int GetShowExp() => mExp - GetTotalExpFromLevel(mLv);

    /// <summary>
    /// At the cap, the level above is clamped back to the cap, so an artifact with full experience
    /// needs 0.
    /// </summary>
    public int GetNextExp() => GetTotalExpFromLevel(mLv + 1) - mExp;

    public int GetGainExpCap() => GetTotalExpFromLevel(LvCap);

    public void GainExp(ItemData? item, int num)
    {
        if (item?.Param is not { type: EItemType.ExpUpArtifact } param || item.Num < num) return;
        GainExp(param.value * num);
        item.Used(num);
    }

    public void GainExp(int exp)
    {
        var old = mLv;
        // Experience beyond the cap is dropped, though the items that gave it are still used up.
        mExp = Math.Min(mExp + exp, GetGainExpCap());
        mLv = GetLevelFromExp(mExp);
        if (mLv != old) LevelUp();
    }

    public void LevelUp()
    {
        UpdateEquipEffect();
        UpdateLearningAbilities();
    }

    public int GetKakeraCreateNum() => mRarityParam?.ArtifactCreatePieceNum ?? 0;

    public int GetKakeraNeedNum() => mRarityParam?.ArtifactGouseiPieceNum ?? 0;

    public int GetKakeraChangeNum() => mRarityParam?.ArtifactChangePieceNum ?? 0;

    /// <summary>
    /// Only the artifact's own pieces count here, whereas a rise in rarity adds up all three
    /// stacks.
    /// </summary>
    public bool CheckEnableCreate() => mRarityParam != null
        && KakeraData is { Num: > 0 } pieces
        && pieces.Num >= GetKakeraCreateNum()
        && GameManager.Instance.Player.Gold >= mRarityParam.ArtifactCreateCost;

    public int GetKakeraNumForRarityUp() => GetKakeraDataListForRarityUp().Sum(stack => stack.Num);

    public List<ItemData> GetKakeraDataListForRarityUp() =>
        [.. new[] { KakeraData, RarityKakeraData, CommonKakeraData }.OfType<ItemData>()];

    /// <summary>Everything that stands in the way of the next rarity.</summary>
    public RarityUpResults CheckEnableRarityUp()
    {
        // Reasons are combined as flags: too low a level and too little gold give 1 | 2 = 3.
        var result = RarityUpResults.Success;
        if (mLv < LvCap) result |= RarityUpResults.NoLv;
        if (mRarity >= RarityCap) result |= RarityUpResults.RarityMaxed;
        if (GetKakeraNumForRarityUp() < GetKakeraNeedNum()) result |= RarityUpResults.NoKakera;
        if (GameManager.Instance.Player.Gold < (mRarityParam?.ArtifactRarityUpCost ?? 0)) result |= RarityUpResults.NoGold;
        return result;
    }

    /// <summary>Whether the pieces cover the number. The server takes them.</summary>
    public bool ConsumeKakera(int num) => num >= 1 && GetKakeraNumForRarityUp() >= num;

    public void RarityUp()
    {
        var player = GameManager.Instance.Player;
        if (mLv < LvCap || GetKakeraNumForRarityUp() < GetKakeraNeedNum()) return;
        // A shortage has already returned above, so this fails only for a need below 1. A missing
        // rarity record has a need of 0 and stops here too, which is why mRarityParam can be used
        // below.
        if (!ConsumeKakera(GetKakeraNeedNum()))
        {
            DebugUtility.LogWarning("カケラが不足している場合");
            return;
        }
        if (player.Gold < mRarityParam!.ArtifactRarityUpCost) return;
        player.GainGold(-mRarityParam.ArtifactRarityUpCost);
        mRarity = Math.Min(Math.Max(mRarity + 1, mArtifactParam!.rareini), mArtifactParam.raremax);
        // LvCap and the costs follow the new record from here on, so the unchanged level may lie
        // below the cap again.
        mRarityParam = Master.GetRarityParam(mRarity);
        UpdateEquipEffect();
        // Known abilities were set up with the old rarity and have to be set up again.
        UpdateLearningAbilities(true);
    }

    /// <summary>
    /// The rate is a percentage, and 100 without a rarity record. Multiplying first keeps the
    /// fraction until the end: 150 at 75 gives 11250 / 100 = 112.
    /// </summary>
    public int GetSellPrice() => (mArtifactParam?.sell ?? 0) * (mRarityParam?.ArtifactCostRate ?? 100) / 100;

    private static ItemParam? PieceOf(string? iname) => string.IsNullOrEmpty(iname) ? null : Master.GetItemParam(iname);
}
