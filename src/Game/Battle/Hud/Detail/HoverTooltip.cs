using System.Collections;

namespace VIDA;

/// <summary>Explains what it sits on, while the pointer is there.</summary>
public abstract class HoverTooltip : Component, IPointerEnter, IPointerExit
{
    private static Tooltip? mTooltip;

    public eDispType DispType;
    public Tooltip? PrefabTooltip;
    public float PosLeftOffset = 50;
    public float PosRightOffset = 50;
    public float PosUpOffset = 50;

    public enum eDispType
    {
        LEFT = 0,
        RIGHT = 1,
        UP = 2,
    }

    /// <summary>How much higher it stands when it is beside.</summary>
    protected virtual float Beside => 0;

    protected abstract string? Describe();

    public void ShowTooltip(PointerInfo p)
    {
        if (!PrefabTooltip || mTooltip || !p.Hit.IsValid || Array.Exists(this.AllInParents<CanvasGroup>(), static group => group.Alpha <= 0)) return;
        mTooltip = Objects.Copy(PrefabTooltip!);
        if (Describe() is { } words) mTooltip.SetTooltipText(words);
        mTooltip.EnableDisp = false;
        mTooltip.CloseOnPress = !DeviceInput.Held(0); // a mouse that only passes over ends no press
        StartTask(Place());
    }

    // Nothing else is heard here, so that the list around it can be dragged and scrolled.
    public void OnPointerEnter(PointerInfo p) => ShowTooltip(p);
    public void OnPointerExit(PointerInfo p) => mTooltip.OrNull()?.Close();

    protected override void OnDisable() => mTooltip.OrNull()?.Close();

    // Its size is known only once it has been laid out.
    private IEnumerator Place()
    {
        yield return WaitFor.EndOfFrame;
        if (!mTooltip || Transform is not RectTransform own) yield break;
        var size = mTooltip!.BodySize;
        Tooltip.SetTooltipPosition(own, DispType switch
        {
            eDispType.LEFT => new(-(size.X + PosLeftOffset), Beside),
            eDispType.RIGHT => new(PosRightOffset, Beside),
            _ => new((size.X - own.Rect.Width) * -0.5f, size.Y + PosUpOffset),
        });
        mTooltip.ResetPosition();
        mTooltip.EnableDisp = true;
    }
}
