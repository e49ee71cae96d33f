/*
 * Gathers evidence of a shared battle falling out of step and sends it as one log record. Add
 * pairs the local check with the host's, MessagePack turns both into unit lists and keeps the
 * pairs that differ, and AddLog appends the orders taken from the buffer. All of it collects in
 * one Message, which Send writes as JSON into the msg entry. Send doesn't clear the Message, so a
 * second call would repeat what the first one sent.
 */
using Tracewell;
using static VIDA.SceneBattle;

namespace VIDA;

/// <summary>Tells the log service where a shared battle went another way than the host's, and what was ordered before.</summary>
public class SequenceErrorSendLogMessage
{
    // Walking about is most of what players send, and changes nothing until it ends.
    private static readonly EMultiPlayCommand[] Unimportant =
    [
        EMultiPlayCommand.NOP, EMultiPlayCommand.MOVE_START, EMultiPlayCommand.MOVE, EMultiPlayCommand.GRID_XY,
        EMultiPlayCommand.GRID_EVENT, EMultiPlayCommand.UNIT_XYDIR,
    ];

    public readonly Message message = new();

    public void Add(MultiPlayCheck my, MultiPlayCheck host) => message.Add(new MessagePack(my, host));

    /// <summary>Empties the buffer.</summary>
    public void AddLog(MultiSendLogBuffer logBuffer)
    {
        while (logBuffer.Get() is { } received)
        {
            // The index counts in the unfiltered list, because MessageLog uses it to look into the
            // arrays that run beside c.
            foreach (var (i, command) in (received.c ?? []).Index())
                if (!Unimportant.Contains((EMultiPlayCommand)command)) message.logs.Add(new MessageLog(received, i));
        }
    }

    public void Send()
    {
        var generator = new FlowNode_SendLogMessage.SendLogGenerator();
        generator.AddCommon(true, false, false, true);
        generator.Add("msg", RecordJson.Write(message));
        FlowNode_SendLogMessage.SendLogMessage(generator, "MultiSequenceError", Logger.Destination.ActionLog);
    }

    /// <summary>
    /// A null array has a null length, which fails the comparison, so missing and short arrays both
    /// give the fallback.
    /// </summary>
    private static int At(int[]? values, int index, int otherwise = 0) => index < values?.Length ? values[index] : otherwise;

    public class Message
    {
        /// <summary>
        /// Read once, when the Message is created; without a scene or a current quest at that
        /// moment it stays empty.
        /// </summary>
        public string questId = Instance.OrNull()?.CurrentQuest?.iname ?? "";
        public List<MessagePack> messages = [];
        public List<MessageLog> logs = [];

        public void Add(MessagePack pack) => messages.Add(pack);
    }

    public class MessagePack
    {
        public List<MesageUnitDiff> diff;
        public MessageData my;
        public MessageData host;

        public MessagePack(MultiPlayCheck own, MultiPlayCheck hosts)
        {
            (my, host) = (new MessageData(own), new MessageData(hosts));
            // Zip pairs by position and stops at the shorter list. Pairs that come out as
            // FailedIID are dropped just like equal ones.
            diff = [.. my.units.Zip(host.units, static (a, b) => new MesageUnitDiff(a, b)).Where(static pair => pair.my.IsEqual(pair.host) == MessageUnit.EqualType.NotEqual)];
        }
    }

    public class MessageData(MultiPlayCheck check)
    {
        public int playerID = check.playerID;
        public int playerIndex = check.playerIndex;
        public int turn = check.battleTurn;
        public MessageUnit[] units = UnitsOf(check);
        public string rnd = check.rnd ?? "";

        private static MessageUnit[] UnitsOf(MultiPlayCheck check)
        {
            // The longest array decides, and gaps become 0: with three hp values and two gx values
            // there are three units, the last at x 0.
            int count = new[] { check.hp, check.gx, check.gy, check.dir }.Max(static values => values?.Length ?? 0);
            // A check holds no names or ids, so both sides take them from the local battle as it
            // stands now, by position. Without a battle they are empty and 0.
            var all = Instance.OrNull()?.Battle?.AllUnits;
            return
            [
                .. from i in Enumerable.Range(0, count)
                   let unit = all?.ElementAtOrDefault(i)
                   select new MessageUnit(unit?.UnitParam.iname ?? "", unit?.UnitData.UniqueID ?? 0, At(check.hp, i), At(check.gx, i), At(check.gy, i), At(check.dir, i)),
            ];
        }
    }

    public class MesageUnitDiff(MessageUnit own, MessageUnit hosts)
    {
        public MessageUnit my = own;
        public MessageUnit host = hosts;
    }

    public class MessageUnit(string name, long id, int health, int column, int row, int direction)
    {
        public string iname = name;
        public long iid = id;
        public int hp = health;
        public int x = column;
        public int y = row;
        public int dir = direction;

        public enum EqualType
        {
            FailedIID,
            Equal,
            NotEqual,
        }

        /// <summary>
        /// The numbers are compared only if both sides mean the same unit: equal iid with hp 120
        /// against 100 gives NotEqual. The name plays no part.
        /// </summary>
        public EqualType IsEqual(MessageUnit other) => iid != other.iid ? EqualType.FailedIID
            : (hp, x, y, dir) == (other.hp, other.x, other.y, other.dir) ? EqualType.Equal
            : EqualType.NotEqual;
    }

    /// <summary>One order of a message.</summary>
    public class MessageLog(MultiPlayRecvData received, int index)
    {
        /// <summary>
        /// The index must lie within c, which isn't checked here; the other arrays may be shorter
        /// or missing.
        /// </summary>
        public string c = ((EMultiPlayCommand)received.c[index]).ToString();
        public int turn = received.b;
        public int ui = received.uid;
        /// <summary>
        /// Falls back to -1, as 0 could be a real value.
        /// </summary>
        public int ti = At(received.u, index, -1);
        public string s = received.s?.ElementAtOrDefault(index) ?? "";
        public string i = received.i?.ElementAtOrDefault(index) ?? "";
        public int gx = At(received.gx, index);
        public int gy = At(received.gy, index);
        public bool ul = At(received.ul, index) == 1;
        public int d = At(received.d, index);
    }
}
