/*
 * Works out what doors bring a unit: values, a higher level cap, abilities, a leader skill and the
 * texts about them. For values, TobiraData.Setup calls CreateParameterBuffSkill, and
 * CalcTobiraParameter and GetParameterBuffSkills read that skill back from the door. For lessons,
 * BonusOf calls LessonsOf, which lets TryCraeteAbilityData and TryCraeteLeaderSkill fill its lists
 * for the highest level, and turns them into text. The class keeps no state; master data is read
 * through GameManager, which must be there first.
 */
namespace VIDA;

/// <summary>What doors of units give, teach and ask for.</summary>
public static partial class TobiraUtility
{
    /// <summary>
    /// 7: MAX is 8, and Unlock is not a named door.
    /// </summary>
    private const int NamedDoors = (int)TobiraParam.Category.MAX - 1;

    private static MasterParam Master => GameManager.Instance.MasterParam;

    public static SkillData? CreateParameterBuffSkill(TobiraParam? tobiraParam, int currentLv)
    {
        if (tobiraParam == null) return null;
        var skill = new SkillData();
        // The door's level goes in as the rank of the skill, with the level cap as the highest
        // rank.
        skill.Setup(tobiraParam.SkillIname, currentLv, Master.FixParam.TobiraLvCap);
        return skill;
    }

    /// <summary>Adds what a door gives at a level, owned or not.</summary>
    public static void CalcTobiraParameter(string unit_iname, TobiraParam.Category category, int lv, BaseStatus add, BaseStatus scale)
    {
        var door = new TobiraData();
        // Setup succeeds only with a buff skill made, so the skill is not null below. For an
        // unknown door, add and scale stay as they were.
        if (!door.Setup(unit_iname, category, lv)) return;
        var element = Master.FindUnitParam(unit_iname)?.element ?? EElement.None;
        SkillData.GetHomePassiveBuffStatus(door.ParameterBuffSkill, element, add, scale);
    }

    /// <summary>
    /// Null doors, doors without a skill and skills that are not valid are left out, so the result
    /// can be shorter than the list of doors.
    /// </summary>
    public static List<SkillData> GetParameterBuffSkills(List<TobiraData>? tobiraData) =>
        [.. (tobiraData ?? []).Select(door => door?.ParameterBuffSkill).OfType<SkillData>().Where(skill => skill.IsValid())];

    /// <summary>
    /// Category 0 is Unlock, which does not count, and neither does a door still at level 0. Levels
    /// 1, 2 and 0 for categories 0, 1 and 2 give 1.
    /// </summary>
    public static int GetUnlockTobiraNum(Json_Tobira[]? jsons) => (jsons ?? []).Count(door => door.category != 0 && door.lv > 0);

    /// <summary>
    /// Each door adds the same bonus: with a bonus of 5, three doors raise the cap by 15.
    /// </summary>
    public static int GetAdditionalUnitLevelCapWithUnlockNum(int unlockNum) =>
        unlockNum > 0 ? unlockNum * Master.FixParam.TobiraUnitLvCapBonus : 0;

    /// <summary>
    /// Counts by the same rule as GetUnlockTobiraNum, but on doors already set up; one without
    /// Param fails the pattern and is not counted.
    /// </summary>
    public static int GetAdditionalUnitLevelCapWithTobira(List<TobiraData>? tobiraData) => GetAdditionalUnitLevelCapWithUnlockNum(
        (tobiraData ?? []).Count(door => door.IsUnlocked && door.Param is { TobiraCategory: not TobiraParam.Category.Unlock }));

    /// <summary>The unit level that the first door asks for.</summary>
    public static int GetTobiraUnlockLevel(string unit_iname) =>
        Master.GetTobiraConditionsForUnit(unit_iname, TobiraParam.Category.Unlock)?
            .Select(condition => condition.CondUnit)
            .FirstOrDefault(unit => unit != null && (unit.IsSelfUnit || unit.UnitIname == unit_iname))?.Level ?? 0;

    /// <summary>The leader skill that a door taught, the one of highest priority.</summary>
    public static string GetOverwriteLeaderSkill(List<TobiraData>? tobiraData) =>
        (tobiraData ?? []).Where(door => door.IsLearnedLeaderSkill).MaxBy(door => door.Param!.Priority)?.LearnedLeaderSkillIname ?? "";

    /// <summary>Whether all seven named doors are at their highest level.</summary>
    public static bool IsClearAllTobiraMaster(UnitData? unit) => unit != null
        && unit.UnlockTobriaNum >= NamedDoors
        && unit.TobiraData.TrueForAll(door => door.IsMaxLv
            || door.Param?.TobiraCategory is not (> TobiraParam.Category.Unlock and < TobiraParam.Category.MAX));

    /// <summary>Abilities that later ones of doors replaced, and those that these had replaced before.</summary>
    public static List<string> GetOverwrittenAbilitys(UnitData? unit)
    {
        var overwritten = new List<string>();
        if (unit?.UnitParam == null) return overwritten;
        // Lessons of all the unit's doors are gathered first, because a replaced ability may
        // itself have been taught by another door.
        var learnings = (Master.GetTobiraListForUnit(unit.UnitParam.iname) ?? []).OfType<TobiraParam>()
            .SelectMany(door => door.LeanAbilityParam).ToList();
        foreach (var learning in learnings)
        {
            if (learning.AbilityAddType != TobiraLearnAbilityParam.AddType.MasterOverwrite) continue;
            // Counts only if the unit really has the new ability; otherwise the old one has not
            // been replaced yet.
            if (!unit.TobiraMasterAbilitys.Exists(ability => ability.AbilityID == learning.AbilityIname)) continue;
            var chain = new HashSet<string>();
            // Follows the replacements back: if C replaces B and B replaces A, the result gets B
            // and then A. The set ends the walk when an id comes round again, which would
            // otherwise loop forever.
            for (var next = learning.AbilityOverwrite; !string.IsNullOrEmpty(next) && chain.Add(next);)
            {
                overwritten.Add(next);
                next = learnings.Find(l => l.AbilityIname == next)?.AbilityOverwrite;
            }
        }
        return overwritten;
    }

    /// <summary>The abilities that a level of a door teaches, and beside each the one whose place it takes.</summary>
    /// <param name="justLearnLevel">Leaves out what earlier levels taught.</param>
    public static void TryCraeteAbilityData(
        UnitData unit, TobiraParam tobiraParam, int lv, List<AbilityData> newAbilitys, List<AbilityData?> oldAbilitys, bool justLearnLevel)
    {
        var jobs = unit.GetBaseJobs().Select(job => job.JobID).ToHashSet();
        var learnings = tobiraParam.LeanAbilityParam;
        // At most one job-bound ability is taught. The first in the list serves when no job of the
        // unit matches; the loop below puts a matching one in its place, the last if there are
        // several.
        var ofJob = Array.Find(learnings, IsOfJob);
        var taught = new List<TobiraLearnAbilityParam>();
        // With lessons at levels 3 and 5 and lv 5, justLearnLevel takes only the second, and
        // without it both are taken.
        foreach (var learning in learnings.Where(l => justLearnLevel ? l.Level == lv : l.Level <= lv))
        {
            if (!IsOfJob(learning)) taught.Add(learning);
            else if (jobs.Contains(learning.TargetJob)) ofJob = learning;
        }
        // Added after the loop, so the job-bound ability comes last.
        if (ofJob != null) taught.Add(ofJob);

        // The two lists are filled in step: the same index holds an ability and the one it
        // replaces, or null. LessonsOf relies on this when it zips them.
        newAbilitys.Clear();
        oldAbilitys.Clear();
        foreach (var learning in taught)
        {
            newAbilitys.Add(Make(learning.AbilityIname, 1));
            // Other kinds of lessons add an ability beside the old ones, so even a filled
            // AbilityOverwrite is ignored for them.
            var replaces = learning.AbilityAddType is TobiraLearnAbilityParam.AddType.JobOverwrite
                or TobiraLearnAbilityParam.AddType.MasterOverwrite;
            oldAbilitys.Add(replaces && !string.IsNullOrEmpty(learning.AbilityOverwrite) ? Make(learning.AbilityOverwrite, 0) : null);
        }

        static bool IsOfJob(TobiraLearnAbilityParam learning) =>
            learning.AbilityAddType == TobiraLearnAbilityParam.AddType.JobOverwrite;

        static AbilityData Make(string iname, int exp)
        {
            var ability = new AbilityData();
            ability.Setup(null, 0, iname, exp);
            return ability;
        }
    }

    /// <summary>Leaves the skill as it is when the level does not teach it.</summary>
    public static void TryCraeteLeaderSkill(TobiraParam tobiraParam, int lv, ref SkillData? skill, bool justLearnLevel)
    {
        var learnLevel = tobiraParam.OverwriteLeaderSkillLevel;
        // With justLearnLevel only the exact level teaches the skill; without it, that level and
        // those above. Otherwise the caller's skill stays, so LessonsOf starts from null to tell
        // the cases apart.
        if (justLearnLevel ? lv != learnLevel : lv < learnLevel) return;
        skill = new SkillData();
        skill.Setup(tobiraParam.OverwriteLeaderSkillIname, 1);
    }

    /// <summary>What a unit finds behind a door that is as wide open as it goes, besides values.</summary>
    /// <param name="justLearnLevel">Leaves out what earlier levels taught.</param>
    public static IEnumerable<(string Title, string About)> BonusOf(UnitData unit, TobiraParam.Category category, bool justLearnLevel = true)
    {
        // An unknown or disabled door gives an empty sequence. As an iterator, the method does
        // none of its work until the result is enumerated.
        if (Master.GetTobiraParam(unit.UnitID, category) is not { Enable: true } door) yield break;
        if (door.IsUnlockConceptCardSlot2)
            yield return (LocalizedText.Get("sys.TOBIRA_MASTER_CONCEPT_CARD_SLOT2_UNLOCK_BONUS_TEXT"), LocalizedText.Get("sys.TOBIRA_MASTER_CONCEPT_CARD_SLOT2_UNLOCK_BONUS_TEXT_DESC"));
        if (door.IsUnlockTruthEquipment && unit.UnitParam.TruthEquipmentParam is { } heirloom)
        {
            yield return (LocalizedText.Get("sys.TOBIRA_MASTER_TRUTH_EQUIPMENT_UNLOCK_BONUS_TEXT", heirloom.Name),
                LocalizedText.Get("sys.TOBIRA_MASTER_TRUTH_EQUIPMENT_UNLOCK_BONUS_TEXT_DESC", unit.UnitParam.name));
        }
        // Lessons are those of the level cap, whatever level the unit's own door has.
        var (abilities, lead) = LessonsOf(unit, door, justLearnLevel);
        foreach (var (ability, old) in abilities)
        {
            yield return (old == null ? LocalizedText.Get("sys.TOBIRA_MASTER_NEW_ABILITY_TEXT", ability.AbilityName) : LocalizedText.Get("sys.TOBIRA_MASTER_OVERRIDE_NEW_ABILITY_TEXT", old.AbilityName, ability.AbilityName),
                LocalizedText.Get("sys.TOBIRA_MASTER_TEXT_DESC", ability.Param?.expr));
        }
        if (lead != null) yield return (LocalizedText.Get("sys.TOBIRA_MASTER_NEW_LEADER_SKILL_TEXT", lead.Name), LocalizedText.Get("sys.TOBIRA_MASTER_TEXT_DESC", lead.SkillParam.expr));
    }

    /// <summary>The abilities that a wide open door teaches, each beside the one whose place it takes, and the leader skill.</summary>
    /// <param name="justLearnLevel">Leaves out what earlier levels taught.</param>
    public static (List<(AbilityData New, AbilityData? Old)> Abilities, SkillData? Lead) LessonsOf(UnitData unit, TobiraParam door, bool justLearnLevel)
    {
        List<AbilityData> taught = [];
        List<AbilityData?> replaced = [];
        // The cap is passed as the level, so justLearnLevel keeps only what the last step teaches.
        TryCraeteAbilityData(unit, door, Master.FixParam.TobiraLvCap, taught, replaced, justLearnLevel);
        SkillData? lead = null;
        // A door without a leader skill has a learning level of 0, so without this test a skill
        // with no id would be set up.
        if (door.HasLeaerSkill) TryCraeteLeaderSkill(door, Master.FixParam.TobiraLvCap, ref lead, justLearnLevel);
        return ([.. taught.Zip(replaced)], lead);
    }

    /// <summary>
    /// Null and empty lists give an empty string, not an empty array.
    /// </summary>
    public static string ToJsonString(List<TobiraData>? tobiraData) =>
        tobiraData is { Count: > 0 } ? JsonText.Array("doors", tobiraData.Select(door => door.ToJsonString())) : "";

    // Sample doors of mixed levels, for screens without a server.

    public static List<TobiraData> CreateDummyData(UnitData unit)
    {
        var doors = new List<TobiraData>();
        foreach (var sample in DummyDoorsOf(unit.UnitParam.iname))
        {
            var door = new TobiraData();
            // The result of Setup is ignored, so a door is listed even if no buff skill came of
            // it.
            door.Setup(unit.UnitParam.iname, (TobiraParam.Category)sample.category, sample.lv);
            doors.Add(door);
        }
        return doors;
    }

    public static void CreateDummyData(Json_Unit[] units)
    {
        foreach (var unit in units)
        {
            // A unit without any door in the master data keeps the doors it came with.
            if (DummyDoorsOf(unit.iname) is { Length: > 0 } doors) unit.doors = doors;
        }
    }

    /// <summary>
    /// Levels follow the place in the master list and run 1, 2, 3, 4, 5, 1 and so on, so each call
    /// gives the same doors. Empty places are dropped only after numbering: with the third one
    /// empty, the levels are 1, 2, 4.
    /// </summary>
    private static Json_Tobira[] DummyDoorsOf(string unit_iname) =>
    [
        .. (Master.GetTobiraListForUnit(unit_iname) ?? []).Index().Where(slot => slot.Item != null)
            .Select(slot => new Json_Tobira { category = (int)slot.Item!.TobiraCategory, lv = slot.Index % 5 + 1 }),
    ];
}
