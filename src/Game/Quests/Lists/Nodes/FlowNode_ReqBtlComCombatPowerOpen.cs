using static VIDA.ReqBtlComCombatPowerOpen;
using static Vrn.Network.Encoding.EncodingTypes;

namespace VIDA;

/// <summary>Tells the server for which quests and chapters the crew has just become strong enough, and the player that they are open.</summary>
[NodeType("CombatPower/Req/OpenQuest")]
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output, 10)]
[Pin(PIN_OUT_CANCEL, "Cancel", PinTypes.Output, 20)]
[PackedAnswer<ReqBtlComCombatPowerOpen.Response>]
public partial class FlowNode_ReqBtlComCombatPowerOpen : FlowNode_QuestService<ReqBtlComCombatPowerOpen.Response>
{
    public const int PIN_IN_REQUEST = 1, PIN_OUT_SUCCESS = 10, PIN_OUT_CANCEL = 20;

    protected override (int Input, int Output) Way => (PIN_IN_REQUEST, PIN_OUT_SUCCESS);

    protected override WebAPI? Ask()
    {
        Player.UpdateTotalCombatPower();
        return Player.CheckUnlock(UnlockTargets.CombatPowerQuest) && CreateRequestParam() is var news && ContainsUnlockQuest(news)
            ? new ReqBtlComCombatPowerOpen(news, ResponseCallback, ESerializeCompressMethod.TYPED_MESSAGE_PACK)
            : Skip(PIN_OUT_CANCEL);
    }

    protected override void Take(ReqBtlComCombatPowerOpen.Response body)
    {
        Hub.Deserialize(body.combat_powers);
        NotifyQuestUnlock(body.combat_powers);
    }

    private static void NotifyQuestUnlock(JSON_QuestCombatPowers? opened)
    {
        foreach (var area in opened?.areas ?? []) NotifyList.PushAreaUnlocked(Hub.FindArea(area.i));
        foreach (var quest in opened?.quests ?? []) NotifyList.PushQuestUnlocked(Hub.FindQuest(quest.i));
    }

    private static bool ContainsUnlockQuest(Request news) => news.areas.Length + news.quests.Length > 0;

    private static Request CreateRequestParam()
    {
        var playable = Array.FindAll(Player.AvailableQuests, static quest => quest.IsCombatPowerQuest);
        return new()
        {
            quests = [.. News(CombatPowerQuestParam.JudgeUnlockTargetQuests()).Where(static news => Player.IsQuestAvailable(news.mQuestParam!.iname))
                .Select(static news => new RequestQuest { iname = news.mQuestParam!.iname, combat_power = news.mCurrentValue, unit_iids = [] })],
            areas = [.. News(CombatPowerQuestParam.JudgeUnlockTargetAreas())
                .Where(news => QuestChapterList.ChapterContainsPlayableQuest(news.mChapterParam!, [.. Hub.mAreas], playable, Network.GetServerTime()))
                .Select(static news => new RequestArea { iname = news.mChapterParam!.iname, combat_power = news.mCurrentValue, unit_iids = [] })],
        };

        static IEnumerable<CombatPowerQuestConditionResult> News(List<CombatPowerQuestConditionResult>? results) =>
            (results ?? []).Where(static result => result is { mIsUnlocked: true, mIsAlreadyUnlocked: false });
    }
}
