/*
 * Looks up artifacts in the master data, links skin items to their units, and works out which
 * changes of skills and abilities a set of worn artifacts brings. Two lists carry those changes:
 * mSkillAbilityDeriveParam holds the raw records, mSkillAbilityDerives holds data built around
 * such records. For worn artifacts, the names per job become triggers, combinations of them are
 * matched against the built data, and the matches are merged into one new SkillAbilityDeriveData.
 * The lookups read lists that must have been filled before; several of them treat a missing list
 * as empty.
 */
using System.Diagnostics.CodeAnalysis;

namespace VIDA;

// Artifacts, skins, and the skills that a set of artifacts changes.
public partial class MasterParam
{
    /// <summary>
    /// An empty key returns null before Find is reached, so showLogError matters only when a key is
    /// given.
    /// </summary>
    public ArtifactParam? GetArtifactParam(string? key, bool showLogError = true) =>
        string.IsNullOrEmpty(key) ? null : Find(mArtifactDictionary, key, showLogError); // jobs may have no weapon

    /// <summary>Whether the player may get another one.</summary>
    public bool GetArtifactMaxNum(ArtifactParam param) =>
        GameManager.Instance.Player.Artifacts.Count(artifact => artifact.ArtifactParam == param) < param.maxnum;

    /// <summary>The artifact and the unit that a skin's item stands for.</summary>
    public bool FindSkinOwner(string? skinName, out ArtifactParam? artifact, [NotNullWhen(true)] out UnitParam? unit)
    {
        // Both results are cleared first, but artifact is set as soon as a skin matches. It can
        // therefore be filled although the method returns false, namely when no unit lists that
        // skin.
        artifact = null;
        unit = null;
        if (string.IsNullOrEmpty(skinName))
        {
            DebugUtility.LogWarning(GetType().Name + ".FindSkinOwner(skinName) : skinName cannot be null or empty");
            return false;
        }
        // The item is matched against kakera, not iname; the unit below is then found by the iname
        // of the skin. In both lists the first match wins.
        var skin = artifact = mArtifactParam?.Find(param => param.kakera == skinName);
        if (skin == null)
        {
            DebugUtility.LogWarning(GetType().Name + ".FindSkinOwner(skinName) : ArtifactParam not found");
            return false;
        }
        unit = mUnitParam?.Find(param => param.skins != null && param.skins.Contains(skin.iname));
        return unit != null;
    }

    public ArtifactParam? GetSkinParamFromItemId(string itemId) => mArtifactParam?.Find(artifact => artifact.kakera == itemId);

    public bool IsSkinItem(string itemId) => GetSkinParamFromItemId(itemId) != null;

    /// <summary>Artifacts with an ability that this very unit can use.</summary>
    public List<ArtifactParam> GetArtifactsWithUnitUsableAbility(UnitData? unit, int jobIndex = -1)
    {
        if (unit == null || mArtifactParam == null || mAbilityParam == null) return [];
        // A negative index stands for the job the unit has now.
        if (jobIndex < 0) jobIndex = unit.JobIndex;
        // An ability counts only if it has a condition_units list that names this unit. One
        // without such a list is open to more units and is left out here, even if this unit could
        // use it.
        return mArtifactParam.FindAll(artifact =>
            ArtifactParam.IsDetachableArtifact(artifact) && artifact.CheckEnableEquip(unit) && artifact.HasAbility &&
            artifact.abil_inames!.Any(iname => GetAbilityParam(iname) is { condition_units: { } units } ability &&
                units.Contains(unit.UnitParam.iname) && ability.CheckEnableUseAbility(unit, jobIndex)));
    }

    public RecommendArtifactParams GetRecommendedArtifactParams(UnitData unit, bool isMasterOnly = false, int jobIndex = -1)
    {
        var result = mRecommendedArtifactList!.GetRecommendedArtifacts(unit, this);
        // The finds by ability go behind the recommended ones and are left out when only master
        // data is wanted.
        if (!isMasterOnly) result.AbilityArtifacts.AddRange(GetArtifactsWithUnitUsableAbility(unit, jobIndex));
        return result;
    }

    /// <summary>
    /// Searches the raw records and gives an empty list if there are none, while the next method
    /// searches the built data.
    /// </summary>
    public List<SkillAbilityDeriveParam> FindSkillAbilityDeriveParamWithArtifact(string artifactIname) =>
        [.. (mSkillAbilityDeriveParam ?? []).Where(param =>
            param.CheckContainsTriggerIname(ESkillAbilityDeriveConds.EquipArtifact, artifactIname))];

    public List<SkillAbilityDeriveData> FindAllSkillAbilityDeriveDataWithArtifact(string artifactIname) =>
        mSkillAbilityDerives.FindAll(data => data.CheckContainsTriggerIname(ESkillAbilityDeriveConds.EquipArtifact, artifactIname));

    public bool ExistSkillAbilityDeriveDataWithArtifact(string artifactIname) =>
        FindAllSkillAbilityDeriveDataWithArtifact(artifactIname).Count > 0;

    /// <summary>Later derivations that join this one when one more of its triggers is there.</summary>
    public List<SkillAbilityDeriveParam> FindAditionalSkillAbilityDeriveParam(SkillAbilityDeriveParam param)
    {
        // One record can be found through several triggers, so each is taken only once, in the
        // order of the first find.
        var found = new List<SkillAbilityDeriveParam>();
        foreach (var trigger in param.deriveTriggers)
            foreach (var other in FindAditionalSkillAbilityDeriveParam(param, trigger.m_TriggerType, trigger.m_TriggerIname))
                if (!found.Contains(other)) found.Add(other);
        return found;
    }

    public List<SkillAbilityDeriveParam> FindAditionalSkillAbilityDeriveParam(
        SkillAbilityDeriveParam param, ESkillAbilityDeriveConds triggerType, string triggerIname)
    {
        if (mSkillAbilityDeriveParam == null) return [];
        var key = new SkillAbilityDeriveTriggerParam(triggerType, triggerIname);
        // The other triggers are told apart by name alone, without their type.
        var others = param.deriveTriggers.Where(trigger => trigger.m_TriggerIname != triggerIname).ToList();
        // Skipping relies on m_OriginIndex being the position in this same list: with index 4 the
        // search starts at 5. For triggers A and B with A as key, a later record is tested for the
        // pair B and A, then for A alone.
        return [.. mSkillAbilityDeriveParam.Skip(param.m_OriginIndex + 1).Where(later =>
            others.Exists(other => later.CheckContainsTriggerInames([other, key])) || later.CheckContainsTriggerInames([key]))];
    }

    /// <summary>What the artifacts of each job change, by job; null when they change nothing.</summary>
    public Dictionary<string, SkillAbilityDeriveData>? CreateSkillAbilityDeriveDataWithArtifacts(JobData?[]? jobs)
    {
        // Stays null until a job yields data, so callers can tell "no change" without counting.
        Dictionary<string, SkillAbilityDeriveData>? result = null;
        foreach (var job in jobs ?? [])
        {
            if (job == null) continue;
            // OfType drops empty artifact slots, which would otherwise break the read of iname.
            string[] worn = [.. job.ArtifactDatas.OfType<ArtifactData>().Select(artifact => artifact.ArtifactParam!.iname)];
            // Add throws on a repeated key, so the jobs passed in must have different inames.
            if (CreateSkillAbilityDeriveDataWithArtifacts(worn) is { } data) (result ??= []).Add(job.Param.iname, data);
        }
        return result;
    }

    /// <summary>The longest set of triggers wins. If it covers everything worn, no shorter one counts.</summary>
    public SkillAbilityDeriveData? CreateSkillAbilityDeriveDataWithArtifacts(string[] artifactInames)
    {
        if (artifactInames.Length == 0) return null;
        var triggers = Array.ConvertAll(
            artifactInames, iname => new SkillAbilityDeriveTriggerParam(ESkillAbilityDeriveConds.EquipArtifact, iname));
        var matches = new List<SkillAbilityDeriveData>();
        // Longest runs come first, which makes matches[0] a match of the longest run that matched
        // anything; the merge below depends on this order.
        foreach (var run in SkillAbilityDeriveTriggerParam.CreateCombination(triggers).OrderByDescending(run => run.Length))
        {
            matches.AddRange(mSkillAbilityDerives.Where(data => data.CheckContainsTriggerInames(run)));
            // Only a match on the full set ends the search. With three artifacts worn, a match on
            // all three stops it, but a match on two still lets the single ones add theirs.
            if (matches.Count > 0 && run.Length == triggers.Length) break;
        }
        if (matches.Count == 0) return null;

        var additional = new List<SkillAbilityDeriveParam>();
        foreach (var match in matches)
        {
            // The first match becomes the base of the result, so its own record is not added
            // again; its additional records are. Later matches give both.
            if (match != matches[0]) Add(match.m_SkillAbilityDeriveParam);
            foreach (var more in match.m_AdditionalSkillAbilityDeriveParam) Add(more);
        }
        var result = new SkillAbilityDeriveData();
        result.Setup(matches[0].m_SkillAbilityDeriveParam, additional);
        return result;

        void Add(SkillAbilityDeriveParam param)
        {
            if (!additional.Contains(param)) additional.Add(param);
        }
    }
}
