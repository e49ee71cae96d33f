namespace VIDA;

// What the scene takes from the battle's asset set, and the copies that all states share.
public partial class SceneBattle
{
    private const int GemsAtOnce = 12;

    internal GameObject? mRenkeiAuraEffect;
    internal GameObject? mRenkeiAssistEffect;
    internal GameObject? mRenkeiChargeEffect;
    internal GameObject? mRenkeiHitEffect;
    internal GameObject? mChargeGrnTargetUnitEffect;
    internal GameObject? mChargeRedTargetUnitEffect;
    internal GameObject? mKnockBackEffect;
    internal GameObject? mJumpFallEffect;
    internal GameObject? mInspirationEffect;
    internal GameObject? mProtectTargetEffect;
    internal GameObject? mProtectSelfEffect;
    internal GameObject? mCondBombEffect;
    internal GameObject? mCondSlipEffect;
    internal GameObject? mManipulateReflectionEffect;
    internal GameObject? mManipulateAbsorptionEffect;
    internal GameObject? mManipulateBreakEffect;
    internal GameObject? mManipulateDamageEffect;
    internal GameObject? mManipulatePierceBreakAll;
    internal GameObject? mManipulatePierceBreakRef;
    internal GameObject? mManipulatePierceBreakAbs;
    internal GameObject? mManipulatePierceBreakDir;
    internal GameObject? mTrickMarker;
    internal GameObject? mSummonUnitEffect;
    internal GameObject? mUnitChangeEffect;
    internal GameObject? mWithdrawUnitEffect;
    internal GameObject? mJumpSpotEffectTemplate;
    internal GameObject? mAutoHealEffectTemplate;
    internal GameObject? mDrainHpEffectTemplate;
    internal GameObject? mDrainMpEffectTemplate;
    internal GameObject? mGemDrainHitEffect;
    internal DropItemEffect? mTreasureDropTemplate;
    internal DropGoldEffect? mTreasureGoldTemplate;
    internal TreasureBox? mTreasureBoxTemplate;
    internal GameObject? mMapAddGemEffectTemplate;
    internal GameObject? DirectionArrowTemplate;
    internal GameObject? mContinueWindowRes;

    /// <summary>Marks of traps by their ids.</summary>
    internal readonly Dictionary<string, GameObject?> mTrickMarkerDics = [];

    internal SkillNamePlate? mSkillNamePlate;
    internal SkillNamePlate? mInspirationTelopPlate;
    internal GameObject? mBlockedGridMarker;

    // Gems that fly from whoever is hit, made once, since many fly at a time.
    internal readonly GemParticle?[] mGemDrainEffect_Front = new GemParticle?[GemsAtOnce];
    internal readonly GemParticle?[] mGemDrainEffect_Side = new GemParticle?[GemsAtOnce];
    internal readonly GemParticle?[] mGemDrainEffect_Back = new GemParticle?[GemsAtOnce];

    public GameObject? KnockBackEffect => mKnockBackEffect.OrNull();
    public GameObject? JumpFallEffect => mJumpFallEffect.OrNull();
}
