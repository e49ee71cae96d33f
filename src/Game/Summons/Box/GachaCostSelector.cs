using static VIDA.Showing;

namespace VIDA;

/// <summary>Chooses how often to draw from the present box. Its status remembers the count.</summary>
[Pin(PIN_IN_CLICK_ADD, "+を選択", PinTypes.Input), Pin(PIN_IN_CLICK_ADD_EX, "+Nを選択", PinTypes.Input)]
[Pin(PIN_IN_CLICK_SUB, "-を選択", PinTypes.Input), Pin(PIN_IN_CLICK_SUB_EX, "-Nを選択", PinTypes.Input), Pin(PIN_IN_CLICK_MAX, "MAXを選択", PinTypes.Input)]
public class GachaCostSelector : Screen
{
    public const int PIN_IN_CLICK_ADD = 10, PIN_IN_CLICK_ADD_EX = 11, PIN_IN_CLICK_SUB = 12, PIN_IN_CLICK_SUB_EX = 13, PIN_IN_CLICK_MAX = 14;
    private const int SLIDER_SINGLE_VALUE = 1, SLIDER_MULTI_VALUE = 10;

    public Label? TitleText, CostIndexText, ConfirmText, CautionText, SelectValueText, ConsumeNumText;
    public Slider CostSelectSlider;
    public Button? AddButton, SubButton, AddExButton, SubExButton, MaxButton;

    /// <summary>Shows what the draws are paid with.</summary>
    public GameObject? CostInfoObj;

    private GachaCostSelectorData mGachaCostSelectorData;

    public override void Activated(int pinID)
    {
        switch (pinID)
        {
            case PIN_IN_CLICK_ADD: OnAdd(SLIDER_SINGLE_VALUE); break;
            case PIN_IN_CLICK_ADD_EX: OnAdd(SLIDER_MULTI_VALUE); break;
            case PIN_IN_CLICK_SUB: OnSub(SLIDER_SINGLE_VALUE); break;
            case PIN_IN_CLICK_SUB_EX: OnSub(SLIDER_MULTI_VALUE); break;
            case PIN_IN_CLICK_MAX: OnMax(); break;
        }
    }

    public void OnAdd(int step) => CostSelectSlider.Value += step;

    public void OnSub(int step) => CostSelectSlider.Value -= step;

    public void OnMax() => CostSelectSlider.Value = CostSelectSlider.Max;

    protected override void Start()
    {
        if (BoxGachaManager.CurrentBoxGachaStatus is { } box) Refresh(mGachaCostSelectorData = new(box));
    }

    private void Refresh(GachaCostSelectorData data)
    {
        Put(TitleText, data.title_name);
        Put(CostIndexText, data.cost_index_text);
        Put(ConfirmText, data.confirm_text);
        Put(CautionText, data.caution_text);
        Rebind(CostInfoObj, data.item);
        (CostSelectSlider.Min, CostSelectSlider.Max, CostSelectSlider.Value) = (1, data.fix_max, data.init_select_value);
        CostSelectSlider.Changed.Add(OnValueChanged);
        OnValueChanged(CostSelectSlider.Value);
    }

    private void OnValueChanged(float value)
    {
        int count = (int)value;
        Put(SelectValueText, count);
        Put(ConsumeNumText, count * mGachaCostSelectorData.consume_num);
        BoxGachaManager.CurrentBoxGachaStatus?.LastSelectedValue = count; // the draw reads it there
        UpdateButtonInteractable(count);
    }

    private void UpdateButtonInteractable(int count)
    {
        int most = mGachaCostSelectorData.fix_max;
        Allow(AddButton, count < most);
        Allow(MaxButton, count < most);
        Allow(SubButton, count > 1);
        Allow(AddExButton, count + SLIDER_MULTI_VALUE <= most);
        Allow(SubExButton, count > SLIDER_MULTI_VALUE);
    }
}
