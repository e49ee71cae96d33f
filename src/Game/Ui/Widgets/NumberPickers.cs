/*
 * Lets a number be chosen within limits by buttons, and in one case a slider. NumberPicker keeps
 * the limits and the step, and ties the buttons to SetValue in Start; the derived classes hold the
 * number and draw it in Refresh. They differ in whom they tell: SliderCommon calls back only for
 * changes that arrive from the slider itself, so its buttons and SetValue are silent, while
 * CountUpDownCommon calls back on every SetValue.
 */
namespace VIDA;

/// <summary>Picks a number with buttons around it.</summary>
public abstract class NumberPicker : Component
{
    public Button? mButtonMinus, mButtonPlus, mButtonMinValue, mButtonMaxValue;

    [NonSerialized] protected Action<int>? m_OnChangedValue;
    protected int m_StepValue = 1, m_DefaultValue, m_MinValue, m_MaxValue = 1;

    public int StepValue => m_StepValue;
    public int DefaultValue => m_DefaultValue;
    public int MinValue => m_MinValue;
    public int MaxValue => m_MaxValue;

    public abstract int CurrentValue { get; }
    public int GetCurrentValue() => CurrentValue;
    public abstract void SetValue(int value);
    public abstract void Refresh();

    public virtual void Setup(int defaultValue, int minValue, int maxValue, int stepValue, Action<int>? changeValueCallback)
    {
        m_DefaultValue = defaultValue;
        m_MinValue = minValue;
        m_MaxValue = maxValue;
        m_StepValue = stepValue;
        m_OnChangedValue = changeValueCallback;
        // A reversed range is logged, yet already stored, so the code that uses the limits has to
        // bear it.
        if (maxValue < minValue) DebugUtility.LogError($"{GetType().Name} Setup() failed. minValue > maxValue is abnormal.");
    }

    public void ResetDefaultValue() => SetValue(m_DefaultValue);

    protected override void Start()
    {
        // Step, limits and current value are read at the press, not now, so Setup may come before
        // or after Start.
        Listen(mButtonMinus, () => SetValue(CurrentValue - m_StepValue));
        Listen(mButtonPlus, () => SetValue(CurrentValue + m_StepValue));
        Listen(mButtonMinValue, () => SetValue(m_MinValue));
        Listen(mButtonMaxValue, () => SetValue(m_MaxValue));
        Refresh();
    }

    /// <summary>
    /// Every button is tied through here, which lets a derived class choose another event for the
    /// press.
    /// </summary>
    protected virtual void Listen(Button? button, Action work)
    {
        if (button) button!.Clicked.Add(work);
    }

    protected void ShowButtons(bool less, bool more)
    {
        foreach (var (button, on) in new[] { (mButtonMinus, less), (mButtonMinValue, less), (mButtonPlus, more), (mButtonMaxValue, more) })
            if (button) button!.Interactable = on;
    }
}

/// <summary>One with a slider.</summary>
public class SliderCommon : NumberPicker
{
    public Slider? mSliderObj;
    public Label? mTextCurrntValue;

    /// <summary>Puts a plus before what isn't less than nothing.</summary>
    public bool mIsSigned;

    /// <summary>
    /// Set while code writes to the slider, so that OnSliderChanged ignores what this sets off.
    /// </summary>
    private bool mSilent;

    /// <summary>
    /// The cast cuts towards zero: 2.9 gives 2 and -2.9 gives -2. Without a slider the number is 0.
    /// </summary>
    public override int CurrentValue => (int)(mSliderObj.OrNull()?.Value ?? 0);

    public override void Setup(int defaultValue, int minValue, int maxValue, int stepValue, Action<int>? changeValueCallback)
    {
        // Without a slider nothing is stored, neither limits nor callback.
        if (!mSliderObj) return;
        base.Setup(defaultValue, minValue, maxValue, stepValue, changeValueCallback);
        // New limits may push the slider's old value along, which must not reach the callback as a
        // choice.
        mSilent = true;
        (mSliderObj!.Min, mSliderObj.Max) = (minValue, maxValue);
        mSilent = false;
        SetValue(defaultValue);
    }

    public override void SetValue(int value)
    {
        SetSliderValueSilent(value);
        Refresh();
    }

    /// <summary>Only the player's own moves are told.</summary>
    public void SetSliderValueSilent(int value)
    {
        if (!mSliderObj) return;
        mSilent = true;
        mSliderObj!.Value = value;
        mSilent = false;
    }

    public void SetEnable(bool enable)
    {
        foreach (var part in new Component?[] { mSliderObj, mButtonMinus, mButtonPlus, mButtonMinValue, mButtonMaxValue, mTextCurrntValue })
            if (part) part!.Enabled = enable;
    }

    public override void Refresh()
    {
        if (mSliderObj.OrNull() is not { } slider) return;
        int value = CurrentValue;
        GameUtility.SetText(mTextCurrntValue, (mIsSigned && value >= 0 ? "+" : "") + Written.Number(value));
        ShowButtons(slider.Value > slider.Min, slider.Value < slider.Max);
        // A range with a single number leaves nothing to choose, so the slider is locked.
        slider.Interactable = m_MinValue < m_MaxValue;
    }

    protected override void Start()
    {
        base.Start();
        if (mSliderObj) mSliderObj!.Changed.Add(OnSliderChanged);
    }

    private void OnSliderChanged(float value)
    {
        if (mSilent) return;
        // Writes the whole number back, so a slider dragged to 3.7 settles on 3. The write is
        // silent; otherwise it would lead back here.
        SetValue((int)value);
        m_OnChangedValue?.Invoke(CurrentValue);
    }
}

/// <summary>One that counts, faster while a button is held.</summary>
public class CountUpDownCommon : NumberPicker
{
    public Label? TextCurrntValue;

    private int m_CurrValue;
    /// <summary>
    /// Overrules the limits: while false, Refresh locks all the buttons, whatever the number.
    /// </summary>
    private bool m_ButtonsEnable = true;

    public override int CurrentValue => m_CurrValue;

    public override void Setup(int defaultValue, int minValue, int maxValue, int stepValue, Action<int>? changeValueCallback)
    {
        base.Setup(defaultValue, minValue, maxValue, stepValue, changeValueCallback);
        // The default is clamped too, so a later reset lands on an allowed number. Nothing is told
        // or drawn here; if Start has already run, the caller has to call Refresh.
        m_CurrValue = m_DefaultValue = Clamped(defaultValue);
    }

    public override void SetValue(int value)
    {
        m_CurrValue = Clamped(value);
        // Called even when clamping leaves the number as it was, and before the new text is drawn.
        m_OnChangedValue?.Invoke(m_CurrValue);
        Refresh();
    }

    public void SetEnable(bool enable)
    {
        m_ButtonsEnable = enable;
        Refresh();
    }

    public override void Refresh()
    {
        GameUtility.SetText(TextCurrntValue, m_CurrValue);
        ShowButtons(m_ButtonsEnable && m_MinValue < m_CurrValue, m_ButtonsEnable && m_CurrValue < m_MaxValue);
    }

    protected override void Listen(Button? button, Action work)
    {
        // A button with a ButtonLongPress is tied to that alone; adding Clicked as well could
        // count one press twice.
        if (button.OrNull()?.Get<ButtonLongPress>() is { } held) held.onLongPress.Add(work);
        else base.Listen(button, work);
    }

    /// <summary>
    /// Math.Clamp would throw on a reversed range, which Setup lets through; this doesn't.
    /// </summary>
    private int Clamped(int value) => value < m_MinValue ? m_MinValue : Math.Min(value, m_MaxValue);
}
