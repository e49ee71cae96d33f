/*
 * Looks up the ticket in the selected mail, sends a request for what it can become, and passes the
 * parsed answer to Show before output 1 fires. A subclass supplies the gift type and the request
 * kind through Ticket.
 */
namespace VIDA;

/// <summary>Asks what the ticket in the chosen mail can be turned into.</summary>
[Pin(0, "Request", PinTypes.Input, 0)]
[Pin(1, "Success", PinTypes.Output, 1)]
public abstract class FlowNode_TicketChoices<TAnswer> : FlowNode_Network where TAnswer : class
{
    protected abstract (GiftTypes Gift, ReqMailSelect.Kind Kind) Ticket { get; }

    public override void OnActivate(int pinID)
    {
        // Enabled is set just before the request goes out, so another pulse on pin 0 while it is
        // set sends nothing.
        if (pinID != 0 || Enabled) return;
        var mail = GameManager.Instance.Player.CurrentMails.Find(static mail => mail.mid == GlobalVars.SelectedMailUniqueID);
        // Without such a mail or gift no request goes out and no output fires.
        if (mail?.Find(Ticket.Gift) is not { } ticket) return;
        Enabled = true;
        ExecRequest(new ReqMailSelect(ticket.iname, Ticket.Kind, ResponseCallback));
    }

    public override void OnSuccess(WWWResult www)
    {
        if (ReadBody<TAnswer>(www) is not { } answer)
        {
            // An unreadable body ends here, before RemoveAPI and Show are reached.
            OnRetry();
            return;
        }
        Network.RemoveAPI();
        Show(answer);
        Finish(1);
    }

    protected abstract void Show(TAnswer answer);
}

[NodeType("System/ReqItemSelectList", DefaultNodeColor)]
public class FlowNode_ReqItemSelectList : FlowNode_TicketChoices<Json_ItemSelectResponse>
{
    public GetItemWindow? mGetItemWindow;

    protected override (GiftTypes, ReqMailSelect.Kind) Ticket => (GiftTypes.SelectItem, ReqMailSelect.Kind.item);

    protected override void Show(Json_ItemSelectResponse answer)
    {
        var choices = new ItemSelectListData();
        choices.Deserialize(answer);
        mGetItemWindow!.Refresh([.. choices.items ?? []]);
    }
}
