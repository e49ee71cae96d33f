/*
 * Chooses picture and buttons once, in Start, from the state that FirstChargeButton reports, and
 * from then on only passes clicks to the matching output. A change of state while the window is
 * open therefore does not show.
 */
namespace VIDA;

/// <summary>Invites to a first purchase, or leads to the present that came of it.</summary>
[Pin(INPUT_CLICK_BUYCOIN, "ClickBuyCoin", PinTypes.Input, INPUT_CLICK_BUYCOIN), Pin(INPUT_CLICK_RESULT, "ClickResult", PinTypes.Input, INPUT_CLICK_RESULT)]
[Pin(OUTPUT_TO_BUYCOIN, "ToBuyCoin", PinTypes.Output, OUTPUT_TO_BUYCOIN), Pin(OUTPUT_TO_RESULT, "ToResult", PinTypes.Output, OUTPUT_TO_RESULT)]
public class ChargeInfoWindow : ShopPanel
{
    public const string SPRITE_SHEET_PATH = "ChargeInfo/ChargeInfo";
    public const int INPUT_CLICK_BUYCOIN = 0, INPUT_CLICK_RESULT = 1, OUTPUT_TO_BUYCOIN = 10, OUTPUT_TO_RESULT = 11;

    public GameObject? MoveBuyButton, MoveResultButton;
    public Image? AppealObject;

    public override void Activated(int pinID)
    {
        if (pinID == INPUT_CLICK_BUYCOIN) ActivateOutputLinks(OUTPUT_TO_BUYCOIN);
        else if (pinID == INPUT_CLICK_RESULT) ActivateOutputLinks(OUTPUT_TO_RESULT);
    }

    protected override void Start()
    {
        // With no picture for now, nothing is loaded and the image keeps its sprite. If the sheet
        // cannot be loaded, the sprite becomes null.
        if (FirstChargeButton.PictureOfNow() is { } picture) AppealObject.OrNull()?.Sprite = AssetManager.Load<SpriteSheet>(SPRITE_SHEET_PATH)?.GetSprite(picture);
        Show(MoveBuyButton, FirstChargeButton.IsValidState(FirstChargeState.NotPurchase));
        Show(MoveResultButton, FirstChargeButton.IsValidState(FirstChargeState.Purchased));
    }
}
