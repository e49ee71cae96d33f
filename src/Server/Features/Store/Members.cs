using Server.Calls;
using Server.Players;
using static VIDA.Network;

namespace Server.Features;

/// <summary>A member gets one more present on each day of coming, the first on joining.</summary>
internal static class Members
{
    private const string Table = "MEMBERS";

    public static bool Is(Call call) => call.Now < call.Player.Data.Now.premium?.expired_at;

    public static void Join(Call call)
    {
        var offer = Call.Need(Array.Find(Tables.World.Master.Premium, offer => Store.IsNow(call, offer.begin_at, offer.end_at)), EErrCode.ChargePremiumInvalid);
        call.Player.Data.Change().premium = new() { expired_at = TimeManager.FromDateTime(call.Date.Date.AddDays(offer.span)) };
        call.Player.Store.Change().MemberDays = 0;
        Give(call);
    }

    [When(Moment.NewDay)]
    public static void Give(Call call)
    {
        if (Is(call) && Presents.GiftsOf(Table, call.Player.Store.Now.MemberDays + 1) is { Length: > 0 } gifts)
        {
            call.Player.Store.Change().MemberDays++;
            call.Post("MEMBER", dated: false, gifts);
        }
    }

    [Answers("premium/bonus")]
    public static Json_LoginBonusTable Calendar(Call call) => new() { type = Table, count = Is(call) ? call.Player.Store.Now.MemberDays : 0 };
}
