using System.Globalization;
using Server.Features;
using Server.Players;

namespace Server.Calls;

/// <summary>Other players, and what all have in common. What a call changes there is saved with the rest, or not at all.</summary>
internal sealed partial class Call
{
    /// <summary>Where players meet. What a call changes there stays even if the call fails, so it checks first.</summary>
    public Rooms.RoomService Rooms { get; init; } = null!;

    public Commons Commons => Settled().Commons;

    /// <summary>All who have a name, the one who asks and the <see cref="Neighbours"/> among them, by id.</summary>
    public IEnumerable<PlayerState> Everybody => Settled().Ids().Select(players.Get).Where(HasName);

    public IEnumerable<PlayerState> Others => Everybody.Where(other => other.Id != Who.Player);

    /// <summary>The player whom clients know by that "fuid" or "cuid", or null.</summary>
    public PlayerState? FindPlayer(string? uid) => long.TryParse(uid, NumberStyles.None, CultureInfo.InvariantCulture, out long id) ? FindPlayer(id) : null;

    public PlayerState? FindPlayer(long id) => Settled().Knows(id) && players.Get(id) is var found && HasName(found) ? found : null;

    /// <summary>This call as if another player had made it: to give them something, or to let a neighbour act.</summary>
    public Call As(long id) => new(request, new Accounts.Identity("", id, ""), accounts, players, options) { Host = Host, Sender = Sender, Rooms = Rooms };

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
