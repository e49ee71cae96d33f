namespace VIDA;

/// <summary>The goals of the quest's stars, and how each of them stands by now.</summary>
[Pin(PIN_REFRESH, "Refresh", PinTypes.Input)]
public class BattleGoals : Component, IFlowInterface
{
    public const int PIN_REFRESH = 0;

    public BattleGoal? Template;

    /// <summary>The way to what the stars bring, and what stands here where there are none.</summary>
    public GameObject? Rewards, NoStars;

    private readonly List<BattleGoal> mRows = [];

    public void Activated(int pinID)
    {
        if (pinID != PIN_REFRESH || !Template || SceneBattle.Instance.OrNull() is not { Battle: { } battle, CurrentQuest: { } quest }) return;
        Template!.GameObject.SetActive(false);
        var goals = quest.bonusObjective ?? [];
        while (mRows.Count < goals.Length) mRows.Add(Objects.Copy(Template, Template.Transform.Parent!));
        GameUtility.SetGameObjectActive(Rewards, goals.Length > 0);
        GameUtility.SetGameObjectActive(NoStars, goals.Length == 0);
        foreach (var (row, goal) in mRows.Zip(goals))
        {
            int soFar = 0;
            row.Show(goal, battle.IsBonusObjectiveComplete(goal, ref soFar), soFar);
        }
    }
}

public class BattleGoal : Component
{
    /// <summary>Its second picture means that the battle would win the star as it stands.</summary>
    public ImageArray? Star;
    public Label? Text;
    public Label? SoFar;

    public void Show(QuestBonusObjective goal, bool isMet, int soFar)
    {
        if (Star) Star!.ImageIndex = isMet ? 1 : 0;
        GameUtility.SetText(Text, GameUtility.ComposeQuestBonusObjectiveText(goal));
        LocalizedText.Get(GameUtility.GetQuestMissionProgressTextID(goal, isMet), out bool isCounted);
        GameUtility.SetText(SoFar, isCounted ? GameUtility.ComposeQuestMissionProgressText(goal, soFar, isMet) : "");
        GameUtility.SetGameObjectActive(SoFar, isCounted); // without it, the words stand beside the middle of the star
        GameObject.SetActive(true);
    }
}
