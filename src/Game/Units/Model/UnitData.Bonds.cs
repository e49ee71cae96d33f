namespace VIDA;

// Bonds that count for the unit.
public partial class UnitData
{
    private string mBondFromUnitIname = "";
    private List<BondData>? mBondDataList;

    /// <summary>A unit that another one turned into keeps the bonds of the other.</summary>
    public string BondFromUnitIname
    {
        get => mBondFromUnitIname;
        set => mBondFromUnitIname = value;
    }

    /// <summary>Without a list, the player's bonds count.</summary>
    public List<BondData>? BondDataList
    {
        get => mBondDataList;
        set => mBondDataList = value;
    }
}
