namespace VIDA;

/// <summary>An event in which victories earn points: the player's standing, the best points of each quest, and the rewards on the way.</summary>
[Pin(PIN_REFRESH, "Refresh", PinTypes.Input, 11)]
[Pin(PIN_CLAIM, "Claim the chosen rewards", PinTypes.Output, 121)]
[Pin(PIN_QUEST, "A quest is chosen", PinTypes.Output, 141)]
public class PointQuestManager : Screen
{
    public const int PIN_REFRESH = 11, PIN_CLAIM = 121, PIN_QUEST = 141;

    public Label? Title, About, Total, Bonuses;
    public GameObject? QuestTemplate, StepTemplate;
    public Button? mAllRewardButton;
    private readonly RowCopies mQuests = new(), mSteps = new();

    public enum RewardStatus
    {
        NONE = 0,
        ACHIEVEMENT = 1,
        RECEIVED = 2,
    }

    /// <summary>Rewards can be fetched for some time after the last battle.</summary>
    public static ChapterParam? CurrentChapterParam =>
        DragonGodParam.IsOpenDragonGod() ? Hub.mAreas.FindLast(static area => SectionParam.IsPointQuestSection(area.section)) : null;

    public ReqPointQuest.Response Standing { get; set; } = new();
    public string[] SelectRewardList { get; private set; } = [];

    public static IEnumerable<GiftRecieveItemData> GiftsOf(string reward) => (PointQuestEventRewardParam.GetPointQuestEventRewardParam(reward)?.Rewards ?? [])
        .Select(static one => MapEvents.Gift((int)one.ItemType, one.ItemIname, one.ItemNum)).OfType<GiftRecieveItemData>();

    public override void Activated(int pinID)
    {
        if (CurrentChapterParam is not { } chapter || PointQuestEventParam.GetPointQuestEventParam(chapter.iname) is not { } param) return;
        GameUtility.SetText(Title, chapter.name);
        GameUtility.SetText(About, chapter.expr);
        GameUtility.SetText(Total, $"{Standing.my_info?.total_point:N0}");
        GameUtility.SetText(Bonuses, string.Join("   ", param.Bonuses.Select(static bonus => $"{NameOf(bonus)} +{bonus.Rate}%")));
        mQuests.Show(QuestTemplate, chapter.quests, Choose);
        foreach (var (card, quest) in mQuests.All.Select(static row => row.Get<ChapterCard>()!).Zip(chapter.quests))
        {
            card.Show(quest);
            GameUtility.SetGameObjectActive(card.Lock, !IsOpen(quest));
            GameUtility.SetText(card.Tries, LocalizedText.Get("sys.POINTS_BEST", Standing.best_points?.FirstOrDefault(best => best.qid == quest.iname)?.best_point ?? 0));
        }

        mSteps.Clear();
        var steps = PointQuestTotalRewardParam.GetPointQuestTotalRewardParam(param.TotalRewardIname)?.Rewards ?? [];
        foreach (var step in steps.OrderBy(step => StatusOf(step.Reward) switch { RewardStatus.ACHIEVEMENT => 0, RewardStatus.NONE => 1, _ => 2 }))
        {
            var status = StatusOf(step.Reward);
            mSteps.Add(StepTemplate!, step, _ => Claim([step.Reward])).Get<EventRewardStep>()!
                .Show(LocalizedText.Get("sys.POINTS_STEP", step.Point), GiftsOf(step.Reward), status == RewardStatus.ACHIEVEMENT, status == RewardStatus.RECEIVED);
        }
        GameUtility.SetButtonIntaractable(mAllRewardButton, Standing.is_reward != 0);
    }

    public void OnAllRewardButton() => Claim((Standing.reward_statuses ?? []).Select(static step => step.iname));

    private static string? NameOf(PointQuestEventBonuses bonus) =>
        bonus.Type == PointQuestBonusPartyType.Unit ? Hub.MasterParam.GetUnitParam(bonus.Iname).name : Hub.MasterParam.GetConceptCardParam(bonus.Iname)?.name;

    private RewardStatus StatusOf(string reward) => (RewardStatus)(Standing.reward_statuses?.FirstOrDefault(step => step.iname == reward)?.status ?? 0);

    private static bool IsOpen(QuestParam quest) => quest.IsDateUnlock() && Hub.Player.IsQuestAvailable(quest);

    private void Choose(QuestParam quest)
    {
        if (!IsOpen(quest)) return;
        GlobalVars.SelectedQuestID = quest.iname;
        Fire(PIN_QUEST);
    }

    private void Claim(IEnumerable<string> rewards)
    {
        SelectRewardList = [.. rewards.Where(reward => StatusOf(reward) == RewardStatus.ACHIEVEMENT)];
        if (SelectRewardList.Length > 0) Fire(PIN_CLAIM);
    }
}

public partial class ReqPointQuest : WebAPI
{
    public ReqPointQuest(string event_iname, Network.ResponseCallback response) =>
        (name, body, callback) = ("point_quest", GetRequestString(KeyValueToString("event_iname", event_iname)), response);
}

public partial class ReqPointQuestReward : WebAPI
{
    public ReqPointQuestReward(string event_iname, string[] reward_inames, Network.ResponseCallback response) =>
        (name, body, callback) = ("point_quest/reward", GetRequestString(new RequestParam { event_iname = event_iname, reward_inames = reward_inames }), response);

    public class RequestParam
    {
        public string event_iname = "";
        public string[] reward_inames = [];
    }
}

[NodeType("PointQuest/Req/PointQuest", DefaultNodeColor)]
[Pin(1, "Request", PinTypes.Input, 1)]
[Pin(101, "Success", PinTypes.Output, 101)]
[Pin(102, "Nothing", PinTypes.Output, 102)]
[PackedAnswer<ReqPointQuest.Response>]
public partial class FlowNode_ReqPointQuest : FlowNode_QuestService
{
    public PointQuestManager? Manager;

    public override void OnActivate(int pinID)
    {
        if (PointQuestManager.CurrentChapterParam is { } chapter) Send(new ReqPointQuest(chapter.iname, ResponseCallback));
        else ActivateOutputLinks(102);
    }

    public override void OnSuccess(WWWResult www) => Take(ReadBody<ReqPointQuest.Response>(www), 101, body => Manager!.Standing = body);
}

[NodeType("PointQuest/Req/Reward", DefaultNodeColor)]
[Pin(1, "Request", PinTypes.Input, 1)]
[Pin(101, "Success", PinTypes.Output, 101)]
[PackedAnswer<ReqPointQuestReward.Response>]
public partial class FlowNode_ReqPointQuestReward : FlowNode_QuestService
{
    public PointQuestManager? Manager;

    public override void OnActivate(int pinID)
    {
        if (PointQuestManager.CurrentChapterParam is { } chapter) Send(new ReqPointQuestReward(chapter.iname, Manager!.SelectRewardList, ResponseCallback));
    }

    public override void OnSuccess(WWWResult www) => Take(ReadBody<ReqPointQuestReward.Response>(www), 101, body =>
    {
        Hub.TakeSpoils(body.player, body.items, body.units, null, null);
        (Manager!.Standing.reward_statuses, Manager.Standing.is_reward) = (body.reward_statuses, body.is_reward);
        GlobalVars.LastReward.Set(MapEvents.Bundle((body.rewards ?? []).Select(static one => (RaidRewardType)one.item_itype switch
        {
            RaidRewardType.Gold => new Json_Gift { gold = one.item_num },
            RaidRewardType.Coin => new Json_Gift { coin = one.item_num },
            _ => new Json_Gift { iname = one.item_iname, num = one.item_num },
        })));
    });
}
