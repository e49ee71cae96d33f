namespace VIDA;

/// <summary>Tells the widgets of the home screen who leads the party and which quest comes next.</summary>
public class HomeStatus : Component
{
    /// <summary>The title that the player wears.</summary>
    public Label? Award;
    public Label? NextQuest;

    public void RestoreStamina() => GameManager.Instance.StartBuyStaminaSequence(false);

    protected override void OnEnable()
    {
        var player = GameManager.Instance.Player;
        long leader = player.Partys.FirstOrDefault()?.GetUnitUniqueID(0) ?? 0;
        DataSource.Bind(GameObject, player.FindUnitDataByUniqueID(leader) ?? player.Units?.FirstOrDefault());
        GameUtility.SetText(Award, GameManager.Instance.MasterParam.GetAwardParam(player.SelectedAward, showLogError: false)?.name ?? "");
        if (player.FindLastStoryQuest() is { } quest) GameUtility.SetText(NextQuest, LocalizedText.Get("sys.HOME_NEXT_QUEST", QuestRow.NumberOf(quest), quest.name));
        GameManager.Instance.RequestUpdateBadges(GameManager.BadgeTypes.All);
        GameParameter.UpdateAll(GameObject);
    }
}
