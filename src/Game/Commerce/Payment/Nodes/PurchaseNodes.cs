/*
 * Runs the steps of a purchase as nodes of a flow graph, each started by an input pin and left
 * through the pin of its outcome. The request nodes build a call in Ask, read a good answer in
 * Take and turn an error code into a pin in On. The purchase, resume and birthday nodes subscribe
 * to an event of PaymentManager, start the work there, and unsubscribe once the outcome is known
 * or the node is destroyed. What is being bought is read from GlobalVars, so it must be chosen
 * before these steps start.
 */
using static VIDA.Network;
using static VIDA.PaymentManager;

namespace VIDA;

/// <summary>Asks the server whether this player may buy the chosen product or bundle now.</summary>
[NodeType("Payment/CheckChargeLimit", DefaultNodeColor)]
[Pin(0, "Start", PinTypes.Input, 0), Pin(100, "Success", PinTypes.Output, 100), Pin(200, "Error", PinTypes.Output, 200)]
[Pin(201, "NonAge", PinTypes.Output, 201), Pin(202, "NeedCheck", PinTypes.Output, 202), Pin(203, "NeedBirthday", PinTypes.Output, 203)]
[Pin(204, "LimitOver", PinTypes.Output, 204), Pin(205, "VipRemains", PinTypes.Output, 205), Pin(206, "PremiumRemains", PinTypes.Output, 206)]
[Pin(207, "PremiumInvaid", PinTypes.Output, 207), Pin(208, "ExpansionTermRemains", PinTypes.Output, 208)]
[Pin(209, "CanNotBuyUnlockLv", PinTypes.Output, 209)]
public class FlowNode_PaymentCheckChargeLimit : RequestNode<JSON_ChargeCheckResponse>
{
    /// <summary>
    /// The first age that is not sent to NonAge: 19 leaves through 201, while 20 goes on to the
    /// agreement check.
    /// </summary>
    public const int OfAge = 20;

    protected override (int Input, int Output) Way => (0, 100);

    protected override WebAPI? Ask()
    {
        var (payment, id) = (PaymentManager.Instance, GlobalVars.SelectedProductID);
        // Products are searched before bundles. If neither has a store entry for the ID, the node
        // leaves through 200 without asking the server.
        var sold = payment.GetProduct(id)?.store ?? payment.GetBundle(id)?.store;
        return sold == null ? Skip(200) : new ReqChargeCheck(sold.ID, sold.Price, true, ResponseCallback);
    }

    /// <summary>
    /// The order of the tests decides which pin wins. A rejected ID comes first, so a player of 15
    /// with one rejected ID leaves through 204 and not 201. A player of 20 with none rejected gets
    /// 100 if IsAgree holds, else 202.
    /// </summary>
    protected override void Take(JSON_ChargeCheckResponse body)
    {
        (Outcome, string status) = body.reject_ids is { Length: > 0 } ? (204, "LimitOver") : body.age < OfAge ? (201, "NonAge")
            : PaymentManager.Instance.IsAgree() ? (100, "Success") : (202, "NeedCheck");
        FlowNode_SendLogMessage.PurchaseFlow(Outcome == 204 ? GlobalVars.SelectedProductID : null, "charge/check", status);
    }

    protected override Action On(EErrCode code)
    {
        FlowNode_SendLogMessage.PurchaseFlow(null, "charge/check", "Network.IsError:" + code);
        // These refusals arrive as error codes and not in a body, so 203 and 205 to 209 are
        // reached only from here. A code without a pin of its own ends at 200.
        return Leave(code switch
        {
            EErrCode.ChargeAge000 => 203,
            EErrCode.ChargeVipRemains => 205,
            EErrCode.ChargePremiumRemains => 206,
            EErrCode.ChargePremiumInvalid => 207,
            EErrCode.ExpansionTermRemains => 208,
            EErrCode.CanNotBuyUnlockLv => 209,
            _ => 200,
        });
    }
}

/// <summary>
/// Announces the coming purchase to the server by the product's iname. No error code has a pin of
/// its own here: each one is logged and ends at 200.
/// </summary>
[NodeType("Payment/Prepare", DefaultNodeColor)]
[Pin(0, "Start", PinTypes.Input, 0), Pin(100, "Success", PinTypes.Output, 100), Pin(200, "Error", PinTypes.Output, 200)]
public class FlowNode_PaymentPrepare : RequestNode<object>
{
    /// <summary>It goes on when there is nothing to prepare.</summary>
    public bool mErrorSuccess = true;

    protected override (int Input, int Output) Way => (0, 100);

    protected override WebAPI? Ask()
    {
        // Choosing a bundle sets the iname to null, so bundles send no request here. They go on
        // through 100 as long as mErrorSuccess is true, and stop at 200 otherwise.
        if (GlobalVars.SelectedProductIname is not { Length: > 0 } iname) return Skip(mErrorSuccess ? 100 : 200);
        // Only a step-up product sends its product ID along with the iname; for others null is
        // sent.
        bool isStep = Master.GetBuyCoinProductType(iname) == eProductType.BuyCoinStepupProduct;
        return new ReqProductChargePrepare(iname, isStep ? GlobalVars.SelectedProductID : null, ResponseCallback);
    }

    protected override void Take(object body) => FlowNode_SendLogMessage.PurchaseFlow(null, "charge/prepare", "Success");

    protected override Action On(EErrCode code)
    {
        FlowNode_SendLogMessage.PurchaseFlow(null, "charge/prepare", "NetworkError:" + code);
        return Tell(200);
    }
}

/// <summary>
/// Starts the purchase in the store and waits for PaymentManager to report how it ended. The node
/// has no time limit, so it listens until OnRequestPurchase is raised or it is destroyed.
/// </summary>
[NodeType("Payment/RequestPurchase", DefaultNodeColor)]
[Pin(0, "Start", PinTypes.Input, 0), Pin(100, "Success", PinTypes.Output, 100), Pin(200, "Error", PinTypes.Output, 200)]
[Pin(201, "AlreadyOwn", PinTypes.Output, 201), Pin(202, "Deferred", PinTypes.Output, 202), Pin(203, "Cancel", PinTypes.Output, 203)]
[Pin(204, "InsufficientBalances", PinTypes.Output, 204), Pin(205, "OverLimited", PinTypes.Output, 205)]
[Pin(206, "NeedBirthday", PinTypes.Output, 206), Pin(207, "Pending", PinTypes.Output, 207)]
public class FlowNode_PaymentRequestPurchase : FlowNode
{
    public override void OnActivate(int pinID)
    {
        if (pinID != 0) return;
        // Dropping an earlier subscription first keeps End from being called twice for one result
        // when the node is started again while it waits.
        StopListening();
        // Subscribe before the purchase starts, or a result raised during the call would be lost.
        // PaymentManager.OnNeedBirthday also takes a subscriber here as the sign that a purchase
        // is waiting.
        PaymentManager.Instance.OnRequestPurchase += End;
        PaymentManager.Instance.RequestPurchase(GlobalVars.SelectedProductID ?? "");
    }

    protected override void OnDestroy()
    {
        StopListening();
        base.OnDestroy();
    }

    /// <summary>
    /// Asks only for a manager that already exists, as this also runs while the node is being
    /// destroyed. Removing a handler that was not added does nothing.
    /// </summary>
    private void StopListening() => PaymentManager.GetInstanceIfInitialized()?.OnRequestPurchase -= End;

    private void End(ERequestPurchaseResult result)
    {
        // NONE means that the purchase finished without any outcome being noted, and it counts as
        // a cancel. PENDING_EXISTS has no case of its own and leaves through 200 like ERROR.
        var (pin, status) = result switch
        {
            ERequestPurchaseResult.SUCCESS => (100, "Success"),
            ERequestPurchaseResult.ALREADY_OWN => (201, "Alreadyown"),
            ERequestPurchaseResult.DEFERRED => (202, "Deferred"),
            ERequestPurchaseResult.NONE or ERequestPurchaseResult.CANCEL => (203, "Cancel"),
            ERequestPurchaseResult.INSUFFICIENT_BALANCES => (204, "Insufficient Balances"),
            ERequestPurchaseResult.OVER_LIMITED => (205, "Over Limited"),
            ERequestPurchaseResult.NEED_BIRTHDAY => (206, "Need Birthday"),
            ERequestPurchaseResult.PENDING => (207, "Pending"),
            _ => (200, "Error"),
        };
        FlowNode_SendLogMessage.PurchaseFlow(GlobalVars.SelectedProductID, "PaymentRequestPurchase", status);
        // Unsubscribe before the output fires. If the flow leads straight back to this node, the
        // new subscription would otherwise be removed here.
        StopListening();
        ActivateOutputLinks(pin);
    }
}

/// <summary>Has the store finish what was paid for and not delivered. It fails when nothing comes, which is the usual case.</summary>
[NodeType("Payment/PurchaseResume", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input, 0), Pin(10, "Success", PinTypes.Output, 10), Pin(11, "Failed", PinTypes.Output, 11)]
[Pin(100, "ConnectingDialogOpen", PinTypes.Output, 100), Pin(101, "ConnectingDialogClose", PinTypes.Output, 101)]
public class FlowNode_PurchaseResume : FlowNode
{
    /// <summary>
    /// Seconds left to wait for a delivery, counted down in Update.
    /// </summary>
    private float wait_time;
    private bool succeeded;

    public override void OnActivate(int pinID)
    {
        if (pinID != 0) return;
        (wait_time, succeeded, Enabled) = (5, false, true);
        // A second start during the wait begins the five seconds anew, and this keeps Note from
        // being subscribed twice.
        StopListening();
        // Must come before Resume, so that an order delivered during that call is counted too.
        PaymentManager.Instance.OnRequestSucceeded += Note;
        Vrn.Purchase.PurchaseManager.Instance.Resume();
        ActivateOutputLinks(100);
    }

    protected override void Update()
    {
        // A success ends the wait at the next update, otherwise the time must run out. With steps
        // of 0.5 seconds, the tenth brings 5 down to 0 and the node fails. Unscaled time keeps the
        // wait running when the game's time is slowed or stopped.
        if (!succeeded && (wait_time -= Clock.UnscaledDelta) > 0) return;
        // Switched off before the outputs fire, so that the result is given once and a restart
        // from an output stays switched on.
        Enabled = false;
        StopListening();
        // The connecting dialog is closed before the result goes out, so what follows doesn't open
        // beneath it.
        ActivateOutputLinks(101);
        ActivateOutputLinks(succeeded ? 10 : 11);
    }

    protected override void OnDestroy()
    {
        StopListening();
        base.OnDestroy();
    }

    /// <summary>
    /// Only sets the flag and leaves the outputs to Update. An order delivered inside Resume would
    /// otherwise close the dialog before pin 100 had opened it.
    /// </summary>
    private void Note() => succeeded = true;

    private void StopListening() => PaymentManager.GetInstanceIfInitialized()?.OnRequestSucceeded -= Note;
}

/// <summary>
/// Sends the edited birthday through PaymentManager and waits for OnRegisterBirthday to tell
/// whether it was accepted.
/// </summary>
[NodeType("Payment/RegisterBirthday", DefaultNodeColor)]
[Pin(0, "Start", PinTypes.Input, 0), Pin(100, "Success", PinTypes.Output, 100), Pin(200, "Error", PinTypes.Output, 200)]
public class FlowNode_PaymentRegisterBirthday : FlowNode
{
    public override void OnActivate(int pinID)
    {
        if (pinID != 0) return;
        StopListening();
        PaymentManager.Instance.OnRegisterBirthday += End;
        // A false return means that the date was refused before anything was sent. No event would
        // follow, so the error is reported by hand.
        if (!PaymentManager.Instance.RegisterBirthday(GlobalVars.EditedYear, GlobalVars.EditedMonth, GlobalVars.EditedDay)) End(ERegisterBirthdayResult.ERROR);
    }

    protected override void OnDestroy()
    {
        StopListening();
        base.OnDestroy();
    }

    private void StopListening() => PaymentManager.GetInstanceIfInitialized()?.OnRegisterBirthday -= End;

    private void End(ERegisterBirthdayResult result)
    {
        StopListening();
        ActivateOutputLinks(result == ERegisterBirthdayResult.SUCCESS ? 100 : 200);
    }
}

/// <summary>A box about the chosen product, which answers only once.</summary>
public abstract class ProductDialogNode : FlowNode
{
    /// <summary>
    /// True while an answer is awaited. It belongs to the node and not to one box, so the first
    /// answer counts and later ones are dropped.
    /// </summary>
    private bool isOpen;

    protected static BuyCoinProductParam? Chosen =>
        GameManager.Instance.MasterParam.GetBuyCoinProductParam(GlobalVars.SelectedProductIname, GlobalVars.SelectedSetUpIndex);

    protected static string Text(string key) => key == "" ? "" : LocalizedText.Get(key);

    protected void Ask(string title, string text, int yes, int no, string? yesText = null, string? noText = null)
    {
        isOpen = true;
        // The plain box is opened without yesText and noText, so captions of one's own need a
        // title.
        if (title == "") UIUtility.ConfirmBox(text, _ => Answer(yes), _ => Answer(no));
        else UIUtility.ConfirmBoxTitle(title, text, _ => Answer(yes), _ => Answer(no), yesText: yesText, noText: noText);
    }

    protected void Tell(string title, string text, int then)
    {
        isOpen = true;
        UIUtility.SystemMessage(title, text, _ => Answer(then));
    }

    private void Answer(int pin)
    {
        if (!isOpen) return;
        // Cleared before the output fires, because the flow may open the next box of this node at
        // once and set it again.
        isOpen = false;
        ActivateOutputLinks(pin);
    }
}

[NodeType("Payment/Dialog", DefaultNodeColor)]
[Pin(1, "OpenYesNo", PinTypes.Input, 1), Pin(2, "Yes", PinTypes.Output, 2), Pin(3, "No", PinTypes.Output, 3)]
[Pin(10, "OpenDetail", PinTypes.Input, 10), Pin(11, "CloseDetail", PinTypes.Output, 11)]
[Pin(20, "OpenExpr", PinTypes.Input, 20), Pin(21, "CloseExpr", PinTypes.Output, 21)]
public class FlowNode_PaymentDialog : ProductDialogNode
{
    /// <summary>
    /// Localization keys, one pair for each kind of shop. An empty key shows nothing instead of
    /// being looked up.
    /// </summary>
    public string CoinShopTitle = "", CoinShopText = "", ExpansionShopTitle = "", ExpansionShopText = "", DravoShopTitle = "", DravoShopText = "";
    public bool richTag;

    public override void OnActivate(int pinID)
    {
        // The shop type of the chosen product picks the texts. Without a product both stay empty,
        // and a type other than DRAVO or EXPANSION uses those of the coin shop.
        var (title, text) = Chosen?.GetProductShopType() switch
        {
            null => ("", ""),
            BuyCoinManager.BuyCoinShopType.DRAVO => (DravoShopTitle, DravoShopText),
            BuyCoinManager.BuyCoinShopType.EXPANSION => (ExpansionShopTitle, ExpansionShopText),
            _ => (CoinShopTitle, CoinShopText),
        };
        (title, text) = (Text(title), richTag ? LocalizedText.ReplaceTag(Text(text)) : Text(text));
        // Pin 20 shows the product's own Expr under the shop's title. If there is none, it goes
        // straight to 21, so the flow never waits for a box that was not opened.
        if (pinID == 1) Ask(title, text, 2, 3);
        else if (pinID == 10) Tell(title, text, 11);
        else if (pinID == 20 && Chosen?.Expr is { Length: > 0 } explanation) Tell(title, explanation, 21);
        else if (pinID == 20) ActivateOutputLinks(21);
    }
}

/// <summary>Products of the members' shop need a linked account.</summary>
[NodeType("Payment/DravoDialog", DefaultNodeColor)]
[Pin(1, "OpenYesNo", PinTypes.Input, 1), Pin(2, "Cancel", PinTypes.Output, 2)]
[Pin(3, "Dravo連携を開く", PinTypes.Output, 3), Pin(10, "処理なし", PinTypes.Output, 10)]
public class FlowNode_PaymentDravoDialog : ProductDialogNode
{
    public string mSysTitle = "sys.TITLE_DRAVO_PURCHASE", mSysText = "sys.REGIST_DRAVO_COOPERATION";
    public string mSysAuthButton = "sys.BUTTON_DRAVO_SYNC", mSysCancelButton = "sys.CMD_CANCEL";

    public override void OnActivate(int pinID)
    {
        if (pinID != 1) return;
        // With no product chosen the type is null, which also differs from DRAVO, so the flow
        // passes through 10 without a question.
        if (Chosen?.GetProductShopType() != BuyCoinManager.BuyCoinShopType.DRAVO || GameManager.Instance.IsDravoAuthSync) ActivateOutputLinks(10);
        else Ask(Text(mSysTitle), Text(mSysText), 3, 2, Text(mSysAuthButton), Text(mSysCancelButton));
    }
}

/// <summary>Redeems a serial that came with a link, once.</summary>
[NodeType("Request/QRCodeAccess", DefaultNodeColor)]
[Pin(0, "CheckQRCodeAccess", PinTypes.Input, 0), Pin(100, "CheckQRCodeAccessHome", PinTypes.Input, 100), Pin(1, "Success", PinTypes.Output, 1)]
public class FlowNode_ReqQRCodeAccess : RequestNode<FlowNode_ReqQRCodeAccess.JSON_QRCodeAccess>
{
    private string? message;
    /// <summary>
    /// Whether the flow continues once the player has closed the message. It does for pin 100; for
    /// pin 0 the message is the end.
    /// </summary>
    private bool goesOn;

    public override void OnActivate(int pinID)
    {
        // Runs before Ask, which reads the campaign and the serial from the static fields of that
        // node.
        FlowNode_OnUrlSchemeLaunch.Instance?.UpdatePendingParam();
        if (pinID is not (0 or 100) || Enabled) return;
        goesOn = pinID == 100;
        Send(Ask, 1);
    }

    protected override WebAPI? Ask()
    {
        // Taken and cleared in one go, so a link is used once. The next start finds campaign -1
        // and leaves through 1 without a request.
        var (campaign, serial) = (FlowNode_OnUrlSchemeLaunch.QRCampaignID, FlowNode_OnUrlSchemeLaunch.QRSerialID);
        (FlowNode_OnUrlSchemeLaunch.QRCampaignID, FlowNode_OnUrlSchemeLaunch.QRSerialID, FlowNode_OnUrlSchemeLaunch.IsQRAccess) = (-1, "", false);
        return campaign != -1 && !string.IsNullOrEmpty(serial) ? new ReqQRCodeAccess(campaign, serial, ResponseCallback) : Skip(1);
    }

    protected override void Take(JSON_QRCodeAccess body)
    {
        base.Take(body);
        message = body.message;
    }

    /// <summary>
    /// Codes from QR_OutOfPeriod to QR_AlreadyRewardSkin, both included, are final refusals: the
    /// player is told and the flow goes on as after a success. Others are retried. The test relies
    /// on the numeric order of the enum, so a new code placed between the two counts as a refusal.
    /// </summary>
    protected override Action On(EErrCode code) => code is < EErrCode.QR_OutOfPeriod or > EErrCode.QR_AlreadyRewardSkin ? OnRetry : () =>
    {
        message = string.IsNullOrEmpty(ErrMsg) ? LocalizedText.Get("sys.CODE_REFUSED") : ErrMsg;
        Forget();
        Done(1);
    };

    protected override void Done(int pin)
    {
        Enabled = false;
        if (string.IsNullOrEmpty(message)) Finish(pin);
        else UIUtility.SystemMessage(message, goesOn ? _ => Finish(pin) : null);
        // Forgotten after use, or the next run without a message would show this one again.
        message = null;
    }

    public class JSON_QRCodeAccess
    {
        public Json_Item[]? items;
        public string? message;
    }
}
