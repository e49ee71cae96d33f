/*
 * Keeps a skin as the iname of an artifact in the SelectedSkin of each job, null for none, and
 * looks the artifact up in the master list when it is read. Skins come from two sources: the
 * unit's own list, open once the player has an item entry for the skin's kakera, and the effects
 * of concept cards. SetJobSkin and SetJobSkinAll check this before they write, unless the caller
 * waives it. A negative job index stands for the current job, which IndexOf fills in.
 */
namespace VIDA;

// The look of the unit, chosen job by job.
public partial class UnitData
{
    private static List<ArtifactParam> AllArtifacts => Master.Artifacts ?? [];

    /// <summary>Skins that cards of the player grant to the unit in a job, worn or not.</summary>
    public ArtifactParam[] GetEnableConceptCardSkins(int jobIndex = -1)
    {
        var job = GetJobData(IndexOf(jobIndex));
        // Only an explicit false drops an effect. Where no condition record is found the result is
        // null, and the effect passes.
        var effects = GameManager.Instance.Player.SkinConceptCards.SelectMany(card => card.param?.effects ?? [])
            .Where(effect => !string.IsNullOrEmpty(effect.skin)
                && Master.GetConceptCardConditions(effect.cnds_iname)?.IsMatchConditions(mUnitParam, job) != false);
        return [.. effects.Select(effect => AllArtifacts.Find(a => a.iname == effect.skin)).OfType<ArtifactParam>().Distinct()];
    }

    public bool IsSkinUnlocked() => UnlockedSkins.Any() || GetEnableConceptCardSkins().Length > 0;

    public bool IsSetSkin(int jobIndex = -1) => !string.IsNullOrEmpty(GetJobData(IndexOf(jobIndex))?.SelectedSkin);

    public ArtifactParam? GetSelectedSkinData(int jobIndex = -1) => GetJobData(IndexOf(jobIndex)) is { SelectedSkin: { Length: > 0 } skin }
        ? AllArtifacts.Find(artifact => artifact.iname == skin)
        : null;

    public ArtifactParam? GetSelectedSkin(int jobIndex = -1) => GetSelectedSkinData(jobIndex);

    /// <summary>
    /// The range hands in real indices from 0, so entry i belongs to job i and is null where that
    /// job has no known skin.
    /// </summary>
    public ArtifactParam?[] GetSelectedSkins() => [.. Enumerable.Range(0, JobCount).Select(GetSelectedSkinData)];

    public void SetJobSkin(string? afName, int jobIndex = -1, bool is_need_check = true)
    {
        var index = IndexOf(jobIndex);
        if (GetJobData(index) is not { } job) return;
        if (string.IsNullOrEmpty(afName))
        {
            ResetJobSkin(index);
            return;
        }
        if (AllArtifacts.Find(artifact => artifact.iname == afName) is not { } skin) return;
        // Without is_need_check a known skin is written at once. With it, a skin that no card
        // grants needs both the job's fitness and the player's unlock, or the old choice stays.
        if (GetEnableConceptCardSkins().Contains(skin) || !is_need_check || (skin.CheckEnableEquip(this, index) && CheckUsedSkin(afName)))
            job.SelectedSkin = afName;
    }

    /// <param name="isSelf">Only takes skins that the unit has unlocked.</param>
    public void SetJobSkinAll(string? afName, bool isSelf = true)
    {
        // An unknown name ends up as null too and clears the jobs, whereas SetJobSkin then leaves
        // its job as it was.
        var skin = string.IsNullOrEmpty(afName) ? null : AllArtifacts.Find(artifact => artifact.iname == afName);
        if (skin == null)
        {
            ResetJobSkinAll();
            return;
        }
        if (isSelf && !CheckUsedSkin(afName)) return;
        // A job that cannot wear the skin loses the one it had.
        for (var i = 0; i < JobCount; i++) mJobs![i]?.SelectedSkin = skin.CheckEnableEquip(this, i) ? afName : null;
    }

    public bool CheckUsedSkin(string? afName) => !string.IsNullOrEmpty(afName) && UnlockedSkins.Any(skin => skin.iname == afName);

    public void ResetJobSkin(int jobIndex = -1) => GetJobData(IndexOf(jobIndex))?.SelectedSkin = null;

    public void ResetJobSkinAll()
    {
        foreach (var job in PresentJobs) job.SelectedSkin = null;
    }

    public ArtifactParam[] GetSelectableSkins(int jobIndex = -1) =>
        [.. UnlockedSkins.Where(skin => skin.CheckEnableEquip(this, IndexOf(jobIndex)))];

    public ArtifactParam[]? GetSelectableSkins(JobParam? jobParam)
    {
        // The -1 of a missing job must not be passed on, since GetSkin methods would read it as
        // the current job; callers get null instead of an empty array.
        var index = jobParam == null ? -1 : Array.FindIndex(mJobs ?? [], job => job?.JobID == jobParam.iname);
        return index < 0 ? null : GetSelectableSkins(index);
    }

    /// <summary>All skins made for the unit, unlocked or not.</summary>
    public ArtifactParam[] GetAllSkins(int jobIndex = -1) =>
        [.. SkinsOfMaster.Where(skin => skin.CheckEnableEquip(this, IndexOf(jobIndex))).Distinct()];

    /// <summary>A skin chosen for one job shows in all of them.</summary>
    private static void SetSkinLockedJob(Json_Job[] jobs)
    {
        // The first name found wins: "", "a", "b" become "a", "a", "a". Without any name the jobs
        // stay untouched.
        if (Array.Find(jobs, job => !string.IsNullOrEmpty(job.cur_skin))?.cur_skin is not { } skin) return;
        foreach (var job in jobs) job.cur_skin = skin;
    }

    // Asked anew each time, since clothes come without a new record of the unit.
    private IEnumerable<ArtifactParam> UnlockedSkins => SkinsOfMaster.Where(static skin => GameManager.Instance.Player.ItemEntryExists(skin.kakera));

    /// <summary>
    /// Names that the master list lacks drop out. A name listed twice comes twice, hence the
    /// Distinct in GetAllSkins.
    /// </summary>
    private IEnumerable<ArtifactParam> SkinsOfMaster =>
        (mUnitParam.skins ?? []).Select(iname => AllArtifacts.Find(artifact => artifact.iname == iname)).OfType<ArtifactParam>();

    private int IndexOf(int jobIndex) => jobIndex < 0 ? mJobIndex : jobIndex;
}
