using Server.Calls;
using static VIDA.Network;

namespace Server.Features;

/// <summary>Bundles that go on paying gems while their buyer rises in level.</summary>
internal static class Growth
{
    public static JSON_BundleDetails? Describe(Call call, Ware ware) => ware.Grows is not { Length: > 0 } steps ? null : new()
    {
        ranks = Array.ConvertAll(steps, step => new JSON_BundleRank { rank = step.Level, status = (int)StateOf(call, ware, step), rewards = new() { coin = step.Gems } }),
    };

    public static bool IsUnfinished(JSON_BundleParam bundle) => bundle.details?.ranks?.Any(static step => step.status != (int)MilestoneState.Claimed) == true;

    [Answers("bundle/bonus/exec")]
    public static JSON_BundleRankReward Claim(Call call)
    {
        var ware = Ware.Named(call.Text("bundle_id"));
        var step = Call.Need(Array.Find(ware.Grows ?? [], step => $"{step.Level}" == call.Text("reward_id")), EErrCode.IllegalParam);
        Call.Check(StateOf(call, ware, step) == MilestoneState.ReadyToClaim, EErrCode.IllegalParam);
        call.Player.Store.Change().Grown.Add(NameOf(ware, step));
        call.Grant(new Json_Gift { coin = step.Gems });
        var purse = call.Player.Data.Now.coin ?? new();
        return new()
        {
            current_paid_coin = purse.paid, current_free_coin = purse.free, current_common_coin = purse.com, additional_free_coin = step.Gems,
            details = Describe(call, ware),
        };
    }

    private static MilestoneState StateOf(Call call, Ware ware, Ware.Step step) =>
        call.Player.Store.Now.Grown.Contains(NameOf(ware, step)) ? MilestoneState.Claimed
        : ware.Left(call) == 0 && call.Player.Data.Now.lv >= step.Level ? MilestoneState.ReadyToClaim : MilestoneState.Locked;

    private static string NameOf(Ware ware, Ware.Step step) => $"{ware.Id} {step.Level}";
}
