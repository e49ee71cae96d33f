namespace VIDA;

/// <summary>Which scenes and films the player has been through.</summary>
public static class ReplayQuestListManager
{
    /// <summary>The scenes of a quest that the player has been through.</summary>
    public static IEnumerable<string> ScenesOf(QuestParam quest)
    {
        if (quest.IsMulti || quest.type == QuestTypes.Beginner || quest.state == QuestStates.New || !quest.IsReplayDateUnlock()) yield break;
        if (!string.IsNullOrEmpty(quest.event_start)) yield return quest.event_start;
        if (!string.IsNullOrEmpty(quest.event_clear) && quest.state == QuestStates.Cleared) yield return quest.event_clear;
    }

    public static List<string> GetPlayableReplayScenario() => [.. GameManager.Instance.Player.AvailableQuests.SelectMany(ScenesOf).Distinct()];

    /// <summary>The films that these scenes showed, by the quest and the film's path.</summary>
    public static IEnumerable<(QuestParam Quest, string Path)> Films() =>
        from scene in GetPlayableReplayScenario()
        let path = GameManager.Instance.MasterParam.TranslateMoviePath(scene)
        where path != scene
        select (GameManager.Instance.Player.AvailableQuests.First(quest => ScenesOf(quest).Contains(scene)), path);
}
