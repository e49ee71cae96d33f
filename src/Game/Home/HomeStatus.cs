namespace VIDA;

/// <summary>Tells the widgets of the home screen who leads the party and which quest comes next.</summary>
public class HomeStatus : Component, IGameParameter
{
    /// <summary>The title that the player wears.</summary>
    public Label? Award;
    public Label? NextQuest;

    /// <summary>Shown until the player has seen a new part of the story open on the map.</summary>
    public GameObject? NewPart;

    public void RestoreStamina() => GameManager.Instance.StartBuyStaminaSequence(false);

    // The map may have led to another part meanwhile.
    public void UpdateValue()
    {
        var hub = GameManager.Instance;
        bool isNew = hub.CheckReleaseStoryPart();
        GameUtility.SetGameObjectActive(NewPart, isNew);
        if (isNew) GameUtility.SetText(NextQuest, LocalizedText.Get("sys.HOME_NEW_PART"));
        else if (FlowNode_SelectLatestChapter.FindLatestQuest() is not { } quest) return;
        else if (quest.state == QuestStates.Cleared && ShardRound.Waiting is > 0 and var waiting) GameUtility.SetText(NextQuest, LocalizedText.Get("sys.HOME_SHARD_ROUND", waiting));
        else GameUtility.SetText(NextQuest, LocalizedText.Get("sys.HOME_NEXT_QUEST", QuestRow.NumberOf(quest), quest.name));
    }

    protected override void OnEnable()
    {
        var player = GameManager.Instance.Player;
        long leader = player.Partys.FirstOrDefault()?.GetUnitUniqueID(0) ?? 0;
        DataSource.Bind(GameObject, player.FindUnitDataByUniqueID(leader) ?? player.Units?.FirstOrDefault());
        GameUtility.SetText(Award, GameManager.Instance.MasterParam.GetAwardParam(player.SelectedAward, showLogError: false)?.name ?? "");
        GameManager.Instance.RequestUpdateBadges(GameManager.BadgeTypes.All);
        GameParameter.UpdateAll(GameObject);
    }
}
