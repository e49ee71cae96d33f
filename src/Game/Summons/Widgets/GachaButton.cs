/*
 * Draws one summon's button from a GachaButtonParam and keeps its countdown running.
 * SetupGachaButtonParam must store the data before UpdateUI can draw; setting UpdateTrigger has
 * LateUpdate do that drawing later in the frame. UpdateUI goes through cost, face, words, discount
 * and options, and ends with the timer, which also sets the price. Between full drawings,
 * LateUpdate refreshes just the timer and price, about once a second, and only for buttons with
 * free draws.
 */
namespace VIDA;

/// <summary>One offer of a summon: its price, its step, and when it is free next.</summary>
public class GachaButton : Widget
{
    public const int BUTTON_IMAGE_DEFAULT = 0, BUTTON_IMAGE_COIN_PAID = 1, BUTTON_IMAGE_ITEM = 2, BUTTON_IMAGE_MANY = 3;

    /// <summary>Summons that gold buys are only good for those who can pay them so many times: their crew needs gold for growing, too.</summary>
    private const int RichEnough = 3;

    public GameObject gachaBtn;

    /// <summary>The colour of the words on each of its faces.</summary>
    public Color[] WordColors = [];

    public Label? ButtonTextObject;
    public GameObject? costBG, costIcon, costFree, costItemObj, costItemFree;
    public Label? costText, costItemValue;
    public GameObject? optionLayout, timerOption, timerObject, limitObject, stepupOption, stepupState;
    public ImageArray? Limit10, Limit1, TimerH10, TimerH1, TimerM10, TimerM1, TimerS10, TimerS1;
    public GameObject? AppealOption;
    public ImageArray? AppealBgs;
    public Label? AppealMessageText;
    public GameObject? DiscountObject;
    public Label? DiscountValueStrObject;

    private GachaButtonParam? m_GachaButtonParam;
    /// <summary>
    /// On the scale of Clock.Now; RefreshTimerOption moves it one second ahead each time.
    /// </summary>
    private float mNextUpdateTime;

    /// <summary>Asks for the button to be drawn anew before it is next seen.</summary>
    public bool UpdateTrigger { get; set; }

    /// <summary>
    /// Stores null as well, and returns false for it; UpdateUI then logs an error and draws
    /// nothing.
    /// </summary>
    public bool SetupGachaButtonParam(GachaButtonParam? param) => (m_GachaButtonParam = param) is not null;

    /// <summary>
    /// Replaces all earlier listeners, so that setting up the button again doesn't make one press
    /// act twice. A null action leaves the old ones in place.
    /// </summary>
    public bool SetGachaButtonEvent(Action? action)
    {
        if (action is null || gachaBtn.Get<Button>() is not { } button) return false;
        button.Clicked.RemoveAll();
        button.Clicked.Add(action);
        return true;
    }

    public void OnClick() => gachaBtn.Get<Button>()?.Clicked.Invoke();

    public bool UpdateUI()
    {
        if (m_GachaButtonParam is not { } param)
        {
            DebugUtility.LogError("GachaButtonParamがNullです.");
            return false;
        }
        UpdateCostBG(param);
        UpdateButtonImage(param);
        UpdateButtonText(param);
        if (param.IsDiscount && Hub.MasterParam.GetItemParam(param.DiscountItem) is { } item) GameUtility.SetText(DiscountValueStrObject, item.value);
        Show(DiscountObject, param.IsDiscount);
        UpdateOptionObject(param);
        RefreshTimerOption(param);
        return true;
    }

    protected override void LateUpdate()
    {
        // A full drawing includes the timer, hence the else. The flag is cleared even if UpdateUI
        // fails, so the error isn't logged anew in each frame.
        if (UpdateTrigger) UpdateUI();
        else if (m_GachaButtonParam is { HasFreeDraws: true } param && Clock.Now >= mNextUpdateTime) RefreshTimerOption(param);
        UpdateTrigger = false;
    }

    private static void Show(GameObject? part, bool on) => GameUtility.SetGameObjectActive(part, on);

    private void UpdateCostBG(GachaButtonParam param)
    {
        bool item = param.CostType == GachaCostType.ITEM;
        Show(costBG, !item);
        // The parent holds more than the background: a ticket hides it whole, while an item hides
        // just costBG inside it.
        Show(costBG.OrNull()?.Transform.Parent, param.CostType != GachaCostType.TICKET);
        Show(costItemObj, item);
        // Picture 0 stands for both kinds of coin cost, and picture 1 for the rest.
        costIcon.OrNull()?.Get<ImageArray>()?.ImageIndex = param.CostType is GachaCostType.COIN or GachaCostType.COIN_P ? 0 : 1;
        if (!item || !costItemObj) return;
        DataSource.Bind(costItemObj!, Hub.MasterParam.GetItemParam(param.ItemIname));
        GameParameter.UpdateAll(costItemObj!);
    }

    private void UpdateButtonImage(GachaButtonParam param)
    {
        if (gachaBtn.Get<ImageArray>() is not { Images.Length: > 0 } face) return;
        // The first arm looks at no cost type, so a summon that is best now gets the shining face
        // even if it costs an item or paid coins.
        int index = param.CostType switch
        {
            _ when IsBest(param) => BUTTON_IMAGE_MANY,
            GachaCostType.ITEM => BUTTON_IMAGE_ITEM,
            GachaCostType.COIN_P => BUTTON_IMAGE_COIN_PAID,
            _ => BUTTON_IMAGE_DEFAULT,
        };
        // A button with fewer pictures falls back to the default: with two pictures,
        // BUTTON_IMAGE_ITEM (2) becomes 0.
        face.ImageIndex = index < face.Images.Length ? index : BUTTON_IMAGE_DEFAULT;
        // Faces without a colour of their own leave the words as they are.
        if (face.ImageIndex >= WordColors.Length) return;
        foreach (var words in gachaBtn.AllInChildren<Label>(inactive: true)) words.Color = WordColors[face.ImageIndex];
    }

    /// <summary>
    /// What is free, or good now. Only when nothing of the kind waits, under any tab, does it shine to summon many, for those who can pay it; and gems are
    /// well spent only where all who are featured would be new, or all newcomers who are left are featured.
    /// </summary>
    private static bool IsBest(GachaButtonParam param)
    {
        // Comes before the free check: while the player still has to choose who is featured, even
        // a free summon doesn't shine.
        if (param.AwaitsChoice) return false;
        if (param.IsGoodNow || param.IsFree(Hub.Player)) return true;
        // From here on it is about paying, which is advised only for summons of several at once.
        // With RichEnough at 3, one that costs 10,000 gold needs 30,000 in hand.
        if (param.ExecNum <= 1 || SomethingBetterWaits(param.Category)) return false;
        return param.CostType switch
        {
            GachaCostType.GOLD => param.FixCost * RichEnough <= Hub.Player.Gold,
            GachaCostType.COIN => param.FixCost <= Hub.Player.Coin && param.FeaturesNewcomers,
            _ => false,
        };
    }

    /// <summary>
    /// Gold summons are held back only by a free gold summon. All others give way to a free coin
    /// summon, a PennySource that isn't empty, or advice on whichever summon in Hub.Gachas.
    /// </summary>
    private static bool SomethingBetterWaits(GachaCategory category) => category == GachaCategory.DEFAULT_NORMAL
        ? Hub.Player.CheckFreeGachaGold()
        : Hub.Player.CheckFreeGachaCoin() || Hub.PennySource != "" || Hub.Gachas.Any(static gacha => gacha.advice != SummonAdvice.None);

    private void UpdateButtonText(GachaButtonParam param) =>
        GameUtility.SetText(ButtonTextObject, param.ButtonText != "" ? param.ButtonText : LocalizedText.Get("sys.BTN_MULTI_GACHA", param.ExecNum));

    /// <summary>
    /// Also called from the timer's refresh, so that the price turns to free as soon as the wait is
    /// over.
    /// </summary>
    private void UpdateCostNumber(GachaButtonParam param)
    {
        bool free = param.IsFree(Hub.Player);
        Show(costFree, free);
        Show(costItemFree, free);
        Show(costText, !free);
        Show(costItemValue, !free);
        GameUtility.SetText(param.CostType == GachaCostType.ITEM ? costItemValue : costText, param.FixCost);
    }

    private void UpdateOptionObject(GachaButtonParam param)
    {
        // Steps and timer share optionLayout, and steps win: a step-up summon with free draws
        // shows no timer.
        bool steps = stepupState && param.IsStepUp && param.IsShowStepup;
        Show(optionLayout, steps || param.HasFreeDraws);
        Show(stepupOption, steps);
        Show(timerOption, !steps && param.HasFreeDraws);
        // StepIndex counts from 0, the display from 1: index 2 of 5 reads as 3 and 5.
        if (steps) UpdateStepup(param.StepIndex + 1, param.StepMax);
        Show(AppealOption, param.AppealText != "");
        GameUtility.SetText(AppealMessageText, param.AppealText);
        // The cast turns a negative type into a huge number, so one comparison rejects both -1 and
        // types past the last picture; the old picture then stays.
        if (AppealBgs && (uint)param.AppealType < AppealBgs!.Images.Length) AppealBgs.ImageIndex = param.AppealType;
    }

    private void UpdateStepup(int step, int max)
    {
        GachaDigits.ShowNumber(Digit("current_10"), Digit("current_1"), step);
        GachaDigits.ShowNumber(Digit("max_10"), Digit("max_1"), max);

        ImageArray? Digit(string name) => stepupState!.Transform.Find(name)?.Get<ImageArray>();
    }

    private void RefreshTimerOption(GachaButtonParam param)
    {
        mNextUpdateTime = Clock.Now + 1;
        UpdateCostNumber(param);
        // Buttons without free draws come here from UpdateUI just for their price.
        if (!param.HasFreeDraws) return;
        var player = Hub.Player;
        // Gold has a number of free draws left, while coins count as a single one, so for coins
        // the timer depends on readiness alone.
        var (seconds, left, ready) = param.Category == GachaCategory.DEFAULT_NORMAL
            ? (player.GetNextFreeGachaGoldCoolDownSec(), player.FreeGachaGoldLeft, player.CheckFreeGachaGold())
            : (player.GetNextFreeGachaCoinCoolDownSec(), 1, player.CheckFreeGachaCoin());
        // With a draw ready, or none left, there is nothing to count down to, and the number left
        // is shown instead.
        bool waits = !ready && left > 0;
        Show(timerObject, waits);
        Show(limitObject, !waits);
        GachaDigits.ShowNumber(Limit10, Limit1, left);
        // Splits the seconds as a clock does: 3725 gives 1 hour, 3725 / 60 % 60 = 2 minutes and 5
        // seconds, shown as 01, 02, 05.
        GachaDigits.ShowPair(TimerH10, TimerH1, (int)(seconds / 3600));
        GachaDigits.ShowPair(TimerM10, TimerM1, (int)(seconds / 60 % 60));
        GachaDigits.ShowPair(TimerS10, TimerS1, (int)(seconds % 60));
    }
}
