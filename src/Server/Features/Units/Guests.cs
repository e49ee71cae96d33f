using Server.Calls;
using Server.Players;
using static VIDA.Network;

namespace Server.Features;

/// <summary>
/// A unit on a visit ("UnitRental.txt"). It lives among the player's own, grows fonder of the crew by growing and fighting with it, and
/// stays once it is fond enough; else it leaves when the visit is over.
/// </summary>
internal static class Guests
{
    // A guest is about as strong as the third of the crew, so that there is a place for it.
    private const int Rank = 2;

    private const int ThankYou = 10; // shards

    [Answers("unit/rental/exec")]
    public static object Invite(Call call)
    {
        var visit = Visit(call);
        Call.Check(IsOn(call, visit), EErrCode.UnitRental_OutOfPeriod);
        Call.Check(Guest(call.Player) is null, EErrCode.UnitRental_AlreadyRented);
        Call.Check(!call.Player.Owns(visit.unit), EErrCode.UnitRental_AlreadyJoin);
        return new ReqUnitRentalExec.Response { units = [Welcome(call, visit)] };
    }

    [Answers("unit/rental/add")]
    public static object Keep(Call call)
    {
        var (guest, visit) = Present(call);
        Call.Check(FavourOf(call, guest, visit) >= visit.pt_max, EErrCode.UnitRental_FavpointShort);
        Settle(guest);
        return new ReqUnitRentalAdd.Response { units = [guest] };
    }

    /// <summary>What the guest wore and was given goes back into the bag, and some of its shards stay as a thank-you.</summary>
    [Answers("unit/rental/leave")]
    public static object Leave(Call call)
    {
        var (guest, visit) = Present(call);
        Call.Check(FavourOf(call, guest, visit) < visit.pt_max, EErrCode.UnitRental_FavpointMax);
        Call.Check(!IsOn(call, visit), EErrCode.IllegalParam); // else the next visit would bring another thank-you
        int shards = Tables.World.Master.AwakePieceTbl.Take(guest.plus).Sum() + ThankYou;
        Json_Item[] returned =
        [
            .. guest.jobs.SelectMany(static job => job.equips).Where(static equip => equip.iid != 0).CountBy(static equip => equip.iname)
                .Append(new(Tables.World.Find<JSON_UnitParam>(guest.iname)!.piece, shards))
                .Where(static stack => stack.Value > 0).Select(static stack => new Json_Item { iname = stack.Key, num = stack.Value }),
        ];
        foreach (var item in returned) call.GrantItem(item.iname, item.num);
        call.Player.Units.Remove(guest.iid);
        foreach (var party in call.Player.Parties.All.Where(party => party.units.Contains(guest.iid)).ToArray())
        {
            call.Player.Parties.Change(party.ptype)!.units = Array.ConvertAll(party.units, id => id == guest.iid ? 0 : id);
            if (party.units is [0, ..]) party.units[0] = call.Player.Units.All.First(unit => !party.units.Contains(unit.iid)).iid;
        }
        return new ReqUnitRentalLeave.Response { leave_unit_iname = guest.iname, return_items = returned, items = [.. returned.Select(item => call.Player.Items.Find(item.iname)!)] };
    }

    /// <summary>A guest grows fonder of the crew.</summary>
    /// <param name="points">How much the visit gives for it.</param>
    public static void Please(Json_Unit unit, Func<JSON_UnitRentalParam, int> points, int times = 1)
    {
        if (unit.rental != 0 && times > 0 && VisitOf(unit) is { } visit) unit.favpoint = Math.Min(unit.favpoint + points(visit) * times, visit.pt_max);
    }

    /// <summary>Makes a guest one of the crew.</summary>
    public static void Settle(Json_Unit guest) => (guest.rental, guest.favpoint, guest.rental_iname) = (0, 0, "");

    public static Json_Unit? Guest(PlayerState player) => player.Units.All.FirstOrDefault(static unit => unit.rental != 0);

    /// <summary>Whether nobody has to like the player more before the quest can be played. Whoever joined the crew in another way tells all, until it is told.</summary>
    public static bool Allows(Call call, JSON_QuestParam quest)
    {
        if (quest.type != (int)QuestTypes.UnitRental) return true;
        if (Guest(call.Player) is { } guest && VisitOf(guest) is { } visit && Array.Find(visit.quest_infos, info => info.quest_id == quest.iname) is { } tale)
            return FavourOf(call, guest, visit) >= tale.point;
        return Array.Exists(Tables.World.Master.UnitRental, past =>
            Array.Exists(past.quest_infos, info => info.quest_id == quest.iname) && call.Player.Owns(past.unit) && NextTale(call, past) is not null);
    }

    /// <summary>Somebody has been with the crew for a while, and has only one wish left.</summary>
    [When(Moment.Seasoned)]
    public static void Season(Call call)
    {
        if (Array.Find(Tables.World.Master.UnitRental, visit => IsOn(call, visit) && !call.Player.Owns(visit.unit)) is not { } visit) return;
        Welcome(call, visit).favpoint = visit.pt_max;
        foreach (var tale in visit.quest_infos.SkipLast(1))
            call.Player.Quests.Add(new JSON_QuestProgress { i = tale.quest_id, t = (int)QuestStates.Cleared, d = new JSON_QuestCount() });
    }

    private static Json_Unit Welcome(Call call, JSON_UnitRentalParam visit)
    {
        int exp = call.Player.Units.All.Select(static unit => unit.exp).OrderDescending().Take(Rank + 1).Min();
        var guest = call.GrantUnit(visit.unit);
        call.GainExp(guest, exp);
        Units.Train(call, guest, Rank);
        (guest.rental, guest.rental_iname) = (1, visit.iname);
        return guest;
    }

    // The fondness waits at each tale until that has been played.
    private static int FavourOf(Call call, Json_Unit guest, JSON_UnitRentalParam visit) =>
        Math.Min(guest.favpoint, NextTale(call, visit)?.point ?? visit.pt_max);

    private static JSON_UnitRentalParam.QuestInfo? NextTale(Call call, JSON_UnitRentalParam visit) =>
        Array.Find(visit.quest_infos, tale => call.Player.Quests.Find(tale.quest_id)?.t != (int)QuestStates.Cleared);

    private static (Json_Unit, JSON_UnitRentalParam) Present(Call call)
    {
        var guest = Call.Need(Guest(call.Player), EErrCode.UnitRental_NotFoundUnit);
        var visit = Visit(call);
        Call.Check(guest.rental_iname == visit.iname, EErrCode.UnitRental_NotFoundUnit);
        return (call.Player.Units.Change(guest.iid)!, visit);
    }

    private static JSON_UnitRentalParam Visit(Call call) => Call.Need(Find(call.Text("rental_iname")), EErrCode.UnitRental_OutOfPeriod);

    private static JSON_UnitRentalParam? VisitOf(Json_Unit guest) => Find(guest.rental_iname);

    private static JSON_UnitRentalParam? Find(string iname) => Tables.World.Find<JSON_UnitRentalParam>(iname);

    private static bool IsOn(Call call, JSON_UnitRentalParam visit) => Store.IsNow(call, visit.begin_at, visit.end_at);
}
