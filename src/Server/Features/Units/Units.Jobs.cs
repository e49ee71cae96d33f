/*
 * Answers requests that equip jobs, raise their ranks and switch the active one. The equip
 * handlers end in Wear, which pays for one piece and fills one slot; RankUp, RankUpTo and Train
 * end in Advance, which empties the slots, raises the rank and teaches abilities. JobBySet finds a
 * job through its job set and may add a record at rank 0, which the rank handlers can then raise.
 * Slots must be filled before Advance, because the pieces a job asks for are looked up by its
 * current rank. When RankUpTo raises a job that replaces another, Succeed hands the old job's
 * state over and drops its record.
 */
using Server.Calls;
using Server.Players;
using static VIDA.Network;

namespace Server.Features;

// Jobs: putting on what a rank asks for, going up, and choosing the one to fight with.
internal static partial class Units
{
    /// <summary>
    /// Valid slot numbers run from 0 to Slots - 1.
    /// </summary>
    private const int Slots = JobRankParam.MAX_RANKUP_EQUIPS;

    /// <summary>
    /// Goes through JobBySet, so it also works on a job at rank 0, provided that CanLearn allows
    /// it.
    /// </summary>
    [Answers("unit/job/equip/set2")]
    public static object Equip(Call call)
    {
        var (unit, job, _) = JobBySet(call, call.Number("iid"), call.Text("iname"), EErrCode.NoJobSetEquip);
        long slot = call.Number("slot");
        // Checked while still a long: after the cast to int, 4294967296 would wrap round to slot
        // 0.
        Call.Check(slot is >= 0 and < Slots, EErrCode.NoJobSetEquip);
        Wear(call, unit, job, (int)slot, EErrCode.NoEquipItem, isChosen: true);
        return Answer(call);
    }

    /// <summary>The older form, for a learnt job and what the bag holds.</summary>
    [Answers("unit/job/equip/set")]
    public static object EquipSlot(Call call)
    {
        var (unit, job) = JobById(call, call.Number("iid"), EErrCode.NoJobSetEquip);
        long slot = call.Number("id_equip");
        Call.Check(job.rank > 0 && slot is >= 0 and < Slots, EErrCode.NoJobSetEquip);
        Wear(call, unit, job, (int)slot, EErrCode.NoEquipItem);
        return Answer(call);
    }

    /// <summary>
    /// The request maps "slot0", "slot1" and so on to numbers. Those with 1 are put on in ascending
    /// order, so lower slots get first call on the materials; missing keys count as 0. A wanted
    /// slot that is already filled makes Wear refuse.
    /// </summary>
    [Answers("unit/job/equip/slots")]
    public static object EquipSeveral(Call call)
    {
        var (unit, job, _) = JobBySet(call, call.Number("iid"), call.Text("jobset"), EErrCode.NoJobSetEquip);
        var wanted = Call.Need(call.Read<SlotChoice>().slot, EErrCode.IllegalParam);
        foreach (int slot in Enumerable.Range(0, Slots).Where(slot => wanted.GetValueOrDefault("slot" + slot) == 1))
            Wear(call, unit, job, slot, EErrCode.NoEquipItem);
        return Answer(call);
    }

    /// <summary>One rank, for a learnt job that wears everything already.</summary>
    [Answers("unit/job/equip/lvup/")]
    public static object RankUp(Call call)
    {
        var (unit, job) = JobById(call, call.Number("iid"), EErrCode.NoJobLvUpEquip);
        Call.Check(job.rank > 0 && job.rank < Master.Rarity[unit.rare].jobcap, EErrCode.NoJobLvUpEquip);
        // Has to come before Advance, which empties the slots without looking whether they were
        // full.
        Call.Check(job.equips.All(IsWorn), EErrCode.EquipNotComp);
        Advance(call, unit, job);
        Guests.Please(unit, static visit => visit.ptup_job_lv);
        return Answer(call);
    }

    /// <summary>Puts on and makes whatever is missing, rank after rank. At the last one it stops bare unless told otherwise.</summary>
    [Answers("unit/job/equip/lvupall")]
    public static object RankUpTo(Call call)
    {
        var (unit, job, set) = JobBySet(call, call.Number("uiid"), call.Text("jobset"), EErrCode.NoJobLvUpEquip);
        long target = call.Number("target_rank");
        bool dresses = call.Has("isEquips") && call.Number("isEquips") == 1;
        // A request that was built on an outdated rank is refused here, before anything is paid.
        Call.Check(call.Number("current_rank") == job.rank && target <= Master.Rarity[unit.rare].jobcap, EErrCode.NoJobLvUpEquip);
        // Staying at the same rank is allowed only when the job is to be dressed.
        Call.Check(target > job.rank || (dresses && target == job.rank), EErrCode.NoJobLvUpEquip);
        // Counts the ranks gained, so it must run before the loop changes job.rank.
        Guests.Please(unit, static visit => visit.ptup_job_lv, (int)target - job.rank);
        while (job.rank < target)
        {
            WearAll(call, unit, job);
            // A new job jumps to the rank at which its set opens. With joblv_opened at 3, the
            // pieces of rank 0 are paid once and Advance then runs three times, teaching what
            // ranks 1, 2 and 3 offer without asking for their equipment.
            int next = job.rank == 0 ? Math.Max(set.joblv_opened, 1) : job.rank + 1;
            while (job.rank < next) Advance(call, unit, job);
        }
        // A job that was only dressed at rank 0 hasn't replaced anything yet, so the former one
        // stays.
        if (FormerJob(unit, set) is { } former && job.rank > 0) Succeed(call, unit, former, job);
        // The slots are bare after the loop, so this puts on the pieces of the rank just reached.
        if (dresses) WearAll(call, unit, job);
        return new Json_PlayerDataJobRankUpResult { player = call.Player.Data.Now };
    }

    /// <summary>
    /// The price comes from the current rank of the job switched to, not of the one left.
    /// </summary>
    [Answers("unit/job/set")]
    public static object ChangeJob(Call call)
    {
        var unit = Call.Need(call.Player.Units.Change(call.Number("iid")), EErrCode.NoUnitSetJob);
        long id = call.Number("iid_job");
        var job = Call.Need(unit.jobs.FirstOrDefault(job => job.iid == id), EErrCode.NoJobSetJob);
        Call.Check(job.rank > 0, EErrCode.CantSelectJob);
        // Choosing the active job again returns before any payment.
        if (unit.select.job == id) return Answer(call);
        var rank = RankOf(job);
        call.SpendGold(rank.JobChangeCost, EErrCode.CantSelectJob);
        // Zip stops at the shorter list, and entries without an item name cost nothing.
        foreach (var (item, num) in rank.JobChangeItems.Zip(rank.JobChangeItemNums))
            if (!string.IsNullOrEmpty(item)) call.SpendItem(item, num, EErrCode.CantSelectJob);
        unit.select.job = id;
        return Answer(call);
    }

    /// <summary>Raises a unit's first job at no cost, as far as its rarity lets it.</summary>
    public static void Train(Call call, Json_Unit unit, int rank)
    {
        while (unit.jobs[0].rank < Math.Min(rank, Master.Rarity[unit.rare].jobcap)) Advance(call, unit, unit.jobs[0]);
    }

    /// <summary>
    /// Finds unit, set and job record, and reports each failure with the caller's error code. The
    /// set must be listed for the unit or name it as its target. A job at rank 0 must also pass
    /// CanLearn; a learnt one skips that test.
    /// </summary>
    private static (Json_Unit, Json_Job, JSON_JobSetParam) JobBySet(Call call, long unitId, string setName, EErrCode missing)
    {
        var unit = Call.Need(call.Player.Units.Change(unitId), missing);
        var set = Call.Need(Tables.World.Find<JSON_JobSetParam>(setName), missing);
        Call.Check(About(unit).jobsets?.Contains(setName) == true || set.target_unit == unit.iname, missing);

        // A job that takes the place of another gets its record when the first thing is done for it.
        if (FormerJob(unit, set) != null && unit.jobs.All(job => job.iname != set.job)) unit.jobs = [.. unit.jobs, call.NewJob(set.job, 0)];
        var job = Call.Need(unit.jobs.FirstOrDefault(job => job.iname == set.job), missing);
        Call.Check(job.rank > 0 || CanLearn(unit, set), missing);
        return (unit, job, set);
    }

    /// <summary>
    /// Gives the learnt job that this set replaces, or null. Once Succeed has removed that record
    /// the answer is null, so a takeover happens only once.
    /// </summary>
    private static Json_Job? FormerJob(Json_Unit unit, JSON_JobSetParam set) =>
        Tables.World.Find<JSON_JobSetParam>(set.cjob) is { } former ? Array.Find(unit.jobs, job => job.iname == former.job && job.rank > 0) : null;

    /// <summary>The new job keeps the abilities of the one that it replaces, with their ranks and slots, what that one wore, and all that was chosen for it.</summary>
    private static void Succeed(Call call, Json_Unit unit, Json_Job former, Json_Job job)
    {
        // Must run while the former job still has its record, since its equipment is lost with it.
        TakeOff(call, former);
        foreach (var choice in (unit.invalid_skills ?? []).SelectMany(static mode => mode.skills ?? []))
            if (choice.job_iid == former.iid) choice.job_iid = job.iid;
        Loadouts.Succeed(call.Player, former.iid, job.iid);
        // UnionBy keeps the first of each name, so the former job's record wins over a newly
        // learnt double. The select copied below refers to abilities by iid, and these are the ids
        // it holds.
        job.abils = [.. (former.abils ?? []).UnionBy(job.abils ?? [], static ability => ability.iname)];
        (job.select, job.artis, job.cur_skin) = (former.select, former.artis, former.cur_skin);
        // The new job is taken out of its own place and put into the former one's: [A, B, C] with
        // C replacing A becomes [C, B]. Without the filter it would be listed twice.
        unit.jobs = [.. unit.jobs.Where(other => other != job).Select(other => other == former ? job : other)];
        if (unit.select.job == former.iid) unit.select.job = job.iid;
    }

    /// <summary>
    /// A needed job blocks only while the unit has it below the required level. With level 5
    /// needed, rank 4 fails and rank 5 passes, as does a unit without that job.
    /// </summary>
    private static bool CanLearn(Json_Unit unit, JSON_JobSetParam record)
    {
        var set = new JobSetParam();
        set.Deserialize(record);
        return unit.rare >= set.lock_rarity && unit.plus >= set.lock_awakelv
            && (set.lock_jobs ?? []).All(needed => unit.jobs.All(job => job.iname != needed.iname || job.rank >= needed.lv));
    }

    /// <summary>
    /// The table is indexed by rank itself, so rank 0 reads its first entry. An unknown job or a
    /// rank beyond the table hands null to Deserialize, whose result is then checked.
    /// </summary>
    private static JobRankParam RankOf(Json_Job job)
    {
        var rank = new JobRankParam();
        Call.Check(rank.Deserialize(Tables.World.Find<JSON_JobParam>(job.iname)?.ranks?.ElementAtOrDefault(job.rank)), EErrCode.NoJobLvUpEquip);
        return rank;
    }

    /// <summary>
    /// An iid of 0 marks an empty slot, which is what Advance puts there.
    /// </summary>
    private static bool IsWorn(Json_Equip equip) => equip.iid != 0;

    /// <summary>
    /// Skips filled slots, because Wear refuses them.
    /// </summary>
    private static void WearAll(Call call, Json_Unit unit, Json_Job job)
    {
        for (int slot = 0; slot < Slots; slot++)
            if (!IsWorn(job.equips[slot])) Wear(call, unit, job, slot, EErrCode.EquipNotComp);
    }

    /// <param name="isChosen">The player looked at this slot, and at what can stand in there. Otherwise only the parts have substitutes.</param>
    private static void Wear(Call call, Json_Unit unit, Json_Job job, int slot, EErrCode lacking, bool isChosen = false)
    {
        Call.Check(!IsWorn(job.equips[slot]), EErrCode.Equipped);
        // The piece is set by the job's current rank and the slot, never by the request.
        var item = Call.Need(Tables.World.Find<JSON_ItemParam>(RankOf(job).equips[slot]), lacking);
        Call.Check(unit.lv >= item.eqlv, lacking);
        // Common items can pay for the whole piece only in a chosen slot of a learnt job.
        // Everything else goes through the Workbench, which gets soul as true only at rank 0, for
        // a chosen slot or a piece without a recipe.
        if (isChosen && job.rank > 0 && UsesCommon(call)) Replace(call, item, lacking);
        else new Workbench(call, UsesCommon(call), lacking, lacking).Take(item, soul: job.rank == 0 && (isChosen || string.IsNullOrEmpty(item.recipe)));
        // Filled only after payment, with a fresh id that makes IsWorn true.
        job.equips[slot] = new Json_Equip { iid = call.Player.NextId(), iname = item.iname };
    }

    /// <summary>Pays for a whole piece with common ones.</summary>
    private static void Replace(Call call, JSON_ItemParam item, EErrCode lacking)
    {
        // cmn_type counts from 1, so 1 reads the first entry, while 0 looks at index -1, gets null
        // and is refused.
        string common = Call.Need(Rules.equip_cmn?.ElementAtOrDefault(item.cmn_type - 1), lacking);
        call.SpendItem(common, Of(Rules.equ_rare_pi_use), lacking);
        call.SpendGold(Of(Rules.equ_rare_cost), lacking);

        int Of(int[]? byRarity)
        {
            // A missing table compares as false here, so it is refused just like a rarity beyond
            // its end.
            Call.Check(item.rare < byRarity?.Length, lacking);
            return byRarity![item.rare];
        }
    }

    /// <summary>A rank keeps what was worn, unless it is the last one; some of what polished it comes back in any case.</summary>
    private static void TakeOff(Call call, Json_Job job)
    {
        // Only hands items out. The slots stay filled until Advance replaces them or Succeed drops
        // the record.
        foreach (var equip in job.equips.Where(IsWorn))
        {
            if (job.rank >= JobParam.MAX_JOB_RANK) call.GrantItem(equip.iname, 1);
            foreach (var returned in new Shine(equip).Returned) call.GrantItem(returned.iname, returned.num);
        }
    }

    /// <summary>
    /// Charges nothing and checks neither cap nor equipment; callers do that first.
    /// </summary>
    private static void Advance(Call call, Json_Unit unit, Json_Job job)
    {
        // Has to see the rank at which the pieces were worn, so it runs before the increment.
        TakeOff(call, job);
        job.rank++;
        job.equips = [.. job.equips.Select(static _ => new Json_Equip())];
        // The first rank teaches the job's fixed ability and places it in slot 0 with the others
        // empty. This comes before the loop below, since PutToUse needs those slots to place what
        // is learnt there.
        if (job.rank == 1 && Learn(call, job, Tables.World.Find<JSON_JobParam>(job.iname)!.fixabl) is { } first)
            (job.select ??= new Json_JobSelectable()).abils = [first.iid, .. new long[JobData.MAX_ABILITY_SLOT - 1]];
        // RankOf reads the new rank here.
        foreach (string ability in RankOf(job).learnings ?? []) Learn(call, job, InItsOwnWay(unit, ability));
    }

    /// <summary>What came into the world after units had won, grown or ranked up enough for it, they learn with the next day.</summary>
    [When(Moment.NewDay)]
    public static void CatchUp(Call call)
    {
        foreach (var known in call.Player.Units.All.ToArray())
        {
            var unit = known;
            if (HasMoreToLearn(call, unit)) Teach(call, unit = call.Player.Units.Change(unit.iid)!);
            // Looked up after Teach, because finished lessons change which names InItsOwnWay
            // gives. The job is fetched again from the unit that Change returns, so that the
            // ability is added to that one.
            foreach (var (job, ability) in Missed(unit).ToArray()) Learn(call, call.Player.Units.Change(unit.iid)!.jobs.First(own => own.iid == job), ability);
        }

        // Covers the entries from 0 up to the current rank: a job at rank 3 looks at four. Names
        // are translated by InItsOwnWay before comparing, so a replaced ability doesn't count as
        // missed.
        static IEnumerable<(long, string)> Missed(Json_Unit unit) =>
            from job in unit.jobs
            from rank in Tables.World.Find<JSON_JobParam>(job.iname)?.ranks?.Take(job.rank + 1) ?? []
            let ability = InItsOwnWay(unit, rank.learn1)
            where !string.IsNullOrEmpty(ability) && job.abils?.Any(known => known.iname == ability) != true
            select (job.iid, ability);
    }

    /// <summary>
    /// Returns null when there is no name or the job already knows it, which makes repeated calls
    /// harmless.
    /// </summary>
    private static Json_Ability? Learn(Call call, Json_Job job, string? iname)
    {
        if (string.IsNullOrEmpty(iname) || job.abils?.Any(known => known.iname == iname) == true) return null;
        var ability = new Json_Ability { iid = call.Player.NextId(), iname = iname };
        job.abils = [.. job.abils ?? [], ability];
        PutToUse(job, ability);
        return ability;
    }

    /// <summary>What is learnt goes into the first free slot of its kind. What the player chose stays where it is.</summary>
    private static void PutToUse(Json_Job job, Json_Ability ability)
    {
        if (job.select?.abils is not { } slots || Tables.World.Find<JSON_AbilityParam>(ability.iname) is not { fix: 0 } about) return;
        // The fallback index of -1 means that no slot is free. The plain default would be index 0
        // and overwrite the first slot.
        int free = slots.Index().FirstOrDefault(slot => slot.Item == 0 && (int)JobData.ABILITY_SLOT_TYPES[slot.Index] == about.slot, (-1, 0)).Index;
        if (free >= 0) slots[free] = ability.iid;
    }

    private sealed record SlotChoice(Dictionary<string, int>? slot);
}
