namespace VIDA;

/// <summary>A caption that opens a list, which scrolls when it is long.</summary>
public abstract class ScrollablePulldownBase : PulldownControl
{
    public RectTransform? ItemHolder;
    public ScrollView? ScrollRect;

    /// <summary>The opened list with what lies behind it.</summary>
    public GameObject? BackGround;

    /// <summary>Opens also for a single choice.</summary>
    public bool ForceOpen;
    public bool SizeAdjustable;
    public int MinItemCount = 1, MaxItemCount = 5, ItemHeight = 20;
    public bool IsAutoPositionItemHolder;

    public int PrevSelection { get => mPrevSelectionIndex; set => mPrevSelectionIndex = value; }

    public void ClearSelection() => mSelectionIndex = mPrevSelectionIndex = -1;
    public void ResetAllStatus() => mSelectionIndex = -1;
    public int IndexOf(PulldownItem item) => Items.IndexOf(item);
    public void OnPulldownMenuTouch(UiEvent e) => Choose((PointerInfo)e);

    public override void OpenPulldown()
    {
        if (mOpened || (!ForceOpen && ItemCount < 2)) return;
        if (SizeAdjustable && ScrollRect.OrNull()?.Transform is RectTransform list)
            list.SizeDelta = list.SizeDelta with { Y = Math.Clamp(ItemCount, MinItemCount, MaxItemCount) * ItemHeight };
        if (BackGround)
        {
            BackGround!.SetActive(true);
            if (IsAutoPositionItemHolder) BackGround.Transform.Position = Transform.Position;
        }
        SetOpened(true, BackGround.OrNull()?.Transform);
    }

    public override void ClosePulldown(bool se = true)
    {
        if (!mOpened) return;
        ToBeginning();
        GameUtility.SetGameObjectActive(BackGround, false);
        SetOpened(false);
        if (se) Play(CloseSE);
    }

    protected override void ShowSelection()
    {
        for (int i = 0; i < Items.Count; i++) Items[i].OnStatusChanged(i == mSelectionIndex);
    }

    protected void ToBeginning()
    {
        if (ScrollRect) ScrollRect!.NormalizedPosition = Vector2.One;
    }
}

public class ScrollablePulldown : ScrollablePulldownBase
{
    public GameObject? PulldownItemTemplate;

    /// <summary>Values are the places of the items, from 0.</summary>
    public PulldownItem? AddItem(string label, int value, bool is_lock = false)
    {
        if (PulldownItemTemplate.OrNull() is not { } template) return null;
        var item = Objects.Copy(template).RequireComponent<PulldownItem>();
        var button = item.Get<VIDA_Button>();
        Popup.Bind(button, () =>
        {
            Selection = value;
            ClosePulldown(se: false);
            TriggerItemChange();
        });
        if (item.Text) item.Text!.Text = label;
        item.Value = value;
        Items.Add(item);
        item.Transform.SetParent(ItemHolder, keepWorld: false);
        item.GameObject.SetActive(true);
        ToBeginning();
        if (!item.LockObject) return item;
        if (button is not null) button.Interactable = !is_lock;
        item.LockObject!.SetActive(is_lock);
        return item;
    }

    public void ClearItems() => DestroyItems();

    protected override void Start()
    {
        base.Start();
        GameUtility.SetGameObjectActive(PulldownItemTemplate, false);
        GameUtility.SetGameObjectActive(BackGround, false);
    }

    protected override void OnDestroy()
    {
        ClearItems();
        if (SelectionText) SelectionText!.Text = "";
        base.OnDestroy();
    }
}
