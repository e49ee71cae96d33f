namespace VIDA;

/// <summary>How a watched match began.</summary>
public class AudienceStartParam
{
    public PhotonPlayerParameter[]? players;
    public Json_BtlInfo? btlinfo;
}

/// <summary>A match of others that the player watches: its beginning, its room and whether its log still comes.</summary>
public partial class VersusAudienceManager
{
    private const float CONNECTTIME_MAX = 30;

    public AudienceStartParam? mStartedParam;
    public PhotonRoomData? mRoomParam;

    private CONNECT_STATE mState;
    private float mNoneConnectedTime;
    private int mReadCnt;
    private int mSkipReadMax;
    private bool mSkipLog;

    public enum CONNECT_STATE { NONE, REQ, CONNECTED }

    public bool IsConnected => mState == CONNECT_STATE.CONNECTED;
    public bool IsDisconnected => mState == CONNECT_STATE.NONE;
    public bool SkipMode { set => mSkipLog = value; }
    public bool IsSkipEnd => !mSkipLog || mReadCnt == mSkipReadMax;

    public AudienceStartParam? GetStartedParam() => mStartedParam;

    public PhotonRoomData? GetRoomData() => mRoomParam;

    public void Reset()
    {
        (mStartedParam, mRoomParam, mReadCnt, mSkipReadMax) = (null, null, 0, 0);
        ResetTime();
    }

    public void ResetTime() => (mNoneConnectedTime, mState) = (0, CONNECT_STATE.REQ);

    public void Disconnect() => mState = CONNECT_STATE.NONE;

    /// <summary>A log that stays silent for long counts as cut.</summary>
    public void Update()
    {
        if (IsConnected && (mNoneConnectedTime += Clock.Delta) >= CONNECTTIME_MAX) Disconnect();
    }
}
