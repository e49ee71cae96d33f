namespace VIDA;

/// <summary>A node that shows a window with a text; the window closes itself when it is answered.</summary>
[Pin(PIN_IN_OPEN, "Open", PinTypes.Input)]
[Pin(PIN_IN_FORCE_CLOSE, "ForceClose", PinTypes.Input)]
[Pin(PIN_OUT_OPENED, "Opened", PinTypes.Output)]
[Pin(PIN_OUT_FORCE_CLOSED, "ForceClosed", PinTypes.Output)]
public abstract class FlowNode_DialogBase : FlowNode
{
    public const int PIN_IN_OPEN = 10, PIN_IN_FORCE_CLOSE = 11, PIN_OUT_OPENED = 100, PIN_OUT_FORCE_CLOSED = 101;

    /// <summary>Key of the text.</summary>
    [Words] public string Text = "";
    public bool systemModal;
    public int systemModalPriority;

    /// <summary>The window's canvas hangs under it.</summary>
    public GameObject? parent;

    /// <summary>Finds the parent anew at each opening.</summary>
    public string parentName = "";

    /// <summary>Puts live values into the text.</summary>
    public bool richTag;

    /// <summary>The window moves also while game time stands still.</summary>
    public bool unscaledTime;

    public override string[] GetInfoLines() => string.IsNullOrEmpty(Text) ? base.GetInfoLines() : [$"Text is [{Text}]"];

    protected virtual string Words => LocalizedText.Get(Text);

    protected void FindParent()
    {
        if (string.IsNullOrEmpty(parentName)) return;
        parent = Objects.Find(parentName);
        if (!parent) DebugUtility.LogWarning("can not found gameObject:" + parentName);
    }

    protected string Message(string added = "")
    {
        string text = Words + added;
        return richTag ? LocalizedText.ReplaceTag(text) : text;
    }

    protected void FreeFromGameTime(GameObject? window)
    {
        if (unscaledTime && window.OrNull()?.Get<Animator>() is { } animator) animator.Unscaled = true;
    }
}
