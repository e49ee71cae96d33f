/*
 * Asks the server for products, bundles and the notice board of the coin shop, and offers what the
 * payment manager then holds to the flow graph. A catalogue node sends its request, Take passes
 * the body through Keep to HandOver, and Done waits until the manager reports the goods as set up.
 * The list nodes come afterwards and copy what the manager shows into static properties. Others
 * bring balances, milestones or expansions up to date from an answer. GlobalVars.IAPBan links the
 * two halves, as Keep sets it and CanShow reads it.
 */
using System.Collections;
using static VIDA.PaymentManager;

namespace VIDA;

/// <summary>Fetches a list of what is sold, and hands it to the payment manager. A country where nothing is sold is no failure.</summary>
public abstract class CatalogueNode<TBody> : RequestNode<TBody> where TBody : class, new()
{
    /// <summary>
    /// Longest wait for the payment manager, added up from unscaled frame times so that a slowed
    /// game doesn't stretch it.
    /// </summary>
    private const float Patience = 20;

    protected static PaymentManager Payment => PaymentManager.Instance;

    /// <summary>
    /// A node with other pin numbers must override this, since Done compares with Success to decide
    /// whether to wait.
    /// </summary>
    protected virtual (int Success, int Failure) Ends => (1, 2);

    /// <summary>The node may end.</summary>
    protected abstract bool IsSetUp { get; }

    /// <summary>
    /// Gets null when the country is banned. Returning false turns the outcome into the failure
    /// pin.
    /// </summary>
    protected abstract bool HandOver(TBody? body);

    protected override void Take(TBody body) => Keep(body);

    /// <summary>
    /// A ban goes the way of an answer without a body: Keep(null) raises IAPBan, and the node ends
    /// with whatever Outcome then holds. Other codes are failures.
    /// </summary>
    protected override Action On(Network.EErrCode code) => code != Network.EErrCode.ProductCountryBan ? OnFailed : () =>
    {
        Forget();
        Keep(null);
        Done(Outcome);
    };

    protected override void Done(int pin)
    {
        // Success is held back until the goods are set up; failures and offline play go straight
        // to the base.
        if (pin == Ends.Success && !IsOffline) StartTask(CheckPaymentInit());
        else base.Done(pin);
    }

    private void Keep(TBody? body)
    {
        // Written anew for each answer, so a list that arrives later lifts an earlier ban.
        GlobalVars.IAPBan = body == null;
        if (!HandOver(body)) Outcome = Ends.Failure;
    }

    private IEnumerator CheckPaymentInit()
    {
        float waited = 0;
        // One frame always passes first. Then time is added only while neither the setup nor a ban
        // has come, so a ban ends the wait at once and counts as success. Only a sum that reaches
        // Patience, such as 19.99 + 0.02, leads to the failure pin.
        do yield return null;
        while (!IsSetUp && !GlobalVars.IAPBan && (waited += Clock.UnscaledDelta) < Patience);
        Finish(waited < Patience ? Ends.Success : Ends.Failure);
    }
}

[NodeType("System/Master/ReqProductParam", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input, 0), Pin(1, "Success", PinTypes.Output, 1), Pin(2, "Failed", PinTypes.Output, 2)]
public class FlowNode_ReqProductParam : CatalogueNode<JSON_ProductParamResponse>
{
    /// <summary>It starts the store and doesn't wait for it; else it only waits.</summary>
    public bool IsLoginBefore = true;

    /// <summary>
    /// With IsLoginBefore the wait is over after a single frame.
    /// </summary>
    protected override bool IsSetUp => IsLoginBefore || Payment.IsAvailable;

    public override void OnActivate(int pinID)
    {
        // Stays silent under the new API, where FlowNode_ReqIAPBoard does the asking.
        if (pinID == 0 && !IsNewApi) Send(Ask, 1);
    }

    protected override WebAPI Ask() => new ReqProductParam(ResponseCallback);

    protected override bool HandOver(JSON_ProductParamResponse? body)
    {
        var response = new ProductParamResponse();
        if (!response.Deserialize(body)) return false;
        // The steps are set up in either mode, but only once the list could be read.
        BuyCoinManager.Instance.OrNull()?.SetUpBuyCoinSteps(body?.buycoinsteps);
        // Without IsLoginBefore a readable list is enough, and Init isn't called.
        return !IsLoginBefore || Payment.Init(true, response);
    }
}

[NodeType("System/ReqBundleTabs", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input, 0), Pin(1, "Success", PinTypes.Output, 1), Pin(2, "Failed", PinTypes.Output, 2)]
public class FlowNode_ReqBundleParam : CatalogueNode<JSON_BundleParamResponse>
{
    public bool IsLoginBefore = true;

    protected override bool IsSetUp => IsLoginBefore || Payment.IsBundleAvailable;

    public override void OnActivate(int pinID)
    {
        if (pinID == 0 && !IsNewApi) Send(Ask, 1);
    }

    protected override WebAPI Ask() => new ReqBundleParam(ResponseCallback);

    protected override bool HandOver(JSON_BundleParamResponse? body)
    {
        var response = new BundleParamResponse();
        // Unlike the product list, bundles are handed to the manager in both modes, only by
        // different methods. A body that can't be read reaches neither.
        return response.Deserialize(body) && (IsLoginBefore ? Payment.InitBundle(true, response) : Payment.InitOnlyBundleMaster(true, response));
    }
}

[NodeType("IAPBoard/ReqIAPParam", DefaultNodeColor)]
[Pin(0, "Request All", PinTypes.Input, 0), Pin(1, "Request Specific", PinTypes.Input, 1)]
[Pin(11, "Success", PinTypes.Output, 11), Pin(12, "Failure", PinTypes.Output, 12)]
public class FlowNode_ReqIAPBoard : CatalogueNode<JSON_IAPParamResponse>
{
    public bool InitMastersOnly;

    /// <summary>
    /// Carries the choice from OnActivate to Ask, which takes no arguments.
    /// </summary>
    private int kind;

    protected override (int Success, int Failure) Ends => (11, 12);
    protected override bool IsSetUp => Payment.IsAvailable;

    public override void OnActivate(int pinID)
    {
        if (pinID is not (0 or 1) || !IsNewApi || Enabled) return;
        // The selected type is read at this moment, so a later change of the selection doesn't
        // alter the request.
        kind = pinID == 0 ? 0 : (int)GlobalVars.SelectedIAPType;
        Send(Ask, 11);
    }

    protected override WebAPI Ask() => new ReqIAPBoard(kind, ResponseCallback);

    protected override bool HandOver(JSON_IAPParamResponse? body)
    {
        var response = new IAPParamResponse();
        // A ban arrives as null and is accepted without touching the manager, so Keep leaves
        // Outcome alone.
        return body == null || response.Deserialize(body) && Payment.InitIAPs(response, true, InitMastersOnly);
    }
}

[NodeType("IAPBoard/ReqIAPBoardParam", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input, 0), Pin(11, "Success Legacy", PinTypes.Output, 11)]
[Pin(12, "Success Merge", PinTypes.Output, 12), Pin(21, "Failure", PinTypes.Output, 21)]
public class FlowNode_ReqIAPBoardParam : RequestNode<JSON_IAPBoardParamResponse>
{
    protected override (int Input, int Output) Way => (0, 11);

    protected override WebAPI Ask() => new ReqIAPBoardTabs(ResponseCallback);

    /// <summary>
    /// An unreadable body outweighs new_api, so it gives 21 whatever that field says.
    /// </summary>
    protected override void Take(JSON_IAPBoardParamResponse body) => Outcome = !new IAPBoardParamResponse().Deserialize(body) ? 21 : body.new_api != 0 ? 12 : 11;
}

[Pin(0, "Start", PinTypes.Input, 0), Pin(100, "Success", PinTypes.Output, 100), Pin(102, "WaitingForSetup", PinTypes.Output, 102)]
[Pin(103, "Empty", PinTypes.Output, 103), Pin(104, "Not Available", PinTypes.Output, 104)]
public abstract class WareListNode : FlowNode
{
    /// <summary>Ends the node unless there is something to show.</summary>
    protected bool CanShow(bool isSetUp, int count)
    {
        // The order matters: a banned country with an empty list gives 104 and not 103, and an
        // unfinished setup isn't mistaken for an empty shop.
        int end = GlobalVars.IAPBan ? 104 : !isSetUp ? 102 : count == 0 ? 103 : 0;
        if (end != 0) ActivateOutputLinks(end);
        return end == 0;
    }
}

[NodeType("Payment/GetProducts", DefaultNodeColor)]
[Pin(1, "ClearList", PinTypes.Input, 1)]
public class FlowNode_PaymentGetProducts : WareListNode
{
    /// <summary>
    /// Null before the first list and again after input 1.
    /// </summary>
    public static Product[]? Products { get; private set; }

    public override void OnActivate(int pinID)
    {
        var products = pinID == 0 ? PaymentManager.Instance.ShowItems() : null;
        // Input 1 passes with null, which clears Products and still fires 100. For input 0 a null
        // list ends here without any output.
        if (pinID != 1 && (products == null || !CanShow(PaymentManager.Instance.IsAvailable, products.Length))) return;
        Products = products;
        ActivateOutputLinks(100);
    }
}

[NodeType("Payment/GetBundles", DefaultNodeColor)]
public class FlowNode_PaymentGetBundles : WareListNode
{
    public IAPTypes iapType;

    public static Product[] Products { get; private set; } = [];
    public static Bundle[] Bundles { get; private set; } = [];

    public override void OnActivate(int pinID)
    {
        var payment = PaymentManager.Instance;
        var (products, bundles) = payment.ShowAllProducts(iapType);
        // Either kind being available is enough, and the counts are added, so no products and 2
        // bundles still make a list.
        if (pinID != 0 || !CanShow(payment.IsAvailable || payment.IsBundleAvailable, products.Length + bundles.Length)) return;
        (Products, Bundles) = (products, bundles);
        // Bundles delay the output until their icons are there, though the static lists are
        // already filled.
        if (bundles.Length == 0) ActivateOutputLinks(100);
        else StartTask(FetchIcons());
    }

    private IEnumerator FetchIcons()
    {
        while (!AssetDownloader.isDone) yield return null;
        // Each icon is announced before the single download below, so that one window serves them
        // all.
        foreach (var bundle in Bundles) AssetManager.PrepareAssets(AssetPath.BundleIcon(bundle.master.IconImage ?? ""));
        yield return AssetDownloader.DownloadInWindow();
        ActivateOutputLinks(100);
    }
}

[NodeType("Bundle/UpdateBundle", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input, 0), Pin(1, "Success", PinTypes.Output, 1)]
public class FlowNode_ReqUpdateBundle : RequestNode<JSON_BundleRankReward>
{
    /// <summary>
    /// Looked up afresh at each use, so the selected product must stay the same between request and
    /// answer. Null if no bundle with a milestone reward matches.
    /// </summary>
    private static BundleParam? Growing =>
        PaymentManager.Instance.GetBundles(false).Find(static bundle => bundle.master.HasMilestoneReward && bundle.master.ProductId == GlobalVars.SelectedProductID)?.master;

    protected override WebAPI Ask() => new ReqUpdateBundle(Growing?.ProductId ?? "", GlobalVars.SelectedTrophy.Get(), ResponseCallback);

    protected override void Take(JSON_BundleRankReward body)
    {
        Player.Deserialize(new Json_BundlePlayerData { free_coin = body.current_free_coin, paid_coin = body.current_paid_coin, com_coin = body.current_common_coin });
        // The balances above are new totals, while this is only what was added: 5 common, 0 paid
        // and 10 free make 15.
        GlobalVars.LastReward.Get()?.Coin = body.additional_common_coin + body.additional_paid_coin + body.additional_free_coin;
        // Ranks that the bundle doesn't know are passed over, and missing details leave the states
        // as they were.
        foreach (var step in body.details?.ranks ?? []) Growing?.BundleMilestones!.Find(known => known.rank == step.rank)?.state = (MilestoneState)step.status;
    }
}

[NodeType("Network/UpdateUserCoinInfo", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input, 0), Pin(1, "Success", PinTypes.Output, 1)]
public class FlowNode_UpdateUserCoinInfo : RequestNode<Json_PlayerDataAll>
{
    protected override WebAPI Ask() => new ReqPlayerInfo(ResponseCallback);

    /// <summary>
    /// The body has the type for a whole player; the Coin flag asks for its coin part alone.
    /// </summary>
    protected override void Take(Json_PlayerDataAll body) => Player.Deserialize(body.player, PlayerData.EDeserializeFlags.Coin);
}

[NodeType("ExpansionPurchase/ReqExpansionPurchaseData", DefaultNodeColor)]
[Pin(10, "Request", PinTypes.Input, 10), Pin(101, "Success", PinTypes.Output, 101)]
public partial class FlowNode_ReqExpansionPurchaseData : RequestNode<ReqExpansionPurchase.Response>
{
    protected override (int Input, int Output) Way => (10, 101);

    protected override WebAPI Ask() => new ReqExpansionPurchase(ResponseCallback);

    /// <summary>
    /// A missing list is handed on as an empty one.
    /// </summary>
    protected override void Take(ReqExpansionPurchase.Response body) => Player.Deserialize(body.expansions ?? []);

    /// <summary>
    /// No code is retried here; each one ends in failure.
    /// </summary>
    protected override Action On(Network.EErrCode code) => OnFailed;
}

[NodeType("Trophy/CompensateReceiveTrophy", DefaultNodeColor)]
[Pin(1, "Begin", PinTypes.Input, 1), Pin(101, "End", PinTypes.Output, 101)]
public class FlowNode_ReqCompensateReceiveTropy : RequestNode<ReqCompensateReceiveTrophy.Response>
{
    protected override (int Input, int Output) Way => (1, 101);

    protected override WebAPI Ask() => new ReqCompensateReceiveTrophy(ResponseCallback);
}
