using System.Collections;

namespace VIDA;

/// <summary>
/// Notices that stack at the edge of the screen, over every scene. They come in groups: each joins while the group is young and
/// there is room, then the whole group fades from the top.
/// </summary>
public partial class NotifyList : Component
{
    /// <summary>A notice that is higher stays longer, since there is more to read.</summary>
    private const float LineHeight = 50;

    private static NotifyList? mInstance;

    public RectTransform ListParent;
    public NotifyListItem? Item_Generic;
    public NotifyListItem? Item_LoginBonus;
    public NotifyListItem? Item_Mission;
    public NotifyListItem? Item_DailyMission;
    public NotifyListItem? Item_ContentsUnlock;
    public NotifyListItem? Item_QuestSupport;
    public NotifyListItem? Item_Award;
    public NotifyListItem? Item_MultiInvitation;
    public string FadeTrigger = "KILL";
    public float FadeTime = 1;
    public float Lifetime = 2;
    public float Spacing = 10;
    public float MaxHeight = 170;
    public float Interval = 0.1f;
    public float FadeInterval = 0.1f;
    public float GroupSpan = 0.8f;

    /// <summary>Said at the start, to see how they look. An empty one is a second's pause.</summary>
    public string[] DebugItems = [];

    private readonly List<NotifyListItem> mItems = [];
    private readonly Queue<NotifyListItem> mQueue = [];
    private float mStackHeight;
    private float mGroupTime;

    public static bool hasInstance => mInstance;

    /// <summary>Whether notices may show now; until then they wait.</summary>
    public static bool mNotifyEnable { get; set; }

    /// <summary>Queues a finished notice.</summary>
    public bool Push(NotifyListItem? item)
    {
        if (!item) return false;
        item!.GameObject.SetActive(true);
        var place = (RectTransform)item.Transform;
        UiLayout.RebuildNow(place); // its words may need a second line
        item.Height = UiLayout.SizesOf(place, 1).Preferred;
        item.GameObject.SetActive(false);
        item.Lifetime = Interval;
        Objects.Keep(item.GameObject);
        mQueue.Enqueue(item);
        return true;
    }

    protected override void Awake()
    {
        if (mInstance)
        {
            Objects.Destroy(GameObject);
            return;
        }
        mInstance = this;
        foreach (var template in new[] { Item_Generic, Item_LoginBonus, Item_Mission, Item_DailyMission, Item_ContentsUnlock, Item_QuestSupport })
            template.OrNull()?.GameObject.SetActive(false);
        Objects.Keep(GameObject);
    }

    protected override void Start()
    {
        if (DebugItems.Length > 0) StartTask(Rehearse());
    }

    protected override void OnDestroy()
    {
        if (mInstance == this) mInstance = null;
    }

    protected override void Update()
    {
        bool isAtHome = HomeWindow.Current is not { DesiredSceneIsHome: false } && SceneBattle.Instance.OrNull() is null;
        if (!isAtHome && mTold.OrNull() is { } news) Leave(news);
        bool canTell = isAtHome && mNews.Count + mMissions.Count > 0;
        if (mItems.Count + mQueue.Count == 0 && !canTell) return; // what waits for home costs nothing elsewhere
        bool isReading = IsReading || IsChatting;
        ListParent.Get<CanvasGroup>()?.Alpha = isReading ? 0 : 1;
        if (isReading) return;
        if (mNotifyEnable && mItems.Count + mQueue.Count == 0 && !CriticalSection.IsActive && canTell) TellNews();
        float delta = Clock.UnscaledDelta;
        mGroupTime += delta;
        Age(delta);
        if (!mQueue.TryPeek(out var next)) return;
        if (mItems.Count == 0) mGroupTime = 0;
        if (mItems.Count > 0 && mStackHeight + next.Height + Spacing > MaxHeight || mGroupTime >= GroupSpan) return;
        if (next.Lifetime > 0) next.Lifetime -= delta;
        else if (mNotifyEnable) Show(mQueue.Dequeue());
    }

    /// <summary>Whoever reads a window, listens to the guide, fights or hears a story, or waits for the next room, gets the news afterwards, and what had just come then comes back.</summary>
    private static bool IsReading => GameUtility.IsScreenFading || CriticalSection.GetActive().HasFlag(CriticalSections.SceneChange) ||
        HomeWindow.IsWindowOpen || HomeWindow.Current is { IsReadyInTown: false } || HomeWindow.Current is { DesiredSceneIsHome: true } && CanvasStack.TopShown is not null ||
        UlmyHighlightObject.Instance() is not null || EventScript.Canvas is not null || SceneBattle.Instance.OrNull() is not null;

    /// <summary>The news would cover the chat's cross, and wait. That somebody invites the player is said at once.</summary>
    private bool IsChatting => ChatWindow.Current is { IsOpened: true, IsPermit: true } && mQueue.Count == 0 && mItems.TrueForAll(item => item == mTold);

    private IEnumerator Rehearse()
    {
        foreach (string text in DebugItems)
        {
            if (text.Length > 0) Push(text);
            else yield return WaitFor.Seconds(1);
        }
    }

    private void Age(float delta)
    {
        if (mItems.Count == 0) return;
        foreach (var item in mItems) item.Lifetime -= delta;
        foreach (var item in mItems.FindAll(static item => item.Lifetime <= 0))
        {
            if (FadeTrigger.Length > 0) GameUtility.SetAnimatorTrigger(item, FadeTrigger);
            Objects.Destroy(item.GameObject, FadeTime);
            mItems.Remove(item);
        }
        if (mItems.Count == 0) mStackHeight = mGroupTime = 0;
    }

    private void Show(NotifyListItem item)
    {
        var place = (RectTransform)item.Transform;
        place.SetParent(ListParent, false);
        place.AnchoredPosition = new(0, -mStackHeight);
        mStackHeight += item.Height + Spacing;
        item.GameObject.SetActive(true);
        mItems.Add(item);
        float stay = Lifetime * Math.Max(item.Height / LineHeight, mQueue.Count > 0 ? 0.7f : 1); // others wait for the room
        for (int i = 0; i < mItems.Count; i++) mItems[i].Lifetime = stay + FadeInterval * i;
    }
}
