using Server.Calls;
using Server.Players;
using static VIDA.Network;

namespace Server.Features;

/// <summary>Lending units. The borrower pays when the battle begins, and the owner gets the gold at the next sign-in.</summary>
internal static class Supports
{
    private const int Offered = 12, Ahead = 3, Ranked = 30, Counted = 100, LongestLetter = 4000, MostLetters = 20, SecondsPerDay = 86_400;

    /// <summary>The unit that stands for a player: the main one that they lend, or else their leader.</summary>
    public static Json_Unit UnitOf(PlayerState player) => player.Units.Find(player.Lent.Now.Places[0].iid) ?? Guilds.LeaderOf(player);

    /// <summary>Takes the borrower's gold for the unit that a battle's request names; null if it names none.</summary>
    public static Json_Support? Lend(Call call, Help? help)
    {
        if (string.IsNullOrEmpty(help?.fuid) || string.IsNullOrEmpty(help.iname)) return null;
        var owner = Call.Need(call.FindPlayer(help.fuid), EErrCode.UnSelectable);
        Call.Check(owner != call.Player && !Friends.AreEstranged(call.Player, owner) && help.elem is >= 0 and < SupportData.Slots, EErrCode.UnSelectable);
        var support = Call.Need(Offer(call, owner, help.elem), EErrCode.UnSelectable);
        Call.Check(support.unit!.iname == help.iname, EErrCode.UnSelectable);
        call.SpendGold(support.cost, EErrCode.UnSelectable);
        Pay(call, owner, help.elem, support.cost);
        return support;
    }

    /// <summary>
    /// Friends, and the strongest of those strangers who aren't far ahead. Who asks again meets others of them, beside whoever is hired already,
    /// but nobody stronger.
    /// </summary>
    [Answers("btl/com/supportlist")]
    [Answers("btl/com/support_elem")]
    public static object List(Call call)
    {
        long element = call.Number("elem");
        Call.Check(element is >= 0 and < SupportData.Slots, EErrCode.IllegalParam);
        var offers = call.Company.Union(Friends.Of(call)).Where(other => !Friends.AreEstranged(call.Player, other)).Select(other => Offer(call, other, (int)element)).OfType<Json_Support>()
            .OrderBy(offer => Math.Abs(offer.lv - call.Player.Data.Now.lv)).ToLookup(static offer => offer.isFriend == 1);
        bool again = call.Has("is_update") && call.Number("is_update") != 0;
        string?[] hired = Hired(call);
        var strangers = offers[false].ToLookup(offer => hired.Contains(offer.fuid));
        int highest = HighestFor(call.Player);
        var near = strangers[false].Where(offer => offer.lv <= highest).Take(2 * Offered);
        var others = again ? near.Shuffle() : StrongestFirst(near);
        return new FlowNode_ReqSupportList.Json { supports = [.. StrongestFirst(offers[true].Concat(strangers[true].Concat(others).Take(Offered)))] };

        static IEnumerable<Json_Support> StrongestFirst(IEnumerable<Json_Support> offers) => offers.OrderByDescending(static offer => CombatPower.Of(offer.unit!));
    }

    /// <summary>Helpers are a little stronger than the crew: whoever wins all alone would leave a newcomer nothing to learn.</summary>
    private static int HighestFor(PlayerState player)
    {
        int level = Math.Max(player.Data.Now.lv, player.Units.All.Max(static unit => unit.lv));
        return level + Ahead + level / 3;
    }

    /// <summary>Whose units the player has chosen already.</summary>
    public static string?[] Hired(Call call) => Array.ConvertAll(call.Read<HiredHelps>().helps ?? [], static help => help?.fuid);

    [Answers("support")]
    public static object Own(Call call) => UnitsOf(call, call.Player);

    [Answers("friend/support")]
    public static object OfOther(Call call) => UnitsOf(call, Call.Need(call.FindPlayer(call.Text("fuid")), EErrCode.FindNoFriend));

    [Answers("support/set")]
    public static object Choose(Call call)
    {
        var places = call.Player.Lent.Change().Places;
        long[] wanted = call.Has("uiid") ? [call.Number("uiid"), .. places.Skip(1).Select(static place => place.iid)] : new long[places.Length];
        foreach (var place in call.Read<Choice>().units ?? [])
        {
            Call.Check(place is not null && place.elem >= 0 && place.elem < wanted.Length, EErrCode.IllegalParam);
            wanted[place.elem] = place.id;
        }
        foreach (var (element, id) in wanted.Index())
        {
            Call.Check(id == 0 ? element != 0 : call.Player.Units.Find(id) is { } unit && Fits(unit, element), EErrCode.IllegalParam);
            if (id != places[element].iid) places[element] = new JSON_SupportHistory { iid = id, elem = element, from = id == 0 ? 0 : (int)call.Now };
        }
        return new FlowNode_ReqSupportSet.Json();
    }

    [Answers("support/history")]
    public static object History(Call call) => new ReqSetSupportUsed.Response
    {
        units = [.. call.Player.Lent.Now.Places.Select(place => new JSON_SupportHistory
        {
            iid = In(call.Player, place.elem)?.iid ?? 0, elem = place.elem, from = place.from, times = place.times, last = place.last, gold = place.gold,
        })],
    };

    [Answers("support/ranking")]
    public static object Ranking(Call call)
    {
        var ladder = call.Ladder(Lending.BoardOf(call.Today - 1), local => Earned(local, call.Today - 1));
        var (all, own) = (ladder.Part(0, Counted), Earned(call.Player, call.Today - 1));
        var units = all.GroupBy(static row => UnitOf(row.Player).iname).Select(static rows => (Unit: UnitOf(rows.First().Player), Score: rows.Sum(static row => row.Score)));
        return new ReqSetSupportRanking.Response
        {
            date = call.Date.AddDays(-1).ToString("yyyy-MM-dd"),
            user_ranking = new()
            {
                my_info = new() { score = own, rank = own > 0 ? ladder.PlaceOf(call.Player.Id, own) : 0, unit = UnitOf(call.Player) },
                ranking = [.. all.Take(Ranked).Select(row => Row(call, row.Player, row.Place, (int)row.Score))],
            },
            unit_ranking = new()
            {
                ranking = [.. units.OrderByDescending(static row => row.Score).Select(static (row, i) =>
                    new JSON_SupportUnitRanking { rank = i + 1, score = (int)row.Score, unit_iname = row.Unit.iname, job_iname = UnitUse.JobOf(row.Unit) })],
            },
        };
    }

    /// <summary>Letters stay in the server's file for whoever runs it; nothing leaves the machine.</summary>
    [Answers("support/mail")]
    public static void Write(Call call) => Keep(call, about: 0);

    /// <summary>Once a day about the same player.</summary>
    [Answers("vs/rankmatch/report")]
    public static void Report(Call call)
    {
        long about = Call.Need(call.FindPlayer(call.Text("id")), EErrCode.VS_ReportNoOwner).Id;
        Call.Check(!call.Commons.Complaints.All.Any(letter => letter.From == call.Player.Id && letter.About == about && letter.At > call.Now - SecondsPerDay), EErrCode.VS_ReportDuplicate);
        Keep(call, about);
    }

    private static void Keep(Call call, long about)
    {
        var (subject, message, replyTo) = (call.Text("subject"), call.Text("message"), call.Text("replyTo"));
        Call.Check(subject.Length + message.Length + replyTo.Length <= LongestLetter, EErrCode.IllegalParam);
        foreach (var old in call.Commons.Complaints.All.Where(letter => letter.From == call.Player.Id).OrderBy(static letter => letter.Id).SkipLast(MostLetters - 1).ToArray())
            call.Commons.Complaints.Remove(old.Id);
        call.Commons.Complaints.Add(new(call.Commons.NextId(), call.Player.Id, call.Now, subject, message, replyTo, about));
    }

    /// <summary>Pays out what borrowers have left, and says how much it was.</summary>
    public static int Collect(Call call)
    {
        int owed = call.Player.Lent.Now.Owed;
        if (owed == 0) return 0;
        call.Player.Lent.Change().Owed = 0;
        call.Grant(new Json_Gift { gold = owed });
        return owed;
    }

    /// <summary>Neighbours who are friends have each borrowed the player's main unit once.</summary>
    [When(Moment.NewDay)]
    public static void BeginDay(Call call)
    {
        foreach (var friend in Friends.Of(call).Where(Neighbours.Has).ToArray()) Pay(call, call.Player, 0, Offer(call.As(friend.Id), call.Player, 0)!.cost);
    }

    private static bool Fits(Json_Unit unit, int element) => element == 0 || Tables.World.Find<JSON_UnitParam>(unit.iname)!.elem == element;

    // Neighbours lend whoever fits.
    private static Json_Unit? In(PlayerState player, int element) => element == 0 ? UnitOf(player)
        : Neighbours.Has(player) ? player.Units.All.FirstOrDefault(unit => Fits(unit, element))
        : player.Units.Find(player.Lent.Now.Places[element].iid);

    private static Json_Unit? Shown(PlayerState player, int element)
    {
        if (In(player, element) is not { } unit) return null;
        var copy = Loadouts.Dressed(player, unit, $"support{element}");
        copy.elem = element;
        return copy;
    }

    private static Json_SupportUnits UnitsOf(Call call, PlayerState player) => new()
    {
        unit = Shown(player, 0)!, guild = Guilds.ViewOf(call, player),
        units = [.. Enumerable.Range(1, SupportData.Slots - 1).Select(element => Shown(player, element)).OfType<Json_Unit>()],
    };

    /// <summary>Whom a player lends, and for how much.</summary>
    public static Json_Support? Offer(Call call, PlayerState owner, int element)
    {
        if (Shown(owner, element) is not { } unit) return null;
        var (data, isFriend) = (owner.Data.Now, Friends.Are(call, owner));
        int cost = Math.Min(unit.lv, call.Player.Data.Now.lv) * Tables.World.Master.Fix[0].sp_cost * (isFriend ? 1 : 2);
        return new Json_Support { fuid = data.fuid, name = data.name, lv = data.lv, unit = unit, isFriend = isFriend ? 1 : 0, cost = cost, adventure_areas = Expeditions.LevelsOf(data), bonds = Bonds.Of(data) };
    }

    private static void Pay(Call call, PlayerState owner, int element, int gold)
    {
        var lent = owner.Lent.Change();
        var place = lent.Places[element];
        (place.times, place.last, place.gold) = (place.times + 1, (int)call.Now, (int)Math.Min((long)place.gold + gold, int.MaxValue));
        lent.Owed = (int)Math.Min((long)lent.Owed + gold, int.MaxValue);
        lent.ByDay = lent.ByDay.Where(day => day.Key >= call.Today - 1).ToDictionary();
        lent.ByDay[call.Today] = lent.ByDay.GetValueOrDefault(call.Today) + gold;
    }

    // Neighbours borrow from each other out of sight, a few times a day.
    private static int Earned(PlayerState player, long day) => player.Lent.Now.ByDay.GetValueOrDefault(day)
        + (Neighbours.Has(player) ? UnitOf(player).lv * Tables.World.Master.Fix[0].sp_cost * (int)(1 + (player.Id * 7 + day) % 5) : 0);

    private static JSON_SupportRanking Row(Call call, PlayerState player, int rank, int score)
    {
        var (data, guild) = (player.Data.Now, Guilds.Of(call, player));
        return new()
        {
            rank = rank, score = score, uid = data.fuid, lv = data.lv, name = data.name, selected_award = data.selected_award ?? "", unit = UnitOf(player),
            guild = new() { id = (int)(guild?.Id ?? 0), name = guild?.Name ?? "" },
        };
    }

    public sealed record Help(string? fuid, int elem, string? iname);

    private sealed record HiredHelps(Help?[]? helps);

    private sealed record Choice(Place?[]? units);

    private sealed record Place(long id, int elem);
}
