namespace VIDA;

// The artifacts that the jobs of the unit wear.
public partial class UnitData
{
    /// <summary>By kind, weapons first. Free places follow.</summary>
    public static ArtifactData?[] GetSortedArtifactDatas(ArtifactData?[]? artifacts)
    {
        var sorted = (artifacts ?? []).OfType<ArtifactData>().Where(artifact => artifact.ArtifactParam!.type != ArtifactTypes.None)
            .OrderBy(artifact => artifact.ArtifactParam!.type).ToArray<ArtifactData?>();
        if (sorted.Length < JobData.ARTIFACT_SLOT_TYPES.Length) Array.Resize(ref sorted, JobData.ARTIFACT_SLOT_TYPES.Length);
        return sorted;
    }

    /// <summary>Counts slots in the order of <see cref="GetSortedArtifactDatas"/>.</summary>
    public ArtifactData? GetEquipArtifactData(int slot, JobData? job = null) =>
        (job ?? CurrentJob) is { } wearer && (uint)slot < (uint)wearer.Artifacts.Length
            ? GetSortedArtifactDatas(wearer.ArtifactDatas)[slot]
            : null;

    /// <summary>Without a weapon, a job carries its default one.</summary>
    public ArtifactParam? GetEquipArtifactParam(int slot, JobData? job = null) => GetEquipArtifactData(slot, job)?.ArtifactParam
        ?? (slot == 0 && (job ?? CurrentJob)?.Param.artifact is { Length: > 0 } weapon ? Master.GetArtifactParam(weapon) : null);

    public ArtifactParam? GetEquipArmArtifact() => GetEquipArtifactParam(0);

    public bool SetEquipArtifactData(int slot, ArtifactData? artifact) => SetEquipArtifactData(mJobIndex, slot, artifact);

    public bool SetEquipArtifactData(int job_index, int slot, ArtifactData? artifact, bool is_calc = true)
    {
        if (GetJobData(job_index)?.SetEquipArtifact(slot, artifact) != true) return false;
        UpdateArtifact(job_index, is_calc);
        return true;
    }

    /// <summary>What the unit would gain and lose if its job wore these artifacts, one for each slot.</summary>
    public BaseStatus TryArtifacts(IEnumerable<ArtifactData?> artifacts) => Try(copy =>
    {
        foreach (var (slot, artifact) in artifacts.Index()) copy.CurrentJob!.SetEquipArtifact(slot, artifact?.Copy(), is_force: true);
        copy.UpdateArtifact(copy.JobIndex, refreshSkillAbilityDeriveData: true);
    });

    /// <param name="refreshSkillAbilityDeriveData">Also finds anew what derives from the worn artifacts.</param>
    public void UpdateArtifact(int job_index, bool is_calc = true, bool refreshSkillAbilityDeriveData = false)
    {
        if (refreshSkillAbilityDeriveData) DtuSetupSkillAbilityDerive();
        UpdateUnitLearnAbilityAll(job_index);
        UpdateUnitBattleAbilityAll(job_index);
        if (is_calc) CalcStatus(mLv, job_index, mStatus);
    }

    public ArtifactData? FindArtifactDataBySkillParam(SkillParam? param) => param == null
        ? null
        : PresentJobs.SelectMany(job => job.ArtifactDatas).OfType<ArtifactData>().FirstOrDefault(artifact =>
            (artifact.LearningAbilities ?? []).Exists(ability => ability.LearningSkills?.Any(s => s.iname == param.iname) == true));

    /// <summary>Finds for each job what derives from the artifacts that it wears.</summary>
    public void DtuSetupSkillAbilityDerive()
    {
        if (MasterParam.Current is not { } master) return;
        mJobSkillAbilityDeriveData = [];
        foreach (var job in PresentJobs)
        {
            var worn = job.ArtifactDatas.Select(artifact => artifact?.ArtifactParam?.iname).OfType<string>().ToArray();
            if (master.CreateSkillAbilityDeriveDataWithArtifacts(worn) is { } derive) mJobSkillAbilityDeriveData[job.JobID!] = derive;
        }
    }
}
