/*
 * Shifts its own rect after the updates of each frame by the normalized position of a scroll view,
 * along the axes that view scrolls, in a way set by the mode.
 */
namespace VIDA;

/// <summary>Moves a decoration along with a list.</summary>
public class SyncScroll : Component
{
    public ScrollView? m_ScrollRect;
    public ScrollMode m_ScrollMode;

    public enum ScrollMode
    {
        Normal = 0,
        Reverse = 1,
    }

    public ScrollMode scrollMode { get => m_ScrollMode; set => m_ScrollMode = value; }
    public bool isNormal { get => m_ScrollMode == ScrollMode.Normal; set => m_ScrollMode = value ? ScrollMode.Normal : ScrollMode.Reverse; }
    public bool isReverse { get => !isNormal; set => isNormal = !value; }

    /// <summary>
    /// Checked once here, because LateUpdate casts Transform and uses m_ScrollRect without asking
    /// again.
    /// </summary>
    protected override void Awake() => Enabled = m_ScrollRect.Exists() && Transform is RectTransform;

    protected override void LateUpdate()
    {
        var own = (RectTransform)Transform;
        var (view, size, position) = (own.Rect.Size, own.SizeDelta, own.AnchoredPosition);
        var at = m_ScrollRect!.NormalizedPosition;
        if (m_ScrollRect.Horizontal) position.X = isNormal ? (size.X + view.X / 2) * at.X : -(size.X - view.X / 2) * at.X;
        // With the rect and SizeDelta both 400 high, Normal goes from 200 at at.Y 0 to 0 at 1, and
        // Reverse from 0 to -200.
        if (m_ScrollRect.Vertical) position.Y = (isNormal ? view.Y / 2 : 0) - (size.Y - view.Y / 2) * at.Y;
        own.AnchoredPosition = position;
    }
}
