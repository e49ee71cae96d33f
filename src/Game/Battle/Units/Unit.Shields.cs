namespace VIDA;

public partial class Unit
{
    public void AddShield(SkillData? skill)
    {
        if (skill is not { EffectType: SkillEffectTypes.Shield } || skill.ShieldType == ShieldTypes.None || IsBreakObj) return;
        int hp = skill.ShieldValue;
        if (hp == 0) return;
        int turn = skill.ShieldTurn < 1 ? -1 : skill.ShieldTurn;
        AddShieldSuspend(skill.SkillParam, hp, hp, turn, turn, skill.ControlDamageRate, skill.ControlDamageValue);
    }

    /// <summary>
    /// Puts a shield in its place: those that stop whole hits first, then those that count hits, then those with HP. There is one
    /// of each kind and damage type.
    /// </summary>
    public void AddShieldSuspend(SkillParam? skill_param, int hp, int hp_max, int turn, int turn_max, int damage_rate, int damage_value)
    {
        if (skill_param is null) return;
        var shield = new UnitShield
        {
            shieldType = skill_param.shield_type,
            damageType = skill_param.shield_damage_type,
            hp = hp,
            hpMax = hp_max,
            turn = turn,
            turnMax = turn_max,
            damage_rate = damage_rate,
            damage_value = damage_value,
            skill_param = skill_param,
        };
        mShields.RemoveAll(other => other.shieldType == shield.shieldType && other.damageType == shield.damageType);
        mShields.Add(shield);
        var sorted = mShields.OrderBy(static s => Order(s.shieldType)).ThenBy(static s => s.damageType == DamageTypes.TotalDamage ? 0 : 1).ToArray();
        mShields.Clear();
        mShields.AddRange(sorted);

        static int Order(ShieldTypes type) => type switch { ShieldTypes.Limitter => 0, ShieldTypes.UseCount => 1, _ => 2 };
    }

    /// <summary>Lets a forecast use the shields up, blow by blow. The answer restores them.</summary>
    internal Action LendShields()
    {
        var kept = mShields.ConvertAll(static shield => (shield, shield.hp));
        return () =>
        {
            mShields.Clear(); // a spent one may have gone
            foreach (var (shield, hp) in kept)
            {
                shield.hp = hp;
                mShields.Add(shield);
            }
        };
    }

    /// <summary>Passes one hit through the shields. One of them acts at most. Nobody sees it in a forecast, which borrows them.</summary>
    public void CalcShieldDamage(DamageTypes damageType, ref int damage, bool bEnableShieldBreak, AttackDetailTypes attack_detail_type,
        Jx.RandXorshift rand, LogSkill.Target? log_target)
    {
        if (damage < 1) return;
        foreach (var shield in mShields)
        {
            if (shield.hp <= 0 || shield.damageType != damageType || shield.skill_param?.IsReactionDet(attack_detail_type) == false) continue;
            if (shield.damage_rate is > 0 and < 100 && rand.Get() % 100 > (uint)shield.damage_rate) continue;
            switch (shield.shieldType)
            {
                case ShieldTypes.Limitter when damage <= shield.hp:
                    damage = 0;
                    if (bEnableShieldBreak) shield.is_efficacy = true;
                    break;
                case ShieldTypes.Hp:
                    int taken = shield.damage_value == 0 ? 0 : Absorb(shield, damage);
                    damage = damage - taken + Math.Max(taken - shield.hp, 0);
                    shield.hp = Math.Max(shield.hp - taken, 0);
                    break;
                case ShieldTypes.UseCount:
                    damage = Math.Max(damage - (shield.damage_value == 0 ? damage : Absorb(shield, damage)), 0);
                    shield.hp--;
                    break;
                default:
                    continue;
            }
            if (bEnableShieldBreak && log_target is not null) log_target.isProcShield = true;
            return;
        }
    }

    /// <summary>What a shield lets through.</summary>
    [Fractions]
    public static int CalcShieldEffectValue(SkillParamCalcTypes calctype, int skillval, int target)
    {
        if (calctype == SkillParamCalcTypes.Add) return target + skillval;
        if (calctype != SkillParamCalcTypes.Scale) return skillval;
        // One half would be rounded to even; it leans to the larger part instead.
        if (skillval == -50) skillval = -51;
        if (skillval == 50) skillval = 51;
        return target + (int)MathF.Round((float)target * skillval / 100.0f, MidpointRounding.ToEven);
    }

    public void UpdateShieldTurn()
    {
        mShields.RemoveAll(static shield => shield.turn > 0 && --shield.turn < 1);
        foreach (var shield in mShields)
            if (shield.skill_param?.IsShieldReset() == true) shield.hp = shield.hpMax;
    }

    /// <summary>Breaks all shields; only the first one is shown breaking.</summary>
    public void DestroyShield(LogSkill.Target? log_target)
    {
        bool first = true;
        foreach (var shield in mShields)
        {
            if (shield.hp <= 0) continue;
            shield.hp = 0;
            if (!first) shield.is_ignore_efficacy = true;
            else if (log_target is not null) log_target.isProcShield = true;
            first = false;
        }
    }

    public void ClearShield() => mShields.Clear();

    public bool CheckEnableShieldType(DamageTypes type) => mShields.Exists(shield => shield.hp > 0 && shield.damageType == type);

    private static int Absorb(UnitShield shield, int damage)
    {
        int through = CalcShieldEffectValue(shield.skill_param!.control_damage_calc, shield.damage_value, damage);
        return Math.Min(Math.Max(damage - through, 0), damage);
    }
}
