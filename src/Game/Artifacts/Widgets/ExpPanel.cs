namespace VIDA;

/// <summary>A level and a bar of experience, which can run up to a new value. Its owner says how the two belong together.</summary>
[Pin(PIN_OUT_LEVEL_UP, "Level Up", PinTypes.Output)]
public class ExpPanel : Screen
{
    public const int PIN_OUT_LEVEL_UP = 100;

    public Label? Level, LevelMax, ValueCurrent, ValueCurrentInLv, ValueLeft, ValueTotal;
    public Slider? LevelSlider, ExpSlider;
    public float ExpAnimLength = 0.6f;

    private Func<int, int>? mOnCalcExp, mOnCalcLevel;
    private int mCurrentExp, mExpStart, mExpEnd;
    private float mExpAnimTime;

    public event Action<int, int>? OnLevelChange;
    public event Action? OnFinish;

    public bool IsBusy => mExpStart != mExpEnd;

    public int LevelCap
    {
        get;
        set => GameUtility.SetText(LevelMax, field = value);
    }

    public int Exp
    {
        get => mCurrentExp;
        set => SetValues(mExpStart = mExpEnd = value);
    }

    public override void Activated(int pinID) { }

    public void SetDelegate(Func<int, int> expFromLv, Func<int, int> lvFromExp) => (mOnCalcExp, mOnCalcLevel) = (expFromLv, lvFromExp);

    /// <summary>Goes on from what shows now.</summary>
    public void AnimateTo(int newExp) => (mExpStart, mExpEnd, mExpAnimTime) = (mCurrentExp, newExp, 0);

    public void Stop() => mExpEnd = mExpStart;

    protected override void Update()
    {
        if (mExpStart >= mExpEnd || mOnCalcLevel is null) return;
        int before = LevelAt(mCurrentExp);
        bool isOver = (mExpAnimTime += Clock.UnscaledDelta) >= ExpAnimLength;
        SetValues(isOver ? mExpEnd : (int)float.Lerp(mExpStart, mExpEnd, mExpAnimTime / ExpAnimLength));
        if (LevelAt(mCurrentExp) is var now && now != before)
        {
            OnLevelChange?.Invoke(before, now);
            Fire(PIN_OUT_LEVEL_UP);
        }
        if (!isOver) return;
        mExpStart = mExpEnd;
        OnFinish?.Invoke();
    }

    private int LevelAt(int exp) => Math.Min(mOnCalcLevel!(exp), LevelCap);

    private void SetValues(int exp)
    {
        mCurrentExp = exp;
        if (mOnCalcExp is null) return;
        int level = LevelAt(exp), start = mOnCalcExp(level), end = mOnCalcExp(Math.Min(level + 1, LevelCap)), shown = Math.Min(exp, end);
        GameUtility.SetText(Level, level);
        LevelSlider.OrNull()?.Value = (float)shown / Math.Max(mOnCalcExp(LevelCap), 1);
        ExpSlider.OrNull()?.Value = end > start ? (float)(shown - start) / (end - start) : 1;
        GameUtility.SetText(ValueCurrent, shown);
        GameUtility.SetText(ValueLeft, end - shown);
        GameUtility.SetText(ValueCurrentInLv, shown - start);
        GameUtility.SetText(ValueTotal, end - start);
    }
}
