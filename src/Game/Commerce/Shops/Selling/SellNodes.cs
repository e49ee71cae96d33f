/*
 * Sells the player's items and shards, by a request or, for the two nodes with picked lists,
 * directly on the player data when offline. OnActivate sends the request and enables the node;
 * OnSuccess deals with errors, loads the answer into GameManager and finishes on an output pin.
 * The picks come from GlobalVars.SellItemList and GlobalVars.ConvertAwakePieceList, which are
 * emptied once sold. The check and sell-all nodes send no list and ask for packed answers.
 */
using Vrn.Network.Encoding;
using static VIDA.Network;

namespace VIDA;

/// <summary>What all sales have in common.</summary>
public abstract class SellNode : ShopNode
{
    public const int PIN_OT_SHOP_REACHED_MAX_ZENNY = 120;

    /// <summary>Whether the sale was refused; the node has ended then.</summary>
    protected bool EndsRefused()
    {
        // Without an error nothing is touched, and the request stays in the queue for the caller
        // to remove.
        if (!IsError) return false;
        // Tell disables the node at once, but the pin fires only from the message's callback.
        if (ErrCode == EErrCode.GoldOverSell) Tell(PIN_OT_SHOP_REACHED_MAX_ZENNY);
        else if (ErrCode == EErrCode.NoItemSell) OnBack();
        else if (ErrCode != EErrCode.ConvertAnotherItem) OnRetry();
        else
        {
            // The picks are dropped before the node fails, so the refused choice is not kept for
            // another sale.
            GlobalVars.SellItemList?.Clear();
            OnFailed();
        }
        return true;
    }

    /// <summary>Takes the player and the stacks, and the request from the queue. If that fails, the player may try again.</summary>
    protected bool TakeSale(WWWResult www)
    {
        try
        {
            // An empty answer is thrown into the same catch as one that cannot be loaded, so both
            // lead to a retry.
            var body = ReadBody<Json_PlayerDataAll>(www) ?? throw new InvalidJSONException();
            GameManager.Instance.Deserialize(body.player);
            GameManager.Instance.Deserialize(body.items);
        }
        catch (Exception e)
        {
            OnRetry(e);
            return false;
        }
        // Comes last, since a failure above must leave the request in the queue for the retry.
        RemoveAPI();
        return true;
    }
}

/// <summary>
/// Sells the stacks picked in GlobalVars.SellItemList. Pin 2 sends the same counts to another path
/// through the convert flag; offline both pins do the same.
/// </summary>
[NodeType("System/Shop/SellItem", DefaultNodeColor)]
[Pin(1, "Request", PinTypes.Input, 1)]
[Pin(2, "RequestConvert", PinTypes.Input, 2)]
[Pin(100, "Success", PinTypes.Output, 100)]
[Pin(PIN_OT_SHOP_REACHED_MAX_ZENNY, "Max Zenny error", PinTypes.Output, 120)]
public class FlowNode_SellItem : SellNode
{
    private const string Source = "Sell Item";

    /// <summary>
    /// Holds the sale from activation until the answer, when OnSuccess still needs it for the gold.
    /// It is the shared list itself if there is one, so clearing it clears that too.
    /// </summary>
    private List<SellItem> picks = [];

    public override void OnActivate(int pinID)
    {
        // Send sets Enabled, so a second activation during a request does nothing.
        if (pinID is not (1 or 2) || Enabled) return;
        picks = GlobalVars.SellItemList ?? [];
        if (IsOffline) SellAlone();
        else Send(new ReqItemSell(SellItem.Counts(picks), convert: pinID == 2, ResponseCallback));
    }

    public override void OnSuccess(WWWResult www)
    {
        // TakeSale may run only if no refusal has ended the node, for it reads the body and
        // removes the request.
        if (EndsRefused() || !TakeSale(www)) return;
        int gold = picks.Sum(static pick => pick.item.Sell);
        picks.Clear();
        Player.OnGoldChange(gold);
        Finish(100);
    }

    private void SellAlone()
    {
        foreach (var pick in picks)
        {
            Player.GainGold((int)pick.Price);
            // Takes the sold number away as a negative gain: a pick of 3 calls GainItem with -3.
            Player.GainItem(pick.item.ItemID!, -pick.num);
            AnalyticsManager.TrackNonPremiumCurrencyObtain(AnalyticsManager.NonPremiumCurrencyType.Zeni, pick.Price, Source, null);
            AnalyticsManager.TrackNonPremiumCurrencyUse(AnalyticsManager.NonPremiumCurrencyType.Item, pick.num, Source, pick.item.ItemID);
            pick.Reset();
        }
        // Empties the list for whoever still holds it, then drops the shared selection.
        picks.Clear();
        (GlobalVars.SelectSellItem, GlobalVars.SellItemList) = (null, null);
        Finish(100);
    }
}

/// <summary>Trades shards that nobody needs for points.</summary>
[NodeType("System/Shop/SellPiece", DefaultNodeColor)]
[Pin(1, "Request", PinTypes.Input, 1)]
[Pin(100, "Success", PinTypes.Output, 100)]
public class FlowNode_SellPiece : SellNode
{
    /// <summary>
    /// Online, the list is cleared only when the answer has been taken; offline, points are given
    /// and shards taken here, and Success follows at once.
    /// </summary>
    public override void OnActivate(int pinID)
    {
        if (pinID != 1 || Enabled) return;
        if (!IsOffline)
        {
            Send(new ReqSellPiece(SellItem.Counts(GlobalVars.ConvertAwakePieceList), ResponseCallback));
            return;
        }
        foreach (var pick in GlobalVars.ConvertAwakePieceList)
        {
            Player.GainPiecePoint(pick.Points);
            Player.GainItem(pick.item.ItemID!, -pick.num);
            pick.Reset();
        }
        Success();
    }

    /// <summary>
    /// Does not use EndsRefused: only NoItemSell goes back, and other errors are retried. If
    /// TakeSale gives false it has already called OnRetry, so nothing is left to do.
    /// </summary>
    public override void OnSuccess(WWWResult www)
    {
        if (Refused(EErrCode.NoItemSell)) OnBack();
        else if (IsError) OnRetry();
        else if (TakeSale(www)) Success();
    }

    /// <summary>
    /// Clears the picks before Finish, so the nodes that follow find an empty list.
    /// </summary>
    private void Success()
    {
        GlobalVars.ConvertAwakePieceList.Clear();
        Finish(100);
    }
}

/// <summary>Asks whether the player has things that are only good for selling.</summary>
[NodeType("System/Shop/ReqSellItemAutoCheck", DefaultNodeColor)]
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input, 1)]
[Pin(PIN_OUT_FINDITEM, "Find Item", PinTypes.Output, 100)]
[Pin(PIN_OUT_NOTFIND, "Not Find Item", PinTypes.Output, 101)]
[PackedAnswer<ReqSellItemAutoCheck.Response>]
public partial class FlowNode_ReqSellItemAutoCheck : ShopNode
{
    public const int PIN_IN_REQUEST = 1, PIN_OUT_FINDITEM = 100, PIN_OUT_NOTFIND = 101;

    public override void OnActivate(int pinID)
    {
        // Must be set before Send, because the request is built with this value.
        SerializeCompressMethod = EncodingTypes.ESerializeCompressMethod.TYPED_MESSAGE_PACK;
        if (Enabled) DebugUtility.Log("重複実行検知");
        else Send(new ReqSellItemAutoCheck(ResponseCallback, SerializeCompressMethod));
    }

    public override void OnSuccess(WWWResult www)
    {
        var body = ReadBody<ReqSellItemAutoCheck.Response>(www);
        if (IsError) OnRetry();
        else if (body == null) OnFailed();
        else
        {
            RemoveAPI();
            // The request has left the queue even if the node no longer tests true; then no output
            // fires. An isAuto of 1 leaves by 100, 0 by 101.
            if (this) Finish(body.isAuto != 0 ? PIN_OUT_FINDITEM : PIN_OUT_NOTFIND);
        }
    }
}

/// <summary>Sells all of them.</summary>
[NodeType("System/Shop/SellItemAuto", DefaultNodeColor)]
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input, 1)]
[Pin(PIN_OT_SUCCESS, "Success", PinTypes.Output, 100)]
[Pin(PIN_OT_SHOP_REACHED_MAX_ZENNY, "ゼニー上限超えで売却不可", PinTypes.Output, 120)]
[PackedAnswer<ReqItemSellConvert.Response>]
public partial class FlowNode_SellItemAuto : SellNode
{
    public const int PIN_IN_REQUEST = 1, PIN_OT_SUCCESS = 100;

    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_IN_REQUEST || Enabled) return;
        SerializeCompressMethod = EncodingTypes.ESerializeCompressMethod.TYPED_MESSAGE_PACK;
        Send(new ReqItemSellConvert(ResponseCallback, SerializeCompressMethod));
    }

    public override void OnSuccess(WWWResult www)
    {
        var body = ReadBody<ReqItemSellConvert.Response>(www);
        if (EndsRefused()) return;
        // Removed before the answer is applied, so a bad answer ends in OnFailed; TakeSale keeps
        // the request for a retry instead.
        RemoveAPI();
        try
        {
            if (body == null) throw new InvalidJSONException();
            // The window is optional: with none there, the sale is still applied to the player.
            ItemConvertSellAllWindow.Instance.OrNull()?.SetSellItemList(body.sellItems, body.isRemain);
            GameManager.Instance.Deserialize(body.player);
            GameManager.Instance.Deserialize(body.items);
        }
        catch (Exception e)
        {
            DebugUtility.LogException(e);
            OnFailed();
            return;
        }
        // Adds up the answer's own sellGold: entries of 200 and 300 report 500, and a missing list
        // reports 0.
        Player.OnGoldChange(body.sellItems?.Sum(static sold => sold.sellGold) ?? 0);
        Finish(PIN_OT_SUCCESS);
    }
}
