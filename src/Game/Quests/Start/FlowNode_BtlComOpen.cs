namespace VIDA;

/// <summary>Opens the chosen chapter with its key.</summary>
[NodeType("System/ReqBtlCom/ReqBtlComOpen")]
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output, 10)]
[Pin(PIN_OUT_FAILED, "Failed", PinTypes.Output, 11)]
public class FlowNode_BtlComOpen : RequestNode<FlowNode_BtlComOpen.JSON_BtlComOpenResponse>
{
    public const int PIN_IN_REQUEST = 1, PIN_OUT_SUCCESS = 100, PIN_OUT_FAILED = 101;

    protected override (int Input, int Output) Way => (PIN_IN_REQUEST, PIN_OUT_SUCCESS);

    protected override WebAPI Ask() => new ReqBtlComOpen(GlobalVars.SelectedChapter.Get() ?? "", ResponseCallback);

    protected override void OnBroken() => Leave(PIN_OUT_FAILED)();

    public class JSON_BtlComOpenResponse
    {
        public Json_Item[] items;
        public JSON_QuestProgress[] quests;
    }
}
