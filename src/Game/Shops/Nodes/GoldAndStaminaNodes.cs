/*
 * Buys gold or stamina for coins, after a question if Confirm is set, and closes such questions on
 * demand. OnActivate opens the question or goes straight to SendRequest, which checks the player's
 * local data and either ends at a refusal output or sends the request from Ask. Take stores the
 * answer, On turns known server errors into the same messages as the local refusals, and Done adds
 * what follows a purchase. The open question is kept in a static field, which lets the closing
 * node reach it without knowing who asked.
 */
using static VIDA.Network;
using static VIDA.PlayerData;

namespace VIDA;

/// <summary>Buys gold, with coins that were given.</summary>
[NodeType("System/Buy/BuyGold", DefaultNodeColor)]
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input, 0)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output, 1)]
[Pin(PIN_OUT_NOT_ENOUGH_COIN, "コインが足りない", PinTypes.Output, 2)]
[Pin(PIN_OUT_BUY_LIMIT, "購入回数制限", PinTypes.Output, 3)]
[Pin(PIN_OUT_CANCELLED, "購入をキャンセル", PinTypes.Output, 4)]
public class FlowNode_BuyGold : RequestNode<Json_PlayerDataAll>
{
    public const int PIN_IN_REQUEST = 0, PIN_OUT_SUCCESS = 1, PIN_OUT_NOT_ENOUGH_COIN = 2, PIN_OUT_BUY_LIMIT = 3, PIN_OUT_CANCELLED = 4;

    /// <summary>
    /// Static, so nodes of this type share it, and a later question takes the place of an earlier
    /// one.
    /// </summary>
    public static GameObject? ConfirmBoxObj;

    public bool Confirm, ShowResult;

    private static int Amount => Master.FixParam.BuyGoldAmount;
    /// <summary>
    /// Paid coins are left out, so a player with enough of them can still be refused; the question
    /// shows them as a separate number.
    /// </summary>
    private static int GivenCoins => Player.FreeCoin + Player.ComCoin;

    public static int getRequiredCoin() => Master.FixParam.BuyGoldCost;

    public override void OnActivate(int pinID)
    {
        // An activation that comes while the node is enabled is dropped, so a running purchase is
        // not started twice.
        if (pinID != PIN_IN_REQUEST || Enabled) return;
        if (!Confirm || Player.GoldBuysLeft == 0) SendRequest(); // nobody is asked for what will be refused
        else ConfirmBoxObj = UIUtility.ConfirmBox(static () => LocalizedText.Get("sys.BUYGOLD", getRequiredCoin(), Amount, Player.PaidCoin, GivenCoins, Player.GoldBuysLeft),
            SendRequest, () => Finish(PIN_OUT_CANCELLED));
    }

    /// <summary>
    /// Both checks use the figures at the moment of the player's yes, not those from when the
    /// question opened. Coins come first, so a player short of coins and of purchases hears about
    /// the coins.
    /// </summary>
    private void SendRequest()
    {
        if (GivenCoins < getRequiredCoin())
        {
            OutOfCoin();
            Finish(PIN_OUT_NOT_ENOUGH_COIN);
        }
        else if (Player.GoldBuysLeft == 0)
        {
            OutOfBuyCount();
            Finish(PIN_OUT_BUY_LIMIT);
        }
        else Send(Ask, PIN_OUT_SUCCESS);
    }

    protected override WebAPI Ask() => new ReqBuyGold(getRequiredCoin(), ResponseCallback);

    protected override void Take(Json_PlayerDataAll body) => Require(Player.Deserialize(body.player, EDeserializeFlags.Gold | EDeserializeFlags.Coin));

    /// <summary>
    /// The local checks ran before, but the server may have other figures. Its refusal then gives
    /// the message that a local one would have given.
    /// </summary>
    protected override Action On(EErrCode code) => code switch
    {
        EErrCode.GoldBuyLimit => Back(OutOfBuyCount),
        EErrCode.GoldBuyCostShort => Back(OutOfCoin),
        _ => Refuse,
    };

    /// <summary>
    /// The cost and the amount come from FixParam, not from the answer, so the report and the
    /// message name the fixed values.
    /// </summary>
    protected override void Done(int pin)
    {
        AnalyticsManager.TrackOriginalCurrencyUse(ESaleType.Coin, getRequiredCoin(), "BuyGold");
        if (ShowResult)
        {
            UIUtility.SystemMessage(LocalizedText.Get("sys.GOLDBOUGHT", getRequiredCoin(), Amount), null);
            Player.OnGoldChange(Amount);
        }
        Player.OnBuyGold();
        Hub.OnAbilityRankUpCountChange?.Invoke(Player.AbilityRankUpCountNum);
        base.Done(pin);
    }

    private void OutOfCoin() => Decline(LocalizedText.Get("sys.OUTOFFREECOIN", getRequiredCoin(), Amount));

    private void OutOfBuyCount() => Decline(LocalizedText.Get("sys.GOLD_BUY_LIMIT"));

    /// <summary>
    /// ShowResult decides about the message alone; choosing the output is left to the caller.
    /// </summary>
    private void Decline(string why)
    {
        if (ShowResult) UIUtility.NegativeSystemMessage("", why, null);
    }
}

[NodeType("System/Buy/BuyStamina", DefaultNodeColor)]
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input, 0)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output, 1)]
[Pin(PIN_OUT_STAMINA_FULL, "スタミナ満タン", PinTypes.Output, 3)]
[Pin(PIN_OUT_NOT_ENOUGH_COIN, "コインが足りなかった", PinTypes.Output, 4)]
[Pin(PIN_OUT_BUY_LIMIT, "購入回数制限", PinTypes.Output, 5)]
[Pin(PIN_OUT_CLOSE, "Close", PinTypes.Output, 6)]
public class FlowNode_BuyStamina : RequestNode<Json_PlayerDataAll>
{
    public const int PIN_IN_REQUEST = 0;
    public const int PIN_OUT_SUCCESS = 1, PIN_OUT_STAMINA_FULL = 3, PIN_OUT_NOT_ENOUGH_COIN = 4, PIN_OUT_BUY_LIMIT = 5, PIN_OUT_CLOSE = 6;

    public static GameObject? ConfirmBoxObj;

    public bool Confirm, ShowResult;

    private static FixParam Fix => Master.FixParam;

    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_IN_REQUEST || Enabled) return;
        // With no purchases left the question is skipped and SendRequest refuses, naming full
        // stamina or too few coins instead if one of those applies as well.
        if (!Confirm || Player.StaminaBuysLeft == 0) SendRequest();
        else ConfirmBoxObj = UIUtility.ConfirmBox(static () => Hub.StaminaQuestion("sys.RESET_STAMINA"), SendRequest, () => OnClose(null));
    }

    protected override WebAPI Ask() => new ReqItemAddStmPaid(ResponseCallback);

    protected override void Take(Json_PlayerDataAll body)
    {
        // The gain has to be worked out before Deserialize stores the new stamina, or it would be
        // measured from the refilled value.
        int gained = Player.StaminaToGain(Fix.StaminaAdd);
        Require(Player.Deserialize(body.player, EDeserializeFlags.Coin | EDeserializeFlags.Stamina));
        // The answer is already stored here, so the old cost is asked for; the current one may be
        // that of the next purchase.
        AnalyticsManager.TrackOriginalCurrencyUse(ESaleType.Coin, Player.GetStaminaRecoveryCost(getOldCost: true), "BuyStamina");
        if (ShowResult) UIUtility.SystemMessage(LocalizedText.Get("sys.STAMINARECOVERED", gained), null);
    }

    /// <summary>
    /// These are the messages of SendRequest again, for refusals that come from the server.
    /// </summary>
    protected override Action On(EErrCode code) => code switch
    {
        EErrCode.StaminaCoinShort => Back(OutOfCoin),
        EErrCode.AddStaminaLimit => Back(OutOfBuyCount),
        _ => Refuse,
    };

    protected override void Done(int pin)
    {
        MySound.Instance.PlaySEOneShot("SE_0011");
        base.Done(pin);
    }

    /// <summary>
    /// The first check that applies decides: a player with full stamina and no coins is told about
    /// the stamina only.
    /// </summary>
    private void SendRequest()
    {
        // Held against Player.Coin below, whereas gold is paid from the given coins alone.
        int price = Player.GetStaminaRecoveryCost();
        if (Player.Stamina >= Fix.StaminaStockCap) Decline(StaminaFull, PIN_OUT_STAMINA_FULL);
        else if (Player.Coin < price) Decline(OutOfCoin, PIN_OUT_NOT_ENOUGH_COIN);
        else if (Player.StaminaBuysLeft == 0) Decline(OutOfBuyCount, PIN_OUT_BUY_LIMIT);
        else
        {
            // Offline, the coins and the stamina are changed here, directly on the player.
            if (IsOffline)
            {
                Player.DEBUG_CONSUME_COIN(price);
                Player.DEBUG_REPAIR_STAMINA();
            }
            Send(Ask, PIN_OUT_SUCCESS);
        }

        // Two outputs can follow one refusal: the pin given here at once, and Close when the
        // player dismisses the message. Without ShowResult there is no message, and so no Close.
        void Decline(Action tell, int pin)
        {
            tell();
            Finish(pin);
        }
    }

    private void StaminaFull()
    {
        if (ShowResult) UIUtility.SystemMessage(LocalizedText.Get("sys.STAMINAFULL"), OnClose);
    }

    private void OutOfCoin()
    {
        if (ShowResult) UIUtility.NegativeSystemMessage("", LocalizedText.Get("sys.OUTOFCOIN"), OnClose);
    }

    private void OutOfBuyCount()
    {
        if (ShowResult) UIUtility.NegativeSystemMessage("", LocalizedText.Get("sys.STAMINA_BUY_LIMIT"), OnClose);
    }

    /// <summary>
    /// A no to the question and the dismissal of a refusal both end up here. The message about a
    /// successful purchase passes no callback and does not.
    /// </summary>
    private void OnClose(GameObject? go) => ActivateOutputLinks(PIN_OUT_CLOSE);
}

/// <summary>Closes the questions about gold and stamina that may still be open.</summary>
[NodeType("System/Buy/ClosePopupPlayerStatus", DefaultNodeColor)]
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input, 0)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output, 1)]
public class FlowNode_ClosePopupPlayerStatus : FlowNode
{
    public const int PIN_IN_REQUEST = 0, PIN_OUT_SUCCESS = 1;

    /// <summary>
    /// Success follows even if no question was ever opened or its box has no dialog, because each
    /// step of the lookup may be null.
    /// </summary>
    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_IN_REQUEST) return;
        FlowNode_BuyGold.ConfirmBoxObj.OrNull()?.Get<UIDialog>()?.BeginClose();
        FlowNode_BuyStamina.ConfirmBoxObj.OrNull()?.Get<UIDialog>()?.BeginClose();
        // With the references dropped, a second call does not try to close the same boxes again.
        FlowNode_BuyGold.ConfirmBoxObj = FlowNode_BuyStamina.ConfirmBoxObj = null;
        ActivateOutputLinks(PIN_OUT_SUCCESS);
    }
}
