namespace VIDA;

/// <summary>Something that the player is given.</summary>
public partial class GiftData
{
    private const int NoRarity = -1;

    // Longer beginnings stand before those that they share.
    private static readonly (string Prefix, GiftTypes Type)[] Kinds =
    [
        ("AF_", GiftTypes.Artifact),
        ("IT_STS_", GiftTypes.SelectConceptCardItem),
        ("IT_SU_", GiftTypes.SelectUnitItem),
        ("IT_SI_", GiftTypes.SelectItem),
        ("IT_SA_", GiftTypes.SelectArtifactItem),
        ("IT_", GiftTypes.Item),
        ("UN_", GiftTypes.Unit),
        ("AWARD_", GiftTypes.Award),
        ("TS_", GiftTypes.ConceptCard),
    ];

    public string iname = "";
    public int num;
    public int gold;
    public int coin;
    public int arenacoin;
    public int multicoin;
    public int kakeracoin;
    public GiftConceptCard? conceptCard;
    public GiftTypes giftTypes;
    public int rarity = NoRarity;

    public class GiftConceptCard
    {
        public string iname;
        public int num;

        /// <summary>The unit that comes with the card.</summary>
        public string get_unit;
        public int plus;

        public int LimitBreakCount => plus;
    }

    public bool NotSet => giftTypes == 0;

    public void Deserialize(Json_Gift? json)
    {
        if (json is null) return;
        (iname, num, rarity) = (json.iname, json.num, json.rare);
        gold = json.gold;
        coin = json.coin;
        arenacoin = json.arenacoin;
        multicoin = json.multicoin;
        kakeracoin = json.kakeracoin;
        if (json.concept_card is { } card) conceptCard = new GiftConceptCard { iname = card.iname, num = card.num, get_unit = card.get_unit };
        UpdateGiftTypes();
    }

    public void UpdateGiftTypes()
    {
        if (gold > 0) giftTypes |= GiftTypes.Gold;
        if (coin > 0) giftTypes |= GiftTypes.Coin;
        if (arenacoin > 0) giftTypes |= GiftTypes.ArenaCoin;
        if (multicoin > 0) giftTypes |= GiftTypes.MultiCoin;
        if (kakeracoin > 0) giftTypes |= GiftTypes.KakeraCoin;
        if (!string.IsNullOrEmpty(conceptCard?.iname)) giftTypes |= GiftTypes.ConceptCard;
        if (num > 0 && !string.IsNullOrEmpty(iname))
            giftTypes |= Array.Find(Kinds, kind => iname.StartsWith(kind.Prefix, StringComparison.Ordinal)).Type;
    }

    public bool CheckGiftTypeIncluded(GiftTypes flag) => (giftTypes & flag) != 0;
    public void SetGiftTypeIncluded(GiftTypes flag) => giftTypes |= flag;
}
