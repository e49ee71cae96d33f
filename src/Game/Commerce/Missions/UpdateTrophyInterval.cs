namespace VIDA;

/// <summary>Counts down to the next time that missions are sent.</summary>
public partial class UpdateTrophyInterval
{
    private const float SendInterval = 5;
    private float mInterval;

    public bool PlayCheckUpdate()
    {
        if (mInterval <= 0) return true;
        mInterval -= Clock.UnscaledDelta;
        return false;
    }

    public void SetUpdateInterval() => mInterval = Math.Max(mInterval, SendInterval);

    public void SetSyncNow() => mInterval = 0;
}
