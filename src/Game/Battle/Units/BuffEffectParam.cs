/*
 * Holds a buff as read from the master data, before any rank is applied. Deserialize fills it from
 * JSON, with FlagsOf packing the switches into mFlags and EntriesOf gathering the numbered columns
 * into buffs. BuffEffect later works out the amounts from value_ini and value_max, and asks
 * IsNegativeValueIsBuff whether an amount helps or harms. CalcMaxHP takes a shorter way and
 * computes HP straight from the entries, without a status block.
 */
namespace VIDA;

/// <summary>
/// The master record of a buff: which values it changes, whom it may touch and how long it lasts. <see cref="BuffEffect"/>
/// is a buff at one rank, and an attachment puts that on a unit.
/// </summary>
public partial class BuffEffectParam
{
    /// <summary>
    /// Identifies the record: CalcBuffEffect lays nothing on a unit that already holds an
    /// attachment with the same iname.
    /// </summary>
    public string iname;

    // Whom it may touch; what is empty or 0 allows everybody.
    public string job;
    public string buki;
    public string birth;
    public ESex sex;
    public string un_group;
    public int elem; // bit 0 is fire
    public string[]? custom_targets;
    public string[]? tags;

    public ESkillCondition cond;
    public int rate; // percent; outside 1 to 99 it always applies
    /// <summary>
    /// CalcBuffEffect doesn't read this; the number of turns is handed to it by its caller.
    /// </summary>
    public int turn;
    public EffectCheckTargets chk_target;
    public EffectCheckTimings chk_timing;
    /// <summary>
    /// Derived in Deserialize from the steps of the entries, not a column of its own.
    /// </summary>
    public bool mIsUpBuff;
    public EffectCheckTimings mUpTiming;
    public EAppType mAppType;
    public int mAppMct;
    public EEffRange mEffRange;
    public BuffFlags mFlags;
    /// <summary>
    /// Null when the record has no entries; CreateBuffEffect then makes no effect.
    /// </summary>
    public Buff[]? buffs;

    public partial class Buff
    {
        public ParamTypes type;
        /// <summary>
        /// The amount at rank 1; GetRankValue moves from here to value_max, which is reached at the
        /// rank cap.
        /// </summary>
        public int value_ini;
        public int value_max;
        public short value_one; // the step of a buff that grows
        public string tokkou;
        public SkillParamCalcTypes calc;
    }

    /// <summary>
    /// Finds the first entry of that type; a later one of the same type, such as a percentage
    /// beside a flat amount, isn't seen.
    /// </summary>
    public Buff? this[ParamTypes type] => buffs?.FirstOrDefault(b => b.type == type);

    public bool IsUpReplenish => mFlags.HasFlag(BuffFlags.UpReplenish);
    public bool IsUpReplenishUseSkillCtr => mFlags.HasFlag(BuffFlags.UpReplenishUseSkillCtr);
    public bool IsNoDisabled => mFlags.HasFlag(BuffFlags.NoDisabled);
    public bool IsNoBuffTurn => mFlags.HasFlag(BuffFlags.NoBuffTurn);
    public bool IsAvoidPerfectType => mFlags.HasFlag(BuffFlags.AvoidPerfect);
    public bool IsAvoidMissType => mFlags.HasFlag(BuffFlags.AvoidMiss);
    public bool IsAvoidAllType => IsAvoidPerfectType && IsAvoidMissType;

    /// <summary>Whether a lower value is the better one for its holder.</summary>
    public static bool IsNegativeValueIsBuff(ParamTypes param_type) => param_type is ParamTypes.Resist_Fast
        or ParamTypes.UsedJewelRate or ParamTypes.ChargeTimeRate or ParamTypes.CastTimeRate or ParamTypes.HpCostRate
        or ParamTypes.UsedJewel or ParamTypes.Resist_IncCT;

    /// <summary>Maximum HP under this buff, for bosses whose HP is too large for a status block.</summary>
    public long CalcMaxHP(long hp, int rank, int rankCap)
    {
        // Percentages are taken from the HP passed in, not from the running sum, so the order of
        // entries doesn't matter: 1000 HP with two entries of 10 percent and a flat 50 gives 1000
        // + 100 + 100 + 50 = 1250.
        var sum = 0L;
        foreach (var buff in buffs ?? [])
        {
            // Both HP types count alike; entries of other types are passed over.
            if (buff.type is not (ParamTypes.Hp or ParamTypes.HpMax)) continue;
            var value = BuffEffect.GetRankValue(rank, rankCap, buff.value_ini, buff.value_max);
            sum += buff.calc switch
            {
                SkillParamCalcTypes.Scale => hp * value / 100,
                SkillParamCalcTypes.Add => value,
                _ => 0,
            };
        }
        return hp + sum;
    }

    public bool Deserialize(JSON_BuffEffectParam? json)
    {
        // False leaves the record untouched.
        if (json == null) return false;
        iname = json.iname;
        job = json.job;
        buki = json.buki;
        birth = json.birth;
        sex = (ESex)json.sex;
        un_group = json.un_group;
        // The number's decimal digits are read as bits: 110 becomes 6, which sets bits 1 and 2.
        // Another digit makes Convert throw a FormatException.
        elem = Convert.ToInt32(json.elem.ToString(), 2); // written as a row of the digits 0 and 1
        rate = json.rate;
        turn = json.turn;
        chk_target = (EffectCheckTargets)json.chktgt;
        chk_timing = (EffectCheckTimings)json.timing;
        cond = (ESkillCondition)json.cond;
        mUpTiming = (EffectCheckTimings)json.up_timing;
        mAppType = (EAppType)json.app_type;
        mAppMct = json.app_mct;
        mEffRange = (EEffRange)json.eff_range;
        mFlags = FlagsOf(json);

        var entries = EntriesOf(json);
        // Without entries nothing is assigned, so buffs of a new record stays null.
        if (entries.Count > 0) buffs = [.. entries];
        // A single entry with a step makes the whole buff a growing one, and CalcBuffStatus then
        // treats all its entries so. Negative steps count too.
        mIsUpBuff = entries.Exists(b => b.value_one != 0);

        if (json.custom_targets != null) custom_targets = [.. json.custom_targets];
        // Tags are split at commas without trimming, so a space after a comma stays part of the
        // tag.
        if (!string.IsNullOrEmpty(json.tag)) tags = [.. json.tag.Split(',')];
        return true;
    }

    private static BuffFlags FlagsOf(JSON_BuffEffectParam json)
    {
        BuffFlags flags = 0;
        if (json.is_up_rep != 0) flags |= BuffFlags.UpReplenish;
        if (json.is_no_dis != 0) flags |= BuffFlags.NoDisabled;
        if (json.is_no_bt != 0) flags |= BuffFlags.NoBuffTurn;
        if (json.is_up_rep_usc != 0) flags |= BuffFlags.UpReplenishUseSkillCtr;
        // An avoid_type of 0 sets both avoid flags, which makes IsAvoidAllType true; 1 sets only
        // AvoidPerfect, 2 only AvoidMiss, and other values neither.
        if ((byte)json.avoid_type is 0 or 1) flags |= BuffFlags.AvoidPerfect;
        if ((byte)json.avoid_type is 0 or 2) flags |= BuffFlags.AvoidMiss;
        return flags;
    }

    /// <summary>
    /// Rows of type None are dropped and the rest close up in order: with only type1 and type3
    /// filled, type3 ends up at index 1. A position in buffs is therefore not the number of the
    /// column.
    /// </summary>
    private static List<Buff> EntriesOf(JSON_BuffEffectParam json)
    {
        (int Type, int Ini, int Max, short One, int Calc, string Tag)[] rows =
        [
            (json.type1, json.vini1, json.vmax1, json.vone1, json.calc1, json.tktag1),
            (json.type2, json.vini2, json.vmax2, json.vone2, json.calc2, json.tktag2),
            (json.type3, json.vini3, json.vmax3, json.vone3, json.calc3, json.tktag3),
            (json.type4, json.vini4, json.vmax4, json.vone4, json.calc4, json.tktag4),
            (json.type5, json.vini5, json.vmax5, json.vone5, json.calc5, json.tktag5),
            (json.type6, json.vini6, json.vmax6, json.vone6, json.calc6, json.tktag6),
            (json.type7, json.vini7, json.vmax7, json.vone7, json.calc7, json.tktag7),
            (json.type8, json.vini8, json.vmax8, json.vone8, json.calc8, json.tktag8),
            (json.type9, json.vini9, json.vmax9, json.vone9, json.calc9, json.tktag9),
            (json.type10, json.vini10, json.vmax10, json.vone10, json.calc10, json.tktag10),
            (json.type11, json.vini11, json.vmax11, json.vone11, json.calc11, json.tktag11),
        ];
        return
        [
            .. rows.Where(r => (ParamTypes)r.Type != ParamTypes.None).Select(r => new Buff
            {
                type = (ParamTypes)r.Type,
                value_ini = r.Ini,
                value_max = r.Max,
                value_one = r.One,
                tokkou = r.Tag,
                calc = (SkillParamCalcTypes)r.Calc,
            }),
        ];
    }
}
