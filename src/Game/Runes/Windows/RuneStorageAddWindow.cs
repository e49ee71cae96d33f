/*
 * Start works out the sizes, the message and whether the player can buy, and the pin for a
 * finished purchase closes the window.
 */
namespace VIDA;

/// <summary>Sells room for more runes.</summary>
[Pin(10, "Bought", PinTypes.Input)]
public class RuneStorageAddWindow : Popup
{
    public const string PATH = "UI/Rune/RuneStorageAddWindow";

    public Label m_BeforeStorageSize, m_AfterStorageSize, m_Message;

    /// <summary>Size before and after, where there is an after.</summary>
    public GameObject Growth;
    public VIDA_Button BuyButton;

    public override void Activated(int pinID) => Close();

    protected override void Start()
    {
        var fix = Master.FixParam;
        int size = Player.CurrentRuneStorageSize;
        // Both texts get the same values. The size after is cut at the maximum: with 95 places,
        // steps of 10 and a maximum of 100, it shows 100.
        m_Message.Text = LocalizedText.Get(size >= fix.RuneStorageMax ? "sys.RUNE_BOX_LARGEST" : "sys.RUNE_STORAGE_ADD_CONFIRM_TEXT", fix.RuneStorageCoinCost, fix.RuneStorageExpansion, fix.RuneStorageMax);
        (m_BeforeStorageSize.Text, m_AfterStorageSize.Text) = (Written.Number(size), Written.Number(Math.Min(size + fix.RuneStorageExpansion, fix.RuneStorageMax)));
        Growth.SetActive(size < fix.RuneStorageMax);
        // Needs room to grow and enough coins; the exact price will do.
        BuyButton.Interactable = size < fix.RuneStorageMax && Player.Coin >= fix.RuneStorageCoinCost;
    }
}
