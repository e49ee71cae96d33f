/*
 * Trades common shards for those of the selected unit at a fixed rate, and then shows the result.
 * Refresh works out for the current tab which shard is consumed, the rate and the most that can be
 * made, and gives the slider that range. Moves of the slider, also those from the plus and minus
 * pins, end in SliderOnValueChanged, which keeps the count for the tab. DoConvert changes no
 * holdings: it puts names and count into FlowNode_ButtonEvent.currentValue and fires the output
 * pin. ShopExchangeConfirmWindow reads the same keys from there.
 */
namespace VIDA;

/// <summary>Asks how many of a unit's shards to make of shards that belong to nobody.</summary>
[Pin(PIN_IN_REFRESH, "Refresh", PinTypes.Input, 1)]
[Pin(PIN_IN_TAB_CHANGE_ELEMENT, "Tab Element", PinTypes.Input, 10)]
[Pin(PIN_IN_TAB_CHANGE_RAINBOW, "Tab Rainbow", PinTypes.Input, 11)]
[Pin(PIN_IN_BTN_PLUS, "Plus", PinTypes.Input, 100)]
[Pin(PIN_IN_BTN_MINUS, "Minus", PinTypes.Input, 101)]
[Pin(PIN_IN_BTN_DO_CONVERT, "Do Convert", PinTypes.Input, 102)]
[Pin(PIN_OUT_BTN_DO_CONVERT, "Do Convert", PinTypes.Output, 1000)]
public class ShopExchangeCountWindow : ShopPanel
{
    public const int PIN_IN_REFRESH = 1, PIN_IN_TAB_CHANGE_ELEMENT = 10, PIN_IN_TAB_CHANGE_RAINBOW = 11;
    public const int PIN_IN_BTN_PLUS = 100, PIN_IN_BTN_MINUS = 101, PIN_IN_BTN_DO_CONVERT = 102, PIN_OUT_BTN_DO_CONVERT = 1000;

    public GameObject PieceIcon, UnitIcon;
    public Slider Slider;
    public Button PlusButton, MinusButton, DecideButton;
    public Label PieceNumText, UnitNumText;

    /// <summary>The shards of the elements, in their order, and the one for all.</summary>
    public string[] ElementPieces =
        ["", "IT_PI_COMMON_FIRE", "IT_PI_COMMON_WATER", "IT_PI_COMMON_WIND", "IT_PI_COMMON_THUNDER", "IT_PI_COMMON_LIGHT", "IT_PI_COMMON_DARK"];
    public string RainbowPiece = "IT_PI_COMMON_ALL";

    private readonly int[] chosen = new int[2]; // on each tab
    private PieceType mPieceType;
    /// <summary>
    /// The rate is how many common shards one shard of the unit costs. The maximum counts shards of
    /// the unit, as the slider does.
    /// </summary>
    private int mConvertRate, mSliderMaxValue;
    private string mSelectingPiece = "", mSelectingUnitPiece = "";

    /// <summary>
    /// The numbers are indexes into the array of chosen counts, so they have to stay 0 and 1 unless
    /// that array changes too.
    /// </summary>
    private enum PieceType
    {
        Element = 0,
        Rainbow = 1,
    }

    public override void Activated(int pinID)
    {
        switch (pinID)
        {
            case PIN_IN_REFRESH: Refresh(); break;
            case PIN_IN_TAB_CHANGE_ELEMENT: Choose(PieceType.Element); break;
            case PIN_IN_TAB_CHANGE_RAINBOW: Choose(PieceType.Rainbow); break;
            case PIN_IN_BTN_PLUS: AddSliderValue(1); break;
            case PIN_IN_BTN_MINUS: AddSliderValue(-1); break;
            case PIN_IN_BTN_DO_CONVERT: DoConvert(); break;
        }
    }

    public void Refresh()
    {
        // Without a selected unit everything stays as it was.
        if (Player.FindUnitDataByUniqueID(GlobalVars.SelectedUnitUniqueID) is not { } unit) return;
        var piece = mPieceType == PieceType.Element ? ElementToItemParam(unit.Element) : Master.GetItemParam(RainbowPiece);
        (mSelectingPiece, mSelectingUnitPiece) = (piece?.iname ?? "", unit.UnitParam.piece);
        DataSource.Bind(UnitIcon, Master.GetItemParam(mSelectingUnitPiece));
        DataSource.Bind(PieceIcon, piece);
        mConvertRate = mPieceType == PieceType.Element ? Master.FixParam.ConvertRatePieceElement : Master.FixParam.ConvertRatePieceCommon;
        // Rounded down: 47 shards at a rate of 10 make at most 4. A rate of zero gives 0 here
        // instead of a division by zero.
        mSliderMaxValue = mConvertRate == 0 ? 0 : Player.GetItemAmount(mSelectingPiece) / mConvertRate;
        // Taken out before the slider is touched, because the slider's handler writes to the same
        // place.
        int count = chosen[(int)mPieceType];
        (Slider.Min, Slider.Max, Slider.Value) = (0, mSliderMaxValue, count);
        // Called directly as well, so the texts and buttons are right even if the slider's value
        // did not change. It also cuts a remembered count to the new maximum, such as 5 to 4.
        SliderOnValueChanged(count);
        GameParameter.UpdateAll(GameObject);
    }

    /// <summary>
    /// The element's number is the index. The empty entry at 0 and numbers beyond the end both give
    /// null, and Refresh then goes on with an empty name.
    /// </summary>
    public ItemParam? ElementToItemParam(EElement element) =>
        ElementPieces.ElementAtOrDefault((int)element) is { Length: > 0 } iname ? Master.GetItemParam(iname) : null;

    /// <summary>
    /// Goes through the slider and not straight to the count, so its handler does the clamping and
    /// the display.
    /// </summary>
    public void AddSliderValue(int step) => Slider.Value += step;

    public void SliderOnValueChanged(float value)
    {
        // Stored under the current tab, so coming back to a tab brings its count back.
        int count = chosen[(int)mPieceType] = Math.Clamp((int)value, 0, mSliderMaxValue);
        SetUIInteractable(count);
        ChangeNumText(count);
    }

    /// <summary>
    /// At a count of 0 the decision is barred too, so an empty trade cannot be confirmed with the
    /// button.
    /// </summary>
    public void SetUIInteractable(int count) =>
        (PlusButton.Interactable, MinusButton.Interactable, DecideButton.Interactable) = (count < mSliderMaxValue, count > 0, count > 0);

    /// <summary>
    /// A count of 3 at a rate of 10 shows 30 shards spent and 3 gained.
    /// </summary>
    public void ChangeNumText(int count) => (PieceNumText.Text, UnitNumText.Text) = (Written.Number(count * mConvertRate), Written.Number(count));

    public void DoConvert()
    {
        var values = new SerializeValueList();
        values.AddField("consume", mSelectingPiece);
        values.AddField("unit", mSelectingUnitPiece);
        // This is the number of the unit's shards to be made, not of the common shards spent.
        values.AddField("piecenum", (int)Slider.Value);
        // Has to be set before the pin fires, since what follows the pin reads it.
        FlowNode_ButtonEvent.currentValue = values;
        ActivateOutputLinks(PIN_OUT_BTN_DO_CONVERT);
    }

    /// <summary>
    /// Added once here and not in Refresh, which runs again at each change of tab.
    /// </summary>
    protected override void Awake() => Slider.Changed.Add(SliderOnValueChanged);

    private void Choose(PieceType tab)
    {
        // Pressing the tab that is already open does nothing.
        if (tab == mPieceType) return;
        mPieceType = tab;
        Refresh();
    }
}

/// <summary>Tells what was made.</summary>
[Pin(PIN_IN_REFRESH, "Refresh", PinTypes.Input, 1)]
public class ShopExchangeConfirmWindow : ShopPanel
{
    public const int PIN_IN_REFRESH = 1;

    public Label? ResultText;
    public GameObject ItemIcon;

    public override void Activated(int pinID)
    {
        if (pinID == PIN_IN_REFRESH) Refresh();
    }

    public void Refresh()
    {
        // Without a list of values, as when no trade went before, the window stays untouched.
        if (FlowNode_ButtonEvent.currentValue is not SerializeValueList values) return;
        var piece = Master.GetItemParam(values.GetString("unit"), false);
        if (piece != null) DataSource.Bind(ItemIcon, piece);
        // The keys are those that DoConvert writes. An unknown shard leaves the name empty, but
        // the number is still told.
        Say(ResultText, "sys.PIECE_CONVERT_TO_UNIT_RESULT_MSG", piece?.name ?? "", values.GetInt("piecenum"));
        GameParameter.UpdateAll(GameObject);
    }
}
