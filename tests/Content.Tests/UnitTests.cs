/*
 * Builds units from the master tables and checks that they grow, that their jobs can be mastered
 * and copied, and that equipment has an effect. Faults of single units or items go into the
 * inherited Errors list, so one run names all of them instead of stopping at the first. Errors
 * logged by the engine land in the same list, and each test ends by asserting that it is empty.
 */
using VIDA;

namespace Content.Tests;

/// <summary>Every unit of the world can be played, from its first level to its last.</summary>
public sealed class UnitTests : WorldTest
{
    public UnitTests() => LoadTables();

    private static MasterParam Master => GameManager.Instance.MasterParam;

    [Fact]
    public void Every_unit_grows()
    {
        int most = Master.GetUnitLevelExp(Master.GetUnitMaxLevel());
        foreach (var param in Master.GetAllUnits())
        {
            UnitData young = new(), old = new();
            young.Setup(param.iname, 0, param.rare, 0, null, 1, param.element);
            old.Setup(param.iname, most, param.raremax, 25, null, 11, param.element, unlockTobiraNum: 7);
            // Health of 1 or less at the start counts as a fault too, even if the unit grows
            // later.
            if (young.Status.param.hp <= 1 || old.Status.param.hp <= young.Status.param.hp) Errors.Add($"{param.iname} does not grow");
        }
        Assert.Empty(Errors);
    }

    [Fact]
    public void Every_job_can_be_mastered_and_fights()
    {
        foreach (var param in Master.GetAllUnits().Where(param => param.IsPlayableUnit))
        {
            var unit = UnitData.CreateUnitDataForDisplay(param)!;
            for (int i = 0; i < unit.JobCount; i++)
            {
                var job = unit.GetJobData(i)!;
                while (job.Rank < JobParam.MAX_JOB_RANK) unit.JobRankUp(i);
                unit.SetJobIndex(i);
                foreach (var ability in job.LearnAbilitys)
                {
                    // Starts at the first slot of the ability's type and moves on while that slot
                    // is filled and the next has the same type. If all of them are filled, the
                    // last one is replaced. This relies on slots of one type lying side by side.
                    int slot = Array.FindIndex(JobData.ABILITY_SLOT_TYPES, type => type == ability.SlotType);
                    while (slot < job.AbilitySlots.Length - 1 && job.AbilitySlots[slot] != 0 && JobData.ABILITY_SLOT_TYPES[slot + 1] == ability.SlotType) slot++;
                    if (!ability.Param!.is_fixed) unit.SetEquipAbility(slot, ability.UniqueID);
                }
                if (!unit.BattleSkills.Exists(skill => skill.SkillType == ESkillType.Skill)) Errors.Add($"{param.iname} as {job.JobID} has no skills");
                if (!string.IsNullOrEmpty(job.Param.origin)) continue; // in a copy, a higher job takes the place of the one that it came from
                var copy = new UnitData();
                copy.Setup(unit);
                // Comparing the serialized text covers whatever a unit saves, without naming its
                // fields here.
                if (copy.Serialize() != unit.Serialize()) Errors.Add($"{param.iname} as {job.JobID} is not its copy");
            }
        }
        Assert.Empty(Errors);
    }

    [Fact]
    public void Everything_that_units_wear_helps_somebody()
    {
        var bare = Dressed(static _ => { });
        // Only artifacts with an effect at their highest rarity are tried, and they are worn at
        // that rarity.
        foreach (var artifact in Master.Artifacts!.Where(artifact => !string.IsNullOrEmpty(artifact.equip_effects[artifact.raremax])))
        {
            Compare(artifact.iname, unit => unit.jobs[0].artis =
                [new Json_Artifact { iid = 1, iname = artifact.iname, rare = artifact.raremax, exp = 100_000 }]);
        }
        foreach (var card in Master.GetConceptCardParams()!.Where(card => card.effects is { Length: > 0 }))
            Compare(card.iname, unit => unit.concept_cards = [new JSON_ConceptCard { iid = 1, iname = card.iname, exp = 100_000 }]);
        Assert.Empty(Errors);

        void Compare(string iname, Action<Json_Unit> dress)
        {
            // The lists hold one status per unit in the same order, so an item passes as soon as
            // it changes a single unit.
            if (Dressed(dress).SequenceEqual(bare)) Errors.Add(iname + " changes nothing");
        }
    }

    /// <summary>The status of every unit, dressed alike.</summary>
    private static List<string> Dressed(Action<Json_Unit> dress) => [.. Master.GetAllUnits().Where(unit => unit.IsPlayableUnit).Select(param =>
    {
        // Every call builds a new record, so nothing that dress puts on stays for the next item.
        // The job selects artifact 1, the iid that the test gives to its artifact; otherwise it
        // would be owned but not worn.
        var record = new Json_Unit
        {
            iid = 1, iname = param.iname, rare = 4, exp = 10_000, select = new Json_UnitSelectable(),
            jobs = [new Json_Job { iid = 1, iname = Master.GetJobSetParam(param.jobsets![0])!.job, rank = 5, select = new Json_JobSelectable { artifacts = [1] } }],
        };
        dress(record);
        var unit = new UnitData();
        unit.Deserialize(record);
        return unit.Status.ToSuspendString();
    })];
}
