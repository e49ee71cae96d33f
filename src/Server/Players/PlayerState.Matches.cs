using VIDA;

namespace Server.Players;

internal sealed partial class PlayerState
{
    public Single<MatchNotes> MatchNotes { get; } = new("_matches");
    public Single<DraftNotes> Draft { get; } = new("_draft");
}

/// <summary>Wins in a row, within the present time of rewards and at all, and on which day the first win was rewarded.</summary>
internal sealed class MatchNotes
{
    public int Streak, Best, Schedule, StreakNow, BestNow;
    public long FirstWin;
    public string LastOther = "";
}

/// <summary>The last pool that was dealt to the player, what they took of it, and who of those fights.</summary>
internal sealed class DraftNotes
{
    public int Id, Deck;
    public long[] Pool = [], Picks = [], Party = [];
}
