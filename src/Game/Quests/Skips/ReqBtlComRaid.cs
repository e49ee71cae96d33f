namespace VIDA;

/// <summary>Wins a quest so many times, for a ticket each.</summary>
public class ReqBtlComRaid(string iname, int ticket, Network.ResponseCallback response, int partyIndex) : WebAPI("btl/com/raid2", response,
    ("iname", iname), ("partyid", partyIndex < 0 ? null : partyIndex), ("req_at", Network.GetServerTime()), ("ticket", ticket));
