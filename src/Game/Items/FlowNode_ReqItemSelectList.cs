/*
 * Finds the ticket in the mail that the player chose and asks the server for its choices. The base
 * class builds the request; a subclass says in Ticket which gift to look for, and in Take what
 * becomes of the answer. FlowNode_ReqItemSelectList does so for items and hands them to its
 * GetItemWindow.
 */
namespace VIDA;

/// <summary>Asks what the ticket in the chosen mail can be turned into.</summary>
[Pin(0, "Request", PinTypes.Input, 0)]
[Pin(1, "Success", PinTypes.Output, 1)]
public abstract class FlowNode_TicketChoices<TAnswer> : RequestNode<TAnswer> where TAnswer : class, new()
{
    protected abstract (GiftTypes Gift, ReqMailSelect.Kind Kind) Ticket { get; }

    protected override WebAPI? Ask()
    {
        var mail = Player.CurrentMails.Find(static mail => mail.mid == GlobalVars.SelectedMailUniqueID);
        // Null if the chosen mail isn't among the current ones or holds no such gift.
        return mail?.Find(Ticket.Gift) is { } ticket ? new ReqMailSelect(ticket.iname, Ticket.Kind, ResponseCallback) : null;
    }
}

[NodeType("System/ReqItemSelectList", DefaultNodeColor)]
public class FlowNode_ReqItemSelectList : FlowNode_TicketChoices<Json_ItemSelectResponse>
{
    public GetItemWindow? mGetItemWindow;

    protected override (GiftTypes, ReqMailSelect.Kind) Ticket => (GiftTypes.SelectItem, ReqMailSelect.Kind.item);

    protected override void Take(Json_ItemSelectResponse answer)
    {
        var choices = new ItemSelectListData();
        choices.Deserialize(answer);
        // An answer without a list becomes an empty array, which hides all rows.
        mGetItemWindow!.Refresh([.. choices.items ?? []]);
    }
}
