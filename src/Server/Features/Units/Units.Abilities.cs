/*
 * Sets which abilities fill a job's slots, raises their ranks, and keeps the stock of lessons that
 * each rank uses up. AbilityChoiceOf checks a wish for slots and leaves the storing to its caller.
 * Nothing ticks in the background: Lessons works out what has come back since the time in at, so
 * the stock must be read through it before it is spent or filled. RankUpAbilities and BuyLessons
 * both do that and then change the object it returns.
 */
using Server.Calls;
using Server.Players;
using static VIDA.Network;

namespace Server.Features;

// Abilities: their slots, their ranks, and the lessons that ranks take, which come back with time.
internal static partial class Units
{
    [Answers("unit/job/abil/set")]
    public static object SetAbilities(Call call)
    {
        var (unit, job) = JobById(call, call.Number("iid"), EErrCode.NoJobSetAbility);
        (job.select ??= new Json_JobSelectable()).abils = AbilityChoiceOf(call, unit, job, job.select?.abils);
        return Answer(call);
    }

    /// <summary>The slots that a request asks for, where they may be set so. Fixed abilities stay in their place.</summary>
    public static long[] AbilityChoiceOf(Call call, Json_Unit unit, Json_Job job, long[]? present) => AbilityChoiceOf(unit, job, call.Read<AbilityChoice>().iid_abils, present);

    /// <summary>
    /// The wish must name every slot, with 0 for an empty one. It is compared with what the slots
    /// hold at present, where a null or shorter array counts as empty slots. Only checks happen
    /// here, and the wish itself is returned.
    /// </summary>
    public static long[] AbilityChoiceOf(Json_Unit unit, Json_Job job, long[]? wish, long[]? present)
    {
        Call.Check(job.rank > 0, EErrCode.NoJobSetAbility);
        long[] slots = Call.Need(wish, EErrCode.IllegalParam);
        Call.Check(slots.Length == JobData.MAX_ABILITY_SLOT, EErrCode.IllegalParam);
        foreach (var (slot, id) in slots.Index())
        {
            long before = present?.ElementAtOrDefault(slot) ?? 0;
            // A slot that holds a fixed ability can only be asked for again with that same
            // ability, neither emptied nor replaced.
            Call.Check(id == before || Known(before) is not { fix: not 0 }, EErrCode.UnsetAbility);
            if (id == 0) continue;
            var ability = Call.Need(Known(id), EErrCode.NoAbilitySetAbility);
            // The ability must suit the type of this slot. IndexOf finds the first place of the
            // id, so an ability named in two slots fails at the second.
            Call.Check(ability.slot == (int)JobData.ABILITY_SLOT_TYPES[slot] && Array.IndexOf(slots, id) == slot, EErrCode.UnsetAbility);
            // A fixed ability cannot be moved into a slot by request, it can only stay where it
            // was.
            Call.Check(id == before || ability.fix == 0, EErrCode.UnsetAbility);
        }
        return slots;

        JSON_AbilityParam? Known(long id) => Tables.World.Find<JSON_AbilityParam>(AbilitiesOf(unit).FirstOrDefault(ability => ability.iid == id)?.iname);
    }

    [Answers("unit/job/abil/lvup")]
    public static object RankUpAbilities(Call call)
    {
        foreach (var steps in Call.Need(call.Read<AbilitySteps>().aps, EErrCode.IllegalParam))
        {
            Call.Check(steps is { ap: > 0 }, EErrCode.IllegalParam);
            var owner = call.Player.Units.All.FirstOrDefault(unit => AbilitiesOf(unit).Any(ability => ability.iid == steps.iid));
            var unit = call.Player.Units.Change(Call.Need(owner, EErrCode.AbilityNotFound).iid)!;
            // The ability is looked up again in the unit that Change returned, so that the new
            // rank lands on the unit being changed.
            var ability = AbilitiesOf(unit).First(ability => ability.iid == steps.iid);
            // Experience counts from 0 and ranks from 1. With exp 4, a cap of 10 and a unit at
            // level 8, the rank is 5 and at most 3 steps are left.
            int rank = ability.exp + 1, cap = Math.Min(Tables.World.Find<JSON_AbilityParam>(ability.iname)?.cap ?? 1, unit.lv);
            Call.Check(steps.ap <= cap - rank, EErrCode.AbilityMaterialShort);
            // The price of a step stands at the index of the rank it starts from: 3 steps from
            // rank 5 add up the entries 5, 6 and 7.
            call.SpendGold(Master.AbilityRank.Skip(rank).Take(steps.ap).Sum(), EErrCode.AbilityMaterialShort);
            var lessons = Lessons(call);
            Call.Check(lessons.num >= steps.ap, EErrCode.AbilityMaterialShort);
            lessons.num -= steps.ap;
            ability.exp += steps.ap;
            Teach(call, unit);
            Guests.Please(unit, static visit => visit.ptup_ability_lv, steps.ap);
        }
        return Answer(call);
    }

    [Answers("item/addappaid")]
    public static object BuyLessons(Call call)
    {
        var lessons = Lessons(call);
        // Without a number the request fills the stock up to abilupmax for one fixed price, and is
        // refused when nothing is missing.
        if (!call.Has("val"))
        {
            Call.Check(lessons.num < Rules.abilupmax, EErrCode.AbilityVipLvShort);
            call.SpendCoin(Rules.abilupcoin, EErrCode.AbilityCoinShort);
            (lessons.num, lessons.at) = (Rules.abilupmax, call.Now);
            return Answer(call);
        }
        long count = call.Number("val");
        // Buying by number is bounded by ab_rankup_max instead of abilupmax. The bound is an int,
        // so the casts of count further down lose nothing.
        Call.Check(count > 0 && count <= Math.Min(Rules.ab_rankup_addmax, Rules.ab_rankup_max - lessons.num), EErrCode.AbilityVipLvShort);
        call.SpendCoin((int)count * Rules.ab_coin_convert, EErrCode.AbilityCoinShort);
        lessons.num += (int)count;
        return Answer(call);
    }

    /// <summary>Saves from before there were lessons get theirs with the next day.</summary>
    [When(Moment.NewGame)]
    [When(Moment.NewDay)]
    public static void BeginLessons(Call call) => Lessons(call);

    /// <summary>The lessons as they have come back until now.</summary>
    private static Json_AbilityUp Lessons(Call call)
    {
        var lessons = call.Player.Data.Change().abilup ??= new Json_AbilityUp { num = Rules.abilupmax };
        // At least 1, as it divides the elapsed time below.
        int every = Math.Max(Rules.abilupsec, 1);
        lessons.at = Math.Min(lessons.at, call.Now); // a clock that was ahead may have been put right
        long steps = (call.Now - lessons.at) / every;
        // A stock at or above abilupmax is left alone, so lessons bought beyond it are not cut
        // off.
        if (lessons.num < Rules.abilupmax) lessons.num = (int)Math.Min(lessons.num + steps * Rules.abiluprec, Rules.abilupmax);
        // Only whole steps are taken off the time, so a started one goes on counting. With a step
        // of 60 and 150 gone by, two steps are credited, at moves on by 120 and 30 remain. A full
        // stock restarts from now, so that time spent full earns nothing later.
        lessons.at = lessons.num < Rules.abilupmax ? lessons.at + steps * every : call.Now;
        return lessons;
    }

    /// <summary>
    /// Abilities of all jobs and those learnt from doors, so both kinds can be put into slots and
    /// ranked up alike.
    /// </summary>
    private static IEnumerable<Json_Ability> AbilitiesOf(Json_Unit unit) =>
        unit.jobs.SelectMany(static job => job.abils ?? []).Concat(unit.door_abils ?? []);

    private sealed record AbilityChoice(long[]? iid_abils);

    private sealed record AbilitySteps(Steps?[]? aps);

    private sealed record Steps(long iid, int ap);
}
