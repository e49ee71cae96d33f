namespace VIDA;

/// <summary>
/// Picks a full party for each of some areas: those who bring more home together, if they are all free and may go, or else the strongest. Earlier areas get
/// the stronger ones.
/// </summary>
public class AdventureRecommend
{
    private List<UnitData> mPlayerUnitData = [];
    private List<AdventureData> mDataList = [];

    /// <summary>The areas that got a party. It stands in their own list of units.</summary>
    public List<AdventureData> RecAdvDataList { get; } = [];

    public void SetUp(List<AdventureData> areas)
    {
        mDataList = areas;
        mPlayerUnitData = [.. GameManager.Instance.Player.Units!.Where(static unit => !unit.IsRental).Except(AdventureManager.GetDispatchedUnitList())
            .OrderByDescending(static unit => unit.CalcTotalParameter())];
    }

    public void Refresh()
    {
        RecAdvDataList.Clear();
        mDataList.ForEach(CreateRecommendParty);
    }

    public List<UnitData> GetRecommendUnitList(string area_iname) => RecAdvDataList.Find(area => area.AreaIname == area_iname)?.UnitList ?? [];

    private void CreateRecommendParty(AdventureData area)
    {
        UnitData[] free = [.. mPlayerUnitData.Except(RecAdvDataList.SelectMany(static other => other.UnitList))];
        var together = area.UnitGroupList.Select(group => (Group: group, Party: Gather(area, free.OrderByDescending(unit => group.IsInGroup(unit.UnitParam.iname)))))
            .FirstOrDefault(static found => found.Party is { } party && party.Count(unit => found.Group.IsInGroup(unit.UnitParam.iname)) == Math.Min(party.Count, found.Group.units!.Length));
        if ((together.Party ?? Gather(area, free)) is not { } chosen) return;
        area.UnitList = chosen;
        RecAdvDataList.Add(area);
    }

    /// <summary>The first who may go there, or null if that isn't a full party.</summary>
    private static List<UnitData>? Gather(AdventureData area, IEnumerable<UnitData> candidates)
    {
        var (conditions, size) = (area.NextQuest?.CondParam, new PartyData(PlayerPartyTypes.Adventure).MAX_UNIT);
        List<UnitData> party = [];
        foreach (var unit in candidates)
        {
            if (party.Count < size && conditions?.IsUnitCond(unit, true) != false && !UnitSameGroupParam.IsSameUnitInParty([.. party], unit.UnitParam.iname)) party.Add(unit);
        }
        return party.Count < size || conditions?.IsCondOnlyAllCombatPower(PartyUtility.CalcTotalCombatPower(party)) == false ? null : party;
    }
}
