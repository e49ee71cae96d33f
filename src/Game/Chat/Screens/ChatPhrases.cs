namespace VIDA;

/// <summary>The ready-made phrases as buttons, a page at a time. A tap sends one.</summary>
public class ChatTemplateMessage : Component
{
    public Button[] template_message_buttons = [];
    public ChatWindow? chat_window;

    private string[] phrases = [];
    private int current_page;

    private int Pages => Math.Max(1, (phrases.Length + template_message_buttons.Length - 1) / template_message_buttons.Length);

    public void LoadTemplateMessage()
    {
        phrases = ChatUtility.LoadChatTemplateMessage().messages;
        Turn(0);
    }

    public void PageNext() => Turn(1);

    public void PageBack() => Turn(Pages - 1);

    /// <param name="slot">The place of its button on the page.</param>
    public void OnTapTemplateMessage(int slot)
    {
        chat_window.OrNull()?.SetMessageDataToFlowNode(PhraseAt(slot), is_force_send: true);
        chat_window.OrNull()?.SetActiveUsefulWindowObject(false);
    }

    protected override void Awake() => LoadTemplateMessage();

    private string? PhraseAt(int slot) => phrases.ElementAtOrDefault(current_page * template_message_buttons.Length + slot);

    private void Turn(int pages)
    {
        current_page = (current_page + pages) % Pages;
        foreach (var (slot, button) in template_message_buttons.Index())
        {
            button.GameObject.SetActive(PhraseAt(slot) is not null);
            button.InChildren<Label>(inactive: true)!.Text = PhraseAt(slot) ?? "";
        }
    }
}

/// <summary>Lets the player change the phrases. One with a forbidden word in it goes back to what it was.</summary>
[Pin(PIN_IN_INIT, "初期化", PinTypes.Input)]
[Pin(PIN_OUT_CHANGED, "定型文の変更", PinTypes.Output)]
[Pin(PIN_OUT_BAD_WORD, "NGワードが存在", PinTypes.Output)]
public class ChatEditTemplateMessage : Screen
{
    public const int PIN_IN_INIT = 1, PIN_OUT_CHANGED = 100, PIN_OUT_BAD_WORD = 101;

    public Button[] submit_buttons = [];
    public InputField[] input_fields = [];

    private ChatUtility.Json_ChatTemplateData prefs_data = new();

    public override void Activated(int pinID)
    {
        if (pinID != PIN_IN_INIT) return;
        prefs_data = ChatUtility.LoadChatTemplateMessage();
        prefs_data.messages = [.. prefs_data.messages, .. Enumerable.Repeat("", Math.Max(0, input_fields.Length - prefs_data.messages.Length))];
        foreach (var (field, phrase) in input_fields.Zip(prefs_data.messages)) field.Text = phrase;
    }

    public void TextValueChanged(int index) => submit_buttons[index].Interactable = input_fields[index].Text != "";

    public void OnClickSubmitButton(int index)
    {
        string text = input_fields[index].Text;
        bool isChanged = text != "" && text != prefs_data.messages[index];
        bool isRefused = isChanged && text != ChatUtility.ReplaceIllegalWordsWithSubstitute(text, ChatUtility.LoadInspectionMaster(out _), '*');
        if (isRefused) input_fields[index].Text = prefs_data.messages[index];
        else if (isChanged)
        {
            prefs_data.messages[index] = text;
            ChatUtility.SaveTemplateMessage(prefs_data);
        }
        Fire(isRefused ? PIN_OUT_BAD_WORD : PIN_OUT_CHANGED);
    }

    protected override void Awake()
    {
        foreach (var (i, field) in input_fields.Index()) field.Changed.Add(_ => TextValueChanged(i));
    }
}
