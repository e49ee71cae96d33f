/*
 * Lists the open limited shops, one row per shop, and reports which one is tapped.
 * SetLimitedShopList rebuilds the rows from a template, and OnSelectItem stores the choice in
 * GlobalVars before it fires the output pin.
 */
namespace VIDA;

public class LimitedShopWindow : ShopFront
{
    /// <summary>
    /// The enum's name becomes part of the image path.
    /// </summary>
    protected override string Keeper => ShopWindow.ImgPathPrefix + EShopType.Limited;
}

[Pin(PIN_OUT_CHOSEN, "限定ショップが選択された", PinTypes.Output, 101)]
public class LimitedShopList : VIDA_ListBase, IFlowInterface
{
    public const int PIN_OUT_CHOSEN = 101;

    public GameObject? ItemTemplate;

    private readonly List<LimitedShopListItem> limited_shop_list = [];

    public int NowOpenShopCount => limited_shop_list.Count;

    public void Activated(int pinID)
    {
    }

    public void SetLimitedShopList(JSON_ShopListArray.Shops[] shops)
    {
        // Old rows go first, so a second list replaces the first and NowOpenShopCount stays right.
        DestroyItems();
        foreach (var shop in shops)
        {
            var row = Objects.Copy(ItemTemplate!, Transform).Get<LimitedShopListItem>()!;
            row.SetShopList(shop);
            row.Get<ListItemEvents>()?.OnSelect = OnSelectItem;
            row.GameObject.SetActive(true);
            limited_shop_list.Add(row);
        }
    }

    public void DestroyItems()
    {
        GameUtility.DestroyGameObjects(limited_shop_list);
        limited_shop_list.Clear();
    }

    public void OnSelectItem(GameObject go)
    {
        if (go.Get<LimitedShopListItem>() is not { } row) return;
        (GlobalVars.LimitedShopItem, GlobalVars.ShopType) = (row, EShopType.Limited);
        // Comes after the globals are set, since the nodes behind this pin may read them.
        FlowNode_GameObject.ActivateOutputLinks(this, PIN_OUT_CHOSEN);
    }
}
