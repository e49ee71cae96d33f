namespace VIDA;

/// <summary>
/// The master record of an artifact: a weapon, armour or accessory of a job. Skins of units and artifacts that are only shown
/// are such records too.
/// </summary>
public partial class ArtifactParam
{
    public const string ARTIFACT_EXPR_PREFIX = "_EXPR";
    public const string ARTIFACT_FLAVOR_PREFIX = "_FLAVOR";
    public const string ARTIFACT_ILLUSTRATOR_PREFIX = "_ILLUST";
    public const int ARTIFACT_RARITY_MAX = 4;
    public const int ARTIFACT_DRILLING_MAX = 999;

    [field: ThreadStatic] private static BaseStatus WorkScaleStatus => field ??= new();

    public string localizedNameID;
    public string localizedExprID;
    public string localizedSpecID;
    public string localizedFlavorID;
    public string localizedTagID;
    private string expr;
    private string flavor;
    private string illustrator = ""; // not part of the text form
    private string? localizedTag;
    public string iname;
    public string name;
    public string spec;
    public string asset;
    public string voice;
    public string icon;
    public ArtifactTypes type;
    public int rareini;
    public int raremax;
    public string kakera; // the item that is its piece
    public bool is_create;
    public int maxnum;
    public string skill;

    // Prices by currency.
    public int kcoin;
    public int tcoin;
    public int acoin;
    public int mcoin;
    public int pcoin;
    public int buy;
    public int sell;

    public int enhance_cost;
    public string[]? skills;

    // Skills by rarity. Those of play against others stand apart.
    public string[] equip_effects = new string[RarityParam.MAX_RARITY];
    public string[] attack_effects = new string[RarityParam.MAX_RARITY];
    public string[] pvp_equip_effects = new string[RarityParam.MAX_RARITY];
    public string[] pvp_attack_effects = new string[RarityParam.MAX_RARITY];

    // Abilities that it teaches; the lists are parallel.
    public string[]? abil_inames;
    public string[]? abil_conds;
    public int[]? abil_levels;
    public int[]? abil_rareties;
    public int[]? abil_shows;
    public bool[]? abil_is_pvp;

    public string tag;

    // Who may wear it; what is empty or 0 allows everybody.
    public int condition_lv;
    public string[]? condition_units;
    public string[]? condition_jobs;
    public string condition_birth;
    public ESex condition_sex;
    public EElement condition_element;
    public int condition_raremin;
    public int condition_raremax;
    public string CondSkillMotion; // units with this motion may wear it in any case

    public int CachedKakeraCount;
    public int skin_hide;
    public string insp_skill;
    public int insp_lv_bonus;
    public GalleryVisibilityType gallery_view;
    private SkillMotionParam? m_SkillMotionParam;

    public string Expr => expr;
    public string Flavor => flavor;
    public string Illustrator => illustrator;
    public int Rarity => rareini;
    public bool HasAbility => abil_inames is { Length: > 0 };

    public string TagForDisplay
    {
        get
        {
            if (localizedTag != null) return localizedTag;
            var text = LocalizedText.UlmyGet(GameUtility.Config_Language!, "artifact_type", tag, out var found);
            if (!found) return tag;
            return localizedTag = text;
        }
    }

    /// <summary>The abilities that the player is told of.</summary>
    public List<AbilityParam> ShownAbilities =>
    [
        .. (abil_inames ?? []).Where((iname, i) => !string.IsNullOrEmpty(iname) && abil_shows![i] != 0)
            .Select(static iname => MasterParam.Current?.GetAbilityParam(iname)).OfType<AbilityParam>(),
    ];

    /// <summary>From when on the artifact has one of its abilities, in words.</summary>
    public string HowToLearn(AbilityParam ability)
    {
        int index = Array.IndexOf(abil_inames!, ability.iname);
        return LocalizedText.Get("sys.ARTI_ABILITY_FROM", abil_rareties![index] + 1, Math.Max(abil_levels![index], 1));
    }

    public int GetBuyNum(ESaleType sale) => sale switch
    {
        ESaleType.Gold => buy,
        ESaleType.Coin or ESaleType.Coin_P => kcoin,
        ESaleType.TourCoin => tcoin,
        ESaleType.ArenaCoin => acoin,
        ESaleType.PiecePoint => pcoin,
        ESaleType.MultiCoin => mcoin,
        _ => 0,
    };

    public string GetText(string table, string key)
    {
        var text = LocalizedText.Get($"{table}.{key}");
        return text == key ? "" : text;
    }

    /// <summary>Skins and what belongs to them cannot be taken off like an artifact.</summary>
    public static bool IsDetachableArtifact(ArtifactParam artifactParam) =>
        !string.IsNullOrEmpty(artifactParam.icon) && !artifactParam.icon.Contains("_SKIN_") && !artifactParam.icon.Contains("_SK_");

    /// <summary>What the artifact gives outside battle at its first rarity and level.</summary>
    public void GetHomePassiveBuffStatus(
        BaseStatus fixed_status, BaseStatus scale_status, UnitData? user = null, int job_index = 0, bool bCheckCondition = true)
    {
        fixed_status.Clear();
        scale_status.Clear();
        if (string.IsNullOrEmpty(equip_effects.ElementAtOrDefault(rareini))) return;
        var equip = new SkillData();
        equip.Setup(equip_effects[rareini], 1, MasterParam.Current?.GetRarityParam(raremax)?.ArtifactLvCap ?? 1);
        WorkScaleStatus.Clear();
        SkillData.GetHomePassiveBuffStatus(equip, EElement.None, fixed_status, WorkScaleStatus);
        scale_status.Add(WorkScaleStatus);
    }
}
