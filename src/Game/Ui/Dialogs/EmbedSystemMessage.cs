/*
 * Shows a message with one button, built from a prefab in the program's resources. Create fills in
 * text and callback, and the button then reports through Delegate; closing the window is left to
 * the callback.
 */
namespace VIDA;

/// <summary>A message that works before anything was downloaded.</summary>
public class EmbedSystemMessage : Component
{
    public const string PrefabPath = "e/UI/EmbedSystemMessage";

    public Label? Message;
    public Button? ButtonOk;
    [NonSerialized] public SystemMessageEvent? Delegate;

    public delegate void SystemMessageEvent(bool yes);

    public string Body
    {
        get => Message.OrNull()?.Text ?? "";
        set => GameUtility.SetText(Message, value);
    }

    public static EmbedSystemMessage? Create(string msg, SystemMessageEvent? callback, bool dontDestroyOnLoad = false)
    {
        // Make has logged the error when the prefab can't be loaded; callers get null and no
        // callback will come.
        if (EmbedDialogs.Make<EmbedSystemMessage>(PrefabPath) is not { } made) return null;
        made.Body = msg;
        made.Delegate = callback;
        if (dontDestroyOnLoad) Objects.Keep(made.GameObject);
        return made;
    }

    protected override void Awake()
    {
        // Delegate is read at the click, not here, so Create can set it after the copy has woken.
        if (ButtonOk) ButtonOk!.Clicked.Add(() => Delegate?.Invoke(true));
    }
}
