namespace VIDA;

/// <summary>A list with a plate for each mission. It fades in whenever it is built, and is built anew on a new day.</summary>
public abstract class MissionPlateList : VIDA_ListBase, IFlowInterface
{
    private const float FadePerSecond = 1 / 0.3f;

    public TrophyTypes TrophyType;
    public TrophyCategorys TrophyCategory;
    public ListItemEvents? Item_Normal, Item_Completed, Item_Ended, Item_Review, Item_FollowTwitter;
    public GameObject? EmptyText;
    public ScrollView? scroll_rect;

    /// <summary>Room at the end of the list, which is given up as the player scrolls back.</summary>
    public LayoutElement? view_port_handle;
    public RectTransform? parent_panel_rect;
    public bool RefreshOnStart = true;

    protected bool mStarted;

    /// <summary>Where today's list stood when the player followed one of its missions to another room.</summary>
    protected static float mLeftAt;

    private TrophyWindow? trophy_window;
    private float mPlace;
    private int mFramesToPlace;

    public enum TrophyTypes
    {
        /// <summary>One group of the records.</summary>
        Normal = 0,
        Daily = 1,

        /// <summary>All that are paid.</summary>
        All = 2,
    }

    protected TrophyWindow? Trophy_Window => trophy_window = trophy_window.OrNull() ?? this.InParents<TrophyWindow>();
    protected RectTransform ScrollTransRect => GetRectTransform()!;
    protected bool HasRecords => Trophy_Window?.TrophyRecordData.GetValueOrDefault(TrophyCategory) is { Count: > 0 };

    public virtual void Activated(int pinID)
    {
    }

    public abstract void Refresh();

    public abstract void OnItemSelect(GameObject plate);

    public abstract void OnItemDetail(GameObject plate);

    public virtual void RefreshLight()
    {
        if (TrophyType != TrophyTypes.Normal) Refresh();
        else if (!HasRecords)
        {
            GameUtility.SetGameObjectActive(EmptyText, true);
            ClearAllItems();
        }
    }

    public void OnTrophyReset() => Refresh();

    public void ClearAllItems() => ClearItems();

    internal static void FadeIn(Component list)
    {
        if (list.Get<CanvasGroup>() is { Alpha: < 1 } group) group.Alpha = Math.Min(group.Alpha + Clock.UnscaledDelta * FadePerSecond, 1);
    }

    /// <param name="keepsPlace">Whether the list stays scrolled as far as it was.</param>
    protected void BeginAnew(bool keepsPlace = false)
    {
        if (mFramesToPlace == 0) mPlace = ScrollTransRect.AnchoredPosition.Y;
        mFramesToPlace = keepsPlace ? 2 : 0; // the plates have their height by then
        this.RequireComponent<CanvasGroup>().Alpha = 0;
        ClearAllItems();
        ScrollTransRect.AnchoredPosition = default;
    }

    /// <param name="caption">The key of what its button says; without one it offers the way to the mission, if there is any.</param>
    protected ListItemEvents AddPlate(ListItemEvents template, TrophyParam trophy, RewardData reward, string? caption)
    {
        var plate = Objects.Copy(template);
        DataSource.Bind(plate.GameObject, trophy);
        DataSource.Bind(plate.GameObject, reward);
        plate.Transform.SetParent(Transform, false);
        (plate.OnSelect, plate.OnOpenDetail) = (OnItemSelect, OnItemDetail);
        plate.GameObject.SetActive(true);
        if (template != Item_Ended && plate.AllInChildren<VIDA_Button>().LastOrDefault() is { } button) // the first one looks closer
        {
            if (caption == null) ChallengeBtnSetting(button, trophy);
            else GameUtility.SetText(button.InChildren<Label>(), LocalizedText.Get(caption));
        }
        AddItem(plate);
        return plate;
    }

    protected override void Start()
    {
        foreach (var template in new[] { Item_Normal, Item_Completed, Item_Ended, Item_Review, Item_FollowTwitter }) GameUtility.SetGameObjectActive(template, false);
        base.Start();
        mStarted = true;
        if (RefreshOnStart) Refresh();
    }

    protected override void OnEnable()
    {
        (mFramesToPlace, ScrollTransRect.AnchoredPosition) = (0, new(0, TrophyType == TrophyTypes.Daily ? mLeftAt : 0));
        if (TrophyType == TrophyTypes.Daily) mLeftAt = 0;
        Refresh();
        GameManager.Instance.OnDayChange += OnTrophyReset;
        GameManager.Instance.OnMissionDone += OnTrophyReset;
    }

    protected override void OnDisable()
    {
        ClearAllItems();
        if (GameManager.GetInstanceIfInitialized() is not { } hub) return;
        hub.OnDayChange -= OnTrophyReset;
        hub.OnMissionDone -= OnTrophyReset;
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        HomeWindow.mInstance.OrNull()?.UnlockContents(); // rewards may have raised the player's level
    }

    protected override void Update()
    {
        FadeIn(this);
        if (mFramesToPlace == 0 || --mFramesToPlace > 0) return;
        float hidden = ScrollTransRect.Rect.Height - ((RectTransform)Transform.Parent!).Rect.Height;
        ScrollTransRect.AnchoredPosition = new(0, Math.Clamp(mPlace, 0, Math.Max(hidden, 0)));
    }

    protected override void LateUpdate()
    {
        base.LateUpdate();
        if (view_port_handle.OrNull() is not { MinHeight: > 0 } room || !parent_panel_rect) return;
        float inSight = ScrollTransRect.AnchoredPosition.Y + ((RectTransform)room.Transform).AnchoredPosition.Y + parent_panel_rect!.Rect.Height;
        room.MinHeight = Math.Clamp(inSight, 0, room.MinHeight);
    }

    private static void ChallengeBtnSetting(VIDA_Button button, TrophyParam trophy)
    {
        GameUtility.SetText(button.InChildren<Label>(), LocalizedText.Get("sys.TROPHY_BTN_GO"));
        if (MissionShortcuts.HasGoButton(trophy)) return;
        button.GameObject.SetActive(false);
        button.Transform.Parent!.Get<ColumnLayout>()?.ChildAlign = Align.LowerCenter;
    }
}
