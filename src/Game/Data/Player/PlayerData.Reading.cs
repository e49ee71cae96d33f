namespace VIDA;

// What there is to read.
public partial class PlayerData
{
    /// <summary>What all there is to read gives a unit.</summary>
    public int ExperienceInBag => Items.Where(static item => item.ItemType == EItemType.ExpUpUnit).Sum(static item => item.Num * item.Param!.value);

    /// <summary>A mission is done whose reward is still to be collected, and units learn from it.</summary>
    public bool MissionsTeach => TrophyData.TrophyStatesList.Exists(static state => state.Param?.IsShowBadge(state) == true
        && Array.Exists(state.Param.Items, static reward => Master.GetItemParam(reward.iname)?.type == EItemType.ExpUpUnit));
}
