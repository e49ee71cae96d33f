namespace VIDA;

/// <summary>Opens the chosen chapter with its key.</summary>
[NodeType("System/ReqBtlCom/ReqBtlComOpen")]
[Pin(1, "Request", PinTypes.Input)]
[Pin(100, "Success", PinTypes.Output, 10)]
[Pin(101, "Failed", PinTypes.Output, 11)]
public class FlowNode_BtlComOpen : RequestNode<FlowNode_BtlComOpen.JSON_BtlComOpenResponse>
{
    protected override (int Input, int Output) Way => (1, 100);

    protected override WebAPI Ask() => new ReqBtlComOpen(GlobalVars.SelectedChapter.Get() ?? "", ResponseCallback);

    protected override void OnBroken() => Leave(101)();

    public class JSON_BtlComOpenResponse
    {
        public Json_Item[] items;
        public JSON_QuestProgress[] quests;
    }
}
