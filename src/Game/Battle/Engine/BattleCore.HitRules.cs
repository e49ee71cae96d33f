/*
 * Works out chances and amounts for single hits: critical strikes, avoidance, guts, skill values,
 * healing, gems and cured conditions. The Get and Calc methods give figures, while the Check
 * methods for critical, avoid and guts compare a rate with a draw from DrawPercent. Draws come
 * from the shared GetRandom, so adding, dropping or reordering one shifts all that follow. SetGems
 * and CureCondition change nothing during a forecast, which lets the same rules serve for
 * previews.
 */
namespace VIDA;

/// <summary>
/// The chances and amounts of a single hit. Battles on several devices stay alike only while each draws exactly the numbers that
/// it draws here, in this order.
/// </summary>
public sealed partial class BattleCore
{
    private static FixParam FixParam => GameManager.Instance.MasterParam.FixParam;

    /// <summary>
    /// Gives 0 to 99, so "draw &lt; rate" hits exactly rate times in a hundred: never at 0, always
    /// at 100.
    /// </summary>
    private int DrawPercent() => (int)(GetRandom() % 100);

    public int GetCriticalRate(Unit self, Unit target, SkillData? skill)
    {
        // Normal attacks can strike critically; other skills need their own IsCritical.
        if (skill is null || !skill.IsNormalAttack() && !skill.SkillParam.IsCritical) return 0;
        var fix = FixParam;
        // The roots are scaled by 1000 to keep decimals in whole numbers. With cri 100, luk 25 and
        // all factors 1, this is (10000 - 5000) / 1000 = 5.
        int rate = (Weighted(self.CurrentStatus.param.cri, fix.CriticalRate_Cri_Multiply, fix.CriticalRate_Cri_Division) -
            Weighted(target.CurrentStatus.param.luk, fix.CriticalRate_Luk_Multiply, fix.CriticalRate_Luk_Division)) / 1000;
        // Higher ground for the attacker adds one bonus and lower ground another; equal height or
        // a missing cell adds nothing.
        if (GetUnitGridPosition(self) is { } from && GetUnitGridPosition(target) is { } at)
            rate += from.height > at.height ? fix.HighGridCriRate : from.height < at.height ? fix.DownGridCriRate : 0;
        rate += self.CurrentStatus.bonus[BattleBonus.CriticalRate];
        return Math.Min(Math.Max(rate, 0), 100);

        static int Weighted(int value, int multiply, int division)
        {
            int root = (int)Sqrt(value * 1_000_000L);
            if (root == 0) return 0;
            // A factor of 0 counts as 1 and a divisor of 0 as no division, so unset values neither
            // wipe out the term nor throw.
            root *= multiply == 0 ? 1 : multiply;
            return division == 0 ? root : root / division;
        }
    }

    /// <summary>Always draws: even a rate of 0 strikes now and then.</summary>
    public bool CheckCritical(Unit self, Unit target, SkillData skill)
    {
        DebugAssert(self is not null, "self == null");
        int rate = GetCriticalRate(self!, target, skill);
        // The draw may equal the rate, so a rate of 20 strikes on 0 to 20, which is 21 of 100.
        return DrawPercent() <= rate;
    }

    public int GetCriticalDamage(Unit self, int damage, uint rand)
    {
        int lowest = FixParam.MinCriticalDamageRate, spread = FixParam.MaxCriticalDamageRate - lowest;
        // The upper end is not reached: from 50 to 75 the spread is 25 and the rate runs from 50
        // to 74. Without a spread it stays at the lowest.
        int rate = lowest + (spread > 0 ? (int)(rand % (uint)spread) : 0);
        int bonus = self.CurrentStatus.bonus[BattleBonus.CriticalDamageRate];
        if (bonus > 0) rate += bonus;
        else if (bonus < 0) rate = Math.Max(rate + bonus, lowest);
        // The rate is added on top: 200 damage at a rate of 50 becomes 300. The long guards the
        // product.
        return damage + (int)((long)damage * rate * 100 / 10000);
    }

    /// <summary>
    /// Returns the percent chance that the target avoids. The early returns settle clear cases and
    /// their order decides which one wins; what is left is summed up and capped.
    /// </summary>
    public int GetAvoidRate(Unit self, Unit target, SkillData skill)
    {
        if (target.IsUnitCondition(EUnitCondition.Sleep | EUnitCondition.Stun | EUnitCondition.Stone | EUnitCondition.Stop | EUnitCondition.Freeze))
            return 0;
        bool noForcedHits = false;
        if (WeatherData.CurrentWeatherData is { } weather)
        {
            if (weather.IsCheckWeatherHit(self, skill, true)) return 0;
            // Such weather takes away the sure hit of a skill, which then goes through the usual
            // sum.
            noForcedHits = weather.IsCheckWeatherHit(self, skill, false);
        }
        if (skill.IsForceHit() && !noForcedHits) return 0;
        // Returned directly, so the 100 of an INVINCIBLE object is not lowered by MaxAvoidRate.
        if (target.IsBreakObj) return target.BreakObjClashType == eMapBreakClashType.INVINCIBLE ? 100 : 0;
        if (target.AI is { } ai && ai.CheckFlag(AIFlags.DisableAvoid) || IsCombinationAttack(skill)) return 0;

        var fix = FixParam;
        var bonus = target.CurrentStatus.bonus;
        short speed = (short)(target.CurrentStatus.param.spd - self.CurrentStatus.param.dex / 2);
        int levels = target.Lv - self.Lv;
        // The level term starts at 2 levels above the attacker: 8 levels give the root of 4, so 2
        // points. A weaker or equal target gets none.
        int rate = fix.AvoidBaseRate + speed * fix.AvoidParamScale / 100 + (levels >= 2 ? Sqrt(levels / 2) : 0) + target.GetBaseAvoidRate() +
            bonus[BattleBonus.AvoidRate] - self.CurrentStatus.bonus[BattleBonus.HitRate];
        // These flags must be set on the attacker before the call; CalcGainedGems reads them too.
        if (self.IsUnitFlag(EUnitFlag.SideAttack)) rate -= fix.AddHitRateSide;
        if (self.IsUnitFlag(EUnitFlag.BackAttack)) rate -= fix.AddHitRateBack;
        if (skill.IsReactionSkill())
            rate += skill.CalcBuffEffectValue(ParamTypes.Avoid_Reaction, bonus[BattleBonus.Avoid_Reaction], SkillEffectTargets.Target);
        rate += skill.AttackDetailType switch
        {
            AttackDetailTypes.None => bonus[BattleBonus.Avoid_NoDiv],
            AttackDetailTypes.Slash => bonus[BattleBonus.Avoid_Slash],
            AttackDetailTypes.Stab => bonus[BattleBonus.Avoid_Pierce],
            AttackDetailTypes.Blow => bonus[BattleBonus.Avoid_Blow],
            AttackDetailTypes.Shot => bonus[BattleBonus.Avoid_Shot],
            AttackDetailTypes.Magic => bonus[BattleBonus.Avoid_Magic],
            AttackDetailTypes.Jump => bonus[BattleBonus.Avoid_Jump],
            _ => 0,
        };
        // This 100 still passes the cap in the return below, so immunity reaches no further than
        // MaxAvoidRate.
        if (target.IsDisableUnitCondition(skill.IsAreaSkill() ? EUnitCondition.DisableAreaAttack : EUnitCondition.DisableSingleAttack)) rate = 100;
        if (rate < 100 && skill.IsMhmDamage() &&
            target.IsDisableUnitCondition(skill.IsJewelAttack() ? EUnitCondition.DisableMaxDamageMp : EUnitCondition.DisableMaxDamageHp))
            rate = 100;
        return Math.Max(Math.Min(rate, fix.MaxAvoidRate), 0);
    }

    public bool IsCombinationAttack(SkillData? skill) => skill is not null && skill.IsNormalAttack() && mHelperUnits.Count > 0;

    public bool CheckAvoid(Unit self, Unit target, SkillData skill)
    {
        int fixedRate = skill.SkillParam.random_hit_rate;
        // A fixed rate of 1 or more replaces the whole calculation. Either way one number is
        // drawn, even when the outcome is certain.
        int rate = fixedRate >= 1 ? fixedRate : GetAvoidRate(self, target, skill);
        return DrawPercent() < rate;
    }

    /// <summary>Whether a unit without HP hangs on. In lessons the player's units always do.</summary>
    public bool CheckGuts(Unit? unit)
    {
        if (unit is null || !unit.IsDead) return false;
        int rate = unit.CurrentStatus.bonus[BattleBonus.GutsRate];
        // The draw happens only with a guts rate of at least 1. The lesson rule comes second and
        // draws nothing.
        return rate >= 1 && DrawPercent() < rate || mQuestParam is { type: QuestTypes.Tutorial } && unit.Side == EUnitSide.Player;
    }

    /// <summary>The value from which a skill's damage, heal or change is worked out.</summary>
    public int GetSkillEffectValue(Unit self, Unit target, SkillData skill, LogSkill? log = null)
    {
        int value = skill.EffectValue;
        // Applied before the other parts are added, so only the base value shrinks with the user's
        // HP.
        if (skill.IsSuicide()) value = value * HpPercent(self) / 100;
        int range = skill.EffectRange;
        // The sign gives the direction: a range of -10 takes off 0 to 9. A range of 0 draws no
        // number.
        if (range != 0) value += Math.Sign(range) * (int)(GetRandom() % (uint)Math.Abs(range));
        var param = skill.SkillParam;
        value += skill.EffectHpMaxRate * HpPercent(self) / 100;
        value += MpPercent(self) * skill.EffectGemsMaxRate / 100;
        value += skill.EffectEnemyGemsMaxRate * MpPercent(target) / 100;
        if (param.effect_dead_rate != 0)
        {
            const EUnitFlag elsewhere = EUnitFlag.OtherTeam | EUnitFlag.UnitTransformed | EUnitFlag.IsDynamicTransform;
            // Adds the rate once for each fallen unit on the user's side, leaving out gimmicks and
            // the flagged units.
            value += param.effect_dead_rate * mUnits.Count(unit =>
                !unit.IsUnitFlag(elsewhere) && unit.IsDead && !unit.IsGimmick && !CheckEnemySide(self, unit));
        }
        if (param.effect_lvrate != 0 && target.Lv > self.Lv) value += param.effect_lvrate * (target.Lv - self.Lv);
        // The first target is free, so three targets add the rate twice.
        if (log is { targets.Count: >= 2 }) value += param.EffectHitTargetNumRate * (log.targets.Count - 1);
        return value;

        // Without a maximum, HP counts as full and MP as empty, which also avoids dividing by
        // zero.
        static int HpPercent(Unit unit) => unit.MaximumStatus.param.hp == 0
            ? 100
            : (int)(unit.CurrentStatus.param.hp * 100L / unit.MaximumStatus.param.hp);
        static int MpPercent(Unit unit) => unit.MaximumStatus.param.mp == 0 ? 0 : unit.CurrentStatus.param.mp * 100 / unit.MaximumStatus.param.mp;
    }

    public static bool CheckWeakPoint(Unit self, Unit target, SkillData skill) =>
        skill.ElementType != EElement.None && skill.ElementType == target.GetWeakElement();

    /// <summary>
    /// Both kinds go through GetSkillEffectValue and may draw. RateHeal takes the result as a
    /// percent of the target's maximum: 30 of 800 HP heals 240. Other effects heal 0 and draw
    /// nothing.
    /// </summary>
    public int CalcHeal(Unit self, Unit target, SkillData skill, LogSkill? log) => skill.EffectType switch
    {
        SkillEffectTypes.Heal => SkillParam.CalcSkillEffectValue(
            skill.EffectCalcType, GetSkillEffectValue(self, target, skill, log), self.CurrentStatus.param.mag),
        SkillEffectTypes.RateHeal => (int)((long)target.MaximumStatus.param.hp * GetSkillEffectValue(self, target, skill, log) / 100),
        _ => 0,
    };

    public static void Heal(Unit target, int value)
    {
        target.Heal(value);
        target.CheckReleaseCondSlip(value);
    }

    /// <summary>The gems that a normal attack brings.</summary>
    public int CalcGainedGems(Unit self, Unit target, SkillData? skill, int damage, bool bCritical, bool bWeakPoint)
    {
        if (skill is null || !skill.IsNormalAttack() || target.IsBreakObj) return 0;
        var fix = FixParam;
        int gems = fix.GemsGainNormalAttack;
        if (bCritical) gems += fix.GemsGainCriticalAttack;
        if (bWeakPoint) gems += fix.GemsGainWeakAttack;
        if (self.IsUnitFlag(EUnitFlag.SideAttack)) gems += fix.GemsGainSideAttack;
        if (self.IsUnitFlag(EUnitFlag.BackAttack)) gems += fix.GemsGainBackAttack;
        // The kill bonus needs the damage to be applied to the target before this method is
        // called.
        if (target.IsDead) gems += fix.GemsGainKillBonus;
        // Counts whole steps: with a height difference of 5 and a step of 2 it adds 2, up to the
        // maximum. A step below 1 turns this off and prevents a division by zero.
        if (fix.GemsGainDiffFloorCount >= 1 && GetUnitGridPosition(self) is { } from && GetUnitGridPosition(target) is { } at && from.height > at.height)
            gems += Math.Min((from.height - at.height) / fix.GemsGainDiffFloorCount, fix.GemsGainDiffFloorMax);
        gems += self.CurrentStatus.bonus[BattleBonus.GainJewel];
        // The rate works on the whole sum, flat bonus included: 12 gems at 50 percent become 18.
        return gems + gems * self.CurrentStatus.bonus[BattleBonus.GainJewelRate] / 100;
    }

    public static int GetGems(Unit unit) => unit.Gems;

    public void SetGems(Unit unit, int gems)
    {
        if (!IsBattleFlag(EBattleFlag.PredictResult)) unit.Gems = gems;
    }

    public int AddGems(Unit unit, int gems)
    {
        SetGems(unit, unit.Gems + gems);
        return unit.Gems;
    }

    public int SubGems(Unit unit, int gems)
    {
        int before = unit.Gems;
        SetGems(unit, before - gems);
        // Compares with the gems actually held afterwards, not the amount asked for, so a forecast
        // releases no bomb.
        if (before > unit.Gems) unit.CheckReleaseCondBomb(before - unit.Gems);
        return unit.Gems;
    }

    public void CureCondition(Unit? target, EUnitCondition condition, LogSkill? log = null, bool is_damage = false)
    {
        if (target is null || IsBattleFlag(EBattleFlag.PredictResult) || target.IsBreakObj) return;
        var record = Log<LogCureCondition>();
        (record.self, record.condition) = (target, condition);
        // Noted before the cure, because the log entry should name a condition only if the target
        // had it and has now lost it.
        bool had = target.IsUnitCondition(condition);
        target.CureCondEffects(condition, true, false, is_damage);
        if (had && !target.IsUnitCondition(condition) && log?.FindTarget(target) is { } entry) entry.cureCondition |= condition;
    }

    /// <summary>A blow wakes a sleeper and breaks a charm.</summary>
    public void DamageCureCondition(Unit target, LogSkill? log)
    {
        // Checked first, since CureCondition writes a log record even when there is nothing to
        // cure.
        if (target.IsUnitCondition(EUnitCondition.Sleep)) CureCondition(target, EUnitCondition.Sleep, log, true);
        if (target.IsUnitCondition(EUnitCondition.Charm)) CureCondition(target, EUnitCondition.Charm, log, true);
    }
}
