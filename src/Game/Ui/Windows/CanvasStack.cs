namespace VIDA;

/// <summary>
/// Orders the canvases of open windows. Those with a priority lie lowest, then the others as they came, then system windows.
/// A modal canvas takes the pointer away from all below it.
/// </summary>
[Needs(typeof(Canvas))]
public class CanvasStack : Component
{
    private const int SystemOrder = 20000;

    private static readonly List<CanvasStack> mStack = new(8);

    public bool Modal = true;
    public bool SystemModal;
    [Stored] private int mPriority = -1;
    private Canvas? mCanvas;

    public static Canvas? Base => mStack.Count == 0 ? null : mStack[0].mCanvas.OrNull();

    public static Canvas? Top => mStack.Count == 0 ? null : mStack[^1].mCanvas.OrNull();

    /// <summary>The highest one that isn't hidden for a while.</summary>
    public static Canvas? TopShown => mStack.FindLast(static entry => entry.mCanvas.OrNull() is { Enabled: true })?.mCanvas;

    /// <summary>Negative for none.</summary>
    public int Priority
    {
        get => mPriority;
        set
        {
            if (value < 0 && mPriority >= 0 && mStack.Remove(this)) mStack.Add(this);
            mPriority = value;
            SortCanvases();
        }
    }

    public static void SortCanvases()
    {
        var ordered = mStack.FindAll(s => !s.SystemModal && s.mPriority >= 0);
        var system = mStack.FindAll(s => s.SystemModal);
        MySort.Sort(ordered, ByPriority);
        MySort.Sort(system, ByPriority);
        CanvasStack[] sorted = [.. ordered, .. mStack.Where(s => !s.SystemModal && s.mPriority < 0), .. system];
        mStack.Clear();
        mStack.AddRange(sorted);

        bool covered = false;
        for (int i = mStack.Count - 1; i >= 0; i--)
        {
            var entry = mStack[i];
            if (entry.mCanvas.OrNull() is not { } canvas) continue;
            if (entry.SystemModal) canvas.OverrideSorting = true;
            canvas.SortingOrder = entry.SystemModal ? i + SystemOrder : i;
            if (!canvas.Enabled) continue;
            foreach (var raycaster in entry.AllInChildren<Raycaster>(inactive: true)) raycaster.Enabled = !covered;
            covered |= entry.Modal;
        }

        static int ByPriority(CanvasStack a, CanvasStack b) => a.mPriority.CompareTo(b.mPriority);
    }

    /// <summary>Shows or hides a window's canvas. The pointer goes to whichever is on top then.</summary>
    public static void Switch(Canvas canvas, bool on)
    {
        canvas.Enabled = on;
        SortCanvases();
    }

    /// <summary>Lifts it over all that came before with the same priority.</summary>
    public void BecomeSystem(int priority)
    {
        SystemModal = true;
        if (mStack.Remove(this)) mStack.Add(this);
        Priority = priority;
    }

    /// <summary>What a system window opens has to lie over it.</summary>
    public void LieOver(Component opener)
    {
        if (opener.InParents<CanvasStack>() is { SystemModal: true } below) BecomeSystem(below.Priority);
    }

    /// <summary>For a window on its way out. The pointer goes to the next one below, and not past it to the room under all of them.</summary>
    public void LetGo()
    {
        Modal = false;
        SortCanvases();
    }

    /// <summary>Hides the canvases whose priority is not above the given one.</summary>
    public static void HideCanvases(int maxPriority)
    {
        foreach (var entry in mStack)
            if (entry.mPriority >= 0 && entry.mPriority <= maxPriority) entry.Show(false);
        SortCanvases();
    }

    public static void ShowAllCanvases()
    {
        foreach (var entry in mStack) entry.Show(true);
        SortCanvases();
    }

    protected override void Awake()
    {
        mCanvas = this.Get<Canvas>();
        mStack.Add(this);
        SortCanvases();
    }

    protected override void OnDestroy()
    {
        mStack.Remove(this);
        SortCanvases();
    }

    private void Show(bool on)
    {
        if (mCanvas.OrNull() is { } canvas) canvas.Enabled = on;
    }
}
