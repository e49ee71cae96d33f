/*
 * Shows the saved summon switches on three toggles and lets others read them. Activated copies the
 * saved values in; the properties read the toggles live, so they may differ from what is saved
 * until FlowNode_ReqGachaOptionSet sends them.
 */
namespace VIDA;

/// <summary>The three switches of summoning.</summary>
[Pin(PIN_INPUT, "Setup", PinTypes.Input, PIN_INPUT)]
public class GachaOption : Screen
{
    public const int PIN_INPUT = 1;

    public Toggle SkipToggle, AutoDisassemblyRare2Toggle, AutoDisassemblyRare3Toggle;

    public bool IsSkipToggleOn => SkipToggle.IsOn;

    public bool IsDisassemblyRare2ToggleOn => AutoDisassemblyRare2Toggle.IsOn;

    public bool IsDisassemblyRare3ToggleOn => AutoDisassemblyRare3Toggle.IsOn;

    public override void Activated(int pinID)
    {
        if (pinID == PIN_INPUT) SetOptionData();
    }

    private void SetOptionData()
    {
        // Without a manager or its data the toggles stay as they are.
        if (GachaManager.Instance.OrNull()?.OptionData is not { } options) return;
        GameUtility.SetToggle(SkipToggle, options.IsSkipAnimation);
        GameUtility.SetToggle(AutoDisassemblyRare2Toggle, options.IsAutoDisassemblyRare2);
        GameUtility.SetToggle(AutoDisassemblyRare3Toggle, options.IsAutoDisassemblyRare3);
    }
}
