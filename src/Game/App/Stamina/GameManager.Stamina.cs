/*
 * Runs the restoring of stamina from the first offer to the server's answer.
 * StartBuyStaminaSequence opens the food window if there is food, and otherwise asks about coins;
 * a yes leads to ContinueBuyStamina, which checks and sends the request, and OnBuyStamina takes
 * the answer. Too few coins lead to ConfirmBuyCoin and the purchase dialog. These share the window
 * field and the two callbacks.
 */
using System.Collections;

namespace VIDA;

// Restoring stamina: with food that the player has, or for coins.
public partial class GameManager
{
    /// <summary>
    /// Holds the question first, then the purchase dialog that follows it.
    /// </summary>
    private GameObject? mBuyCoinWindow;
    /// <summary>
    /// ConfirmBuyCoin overwrites both callbacks, so a second call drops those still pending. Each
    /// is cleared before it runs, so it runs at most once and may itself ask again.
    /// </summary>
    private BuyCoinEvent? mOnBuyCoinEnd;
    private BuyCoinEvent? mOnBuyCoinCancel;

    public delegate void BuyCoinEvent();

    public bool IsBuyCoinWindowOpen => mBuyCoinWindow;

    /// <summary>Offers to restore stamina, by food first.</summary>
    /// <param name="staminaLacking">The player wanted something that takes more than there is.</param>
    public void StartBuyStaminaSequence(bool staminaLacking, PartyWindow2? window = null)
    {
        if (mPlayer.IsHaveHealAPItems())
        {
            StartTask(StartBuyStaminaSequence2(window, staminaLacking));
            return;
        }
        OfferStaminaForCoins(staminaLacking);
    }

    public void OfferStaminaForCoins(bool staminaLacking)
    {
        string question = staminaLacking ? "sys.STAMINA_NOT_ENOUGH" : "sys.RESET_STAMINA";
        // The text goes in as a function, so price and loss are worked out when the box calls it.
        // With no buys left, the player sees the limit and no question.
        if (mPlayer.StaminaBuysLeft == 0) TellStaminaLimit();
        else UIUtility.ConfirmBox(() => StaminaQuestion(question), ContinueBuyStamina);
    }

    /// <summary>Names the price, and what of the stamina would be lost since the crew can't hold it.</summary>
    public string StaminaQuestion(string text)
    {
        // If 60 would be added but only 45 fit, lost is 15 and the text gains the sentence on
        // spilling; at 0 that part is empty.
        int add = mMasterParam.FixParam.StaminaAdd, lost = add - mPlayer.StaminaToGain(add);
        return LocalizedText.Get(text, mPlayer.GetStaminaRecoveryCost(), add, mPlayer.StaminaBuysLeft, lost > 0 ? LocalizedText.Get("sys.STAMINA_SPILLS", lost) : "");
    }

    /// <summary>
    /// Runs as a task that lives as long as the food window and then removes the canvas it pushed
    /// for it.
    /// </summary>
    public IEnumerator StartBuyStaminaSequence2(PartyWindow2? window, bool forQuest = true)
    {
        yield return null;
        var load = AssetManager.LoadAsync<GameObject>("UI/HealAP");
        while (load is { isDone: false }) yield return null;
        // Ends before a canvas is pushed, so a failed load leaves nothing on the screen.
        if (load?.asset is not GameObject template) yield break;
        var canvas = UIUtility.PushCanvas();
        var screen = Objects.Copy(template, canvas.Transform);
        if (screen.Get<HealAp>() is { } food)
        {
            food.Refresh(forQuest, window, false);
            while (food) yield return null;
        }
        Objects.Destroy(canvas.GameObject);
    }

    /// <summary>
    /// The order matters: limit, room, coins, connection. Both helpers return true when all is
    /// well, despite their names, and tell the player otherwise; stopping at the first failure
    /// keeps it to one message. Offline, nothing is sent and nothing is said.
    /// </summary>
    public void ContinueBuyStamina()
    {
        if (mPlayer.StaminaBuysLeft == 0) TellStaminaLimit();
        else if (NotRequiredHeal() && CoinShortage() && Network.Mode != Network.EConnectMode.Offline)
            Network.RequestAPI(new ReqItemAddStmPaid(OnBuyStamina));
    }

    /// <summary>Whether there is room for more; if not, the player is told.</summary>
    public bool NotRequiredHeal()
    {
        if (mPlayer.Stamina < mPlayer.StaminaStockCap) return true;
        UIUtility.SystemMessage(LocalizedText.Get("sys.STAMINAFULL"), null);
        return false;
    }

    /// <summary>Whether the coins suffice; if not, the player may buy some.</summary>
    public bool CoinShortage()
    {
        if (mPlayer.Coin >= mPlayer.GetStaminaRecoveryCost()) return true;
        ConfirmBuyCoin(null, null);
        return false;
    }

    public void ConfirmBuyCoin(BuyCoinEvent? onEnd, BuyCoinEvent? onCancel)
    {
        (mOnBuyCoinEnd, mOnBuyCoinCancel) = (onEnd, onCancel);
        mBuyCoinWindow = UIUtility.ConfirmBox(LocalizedText.Get("sys.OUT_OF_COIN_CONFIRM_BUY_COIN"), _ => StartBuyCoinSequence(), OnBuyCoinConfirmCancel);
    }

    public void StartBuyCoinSequence()
    {
        // Without a template no dialog opens, and the end callback stays stored.
        if (GameSettings.Instance.Dialog_BuyCoin.OrNull() is not { } template) return;
        GlobalVars.SelectedPurchaseType = GlobalVars.PurchaseType.Gems;
        mBuyCoinWindow = Objects.Copy(template);
        // The end is taken from the dialog's destruction, so the callback doesn't say whether
        // coins were bought.
        mBuyCoinWindow.RequireComponent<DestroyEventListener>().Listeners += OnBuyCoinEnd;
    }

    private void OnBuyCoinEnd(GameObject go)
    {
        (var tell, mOnBuyCoinEnd) = (mOnBuyCoinEnd, null);
        tell?.Invoke();
    }

    private void OnBuyCoinConfirmCancel(GameObject? go)
    {
        (var tell, mOnBuyCoinCancel) = (mOnBuyCoinCancel, null);
        tell?.Invoke();
    }

    private static void TellStaminaLimit() => UIUtility.NegativeSystemMessage("", LocalizedText.Get("sys.STAMINA_BUY_LIMIT"), null);

    private void OnBuyStamina(WWWResult www)
    {
        // Only these two refusals are handled here; other errors go on to Answer.Take.
        if (Network.IsError && Network.ErrCode is Network.EErrCode.StaminaCoinShort or Network.EErrCode.AddStaminaLimit)
        {
            // The player has bought something on another device.
            bool isShort = Network.ErrCode == Network.EErrCode.StaminaCoinShort;
            // The code has been read into isShort by now, so the choice below doesn't depend on
            // what the reset leaves.
            Network.RemoveAPI();
            Network.ResetError();
            if (isShort) ConfirmBuyCoin(null, null);
            else TellStaminaLimit();
            return;
        }
        // Worked out before the answer is taken, since that changes coins and stamina; afterwards
        // both numbers would describe the next purchase.
        int price = mPlayer.GetStaminaRecoveryCost(), gained = mPlayer.StaminaToGain(mMasterParam.FixParam.StaminaAdd);
        // Null means that the answer wasn't taken, so nothing is tracked or announced.
        if (Answer.Take<Json_PlayerDataAll>(www, body => mPlayer.Deserialize(body.player, PlayerData.EDeserializeFlags.Coin | PlayerData.EDeserializeFlags.Stamina)) is null) return;
        AnalyticsManager.TrackOriginalCurrencyUse(ESaleType.Coin, price, "BuyStamina");
        UIUtility.SystemMessage(LocalizedText.Get("sys.STAMINARECOVERED", gained), null);
        // Sent last, when the player data already hold the new coins.
        GlobalEvent.Invoke("REFRESH_COIN_STATUS", this);
    }
}

/// <summary>
/// Passes no price or amount along with the request.
/// </summary>
public class ReqItemAddStmPaid(Network.ResponseCallback response) : WebAPI("item/addstmpaid", response);
