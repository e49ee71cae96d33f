namespace VIDA;

/// <summary>
/// After each player's turn the games wait for each other, and there they may stop for somebody who wants to come back. They hear of that at
/// different moments. So the first word of each says whether it knows, and they stop if all knew: everybody hears these words, and decides alike.
/// </summary>
internal sealed class TurnSync
{
    private readonly Dictionary<int, (int Turn, bool Knows)> others = [];
    private (int Turn, bool Knows) own = (-1, false);

    /// <summary>Whether this game's word is that it would stop. It stays so, however often it is repeated.</summary>
    public bool WouldStop => own.Knows;

    /// <summary>Whether all stop here. It is known once all have arrived; what somebody said before leaving still counts, since others may have gone on by it.</summary>
    public bool Stops => own.Knows && others.Values.All(other => other.Turn < own.Turn || other == own);

    /// <summary>This game has come to the end of a turn. Where they have stopped already they go on, and who asks now waits for the next one.</summary>
    public void Arrive(int turn, bool knows) => own = (turn, knows && turn != own.Turn);

    /// <summary>Nobody waits to come back any more, and this game may not even have stopped yet.</summary>
    public void GoOn() => own.Knows = false;

    /// <summary>Another one says so. Its word is repeated, and may come late.</summary>
    public void Hear(int seat, int turn, bool knows)
    {
        if (!others.TryGetValue(seat, out var last) || turn >= last.Turn) others[seat] = (turn, knows);
    }

    public bool HasArrived(int seat) => others.TryGetValue(seat, out var last) && last.Turn >= own.Turn;
}
