/*
 * Describes a damage-manipulating effect and which damage types and elements it covers. The static
 * Deserialize fills a table keyed by name, and the static questions look a record up there by name
 * and answer false when none is found. Elements are kept as bits in mIsElems and go through
 * ElementSet for reading and writing.
 */
namespace VIDA;

/// <summary>Damage that the holder turns back or absorbs for a while.</summary>
public partial class SkillManipulateParam
{
    /// <summary>
    /// Lowest value at which a Turn record counts as endless.
    /// </summary>
    public const int ETERNAL_TURN = 99;

    public string mIname;
    public ManipulateTypes mManipulate;
    public ProtectTypes mType;
    public SkillRankUpValue? mValue;
    public int mRatio;
    public DamageTypes mDamageType;
    public int mIsElems;
    public bool mIsEternal;
    public string mEffect;

    public string Iname => mIname;
    public ManipulateTypes Manipulate => mManipulate;
    public ProtectTypes Type => mType;
    public SkillRankUpValue? Value => mValue;
    public int Ratio => mRatio;
    public DamageTypes DamageType => mDamageType;
    public bool IsEternal => mIsEternal;
    public string Effect => mEffect;

    public bool Deserialize(JSON_SkillManipulateParam? json)
    {
        if (json == null) return false;
        mIname = json.iname;
        mManipulate = (ManipulateTypes)json.manipulate;
        mType = (ProtectTypes)json.type;
        mDamageType = (DamageTypes)json.dmg_type;
        mRatio = json.ratio;
        mEffect = json.effect;
        // Must follow the assignment of mType, which the check reads. Only the initial value is
        // tested, not the maximum.
        mIsEternal = IsSkillManipulateEternal(json.ini);
        // A record of type None carries no value at all, so readers of Value must allow for null.
        mValue = mType == ProtectTypes.None ? null : new SkillRankUpValue { ini = json.ini, max = json.max };
        mIsElems = ElementSet.Of(json.is_elems).Bits;
        return true;
    }

    public static void Deserialize(
        ref ParamDictionary<string, SkillManipulateParam>? ref_params, JSON_SkillManipulateParam[]? json)
    {
        ref_params ??= new();
        // An existing table is emptied and refilled in place, so holders of it see the new rows;
        // null JSON leaves it empty.
        ref_params.Clear();
        foreach (var source in json ?? [])
        {
            var param = new SkillManipulateParam();
            if (param.Deserialize(source)) ref_params.AddSafe(param.mIname, param);
        }
    }

    public static SkillManipulateParam? GetSkillManipulateParam(string? iname) =>
        !string.IsNullOrEmpty(iname) && MasterParam.Current?.mSkillManipulateParam is { } table && table.TryGetValue(iname, out var param) ? param : null;

    /// <summary>
    /// A record for TotalDamage answers true for whatever damage type is asked.
    /// </summary>
    public static bool IsSkillManipulateType(string? iname, DamageTypes type) =>
        GetSkillManipulateParam(iname) is { } param && (param.mDamageType == type || param.mDamageType == DamageTypes.TotalDamage);

    public static bool IsSkillManipulateElem(string? iname, EElement element) =>
        GetSkillManipulateParam(iname)?.IsElemFlag(element) == true;

    /// <summary>
    /// For type Turn, 99 gives true and 98 gives false; for another type even 99 is an ordinary
    /// amount.
    /// </summary>
    public bool IsSkillManipulateEternal(int value) => mType == ProtectTypes.Turn && value >= ETERNAL_TURN;

    public void SetElemFlag(EElement element, bool flag) => mIsElems = new ElementSet(mIsElems).With(element, flag).Bits;

    public bool IsElemFlag(EElement element) => new ElementSet(mIsElems).Has(element);
}
