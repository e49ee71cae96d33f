namespace VIDA;

/// <summary>How far a mission of ranked matches got.</summary>
public partial class RankMatchMissionState
{
    private string mIName;
    private int mProgress;
    private bool mIsRewarded;

    public string IName => mIName;
    public int Progress => mProgress;
    public bool IsRewarded => mIsRewarded;

    public void Deserialize(string iname, int prog, string? rewarded_at)
    {
        mIName = iname;
        mProgress = prog;
        if (!string.IsNullOrEmpty(rewarded_at)) mIsRewarded = true;
    }

    public void Increment() => mProgress++;

    public void SetProgress(int prog) => mProgress = prog;

    public void Rewarded() => mIsRewarded = true;
}
