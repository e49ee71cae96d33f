/*
 * Moves the slider on its own object evenly to a target. Awake finds the slider and switches the
 * component off, AnimateValue switches it on, and Update switches it off on arrival, so Enabled
 * doubles as the running state.
 */
namespace VIDA;

/// <summary>Runs a slider to a value. Enabled while it does.</summary>
public class SliderAnimator : Component
{
    private Slider? mSlider;
    private float mStartValue, mTargetValue, mTime, mTransitionTime;

    public bool IsAnimating => Enabled;

    public void AnimateValue(float value, float time)
    {
        if (!mSlider) return;
        // Also keeps Update from dividing by a time of zero.
        if (time <= 0)
        {
            mSlider!.Value = value;
            return;
        }
        mStartValue = mSlider!.Value;
        mTargetValue = value;
        mTime = 0;
        mTransitionTime = time;
        Enabled = true;
    }

    protected override void Awake()
    {
        mSlider = this.Get<Slider>();
        Enabled = false;
    }

    protected override void Update()
    {
        mTime += Clock.Delta;
        float t = Math.Clamp(mTime / mTransitionTime, 0, 1);
        mSlider!.Value = float.Lerp(mStartValue, mTargetValue, t);
        if (t >= 1) Enabled = false;
    }
}
