/*
 * Reads the guards' parties, which name their units by id, and the unit records, from which
 * CreateNPCUnitData builds a new unit for an id.
 */
namespace VIDA;

public sealed record GvGNPCPartyDetailParam(int Order, int Unit1Id, int Unit2Id, int Unit3Id);

/// <summary>The guards of a place that no guild holds.</summary>
public class GvGNPCPartyParam : GvGMasterParam<JSON_GvGNPCPartyParam>
{
    public int Id;
    public List<GvGNPCPartyDetailParam> Party = [];

    public override bool Deserialize(JSON_GvGNPCPartyParam? json)
    {
        if (json == null) return false;
        Id = json.id;
        // A missing party becomes an empty list and null rows are left out. The rest stay as sent,
        // not sorted by Order.
        Party = [.. (json.party ?? []).Where(static row => row != null).Select(static row => new GvGNPCPartyDetailParam(row.order, row.unit1_id, row.unit2_id, row.unit3_id))];
        return true;
    }
}

public class GvGNPCUnitParam : VersusDraftUnitParam
{
    /// <summary>
    /// Null when the hub, the table or the id is missing.
    /// </summary>
    public static GvGPartyUnit? CreateNPCUnitData(int id) => GvGMaster.Table(static hub => hub.mGvGNPCUnitParam)?.Find(unit => unit.Id == id)?.CreateUnitData();

    public bool Deserialize(JSON_GvGNPCUnitParam? json) => DeserializeAlone(json);

    public GvGPartyUnit CreateUnitData()
    {
        var unit = new GvGPartyUnit { IsNotFindUniqueID = true };
        unit.Deserialize(GetJson_Unit());
        return unit;
    }
}
