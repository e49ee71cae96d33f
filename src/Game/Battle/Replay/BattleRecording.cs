/*
 * Keeps a battle as JSON and checks whether it still runs the same way. Note stores a command with
 * the switches of that moment, and NoteResult adds a snapshot where a step ends a turn. Replay
 * builds a fresh battle from Start, gives it the commands in order and lets it record into a
 * second BattleRecording, whose snapshots are compared with the stored ones. Write and Read share
 * one format, so a change to it also affects recordings already written.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace VIDA;

/// <summary>A battle written down: its start, every command, and how it stood after each turn.</summary>
public sealed record BattleRecording(BattleStart Start)
{
    private static readonly JsonSerializerOptions Format = new()
    {
        IncludeFields = true,
        IgnoreReadOnlyProperties = true,
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull,
        Converters = { new JsonStringEnumConverter() },
    };

    public List<BattleCommand> Commands { get; init; } = [];

    /// <summary>The first is that of the start.</summary>
    public List<BattleSnapshot> Turns { get; init; } = [];

    /// <exception cref="JsonException">The text is no recording.</exception>
    public static BattleRecording Read(string text) => JsonSerializer.Deserialize<BattleRecording>(text, Format) is { Start.Maps: not null } recording
        && !recording.Turns.Contains(null!)
        ? recording
        : throw new JsonException("This is no recorded battle.");

    public string Write() => JsonSerializer.Serialize(this, Format);

    /// <summary>Fights the battle again by its commands. None when every turn ends as it did.</summary>
    /// <exception cref="InvalidOperationException">The start is refused, or a command makes no sense.</exception>
    public BattleDifference? Replay()
    {
        string why = "";
        var battle = Start.Build(text => why = text) ?? throw new InvalidOperationException($"The battle's start is refused. {why}");
        var again = battle.Recording = new BattleRecording(Start);
        try
        {
            // The number of snapshots compared so far. A command may add none, one or several, so
            // the inner loop catches up as far as both lists reach.
            int turn = 0;
            foreach (var command in Commands)
            {
                ((BattleStart.Kept)battle.Supplies).Switches = command.Switches;
                // The replay doesn't follow the log: steps such as EndTurn are commands of their
                // own here, so the records are thrown away.
                battle.Logs.Reset();
                command.GiveTo(battle);
                for (; turn < Math.Min(again.Turns.Count, Turns.Count); turn++)
                    if (Turns[turn].FirstDifference(again.Turns[turn]) is { } difference) return difference with { Turn = turn };
            }
            // The first snapshot is that of the start, hence the -1. With 5 stored and 4 new ones,
            // this reports 4 turns against 3, at turn 4.
            return again.Turns.Count == Turns.Count ? null : new BattleDifference("the battle", "turns", Turns.Count - 1, again.Turns.Count - 1, turn);
        }
        finally
        {
            battle.Release();
        }
    }

    /// <summary>
    /// The switches can change between commands, so each command carries all four. On replay GiveTo
    /// sets the two of the battle, and Replay sets those of Supplies.
    /// </summary>
    internal void Note(BattleCommand command, BattleCore battle) => Commands.Add(command with
    {
        Switches = (battle.IsAutoBattle ? BattleSwitches.Auto : 0) | (battle.RequestAutoBattle ? BattleSwitches.AutoRequested : 0) |
                   (battle.Supplies.AutoUsesSkills ? BattleSwitches.AutoUsesSkills : 0) | (battle.Supplies.AutoSeeksTreasure ? BattleSwitches.AutoSeeksTreasure : 0),
    });

    internal void NoteResult(BattleStep step, BattleCore battle)
    {
        // Has to be asked after the step is done, as the snapshot shows the battle as it then
        // stands. A Skill step adds none while the MapStart flag is set, but does if it leaves the
        // flag unset.
        bool ends = step is BattleStep.MapStart or BattleStep.EndTurn or BattleStep.EndCast || !battle.IsBattleFlag(BattleCore.EBattleFlag.MapStart);
        if (ends) Turns.Add(BattleSnapshot.Of(battle));
    }
}
