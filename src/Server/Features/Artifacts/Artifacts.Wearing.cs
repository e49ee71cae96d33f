/*
 * Decides which artifacts a job may wear and keeps the two records of it in step: select.artifacts
 * holds ids by slot, with 0 for an empty one, and artis holds the artifacts themselves. Wear
 * changes the job, while WearInDeck writes ids to one party's loadout only; both pass CheckOutfit
 * first. Dress writes both records, and Saved calls it again when a worn artifact has changed. The
 * TakeOff methods clear an id from a job or a deck.
 */
using Server.Calls;
using Server.Players;
using static VIDA.Network;

namespace Server.Features;

// Who wears what. A job's record carries its artifacts whole, since other players see units without the box that they came from.
internal static partial class Artifacts
{
    /// <summary>
    /// A position here is the position in an outfit's id array, so ids must keep their places and
    /// gaps stay as 0.
    /// </summary>
    private static readonly ArtifactTypes[] Slots = JobData.ARTIFACT_SLOT_TYPES;

    [Answers("unit/job/artifact/set")]
    public static object Wear(Call call)
    {
        var (unit, job) = Units.JobById(call, call.Number("iid_job"), EErrCode.NoJobSetJob);
        var wish = call.Read<Outfit>();
        // A request brings either the whole outfit or one artifact to be fitted into what the job
        // wears now.
        long[] ids = wish.iid_artifacts ?? With(job, Call.Need(call.Player.Artifacts.Find(wish.iid_artifact), EErrCode.CantSelectJob));
        CheckOutfit(call, unit, job, ids);
        // Old wearers give the artifacts up before the job is dressed. The other way round,
        // TakeOff could find this job and empty the slots just filled.
        foreach (long id in ids.Where(static id => id != 0)) TakeOff(call, id);
        Dress(call, job, ids);
        return Units.Answer(call);
    }

    [Answers("unit/job/artifact/set_deck")]
    public static object WearInDeck(Call call)
    {
        var (unit, job) = Units.JobById(call, call.Number("iid_job"), EErrCode.NoJobSetJob);
        long[] ids = Call.Need(call.Read<Outfit>().iid_artifacts, EErrCode.IllegalParam);
        CheckOutfit(call, unit, job, ids);
        Loadouts.Change(call, call.Text("ptype"), unit.iid, Loadouts.Part.Artifacts, EErrCode.NoUnitSetJob, loadout =>
        {
            // The loadout must already use the named job, as the outfit was checked against that
            // job alone.
            Call.Check(loadout.job_iid == job.iid, EErrCode.NoUnitSetJob);
            loadout.artifacts = ids;
        });
        return new ReqArtifactSet_OverWrite.Response { player = call.Player.Data.Now };
    }

    /// <summary>
    /// Clears the artifact's old place, then puts it in the first slot of its type and displaces
    /// what was there. With three slots, [7, 9, 0] and artifact 9 of the third slot's type give [7,
    /// 0, 9]. A type without a slot falls to the first, and CheckOutfit then judges the result.
    /// </summary>
    private static long[] With(Json_Job job, Json_Artifact artifact)
    {
        long[] ids = [.. (job.select?.artifacts ?? new long[Slots.Length]).Select(id => id == artifact.iid ? 0 : id)];
        ids[Math.Max(Array.IndexOf(Slots, (ArtifactTypes)About(artifact).type), 0)] = artifact.iid;
        return ids;
    }

    public static void CheckOutfit(Call call, Json_Unit unit, Json_Job job, long[] ids)
    {
        Call.Check(ids.Length == Slots.Length && job.rank > 0, EErrCode.CantSelectJob);
        var worn = ids.Index().Where(static slot => slot.Item != 0)
            .Select(slot => (Slot: slot.Index, About: About(Call.Need(call.Player.Artifacts.Find(slot.Item), EErrCode.CantSelectJob)))).ToList();
        // Counts the thresholds that the unit's plus has reached: with 0, 10 and 20, a plus of 15
        // opens two. Without thresholds all slots are open.
        int open = Rules.equip_artifact_slot_unlock?.Count(level => level <= unit.plus) ?? Slots.Length;
        // The limit is on how many are worn, not on which places they take. Two of one kind are
        // refused, and so is one id given twice.
        Call.Check(worn.Count <= open && worn.DistinctBy(static one => one.About.iname).Count() == worn.Count, EErrCode.CantSelectJob);
        // Accessories fit any slot; other types only their own.
        Call.Check(worn.TrueForAll(one => ((ArtifactTypes)one.About.type is var type && (type == ArtifactTypes.Accessory || type == Slots[one.Slot]))
            && Suits(one.About, unit, job)), EErrCode.CantSelectJob);
    }

    /// <summary>
    /// An empty list, an empty birth or a zero in the table sets no condition. A job also passes by
    /// its origin, and a weapon must share the tag of the job's own artifact, if it has one.
    /// </summary>
    private static bool Suits(JSON_ArtifactParam about, Json_Unit unit, Json_Job job)
    {
        var (person, trade) = (Tables.World.Find<JSON_UnitParam>(unit.iname)!, Tables.World.Find<JSON_JobParam>(job.iname)!);
        return (about.units is null or [] || about.units.Contains(unit.iname))
            && (about.jobs is null or [] || about.jobs.Contains(job.iname) || about.jobs.Contains(trade.origin))
            && (string.IsNullOrEmpty(about.birth) || about.birth == person.birth)
            && (about.sex == 0 || about.sex == person.sex)
            && (about.elem == 0 || about.elem == person.elem)
            && (about.eqrmax == 0 || (unit.rare >= about.eqrmin && unit.rare <= about.eqrmax))
            && (about.type != (int)ArtifactTypes.Arms || (Tables.World.Find<JSON_ArtifactParam>(trade.artifact)?.tag ?? about.tag) == about.tag);
    }

    private static void Dress(Call call, Json_Job job, long[] ids)
    {
        (job.select ??= new Json_JobSelectable()).artifacts = ids;
        // Empty slots are left out here, so a place in artis does not tell the slot.
        job.artis = [.. ids.Select(id => call.Player.Artifacts.Find(id)).OfType<Json_Artifact>()];
    }

    /// <summary>The job that wears an artifact, ready to be changed.</summary>
    private static Json_Job? WearerOf(Call call, long id) =>
        call.Player.Units.All.SelectMany(static unit => unit.jobs).FirstOrDefault(job => job.select?.artifacts?.Contains(id) == true) is { } found
            ? Units.JobById(call, found.iid, EErrCode.NoJobSetJob).Job
            : null;

    private static void TakeOff(Call call, long id)
    {
        if (WearerOf(call, id) is { } job) Dress(call, job, [.. job.select.artifacts.Select(worn => worn == id ? 0 : worn)]);
    }

    private static void TakeOff(Call call, JSON_PartyOverWrite deck, long id)
    {
        // A deck may have empty places, hence the null checks. It is stored again after each
        // loadout changed.
        foreach (var loadout in deck.unit_ow.Where(loadout => loadout?.artifacts?.Contains(id) == true))
        {
            loadout.artifacts = [.. loadout.artifacts.Select(worn => worn == id ? 0 : worn)];
            call.Player.Decks.Add(deck);
        }
    }

    /// <summary>Brings the wearer's record up to date with a changed artifact.</summary>
    private static T Saved<T>(Call call, Json_Artifact artifact, T answer)
    {
        // The same ids are put on again to rebuild artis from the box; without this others would
        // see the artifact as it was. One that nobody wears needs nothing.
        if (WearerOf(call, artifact.iid) is { } job) Dress(call, job, job.select.artifacts);
        return answer;
    }

    private sealed record Outfit(long[]? iid_artifacts, long iid_artifact);
}
