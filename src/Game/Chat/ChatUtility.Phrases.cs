namespace VIDA;

// Ready-made phrases, which the player may change. They are kept on the device.
public static partial class ChatUtility
{
    public static Json_ChatTemplateData LoadChatTemplateMessage()
    {
        if (PlayerPrefsUtility.GetRecord<Json_ChatTemplateData>(PlayerPrefsUtility.CHAT_TEMPLATE_MESSAGE) is not { } stored) return CreateNewTemplateMessagePrefsData();
        var defaults = GetDefaultTemplateMessageList();
        if (stored.messages.Length >= defaults.Count) return stored;
        stored.messages = [.. stored.messages, .. defaults.Skip(stored.messages.Length)];
        Store(stored);
        return stored;
    }

    public static void SaveTemplateMessage(Json_ChatTemplateData new_prefs_data)
    {
        Store(new_prefs_data);
        ChatWindow.Current?.LoadTemplateMessage();
    }

    public static Json_ChatTemplateData CreateNewTemplateMessagePrefsData()
    {
        var phrases = new Json_ChatTemplateData { messages = [.. GetDefaultTemplateMessageList()] };
        Store(phrases);
        return phrases;
    }

    public static List<string> GetDefaultTemplateMessageList()
    {
        List<string> phrases = [];
        while (LocalizedText.Get($"sys.CHAT_DEFAULT_TEMPLATE_MESSAGE_{phrases.Count + 1}", out bool found) is var text && found) phrases.Add(text);
        return phrases;
    }

    private static void Store(Json_ChatTemplateData phrases) => PlayerPrefsUtility.SetString(PlayerPrefsUtility.CHAT_TEMPLATE_MESSAGE, RecordJson.Write(phrases));

    public class Json_ChatTemplateData
    {
        public string[] messages = [];
    }
}
