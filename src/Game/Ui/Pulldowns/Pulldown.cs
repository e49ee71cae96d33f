/*
 * Fills a menu with copies of one template and opens and closes it. AddItem prepares the template
 * once and copies it; a press on the caption opens the menu, and a press in the menu goes to
 * Choose, which selects, closes and tells. Selection is the place in Items, while the events carry
 * the item's Value: a first item added with value 10 has Selection 0 and reports 10. Awake settles
 * the template before Start hides it.
 */
namespace VIDA;

/// <summary>A caption that opens a menu below it.</summary>
public class Pulldown : PulldownControl
{
    [NonSerialized] public Func<GameObject, PulldownItem>? OnSetupPulldownItem;
    [NonSerialized] public Action? OnUpdateSelection;
    [NonSerialized] public SelectItemEvent? OnSelectionChange;
    public RectTransform? PulldownMenu;
    public GameObject? PulldownItemTemplate;
    public Label? PulldownText;
    public Graphic? PulldownGraphic;

    private bool mAutoClose, mPollMouseUp, mPulldownItemInitialized;

    public virtual PulldownItem? AddItem(string label, int value)
    {
        if (PulldownItemTemplate.OrNull() is not { } template) return null;
        if (!mPulldownItemInitialized)
        {
            mPulldownItemInitialized = true;
            // Done before the first copy, so that the copies carry the component. A setup that
            // returns null falls back to the virtual method.
            var prepared = OnSetupPulldownItem?.Invoke(template) ?? SetupPulldownItem(template);
            (prepared.Text, prepared.Graphic) = (PulldownText, PulldownGraphic);
        }
        var item = Objects.Copy(template).Get<PulldownItem>()!;
        if (item.Text) item.Text!.Text = label;
        item.Value = value;
        Items.Add(item);
        item.Transform.SetParent(PulldownMenu, keepWorld: false);
        // Start hides the template, and a copy of it would be hidden too.
        item.GameObject.SetActive(true);
        return item;
    }

    public void ClearItems()
    {
        // Also sets the selection back to -1; nobody is told.
        DestroyItems();
        if (SelectionText) SelectionText!.Text = "";
    }

    public override void OpenPulldown()
    {
        // With fewer than two items there is nothing to choose between.
        if (mOpened || ItemCount < 2) return;
        // Shown first, because SetOpened has the menu laid out and measures it.
        GameUtility.SetGameObjectActive(PulldownMenu, true);
        mAutoClose = mPollMouseUp = false;
        SetOpened(true, PulldownMenu);
    }

    public override void ClosePulldown(bool se = true)
    {
        if (!mOpened) return;
        GameUtility.SetGameObjectActive(PulldownMenu, false);
        mAutoClose = false;
        SetOpened(false);
        // Choose passes false when something was hit, so that SelectSE is not joined by this
        // sound.
        if (se) Play(CloseSE);
    }

    public void CloseSelf() => ClosePulldown();

    public override void OnPointerUp(PointerInfo p)
    {
        base.OnPointerUp(p);
        mAutoClose = true;
    }

    protected virtual PulldownItem SetupPulldownItem(GameObject template) => template.RequireComponent<PulldownItem>();

    /// <summary>The choice changed, by whomever.</summary>
    protected virtual void UpdateSelection()
    {
    }

    protected override void Awake()
    {
        base.Awake();
        PulldownItemTemplate = PulldownItemTemplate.OrNull() ?? PulldownText.OrNull()?.GameObject;
    }

    protected override void Start()
    {
        base.Start();
        GameUtility.SetGameObjectActive(PulldownItemTemplate, false);
        if (PulldownMenu.OrNull() is not { } menu) return;
        menu.GameObject.SetActive(false);
        var entry = new ReceiverEntry { Kind = UiEventKind.PointerDown };
        // The choice is made on the press, not on the release; a press that hits no item just
        // closes the menu.
        entry.Called.Add(e => Choose((PointerInfo)e));
        menu.GameObject.RequireComponent<EventReceiver>().Entries = [entry];
    }

    protected override void Update()
    {
        base.Update();
        // The press that opened it ends first; a later one beside the menu closes it.
        if (!mAutoClose || !DeviceInput.Up(0)) return;
        if (mPollMouseUp) ClosePulldown();
        mPollMouseUp = true;
    }

    protected override void OnDestroy()
    {
        ClearItems();
        base.OnDestroy();
    }

    protected override void OnChosen(int value)
    {
        // This event comes before the one of the base class, and both get the value.
        OnSelectionChange?.Invoke(value);
        base.OnChosen(value);
    }

    protected override void OnSelected()
    {
        // A delegate that is set replaces UpdateSelection, so the work of an override is then
        // skipped.
        if (OnUpdateSelection is { } update) update();
        else UpdateSelection();
    }

    protected override void ShowSelection()
    {
        for (int i = 0; i < Items.Count; i++) GameUtility.SetGameObjectActive(Items[i].Overray, i == mSelectionIndex);
    }
}
