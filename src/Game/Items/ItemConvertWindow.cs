namespace VIDA;

/// <summary>Lays out what is only good for selling, says what it would bring, and picks all of it for the sale.</summary>
[Pin(PIN_IN_INITIALIZE, "Initialize", PinTypes.Input), Pin(PIN_OUT_OUTPUT, "Output", PinTypes.Output)]
public class ItemConvertWindow : Screen
{
    public const int PIN_IN_INITIALIZE = 1, PIN_OUT_OUTPUT = 2;

    public GrowthRow ItemTemplate;
    public Label ConvertResult;

    public override void Activated(int pinID)
    {
        if (pinID != PIN_IN_INITIALIZE) return;
        Refresh();
        Fire(PIN_OUT_OUTPUT);
    }

    private void Refresh()
    {
        GlobalVars.SellItemList = [.. Player.Items.Where(static item => item is { ItemType: EItemType.GoldConvert, Num: > 0 }).Select(static item => new SellItem { item = item, num = item.Num })];
        ItemTemplate.Repeat(GlobalVars.SellItemList, static (row, pick) => row.Show(pick.item.Param!, pick.num));
        ConvertResult.Text = LocalizedText.Get("sys.CONVERT_TO_GOLD", Written.Number(GlobalVars.SellItemList.Sum(static pick => pick.Price)));
    }
}
