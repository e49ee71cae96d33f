namespace VIDA;

// Where the shown data comes from: bound above the widget, chosen by the player, or in the battle.
public partial class GameParameter
{
    private T? Bound<T>() where T : class => DataSource.FindDataOfClass<T>(GameObject, null);

    private static BattleCore? Battle => SceneBattle.Instance.OrNull()?.Battle;

    private QuestParam? GetQuestParam() => (QuestInstanceTypes)InstanceType switch
    {
        QuestInstanceTypes.Playing => Battle?.GetQuest(),
        QuestInstanceTypes.Selected => GameManager.Instance.FindQuest(GlobalVars.SelectedQuestID),
        _ => Bound<QuestParam>(),
    };

    private QuestParam? GetQuestParamAuto() => Battle is { } battle ? battle.GetQuest() : Bound<QuestParam>();
}
