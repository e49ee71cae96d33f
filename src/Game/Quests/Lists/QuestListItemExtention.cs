namespace VIDA;

/// <summary>Takes an item out of the layout while nothing in it shows.</summary>
public class QuestListItemExtention : Component, IGameParameter
{
    private const float LeastHeight = 160;

    public LayoutElement? m_LayoutElement;

    private Vector2 m_InitialLayoutElementMinSize;
    private Vector2 m_InitialLayoutElementPreferredSize;

    /// <summary>The item is looked at once more, in the next frame.</summary>
    public void UpdateValue() => Enabled = true;

    protected override void Start()
    {
        if (!m_LayoutElement) return;
        m_InitialLayoutElementMinSize = new(m_LayoutElement!.MinWidth, m_LayoutElement.MinHeight);
        m_InitialLayoutElementPreferredSize = new(m_LayoutElement.PreferredWidth, m_LayoutElement.PreferredHeight);
    }

    protected override void Update()
    {
        Enabled = false;
        if (m_LayoutElement.OrNull() is not { } element) return;
        bool isShown = Enumerable.Range(0, Transform.ChildCount).Any(i => Transform.Child(i).GameObject.Active);
        element.MinHeight = LeastHeight;
        if (isShown)
        {
            var size = ((RectTransform)Transform).Rect.Size;
            if (m_InitialLayoutElementMinSize.X != 0) element.MinWidth = size.X;
            else element.PreferredWidth = size.X;
            if (m_InitialLayoutElementMinSize.Y != 0) element.MinHeight = size.Y;
            else element.PreferredHeight = size.Y;
        }
        else
        {
            (element.MinWidth, element.MinHeight) = (m_InitialLayoutElementMinSize.X, m_InitialLayoutElementMinSize.Y);
            (element.PreferredWidth, element.PreferredHeight) = (m_InitialLayoutElementPreferredSize.X, m_InitialLayoutElementPreferredSize.Y);
        }
        GameObject.SetActive(isShown);
    }
}
