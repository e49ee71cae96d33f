/*
 * Turns the IDs and levels of an unlock into localized sentences, looking up names in MasterParam
 * and quests in GameManager. The methods give an empty string when a part is unset or its master
 * record is missing, so Conditions can drop blanks before joining. GetCondText does the most:
 * FindJobName first finds the job that the unlock belongs to, and the result decides both the job
 * frame and the wording.
 */
namespace VIDA;

// How screens describe an unlock and what it asks for.
public partial class QuestClearUnlockUnitDataParam
{
    /// <summary>All that it takes.</summary>
    public string Conditions => string.Join(" · ", new[] { GetUnitLevelCond(), GetAbilityLevelCond(), GetClearQuestCond() }.Where(static condition => condition.Length > 0));

    public string GetUnitLevelCond() => ulv < 1 ? "" : LocalizedText.Get("sys.SKILL_UNLOCKCOND_UNITLV", ulv);

    /// <summary>
    /// Needs an ability ID, a level above 0 and a known ability; otherwise there is no such
    /// condition.
    /// </summary>
    public string GetAbilityLevelCond() =>
        !string.IsNullOrEmpty(aid) && alv > 0 && MasterParam.Current?.GetAbilityParam(aid) is { } ability
            ? LocalizedText.Get("sys.SKILL_UNLOCKCOND_ABILITYLV", ability.name, alv)
            : "";

    public string GetClearQuestCond()
    {
        if (qids == null) return "";
        // Quests that cannot be found are dropped by OfType, so the text names the known ones.
        var quests = qids.Select(GameManager.Instance.FindQuest).OfType<QuestParam>().Select(q => $"{q.title} {q.name}");
        return LocalizedText.Get("sys.SKILL_UNLOCKCOND_CLEARQUEST") + string.Join(", ", quests);
    }

    public string GetUnlockTypeText() => type switch
    {
        EUnlockTypes.Job => LocalizedText.Get("sys.UNITLIST_REWRITE_JOB"),
        EUnlockTypes.Skill => LocalizedText.Get("sys.UNITLIST_REWRITE_SKILL"),
        EUnlockTypes.Ability => LocalizedText.Get("sys.UNITLIST_REWRITE_ABILITY"),
        EUnlockTypes.LeaderSkill => LocalizedText.Get("sys.UNITLIST_REWRITE_LEADERSKILL"),
        EUnlockTypes.MasterAbility => LocalizedText.Get("sys.UNITLIST_REWRITE_MASTERABILITY"),
        _ => "",
    };

    /// <summary>The name of what is replaced.</summary>
    public string GetRewriteName()
    {
        // An unlock that adds something replaces nothing, so it has no name to give.
        if (add || string.IsNullOrEmpty(old_id) || MasterParam.Current is not { } master) return "";
        return type switch
        {
            EUnlockTypes.Job => master.FindJobParam(old_id)?.name ?? "",
            EUnlockTypes.Skill or EUnlockTypes.LeaderSkill => master.FindSkillParam(old_id)?.name ?? "",
            EUnlockTypes.Ability => master.GetAbilityParam(old_id)?.name ?? "",
            EUnlockTypes.MasterAbility => FirstSkillName(master, old_id),
            _ => "",
        };
    }

    /// <summary>Where in the unit the unlock belongs: its job, if that is known, and what it is added to or replaces.</summary>
    public string GetCondText(UnitParam? unit)
    {
        if (unit == null || MasterParam.Current is not { } master) return "";
        var jobName = FindJobName(unit, master);
        var frame = jobName == null ? "" : LocalizedText.Get("sys.PARTYEDITOR_COND_UNLOCK_TEXTFRAME", jobName);
        // A skill for which no job was found is taken to belong to the master ability, which
        // changes its label below.
        var ofMaster = jobName == null;
        // Picks the end of a text key and the name to show: what is added to comes from parent_id,
        // what is replaced from old_id. Replacing a skill that a job teaches gives "SKILL" and the
        // old skill's name; with no such job the label is "MASTERABILITY".
        var (label, target) = (type, add) switch
        {
            (EUnlockTypes.Ability, true) => ("JOB", master.FindJobParam(parent_id)?.name),
            (EUnlockTypes.Ability, false) => ("ABILITY", master.GetAbilityParam(old_id)?.name),
            (EUnlockTypes.Skill, true) => (ofMaster ? "MASTERABILITY" : "ABILITY", master.GetAbilityParam(parent_id)?.name),
            (EUnlockTypes.Skill, false) => (ofMaster ? "MASTERABILITY" : "SKILL", master.FindSkillParam(old_id)?.name),
            (EUnlockTypes.LeaderSkill, true) => ("MASTERABILITY", master.GetAbilityParam(parent_id)?.name),
            (EUnlockTypes.LeaderSkill, false) => ("LEADERSKILL", master.FindSkillParam(old_id)?.name),
            (EUnlockTypes.MasterAbility, false) => ("MASTERABILITY", FirstSkillName(master, old_id)),
            _ => ("", null),
        };
        // Combinations without a label, and targets without a name, give no text at all.
        return label.Length == 0 || string.IsNullOrEmpty(target)
            ? ""
            : LocalizedText.Get("sys.PARTYEDITOR_COND_UNLOCK_PARENT", LocalizedText.Get("sys.UNITLIST_REWRITE_" + label), frame, target);
    }

    /// <summary>The first job of the unit that teaches what is replaced or added to.</summary>
    private string? FindJobName(UnitParam unit, MasterParam master)
    {
        // Follows the unit's job sets in their order and skips unknown sets and jobs. It is lazy,
        // so the search ends at the first job that fits.
        var jobs = (unit.jobsets ?? []).Select(master.GetJobSetParam).OfType<JobSetParam>().Select(set => master.FindJobParam(set.job)).OfType<JobParam>();
        // An ability that is added needs no search, because parent_id already names its job; the
        // remaining kinds give null as well.
        return (type, add) switch
        {
            (EUnlockTypes.Ability, false) => jobs.FirstOrDefault(j => j.FindRankOfAbility(old_id) != -1)?.name,
            (EUnlockTypes.Skill, true) => jobs.FirstOrDefault(j => AbilitiesOf(j).Contains(parent_id))?.name,
            (EUnlockTypes.Skill, false) => jobs.FirstOrDefault(j => AbilitiesOf(j).Any(TeachesOldSkill))?.name,
            _ => null,
        };

        // Collects the abilities of ranks 0 to MAX_JOB_RANK - 1; a rank that teaches none counts
        // as empty.
        static IEnumerable<string> AbilitiesOf(JobParam job) =>
            Enumerable.Range(0, JobParam.MAX_JOB_RANK).SelectMany(rank => job.GetLearningAbilitys(rank) ?? []);

        // Jobs list abilities and not skills, so an old skill is found through the abilities that
        // contain it.
        bool TeachesOldSkill(string ability) => master.GetAbilityParam(ability)?.skills?.Any(s => s.iname == old_id) == true;
    }

    /// <summary>
    /// A master ability is shown under the name of its first skill; without skills, or if that
    /// skill is unknown, the name is empty.
    /// </summary>
    private static string FirstSkillName(MasterParam master, string ability) =>
        master.GetAbilityParam(ability)?.skills is { Length: > 0 } skills ? master.FindSkillParam(skills[0].iname)?.name ?? "" : "";
}
