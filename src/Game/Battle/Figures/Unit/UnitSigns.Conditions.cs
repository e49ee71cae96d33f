using ShieldState = VIDA.TacticsUnitController.ShieldState;

namespace VIDA;

// How one sees what ails a unit and what shields it. The scene can hold a condition back until it plays what caused it.
public sealed partial class UnitSigns
{
    private BadStatusEffects.Desc? mBadStatus;
    private GameObject? mBadStatusEffect;
    private GameObject? mCurseEffect;
    private EUnitCondition mBadStatusLocks;
    private bool mIsProhibitedUpdateBadStatus;
    private bool mIsDispOffBadStatus;

    /// <summary>The gravest of what ails the unit, as far as it is shown.</summary>
    public BadStatusEffects.Desc? BadStatus => mBadStatus;
    public bool IsCursed { get; private set; }

    /// <summary>What was last shown of each shield.</summary>
    public List<ShieldState> ShieldStates { get; } = [];

    /// <summary>Holds a condition back until the moment that causes it is shown.</summary>
    public void LockUpdateBadStatus(EUnitCondition condition, bool is_force)
    {
        if (is_force || Unit is null || !Unit.IsUnitCondition(condition)) mBadStatusLocks |= condition;
    }

    public void UnlockUpdateBadStatus(EUnitCondition condition) => mBadStatusLocks &= ~condition;

    public void ClearBadStatusLocks() => mBadStatusLocks = 0;

    /// <summary>The signs stay as they are, whatever heals.</summary>
    public void EnableProhibitedUpdateBadStatus(bool is_prohibited) => mIsProhibitedUpdateBadStatus = is_prohibited;

    /// <summary>Shows no condition at all from the next update on, as in close-ups.</summary>
    public void EnableDispOffBadStatus(bool is_disp_off) => mIsDispOffBadStatus = is_disp_off;

    /// <summary>Looks at the unit anew, and tells whether something else ails it now.</summary>
    public bool UpdateBadStatus()
    {
        if (BadStatusEffects.Effects is not { } effects || Unit is null || mIsProhibitedUpdateBadStatus) return false;
        BadStatusEffects.Desc? shown = null;
        bool cursed = false;
        foreach (var effect in mIsDispOffBadStatus ? [] : effects)
        {
            if ((mBadStatusLocks & effect.Key) != 0 || !Unit.IsUnitCondition(effect.Key)) continue;
            cursed |= Unit.IsCurseUnitCondition(effect.Key);
            bool idle = effect.Key == EUnitCondition.AutoHeal && Unit.IsUnitCondition(EUnitCondition.DisableHeal);
            if (!idle) shown ??= effect;
        }
        if (!mIsDispOffBadStatus && Unit.IsUnitCondition(EUnitCondition.DeathSentence)) DeathSentenceCountDown(false, 0);
        else DeathSentenceIcon?.Close();
        mHPGauge.OrNull()?.UpdateCondIcon(mBadStatusLocks);
        ShowCurse(cursed);
        if (shown == mBadStatus) return false;

        mBadStatus = shown;
        GameUtility.EndEffect(ref mBadStatusEffect);
        if (shown is null) return true;
        var (template, bone) = Unit.IsNormalSize ? (shown.Effect, shown.AttachTarget) : (shown.EffectBigUnit, shown.AttachTargetBigUnit);
        if (template) figure.attachBadStatusEffect(mBadStatusEffect = Objects.Copy(template!), bone, false);
        return true;
    }

    /// <summary>Takes the effect along when the figure has changed its model.</summary>
    public void ReattachBadStatus() => figure.attachBadStatusEffect(mBadStatusEffect, mBadStatus?.AttachTarget, true);

    public void DeathSentenceCountDown(bool isShow, float LifeTime)
    {
        if (isShow) ShowHPGauge(true);
        if (DeathSentenceIcon is not { } icon) return;
        icon.Open();
        icon.Countdown(Math.Max(Unit?.DeathCount ?? 0, 0), LifeTime);
    }

    public void UpdateShields(bool is_check_dirty)
    {
        if (Unit is null) return;
        foreach (var state in is_check_dirty ? ShieldStates : [])
        {
            if (state.Target.is_ignore_efficacy) state.ClearDirty();
            else state.Dirty |= state.Target.hp != state.LastHP || state.Target.is_efficacy;
        }
        foreach (var shield in Unit.Shields)
        {
            if (ShieldStates.Exists(state => state.Target == shield)) continue;
            var state = new ShieldState { Target = shield };
            state.ClearDirty();
            ShieldStates.Add(state);
        }
    }

    public void RemoveObsoleteShieldStates() => ShieldStates.RemoveAll(state => Unit?.Shields.Contains(state.Target) != true);

    private void ShowCurse(bool cursed)
    {
        if (cursed != IsCursed && BadStatusEffects.CurseEffect.OrNull() is { } template)
        {
            if (!cursed) GameUtility.EndEffect(ref mCurseEffect);
            else
                figure.attachBadStatusEffect(mCurseEffect = Objects.Copy(template), Unit!.IsNormalSize
                    ? BadStatusEffects.CurseEffectAttachTarget : BadStatusEffects.CurseEffectAttachTargetBigUnit, false);
        }
        IsCursed = cursed;
    }
}
