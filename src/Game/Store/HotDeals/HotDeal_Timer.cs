/*
 * Counts down to an offer's end by the server's clock, and stays at zero once it has passed.
 */
namespace VIDA;

public class HotDeal_Timer : Component
{
    public Label? m_timer;

    private DateTime m_TargetTime;
    /// <summary>
    /// No remaining time is negative, so -1 makes the first update write the text.
    /// </summary>
    private long shown = -1;

    public bool IsTimeOver() => m_TargetTime < TimeManager.ServerTime;

    public void SetUp(DateTime end)
    {
        m_TargetTime = end;
        TimerUpdate();
    }

    protected override void Update() => TimerUpdate();

    private void TimerUpdate()
    {
        long left = IsTimeOver() ? 0 : (long)(m_TargetTime - TimeManager.ServerTime).TotalSeconds;
        // Written only when the whole second changes. 3725 seconds give 1, 2 and 5; hours aren't
        // cut at a day, so 90000 give 25, 0 and 0.
        if (left != shown) GameUtility.SetText(m_timer, LocalizedText.Get("sys.HOTDEAL_TIMER_FORMAT", left / 3600, left / 60 % 60, left % 60));
        shown = left;
    }
}
