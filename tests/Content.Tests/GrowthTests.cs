/*
 * Checks that units gain by what is spent on them, by comparing the status of units that differ in
 * one thing. Made builds each unit afresh from a JSON record, and Growth.At puts a growth on it at
 * a given step, where step 0 is the unit without it. Most checks add their findings to Errors and
 * assert only at the end, so that one run tells of all that is wrong. The constructor loads the
 * tables on which everything here draws.
 */
using System.Text.RegularExpressions;
using VIDA;

namespace Content.Tests;

/// <summary>Whatever makes units stronger step by step does so with each step that is paid for, and by as much as its words say.</summary>
public sealed partial class GrowthTests : WorldTest
{
    /// <summary>
    /// Rarity counts from zero, so 4 stands for five diamonds.
    /// </summary>
    private const int FiveDiamonds = 4;

    /// <summary>
    /// Maps the words of the players' texts to statuses. A word that isn't here goes unchecked in
    /// the test of promises, and a status that isn't here goes unwatched in the test of evolving.
    /// </summary>
    private static readonly Dictionary<string, StatusTypes> Names = new(StringComparer.OrdinalIgnoreCase)
    {
        ["HP"] = StatusTypes.Hp, ["Jewels"] = StatusTypes.Mp, ["Attack"] = StatusTypes.Atk, ["Defence"] = StatusTypes.Def, ["Magic"] = StatusTypes.Mag, ["Mind"] = StatusTypes.Mnd,
        ["Dexterity"] = StatusTypes.Dex, ["Speed"] = StatusTypes.Spd, ["Critical"] = StatusTypes.Cri, ["Luck"] = StatusTypes.Luk, ["Jump"] = StatusTypes.Jmp,
    };

    public GrowthTests() => LoadTables();

    /// <param name="Name">Of what grows.</param>
    /// <param name="Unit">Somebody whom it is for.</param>
    /// <param name="Dress">Gives it to the unit, grown so many steps.</param>
    /// <param name="Words">What players read of a step, where it stands in a text.</param>
    /// <param name="JobRank">The unit's, in its first job.</param>
    private sealed record Growth(string Name, string Unit, int Steps, Action<Json_Unit, int> Dress, Func<int, string>? Words = null, int JobRank = 5)
    {
        /// <summary>
        /// The job's rank is set at step 0 as well, so what the rank itself gives is the same on
        /// both sides of a comparison.
        /// </summary>
        public BaseStatus At(int step) => Made(Unit, unit =>
        {
            unit.jobs[0].rank = JobRank;
            if (step > 0) Dress(unit, step);
        }).Status;
    }

    private static MasterParam Master => GameManager.Instance.MasterParam;

    private static IEnumerable<UnitParam> Crew => Master.GetAllUnits().Where(static unit => unit.IsPlayableUnit);

    /// <summary>
    /// Compares each step with the one before, not with the bare unit: gains of 5, 10 and 10 are
    /// reported at step 3, although that still beats having nothing.
    /// </summary>
    [Fact]
    public void Each_step_changes_something()
    {
        foreach (var growth in All())
        {
            string before = growth.At(0).ToSuspendString();
            for (int step = 1; step <= growth.Steps; step++)
            {
                string now = growth.At(step).ToSuspendString();
                if (now == before) Errors.Add($"{growth.Name} changes nothing at step {step}");
                before = now;
            }
        }
        Assert.Empty(Errors);
    }

    [Fact]
    public void Each_step_gives_what_its_words_say()
    {
        // Counts what was really compared, so that the test can't pass merely because no text
        // matched.
        int promises = 0;
        foreach (var growth in All().Concat(Knacks()).Where(static growth => growth.Words != null))
        {
            var bare = growth.At(0);
            for (int step = 1; step <= growth.Steps; step++)
            {
                var now = growth.At(step);
                foreach (Match promise in Promise().Matches(growth.Words!(step)))
                {
                    if (!Names.TryGetValue(promise.Groups[1].Value, out var status)) continue;
                    // Words tell the whole gain over the bare unit, not the gain over the last
                    // step. With a bare value of 255, "+10" makes 265 due, and "+10%" makes 255 +
                    // 2550 / 100 = 280, as whole numbers drop the fraction.
                    int by = int.Parse(promise.Groups[2].Value), due = bare[status] + (promise.Groups[3].Length > 0 ? bare[status] * by / 100 : by);
                    if (now[status] != due) Errors.Add($"{growth.Name} says {promise.Value} at step {step}, and makes {now[status]} of {bare[status]}");
                    promises++;
                }
            }
        }
        Assert.Empty(Errors);
        Assert.NotEqual(0, promises);
    }

    /// <summary>What a card gives to its kin has to show beside what it gives to everybody.</summary>
    [Fact]
    public void The_kin_of_a_card_gain_more_than_others()
    {
        foreach (var card in Master.GetConceptCardParams()!)
        {
            foreach (var bonus in (card.effects ?? []).Where(static effect => !string.IsNullOrEmpty(effect.cnds_iname) && !string.IsNullOrEmpty(effect.statusup_skill)))
            {
                var condition = Master.GetConceptCardConditions(bonus.cnds_iname)!;
                // Somebody who meets the condition in the first job, since that is the one Made
                // gives. First throws if the card has no kin at all.
                string kin = Crew.First(unit => condition.IsMatchConditions(unit, Made(unit.iname).CurrentJob)).iname;
                string with = Status(), skill = bonus.statusup_skill;
                // Takes the bonus out of the shared table, so that the unit made next goes without
                // it. It is put back below, before the next bonus is looked at.
                bonus.statusup_skill = "";
                if (Status() == with) Errors.Add($"{card.iname} gives {kin} nothing for {bonus.cnds_iname}");
                bonus.statusup_skill = skill;

                string Status() => Made(kin, unit => Keep(unit, card, 1)).Status.ToSuspendString();
            }
        }
        Assert.Empty(Errors);
    }

    [Fact]
    public void Nobody_loses_by_evolving()
    {
        foreach (var unit in Crew)
        {
            for (int rank = 1; rank <= JobParam.MAX_JOB_RANK; rank += 2)
            {
                for (int rare = unit.rare; rare < unit.raremax; rare++)
                {
                    var (before, after) = (At(rare).Status, At(rare + 1).Status);
                    // The better unit has rarity rare + 1, and diamonds are one more than rarity:
                    // going from 3 to 4 is reported as diamond 5.
                    foreach (var status in Names.Values.Where(status => after[status] < before[status])) Errors.Add($"{unit.iname} loses {status} at rank {rank} with diamond {rare + 2}");
                }

                // Overwrites the rarity and rank that Made has filled in, before the unit is built
                // from the record.
                UnitData At(int rare) => Made(unit.iname, record => (record.rare, record.jobs[0].rank) = (rare, rank));
            }
        }
        Assert.Empty(Errors);
    }

    [Fact]
    public void What_comes_with_blows_reaches_who_is_hit()
    {
        foreach (var weapon in Master.Artifacts!.Where(static artifact => artifact.attack_effects[artifact.raremax] is { Length: > 0 }))
        {
            var ailment = Master.GetCondEffectParam(Master.GetSkillParam(weapon.attack_effects[weapon.raremax]).target_cond_iname)!;
            // Sets both the first and the highest value, so that the weapon's level makes no
            // difference to it.
            ailment.value_ini = ailment.value_max = 100;
            // The bench gets the job's name without its first three characters. A weapon with an
            // attack effect has to name at least one job, or this throws.
            using var bench = new SkillBench("SUZU", weapon.condition_jobs![0][3..], ("SWEEPER", 2));
            var artifact = new ArtifactData();
            artifact.Deserialize(new Json_Artifact { iid = 1, iname = weapon.iname, rare = weapon.raremax });
            bench.User.Job!.ArtifactDatas[0] = artifact;
            // Stops at the first blow that leaves any of the ailments, and after five at the
            // latest. The assertion then tells which of the two it was.
            for (int blows = 0; blows < 5 && !Array.Exists(ailment.conditions!, bench["SWEEPER"].IsUnitCondition); blows++) bench.Use(bench.User.GetAttackSkill()!.SkillID!, 2);
            Assert.Contains(ailment.conditions!, bench["SWEEPER"].IsUnitCondition);
        }
    }

    /// <summary>
    /// Takes the one word right before the plus, so "Max HP +5" is looked up as HP. The third group
    /// is empty unless a percent sign follows.
    /// </summary>
    [GeneratedRegex(@"([A-Za-z]+) \+(\d+)(%?)")]
    private static partial Regex Promise();

    /// <summary>
    /// Dress changes the record before it is deserialized, so whatever the unit works out from it
    /// takes the change in. The job has selected artifact 1, so an artifact put on by dress needs
    /// iid 1 to be worn.
    /// </summary>
    private static UnitData Made(string iname, Action<Json_Unit>? dress = null)
    {
        var param = Master.GetUnitParam(iname);
        var record = new Json_Unit
        {
            iid = 1, iname = iname, rare = FiveDiamonds, exp = Master.GetUnitLevelExp(60), select = new Json_UnitSelectable { job = 1 }, adv_dbs = [], bonds = [],
            jobs = [new Json_Job { iid = 1, iname = Master.GetJobSetParam(param.jobsets![0])!.job, rank = 5, select = new Json_JobSelectable { artifacts = [1] } }],
        };
        dress?.Invoke(record);
        var unit = new UnitData();
        unit.Deserialize(record);
        return unit;
    }
}
