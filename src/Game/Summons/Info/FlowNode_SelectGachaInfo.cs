namespace VIDA;

/// <summary>Whether the open tab's summon tells more than its story: some hide their chances and whom they feature.</summary>
[NodeType("VIDA/Gacha/SelectGachaInfo", DefaultNodeColor)]
[Pin(0, "Input", PinTypes.Input, 0)]
[Pin(PIN_OT_SELECT_DETAIL_ONLY, "SelectDetailOnly", PinTypes.Output, PIN_OT_SELECT_DETAIL_ONLY)]
[Pin(PIN_OT_SELECT_DETAIL_RATE, "SelectDetailAndRate", PinTypes.Output, PIN_OT_SELECT_DETAIL_RATE)]
public class FlowNode_SelectGachaInfo : FlowNode
{
    public const int PIN_OT_SELECT_DETAIL_ONLY = 10, PIN_OT_SELECT_DETAIL_RATE = 11;

    public static bool TellsChances(GachaTopParamNew gacha) => gacha.is_rate_view || gacha.IsPickupView;

    public override void OnActivate(int pinID)
    {
        if (pinID != 0 || GachaPages.Shown is not { } first) return;
        GachaPages.Choose(GachaPages.Base, "");
        ActivateOutputLinks(TellsChances(first) ? PIN_OT_SELECT_DETAIL_RATE : PIN_OT_SELECT_DETAIL_ONLY);
    }
}
