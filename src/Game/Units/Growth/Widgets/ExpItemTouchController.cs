namespace VIDA;

/// <summary>An experience item: a tap uses one, holding it uses one after another, ever faster.</summary>
public class ExpItemTouchController : Component, IPointerDown
{
    private const float FirstSpan = 0.5f;

    private float mUseItemSpan = FirstSpan, mHoldDuration;
    private int mUseNum, mNextSettingIndex;
    private Vector2 mDragStartPos;

    public Action? OnPointerDownFunc { get; set; }
    public Action? UseItemFunc { get; set; }
    public bool Holding { get; private set; }

    public void OnPointerDown(PointerInfo p)
    {
        OnPointerDownFunc?.Invoke();
        (Holding, mDragStartPos) = (true, p.Position);
    }

    public void StatusReset()
    {
        Holding = false;
        mHoldDuration = 0;
        mUseItemSpan = FirstSpan;
        mUseNum = 0;
        mNextSettingIndex = 0;
        HoldList(false);
    }

    public void UpdateTimer()
    {
        if (!Holding) return;
        var settings = GameSettings.Instance;
        if (!DeviceInput.Held(0))
        {
            if (mUseNum == 0) UseItemFunc?.Invoke();
            StatusReset();
        }
        else if (mUseNum == 0 && Vector2.Distance(mDragStartPos, DeviceInput.Position) > settings.HoldMargin)
        {
            StatusReset();
        }
        else if ((mHoldDuration += Clock.UnscaledDelta) >= mUseItemSpan)
        {
            mHoldDuration -= mUseItemSpan;
            mUseNum++;
            if (settings.HoldCount.ElementAtOrDefault(mNextSettingIndex) is { } faster && faster.Count < mUseNum)
                (mUseItemSpan, mNextSettingIndex) = (faster.UseSpan, mNextSettingIndex + 1);
            HoldList(true);
            UseItemFunc?.Invoke();
        }
    }

    /// <summary>While things are used up, the list around them doesn't slip away under the finger.</summary>
    private void HoldList(bool isStill) => this.InParents<ScrollView>()?.Enabled = !isStill;
}
