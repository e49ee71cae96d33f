namespace VIDA;

/// <summary>What so many stars of a difficulty bring, and whether the player has them, or has had the reward.</summary>
/// <param name="text">How the keys of its texts begin.</param>
public abstract class MapEventStarRewardWindow(MapEventManager manager, string text) : Widget
{
    public Label? mBodyText, mButtonText;
    public GameObject? mRewardIconTemplate;
    public Button? mReceiveButton;

    protected override void Start()
    {
        if (manager.CurrentEventParam is not { } shown || shown.Mode(manager.StageDifficulty).StarRewards().ElementAtOrDefault(manager.SelectedStarRewardIndex) is not { Gifts: { } gifts } reward)
            return;
        bool isReceived = manager.IsGetStarMissionReward(manager.SelectedStarRewardIndex);
        bool isDue = manager.DueStarRewards.Contains(manager.SelectedStarRewardIndex);
        GameUtility.SetText(mBodyText, LocalizedText.Get(text + (isReceived ? "RECEIVED" : "TEXT"), reward.Need));
        GameUtility.SetText(mButtonText, LocalizedText.Get(text + (isReceived ? "BTN_RECEIVED" : isDue ? "BTN_OK" : "BTN_UNACHIEVED")));
        mReceiveButton!.Interactable = isDue;
        mRewardIconTemplate.Repeat(gifts);
    }
}

public class AdvanceStarRewardWindow() : MapEventStarRewardWindow(AdvanceEventManager.Instance, "sys.ADVANCE_QUEST_STARREWARD_");

public class GenesisStarRewardWindow() : MapEventStarRewardWindow(GenesisChapterManager.Instance, "sys.GENESIS_QUEST_STARREWARD_");
