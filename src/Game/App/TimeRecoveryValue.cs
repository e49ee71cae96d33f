namespace VIDA;

/// <summary>A counter that gains one in every whole interval of server time until it is full.</summary>
public class TimeRecoveryValue
{
    public int val;
    public int valMax;
    public int valRecover;
    public long interval;

    /// <summary>When the step in progress began, in Unix seconds.</summary>
    public long at;

    /// <summary>Takes over what the server has noted, which may be a while ago.</summary>
    public void Take(int noted, int max, int recover, long every, long since)
    {
        (val, valMax, valRecover) = (noted, max, recover);
        (interval, at) = (every, since);
        Update();
    }

    public void Update()
    {
        if (val >= valMax) return;
        long now = Network.GetServerTime();
        int steps = (int)WholeSteps(now);
        at = Math.Min(at, now) + interval * steps;
        val = (int)Math.Min((long)val + steps, valMax);
    }

    public long GetNextRecoverySec()
    {
        if (val >= valMax) return 0;
        long now = Network.GetServerTime();
        return Math.Min(at, now) + interval * WholeSteps(now) + interval - now;
    }

    /// <summary>For whoever takes something without <see cref="SubValue"/>: only from a full bar does it begin to fill again.</summary>
    public void BeginRecovery()
    {
        if (val >= valMax) at = Network.GetServerTime();
    }

    public void SubValue(int amount)
    {
        at = Network.GetServerTime();
        val = Math.Max(val - amount, 0);
    }

    // A clock that was ahead may have been put right since the step began.
    private long WholeSteps(long now) => interval == 0 ? 0 : Math.Max(now - at, 0) / interval;
}
