namespace VIDA;

// How one sees what ails a unit, what shields it and what has become of a thing that breaks.
public partial class TacticsUnitController
{
    private BadStatusEffects.Desc? mBadStatus;
    private GameObject? mBadStatusEffect;
    private string mLoadedBadStatusAnimation = "";
    private GameObject? mCurseEffect;
    private EUnitCondition mBadStatusLocks;
    private bool mIsDispOffBadStatus;

    /// <summary>The figure keeps showing what ails the unit, whatever heals.</summary>
    [NonSerialized] public bool mIsProhibitedUpdateBadStatus;
    [NonSerialized] public bool IsCursed;

    /// <summary>What was last shown of each shield.</summary>
    [NonSerialized] public List<ShieldState> ShieldStates = [];

    public EUnitCondition BadStatusLocks => mBadStatusLocks;

    // The clip of the condition is there and belongs to it.
    private bool ShowsBadStatus => mBadStatus is { AnimationName.Length: > 0 } status &&
        status.AnimationName == mLoadedBadStatusAnimation && FindAnimation(ID_BADSTATUS) is not null;

    /// <summary>Holds a condition back until the moment that causes it is shown.</summary>
    public void LockUpdateBadStatus(EUnitCondition condition, bool is_force = false)
    {
        if (is_force || mUnit is null || !mUnit.IsUnitCondition(condition)) mBadStatusLocks |= condition;
    }

    public void UnlockUpdateBadStatus(EUnitCondition condition) => mBadStatusLocks &= ~condition;

    public void ClearBadStatusLocks() => mBadStatusLocks = 0;

    public void EnableProhibitedUpdateBadStatus(bool is_prohibited) => mIsProhibitedUpdateBadStatus = is_prohibited;

    /// <summary>Shows no condition at all, as in close-ups.</summary>
    public void EnableDispOffBadStatus(bool is_disp_off)
    {
        mIsDispOffBadStatus = is_disp_off;
        if (is_disp_off) mLoadedBadStatusAnimation = "";
        UpdateBadStatus();
    }

    public void UpdateBadStatus()
    {
        if (BadStatusEffects.Effects is not { } effects || mUnit is null || mIsProhibitedUpdateBadStatus) return;
        BadStatusEffects.Desc? shown = null;
        bool cursed = false;
        foreach (var effect in mIsDispOffBadStatus ? [] : effects)
        {
            if ((mBadStatusLocks & effect.Key) != 0 || !mUnit.IsUnitCondition(effect.Key)) continue;
            cursed |= mUnit.IsCurseUnitCondition(effect.Key);
            bool idle = effect.Key == EUnitCondition.AutoHeal && mUnit.IsUnitCondition(EUnitCondition.DisableHeal);
            if (!idle) shown ??= effect;
        }
        bool sentenced = !mIsDispOffBadStatus && mUnit.IsUnitCondition(EUnitCondition.DeathSentence);
        if (sentenced) DeathSentenceCountDown(false, 0);
        else mDeathSentenceIcon.OrNull()?.Close();
        mHPGauge.OrNull()?.UpdateCondIcon(mBadStatusLocks);
        ShowCurse(cursed);
        if (shown == mBadStatus) return;

        EndEffect(ref mBadStatusEffect);
        mBadStatus = shown;
        if (shown is null)
        {
            SetMonochrome(false);
            return;
        }
        var (template, bone) = mUnit.IsNormalSize ? (shown.Effect, shown.AttachTarget) : (shown.EffectBigUnit, shown.AttachTargetBigUnit);
        if (template) attachBadStatusEffect(mBadStatusEffect = Objects.Copy(template!), bone, false);
        if (shown.AnimationName.Length > 0 && mLoadedBadStatusAnimation.Length == 0)
        {
            if (FindAnimation(ID_BADSTATUS) is not null) ForgetBadStatusAnimation();
            LoadBadStatusAnimation(shown.AnimationName);
        }
        if (sentenced) mDeathSentenceIcon.OrNull()?.Open();
        SetMonochrome(shown.Key == EUnitCondition.Stone);
    }

    public void DeathSentenceCountDown(bool isShow, float LifeTime)
    {
        if (isShow) ShowHPGauge(true);
        if (mDeathSentenceIcon.OrNull() is not { } icon) return;
        icon.Open();
        icon.Countdown(Math.Max(mUnit?.DeathCount ?? 0, 0), LifeTime);
    }

    public bool IsDeathSentenceCountDownPlaying() => mDeathSentenceIcon.OrNull()?.IsDeathSentenceCountDownPlaying ?? false;

    public void attachBadStatusEffect(GameObject? go_effect, string? attach_target, bool is_use_cs)
    {
        if (!go_effect) return;
        var from = is_use_cs && mCharacterSettings ? mCharacterSettings!.Transform : Transform;
        var bone = string.IsNullOrEmpty(attach_target) ? null : GameUtility.findChildRecursively(from, attach_target);
        GameUtility.Reparent(go_effect!.Transform, bone ?? GetCharacterRoot());
        if (!IsVisible) SetVisible(false);
    }

    /// <summary>A thing that breaks looks as broken as it is.</summary>
    public void ReflectDispModel()
    {
        if (!IsBreakObj || !SetActivateUnitObject(mUnit!.GetMapBreakNowStage(mUnit.CurrentStatus.param.hp))) return;
        if (mBadStatusEffect) attachBadStatusEffect(mBadStatusEffect, mBadStatus?.AttachTarget, true);
    }

    public void UpdateShields(bool is_update_turn, bool is_check_dirty = true)
    {
        if (mUnit is null) return;
        foreach (var state in is_check_dirty ? ShieldStates : [])
        {
            if (state.Target.is_ignore_efficacy) state.ClearDirty();
            else state.Dirty |= state.Target.hp != state.LastHP || state.Target.is_efficacy;
        }
        foreach (var shield in mUnit.Shields)
        {
            if (ShieldStates.Exists(state => state.Target == shield)) continue;
            var state = new ShieldState { Target = shield };
            state.ClearDirty();
            ShieldStates.Add(state);
        }
    }

    public void RemoveObsoleteShieldStates() => ShieldStates.RemoveAll(state => mUnit?.Shields.Contains(state.Target) != true);

    private void LoadBadStatusAnimation(string name)
    {
        bool ofJob = name switch
        {
            ANIM_GENKIDAMA => CharacterData is { IsJobFreeze: true },
            ANIM_GROGGY => CharacterData is { IsJobGroggy: true },
            _ => false,
        };
        LoadUnitAnimationAsync(ID_BADSTATUS, name, ofJob);
        mLoadedBadStatusAnimation = name;
    }

    private void ForgetBadStatusAnimation()
    {
        UnloadAnimation(ID_BADSTATUS);
        StopAnimation(ID_BADSTATUS);
        mLoadedBadStatusAnimation = "";
        PlayAnimation(ID_IDLE, true, 0.25f);
    }

    private void ShowCurse(bool cursed)
    {
        if (cursed != IsCursed && BadStatusEffects.CurseEffect.OrNull() is { } template)
        {
            if (!cursed) EndEffect(ref mCurseEffect);
            else
                attachBadStatusEffect(mCurseEffect = Objects.Copy(template), mUnit!.IsNormalSize
                    ? BadStatusEffects.CurseEffectAttachTarget : BadStatusEffects.CurseEffectAttachTargetBigUnit, false);
        }
        IsCursed = cursed;
    }

    /// <summary>Lets an effect die out, and forgets it.</summary>
    private static void EndEffect(ref GameObject? effect)
    {
        if (effect)
        {
            GameUtility.StopEmitters(effect!);
            effect!.RequireComponent<OneShotParticle>();
        }
        effect = null;
    }

    public sealed class ShieldState
    {
        public Unit.UnitShield Target;
        public int LastHP;
        public int LastTurn;

        /// <summary>Has changed since it was shown.</summary>
        public bool Dirty;

        public void ClearDirty()
        {
            (LastHP, LastTurn, Dirty) = (Target.hp, Target.turn, false);
            Target.is_efficacy = Target.is_ignore_efficacy = false;
        }
    }
}
