using System.Collections;

namespace VIDA;

/// <summary>A tower's floors as a strip that comes to rest with one of them in the middle, which is then the chosen one. Each tower has a look of its own.</summary>
public class TowerScrollListController : Component
{
    public ScrollAutoFit m_ScrollAutoFit;
    public Button PageUpButton, PageDownButton;

    /// <summary>So many floors are turned at once.</summary>
    public int PageFloors = 5;

    /// <summary>Told the row that has come to rest in the middle.</summary>
    [NonSerialized] public Action<int>? OnListItemFocus;

    /// <summary>Told when the player begins to move the strip.</summary>
    [NonSerialized] public Action? OnScrollBegin;

    private int mRows;

    private float Step => m_ScrollAutoFit.ItemScale;
    private int Row => Math.Clamp(m_ScrollAutoFit.GetCurrent(), 0, Math.Max(mRows - 1, 0));

    /// <summary>The look of a floor's row.</summary>
    public static void Dress(Component row, string? plate)
    {
        if (AssetManager.Load<Sprite>("Tower/" + plate) is { } look) row.Get<Image>()!.Sprite = look;
    }

    /// <summary>Takes the rows as they are now, and stands at one of them.</summary>
    public void UpdateList(int rows, int at)
    {
        mRows = rows;
        StartTask(Open(at));
    }

    public void SetScrollTo(int row) => m_ScrollAutoFit.SetScrollTo(Step * Math.Clamp(row, 0, Math.Max(mRows - 1, 0)));

    public void PageUp() => SetScrollTo(Row - PageFloors);

    public void PageDown() => SetScrollTo(Row + PageFloors);

    protected override void Start()
    {
        m_ScrollAutoFit.OnScrollStop.Add(() => OnListItemFocus?.Invoke(Row));
        m_ScrollAutoFit.OnScrollBegin.Add(() => OnScrollBegin?.Invoke());
    }

    protected override void Update()
    {
        PageUpButton.Interactable = Row > 0;
        PageDownButton.Interactable = Row < mRows - 1;
    }

    private IEnumerator Open(int at)
    {
        yield return null; // the strip has its size by then
        var (content, layout) = (m_ScrollAutoFit.Content!, m_ScrollAutoFit.Content!.Get<ColumnLayout>()!);
        int margin = (int)(m_ScrollAutoFit.ViewArea!.Rect.Height - Step + layout.Spacing) / 2; // the first and the last come to the middle, too
        layout.Padding = new(layout.Padding.Left, layout.Padding.Right, margin, margin);
        UiLayout.RebuildNow(content);
        content.AnchoredPosition = content.AnchoredPosition with { Y = Step * at };
    }
}
