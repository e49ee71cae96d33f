namespace VIDA;

/// <summary>
/// Makes the strip of jobs a dial: what nears the middle grows, and a drag comes to rest on the job nearest to it, which is then on show.
/// </summary>
public class ScrollClamped_JobIcons : Component, ScrollListSetUp
{
    private const float FRAME_OUT_POSITION_VALUE = 100000, JOB_ICON_DISP_EFFECT_TIME = 0.1f;
    private const float MIN_SCALE_DOUBLE = 0.65f, MIN_SCALE_SINGLE = 0.75f, Readable = 0.9f;
    private const float VELOCITY_MAX = 800, AUTOFIT_BEGIN_VELOCITY = 200, AutoFitTime = 0.1f;

    /// <summary>What the strip is seen through.</summary>
    public RectTransform ViewObj;
    public ScrollAutoFit AutoFit;

    /// <summary>Fills an icon with the job set of a number, which may be below zero or above the last.</summary>
    [NonSerialized] public Action<GameObject, int>? OnFrameOutItem;

    private JobIconScrollListController mController;
    private WindowController? mWindowController;
    private float mCenter, mDefaultAutoFitTime, mDragStartLocalPosition;
    private bool mIsPreDragging;

    // The strip still has to come to rest on a job. From then until it stands still its window takes no touches.
    private bool mIsNeedAutoFit, mIsWindowHeld;

    // While the strip is out of sight until it stands still.
    private bool mIsImmediateFocusNow;
    private float mJobIconDispEffectTime;
    private Vector3 mDefaultViewportLocalPosition;

    private WindowController? WinController => mWindowController = mWindowController.OrNull() ?? this.InParents<WindowController>();

    public void OnSetUpItems()
    {
        mController = this.Get<JobIconScrollListController>()!;
        mController.OnItemUpdate.Add(OnUpdateItems);
        mController.OnUpdateItemEvent.Add(OnUpdateScale);
        mController.OnItemPositionAreaOver.Add(_ => AutoFit.Stop());
        AutoFit.OnScrollStop.Add(OnScrollStop);
        mDefaultAutoFitTime = AutoFit.FitTime;
    }

    public void OnUpdateItems(int index, GameObject item)
    {
        item.Name = $"{index}";
        OnFrameOutItem?.Invoke(item, index);
    }

    /// <summary>Brings the one nearest to the middle there, and says which that is.</summary>
    public GameObject? Focus(IEnumerable<GameObject> objects, bool is_immediate, bool is_hide, float focus_time = 0)
    {
        UpdateCenter();
        var nearest = objects.Reverse().MinBy(item => Math.Abs(((RectTransform)item.Transform).AnchoredPosition.X - mCenter));
        if (nearest != null) Focus(nearest, is_immediate, is_hide, focus_time);
        return nearest;
    }

    /// <param name="is_hide">Keeps an immediate change out of sight until all stands still.</param>
    public void Focus(GameObject obj, bool is_immediate, bool is_hide, float focus_time = 0)
    {
        if (mController.Items.Find(item => item.gameObject == obj) is not { } target) return;
        if (is_immediate && is_hide) Hide();
        mIsNeedAutoFit = mIsPreDragging = false; // a tap may have begun as a drag
        UpdateCenter();
        AutoFit.Stop();
        AutoFit.FitTime = is_immediate ? 0 : focus_time > 0 ? focus_time : mDefaultAutoFitTime;
        AutoFit.SetScrollToHorizontal(mController.AnchoredPosition - (target.position.X - mCenter));
        if (is_immediate) AutoFit.Step();
    }

    protected override void Update()
    {
        TrackDrag();
        if (mIsImmediateFocusNow) ShowAgain();
        else if (mIsNeedAutoFit) Snap();
    }

    private void TrackDrag()
    {
        if (AutoFit.IsDrag == mIsPreDragging) return;
        mIsPreDragging = AutoFit.IsDrag;
        if (mIsPreDragging) mDragStartLocalPosition = mController.AnchoredPosition;
        if (mIsPreDragging || Math.Abs(mController.AnchoredPosition - mDragStartLocalPosition) < 1) return;
        mIsNeedAutoFit = mIsWindowHeld = true;
        WinController?.SetCollision(false);
    }

    /// <summary>Once the strip has become slow, the job nearest to the middle takes the place there.</summary>
    private void Snap()
    {
        float speed = Math.Clamp(AutoFit.Velocity.X, -VELOCITY_MAX, VELOCITY_MAX);
        AutoFit.Velocity = new(speed, 0);
        if (Math.Abs(speed) > AUTOFIT_BEGIN_VELOCITY) return;
        var nearest = Focus(mController.Items.Select(static item => item.gameObject).Where(static item => item.Active), false, false, AutoFitTime);
        if (nearest?.Get<UnitInventoryJobIcon>() is { IsDisabledBaseJobIcon: false } icon)
            UnitEnhanceV3.Instance.OrNull()?.OnJobSlotClick(icon.BaseJobIconButton.GameObject);
    }

    private void OnScrollStop()
    {
        if (mIsNeedAutoFit || !mIsWindowHeld) return;
        mIsWindowHeld = false;
        WinController?.SetCollision(true);
    }

    private void Hide()
    {
        var view = Transform.Parent!;
        if (!mIsImmediateFocusNow) mDefaultViewportLocalPosition = view.LocalPosition;
        view.LocalPosition = new(0, FRAME_OUT_POSITION_VALUE, 0);
        (mIsImmediateFocusNow, mJobIconDispEffectTime) = (true, JOB_ICON_DISP_EFFECT_TIME);
    }

    private void ShowAgain()
    {
        if (AutoFit.CurrentState != ScrollAutoFit.State.Wait || (mJobIconDispEffectTime -= Clock.Delta) > 0) return;
        Transform.Parent!.LocalPosition = mDefaultViewportLocalPosition;
        mIsImmediateFocusNow = false;
    }

    private void UpdateCenter() => mCenter = ViewObj.Rect.Width / 2 - mController.AnchoredPosition;

    private void OnUpdateScale(List<JobIconScrollListController.ItemData> items)
    {
        UpdateCenter();
        foreach (var item in items)
        {
            float distance = item.position.X - mCenter, near = Math.Clamp(1 - Math.Abs(distance) / (ViewObj.Rect.Width / 2), 0, 1);
            float scale = float.Lerp(item.job_icon.IsSingleIcon ? MIN_SCALE_SINGLE : MIN_SCALE_DOUBLE, 1, near);
            item.rectTransform.LocalScale = new(scale);
            item.job_icon.ShowDetails(scale >= Readable);
            item.rectTransform.AnchoredPosition = item.position with { X = item.position.X - MathF.Sign(distance) * (1 - scale) * item.job_icon.HalfWidth };
        }
    }
}
