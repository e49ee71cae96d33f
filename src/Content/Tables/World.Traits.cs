/*
 * Maps words to changes on a skill's parameters, in three static dictionaries of small actions.
 * Traits holds plain words, Measures words that come with a number, and Manners words for standing
 * bonuses, which pair the change with the text that describes it. The actions return nothing and
 * write straight into the objects they are given, so where two words set the same field, the one
 * applied last wins. Some read what is there before they write, so the skill's basic values must
 * be filled in first. In Manners, text and numbers must be changed together, such as "up to three"
 * and the 3 beside it.
 */
namespace Content.Tables;

// What only some skills do, by the words that the table of skills has for it.
public sealed partial class World
{
    /// <summary>
    /// "rolling", "behind" and "drop" rewrite part of motnm, so it must be set before they run; a
    /// name without "blow" or "stab" stays as it is. "arc" and "rolling" both set the line, and
    /// "drop" also replaces the skill's own target with a free cell, so whatever target was set
    /// earlier is lost.
    /// </summary>
    private static readonly Dictionary<string, Action<JSON_SkillParam>> Traits = new()
    {
        ["leap"] = static skill => skill.ct_type = (int)ECastTypes.Jump,
        ["arc"] = static skill => (skill.line, skill.hbonus) = ((int)ELineType.Curved, 1),
        ["rolling"] = static skill => (skill.line, skill.motnm) = ((int)ELineType.Direct, skill.motnm.Replace("blow", "throw")),
        ["twice"] = static skill => (skill.combo_num, skill.combo_rate) = (2, 40),
        ["startle"] = static skill => skill.ctbreak = 1,
        ["sure"] = static skill => skill.fhit = 1,
        ["keen"] = static skill => skill.is_cri = 1,
        ["fixed"] = static skill => skill.is_fixed = 1,
        ["catch"] = static skill => (skill.target_ex, skill.jmpbreak) = ((int)eSkillTargetEx.JumpInc, 1),
        ["kindle"] = static skill => skill.is_fbomb = 1,
        ["steal"] = static skill => skill.aag = (int)eAbsorbAndGive.Absorb,
        ["blast"] = static skill => skill.suicide = 1,
        ["bare"] = static skill => skill.pre_buffdel = 1,
        ["wither"] = static skill => skill.is_mhm_dmg = 1,
        ["pickpocket"] = static skill => skill.mpatk = 1,
        ["hush"] = static skill => skill.is_ob_react = 1,
        ["addressed"] = static skill => skill.protect_ignore = 1,
        ["anything"] = static skill => skill.ad_react = 1,
        ["afterwards"] = static skill => skill.is_mp_use_after = 1,
        ["renewed"] = static skill => skill.shield_reset = 1,
        ["behind"] = static skill => (skill.tl_type, skill.tsk_pos, skill.motnm) = ((int)eTeleportType.BeforeSkill, (int)eTeleportSkillPos.Back, skill.motnm.Replace("stab", "behind")),
        ["drop"] = static skill =>
        {
            (skill.tl_type, skill.motnm) = ((int)eTeleportType.BeforeSkill, skill.motnm.Replace("stab", "behind"));
            (skill.target, skill.tl_target) = ((int)ESkillTarget.GridNoUnit, (int)ESkillTarget.EnemySide);
        },
    };

    /// <summary>
    /// The table writes positive numbers, and some are turned round here: "past" with 30 sets idr
    /// to -30, and "rear" with 25 sets bdb to -25 and sdb to -12, as the half is cut towards zero.
    /// "worn" adds to the effect values instead of setting them: 100 with "worn" 40 becomes 140,
    /// with eff_hprate at -40. It therefore has to come after those values and only once, and it
    /// shares eff_hprate with "fresh", so a skill can keep just one of the two.
    /// </summary>
    private static readonly Dictionary<string, Action<JSON_SkillParam, int>> Measures = new()
    {
        ["past"] = static (skill, part) => skill.idr = -part, // a rate that is added to the defence
        ["most"] = static (skill, damage) => skill.max_dmg = damage,
        ["rear"] = static (skill, part) => (skill.bdb, skill.sdb) = (-part, -part / 2),
        ["uses"] = static (skill, times) => skill.count = times,
        ["toll"] = static (skill, jewels) => (skill.jdtype, skill.jdv, skill.jdabs) = ((int)JewelDamageTypes.Fixed, jewels, 1),
        ["blood"] = static (skill, part) => (skill.hp_cost_rate, skill.hp_cost) = (100, part),
        ["drain"] = static (skill, part) => skill.abs_d_rate = part,
        ["fresh"] = static (skill, most) => skill.eff_hprate = most,
        ["worn"] = static (skill, most) => (skill.eff_val_ini, skill.eff_val_max, skill.eff_hprate) = (skill.eff_val_ini + most, skill.eff_val_max + most, -most),
        ["rich"] = static (skill, most) => skill.eff_mprate = most,
        ["fallen"] = static (skill, each) => skill.eff_durate = each,
        ["crowd"] = static (skill, each) => skill.eff_htnrate = each,
        ["perhaps"] = static (skill, most) => skill.eff_range_ini = skill.eff_range_max = (short)most,
        ["stack"] = static (skill, most) => skill.dupli = most,
        ["soak"] = static (skill, health) => Shield(skill, ShieldTypes.Hp, health, 5 * health),
        ["stop"] = static (skill, blows) => Shield(skill, ShieldTypes.UseCount, blows, blows),
        ["sieve"] = static (skill, damage) => Shield(skill, ShieldTypes.Limitter, damage, 5 * damage),
    };

    /// <summary>A shield for three turns.</summary>
    private static void Shield(JSON_SkillParam skill, ShieldTypes type, int first, int last)
    {
        (skill.shield_type, skill.shield_d_type) = ((int)type, (int)DamageTypes.TotalDamage);
        // "soak" with 200 arrives as 200 and 1000, five times as much at the upper end, while
        // "stop" passes the same number twice. A skill has room for one shield, so a second shield
        // word replaces the first.
        skill.shield_ini = first;
        skill.shield_max = last;
        // Both ends are equal, so the duration stays the same while the strength may grow.
        skill.shield_turn_ini = 3;
        skill.shield_turn_max = 3;
        (skill.ctrl_d_calc, skill.ctrl_d_ini, skill.ctrl_d_max) = ((int)SkillParamCalcTypes.Scale, -100, -100); // it takes all of a blow, as long as it lasts
    }

    /// <summary>When a bonus that is always there counts, or for whom.</summary>
    private static readonly Dictionary<string, (string Says, Action<JSON_SkillParam, JSON_BuffEffectParam> Do)> Manners = new()
    {
        ["near"] = ("for everybody beside, too", static (_, buff) => buff.eff_range = (int)EEffRange.SelfNearAlly),
        ["beside"] = ("for whoever stands beside", static (_, buff) => buff.eff_range = (int)EEffRange.NearAllyOnly),
        ["beaten"] = ("for each foe beaten, up to three", static (_, buff) => (buff.app_type, buff.app_mct) = ((int)EAppType.SelfKillCount, 3)),
        ["dodging"] = ("for each blow dodged", static (_, buff) => buff.up_timing = (int)EffectCheckTimings.AvoidEnd),
        ["unhurt"] = ("at full HP", static (skill, buff) => Watch(skill, buff, 100, over: 1)),
        ["spent"] = ("with a third of HP or less", static (skill, buff) => Watch(skill, buff, 33, over: 0)),
    };

    /// <summary>
    /// Ties a bonus to the share of HP left. "unhurt" passes 100 with over at 1, for that share or
    /// more; "spent" passes 33 with over at 0, for that share or less.
    /// </summary>
    private static void Watch(JSON_SkillParam skill, JSON_BuffEffectParam buff, int health, int over)
    {
        // The condition goes on both the skill and its buff, but the threshold only on the skill,
        // so the two objects passed in must belong to the same bonus.
        skill.cond = buff.cond = (int)ESkillCondition.JudgeHP;
        (skill.jhp_val, skill.jhp_calc, skill.jhp_over) = (health, (int)SkillParamCalcTypes.Scale, over);
    }
}
