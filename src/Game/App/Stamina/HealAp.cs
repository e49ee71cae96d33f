/*
 * Shows the food and the player's stamina against what a quest or expedition costs. Refresh builds
 * the rows, works out the need and paints; Update then repaints as stamina regrows, using the
 * shared fields needed and shown. Choosing a row binds its item to this object, and using it fires
 * a pin that depends on whether the bar overflows. HealApCoin leads to paying instead.
 */
namespace VIDA;

/// <summary>Lists the food that restores stamina.</summary>
[Pin(PIN_IN_REFRESH, "Refresh", PinTypes.Input, 0)]
[Pin(PIN_IN_USE, "Click Use", PinTypes.Input, 10)]
[Pin(PIN_OUT_CLOSE, "Close", PinTypes.Output, 1)]
[Pin(PIN_OUT_NOT_NEEDED, "NotRequiredHeal", PinTypes.Output, 2)]
[Pin(PIN_OUT_HEAL_COIN, "HealCoin", PinTypes.Output, 3)]
[Pin(PIN_OUT_HEAL, "Heal", PinTypes.Output, 4)]
[Pin(PIN_OUT_HEAL_OVERFLOW, "HealOverFlow", PinTypes.Output, 5)]
public class HealAp : Screen
{
    public const int PIN_IN_REFRESH = 0, PIN_IN_USE = 10;
    public const int PIN_OUT_CLOSE = 1, PIN_OUT_NOT_NEEDED = 2, PIN_OUT_HEAL_COIN = 3, PIN_OUT_HEAL = 4, PIN_OUT_HEAL_OVERFLOW = 5;

    public GameObject mItemParent;
    public ListItemEvents mItemBase;

    /// <summary>How much is missing for what the player wants to do.</summary>
    public Label? LackAp;
    public Slider? silder;
    public GameObject? QuestInfo;
    public HealApBar bar;
    public Label? now_ap;
    public Label? max_ap;
    public Label? pre_ap;
    public Label? heal_coin_text;
    public Label? heal_coin_num;

    // What the player wants to do costs so much.
    private int needed;
    /// <summary>
    /// The stamina painted last. It is null until the first Refresh, which keeps Update idle before
    /// then.
    /// </summary>
    private int? shown;

    public override void Activated(int pinID)
    {
        if (pinID == PIN_IN_USE) OnClickHeal();
    }

    public void Refresh(bool is_quest, PartyWindow2? party, bool is_adventure)
    {
        var game = GameManager.Instance;
        var player = game.Player;
        // Comes first because the lack, the labels and the check for full stamina read the value.
        player.UpdateStamina();
        // Takes its rows from the master data, so food that the player has run out of is listed
        // too.
        mItemBase.Repeat((game.MasterParam.Items ?? []).Where(static food => food.type == EItemType.ApHeal).Select(StockOf), Offer, mItemParent.Transform);

        // No party window, or a run count below 1, counts as one run. A cost of 10 with 3 runs
        // makes 30.
        needed = Needed(is_quest, is_adventure) * Math.Max(party.OrNull()?.MultiRaidNum ?? 1, 1);
        ShowStamina(player);
        GameUtility.SetText(max_ap, player.StaminaStockCap);
        GameUtility.SetText(heal_coin_text, LocalizedText.Get("sys.SKIPBATTLE_HEAL_NUM", game.MasterParam.FixParam.StaminaAdd));
        GameUtility.SetText(heal_coin_num, player.GetStaminaRecoveryCost());
        // The pin fires from the message's callback, not while Refresh runs.
        if (player.Stamina >= player.StaminaStockCap) UIUtility.SystemMessage(LocalizedText.Get("sys.STAMINAFULL"), _ => Fire(PIN_OUT_NOT_NEEDED));
    }

    /// <summary>Keeps the food, and asks whether to pay instead.</summary>
    public void HealApCoin()
    {
        // ShowStamina keeps QuestInfo active only while stamina is lacking, so its state picks the
        // wording of the question.
        GameManager.Instance.OfferStaminaForCoins(QuestInfo.OrNull() is { Active: true });
        Fire(PIN_OUT_HEAL_COIN);
    }

    /// <summary>Eats; with a question first when some would go to waste.</summary>
    public void OnClickHeal() => Fire(bar.IsOverFlow ? PIN_OUT_HEAL_OVERFLOW : PIN_OUT_HEAL);

    /// <summary>Stamina comes back while the player still chooses.</summary>
    protected override void Update()
    {
        if (shown is null) return;
        Player.UpdateStamina();
        // Compares first, so the labels are rewritten only when the number has changed.
        if (shown != Player.Stamina) ShowStamina(Player);
    }

    private void ShowStamina(PlayerData player)
    {
        // A need of 30 with stamina 12 lacks 18 and shows the quest info; at 0 or below the info
        // is hidden.
        int lacking = needed - player.Stamina;
        shown = player.Stamina;
        GameUtility.SetGameObjectActive(QuestInfo, lacking > 0);
        GameUtility.SetText(LackAp, LocalizedText.Get("sys.TEXT_APHEAL_LACK_POINT", lacking));
        // The tuple assigns from left to right, so the range is set before the value.
        if (silder) (silder!.Max, silder.Min, silder.Value) = (player.StaminaStockCap, 0, player.Stamina);
        foreach (var label in new[] { now_ap, pre_ap }) GameUtility.SetText(label, player.Stamina);
    }

    /// <summary>
    /// The quest wins if both flags are set. Opened from home, or with no quest, area or cost
    /// found, the need is 0 and nothing counts as lacking.
    /// </summary>
    private static int Needed(bool forQuest, bool forExpedition)
    {
        if (forQuest) return GameManager.Instance.FindQuest(GlobalVars.SelectedQuestID)?.RequiredApWithPlayerLv(Player.Lv) ?? 0;
        if (!forExpedition || AdventureAreaManager.AdvData is not { } area) return 0;
        return area.NextQuest?.CostParam?.GetCalcCampaignCostAP(area.AreaIname) ?? 0;
    }

    /// <summary>
    /// Food that the player doesn't own gets a fresh entry, so Offer can treat all rows alike.
    /// </summary>
    private static ItemData StockOf(ItemParam food)
    {
        if (Player.FindItemDataByItemID(food.iname) is { } owned) return owned;
        var none = new ItemData();
        none.Setup(0, food, 0);
        return none;
    }

    private void Offer(ListItemEvents row, ItemData stock)
    {
        // Set before the button is looked for, so a row without one still has its handler.
        row.OnSelect = OnSelect;
        if (row.Get<Button>() is not { } button) return;
        // Food with no stock stays visible but can't be pressed.
        button.Interactable = stock.Num > 0;
        button.Clicked.Add(row.Select);
    }

    private void OnSelect(GameObject go)
    {
        // Bound to the screen's own object, where FlowNode_ReqHealAp looks for it, and before the
        // pin fires, so that linked nodes find the new choice.
        DataSource.Bind(GameObject, DataSource.FindDataOfClass<ItemData>(go, null));
        Fire(PIN_OUT_CLOSE);
    }
}
