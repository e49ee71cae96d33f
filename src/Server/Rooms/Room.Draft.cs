namespace Server.Rooms;

internal sealed partial class Room
{
    /// <summary>From which the host wants to deal; none for what the room says itself.</summary>
    public int? Deck { get; set; }

    /// <summary>The pool that both players pick from.</summary>
    public DraftDeal? Deal { get; set; }
}

/// <param name="First">Who picks first.</param>
internal sealed record DraftDeal(int Deck, ReqVersusDraft.ResponseUnit[] Units, long First)
{
    public Dictionary<long, long[]> Taken { get; } = [];
}
