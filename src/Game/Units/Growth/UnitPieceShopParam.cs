namespace VIDA;

/// <summary>A time in which shards are on sale.</summary>
public partial class UnitPieceShopParam
{
    public string Iname;
    public string CostIname; // the item that pays
    public string Banner;
    public DateTime BeginAt;
    public DateTime EndAt;

    public bool Deserialize(JSON_UnitPieceShopParam? json)
    {
        if (json == null) return false;
        Iname = json.iname;
        CostIname = json.cost_iname;
        Banner = json.banner;
        if (Read(json.begin_at, ref BeginAt) && Read(json.end_at, ref EndAt)) return true;
        DebugUtility.LogError("開始日時、終了日時の設定が正しくありません!! id : " + Iname);
        return false;

        static bool Read(string? text, ref DateTime date) => string.IsNullOrEmpty(text) || MasterDate.TryParse(text, out date);
    }

    public bool IsWithinPeriod() => BeginAt <= TimeManager.ServerTime && TimeManager.ServerTime <= EndAt;

    public static UnitPieceShopParam? GetCurrentParam()
    {
        if (GameManager.GetInstanceIfInitialized() is not { } hub) return null;
        if (hub.MasterParam.UnitPieceShop is { } shops) return shops.FindLast(shop => shop.IsWithinPeriod());
        DebugUtility.Log("<color=yellow>UnitPieceShopParam/GetCurrentParam no data!</color>");
        return null;
    }

    public static void Deserialize(ref List<UnitPieceShopParam>? ref_params, JSON_UnitPieceShopParam[]? json) =>
        RecordTable.Replace(ref ref_params, json, (param, row) => param.Deserialize(row));
}
