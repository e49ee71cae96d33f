namespace VIDA;

/// <summary>The kinds of quest on a wheel: what nears the middle grows, and a tap brings one there before it opens.</summary>
public partial class ScrollClamped_TownMenu : Component, ScrollListSetUp
{
    private const float SmallestScale = 0.7f;

    // How far items lean towards the middle, and how much they rise away from it.
    public float OFFSET_X_MIN = 30, OFFSET_X = 60, OFFSET_Y = 15;
    public float Space = 1;

    /// <summary>How many kinds there are.</summary>
    public int Max;
    public RectTransform? ViewObj;
    public ScrollAutoFit? AutoFit;

    /// <summary>Keeps further taps away once one counted.</summary>
    public GameObject? Mask;
    public Button? back;

    private ScrollListController? mController;
    private float mOffset, mStartPos, mCenter;
    private MENU_ID mSelectIdx = MENU_ID.None;
    private bool mIsSelected;

    public enum MENU_ID
    {
        None = -1,
        Story = 0,
        Event = 1,
        Tower = 2,
        Chara = 3,
        Key = 4,
        Ordeal = 5,
        Multi = 6,
    }

    private RectTransform Own => (RectTransform)Transform;

    public void OnSetUpItems()
    {
        if (!mController)
        {
            mController = this.Get<ScrollListController>()!;
            mController.OnItemUpdate.Add(OnUpdateItems);
            mController.OnUpdateItemEvent += OnUpdateScale;
            mController.OnAfterStartup.Add(OnAfterStartup);
        }
        float width = mController!.ItemScale;
        mOffset = width / 2;
        mStartPos = (ViewObj.OrNull()?.Rect.Width ?? 0) / 2 - mOffset;
        Own.SizeDelta = Own.SizeDelta with { X = width * Space * Max };
        Own.AnchoredPosition = Own.AnchoredPosition with { X = mStartPos };
        if (AutoFit) (AutoFit!.ItemScale, AutoFit.Offset) = (width * Space, mStartPos);
    }

    public void OnUpdateItems(int index, GameObject item)
    {
        if (Max == 0 || !mController)
        {
            item.SetActive(false);
            return;
        }
        var kind = (MENU_ID)((index % Max + Max) % Max);
        item.Get<ImageArray>()?.ImageIndex = (int)kind;
        if (item.InChildren<LevelLock>(inactive: true) is { } gate) SetLock(item, gate, kind);
    }

    public void OnUpdateScale(List<RectTransform> items)
    {
        mCenter = mOffset + mStartPos - Own.AnchoredPosition.X;
        for (int i = 0; i < items.Count; i++)
        {
            var rest = mController!.ItemPosList[i];
            float near = Math.Clamp(1 - Math.Abs(rest.X - mCenter) / (2 * mController.ItemScale * Space), 0, 1);
            float lean = near >= 0.5f ? (1 - near) * 2 * OFFSET_X_MIN : OFFSET_X_MIN + OFFSET_X * (1 - 2 * near);
            items[i].LocalScale = new(float.Lerp(SmallestScale, 1, near));
            items[i].AnchoredPosition = rest + new Vector2(rest.X > mCenter ? -lean : lean, OFFSET_Y * (1 - near));
        }
    }

    public void SetCenter(GameObject item)
    {
        int index = mController.OrNull()?.ItemList.FindIndex(one => one.GameObject == item) ?? -1;
        if (index >= 0) AutoFit.OrNull()?.SetScrollToHorizontal(Own.AnchoredPosition.X - (mController!.ItemPosList[index].X - mCenter));
    }

    public void OnNext() => Turn(-1);

    public void OnPrev() => Turn(1);

    public void OnClick(GameObject item)
    {
        if (!AutoFit || mSelectIdx != MENU_ID.None || AutoFit!.Velocity.X > AutoFit.ItemScale) return;
        SetCenter(item);
        mSelectIdx = (MENU_ID)(item.Get<ImageArray>()?.ImageIndex ?? -1);
        GameUtility.SetGameObjectActive(Mask, true);
        GameUtility.SetButtonIntaractable(back, false);
    }

    protected override void Update()
    {
        if (mSelectIdx == MENU_ID.None || mIsSelected || AutoFit!.IsMove) return;
        mIsSelected = true;
        GlobalVars.ReqEventPageListType = mSelectIdx switch
        {
            MENU_ID.Event => GlobalVars.EventQuestListType.EventQuest,
            MENU_ID.Tower => GlobalVars.EventQuestListType.Tower,
            MENU_ID.Key => GlobalVars.EventQuestListType.KeyQuest,
            _ => GlobalVars.ReqEventPageListType,
        };
        FlowNode_TriggerLocalEvent.TriggerLocalEvent(this, "CLICK_" + mSelectIdx.ToString().ToUpperInvariant());
    }

    private void Turn(int steps) => AutoFit.OrNull()?.SetScrollToHorizontal(AutoFit!.ItemScale * (AutoFit.GetCurrent() + steps) + AutoFit.Offset);
}
