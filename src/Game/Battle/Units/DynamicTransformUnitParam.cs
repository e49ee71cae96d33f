/*
 * Holds one master data record of a transformation: the unit to turn into, how long it lasts, the
 * abilities exchanged and how the change is undone. The plain Deserialize copies the JSON fields
 * and packs its yes-or-no numbers into mFlags; the overload with a language builds on it and then
 * replaces the name. After that the record is read through its properties. IsUseSkill combines two
 * of the flags with the unit's weapons and cards to decide whether a skill stays usable.
 */
namespace VIDA;

/// <summary>The other unit that a skill turns a unit into, and what the form keeps of it.</summary>
public partial class DynamicTransformUnitParam
{
    internal string mIname;
    private string mName;
    private string mTrUnitId;
    private int mTurn;
    private string mUpperToAbId;
    private string mLowerToAbId;
    private string mReactToAbId;
    private string mCancelEffect;
    private int mCancelDisMs;
    private int mCancelAppMs;
    private Flags mFlags;

    /// <summary>
    /// Each member has a bit of its own, so one field holds all nine answers. A new answer needs
    /// the next free bit, a line in Deserialize that sets it and a property that reads it.
    /// </summary>
    [Flags]
    private enum Flags
    {
        IsNoWeaponAbility = 1 << 0,
        IsNoVisionAbility = 1 << 1,
        IsNoItems = 1 << 2,
        IsTransHpFull = 1 << 3,
        IsCancelHpFull = 1 << 4,
        IsInheritSkin = 1 << 5,
        IsCancelUnitBase = 1 << 6,
        IsCtNoChange = 1 << 7,
        IsMaintainMoved = 1 << 8,
    }

    public string Iname => mIname;
    public string Name => mName;
    public string TrUnitId => mTrUnitId;
    public int Turn => mTurn; // 0: does not run out
    public string UpperToAbId => mUpperToAbId;
    public string LowerToAbId => mLowerToAbId;
    public string ReactToAbId => mReactToAbId;
    public string CancelEffect => mCancelEffect;
    public int CancelDisMs => mCancelDisMs;
    public int CancelAppMs => mCancelAppMs;
    /// <summary>
    /// True when the bit is set: with mFlags at 5 (1 + 4) this and IsNoItems are true, while
    /// IsNoVisionAbility (2) is false.
    /// </summary>
    public bool IsNoWeaponAbility => mFlags.HasFlag(Flags.IsNoWeaponAbility);
    public bool IsNoVisionAbility => mFlags.HasFlag(Flags.IsNoVisionAbility);
    public bool IsNoItems => mFlags.HasFlag(Flags.IsNoItems);
    public bool IsTransHpFull => mFlags.HasFlag(Flags.IsTransHpFull);
    public bool IsCancelHpFull => mFlags.HasFlag(Flags.IsCancelHpFull);
    public bool IsInheritSkin => mFlags.HasFlag(Flags.IsInheritSkin);
    public bool IsCancelUnitBase => mFlags.HasFlag(Flags.IsCancelUnitBase);
    public bool IsCtNoChange => mFlags.HasFlag(Flags.IsCtNoChange);
    public bool IsMaintainMoved => mFlags.HasFlag(Flags.IsMaintainMoved);

    public bool Deserialize(string language, JSON_DynamicTransformUnitParam? json)
    {
        // Has to run first: it sets mIname, from which the text id is built, and it would put
        // json.name over the localized name if it ran later.
        if (!Deserialize(json)) return false;
        mName = MasterText.Get(language, typeof(DynamicTransformUnitParam).GenerateLocalizedID(mIname, "NAME"));
        return true;
    }

    public bool Deserialize(JSON_DynamicTransformUnitParam? json)
    {
        // A missing record reports false and leaves the fields as they were.
        if (json == null) return false;
        mIname = json.iname;
        mName = json.name;
        mTrUnitId = json.tr_unit_id;
        mTurn = json.turn;
        mUpperToAbId = json.upper_to_abid;
        mLowerToAbId = json.lower_to_abid;
        mReactToAbId = json.react_to_abid;
        mCancelEffect = json.ct_eff;
        mCancelDisMs = json.ct_dis_ms;
        mCancelAppMs = json.ct_app_ms;
        // Starts from no flags, because the lines below only add bits; without this, loading into
        // a used object would keep flags of the earlier record.
        mFlags = 0;
        // Whatever isn't 0 counts as yes.
        if (json.is_no_wa != 0) mFlags |= Flags.IsNoWeaponAbility;
        if (json.is_no_va != 0) mFlags |= Flags.IsNoVisionAbility;
        if (json.is_no_item != 0) mFlags |= Flags.IsNoItems;
        if (json.is_tr_hpf != 0) mFlags |= Flags.IsTransHpFull;
        if (json.is_cc_hpf != 0) mFlags |= Flags.IsCancelHpFull;
        if (json.is_inh_skin != 0) mFlags |= Flags.IsInheritSkin;
        if (json.is_cancel_unit_base != 0) mFlags |= Flags.IsCancelUnitBase;
        if (json.is_ct_nochg != 0) mFlags |= Flags.IsCtNoChange;
        if (json.is_move_nochg != 0) mFlags |= Flags.IsMaintainMoved;
        return true;
    }
}
