using System.Text;

namespace VIDA;

/// <summary>The records that the scene has not yet played back, the oldest first, in a ring of slots.</summary>
public sealed class BattleLogServer
{
    public const int MAX_REGISTER_BATTLE_LOG = 512;
    public const int BATTLE_LOG_REPORT_SIZE = 2048;

    private BattleLog?[] mLogs = new BattleLog?[MAX_REGISTER_BATTLE_LOG];
    private int mLogNum;
    private int mLogTop;
    private StringBuilder? mReport = new(BATTLE_LOG_REPORT_SIZE);

    public int Num => mLogNum;
    public int Top => mLogTop;
    public StringBuilder? Report => mReport;

    /// <summary>The record so many places behind the oldest.</summary>
    public BattleLog? this[int offset] => mLogs[Slot(offset)];

    public BattleLog? Peek => mLogs[mLogTop];

    public BattleLog? Last => mLogNum == 0 && mLogTop == 0 ? mLogs[0] : mLogs[Slot(mLogNum - 1)];

    /// <summary>Adds a record; null when the ring is full, which a scene that plays back its records never lets happen.</summary>
    public T? Log<T>() where T : BattleLog, new()
    {
        if (mLogNum >= MAX_REGISTER_BATTLE_LOG)
        {
            DebugUtility.LogError("BattleLog: failed many log.");
            return null;
        }
        var log = new T();
        Add(log);
        return log;
    }

    /// <summary>Puts a record that was taken off back at the end.</summary>
    public void Add(BattleLog log) => mLogs[Slot(mLogNum++)] = log;

    public void RemoveLog()
    {
        mLogs[mLogTop]?.Serialize(mReport!);
        mLogs[mLogTop] = null;
        mLogNum--;
        mLogTop = Slot(1);
    }

    public void RemoveLogLast()
    {
        if (mLogNum > 0) mLogs[Slot(--mLogNum)] = null;
    }

    public void RemoveLogOffs(int offset)
    {
        if (offset < 0 || offset >= mLogNum) return;
        if (offset == 0)
        {
            RemoveLog();
            return;
        }
        for (int i = offset; i < mLogNum - 1; i++) mLogs[Slot(i)] = mLogs[Slot(i + 1)];
        RemoveLogLast();
    }

    public void Reset()
    {
        Array.Clear(mLogs);
        (mLogNum, mLogTop) = (0, 0);
    }

    public void Release()
    {
        (mLogs, mReport) = ([], null);
        (mLogNum, mLogTop) = (0, 0);
    }

    private int Slot(int offset) => (mLogTop + offset) % MAX_REGISTER_BATTLE_LOG;
}
