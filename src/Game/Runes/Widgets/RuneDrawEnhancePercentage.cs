namespace VIDA;

/// <summary>The chance of the next enhancement, and the gauge that failures fill. The player may choose to use it.</summary>
public class RuneDrawEnhancePercentage : Component
{
    private const float Full = RuneUtility.CAN_USE_GAUGE_PERCENTAGE;

    public Label mPercentage, mGaugeText;
    public Slider mGauge;
    public Toggle mGaugeButton;
    public float mAnimTime = 1;

    /// <summary>Sounds for a gauge that begins to fill, and for one that is full.</summary>
    public string mGaugeStartSE = "", mGaugeFullSE = "";

    private BindRuneData mRuneData = new();
    private bool mIsForRun;
    private float mStartGauge, mEndGauge, mTime = float.MaxValue;

    /// <summary>For a run of enhancements the choice means: whenever the gauge helps.</summary>
    public bool IsUseEnhanceGauge => mGaugeButton.IsOn;

    /// <summary>The gauge is on its way to what a miss has added.</summary>
    public bool IsFilling => mTime < mAnimTime;

    private bool IsUseful => mIsForRun || RuneUtility.IsCanUseGauge(mRuneData);

    public void SetDrawParam(BindRuneData rune, bool use_gauge, bool isForRun = false)
    {
        (mRuneData, mIsForRun) = (rune, isForRun);
        GameUtility.SetToggle(mGaugeButton, use_gauge && IsUseful);
        Refresh();
    }

    /// <summary>Fills the gauge from what it was before.</summary>
    public void SetupGaugeAnim(float start)
    {
        if (start >= mEndGauge) return;
        (mStartGauge, mTime) = (start, 0);
        ShowGauge();
        Play(mGaugeStartSE);
    }

    protected override void Awake() => mGaugeButton.Changed.Add(isOn =>
    {
        if (isOn && !IsUseful)
        {
            GameUtility.SetToggle(mGaugeButton, false);
            UIUtility.SystemMessage(LocalizedText.Get("sys.RUNE_IS_NOT_USE_ENFORCEGAUGE"), null);
        }
        Refresh();
    });

    protected override void Update()
    {
        if (!IsFilling) return;
        mTime += Clock.Delta;
        ShowGauge();
        if (!IsFilling && mEndGauge >= Full) Play(mGaugeFullSE);
    }

    private static void Play(string cue)
    {
        if (cue != "") MySound.Instance.PlaySEOneShot(cue);
    }

    private void Refresh()
    {
        mEndGauge = RuneUtility.CalcPlayerGauge(mRuneData);
        mPercentage.Text = $"{(IsUseEnhanceGauge && RuneUtility.IsCanUseGauge(mRuneData) ? Full : RuneUtility.CalcSuccessPercentage(mRuneData))}{Written.PercentSign}";
        mGaugeText.Text = $"{mEndGauge}";
        ShowGauge();
    }

    private void ShowGauge() => mGauge.Value = float.Lerp(mStartGauge, mEndGauge, Math.Min(mTime / mAnimTime, 1)) / Full;
}
