/*
 * Builds one row for each mission of a quest and scrolls to a row on request. Awake hides the
 * templates, finds the quest in the bound data or else in the current battle, and fills the list.
 * The stars gathered meanwhile are handed out by GetObjectiveStars, and MoveTo uses the row height
 * measured then.
 */
using System.Collections;

namespace VIDA;

/// <summary>The missions of a quest on the result screen, with what each brings.</summary>
public class BattleResultMissionDetail : Component
{
    /// <summary>
    /// Seconds that a scroll takes, which MoveTo also returns so that its caller can wait.
    /// </summary>
    private const float WaitTime = 0.2f;

    public QuestMissionItem? ItemTemplate;
    public QuestMissionItem? UnitTemplate;
    public QuestMissionItem? ArtifactTemplate;
    public QuestMissionItem? ConceptCardTemplate;
    public QuestMissionItem? NothingRewardTemplate;
    public GameObject? ContentsParent;
    public ScrollView? ScrollRect;
    public ColumnLayout? VerticalLayout;

    /// <summary>
    /// Follows the rows made, not the mission numbers: a mission without a template, or a row
    /// without a star, has no entry.
    /// </summary>
    private readonly List<GameObject> allStarObjects = [];
    private GameTask? mScroll;
    /// <summary>
    /// Height of the last row made; the scroll reckons with it for all rows.
    /// </summary>
    private float m_ItemHeight;

    public List<GameObject> GetObjectiveStars() => allStarObjects;

    public void RefreshQuestMissionReward(QuestParam quest)
    {
        foreach (var (i, mission) in (quest.bonusObjective ?? []).Index())
        {
            // Skips a mission whose template isn't set or whose item is unknown.
            if (TemplateFor(mission) is not { } template) continue;
            var row = Objects.Copy(template);
            if (mission.itemType == RewardType.ConceptCard) DataSource.Bind(row.GameObject, ConceptCardData.CreateConceptCardDataForDisplay(mission.item));
            // The index is the mission's place in the quest, so it stays right even if earlier
            // ones were skipped.
            row.SetGameParameterIndex(i);
            row.Transform.SetParent(ContentsParent!.Transform, false);
            row.GameObject.SetActive(true);
            m_ItemHeight = ((RectTransform)row.Transform).Rect.Height;
            if (row.Star) allStarObjects.Add(row.Star!.GameObject);
            GameParameter.UpdateAll(row.GameObject);
        }
        // One is the top, so the list opens at the first mission.
        if (ScrollRect) ScrollRect!.NormalizedPosition = Vector2.One;
    }

    /// <summary>Scrolls to a mission and tells how long that takes.</summary>
    public float MoveTo(int index)
    {
        if (!ScrollRect) return 0;
        // Two scrolls at once would both write the position each frame.
        mScroll?.Stop();
        mScroll = StartTask(Scroll(index));
        return WaitTime;
    }

    protected override void Awake()
    {
        foreach (var template in new[] { ItemTemplate, UnitTemplate, ArtifactTemplate, ConceptCardTemplate, NothingRewardTemplate })
            template.OrNull()?.GameObject.SetActive(false);
        if ((DataSource.FindDataOfClass<QuestParam>(GameObject, null) ?? SceneBattle.Instance.OrNull()?.Battle?.GetQuest()) is { } quest)
            RefreshQuestMissionReward(quest);
    }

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

    private IEnumerator Scroll(int index)
    {
        float around = VerticalLayout.OrNull() is { } layout ? layout.Spacing + layout.Padding.Top + layout.Padding.Bottom : 0;
        float from = ScrollRect!.VerticalPosition;
        // Position 1 is the top and 0 the bottom. With 10 around, rows of 90 and content of 500,
        // index 2 gives 1 - 200 / 500 = 0.6, and index 6 is held at 0.
        float to = Math.Max(0, 1 - (around + m_ItemHeight) * index / ScrollRect.Content!.Rect.Height);
        for (float time = 0; time < WaitTime; time += Clock.Delta)
        {
            ScrollRect.VerticalPosition = from + (to - from) * time / WaitTime;
            yield return null;
        }
        // The loop ends short of the goal, so the exact position is set here.
        ScrollRect.VerticalPosition = to;
    }
}
