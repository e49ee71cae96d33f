/*
 * Works out which units a weather reaches and puts its buffs and conditions on them. The attack
 * filters split the details in two: those without are laid on units by updatePassive when
 * ChangeWeather runs, the others come through AttachBuffBySkill and AttachCondBySkill when a skill
 * matches. Both ways build their effects with CreateBuff and CreateCond. The passive mark on an
 * attached buff then decides whether DetachPassive or DetachOneTimeBuff takes it off.
 */
using Jx;

namespace VIDA;

/// <summary>What the weather does to the units below: all the time, or when certain skills are used.</summary>
public partial class WeatherData
{
    public enum eCondAttachType
    {
        PASSIVE = 0,
        TURN = 1,
    }

    /// <summary>
    /// Null means that no weather is current, an empty list that nothing matches; the two methods
    /// below treat both alike.
    /// </summary>
    public List<WeatherDetailParam>? GetOneTimeWeatherEffectList(Unit unit, SkillData skill) => mCurrentWeatherData is null
        ? null
        : WeatherParam.Details.FindAll(detail => IsWeatherTarget(unit, detail.Target) && !IsPassive(detail) && Accepts(detail, skill));

    public bool AttachBuffBySkill(Unit unit, SkillData skill)
    {
        bool attached = false;
        foreach (string id in (GetOneTimeWeatherEffectList(unit, skill) ?? []).SelectMany(static detail => detail.BuffIdLists))
        {
            if (CreateBuff(id) is not { } effect || !effect.CheckEnableBuffTarget(unit)) continue;
            Attach(unit, effect, false);
            attached = true;
        }
        return attached;
    }

    /// <summary>
    /// The weather's target rule is asked about self, while the condition goes to target. An effect
    /// joins mCondEffectLists before the attempt, so it stays there even when
    /// SetWeatherCondAttachment returns false.
    /// </summary>
    public bool AttachCondBySkill(Unit self, Unit target, SkillData skill, RandXorshift? rand = null)
    {
        bool any = false;
        foreach (string id in (GetOneTimeWeatherEffectList(self, skill) ?? []).SelectMany(static detail => detail.CondIdLists))
        {
            if (CreateCond(id) is not { param.conditions: not null } effect) continue;
            mCondEffectLists.Add(effect);
            any |= SetWeatherCondAttachment(effect, eCondAttachType.TURN, target, rand, false);
        }
        return any;
    }

    /// <summary>
    /// Finds the buffs by the weather mark and leaves the passive ones to DetachPassive. True if at
    /// least one went.
    /// </summary>
    public static bool DetachOneTimeBuff(Unit unit) =>
        unit.BuffAttachments.RemoveAll(static buff => buff is { UseCondition: ESkillCondition.Weather, IsPassive: false }) > 0;

    /// <summary>Whether it makes the unit's skill hit for certain, or takes that certainty away.</summary>
    public bool IsCheckWeatherHit(Unit unit, SkillData skill, bool is_force_hit) => mCurrentWeatherData is not null && WeatherParam.Details.Exists(detail =>
        (is_force_hit ? detail.IsForceHit : detail.IsForceHitDelete) && IsWeatherTarget(unit, detail.Target) && Accepts(detail, skill) && Suits(detail, unit));

    private static bool IsPassive(WeatherDetailParam detail) =>
        detail.AttackTypes.Count == 0 && detail.AttackDetailTypes.Count == 0 && detail.AttackElements.Count == 0;

    /// <summary>
    /// An empty list lets every skill through, and the three lists must agree: with one attack type
    /// and two elements listed, a skill needs that type and either element.
    /// </summary>
    private static bool Accepts(WeatherDetailParam detail, SkillData skill) =>
        (detail.AttackTypes.Count == 0 || detail.AttackTypes.Contains(skill.AttackType)) &&
        (detail.AttackDetailTypes.Count == 0 || detail.AttackDetailTypes.Contains(skill.AttackDetailType)) &&
        (detail.AttackElements.Count == 0 || detail.AttackElements.Contains(skill.ElementType));

    private static bool Suits(WeatherDetailParam detail, Unit unit) =>
        detail.CustomTargets.Count == 0 || BuffEffectParam.CheckCustomTarget(detail.CustomTargets, unit, ESkillCondition.Weather);

    /// <summary>
    /// A weather without a caller reaches units only through UnitAll, since the other targets are
    /// measured from the caller. The arm for a missing battle stands after Self and NotSelf, which
    /// need no sides, and before those that call CheckEnemySide.
    /// </summary>
    private bool IsWeatherTarget(Unit unit, EWeatherTarget target)
    {
        if (target == EWeatherTarget.UnitAll) return true;
        if (mModifyUnit is not { } caller) return false;
        bool self = unit == caller;
        return target switch
        {
            EWeatherTarget.Self => self,
            EWeatherTarget.NotSelf => !self,
            _ when Battle is null => false,
            EWeatherTarget.SelfSide => !BattleCore.CheckEnemySide(caller, unit),
            EWeatherTarget.EnemySide => BattleCore.CheckEnemySide(caller, unit),
            EWeatherTarget.SelfSideNotSelf => !self && !BattleCore.CheckEnemySide(caller, unit),
            _ => false,
        };
    }

    /// <summary>
    /// Doesn't recompute the unit's status; updatePassive and UpdateWeather call CalcCurrentStatus
    /// after it.
    /// </summary>
    private static void DetachPassive(Unit unit)
    {
        unit.BuffAttachments.RemoveAll(static buff => buff is { UseCondition: ESkillCondition.Weather, IsPassive: true });
        unit.CondAttachments.RemoveAll(static cond => cond is { UseCondition: ESkillCondition.Weather, IsPassive: true });
    }

    private void updatePassive(Unit unit, RandXorshift? rand)
    {
        // The && binds first: a dead unit is passed over only if it also has IsDynamicTransform.
        if (unit.IsUnitFlag(EUnitFlag.UnitTransformed) || unit.IsDead && unit.IsUnitFlag(EUnitFlag.IsDynamicTransform)) return; // it gets this from the form that stands here
        // The old passive effects go first, or a second call for the same weather would lay them
        // on twice.
        DetachPassive(unit);
        var details = WeatherParam.Details.FindAll(detail => IsWeatherTarget(unit, detail.Target) && IsPassive(detail) && Suits(detail, unit));
        mBuffEffectLists.Clear();
        foreach (string id in details.SelectMany(static detail => detail.BuffIdLists))
        {
            // Only buffs with Eternal timing may be passive; others in the list are passed over.
            if (CreateBuff(id) is not { param.chk_timing: EffectCheckTimings.Eternal } effect || !effect.CheckEnableBuffTarget(unit, true)) continue;
            Attach(unit, effect, true);
            mBuffEffectLists.Add(effect);
        }
        mCondEffectLists.Clear();
        foreach (string id in details.SelectMany(static detail => detail.CondIdLists))
        {
            if (CreateCond(id) is not { param.conditions: not null } effect) continue;
            mCondEffectLists.Add(effect);
            SetWeatherCondAttachment(effect, eCondAttachType.PASSIVE, unit, rand, true);
        }
        // Comes last, so that the status counts the buffs and conditions just changed.
        unit.CalcCurrentStatus(false, false);
    }

    /// <summary>The buff, marked as the weather's own: by this it is found again when the weather ends.</summary>
    internal BuffEffect? CreateBuff(string id)
    {
        var effect = BuffEffect.CreateBuffEffect(GameManager.Instance.MasterParam.GetBuffEffectParam(id), mRank, mRankCap);
        if (effect?.param is { } param) param.cond = ESkillCondition.Weather;
        return effect;
    }

    internal CondEffect? CreateCond(string id) => CondEffect.CreateCondEffect(GameManager.Instance.MasterParam.GetCondEffectParam(id), mRank, mRankCap);

    /// <summary>
    /// The effect must have its param, as the turn is read from it without a check.
    /// </summary>
    private void Attach(Unit unit, BuffEffect effect, bool passive) =>
        BuffEffectParam.CalcBuffEffect(mModifyUnit, unit, null, SkillEffectTargets.Self, effect, effect.param!.turn, passive, 0, false);
}
