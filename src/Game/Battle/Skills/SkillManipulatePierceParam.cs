/*
 * Describes which manipulated damage a skill can get past, by kind of manipulation, damage type
 * and element. Rows are loaded into a table keyed by name and fetched with
 * GetSkillManipulatePierceParam. The matching methods say only whether the record applies; whether
 * it then pierces or breaks is read separately from IsPierce and IsBreak.
 */
namespace VIDA;

/// <summary>Which turned-back or absorbed damage a skill passes or breaks.</summary>
public partial class SkillManipulatePierceParam
{
    public string mIname;
    public ManipulateTypes mManipulate;
    public DamageTypes mDamageType;
    public bool mIsPierce;
    public bool mIsBreak;
    public int mIsElems;
    public string mEffect;

    public string Iname => mIname;
    public ManipulateTypes Manipulate => mManipulate;
    public DamageTypes DamageType => mDamageType;
    public bool IsPierce => mIsPierce;
    public bool IsBreak => mIsBreak;
    public string Effect => mEffect;

    public bool Deserialize(JSON_SkillManipulatePierceParam? json)
    {
        if (json == null) return false;
        mIname = json.iname;
        mManipulate = (ManipulateTypes)json.manipulate;
        mDamageType = (DamageTypes)json.dmg_type;
        mIsPierce = json.is_pierce != 0;
        mIsBreak = json.is_break != 0;
        mIsElems = ElementSet.Of(json.is_elems).Bits;
        mEffect = json.effect;
        return true;
    }

    public static void Deserialize(
        ref ParamDictionary<string, SkillManipulatePierceParam>? ref_params, JSON_SkillManipulatePierceParam[]? json)
    {
        ref_params ??= new();
        // Reloading clears the same table object before adding rows, so entries from an earlier
        // load do not linger.
        ref_params.Clear();
        foreach (var source in json ?? [])
        {
            var param = new SkillManipulatePierceParam();
            if (param.Deserialize(source)) ref_params.AddSafe(param.mIname, param);
        }
    }

    public static SkillManipulatePierceParam? GetSkillManipulatePierceParam(string? iname) =>
        !string.IsNullOrEmpty(iname) && MasterParam.Current?.mSkillManipulatePierceParam is { } table && table.TryGetValue(iname, out var param) ? param : null;

    /// <summary>
    /// A record of kind RefAbs or None matches whatever kind is asked, so None here does not mean
    /// "matches nothing".
    /// </summary>
    public bool IsManipulateType(ManipulateTypes type) =>
        mManipulate == type || mManipulate is ManipulateTypes.RefAbs or ManipulateTypes.None;

    /// <summary>
    /// Both the kind and the damage type must match, with TotalDamage standing for every damage
    /// type.
    /// </summary>
    public bool IsDamageType(ManipulateTypes type, DamageTypes damage_type) =>
        IsManipulateType(type) && (mDamageType == damage_type || mDamageType == DamageTypes.TotalDamage);

    /// <summary>
    /// Does not look at the damage type; a caller that needs all three conditions must also ask
    /// IsDamageType.
    /// </summary>
    public bool IsElem(ManipulateTypes type, EElement element) => IsManipulateType(type) && IsElemFlag(element);

    public void SetElemFlag(EElement element, bool flag) => mIsElems = new ElementSet(mIsElems).With(element, flag).Bits;

    public bool IsElemFlag(EElement element) => new ElementSet(mIsElems).Has(element);
}
