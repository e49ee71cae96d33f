namespace VIDA;

// Whom to raise beside the party.
public partial class PlayerData
{
    /// <summary>What all there is to read gives a unit.</summary>
    public int ExperienceInBag => Items.Where(static item => item.ItemType == EItemType.ExpUpUnit).Sum(static item => item.Num * item.Param!.value);

    /// <summary>A mission is done whose reward is still to be collected, and units learn from it.</summary>
    public bool MissionsTeach => TrophyData.TrophyStatesList.Exists(static state => state.Param?.IsShowBadge(state) == true
        && Array.Exists(state.Param.Items, static reward => Master.GetItemParam(reward.iname)?.type == EItemType.ExpUpUnit));

    /// <summary>
    /// Whoever stays at home, but would outdo the weakest fighter of the story's party after reading all that lies in the bag, even if that one read it instead.
    /// The bag lasts for one: for whoever has most diamonds, and of those for the strongest. Nobody, as long as somebody at home is stronger unread, since the
    /// party screen says so itself. Healers count as no weak fighters, as they are worth more than their power tells.
    /// </summary>
    public UnitData? FindPromising()
    {
        if (Partys.FirstOrDefault() is not { } party || ExperienceInBag is not (> 0 and var experience)) return null;
        UnitData[] fighters = [.. party.ToUnits().Take(party.MAX_MAINMEMBER).OfType<UnitData>()];
        if (fighters.Where(static unit => !unit.Heals).MinBy(static unit => unit.CalcTotalParameter()) is not { } weakest) return null;
        var others = (mUnits ?? []).FindAll(unit => !unit.IsRental && !fighters.Contains(unit));
        if (others.Exists(unit => unit.CalcTotalParameter() > weakest.CalcTotalParameter())) return null;
        int needed = weakest.PowerAfter(experience);
        // To try a unit out takes a copy of it, so those with fewer diamonds are only tried when nobody with more of them will do.
        return others.GroupBy(static unit => unit.Rarity).OrderByDescending(static same => same.Key)
            .Select(same => same.Select(unit => (Unit: unit, Power: unit.PowerAfter(experience))).MaxBy(static tried => tried.Power))
            .FirstOrDefault(best => best.Power > needed).Unit;
    }
}
