/*
 * Masks telephone numbers, e-mail addresses and listed words in chat text, and loads the channel
 * list on demand. Both public replacing methods go through Mask and differ only in how they treat
 * case. The two patterns are shared with ContainsIllegalWord, so what is refused there is what
 * gets hidden here.
 */
using System.Text.RegularExpressions;
using Jx;

namespace VIDA;

// Hiding what may not be written, and the files that chat needs.
public static partial class ChatUtility
{
    public const string CHAT_CHANNEL_MASTER_PATH = "Data/Channel";

    private static readonly List<Regex> mRegexFilters = [TelephoneNumber(), EmailAddress()];

    public static List<string> FilterAccordingToRegex(string text, List<Regex> regexFilters) =>
        [.. regexFilters.SelectMany(filter => filter.Matches(text)).Select(static match => match.Value)];

    /// <summary>
    /// A piece that occurs twice is listed twice. That is harmless to Mask, as the first
    /// replacement covers both.
    /// </summary>
    public static string[] GetIllegalWord(string text) => [.. FilterAccordingToRegex(text, mRegexFilters)];

    /// <summary>Words are found whatever their case. They count as they are written, not as patterns.</summary>
    public static string ReplaceIllegalWordsWithSubstitute(string message, List<ChatInspectionMaster>? inInspectionData, char replacementChar) =>
        Mask(message, inInspectionData, replacementChar.ToString(), StringComparison.OrdinalIgnoreCase);

    public static string ReplaceNGWord(string text, List<ChatInspectionMaster>? words, string substitute) => Mask(text, words, substitute, StringComparison.Ordinal);

    /// <summary>
    /// True means that the hub holds channels, whether from before or from this call. A missing
    /// hub, an empty asset or a parse error is logged and gives false, so a later call tries again.
    /// </summary>
    public static bool SetupChatChannelMaster()
    {
        if (GameManager.GetInstanceIfInitialized() is not { } hub)
        {
            DebugUtility.LogError("ChatWindow Error:gm is NotInstance!");
            return false;
        }
        if (hub.GetChatChannelMaster().Length > 0) return true;
        if (AssetManager.LoadTextData(CHAT_CHANNEL_MASTER_PATH) is not { Length: > 0 } text)
        {
            DebugUtility.LogError($"ChatWindow Error:[{CHAT_CHANNEL_MASTER_PATH}] is Not Found or Not Data!");
            return false;
        }
        try
        {
            return JSONParser.parseJSONArray<Json_ChatChannelMasterParam>(text) is { } channels
                && hub.Deserialize(GameUtility.Config_Language!, new JSON_ChatChannelMaster { channels = channels! });
        }
        catch (Exception e)
        {
            DebugUtility.LogError(e.ToString());
            return false;
        }
    }

    /// <summary>
    /// Patterns are searched once, in the text as it came, before listed words can break up a
    /// number. Each character found gives one substitute: with "*", "090-1234-5678" becomes 13
    /// asterisks.
    /// </summary>
    private static string Mask(string text, List<ChatInspectionMaster>? words, string substitute, StringComparison how)
    {
        foreach (string found in GetIllegalWord(text)) text = Hide(found, StringComparison.Ordinal);
        foreach (var entry in words ?? [])
            if (entry is { reflection: true, word.Length: > 0 }) text = Hide(entry.word, how);
        return text;

        // Reads the current text on each call, so replacements build on one another.
        string Hide(string part, StringComparison comparison) => text.Replace(part, string.Concat(Enumerable.Repeat(substitute, part.Length)), comparison);
    }
}
