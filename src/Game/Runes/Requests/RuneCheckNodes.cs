namespace VIDA;

/// <summary>Opens the window that takes runes apart, from any screen.</summary>
[NodeType("Rune/DisassemblyOpen", DefaultNodeColor)]
[Pin(10, "ルーン分解ウィンドウを開く", PinTypes.Input)]
[Pin(100, "output", PinTypes.Output)]
public class FlowNode_RuneDisassemblyOpen : FlowNode
{
    public override void OnActivate(int pinID)
    {
        if (RuneManager.Instance is { } manager) manager.OpenDisassembly();
        else if (Popup.Open<RuneDisassemblyWindow>(RuneManager.PREFAB_PATH_RUNE_DISASSEMBLY_WINDOW, this) is null) return;
        ActivateOutputLinks(100);
    }
}

[NodeType("Rune/IsRuneBoxFull", DefaultNodeColor)]
[Pin(10, "ルーンのBoxが満タンか？", PinTypes.Input)]
[Pin(100, "true", PinTypes.Output)]
[Pin(110, "false", PinTypes.Output)]
public class FlowNode_IsRuneBoxFull : FlowNode
{
    public override void OnActivate(int pinID)
    {
        if (!GameManager.Instance.Player.IsRuneStorageFull) ActivateOutputLinks(110);
        else UIUtility.SystemMessage("", LocalizedText.Get("sys.RUNE_STORAGE_OVER_TEXT"), _ => ActivateOutputLinks(100));
    }
}

[NodeType("Rune/IsItemRune", DefaultNodeColor)]
[Pin(1, "CheckStart", PinTypes.Input)]
[Pin(101, "True", PinTypes.Output)]
[Pin(102, "False", PinTypes.Output)]
public class FlowNode_IsItemRune : FlowNode
{
    public GameObject? Target;

    public override void OnActivate(int pinID)
    {
        var target = Target.OrNull() ?? GameObject;
        var item = DataSource.FindDataOfClass<ItemParam>(target, null) ?? DataSource.FindDataOfClass<ItemData>(target, null)?.Param;
        ActivateOutputLinks(item?.type == EItemType.Rune ? 101 : 102);
    }
}
