/*
 * Collects the parts of a reward: plain sums, item stacks, artifacts, and gift records keyed by
 * name. Trophies, gifts and other bundles are split up by their own Add methods, which lead to
 * helpers that raise an entry already there or add a new one. Items and gift records are separate
 * stores: AddRewardItems and AppendItem fill the first, AddReward for an item the second.
 * AppendItem also notes what the player holds at that moment, so it must run before the player's
 * stock changes.
 */
namespace VIDA;

/// <summary>What the player receives at once.</summary>
public partial class RewardData
{
    public int Exp;
    public int Gold;
    public int Coin;
    public int ArenaMedal;
    public int MultiCoin;
    public int KakeraCoin;
    public int Stamina;
    public int SeasonPts;
    public List<ItemData> Items = [];
    public List<ArtifactRewardData> Artifacts = [];

    /// <summary>How many the player had of the item at the same place; for a unit, 1 if it was in the crew.</summary>
    public List<int> ItemsBeforeAmount = [];

    /// <summary>Some of it went to the mailbox.</summary>
    public bool IsOverLimit;
    public OrderedDictionary<string, GiftRecieveItemData> GiftRecieveItemDataDic = [];

    public RewardData()
    {
    }

    /// <summary>Lists what a mission names twice as two things.</summary>
    public RewardData(TrophyParam trophy) => Add(trophy, merge: false);

    private static GameManager Hub => GameManager.Instance;

    public void AddReward(TrophyParam? trophy)
    {
        if (trophy is not null) Add(trophy, merge: true);
    }

    public void AddReward(string iname, GiftTypes type, int rarity, int num) => AddReward(new GiftRecieveItemData(iname, type, rarity, num));

    public void AddReward(GiftRecieveItemData? gift)
    {
        // The name alone is the key: the first record's type and rarity stay and only num grows, 2
        // and then 3 giving 5. The first gift object itself is stored, so later calls change it.
        if (gift is not null && !GiftRecieveItemDataDic.TryAdd(gift.iname, gift)) GiftRecieveItemDataDic[gift.iname].num += gift.num;
    }

    public void AddReward(ItemParam? item, int num)
    {
        if (item is null) return;
        var kind = item.type switch { EItemType.Unit => GiftTypes.Unit, EItemType.Award => GiftTypes.Award, _ => GiftTypes.Item };
        AddReward(item.iname, kind, item.rare, num);
    }

    public void AddReward(ArtifactParam? artifact, int num)
    {
        if (artifact is not null) AddReward(artifact.iname, GiftTypes.Artifact, artifact.rareini, num);
    }

    public void AddReward(ConceptCardParam? card, int num)
    {
        if (card is not null) AddReward(card.iname, GiftTypes.ConceptCard, card.rare, num);
    }

    public void AddRewardArtifacts(ArtifactParam? artifact, int num)
    {
        if (artifact is null) return;
        if (Artifacts.Find(known => known.ArtifactParam?.iname == artifact.iname) is { } same) same.Num += num;
        else Artifacts.Add(new ArtifactRewardData { ArtifactParam = artifact, Num = num });
    }

    public void AddRewardItems(ItemParam? item, int num)
    {
        if (item is null || Raise(item.iname, num)) return;
        var stack = new ItemData();
        if (stack.Setup(0, item, num)) Items.Add(stack);
    }

    /// <summary>Adds a stack of its own, and notes how many the player has.</summary>
    public void AppendItem(string iname, int num)
    {
        var stack = new ItemData();
        // Leaving before either list is touched keeps the places in Items and ItemsBeforeAmount
        // matched.
        if (!stack.Setup(0, iname, num)) return;
        Items.Add(stack);
        bool met = stack.ItemType == EItemType.Unit && Hub.Player.Units?.Exists(unit => unit.UnitID == iname) == true;
        ItemsBeforeAmount.Add(stack.ItemType == EItemType.Unit ? met ? 1 : 0 : Hub.Player.FindItemDataByItemID(iname)?.Num ?? 0);
    }

    public void AddCurrencies(GiftData gift)
    {
        Coin += gift.coin;
        Gold += gift.gold;
        ArenaMedal += gift.arenacoin;
        MultiCoin += gift.multicoin;
        KakeraCoin += gift.kakeracoin;
    }

    /// <summary>Adds all that a gift holds: currencies to their sums, things as gift records.</summary>
    public void AddGift(GiftData gift)
    {
        var master = Hub.MasterParam;
        AddCurrencies(gift);
        // A gift can hold a card and another thing at once, so the method goes on after this. The
        // card has its own name and number, and may bring one unit, however many cards there are.
        if (gift.CheckGiftTypeIncluded(GiftTypes.ConceptCard) && gift.ConceptCardIname != "")
        {
            AddReward(master.GetConceptCardParam(gift.ConceptCardIname), gift.ConceptCardNum);
            if (gift.IsGetConceptCardUnit) AddReward(master.GetItemParam(gift.ConceptCardGetUnitIname), 1);
        }
        if (string.IsNullOrEmpty(gift.iname)) return;
        if (gift.CheckGiftTypeIncluded(GiftTypes.Artifact)) AddReward(master.GetArtifactParam(gift.iname), gift.num);
        else if (gift.CheckGiftTypeIncluded(GiftTypes.Award)) AddReward(master.GetAwardParam(gift.iname)?.ToItemParam(), gift.num);
        else if (master.GetItemParam(gift.iname, false) is { } item) AddReward(item, gift.num);
        else AddReward(GiftRecieveItemData.OfEmblem(gift.iname));
    }

    /// <summary>Adds what missions and their treasures can bring.</summary>
    public void Add(RewardData other)
    {
        Exp += other.Exp;
        Gold += other.Gold;
        Coin += other.Coin;
        Stamina += other.Stamina;
        // The filter runs while AddRange draws from it, so Raise sees stacks just added, and two
        // stacks of one new item become one. New stacks are the other bundle's own objects, so
        // raising them later changes both.
        Items.AddRange(other.Items.Where(item => !Raise(item.ItemID, item.Num)));
        other.Artifacts.ForEach(artifact => AddRewardArtifacts(artifact.ArtifactParam, artifact.Num));
        foreach (var gift in other.GiftRecieveItemDataDic.Values) AddReward(gift);
    }

    private void Add(TrophyParam trophy, bool merge)
    {
        Exp += trophy.Exp;
        Coin += trophy.Coin;
        Gold += trophy.Gold;
        Stamina += trophy.Stamina;
        // With merge, a known item only grows, and ItemsBeforeAmount keeps the amount noted at
        // first. Without it, two entries for the same item make two stacks.
        foreach (var (iname, num) in trophy.Items)
            if (!merge || !Raise(iname, num)) AppendItem(iname, num);
        foreach (var (iname, num) in trophy.Artifacts)
        {
            var artifact = Hub.MasterParam.GetArtifactParam(iname);
            if (merge) AddRewardArtifacts(artifact, num);
            else Artifacts.Add(new ArtifactRewardData { ArtifactParam = artifact, Num = num });
        }
        // Cards are joined by name whatever merge says, since the gift records allow one entry per
        // name.
        foreach (var (iname, num) in trophy.ConceptCards) AddReward(Hub.MasterParam.GetConceptCardParam(iname), num);
    }

    /// <summary>
    /// True when a stack was there and has grown; on false nothing has changed and the caller must
    /// add one.
    /// </summary>
    private bool Raise(string? iname, int num)
    {
        var known = Items.Find(item => item.ItemID == iname);
        known?.SetNum(known.Num + num);
        return known is not null;
    }
}
