using System.Collections;

namespace VIDA;

/// <summary>Windows that tell or ask the player something. Each lies on its own canvas, on top of those opened before.</summary>
public static partial class UIUtility
{
    private const string DownloadWarning = "UlmyDevelopment/UlmyDownloadWarning";

    private static GameSettings.DialogSettings Templates => GameSettings.Instance.Dialogs;

    /// <summary>Puts a new canvas on top.</summary>
    public static Canvas PushCanvas(bool systemModal = false, int systemModalPriority = -1)
    {
        var canvas = GameSettings.Instance.Canvas2D.OrNull() is { } template
            ? Objects.Copy(template)
            : new GameObject("Canvas2D", typeof(Canvas), typeof(Raycaster), typeof(VIDA_CanvasScaler)).Get<Canvas>()!;
        var o = canvas.GameObject;
        Objects.Keep(o);
        var stack = o.RequireComponent<CanvasStack>();
        if (systemModal) stack.BecomeSystem(systemModalPriority);
        o.SetActive(false);
        o.SetActive(true);
        return canvas;
    }

    public static void PopCanvas() => PopCanvas(false);

    /// <summary>Takes the top canvas off the stack. Kept, it stays on the screen, so that its window can close in motion.</summary>
    public static void PopCanvas(bool keepInstance)
    {
        if (CanvasStack.Top is not { } top) return;
        if (keepInstance) Objects.DestroyNow(top.Get<CanvasStack>());
        else Objects.DestroyNow(top.GameObject);
    }

    public static void PopCanvasAll()
    {
        while (CanvasStack.Top is not null) PopCanvas();
    }

    public static GameObject? SystemMessage(string msg, DialogResultEvent? ok, GameObject? parent = null, bool systemModal = false,
        int systemModalPriority = -1)
    {
        if (Open(Templates.YesDialog, parent, systemModal, systemModalPriority) is not { } window) return null;
        Fill(window.Text_Message, msg);
        window.OnClickYes = ok;
        return window.GameObject;
    }

    public static GameObject? SystemMessage(string title, string msg, DialogResultEvent? ok, GameObject? parent = null,
        bool systemModal = false, int systemModalPriority = -1)
    {
        if (string.IsNullOrEmpty(title)) return SystemMessage(msg, ok, parent, systemModal, systemModalPriority);
        if (Open(Templates.YesDialogWithTitle, parent, systemModal, systemModalPriority) is not { } window) return null;
        Fill(window.Text_Title, title);
        Fill(window.Text_Message, msg);
        window.OnClickYes = ok;
        return window.GameObject;
    }

    /// <summary>A message that sounds like bad news.</summary>
    public static GameObject? NegativeSystemMessage(string title, string msg, DialogResultEvent? ok, GameObject? parent = null,
        bool systemModal = false, int systemModalPriority = -1)
    {
        var window = SystemMessage(title, msg, ok, parent, systemModal, systemModalPriority);
        if (window?.InChildren<VIDA_Button>() is { } button) button.ClickSound = (int)SystemSound.ECue.Tap;
        return window;
    }

    /// <summary>A message that closes by itself, unless the player does so in time.</summary>
    public static GameObject? TimedSystemMessage(string msg, DialogResultEvent? ok, DialogResultEvent? timeout, GameObject? parent = null,
        bool systemModal = false, int systemModalPriority = -1, float timeoutIn = float.PositiveInfinity)
    {
        if (!(timeoutIn > 0) || float.IsInfinity(timeoutIn)) return SystemMessage(msg, ok, parent, systemModal, systemModalPriority);
        if (Open(Templates.YesDialog, parent, systemModal, systemModalPriority) is not { } window) return null;
        Fill(window.Text_Message, msg);
        window.OnClickYes += ok;
        var countdown = window.StartTask(CountDown(window, timeoutIn, timeout));
        window.OnClickYes += _ => countdown.Stop();
        return window.GameObject;
    }

    /// <summary>Asks for yes or no. The text may end with what the buttons say (<see cref="QuestionWords"/>).</summary>
    public static GameObject? ConfirmBox(string text, DialogResultEvent? ok, DialogResultEvent? cancel, GameObject? parent = null,
        bool systemModal = false, int systemModalPriority = -1, string? yesText = null, string? noText = null)
    {
        return ConfirmBox(Templates.YesNoDialog, text, ok, cancel, parent, systemModal, systemModalPriority, yesText, noText)?.GameObject;
    }

    /// <summary>Asks about something that may change while the player thinks. A yes counts only for what the question still says; else it is asked anew.</summary>
    /// <param name="question">Null once there is nothing left to ask.</param>
    public static GameObject? ConfirmBox(Func<string?> question, Action yes, Action? no = null)
    {
        var promise = new Promise(question);
        promise.Give();
        if (question() is { } text) return ConfirmBox(text, _ =>
        {
            if (promise.Holds(() => ConfirmBox(question, yes, no))) yes();
        }, _ => no?.Invoke());
        no?.Invoke();
        return null;
    }

    /// <summary>The same in a window that has more to show.</summary>
    public static T? ConfirmBox<T>(T? template, string text, DialogResultEvent? ok, DialogResultEvent? cancel, GameObject? parent = null,
        bool systemModal = false, int systemModalPriority = -1, string? yesText = null, string? noText = null) where T : Win_Btn_DecideCancel_FL_C
    {
        // Where frames are long, two quick clicks come before the first one's question.
        if (CanvasStack.Top.OrNull()?.InChildren<T>() is { } asked && asked.Text_Message.OrNull()?.Text == QuestionWords.Of(text).Text) return asked;
        if (Open(template, parent, systemModal, systemModalPriority) is not { } window) return null;
        Ask(text, window.Text_Message, window.Txt_Yes, window.Txt_No, yesText, noText);
        (window.OnClickYes, window.OnClickNo) = (ok, cancel);
        return window;
    }

    /// <summary>Asks for yes or no until the player ticks not to be asked again; from then on it is yes.</summary>
    public static GameObject? ConfirmBox(string text, string? confirmID, DialogResultEvent? ok, DialogResultEvent? cancel,
        GameObject? parent = null, bool systemModal = false, int systemModalPriority = -1)
    {
        if (string.IsNullOrEmpty(confirmID)) return ConfirmBox(text, ok, cancel);
        if (PlayerPrefsUtility.GetInt(confirmID) != 0)
        {
            ok?.Invoke(null);
            return null;
        }
        if (Open(Templates.YesNoDialogWithCheckBox, parent, systemModal, systemModalPriority) is not { } window) return null;
        Ask(text, window.Text_Message, window.Btn_Decide.OrNull()?.InChildren<Label>(), window.Btn_Cancel.OrNull()?.InChildren<Label>());
        window.ConfirmID = confirmID;
        if (window.Toggle) window.Toggle!.IsOn = false;
        (window.OnClickYes, window.OnClickNo) = (ok, cancel);
        return window.GameObject;
    }

    public static GameObject? ConfirmBoxTitle(string title, string text, DialogResultEvent? ok, DialogResultEvent? cancel,
        GameObject? parent = null, bool systemModal = false, int systemModalPriority = -1, string? yesText = null, string? noText = null)
    {
        if (Open(Templates.YesNoDialogWithTitle, parent, systemModal, systemModalPriority) is not { } window) return null;
        Fill(window.Text_Title, title);
        Ask(text, window.Text_Message, window.Txt_Yes, window.Txt_No, yesText, noText);
        (window.OnClickYes, window.OnClickNo) = (ok, cancel);
        return window.GameObject;
    }

    /// <summary>Asks before a download.</summary>
    public static GameObject? UlmyShowDownloadWarning(DialogResultEvent? ok = null, DialogResultEvent? cancel = null,
        GameObject? parent = null, bool systemModal = false, int systemModalPriority = -1, string? yesText = null, string? noText = null)
    {
        if (AssetManager.Load<UlmyDownloadWarning>(DownloadWarning) is not { } template)
        {
            EngineLog.Error($"Failed to load '{DownloadWarning}'");
            return null;
        }
        if (Open(template, parent, systemModal, systemModalPriority) is not { } window) return null;
        Fill(window.Txt_Yes, yesText);
        Fill(window.Txt_No, noText);
        (window.OnClickYes, window.OnClickNo) = (ok, cancel);
        return window.GameObject;
    }

    /// <summary>Takes a window's canvas off the stack, closes the window in motion, then removes both.</summary>
    internal static void CloseDialog(Component dialog)
    {
        if (dialog.InParents<Canvas>(inactive: true) is not { } canvas) return;
        Objects.DestroyNow(canvas.Get<CanvasStack>());
        if (dialog.Get<UIWindow>() is not { } window)
        {
            Objects.Destroy(canvas.GameObject);
            return;
        }
        window.OnWindowClose = _ => Objects.DestroyNow(canvas.GameObject);
        window.Close();
    }

    private static T? Open<T>(T? template, GameObject? parent, bool systemModal, int priority) where T : Component
    {
        if (!template)
        {
            EngineLog.Error($"There is no template of a {typeof(T).Name} in the game settings.");
            return null;
        }
        var canvas = PushCanvas(systemModal, priority);
        if (parent) canvas.Transform.SetParent(parent!.Transform);
        var window = Instantiate(template!);
        window?.Transform.SetParent(canvas.Transform, keepWorld: false);
        return window;
    }

    /// <summary>Says on the buttons what they do, as the caller or the text has it.</summary>
    private static void Ask(string text, Label? message, Label? yes, Label? no, string? yesText = null, string? noText = null)
    {
        var words = QuestionWords.Of(text);
        Fill(message, words.Text);
        Fill(yes, yesText ?? words.Yes);
        Fill(no, noText ?? words.No);
        foreach (var answer in new[] { yes, no }) OtherLook.Wear(answer, words.Loses);
    }

    private static void Fill(Label? label, string? text)
    {
        if (label && text is not null) label!.Text = text;
    }

    private static IEnumerator CountDown(UIDialog window, float seconds, DialogResultEvent? timeout)
    {
        while (seconds > 0)
        {
            seconds -= Clock.Delta;
            yield return null;
        }
        timeout?.Invoke(window.GameObject);
        window.BeginClose();
    }
}
