using Server.Calls;
using Server.Players;
using static VIDA.Network;

namespace Server.Features;

/// <summary>Restoring energy, with food or for coins.</summary>
internal static class Energy
{
    [Answers("item/addstm")]
    public static object Eat(Call call)
    {
        long id = call.Number("iid"), amount = call.Number("num");
        var stock = Call.Need(call.Player.Items.All.FirstOrDefault(item => item.iid == id), EErrCode.IllegalParam);
        var food = Call.Need(Tables.World.Find<JSON_ItemParam>(stock.iname), EErrCode.IllegalParam);
        Call.Check(food.type == (int)EItemType.ApHeal && amount is > 0 and <= int.MaxValue, EErrCode.IllegalParam);
        call.SpendItem(stock.iname, (int)amount, EErrCode.IllegalParam);
        call.GainEnergy((int)Math.Min(amount * food.val, int.MaxValue));
        return new Json_PlayerDataAll();
    }

    [Answers("item/addstmpaid")]
    public static object Buy(Call call)
    {
        var rules = Tables.World.Master.Fix[0];
        int bought = call.Player.Data.Now.cnt_stmrecover;
        Call.Check(bought < Tables.World.Master.Vip[0].buy_stmn_num, EErrCode.AddStaminaLimit);
        call.SpendCoin(rules.stmncost[Math.Min(bought, rules.stmncost.Length - 1)], EErrCode.StaminaCoinShort);
        call.Player.Data.Change().cnt_stmrecover++;
        call.GainEnergy(rules.stmnadd);
        return new Json_PlayerDataAll();
    }
}
