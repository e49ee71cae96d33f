namespace Engine;

/// <summary>A control that does something when it is clicked.</summary>
public class Button : Selectable, IPointerClick, ISubmit
{
    public BoundEvent Clicked = new();

    public virtual void OnPointerClick(PointerInfo p)
    {
        if (p.Button == 0) Press();
    }

    public virtual void OnSubmit(UiEvent e) => Press();

    private void Press()
    {
        if (Running && IsInteractable()) Clicked.Invoke();
    }
}
