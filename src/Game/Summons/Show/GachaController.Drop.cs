namespace VIDA;

// The result whose turn it is, and the panels that show it.
public partial class GachaController
{
    private const string RarityParameter = "rariry";

    /// <summary>What a result stands on: plain, for four diamonds, for five and more.</summary>
    public Sprite[] LithographBases = [];

    /// <summary>Shows the unit that comes with a card.</summary>
    public Animator? GetUnitAnimator;

    public RawImage? GetUnitImage;
    public Label? GetUnitDescriptionText;

    /// <summary>It moves only forward.</summary>
    public DropInfo DropCurrent { get; private set; }

    public GachaDropData? CurrentDropData => drops.ElementAtOrDefault(DropCurrent.Index);

    /// <summary>That of the present result, from 1.</summary>
    public int Rarity => DropCurrent.Drop.Rare + 1;

    public bool IsDropEnd => DropCurrent.Index >= drops.Length;

    private Animator Panel => OpenMaterial.Get<Animator>()!;

    private GachaUnitShard? Gauge => GaugeObject.OrNull()?.Transform.Find("UnitShard_gauge")?.Get<GachaUnitShard>();

    /// <param name="rarity">From 1.</param>
    public static int GetRarityTextureIndex(int rarity) => Math.Clamp(rarity - 3, 0, 2);

    /// <summary>Makes a result the present one; past the end only the place changes.</summary>
    private void Reflesh(int index)
    {
        DropCurrent = index < drops.Length ? new DropInfo(index, drops[index]) : DropCurrent with { Index = index };
        SetupUnitVoice();
        if (CurrentDropData is not { } drop) return;
        GachaDropIcons.Bind(OpenMaterial, drop);
        SetGetUnitParameter(drop.cardunit, drop.Name);
        if (DropCurrent.PieceUnit is not { } unit || DropCurrent.IsFullyAwake) return;
        Gauge?.Refresh(unit, drop.Name, DropCurrent.OwnedUnit?.AwakeLv ?? 0, drop.num, index);
    }

    private void NextDrop() => Reflesh(DropCurrent.Index + 1);

    /// <param name="rarity">From 1.</param>
    private void OpenPanel(int rarity, bool shard, bool item, bool card = false, bool pickup = false)
    {
        Show(OpenMaterial, true);
        if (OpenMaterial.Transform.Find("lithograph_col")?.Get<Image>() is { } tablet && OpenMaterial.Transform.Find("lithograph_eff")?.Get<Image>() is { } glow)
        {
            tablet.Sprite = LithographBases[GetRarityTextureIndex(rarity)];
            tablet.Enabled = glow.Enabled = DropCurrent.IsLithograph;
        }
        Panel.SetBool("shard", shard);
        Panel.SetBool("item", item);
        Panel.SetBool("ccard", card);
        Panel.SetBool("pickup", pickup);
        Panel.SetInt(RarityParameter, rarity);
    }

    // A motion forgets its parameters when it is switched off.
    private void ClosePanel()
    {
        foreach (var part in ResetMaterials) Show(part, false);
        Show(OpenMaterial, false);
    }

    private void SetGetUnitParameter(UnitParam? unit, string card)
    {
        GameManager.Instance.ApplyTextureAsync(GetUnitImage, unit is null ? "" : AssetPath.UnitImage(unit, unit.GetJobId(0)));
        GameUtility.SetText(GetUnitDescriptionText, unit is null ? "" : LocalizedText.Get("sys.CONCEPT_CARD_UNIT_GET_DESCRIPTION", card, unit.name));
    }

    private void StartGetCardUnitAnim()
    {
        if (!GetUnitAnimator)
        {
            DebugUtility.LogError("GetUnitAnimatorが指定されていません.");
            return;
        }
        GetUnitAnimator!.SetInt(RarityParameter, (DropCurrent.Drop.cardunit?.rare ?? 0) + 1);
        Fire(PIN_OT_CARD_UNIT_STARTED);
    }

    private void ResetGetCardUnitAnim()
    {
        if (!GetUnitAnimator) return;
        GetUnitAnimator!.SetInt(RarityParameter, 0);
        Fire(PIN_OT_CARD_UNIT_RESET);
    }

    public readonly record struct DropInfo(int Index, GachaDropData Drop)
    {
        /// <summary>Shards in place of a unit that the player has.</summary>
        public bool IsShard => Drop is { item: not null, unitOrigin: not null };

        public bool IsItem => Drop.artifact is not null || Drop is { item: not null, unitOrigin: null };

        public bool IsConceptCard => Drop.conceptcard is not null;

        public bool IsCardUnit => IsConceptCard && Drop.cardunit is not null;

        /// <summary>Everything that has to do with a unit or is a card stands on a tablet.</summary>
        public bool IsLithograph => Drop.artifact is null && Drop.item?.type is null or EItemType.UnitPiece;

        public UnitParam? PieceUnit => Drop.PieceUnit;

        public UnitData? OwnedUnit => PieceUnit is { } unit ? GameManager.Instance.Player.FindUnitDataByUnitID(unit.iname) : null;

        public bool IsFullyAwake => OwnedUnit is { } unit && unit.AwakeLv >= unit.GetAwakeLevelCap();
    }
}
