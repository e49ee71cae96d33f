namespace VIDA;

/// <summary>Says the missions of quests in words: what is asked for, and how far the player has come.</summary>
public static partial class GameUtility
{
    private const string System = "sys.";

    /// <summary>The key of a mission's sentence. A few missions have another one when their number is 0.</summary>
    public static string GetQuestMissionTextID(QuestBonusObjective bonusObjective)
    {
        bool none = int.TryParse(bonusObjective.TypeParam, out int number) && number == 0;
        return bonusObjective.Type switch
        {
            EMissionType.MaxSkillCount when none => "sys.BONUS_NOSKILL",
            EMissionType.MaxItemCount when none => "sys.BONUS_NOITEM",
            EMissionType.TotalHealHPMax when none => "sys.BONUS_NOHEAL",
            EMissionType.LimitedContinue when none => "sys.BONUS_NOCONTINUE",
            EMissionType.TakenDamageLessEqual when none => "sys.BONUS_NO_DAMAGE",
            _ when MissionTexts.TryGetValue(bonusObjective.Type, out string? key) => System + key,
            var unknown => unknown.ToString(),
        };
    }

    public static string GetQuestMissionProgressTextID(QuestBonusObjective bonusObjective, bool isAchievable) =>
        GetQuestMissionTextID(bonusObjective) +
        (isAchievable ? QuestBonusObjective.TXT_ID_SUFFIX_PROGRESS_OK : QuestBonusObjective.TXT_ID_SUFFIX_PROGRESS_NG);

    public static string ComposeQuestBonusObjectiveText(QuestBonusObjective bonusObjective)
    {
        string key = GetQuestMissionTextID(bonusObjective);
        if (!key.StartsWith(System, StringComparison.Ordinal)) return key;
        if (bonusObjective.IsProgressMission()) key += QuestBonusObjective.TXT_ID_SUFFIX_PROGRESS;
        return new MissionSentence(bonusObjective, key, null).Compose();
    }

    /// <param name="missions_val">How much has been done.</param>
    public static string ComposeQuestMissionProgressText(QuestBonusObjective bonusObjective, int missions_val, bool isAchievable)
    {
        string key = GetQuestMissionProgressTextID(bonusObjective, isAchievable);
        return key.StartsWith(System, StringComparison.Ordinal) ? new MissionSentence(bonusObjective, key, missions_val).Compose() : key;
    }
}
