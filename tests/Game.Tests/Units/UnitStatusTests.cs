/*
 * Checks how a unit's status is calculated from its level, job, artifacts, equipment and job
 * mastery. Each test first changes the master data in Json, then reads a record into a unit and
 * compares single values of its Status. At level 1 the unit has 50 attack, 20 defence and 10
 * speed, from which the expected numbers start. The last test calls GrowParam directly, without a
 * unit.
 */
namespace VIDA.Tests.Units;

public class UnitStatusTests : UnitTest
{
    [Fact]
    public void Level_and_job_make_the_status()
    {
        Json.Job[0].atk = 10;
        var unit = Read(Record(exp: 1000)); // level 11 of 51: a fifth of the growth

        Assert.Equal(11, unit.Lv);
        Assert.Equal(280, unit.Status.param.hp); // 100 + 900 / 5
        Assert.Equal(99, unit.Status.param.atk); // 50 + 200 / 5, and 10 % by the job
        Assert.Equal(4, unit.Status.param.mov);
        Assert.Empty(Errors);
    }

    [Theory]
    [InlineData(Add, 50, Add, 50, 100)] // of equal gains one counts
    [InlineData(Add, 50, Add, -20, 80)] // a loss is no rival of a gain
    [InlineData(Scale, 10, Scale, 10, 60)] // percentages add up
    [InlineData(Add, 50, Scale, 10, 110)] // and apply to the sum
    [InlineData(Scale, -200, Add, 0, 0)] // never below 0
    public void Artifacts_compete(int calc1, int value1, int calc2, int value2, int attack)
    {
        Artifact("AF_1", Passive("ONE", (ParamTypes.Atk, calc1, value1)));
        Artifact("AF_2", Passive("TWO", (ParamTypes.Atk, calc2, value2)));
        var record = Record();
        record.jobs[0].artis = [new Json_Artifact { iid = 1, iname = "AF_1" }, new Json_Artifact { iid = 2, iname = "AF_2" }];
        record.jobs[0].select = new Json_JobSelectable { artifacts = [1, 2] };

        // Gains and losses are added first and percentages after them: (50 + 50) * 1.1 = 110, and
        // two rates of 10 make 60 out of 50. Taking 200 % off would give -50, which becomes 0.
        Assert.Equal(attack, Read(record).Status.param.atk);
    }

    [Fact]
    public void Trying_an_artifact_tells_what_it_would_change()
    {
        Artifact("AF_1", Passive("ONE", (ParamTypes.Atk, Add, 40)));
        Artifact("AF_2", Passive("TWO", (ParamTypes.Def, Add, 60)));
        var record = Record();
        record.jobs[0].artis = [new Json_Artifact { iid = 1, iname = "AF_1" }];
        record.jobs[0].select = new Json_JobSelectable { artifacts = [1, 0, 0] };
        var unit = Read(record);
        var other = new ArtifactData();
        other.Deserialize(new Json_Artifact { iid = 2, iname = "AF_2" });

        // The array stands for all the slots, so the null in the first one takes AF_1 off and
        // costs its 40 attack.
        var change = unit.TryArtifacts([null, null, other]);

        Assert.Equal((-40, 60), (change.param.atk, change.param.def));
        // The selection is unchanged, so the trial left the unit's own slots alone.
        Assert.Equal([1, 0, 0], unit.CurrentJob!.Artifacts);
    }

    [Fact]
    public void Passed_ranks_keep_the_gains_of_their_equipment()
    {
        Equipment("IT_BLADE", Passive("BLADE", (ParamTypes.Atk, Add, 7)));
        Equipment("IT_BOOTS", Passive("BOOTS", (ParamTypes.Spd, Add, 3), (ParamTypes.UnitDefenseWater, Add, 5)));
        // The index in this array is the rank: nothing at 0, the blade at 1, the boots at 2.
        Json.Job[0].ranks = [new JSON_JobRankParam(), new JSON_JobRankParam { eqid1 = "IT_BLADE" }, new JSON_JobRankParam { eqid1 = "IT_BOOTS" }];
        var record = Record();
        record.jobs[0].rank = 2;
        // The record names the boots of the present rank only; the blade's 7 attack must come from
        // having passed rank 1.
        record.jobs[0].equips = [new Json_Equip { iid = 1, iname = "IT_BOOTS" }];
        var unit = Read(record);

        Assert.Equal(57, unit.Status.param.atk); // of rank 1
        Assert.Equal(13, unit.Status.param.spd); // worn now
        Assert.Equal(0, unit.Status[ParamTypes.UnitDefenseWater]); // only for units of that element
    }

    [Fact]
    public void A_mastered_job_adds_to_every_job()
    {
        Json.Fix[0].jobms = 1;
        Json.Job[0].master = Passive("MASTERY", (ParamTypes.Def, Add, 30));
        // The blade gives 0, so wearing six of them satisfies the mastery without changing the
        // status.
        Equipment("IT_BLADE", Passive("BLADE", (ParamTypes.Atk, Add, 0)));
        Json.Job[0].ranks = [.. Enumerable.Repeat(
            new JSON_JobRankParam
            {
                eqid1 = "IT_BLADE", eqid2 = "IT_BLADE", eqid3 = "IT_BLADE", eqid4 = "IT_BLADE", eqid5 = "IT_BLADE", eqid6 = "IT_BLADE",
            },
            12)];
        Json.Job = [.. Json.Job, new JSON_JobParam { iname = "JB_BOW", atkskl = "SK_CUT", ranks = [new JSON_JobRankParam()] }];
        Json.JobSet = [.. Json.JobSet, new JSON_JobSetParam { iname = "JS_BOW", job = "JB_BOW" }];
        Json.Unit[0].jobsets = ["JS_SWORD", "JS_BOW"];
        var record = Record();
        record.jobs = [record.jobs[0], new Json_Job { iid = 71, iname = "JB_BOW", rank = 1 }];
        record.jobs[0].rank = 11;
        record.jobs[0].equips = [.. Enumerable.Range(1, 6).Select(i => new Json_Equip { iid = i, iname = "IT_BLADE" })];
        // The bow is the current job, so the 30 defence can only come from the sword's mastery.
        record.select.job = 71;
        var unit = Read(record);

        Assert.Equal("JB_BOW", unit.CurrentJobId);
        Assert.Equal(50, unit.Status.param.def); // 20 and the mastery of the sword
        var without = new BaseStatus();
        // Leaves out the mastery of job 0, the sword, and writes into a separate status.
        unit.CalcStatus(1, 1, without, disableJobMasterJobNo: 0);
        Assert.Equal(20, without.param.def);

        // One empty place among the six is enough to lose the mastery, even at the last rank.
        record.jobs[0].equips[5] = new Json_Equip();
        Assert.Equal(20, Read(record).Status.param.def);
    }

    [Fact]
    public void A_unit_that_never_grows_is_reckoned_the_same_each_time()
    {
        Json.Fix[0].elem_up = 10;
        Json.Unit[0].grow = "";
        var unit = Read(Record());
        // Keeps the first result, because a second calculation that added to the old values would
        // give 20 and not 10.
        int first = unit.Status[ParamTypes.Resist_Wind];

        unit.CalcStatus();

        Assert.Equal((10, 10), (first, (int)unit.Status[ParamTypes.Resist_Wind]));
    }

    [Theory]
    [InlineData(1, 100)]
    [InlineData(30, 299)] // each step is rounded down
    [InlineData(31, 299)] // the levels of the first point are taken off the second one
    [InlineData(60, 1100)]
    public void Growth_follows_its_curve(int lv, int hp)
    {
        var curve = new GrowParam();
        // The curve reaches 20 % of the gain at level 30 and all of it at level 60. The gain is
        // 1000, so level 30 would have 300 and loses 1 to rounding.
        curve.Deserialize(new JSON_GrowParam { type = "GR", curve = [Point(30, 20), Point(60, 100)] });
        var (first, last, status) = (new UnitParam.Status(), new UnitParam.Status(), new BaseStatus());
        first.param.hp = 100;
        last.param.hp = 1100;

        // The levels run from the first status to the last one, and the result goes into the
        // status passed in.
        curve.CalcLevelCurveStatus(lv, status, first, last);

        Assert.Equal(hp, status.param.hp);
    }
}
