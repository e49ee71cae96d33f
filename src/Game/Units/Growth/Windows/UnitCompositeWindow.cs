namespace VIDA;

/// <summary>All that goes into an item whose parts are made along with it, and what stands in for missing ones, before the player agrees.</summary>
public class UnitCompositeWindow : ItemStacksWindow
{
    public const string PATH = "UI/UnitCompositeWindow";

    public CommonConvertItem CommonItemTemplate;
    public Label Question;

    public void Refresh(Action onDecide)
    {
        var item = Master.GetItemParam(GlobalVars.SelectedCreateItemID)!;
        var needs = new NeedEquipItemList();
        Player.CheckEnableCreateItem(item, out _, out _, out var consumed, needs);
        Question.Text = LocalizedText.Get("sys.UE_COMPOSITE", item.name);
        Show(consumed.Select(static stack => (Master.GetItemParam(stack.Key)!, stack.Value)), onDecide);
        CommonItemTemplate.RepeatFor(needs);
    }
}
