namespace VIDA;

/// <summary>Hands what was picked for selling over to those who trade shards for points.</summary>
[Pin(10, "魂の欠片に変換", PinTypes.Input)]
[Pin(100, "完了", PinTypes.Output)]
public class KakeraShopWindow : Screen
{
    public override void Activated(int pinID)
    {
        GlobalVars.ConvertAwakePieceList = [.. GlobalVars.SellItemList ?? []]; // the picks stay until the trade is done
        Fire(100);
    }
}
