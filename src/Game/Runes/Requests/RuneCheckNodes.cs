/*
 * Graph nodes that need no request of their own: one opens the disassembly window, and two test a
 * condition and leave by a true or a false output. None of them looks at pinID, so any input
 * starts them.
 */
namespace VIDA;

/// <summary>Opens the window that takes runes apart, from any screen.</summary>
[NodeType("Rune/DisassemblyOpen", DefaultNodeColor)]
[Pin(PIN_IN_OPEN, "ルーン分解ウィンドウを開く", PinTypes.Input)]
[Pin(PIN_OUT_DONE, "output", PinTypes.Output)]
public class FlowNode_RuneDisassemblyOpen : FlowNode
{
    public const int PIN_IN_OPEN = 10, PIN_OUT_DONE = 100;

    public override void OnActivate(int pinID)
    {
        // Without a RuneManager the window is opened directly. If that yields no window, no output
        // fires and the graph stops here.
        if (RuneManager.Instance is { } manager) manager.OpenDisassembly();
        else if (Popup.Open<RuneDisassemblyWindow>(RuneManager.PREFAB_PATH_RUNE_DISASSEMBLY_WINDOW, this) is null) return;
        ActivateOutputLinks(PIN_OUT_DONE);
    }
}

[NodeType("Rune/IsRuneBoxFull", DefaultNodeColor)]
[Pin(PIN_IN_CHECK, "ルーンのBoxが満タンか？", PinTypes.Input)]
[Pin(PIN_OUT_TRUE, "true", PinTypes.Output)]
[Pin(PIN_OUT_FALSE, "false", PinTypes.Output)]
public class FlowNode_IsRuneBoxFull : FlowNode
{
    public const int PIN_IN_CHECK = 10, PIN_OUT_TRUE = 100, PIN_OUT_FALSE = 110;

    public override void OnActivate(int pinID)
    {
        // The false output fires at once, but the true one only from the message's callback, so
        // the graph waits for the player.
        if (!GameManager.Instance.Player.IsRuneStorageFull) ActivateOutputLinks(PIN_OUT_FALSE);
        else UIUtility.SystemMessage("", LocalizedText.Get("sys.RUNE_STORAGE_OVER_TEXT"), _ => ActivateOutputLinks(PIN_OUT_TRUE));
    }
}

[NodeType("Rune/IsItemRune", DefaultNodeColor)]
[Pin(PIN_IN_CHECK, "CheckStart", PinTypes.Input)]
[Pin(PIN_OUT_TRUE, "True", PinTypes.Output)]
[Pin(PIN_OUT_FALSE, "False", PinTypes.Output)]
public class FlowNode_IsItemRune : FlowNode
{
    public const int PIN_IN_CHECK = 1, PIN_OUT_TRUE = 101, PIN_OUT_FALSE = 102;

    public GameObject? Target;

    public override void OnActivate(int pinID)
    {
        var target = Target.OrNull() ?? GameObject;
        // A bound ItemParam comes before an ItemData. With neither, item is null and the false
        // output fires.
        var item = DataSource.FindDataOfClass<ItemParam>(target, null) ?? DataSource.FindDataOfClass<ItemData>(target, null)?.Param;
        ActivateOutputLinks(item?.type == EItemType.Rune ? PIN_OUT_TRUE : PIN_OUT_FALSE);
    }
}
