namespace VIDA;

/// <summary>Whether the player has read a tip.</summary>
[NodeType("Tips/CheckTipsReaded", DefaultNodeColor)]
[Pin(PIN_ID_IN, "既読か？", PinTypes.Input, 1)]
[Pin(PIN_ID_TRUE, "True", PinTypes.Output, 2)]
[Pin(PIN_ID_FALSE, "False", PinTypes.Output, 3)]
public class FlowNode_CheckTipsReaded : FlowNode
{
    public const int PIN_ID_IN = 1, PIN_ID_TRUE = 2, PIN_ID_FALSE = 3;

    public string Tips = "";

    public override void OnActivate(int pinID)
    {
        if (pinID == PIN_ID_IN) ActivateOutputLinks(GameManager.Instance.mTips.Contains(Tips) ? PIN_ID_TRUE : PIN_ID_FALSE);
    }
}

/// <summary>Opens the window of one tip.</summary>
[NodeType("Tips/ShowTips", DefaultNodeColor)]
public class FlowNode_ShowTips : FlowNode_GUI
{
    public string Tips = "";

    protected override void OnCreatePinActive()
    {
        GlobalVars.SelectTips = Tips;
        base.OnCreatePinActive();
    }
}
