using System.Text.Json;
using Jx;

namespace VIDA;

/// <summary>How a watched match began.</summary>
public class AudienceStartParam
{
    public PhotonPlayerParameter[]? players;
    public Json_BtlInfo? btlinfo;
}

/// <summary>A match of others that the player watches: its room, its beginning and all that its players say, as the server sends it line by line.</summary>
public class VersusAudienceManager : DownloadLogger.IAudience
{
    public const float CONNECTTIME_MAX = 30;
    private const int RETRY_MAX = 30;

    private readonly List<SceneBattle.MultiPlayRecvData> mLog = [];
    private readonly Queue<VersusDraftList.VersusDraftMessageData> mDraftLog = [];
    private AudienceStartParam? mStartedParam;
    private CONNECT_STATE mState;
    private string mNonAnalyzeLog = "";
    private float mNoneConnectedTime;
    private int mReadCnt, mRetryStartQuestCnt;

    public enum CONNECT_STATE { NONE, REQ, CONNECTED }

    public DownloadLogger? Logger { get; private set; }
    public bool IsConnected => mState == CONNECT_STATE.CONNECTED;
    public bool IsRetryError => mRetryStartQuestCnt >= RETRY_MAX;

    /// <summary>Nothing more will come.</summary>
    public bool IsEnd => Network.IsError || !Network.IsStreamConnecting && mReadCnt == mLog.Count;

    /// <summary>What the host says about the room.</summary>
    public PhotonRoomData? RoomData { get; private set; }

    public AudienceStartParam? GetStartedParam() => mStartedParam;

    /// <summary>The next message that nobody has read, if there is one.</summary>
    public SceneBattle.MultiPlayRecvData? GetData() => mReadCnt < mLog.Count ? mLog[mReadCnt++] : null;

    /// <summary>The same of a draft before the match.</summary>
    public VersusDraftList.VersusDraftMessageData? GetDraftData() => mDraftLog.TryDequeue(out var next) ? next : null;

    public void AddStartQuest() => mRetryStartQuestCnt++;

    public void Reset()
    {
        mStartedParam = null;
        RoomData = null;
        mNonAnalyzeLog = "";
        mReadCnt = 0;
        mRetryStartQuestCnt = 0;
        mLog.Clear();
        mDraftLog.Clear();
        Logger = new DownloadLogger { Manager = this };
        ResetTime();
    }

    public void ResetTime() => (mNoneConnectedTime, mState) = (0, CONNECT_STATE.REQ);

    public void Disconnect() => mState = CONNECT_STATE.NONE;

    /// <summary>A log that stays silent for long counts as cut.</summary>
    public void Update()
    {
        if (IsConnected && (mNoneConnectedTime += Clock.Delta) >= CONNECTTIME_MAX) Disconnect();
    }

    /// <summary>Any piece is a sign of life, also an empty one. A line may be cut anywhere, and then goes on in the next piece.</summary>
    public void Add(string message)
    {
        (mState, mNoneConnectedTime) = (CONNECT_STATE.CONNECTED, 0);
        mNonAnalyzeLog += message;
        if (!mNonAnalyzeLog.EndsWith('}')) return; // lines hold numbers only, so this is their end
        string line = mNonAnalyzeLog;
        mNonAnalyzeLog = "";
        try
        {
            using var read = JsonDocument.Parse(line);
            foreach (var member in read.RootElement.EnumerateObject())
                if (member.Value.ValueKind == JsonValueKind.Array) Take(member.Name, [.. member.Value.EnumerateArray().Select(static one => one.GetByte())]);
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException or FormatException)
        {
            DebugUtility.LogError("A line of a watched match can't be read. " + e.Message);
        }
    }

    private void Take(string member, byte[] bytes)
    {
        switch (member)
        {
            case PhotonManager.RP_KEY_ROOM_DATA when GameUtility.Binary2Object(out PhotonRoomData? room, bytes): RoomData = room; break;
            case PhotonManager.RP_KEY_STARTING_PLAYER when GameUtility.Binary2Object(out PhotonPlayerStarted? started, bytes):
                mStartedParam = new()
                {
                    players = [.. started.players ?? []],
                    btlinfo = string.IsNullOrEmpty(started.btlinfo) ? null : JSONParser.parseJSONObject<Json_BtlInfo>(started.btlinfo),
                };
                break;
            case PhotonManager.ECK_MESSAGE_BINARY when MyEncrypt.Decrypt(bytes) is var open:
                if (GameUtility.Binary2Object(out VersusDraftList.VersusDraftMessageData? picked, open) && picked is { qst: "draft" }) mDraftLog.Enqueue(picked);
                else if (GameUtility.Binary2Object(out SceneBattle.MultiPlayRecvData? said, open)) mLog.Add(said);
                break;
        }
    }
}
