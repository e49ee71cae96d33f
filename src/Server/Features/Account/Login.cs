using Server.Calls;
using Server.Players;

namespace Server.Features;

/// <summary>Signing in: the whole player, then what has happened since.</summary>
internal static class Login
{
    /// <summary>The bit among the parts of the tutorial that says so.</summary>
    public const long OpeningIsOver = 1;

    /// <summary>The bit that the game's settings call "Welcome": the first summon has been made.</summary>
    public const long IsWelcomed = 1 << 18;

    /// <summary>A device without a player gets an empty answer and begins a new game.</summary>
    [Answers("login")]
    [Answers("login/span")]
    public static object SignIn(Call call)
    {
        call.Accounts.Arrive(call.Who);
        var now = call.Player.Data.Now;
        if (now.newgame_at == 0) return new Json_PlayerDataAll();
        if (Sayings.Tamed(now.name ?? "") is { Length: > 0 } name && name != now.name) call.Player.Data.Change().name = name; // older games took any
        Dues.Pay(call);
        var notes = call.Player.Own.Now;
        WrongClock.GiveBack(call);
        if (notes.LastDay < call.Today) BeginDay(call);
        else if (notes.LastDay > call.Today + 1)
        {
            call.Player.Own.Change().LastDay = call.Today; // the next day begins as usual
            Moments.Reach(Moment.ClockPutRight, call);
        }
        var expired = ClearOut(call);
        call.KeepLevels();
        call.Energy(); // brings it up to date, and puts right what a wrong clock noted
        call.SendsAll = true;
        var news = Presents.Tell(call);
        news.supgold = Supports.Collect(call);
        return new Json_PlayerDataAll { cuid = now.cuid, tut = notes.Tutorial, tips = [.. notes.Tips], notify = news, expire_items = expired };
    }

    /// <summary>Takes away the things whose time is over, and says which.</summary>
    private static Json_ExpireItem[] ClearOut(Call call)
    {
        var gone = new List<Json_ExpireItem>();
        foreach (var item in call.Player.Items.All.ToArray())
        {
            if (Tables.World.Find<JSON_ItemParam>(item.iname) is not { end_at: { Length: > 0 } end } || Store.IsNow(call, null, end)) continue;
            call.Player.Items.Remove(item.iname);
            if (item.num == 0) continue;
            WrongClock.Keep(call, TimeManager.FromDateTime(MasterDate.Parse(end)), thing: item);
            gone.Add(new() { iname = item.iname, num = item.num });
        }
        return [.. gone];
    }

    /// <summary>Older games kept one count for these and for all days.</summary>
    public static int DaysInARow(Call call) => call.Player.Own.Now.DaysInARow is > 0 and var days ? days : call.Player.Data.Now.logincont;

    public static void BeginDay(Call call)
    {
        var data = call.Player.Data.Change();
        int before = DaysInARow(call);
        call.Player.Own.Change().DaysInARow = call.Player.Own.Now.LastDay == call.Today - 1 ? before + 1 : 1;
        data.logincont++;
        data.multi ??= new() { is_multi_push = 1, multi_comment = "" }; // friends may call until the player says otherwise
        call.Player.Visits.Change().Away = call.Player.Own.Now.LastDay > 0 ? (int)(call.Today - call.Player.Own.Now.LastDay) : 0;
        call.Player.Own.Change().LastDay = call.Today;
        Moments.Reach(Moment.NewDay, call);
    }

    /// <summary>Midnight has passed for this player, who may still be playing.</summary>
    public static void TurnDay(Call call, PlayerState player)
    {
        if (player.Own.Now.CountedDay - call.Today is 0 or 1 || player.Data.Now.newgame_at == 0) return; // a clock put back over midnight renews nothing
        player.Own.Change().CountedDay = call.Today;
        Dues.Pay(call);
        Moments.Reach(Moment.Midnight, call);
    }

    /// <summary>Presents and news of a day come with its sign-in, so whoever has played on is sent back to the title.</summary>
    public static void CheckDay(Call call) => Call.Check(call.Player.Own.Now.LastDay >= call.Today, Network.EErrCode.ReturnForceTitle);

    [When(Moment.Midnight)]
    public static void RenewOffers(Call call)
    {
        var data = call.Player.Data.Change();
        data.cnt_stmrecover = data.cnt_buygold = data.cnt_multi = 0;
    }

    [Answers("login/param")]
    public static object Since(Call call)
    {
        call.SendsAll = true;
        return new FlowNode_ReqLoginPack.JSON_ReqLoginPackResponse
        {
            trophyprogs = Missions.Known(call),
            device_id = call.Who.Device,
            support = call.Player.Lent.Now.Places[0].iid,
            pubinfo = Newspaper.Latest!,
            is_pending = call.Player.Kiln.Now.Pending is null ? 0 : 1,
            combat_powers = CombatPower.Opened(call),
        };
    }

    [Answers("setname")]
    public static object SetName(Call call)
    {
        const int longest = 14;
        string name = Sayings.In(call, "name");
        Call.Check(name.Length is > 0 and <= longest && Sayings.IsPlain(name), Network.EErrCode.IllegalName);
        call.Player.Data.Change().name = name;
        return new Json_PlayerDataAll();
    }

    [Answers("tut/update")]
    public static void Tutorial(Call call) => call.Player.Own.Change().Tutorial = call.Number("tut");
}
