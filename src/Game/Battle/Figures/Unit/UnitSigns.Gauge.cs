using HPGaugeModes = VIDA.TacticsUnitController.HPGaugeModes;

namespace VIDA;

// The gauge over the unit's head. It shows HP of its own, so that it can follow what is played and not what was computed.
public sealed partial class UnitSigns
{
    private const float ShownAfterChange = 1.5f;

    private long mCachedHP;
    private long mCachedHpMax;
    private UnitGauge? mHPGauge;
    private UnitGaugeMark? mAddIconGauge;
    private ChargeIcon? mChargeIcon;
    private DeathSentenceIcon? mDeathSentenceIcon;
    private UnitGaugeMark.EMarkType mKeepUnitGaugeMarkType;
    private UnitGaugeMark.EGemIcon mKeepUnitGaugeMarkGemIconType;

    // Seconds until the gauge hides by itself; below 0 only the scene hides it.
    private float mKeepHPGaugeVisible;

    public long VisibleHPValue => mCachedHP;
    public ChargeIcon? ChargeIcon => mChargeIcon.OrNull();
    public DeathSentenceIcon? DeathSentenceIcon => mDeathSentenceIcon.OrNull();
    public RectTransform? HPGaugeTransform => mHPGauge.OrNull()?.Transform as RectTransform;

    public bool IsHPGaugeChanging => mHPGauge.OrNull() is { } gauge && gauge.GameObject.ActiveInHierarchy &&
        gauge.MainGauge.OrNull() is { } main && main.GameObject.ActiveInHierarchy && (main.IsAnimating || gauge.MaxGauge.OrNull() is { IsAnimating: true });

    public void InitHPGauge(Canvas? canvas, UnitGauge? gaugeTemplate)
    {
        if (!canvas || !gaugeTemplate) return;
        if (!mHPGauge)
        {
            mHPGauge = Objects.Copy(gaugeTemplate!);
            mHPGauge.SetOwner(Unit!);
        }
        if (!mAddIconGauge) mAddIconGauge = mHPGauge!.Get<UnitGaugeMark>();
        if (!mChargeIcon) mChargeIcon = mHPGauge!.Get<ChargeIcon>();
        if (!mDeathSentenceIcon)
        {
            mDeathSentenceIcon = mHPGauge!.Get<DeathSentenceIcon>();
            mDeathSentenceIcon.OrNull()?.Init(Unit!);
        }
        ResetHPGauge();
    }

    public void ResetHPGauge()
    {
        if (Unit is null) return;
        (mCachedHP, mCachedHpMax) = (Unit.GetCurrentHP(), Unit.GetMaximumHP());
        if (mHPGauge.OrNull() is not { } gauge) return;
        if (gauge.MainGauge.OrNull() is { } main)
        {
            main.Colors = [BaseColor];
            main.AnimateRangedValue(mCachedHP, mCachedHpMax, 0);
        }
        gauge.MaxGauge.OrNull()?.UpdateValue(1);
        gauge.SetChangeIcon();
    }

    public void SetHPGaugeMode(HPGaugeModes mode, SkillData? skill = null, Unit? attacker = null)
    {
        if (mHPGauge.OrNull() is not { } gauge) return;
        gauge.Mode = (int)mode;
        OnUnitGaugeModeChange(mode);
        if (mode != HPGaugeModes.Attack) gauge.DeactivateElementIcon();
        else if (skill is not null && attacker is not null)
            gauge.Focus(skill, (int)skill.ElementType, skill.ElementValue, (int)attacker.Element, attacker.CurrentStatus.element_assist[attacker.Element]);
        gauge.SetChangeIcon();
    }

    private void OnUnitGaugeModeChange(HPGaugeModes Mode)
    {
        if (Unit?.CastSkill is null || Mode == HPGaugeModes.Attack) ChargeIcon?.Close();
        else if (Mode != HPGaugeModes.Change) ChargeIcon?.Open();
    }

    /// <summary>Shows what would be left.</summary>
    public void SetHPChangeYosou(long newHP, int hpmax_damage = 0)
    {
        if (Unit is null || mHPGauge.OrNull()?.MainGauge.OrNull() is not { } main) return;
        long most = Unit.GetMaximumHP();
        newHP = Math.Clamp(newHP, 0, most);
        if (hpmax_damage > 0 && mHPGauge!.MaxGauge.OrNull() is { } bar)
        {
            mCachedHpMax = Math.Max(most - hpmax_damage, 0);
            mCachedHP = Math.Clamp(mCachedHP, 0, mCachedHpMax);
            float left = Share(mCachedHpMax, most);
            bar.UpdateValue(left);
            main.Colors = [BaseColor];
            main.UpdateValue(Math.Clamp(Share(mCachedHP, mCachedHpMax) * left, 0, 1));
        }
        else if (newHP < mCachedHP)
        {
            byte kept = GradientGauge.WeightOf(newHP, mCachedHP);
            if (newHP == 0) main.UpdateColors(DamageColor with { A = 255 });
            else main.UpdateColors(BaseColor with { A = kept }, DamageColor with { A = (byte)(255 - kept) });
        }
        else if (newHP > mCachedHP)
        {
            byte kept = GradientGauge.WeightOf(mCachedHP, newHP);
            main.UpdateValue(Share(newHP, most));
            main.UpdateColors(BaseColor with { A = kept }, HealColor with { A = (byte)(255 - kept) });
        }
        else
        {
            ResetHPGauge();
        }
    }

    /// <summary>Lets the gauge run to what is left after a change.</summary>
    public void UpdateHPRelative(int delta, float duration = 0.5f, bool is_hpmax_damage = false)
    {
        long before = mCachedHpMax;
        if (is_hpmax_damage) mCachedHpMax = Math.Max(before + delta, 0);
        mCachedHP = Math.Clamp(mCachedHP + (is_hpmax_damage ? 0 : delta), 0, mCachedHpMax);
        if (mHPGauge.OrNull()?.MainGauge.OrNull() is not { } main) return;
        if (is_hpmax_damage && mHPGauge!.MaxGauge.OrNull() is { } bar)
        {
            float left = Share(mCachedHpMax, before);
            bar.AnimateValue(left, duration);
            main.AnimateValue(Math.Clamp(mCachedHpMax == 0 ? 0 : left * Share(mCachedHP, mCachedHpMax), 0, 1), duration);
        }
        else
        {
            main.AnimateRangedValue(mCachedHP, mCachedHpMax, duration);
        }
        mHPGauge!.GameObject.SetActive(true);
        if (mKeepHPGaugeVisible >= 0) mKeepHPGaugeVisible = ShownAfterChange;
    }

    /// <summary>From now on the gauge shows and hides only when told.</summary>
    public void ShowHPGauge(bool visible)
    {
        GameUtility.SetGameObjectActive(mHPGauge, visible);
        mKeepHPGaugeVisible = -1;
    }

    /// <summary>Marks on the gauge whether the hit suits the unit's element.</summary>
    public void OnHitGaugeWeakRegist(Unit attacker, SkillParam used)
    {
        if (mHPGauge.OrNull() is not { } gauge) return;
        var skill = attacker.GetSkillData(used.iname);
        if (skill is null) (skill = new()).Setup(used.iname, 1);
        gauge.ActivateElementIcon(true);
        gauge.OnAttack(skill, (int)skill.ElementType, skill.ElementValue, (int)attacker.Element, attacker.CurrentStatus.element_assist[attacker.Element]);
    }

    /// <summary>Shows on the gauge what the unit stands on.</summary>
    public void SetGimmickIcon(Unit? TargetUnit)
    {
        if (TargetUnit is null || mAddIconGauge.OrNull() is not { } marks) return;
        if (TargetUnit.UnitType == EUnitType.Treasure) marks.ChangeAnimationByUnitType(TargetUnit.UnitType);
        else if (TargetUnit is { UnitType: EUnitType.Gem, EventTrigger: { } trigger }) marks.SetGemIcon(trigger.GimmickType);
        bool changed = mKeepUnitGaugeMarkType != marks.MarkType || mKeepUnitGaugeMarkGemIconType != marks.GemIconType;
        if (mKeepUnitGaugeMarkType != 0 && changed) marks.SetEndAnimation(mKeepUnitGaugeMarkType);
        (mKeepUnitGaugeMarkType, mKeepUnitGaugeMarkGemIconType) = (marks.MarkType, marks.GemIconType);
    }

    public void HideGimmickIcon(EUnitType Type) => mAddIconGauge.OrNull()?.SetEndAnimationAll();

    public void DeleteGimmickIconAll() => mAddIconGauge.OrNull()?.DeleteIconAll();

    private bool IsPlayerSide => Unit is not { Side: not EUnitSide.Player };
    private Color32 BaseColor => IsPlayerSide ? GameSettings.Instance.Gauge_PlayerHP_Base : GameSettings.Instance.Gauge_EnemyHP_Base;
    private Color32 DamageColor => IsPlayerSide ? GameSettings.Instance.Gauge_PlayerHP_Damage : GameSettings.Instance.Gauge_EnemyHP_Damage;
    private Color32 HealColor => IsPlayerSide ? GameSettings.Instance.Gauge_PlayerHP_Heal : GameSettings.Instance.Gauge_EnemyHP_Heal;

    private static float Share(long part, long whole) => whole == 0 ? 1 : Math.Clamp(part / (float)whole, 0, 1);

    private void UpdateGauges()
    {
        if (mHPGauge.OrNull() is { GameObject.ActiveInHierarchy: true } gauge && mKeepHPGaugeVisible >= 0)
        {
            mKeepHPGaugeVisible = Math.Max(mKeepHPGaugeVisible - Clock.Delta, 0);
            if (mKeepHPGaugeVisible == 0) gauge.GameObject.SetActive(false);
        }
        if (mAddIconGauge.OrNull() is not { } marks) return;
        (marks.IsGaugeUpdate, marks.IsUnitDead) = (IsHPGaugeChanging, Unit is { IsDead: true });
    }
}
