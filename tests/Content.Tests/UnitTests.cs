using VIDA;

namespace Content.Tests;

/// <summary>Every unit of the world can be played, from its first level to its last.</summary>
public sealed class UnitTests : IDisposable
{
    private readonly List<string> errors = [];

    public UnitTests()
    {
        Application.IsPlaying = true;
        GameManager.Instance.mMasterParam = new MasterParam();
        GameManager.Instance.ReloadMasterDataWithLanguage(GameUtility.Lang_en, null);
        EngineLog.Received += Note;
    }

    private static MasterParam Master => GameManager.Instance.MasterParam;

    public void Dispose() => EngineLog.Received -= Note;

    [Fact]
    public void Every_unit_grows()
    {
        int most = Master.GetUnitLevelExp(Master.GetUnitMaxLevel());
        foreach (var param in Master.GetAllUnits())
        {
            UnitData young = new(), old = new();
            young.Setup(param.iname, 0, param.rare, 0, null, 1, param.element);
            old.Setup(param.iname, most, param.raremax, 25, null, 11, param.element, unlockTobiraNum: 7);
            if (young.Status.param.hp <= 1 || old.Status.param.hp <= young.Status.param.hp) errors.Add($"{param.iname} does not grow");
        }
        Assert.Empty(errors);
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
                    int slot = Array.FindIndex(JobData.ABILITY_SLOT_TYPES, type => type == ability.SlotType);
                    while (slot < job.AbilitySlots.Length - 1 && job.AbilitySlots[slot] != 0 && JobData.ABILITY_SLOT_TYPES[slot + 1] == ability.SlotType) slot++;
                    if (!ability.Param!.is_fixed) unit.SetEquipAbility(slot, ability.UniqueID);
                }
                if (!unit.BattleSkills.Exists(skill => skill.SkillType == ESkillType.Skill)) errors.Add($"{param.iname} as {job.JobID} has no skills");
            }
            var copy = new UnitData();
            copy.Setup(unit);
            if (copy.Serialize() != unit.Serialize()) errors.Add($"{param.iname} is not its copy");
        }
        Assert.Empty(errors);
    }

    private void Note(string text, string stack, LogKind kind)
    {
        if (kind is LogKind.Error or LogKind.Exception) errors.Add(text);
    }
}
