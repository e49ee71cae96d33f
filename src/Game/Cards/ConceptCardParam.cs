/*
 * Holds the master record of one card and answers questions about its awakening, skills, limit-up
 * items and picture. Deserialize copies the JSON row and takes the level cap from the rarity table
 * if the row has none, so the rarities must be loaded before the cards. The overload with a
 * language goes on to localizeFields, which replaces name and expr and fills flavor and imageText.
 * The static status methods work on a SkillData that is built for the one call.
 */
namespace VIDA;

/// <summary>The master record of a card that a unit wears in one of two slots, or that is spent to strengthen others.</summary>
public partial class ConceptCardParam
{
    public string localizedNameID;
    public string localizedExprID;
    public string localizedFlavorID;
    public string localizedImageTextID;
    private string localizedFlavor;
    private string localizedImageText;
    public string iname;
    public string name;
    public string expr;
    public eCardType type;
    public string icon;
    public int rare;
    public int lvcap;
    public int sell;
    public int coin_item;
    public int en_cost;
    public int en_exp;
    public int en_trust;
    public string trust_reward;
    public string first_get_unit; // the first copy of the card brings this unit
    public bool is_override_lvcap; // the record has a cap of its own, and the card never awakens
    public ConceptCardEffectsParam[]? effects;
    public bool not_sale;
    public int birth_id;
    public string[]? concept_card_groups;
    public string leader_skill;
    public GalleryVisibilityType gallery_view;
    public bool is_other;
    /// <summary>
    /// Deserialize doesn't touch this list. While it is null, GetConcepLimitUpItemParam finds
    /// nothing.
    /// </summary>
    public List<ConceptLimitUpItemParam>? limit_up_items;
    public string bg_image;
    public string[]? unit_images;

    public string flavor => localizedFlavor;
    public string imageText => localizedImageText;
    public bool IsEnableAwake => !is_override_lvcap;
    /// <summary>
    /// Zero for a card with a level cap of its own, and also while no master data or no record of
    /// the rarity is there. AwakeLevelCap multiplies this count, so it falls to zero along with it.
    /// </summary>
    public int AwakeCountCap => is_override_lvcap ? 0 : MasterParam.Current?.GetRarityParam(rare)?.ConceptCardAwakeCountMax ?? 0;

    /// <summary>How far awakening can raise the level cap.</summary>
    public int AwakeLevelCap => AwakeCountCap * (MasterParam.Current?.FixParam.CardAwakeUnlockLevelCap ?? 0);

    public void Deserialize(string language, JSON_ConceptCardParam json, MasterParam master)
    {
        // Has to come first: localizeFields builds its text ids from iname, and the plain name and
        // expr copied here would otherwise overwrite the localized ones.
        Deserialize(json, master);
        localizeFields(language);
    }

    public bool Deserialize(JSON_ConceptCardParam json, MasterParam master)
    {
        iname = json.iname;
        name = json.name;
        expr = json.expr;
        icon = json.icon;
        rare = json.rare;
        sell = json.sell;
        coin_item = json.coin_item;
        en_cost = json.en_cost;
        en_exp = json.en_exp;
        en_trust = json.en_trust;
        trust_reward = json.trust_reward;
        first_get_unit = json.first_get_unit;
        leader_skill = json.leader_skill;
        lvcap = json.lvcap;
        birth_id = json.birth_id;
        bg_image = json.bg_image;
        // The array is shared with the JSON object, whereas concept_card_groups gets a copy of its
        // own.
        unit_images = json.unit_images;
        type = (eCardType)json.type;
        gallery_view = (GalleryVisibilityType)json.gallery_view;
        is_other = json.is_other != 0;
        // Only 1 counts as true here, while is_other accepts anything but 0.
        not_sale = json.not_sale == 1;
        // A cap of 1 or more in the row marks the card as having its own, which also rules out
        // awakening.
        is_override_lvcap = json.lvcap >= 1;
        // Needs rare, which is set above. A row with lvcap 60 keeps 60; one with 0 takes the cap
        // of its rarity, say 40, and stays at 0 if the rarity has no record.
        if (!is_override_lvcap) lvcap = master.GetRarityParam(rare)?.ConceptCardLvCap ?? lvcap;
        MasterRows.ToArray(ref effects, json.effects, static (ConceptCardEffectsParam effect, JSON_ConceptCardEquipParam row) => effect.Deserialize(row));
        concept_card_groups = json.concept_card_groups?.ToArray();
        return true;
    }

    /// <summary>
    /// Derives the four text ids from iname, so iname must be set before this runs.
    /// </summary>
    public void init()
    {
        localizedNameID = typeof(ConceptCardParam).GenerateLocalizedID(iname, "NAME");
        localizedExprID = typeof(ConceptCardParam).GenerateLocalizedID(iname, "EXPR");
        localizedFlavorID = typeof(ConceptCardParam).GenerateLocalizedID(iname, "FLAVOR");
        localizedImageTextID = typeof(ConceptCardParam).GenerateLocalizedID(iname, "IMAGE_TEXT");
    }

    /// <summary>
    /// Overwrites name and expr in place, and can be called again with another language because the
    /// ids depend only on iname.
    /// </summary>
    public void localizeFields(string language)
    {
        init();
        name = MasterText.Get(language, localizedNameID);
        expr = MasterText.Get(language, localizedExprID);
        localizedFlavor = MasterText.Get(language, localizedFlavorID);
        localizedImageText = MasterText.Get(language, localizedImageTextID);
    }

    /// <summary>
    /// Fetches the text by iname at each call and doesn't read the flavor field, so it works
    /// without localizeFields.
    /// </summary>
    public string GetLocalizedTextFlavor() => GameUtility.GetExternalLocalizedText("ConceptCard", iname, "flavor");

    public string GetLocalizedTextImageText() => GameUtility.GetExternalLocalizedText("ConceptCard", iname, "imageText");

    public string GetLocalizedTextMessage() => GameUtility.GetExternalLocalizedText("ConceptCard", iname, "message");

    /// <summary>What a status skill of a card gives outside battle at a level.</summary>
    public static void GetSkillStatus(string statusup_skill, int awakeLvCap, int lv, BaseStatus add, BaseStatus scale) =>
        SkillData.GetHomePassiveBuffStatus(SkillAt(statusup_skill, awakeLvCap, lv), EElement.None, add, scale);

    public static void GetSkillAllStatus(string statusup_skill, int awakeLvCap, int lv, BaseStatus add, BaseStatus scale) =>
        SkillData.GetPassiveBuffStatus(SkillAt(statusup_skill, awakeLvCap, lv), EElement.None, add, scale);

    /// <summary>
    /// Both names must stand in the same effect; a skill in one and a buff in another don't count.
    /// Comparing with true turns a missing effects array into false.
    /// </summary>
    public bool IsExistAddCardSkillBuffAwake() => effects?.Any(e =>
        !string.IsNullOrEmpty(e.card_skill) && !string.IsNullOrEmpty(e.add_card_skill_buff_awake)) == true;

    /// <summary>
    /// Either pair within one effect is enough: a card skill with a buff for the maximum level, or
    /// an ability with a counterpart for that level.
    /// </summary>
    public bool IsExistAddCardSkillBuffLvMax() => effects?.Any(e =>
        (!string.IsNullOrEmpty(e.card_skill) && !string.IsNullOrEmpty(e.add_card_skill_buff_lvmax))
        || (!string.IsNullOrEmpty(e.abil_iname) && !string.IsNullOrEmpty(e.abil_iname_lvmax))) == true;

    /// <summary>
    /// An empty id is turned away before the search, so it can't match an item whose own name is
    /// empty.
    /// </summary>
    public ConceptLimitUpItemParam? GetConcepLimitUpItemParam(string? item_id) =>
        string.IsNullOrEmpty(item_id) ? null : limit_up_items?.Find(item => item.iname == item_id);

    /// <summary>Whether its picture is put together from a background and units.</summary>
    public bool IsComposite() => !string.IsNullOrEmpty(bg_image);

    /// <summary>
    /// Builds a new SkillData each time, so that no skill in use is changed. Setup takes the level
    /// before the cap, the reverse of the order here; both are int, so the compiler wouldn't notice
    /// a swap.
    /// </summary>
    private static SkillData SkillAt(string iname, int lvCap, int lv)
    {
        var skill = new SkillData();
        skill.Setup(iname, lv, lvCap);
        return skill;
    }
}
