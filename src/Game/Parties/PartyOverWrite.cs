namespace VIDA;

/// <summary>The loadouts of one party.</summary>
public partial class PartyOverWrite
{
    private eOverWritePartyType mPatryType;
    private UnitOverWriteData?[]? mOverWriteDatas;
    private int mPartyNo;

    public eOverWritePartyType PatryType => mPatryType;

    /// <summary>One for each slot.</summary>
    public UnitOverWriteData?[]? Units => mOverWriteDatas;

    /// <summary>Tells parties of the same kind apart.</summary>
    public int PartyNo => mPartyNo;

    public void Deserialize(JSON_PartyOverWrite json)
    {
        mPatryType = UnitOverWriteUtility.String2OverWritePartyType(json.ptype);
        mOverWriteDatas = null;
        mPartyNo = 0;
        if (json.unit_ow == null) return;
        mOverWriteDatas = [.. json.unit_ow.Select(source =>
        {
            var loadout = new UnitOverWriteData();
            loadout.Deserialize(source);
            return loadout;
        })];
        mPartyNo = json.party_no;
    }

    /// <summary>The first loadout of the unit.</summary>
    internal UnitOverWriteData? Find(long unitId) =>
        mOverWriteDatas == null ? null : Array.Find(mOverWriteDatas, loadout => loadout?.UniqueID == unitId);
}
