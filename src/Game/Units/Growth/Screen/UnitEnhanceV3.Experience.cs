/*
 * Draws the unit's level, cap and experience gauge. AnimateGainExp sets a new goal, AnimateExp
 * moves the shown total towards it frame by frame, and RefreshEXPImmediate ends the run on the
 * unit's real total. All of it is drawn through ShowExp, which gets its figures from
 * LevelProgress.
 */
namespace VIDA;

// The level and its gauge, which runs up to what was gained.
public partial class UnitEnhanceV3
{
    private const float ExpAnimSpan = 1;

    public Slider UnitEXPSlider;
    public Label UnitLevel, UnitLevelCap, UnitExpNext;
    public Color UnitLevelColor = Color.White, CappedUnitLevelColor;

    // Totals of experience.
    private float mExpStart, mExpEnd;
    private float mExpAnimTime;

    private float ShownExp => float.Lerp(mExpStart, mExpEnd, Math.Clamp(mExpAnimTime / ExpAnimSpan, 0, 1));

    /// <summary>
    /// Starts from the total now shown, so a second gain causes no jump. Halfway from 100 to 200, a
    /// new goal of 300 runs on from 150.
    /// </summary>
    private void AnimateGainExp(int desiredExp) => (mExpStart, mExpEnd, mExpAnimTime) = (ShownExp, desiredExp, 0);

    private void AnimateExp()
    {
        mExpAnimTime += Clock.UnscaledDelta;
        if (mExpAnimTime >= ExpAnimSpan) RefreshEXPImmediate();
        else ShowExp((int)ShownExp);
    }

    private void RefreshEXPImmediate()
    {
        (mExpStart, mExpEnd, mExpAnimTime) = (Unit.Exp, Unit.Exp, 0);
        ShowExp(Unit.Exp);
    }

    private void ShowExp(int total)
    {
        var (level, toNext, share) = LevelProgress.Of(Unit, total);
        int cap = Unit.GetLevelCap();
        UnitLevel.Text = LocalizedText.Get("sys.UE_LEVEL", level);
        UnitLevel.Color = level < cap ? UnitLevelColor : CappedUnitLevelColor;
        UnitLevelCap.Text = $"/ {cap}";
        UnitExpNext.Text = LocalizedText.Get(level < cap ? "sys.UE_EXP_NEXT" : "sys.UE_EXP_CAPPED", Written.Number(toNext));
        UnitEXPSlider.Value = share;
    }
}

/// <summary>Where a total of experience leaves a unit.</summary>
/// <param name="Share">How much of the way to the next level is done.</param>
public readonly record struct LevelProgress(int Level, int ToNext, float Share)
{
    /// <summary>
    /// If a level starts at 100 and the next at 150, a total of 120 leaves 30 to go and a share of
    /// 0.4. At the cap the span is 0, so the share is set to 1 without a division and nothing is
    /// left to go.
    /// </summary>
    public static LevelProgress Of(UnitData unit, int total)
    {
        var master = GameManager.Instance.MasterParam;
        int cap = unit.GetLevelCap(), level = master.CalcUnitLevel(total, cap);
        int start = master.GetUnitLevelExp(level), span = master.GetUnitLevelExp(Math.Min(level + 1, cap)) - start;
        return new(level, Math.Max(0, start + span - total), span < 1 ? 1 : (float)(total - start) / span);
    }
}
