/*
 * Builds one row per mission by copying a template that suits its reward. On Awake the base class
 * hides the templates, finds the quest and hands it to the subclass's RefreshQuestMissionReward;
 * AddRows then does the copying. MissionDetail sizes its window before it adds the rows.
 */
namespace VIDA;

/// <summary>The missions of the quest that is bound, or else fought, with what each brings.</summary>
public abstract class QuestMissionList : Component
{
    public QuestMissionItem? ItemTemplate, UnitTemplate, ArtifactTemplate, ConceptCardTemplate, NothingRewardTemplate;
    public GameObject? ContentsParent;

    public abstract void RefreshQuestMissionReward(QuestParam quest);

    protected override void Awake()
    {
        foreach (var template in new[] { ItemTemplate, UnitTemplate, ArtifactTemplate, ConceptCardTemplate, NothingRewardTemplate })
            GameUtility.SetGameObjectActive(template, false);
        // The bound quest wins over the battle's; with neither, no rows are built.
        if ((DataSource.FindDataOfClass<QuestParam>(GameObject, null) ?? SceneBattle.Instance.OrNull()?.Battle?.GetQuest()) is { } quest)
            RefreshQuestMissionReward(quest);
    }

    protected List<QuestMissionItem> AddRows(QuestParam quest)
    {
        List<QuestMissionItem> rows = [];
        foreach (var (i, mission) in (quest.bonusObjective ?? []).Index())
        {
            // A mission without a template gets no row, but i still advances, so the other rows
            // keep their mission's place in bonusObjective.
            if (TemplateFor(mission) is not { } template) continue;
            var row = Objects.Copy(template);
            if (mission.itemType == RewardType.ConceptCard) DataSource.Bind(row.GameObject, ConceptCardData.CreateConceptCardDataForDisplay(mission.item));
            row.SetGameParameterIndex(i);
            row.Transform.SetParent(ContentsParent!.Transform, false);
            row.GameObject.SetActive(true);
            // Comes last, once the index and any card are set, as the widgets draw from them.
            GameParameter.UpdateAll(row.GameObject);
            rows.Add(row);
        }
        return rows;
    }

    /// <summary>
    /// Any other reward type is looked up as an item; an unknown item id gives null and so no row.
    /// </summary>
    private QuestMissionItem? TemplateFor(QuestBonusObjective mission) => mission.itemType switch
    {
        RewardType.Nothing => NothingRewardTemplate.OrNull(),
        RewardType.ConceptCard => ConceptCardTemplate.OrNull(),
        RewardType.Artifact => ArtifactTemplate.OrNull(),
        _ => GameManager.Instance.MasterParam.GetItemParam(mission.item) switch
        {
            null => null,
            { type: EItemType.Unit } => UnitTemplate.OrNull(),
            _ => ItemTemplate.OrNull(),
        },
    };
}

/// <summary>The list in a window, which is taller and scrolls where a quest has many missions.</summary>
public class MissionDetail : QuestMissionList
{
    private const int FitAtOnce = 3, MoreHeight = 120;

    public GameObject? Window, Scrollbar;
    public ScrollView? ScrollRect;

    /// <summary>
    /// Suits one call per window: each call appends rows, and with more than three missions adds
    /// another 120 to the height. Three missions leave the size alone; four enlarge it.
    /// </summary>
    public override void RefreshQuestMissionReward(QuestParam quest)
    {
        if (quest.bonusObjective is not { } missions) return;
        // Binds a quest that came from the battle too, before the rows refresh their widgets.
        DataSource.Bind(GameObject, quest);
        bool scrolls = missions.Length > FitAtOnce;
        GameUtility.SetGameObjectActive(Scrollbar, scrolls);
        if (ScrollRect.OrNull() is { } list) (list.Horizontal, list.Vertical) = (false, scrolls);
        if (scrolls && Window.OrNull()?.Transform is RectTransform window) window.SizeDelta += new Vector2(0, MoreHeight);
        AddRows(quest);
    }
}
