/*
 * Builds the requests for mails, tickets and messages. The constructors set the path, the JSON
 * body and the callback, and the flow nodes send the finished object. Requests without parameters
 * pass only path and callback to the base.
 */
using static VIDA.Network;

namespace VIDA;

public class ReqMail : WebAPI
{
    public ReqMail(int page, bool isPeriod, bool isRead, ResponseCallback response) => (name, body, callback) = ("mail",
        GetRequestString($"{KeyValueToString("page", page)},{KeyValueToString("isPeriod", isPeriod)},{KeyValueToString("isRead", isRead)}"), response);
}

public class ReqMailCheck(ResponseCallback response) : WebAPI("mail/check", response);

public class ReqMailRead : WebAPI
{
    /// <summary>
    /// Sends no selected field, as a plain mail has nothing to choose.
    /// </summary>
    public ReqMailRead(long[] mailids, int period, int page, ResponseCallback response) : this(mailids, period, page, "", response)
    {
    }

    /// <summary>
    /// Only the first period is sent, so the array must not be empty.
    /// </summary>
    public ReqMailRead(long[] mailids, int[] periods, int page, ResponseCallback response) : this(mailids, periods[0], page, response)
    {
    }

    /// <summary>Reads a mail whose ticket the player turns into the chosen thing.</summary>
    public ReqMailRead(long mailid, int period, int page, string selected, ResponseCallback response)
        : this([mailid], period, page, "," + KeyValueToString("selected", EscapeString(selected)), response)
    {
    }

    /// <summary>
    /// The other constructors end here. The text in more is appended as it is, so it must be empty
    /// or begin with a comma. The ids 7 and 9 become "mailids":[7,9].
    /// </summary>
    private ReqMailRead(long[] mailids, int period, int page, string more, ResponseCallback response) => (name, body, callback) = ("mail/read",
        GetRequestString($"\"mailids\":[{string.Join(',', mailids)}],{KeyValueToString("page", page)},{KeyValueToString("period", period)}{more}"), response);
}

/// <summary>Asks what a ticket can be turned into.</summary>
public class ReqMailSelect : WebAPI
{
    public ReqMailSelect(string ticketID, Kind type, ResponseCallback response) =>
        (name, body, callback) = ("mail/select", GetRequestString($"\"iname\" : \"{EscapeString(ticketID)}\",\"type\" : \"{type}\""), response);

    /// <summary>These travel by their names.</summary>
    public enum Kind : byte
    {
        /// <summary>
        /// The name itself is written into the body, as in "type" : "unit", so renaming a member
        /// changes what the server receives.
        /// </summary>
        item,
        unit,
        artifact,
        conceptcard,
    }
}

public class ReqInGameMessage(ResponseCallback response) : WebAPI("message", response);

public abstract class ReqAboutMessage : WebAPI
{
    /// <summary>
    /// The id travels as a string: 42 becomes "msg_id":"42". The derived requests differ only in
    /// their path.
    /// </summary>
    protected ReqAboutMessage(string path, long id, ResponseCallback response) =>
        (name, body, callback) = (path, GetRequestString($"\"msg_id\":\"{id}\""), response);
}

public class ReqInGameMessageRead(long id, ResponseCallback response) : ReqAboutMessage("message/read", id, response);

public class ReqInGameMessageDelete(long id, ResponseCallback response) : ReqAboutMessage("message/delete", id, response);

public class ReqInGameMessageClaim(long id, ResponseCallback response) : ReqAboutMessage("message/claim", id, response);
