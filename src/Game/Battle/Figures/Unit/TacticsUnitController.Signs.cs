namespace VIDA;

// Doors to the signs of the unit, for everybody who has only the figure at hand.
public partial class TacticsUnitController
{
    private readonly UnitSigns mSigns;

    public enum HPGaugeModes
    {
        Normal = 0,
        Attack = 1,
        Target = 2,
        Change = 3,
    }

    /// <summary>From 0 to 100.</summary>
    public int HPPercentage => mUnit is null ? 0 : (int)Math.Clamp(mUnit.GetCurrentHP() * 100 / Math.Max(mUnit.GetMaximumHP(), 1), 0, 100);

    public long VisibleHPValue => mSigns.VisibleHPValue;
    public RectTransform? HPGaugeTransform => mSigns.HPGaugeTransform;
    public bool IsHPGaugeChanging => mSigns.IsHPGaugeChanging;
    public ChargeIcon? ChargeIcon => mSigns.ChargeIcon;
    public DeathSentenceIcon? DeathSentenceIcon => mSigns.DeathSentenceIcon;
    public bool HasCursor => mSigns.HasCursor;
    public bool IsCursed => mSigns.IsCursed;
    public List<ShieldState> ShieldStates => mSigns.ShieldStates;

    public void InitHPGauge(Canvas? canvas, UnitGauge? gaugeTemplate) => mSigns.InitHPGauge(canvas, gaugeTemplate);

    public void ResetHPGauge() => mSigns.ResetHPGauge();

    public void ShowHPGauge(bool visible) => mSigns.ShowHPGauge(visible);

    public void SetHPGaugeMode(HPGaugeModes mode, SkillData? skill = null, Unit? attacker = null) => mSigns.SetHPGaugeMode(mode, skill, attacker);

    public void SetHPChangeYosou(long newHP, int hpmax_damage = 0) => mSigns.SetHPChangeYosou(newHP, hpmax_damage);

    public void UpdateHPRelative(int delta, float duration = 0.5f, bool is_hpmax_damage = false) =>
        mSigns.UpdateHPRelative(delta, duration, is_hpmax_damage);

    public void OnHitGaugeWeakRegist(Unit attacker, SkillParam used) => mSigns.OnHitGaugeWeakRegist(attacker, used);

    public void SetGimmickIcon(Unit? TargetUnit) => mSigns.SetGimmickIcon(TargetUnit);

    public void HideGimmickIcon(EUnitType Type) => mSigns.HideGimmickIcon(Type);

    public void DeleteGimmickIconAll() => mSigns.DeleteGimmickIconAll();

    public void ShowCursor(UnitCursor? prefab, Color color) => mSigns.ShowCursor(prefab, color);

    public void HideCursor(bool immediate = false) => mSigns.HideCursor(immediate);

    public bool CreateVersusCursor(GameObject? templeteUI) => mSigns.CreateVersusCursor(templeteUI);

    public void ShowVersusCursor(bool show) => mSigns.ShowVersusCursor(show);

    public void PlayVersusCursor(bool play) => mSigns.PlayVersusCursor(play);

    public bool CreateOwnerIndexUI(Canvas? canvas, GameObject? templeteUI, PhotonPlayerParameter? param) =>
        mSigns.CreateOwnerIndexUI(canvas, templeteUI, param);

    public void ShowOwnerIndexUI(bool show) => mSigns.ShowOwnerIndexUI(show);

    public void EnableChargeTargetUnit(GameObject? eff, bool is_grn) => mSigns.EnableChargeTargetUnit(eff, is_grn);

    public void DisableChargeTargetUnit() => mSigns.DisableChargeTargetUnit();

    public void SetRenkeiAura(GameObject? eff) => mSigns.SetRenkeiAura(eff);

    public void StopRenkeiAura() => mSigns.SetRenkeiAura(null);

    public void SetDrainEffect(GameObject? eff) => mSigns.SetDrainEffect(eff);

    public void LockUpdateBadStatus(EUnitCondition condition, bool is_force = false) => mSigns.LockUpdateBadStatus(condition, is_force);

    public void UnlockUpdateBadStatus(EUnitCondition condition) => mSigns.UnlockUpdateBadStatus(condition);

    public void ClearBadStatusLocks() => mSigns.ClearBadStatusLocks();

    public void EnableProhibitedUpdateBadStatus(bool is_prohibited) => mSigns.EnableProhibitedUpdateBadStatus(is_prohibited);

    public void DeathSentenceCountDown(bool isShow, float LifeTime) => mSigns.DeathSentenceCountDown(isShow, LifeTime);

    public bool IsDeathSentenceCountDownPlaying() => mSigns.DeathSentenceIcon is { IsDeathSentenceCountDownPlaying: true };

    public void UpdateShields(bool is_update_turn, bool is_check_dirty = true) => mSigns.UpdateShields(is_check_dirty);

    public void RemoveObsoleteShieldStates() => mSigns.RemoveObsoleteShieldStates();

    /// <summary>What was last shown of a shield.</summary>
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
