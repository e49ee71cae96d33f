namespace VIDA;

/// <summary>Says why a control can't be used to whoever taps it all the same.</summary>
public class WhyNot : Component, IPointerClick
{
    /// <summary>The words, or their key.</summary>
    [Words] public string Reason = "";

    /// <summary>Until then it says nothing: whoever double-clicks meant the control as it was.</summary>
    [NonSerialized] public float QuietUntil;

    public void OnPointerClick(PointerInfo p)
    {
        if (Clock.UnscaledNow < QuietUntil) return;
        if (this.Get<Selectable>() is not { Interactable: false } control || AssetManager.Load<Tooltip>(ItemIcon.TooltipPath) is not { } template) return;
        var note = Objects.Copy(template);
        (note.DestroyDelay, note.CloseOnPress) = (0, true);
        Tooltip.SetTooltipPosition((RectTransform)control.Transform, new(0, ((RectTransform)control.Transform).Rect.Height / 2));
        GameUtility.SetGameObjectActive(note.TextName, false);
        GameUtility.SetText(note.TextDesc, LocalizedText.Get(Reason));
    }
}
