using VIDA;

namespace Server.Players;

internal sealed partial class PlayerState
{
    public Single<MatchNotes> MatchNotes { get; } = new("_matches");
    public Single<DraftNotes> Draft { get; } = new("_draft");
    public Single<BelfryNotes> Belfry { get; } = new("_belfry");
}

/// <summary>Wins in a row, within the present time of rewards and at all, and on which day the first win was rewarded.</summary>
internal sealed class MatchNotes
{
    public int Streak, Best, Schedule, StreakNow, BestNow;
    public long FirstWin;
    public string LastOther = "";

    /// <summary>The season of drafts whose cup the player last fought for, and how that went.</summary>
    public int Cup, CupWins, CupLosses;
}

/// <summary>Where a player stands in the season of the belfry that they last took part in.</summary>
internal sealed class BelfryNotes
{
    public string Season = "";
    public int Floor = 1, Keys, Streak;

    /// <summary>The presents up to there have been given.</summary>
    public int Top = 1;
    public bool HasFought;

    /// <summary>What the last season brought has come by mail, and is still to be told.</summary>
    public bool HasGift;
}

/// <summary>The last pool that was dealt to the player, what they took of it, and who of those fights.</summary>
internal sealed class DraftNotes
{
    public int Id, Deck;
    public long[] Pool = [], Picks = [], Party = [];
}
