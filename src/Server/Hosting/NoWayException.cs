namespace Server.Hosting;

/// <summary>The game can't begin, or its friends can't come in. The message tells the player why and what to do, in their language.</summary>
/// <param name="text">Its name in the table "embed".</param>
/// <param name="values">What is put into it.</param>
public sealed class NoWayException(string text, Exception? cause = null, params object[] values) : Exception(null, cause)
{
    // Looked up by whoever tells it, since the tables belong to the game's own thread.
    public override string Message => LocalizedText.Get("embed." + text, values);

    /// <summary>Somebody is there, so it doesn't help to wait until the friend opens the game.</summary>
    public bool IsRefusal => text is "JOIN_OTHER_GAME" or "JOIN_OTHER_VERSION" or "JOIN_OTHER_NUMBER" or "JOIN_OLD_LINE";

    public bool HasHungUp => text is "JOIN_HUNG_UP";

    /// <summary>Trying again can't help: it takes another line or another version.</summary>
    public bool IsFinal => text is "JOIN_NO_LINE" or "JOIN_OLD_LINE" or "SAVE_NEWER";
}
