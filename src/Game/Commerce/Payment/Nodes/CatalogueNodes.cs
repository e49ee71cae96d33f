using System.Collections;
using static VIDA.PaymentManager;

namespace VIDA;

/// <summary>Fetches a list of what is sold, and hands it to the payment manager. A country where nothing is sold is no failure.</summary>
public abstract class CatalogueNode<TBody> : ShopNode where TBody : class
{
    private const float Patience = 20;

    protected static PaymentManager Payment => PaymentManager.Instance;

    protected virtual (int Success, int Failure) Ends => (1, 2);

    /// <summary>The node may end.</summary>
    protected abstract bool IsSetUp { get; }

    public override void OnSuccess(WWWResult www)
    {
        bool banned = Refused(Network.EErrCode.ProductCountryBan);
        if (Network.IsError && !banned)
        {
            OnFailed();
            return;
        }
        var body = banned ? null : ReadBody<TBody>(www);
        GlobalVars.IAPBan = banned;
        Network.RemoveAPI();
        Network.ResetError();
        if (HandOver(body)) StartTask(CheckPaymentInit());
        else Finish(Ends.Failure);
    }

    protected abstract bool HandOver(TBody? body);

    protected void Fetch(WebAPI request)
    {
        if (Enabled) return;
        if (IsOffline) Finish(Ends.Success);
        else Send(request);
    }

    private IEnumerator CheckPaymentInit()
    {
        float waited = 0;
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

    protected override bool IsSetUp => IsLoginBefore || Payment.IsAvailable;

    public override void OnActivate(int pinID)
    {
        if (pinID == 0 && !IsNewApi) Fetch(new ReqProductParam(ResponseCallback));
    }

    protected override bool HandOver(JSON_ProductParamResponse? body)
    {
        var response = new ProductParamResponse();
        if (!response.Deserialize(body)) return false;
        BuyCoinManager.Instance.OrNull()?.SetUpBuyCoinSteps(body?.buycoinsteps);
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
        if (pinID == 0 && !IsNewApi) Fetch(new ReqBundleParam(ResponseCallback));
    }

    protected override bool HandOver(JSON_BundleParamResponse? body)
    {
        var response = new BundleParamResponse();
        return response.Deserialize(body) && (IsLoginBefore ? Payment.InitBundle(true, response) : Payment.InitOnlyBundleMaster(true, response));
    }
}

[NodeType("IAPBoard/ReqIAPParam", DefaultNodeColor)]
[Pin(0, "Request All", PinTypes.Input, 0), Pin(1, "Request Specific", PinTypes.Input, 1)]
[Pin(11, "Success", PinTypes.Output, 11), Pin(12, "Failure", PinTypes.Output, 12)]
public class FlowNode_ReqIAPBoard : CatalogueNode<JSON_IAPParamResponse>
{
    public bool InitMastersOnly;

    protected override (int Success, int Failure) Ends => (11, 12);
    protected override bool IsSetUp => Payment.IsAvailable;

    public override void OnActivate(int pinID)
    {
        if (pinID is 0 or 1 && IsNewApi) Fetch(new ReqIAPBoard(pinID == 0 ? 0 : (int)GlobalVars.SelectedIAPType, ResponseCallback));
    }

    protected override bool HandOver(JSON_IAPParamResponse? body)
    {
        var response = new IAPParamResponse();
        return body == null || response.Deserialize(body) && Payment.InitIAPs(response, true, InitMastersOnly);
    }
}

/// <summary>A request whose every failure has the player try again.</summary>
public abstract class PaymentQuery<TBody> : ShopNode where TBody : class
{
    public override void OnSuccess(WWWResult www)
    {
        if (Network.IsError)
        {
            OnRefused();
            return;
        }
        if (ReadBody<TBody>(www) is not { } body)
        {
            OnRetry();
            return;
        }
        Network.RemoveAPI();
        Finish(Apply(body));
    }

    /// <summary>Answers the output that follows.</summary>
    protected abstract int Apply(TBody body);

    protected virtual void OnRefused() => OnRetry();
}

[NodeType("IAPBoard/ReqIAPBoardParam", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input, 0), Pin(11, "Success Legacy", PinTypes.Output, 11)]
[Pin(12, "Success Merge", PinTypes.Output, 12), Pin(21, "Failure", PinTypes.Output, 21)]
public class FlowNode_ReqIAPBoardParam : PaymentQuery<JSON_IAPBoardParamResponse>
{
    public override void OnActivate(int pinID)
    {
        if (pinID != 0 || Enabled) return;
        if (IsOffline) Finish(11);
        else Send(new ReqIAPBoardTabs(ResponseCallback));
    }

    protected override int Apply(JSON_IAPBoardParamResponse body) => !new IAPBoardParamResponse().Deserialize(body) ? 21 : body.new_api != 0 ? 12 : 11;
}

[Pin(0, "Start", PinTypes.Input, 0), Pin(100, "Success", PinTypes.Output, 100), Pin(102, "WaitingForSetup", PinTypes.Output, 102)]
[Pin(103, "Empty", PinTypes.Output, 103), Pin(104, "Not Available", PinTypes.Output, 104)]
public abstract class WareListNode : FlowNode
{
    /// <summary>Ends the node unless there is something to show.</summary>
    protected bool CanShow(bool isSetUp, int count)
    {
        int end = GlobalVars.IAPBan ? 104 : !isSetUp ? 102 : count == 0 ? 103 : 0;
        if (end != 0) ActivateOutputLinks(end);
        return end == 0;
    }
}

[NodeType("Payment/GetProducts", DefaultNodeColor)]
[Pin(1, "ClearList", PinTypes.Input, 1)]
public class FlowNode_PaymentGetProducts : WareListNode
{
    public static Product[]? Products { get; private set; }

    public override void OnActivate(int pinID)
    {
        var products = pinID == 0 ? PaymentManager.Instance.ShowItems() : null;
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
        if (pinID != 0 || !CanShow(payment.IsAvailable || payment.IsBundleAvailable, products.Length + bundles.Length)) return;
        (Products, Bundles) = (products, bundles);
        if (bundles.Length == 0) ActivateOutputLinks(100);
        else StartTask(FetchIcons());
    }

    private IEnumerator FetchIcons()
    {
        while (!AssetDownloader.isDone) yield return null;
        foreach (var bundle in Bundles) AssetManager.PrepareAssets(AssetPath.BundleIcon(bundle.master.IconImage ?? ""));
        if (!AssetDownloader.isDone)
        {
            AssetDownloader.StartDownload(false);
            ProgressWindow.OpenGenericDownloadWindow(false, true);
            while (!AssetDownloader.isDone) yield return null;
            ProgressWindow.Close();
        }
        ActivateOutputLinks(100);
    }
}

[NodeType("Bundle/UpdateBundle", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input, 0), Pin(1, "Success", PinTypes.Output, 1)]
public class FlowNode_ReqUpdateBundle : PaymentQuery<JSON_BundleRankReward>
{
    private static BundleParam? Growing => PaymentManager.Instance.GetBundles(false).Find(static bundle => bundle.master.HasMilestoneReward)?.master;

    public override void OnActivate(int pinID)
    {
        if (pinID != 0) return;
        if (IsOffline) Finish(1);
        else Send(new ReqUpdateBundle(Growing?.ProductId ?? "", GlobalVars.SelectedTrophy.Get(), ResponseCallback));
    }

    protected override int Apply(JSON_BundleRankReward body)
    {
        Player.Deserialize(new Json_BundlePlayerData { free_coin = body.current_free_coin, paid_coin = body.current_paid_coin, com_coin = body.current_common_coin });
        GlobalVars.LastReward.Get()?.Coin = body.additional_common_coin + body.additional_paid_coin + body.additional_free_coin;
        foreach (var step in body.details?.ranks ?? []) Growing?.BundleMilestones!.Find(known => known.rank == step.rank)?.state = (MilestoneState)step.status;
        return 1;
    }
}

[NodeType("Network/UpdateUserCoinInfo", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input, 0), Pin(1, "Success", PinTypes.Output, 1)]
public class FlowNode_UpdateUserCoinInfo : PaymentQuery<Json_PlayerDataAll>
{
    public override void OnActivate(int pinID)
    {
        if (pinID == 0 && !Enabled) Send(new ReqPlayerInfo(ResponseCallback));
    }

    protected override int Apply(Json_PlayerDataAll body)
    {
        Player.Deserialize(body.player, PlayerData.EDeserializeFlags.Coin);
        return 1;
    }
}

[NodeType("ExpansionPurchase/ReqExpansionPurchaseData", DefaultNodeColor)]
[Pin(10, "Request", PinTypes.Input, 10), Pin(101, "Success", PinTypes.Output, 101)]
public partial class FlowNode_ReqExpansionPurchaseData : PaymentQuery<ReqExpansionPurchase.Response>
{
    public override void OnActivate(int pinID)
    {
        if (pinID == 10) Send(new ReqExpansionPurchase(ResponseCallback));
    }

    protected override int Apply(ReqExpansionPurchase.Response body)
    {
        Player.Deserialize(body.expansions ?? []);
        return 101;
    }

    protected override void OnRefused() => Failed();
}

[NodeType("Trophy/CompensateReceiveTrophy", DefaultNodeColor)]
[Pin(1, "Begin", PinTypes.Input, 1), Pin(101, "End", PinTypes.Output, 101)]
public class FlowNode_ReqCompensateReceiveTropy : PaymentQuery<ReqCompensateReceiveTrophy.Response>
{
    public override void OnActivate(int pinID)
    {
        if (pinID == 1) Send(new ReqCompensateReceiveTrophy(ResponseCallback));
    }

    protected override int Apply(ReqCompensateReceiveTrophy.Response body)
    {
        Player.TrophyData.OverwriteTrophyProgress(body.trophyprogs);
        Player.TrophyData.OverwriteTrophyProgress(body.bingoprogs);
        return 101;
    }
}
