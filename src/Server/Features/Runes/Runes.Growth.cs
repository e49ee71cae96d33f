using System.Security.Cryptography;
using Server.Calls;
using static VIDA.Network;

namespace Server.Features;

// Strengthening, awakening and rolling again.
internal static partial class Runes
{
    private const int Certain = 100, GaugePerFailure = 10, RaiseChance = 60;

    [Answers("unit/rune/enforce")]
    public static object Enhance(Call call)
    {
        var rune = Change(call);
        Call.Check(!IsEvoNext(rune), EErrCode.Rune_IsUpperLimitForEnforce);
        var rules = RulesOf(rune);
        Pay(call, At(rules.enh_cost, rune.enforce));
        var gauge = call.Player.RuneGauges.Change(rules.rarity) ?? call.Player.RuneGauges.Add(new Json_RuneEnforceGaugeData { rare = rules.rarity });
        int lacking = Math.Max(Certain - At(rules.enhance_probability, rune.enforce), 0);
        bool helped = call.Number("is_enforce_failure_gauge") != 0 && gauge.val >= lacking, success = helped || RandomNumberGenerator.GetInt32(Certain) >= lacking;
        if (helped) gauge.val -= lacking;
        if (success) rune.enforce++;
        else gauge.val = Math.Min(gauge.val + GaugePerFailure, Certain);
        Dress(call, rune.unit_id);
        return new ReqRuneEnhance.Response { result = success ? 1 : 0 };
    }

    [Answers("unit/rune/evo")]
    public static object Evolve(Call call)
    {
        var rune = Change(call);
        Call.Check(rune.evo < Rules.rune_evo_num, EErrCode.Rune_IsUpperLimitForEvo);
        Call.Check(IsEvoNext(rune), EErrCode.Rune_CanNotEvoEnforceShort);
        Pay(call, At(RulesOf(rune).evo_cost, rune.evo));
        rune.state.evo = [.. rune.state.evo ?? [], RollEvolution(rune, ++rune.evo)];
        Dress(call, rune.unit_id);
        return new ReqRuneEvo.Response();
    }

    [Answers("unit/rune/state/base/param/reset")]
    public static object ResetBase(Call call)
    {
        var rune = Change(call);
        PayChosen(call, RulesOf(rune).reset_base_param_costs);
        rune.state.basic = Roll(BaseLottery(About(rune)), 0);
        Dress(call, rune.unit_id);
        return new ReqRuneResetParamBase.Response();
    }

    [Answers("unit/rune/state/evo/reset")]
    public static object ResetEvolution(Call call)
    {
        var rune = Change(call);
        var value = Chosen(call, rune);
        PayChosen(call, RulesOf(rune).reset_evo_status_costs);
        rune.state.evo[Array.IndexOf(rune.state.evo, value)] = RollEvolution(rune, value.slot);
        Dress(call, rune.unit_id);
        return new ReqRuneResetStatusEvo.Response();
    }

    [Answers("unit/rune/state/evo/param/enforce")]
    public static object RaiseEvolution(Call call)
    {
        var rune = Change(call);
        var value = Chosen(call, rune);
        Call.Check(value.val < EvoLottery(value.iname).lottery.Max(static range => range.max), EErrCode.Rune_NotFoundEvoSlot);
        PayChosen(call, RulesOf(rune).param_enh_evo_costs);
        bool success = RandomNumberGenerator.GetInt32(Certain) < RaiseChance;
        if (success) value.val++;
        Dress(call, rune.unit_id);
        return new ReqRuneParamEnhEvo.Response { result = success ? 1 : 0 };
    }

    private static bool IsEvoNext(Json_RuneData rune) => rune.enforce >= Rules.rune_enh_next_num * (rune.evo + 1);

    /// <summary>The last entry holds for all later steps.</summary>
    private static T At<T>(T[] steps, int done) => steps[Math.Min(done, steps.Length - 1)];

    private static T AnyOf<T>(T[] all) => all[RandomNumberGenerator.GetInt32(all.Length)];

    private static Json_RuneBuffData Chosen(Call call, Json_RuneData rune) =>
        Call.Need(rune.state.evo?.FirstOrDefault(value => value.slot == call.Number("evo_slot")), EErrCode.Rune_NotFoundEvoSlot);

    private static JSON_RuneLotteryState BaseLottery(JSON_RuneParam kind) => Master.RuneLotteryBaseState.First(lottery => lottery.iname == kind.base_state);

    private static JSON_RuneLotteryState EvoLottery(string iname) => Master.RuneLotteryEvoState.First(lottery => lottery.iname == iname);

    private static Json_RuneBuffData RollEvolution(Json_RuneData rune, int slot) =>
        Roll(EvoLottery(AnyOf(Master.RuneLotteryEvoStatePack.First(pack => pack.iname == About(rune).evo_state).lottery_state).base_state), slot);

    private static Json_RuneBuffData Roll(JSON_RuneLotteryState lottery, int slot)
    {
        var range = AnyOf(lottery.lottery);
        return new Json_RuneBuffData { iname = lottery.iname, val = RandomNumberGenerator.GetInt32(range.min, range.max + 1), slot = slot };
    }

    private static void PayChosen(Call call, string[] costs) => Pay(call, Call.Need(costs.ElementAtOrDefault((int)call.Number("cost_index")), EErrCode.IllegalParam));

    private static void Pay(Call call, string iname)
    {
        var cost = Master.RuneCost.First(known => known.iname == iname);
        if (cost.use_item_num > 0) call.SpendItem(cost.use_item, cost.use_item_num, EErrCode.Rune_NotEnoughMaterial);
        call.SpendGold(cost.use_gold, EErrCode.Rune_NotEnoughCurrency);
        call.SpendCoin(cost.use_coin, EErrCode.Rune_NotEnoughCurrency);
    }
}
