namespace VIDA;

/// <summary>What all pull-downs do: open, let a finger slide over the choices, close, and tell what was chosen.</summary>
public abstract class PulldownControl : Selectable, IDrag, IBeginDrag, IEndDrag
{
    private const float ShortestSlide = 5;

    public Label? SelectionText;
    public string OpenSE = "", CloseSE = "", SelectSE = "";
    [NonSerialized] public SelectItemEvent? OnSelectionChangeDelegate;

    protected readonly List<PulldownItem> Items = [];
    protected int mSelectionIndex = -1, mPrevSelectionIndex = -1;
    protected bool mOpened;

    private static PulldownControl? mLastOpened;

    /// <summary>Where the menu hangs if there is room below.</summary>
    private Vector2? mMenuPlace;

    // Once a finger has slid to a choice, the nearest one counts.
    private bool mTrackTouchPosititon;

    public delegate void SelectItemEvent(int value);

    public int ItemCount => Items.Count;

    /// <summary>The place of the choice, from 0. Setting it tells nobody.</summary>
    public int Selection
    {
        get => mSelectionIndex;
        set
        {
            if (value < 0 || value == mSelectionIndex || value >= Items.Count) return;
            mSelectionIndex = value;
            ShowSelection();
            if (Items[value].Text.OrNull() is { } text && SelectionText) SelectionText!.Text = text.Text;
            OnSelected();
        }
    }

    public PulldownItem? GetItemAt(int index) => index >= 0 && index < Items.Count ? Items[index] : null;
    public PulldownItem? GetCurrentSelection() => GetItemAt(Selection);

    public abstract void OpenPulldown();
    public abstract void ClosePulldown(bool se = true);

    /// <summary>The way back first leads out of an open menu. False when none is open.</summary>
    internal static bool CloseLast()
    {
        if (mLastOpened.OrNull() is not { mOpened: true, GameObject.ActiveInHierarchy: true } last) return false;
        last.ClosePulldown();
        return true;
    }

    /// <summary>Tells of the choice, once.</summary>
    public void TriggerItemChange()
    {
        Play(SelectSE);
        if (mSelectionIndex == mPrevSelectionIndex || GetCurrentSelection() is not { } item) return;
        mPrevSelectionIndex = mSelectionIndex;
        OnChosen(item.Value);
    }

    public override void OnPointerDown(PointerInfo p)
    {
        base.OnPointerDown(p);
        if (!IsInteractable()) return;
        if (mOpened) ClosePulldown();
        else OpenPulldown();
    }

    public virtual void OnBeginDrag(PointerInfo p)
    {
    }

    public virtual void OnDrag(PointerInfo p)
    {
        if (mOpened) SelectNearestItem(p);
    }

    public virtual void OnEndDrag(PointerInfo p)
    {
        if (!mOpened || Vector2.Distance(p.Position, p.PressPosition) <= ShortestSlide) return;
        Choose(p);
    }

    /// <summary>Chooses what lies under the pointer; false when there is nothing.</summary>
    public bool SelectNearestItem(PointerInfo p)
    {
        int found = -1;
        float nearest = float.PositiveInfinity;
        for (int i = 0; i < Items.Count; i++)
        {
            var place = (RectTransform)Items[i].Transform;
            if (Items[i].IsLocked || !place.ToLocal(p.Position, out var local)) continue;
            if (!mTrackTouchPosititon)
            {
                if (place.Rect.Contains(local)) found = i;
            }
            else if (local.Length() < nearest)
            {
                (found, nearest) = (i, local.Length());
            }
        }
        if (found < 0) return false;
        if (found != Selection) (mTrackTouchPosititon, Selection) = (true, found);
        return true;
    }

    protected void Choose(PointerInfo p)
    {
        bool any = SelectNearestItem(p);
        ClosePulldown(se: !any);
        if (any) TriggerItemChange();
    }

    protected virtual void OnChosen(int value) => OnSelectionChangeDelegate?.Invoke(value);

    protected virtual void OnSelected()
    {
    }

    protected abstract void ShowSelection();

    protected void SetOpened(bool opened, Component? menu = null)
    {
        (mOpened, mTrackTouchPosititon) = (opened, false);
        if (!opened) return;
        mLastOpened = this;
        if (menu.OrNull()?.Get<Canvas>() is { } canvas)
        {
            // Some windows lie over all others; their menus lie over them.
            canvas.SortingOrder = Math.Max(canvas.SortingOrder, canvas.Root.SortingOrder + 1);
            KeepOnScreen((RectTransform)canvas.Transform, (RectTransform)canvas.Root.Transform);
        }
        Play(OpenSE);
    }

    protected static void Play(string sound)
    {
        if (sound.Length > 0) MySound.Instance.PlaySEOneShot(sound);
    }

    /// <summary>At the lower edge of the screen the menu opens upwards.</summary>
    private void KeepOnScreen(RectTransform menu, RectTransform screen)
    {
        var below = mMenuPlace ??= menu.AnchoredPosition;
        menu.AnchoredPosition = below;
        UiLayout.RebuildNow(menu);
        if (screen.ToLocal(menu.ToWorld(new Vector3(menu.Rect.Min, 0))).Y >= screen.Rect.YMin) return;
        menu.AnchoredPosition = below with { Y = menu.Rect.Height - below.Y - ((RectTransform)Transform).Rect.Height };
    }

    protected void DestroyItems()
    {
        GameUtility.DestroyGameObjects(Items);
        Items.Clear();
        mSelectionIndex = -1;
    }
}
