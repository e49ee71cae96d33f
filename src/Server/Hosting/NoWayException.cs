namespace Server.Hosting;

/// <summary>The other game can't be reached. The message tells the player why and what to do.</summary>
public sealed class NoWayException(string message, Exception? cause = null) : Exception(message, cause);
