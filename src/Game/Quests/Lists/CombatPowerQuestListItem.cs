namespace VIDA;

/// <summary>Shows a quest that asks for strength as locked or open.</summary>
public class CombatPowerQuestListItem : Component
{
    public GameObject? QuestCampaignItem;
    public GameObject? QuestState;
    public GameObject? QuestLimitGroup;
    public GameObject? LockObj;

    private GameObject? mGoQuestCampaignItem;
    private QuestParam? mQuestParam;
    private QuestCampaignList? mQuestCampaignList;

    public QuestCampaignList? GetQuestCampaignList => mQuestCampaignList;

    protected override void Start()
    {
        mQuestParam = DataSource.FindDataOfClass<QuestParam>(GameObject, null);
        if (mQuestParam == null) return;
        bool open = !mQuestParam.IsCombatPowerQuest || mQuestParam.UnLockCombatPowerQuest();
        if (open)
        {
            if (QuestCampaignItem.OrNull() is not { } template) return;
            mGoQuestCampaignItem = Objects.Copy(template, Transform);
            mGoQuestCampaignItem.SetActive(true);
            mQuestCampaignList = mGoQuestCampaignItem.Get<QuestCampaignList>();
        }
        GameUtility.SetGameObjectActive(QuestState, open);
        GameUtility.SetGameObjectActive(QuestLimitGroup, open);
        GameUtility.SetGameObjectActive(LockObj, !open);
    }
}
