/*
 * Flow nodes that check a right, request it, or explain why it is needed. Checks answer at once
 * through an output pin; requests go to PermissionManager, and their output fires in a later frame
 * when its callback comes. PinOf turns a device's answer into a pin, both for the request node and
 * for the storage check at the start.
 */
namespace VIDA;

[NodeType("Native/Permission/CheckHasPermission", DefaultNodeColor)]
[Pin(INPUT_CHECK, "判定", PinTypes.Input)]
[Pin(OUTPUT_APPROVED, "許可", PinTypes.Output)]
[Pin(OUTPUT_REJECTED, "不許可", PinTypes.Output)]
public class FlowNode_CheckHasPermission : FlowNode
{
    public const int INPUT_CHECK = 0, OUTPUT_APPROVED = 100, OUTPUT_REJECTED = 101;

    public ePermissionTypes m_CheckPermissionType;

    public override void OnActivate(int pinID)
    {
        if (pinID == INPUT_CHECK) ActivateOutputLinks(PermissionManager.hasPermission(m_CheckPermissionType) ? OUTPUT_APPROVED : OUTPUT_REJECTED);
    }
}

[NodeType("Native/Permission/RequestPermission", DefaultNodeColor)]
[Pin(INPUT_REQUEST, "要求", PinTypes.Input)]
[Pin(OUTPUT_APPROVED, "許可", PinTypes.Output)]
[Pin(OUTPUT_REJECTED, "不許可", PinTypes.Output)]
[Pin(OUTPUT_REJECTED_HIDE_DIALOG, "不許可(今後は表示しない)", PinTypes.Output)]
public class FlowNode_RequestPermission : FlowNode
{
    public const int INPUT_REQUEST = 0, OUTPUT_APPROVED = 100, OUTPUT_REJECTED = 101, OUTPUT_REJECTED_HIDE_DIALOG = 102;

    public ePermissionTypes m_RequestPermissionType;

    /// <summary>
    /// Picks the output for an answer. For a location request the default device gives result -1
    /// with the hide flag set, which leads to 102; the same result without the flag leads to 101.
    /// </summary>
    public static int PinOf(PermissionResultData? answer)
    {
        // Each index is below ResultCount, so GetPermissionInfo doesn't return null here. Any
        // result other than 0 counts as refused.
        PermissionInfo[] refused = [.. Enumerable.Range(0, answer?.ResultCount ?? 0).Select(i => answer!.GetPermissionInfo(i)!).Where(static right => right.IsRejected)];
        // Only refused rights are searched for the flag, so one set on an approved right changes
        // nothing. A single refused right with the flag decides for the whole answer.
        return refused is [] ? OUTPUT_APPROVED : Array.Exists(refused, static right => right.IsCheckedHideDialog) ? OUTPUT_REJECTED_HIDE_DIALOG : OUTPUT_REJECTED;
    }

    public override void OnActivate(int pinID)
    {
        // No output fires here; the flow waits until OnRequestPermissionResult is called.
        if (pinID == INPUT_REQUEST) PermissionManager.Instance.requestPermission(m_RequestPermissionType, OnRequestPermissionResult);
    }

    private void OnRequestPermissionResult(PermissionResultData? answer)
    {
        if (answer is null) DebugUtility.LogError("OnRequestPermissionResult => permissionResultData == null");
        ActivateOutputLinks(PinOf(answer));
    }
}

/// <summary>Says why a right is needed, and may lead to where it is given.</summary>
[NodeType("UI/EmbedPermissionErrorWindow", DefaultNodeColor)]
[Pin(INPUT_OPEN, "開く", PinTypes.Input)]
[Pin(INPUT_OPEN_ENABLE_NAVIGATION, "開く(誘導ボタン付)", PinTypes.Input)]
[Pin(OUTPUT_CLOSE, "閉じた", PinTypes.Output)]
[Pin(OUTPUT_BACK, "Refused", PinTypes.Output)]
public class FlowNode_EmbedPermissionErrorWindow : FlowNode
{
    public const int INPUT_OPEN = 0, INPUT_OPEN_ENABLE_NAVIGATION = 10, OUTPUT_CLOSE = 100, OUTPUT_BACK = 101;

    public string m_MessageTextID = "";
    public ePermissionTypes m_PermissionType;

    public override void OnActivate(int pinID)
    {
        if (pinID is not (INPUT_OPEN or INPUT_OPEN_ENABLE_NAVIGATION)) return;
        // Decides both whether the text gets the added sentence about the settings and whether
        // "yes" opens them.
        bool leads = pinID == INPUT_OPEN_ENABLE_NAVIGATION;
        string right = PermissionManager.GetPermissionNameText(m_PermissionType);
        EmbedWindowYesNo.Create(LocalizedText.Get(m_MessageTextID, right) + (leads ? LocalizedText.Get("embed.PERMISSION_NAVIGATION_FORMAT", right) : ""), yes =>
        {
            // The output fires right after the settings are opened, without waiting for the player
            // or checking the right again. What follows has to check for itself.
            if (yes && leads) PermissionManager.openApplicationConfig();
            ActivateOutputLinks(yes ? OUTPUT_CLOSE : OUTPUT_BACK);
        });
    }
}

/// <summary>Makes sure at the start that the game may write its files.</summary>
[NodeType("System/Android Permission", DefaultNodeColor)]
[Pin(PIN_IN_START, "Start", PinTypes.Input)]
[Pin(PIN_OUT_GRANTED, "Granted", PinTypes.Output)]
[Pin(PIN_OUT_NOT_GRANTED, "Not Granted", PinTypes.Output)]
public class FlowNode_AndroidPermissions : FlowNode
{
    public const int PIN_IN_START = 0, PIN_OUT_GRANTED = 1, PIN_OUT_NOT_GRANTED = 2;

    private const ePermissionTypes STORAGE_PERMISSION = ePermissionTypes.WRITE_EXTERNAL_STORAGE;

    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_IN_START) return;
        // A right already held goes straight on, without a request.
        if (PermissionManager.hasPermission(STORAGE_PERMISSION)) ActivateOutputLinks(PIN_OUT_GRANTED);
        else PermissionManager.Instance.requestPermission(STORAGE_PERMISSION,
            answer => ActivateOutputLinks(FlowNode_RequestPermission.PinOf(answer) == FlowNode_RequestPermission.OUTPUT_APPROVED ? PIN_OUT_GRANTED : PIN_OUT_NOT_GRANTED));
    }
}
