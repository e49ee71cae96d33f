namespace VIDA;

/// <summary>Shows the quest whose scenes come next.</summary>
public class ScenarioReplayNextWindow : Component
{
    protected override void Start()
    {
        if (GameManager.Instance.FindQuest(GlobalVars.ReplaySelectedNextQuestID.Get()) is { } next) this.InChildren<ChapterCard>()?.Show(next);
    }
}
