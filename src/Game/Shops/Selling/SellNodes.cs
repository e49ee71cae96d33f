/*
 * Carries out sales and books what they bring. The picks come from GlobalVars and are sent as
 * counts by stack id, while the automatic sale sends no picks. Ask builds a node's request, and
 * Take or Done handles the outcome; offline, the nodes that sell picks book gold or points and
 * items by themselves. SellNode gives the sales for gold their common handling of errors.
 * FlowNode_MoreValuables sends nothing and only compares a stored count with the present one.
 */
using Vrn.Network.Encoding;
using static VIDA.Network;

namespace VIDA;

/// <summary>What all sales have in common.</summary>
public abstract class SellNode<TAnswer> : RequestNode<TAnswer> where TAnswer : class, new()
{
    public const int PIN_OT_SHOP_REACHED_MAX_ZENNY = 120;

    /// <summary>
    /// Only a full purse has an output of its own. If another item has to be chosen, the picks are
    /// dropped before the node fails; other codes are refused.
    /// </summary>
    protected override Action On(EErrCode code) => code switch
    {
        EErrCode.GoldOverSell => Tell(PIN_OT_SHOP_REACHED_MAX_ZENNY),
        EErrCode.ConvertAnotherItem => ForgetChoice,
        _ => Refuse,
    };

    private void ForgetChoice()
    {
        // The selling window lends its own list here, so clearing it in place also empties that
        // window's picks.
        GlobalVars.SellItemList?.Clear();
        OnFailed();
    }
}

[NodeType("System/Shop/SellItem", DefaultNodeColor)]
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input, 1)]
[Pin(PIN_IN_REQUEST_CONVERT, "RequestConvert", PinTypes.Input, 2)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output, 100)]
[Pin(PIN_OT_SHOP_REACHED_MAX_ZENNY, "Max Zenny error", PinTypes.Output, 120)]
public class FlowNode_SellItem : SellNode<Json_PlayerDataAll>
{
    public const int PIN_IN_REQUEST = 1, PIN_IN_REQUEST_CONVERT = 2, PIN_OUT_SUCCESS = 100;

    private const string Source = "Sell Item";

    private List<SellItem> picks = [];
    private bool isConverting;

    public override void OnActivate(int pinID)
    {
        // An activation while the node is Enabled is dropped, so the picks can't change under a
        // running request.
        if (pinID is not (PIN_IN_REQUEST or PIN_IN_REQUEST_CONVERT) || Enabled) return;
        (picks, isConverting) = (GlobalVars.SellItemList ?? [], pinID == PIN_IN_REQUEST_CONVERT);
        // Must come before Send, so that the goods are booked when the flow goes on.
        if (IsOffline) SellAlone();
        Send(Ask, PIN_OUT_SUCCESS);
    }

    protected override WebAPI Ask() => new ReqItemSell(SellItem.Counts(picks), isConverting, ResponseCallback);

    protected override void Take(Json_PlayerDataAll body)
    {
        base.Take(body);
        Player.OnGoldChange(picks.Sum(static pick => pick.item.Sell));
        // Cleared in place, which also empties the selling window's list if it lent this one.
        picks.Clear();
    }

    private void SellAlone()
    {
        foreach (var pick in picks)
        {
            Player.GainGold((int)pick.Price);
            Player.GainItem(pick.item.ItemID!, -pick.num);
            AnalyticsManager.TrackNonPremiumCurrencyObtain(AnalyticsManager.NonPremiumCurrencyType.Zeni, pick.Price, Source, null);
            AnalyticsManager.TrackNonPremiumCurrencyUse(AnalyticsManager.NonPremiumCurrencyType.Item, pick.num, Source, pick.item.ItemID);
            // Comes last, because Price and the lines above read num, which this sets to 0.
            pick.Reset();
        }
        picks.Clear();
        (GlobalVars.SelectSellItem, GlobalVars.SellItemList) = (null, null);
    }
}

/// <summary>Trades shards that nobody needs for points.</summary>
[NodeType("System/Shop/SellPiece", DefaultNodeColor)]
[Pin(1, "Request", PinTypes.Input, 1)]
[Pin(100, "Success", PinTypes.Output, 100)]
public class FlowNode_SellPiece : RequestNode<Json_PlayerDataAll>
{
    protected override (int Input, int Output) Way => (1, 100);

    /// <summary>
    /// Takes the shards from their own list, not from SellItemList.
    /// </summary>
    protected override WebAPI Ask() => new ReqSellPiece(SellItem.Counts(GlobalVars.ConvertAwakePieceList), ResponseCallback);

    protected override void Done(int pin)
    {
        // Online the loop runs over nothing; offline it books the points and takes the shards
        // away.
        foreach (var pick in IsOffline ? GlobalVars.ConvertAwakePieceList : [])
        {
            Player.GainPiecePoint(pick.Points);
            Player.GainItem(pick.item.ItemID!, -pick.num);
            // Points depends on num, so the reset has to wait until both bookings are made.
            pick.Reset();
        }
        // Both lists are emptied before base.Done, so that a later step can't trade the same
        // shards again.
        GlobalVars.ConvertAwakePieceList.Clear();
        GlobalVars.SellItemList?.Clear();
        base.Done(pin);
    }
}

/// <summary>Goes on if there are more things that are only good for selling than when it last looked: nobody is asked twice about the same.</summary>
[Pin(0, "Look", PinTypes.Input)]
[Pin(1, "More", PinTypes.Output)]
public class FlowNode_MoreValuables : FlowNode
{
    private const string Seen = "VALUABLES_SEEN";

    public override void OnActivate(int pinID)
    {
        int before = PlayerPrefsUtility.GetInt(Seen);
        // Counts pieces, not stacks. If 5 were seen and there are 7 now, it goes on and stores 7.
        int now = GameManager.Instance.Player.Items.Where(static item => item.ItemType == EItemType.GoldConvert).Sum(static item => item.Num);
        // Stored even when the count fell: after a sale down to 0, the next 2 pieces count as more
        // again.
        PlayerPrefsUtility.SetInt(Seen, now);
        if (now > before) ActivateOutputLinks(1);
    }
}

/// <summary>Asks whether the player has things that are only good for selling.</summary>
[NodeType("System/Shop/ReqSellItemAutoCheck", DefaultNodeColor)]
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input, 1)]
[Pin(PIN_OUT_FINDITEM, "Find Item", PinTypes.Output, 100)]
[Pin(PIN_OUT_NOTFIND, "Not Find Item", PinTypes.Output, 101)]
[PackedAnswer<ReqSellItemAutoCheck.Response>]
public partial class FlowNode_ReqSellItemAutoCheck : RequestNode<ReqSellItemAutoCheck.Response>
{
    public const int PIN_IN_REQUEST = 1, PIN_OUT_FINDITEM = 100, PIN_OUT_NOTFIND = 101;

    protected override (int Input, int Output) Way => (PIN_IN_REQUEST, PIN_OUT_FINDITEM);

    public override void OnActivate(int pinID)
    {
        // Only leaves a note in the log; the call still goes to the base.
        if (Enabled) DebugUtility.Log("重複実行検知");
        base.OnActivate(pinID);
    }

    protected override WebAPI Ask() => new ReqSellItemAutoCheck(ResponseCallback, EncodingTypes.ESerializeCompressMethod.TYPED_MESSAGE_PACK);

    protected override void Take(ReqSellItemAutoCheck.Response body)
    {
        // Way names the output for a find, and an isAuto of 0 switches to the other one.
        if (body.isAuto == 0) Outcome = PIN_OUT_NOTFIND;
    }
}

/// <summary>Sells all of them.</summary>
[NodeType("System/Shop/SellItemAuto", DefaultNodeColor)]
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input, 1)]
[Pin(PIN_OT_SUCCESS, "Success", PinTypes.Output, 100)]
[Pin(PIN_OT_SHOP_REACHED_MAX_ZENNY, "ゼニー上限超えで売却不可", PinTypes.Output, 120)]
[PackedAnswer<ReqItemSellConvert.Response>]
public partial class FlowNode_SellItemAuto : SellNode<ReqItemSellConvert.Response>
{
    public const int PIN_IN_REQUEST = 1, PIN_OT_SUCCESS = 100;

    protected override (int Input, int Output) Way => (PIN_IN_REQUEST, PIN_OT_SUCCESS);

    protected override WebAPI Ask() => new ReqItemSellConvert(ResponseCallback, EncodingTypes.ESerializeCompressMethod.TYPED_MESSAGE_PACK);

    protected override void Take(ReqItemSellConvert.Response body)
    {
        // The window is optional: without it the sale is booked all the same, only nothing is
        // listed.
        ItemConvertSellAllWindow.Instance.OrNull()?.SetSellItemList(body.sellItems, body.isRemain);
        base.Take(body);
        // The gold is added up from the answer, as no picks are at hand here; an answer without a
        // list counts as 0.
        Player.OnGoldChange(body.sellItems?.Sum(static sold => sold.sellGold) ?? 0);
    }
}
