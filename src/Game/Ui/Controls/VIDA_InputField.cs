using System.Collections;

namespace VIDA;

/// <summary>The game's text field. While one is being edited, buttons ignore taps.</summary>
public class VIDA_InputField : InputField
{
    public static bool NowInput;

    /// <summary>Whether the player can type as soon as the field shows, and again when a message over it has gone.</summary>
    public bool IsReady;

    /// <summary>Pressed by the Enter key, once the text is taken.</summary>
    public Button? Sender;

    public static bool IsFocus => NowInput;

    public static void ResetInput() => NowInput = false;

    /// <summary>Sets a text past the checks that typing goes through.</summary>
    public virtual void ForceSetText(string text)
    {
        if (CharacterLimit > 0 && text.Length > CharacterLimit) text = text[..CharacterLimit];
        SetRaw(text);
        Caret = Math.Min(Caret, text.Length);
        SelectionEnd = Math.Min(SelectionEnd, text.Length);
        Changed.Invoke(text);
        Redraw();
    }

    public override void OnSelect(UiEvent e)
    {
        base.OnSelect(e);
        NowInput = true;
    }

    public override void OnDeselect(UiEvent e)
    {
        base.OnDeselect(e);
        NowInput = false;
    }

    public override void OnUpdateSelected(UiEvent e)
    {
        bool sends = Focused && !MultiLine && DeviceInput.Typed.Any(static stroke => stroke.Key == EditKey.Enter);
        base.OnUpdateSelected(e);
        if (sends && Sender.Exists()) BackHandler.Press(Sender);
    }

    protected override void Start()
    {
        base.Start();
        if (IsReady) StartTask(TakeFocus());
    }

    protected override void OnDestroy()
    {
        NowInput = false;
        base.OnDestroy();
    }

    private IEnumerator TakeFocus()
    {
        while (true)
        {
            while (!CanBeUsed()) yield return null; // its window may still be opening
            EventSystem.Current.OrNull()?.Select(GameObject);
            while (CanBeUsed()) yield return null;
        }

        bool CanBeUsed() => IsInteractable() && BackHandler.CanBeTouched(this) && !BackHandler.IsCovered(this);
    }
}
