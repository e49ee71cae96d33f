/*
 * Sorts the unlocks that cleared quests brought into a leader skill, abilities and skills.
 * ReadUnlocks looks the ids up in the master data, lets WithoutReplaced drop those that a later
 * stage supersedes, and fills the fields that the other members read. UnlockedSkillIds joins the
 * result into one text, which a caller can keep and later hand to UnlockedSkillDiff to learn what
 * was added.
 */
namespace VIDA;

// What cleared quests have unlocked for the unit.
public partial class UnitData
{
    private QuestClearUnlockUnitDataParam? mUnlockedLeaderSkill;
    private List<QuestClearUnlockUnitDataParam>? mUnlockedAbilitys;
    private List<QuestClearUnlockUnitDataParam>? mUnlockedSkills;
    private List<QuestClearUnlockUnitDataParam>? mSkillUnlocks;

    public QuestClearUnlockUnitDataParam? QuestUnlockedLeaderSkill => mUnlockedLeaderSkill;
    public List<QuestClearUnlockUnitDataParam>? QuestUnlockedAbilitys => mUnlockedAbilitys;
    public List<QuestClearUnlockUnitDataParam>? QuestUnlockedSkills => mUnlockedSkills;
    public QuestClearUnlockUnitDataParam[]? UnlockedSkills => mUnlockedSkills?.ToArray();

    /// <summary>Everything that quests can unlock for the unit.</summary>
    public List<QuestClearUnlockUnitDataParam>? SkillUnlocks => mSkillUnlocks;

    public string UnlockedSkillIds() => string.Join(',', new[] { mUnlockedLeaderSkill }.Concat(mUnlockedAbilitys ?? [])
        .Concat(mUnlockedSkills ?? []).OfType<QuestClearUnlockUnitDataParam>().Select(unlock => unlock.iname));

    /// <summary>What is new since the ids were taken. Ids only ever get more.</summary>
    public QuestClearUnlockUnitDataParam[] UnlockedSkillDiff(string? oldIds)
    {
        var now = UnlockedSkillIds();
        // The ids are looked up only if the text has grown. From "a" to "a,b" the length goes from
        // 1 to 3, and Except leaves "b"; with null as the old text, all present ids count as new.
        if ((oldIds?.Length ?? 0) >= now.Length) return [];
        return
        [
            .. now.Split(',').Except((oldIds ?? "").Split(',')).Select(Master.GetUnlockUnitData).OfType<QuestClearUnlockUnitDataParam>(),
        ];
    }

    public string UnlockedCollaboSkillIds() => string.Join(',', (mCollaboAbility?.Skills ?? []).Select(skill => skill.SkillID));

    public bool IsQuestClearUnlocked(string? id, QuestClearUnlockUnitDataParam.EUnlockTypes type)
    {
        if (string.IsNullOrEmpty(id)) return false;
        return type switch
        {
            QuestClearUnlockUnitDataParam.EUnlockTypes.Skill => Has(mUnlockedSkills),
            QuestClearUnlockUnitDataParam.EUnlockTypes.LeaderSkill => mUnlockedLeaderSkill != null,
            QuestClearUnlockUnitDataParam.EUnlockTypes.Ability or QuestClearUnlockUnitDataParam.EUnlockTypes.MasterAbility =>
                Has(mUnlockedAbilitys),
            _ => false,
        };

        // The type has to match as well as the id, because abilities and master abilities share
        // one list.
        bool Has(List<QuestClearUnlockUnitDataParam>? unlocks) => unlocks?.Exists(u => u.new_id == id && u.type == type) == true;
    }

    private void ReadUnlocks(string[]? ids)
    {
        // Each reading starts from nothing, so unlocks of an earlier one cannot linger. A list
        // without entries stays null, which readers must allow for.
        mUnlockedLeaderSkill = null;
        mUnlockedAbilitys = null;
        mUnlockedSkills = null;
        mSkillUnlocks = null;
        foreach (var unlock in WithoutReplaced([.. (ids ?? []).Select(Master.GetUnlockUnitData)]))
        {
            switch (unlock.type)
            {
                case QuestClearUnlockUnitDataParam.EUnlockTypes.Skill:
                    (mUnlockedSkills ??= []).Add(unlock);
                    break;
                case QuestClearUnlockUnitDataParam.EUnlockTypes.LeaderSkill:
                    // There is one place for a leader skill, so the last one in the order of the
                    // ids stays.
                    mUnlockedLeaderSkill = unlock;
                    break;
                case QuestClearUnlockUnitDataParam.EUnlockTypes.Ability or QuestClearUnlockUnitDataParam.EUnlockTypes.MasterAbility:
                    (mUnlockedAbilitys ??= []).Add(unlock);
                    break;
            }
        }
        var all = Master.GetAllUnlockUnitDatas();
        // Needs mUnitParam to be set already. Without master data the list is null; with it, it
        // may be empty.
        if (all.Length > 0) mSkillUnlocks = [.. all.Where(unlock => unlock.uid == mUnitParam.iname)];
    }

    /// <summary>An unlock that another one replaced counts no more. Additions go at once, replacements only after all were seen.</summary>
    private static IEnumerable<QuestClearUnlockUnitDataParam> WithoutReplaced(QuestClearUnlockUnitDataParam?[] unlocks)
    {
        // Positions are marked here instead of clearing the entries, because a replaced
        // replacement must still remove its own origin. Say A is an addition, B replaces A and C
        // replaces B, in the order A, C, B: C marks B, then B is still there to clear A, and only
        // C is left.
        var replaced = new HashSet<int>();
        for (var i = 0; i < unlocks.Length; i++)
        {
            // Additions replace nothing and are passed over, as are null entries: unknown ids and
            // additions already cleared.
            if (unlocks[i] is not { add: false } unlock) continue;
            var origin = Array.FindIndex(unlocks, other => other != null && other != unlock && other.new_id == unlock.old_id);
            if (origin < 0) continue;
            if (unlocks[origin]!.add) unlocks[origin] = null;
            else replaced.Add(origin);
        }
        return unlocks.Where((_, i) => !replaced.Contains(i)).OfType<QuestClearUnlockUnitDataParam>();
    }
}
