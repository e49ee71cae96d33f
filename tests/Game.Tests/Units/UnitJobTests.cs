/*
 * Checks how a unit's job list is put together from its record and the master data, and how a
 * higher job replaces its base. The constructor adds a bow job, which asks for sword rank 3, and a
 * knight job, whose cjob names the sword's set. Jobs gives the ids in list order, and the indexes
 * passed to the unit refer to that order.
 */
namespace VIDA.Tests.Units;

public class UnitJobTests : UnitTest
{
    public UnitJobTests()
    {
        Json.Job =
        [
            .. Json.Job,
            new JSON_JobParam { iname = "JB_BOW", atkskl = "SK_CUT", ranks = [new JSON_JobRankParam()] },
            new JSON_JobParam { iname = "JB_KNIGHT", atkskl = "SK_CUT", ranks = [new JSON_JobRankParam()] },
        ];
        Json.JobSet =
        [
            .. Json.JobSet,
            new JSON_JobSetParam { iname = "JS_BOW", job = "JB_BOW", lrare = 2, ljob1 = "JB_SWORD", llv1 = 3 },
            new JSON_JobSetParam { iname = "JS_KNIGHT", job = "JB_KNIGHT", cjob = "JS_SWORD", target_unit = "UN_ROVAN" },
        ];
        Json.Unit[0].jobsets = ["JS_SWORD", "JS_BOW"];
    }

    [Fact]
    public void Jobs_that_the_record_lacks_are_there_to_be_learned()
    {
        var unit = Read(Record());

        Assert.Equal(["JB_SWORD", "JB_BOW", "JB_KNIGHT"], Jobs(unit));
        Assert.Equal(2, unit.NumJobsAvailable); // the knight waits behind them
        Assert.Equal<int[]>([[0, 2], [1]], unit.GetJobSetDatas()); // and follows the sword
        // The record holds job 70 only, so the two added jobs get the ids that follow it.
        Assert.Equal([70, 71, 72], unit.Jobs!.Select(job => job!.UniqueID));
    }

    [Theory]
    [InlineData(4, 2, false)]
    [InlineData(4, 3, true)]
    public void A_job_can_ask_for_another(int rarity, int swordRank, bool unlockable)
    {
        var record = Record();
        (record.rare, record.jobs[0].rank) = (rarity, swordRank);

        // Index 1 is the bow job. Rarity is enough in both cases, so the sword's rank alone
        // decides.
        Assert.Equal(unlockable, Read(record).CheckJobUnlockable(1));
    }

    [Theory]
    [InlineData(0, "JB_KNIGHT")]
    [InlineData(1, "JB_BOW")]
    public void A_higher_job_takes_the_place_of_its_base(int current, string expected)
    {
        var unit = Read(Record());
        unit.SetJobIndex(current);

        // Index 2 is the knight. It moves to index 0 and the list shrinks to two, while the
        // current job stays the bow if it was the bow, and becomes the knight if it was the sword.
        unit.JobClassChange(2);

        Assert.Equal(["JB_KNIGHT", "JB_BOW"], Jobs(unit));
        Assert.Equal(expected, unit.CurrentJobId);
        Assert.Equal(1, unit.Jobs![0]!.Rank);
    }

    [Fact]
    public void A_job_that_took_the_place_of_another_keeps_it()
    {
        var record = Record();
        record.jobs = [.. record.jobs, new Json_Job { iid = 80, iname = "JB_KNIGHT", rank = 1 }];

        var unit = Read(record);

        // The record has both sword and knight, yet the sword is no longer listed.
        Assert.Equal(["JB_KNIGHT", "JB_BOW"], Jobs(unit));
        Assert.Equal(2, unit.NumJobsAvailable);
    }

    private static IEnumerable<string?> Jobs(UnitData unit) => unit.Jobs!.Select(job => job!.JobID);
}
