namespace VIDA;

/// <summary>Shows an object or hides it, also by what kind of quest is chosen.</summary>
[NodeType("Toggle/GameObjectVariable", DefaultNodeColor)]
[Pin(10, "Variable", PinTypes.Input)]
[Pin(1, "Output", PinTypes.Output)]
public class FlowNode_ToggleGameObjectVariable : FlowNode
{
    private const string EventSection = "WD_DAILY";

    public GameObject? Target;
    public VariableType variable_type;
    public EnableType enable_type;

    public override void OnActivate(int pinID)
    {
        if (variable_type != VariableType.None) GameUtility.SetGameObjectActive(Target, IsShown());
        ActivateOutputLinks(1);
    }

    private bool IsShown() => variable_type switch
    {
        VariableType.IsEventQuest => GlobalVars.SelectedSection.Get() == EventSection,
        _ => variable_type == VariableType.Show,
    };

    public enum VariableType
    {
        None = 0,
        IsEventQuest = 1,
        Hide = 2,
        Show = 3,
    }

    public enum EnableType
    {
        None = 0,
        IsEventQuest = 1,
        Disable = 2,
        Enable = 3,
    }
}
