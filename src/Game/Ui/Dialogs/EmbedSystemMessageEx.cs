/*
 * Builds a message window whose buttons are copies of two hidden templates. Callers first use
 * Create for the text, then add buttons one by one. A click runs the button's callback and, for a
 * closing button, raises the local event named in CloseEventName.
 */
namespace VIDA;

/// <summary>A message whose buttons are added when it is shown. It works before anything was downloaded.</summary>
public class EmbedSystemMessageEx : Component
{
    public const string PrefabPath = "e/UI/EmbedSystemMessageEx";

    public Label? Message;
    public GameObject? ButtonTemplate;
    public GameObject? CancelButtonTemplate;

    /// <summary>Where the buttons go.</summary>
    public GameObject? ButtonBase;

    /// <summary>The local event that a closing button raises; the template's graph removes the window.</summary>
    public string CloseEventName = "";

    public delegate void SystemMessageEvent(bool yes);

    public string Body
    {
        get => Message.OrNull()?.Text ?? "";
        set => GameUtility.SetText(Message, value);
    }

    public static EmbedSystemMessageEx? Create(string msg)
    {
        if (EmbedDialogs.Make<EmbedSystemMessageEx>(PrefabPath) is not { } made) return null;
        made.Body = msg;
        return made;
    }

    public void AddButton(string text, bool isClose, SystemMessageEvent? callback, bool isBackKey = false) =>
        Add(ButtonTemplate, text, isClose, callback, isBackKey);

    /// <summary>
    /// The callback gets true from this button as well, so the argument doesn't tell cancel from
    /// the others; give each button its own callback.
    /// </summary>
    public void AddCancelButton(string text, bool isClose, SystemMessageEvent? callback, bool isBackKey = false) =>
        Add(CancelButtonTemplate, text, isClose, callback, isBackKey);

    public void TriggerCloseEvent()
    {
        // Without an event name nothing is raised, and the window stays open.
        if (!string.IsNullOrEmpty(CloseEventName)) FlowNode_TriggerLocalEvent.TriggerLocalEvent(this, CloseEventName);
    }

    protected override void Awake()
    {
        GameUtility.SetGameObjectActive(ButtonTemplate, false);
        GameUtility.SetGameObjectActive(CancelButtonTemplate, false);
    }

    private void Add(GameObject? template, string text, bool isClose, SystemMessageEvent? callback, bool isBackKey)
    {
        // A missing template or button base means no button and no error.
        if (!template || !ButtonBase) return;
        var made = Objects.Copy(template!);
        // Awake switched the template off, and its copy starts out the same way.
        made.SetActive(true);
        GameUtility.SetText(made.InChildren<Label>(), text);
        if (made.InChildren<Button>() is { } button)
        {
            button.Clicked.Add(() =>
            {
                // The callback runs before the close event, so it still finds the window in place.
                callback?.Invoke(true);
                if (isClose) TriggerCloseEvent();
            });
            // A BackHandler that the template brings along is kept, rather than doubled.
            if (isBackKey && made.InChildren<BackHandler>() is null) button.GameObject.Add<BackHandler>();
        }
        made.Transform.SetParent(ButtonBase!.Transform, keepWorld: false);
    }
}
