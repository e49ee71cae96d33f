/*
 * Copies an artifact's master record out of its JSON form and can then replace its texts with
 * those of a language. Besides copying, it brings the data into the shape that other code relies
 * on: unrestricted conditions become null, effects are stored by rarity, and ability data goes
 * into parallel arrays. Localizing comes last because its text keys are built from iname.
 */
namespace VIDA;

public partial class ArtifactParam
{
    public void Deserialize(string language, JSON_ArtifactParam? json)
    {
        // The texts are looked up only after a successful read, as the keys would otherwise be
        // built from an old or missing iname.
        if (Deserialize(json)) localizeFields(language);
    }

    public bool Deserialize(JSON_ArtifactParam? json)
    {
        if (json == null) return false;
        iname = json.iname;
        name = json.name;
        spec = json.spec;
        asset = json.asset;
        voice = json.voice;
        icon = json.icon;
        tag = json.tag;
        rareini = json.rini;
        raremax = json.rmax;
        kakera = json.kakera;
        maxnum = json.maxnum;
        kcoin = json.kc;
        tcoin = json.tc;
        acoin = json.ac;
        mcoin = json.mc;
        pcoin = json.pp;
        buy = json.buy;
        sell = json.sell;
        enhance_cost = json.ecost;
        condition_birth = json.birth;
        condition_lv = json.eqlv;
        condition_raremin = json.eqrmin;
        condition_raremax = json.eqrmax;
        CondSkillMotion = json.cond_sm;
        skin_hide = json.skin_hide;
        insp_skill = json.insp_skill;
        insp_lv_bonus = json.insp_lv_bonus;
        type = (ArtifactTypes)json.type;
        is_create = json.notsmn == 0;
        // Without a list in the JSON, skills keeps its earlier value, unlike the conditions below.
        if (json.skills != null) skills = [.. json.skills];
        // An empty list becomes null because CheckEnableEquip takes null as open to all, while an
        // empty array would match no unit. The same goes for the jobs.
        condition_units = json.units is { Length: > 0 } ? [.. json.units] : null;
        condition_jobs = json.jobs is { Length: > 0 } ? [.. json.jobs] : null;
        condition_sex = (ESex)json.sex;
        condition_element = (EElement)json.elem;
        gallery_view = (GalleryVisibilityType)json.gallery_view;
        // The position is the rarity counted from 0, so equip1 serves rarity 0 and equip5 serves
        // rarity 4.
        Fill(equip_effects, json.equip1, json.equip2, json.equip3, json.equip4, json.equip5);
        Fill(attack_effects, json.attack1, json.attack2, json.attack3, json.attack4, json.attack5);
        Fill(pvp_equip_effects, json.pvp_equip1, json.pvp_equip2, json.pvp_equip3, json.pvp_equip4, json.pvp_equip5);
        Fill(pvp_attack_effects, json.pvp_attack1, json.pvp_attack2, json.pvp_attack3, json.pvp_attack4, json.pvp_attack5);
        ReadAbilities(json);
        return true;
    }

    public void init()
    {
        localizedNameID = typeof(ArtifactParam).GenerateLocalizedID(iname, "NAME");
        localizedExprID = typeof(ArtifactParam).GenerateLocalizedID(iname, "EXPR");
        localizedSpecID = typeof(ArtifactParam).GenerateLocalizedID(iname, "SPEC");
        localizedFlavorID = typeof(ArtifactParam).GenerateLocalizedID(iname, "FLAVOR");
    }

    public void localizeFields(string language)
    {
        init();
        // This replaces the name from the JSON, as the lookup below does with spec. The texts expr
        // and flavor are filled only here.
        name = MasterText.Get(language, localizedNameID);
        expr = MasterText.Get(language, localizedExprID);
        spec = MasterText.Get(language, localizedSpecID);
        flavor = MasterText.Get(language, localizedFlavorID);
    }

    private static void Fill(string[] effects, params ReadOnlySpan<string> inames)
    {
        // Clearing first removes old entries beyond those copied. The array needs room for all
        // five names, or CopyTo throws.
        Array.Clear(effects);
        inames.CopyTo(effects);
    }

    /// <summary>The abilities of play against others follow the normal ones. A set whose lists differ in length does not count.</summary>
    private void ReadAbilities(JSON_ArtifactParam json)
    {
        var normal = SetOf(json.abils, json.abshows, json.ablvs, json.abrares, json.abconds, false);
        var pvp = SetOf(json.pvp_abils, json.pvp_abshows, json.pvp_ablvs, json.pvp_abrares, json.pvp_abconds, true);
        // Null means that neither set counts, and then all the arrays below are null and no
        // abilities are learned. With two normal abilities and one for play against others,
        // abil_is_pvp becomes false, false, true.
        var all = normal == null && pvp == null ? null : (normal ?? []).Concat(pvp ?? []).ToList();
        abil_inames = all?.Select(a => a.Iname).ToArray();
        abil_shows = all?.Select(a => a.Show).ToArray();
        abil_levels = all?.Select(a => a.Level).ToArray();
        abil_rareties = all?.Select(a => a.Rarity).ToArray();
        abil_conds = all?.Select(a => a.Condition).ToArray();
        abil_is_pvp = all?.Select(a => a.IsPvp).ToArray();

        static IEnumerable<(string Iname, int Show, int Level, int Rarity, string Condition, bool IsPvp)>? SetOf(
            string[]? abils, int[]? shows, int[]? levels, int[]? rarities, string[]? conditions, bool pvp)
        {
            // A missing list has a null length, which differs from any number, so it rejects the
            // set just as a wrong length does. This check makes the indexing below valid.
            if (abils == null || shows?.Length != abils.Length || levels?.Length != abils.Length
                || rarities?.Length != abils.Length || conditions?.Length != abils.Length) return null;
            return abils.Select((abil, i) => (abil, shows[i], levels[i], rarities[i], conditions[i], pvp));
        }
    }
}
