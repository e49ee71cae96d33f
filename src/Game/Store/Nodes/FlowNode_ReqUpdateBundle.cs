/*
 * Claims a milestone reward of the selected bundle, then updates the player's coins, the last
 * reward and the milestone states from the answer.
 */
using static VIDA.PaymentManager;

namespace VIDA;

[NodeType("Bundle/UpdateBundle", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input, 0), Pin(1, "Success", PinTypes.Output, 1)]
public class FlowNode_ReqUpdateBundle : RequestNode<JSON_BundleRankReward>
{
    /// <summary>
    /// Looked up anew on each use; null when no bundle with milestones has the selected product ID.
    /// </summary>
    private static BundleParam? Growing =>
        PaymentManager.Instance.GetBundles(false).Find(static bundle => bundle.HasMilestoneReward && bundle.productID == GlobalVars.SelectedProductID)?.master;

    protected override WebAPI Ask() => new ReqUpdateBundle(Growing?.ProductId ?? "", GlobalVars.SelectedTrophy.Get(), ResponseCallback);

    protected override void Take(JSON_BundleRankReward body)
    {
        Player.Deserialize(new Json_BundlePlayerData { free_coin = body.current_free_coin, paid_coin = body.current_paid_coin, com_coin = body.current_common_coin });
        // The three gains are summed: 10 common, 0 paid and 5 free give 15.
        GlobalVars.LastReward.Get()?.Coin = body.additional_common_coin + body.additional_paid_coin + body.additional_free_coin;
        // Ranks the bundle doesn't know are passed over.
        foreach (var step in body.details?.ranks ?? []) Growing?.BundleMilestones!.Find(known => known.rank == step.rank)?.state = (MilestoneState)step.status;
    }
}
