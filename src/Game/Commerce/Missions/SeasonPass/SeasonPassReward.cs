/*
 * Turns the server's record of one rank and track into a reward that windows can show. Deserialize
 * joins the separate lists, the coins and the gold into RewardItems, and the properties on the
 * kind of reward are worked out from that array when they are read. Each SeasonPassRewardItem can
 * bind its own master record by its type.
 */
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

    /// <summary>
    /// Null for an empty reward, and also if the first thing is gold, which is given no name.
    /// </summary>
    public string? iname => RewardItems.FirstOrDefault()?.iname;
    public bool IsSet => RewardItems.Length > 1;
    /// <summary>
    /// True for exactly one thing. An artifact together with 100 gold makes two entries, so IsSet
    /// is true and IsArtifact is false.
    /// </summary>
    public bool IsArtifact => RewardItems is [{ type: Kind.Artifact }];
    public bool IsMemento => RewardItems is [{ type: Kind.Memento }];
    public bool HasReward => RewardItems.Length > 0;

    public void Deserialize(Json_SeasonPassRank json, bool isVip)
    {
        (iconName, IsClaimable, IsClaimed, NeedsPass) = (json.icon, json.claimable == 1, json.claimed == 1, isVip);
        var things = json.rewards ?? new();
        // The order matters, because iname and the detail window look at the first entry. An item
        // with 50 coins gives the item first and "$COIN" second, so iname is the item's.
        List<SeasonPassRewardItem> items =
        [
            .. Of(things.reward_artifacts, Kind.Artifact), .. Of(things.reward_concept_cards, Kind.Memento),
            .. Of(things.reward_items, Kind.Item), .. Of(things.reward_units, Kind.Unit),
        ];
        // Coins pass as an item with a fixed name, while gold has a type of its own. Amounts below
        // 1 add no entry.
        if (things.reward_coin >= 1) items.Add(new() { iname = "$COIN", num = things.reward_coin, type = Kind.Item });
        if (things.reward_gold >= 1) items.Add(new() { num = things.reward_gold, type = Kind.Gold });
        RewardItems = [.. items];

        static IEnumerable<SeasonPassRewardItem> Of(Json_SeasonPassRank.Json_SeasonPassItemReward.JSON_SeasonPassItemInfo[]? list, Kind type) =>
            (list ?? []).Select(thing => new SeasonPassRewardItem { iname = thing.iname, num = thing.num, type = type });
    }

    public void Set(string icon) => iconName = icon;

    /// <summary>
    /// Changes the local flag alone. The next Deserialize replaces it with the server's value.
    /// </summary>
    public void Claim() => IsClaimed = true;
}

/// <summary>
/// One thing of a reward. The type decides in which master table iname is looked up.
/// </summary>
public class SeasonPassRewardItem
{
    public string? iname;
    public int num;
    public RewardType type;

    public enum RewardType { Gold, Artifact, Memento, Item, Unit }

    /// <summary>Binds the record of the thing where widgets and a card's icon look for it.</summary>
    internal void BindTo(GameObject place, ConceptCardIcon? cardIcon)
    {
        var master = GameManager.Instance.MasterParam;
        // Gold has no case, and a unit unknown to the master data is passed over, so neither binds
        // a record. A memento goes to the card icon instead of the place, and is skipped without
        // one.
        switch (type)
        {
            case RewardType.Artifact: DataSource.Bind(place, master.GetArtifactParam(iname)); break;
            case RewardType.Memento: cardIcon.OrNull()?.Setup(ConceptCardData.CreateConceptCardDataForDisplay(iname!)); break;
            case RewardType.Unit when master.ContainsUnitID(iname!): DataSource.Bind(place, master.GetUnitParam(iname!)); break;
            case RewardType.Item: DataSource.Bind(place, SeasonPassData.CreateItemData(iname!, num)); break;
        }
    }
}
