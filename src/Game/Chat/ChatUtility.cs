/*
 * Decides whether a message holds a telephone number, an e-mail address or a listed word.
 * ContainsIllegalWord tries the patterns first, then asks LoadInspectionMaster for the words,
 * which are read from an asset once and then kept in a static list.
 */
using System.Text.RegularExpressions;
using Jx;

namespace VIDA;

/// <summary>Finds what players may not write: ways to reach each other outside the game, and words on a list.</summary>
public static partial class ChatUtility
{
    public const string CHAT_INSPECTION_MASTER_PATH = "Data/ChatWord";

    /// <summary>
    /// Null until the whole list has been read without an error. After that the same list object
    /// goes to each caller, so changing it changes it for all.
    /// </summary>
    private static List<ChatInspectionMaster>? mCachedChatInspectionMaster;

    /// <summary>
    /// The patterns work even when the list can't be loaded. Listed words count only if the list is
    /// complete, so a half-read one refuses nothing by its words.
    /// </summary>
    public static bool ContainsIllegalWord(string? message)
    {
        if (string.IsNullOrEmpty(message)) return false;
        if (TelephoneNumber().IsMatch(message) || EmailAddress().IsMatch(message)) return true;
        var words = LoadInspectionMaster(out bool complete);
        return complete && words.Exists(word => word.reflection && !string.IsNullOrEmpty(word.word) && message.Contains(word.word, StringComparison.OrdinalIgnoreCase));
    }

    /// <summary>The list of words, which callers share. Incomplete ones are read again next time.</summary>
    public static List<ChatInspectionMaster> LoadInspectionMaster(out bool is_success)
    {
        is_success = true;
        if (mCachedChatInspectionMaster is not null) return mCachedChatInspectionMaster;
        is_success = false;
        if (AssetManager.LoadTextData(CHAT_INSPECTION_MASTER_PATH) is not { Length: > 0 } text)
        {
            DebugUtility.LogError($"ChatWindow Error:[{CHAT_INSPECTION_MASTER_PATH}] is Not Found or Not Data!");
            return [];
        }
        List<ChatInspectionMaster> words = [];
        try
        {
            // Rows without fields are passed over, and only a reflection of 1 makes a word count.
            foreach (var json in JSONParser.parseJSONArray<JSON_ChatInspectionMaster>(text) ?? throw new InvalidJSONException())
                if (json?.fields is { } fields) words.Add(new() { id = fields.id, word = fields.ngword, reflection = fields.reflection == 1 });
            is_success = true;
            return mCachedChatInspectionMaster = words;
        }
        catch (Exception e)
        {
            DebugUtility.LogWarning("ChatWindow/SetupInspectionMaster parse error! e=" + e);
            // Holds the rows read before the error. It isn't cached, and is_success is still
            // false.
            return words;
        }
    }

    /// <summary>
    /// Takes three groups joined by any of four dashes, such as 03-1234-5678, or ten or eleven
    /// digits in a row, also within a longer run.
    /// </summary>
    [GeneratedRegex(@"\d{1,4}(-|ー|‐|－)\d{1,4}(-|ー|‐|－)\d{4}|\d{10,11}")]
    private static partial Regex TelephoneNumber();

    [GeneratedRegex(@"(.)+@(.)+(\.|どっと|ドット|dot)(.*)")]
    private static partial Regex EmailAddress();

    public class ChatInspectionMaster
    {
        public int id;
        public string? word;

        /// <summary>The word counts.</summary>
        public bool reflection = true;
    }

    public class JSON_ChatInspectionMaster
    {
        public int pk;
        public Fields? fields;

        public class Fields
        {
            public int id;
            public string? ngword;
            public int reflection;
        }
    }
}
