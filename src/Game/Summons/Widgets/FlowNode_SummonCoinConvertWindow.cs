namespace VIDA;

[NodeType("UI/SummonCoinConvertWindow", DefaultNodeColor)]
public class FlowNode_SummonCoinConvertWindow : FlowNode_GUI
{
    public GachaCoinChangeWindow.CoinType coinType;

    protected override void OnCreatePinActive()
    {
        base.OnCreatePinActive();
        mInstance.OrNull()?.InChildren<GachaCoinChangeWindow>(inactive: true)?.Refresh(coinType);
    }
}
