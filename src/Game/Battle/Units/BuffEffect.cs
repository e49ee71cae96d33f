/*
 * Turns a BuffEffectParam record into its values at one rank and writes them into status blocks.
 * CreateBuffEffect makes the object and lets UpdateCurrentValues fill targets, one for each entry
 * of the record; a change of rank needs only another UpdateCurrentValues. CalcBuffStatus then
 * passes the targets of one kind to SetBuffValues, and SplitBlocks calls it six times so that
 * GetBaseStatus can total flat amounts and percentages separately. CalcBuffStatus relies on param
 * being there whenever targets is, which is why Clear drops both.
 */
namespace VIDA;

/// <summary>A buff at one rank. Skills, weather, traps and cards make it; what it adds is split into six status blocks.</summary>
public partial class BuffEffect
{
    private const int FullCoefficient = 10000;

    public BuffEffectParam? param;
    public List<BuffTarget>? targets;
    public bool isDeadRemove;

    public partial class BuffTarget
    {
        /// <summary>
        /// Derived from the sign of value in UpdateCurrentValues, not read from the record.
        /// </summary>
        public BuffTypes buffType;
        public SkillParamCalcTypes calcType;
        public ParamTypes paramType;
        /// <summary>
        /// The amount at the current rank; for a growing buff it is the limit of the growth.
        /// </summary>
        public int value;
        public int value_one;
        public string tokkou;
    }

    /// <summary>One value of a buff, as screens list it.</summary>
    public partial struct BuffValues
    {
        public ParamTypes param_type { get; set; }
        public BuffMethodTypes method_type { get; set; }
        public int value { get; set; }
    }

    public BuffTarget? this[ParamTypes type] => targets?.Find(t => t.paramType == type);

    /// <summary>
    /// Gives null for a record without entries, so callers have to expect no effect at all.
    /// </summary>
    public static BuffEffect? CreateBuffEffect(BuffEffectParam? param, int rank, int rankcap, bool isDeadRemove = false)
    {
        if (param?.buffs is not { Length: > 0 }) return null;
        var effect = new BuffEffect { param = param, isDeadRemove = isDeadRemove };
        effect.UpdateCurrentValues(rank, rankcap);
        return effect;
    }

    public void UpdateCurrentValues(int rank, int rankcap)
    {
        if (param?.buffs is not { Length: > 0 } buffs)
        {
            Clear();
            return;
        }
        // The list and its targets are reused when the rank changes; trimming and filling it first
        // keeps targets[i] paired with buffs[i].
        targets ??= new List<BuffTarget>(buffs.Length);
        if (targets.Count > buffs.Length) targets.RemoveRange(buffs.Length, targets.Count - buffs.Length);
        while (targets.Count < buffs.Length) targets.Add(new BuffTarget());
        for (var i = 0; i < buffs.Length; i++)
        {
            var (target, buff) = (targets[i], buffs[i]);
            target.value = GetRankValue(rank, rankcap, buff.value_ini, buff.value_max);
            target.value_one = buff.value_one;
            target.calcType = buff.calc;
            target.paramType = buff.type;
            target.tokkou = buff.tokkou;
            // The sign alone doesn't tell harm: -20 on CastTimeRate is a buff, while -20 on a
            // value that is better when higher is a debuff. Zero counts as a buff either way.
            var harm = BuffEffectParam.IsNegativeValueIsBuff(buff.type) ? target.value > 0 : target.value < 0;
            target.buffType = harm ? BuffTypes.Debuff : BuffTypes.Buff;
        }
    }

    public void Clear() => (param, targets) = (null, null);

    /// <summary>Like the rank values of skills, with room for larger numbers.</summary>
    public static int GetRankValue(int rank, int rankcap, int ini, int max)
    {
        var (steps, taken) = (rankcap - 1, rank - 1);
        // Rank 1 and below, or a cap of 1 and below, gives the first value, which also keeps the
        // division below from meeting zero. CalcExpensiveBuff relies on this when it passes 0 for
        // both.
        if (steps < 1 || taken < 1 || ini == max) return ini;
        // The step is held in hundredths and cut off, so ini 10, max 20 and cap 4 give 10 + 333 *
        // 1 / 100 = 13 at rank 2 and 16 at rank 3. At the cap the formula would give only 19,
        // hence the separate return of max. The long keeps the product from overflowing.
        return taken >= steps ? max : (int)(ini + (long)(max - ini) * 100 / steps * taken / 100);
    }

    public bool CheckBuffCalcType(BuffTypes buff, SkillParamCalcTypes calc) =>
        targets?.Exists(t => t.buffType == buff && t.calcType == calc) == true;

    /// <summary>
    /// Narrows the search to one side of IsNegativeValueIsBuff, as flat amounts need because they
    /// are split that way; percentages use the shorter overload.
    /// </summary>
    public bool CheckBuffCalcType(BuffTypes buff, SkillParamCalcTypes calc, bool is_negative_value_is_buff) =>
        targets?.Exists(t => t.buffType == buff && t.calcType == calc
            && BuffEffectParam.IsNegativeValueIsBuff(t.paramType) == is_negative_value_is_buff) == true;

    /// <summary>
    /// Flat amounts add up, while for percentages the method asks for the highest buff or the
    /// lowest debuff.
    /// </summary>
    public static BuffMethodTypes GetBuffMethodType(BuffTypes buff, SkillParamCalcTypes calc) => (buff, calc) switch
    {
        (BuffTypes.Buff, SkillParamCalcTypes.Scale) => BuffMethodTypes.Highest,
        (BuffTypes.Debuff, SkillParamCalcTypes.Scale) => BuffMethodTypes.Lowest,
        _ => BuffMethodTypes.Add,
    };

    /// <summary>Writes one of the six blocks: the targets of one kind.</summary>
    /// <param name="up_count">How often a growing buff has grown; before its first step it is worth nothing.</param>
    /// <param name="coef">In ten thousandths.</param>
    /// <param name="coefDecreaseRate">Percent taken off.</param>
    public void CalcBuffStatus(
        BaseStatus status,
        EElement element,
        BuffTypes buffType,
        bool is_check_negative_value,
        bool is_negative_value_is_buff,
        SkillParamCalcTypes calcType,
        int up_count = 0,
        int coef = FullCoefficient,
        int coefDecreaseRate = 0)
    {
        var method = GetBuffMethodType(buffType, calcType);
        foreach (var target in targets ?? [])
        {
            if (target.buffType != buffType || target.calcType != calcType) continue;
            // Without is_check_negative_value both sorts of values pass and
            // is_negative_value_is_buff has no effect; the percentage blocks are filled this way.
            if (is_check_negative_value
                && BuffEffectParam.IsNegativeValueIsBuff(target.paramType) != is_negative_value_is_buff) continue;
            if (!Suits(element, target.paramType)) continue;
            // Growth is a property of the whole record: once one entry has a step, an entry
            // without a step is worth 0 here.
            var value = param!.mIsUpBuff ? GrownValue(target, up_count) : target.value;
            // The percentage comes off before the coefficient is applied, and each step rounds, so
            // swapping them can change the result.
            if (coefDecreaseRate != 0) value = (int)GameUtility.CalcSubRateRoundDown(value, coefDecreaseRate);
            // The fraction is cut off toward zero: 15 at a coefficient of 5000 gives 7.
            if (coef != FullCoefficient) value = (int)((long)value * coef / FullCoefficient);
            SetBuffValues(target.paramType, method, status, value, target.tokkou);
        }

        // The limit follows the sign of the growth. A step of 10 with value 30 gives 20 after two
        // steps and stays at 30 from the third; a step of -10 with value -30 stops at -30.
        static int GrownValue(BuffTarget target, int up_count) => (target.value_one * up_count) switch
        {
            0 => 0,
            > 0 and var grown => Math.Min(grown, target.value),
            var grown => Math.Max(grown, target.value),
        };
    }

    /// <summary>All that the buff adds, and all that it scales, outside battle.</summary>
    public void GetBaseStatus(BaseStatus? total_add, BaseStatus? total_scale)
    {
        // Both totals are needed; if one is missing, the other is left as it was, not even
        // cleared.
        if (total_add == null || total_scale == null) return;
        total_add.Clear();
        total_scale.Clear();
        var blocks = SplitBlocks(EElement.None);
        total_add.Add(blocks[0]);
        total_add.Add(blocks[1]);
        total_add.Add(blocks[3]);
        total_add.Add(blocks[4]);
        total_scale.Add(blocks[2]);
        total_scale.Add(blocks[5]);
    }

    /// <summary>
    /// The six blocks in their fixed order: flat buffs, flat buffs of values that are better when lower, percentage buffs,
    /// and the same three of debuffs.
    /// </summary>
    internal BaseStatus[] SplitBlocks(EElement element)
    {
        // GetBaseStatus and CalcExpensiveBuff pick blocks by index, so a change of order here has
        // to be made there too. An entry whose calcType is neither Add nor Scale lands in none of
        // them.
        BaseStatus[] blocks = [new(), new(), new(), new(), new(), new()];
        CalcBuffStatus(blocks[0], element, BuffTypes.Buff, true, false, SkillParamCalcTypes.Add);
        CalcBuffStatus(blocks[1], element, BuffTypes.Buff, true, true, SkillParamCalcTypes.Add);
        CalcBuffStatus(blocks[2], element, BuffTypes.Buff, false, false, SkillParamCalcTypes.Scale);
        CalcBuffStatus(blocks[3], element, BuffTypes.Debuff, true, false, SkillParamCalcTypes.Add);
        CalcBuffStatus(blocks[4], element, BuffTypes.Debuff, true, true, SkillParamCalcTypes.Add);
        CalcBuffStatus(blocks[5], element, BuffTypes.Debuff, false, false, SkillParamCalcTypes.Scale);
        return blocks;
    }
}
