/*
 * Keeps the arena's opponents, rankings and battle history, with one Deserialize overload for each
 * kind of answer. Both opponent answers write to mArenaPlayers, so the later one replaces the
 * earlier. The getters build new arrays, so a caller can reorder its copy without touching the
 * stored list, though the entries are shared.
 */
namespace VIDA;

// The arena's lists as the server last sent them.
public partial class GameManager
{
    /// <summary>
    /// Indexed by the ranking's type, so only 0 and 1 are valid.
    /// </summary>
    private readonly List<ArenaPlayer>[] mArenaRanking = [[], []];
    private List<ArenaPlayer> mArenaPlayers = [];
    private List<ArenaPlayerHistory> mArenaHistory = [];

    public ArenaPlayer[] ArenaPlayers => [.. mArenaPlayers];

    public ArenaPlayer? FindArenaPlayer(string? fuid) => string.IsNullOrEmpty(fuid) ? null : mArenaPlayers.Find(player => player.FUID == fuid);

    /// <param name="type">0 for everybody, 1 for friends.</param>
    public ArenaPlayer[] GetArenaRanking(int type) => [.. mArenaRanking[type]];

    public ArenaPlayerHistory[] GetArenaHistory() => [.. mArenaHistory];

    public bool Deserialize(Json_ArenaPlayers? json)
    {
        // The list is replaced whatever the player's own Deserialize returns.
        mArenaPlayers = Opponents(json?.coloenemies);
        return mPlayer.Deserialize(json);
    }

    public bool Deserialize(Json_ArenaEnemies? json)
    {
        mArenaPlayers = Opponents(json?.coloenemies);
        return mPlayer.Deserialize(json);
    }

    /// <param name="goesOn">These places follow those that are there.</param>
    public bool Deserialize(JSON_ArenaRanking? json, int type, bool goesOn = false)
    {
        // A first page clears the list; a following page passes goesOn and is added behind it.
        if (!goesOn) mArenaRanking[type].Clear();
        mArenaRanking[type].AddRange(Opponents(json?.coloenemies));
        return true;
    }

    public bool Deserialize(JSON_ArenaHistory? json)
    {
        mArenaHistory = Readable(json?.colohistories, static (ArenaPlayerHistory battle, Json_ArenaPlayerHistory row) => battle.Deserialize(row));
        return true;
    }

    private static List<ArenaPlayer> Opponents(Json_ArenaPlayer[]? rows) => Readable(rows, static (ArenaPlayer player, Json_ArenaPlayer row) => player.Deserialize(row));
}
