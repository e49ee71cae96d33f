/*
 * Builds the records of a unit that joins the player, and of its jobs. GrantUnit settles a guest
 * of that name instead of adding a second unit; otherwise it calls NewJob for each job set it
 * finds. Ids come from Player.NextId, and the select records point to jobs and abilities by them.
 */
using Server.Players;

namespace Server.Calls;

/// <summary>New units.</summary>
internal sealed partial class Call
{
    private const int EquipSlots = 6, AbilitySlots = 5;

    /// <summary>Gives a unit as it walks out of the kiln: its first job learnt, the others still to be unlocked. One that is a guest just stays.</summary>
    public Json_Unit GrantUnit(string iname, int rare = 0, int exp = 0)
    {
        var about = Need(Tables.World.Find<JSON_UnitParam>(iname), Network.EErrCode.IllegalParam);
        if (Features.Guests.Guest(Player) is { } guest && guest.iname == iname)
        {
            Features.Guests.Settle(guest);
            return Player.Units.Change(guest.iid)!;
        }
        // Sets missing from the tables drop out before the numbering, so the first one found gets
        // rank 1.
        var jobs = (about.jobsets ?? []).Select(set => Tables.World.Find<JSON_JobSetParam>(set)).OfType<JSON_JobSetParam>()
            .Select((set, i) => NewJob(set.job, rank: i == 0 ? 1 : 0)).ToArray();
        return Player.Units.Add(new Json_Unit
        {
            iid = Player.NextId(),
            iname = iname,
            rare = Math.Max(rare, about.rare),
            lv = 1,
            exp = exp,
            jobs = jobs,
            select = new Json_UnitSelectable { job = jobs.FirstOrDefault()?.iid ?? 0 },
        });
    }

    public Json_Job NewJob(string iname, int rank)
    {
        var job = new Json_Job
        {
            iid = Player.NextId(),
            iname = iname,
            rank = rank,
            equips = [.. Enumerable.Range(0, EquipSlots).Select(static _ => new Json_Equip())],
        };
        // A job still locked, or one without a fixabl, starts without abilities.
        if (rank == 0 || Tables.World.Find<JSON_JobParam>(iname)?.fixabl is not { Length: > 0 } known) return job;
        long[] slots = new long[AbilitySlots];
        // The first slot holds the id of the ability made below; the other four stay 0.
        slots[0] = Player.NextId();
        job.abils = [new Json_Ability { iid = slots[0], iname = known }];
        job.select = new Json_JobSelectable { abils = slots };
        return job;
    }
}
