using System.Collections;

namespace VIDA;

// Turning, dragging and coming to rest on a page.
public partial class EventBannerScroll
{
    private const float MoveTime = 0.4f, Snap = 0.1f, AtRest = 0.5f;

    /// <summary>Seconds that a page stays.</summary>
    public float Interval = 4;

    private bool mDragging;
    private float mElapsed;
    private IEnumerator? mMove;

    /// <summary>How far the pages are pushed to the left.</summary>
    private float Offset
    {
        get => -Content!.AnchoredPosition.X;
        set => Content!.AnchoredPosition = new(-value, 0);
    }

    public override void OnBeginDrag(PointerInfo p)
    {
        base.OnBeginDrag(p);
        (mDragging, mElapsed, mMove) = (true, 0, null);
    }

    public override void OnEndDrag(PointerInfo p)
    {
        mDragging = false;
        base.OnEndDrag(p);
    }

    protected override void Awake()
    {
        base.Awake();
        Horizontal = true;
        Vertical = false;
        Movement = ScrollMovement.Free;
        Inertia = false;
    }

    protected override void Update()
    {
        if (mDragging || mMove is not null || PageCount == 0) return;
        if (spentTabs != GameManager.Instance.Player.SpentKilnTabs) Refresh(); // the town's answer comes after the banners
        mElapsed += Clock.Delta;
        if (mElapsed >= Interval) mMove = movePage(PageNow, PageNow + 1);
    }

    protected override void LateUpdate()
    {
        if (mMove?.MoveNext() == false) mMove = null;
        else if (mMove is null && !mDragging && PageCount > 0) Settle();
        base.LateUpdate();
    }

    /// <summary>Dragged past either end, the strip goes on from the other.</summary>
    protected override void SetContentPosition(Vector2 position)
    {
        float round = getPageOffset(PageCount);
        base.SetContentPosition(round > 0 ? new(-((-position.X % round + round) % round), 0) : position);
    }

    private static float decelerate(float t) => 1 - MathF.Pow(1 - t, 3);

    private float getPageOffset(int page)
    {
        float offset = 0;
        for (int i = 0; i < page; i++) offset += pages[i].Rect.Width;
        return offset;
    }

    private void Settle()
    {
        int nearest = 0;
        while (nearest < PageCount && getPageOffset(nearest) + pages[nearest].Rect.Width / 2 < Offset) nearest++;
        float goal = getPageOffset(nearest);
        // Once there it is left alone, so that a home at rest is not drawn anew.
        if (Offset != goal) Offset = Math.Abs(Offset - goal) < AtRest ? goal : float.Lerp(Offset, goal, Snap);
        if (nearest % PageCount != PageNow) onPageChanged(nearest % PageCount);
    }

    private IEnumerator movePage(int from, int to)
    {
        if (PageCount < 1) yield break;
        mElapsed = 0;
        if (to < 0) (from, to) = (PageCount, PageCount - 1);
        for (float t = 0; t < MoveTime; t += Clock.Delta)
        {
            Offset = float.Lerp(getPageOffset(from), getPageOffset(to), decelerate(t / MoveTime));
            yield return null;
        }
        onPageChanged(to % PageCount);
    }
}

/// <summary>Holds a graph until it is known whether the limited shop is open, since its banner depends on that.</summary>
[NodeType("VIDA/EventBannerStartCheck", DefaultNodeColor)]
[Pin(1, "Check", PinTypes.Input)]
[Pin(10, "Finished", PinTypes.Output)]
public class FlowNode_EventBannerStartCheck : FlowNodePersistent
{
    public AppealItemLimitedShop? LimitedShopAppealItem;

    public override void OnActivate(int pinID)
    {
        if (pinID == 1) StartTask(Wait());
    }

    private IEnumerator Wait()
    {
        while (LimitedShopAppealItem.OrNull() is { Enabled: true, GameObject.ActiveInHierarchy: true, IsInitialized: false }) yield return null;
        ActivateOutputLinks(10);
    }
}
