using static VIDA.Network;

namespace VIDA;

/// <summary>Fetches the party with which somebody took their place, for the viewer of winning parties.</summary>
[Pin(INPUT_RANKING_PARTY, "Request", PinTypes.Input, 0)]
[Pin(OUTPUT_RANKING_PARTY_SUCCESS, "Success", PinTypes.Output, 1)]
[Pin(OUTPUT_RANKING_PARTY_FAILED, "Failed", PinTypes.Output, 2)]
public class FlowNode_ReqQuestRankingParty : RequestNode<FlowNode_ReqQuestRankingParty.Json>
{
    public const int INPUT_RANKING_PARTY = 100, OUTPUT_RANKING_PARTY_SUCCESS = 101, OUTPUT_RANKING_PARTY_FAILED = 102;

    protected override (int Input, int Output) Way => (INPUT_RANKING_PARTY, OUTPUT_RANKING_PARTY_SUCCESS);

    protected override WebAPI? Ask() => DataSource.FindDataOfClass<ReqQuestRankingPartyData>(GameObject, null) is { } wanted ? new API_ReqQuestRankingParty(wanted) : null;

    protected override void Take(Json body) => GlobalVars.UserSelectionPartyDataInfo = new()
    {
        unitData = body.party is null ? null : Array.ConvertAll(body.party, FriendData.UnitOf),
        usedItems = body.items is null ? null : Array.ConvertAll(body.items, static used =>
        {
            var item = new ItemData();
            item.Setup(0, used.iname, used.num);
            return item;
        }),
        supportData = Friend(body.help), achievements = [], ranked = DataSource.FindDataOfClass<RankingQuestUserData>(GameObject, null),
    };

    protected override Action On(EErrCode code) => code switch
    {
        EErrCode.RankingQuest_NotNewScore or EErrCode.RankingQuest_AlreadyEntry => OnFailed,
        EErrCode.RankingQuest_OutOfPeriod or EErrCode.RankingQuestMaintenance => Leave(OUTPUT_RANKING_PARTY_FAILED),
        _ => Refuse,
    };

    private static SupportData? Friend(Json_Support? json)
    {
        if (string.IsNullOrEmpty(json?.fuid)) return null;
        var friend = new SupportData();
        friend.Deserialize(json);
        return friend;
    }

    public class Json
    {
        public Json_Unit?[]? party;
        public Json_Support? help;
        public Json_LightItem[]? items;
    }

    public class Json_LightItem
    {
        public string iname;
        public int num;
    }
}

public class API_ReqQuestRankingParty(ReqQuestRankingPartyData wanted) : WebAPI("quest/ranking/party",
    ("schedule_id", wanted.m_ScheduleID), ("type", (int)wanted.m_RankingType), ("iname", wanted.m_QuestID), ("target_uid", wanted.m_TargetUID));

/// <summary>Whose party the player wants to see.</summary>
public class ReqQuestRankingPartyData
{
    public int m_ScheduleID;
    public RankingQuestType m_RankingType;
    public string m_QuestID;
    public string m_TargetUID;
}
