using static VIDA.Network;

namespace VIDA;

public class ReqMail(int page, bool isPeriod, bool isRead, ResponseCallback response)
    : WebAPI("mail", response, ("page", page), ("isPeriod", isPeriod), ("isRead", isRead));

public class ReqMailCheck(ResponseCallback response) : WebAPI("mail/check", response);

/// <param name="selected">What the player turns the mail's ticket into.</param>
public class ReqMailRead(long[] mailids, int period, int page, string? selected, ResponseCallback response)
    : WebAPI("mail/read", response, ("mailids", mailids), ("page", page), ("period", period), ("selected", selected))
{
    public ReqMailRead(long[] mailids, int period, int page, ResponseCallback response) : this(mailids, period, page, null, response)
    {
    }

    public ReqMailRead(long[] mailids, int[] periods, int page, ResponseCallback response) : this(mailids, periods[0], page, response)
    {
    }

    public ReqMailRead(long mailid, int period, int page, string selected, ResponseCallback response) : this([mailid], period, page, selected, response)
    {
    }
}

/// <summary>Asks what a ticket can be turned into.</summary>
public class ReqMailSelect(string ticketID, ReqMailSelect.Kind type, ResponseCallback response)
    : WebAPI("mail/select", response, ("iname", ticketID), ("type", type.ToString()))
{
    /// <summary>These travel by their names.</summary>
    public enum Kind : byte
    {
        item,
        unit,
        artifact,
        conceptcard,
    }
}

public class ReqInGameMessage(ResponseCallback response) : WebAPI("message", response);

public class ReqInGameMessageRead(long id, ResponseCallback response) : WebAPI("message/read", response, ("msg_id", $"{id}"));

public class ReqInGameMessageDelete(long id, ResponseCallback response) : WebAPI("message/delete", response, ("msg_id", $"{id}"));

public class ReqInGameMessageClaim(long id, ResponseCallback response) : WebAPI("message/claim", response, ("msg_id", $"{id}"));
