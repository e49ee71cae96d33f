namespace VIDA;

// What the games of a battle tell each other. Each works out the whole battle; only orders travel.
public partial class SceneBattle
{
    public enum EMultiPlayRecvDataHeader
    {
        NOP, INPUT, CHECK, GOODJOB, CONTINUE, IGNORE_MY_DISCONNECT, FINISH_LOAD, REQUEST_RESUME, RESUME_INFO, RESUME_SUCCESS, SYNC, SYNC_RESUME, VS_RETIRE,
        VS_RETIRE_COMFIRM, OTHERPLAYER_DISCONNECT = 17, DAMAGE, START_AUTO, NUM,
    }

    /// <summary>One step of a player's order. Messages of other kinds put their own values into the same fields.</summary>
    public sealed class MultiPlayInput
    {
        /// <summary>The turn, and the number of the message that brought it.</summary>
        public int b, t;

        /// <summary>The command, a unit, a cell, whether the aim follows the unit, a direction or the kind of action, and damage.</summary>
        public int c, u = -1, gx, gy, ul, d = 1, dm;

        /// <summary>A skill and an item.</summary>
        public string s = "", i = "";

        public EMultiPlayCommand Command => (EMultiPlayCommand)c;

        public bool IsValid(BattleCore battle)
        {
            var master = GameManager.Instance.MasterParam;
            return b >= 0 && t >= 0 && c is >= 0 and < (int)EMultiPlayCommand.NUM && u >= -1 && u < battle.AllUnits.Count &&
                s is not null && (s == "" || master.FindSkillParam(s) is not null) && i is not null && (i == "" || master.GetItemParam(i, false) is not null) &&
                battle.CurrentMap?[gx, gy] is not null && (Command == EMultiPlayCommand.ENTRY_BATTLE ? d is >= 1 and <= 4 : d is >= 0 and <= 3);
        }
    }

    public partial class MultiPlayRecvData
    {
        private static readonly MultiPlayInput Usual = new();

        public EMultiPlayRecvDataHeader Header => (EMultiPlayRecvDataHeader)h;

        public IEnumerable<MultiPlayInput> Inputs => (c ?? []).Select((command, k) => new MultiPlayInput
        {
            b = b, c = command, u = At(u, k, Usual.u), s = At(s, k, ""), i = At(i, k, ""), gx = At(gx, k, 0), gy = At(gy, k, 0), ul = At(ul, k, 0), d = At(d, k, Usual.d),
        });

        /// <summary>A field in which nobody differs from a new input is left out. Of an order's steps only the latest of each kind count, but every action.</summary>
        public static MultiPlayRecvData Of(EMultiPlayRecvDataHeader header, int unitID, IReadOnlyList<MultiPlayInput> all)
        {
            if (header == EMultiPlayRecvDataHeader.INPUT)
                all = [.. all.Where((one, k) => one.Command == EMultiPlayCommand.ENTRY_BATTLE || !all.Skip(k + 1).Any(later => later.c == one.c))];
            return new()
            {
                h = (int)header, uid = unitID, c = Column(static one => one.c), u = Column(static one => one.u), s = Column(static one => one.s),
                i = Column(static one => one.i), gx = Column(static one => one.gx), gy = Column(static one => one.gy), ul = Column(static one => one.ul),
                d = Column(static one => one.d), dm = Column(static one => one.dm),
            };

            T[] Column<T>(Func<MultiPlayInput, T> field) => all.All(one => Equals(field(one), field(Usual))) ? null! : [.. all.Select(field)];
        }

        private static T At<T>(T[]? values, int index, T otherwise) => index < values?.Length ? values[index] : otherwise;
    }

    public partial class MultiPlayCheck
    {
        public static MultiPlayCheck Of(MultiPlayRecvData message) => new()
        {
            playerID = message.pid, playerIndex = message.pidx, battleTurn = message.b, hp = message.c, gx = message.gx, gy = message.gy, dir = message.d,
            rnd = message.s?.FirstOrDefault(),
        };

        public bool IsEqual(MultiPlayCheck other)
        {
            string? differs = battleTurn != other.battleTurn ? nameof(battleTurn) : !Same(hp, other.hp) ? nameof(hp) : !Same(gx, other.gx) ? nameof(gx)
                : !Same(gy, other.gy) ? nameof(gy) : !Same(dir, other.dir) ? nameof(dir)
                : !string.IsNullOrEmpty(rnd) && !string.IsNullOrEmpty(other.rnd) && rnd != other.rnd ? nameof(rnd) : null;
            if (differs is not null) DebugUtility.LogError($"{differs} not match\n{this}\n{other}");
            return differs is null;

            static bool Same(int[]? one, int[]? two) => one is null || two is null ? one == two : one.SequenceEqual(two);
        }

        public override string ToString()
        {
            return $"pid:{playerID}pidx:{playerIndex} bt:{battleTurn} gx:{List(gx)} gy:{List(gy)} hp:{List(hp)} dir:{List(dir)}" +
                (string.IsNullOrEmpty(rnd) ? "" : " rnd:" + rnd);

            static string List(int[]? values) => values is null ? "[null]" : string.Concat(values.Select(static value => value + ","));
        }
    }
}
