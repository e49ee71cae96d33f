using Kind = VIDA.SeasonPassRewardItem.RewardType;

namespace VIDA;

/// <summary>What a rank of the season gives on one of its two tracks.</summary>
public class SeasonPassReward
{
    /// <summary>The item whose picture stands for a set.</summary>
    public string? iconName { get; private set; }
    public bool IsClaimed { get; private set; }
    public bool IsClaimable { get; private set; }
    public bool NeedsPass { get; private set; }
    public SeasonPassRewardItem[] RewardItems { get; private set; } = [];

    public string? iname => RewardItems.FirstOrDefault()?.iname;
    public bool IsSet => RewardItems.Length > 1;
    public bool IsArtifact => RewardItems is [{ type: Kind.Artifact }];
    public bool IsMemento => RewardItems is [{ type: Kind.Memento }];
    public bool HasReward => RewardItems.Length > 0;
    public bool IsDue => IsClaimable && !IsClaimed && HasReward;

    public void Deserialize(Json_SeasonPassRank json, bool isVip)
    {
        iconName = json.icon;
        IsClaimable = json.claimable == 1;
        IsClaimed = json.claimed == 1;
        NeedsPass = isVip;
        var things = json.rewards ?? new();
        List<SeasonPassRewardItem> items =
        [
            .. Of(things.reward_artifacts, Kind.Artifact), .. Of(things.reward_concept_cards, Kind.Memento),
            .. Of(things.reward_items, Kind.Item), .. Of(things.reward_units, Kind.Unit),
        ];
        if (things.reward_coin >= 1) items.Add(new() { iname = "$COIN", num = things.reward_coin, type = Kind.Item });
        if (things.reward_gold >= 1) items.Add(new() { num = things.reward_gold, type = Kind.Gold });
        RewardItems = [.. items];

        static IEnumerable<SeasonPassRewardItem> Of(Json_SeasonPassRank.Json_SeasonPassItemReward.JSON_SeasonPassItemInfo[]? list, Kind type) =>
            (list ?? []).Select(thing => new SeasonPassRewardItem { iname = thing.iname, num = thing.num, type = type });
    }

    public void Set(string icon) => iconName = icon;

    public void Claim() => IsClaimed = true;
}

public class SeasonPassRewardItem
{
    public string? iname;
    public int num;
    public RewardType type;

    public enum RewardType { Gold, Artifact, Memento, Item, Unit }

    internal EShopItemType Kind => type switch
    {
        RewardType.Artifact => EShopItemType.Artifact,
        RewardType.Memento => EShopItemType.ConceptCard,
        RewardType.Item => EShopItemType.Item,
        _ => EShopItemType.Unknown,
    };

    /// <summary>Binds the thing where widgets and tiles look for it. Answers the card, if it is one.</summary>
    internal ConceptCardData? BindTo(GameObject place)
    {
        if (type == RewardType.Gold)
        {
            DataSource.Bind(place, GiftRecieveItemData.OfGold(num), is_clear: true);
            return null;
        }
        var card = ShopGoods.Bind(place, iname!, Kind, num);
        if (type == RewardType.Item) DataSource.Bind(place, SeasonPassData.CreateItemData(iname!, num));
        return card;
    }
}
