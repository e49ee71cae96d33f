namespace VIDA;

/// <summary>A task of a floor. The next floor opens once all are done, and what counts towards them lasts from try to try.</summary>
public class TowerMissionLine : Component
{
    public GameObject? Done;
    public Label? Text, Progress;

    public void Setup(QuestParam quest, int index, bool isDone)
    {
        var task = quest.bonusObjective![index];
        int value = quest.GetMissionValue(index);
        GameUtility.SetGameObjectActive(Done, isDone);
        GameUtility.SetText(Text, GameUtility.ComposeQuestBonusObjectiveText(task));
        GameUtility.SetText(Progress, !isDone && task.IsProgressMission() ? GameUtility.ComposeQuestMissionProgressText(task, value, task.CheckHomeMissionValueAchievable(value)) : "");
    }
}

internal static class TowerMissionLines
{
    /// <param name="isBehind">The player has left the floor behind, and with it all of its tasks.</param>
    public static List<TowerMissionLine> ShowTasks(this TowerMissionLine? template, QuestParam? quest, bool isBehind = false) => template.Show(quest, static _ => true, isBehind);

    /// <summary>Only what is left to do and lasts from try to try. False if there is nothing.</summary>
    public static bool CreateResetMissionItems(this TowerMissionLine? template, QuestParam? quest) =>
        template.Show(quest, i => !quest!.IsMissionClear(i) && quest.bonusObjective![i].IsProgressMission()).Count > 0;

    private static List<TowerMissionLine> Show(this TowerMissionLine? template, QuestParam? quest, Func<int, bool> which, bool isBehind = false) =>
        template.Repeat(Enumerable.Range(0, quest?.bonusObjective?.Length ?? 0).Where(which), (line, i) => line.Setup(quest!, i, isBehind || quest!.IsMissionClear(i)));
}
