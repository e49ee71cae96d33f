namespace VIDA;

/// <summary>The game's text field. While one is being edited, buttons ignore taps.</summary>
public class VIDA_InputField : InputField
{
    public static bool NowInput;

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

    protected override void OnDestroy()
    {
        NowInput = false;
        base.OnDestroy();
    }
}
