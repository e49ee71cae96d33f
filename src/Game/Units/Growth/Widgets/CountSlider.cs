namespace VIDA;

/// <summary>Chooses how many: a slider with a button at each end. The buttons repeat while they are held.</summary>
public class CountSlider : Component
{
    public Slider Slider;
    public VIDA_Button MinusBtn, PlusBtn;

    /// <summary>For a larger step.</summary>
    public VIDA_Button? Plus5Btn;
    public Label Number;

    private const int LargeStep = 5;

    private bool mIsSetting;

    /// <summary>The player asks for a count. The owner decides what becomes of it, and shows that.</summary>
    public Action<int>? OnChange { get; set; }

    public int Value { get; private set; }

    /// <summary>So many only count together.</summary>
    public int Unit { get; set; } = 1;

    public void Show(int value, int most, bool canRaise = true, int least = 0)
    {
        mIsSetting = true;
        Value = value;
        (Slider.Min, Slider.Max) = (least, Math.Max(most, least + 1));
        Slider.Value = value;
        Slider.Interactable = most > least && (canRaise || value > least);
        mIsSetting = false;
        Number.Text = Written.Number(value);
        MinusBtn.Interactable = value > least;
        PlusBtn.Interactable = canRaise && value < most;
        Plus5Btn.OrNull()?.Interactable = canRaise && value + LargeStep <= most;
    }

    protected override void Awake()
    {
        Slider.Changed.Add(value =>
        {
            if (!mIsSetting) OnChange?.Invoke((int)value);
        });
        Step(MinusBtn, -1);
        Step(PlusBtn, 1);
        if (Plus5Btn) Step(Plus5Btn!, LargeStep);
    }

    private void Step(VIDA_Button button, int by) => RepeatingPress.Have(button, () => OnChange?.Invoke(Value + (by * Unit)));
}
