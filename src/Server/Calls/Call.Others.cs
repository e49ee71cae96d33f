using System.Globalization;
using Server.Features;
using Server.Players;

namespace Server.Calls;

/// <summary>Other players, and what all have in common. What a call changes there is saved with the rest, or not at all.</summary>
internal sealed partial class Call
{
    private const int MostCompany = 100;

    /// <summary>Where players meet. What a call changes there stays even if the call fails, so it checks first.</summary>
    public Rooms.RoomService Rooms { get; init; } = null!;

    public Commons Commons => Settled().Commons;

    /// <summary>The players whom the server plays itself.</summary>
    public IEnumerable<PlayerState> Locals => Neighbours.Ids.Where(Settled().Knows).Select(players.Get);

    /// <summary>Some to meet, by id: the <see cref="Locals"/> and those players who were here last. Nobody counts on finding somebody else among them.</summary>
    public IEnumerable<PlayerState> Company => Settled().Boards.First(PlayerState.Notes.SeenLast, Neighbours.FirstId, MostCompany).Select(static mark => mark.Player)
        .Where(id => id != Who.Player).Order().Select(players.Get).Where(HasName).Concat(Locals.Where(local => local.Id != Who.Player));

    /// <summary>Those whose name begins so, the shortest first.</summary>
    public IEnumerable<PlayerState> Named(string beginning, int count) => Settled().Boards.On(PlayerState.BoardOfName(beginning), count + 1)
        .Where(id => id != Who.Player).Select(players.Get);

    /// <summary>A ranking of all whose records have marks on a board.</summary>
    /// <param name="ofLocal">What the neighbours have there, if that is reckoned rather than stored; null for those who aren't on it.</param>
    public Ladder Ladder(string board, Func<PlayerState, long?>? ofLocal = null) => new(Settled(), board, ofLocal is null ? null : Locals.Select(local => (local, ofLocal(local))));

    /// <summary>The player whom clients know by that "fuid" or "cuid", or null.</summary>
    public PlayerState? FindPlayer(string? uid) => long.TryParse(uid, NumberStyles.None, CultureInfo.InvariantCulture, out long id) ? FindPlayer(id) : null;

    public PlayerState? FindPlayer(long id) => Settled().Knows(id) && players.Get(id) is var found && HasName(found) ? found : null;

    /// <summary>Whether a player has got as far as a name.</summary>
    public bool HasBegun(long id) => players.Knows(id) && HasName(players.Get(id));

    /// <summary>This call as if another player had made it: to give them something, or to let a neighbour act.</summary>
    public Call As(long id) => new(request, new Accounts.Identity("", id, ""), accounts, players, options) { Host = Host, Sender = Sender, Rooms = Rooms, Unpayable = Unpayable };

    /// <summary>The same call, to be tried again without something that is owed.</summary>
    public Call Without(Due unpayable) => new(request, who, accounts, players, options)
    {
        Host = Host, Sender = Sender, Rooms = Rooms, IsAtHome = IsAtHome, Proven = Proven, SealedPassword = SealedPassword, Unpayable = [.. Unpayable, unpayable],
    };

    private static bool HasName(PlayerState player) => !string.IsNullOrEmpty(player.Data.Now.name);

    // The neighbours move in when somebody first looks for company.
    private PlayerBook Settled()
    {
        if (players.Commons.Own.Now.HasNeighbours) return players;
        players.Commons.Own.Change().HasNeighbours = true;
        Neighbours.MoveIn(this);
        return players;
    }
}
