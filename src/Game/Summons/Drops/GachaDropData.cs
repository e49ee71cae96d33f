namespace VIDA;

/// <summary>One result of a summon, or one thing that a summon features.</summary>
public class GachaDropData
{
    public const int DEFAULT_EXCITES = 1;

    private const int Colours = 3;

    public Type type;
    public UnitParam? unit;
    public ItemParam? item;
    public ArtifactParam? artifact;
    public ConceptCardParam? conceptcard;
    public int num;

    /// <summary>The unit that was drawn, where the player had it already and got shards in its place.</summary>
    public UnitParam? unitOrigin;

    /// <summary>The unit that comes with a card.</summary>
    public UnitParam? cardunit;

    public bool isNew, isGift, isFeatureItem;

    /// <summary>The colours that its tile runs through: 1 blue, 2 yellow, 3 red.</summary>
    public int[] excites = [];

    public int ch_piece_coin_num;

    public enum Type
    {
        None = 0,
        Item = 1,
        Unit = 2,
        Artifact = 3,
        ConceptCard = 4,
        Coin = 5,
        Gold = 6,
        End = 7,
    }

    /// <summary>From 0.</summary>
    public int Rare { get; set; }

    public bool isPickup { get; private set; }

    public string Iname { get; private set; } = "";

    public string Itype { get; private set; } = "";

    public bool IsDisassemble { get; private set; }

    public bool isCoin => type == Type.Coin;

    public bool isGold => type == Type.Gold;

    /// <summary>A unit that isn't in the crew yet.</summary>
    public bool IsNewcomer => unit is not null && !GameManager.Instance.Player.Owns(unit.iname);

    public int FirstExcite => excites.Length > 0 ? excites[0] : DEFAULT_EXCITES;

    public string Name => unit?.name ?? item?.name ?? artifact?.name ?? conceptcard?.name ?? "";

    /// <summary>Whose shards these are, if they are any.</summary>
    public UnitParam? PieceUnit => item?.type == EItemType.UnitPiece ? Master.GetUnitParamForPiece(item.iname) : null;

    private static MasterParam Master => GameManager.Instance.MasterParam;

    /// <summary>Leaves out what this client doesn't know.</summary>
    public static List<GachaDropData> ReadAll(Json_DropInfo[]? records) =>
        QuestRows.Kept<GachaDropData, Json_DropInfo>(records, static (drop, json) => drop.Deserialize(json));

    public void Init()
    {
        type = Type.None;
        unit = null;
        item = null;
        artifact = null;
        conceptcard = null;
        unitOrigin = null;
        cardunit = null;
        num = 0;
        Rare = 0;
        ch_piece_coin_num = 0;
        excites = new int[Colours];
        isNew = isGift = isFeatureItem = isPickup = false;
    }

    public bool Deserialize(Json_DropInfo? json)
    {
        Init();
        if (json is null || !Resolve(json.type, json.iname, json.rare)) return false;
        num = json.num;
        isNew = json.is_new == 1;
        isGift = json.is_gift == 1;
        isFeatureItem = json.is_feature_item == 1;
        unitOrigin = Master.FindUnitParam(json.iname_origin);
        if (type == Type.ConceptCard && !string.IsNullOrEmpty(json.get_unit) && (cardunit = Master.FindUnitParam(json.get_unit)) is null)
            return Unknown("get_unit:" + json.get_unit, nameof(UnitParam));
        isPickup = json.is_pickup == 1 && (type == Type.Unit || type == Type.Item && unitOrigin is not null);
        Iname = json.iname;
        Itype = json.type;
        ch_piece_coin_num = json.ch_piece_coin_num;
        IsDisassemble = json.is_disassemble != 0;
        return true;
    }

    public bool Deserialize(Json_GachaPickups? json) => Deserialize(json is null ? null : new GachaSelectedPickup(json.itype, json.iname, json.num));

    public bool Deserialize(GachaSelectedPickup? pick)
    {
        Init();
        if (pick is null || pick.itype is "unit" or "concept_card" && !Resolve(pick.itype, pick.iname, -1)) return false;
        (Iname, Itype, num) = (pick.iname, pick.itype, pick.num);
        return true;
    }

    /// <returns>The target.</returns>
    public GachaDropData CopyTo(GachaDropData to)
    {
        to.type = type;
        to.unit = unit;
        to.item = item;
        to.artifact = artifact;
        to.conceptcard = conceptcard;
        to.unitOrigin = unitOrigin;
        to.cardunit = cardunit;
        to.num = num;
        to.Rare = Rare;
        to.ch_piece_coin_num = ch_piece_coin_num;
        to.Iname = Iname;
        to.Itype = Itype;
        to.excites = new int[Colours];
        to.isNew = isNew;
        to.isGift = isGift;
        to.isFeatureItem = isFeatureItem;
        to.isPickup = isPickup;
        to.IsDisassemble = IsDisassemble;
        excites.CopyTo(to.excites, 0);
        return to;
    }

    public override string ToString()
    {
        string what = unit is null && item is null && artifact is null ? "" : $"name: {Name} rare: {artifact?.rareini ?? Rare}";
        return $"type: {type}\n{what}{(unitOrigin is null ? "" : " origin: " + unitOrigin.name)} isNew: {isNew}";
    }

    private static bool Unknown(string what, string table)
    {
        DebugUtility.LogError($"{what} => Not {table}!");
        return false;
    }

    private static int RarityOf(ArtifactParam artifact, int rare)
    {
        if (rare > artifact.raremax) DebugUtility.LogError($"武具:{artifact.name}の最大レアリティより大きい値が設定されています.");
        else if (rare != -1 && rare < artifact.rareini) DebugUtility.LogError($"武具:{artifact.name}の初期レアリティより小さい値が設定されています.");
        return Math.Min(Math.Max(rare, artifact.rareini), artifact.raremax);
    }

    private bool Resolve(string? kind, string iname, int rare)
    {
        switch (kind)
        {
            case "item":
                if ((item = Master.GetItemParam(iname, false)) is null) return Unknown("iname:" + iname, nameof(ItemParam));
                (type, Rare) = (Type.Item, item.rare);
                break;
            case "unit":
                if ((unit = Master.FindUnitParam(iname)) is null) return Unknown("iname:" + iname, nameof(UnitParam));
                (type, Rare) = (Type.Unit, unit.rare);
                break;
            case "artifact":
                if ((artifact = Master.GetArtifactParam(iname, false)) is null) return Unknown("iname:" + iname, nameof(ArtifactParam));
                (type, Rare) = (Type.Artifact, RarityOf(artifact, rare));
                break;
            case "concept_card":
                if ((conceptcard = Master.GetConceptCardParam(iname)) is null) return Unknown("iname:" + iname, nameof(ConceptCardParam));
                (type, Rare) = (Type.ConceptCard, conceptcard.rare);
                break;
            case "coin": type = Type.Coin; break;
            case "gold": type = Type.Gold; break;
        }
        return true;
    }
}
