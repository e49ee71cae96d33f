namespace VIDA;

/// <summary>Prices that rise as more shards are bought.</summary>
public partial class UnitPieceShopGroupParam
{
    public string Iname;
    public List<UnitPieceShopGroupCost> Costs = new();

    public bool Deserialize(JSON_UnitPieceShopGroupParam? json)
    {
        if (json == null) return false;
        Iname = json.iname;
        Costs = [.. MasterRows.Each<UnitPieceShopGroupCost, JSON_UnitPieceShopGroupCost>(
            json.costs, (cost, row) => cost.Deserialize(row))];
        return true;
    }

    public static void Deserialize(ref List<UnitPieceShopGroupParam>? ref_params, JSON_UnitPieceShopGroupParam[]? json) =>
        RecordTable.Replace(ref ref_params, json, (param, row) => param.Deserialize(row));
}
