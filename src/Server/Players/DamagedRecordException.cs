namespace Server.Players;

/// <summary>What was stored can't be read: the file was harmed, not the request that asked for it.</summary>
internal sealed class DamagedRecordException(long player, string section, string key, Exception cause)
    : IOException($"The record {section}/{key} of player {player} can't be read. {cause.Message}", cause);
