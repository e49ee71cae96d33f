namespace VIDA;

// Where in the story the player is, and what opens next.
public partial class GameManager
{
    public enum eStoryPart
    {
        None = 0,
        Part1 = 1,
        Part2 = 2,
        Makuai = 100,
    }

    /// <summary>The world whose town and music are the player's home.</summary>
    public SectionParam? GetCurrentSectionParam() =>
        FindWorld(GlobalVars.HomeBgSection) is { home.Length: > 0, hidden: false } chosen
            ? chosen
            : FindWorld(FindArea(mPlayer.FindLastStoryQuest()?.ChapterID)?.section);

    /// <summary>The chapters of a section, the latest first.</summary>
    public List<ChapterParam> FindChaptersBySection(string section)
    {
        var chapters = mAreas.FindAll(area => area.section == section);
        chapters.Reverse();
        return chapters;
    }

    public int GetQuestTypeCount(QuestTypes type) => mQuests.Count(quest => quest.type == type);

    public List<QuestParam> GetQuestTypeList(QuestTypes type) => mQuests.FindAll(quest => quest.type == type);

    public QuestParam? GetOpenUnitQuestParam(string? unit_id) =>
        string.IsNullOrEmpty(unit_id) ? null : mQuests.Find(quest => quest.OpenUnit == unit_id);

    /// <summary>The part of the story that a quest opens, or 0.</summary>
    public int GetReleaseStoryPart(string quest_iname) => mWorlds.Find(world => world.releaseKeyQuest == quest_iname)?.storyPart ?? 0;

    public Dictionary<int, bool> GetUnlockStoryPartStates()
    {
        var states = Enum.GetValues<eStoryPart>().ToDictionary(static part => (int)part, static _ => false);
        foreach (var world in mWorlds)
        {
            bool locked = !string.IsNullOrEmpty(world.releaseKeyQuest) && mQuests.Find(q => q.iname == world.releaseKeyQuest) is not { state: QuestStates.Cleared };
            if (!locked && states.ContainsKey(world.storyPart)) states[world.storyPart] = true;
        }
        return states;
    }

    /// <summary>A part that the player has just opened and not yet seen opening, or 0.</summary>
    public int GetNeedReleaseAnimationStoryPart()
    {
        var last = mQuests.Where(static quest => quest.IsStory).TakeWhile(static quest => quest.state == QuestStates.Cleared).LastOrDefault();
        int part = last is null ? 0 : GetReleaseStoryPart(last.iname);
        return part is 0 or (int)eStoryPart.Makuai || PlayerPrefsUtility.HasKey($"RELEASE_STORY_PART_KEY_{part}") ? 0 : part;
    }

    public bool CheckReleaseStoryPart() => GetNeedReleaseAnimationStoryPart() != 0;

    public string GetUnlockConditionsStoryPartMessage(int story_part) =>
        mWorlds.Find(world => world.storyPart == story_part) is { } world ? LocalizedText.Get("sys." + world.message_sys_id) : "";

    /// <summary>The job of a unit that teaches an ability, and from which rank on.</summary>
    public JobParam? GetLearningAbilitySource(UnitData unit, string ability_id, out int rank)
    {
        foreach (var job in unit.Jobs ?? [])
        {
            rank = job?.Param?.FindRankOfAbility(ability_id) ?? -1;
            if (rank != -1) return job!.Param;
        }
        rank = -1;
        return null;
    }
}
