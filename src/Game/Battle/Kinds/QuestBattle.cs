/*
 * Starts and ends a quest through the common battle requests, and is the base for other kinds that
 * vary a few points of it. Start sends the player's choice; End gathers drops, missions, trophies,
 * times and scores from the battle into one request. Subclasses steer that request through Ending
 * and Partners instead of rewriting it. Building it also has effects: it resets the play time, may
 * set a new best time and may turn off notifications, so End is to be called once for a battle.
 */
using static VIDA.Network;
using Outcome = VIDA.BattleCore.QuestResult;

namespace VIDA;

/// <summary>A quest that the player fights alone; those of the story need nothing more.</summary>
public class QuestBattle : BattleKind
{
    public QuestBattle() : base(QuestTypes.Story, QuestTypes.Tutorial, QuestTypes.Free)
    {
    }

    protected QuestBattle(params QuestTypes[] types) : base(types)
    {
    }

    public override RestorePoints Room => RestorePoints.QuestList;
    public override bool PaysSpoils => true;
    public override bool MayContinue => true;

    /// <summary>Which of the requests for the end it takes.</summary>
    protected virtual BtlEndTypes Ending => BtlEndTypes.com;

    private static GameManager Hub => GameManager.Instance;

    /// <summary>
    /// Ends a battle by its id alone, with no spoils or missions; the type must fit the kind of
    /// battle, which is why TogetherBattle passes its own Ending.
    /// </summary>
    public static WebAPI Cancel(long battle, ResponseCallback reply, BtlEndTypes type = BtlEndTypes.com, bool rehash = false) =>
        new ReqBtlComEnd(battle, 0, BtlResultTypes.Cancel, null, null, null, null, null, null, null, reply, type, is_rehash: rehash);

    public override WebAPI? Start(BattleChoice choice, ResponseCallback reply) => new ReqBtlComReq(
        choice.Quest.iname, choice.Friend, choice.Support, reply, false, (int)Party, false, GlobalVars.Location.X, GlobalVars.Location.Y, -1, 0,
        choice.Ranking, choice.IsMeasured);

    public override WebAPI? End(BattleEnd end)
    {
        var (battle, quest, record) = (end.Battle, end.Quest, end.Record);
        // A ranking quest counts as ranked only if won. From here on ranked decides between two
        // sets of data: score and action count, or points and the tutorial's demo flag.
        bool won = record.result == Outcome.Win, ranked = won && battle.IsRankingQuest;
        // The action count goes into the score only for rankings by ActionCount, others get 0
        // there. The parameter is read only when ranked, so a ranking quest must have one.
        string? score = ranked ? ReqBtlComEnd.CreateRankingQuestEndParam(
            battle.GetRankingQuestParam()!.type == RankingQuestType.ActionCount ? battle.ActionCountTotal : 0, battle.CalcPlayerUnitsTotalParameter()) : null;
        if (quest.IsExtra && won) GlobalVars.IsNeedRequestBtlCom.Set(true);
        return new ReqBtlComEnd(
            end.Id, 0, end.Result, record.drops ?? [], record.item_steals ?? [], record.gold_steals ?? [], end.Missions(record.bonusFlags),
            end.Missions(record.allBonusFlags), Partners(end), record.used_items, end.Scene.SubmitResultCallback, Ending, end.Trophies, end.Bingo,
            (int)SupportElement(), score, false, quest.type == QuestTypes.Tutorial && !ranked ? GlobalVars.IsSkipQuestDemo : null, record,
            TimeOfLap(end), ranked ? battle.ActionCountTotal : 0, ranked ? null : Points(end));
    }

    /// <summary>The other players who have won it.</summary>
    protected virtual string[]? Partners(BattleEnd end) => null;

    /// <summary>The seconds that a battle took which was won at the first try.</summary>
    private static int TimeOfLap(BattleEnd end)
    {
        // A battle that was lost or continued counts as 0 seconds. The time has to be read before
        // the reset below, which happens in either case so that it can't leak into the next
        // battle.
        int seconds = end.Result == BtlResultTypes.Win && end.Battle.ContinueCount == 0 ? (int)Hub.GetQuestPlayTime() : 0;
        Hub.ResetQuestPlayTime();
        if (seconds <= 0) return 0;
        var quest = end.Quest;
        // A best time of 0 means none yet. With 75 seconds now, a best of 0 or 90 becomes 75,
        // while one of 60 stays.
        quest.best_clear_time = quest.best_clear_time > 0 ? Math.Min(quest.best_clear_time, seconds) : seconds;
        return seconds;
    }

    private static string? Points(BattleEnd end)
    {
        // Needs a win in a point quest without a continue; otherwise null is sent and the
        // notifications stay as they are.
        if (end is not { Result: BtlResultTypes.Win, Battle: { ContinueCount: <= 0, IsPointQuest: true } }) return null;
        FlowNode_NotifyStatus.NotifyDisable();
        return RecordJson.Write(BattlePointData.CreateBtlPointResult(end.Battle, end.Quest.iname));
    }

    /// <summary>
    /// If no support matches the selected friend, the element is None.
    /// </summary>
    private static EElement SupportElement() =>
        Hub.Player.Supports.Find(static support => support.FUID == GlobalVars.SelectedFriendID)?.UnitElement ?? EElement.None;
}
