using System.Globalization;
using System.Numerics;
using static VIDA.Network;
using static Vrn.Network.Encoding.EncodingTypes;

namespace VIDA;

/// <summary>Asks for progress in quests, or only in those of one kind of event.</summary>
public class ReqBtlCom : WebAPI
{
    public ReqBtlCom(
        ResponseCallback response, bool refresh = false, bool tower_progress = false, bool is_genesis = false, bool is_advance = false,
        bool is_combat_power = false, bool is_dragongod = false)
    {
        var members = new List<string>();
        if (is_genesis) members.Add("\"is_genesis\":1");
        else if (is_advance) members.Add("\"is_advance\":1");
        else if (is_dragongod) members.Add("\"is_dragongod\":1");
        else
        {
            if (refresh) members.Add("\"event\":1");
            if (tower_progress) members.Add("\"is_tower\":1");
        }
        if (is_combat_power) members.Add("\"is_combat_power\":1");
        (name, body, callback) = ("btl/com", GetRequestString(string.Join(',', members)), response);
    }

    [Serializable]
    public class GenesisStar
    {
        public string area_id;
        public Mode[] mode;

        [Serializable]
        public class Mode
        {
            public int[] is_reward;
        }
    }

    [Serializable]
    public class AdvanceStar
    {
        public string area_id;
        public Mode[] mode;

        [Serializable]
        public class Mode
        {
            public int[] is_reward;
        }
    }
}

public partial class ReqBtlComCombatPowerOpen(ReqBtlComCombatPowerOpen.Request rp, ResponseCallback response, ESerializeCompressMethod method)
    : WebAPI("btl/com/combat_power/open", response, method, rp)
{
    [Serializable]
    public class Request
    {
        public RequestArea[] areas;
        public RequestQuest[] quests;
    }

    [Serializable]
    public class RequestArea
    {
        public string iname;
        public int combat_power;
        public long[] unit_iids;
    }

    [Serializable]
    public class RequestQuest
    {
        public string iname;
        public int combat_power;
        public long[] unit_iids;
    }
}

/// <summary>Asks for quests near a place.</summary>
public class ReqBtlComGps : WebAPI
{
    public ReqBtlComGps(ResponseCallback response, Vector2 location, bool isMulti)
    {
        string place = string.Create(CultureInfo.InvariantCulture, $"\"location\":{{\"lat\":{location.X:0.0######},\"lng\":{location.Y:0.0######}}}");
        (name, body, callback) = ("btl/com/areaquest", GetRequestString($"{place},{KeyValueToString("is_multi", isMulti)}"), response);
    }
}

/// <summary>Opens an area with its key.</summary>
public class ReqBtlComOpen(string? areaid, ResponseCallback response) : WebAPI("btl/com/open", response, ("areaid", areaid ?? ""));

/// <summary>Buys more tries of a quest for today.</summary>
public class ReqBtlComReset(string? iname, eResetCostType cost_type, ResponseCallback response)
    : WebAPI("btl/com/reset", response, ("iname", iname ?? ""), ("cost_type", (int)cost_type));

/// <summary>Tells a second time how a battle ended, with a session of its own.</summary>
public class ReqBtlComRecordUpload : WebAPI
{
    public ReqBtlComRecordUpload(
        string fuid, long btlid, int[]? achieved, int time, BtlResultTypes result, int[]? beats, int[]? itemSteals, int[]? goldSteals, int[]? missions,
        Dictionary<string, int>? usedItems, ResponseCallback response)
    {
        if (result == BtlResultTypes.Win) (beats, itemSteals, goldSteals, missions) = (beats ?? [], itemSteals ?? [], goldSteals ?? [], missions ?? [0, 0, 0]);
        string status = result is BtlResultTypes.Win or BtlResultTypes.Lose or BtlResultTypes.Retire or BtlResultTypes.Cancel ? ConvBtlResultTypesToStatus(result) : "";
        string?[] end =
        [
            KeyValueToString("time", time), KeyValueToString("result", status), List("beats", beats),
            itemSteals == null && goldSteals == null ? null : $"\"steals\":{{{Join(List("items", itemSteals), List("golds", goldSteals))}}}",
            List("missions", missions),
            usedItems == null ? null
                : $"\"inputs\":[{string.Join(',', usedItems.Select(static item => $"{{{KeyValueToString("use", EscapeString(item.Key))},{KeyValueToString("n", item.Value)}}}"))}]",
        ];
        (name, callback) = ("btl/com/record/upload", response);
        body = CreateRequestString(Join(KeyValueToString("btlid", btlid), List("achieved", achieved), $"\"btlendparam\":{{{Join(end)}}}"));
    }

    public static string CreateRequestString(string param) => "{" + Join(
        KeyValueToString("ticket", TicketID), KeyValueToString("access_token", EscapeString(SessionID ?? "")),
        KeyValueToString("device_id", EscapeString(GameManager.Instance.DeviceId ?? "")), param == "" ? null : $"\"param\":{{{param}}}") + "}";

    private static string? List(string key, int[]? values) => values == null ? null : $"\"{key}\":[{string.Join(',', values)}]";

    private static string Join(params string?[] members) => string.Join(',', members.Where(static member => member != null));
}
