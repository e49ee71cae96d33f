namespace VIDA;

/// <summary>Asks which items the ticket in the chosen mail can be turned into.</summary>
[NodeType("System/ReqItemSelectList", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input, 0)]
[Pin(1, "Success", PinTypes.Output, 1)]
public class FlowNode_ReqItemSelectList : FlowNode_Network
{
    public GetItemWindow? mGetItemWindow;

    public override void OnActivate(int pinID)
    {
        if (pinID != 0 || Enabled) return;
        var mail = GameManager.Instance.Player.CurrentMails.Find(static mail => mail.mid == GlobalVars.SelectedMailUniqueID);
        if (mail?.Find(GiftTypes.SelectItem) is not { } ticket) return;
        Enabled = true;
        ExecRequest(new ReqMailSelect(ticket.iname, ReqMailSelect.Kind.item, ResponseCallback));
    }

    public override void OnSuccess(WWWResult www)
    {
        if (ReadBody<Json_ItemSelectResponse>(www) is not { } answer)
        {
            OnRetry();
            return;
        }
        Network.RemoveAPI();
        var choices = new ItemSelectListData();
        choices.Deserialize(answer);
        mGetItemWindow!.Refresh([.. choices.items ?? []]);
        Finish(1);
    }
}
