/*
 * Turns what a trophy pays into uniform records, and shows, words and reports them. AllOf lists a
 * trophy's rewards and FirstOf picks one for narrow displays; names and types come from the master
 * data by Iname. ChallengeIcons maps a reward to one of six objects, and ShowOn fills that object.
 */
using static VIDA.TrophyRewardPriority;

namespace VIDA;

/// <summary>One thing that a challenge pays, as its screens show and word it.</summary>
internal sealed record ChallengeReward(TrophyRewardPriority Kind, int Amount, string? Iname = null)
{
    private static MasterParam Master => GameManager.Instance.MasterParam;

    /// <summary>Gems have an item's record too, for their picture.</summary>
    public ItemParam? ItemParam => Kind is Item or Coin ? Master.GetItemParam(Iname ?? "$COIN", false) : null;
    public ConceptCardParam? Card => Kind == ConceptCard ? Master.GetConceptCardParam(Iname) : null;
    public bool IsUnit => ItemParam?.type == EItemType.Unit;
    /// <summary>
    /// Items and cards are known when the master data has their record; the other kinds need none.
    /// </summary>
    public bool IsKnown => Kind switch { Item => ItemParam != null, ConceptCard => Card != null, _ => true };

    /// <summary>As a number; gold may have its digits in groups.</summary>
    public string AmountText(bool grouped = true) => Amount.ToString(grouped && Kind == Gold ? "N0" : "D", GameUtility.CultureSetting);

    /// <summary>Artifacts are never shown.</summary>
    public static IEnumerable<ChallengeReward> AllOf(TrophyParam trophy) =>
        new ChallengeReward[] { new(Gold, trophy.Gold), new(Exp, trophy.Exp), new(Coin, trophy.Coin), new(Stamina, trophy.Stamina) }
            .Where(static reward => reward.Amount != 0)
            .Concat(trophy.Items.Select(static item => new ChallengeReward(Item, item.Num, item.iname)))
            .Concat(trophy.ConceptCards.Select(static card => new ChallengeReward(ConceptCard, card.Num, card.iname)));

    /// <summary>For a display with room for one.</summary>
    public static ChallengeReward? FirstOf(TrophyParam trophy)
    {
        // Without a priority the first in AllOf's order wins: gold, experience, coins, stamina,
        // items, cards. A trophy with 500 gold and one item gives gold, or the item if Item has
        // priority. Zero amounts aren't listed, so priority Gold with no gold finds nothing.
        var found = AllOf(trophy).FirstOrDefault(reward => trophy.RewardPriority == None || reward.Kind == trophy.RewardPriority);
        // A reward without its record is treated like a missing one, so callers have to cope with
        // null.
        if (found is { IsKnown: true }) return found;
        DebugUtility.LogError($"チャレンジミッション [{trophy.iname}] の表示優先報酬として [{trophy.RewardPriority}] が指定されていますが、報酬データが空です。");
        return null;
    }

    /// <summary>
    /// Items and cards are worded with name and amount under the given keys. Other kinds build the
    /// key from their own name, so Gold reads sys.CHALLENGE_REWARD_GOLD. The grouping flag matters
    /// for gold alone.
    /// </summary>
    public string Text(string item = "sys.CHALLENGE_REWARD_ITEM", string card = "sys.CHALLENGE_DETAIL_REWARD_CONCEPT_CARD", bool grouped = true) => Kind switch
    {
        Item => LocalizedText.Get(item, ItemParam?.name, Amount),
        ConceptCard => LocalizedText.Get(card, Card?.name, Amount),
        _ => LocalizedText.Get("sys.CHALLENGE_REWARD_" + Kind.ToString().ToUpperInvariant(), AmountText(grouped)),
    };

    /// <summary>Null unless it is a unit.</summary>
    public string? UnitText(string key = "sys.CHALLENGE_DETAIL_REWARD_UNIT") =>
        IsUnit && Master.FindUnitParam(Iname) is { } unit ? LocalizedText.Get(key, unit.rare + 1, unit.name) : null;

    /// <summary>
    /// Experience and concept cards aren't reported. Units count as items here, because their kind
    /// is Item.
    /// </summary>
    public void Report()
    {
        const string source = "Challenges";
        if (Kind == Item) AnalyticsManager.TrackItemObtain(Iname!, Amount, source);
        else if (Kind == Coin) AnalyticsManager.TrackFreePremiumCurrencyObtain(Amount, source);
        else if (Kind is Gold or Stamina)
            AnalyticsManager.TrackNonPremiumCurrencyObtain(Kind == Gold ? AnalyticsManager.NonPremiumCurrencyType.Zeni : AnalyticsManager.NonPremiumCurrencyType.AP, Amount, source);
    }

    /// <summary>Fills the icon that was chosen for it, and shows it.</summary>
    public void ShowOn(GameObject? icon)
    {
        if (!icon) return;
        icon!.SetActive(true);
        if (Card != null) icon.InChildren<ConceptCardIcon>()?.Setup(ConceptCardData.CreateConceptCardDataForDisplay(Iname!));
        // Coins pass too, since they have an item record; gold, experience, stamina and cards stop
        // here with the icon already active.
        if (ItemParam is not { } item) return;
        DataSource.Bind(icon, item);
        GameParameter.UpdateAll(icon);
    }
}

/// <summary>An icon, or a template of one, for each kind of reward.</summary>
internal readonly record struct ChallengeIcons(GameObject? Item, GameObject? Unit, GameObject? Gold, GameObject? Exp, GameObject? Stamina, GameObject? Card)
{
    /// <summary>
    /// Items and coins reach the last case, where the record's type decides between the unit's icon
    /// and the item's.
    /// </summary>
    public GameObject? For(ChallengeReward reward) => reward.Kind switch
    {
        TrophyRewardPriority.Gold => Gold,
        TrophyRewardPriority.Exp => Exp,
        TrophyRewardPriority.Stamina => Stamina,
        ConceptCard => Card,
        _ => reward.IsUnit ? Unit : Item,
    };

    public void ShowOnly(ChallengeReward? reward)
    {
        // Hiding comes first, so the chosen icon still ends up visible if one object fills two
        // slots. For a null reward the call below is skipped along with its argument.
        foreach (var icon in new[] { Item, Unit, Gold, Exp, Stamina, Card }) GameUtility.SetGameObjectActive(icon, false);
        reward?.ShowOn(For(reward));
    }
}
