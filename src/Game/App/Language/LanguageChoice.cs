namespace VIDA;

/// <summary>A choice of languages: the toggle of the one that is set is on and can't be picked again.</summary>
public class UlmyConfigWindow : Component
{
    /// <summary>Each is named after its language.</summary>
    public Toggle[] languageToggles = [];

    public void updateLanguageToggles(string? language)
    {
        foreach (var toggle in languageToggles)
        {
            toggle.IsOn = toggle.GameObject.Name == language;
            toggle.Interactable = !toggle.IsOn;
        }
    }

    public void resetToggle() => updateLanguageToggles(GameUtility.Config_Language);

    protected override void Start() => resetToggle();
}

/// <summary>Tells the graph that another language was picked; the graph can put the toggles back.</summary>
[NodeType("Event/LangageChangeEvent", ListenerNodeColor)]
[Pin(1, "Language Selected", PinTypes.Output)]
[Pin(10, "Language Unchanged", PinTypes.Input)]
public class FlowNode_LangageChangeEvent : FlowNodePersistent
{
    public Toggle? target;
    public UlmyConfigWindow? languageSelector;
    public string buttonLanguage = "";

    public override void OnActivate(int pinID)
    {
        if (pinID == 10) languageSelector.OrNull()?.resetToggle();
        else if (pinID == 1) ActivateOutputLinks(1);
    }

    protected override void Start()
    {
        target.OrNull()?.Changed.Add(OnChanged);
        Enabled = false;
    }

    private void OnChanged(bool on)
    {
        if (on && buttonLanguage != GameUtility.Config_Language) Activate(1);
        target!.Interactable = !on;
    }
}
