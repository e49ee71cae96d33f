namespace VIDA;

/// <summary>Tells the widgets of the home screen who leads the party and which quest comes next.</summary>
public class HomeStatus : Component
{
    public void RestoreStamina() => GameManager.Instance.StartBuyStaminaSequence(false);

    protected override void OnEnable()
    {
        var player = GameManager.Instance.Player;
        long leader = player.Partys.FirstOrDefault()?.GetUnitUniqueID(0) ?? 0;
        DataSource.Bind(GameObject, player.FindUnitDataByUniqueID(leader) ?? player.Units?.FirstOrDefault());
        DataSource.Bind(GameObject, player.FindLastStoryQuest());
        GameManager.Instance.RequestUpdateBadges(GameManager.BadgeTypes.All);
        GameParameter.UpdateAll(GameObject);
    }
}
