using static VIDA.Showing;

namespace VIDA;

/// <summary>Stands for the bound artifact, or for the record of one. Each of its parts may be absent.</summary>
public class ArtifactIcon : BaseIcon, ILookedAt
{
    public InstanceTypes InstanceType = InstanceTypes.ArtifactDataOrParam;
    public int DeriveTriggerIndex;

    public RawImage? Icon, OwnerIcon;
    public Image? Frame, Category;
    public Label? Name, Expr, RarityText, RarityMaxText, Lv, LvCap, PreLvCap;

    /// <summary>Diamonds: lit up to the rarity, and there at all up to the highest that it can reach.</summary>
    public GameObject[] Rarity = [];

    public Slider? LvGauge, ExpGauge, PieceGauge;
    public Label? PieceNum, TransmuteCost, RarityUpCost, DecCost, DecKakeraNum;

    /// <summary>Of the number of pieces, once they are enough for the next diamond.</summary>
    public Color EnoughColor = Color.White;

    /// <summary>Shown only for one that the player has, or only for a record.</summary>
    public GameObject? OwnedParts, KakeraParts;

    /// <summary>Shows on a record that can be made, and on what the story's party wears while that can grow.</summary>
    public GameObject? CanCreate;
    public GameObject? RarityUp, NotRarityUp, CanRarityUp, Inspiration, Owner, Favorite, LockMask, EquipLockMask;

    /// <summary>These are dimmed while a record can't be made.</summary>
    public Graphic[] NotCreateGrayIcon = [];

    /// <summary>Loadouts that count as an owner too.</summary>
    public bool IsDispOwner_Arena, IsDispOwner_Support, IsDispOwner_GvG;

    [NonSerialized] public bool ForceMask, EquipForceMask;

    private Color? mPieceColor;

    public enum InstanceTypes { ArtifactData, ArtifactParam, SkillAbilityDeriveParam, ArtifactDataOrParam }

    public override bool HasTooltip => false;

    public override void UpdateValue()
    {
        var (owned, param) = Find();
        LoadPicture(Icon, param is null ? null : AssetPath.ArtifactIcon(param));
        Reveal(OwnedParts, owned != null);
        Reveal(KakeraParts, owned == null && param != null);
        Reveal(Category, param != null);
        ShowLevel(owned);
        if (param != null)
        {
            ShowKind(param, owned?.Rarity ?? param.rareini, owned?.IsInspiration() == true);
            ShowPieces(param, owned);
        }
        else ShowNothing();
        bool hasOwner = Owner && owned is { UniqueID: not 0 } && SetOwnerIcon(owned), isFavorite = owned?.IsFavorite == true;
        Reveal(Owner, hasOwner);
        Reveal(Favorite, isFavorite);
        Reveal(LockMask, ForceMask || hasOwner || isFavorite);
        Reveal(EquipLockMask, EquipForceMask);
    }

    /// <summary>The window that tells it says no more of the artifact at its head.</summary>
    public GameObject? LookCloser()
    {
        if (this.InParents<ArtifactDetailWindow>() is not null) return null;
        var (owned, param) = Find();
        return owned is null ? CloserLook.AtArtifact(param, this) : CloserLook.AtArtifact(owned, this);
    }

    /// <returns>Whether somebody wears it.</returns>
    public bool SetOwnerIcon(ArtifactData data)
    {
        eOverWritePartyType[] loadouts =
        [
            .. IsDispOwner_Arena ? [eOverWritePartyType.Arena, eOverWritePartyType.ArenaDef] : Array.Empty<eOverWritePartyType>(),
            .. UnitOverWriteUtility.SupportPartyTypes.Where(_ => IsDispOwner_Support),
            .. IsDispOwner_GvG ? [eOverWritePartyType.GvGPreset] : Array.Empty<eOverWritePartyType>(),
        ];
        PlayerNow.FindOwner(data, out var unit, out _);
        unit ??= loadouts.Select(type => PlayerNow.FindUnitDataByUniqueID(UnitOverWriteUtility.GetEquipedUnitId(data, type))).OfType<UnitData>().FirstOrDefault();
        if (unit != null) LoadPicture(OwnerIcon, AssetPath.UnitIconSmall(unit.UnitParam, null));
        return unit != null;
    }

    protected override void Start() => UpdateValue();

    private (ArtifactData? Owned, ArtifactParam? Param) Find()
    {
        var owned = InstanceType is InstanceTypes.ArtifactData or InstanceTypes.ArtifactDataOrParam ? Bound<ArtifactData>() : null;
        return (owned, owned?.ArtifactParam ?? InstanceType switch
        {
            InstanceTypes.ArtifactData => null,
            InstanceTypes.SkillAbilityDeriveParam => Bound<SkillAbilityDeriveParam>()?.GetTriggerArtifactParam(DeriveTriggerIndex),
            _ => Bound<ArtifactParam>(),
        });
    }

    private static void Number(Label? label, int? number)
    {
        Reveal(label, number != null);
        GameUtility.SetText(label, number);
    }

    private static void Gauge(Slider? slider, bool visible, int value, int most)
    {
        Reveal(slider, visible);
        slider.OrNull()?.Value = most > 0 ? (float)value / most : 1;
    }

    private T? Bound<T>() where T : class => DataSource.FindDataOfClass<T>(GameObject, null);

    private void ShowLevel(ArtifactData? owned)
    {
        Number(Lv, owned?.Lv);
        Number(LvCap, owned?.LvCap);
        Number(PreLvCap, owned is { Rarity: > 0 } ? MasterNow.GetRarityParam(owned.Rarity - 1)?.ArtifactLvCap : null);
        Gauge(LvGauge, owned != null, (owned?.Lv ?? 1) - 1, (owned?.LvCap ?? 1) - 1);
        Gauge(ExpGauge, owned != null, owned?.GetShowExp() ?? 0, owned is null || owned.Lv >= owned.LvCap ? 0 : owned.GetShowExp() + owned.GetNextExp());
    }

    private void ShowKind(ArtifactParam param, int rarity, bool inspires)
    {
        var settings = GameSettings.Instance;
        Put(Name, param.name);
        Put(Expr, param.Expr);
        Number(RarityText, rarity + 1);
        Number(RarityMaxText, param.raremax + 1);
        Reveal(Inspiration, inspires);
        foreach (var (i, pip) in Rarity.Index())
        {
            pip.SetActive(i <= rarity);
            pip.Transform.Parent!.GameObject.SetActive(i <= param.raremax);
        }
        if ((inspires ? settings.ArtifactIcon_InspSkillFrames : settings.ArtifactIcon_Frames).ElementAtOrDefault(rarity) is { } frame)
            Frame.OrNull()?.Sprite = frame;
        Category.OrNull()?.Sprite = param.type switch
        {
            ArtifactTypes.Arms => settings.ArtifactIcon_Weapon,
            ArtifactTypes.Armor => settings.ArtifactIcon_Armor,
            _ => settings.ArtifactIcon_Misc,
        };
    }

    /// <summary>What was shown before must not stand for what isn't there.</summary>
    private void ShowNothing()
    {
        foreach (var label in new[] { Name, Expr }) Put(label, "");
        foreach (var label in new[] { RarityText, RarityMaxText, PieceNum, TransmuteCost, RarityUpCost, DecKakeraNum, DecCost }) Number(label, null);
        foreach (var pip in Rarity) pip.Transform.Parent!.GameObject.SetActive(false);
        foreach (var mark in new[] { Inspiration, CanCreate, RarityUp, NotRarityUp, CanRarityUp }) Reveal(mark, false);
        Gauge(PieceGauge, false, 0, 0);
        if (GameSettings.Instance.ArtifactIcon_Frames.FirstOrDefault() is { } plain) Frame.OrNull()?.Sprite = plain;
    }

    private void ShowPieces(ArtifactParam param, ArtifactData? owned)
    {
        int held = PlayerNow.GetItemAmount(param.kakera), needed = MasterNow.GetRarityParam(param.rareini)?.ArtifactCreatePieceNum ?? 0;
        bool canCreate = owned == null && ArtifactListRules.CanCreate(param) && PlayerNow.ArtifactNum < PlayerNow.ArtifactCap, canRise = owned?.CheckEnableRarityUp() == ArtifactData.RarityUpResults.Success;
        Gauge(PieceGauge, owned == null, held, needed);
        Number(PieceNum, held);
        if (PieceNum != null)
        {
            mPieceColor ??= PieceNum.Color;
            PieceNum.Color = canRise ? EnoughColor : mPieceColor.Value;
        }
        Number(TransmuteCost, owned == null ? needed : null);
        Number(RarityUpCost, owned?.GetKakeraNeedNum());
        Number(DecKakeraNum, owned?.GetKakeraChangeNum());
        Number(DecCost, owned?.RarityParam?.ArtifactChangeCost);
        Reveal(CanCreate, canCreate || owned is { CanGrow: true } && PlayerNow.ArtifactsInStory.Any(worn => worn.UniqueID == owned.UniqueID));
        Reveal(RarityUp, canRise);
        Reveal(NotRarityUp, owned != null && owned.Rarity == owned.RarityCap);
        Reveal(CanRarityUp, owned != null && owned.Rarity != owned.RarityCap);
        foreach (var part in NotCreateGrayIcon) part.Color = Color.White with { A = owned != null || canCreate ? 1 : 0.5f };
    }
}

/// <summary>An artifact as a reward: how many come, and how many the player has.</summary>
public class SimpleArtifactIcon : BaseIcon
{
    public Label? Num, HaveNum;

    public override void UpdateValue()
    {
        if (DataSource.FindDataOfClass<ArtifactParam>(GameObject, null) is not { } param) return;
        Put(Num, $"{DataSource.FindDataOfClass(GameObject, 0)}");
        int held = PlayerNow.GetArtifactNumByRarity(param.iname, param.rareini);
        if (held > 0) Put(HaveNum, LocalizedText.Get("sys.QUESTRESULT_REWARD_ITEM_HAVE", held));
    }
}
