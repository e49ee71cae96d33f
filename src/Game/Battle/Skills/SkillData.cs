/*
 * Holds one skill together with the numbers and effects that its record yields at a given rank.
 * Setup finds the record by name, settles the rank cap and then the rank, builds the buff and
 * condition effects, and ends with UpdateParam, which computes the rank-dependent values that the
 * properties hand out. An empty name leads to Reset instead, after which IsValid is false.
 * CreateDeriveSkill uses the same Setup to make a second instance that stands in for this one and
 * remembers which skill it replaced.
 */
namespace VIDA;

/// <summary>A skill as a unit, an ability, an item, a card or a trap holds it: at a rank, with the values of that rank.</summary>
public partial class SkillData
{
    public const int ANTI_SHIELD_RATE_MAX = 100;

    private SkillParam mSkillParam;
    private int mRank = 1;
    /// <summary>
    /// Setup keeps this at 1 or more and holds mRank at or below it.
    /// </summary>
    private int mRankCap = 1;
    /// <summary>
    /// This and the numeric fields after it are results of UpdateParam for the current rank, so a
    /// change to mRank or mRankCap does not show in them until it runs again.
    /// </summary>
    private int mCastSpeed;
    private int mEffectRate;
    private int mEffectValue;
    private int mEffectRange;
    private int mControlDamageRate;
    private int mControlDamageValue;
    private int mControlChargeTimeRate;
    private int mControlChargeTimeValue;
    private int mShieldTurn;
    private int mShieldValue;
    private int mProtectValue;
    private int mManipulateValue;

    /// <summary>
    /// Setup builds the four effects from names in the record, and UpdateParam treats each of them
    /// as optional.
    /// </summary>
    public BuffEffect? mTargetBuffEffect;
    public CondEffect? mTargetCondEffect;
    public BuffEffect? mSelfBuffEffect;
    public CondEffect? mSelfCondEffect;

    /// <summary>The skill in whose place this one stands, if it is a derived skill.</summary>
    public string? m_BaseSkillIname;

    private AbilityData? m_OwnerAbility;
    private SkillDeriveParam? m_SkillDeriveParam;
    private ConceptCardData? m_ConceptCardData;
    private bool m_IsDecreaseEffectOnSubSlot;
    private SkillLockCondition? mUseCondition;

    /// <summary>None on an empty instance.</summary>
    public SkillParam SkillParam => mSkillParam;

    public int Rank => mRank;
    public string? SkillID => mSkillParam?.iname;
    /// <summary>
    /// Reads the record without a null check, so it needs an instance for which IsValid is true;
    /// SkillID gives null on an empty one.
    /// </summary>
    public string Name => mSkillParam.name;
    public int CastSpeed => mCastSpeed;
    public int EffectRate => mEffectRate;
    public int EffectValue => mEffectValue;
    public int EffectRange => mEffectRange;
    public int ElementValue => 0;
    public int ControlDamageRate => mControlDamageRate;
    public int ControlDamageValue => mControlDamageValue;
    public int ControlChargeTimeRate => mControlChargeTimeRate;
    public int ControlChargeTimeValue => mControlChargeTimeValue;
    public int ShieldTurn => mShieldTurn;
    public int ShieldValue => mShieldValue;
    public int ProtectValue => mProtectValue;
    public int SkillManipulateValue => mManipulateValue;
    public int KnockBackRate => mSkillParam.KnockBackRate;
    public int KnockBackVal => mSkillParam.KnockBackVal;

    /// <summary>How often the AI uses the skill, in percent.</summary>
    public int UseRate { get; set; }

    /// <summary>When the AI may use the skill. Setting it copies; setting nothing changes nothing.</summary>
    public SkillLockCondition? UseCondition
    {
        get => mUseCondition;
        set
        {
            // The first non-null value creates an object owned by this instance and later ones are
            // copied into that same object, so a reference taken earlier from the getter sees the
            // new contents.
            if (value != null) value.CopyTo(mUseCondition ??= new SkillLockCondition());
        }
    }

    public bool CheckCount { get; set; }
    public bool IsCollabo { get; set; }
    public string? ReplaceSkillId { get; set; }
    public AbilityData? OwnerAbiliy => m_OwnerAbility;
    public SkillDeriveParam? DeriveParam => m_SkillDeriveParam;
    public ConceptCardData? ConceptCard => m_ConceptCardData;
    public bool IsDecreaseEffectOnSubSlot => m_IsDecreaseEffectOnSubSlot;
    /// <summary>
    /// Rests on m_BaseSkillIname alone, which CreateDeriveSkill fills in.
    /// </summary>
    public bool IsDerivedSkill => !string.IsNullOrEmpty(m_BaseSkillIname);
    public bool IsCreatedByConceptCard => m_ConceptCardData != null;
    /// <summary>
    /// Gives the card's current rate whether or not a decrease applies; IsNeedDecreaseEffect
    /// answers that.
    /// </summary>
    public int DecreaseEffectRate => m_ConceptCardData?.CurrentDecreaseEffectRate ?? 0;

    public void Setup(
        string? iname, int rank, int rankcap = 1, MasterParam? master = null, ConceptCardEffectDecreaseInfo? decreaseInfo = null)
    {
        // An empty name is a valid request for an empty skill, and it returns before the master
        // data is touched.
        if (string.IsNullOrEmpty(iname))
        {
            Reset();
            return;
        }
        master ??= GameManager.Instance.MasterParam;
        // The record is used straight away below, so the name must be one that the master data can
        // resolve.
        mSkillParam = master.GetSkillParam(iname);
        m_ConceptCardData = decreaseInfo?.m_ConceptCardData;
        m_IsDecreaseEffectOnSubSlot = decreaseInfo?.m_IsDecreaseEffect == true;
        // A non-zero lvcap in the record wins over the caller's cap, and the cap has to be settled
        // before the rank is cut to it. With lvcap 5, rankcap 10 and rank 7, both cap and rank
        // become 5; with lvcap 0 they become 10 and 7.
        mRankCap = Math.Max(mSkillParam.lvcap != 0 ? mSkillParam.lvcap : rankcap, 1);
        mRank = Math.Min(rank, mRankCap);
        mTargetBuffEffect = BuffEffect.CreateBuffEffect(master.GetBuffEffectParam(mSkillParam.target_buff_iname), mRank, mRankCap);
        mSelfBuffEffect = BuffEffect.CreateBuffEffect(master.GetBuffEffectParam(mSkillParam.self_buff_iname), mRank, mRankCap);
        mTargetCondEffect = CondEffect.CreateCondEffect(master.GetCondEffectParam(mSkillParam.target_cond_iname), mRank, mRankCap);
        mSelfCondEffect = CondEffect.CreateCondEffect(master.GetCondEffectParam(mSkillParam.self_cond_iname), mRank, mRankCap);
        // Comes last because it reads the record, rank and cap set above and also updates the four
        // effects just created.
        UpdateParam();
    }

    public void UpdateParam()
    {
        // An empty instance has no record to compute from, so its values are left as they are.
        if (mSkillParam == null) return;
        mCastSpeed = Short(mSkillParam.cast_speed);
        mEffectRate = Short(mSkillParam.effect_rate);
        mEffectValue = Int(mSkillParam.effect_value);
        mEffectRange = Short(mSkillParam.effect_range);
        mControlDamageRate = Short(mSkillParam.control_damage_rate);
        mControlDamageValue = Short(mSkillParam.control_damage_value);
        mControlChargeTimeRate = Short(mSkillParam.control_ct_rate);
        mControlChargeTimeValue = Short(mSkillParam.control_ct_value);
        mShieldTurn = Short(mSkillParam.shield_turn);
        mShieldValue = Int(mSkillParam.shield_value);
        if (ProtectSkill is { } protect) mProtectValue = Int(protect.Value);
        if (GetSkillManipulate() is { } manipulate) mManipulateValue = Int(manipulate.Value);
        mTargetBuffEffect?.UpdateCurrentValues(mRank, mRankCap);
        mTargetCondEffect?.UpdateCurrentValues(mRank, mRankCap);
        mSelfBuffEffect?.UpdateCurrentValues(mRank, mRankCap);
        mSelfCondEffect?.UpdateCurrentValues(mRank, mRankCap);

        // Both helpers read the rank and cap from the fields at the time of the call and return
        // int, whichever width the record's values have.
        int Int(SkillRankUpValue? value) => SkillParam.CalcCurrentRankValue(mRank, mRankCap, value);
        int Short(SkillRankUpValueShort? value) => SkillParam.CalcCurrentRankValueShort(mRank, mRankCap, value);
    }

    /// <summary>Empties the instance; the rank cap stays.</summary>
    public void Reset()
    {
        // The missing record is what marks an instance as empty for IsValid and UpdateParam.
        mSkillParam = null!;
        mRank = 1;
    }

    public bool IsValid() => mSkillParam != null;

    public int GetRankCap() => mRankCap;

    public void SetOwnerAbility(AbilityData owner) => m_OwnerAbility = owner;

    public SkillData CreateDeriveSkill(SkillDeriveParam skillDeriveParam)
    {
        var derived = new SkillData();
        // The derived skill gets this skill's effective rank and cap, but a non-zero lvcap in its
        // own record can still lower or raise that cap.
        derived.Setup(skillDeriveParam.DeriveSkillIname, mRank, mRankCap);
        derived.m_OwnerAbility = m_OwnerAbility;
        // Names the skill this instance currently holds, so deriving from a derived skill records
        // the intermediate one, not the first in the chain.
        derived.m_BaseSkillIname = SkillID;
        derived.m_SkillDeriveParam = skillDeriveParam;
        return derived;
    }
}
