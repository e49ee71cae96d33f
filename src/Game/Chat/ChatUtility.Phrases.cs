/*
 * Loads and stores the ready-made phrases by position. A phrase equal to its default is stored as
 * an empty string, and loading puts the default of the current language back in its place. Store
 * and LoadChatTemplateMessage therefore have to agree on this.
 */
namespace VIDA;

// Ready-made phrases, which the player may change. Those that are changed are kept on the device; the others follow the language.
public static partial class ChatUtility
{
    public static Json_ChatTemplateData LoadChatTemplateMessage()
    {
        // With nothing stored yet, the defaults are stored and returned.
        if (PlayerPrefsUtility.GetRecord<Json_ChatTemplateData>(PlayerPrefsUtility.CHAT_TEMPLATE_MESSAGE) is not { } stored) return CreateNewTemplateMessagePrefsData();
        var defaults = GetDefaultTemplateMessageList();
        // With defaults A, B and stored "", X, Y the result is A, X, Y: phrases beyond the
        // defaults are kept.
        stored.messages = [.. defaults.Select((phrase, i) => stored.messages.ElementAtOrDefault(i) is { Length: > 0 } own ? own : phrase), .. stored.messages.Skip(defaults.Count)];
        return stored;
    }

    public static void SaveTemplateMessage(Json_ChatTemplateData new_prefs_data)
    {
        // Stored before the open window is told to load its phrases again.
        Store(new_prefs_data);
        ChatWindow.Current?.LoadTemplateMessage();
    }

    public static Json_ChatTemplateData CreateNewTemplateMessagePrefsData()
    {
        var phrases = new Json_ChatTemplateData { messages = [.. GetDefaultTemplateMessageList()] };
        Store(phrases);
        return phrases;
    }

    /// <summary>
    /// Keys count up from 1 and the first missing one ends the list, so the numbers may not have
    /// gaps.
    /// </summary>
    public static List<string> GetDefaultTemplateMessageList()
    {
        List<string> phrases = [];
        while (LocalizedText.Get($"sys.CHAT_DEFAULT_TEMPLATE_MESSAGE_{phrases.Count + 1}", out bool found) is var text && found) phrases.Add(text);
        return phrases;
    }

    private static void Store(Json_ChatTemplateData phrases)
    {
        var defaults = GetDefaultTemplateMessageList();
        var own = new Json_ChatTemplateData { messages = [.. phrases.messages.Select((phrase, i) => phrase == defaults.ElementAtOrDefault(i) ? "" : phrase)] };
        PlayerPrefsUtility.SetString(PlayerPrefsUtility.CHAT_TEMPLATE_MESSAGE, RecordJson.Write(own));
    }

    public class Json_ChatTemplateData
    {
        public string[] messages = [];
    }
}
