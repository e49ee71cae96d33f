/*
 * Lists a quest's missions on the result screen and scrolls between them.
 * RefreshQuestMissionReward builds the rows and keeps their stars and a row's height; MoveTo needs
 * that height, so it comes after the refresh.
 */
using System.Collections;

namespace VIDA;

/// <summary>The missions of a quest on the result screen, with what each brings.</summary>
public class BattleResultMissionDetail : QuestMissionList
{
    private const float WaitTime = 0.2f;

    public ScrollView? ScrollRect;
    public ColumnLayout? VerticalLayout;

    private readonly List<GameObject> allStarObjects = [];
    private GameTask? mScroll;
    private float m_ItemHeight;

    public List<GameObject> GetObjectiveStars() => allStarObjects;

    public override void RefreshQuestMissionReward(QuestParam quest)
    {
        foreach (var row in AddRows(quest))
        {
            m_ItemHeight = ((RectTransform)row.Transform).Rect.Height;
            if (row.Star) allStarObjects.Add(row.Star!.GameObject);
        }
        if (ScrollRect) ScrollRect!.NormalizedPosition = Vector2.One;
    }

    /// <summary>Scrolls to a mission and tells how long that takes.</summary>
    public float MoveTo(int index)
    {
        if (!ScrollRect) return 0;
        // Two running scrolls would both write the position in the same frames, so the earlier one
        // ends first.
        mScroll?.Stop();
        mScroll = StartTask(Scroll(index));
        return WaitTime;
    }

    private IEnumerator Scroll(int index)
    {
        float around = VerticalLayout.OrNull() is { } layout ? layout.Spacing + layout.Padding.Top + layout.Padding.Bottom : 0;
        float from = ScrollRect!.VerticalPosition;
        // Position 1 is the top and 0 the bottom. With a content of 1000, rows of 80 and 20 around
        // them, index 3 gives 1 - 300 / 1000 = 0.7.
        float to = Math.Max(0, 1 - (around + m_ItemHeight) * index / ScrollRect.Content!.Rect.Height);
        for (float time = 0; time < WaitTime; time += Clock.Delta)
        {
            ScrollRect.VerticalPosition = from + (to - from) * time / WaitTime;
            yield return null;
        }
        ScrollRect.VerticalPosition = to;
    }
}
