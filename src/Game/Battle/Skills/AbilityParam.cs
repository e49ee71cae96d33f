/*
 * Copies one JSON row into an ability record and can then swap its texts for those of a language.
 * The Deserialize that takes a language runs the plain one first, and on success calls
 * localizeFields, which has init build the text IDs from iname. So iname must be filled before
 * either of these runs. Nothing is looked up in other records here: skills and conditions stay as
 * names and numbers.
 */
namespace VIDA;

/// <summary>The master record of an ability: a named bundle of skills that a unit learns rank by rank.</summary>
public partial class AbilityParam
{
    /// <summary>
    /// The first three equal the numbers of EAbilitySlot, and the TRUTH_EQUIPMENT ones follow the
    /// same order 4 higher: support is 1 and 5.
    /// </summary>
    public const int ABILITY_ICON_INDEX_ACTION = 0;
    public const int ABILITY_ICON_INDEX_SUPPORT = 1;
    public const int ABILITY_ICON_INDEX_REACTION = 2;
    public const int ABILITY_ICON_INDEX_OTHER = 3;
    public const int ABILITY_ICON_INDEX_TRUTH_EQUIPMENT_ACTION = 4;
    public const int ABILITY_ICON_INDEX_TRUTH_EQUIPMENT_SUPPORT = 5;
    public const int ABILITY_ICON_INDEX_TRUTH_EQUIPMENT_REACTION = 6;

    public string localizedNameID;
    public string localizedExprID;
    public string iname;
    public string name;
    public string expr;
    public string icon;
    public EAbilityType type;
    public EAbilitySlot slot;
    public int lvcap;
    public bool is_fixed;
    public bool is_pvp; // whether the last instance was made for play against others
    /// <summary>
    /// Null until a row with at least one skill has been read, so readers must check it.
    /// </summary>
    public LearningSkill[]? skills;

    // Who may use it; what is empty or 0 allows everybody.
    public string[]? condition_units;
    public EUseConditionsType units_conditions_type;
    public string[]? condition_jobs;
    public EUseConditionsType jobs_conditions_type;
    public string condition_birth;
    public ESex condition_sex;
    public EElement condition_element;
    public int condition_raremin;
    public int condition_raremax;

    public EAbilityTypeDetail type_detail;

    /// <summary>
    /// At least 1 once a row has been read, because Deserialize raises smaller caps.
    /// </summary>
    public int GetRankCap() => lvcap;

    public bool Deserialize(string language, JSON_AbilityParam? json)
    {
        // A null row gives false here, and the texts are then left alone.
        var read = Deserialize(json);
        if (read) localizeFields(language);
        return read;
    }

    public bool Deserialize(JSON_AbilityParam? json)
    {
        // Leaves the fields untouched, so a false result means that nothing was read.
        if (json == null) return false;
        iname = json.iname;
        name = json.name;
        expr = json.expr;
        icon = json.icon;
        type = (EAbilityType)json.type;
        slot = (EAbilitySlot)json.slot;
        // A cap of 0 or less becomes 1, so there is always a first rank.
        lvcap = Math.Max(json.cap, 1);
        is_fixed = json.fix != 0;

        (string Skill, int Rank)[] learned =
        [
            (json.skl1, json.lv1), (json.skl2, json.lv2), (json.skl3, json.lv3), (json.skl4, json.lv4), (json.skl5, json.lv5),
            (json.skl6, json.lv6), (json.skl7, json.lv7), (json.skl8, json.lv8), (json.skl9, json.lv9), (json.skl10, json.lv10),
        ];
        // Reading stops at the first empty name: with skl1, skl2 and skl4 filled, the result holds
        // two skills and skl4 is dropped.
        LearningSkill[] found =
        [
            .. learned.TakeWhile(l => !string.IsNullOrEmpty(l.Skill)).Select(l => new LearningSkill { iname = l.Skill, locklv = l.Rank }),
        ];
        if (found.Length > 0) skills = found;

        // An empty list is stored as null, so both forms of "no limit" look the same to readers; a
        // filled one is copied.
        condition_units = json.units is { Length: > 0 } ? [.. json.units] : null;
        units_conditions_type = (EUseConditionsType)json.units_cnds_type;
        condition_jobs = json.jobs is { Length: > 0 } ? [.. json.jobs] : null;
        jobs_conditions_type = (EUseConditionsType)json.jobs_cnds_type;
        condition_birth = json.birth;
        condition_sex = (ESex)json.sex;
        condition_element = (EElement)json.elem;
        condition_raremin = json.rmin;
        condition_raremax = json.rmax;
        type_detail = (EAbilityTypeDetail)json.type_detail;
        return true;
    }

    public void init()
    {
        localizedNameID = typeof(AbilityParam).GenerateLocalizedID(iname, "NAME");
        localizedExprID = typeof(AbilityParam).GenerateLocalizedID(iname, "EXPR");
    }

    public void localizeFields(string language)
    {
        // Must come first, since the two lookups below use the IDs that it sets.
        init();
        name = MasterText.Get(language, localizedNameID);
        expr = MasterText.Get(language, localizedExprID);
    }

    /// <summary>The sprite key of an ability's title.</summary>
    public static string TypeDetailToSpriteSheetKey(EAbilityTypeDetail typeDetail) => typeDetail switch
    {
        EAbilityTypeDetail.Job_Unique or EAbilityTypeDetail.Job_Basic or EAbilityTypeDetail.Job_Support
            or EAbilityTypeDetail.Job_Reaction => "ABILITY_TITLE_NORMAL",
        EAbilityTypeDetail.MasterAbility => "ABILITY_TITLE_MASTER",
        EAbilityTypeDetail.WeaponAbility => "ABILITY_TITLE_WEAPON",
        EAbilityTypeDetail.VisionAbility => "ABILITY_TITLE_VISION",
        EAbilityTypeDetail.TruthEquipment_Action or EAbilityTypeDetail.TruthEquipment_Support
            or EAbilityTypeDetail.TruthEquipment_Reaction => "ABILITY_TITLE_TRUTH_EQUIPMENT",
        _ => "",
    };
}
