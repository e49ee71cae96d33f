/*
 * Keeps the outcome of a skill for one unit. LogSkill.Hit appends a HitData for each hit and
 * raises marks in hitType, while the other fields hold results for the unit as a whole. The
 * methods here only read these, apart from the setters, and derive sums, averages and yes-or-no
 * answers from them on each call, so nothing needs refreshing after a new hit.
 */
namespace VIDA;

/// <summary>
/// Single bits, so one target can carry several marks: a back attack in combination is 1 + 64 = 65.
/// </summary>
[Flags]
public enum EHitTypes
{
    BackAttack = 1,
    SideAttack = 2,
    ItemSteal = 4,
    GoldSteal = 8,
    GemsSteal = 16,
    Guts = 32,
    Combination = 64,
    Defend = 128,
    CastBreak = 256,
    PerfectAvoid = 512,
}

public sealed partial class LogSkill
{
    /// <summary>One hit: what it took and gave of HP, gems, charge and cast time.</summary>
    public sealed class HitData(int hp_damage, int mp_damage, int ch_damage, int ca_damage, int hp_heal, int mp_heal, int ch_heal,
        int ca_heal, bool is_critical, bool is_avoid, bool is_pf_avoid, int critical_rate, int avoid_rate)
    {
        public int hp_damage = hp_damage;
        public int mp_damage = mp_damage;
        public int ch_damage = ch_damage;
        public int ca_damage = ca_damage;
        public int hp_heal = hp_heal;
        public int mp_heal = mp_heal;
        public int ch_heal = ch_heal;
        public int ca_heal = ca_heal;
        public bool is_critical = is_critical;
        public bool is_avoid = is_avoid;
        public bool is_pf_avoid = is_pf_avoid;
        public int critical_rate = critical_rate;
        public int avoid_rate = avoid_rate;
    }

    /// <summary>What the skill did to one unit.</summary>
    public sealed class Target
    {
        /// <summary>
        /// Has no value until the creator sets it, which SetSkillTarget does for the list and
        /// ToSelfSkillEffect for the user's own entry.
        /// </summary>
        public Unit target;
        public List<HitData> hits = [];
        public EHitTypes hitType;
        /// <summary>
        /// Added up over the hits by LogSkill.Hit, not kept for each hit.
        /// </summary>
        public int gems;
        public SkillData? defSkill;
        public int defSkillUseCount;
        public int shieldDamage;
        public bool isProcShield;
        public BuffBit buff = new();
        public BuffBit debuff = new();
        /// <summary>
        /// Conditions are bits, so this can hold several at once; 0 means none.
        /// </summary>
        public EUnitCondition failCondition;
        public EUnitCondition cureCondition;

        /// <summary>The skill has taken off what made the unit stronger.</summary>
        public bool LosesBoosts;
        public Unit? guard;
        public bool is_force_reaction;
        public int element_effect_rate;

        /// <summary>Below 0 the unit is weak to the element, above it resists.</summary>
        public int element_effect_resist;
        public Grid? KnockBackGrid;
        public int ChangeValueCT;

        /// <summary>How likely a forecast change of the charge is, in percent.</summary>
        public int ChangeChanceCT;
        public bool IsOldDying;
        public Grid? BattleMapResetGrid;
        public List<CondHit> CondHitLists = [];

        /// <summary>The chance of a condition, in percent.</summary>
        public sealed class CondHit(EUnitCondition cond, int per)
        {
            public EUnitCondition Cond = cond;
            public int Per = per;
        }

        /// <summary>
        /// Adds up the hits whether or not they are marked as missed, so a miss must be entered
        /// with 0 damage if it is to add nothing.
        /// </summary>
        public int GetTotalHpDamage() => hits.Sum(static hit => hit.hp_damage);
        public int GetTotalHpHeal() => hits.Sum(static hit => hit.hp_heal);
        public int GetTotalMpDamage() => hits.Sum(static hit => hit.mp_damage);
        public int GetTotalMpHeal() => hits.Sum(static hit => hit.mp_heal);
        /// <summary>
        /// The average over the hits, cut to a whole number: rates of 50 and 25 give 75 / 2 = 37.
        /// Without hits it is 0, which avoids a division by zero.
        /// </summary>
        public int GetTotalCriticalRate() => hits.Count == 0 ? 0 : hits.Sum(static hit => hit.critical_rate) / hits.Count;
        /// <summary>
        /// Averaged and cut like the critical rate; hits of 10, 10 and 0 give 6.
        /// </summary>
        public int GetTotalAvoidRate() => hits.Count == 0 ? 0 : hits.Sum(static hit => hit.avoid_rate) / hits.Count;

        public bool IsCritical() => hits.Exists(static hit => hit.is_critical);

        /// <summary>Every hit missed.</summary>
        public bool IsAvoid() => hits.Count > 0 && hits.TrueForAll(static hit => hit.is_avoid);
        /// <summary>
        /// True from the first miss on, so it also holds when all hits missed.
        /// </summary>
        public bool IsAvoidJustOne() => hits.Exists(static hit => hit.is_avoid);
        /// <summary>
        /// Several hits on this one unit, whoever dealt them; units striking together are marked by
        /// EHitTypes.Combination instead.
        /// </summary>
        public bool IsCombo() => hits.Count > 1;

        public bool IsDefend() => (hitType & EHitTypes.Defend) != 0;
        public void SetDefend(bool on) => SetHitType(EHitTypes.Defend, on);
        /// <summary>
        /// Looks at the mark on the target, not at is_pf_avoid of its hits.
        /// </summary>
        public bool IsPerfectAvoid() => (hitType & EHitTypes.PerfectAvoid) != 0;
        public void SetPerfectAvoid(bool on) => SetHitType(EHitTypes.PerfectAvoid, on);
        public void SetForceReaction(bool on) => is_force_reaction = on;

        public bool IsBuffEffect() => buff.CheckEffect() || debuff.CheckEffect();
        public bool IsFailCondition() => failCondition != 0;
        public bool IsCureCondition() => cureCondition != 0;
        public bool IsWeakEffectElement() => element_effect_resist < 0;
        public bool IsResistEffectElement() => element_effect_resist > 0;
        public bool IsNormalEffectElement() => element_effect_resist == 0;

        /// <summary>
        /// Touches only the bits of the given type. With BackAttack and Defend set (129), switching
        /// Defend off leaves 1.
        /// </summary>
        private void SetHitType(EHitTypes type, bool on) => hitType = on ? hitType | type : hitType & ~type;
    }
}
