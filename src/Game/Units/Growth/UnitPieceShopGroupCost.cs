namespace VIDA;

public partial class UnitPieceShopGroupCost
{
    public int Cost;
    public int Num;

    public bool Deserialize(JSON_UnitPieceShopGroupCost? json)
    {
        if (json == null) return false;
        Cost = json.cost;
        Num = json.num;
        return true;
    }
}
