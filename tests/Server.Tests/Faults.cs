using Server.Calls;
using Server.Http;
using static VIDA.Network;

namespace Server.Tests;

/// <summary>Paths that only these tests ask for.</summary>
internal static class Faults
{
    public static int Counted { get; set; }

    /// <summary>Ends with the error that is asked for.</summary>
    [Answers("test/error")]
    public static void Error(Call call)
    {
        call.Player.Data.Change().gold = 999;
        throw new GameError((EErrCode)call.Number("code"));
    }

    [Answers("test/status")]
    public static object Status(Call call) => new HttpStatus((int)call.Number("code"));

    [Answers("test/crash")]
    public static void Crash(Call call) => throw new InvalidOperationException("secret detail");

    /// <summary>Takes gold, so that a second time would show.</summary>
    [Answers("test/spend")]
    public static object Spend(Call call)
    {
        Counted++;
        call.SpendGold((int)call.Number("gold"), EErrCode.GoldOverSell);
        call.GrantItem("IT_HERB", 2);
        return new Json_PlayerDataAll();
    }

    [Answers("test/gift")]
    public static void Gift(Call call) => call.Grant(new Json_Gift { gold = 100, coin = 5 });
}
