/*
 * Flow graph nodes that look at the state of the guild raid and leave through the output pin that
 * matches it. Most derive from Flownode_GuildRaidState, whose OnActivate finds the
 * GuildRaidManager and lets PinFor choose the pin. Flownode_GuildRaidSchedule stands apart and
 * asks GameManager. The nodes only read state and change none. Each pin constant is used both in
 * the Pin attribute and in the choice, so the two can't drift apart, but graphs that are already
 * wired depend on the numbers.
 */
using static VIDA.GuildRaidManager;

namespace VIDA;

/// <summary>Goes on by how the raid stands.</summary>
[Pin(PIN_ASK, "Start", PinTypes.Input, 1)]
[Pin(PIN_ERROR, "Error", PinTypes.Output, 900)]
public abstract class Flownode_GuildRaidState : FlowNode
{
    public const int PIN_ASK = 1, PIN_ERROR = 900;

    /// <summary>
    /// Other input pins are ignored. Without a manager the flow leaves through PIN_ERROR, so a
    /// graph should wire that pin too.
    /// </summary>
    public override void OnActivate(int pinID)
    {
        if (pinID == PIN_ASK) ActivateOutputLinks(GuildRaidManager.Instance is { } raid ? PinFor(raid) : PIN_ERROR);
    }

    /// <summary>
    /// Called only once a manager has been found, so raid is never null here. The result should be
    /// one of the output pins declared on the subclass.
    /// </summary>
    protected abstract int PinFor(GuildRaidManager raid);
}

/// <summary>Whether the player can still attack today.</summary>
[NodeType("GuildRaid/BattlePoint", DefaultNodeColor)]
[Pin(PIN_NONE_LEFT, "Today End", PinTypes.Output, 101)]
[Pin(PIN_NONE_USED, "No Challenge", PinTypes.Output, 102)]
[Pin(PIN_SOME_USED, "Challenge", PinTypes.Output, 103)]
[Pin(PIN_CLOSED, "NoBattleSchedule", PinTypes.Output, 104)]
public class Flownode_GuildRaidBattlePoint : Flownode_GuildRaidState
{
    public const int PIN_NONE_LEFT = 101, PIN_NONE_USED = 102, PIN_SOME_USED = 103, PIN_CLOSED = 104;

    /// <summary>
    /// The order of the tests decides. A closed schedule wins over any count of points. Then, with
    /// a MaxBp of 3, a ChallengedBp of 3 gives 101, 0 gives 102 and 1 gives 103. If both are 0, the
    /// first comparison already holds and the answer is 101, not 102.
    /// </summary>
    protected override int PinFor(GuildRaidManager raid) => !GameManager.Instance.IsGuildRaidBattleSchedule(raid.PeriodId) ? PIN_CLOSED
        : raid.MaxBp == raid.ChallengedBp ? PIN_NONE_LEFT : raid.ChallengedBp == 0 ? PIN_NONE_USED : PIN_SOME_USED;
}

/// <summary>Whether the guild has beaten every boss of the season.</summary>
[NodeType("GuildRaid/CheckFinish", DefaultNodeColor)]
[Pin(PIN_FINISHED, "End GuildRaid", PinTypes.Output, 101)]
[Pin(PIN_GOES_ON, "Not End GuildRaid", PinTypes.Output, 102)]
public class Flownode_GuildRaidCheckFinish : Flownode_GuildRaidState
{
    public const int PIN_FINISHED = 101, PIN_GOES_ON = 102;

    protected override int PinFor(GuildRaidManager raid) => raid.IsFinishGuildRaid ? PIN_FINISHED : PIN_GOES_ON;
}

/// <summary>Whether a party goes on from the last boss, which costs no attempt.</summary>
[NodeType("GuildRaid/ForceDeck", DefaultNodeColor)]
[Pin(PIN_FORCED, "ForceDeck", PinTypes.Output, 101)]
[Pin(PIN_FREE, "Not ForceDeck", PinTypes.Output, 102)]
public class Flownode_GuildRaidForcedDeck : Flownode_GuildRaidState
{
    public const int PIN_FORCED = 101, PIN_FREE = 102;

    protected override int PinFor(GuildRaidManager raid) => raid.IsForcedDeck ? PIN_FORCED : PIN_FREE;
}

/// <summary>Which season's rankings the player looks at.</summary>
[NodeType("GuildRaid/RankingMode", DefaultNodeColor)]
[Pin(PIN_CURRENT, "Current", PinTypes.Output, 100)]
[Pin(PIN_HISTORY, "History", PinTypes.Output, 101)]
public class Flownode_GuildRaidRankingMode : Flownode_GuildRaidState
{
    public const int PIN_CURRENT = 100, PIN_HISTORY = 101;

    /// <summary>
    /// Only Previous leads to the history pin; every other ranking type counts as current.
    /// </summary>
    protected override int PinFor(GuildRaidManager raid) => raid.RankingType == GuildRaidRankingType.Previous ? PIN_HISTORY : PIN_CURRENT;
}

/// <summary>Whether the bosses can be fought now. This can be asked without the raid's room, too.</summary>
[NodeType("GuildRaid/GuildRaidSchedule", DefaultNodeColor)]
[Pin(1, "Set", PinTypes.Input, 1)]
[Pin(PIN_OPEN, "GuildRaid Open", PinTypes.Output, 101)]
[Pin(PIN_OPEN_NOW, "GuildRaid OpenSchedule", PinTypes.Output, 102)]
[Pin(PIN_OVER, "GuildRaid Close", PinTypes.Output, 103)]
[Pin(PIN_RESTS, "GuildRaid CloseShedule", PinTypes.Output, 104)]
public class Flownode_GuildRaidSchedule : FlowNode
{
    /// <summary>
    /// The numbers don't follow the order of GuildRaidScheduleType by rule; the switch below ties
    /// each value to its pin.
    /// </summary>
    public const int PIN_OPEN = 101, PIN_OPEN_NOW = 102, PIN_OVER = 103, PIN_RESTS = 104;

    public override void OnActivate(int pinID)
    {
        if (pinID != 1) return;
        // Open is a season without daily openings, while OpenSchedule and CloseSchedule tell
        // whether one of them is running, as ConfirmScheduleType sets them apart. Close and any
        // value not named here fall to PIN_OVER, so a new schedule type needs its own case.
        ActivateOutputLinks(GameManager.Instance.GetGuildRaidPeriodScheduleType() switch
        {
            GuildRaidScheduleType.Open => PIN_OPEN,
            GuildRaidScheduleType.OpenSchedule => PIN_OPEN_NOW,
            GuildRaidScheduleType.CloseSchedule => PIN_RESTS,
            _ => PIN_OVER,
        });
    }
}
