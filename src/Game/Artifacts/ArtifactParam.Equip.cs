namespace VIDA;

public partial class ArtifactParam
{
    /// <summary>Whether a unit may wear the artifact in one of its jobs.</summary>
    /// <param name="job_index">Below 0: the current job.</param>
    public bool CheckEnableEquip(UnitData self, int job_index = -1)
    {
        if (FindSkillMotion()?.CheckPassCondition(self) == true) return true;
        var unit = self.UnitParam;
        var job = job_index < 0 ? self.CurrentJob : self.Jobs?.ElementAtOrDefault(job_index);
        return (condition_units == null || condition_units.Contains(unit.iname))
            && (condition_jobs == null || (self.CurrentJob != null && job != null && SuitsJob(job.Param)))
            && (string.IsNullOrEmpty(condition_birth) || unit.birth == condition_birth)
            && (condition_sex == ESex.Unknown || unit.sex == condition_sex)
            && (condition_element == EElement.None || self.Element == condition_element)
            && (condition_raremax == 0 || (self.Rarity >= condition_raremin && self.Rarity <= condition_raremax))
            && (type != ArtifactTypes.Arms || self.Jobs == null || (job != null && SuitsWeaponOf(job.Param)));
    }

    /// <summary>Whether the unit may wear it now and has a place for it free. One weapon and one armour are worn, and no accessory twice.</summary>
    public bool IsWelcomeTo(UnitData unit)
    {
        if (unit.CurrentJob is not { } job || !CheckEnableEquip(unit)) return false;
        ArtifactParam[] worn = [.. job.ArtifactDatas.Select(static artifact => artifact?.ArtifactParam).OfType<ArtifactParam>()];
        return worn.Length < JobData.ARTIFACT_SLOT_TYPES.Length && !ArtifactSlots.IsLockedArtifactSlot(worn.Length, job, unit)
            && !Array.Exists(worn, other => type == ArtifactTypes.Accessory ? other.iname == iname : other.type == type);
    }

    private bool SuitsJob(JobParam job) => condition_jobs!.Contains(job.iname)
        || (!string.IsNullOrEmpty(job.origin)
            && MasterParam.Current?.FindJobParam(job.origin) is { } origin && condition_jobs!.Contains(origin.iname));

    // Weapons are of the family that the job carries by default.
    private bool SuitsWeaponOf(JobParam job) => string.IsNullOrEmpty(job.artifact)
        || MasterParam.Current?.GetArtifactParam(job.artifact) is not { } weapon || weapon.tag == tag;

    private SkillMotionParam? FindSkillMotion()
    {
        if (string.IsNullOrEmpty(CondSkillMotion)) return null;
        m_SkillMotionParam ??= MasterParam.Current?.GetSkillMotionParam(CondSkillMotion);
        if (m_SkillMotionParam == null) DebugUtility.LogError($"「cond_sm」に不正なIDが指定されています。 => {CondSkillMotion}");
        return m_SkillMotionParam;
    }
}
