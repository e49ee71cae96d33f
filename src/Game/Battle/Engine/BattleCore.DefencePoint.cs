namespace VIDA;

/// <summary>How units hold out against a blow, and from where it comes.</summary>
public sealed partial class BattleCore
{
    public int CalcDefPointSkill(Unit attacker, Unit defender, SkillData skill, LogSkill? log)
    {
        DefendSkill(attacker, defender, skill, log);
        int defence = skill.IsPhysicalAttack() ? defender.CurrentStatus.param.def : skill.IsMagicalAttack() ? defender.CurrentStatus.param.mnd : 0;
        if (defence < 1) return defence;
        int rate = skill.SkillParam.ignore_defense_rate;
        if (attacker.IsUnitFlag(EUnitFlag.BackAttack)) rate += skill.SkillParam.back_defrate;
        if (attacker.IsUnitFlag(EUnitFlag.SideAttack)) rate += skill.SkillParam.side_defrate;
        if (skill.IsEnableHeightParamAdjust()) rate += ByHeight(attacker, defender, Fix.HighGridDefRate, Fix.DownGridDefRate);
        return defence + defence * rate * 100 / 10000;
    }

    /// <summary>The damage of one hit before luck and reactions.</summary>
    public int GetDamageSkill(Unit attacker, Unit defender, SkillData skill, LogSkill? log)
    {
        int attack = CalcAtkPointSkill(attacker, defender, skill, log);
        int damage = Math.Max(attack - CalcDefPointSkill(attacker, defender, skill, log), 0);
        if (skill.IsJewelAttack()) return damage < 1 ? 0 : 2 * Sqrt(damage);
        return GetResistDamageForUnitDefense(defender, skill, GetResistDamageForAttackDetailType(defender, skill, damage));
    }

    public static int GetResistDamageForAttackDetailType(Unit defender, SkillData skill, int damage)
    {
        int resist = defender.CurrentStatus.ResistanceTo(skill.AttackDetailType);
        if (skill.IsReactionSkill()) resist += defender.CurrentStatus[BattleBonus.Resist_Reaction];
        return damage - damage * resist / 100;
    }

    public static int GetResistDamageForUnitDefense(Unit? defender, SkillData? skill, int damage)
    {
        if (defender is null || skill is null || defender.Element == EElement.None) return damage;
        return damage - damage * defender.CurrentStatus[BattleBonus.UnitDefenseFire + (int)defender.Element - 1] / 100;
    }

    /// <summary>Lets damage vary a little. A forecast draws too, so that what follows stays the same, but shows the mean.</summary>
    public void GetYuragiDamage(ref int damage)
    {
        int most = Fix.RandomEffectMax;
        if (damage < 2 || most == 0) return;
        int drawn = DrawPercent();
        if (!IsBattleFlag(EBattleFlag.PredictResult)) damage = Math.Max(damage + drawn % (2 * most + 1) - most, 0);
    }

    public static int GetResistDamageForMhmDamage(Unit attacker, Unit? defender, SkillData? skill, int damage)
    {
        if (defender is null || skill is null || !skill.IsMhmDamage()) return damage;
        int rate = Versus(attacker, defender, skill.IsJewelAttack() ? EnchantTypes.MaxDamageMp : EnchantTypes.MaxDamageHp);
        return Math.Max(damage + (int)((long)rate * damage / 100), 0);
    }

    public bool IsIgnoreAntiShield(Unit unit, SkillData? skill) => IsIgnoreAntiShield(skill);
    public bool IsIgnoreAntiShield(SkillData? skill) => skill is not null && Happens(skill.GetAntiShieldIgnoreRate());
    public bool IsDestroyAntiShield(SkillData? skill) => skill is not null && Happens(skill.GetAntiShieldDestroyRate());

    /// <summary>Which way a blow travels. Where two ways are as good, the target's own stance decides.</summary>
    public static EUnitDirection GetAttackDirection(EUnitDirection tdir, int sx, int sy, int tx, int ty)
    {
        int dx = tx - sx, dy = ty - sy, lead = Math.Abs(dx) - Math.Abs(dy);
        bool facesX = tdir is EUnitDirection.PositiveX or EUnitDirection.NegativeX;
        bool alongX = lead > 0 || lead == 0 && dx != 0 && facesX;
        return alongX
            ? dx < 0 ? EUnitDirection.NegativeX : EUnitDirection.PositiveX
            : dy < 0 ? EUnitDirection.NegativeY : EUnitDirection.PositiveY;
    }

    public static bool CheckBackAttack(Unit self, Unit target, SkillData? skill) => CheckBackAttack(self.x, self.y, target, skill);
    public static bool CheckSideAttack(Unit self, Unit target, SkillData? skill) => CheckSideAttack(self.x, self.y, target, skill);

    public static bool CheckBackAttack(int sx, int sy, Unit target, SkillData? skill) =>
        GetAttackDirection(target.Direction, sx, sy, target.x, target.y) == target.Direction;

    public static bool CheckSideAttack(int sx, int sy, Unit target, SkillData? skill) =>
        ((int)GetAttackDirection(target.Direction, sx, sy, target.x, target.y) + (int)target.Direction) % 2 != 0;

    public int CalcGridHeight(Unit self, Unit target)
    {
        DebugAssert(self is not null, "self == null");
        DebugAssert(target is not null, "target == null");
        return Math.Abs(GetUnitGridPosition(self)!.height - GetUnitGridPosition(target)!.height);
    }

    public static int CalcCriticalHealValue(Unit? unit, SkillCriticalHealParam? param)
    {
        if (unit is null || param is null) return 0;
        int value = param.HealType switch
        {
            SkillCriticalHealParam.eHealType.Fix => param.EffectValue,
            SkillCriticalHealParam.eHealType.HpRate => unit.CalcParamRecover((int)((long)param.EffectValue * unit.MaximumStatus.param.hp * 100 / 10000)),
            SkillCriticalHealParam.eHealType.MaRate => unit.CalcParamRecover((int)((long)param.EffectValue * unit.MaximumStatus.param.mag / 100)),
            _ => 0,
        };
        return Math.Max(value, 1);
    }

    public List<int> GetDamageList() => mDamageList;

    public void RestoreDamageList(int[]? damages)
    {
        ClearDamageList();
        mDamageList.AddRange(damages ?? []);
    }

    private bool Happens(int rate) => rate > 0 && (rate > 99 || DrawPercent() < rate);
}
