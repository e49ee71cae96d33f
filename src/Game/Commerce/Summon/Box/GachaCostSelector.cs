/*
 * Lets the player choose a number of draws by buttons or slider. Both, and Start, end in
 * OnValueChanged, which clamps the wish, stores it in the box status and refreshes texts and
 * buttons. FlowNode_ReqBoxExec later reads the stored count for its pin 1. A status must exist
 * before this screen starts, since Box is used without a null check.
 */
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

    private static BoxGachaManager.BoxGachaStatus Box => BoxGachaManager.CurrentBoxGachaStatus!;
    /// <summary>
    /// Worked out anew at each read. It is at least 1 even if no draw is possible, because
    /// Math.Clamp throws when its upper bound is below the lower.
    /// </summary>
    private static int Most => Math.Max(Box.CalcMaxExec(BoxGachaManager.SELECT_MAX), 1);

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

    /// <summary>
    /// May overshoot, as OnValueChanged clamps: 95 plus 10 with a Most of 98 gives 98.
    /// </summary>
    public void OnAdd(int step) => OnValueChanged(Box.LastSelectedValue + step);

    public void OnSub(int step) => OnValueChanged(Box.LastSelectedValue - step);

    public void OnMax() => OnValueChanged(Most);

    protected override void Start()
    {
        var item = PlayerNow.FindItemDataByItemID(Box.CostIname);
        Put(TitleText, Words("sys.BOXGACHA_TITLE"));
        Put(CostIndexText, Words("sys.BOXGACHA_COST_INDEX_TEXT"));
        Put(ConfirmText, Words("sys.BOXGACHA_CONFIRM_TEXT", item?.Param?.name ?? ""));
        Put(CautionText, Words("sys.BOXGACHA_CAUTION_TEXT", BoxGachaManager.SELECT_MAX));
        Rebind(GameObject, item);
        (CostSelectSlider.Min, CostSelectSlider.Max) = (1, Math.Max(Most, 2));
        // Shows the stored count before the slider's handler is added, so setting the slider here
        // does not call it.
        OnValueChanged(Box.LastSelectedValue);
        CostSelectSlider.Changed.Add(value => OnValueChanged((int)value));
    }

    private void OnValueChanged(int wished)
    {
        int count = Box.LastSelectedValue = Math.Clamp(wished, 1, Most);
        // Puts the slider back on the clamped count. Its range reaches 2 even when Most is 1, and
        // a pull to 2 then returns to 1.
        CostSelectSlider.Value = count;
        Put(SelectValueText, count);
        Put(ConsumeNumText, count * Box.CostValue);
        UpdateButtonInteractable(count);
    }

    private void UpdateButtonInteractable(int count)
    {
        Allow(AddButton, count < Most);
        Allow(MaxButton, count < Most);
        Allow(SubButton, count > 1);
        // Needs room for the full ten: with a Most of 15 it is allowed up to 5.
        Allow(AddExButton, count + SLIDER_MULTI_VALUE <= Most);
        // The lowest count allowed is 11, which leaves 1.
        Allow(SubExButton, count > SLIDER_MULTI_VALUE);
    }
}
