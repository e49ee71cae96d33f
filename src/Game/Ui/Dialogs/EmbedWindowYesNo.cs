/*
 * Asks a yes or no question from a prefab in the program's resources. Create splits the message
 * into question and button words, and the two buttons answer through one Delegate with true or
 * false. Neither click closes the window by itself; that falls to the callback.
 */
namespace VIDA;

/// <summary>A question that works before anything was downloaded.</summary>
public class EmbedWindowYesNo : Component
{
    public const string PrefabPath = "e/UI/EmbedWindowYesNo";

    public Label? Message;
    public Button? ButtonOk;
    public Button? ButtonCancel;
    public GameObject? DLCheck;
    public Toggle? DLCToggle;
    [NonSerialized] public YesNoWindowEvent? Delegate;

    public delegate void YesNoWindowEvent(bool yes);

    public string Body
    {
        get => Message.OrNull()?.Text ?? "";
        set => GameUtility.SetText(Message, value);
    }

    public static EmbedWindowYesNo? Create(string msg, YesNoWindowEvent? callback)
    {
        if (EmbedDialogs.Make<EmbedWindowYesNo>(PrefabPath) is not { } made) return null;
        var words = QuestionWords.Of(msg);
        made.Body = words.Text;
        // When the message carries no word of its own for a button, the label keeps the text from
        // the prefab.
        if (words.Yes is { } yes) GameUtility.SetText(made.ButtonOk.OrNull()?.InChildren<Label>(), yes);
        if (words.No is { } no) GameUtility.SetText(made.ButtonCancel.OrNull()?.InChildren<Label>(), no);
        made.Delegate = callback;
        return made;
    }

    /// <summary>The check box stays hidden.</summary>
    public void ShowDLCToggle()
    {
    }

    protected override void Awake()
    {
        // Both handlers look up Delegate when clicked, so it may be set or replaced after waking,
        // and null just means no answer is sent.
        if (ButtonOk) ButtonOk!.Clicked.Add(() => Delegate?.Invoke(true));
        if (ButtonCancel) ButtonCancel!.Clicked.Add(() => Delegate?.Invoke(false));
        GameUtility.SetGameObjectActive(DLCheck, false);
    }
}
