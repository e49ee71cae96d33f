namespace VIDA;

/// <summary>Counts down to the next look at the missions.</summary>
public class UpdateTrophyInterval
{
    private const float NOW_TROPHY_INTERVAL_TIME = 0;
    private const float UPDATE_TROPHY_INTERVAL_TIME = 5;
    private const float SYNC_TROPHY_INTERVAL_TIME = 0.1f;

    private float updat_torphy_interval;

    /// <summary>Whether the time is up. Asking is what lets it pass.</summary>
    public bool PlayCheckUpdate()
    {
        if (updat_torphy_interval <= 0) return true;
        updat_torphy_interval -= Clock.UnscaledDelta;
        return false;
    }

    public void SetSyncNow() => updat_torphy_interval = NOW_TROPHY_INTERVAL_TIME;

    public void SetSyncInterval() => updat_torphy_interval = Math.Max(updat_torphy_interval, SYNC_TROPHY_INTERVAL_TIME);

    public void SetUpdateInterval() => updat_torphy_interval = Math.Max(updat_torphy_interval, UPDATE_TROPHY_INTERVAL_TIME);
}
