/*
 * Finds the story quests of a unit and tells which episode is next and whether growth or a cleared
 * quest has opened it. FindCharacterQuestParams has to fill mCharacterQuests first; until then the
 * episode queries answer null or false. The current episode is the first uncleared one in list
 * order, and most checks start from it. To detect a change, SaveUnlockProgress takes a snapshot
 * before the unit grows, and IsQuestUnlocked compares it with the state afterwards.
 */
namespace VIDA;

// The quests that tell the unit's own story.
public partial class UnitData
{
    /// <summary>
    /// Null means not searched yet, an empty list means that nothing was found; IsSetCharacterQuest
    /// treats both as no quests.
    /// </summary>
    private List<QuestParam>? mCharacterQuests;

    /// <summary>One episode.</summary>
    public partial class CharacterQuestParam
    {
        public int EpisodeNum;
        public string EpisodeTitle;
        public bool IsNew;
        public bool IsAvailable;
        public QuestParam Param;
    }

    /// <summary>How far the unit was before it grew.</summary>
    public partial class CharacterQuestUnlockProgress
    {
        public int Level;
        public int Rarity;
        public QuestParam CondQuest;
        public bool ClearUnlocksCond;
    }

    /// <summary>The rarity from which on the quests open.</summary>
    public int CharacterQuestRarity => UnitParam.MASTER_QUEST_RARITY - 1;

    /// <summary>
    /// Searches only while the list is null, so ResetCharacterQuestParams must come before a fresh
    /// search.
    /// </summary>
    public void FindCharacterQuestParams() => mCharacterQuests ??=
        [.. GameManager.Instance.Quests.Where(quest => quest.world == "WD_CHARA" && quest.ChapterID == mUnitParam.iname)];

    public void ResetCharacterQuestParams() => mCharacterQuests = null;

    public bool IsSetCharacterQuest() => mCharacterQuests is { Count: > 0 };

    public List<QuestParam>? FindCondQuests() => mCharacterQuests;

    public CharacterQuestParam[]? GetCharaEpisodeList() => !IsSetCharacterQuest() ? null : [.. mCharacterQuests!.Select((quest, i) =>
        new CharacterQuestParam
        {
            EpisodeNum = i + 1,
            EpisodeTitle = quest.name,
            IsNew = quest.state == QuestStates.New,
            IsAvailable = quest.IsEntryQuestConditionCh(this, out _),
            Param = quest,
        })];

    /// <summary>
    /// Null when there are no quests or all of them are cleared.
    /// </summary>
    public CharacterQuestParam? GetCurrentCharaEpisodeData() =>
        Array.Find(GetCharaEpisodeList() ?? [], episode => episode.Param.state != QuestStates.Cleared);

    public bool IsOpenCharacterQuest() =>
        mRarity >= CharacterQuestRarity && mLv >= UnitParam.MASTER_QUEST_LV && IsSetCharacterQuest();

    /// <summary>
    /// True only for the rise that crosses the threshold: from one level below to the threshold
    /// itself counts, from the threshold upwards does not.
    /// </summary>
    public bool OpenCharacterQuestOnLevelUp(int beforeLv) =>
        IsSetCharacterQuest() && beforeLv < UnitParam.MASTER_QUEST_LV && UnitParam.MASTER_QUEST_LV <= mLv;

    public bool OpenCharacterQuestOnRarityUp(int beforeRarity) =>
        IsSetCharacterQuest() && beforeRarity < CharacterQuestRarity && CharacterQuestRarity <= mRarity;

    public bool OpenNewCharacterEpisodeOnLevelUp(int beforeLv, CharacterQuestParam? chQuestParam = null)
    {
        if (beforeLv >= mLv || (chQuestParam ?? GetCurrentCharaEpisodeData()) is not { } episode) return false;
        // With ulvmin 40, a rise from 39 to 40 counts and one from 40 to 41 does not. IsAvailable
        // was worked out when the episode was built, so that must happen after the level has
        // risen.
        return IsChQuestParentUnlocked(episode.Param)
            && episode.Param.EntryConditionCh is { } condition
            && beforeLv < condition.ulvmin && condition.ulvmin <= mLv
            && episode.IsAvailable;
    }

    public bool OpenCharacterQuestOnQuestResult(QuestParam questParam, int beforeLv)
    {
        if (GetCurrentCharaEpisodeData() is not { } episode || !IsChQuestParentUnlocked(episode.Param)) return false;
        // If the next episode is not the quest just played, being available is enough. If it is
        // that same quest, only a level reached in this result can open it.
        return (episode.Param != questParam && episode.IsAvailable) || OpenNewCharacterEpisodeOnLevelUp(beforeLv, episode);
    }

    public CharacterQuestUnlockProgress? SaveUnlockProgress() => GetCurrentCharaEpisodeData() is not { } episode
        ? null
        : new CharacterQuestUnlockProgress
        {
            Level = mLv, Rarity = mRarity, CondQuest = episode.Param, ClearUnlocksCond = IsChQuestParentUnlocked(episode.Param),
        };

    /// <summary>Whether the next episode has opened since.</summary>
    public bool IsQuestUnlocked(CharacterQuestUnlockProgress? progress)
    {
        if (GetCurrentCharaEpisodeData()?.Param is not { EntryConditionCh: { } condition } quest) return false;
        if (!IsChQuestParentUnlocked(quest) || !Reaches(mLv, mRarity)) return false;
        // Without a snapshot the present state decides. With one, the episode must be the same as
        // then and must not have been open already, so an unlock that was there before is not
        // reported again.
        return progress == null
            || (progress.CondQuest.iname == quest.iname && !(progress.ClearUnlocksCond && Reaches(progress.Level, progress.Rarity)));

        // The unit's rarity counts one lower than rmin: an rmin of 5 is met by a rarity of 4.
        bool Reaches(int level, int rarity) => level >= condition.ulvmin && rarity >= condition.rmin - 1;
    }

    /// <summary>Whether the unit has learned what the quest would add to or replace.</summary>
    public bool IsChQuestParentUnlocked(QuestParam? quest)
    {
        if (quest == null) return false;
        var learned = GetAllLearnedAbilities();
        // Entries with qcnd set are passed over, and a quest with no entries left counts as
        // unlocked, since All is true for an empty sequence.
        return (mSkillUnlocks ?? []).Where(unlock => unlock.qids?.Contains(quest.iname) == true && !unlock.qcnd).All(IsPrepared);

        bool IsPrepared(QuestClearUnlockUnitDataParam unlock)
        {
            // Here parent_id is read as an ability, which the Skill case needs; the Ability case
            // compares the same field with job IDs instead.
            var parent = learned.Find(ability => ability.AbilityID == unlock.parent_id);
            return unlock.type switch
            {
                QuestClearUnlockUnitDataParam.EUnlockTypes.Skill => parent != null
                    && (unlock.add || parent.LearningSkills?.Any(skill => skill.iname == unlock.old_id) == true),
                QuestClearUnlockUnitDataParam.EUnlockTypes.Ability =>
                    PresentJobs.Any(job => job.JobID == unlock.parent_id && job.IsActivated)
                    && (unlock.add || learned.Exists(ability => ability.AbilityID == unlock.old_id)),
                QuestClearUnlockUnitDataParam.EUnlockTypes.MasterAbility => unlock.add || mMasterAbility?.AbilityID == unlock.old_id,
                _ => true,
            };
        }
    }

    /// <summary>
    /// Null when the unit has no unlock list; entries whose condition text is empty are left out.
    /// </summary>
    public List<string>? GetQuestUnlockConditions(QuestParam quest) => mSkillUnlocks?
        .Where(unlock => unlock.uid == mUnitParam.iname && unlock.qids?.Contains(quest.iname) == true)
        .Select(unlock => unlock.GetCondText(mUnitParam)).Where(text => text.Length > 0).ToList();
}
