using static VIDA.Network;
using static VIDA.PlayerData;

namespace VIDA;

/// <summary>Buys gold, with coins that were given.</summary>
[NodeType("System/Buy/BuyGold", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input, 0)]
[Pin(1, "Success", PinTypes.Output, 1)]
[Pin(2, "コインが足りない", PinTypes.Output, 2)]
[Pin(3, "購入回数制限", PinTypes.Output, 3)]
[Pin(4, "購入をキャンセル", PinTypes.Output, 4)]
public class FlowNode_BuyGold : RequestNode<Json_PlayerDataAll>
{
    public static GameObject? ConfirmBoxObj;

    public bool Confirm, ShowResult;

    private static string Amount => ShopGoods.Grouped(Master.FixParam.BuyGoldAmount);
    private static int GivenCoins => Player.FreeCoin + Player.ComCoin;

    public static int getRequiredCoin() => Master.FixParam.BuyGoldCost;

    public override void OnActivate(int pinID)
    {
        if (pinID != 0 || Enabled) return;
        if (!Confirm) SendRequest();
        else ConfirmBoxObj = UIUtility.ConfirmBox(static () => LocalizedText.Get("sys.BUYGOLD", getRequiredCoin(), Amount, Player.PaidCoin, GivenCoins, Player.GoldBuysLeft), SendRequest, () => Finish(4));
    }

    private void SendRequest()
    {
        if (GivenCoins < getRequiredCoin())
        {
            OutOfCoin();
            Finish(2);
        }
        else if (Player.GoldBuysLeft == 0)
        {
            OutOfBuyCount();
            Finish(3);
        }
        else Send(Ask, 1);
    }

    protected override WebAPI Ask() => new ReqBuyGold(getRequiredCoin(), ResponseCallback);

    protected override void Take(Json_PlayerDataAll body) => Require(Player.Deserialize(body.player, EDeserializeFlags.Gold | EDeserializeFlags.Coin));

    protected override Action On(EErrCode code) => code switch
    {
        EErrCode.GoldBuyLimit => Back(OutOfBuyCount),
        EErrCode.GoldBuyCostShort => Back(OutOfCoin),
        _ => Refuse,
    };

    protected override void Done(int pin)
    {
        AnalyticsManager.TrackOriginalCurrencyUse(ESaleType.Coin, getRequiredCoin(), "BuyGold");
        if (ShowResult)
        {
            UIUtility.SystemMessage(LocalizedText.Get("sys.GOLDBOUGHT", getRequiredCoin(), Amount), null);
            Player.OnGoldChange(Master.FixParam.BuyGoldAmount);
        }
        Player.OnBuyGold();
        Hub.OnAbilityRankUpCountChange?.Invoke(Player.AbilityRankUpCountNum);
        base.Done(pin);
    }

    private void OutOfCoin() => Decline(LocalizedText.Get("sys.OUTOFFREECOIN", getRequiredCoin(), Amount));

    private void OutOfBuyCount() => Decline(LocalizedText.Get("sys.GOLD_BUY_LIMIT"));

    private void Decline(string why)
    {
        if (ShowResult) UIUtility.NegativeSystemMessage("", why, null);
    }
}

[NodeType("System/Buy/BuyStamina", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input, 0)]
[Pin(1, "Success", PinTypes.Output, 1)]
[Pin(3, "スタミナ満タン", PinTypes.Output, 3)]
[Pin(4, "コインが足りなかった", PinTypes.Output, 4)]
[Pin(5, "購入回数制限", PinTypes.Output, 5)]
[Pin(6, "Close", PinTypes.Output, 6)]
public class FlowNode_BuyStamina : RequestNode<Json_PlayerDataAll>
{
    public static GameObject? ConfirmBoxObj;

    public bool Confirm, ShowResult;

    private static FixParam Fix => Master.FixParam;

    public override void OnActivate(int pinID)
    {
        if (pinID != 0 || Enabled) return;
        if (!Confirm) SendRequest();
        else ConfirmBoxObj = UIUtility.ConfirmBox(static () => Hub.StaminaQuestion("sys.RESET_STAMINA"), SendRequest, () => OnClose(null));
    }

    protected override WebAPI Ask() => new ReqItemAddStmPaid(ResponseCallback);

    protected override void Take(Json_PlayerDataAll body)
    {
        int gained = Player.StaminaToGain(Fix.StaminaAdd);
        Require(Player.Deserialize(body.player, EDeserializeFlags.Coin | EDeserializeFlags.Stamina));
        AnalyticsManager.TrackOriginalCurrencyUse(ESaleType.Coin, Player.GetStaminaRecoveryCost(getOldCost: true), "BuyStamina");
        if (ShowResult) UIUtility.SystemMessage(LocalizedText.Get("sys.STAMINARECOVERED", gained), null);
    }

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

    private void SendRequest()
    {
        int price = Player.GetStaminaRecoveryCost();
        if (Player.Stamina >= Fix.StaminaStockCap) Decline(StaminaFull, 3);
        else if (Player.Coin < price) Decline(OutOfCoin, 4);
        else if (Player.StaminaBuysLeft == 0) Decline(OutOfBuyCount, 5);
        else
        {
            if (IsOffline)
            {
                Player.DEBUG_CONSUME_COIN(price);
                Player.DEBUG_REPAIR_STAMINA();
            }
            Send(Ask, 1);
        }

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

    private void OnClose(GameObject? go) => ActivateOutputLinks(6);
}

/// <summary>Closes the questions about gold and stamina that may still be open.</summary>
[NodeType("System/Buy/ClosePopupPlayerStatus", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input, 0)]
[Pin(1, "Success", PinTypes.Output, 1)]
public class FlowNode_ClosePopupPlayerStatus : FlowNode
{
    public override void OnActivate(int pinID)
    {
        if (pinID != 0) return;
        FlowNode_BuyGold.ConfirmBoxObj.OrNull()?.Get<UIDialog>()?.BeginClose();
        FlowNode_BuyStamina.ConfirmBoxObj.OrNull()?.Get<UIDialog>()?.BeginClose();
        FlowNode_BuyGold.ConfirmBoxObj = FlowNode_BuyStamina.ConfirmBoxObj = null;
        ActivateOutputLinks(1);
    }
}
