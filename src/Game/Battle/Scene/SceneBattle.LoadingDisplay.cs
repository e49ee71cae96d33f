/*
 * Brings in the display of a battle and everything the other parts of the scene later copy from.
 * LoadUIAsync loads one asset bundle object, hands its references to TakeTemplates, makes the
 * copies needed from the start, and spreads the heavy ones over several frames. LoadUIGvGAsync
 * does the same for a display alone. Both wait through Follow, which keeps the progress figure
 * moving, and both end with GotoQuestStart, so the quest begins only after the fields here are
 * filled.
 */
using System.Collections;

namespace VIDA;

// The display and the templates of a battle.
public partial class SceneBattle
{
    /// <summary>
    /// Written by Follow alone in this class part: the progress of the running request, then 1 once
    /// the wait is over.
    /// </summary>
    internal float mLoadProgress_UI;

    public IEnumerator LoadUIAsync()
    {
        // Leftovers are dropped before the large load, so that old and new assets need not lie in
        // memory together.
        yield return AssetManager.UnloadUnusedAssets();
        yield return null;
        var request = AssetManager.LoadAsync<QuestAssets>("UI/QuestAssets");
        yield return Follow(request);
        // The asset is needed from here on: without it this routine fails, whereas LoadUIGvGAsync
        // goes on without a display.
        var assets = (QuestAssets)request!.asset!;
        TakeTemplates(assets);
        mSkillNamePlate = Copy(assets.SkillNamePlate).OrNull()?.Get<SkillNamePlate>();
        mInspirationTelopPlate = Copy(assets.InspirationTelopPlate).OrNull()?.Get<SkillNamePlate>();
        mBlockedGridMarker = Copy(assets.GridBlocked);
        // Its graphic stays off until PlaceBlockedMark turns it on, so that the mark doesn't flash
        // up before it has a place.
        if (mBlockedGridMarker) GameUtility.ToggleGraphic(mBlockedGridMarker!, false);
        FillPool(mGemDrainEffect_Front, assets.GemDrainEffect_Front);
        FillPool(mGemDrainEffect_Side, assets.GemDrainEffect_Side);
        FillPool(mGemDrainEffect_Back, assets.GemDrainEffect_Back);
        yield return BadStatusEffects.LoadEffects(assets);
        Sweep.Young();
        yield return null; // what follows is large enough for frames of its own: one to copy it, another to wake it
        // A copy made under an inactive parent doesn't wake. It wakes only when it is taken out
        // from under it, one frame later, which splits the cost in two.
        var asleep = new GameObject("Asleep");
        asleep.SetActive(false);
        var display = assets.UI ? Objects.Copy(assets.UI!, asleep.Transform) : null;
        yield return null;
        display.OrNull()?.Transform.SetParent(null, keepWorld: false);
        // Only after the display has left it: destroying the parent earlier would take the display
        // along.
        Objects.Destroy(asleep);
        mBattleUI = display.OrNull()?.Get<FlowNode_BattleUI>();
        yield return null;
        if (assets.BattleScene)
        {
            // Both fields name the same copy, which stays inactive until something calls for it.
            mBattleSceneRoot = mDefaultBattleScene = Objects.Copy(assets.BattleScene!);
            mBattleSceneRoot.GameObject.SetActive(false);
        }
        yield return null;
        // Must come before the next line, which takes mTouchController as present when it hangs
        // the blocked mark under it.
        InitTouchArea();
        if (mBlockedGridMarker) GameUtility.Reparent(mBlockedGridMarker!.Transform, mTouchController!.Transform);
        mSkillTargetWindow = assets.SkillTargetWindowTemplate.OrNull() is { } window ? Objects.Copy(window) : null;
        // Kept as a template and not copied, unlike the target window above.
        mContinueWindowRes = assets.ContinueWindow;
        yield return LoadMultiPlayUI();
        GotoQuestStart();
    }

    /// <summary>A battle between guilds only shows its result.</summary>
    public IEnumerator LoadUIGvGAsync()
    {
        yield return AssetManager.UnloadUnusedAssets();
        yield return null;
        var request = AssetManager.LoadAsync<QuestAssets>("UI/QuestGvGAssets");
        yield return Follow(request);
        // A missing request, asset or display passes through as null, so mBattleUI may be null
        // here and the quest still starts.
        mBattleUI = Copy((request?.asset as QuestAssets)?.UI).OrNull()?.Get<FlowNode_BattleUI>();
        GotoQuestStart();
    }

    /// <summary>
    /// Waits for a request and reports its progress once a frame. A null request counts as
    /// finished: the loop is skipped and the progress goes straight to 1.
    /// </summary>
    private IEnumerator Follow(LoadRequest? request)
    {
        while (request is { isDone: false })
        {
            mLoadProgress_UI = request.progress;
            UpdateLoadProgress();
            yield return null;
        }
        // The loop ends without reporting the last step, so the full value is set by hand.
        mLoadProgress_UI = 1;
        UpdateLoadProgress();
    }

    /// <summary>
    /// Stores references only; nothing is copied here. Whoever shows an effect, popup or gauge
    /// copies it from these fields, so they must not be altered or destroyed as if they were
    /// instances.
    /// </summary>
    private void TakeTemplates(QuestAssets assets)
    {
        mRenkeiAuraEffect = assets.RenkeiAura;
        mRenkeiAssistEffect = assets.RenkeiAssist;
        mRenkeiChargeEffect = assets.RenkeiCharge;
        mRenkeiHitEffect = assets.RenkeiHit;
        mChargeGrnTargetUnitEffect = assets.ChargeGrnTargetUnit;
        mChargeRedTargetUnitEffect = assets.ChargeRedTargetUnit;
        mKnockBackEffect = assets.KnockBackEffect;
        mJumpFallEffect = assets.JumpFallEffect;
        mInspirationEffect = assets.InspirationEffect;
        mProtectTargetEffect = assets.ProtectTargetEffect;
        mProtectSelfEffect = assets.ProtectSelfEffect;
        mCondBombEffect = assets.CondBombEffect;
        mCondSlipEffect = assets.CondSlipEffect;
        mManipulateReflectionEffect = assets.ManipulateReflectionEffect;
        mManipulateAbsorptionEffect = assets.ManipulateAbsorptionEffect;
        mManipulateBreakEffect = assets.ManipulateBreakEffect;
        mManipulateDamageEffect = assets.ManipulateDamageEffect;
        mManipulatePierceBreakAll = assets.ManipulatePierceBreakAll;
        mManipulatePierceBreakRef = assets.ManipulatePierceBreakRef;
        mManipulatePierceBreakAbs = assets.ManipulatePierceBreakAbs;
        mManipulatePierceBreakDir = assets.ManipulatePierceBreakDir;
        mTrickMarker = assets.TrickMarker;
        mDamageTemplate = assets.DamagePopup;
        mDamageDsgTemplate = assets.DamageDsgPopup;
        mHpHealTemplate = assets.HealPopup;
        mMpHealTemplate = assets.MpHealPopup;
        mGuardPopup = assets.GuardPopup;
        mAbsorbPopup = assets.AbsorbPopup;
        mCriticalPopup = assets.CriticalPopup;
        mBackstabPopup = assets.BackstabPopup;
        mMissPopup = assets.MissPopup;
        mPerfectAvoidPopup = assets.PerfectAvoidPopup;
        mWeakPopup = assets.WeakPopup;
        mResistPopup = assets.ResistPopup;
        mGutsPopup = assets.GutsPopup;
        mChiefMark = assets.ChiefMark;
        mNotePopup = assets.NotePopup;
        mParamChangeEffectTemplate = assets.ParamChangeEffect;
        mConditionChangeEffectTemplate = assets.ConditionChangeEffect;
        mSummonUnitEffect = assets.SummonEffect;
        mUnitChangeEffect = assets.UnitChangeEffect;
        mWithdrawUnitEffect = assets.WithdrawUnitEffect;
        mJumpSpotEffectTemplate = assets.JumpSpotEffect;
        mAutoHealEffectTemplate = assets.AutoHealEffect;
        mDrainHpEffectTemplate = assets.DrainHpEffectTemplate;
        mDrainMpEffectTemplate = assets.DrainMpEffectTemplate;
        mGemDrainHitEffect = assets.GemDrainHitEffect;
        mTreasureDropTemplate = assets.DropItemEffect;
        mTreasureGoldTemplate = assets.DropGoldEffect;
        mTreasureBoxTemplate = assets.TreasureBox;
        mMapAddGemEffectTemplate = assets.GemEffect;
        UnitCursor = assets.UnitCursor;
        // Goes through a property into the Target slot of mUnitMarkerTemplates, from which
        // ShowUnitMarker makes its copies.
        TargetMarkerTemplate = assets.TargetMarker;
        DirectionArrowTemplate = assets.DirectionArrow;
        GaugeOverlayTemplate = assets.PlayerHPGauge;
        // May be missing: GetGaugeTemplateFor then falls back to the gauge taken from
        // PlayerHPGauge.
        EnemyGaugeOverlayTemplate = assets.EnemyHPGauge;
        EnemyBossGaugeOverlayTemplate = assets.EnemyBossHPGauge;
        // Ids and objects are paired by index, so they are taken only when both arrays are equally
        // long. With 3 ids and 2 objects the dictionary stays empty. If an id occurs twice, the
        // later object wins.
        mTrickMarkerDics.Clear();
        if (assets.TrickMarkerIds.Length == assets.TrickMarkerGos.Length)
            for (int i = 0; i < assets.TrickMarkerIds.Length; i++) mTrickMarkerDics[assets.TrickMarkerIds[i]] = assets.TrickMarkerGos[i];
    }

    /// <summary>
    /// Fills each slot with an inactive copy kept under the scene. Without a template the loop ends
    /// at once and the pool stays as it was, so users of a pool must expect null entries.
    /// </summary>
    private void FillPool(GemParticle?[] pool, GemParticle? template)
    {
        for (int i = 0; i < pool.Length && template; i++)
        {
            var gem = pool[i] = Objects.Copy(template!);
            gem.GameObject.SetActive(false);
            GameUtility.Reparent(gem.Transform, Transform);
        }
    }

    /// <summary>
    /// Null in, null out, which lets callers chain on the result when an asset lacks a template.
    /// </summary>
    private static GameObject? Copy(GameObject? template) => template ? Objects.Copy(template!) : null;
}
