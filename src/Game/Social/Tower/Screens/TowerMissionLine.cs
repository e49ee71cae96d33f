namespace VIDA;

/// <summary>A task of a floor. The next floor opens once all are done, and what counts towards them lasts from try to try.</summary>
public class TowerMissionLine : Component
{
    public GameObject? Done;
    public Label? Text, Progress;

    public void Setup(QuestParam quest, int index)
    {
        var task = quest.bonusObjective![index];
        bool isDone = quest.state == QuestStates.Cleared || quest.IsMissionClear(index);
        int value = quest.GetMissionValue(index);
        GameUtility.SetGameObjectActive(Done, isDone);
        GameUtility.SetText(Text, GameUtility.ComposeQuestBonusObjectiveText(task));
        GameUtility.SetText(Progress, !isDone && task.IsProgressMission() ? GameUtility.ComposeQuestMissionProgressText(task, value, task.CheckHomeMissionValueAchievable(value)) : "");
    }
}

internal static class TowerMissionLines
{
    public static void ShowTasks(this TowerMissionLine? template, QuestParam? quest) => template.Show(quest, static _ => true);

    /// <summary>Only what is left to do and lasts from try to try. False if there is nothing.</summary>
    public static bool CreateResetMissionItems(this TowerMissionLine? template, QuestParam? quest) =>
        template.Show(quest, i => !quest!.IsMissionClear(i) && quest.bonusObjective![i].IsProgressMission());

    private static bool Show(this TowerMissionLine? template, QuestParam? quest, Func<int, bool> which) =>
        template.Repeat(Enumerable.Range(0, quest?.bonusObjective?.Length ?? 0).Where(which), (line, i) => line.Setup(quest!, i)).Count > 0;
}
