namespace VIDA;

/// <summary>Picks a full party of free units for each of some areas: those who bring more home from there, else the strongest. Earlier areas choose first.</summary>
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
        List<UnitData> free = [.. mPlayerUnitData.Except(RecAdvDataList.SelectMany(static other => other.UnitList))];
        // Those whom the area names bring more home than stronger ones, if there are enough of them.
        var party = area.UnitGroupList.Select(group => Pick(area, free.OrderByDescending(unit => group.IsInGroup(unit.UnitID!)))).FirstOrDefault(picked => BringsMore(picked, area)) ?? Pick(area, free);
        if (party is null) return;
        area.UnitList = party;
        RecAdvDataList.Add(area);
    }

    /// <summary>The first of the units that may go together; null if they are too few or too weak.</summary>
    private static List<UnitData>? Pick(AdventureData area, IEnumerable<UnitData> units)
    {
        var (conditions, size) = (area.NextQuest?.CondParam, new PartyData(PlayerPartyTypes.Adventure).MAX_UNIT);
        List<UnitData> party = [];
        foreach (var unit in units)
        {
            if (party.Count < size && conditions?.IsUnitCond(unit, true) != false && !UnitSameGroupParam.IsSameUnitInParty([.. party], unit.UnitParam.iname)) party.Add(unit);
        }
        return party.Count < size || conditions?.IsCondOnlyAllCombatPower(PartyUtility.CalcTotalCombatPower(party)) == false ? null : party;
    }

    private static bool BringsMore(List<UnitData>? units, AdventureData area)
    {
        if (units is null) return false;
        var party = new PartyData(PlayerPartyTypes.Adventure);
        foreach (var (i, unit) in units.Index()) party.SetUnitUniqueID(i, unit.UniqueID);
        return AdventureManager.CalcSpcUnitGroupApplyInfo(party, area).Contains(true);
    }
}
