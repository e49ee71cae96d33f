/*
 * Checks ConditionsResult_JobLv, a condition that lists several jobs with the rank each must reach
 * and is met when one of them gets there. The result also names the job it speaks for, with its
 * target and current rank.
 */
namespace VIDA.Tests.Units;

public class JobConditionTests : UnitTest
{
    // The unit's sword job has rank 4, its bow job rank 3.
    [Theory]
    [InlineData(5, 3, true, "JB_BOW", 3, 3)]
    [InlineData(4, 3, true, "JB_SWORD", 4, 4)]
    [InlineData(5, 4, false, "JB_BOW", 4, 3)]
    public void One_of_several_jobs_is_enough(int sword, int bow, bool clear, string job, int target, int current)
    {
        Json.Job =
            [.. Json.Job, new JSON_JobParam { iname = "JB_BOW", jmov = 4, jjmp = 1, atkskl = "SK_CUT", ranks = [new JSON_JobRankParam()] }];
        Json.JobSet = [.. Json.JobSet, new JSON_JobSetParam { iname = "JS_BOW", job = "JB_BOW" }];
        Json.Unit[0].jobsets = ["JS_SWORD", "JS_BOW"];
        var record = Record();
        record.jobs = [new Json_Job { iid = 70, iname = "JB_SWORD", rank = 4 }, new Json_Job { iid = 71, iname = "JB_BOW", rank = 3 }];
        var unit = Read(record);

        // With targets 5 and 4 both jobs are one rank short, and the bow job, second in the list,
        // is the one reported.
        var result = new ConditionsResult_JobLv(unit, unit.UnitParam, [new("JB_SWORD", sword), new("JB_BOW", bow)]);

        Assert.Equal((clear, job, target, current), (result.isClear, result.CurrentJobParam!.iname, result.targetValue, result.currentValue));
        // Without a unit the condition isn't met, even for rank 1.
        Assert.False(new ConditionsResult_JobLv(null, unit.UnitParam, [new("JB_SWORD", 1)]).isClear);
    }
}
