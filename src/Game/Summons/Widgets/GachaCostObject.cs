/*
 * Shows one kind of cost on a button, taken from the GachaRequestParam bound at or above
 * RootObject. Refresh hides the ticket, item and default parts first and then turns on the one
 * that fits, so a reused button doesn't show two costs.
 */
namespace VIDA;

/// <summary>Shows on a button what the summon that is bound above it costs.</summary>
public class GachaCostObject : Component
{
    public GameObject? RootObject, TicketObject, DefaultObject, DefaultBGObject, CostItemObject;
    public Label? CostItemNum;

    public void Refresh()
    {
        // Nothing is touched, not even hidden, unless the root is a button.
        if (RootObject.OrNull()?.Get<Button>() is null) return;
        foreach (var part in new[] { DefaultObject, TicketObject, CostItemObject }) GameUtility.SetGameObjectActive(part, false);
        if (DataSource.FindDataOfClass<GachaRequestParam>(RootObject!, null) is not { } request) return;
        var hub = GameManager.Instance;
        if (request.IsTicketGacha)
        {
            Show(TicketObject, hub.Player.FindItemDataByItemID(request.Ticket));
        }
        else if (request.IsItemGacha)
        {
            Show(CostItemObject, hub.MasterParam.GetItemParam(request.Item));
            GameUtility.SetText(CostItemNum, request.Cost);
        }
        else if (DefaultBGObject)
        {
            DefaultBGObject!.InChildren<ImageArray>(inactive: true)?.ImageIndex = request.IsGold ? 0 : 1;
            RefreshCostNum(DefaultBGObject!.Transform, request.FixCost);
            GameUtility.SetGameObjectActive(DefaultObject, true);
        }
    }

    private static void Show<T>(GameObject? part, T? data) where T : class
    {
        // Without data the part stays hidden, as Refresh left it: a player who has no stack of the
        // ticket sees no ticket.
        if (!part || data is null) return;
        DataSource.Bind(part!, data);
        part!.SetActive(true);
        GameParameter.UpdateAll(part);
    }

    private static void RefreshCostNum(Transform root, int cost)
    {
        // Both labels are needed, since exactly one of them shows: "num_free" up to a cost of 0,
        // "Text_value" above.
        if (root.Find("Text_value") is not { } number || root.Find("num_free") is not { } free)
        {
            DebugUtility.LogError("消費コストを表示するオブジェクトが存在しません");
            return;
        }
        free.GameObject.SetActive(cost <= 0);
        number.GameObject.SetActive(cost > 0);
        if (cost <= 0) return;
        GameUtility.SetText(number.GameObject, cost);
        // Draws the cost in pictures too: 300 fills the places 1, 10 and 100 with 0, 0 and 3, and
        // hides the higher ones.
        GachaDigits.ShowPlaces(root, cost);
    }
}
