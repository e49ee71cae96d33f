namespace VIDA;

// What the player could do for the unit now.
public partial class UnitData
{
    /// <summary>Whether some worn equipment can be strengthened.</summary>
    public bool CheckEnableEnhanceEquipment() => PresentJobs.Where(job => job.IsActivated).SelectMany(job => job.Equips)
        .Any(equip => equip.IsValid() && equip.IsEquiped() && equip.Rank < equip.GetRankCap() && equip.GetRankCap() > 1);

    /// <summary>Whether some job waits for the item.</summary>
    public bool CheckEnableEquipment(ItemParam item) => item.type == EItemType.Equip
        && mLv >= item.equipLv
        && PresentJobs.Take(mNumJobsAvailable).SelectMany(job => job.Equips).Any(equip => equip.ItemParam == item && !equip.IsEquiped());

    public bool CheckEnableEquipmentBadge() => PresentJobs.Take(mNumJobsAvailable).Where(job => job.IsActivated)
        .SelectMany(job => job.Equips)
        .Any(equip => equip.ItemParam is { } item && !equip.IsEquiped() && mLv >= item.equipLv && CanGet(item));

    public void UpdateBadge() => SetBadgeState(UnitBadgeTypes.EnableAwaking, CheckUnitAwakingUlmy());

    /// <summary>Sets all marks that say what can grow.</summary>
    public void UpdateGrowthBadges()
    {
        var player = GameManager.Instance.Player;
        UpdateBadge();
        SetBadgeState(UnitBadgeTypes.EnableEquipment, player.IsInStory(this) && player.WouldBeBetter(this));
    }

    public void SetBadgeState(UnitBadgeTypes type, bool flag)
    {
        if (flag) BadgeState |= type;
        else BadgeState &= ~type;
    }

    /// <summary>Whether common pieces can stand in for the item of a slot.</summary>
    public bool CheckCommon(int jobNo, int slot)
    {
        if (GetJobData(jobNo) is not { } job || Master.GetItemParam(job.GetRankupItemID(job.Rank, slot)) is not { } item) return false;
        var player = GameManager.Instance.Player;
        if (!item.IsCommon || player.GetItemAmount(item.iname) > 0) return false;
        bool isSoul = job.Rank == 0;
        return Master.GetCommonEquip(item, isSoul) is { } substitute && Master.GetCommonEquipPrice(item, isSoul) is { } price && player.GetItemAmount(substitute.iname) >= price.Num;
    }

    private static bool CanGet(ItemParam item)
    {
        var player = GameManager.Instance.Player;
        return player.HasItem(item.iname) || player.CheckEnableCreateItem(item, true, 1, null);
    }
}
