namespace VIDA;

// Whom to raise beside the party.
public partial class PlayerData
{
    /// <summary>What all there is to read gives a unit.</summary>
    public int ExperienceInBag => Items.Where(static item => item.ItemType == EItemType.ExpUpUnit).Sum(static item => item.Num * item.Param!.value);

    /// <summary>
    /// Somebody who stays behind now, but would outdo the weakest who fights for the story after reading all that lies in the bag, even if that one read it instead. It
    /// lasts for one: for whoever has most diamonds, and would be the strongest of those. Nobody, as long as somebody at home needn't read for that, since the party says
    /// so itself. Whoever heals is worth more than power tells.
    /// </summary>
    public UnitData? FindPromising()
    {
        if (Partys.FirstOrDefault() is not { } party || ExperienceInBag is not (> 0 and var experience)) return null;
        UnitData[] fighters = [.. party.ToUnits().Take(party.MAX_MAINMEMBER).OfType<UnitData>()];
        var others = (mUnits ?? []).FindAll(unit => !unit.IsRental && !fighters.Contains(unit));
        if (fighters.Where(static unit => !unit.Heals).MinBy(static unit => unit.CalcTotalParameter()) is not { } weakest) return null;
        if (others.Exists(unit => unit.CalcTotalParameter() > weakest.CalcTotalParameter())) return null;
        int needed = weakest.PowerAfter(experience);
        return others.FindAll(unit => unit.PowerAfter(experience) > needed).MaxBy(unit => (unit.Rarity, unit.PowerAfter(experience)));
    }
}
