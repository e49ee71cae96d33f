namespace VIDA;

/// <summary>Before a floor's foes are made fresh: what that costs, and how far its tasks have come, which begin again too.</summary>
public class TowerBattleReset : Widget
{
    public Label? Price, HaveItemNum;

    /// <summary>The line with what the player has; hidden while there is nothing to pay.</summary>
    public GameObject? HaveItemObject;
    public TowerMissionLine? m_MissionItemTemplate;
    public GameObject? m_MissionListTitle;

    protected override void Start()
    {
        var quest = Hub.FindTowerFloor(GlobalVars.SelectedQuestID)?.GetQuestParam();
        int price = Hub.FindTower(GlobalVars.SelectedTowerID)?.floor_reset_coin ?? 0;
        GameUtility.SetText(Price, TowerManager.Price(price));
        GameUtility.SetGameObjectActive(HaveItemObject, price > 0);
        GameUtility.SetText(HaveItemNum, Player.Coin);
        GameUtility.SetGameObjectActive(m_MissionListTitle, m_MissionItemTemplate.CreateResetMissionItems(quest));
    }
}
