namespace VIDA;

/// <summary>A button that looks pressed as long as it is on.</summary>
public class VIDA_ToggleButton : VIDA_Button
{
    /// <summary>Whether a tap switches it.</summary>
    public bool AutoToggle;

    private bool mIsOn;

    public bool IsOn
    {
        get => mIsOn;
        set
        {
            if (mIsOn == value) return;
            mIsOn = value;
            ShowState(OnState, false);
        }
    }

    private ControlState OnState => mIsOn ? ControlState.Pressed : ControlState.Normal;

    public override void OnPointerClick(PointerInfo p)
    {
        if (AutoToggle && IsInteractable()) IsOn = !IsOn;
        base.OnPointerClick(p);
    }

    protected override void ShowState(ControlState state, bool instant) =>
        base.ShowState(state <= ControlState.Pressed ? OnState : state, instant);
}
