/*
 * Answers requests that raise a unit's heirloom, change the skins of its jobs, and read or store
 * the skills it leaves out. The handlers look a record up through the player's units or JobById,
 * test the request with Call.Check and Call.Need, and write to that record directly. ChangeClothes
 * relies on HasSkin for ownership, while SetSwitches passes its list through LeftOut before
 * storing it.
 */
using Server.Calls;
using Server.Players;
using static VIDA.Network;

namespace Server.Features;

// A unit's own equipment, its clothes, and the skills that it leaves alone when it fights by itself.
internal static partial class Units
{
    /// <summary>
    /// Upper bound for one list in LeftOut: 200 entries pass, 201 are refused.
    /// </summary>
    private const int MostSwitches = 200;

    [Answers("unit/truth_equip/lvup")]
    public static object RaiseHeirloom(Call call)
    {
        var unit = Call.Need(call.Player.Units.Change(call.Number("uiid")), EErrCode.IllegalParam);
        var heirloom = Call.Need(Tables.World.Find<JSON_TruthEquipmentParam>(About(unit).truth_equipment_iname), EErrCode.IllegalParam);
        long levels = call.Number("lvup_count");
        // Level 0 is refused, so a unit needs its first level from elsewhere. The length of
        // lv_effects is the top level: with 5 entries and a unit at level 2, at most 3 levels can
        // be bought. Comparing with the difference, not adding to levels, keeps a huge count from
        // overflowing.
        Call.Check(heirloom.enable == 1 && unit.truth_equip_lv > 0 && levels > 0 && levels <= heirloom.lv_effects.Length - unit.truth_equip_lv, EErrCode.ForceMax);
        for (; levels > 0; levels--)
        {
            // The entry of the current level holds the price of the next one. At level 2 this
            // reads index 1 and leaves the unit at level 3, so the last entry's recipe is never
            // charged here.
            string name = heirloom.lv_effects[unit.truth_equip_lv++ - 1].recipe;
            if (Array.Find(Master.TruthEquipmentRecipe, recipe => recipe.recipe_iname == name) is not { } recipe) continue;
            call.SpendGold(recipe.cost, EErrCode.MaterialShort);
            foreach (var material in recipe.mats ?? []) call.SpendItem(material.iname, material.num, EErrCode.MaterialShort);
        }
        return new ReqUnitTruthEquipLvup.Response { player = call.Player.Data.Now };
    }

    /// <summary>
    /// Sets are applied in order, so a later one for the same job wins. An empty name clears the
    /// skin and needs no ownership.
    /// </summary>
    [Answers("unit/skin/set")]
    public static object ChangeClothes(Call call)
    {
        foreach (var set in Call.Need(call.Read<SkinChoice>().sets, EErrCode.IllegalParam))
        {
            var (unit, job) = JobById(call, set?.iid ?? 0, EErrCode.NoJobSetJob);
            string skin = set!.iname ?? "";
            Call.Check(skin == "" || HasSkin(call, unit, skin), EErrCode.CantSelectJob);
            job.cur_skin = skin;
        }
        return Answer(call);
    }

    /// <summary>
    /// Units whose list is null are left out, but one with an empty list is still reported.
    /// </summary>
    [Answers("unit/invalid_skill/get")]
    public static object Switches(Call call) => new ReqInvalidSkillGet.Response
    {
        invalid_units = [.. from unit in call.Player.Units.All where unit.invalid_skills != null select new Json_InvalidSkill { iid = unit.iid, invalid_skills = unit.invalid_skills }],
    };

    [Answers("unit/invalid_skill/set")]
    public static object SetSwitches(Call call)
    {
        var request = call.Read<SwitchChoice>();
        var unit = Call.Need(call.Player.Units.Change(request.unit_iid), EErrCode.IllegalParam);
        var skills = LeftOut(request.skills);
        Call.Check(Enum.IsDefined((EInvalidSkillApplyType)request.apply_type), EErrCode.IllegalParam);
        // Dropping the old entry of this apply_type before adding the new one leaves a single
        // entry for it; other types stay untouched.
        var others = (unit.invalid_skills ?? []).Where(mode => mode.apply_type != request.apply_type);
        unit.invalid_skills = [.. others, new Json_InvalidSkillApplyType { apply_type = request.apply_type, skills = skills }];
        return new ReqInvalidSkillSet.Response { iid = unit.iid, invalid_skills = unit.invalid_skills };
    }

    /// <summary>What a request would have a unit leave alone, if there is all of that.</summary>
    public static Json_InvalidSkillData[] LeftOut(Json_InvalidSkillData[]? wish)
    {
        // Null counts as an empty list and passes.
        var skills = wish ?? [];
        Call.Check(skills.Length <= MostSwitches && skills.All(IsKnown), EErrCode.IllegalParam);
        return skills;

        // Which names are valid depends on the type: a skill must be in the skill table, a setting
        // must be the one system key, and the other three take a name from EMasterAbilityType. A
        // null entry falls through to false.
        static bool IsKnown(Json_InvalidSkillData? entry) => (EInvalidSkillType?)entry?.item_type switch
        {
            EInvalidSkillType.SKILL => Tables.World.Find<JSON_SkillParam>(entry!.skill_iname) != null,
            EInvalidSkillType.SETTING => entry!.skill_iname == InvalidSkillData.SYS_USE_INVALIDSKILL_KEY,
            EInvalidSkillType.CONCEPT_CARD or EInvalidSkillType.ARTIFACT or EInvalidSkillType.OTHER => Enum.GetNames<EMasterAbilityType>().Contains(entry!.skill_iname),
            _ => false,
        };
    }

    /// <summary>One of the crew has an heirloom.</summary>
    [When(Moment.Seasoned)]
    public static void Season(Call call)
    {
        if (call.Player.Units.All.FirstOrDefault(static unit => unit.iname == "UN_V2_LINYA") is not { } veteran) return;
        // Level 1 is the lowest that RaiseHeirloom accepts.
        call.Player.Units.Change(veteran.iid)!.truth_equip_lv = 1;
        veteran.rare++;
    }

    /// <summary>A ticket dresses all for whom such clothes are made, and a card one of them.</summary>
    private static bool HasSkin(Call call, Json_Unit unit, string skin) => Cards.Dresses(call, unit.iname, skin)
        || (About(unit).skins?.Contains(skin) == true && call.Player.Items.Find(Tables.World.Find<JSON_ArtifactParam>(skin)?.kakera ?? "") != null);

    private sealed record SkinChoice(Json_Skin?[]? sets);

    private sealed record SwitchChoice(long unit_iid, int apply_type, Json_InvalidSkillData[]? skills);
}
