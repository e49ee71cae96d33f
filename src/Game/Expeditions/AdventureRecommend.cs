namespace VIDA;

/// <summary>Picks a full party of the strongest free units for each of some areas. Earlier areas get the stronger ones.</summary>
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
        var (conditions, size) = (area.NextQuest?.CondParam, new PartyData(PlayerPartyTypes.Adventure).MAX_UNIT);
        List<UnitData> party = [];
        foreach (var unit in mPlayerUnitData.Except(RecAdvDataList.SelectMany(static other => other.UnitList)))
        {
            if (party.Count < size && conditions?.IsUnitCond(unit, true) != false && !UnitSameGroupParam.IsSameUnitInParty([.. party], unit.UnitParam.iname)) party.Add(unit);
        }
        if (party.Count < size || conditions?.IsCondOnlyAllCombatPower(PartyUtility.CalcTotalCombatPower(party)) == false) return;
        area.UnitList = party;
        RecAdvDataList.Add(area);
    }
}
