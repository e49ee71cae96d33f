/*
 * Works out the health gauge for the targeted unit, with a second colour for the part that the
 * action takes or gives. SetHpGaugeParam only stores values and colours in mHpGaugeParam, and
 * UpdateHpGauge then draws them, so a forecast stays unseen until both have run; ResetHpGauge does
 * both without a change. Choosing between the normal and the boss gauge is separate and depends on
 * mSelectedUnit.
 */
namespace VIDA;

// Health as it is and as the action will leave it.
public partial class TargetPlate
{
    public GradientGauge? HpGauge;
    public GradientGauge? MpGauge;

    /// <summary>What is left of the maximum itself.</summary>
    public GradientGauge? HpMaxGauge;
    public GameObject? GoHpGaugeNormal;
    public GameObject? GoHpGaugeBoss;

    private readonly GaugeParam mHpGaugeParam = new();

    public enum EGaugeType
    {
        PLAYER_HP = 1,
        PLAYER_MP = 2,
        ENEMY_HP = 10,
        ENEMY_MP = 11,
        NEUTRAL_HP = 20,
        NEUTRAL_MP = 21,
    }

    public sealed class GaugeParam
    {
        public Color32[]? Colors;
        public long Current;
        public long Max;
        public float MaxValue = 1;
    }

    /// <param name="is_max_damage">The action lowers the maximum rather than what is left.</param>
    public void SetHpGaugeParam(int side, long current, long max, int damage = 0, int heal = 0, bool is_max_damage = false)
    {
        if (!HpGauge) return;
        int change = heal - damage;
        mHpGaugeParam.MaxValue = 1;
        // Damage to the maximum pulls the current health down with it. With 90 of 100 and damage
        // 30, left is 70, MaxValue 0.7, and the gauge gets 70 of 70 with no change to colour.
        if (change != 0 && is_max_damage)
        {
            long left = Math.Max(max + change, 0);
            mHpGaugeParam.MaxValue = max == 0 ? 1 : Math.Clamp((float)((double)left / max), 0, 1);
            (current, max, change) = (Math.Min(Math.Max(current, 0), left), left, 0);
        }
        // A side other than the player's takes the enemy colours.
        SetGaugeParamInternal(mHpGaugeParam, side == (int)EUnitSide.Player ? EGaugeType.PLAYER_HP : EGaugeType.ENEMY_HP, current, max, change);
    }

    public void UpdateHpGauge() => UpdateGauge(mHpGaugeParam, HpGauge, HpMaxGauge);

    public void ResetHpGauge(int side, long current, long max)
    {
        SetHpGaugeParam(side, current, max);
        UpdateHpGauge();
    }

    public void ReflectBossGauge()
    {
        if (!GoHpGaugeNormal || !GoHpGaugeBoss) return;
        bool boss = mSelectedUnit?.IsUseBossLongHP == true;
        GoHpGaugeNormal!.SetActive(!boss);
        GoHpGaugeBoss!.SetActive(boss);
    }

    // A gauge lays its colours side by side, each as wide as its alpha says.
    internal static void SetGaugeParamInternal(GaugeParam param, EGaugeType type, long current, long max, int change)
    {
        // For damage, Current keeps the health before the blow and the second colour covers the
        // loss. For healing, Current already holds the result: 50 of 100 healed by 70 gives 100,
        // not 120, and the own colour is weighted as 50 of 100.
        var (own, damage, heal) = ColorsOf(type);
        (param.Current, param.Max) = (current, max);
        if (change == 0)
        {
            param.Colors = [own];
            return;
        }
        if (change > 0) param.Current = Math.Min(current + change, max);
        byte share = change < 0 ? GradientGauge.WeightOf(current + change, current) : GradientGauge.WeightOf(current, param.Current);
        param.Colors = [own with { A = share }, (change < 0 ? damage : heal) with { A = (byte)(255 - share) }];
    }

    internal static void UpdateGauge(GaugeParam? param, GradientGauge? gauge, GradientGauge? max_gauge)
    {
        if (param?.Colors is null || !gauge) return;
        gauge!.Colors = param.Colors;
        gauge.AnimateRangedValue(param.Current, param.Max, 0);
        if (!max_gauge) return;
        max_gauge!.UpdateValue(param.MaxValue);
        // A maximum of 0 counts as empty, which avoids the division. The result is scaled by
        // MaxValue, so full health under a maximum cut to 0.7 fills 0.7 of the width.
        double shown = param.Max == 0 ? 0 : Math.Clamp((double)param.Current / param.Max, 0, 1);
        gauge.UpdateValue((float)shown * param.MaxValue);
    }

    private static (Color32 Base, Color32 Damage, Color32 Heal) ColorsOf(EGaugeType type)
    {
        var s = GameSettings.Instance;
        return type switch
        {
            EGaugeType.PLAYER_HP => (s.Gauge_PlayerHP_Base, s.Gauge_PlayerHP_Damage, s.Gauge_PlayerHP_Heal),
            EGaugeType.ENEMY_HP => (s.Gauge_EnemyHP_Base, s.Gauge_EnemyHP_Damage, s.Gauge_EnemyHP_Heal),
            _ => default,
        };
    }
}
