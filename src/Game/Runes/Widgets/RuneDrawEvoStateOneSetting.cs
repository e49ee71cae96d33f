namespace VIDA;

/// <summary>One value of a rune, with a gauge of how well it was rolled. Without a value it is locked.</summary>
public class RuneDrawEvoStateOneSetting : Component
{
    public StatusList mEvoStatusList;
    public GameObject mEvoStatusLock, mFrameImage;
    public Slider mEvoStatusGauge;
    public VIDA_Button Button;
    public float mAnimTime = 1;

    private float mPercentage, mStartPercentage, mTime = float.MaxValue;

    /// <summary>Shows the value that an evolution brought.</summary>
    public void SetEvoStatus(RuneData rune, int index, float? start = null)
    {
        BaseStatus? add = null, scale = null;
        rune.CreateBaseStatusFromEvoParam(index, ref add, ref scale, true);
        SetStatus(add, scale, rune.PowerPercentageFromEvoParam(index), start);
    }

    /// <param name="start">Where the gauge begins when <see cref="StartGaugeAnim"/> is called; until then it rests there.</param>
    public void SetStatus(BaseStatus? add, BaseStatus? scale, float percentage, float? start = null)
    {
        bool isLocked = add is null && scale is null;
        mEvoStatusLock.SetActive(isLocked);
        mEvoStatusGauge.GameObject.SetActive(!isLocked);
        Button.Interactable = !isLocked;
        mEvoStatusList.SetValues(add ?? new BaseStatus(), scale ?? new BaseStatus());
        (mPercentage, mStartPercentage) = (percentage, start ?? 0);
        mEvoStatusGauge.Value = start ?? percentage;
    }

    public void SetShowFrame(bool show) => mFrameImage.SetActive(show);

    public void StartGaugeAnim() => (mTime, mEvoStatusGauge.Value) = (0, mStartPercentage);

    protected override void Update()
    {
        if (mTime >= mAnimTime) return;
        mTime += Clock.Delta;
        mEvoStatusGauge.Value = float.Lerp(mStartPercentage, mPercentage, Math.Min(mTime / mAnimTime, 1));
    }
}
