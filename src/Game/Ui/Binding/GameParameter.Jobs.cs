/*
 * Fills the value table with the entries that show jobs, skills and abilities. An entry gives a
 * parameter type a lookup, which finds the data through the widget's bindings, Index and
 * InstanceType, and a step that writes it as text, gauge, icon or animator state. The local
 * functions at the end of AddJobs hold the lookups that many entries share, and the private
 * methods below it hold the longer choices between bound data, the shown unit and the selected
 * unit. Some of these methods read ParameterType again, so the same lookup can answer differently
 * for two types.
 */
using static VIDA.ParameterTypes;

namespace VIDA;

// Jobs of units, skills and abilities.
public partial class GameParameter
{
    private static void AddJobs(ValueTable t)
    {
        Current(UNIT_JOBNAME, static (p, job) => p.SetTextValue(job.Name));
        Current(UNIT_JOBRANKFRAME, static (p, job) => p.SetImageIndex(job.Rank));
        // A unit without a current job gives rank 0, while the cap still comes from the unit, so
        // the gauge keeps its full length.
        t.Add(UNIT_JOBRANK, static p => p.GetUnitData(), static (p, unit) => p.SetGauge(unit.CurrentJob?.Rank ?? 0, unit.GetJobRankCap()));
        t.Add(UNIT_JOBRANKMAX, static p => p.GetUnitData(), static (p, unit) =>
        {
            p.SetTextValue(unit.GetJobRankCap());
            p.SetSliderValue(unit.CurrentJob?.Rank ?? 0, unit.GetJobRankCap());
        });
        Indexed(UNIT_JOB_NAME, static (p, _, job) => p.SetTextValue(job.Name));
        Indexed(UNIT_JOB_RANK, static (p, unit, job) => p.SetGauge(job.Rank, unit.GetJobRankCap()));
        Indexed(UNIT_JOB_RANKMAX, static (p, unit, job) => p.SetTextValue(job.GetJobRankCap(unit)));
        // Asks the unit for the job directly, without the IsJobAvailable check that GetIndexedJob
        // makes, so a job that fails that check can still reach the animator with its own
        // activation state.
        t.Add(UNIT_JOB_UNLOCKSTATE, static p => p.GetUnitData()?.GetJobData(p.Index), static (p, job) => p.SetAnimatorBool("unlocked", job.IsActivated));
        // GetClassChangeJobParam is asked only once IsJobAvailable has accepted Index; otherwise
        // the lookup gives null.
        t.Add(UNIT_JOB_CLASSCHANGE_NAME, static p => p.GetUnitData() is { } unit && unit.IsJobAvailable(p.Index) ? unit.GetClassChangeJobParam(p.Index) : null,
            static (p, job) => p.SetTextValue(job.name));
        // A bound JobData wins. Without one, Index -1 means the unit's current job and other
        // values pick a job by place. Comparing with true makes a missing job count as not
        // mastered.
        t.When(UNIT_IS_JOBMASTER, static p => (p.Bound<JobData>() ?? (p.Index == -1 ? p.GetUnitData()?.CurrentJob : p.GetIndexedJob()))?.CheckJobMaster() == true);
        // One lookup and one show step serve all these types, so both read ParameterType when they
        // run. Only the three types named in the pattern load the medium icon; the others,
        // UNIT_JOBICON2 among them, load the small one. A type added to the array needs a look at
        // that pattern and at the switch in GetShownJob.
        foreach (var type in new[] { UNIT_JOB_JOBICON, UNIT_JOBICON, UNIT_JOBICON2, UNIT_JOB_JOBICON2, UNIT_JOB_CLASSCHANGE_JOBICON, UNIT_JOB_CLASSCHANGE_JOBICON2, UNIT_JOBICON2_BUGFIX })
            t.Add(type, static p => p.GetShownJob(), static (p, job) => p.LoadIcon(p.ParameterType
                is UNIT_JOB_JOBICON2 or UNIT_JOB_CLASSCHANGE_JOBICON2 or UNIT_JOBICON2_BUGFIX ? AssetPath.JobIconMedium(job) : AssetPath.JobIconSmall(job)));
        t.Add(JOB_NAME, static p => p.GetJobParam(), static (p, job) => p.SetTextValue(job.name));
        t.Text(JOB_DESC_CH, static p => p.GetJobParam()?.DescCharacteristic);
        t.Text(JOB_DESC_OT, static p => p.GetJobParam()?.DescOther);
        t.Add(JOB_JOBICON, static p => p.GetJobParam(), static (p, job) => p.LoadIconOrReset(AssetPath.JobIconSmall(job)));
        t.Add(JOB_JOBICON2, static p => p.GetJobParam(), static (p, job) => p.LoadIconOrReset(AssetPath.JobIconMedium(job)));
        t.Add(Unit_ThumbnailedJobIcon, static p => p.GetUnitData(), static (p, unit) =>
            p.SetSpriteOfSheet(AssetPath.JobIconThumbnail(), unit.CurrentJob?.JobResourceID), static _ => { });
        // The text is the cost alone, while the slider sets the player's gold against it: 300 gold
        // for a cost of 1200 passes 300 and 1200.
        t.Add(UNIT_EVOCOST, static p => p.Bound<RecipeParam>(), static (p, recipe) =>
        {
            p.SetTextValue(recipe.cost);
            p.SetSliderValue(Player.Gold, recipe.cost);
        });
        // One line for each condition from LocksOf. A bound set without conditions gives an empty
        // text, whereas no bound set gives null.
        t.Text(JOBSET_UNLOCKCONDITION, static p => p.Bound<JobSetParam>() is { } set ? string.Join('\n', LocksOf(set)) : null);

        t.Add(SKILL_NAME, static p => p.GetShownSkill(), static (p, skill) => p.SetTextValue(skill.name));
        t.Add(SKILL_DESCRIPTION, static p => p.GetShownSkill(), static (p, skill) => p.SetTextValue(skill.expr));
        t.Add(SKILL_MP, static p => p.GetShownSkill(), static (p, skill) => p.SetTextValue(p.CostOf(skill)));
        // False as well when no SkillParam is bound, because there is then nothing to learn.
        t.When(SKILL_STATE_CONDITION, static p => p.GetSkillToLearn() is { } skill && !p.HasLearnt(skill));
        // Rank 1 is written when GetLearningRank finds no skill, no ability or no matching entry.
        t.Add(SKILL_CONDITION, static p => p.SetTextValue(LocalizedText.Get("sys.SKILL_LEANING_CONDITION1", p.GetLearningRank() ?? 1)));
        t.Text(UNIT_LEADERSKILLNAME, static p => p.GetLeaderSkill()?.Name);
        t.Text(UNIT_LEADERSKILLDESC, static p => p.GetLeaderSkill()?.SkillParam.expr);

        Ability(ABILITY_NAME, static (p, ability) => p.SetTextValue(
            string.IsNullOrEmpty(ability.iname) ? LocalizedText.Get("sys.UNITLIST_REWRITE_MASTERABILITY") : ability.name));
        Ability(ABILITY_ICON, static (p, ability) => p.LoadIcon(AssetPath.AbilityIcon(ability)));
        Ability(ABILITY_DESC, static (p, ability) => p.SetTextValue(ability.is_pvp ? Tints.NamedVersus(ability.expr) : ability.expr));
        t.Add(ABILITY_RANK, static p => p.Bound<AbilityData>(), static (p, ability) => p.SetTextValue(ability.Rank));
        t.Add(ABILITY_NEXTGOLD, static p => p.Bound<AbilityData>(), static (p, ability) => p.SetTextValue(ability.GetNextGold()));
        t.Add(ABILITY_SLOT, static p => p.ShowAbilityKind());
        // The job and the rank come out of the same call, the rank through the out parameter.
        // Without a unit or a source job the text is set to null.
        t.Add(ABILITY_CONDITION, static p => p.SetTextValue(
            p.GetUnitData() is { } unit && GameManager.Instance.GetLearningAbilitySource(unit, p.GetAbilityParam()?.iname ?? "", out int rank) is { } job
                ? LocalizedText.Get("sys.ABILITY_LEANING_COND1", job.name, rank)
                : null));

        void Current(ParameterTypes type, Action<GameParameter, JobData> show) => t.Add(type, static p => p.GetUnitData()?.CurrentJob, show);
        // Looks the unit up again when showing. The "!" rests on GetIndexedJob, which gives a job
        // only when GetUnitData has found a unit.
        void Indexed(ParameterTypes type, Action<GameParameter, UnitData, JobData> show) =>
            t.Add(type, static p => p.GetIndexedJob(), (p, job) => show(p, p.GetUnitData()!, job));
        void Ability(ParameterTypes type, Action<GameParameter, AbilityParam> show) => t.Add(type, static p => p.GetAbilityParam(), show);
    }

    private JobData? GetIndexedJob() => GetUnitData() is { } unit && unit.IsJobAvailable(Index) ? unit.GetJobData(Index) : null;

    private JobParam? GetShownJob()
    {
        // Index must name an available job even for the types that show the current job. If it
        // does not, or no unit is found, the icon falls back to the job bound to the widget.
        if (GetUnitData() is not { } unit || !unit.IsJobAvailable(Index)) return GetJobParam();
        return ParameterType switch
        {
            UNIT_JOBICON or UNIT_JOBICON2 or UNIT_JOBICON2_BUGFIX => unit.CurrentJob?.Param,
            UNIT_JOB_CLASSCHANGE_JOBICON or UNIT_JOB_CLASSCHANGE_JOBICON2 => unit.GetClassChangeJobParam(Index),
            _ => unit.GetJobParam(Index),
        };
    }

    private static IEnumerable<string> LocksOf(JobSetParam set)
    {
        // The rarity is written one higher than it is stored: a lock_rarity of 2 reads as 3, and 0
        // means no such condition. The awakening level below is written as stored.
        if (set.lock_rarity >= 1) yield return LocalizedText.Get("sys.UNLOCK_RARITY", set.lock_rarity + 1);
        if (set.lock_awakelv >= 1) yield return LocalizedText.Get("sys.UNLOCK_AWAKELV", set.lock_awakelv);
        // A null list counts as empty, and entries without a job name or with a level below 1
        // yield no line.
        foreach (var other in set.lock_jobs ?? [])
            if (!string.IsNullOrEmpty(other.iname) && other.lv >= 1)
                yield return LocalizedText.Get("sys.UNLOCK_CONDITION", GameManager.Instance.MasterParam.FindJobParam(other.iname)?.name, other.lv);
    }

    private SkillParam? GetShownSkill() => Bound<SkillData>()?.SkillParam ?? Bound<SkillParam>();

    private SkillParam? GetSkillToLearn() => Bound<SkillParam>();

    /// <summary>
    /// The order of the arms matters. A unit with TruthEquipmentData is judged by the bound view's
    /// list of taught skills, where a null list means not learnt; if no such view is bound, it
    /// falls to the last arm and its own skills decide.
    /// </summary>
    private bool HasLearnt(SkillParam skill) => GetUnitData() switch
    {
        null => false,
        { TruthEquipmentData: not null } when Bound<ViewTruthEquipmentLearnAbility>() is { } taught =>
            taught.LearnAbility.Skills?.Exists(known => known.SkillID == skill.iname) == true,
        var unit => unit.GetSkillData(skill.iname) is not null,
    };

    /// <summary>The rank at which the ability teaches the skill, or the one that the skill stands in for.</summary>
    private int? GetLearningRank()
    {
        if (GetSkillToLearn() is not { } skill) return null;
        // The ability's entries are searched by the name of the replaced skill. If the master data
        // has no skill of that name, the search goes on with the bound one.
        if (!string.IsNullOrEmpty(skill.ReplacedTargetId)) skill = GameManager.Instance.MasterParam.FindSkillParam(skill.ReplacedTargetId) ?? skill;
        return GetAbilityParam()?.skills?.FirstOrDefault(entry => entry.iname == skill.iname)?.locklv;
    }

    /// <summary>
    /// A bound SkillData is priced by the battle unit first, then by the unit data, then at its own
    /// Cost. With only a SkillParam the battle unit is not asked, and without unit data the plain
    /// cost is used.
    /// </summary>
    private int CostOf(SkillParam skill) => Bound<SkillData>() is { } own
        ? GetUnit()?.GetSkillUsedCost(own) ?? GetUnitData()?.GetSkillUsedCost(own) ?? own.Cost
        : GetUnitData()?.GetSkillUsedCost(skill) ?? skill.cost;

    /// <summary>The bound skill, else the one that the unit leads with as the party is set up now.</summary>
    private SkillData? GetLeaderSkill()
    {
        if (Bound<SkillData>() is { } bound) return bound;
        // For the name, a unit whose LeaderSkill is null also leads to the selected unit. For the
        // description the same unit is kept and goes on to the steps below.
        if (GetUnitData() is not { } unit || (ParameterType == UNIT_LEADERSKILLNAME && unit.LeaderSkill is null))
            return Player.FindUnitDataByUniqueID(GlobalVars.SelectedUnitUniqueID)?.CurrentLeaderSkill;
        // A unit that the player owns is replaced by the owned one with the party type's overwrite
        // applied, so the skill follows that setup. When Apply gives null, the owned unit is used
        // unchanged.
        if (!unit.IsNotFindUniqueID && Player.FindUnitDataByUniqueID(unit.UniqueID) is { } own)
            unit = UnitOverWriteUtility.Apply(own, GlobalVars.OverWritePartyType, true) ?? own;
        // Index 1 or higher prefers LeaderSkill and takes CurrentLeaderSkill only if that is null;
        // lower values go straight to CurrentLeaderSkill.
        return Index >= 1 && unit.LeaderSkill is { } skill ? skill : unit.CurrentLeaderSkill;
    }

    private void ShowAbilityKind()
    {
        // Here the bound detail alone picks the image, and the animator is left untouched. With no
        // detail bound, Default is used, which maps to image 3.
        if (Index == 1)
        {
            SetImageIndex(AbilityTypeDetailToImageIndex(default, DataSource.FindDataOfClass(GameObject, EAbilityTypeDetail.Default)));
            return;
        }
        if (GetAbilityParam() is not { } ability)
        {
            ResetToDefault();
            return;
        }
        SetAnimatorInt("type", (int)ability.slot);
        // The finer images are used only if the ability has a detail and the widget holds at least
        // 4 images; otherwise the slot number itself is the image index. TruthEquipment_Reaction,
        // for example, asks for image 6.
        SetImageIndex(ability.type_detail == EAbilityTypeDetail.Default || GetImageLength() < 4
            ? (int)ability.slot
            : AbilityTypeDetailToImageIndex(ability.slot, ability.type_detail));
    }

    private static int AbilityTypeDetailToImageIndex(EAbilitySlot slot, EAbilityTypeDetail detail) => detail switch
    {
        EAbilityTypeDetail.Job_Unique or EAbilityTypeDetail.Job_Basic => 0,
        EAbilityTypeDetail.Job_Support => 1,
        EAbilityTypeDetail.Job_Reaction => 2,
        EAbilityTypeDetail.TruthEquipment_Action => 4,
        EAbilityTypeDetail.TruthEquipment_Support => 5,
        EAbilityTypeDetail.TruthEquipment_Reaction => 6,
        _ => 3,
    };
}
