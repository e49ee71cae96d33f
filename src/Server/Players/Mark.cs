namespace Server.Players;

/// <summary>
/// What a stored record counts on a board, such as a ranking; the higher, the better. Marks are kept in order beside the records, so
/// that nobody has to load all players to know who is first. A section says which marks its records have.
/// </summary>
internal readonly record struct Mark(string Board, long Score);
