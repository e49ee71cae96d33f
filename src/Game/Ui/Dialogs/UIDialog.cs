namespace VIDA;

/// <summary>A window on a canvas of its own. It leaves the stack at once, closes with its motion, and takes its canvas along.</summary>
public abstract class UIDialog : UIDraft
{
    public void BeginClose() => UIUtility.CloseDialog(this);

    /// <summary>Reports a button's clicks with the button's object.</summary>
    protected static void Listen(Button? button, UIUtility.EventListener listener)
    {
        if (button) UIUtility.AddEventListener(button!.GameObject, button.Clicked, listener);
    }
}
