using static VIDA.Network;

namespace VIDA;

public class API_ReqQuestRanking(RankingQuestParam quest, bool nearSelf) : WebAPI(
    "quest/ranking", ("schedule_id", quest.schedule_id), ("type", (int)quest.type), ("iname", quest.iname), ("rank", 0), ("is_near", nearSelf ? 1 : 0));

/// <summary>Fetches the ranking of the chosen quest for its window: the best, or those near the player.</summary>
[NodeType("System/ReqQuest/ReqQuestRanking", DefaultNodeColor)]
[Pin(BestAndOwn, "ランキング取得(TOP + 自身)", PinTypes.Input, 0)]
[Pin(Best, "ランキング取得(TOP)", PinTypes.Input, 1)]
[Pin(Near, "ランキング取得(自身)", PinTypes.Input, 2)]
[Pin(Success, "ランキング取得(成功)", PinTypes.Output, 3)]
[Pin(Failure, "ランキング取得(失敗)", PinTypes.Output, 4)]
public class FlowNode_ReqQuestRanking : RequestNode<FlowNode_ReqQuestRanking.Json>
{
    public const int BestAndOwn = 50, Best = 100, Near = 200, Success = 300, Failure = 301;

    public RankingQuestRankWindow? m_TargetWindow;

    private int asked;

    public override void OnActivate(int pinID)
    {
        if (pinID is not (BestAndOwn or Best or Near) || Enabled) return;
        asked = pinID;
        Send(Ask, Success);
    }

    /// <summary>While the ranking rests, the server says so and sends the places all the same.</summary>
    public override void OnSuccess(WWWResult www)
    {
        if (IsError && ErrCode == EErrCode.RankingQuestMaintenance) ResetError();
        base.OnSuccess(www);
    }

    protected override WebAPI? Ask() =>
        GlobalVars.SelectedRankingQuestParam is { } quest && Hub.FindQuest(quest.iname) is not null ? new API_ReqQuestRanking(quest, asked == Near) : null;

    protected override void Take(Json body)
    {
        var type = GlobalVars.SelectedRankingQuestParam!.type;
        var rows = RankingQuestUserData.CreateRankingUserDataFromJson(body.ranking, type);
        if (asked == BestAndOwn) m_TargetWindow.OrNull()?.SetData(rows, RankingQuestUserData.CreateRankingUserDataFromJson(body.my_info, type));
        else m_TargetWindow.OrNull()?.SetData(rows);
    }

    protected override Action On(EErrCode code) => code switch
    {
        EErrCode.RankingQuest_NotNewScore or EErrCode.RankingQuest_AlreadyEntry => OnFailed,
        EErrCode.RankingQuest_OutOfPeriod => Leave(Failure),
        _ => Refuse,
    };

    public class Json
    {
        public Json_OwnRankingData? my_info;
        public Json_OthersRankingData[] ranking;
    }

    public class Json_UnitDataLight
    {
        public string unit_iname;
        public int unit_lv, job_lv;
    }

    public class Json_OwnRankingData
    {
        public Json_UnitDataLight unit;
        public int rank, main_score, sub_score;
    }

    public class Json_OthersRankingData
    {
        public string uid, name;
        public int rank;
        public string unit_iname;
        public int unit_lv, job_lv, main_score, sub_score;
        public JSON_ViewGuild? guild;
    }
}
