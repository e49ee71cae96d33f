using static VIDA.Network;
using static Vrn.Network.Encoding.EncodingTypes;

namespace VIDA;

public partial class ReqTrophyStarMission(ResponseCallback response, ESerializeCompressMethod method)
    : WebAPI("trophy/star_mission", response, method);

public partial class ReqTrophyStarMissionGetReward : WebAPI
{
    public ReqTrophyStarMissionGetReward(string tsm_iname, int get_index, int ymd, int daily_ymd, ResponseCallback response, ESerializeCompressMethod method)
    {
        body = GetRequestString(new RequestParam { iname = tsm_iname, idx = get_index, ymd = ymd, daily_ymd = daily_ymd });
        (name, callback, serializeCompressMethod) = ("trophy/star_mission/add_reward", response, method);
    }

    public class RequestParam
    {
        public string iname;
        public int idx;
        public int ymd;
        public int daily_ymd;
    }
}

[Pin(1, "Request", PinTypes.Input, 1)]
[Pin(101, "Success", PinTypes.Output, 101)]
public abstract class FlowNode_StarRequest<TAnswer> : RequestNode<TAnswer> where TAnswer : class, new()
{
    protected const ESerializeCompressMethod Packed = ESerializeCompressMethod.TYPED_MESSAGE_PACK;

    protected override (int Input, int Output) Way => (1, 101);
}

/// <summary>Fetches the stars of the day and the week.</summary>
[NodeType("Trophy/StarMission/Req/Get", DefaultNodeColor)]
[PackedAnswer<ReqTrophyStarMission.Response>]
public partial class FlowNode_ReqTrophyStarMission : FlowNode_StarRequest<ReqTrophyStarMission.Response>
{
    protected override WebAPI Ask() => new ReqTrophyStarMission(ResponseCallback, Packed);

    protected override void Take(ReqTrophyStarMission.Response body) => GameManager.EnterStars(body.star_mission, nameof(ReqTrophyStarMission));

    protected override Action On(EErrCode code) => code == EErrCode.TrophyStarMission_OutOfPeriod ? OnFailed : Refuse;
}

/// <summary>Opens the chosen treasure.</summary>
[NodeType("Trophy/StarMission/Req/GetReward", DefaultNodeColor)]
[PackedAnswer<ReqTrophyStarMissionGetReward.Response>]
public partial class FlowNode_ReqTrophyStarMissionGetReward : FlowNode_StarRequest<ReqTrophyStarMissionGetReward.Response>
{
    protected override WebAPI? Ask()
    {
        var (track, index) = TrophyStarMissionParam.Selected;
        if (index < 0 || track?.TsmParam == null || TrophyStarMissionParam.PlayersDaily is not { YyMmDd: not 0 } daily) return Skip(OnFailedPinIndex);
        if (!track.IsReady(index)) // its day ended while the window was open
        {
            Promise.TellChange();
            return Skip(OnBackPinIndex);
        }
        return new ReqTrophyStarMissionGetReward(track.TsmParam.Iname, index, track.YyMmDd, daily.YyMmDd, ResponseCallback, Packed);
    }

    protected override void Take(ReqTrophyStarMissionGetReward.Response body)
    {
        GameManager.EnterStars(body.star_mission, nameof(ReqTrophyStarMissionGetReward));
        if (body.player != null) Hub.Deserialize(body.player);
        Hub.TakeRewards(null, body.items, body.units);
        foreach (var card in body.cards ?? [])
            if (!string.IsNullOrEmpty(card.get_unit)) FlowNode_ConceptCardGetUnit.AddConceptCardData(ConceptCardData.CreateConceptCardDataForDisplay(card.iname));
        if (Array.Exists(body.cards ?? [], static card => card.is_mail == 0)) Player.OnDirtyConceptCardData();
        if (body.artifacts != null) Hub.Deserialize(body.artifacts, true);
        Player.TrophyData.OverwriteTrophyProgress(body.trophyprogs);
        Player.TrophyData.OverwriteTrophyProgress(body.bingoprogs);
    }
}

/// <summary>Opens every treasure that the stars have reached, one after the other, and adds what was in them to the last reward.</summary>
[NodeType("Trophy/StarMission/Req/GetAllRewards", DefaultNodeColor)]
public class FlowNode_OpenReadyTreasures : FlowNode_ReqTrophyStarMissionGetReward
{
    protected override WebAPI? Ask() => TrophyStarMissionParam.SelectReady() ? base.Ask() : Skip(Way.Output);

    protected override void Take(ReqTrophyStarMissionGetReward.Response body)
    {
        var (track, index) = TrophyStarMissionParam.Selected;
        base.Take(body);
        Require(track!.IsReceived(index), "The treasure is still closed."); // or it would be asked for again and again
        if (GlobalVars.LastReward.Get() is { } sum) track.TsmParam!.StarSetList[index].TsmReward?.AddTo(sum);
    }

    protected override void Done(int pin)
    {
        Enabled = false;
        if (IsOffline) base.Done(pin); // each is asked for, or there would be no end
        else OnActivate(Way.Input);
    }
}
