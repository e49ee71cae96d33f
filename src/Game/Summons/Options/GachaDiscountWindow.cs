/*
 * Shows one row for each usable discount item and passes on the one that is clicked. Activated
 * runs Init, which fills the list or shows the empty notice. A click reaches Select, which stores
 * the item's name in the variable that FlowNode_ReqGachaDiscount reads.
 */
namespace VIDA;

/// <summary>Lists the discounts that the player could use now.</summary>
[Pin(PIN_IN_INIT, "Initalize", PinTypes.Input, PIN_IN_INIT)]
[Pin(PIN_OT_INIT, "Initalized", PinTypes.Output, PIN_OT_INIT)]
[Pin(PIN_OT_SELECT, "Selected", PinTypes.Output, PIN_OT_SELECT)]
public class GachaDiscountWindow : Screen
{
    public const int PIN_IN_INIT = 0, PIN_OT_INIT = 1, PIN_OT_SELECT = 11;

    public Transform? m_RootObject;
    public GameObject? m_TemplateObject, m_EmptyObject;

    /// <summary>Those that the player could use now, the one that runs out first on top.</summary>
    public static IEnumerable<ItemData> Usable(PlayerData player) => player.Items
        .FindAll(static item => item is { Num: > 0, Param: { type: EItemType.DISCOUNT_GACHA, IsLimited: true, IsExpire: false } }).OrderBy(static item => item.Param!.end_at);

    public override void Activated(int pinID)
    {
        if (pinID != PIN_IN_INIT) return;
        // PIN_OT_INIT fires after a failure too, so a flow waiting for it goes on.
        if (!Init()) DebugUtility.LogError("GachaDiscountWindow:InitError!");
        Fire(PIN_OT_INIT);
    }

    public void Select(string? iname)
    {
        if (string.IsNullOrEmpty(iname)) return;
        // The variable is set before the pin fires, because the flow behind the pin may read it at
        // once.
        FlowNode_Variable.Set(GachaWindow.TicketVariable, iname);
        Fire(PIN_OT_SELECT);
    }

    private bool Init()
    {
        if (GameManager.GetInstanceIfInitialized() is not { } hub) return false;
        // Copied to an array so that the empty check and the rows rest on one run of the query.
        ItemData[] items = [.. Usable(hub.Player)];
        GameUtility.SetGameObjectActive(m_EmptyObject, items.Length == 0);
        if (items.Length > 0) CreateItemList(items);
        return true;
    }

    private void CreateItemList(ItemData[] items)
    {
        if (!m_RootObject || !m_TemplateObject)
        {
            DebugUtility.LogError("RootObject、もしくはTemplateObjectの指定がありません.");
            return;
        }
        m_TemplateObject.Repeat(items, (row, item) => row.InChildren<Button>()?.Clicked.Add(() => Select(item.ItemID)), m_RootObject);
    }
}
