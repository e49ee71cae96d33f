namespace VIDA;

/// <summary>
/// An item of a list. Its frame always stays there; its body, with all that costs much to draw, may be put aside while the
/// item is out of sight.
/// </summary>
public class ListItemEvents : Component
{
    public ListItemEvent? OnSelect;
    public ListItemEvent? OnOpenDetail;
    public ListItemEvent? OnCloseDetail;

    public Transform? Body;

    /// <summary>Shifts the item when a list asks whether it is in sight.</summary>
    public Vector2 DisplayRectMergin;

    /// <summary>How much smaller the item's place is than the item.</summary>
    public Vector2 ParentScale = Vector2.One;

    [NonSerialized] public bool IsEnableSkillChange;

    private RectTransform? mTransform;
    private bool mIsSelected;
    private ChapterParam? mChapterCache;

    public delegate void ListItemEvent(GameObject go);

    public ChapterParam? Chapter => mChapterCache ??= DataSource.FindDataOfClass<ChapterParam>(GameObject, null);

    /// <summary>Was ever chosen.</summary>
    protected bool IsSelected => mIsSelected;

    public RectTransform? GetRectTransform() => mTransform;

    public void Select()
    {
        OnSelect?.Invoke(GameObject);
        mIsSelected = true;
    }

    public void OpenDetail() => OnOpenDetail?.Invoke(GameObject);

    public void CloseDetail() => OnCloseDetail?.Invoke(GameObject);

    public void AttachBody()
    {
        if (!Body || Body!.Parent == mTransform) return;
        Body.SetParent(mTransform, keepWorld: false);
        Body.GameObject.SetActive(true);
    }

    public void DetachBody(Transform pool)
    {
        if (!Body || Body!.Parent == pool) return;
        Body.SetParent(pool, keepWorld: false);
        Body.GameObject.SetActive(false);
    }

    protected override void Awake() => mTransform = Transform as RectTransform;

    protected override void OnDestroy() => GameUtility.DestroyGameObject(Body);
}
