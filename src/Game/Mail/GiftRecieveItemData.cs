namespace VIDA;

/// <summary>One line of a list of received things.</summary>
public class GiftRecieveItemData
{
    /// <summary>The item that stands for coins wherever they are listed among things.</summary>
    public const string CoinItem = "$COIN";

    public string iname = "";
    public int rarity;
    public int num;
    public string name = "";
    public GiftTypes type;

    /// <summary>The very rune, where it is one; no two are alike.</summary>
    public RuneData? rune;

    /// <summary>The emblem, where it is one; it goes to the player's guild.</summary>
    public GuildEmblemParam? emblem;

    /// <summary>The player never had one before.</summary>
    public bool isNew;

    public GiftRecieveItemData()
    {
    }

    public GiftRecieveItemData(string iname, GiftTypes type, int rarity, int num) => Set(iname, type, rarity, num);

    public void Set(string iname, GiftTypes type, int rarity, int num)
    {
        this.iname = iname;
        this.type = type;
        this.rarity = rarity;
        this.num = num;
    }

    public static GiftRecieveItemData OfGold(int gold) => new("", GiftTypes.Gold, 0, gold) { name = LocalizedText.Get("sys.CHALLENGE_REWARD_GOLD", gold) };

    /// <summary>The line for a reward as raids, guilds and duels write theirs.</summary>
    public static GiftRecieveItemData? Of(RaidRewardType type, string? iname, int num) => type switch
    {
        RaidRewardType.Gold => OfGold(num),
        RaidRewardType.Coin => OfItemOrCard(CoinItem, num),
        _ => string.IsNullOrEmpty(iname) ? null : Of(iname, num),
    };

    /// <summary>The line for a card or an item of that name, if there is one.</summary>
    public static GiftRecieveItemData? OfItemOrCard(string? iname, int num)
    {
        var master = GameManager.Instance.MasterParam;
        if (master.GetConceptCardParam(iname) is { } card) return new(card.iname, GiftTypes.ConceptCard, card.rare, num) { name = card.name };
        return master.GetItemParam(iname, false) is { } item ? new(item.iname, GiftTypes.Item, item.rare, num) { name = item.name } : null;
    }

    /// <summary>The same for any kind of thing.</summary>
    public static GiftRecieveItemData? Of(string iname, int num)
    {
        if (OfItemOrCard(iname, num) is { } common) return common;
        var master = GameManager.Instance.MasterParam;
        if (master.GetArtifactParam(iname, false) is { } artifact) return new(artifact.iname, GiftTypes.Artifact, artifact.rareini, num) { name = artifact.name };
        if (master.FindUnitParam(iname) is { } unit) return new(unit.iname, GiftTypes.Unit, unit.rare, num) { name = unit.name };
        return master.GetAwardParam(iname, false) is { } award ? new(award.iname, GiftTypes.Award, 1, num) { name = award.name } : OfEmblem(iname);
    }

    /// <summary>The line for an emblem. Contests name its record, other rewards its picture.</summary>
    public static GiftRecieveItemData? OfEmblem(string name)
    {
        var master = GameManager.Instance.MasterParam;
        return (master.GetGuildEmbleme(name) ?? Array.Find(master.GetGuildEmblemes(), one => one.Image == name)) is { } emblem
            ? new(name, default, 0, 1) { name = emblem.Name, emblem = emblem }
            : null;
    }
}
