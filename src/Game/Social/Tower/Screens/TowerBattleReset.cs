namespace VIDA;

/// <summary>Before a floor's foes are made fresh: what that costs, and how far its tasks have come, which begin again too.</summary>
public class TowerBattleReset : Widget
{
    public Label? Price;
    public TowerMissionLine? m_MissionItemTemplate;
    public GameObject? m_MissionListTitle;

    protected override void Start()
    {
        var quest = Hub.FindTowerFloor(GlobalVars.SelectedQuestID)?.GetQuestParam();
        GameUtility.SetText(Price, TowerManager.Price(Hub.FindTower(GlobalVars.SelectedTowerID)?.floor_reset_coin ?? 0));
        GameUtility.SetGameObjectActive(m_MissionListTitle, m_MissionItemTemplate.ShowLasting(quest));
    }
}
