/*
 * Holds one test record and fills it from JSON. The instance Deserialize turns ids into conditions
 * and buff entries and packs five switches into mFlags, which the mIs properties read back one by
 * one. The static Deserialize does this for a whole table, row by row.
 */
namespace VIDA;

/// <summary>A test on the buffs and conditions of a unit, on which a skill's effects and extra damage can depend.</summary>
public partial class DependStateSpcEffParam
{
    private string mIname;
    private Flags mFlags;
    /// <summary>
    /// Null when the JSON has no such list; readers of both lists take null as empty.
    /// </summary>
    private List<BuffInfo>? mBuffList;
    private List<EUnitCondition>? mCondList;
    private int mInvSaRate;

    public string Iname => mIname;
    public int InvSaRate => mInvSaRate;

    [Flags]
    private enum Flags
    {
        IsAnd = 1,
        IsInvTargetBuff = 2,
        IsInvTargetCond = 4,
        IsInvSelfBuff = 8,
        IsInvSelfCond = 16,
    }

    public enum CondBuffTypes
    {
        All = 0,
        Buff = 1,
        Debuff = 2,
    }

    /// <summary>The states as players know them.</summary>
    public IEnumerable<string> Names => (mCondList ?? []).Select(static condition => LocalizedText.Get(Unit.StrNameUnitConds[Unit.CondIndexOf(condition)]))
        .Concat((mBuffList ?? []).Select(static info => LocalizedText.Get(info.mCondBuffType == CondBuffTypes.Buff ? "sys.TRAIT_RAISED" : "sys.TRAIT_LOWERED", LocalizedText.Get("sys." + info.mParamType))));

    public bool mIsAnd => mFlags.HasFlag(Flags.IsAnd);
    public bool mIsInvTargetBuff => mFlags.HasFlag(Flags.IsInvTargetBuff);
    public bool mIsInvTargetCond => mFlags.HasFlag(Flags.IsInvTargetCond);
    public bool mIsInvSelfBuff => mFlags.HasFlag(Flags.IsInvSelfBuff);
    public bool mIsInvSelfCond => mFlags.HasFlag(Flags.IsInvSelfCond);

    /// <summary>A status value that a buff must touch, and in which direction.</summary>
    public class BuffInfo
    {
        public ParamTypes mParamType;
        /// <summary>
        /// All accepts either direction when a buff is matched.
        /// </summary>
        public CondBuffTypes mCondBuffType;
    }

    public bool Deserialize(JSON_DependStateSpcEffParam? json)
    {
        if (json == null) return false;
        mIname = json.iname;
        // An id is a bit position, so 3 becomes 1L << 3 = 8. The long literal keeps ids above 31
        // from wrapping round.
        mCondList = json.cond_ids?.Select(n => (EUnitCondition)(1L << n)).ToList();
        mInvSaRate = json.inv_tkrate;
        // Directions pair with ids by index. With three ids and one entry in buff_types, the
        // second and third become All.
        mBuffList = json.buff_ids?.Select((id, i) => new BuffInfo
        {
            mParamType = (ParamTypes)id,
            mCondBuffType = i < (json.buff_types?.Length ?? 0) ? (CondBuffTypes)json.buff_types![i] : CondBuffTypes.All,
        }).ToList();
        // Assigned as a whole, so reading into a used record also clears old switches. A nonzero
        // number counts as on.
        mFlags = (json.is_and != 0 ? Flags.IsAnd : 0) | (json.is_inv_t_buff != 0 ? Flags.IsInvTargetBuff : 0) |
                 (json.is_inv_t_cond != 0 ? Flags.IsInvTargetCond : 0) | (json.is_inv_s_buff != 0 ? Flags.IsInvSelfBuff : 0) |
                 (json.is_inv_s_cond != 0 ? Flags.IsInvSelfCond : 0);
        return true;
    }

    public static void Deserialize(ref List<DependStateSpcEffParam>? ref_params, JSON_DependStateSpcEffParam[]? json) =>
        RecordTable.Refill(ref ref_params, json, (param, row) => param.Deserialize(row));
}
