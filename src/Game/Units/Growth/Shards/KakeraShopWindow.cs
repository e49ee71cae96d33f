namespace VIDA;

/// <summary>Hands what was picked for selling over to those who trade shards for points.</summary>
[Pin(PIN_IN_CONVERT, "魂の欠片に変換", PinTypes.Input)]
[Pin(PIN_OUT_DONE, "完了", PinTypes.Output)]
public class KakeraShopWindow : Screen
{
    public const int PIN_IN_CONVERT = 10, PIN_OUT_DONE = 100;

    public override void Activated(int pinID)
    {
        GlobalVars.ConvertAwakePieceList = [.. GlobalVars.SellItemList ?? []]; // the picks stay until the trade is done
        Fire(PIN_OUT_DONE);
    }
}
