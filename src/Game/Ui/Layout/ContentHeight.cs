namespace VIDA;

/// <summary>
/// Makes a window's frame as tall as what it holds, up to a height from which on the lists in it scroll. A frame that holds
/// something which fills any room, such as a picture of a figure, keeps its own height. Once the window is open it only grows,
/// so that it doesn't jump when a list gets shorter. The frame of a window that asks the server for what it holds comes with the answer.
/// </summary>
public class ContentHeight : UiBehaviour, ILayoutPlace
{
    private const float LeastList = 90, Opening = 0.5f, LongestWait = 2;

    public RectTransform Body;
    public float Least = 170, Most = 640;

    private float own, reached, openedAt, askedAt;
    private CanvasGroup picture;
    private bool isComing;

    /// <summary>What the window holds is still on its way, although the server isn't asked for it.</summary>
    public bool IsLoading { private get; set; }

    private bool IsOpening => Clock.Real - openedAt < Opening;

    public void PlaceX()
    {
    }

    public void PlaceY()
    {
        var frame = (RectTransform)Transform;
        if (own == 0) own = frame.SizeDelta.Y;
        // The body is stretched, so its size is what the frame keeps free around it.
        float height = !HasPlacedParts() && Wish(Body) is { } wish ? Math.Clamp(wish - Body.SizeDelta.Y, Least, Math.Max(own, Most)) : own;
        reached = IsOpening ? height : Math.Max(reached, height);
        frame.SizeDelta = frame.SizeDelta with { Y = reached };
    }

    protected override void Awake() => picture = this.RequireComponent<CanvasGroup>();

    protected override void OnEnable()
    {
        (openedAt, isComing) = (askedAt = Clock.Real, true);
        UiLayout.MarkDirty((RectTransform)Transform);
    }

    // Late, or the window would be drawn once before it sees that something is asked.
    protected override void LateUpdate()
    {
        if (!isComing) return; // a window asks for what it holds at once, and whoever has seen it doesn't lose it again
        // What is asked quietly locks no button, and keeps no window back. Nor does what went wrong, of which a window may tell.
        isComing = Clock.Real - askedAt < LongestWait && (IsLoading || !Network.IsError && CriticalSection.GetActive().HasFlag(CriticalSections.Network));
        (picture.Alpha, picture.BlocksRaycasts) = (isComing ? 0 : 1, !isComing);
        openedAt = Clock.Real; // on a slow line, too, it opens only now
    }

    /// <summary>Whether anything but title and cross was put at a place of its own, for which somebody has reckoned with the frame's height.</summary>
    private bool HasPlacedParts() => Inside((RectTransform)Transform).Any(part => part != Body && !part.Get<TitlePlate>() && !part.Get<BackHandler>())
        || Inside(Body).Any(part => UiLayout.Ignored(part) && (IsOpening || part.Get<Label>() is null)); // a note that the list is empty by now fits into it

    private static IEnumerable<RectTransform> Inside(RectTransform of) =>
        Enumerable.Range(0, of.ChildCount).Select(of.Child).OfType<RectTransform>().Where(static part => part.GameObject.Active);

    /// <summary>The height that a part asks for; none if it would fill any.</summary>
    private static float? Wish(RectTransform part)
    {
        if (part.Get<LayoutElement>() is { PreferredHeight: >= 0 } fixedly) return fixedly.PreferredHeight;
        if (part.Get<ScrollView>() is { } list)
            return list.Content.OrNull()?.Get<ListHeight>() is { } rows ? Math.Max(((RectTransform)rows.Transform).Rect.Height, LeastList) : null;
        var (_, preferred, flexible) = UiLayout.SizesOf(part, 1);
        var inner = Inside(part).Where(static child => !UiLayout.Ignored(child)).ToList();
        if (part.Get<LineLayout>() is not null && part.Get<Graphic>() is null && !Inside(part).Any()) return preferred; // all that it holds is hidden
        if (part.Get<Label>() is not null || part.Get<GridLayout>() is not null) return preferred; // they have a height, however much room they take
        if (part.Get<LineLayout>() is not { } line || inner.Count == 0)
            return flexible > 0 && (part.ChildCount > 0 || part.Get<Graphic>() is not null) ? null : preferred;
        float sum = 0, tallest = 0;
        foreach (var child in inner)
        {
            if (Wish(child) is not { } wish) return null;
            sum += wish;
            tallest = Math.Max(tallest, wish);
        }
        return line.Padding.Along(1) + (line is ColumnLayout ? sum + line.Spacing * (inner.Count - 1) : tallest);
    }
}

/// <summary>Tells the window around a list when its rows take another height.</summary>
public class ListHeight : UiBehaviour
{
    protected override void OnRectChanged()
    {
        if (this.InParents<ContentHeight>() is { } window) UiLayout.MarkDirty((RectTransform)window.Transform);
    }
}

/// <summary>Shows a window's title plate only while there is a title on it.</summary>
public class TitlePlate : Component
{
    public Label Title;

    protected override void Update()
    {
        var plate = this.Get<Image>()!;
        if (plate.Enabled == string.IsNullOrEmpty(Title.Text)) plate.Enabled = !plate.Enabled;
    }
}
