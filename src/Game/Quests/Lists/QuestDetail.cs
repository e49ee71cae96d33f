namespace VIDA;

/// <summary>All that there is to know about a quest; its missions in a list.</summary>
[Pin(INPUT_REFRESH_UI, "Refresh", PinTypes.Input, 10)]
[Pin(OUTPUT_REFRESH_UI, "Refreshed", PinTypes.Output, 100)]
public class QuestDetail : Screen
{
    public const int INPUT_REFRESH_UI = 10;
    public const int OUTPUT_REFRESH_UI = 100;

    public GameObject? m_ContentRoot;
    public QuestMissionItem? m_RewardItemTemplate;
    public QuestMissionItem? m_RewardUnitTemplate;
    public QuestMissionItem? m_RewardArtifactTemplate;
    public QuestMissionItem? m_RewardCardTemplate;
    public QuestMissionItem? m_RewardNothingTemplate;
    public GameObject? m_NoMissionText;
    public bool m_RefreshOnStart = true;
    public SortOrder m_SortOrder;

    private readonly List<ViewParam> m_ListItems = [];

    public override void Activated(int pinID)
    {
        if (pinID != INPUT_REFRESH_UI) return;
        Refresh();
        Fire(OUTPUT_REFRESH_UI);
    }

    protected override void Start()
    {
        foreach (var template in new[] { m_RewardItemTemplate, m_RewardUnitTemplate, m_RewardArtifactTemplate, m_RewardCardTemplate, m_RewardNothingTemplate })
            GameUtility.SetGameObjectActive(template, false);
        GameUtility.SetGameObjectActive(m_NoMissionText, false);
        if (m_RefreshOnStart) Refresh();
    }

    private void Refresh()
    {
        GameUtility.DestroyGameObjects(m_ListItems.Select(static view => view.ListItem));
        m_ListItems.Clear();
        if (DataSource.FindDataOfClass<QuestParam>(GameObject, null) is not { } quest) return;
        GameUtility.SetGameObjectActive(m_NoMissionText, !quest.HasMission());
        for (int i = 0; i < quest.MissionNum; i++)
        {
            if (TemplateOf(quest.bonusObjective![i]).OrNull() is not { } template) continue;
            var row = Objects.Copy(template.GameObject, m_ContentRoot.OrNull()?.Transform).Get<QuestMissionItem>()!;
            row.SetGameParameterIndex(i);
            row.GameObject.SetActive(true);
            GameParameter.UpdateAll(row.GameObject);
            m_ListItems.Add(new ViewParam { ListItem = row, MissionIndex = i, IsAchieved = quest.IsMissionClear(i) });
        }
        if (m_SortOrder == SortOrder.None) return;
        bool achievedFirst = m_SortOrder == SortOrder.AchievemedToUnachieved;
        ViewParam[] sorted = [.. m_ListItems.OrderBy(view => view.IsAchieved != achievedFirst).ThenBy(static view => view.MissionIndex)];
        for (int i = 0; i < sorted.Length; i++) sorted[i].ListItem!.Transform.SiblingIndex = i;
    }

    private QuestMissionItem? TemplateOf(QuestBonusObjective mission) => mission.itemType switch
    {
        RewardType.Nothing => m_RewardNothingTemplate,
        RewardType.ConceptCard => m_RewardCardTemplate,
        RewardType.Artifact => m_RewardArtifactTemplate,
        _ => GameManager.Instance.MasterParam.GetItemParam(mission.item)?.type switch
        {
            null => null,
            EItemType.Unit => m_RewardUnitTemplate,
            _ => m_RewardItemTemplate,
        },
    };

    public enum SortOrder
    {
        None = 0,
        AchievemedToUnachieved = 1,
        UnachievedToAchievemed = 2,
    }

    private sealed class ViewParam
    {
        public QuestMissionItem? ListItem;
        public int MissionIndex;
        public bool IsAchieved;
    }
}

/// <summary>Tells which unit opens a quest.</summary>
public class QuestHaveUnitOpenPopup : Component
{
    public string MessageLText = "";
    private GameObject? mMsg;

    public void OnClick(GameObject? item)
    {
        if (!item || string.IsNullOrEmpty(MessageLText) || mMsg) return;
        var master = GameManager.Instance.MasterParam;
        if (DataSource.FindDataOfClass<QuestParam>(item!, null) is { OpenUnit: { Length: > 0 } unit } && master.ContainsUnitID(unit))
            mMsg = UIUtility.SystemMessage(LocalizedText.Get(MessageLText, master.GetUnitParam(unit).name), _ => OnConfirm());
    }

    private void OnConfirm() => mMsg = null;
}
