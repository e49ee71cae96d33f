namespace VIDA;

/// <summary>What the chosen floor asks for before the next one opens, and which of its tasks go on from try to try.</summary>
[Pin(INPUT_REFRESH_MISSION, "Refresh", PinTypes.Input, 0)]
public class TowerMissionClearCondition : Screen
{
    public const int INPUT_REFRESH_MISSION = 0;

    public Label? TowerName, TowerFloorNum, ClearConditionText01, ClearConditionText02;

    /// <summary>Signs for what is done.</summary>
    public GameObject? ClearConditionImage01, ClearConditionImage02;
    public GameObject? m_MissionListTitle, m_MissionListTitleNoItem;
    public TowerMissionLine? m_MissionItemTemplate;

    public override void Activated(int pinID) => Refresh();

    private void Refresh()
    {
        if (Hub.FindTowerFloor(GlobalVars.SelectedQuestID) is not { } floor || floor.GetQuestParam() is not { } quest || !quest.HasMission()) return;
        int all = quest.bonusObjective!.Length, done = quest.GetClearMissionNum();
        GameUtility.SetText(TowerName, Hub.FindTower(floor.tower_id)?.name ?? "");
        GameUtility.SetText(TowerFloorNum, floor.title);
        Show(done == all, "sys.TOWER_CLEAR_CINDITION_01", ClearConditionText01, ClearConditionImage01, done, all);
        Show(quest.state == QuestStates.Cleared, "sys.TOWER_CLEAR_CINDITION_02", ClearConditionText02, ClearConditionImage02);
        bool any = m_MissionItemTemplate.CreateResetMissionItems(quest);
        GameUtility.SetGameObjectActive(m_MissionListTitle, any);
        GameUtility.SetGameObjectActive(m_MissionListTitleNoItem, !any);
    }

    private static void Show(bool isMet, string text, Label? label, GameObject? sign, params object[] counts)
    {
        GameUtility.SetText(label, LocalizedText.Get(isMet ? text + "_CLEAR" : text, counts));
        GameUtility.SetGameObjectActive(sign, isMet);
    }
}
