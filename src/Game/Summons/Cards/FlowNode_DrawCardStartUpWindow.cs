namespace VIDA;

/// <summary>Opens the window that suits the style of the present game.</summary>
[NodeType("DrawCard/StartUpWindow", DefaultNodeColor)]
public class FlowNode_DrawCardStartUpWindow : FlowNode_GUI
{
    public const string PREFAB_DEFAULT_PATH = "UI/DrawCard/DrawCardEventWindow";

    public List<string> DrawCardPrefabPathList = [];

    protected override void OnCreatePinActive()
    {
        ResourcePath = DrawCardPrefabPathList.ElementAtOrDefault(DrawCardParam.GetDrawCardType()) ?? PREFAB_DEFAULT_PATH;
        base.OnCreatePinActive();
    }
}
