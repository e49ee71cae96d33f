namespace VIDA;

// What players who share a battle compare, to notice that their battles have drifted apart.
public partial class SceneBattle
{
    public enum EMultiPlayCommand
    {
        NOP,
        MOVE_START,
        MOVE,
        GRID_XY,
        MOVE_END,
        MOVE_CANCEL,
        ENTRY_BATTLE,
        GRID_EVENT,
        UNIT_END,
        UNIT_TIME_LIMIT,
        UNIT_XYDIR,
        NUM,
    }

    /// <summary>How one player's battle stands after a turn, with a value for each unit.</summary>
    public partial class MultiPlayCheck
    {
        public int playerIndex;
        public int playerID;
        public int battleTurn;
        public int[]? hp;
        public int[]? gx;
        public int[]? gy;
        public int[]? dir;
        public string? rnd;
    }

    /// <summary>The latest orders of all players, oldest first.</summary>
    public sealed class MultiSendLogBuffer
    {
        private const int CAPACITY = 256;

        private readonly Queue<MultiPlayRecvData> mData = new(CAPACITY);

        public int Capacity => CAPACITY;
        public int Count => mData.Count;
        public bool isEmpty => mData.Count == 0;

        public void Clear() => mData.Clear();

        public void Add(MultiPlayRecvData message)
        {
            if (mData.Count == CAPACITY) mData.Dequeue();
            mData.Enqueue(message);
        }

        public MultiPlayRecvData? Get() => mData.TryDequeue(out var oldest) ? oldest : null;
    }
}
