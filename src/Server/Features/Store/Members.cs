using Server.Calls;
using Server.Players;
using static VIDA.Network;

namespace Server.Features;

/// <summary>A member gets one more present on each day of coming, the first on joining.</summary>
internal static class Members
{
    private const string Table = "MEMBERS";
    private const int RenewalDays = 4;

    public static int GemsToCome
    {
        get
        {
            Json_Gift[] presents = [.. Enumerable.Range(1, Tables.World.Master.Premium[0].span).SelectMany(static day => Presents.GiftsOf(Table, day))];
            return presents.Sum(static gift => gift.coin) + Ware.WorthOf(presents);
        }
    }

    /// <summary>What the card's own mission pays while it runs.</summary>
    public static int GemsOfCard => Tables.World.Master.Fix[0].vip_date * Missions.GemsOfCard;

    public static bool Is(Call call) => call.Now < call.Player.Data.Now.premium?.expired_at;

    public static void Join(Call call)
    {
        var offer = Call.Need(Array.Find(Tables.World.Master.Premium, offer => Store.IsNow(call, offer.begin_at, offer.end_at)), EErrCode.ChargePremiumInvalid);
        call.Player.Data.Change().premium = new() { expired_at = TimeManager.FromDateTime(call.Date.Date.AddDays(offer.span)) };
        call.Player.Store.Change().MemberDays = 0;
        Give(call);
    }

    /// <summary>Whether today's missions pay for the card, too.</summary>
    public static bool HasCard(Call call) => call.Now < call.Player.Data.Now.vip?.expired_at;

    public static bool HadCard(Call call, DateTime day) => TimeManager.FromDateTime(day) < call.Player.Data.Now.vip?.expired_at;

    public static bool MayRenewCard(Call call) => !(call.Now + RenewalDays * Store.Day <= call.Player.Data.Now.vip?.expired_at);

    /// <summary>A card that still runs is lengthened; a new one lasts to the end of its last day.</summary>
    public static void ExtendCard(Call call)
    {
        int days = Tables.World.Master.Fix[0].vip_date;
        long end = HasCard(call) ? call.Player.Data.Now.vip!.expired_at + days * Store.Day : TimeManager.FromDateTime(call.Date.Date.AddDays(days + 1)) - 1;
        call.Player.Data.Change().vip = new() { expired_at = end };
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
