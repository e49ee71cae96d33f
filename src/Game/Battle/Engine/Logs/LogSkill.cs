/*
 * Gathers the results of a skill while it is worked out. Hit gets the unit's entry from
 * SetSkillTarget, adds marks and sums to it and appends the hit; ToSelfSkillEffect does the like
 * for the user in self_effect. The skill must be set before Hit, which reads its defence rates,
 * and self before ToSelfSkillEffect.
 */
namespace VIDA;

/// <summary>The use of one skill and what it did to everybody.</summary>
public sealed partial class LogSkill : BattleLog
{
    public Unit self;
    public int hp_cost;
    public int rad;
    public int height;
    public long buff;
    public long debuff;
    public SkillData skill;
    public IntVector2 pos;
    public IntVector2 camera_pos;
    /// <summary>
    /// Tells a camera position that was set from the default one; SetCamera writes both together.
    /// </summary>
    public bool IsSetCameraPos;
    public Grid? landing;
    public Grid? TeleportGrid;
    public Target self_effect = new();

    /// <summary>Everybody it touched, in the order in which they were first hit.</summary>
    public List<Target> targets = new(BattleCore.MAX_UNITS);
    public SkillData? additional_skill;
    public List<Target> additional_targets = [];
    public Reflection? reflect;
    public Unit? CauseOfReaction;
    public IntVector2 CauseOfReactionPos;

    /// <summary>Has no scene of its own.</summary>
    public bool is_append;
    public bool is_gimmick;

    public sealed class Reflection
    {
        public int damage;
    }

    /// <summary>
    /// Null when the skill has not touched the unit.
    /// </summary>
    public Target? FindTarget(Unit unit) => targets.Find(entry => entry.target == unit);

    /// <summary>
    /// Gives each unit a single entry, so later hits join the first. The user is written again on
    /// each call, even when the entry exists.
    /// </summary>
    public Target SetSkillTarget(Unit user, Unit unit)
    {
        var entry = FindTarget(unit);
        if (entry is null) targets.Add(entry = new Target { target = unit });
        self = user;
        return entry;
    }

    public void Hit(Unit user, Unit unit, int hp_damage = 0, int mp_damage = 0, int ch_damage = 0, int ca_damage = 0, int hp_heal = 0,
        int mp_heal = 0, int ch_heal = 0, int ca_heal = 0, int dropgems = 0, bool is_critical = false, bool is_avoid = false,
        bool is_combination = false, bool is_guts = false, int absorbed = 0, bool is_pf_avoid = false, int critical_rate = 0, int avoid_rate = 0)
    {
        var entry = SetSkillTarget(user, unit);
        // Being behind the target is not enough: the skill must also change defence from there.
        // Marks are only added, so a later hit does not clear an earlier one.
        if (user.IsUnitFlag(EUnitFlag.BackAttack) && skill.BackAttackDefenseDownRate != 0) entry.hitType |= EHitTypes.BackAttack;
        if (user.IsUnitFlag(EUnitFlag.SideAttack) && skill.SideAttackDefenseDownRate != 0) entry.hitType |= EHitTypes.SideAttack;
        if (is_guts) entry.hitType |= EHitTypes.Guts;
        if (is_combination) entry.hitType |= EHitTypes.Combination;
        // Summed over the hits: 30 and then 20 absorbed make 50.
        entry.shieldDamage += absorbed;
        entry.gems += dropgems;
        entry.hits.Add(new HitData(hp_damage, mp_damage, ch_damage, ca_damage, hp_heal, mp_heal, ch_heal, ca_heal,
            is_critical, is_avoid, is_pf_avoid, critical_rate, avoid_rate));
    }

    public void ToSelfSkillEffect(int hp_damage = 0, int mp_damage = 0, int ch_damage = 0, int ca_damage = 0, int hp_heal = 0, int mp_heal = 0,
        int ch_heal = 0, int ca_heal = 0, int dropgems = 0, bool is_critical = false, bool is_avoid = false, bool is_combination = false,
        bool is_guts = false)
    {
        // The target comes from self, so the user must be known by now. The hit is entered with
        // both rates at 0 and no perfect avoid.
        self_effect.target = self;
        self_effect.hits.Add(new HitData(hp_damage, mp_damage, ch_damage, ca_damage, hp_heal, mp_heal, ch_heal, ca_heal,
            is_critical, is_avoid, false, 0, 0));
    }

    /// <summary>
    /// Does nothing for a unit without an entry, so the defender has to be entered first.
    /// </summary>
    public void SetDefendEffect(Unit defender) => FindTarget(defender)?.SetDefend(true);

    /// <summary>Drops the entries of units that have died.</summary>
    public void CheckAliveTarget()
    {
        // Makes a new list, and only if somebody has died. Whoever took hold of the old list
        // before still sees the dead in it.
        if (targets.Exists(static entry => entry.target.IsDead)) targets = [.. targets.Where(static entry => !entry.target.IsDead)];
    }
}
