/*
 * Once the window is created, finds its GachaCoinChangeWindow, even an inactive one, and fills it
 * for coinType.
 */
namespace VIDA;

[NodeType("UI/SummonCoinConvertWindow", DefaultNodeColor)]
public class FlowNode_SummonCoinConvertWindow : FlowNode_GUI
{
    public GachaCoinChangeWindow.CoinType coinType;

    protected override void OnInstanceCreate()
    {
        base.OnInstanceCreate();
        Instance?.InChildren<GachaCoinChangeWindow>(inactive: true)?.Refresh(coinType);
    }
}
