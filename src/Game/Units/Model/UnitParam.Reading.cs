/*
 * Fills a UnitParam from its JSON record in stages. Deserialize copies the common fields and
 * leaves the fighting data to ReadFighter, which event units skip; the overload with a language
 * then swaps the name for a localized one. CacheReferences comes last, since it turns the stored
 * ids into records that must already be loaded. ResistancesOf pairs the flat resistance numbers
 * with ResistedTypes purely by position.
 */
using System.Globalization;

namespace VIDA;

public partial class UnitParam
{
    /// <summary>
    /// The order is a contract with both ResistancesOf calls in ReadFighter: the value at position
    /// i belongs to the type at position i. There are 33 entries here and 33 arguments in each
    /// call, so a new type needs a value at the same place in both.
    /// </summary>
    private static readonly EnchantTypes[] ResistedTypes =
    [
        EnchantTypes.Poison, EnchantTypes.Paralysed, EnchantTypes.Stun, EnchantTypes.Sleep, EnchantTypes.Charm,
        EnchantTypes.Stone, EnchantTypes.Blind, EnchantTypes.DisableSkill, EnchantTypes.DisableMove,
        EnchantTypes.DisableAttack, EnchantTypes.Zombie, EnchantTypes.DeathSentence, EnchantTypes.Knockback,
        EnchantTypes.ResistDebuff, EnchantTypes.Berserk, EnchantTypes.Stop, EnchantTypes.Fast, EnchantTypes.Slow,
        EnchantTypes.Donsoku, EnchantTypes.Rage, EnchantTypes.DisableHeal, EnchantTypes.SingleAttack,
        EnchantTypes.AreaAttack, EnchantTypes.DecCT, EnchantTypes.IncCT, EnchantTypes.SideAttack, EnchantTypes.BackAttack,
        EnchantTypes.ObstReaction, EnchantTypes.ForcedTargeting, EnchantTypes.DisableSupport, EnchantTypes.Bomb,
        EnchantTypes.Slip, EnchantTypes.Freeze,
    ];

    public void Deserialize(string language, JSON_UnitParam? json)
    {
        // On a null record nothing is localized, and json can be used below without a check.
        if (!Deserialize(json)) return;
        // Keeps the tag text unsplit; the other overload only fills the tags array.
        if (!string.IsNullOrEmpty(json!.tag)) tag = json.tag;
        localizeFields(language);
    }

    public bool Deserialize(JSON_UnitParam? json)
    {
        if (json == null) return false;
        iname = json.iname;
        name = json.name;
        model = json.mdl;
        grow = json.grow;
        piece = json.piece;
        subPiece = json.sub_piece;
        birth = json.birth;
        birthID = json.birth_id;
        ability = json.ability;
        ma_quest = json.ma_quest;
        sex = (ESex)json.sex;
        rare = (byte)json.rare;
        raremax = (byte)json.raremax;
        type = (EUnitType)json.type;
        element = (EElement)json.elem;
        Set(Flag.Hero, json.hero != 0);
        sw = (byte)json.sw;
        sh = (byte)json.sh;
        sd = (byte)json.sd;
        dbuki = json.dbuki;
        search = (byte)json.search;
        // The record states the exception, so the flag is inverted: notsmn 0 means that the unit
        // can be summoned.
        Set(Flag.Summon, json.notsmn == 0);
        // Without a date the field keeps its value, which is DateTime.MinValue on a new object, so
        // the unit is available at once.
        if (!string.IsNullOrEmpty(json.available_at))
        {
            // A date that cannot be read keeps the unit away for ever.
            available_at = DateTime.TryParse(json.available_at, GameUtility.dateTimeCultureSetting, DateTimeStyles.None, out var date)
                ? date
                : DateTime.MaxValue;
        }
        height = (short)json.height;
        weight = (short)json.weight;
        // Dropping the old ids together with their cache lets CacheReferences look up again after
        // a second read, since it only fills a cache that is null. For event units jobsets and
        // tags stay null.
        jobsets = null;
        mJobSetCache = null;
        tags = null;
        if (json.skins is { Length: > 0 }) skins = [.. json.skins];
        // The bitwise or is nonzero as soon as one of the numbers is: jt 0 with mov 3 gives 3.
        // When all are zero and there is no default skill, no object is made.
        if (!string.IsNullOrEmpty(json.dskl) || (json.jt | json.role | json.mov | json.jmp | json.inimp) != 0)
        {
            no_job_status = new NoJobStatus
            {
                default_skill = json.dskl ?? "",
                jobtype = (JobTypes)json.jt,
                role = (RoleTypes)json.role,
                mov = (byte)json.mov,
                jmp = (byte)json.jmp,
                inimp = json.inimp,
            };
        }
        if (type != EUnitType.EventUnit) ReadFighter(json);
        return true;
    }

    /// <summary>
    /// Builds the key from iname, so iname must be set before.
    /// </summary>
    public void init() => localizedNameID = typeof(UnitParam).GenerateLocalizedID(iname, "NAME");

    public void localizeFields(string language)
    {
        init();
        name = MasterText.Get(language, localizedNameID);
    }

    /// <summary>Finds the records that this one names, once all of them are loaded.</summary>
    public void CacheReferences(MasterParam master)
    {
        // Keeps the order of jobsets, so an index into one fits the other. An existing cache is
        // kept, which makes repeated calls cheap.
        if (jobsets != null) mJobSetCache ??= [.. jobsets.Select(master.GetJobSetParam)];
        if (!string.IsNullOrEmpty(truth_equipment_id)) m_TruthEquipmentParam ??= master.FindTruthEquipmentParam(truth_equipment_id);
    }

    /// <summary>
    /// These sets are kept apart from the unit's own; AllJobSets joins the two.
    /// </summary>
    public void SetClassChangeJobsetCache(List<JobSetParam>? jobSets) => mClassChangeJobSetCache = jobSets;

    /// <summary>What units have that only stand in an event never needs.</summary>
    private void ReadFighter(JSON_UnitParam json)
    {
        jobsets = json.jobsets;
        // Splits at commas without trimming: "a,b" gives "a" and "b", while a blank after the
        // comma would stay in the tag.
        tags = string.IsNullOrEmpty(json.tag) ? null : json.tag.Split(',');
        ini_status = new Status
        {
            param = StatusParam.Of(json.hp, json.mp, json.atk, json.def, json.mag, json.mnd, json.dex, json.spd, json.cri, json.luk),
            enchant_resist = ResistancesOf(
                json.rpo, json.rpa, json.rst, json.rsl, json.rch, json.rsn, json.rbl, json.rns, json.rnm, json.rna,
                json.rzo, json.rde, json.rkn, json.rdf, json.rbe, json.rcs, json.rcu, json.rcd, json.rdo, json.rra,
                json.rdh, json.rsa, json.raa, json.rdc, json.ric, json.ras, json.rab, json.ror, json.rft, json.dsu,
                json.bom, json.slp, json.rfrz),
        };
        // The fields with a leading m hold the upper end of the growth curve, in the same order as
        // the initial ones above.
        max_status = new Status
        {
            param = StatusParam.Of(
                json.mhp, json.mmp, json.matk, json.mdef, json.mmag, json.mmnd, json.mdex, json.mspd, json.mcri, json.mluk),
            enchant_resist = ResistancesOf(
                json.mrpo, json.mrpa, json.mrst, json.mrsl, json.mrch, json.mrsn, json.mrbl, json.mrns, json.mrnm,
                json.mrna, json.mrzo, json.mrde, json.mrkn, json.mrdf, json.mrbe, json.mrcs, json.mrcu, json.mrcd,
                json.mrdo, json.mrra, json.mrdh, json.mrsa, json.mraa, json.mrdc, json.mric, json.mras, json.mrab,
                json.mror, json.mrft, json.mdsu, json.mbom, json.mslp, json.mrfrz),
        };
        // The position is the rarity counted from 0, so ls1 belongs to rarity 0 and ls6 to rarity
        // 5. The recipes follow the same rule.
        leader_skills = [json.ls1, json.ls2, json.ls3, json.ls4, json.ls5, json.ls6];
        recipes = [json.recipe1, json.recipe2, json.recipe3, json.recipe4, json.recipe5, json.recipe6];
        image = json.img;
        voice = json.vce;
        // The no_ fields forbid something, so 0 sets the flag. no_recommended is the exception, as
        // its flag is itself negative.
        Set(Flag.Throw, json.no_trw == 0);
        Set(Flag.KnockBack, json.no_kb == 0);
        Set(Flag.Changing, json.no_chg == 0);
        Set(Flag.Inspiration, json.no_insp == 0);
        Set(Flag.NoRecommended, json.no_recommended != 0);
        unlock_time = json.unlck_t;
        unit_piece_shop_group = json.unit_piece_shop_group;
        Set(Flag.FlyingPass, json.no_pass == 0);
        truth_equipment_id = json.truth_equipment_iname;
    }

    private void Set(Flag which, bool value) => flag.Set((int)which, value);

    private static EnchantParam? ResistancesOf(params ReadOnlySpan<int> values)
    {
        // All zeros give null instead of an empty object, so readers of enchant_resist must expect
        // null.
        if (!values.ContainsAnyExcept(0)) return null;
        var resist = new EnchantParam();
        // The loop follows the values, so more values than ResistedTypes has entries would throw.
        for (var i = 0; i < values.Length; i++) resist[ResistedTypes[i]] = (short)values[i];
        return resist;
    }
}
