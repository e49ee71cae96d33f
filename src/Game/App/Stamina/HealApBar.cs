/*
 * Lets the player pick a count of one stamina item and shows what eating that many would give.
 * OnEnable reads the item bound to HealApBase, and the buttons and the slider then all go through
 * Use, which stores the count and redraws from it.
 */
namespace VIDA;

/// <summary>Asks how much of the chosen food to eat.</summary>
public class HealApBar : Widget
{
    public Slider slider;
    public GameObject HealApBase;
    public Label? Num;
    public Label? HealApNum;
    public Label? ItemName;
    public Label? ItemCheckUse;
    public Label? CurrentAP;
    public Button? up_button;
    public Button? down_button;

    private ItemData? mData;

    public int UseItemNum { get; private set; } = 1;
    public int HealNum => Worth * UseItemNum;
    public bool IsOverFlow => Player.StaminaStockCap < Player.Stamina + HealNum;

    /// <summary>
    /// Zero without an item; GetMaxNum then answers 1 and doesn't divide. With cap 100, stamina 75
    /// and worth 10, it gives 24 / 10 + 1 = 3, if that many are owned.
    /// </summary>
    private int Worth => mData?.Param?.value ?? 0;

    /// <summary>As many as just fill the player up; the last may be more than needed.</summary>
    public int GetMaxNum() => Worth == 0 ? 1 : Math.Min((Player.StaminaStockCap - Player.Stamina - 1) / Worth + 1, mData!.Num);

    public void Up() => Use(Math.Min(UseItemNum + 1, GetMaxNum()));

    public void Down() => Use(UseItemNum - 1);

    protected override void OnEnable()
    {
        // Handlers go before the limits change and come back after Use(1), so reopening doesn't
        // stack them.
        slider.Changed.RemoveAll();
        mData = DataSource.FindDataOfClass<ItemData>(HealApBase, null);
        (slider.Max, slider.Min) = (GetMaxNum(), 1);
        Use(1);
        slider.Changed.Add(value => Use((int)value));
    }

    private void Use(int count)
    {
        // Down at 1 stays at 1; the upper limit is kept by Up and by the slider's Max.
        UseItemNum = Math.Max(count, 1);
        (slider.Max, slider.Value) = (GetMaxNum(), UseItemNum);
        string? name = mData?.Param?.name;
        GameUtility.SetText(Num, UseItemNum);
        GameUtility.SetText(HealApNum, HealNum);
        GameUtility.SetText(ItemName, LocalizedText.Get("sys.TEXT_APHEAL_ITEM_NUM", name));
        GameUtility.SetText(ItemCheckUse, LocalizedText.Get("sys.TEXT_APHEAL_CHECK_USE", name));
        GameParameter.UpdateAll(GameObject);
        if (up_button) up_button!.Interactable = slider.Max > slider.Value;
        if (down_button) down_button!.Interactable = slider.Min < slider.Value;
        GameUtility.SetText(CurrentAP, LocalizedText.Get("sys.TEXT_DENOMINATOR", Player.Stamina, Player.StaminaStockCap));
    }
}
