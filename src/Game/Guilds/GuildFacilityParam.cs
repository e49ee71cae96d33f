/*
 * Describes a guild's building from master data: its kind, how it is enhanced and what it brings
 * by level. GetEffect adds the effects up to a level into one total, and
 * GetGuildShopLevelRequiredUnlockShop walks the same list to find where a shelf opens. Loading
 * with a language reads the row first and then puts the localized text in place of the name.
 */
namespace VIDA;

/// <summary>A building of a guild, which grows with what members give.</summary>
public partial class GuildFacilityParam
{
    public string localizedNameID;
    public string iname;
    public string name;
    public string image;
    public eFacilityType type;
    public eEnhanceType enhance_type;
    public int increment; // gold for a point
    public long day_limit_invest;
    public int release_cnds_type;
    public string release_cnds_val1;
    public int release_cnds_val2;
    /// <summary>
    /// Must stand by rising lv, as GetEffect keeps the training_limit of the last entry that
    /// applies and the shelf search stops at the first that reaches the number. With shop_count 2
    /// at level 1 and 3 at level 4, shelf 2 opens at level 1 and shelf 3 at level 4.
    /// </summary>
    public GuildFacilityEffectParam[] effects;

    public enum eFacilityType
    {
        NONE = 0,
        BASE_CAMP = 1, // its level is the guild's
        GUILD_SHOP = 2,
    }

    public enum eEnhanceType
    {
        NONE = 0,
        ITEM = 1,
        GOLD = 2,
    }

    public string Iname => iname;
    public string Name => name;
    public string Image => image;
    public eFacilityType Type => type;
    public eEnhanceType EnhanceType => enhance_type;
    public int Increment => increment;
    public long DayLimitInvest => day_limit_invest;
    public int ReleaseCndsType => release_cnds_type;
    public string ReleaseCndsVal1 => release_cnds_val1;
    public int ReleaseCndsVal2 => release_cnds_val2;
    public GuildFacilityEffectParam[] Effects => effects;

    /// <summary>All that the building brings at a level.</summary>
    public GuildFacilityEffectParam GetEffect(int level) =>
        GetEffect(level, GameManager.Instance.MasterParam.FixParam.GuildDefaultMemberMax, GameManager.Instance.MasterParam.FixParam.GuildDefaultSubMasterMax);

    /// <param name="members">How many members and deputies every guild may have, without any building.</param>
    public GuildFacilityEffectParam GetEffect(int level, int members, int deputies)
    {
        // Only the base camp starts from the numbers every guild has; other kinds start from 0 and
        // tell just what they add.
        var sum = type == eFacilityType.BASE_CAMP ? new GuildFacilityEffectParam { member_count = members, sub_master = deputies } : new();
        foreach (var effect in effects.Where(effect => effect.lv <= level))
        {
            // A negative number counts as 0, so no effect takes anything away. From 30 members,
            // with 5 more at level 2 and 5 at level 3, level 2 gives 35 and level 3 gives 40.
            sum.member_count += Math.Max(effect.member_count, 0);
            sum.sub_master += Math.Max(effect.sub_master, 0);
            sum.shop_count += Math.Max(effect.shop_count, 0);
            sum.training_limit = effect.training_limit;
        }
        // A new object, so the stored effects stay unchanged. Its lv and buff_effect are not
        // filled in.
        return sum;
    }

    /// <summary>The level at which a shelf of the stall opens, counted from 1; 0 if it never does.</summary>
    public int GetGuildShopLevelRequiredUnlockShop(int no) => Array.Find(effects, effect => (no -= effect.shop_count) <= 0)?.lv ?? 0;

    public bool Deserialize(string language, JSON_GuildFacilityParam? json)
    {
        // The row goes first because the text's id is made from iname; a refused row is not
        // localized.
        if (!Deserialize(json)) return false;
        localizeFields(language);
        return true;
    }

    public bool Deserialize(JSON_GuildFacilityParam? json)
    {
        if (json == null) return false;
        iname = json.iname;
        name = json.name;
        image = json.image;
        type = (eFacilityType)json.type;
        enhance_type = (eEnhanceType)json.enhance;
        increment = json.increment;
        day_limit_invest = json.day_limit;
        release_cnds_type = json.rel_cnds_type;
        release_cnds_val1 = json.rel_cnds_val1;
        release_cnds_val2 = json.rel_cnds_val2;
        effects = MasterRows.Each<GuildFacilityEffectParam, JSON_GuildFacilityEffectParam>(
            json.effects, (effect, row) => effect.Deserialize(row));
        return true;
    }

    public void init()
    {
        localizedNameID = typeof(GuildFacilityParam).GenerateLocalizedID(iname, "NAME");
    }

    public void localizeFields(string language)
    {
        // Makes the id anew each time, so this can be called again for another language once iname
        // is set.
        init();
        name = MasterText.Get(language, localizedNameID);
    }
}
