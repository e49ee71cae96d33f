namespace VIDA;

/// <summary>What a list of artifacts holds, and in which order. Its elements are the player's artifacts, or the records of those that can be made.</summary>
[Serializable]
public partial class ArtifactListRules
{
    /// <summary>What is said of an artifact that the unit's other slots rule out.</summary>
    public const string Excluded = "sys.ARTI_IS_EXCLUDED";

    public ListSource Source;
    public KakeraHideFlags KakeraFlags;

    /// <summary>Only what can be made now.</summary>
    public bool KakeraCreateOnly;

    /// <summary>What anybody wears is left out, if the list is for a unit.</summary>
    public bool ExcludeEquiped;

    /// <summary>The unit for which an artifact is chosen.</summary>
    [NonSerialized] public UnitData? CurrentOwner;

    /// <summary>What that unit's other slots rule out.</summary>
    [NonSerialized] public SlotExcludeEquipType ExcludeEquipType;

    [NonSerialized] public List<string> ExcludeEquipTypeIname = [];

    /// <summary>Tags that count instead of those of the sort menu.</summary>
    [NonSerialized] public string[]? FiltersPriority;

    public enum ListSource { Normal, Kakera, Skill }

    [Flags]
    public enum KakeraHideFlags { LeastKakera = 1, EnoughKakera = 2, EnoughGold = 4 }

    [Flags]
    public enum SlotExcludeEquipType { Non = 0, Arms = 1, Armor = 2, Mix = Arms | Armor }

    public List<ArtifactParam> RecommendedArtifacts =>
        CurrentOwner is { UnitParam.IsNoRecommended: false } owner ? Hub.MasterParam.GetRecommendedArtifactParams(owner).GetAll() : [];

    private static GameManager Hub => GameManager.Instance;

    public static ArtifactParam ParamOf(object element) => element as ArtifactParam ?? ((ArtifactData)element).ArtifactParam!;

    public static bool ShouldShowKakera(ArtifactParam param, KakeraHideFlags flags)
    {
        int held = Hub.Player.GetItemAmount(param.kakera);
        var rarity = Hub.MasterParam.GetRarityParam(param.rareini)!;
        return (!flags.HasFlag(KakeraHideFlags.LeastKakera) || held > 0)
            && (!flags.HasFlag(KakeraHideFlags.EnoughKakera) || held >= rarity.ArtifactCreatePieceNum)
            && (!flags.HasFlag(KakeraHideFlags.EnoughGold) || Hub.Player.Gold >= rarity.ArtifactCreateCost);
    }

    /// <summary>The pieces suffice, and the player may have another.</summary>
    public static bool CanCreate(ArtifactParam param) =>
        Hub.MasterParam.GetArtifactMaxNum(param) && ShouldShowKakera(param, KakeraHideFlags.LeastKakera | KakeraHideFlags.EnoughKakera);

    /// <summary>Writes what taking these apart costs, and what selling them brings.</summary>
    public static void ShowTotals(IReadOnlyCollection<ArtifactData> selection, Label? decompose, Label? sell)
    {
        GameUtility.SetText(decompose, ArtifactWindow.CalcDecomposeCost(selection));
        GameUtility.SetText(sell, selection.Sum(static artifact => (long)artifact.GetSellPrice()));
    }

    public List<ArtifactParam> Creatable() => (Hub.MasterParam.Artifacts ?? []).FindAll(param =>
        param.is_create && ShouldShowKakera(param, KakeraFlags) && (!KakeraCreateOnly || CanCreate(param)));

    public List<ArtifactData> Owned(bool onlyEquippable) => Hub.Player.Artifacts.FindAll(artifact =>
        (Source != ListSource.Skill || artifact.IsInspiration())
        && (CurrentOwner is null || ((!onlyEquippable || artifact.CheckEnableEquip(CurrentOwner)) && !(ExcludeEquiped && artifact.CheckEquiped()))));

    /// <summary>Sorts by the chosen method; then what is recommended for the unit comes first.</summary>
    public object[] Arrange(IEnumerable<object> elements)
    {
        var recommended = RecommendedArtifacts;
        return [.. Sort(elements).OrderBy(element => !(element is ArtifactData && recommended.Contains(ParamOf(element))))];
    }

    public bool IsExcluded(ArtifactParam param) => ExcludeEquipTypeIname.Contains(param.iname) || (ExcludeEquipType & KindOf(param)) != 0;

    /// <summary>A unit has one weapon, one armour, and no accessory twice.</summary>
    public void ExcludeBeside(IEnumerable<ArtifactParam> worn)
    {
        (ExcludeEquipType, ExcludeEquipTypeIname) = (SlotExcludeEquipType.Non, []);
        foreach (var param in worn)
        {
            ExcludeEquipType |= KindOf(param);
            if (param.type == ArtifactTypes.Accessory) ExcludeEquipTypeIname.Add(param.iname);
        }
    }

    private static SlotExcludeEquipType KindOf(ArtifactParam param) =>
        param.type switch { ArtifactTypes.Arms => SlotExcludeEquipType.Arms, ArtifactTypes.Armor => SlotExcludeEquipType.Armor, _ => SlotExcludeEquipType.Non };
}
