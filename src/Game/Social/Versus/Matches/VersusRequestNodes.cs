using static VIDA.GlobalVars;
using static VIDA.Network;
using static VIDA.Network.EErrCode;
using static VIDA.PinTypes;

namespace VIDA;

[Pin(1, "Request", Input), Pin(Failure, "Failure", Output), Pin(301, "NoMatchVersion", Output), Pin(302, "MultiMaintenance", Output), Pin(303, "No Room", Output)]
public abstract class VersusRequestNode : RoomRequestNode
{
    /// <summary>The path of a request about the chosen kind of match.</summary>
    public static string MatchPath(string what) => $"vs/{SelectedMultiPlayVersusType.ToString().ToLowerInvariant()}match/{what}";

    protected override int? OutputOf(EErrCode refusal) => refusal switch
    {
        MultiVersionMismatch or VS_Version => 301,
        MultiMaintenance or VsMaintenance or MultiVersionMaintenance or MultiTowerMaintenance => 302,
        RoomNoRoom or VS_NoRoom or RoomFailedMakeRoom => 303,
        _ => null,
    };
}

/// <summary>Forgets the last match, and asks on which ground the next is fought.</summary>
public class FlowNode_MP_API_VersusStart : VersusRequestNode
{
    public override void OnActivate(int pinID)
    {
        FlowNode_MP_VersusInitVersus.Forget();
        if (IsVersusDraftMode && SelectedMultiPlayVersusType == VERSUS_TYPE.Free) MultiPlayVersusKey = VersusMatchingParam.CalcHash("draft");
        Ask("vs/start");
    }

    protected override bool Take(WWWResult www)
    {
        if (ReadBody<Response>(www) is not { } answer) return false;
        (SelectedMultiPlayPhotonAppID, SelectedQuestID) = (answer.app_id, SelectedMultiPlayVersusType == VERSUS_TYPE.Friend ? answer.maps.friend : answer.maps.free);
        return true;
    }

    public class Response
    {
        public string app_id = "";
        public JSON_VersusMap maps = new();
    }

    public class JSON_VersusMap
    {
        public string free = "", friend = "";
    }
}

public class FlowNode_MP_API_VersusMakeRoom : VersusRequestNode
{
    public override void OnActivate(int pinID)
    {
        SelectedMultiPlayRoomComment = LocalizedText.Get("sys.DEFAULT_ROOM_COMMENT");
        EditMultiPlayRoomPassCode = SelectedMultiPlayVersusType == VERSUS_TYPE.Friend ? MultiPlayAPIRoom.LOCKED : "0";
        Ask(MatchPath("make"), new { comment = SelectedMultiPlayRoomComment, iname = SelectedQuestID, Line = 0, is_draft = IsVersusDraftMode ? 1 : 0 });
    }

    protected override bool Take(WWWResult www) => TakeAddress(www);
}

public class FlowNode_MP_API_VersusJoinRoom : VersusRequestNode
{
    public override void OnActivate(int pinID)
    {
        if (SelectedMultiPlayRoomID is < PhotonRoomData.ROOMID_VALIDATE_MIN or > PhotonRoomData.ROOMID_VALIDATE_MAX) Finish(Failure);
        else Ask("vs/friendmatch/join", new { roomid = SelectedMultiPlayRoomID });
    }

    protected override bool Take(WWWResult www) => TakeAddress(www);
}

/// <summary>Asks for opponents that the machine plays. The server knows the party's strength itself.</summary>
public class FlowNode_VersusCpu : VersusRequestNode
{
    public override void OnActivate(int pinID) => Ask("vs/com", new { iname = SelectedQuestID });

    protected override bool Take(WWWResult www) => ReadBody<Json_VersusCpu>(www) is { } answer && Hub.Deserialize(answer);
}

/// <summary>How a match ended, as this game saw it.</summary>
public sealed class ReqVersusEnd : WebAPI
{
    public const string Practice = "vs/com/end", Ranked = "vs/rankmatch/end";

    /// <summary>Whom this player fights, as long as the room knows.</summary>
    internal static PhotonPlayerParameter? Opponent =>
        PhotonManager.GetInstanceIfInitialized() is { } room && room.GetSelfPlayerParameter() is { } self
            ? room.StartedPlayers.Find(other => other.data.seat != self.data.seat)
            : null;

    /// <param name="battle">None for a match that is given up before it was shown.</param>
    public ReqVersusEnd(string path, long btlid, BtlResultTypes result, BattleCore? battle, Network.ResponseCallback response, params string[] progress)
    {
        var opponent = path == Practice ? null : Opponent?.data;
        string places = path == Ranked ? PlayerPrefsUtility.RANKMATCH_ID_KEY : PlayerPrefsUtility.VERSUS_ID_KEY;
        var told = new
        {
            uid = opponent?.UID, fuid = opponent?.FUID,
            place = Enumerable.Range(0, VersusRuleParam.THREE_ON_THREE).Select(slot => GameManager.Instance.Player.GetVersusPlacement(places + slot)),
            result = result.ToString().ToLowerInvariant(), token = SelectedMultiPlayRoomName, turn = $"{battle?.VersusTurnCount ?? 0}", atk = $"{battle?.TotalDamages ?? 0}",
            dmg = $"{battle?.TotalDamagesTaken ?? 0}", heal = $"{battle?.TotalHeal ?? 0}", beatcnt = battle?.GetDeadCount(EUnitSide.Enemy) ?? 0,
            myhp = battle?.GetFinishHp(EUnitSide.Player), enhp = battle?.GetFinishHp(EUnitSide.Enemy),
        };
        string[] members = [KeyValueToString("btlid", btlid), "\"btlendparam\":" + System.Text.Json.JsonSerializer.Serialize(told), .. progress.Where(static text => !string.IsNullOrEmpty(text))];
        (name, body, callback) = (path, GetRequestString(string.Join(',', members)), response);
    }
}
