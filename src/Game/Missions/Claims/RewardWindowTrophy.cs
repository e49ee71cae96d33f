/*
 * Builds the rows of a reward window from the RewardData bound to its object. Refresh throws away
 * the old rows, adds amounts, items, artifacts and cards in that order, and finally updates the
 * parameters shown in them. Rows made by AddRewardList go into mItems, which is how the next
 * Refresh finds them.
 */
namespace VIDA;

/// <summary>What missions pay, amounts and things side by side. Here the rows of amounts are templates too.</summary>
public class RewardWindowTrophy : RewardWindow
{
    public override void Refresh()
    {
        // Done before the reward is looked up, so a window without one ends up empty.
        GameUtility.DestroyGameObjects(mItems);
        mItems.Clear();
        if (DataSource.FindDataOfClass<RewardData>(GameObject, null) is not { } reward) return;
        (GameObject? Template, int Amount)[] amounts =
            [(ExpRow, reward.Exp), (GoldRow, reward.Gold), (CoinRow, reward.Coin), (StaminaRow, reward.Stamina), (SeasonPassCoinRow, reward.SeasonPts)];
        // An amount of 0 gets no row. Without an item list, the row goes beside its template.
        foreach (var (template, amount) in amounts)
            if (template && amount > 0) AddRewardList(template!, ItemList.OrNull()?.Transform ?? template!.Transform.Parent);
        // Without ItemTemplate no items are shown, not even those with a template of their own.
        foreach (var item in ItemTemplate ? reward.Items : []) Show(TemplateOf(item), item, ItemList);
        foreach (var artifact in reward.Artifacts) Show(ArtifactTemplate, artifact, ItemList);
        foreach (var card in reward.GiftRecieveItemDataDic.Values.Where(static gift => gift.type == GiftTypes.ConceptCard)) Show(ConceptCardTemplate, card, ItemList);
        GameParameter.UpdateAll(GameObject);
    }

    public GameObject AddRewardList(GameObject template, Transform? parent)
    {
        var row = Objects.Copy(template, parent);
        row.SetActive(true);
        mItems.Add(row);
        return row;
    }

    private GameObject? TemplateOf(ItemData item) => item.ItemType switch
    {
        EItemType.Unit when UnitTemplate => UnitTemplate,
        EItemType.EventCoin when EventCoinTemplate => EventCoinTemplate,
        _ => ItemTemplate,
    };
}
