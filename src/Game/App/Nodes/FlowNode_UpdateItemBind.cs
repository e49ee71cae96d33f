namespace VIDA;

/// <summary>Shows the item that a variable names on the widgets below this object.</summary>
[NodeType("System/Util/BindItem", DefaultNodeColor)]
[Pin(PIN_IN_BIND, "Bind", PinTypes.Input, 0)]
[Pin(PIN_OTN_BINDED, "Binded", PinTypes.Output, 1)]
public class FlowNode_UpdateItemBind : FlowNode
{
    public const int PIN_IN_BIND = 0;
    public const int PIN_OTN_BINDED = 1;

    public string VariableName = "";
    public SelectBindType BindType;
    public SelectUseType UseType;

    public enum SelectBindType
    {
        ItemParam = 0,
        ItemData = 1,
    }

    public enum SelectUseType
    {
        UseVariable = 0,
    }

    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_IN_BIND) return;
        DataSource.Bind<ItemData?>(GameObject, null);
        DataSource.Bind<ItemParam?>(GameObject, null);
        if (UseType == SelectUseType.UseVariable && VariableName.Length > 0 && FlowNode_Variable.Get(VariableName) is { Length: > 0 } iname)
        {
            var hub = GameManager.Instance;
            if (BindType == SelectBindType.ItemParam && hub.MasterParam.GetItemParam(iname) is { } param) DataSource.Bind(GameObject, param);
            if (BindType == SelectBindType.ItemData && hub.Player.Items.Find(item => item.Param?.iname == iname) is { } owned) DataSource.Bind(GameObject, owned);
            GameParameter.UpdateAll(GameObject);
        }
        ActivateOutputLinks(PIN_OTN_BINDED);
    }
}
