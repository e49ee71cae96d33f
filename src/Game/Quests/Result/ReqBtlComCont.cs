namespace VIDA;

/// <summary>Pays for a lost battle to go on.</summary>
public class ReqBtlComCont : WebAPI
{
    public ReqBtlComCont(long btlid, BattleCore.Record? record, Network.ResponseCallback response, bool multi, bool isMT)
    {
        string param = record is null ? KeyValueToString("btlid", $"{btlid}") : KeyValueToString("btlid", btlid) + "," + GetBtlEndParamString(record, multi);
        (name, body, callback) = (isMT ? "btl/multi/tower/cont" : multi ? "btl/multi/cont" : "btl/com/cont", GetRequestString(param), response);
    }
}
