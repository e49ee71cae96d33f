/*
 * Turns the buffs and debuffs of a skill into status values. BuffSkill is the centre: it checks
 * timing and chance, then sorts the entries of one effect into the caller's blocks, or sums them
 * up in a list. The passive methods all lead through AddPassive, which calls it for the target
 * effect and the self effect in turn. CalcBuffEffectValue stands apart and applies a single
 * parameter to a number, with no draw and no element check.
 */
using Jx;

namespace VIDA;

public partial class SkillData
{
    /// <summary>
    /// Only Target and Self have an effect; any other value gives null, which callers treat as no
    /// buff.
    /// </summary>
    public BuffEffect? GetBuffEffect(SkillEffectTargets target = SkillEffectTargets.Target) => target switch
    {
        SkillEffectTargets.Target => mTargetBuffEffect,
        SkillEffectTargets.Self => mSelfBuffEffect,
        _ => null,
    };

    public CondEffect? GetCondEffect(SkillEffectTargets target = SkillEffectTargets.Target) => target switch
    {
        SkillEffectTargets.Target => mTargetCondEffect,
        SkillEffectTargets.Self => mSelfCondEffect,
        _ => null,
    };

    /// <summary>
    /// At another timing the source value comes back unchanged.
    /// </summary>
    public int CalcBuffEffectValue(ESkillTiming timing, ParamTypes type, int src, SkillEffectTargets target = SkillEffectTargets.Target) =>
        timing == Timing ? CalcBuffEffectValue(type, src, target) : src;

    /// <summary>
    /// Without an effect, or without an entry for this parameter, src is returned as it is.
    /// </summary>
    public int CalcBuffEffectValue(ParamTypes type, int src, SkillEffectTargets target = SkillEffectTargets.Target) =>
        GetBuffEffect(target)?[type] is { } entry ? SkillParam.CalcSkillEffectValue(entry.calcType, entry.value, src) : src;

    /// <summary>
    /// The bare number, whether it is meant as an amount or as a percentage. A result of 0 does not
    /// tell a missing entry from one worth 0.
    /// </summary>
    public int GetBuffEffectValue(ParamTypes type, SkillEffectTargets target = SkillEffectTargets.Target) =>
        GetBuffEffect(target)?[type]?.value ?? 0;

    /// <summary>Percentages of active skills do not add up: the strongest counts.</summary>
    public BuffMethodTypes GetBuffMethodType(BuffTypes buff, SkillParamCalcTypes calc) =>
        Timing == ESkillTiming.Passive ? BuffMethodTypes.Add : BuffEffect.GetBuffMethodType(buff, calc);

    /// <summary>
    /// Writes the values of one of the skill's buffs into the blocks that are given, or lists them. False when the skill acts at
    /// another time, has no such buff, or its chance failed.
    /// </summary>
    /// <param name="rand">Needed by buffs with a chance; <paramref name="is_resume"/> restores what was drawn before.</param>
    public bool BuffSkill(
        ESkillTiming timing,
        EElement element,
        BaseStatus? buff,
        BaseStatus? buff_negative,
        BaseStatus? buff_scale,
        BaseStatus? debuff,
        BaseStatus? debuff_negative,
        BaseStatus? debuff_scale,
        RandXorshift? rand = null,
        SkillEffectTargets buff_target = SkillEffectTargets.Target,
        bool is_resume = false,
        List<BuffEffect.BuffValues>? list = null,
        bool calcDecreaseEffect = false)
    {
        // An effect without its param counts as no buff, so effect and param are both set from
        // here on.
        if (timing != Timing || GetBuffEffect(buff_target) is not { param: { } param } effect) return false;
        // Only rates from 1 to 99 draw a number. At 0 or below, or at 100 and above, the buff
        // takes hold without touching the generator, and so it does on resume, which keeps the
        // random sequence in step.
        if (!is_resume && param.rate is > 0 and < 100)
        {
            DebugUtility.Assert(
                rand != null, "発動確率が設定されているスキルを正規タイミングで発動させたにも関わらず乱数生成器の設定がされていない");
            // The draw comes before any writing, so a failure leaves the caller's blocks and list
            // untouched.
            if ((int)(rand.Get() % 100) > param.rate) return false;
        }

        // With a list the blocks are ignored, even if they are given. Values where lower is better
        // are not kept apart here.
        if (list != null)
        {
            List(BuffTypes.Buff, SkillParamCalcTypes.Add);
            List(BuffTypes.Buff, SkillParamCalcTypes.Scale);
            List(BuffTypes.Debuff, SkillParamCalcTypes.Add);
            List(BuffTypes.Debuff, SkillParamCalcTypes.Scale);
            return true;
        }
        // Amounts are split by whether a lower value is the better one; percentages are not, hence
        // the null for the two scale blocks.
        Write(buff, BuffTypes.Buff, SkillParamCalcTypes.Add, false);
        Write(buff_negative, BuffTypes.Buff, SkillParamCalcTypes.Add, true);
        Write(buff_scale, BuffTypes.Buff, SkillParamCalcTypes.Scale, null);
        Write(debuff, BuffTypes.Debuff, SkillParamCalcTypes.Add, false);
        Write(debuff_negative, BuffTypes.Debuff, SkillParamCalcTypes.Add, true);
        Write(debuff_scale, BuffTypes.Debuff, SkillParamCalcTypes.Scale, null);
        return true;

        void Write(BaseStatus? status, BuffTypes type, SkillParamCalcTypes calc, bool? lowerIsBetter)
        {
            // A null block means the caller does not want that share of the values.
            if (status == null) return;
            foreach (var entry in effect.targets!)
            {
                // Uses the skill's own GetBuffMethodType, so a passive skill adds where an active
                // one may let the strongest count.
                if (Takes(entry, type, calc, lowerIsBetter))
                    BuffEffect.SetBuffValues(entry.paramType, GetBuffMethodType(type, calc), status, ValueOf(entry), entry.tokkou);
            }
        }

        void List(BuffTypes type, SkillParamCalcTypes calc)
        {
            foreach (var entry in effect.targets!)
            {
                if (Takes(entry, type, calc, null)) AddTo(list, entry.paramType, GetBuffMethodType(type, calc), ValueOf(entry));
            }
        }

        // Buff type, calculation and direction exclude one another, so an entry suits just one of
        // the blocks. A null direction takes either. A Debuff entry with Add, on a parameter where
        // negative is a buff, goes to debuff_negative only. The element has to suit as well.
        bool Takes(BuffEffect.BuffTarget entry, BuffTypes type, SkillParamCalcTypes calc, bool? lowerIsBetter) =>
            entry.buffType == type && entry.calcType == calc
            && (lowerIsBetter == null || lowerIsBetter == BuffEffectParam.IsNegativeValueIsBuff(entry.paramType))
            && BuffEffect.Suits(element, entry.paramType);

        int ValueOf(BuffEffect.BuffTarget entry)
        {
            // The entry is still written or listed, only with the value 0.
            if (param.mIsUpBuff) return 0; // it grows later
            // Takes both the caller's wish and a skill that needs the decrease; otherwise the full
            // value counts.
            return calcDecreaseEffect && IsNeedDecreaseEffect()
                ? (int)GameUtility.CalcSubRateRoundDown(entry.value, DecreaseEffectRate)
                : entry.value;
        }
    }

    /// <summary>What a passive skill adds to a unit outside battle, where nothing but the unit itself is known.</summary>
    public static void GetHomePassiveBuffStatus(
        SkillData? skill,
        EElement element,
        BaseStatus? status,
        BaseStatus? negative_status,
        BaseStatus? debuff_status,
        BaseStatus? negative_debuff_status,
        BaseStatus? scale_status,
        bool calcDecreaseEffect = false)
    {
        // The pattern also fails for a null skill or one without a master record. The condition
        // tested here is the skill's; AddPassive tests that of each effect.
        if (skill?.mSkillParam is not { target: ESkillTarget.Self, condition: ESkillCondition.None } param) return;
        // Any skill with tokkou is left out as a whole.
        if (!string.IsNullOrEmpty(param.tokkou)) return;
        skill.AddPassive(
            element, status, negative_status, debuff_status, negative_debuff_status, scale_status, calcDecreaseEffect, home: true);
    }

    /// <summary>
    /// One block plays all four additive roles, so buffs and debuffs meet in status. Nothing is
    /// counted twice, since BuffSkill sends each entry to one role only.
    /// </summary>
    public static void GetHomePassiveBuffStatus(
        SkillData? skill, EElement element, BaseStatus? status, BaseStatus? scale_status, bool calcDecreaseEffect = false) =>
        GetHomePassiveBuffStatus(skill, element, status, status, status, status, scale_status, calcDecreaseEffect);

    /// <summary>All that a passive skill adds, whatever its conditions.</summary>
    public static void GetPassiveBuffStatus(
        SkillData? skill,
        EElement element,
        BaseStatus? status,
        BaseStatus? negative_status,
        BaseStatus? debuff_status,
        BaseStatus? negative_debuff_status,
        BaseStatus? scale_status) =>
        skill?.AddPassive(element, status, negative_status, debuff_status, negative_debuff_status, scale_status, false, home: false);

    /// <summary>
    /// Joins the four additive roles in one block, like the short home version, but without its
    /// limits and without the decrease.
    /// </summary>
    public static void GetPassiveBuffStatus(SkillData? skill, EElement element, BaseStatus? status, BaseStatus? scale_status) =>
        GetPassiveBuffStatus(skill, element, status, status, status, status, scale_status);

    /// <summary>
    /// The way shared by the home and the general methods; home adds the stricter test of the
    /// effect's condition. Blocks are only passed on and may be null.
    /// </summary>
    private void AddPassive(
        EElement element,
        BaseStatus? status,
        BaseStatus? negative_status,
        BaseStatus? debuff_status,
        BaseStatus? negative_debuff_status,
        BaseStatus? scale_status,
        bool calcDecreaseEffect,
        bool home)
    {
        if (!IsPassiveSkill()) return;
        // Both effects are tried independently, so one that is missing or unsuitable does not stop
        // the other.
        Add(mTargetBuffEffect, SkillEffectTargets.Target);
        Add(mSelfBuffEffect, SkillEffectTargets.Self);

        void Add(BuffEffect? effect, SkillEffectTargets target)
        {
            // Buffs with a special application type or range, and those that grow, are passed over
            // here, so the zero that BuffSkill gives for growing buffs does not come up on this
            // path.
            if (effect?.param is not { mAppType: EAppType.Standard, mEffRange: EEffRange.None, mIsUpBuff: false } param) return;
            if (home && param.cond != ESkillCondition.None) return;
            // Percentages of buffs and debuffs share scale_status, which is therefore passed
            // twice. The result is not needed: false means that nothing was added.
            BuffSkill(
                ESkillTiming.Passive, element, status, negative_status, scale_status, debuff_status, negative_debuff_status,
                scale_status, null, target, false, null, calcDecreaseEffect);
        }
    }

    /// <summary>
    /// Keeps one entry for each pair of parameter and method: values of 10 and 5 for the same pair
    /// end as a single 15, while another method gets its own entry.
    /// </summary>
    private static void AddTo(List<BuffEffect.BuffValues> list, ParamTypes type, BuffMethodTypes method, int value)
    {
        var index = list.FindIndex(v => v.param_type == type && v.method_type == method);
        if (index < 0) list.Add(new BuffEffect.BuffValues { param_type = type, method_type = method, value = value });
        else list[index] = list[index] with { value = list[index].value + value };
    }
}
