/*
 * Turns the course of a map boss battle into server requests and calls to the battle UI. The
 * abstract base holds the answers that both kinds share and sends a finished battle as well as an
 * abandoned one through the hook Ended, so a subclass supplies a single end request for both. When
 * the reply to a finished battle arrives, the rewards go into the battle first and the scene gets
 * the reply after that. The subclasses add the start and resume requests, hand the round to their
 * own static boss info and choose the screens.
 */
using static VIDA.Network;

namespace VIDA;

/// <summary>The boss at the end of an event's map. What it has lost stays lost.</summary>
internal abstract class MapBossBattle(QuestTypes type) : BattleKind(type)
{
    public override PlayerPartyTypes Party => PlayerPartyTypes.Event;
    public override bool PaysSpoils => true;
    public override string? LeaveQuestion => "sys.CONFIRM_GIVEUP_BOSS";
    public override string AbandonedNotice => "sys.ABANDONED_BOSS";

    /// <summary>
    /// Only the id is at hand here, so the battle, trophies and bingo go out as null and the result
    /// is Retire.
    /// </summary>
    public override WebAPI Abandon(long battle, ResponseCallback reply) => Ended(battle, BtlResultTypes.Retire, null, reply, null, null);

    public override WebAPI? End(BattleEnd end) => Ended(end.Id, end.Result, end.Battle, www =>
    {
        // On an error, or a body that can't be read, the rewards are skipped but the scene below
        // still gets the reply; without that call it would not learn that the request has ended.
        if (!IsError && FlowNode_Network.ReadBody<MapEventBossBtlEnd.Response>(www) is { } answer)
        {
            // One response type serves both kinds, so both reward fields are handed over whichever
            // boss was fought.
            end.Battle.SetAdvanceBossResult(answer.advance_boss_reward);
            end.Battle.SetGenesisBossResult(answer.genesis_boss_reward);
        }
        end.Scene.SubmitResultCallback(www);
    }, end.Trophies, end.Bingo);

    public override bool ShowsLostBattle(QuestParam quest) => true;

    /// <summary>One that was given up unseen has no battle.</summary>
    protected abstract WebAPI Ended(long id, BtlResultTypes result, BattleCore? battle, ResponseCallback reply, string? trophies, string? bingo);
}

internal sealed class GenesisBossBattle() : MapBossBattle(QuestTypes.GenesisBoss)
{
    public override RestorePoints Room => RestorePoints.GenesisStage;

    public override WebAPI? Start(BattleChoice choice, ResponseCallback reply) =>
        new ReqGenesisBossBtlReq(choice.Quest.ChapterID, choice.Quest.iname, choice.Quest.difficulty, reply);

    public override WebAPI Resume(long battle, ResponseCallback reply) => new ReqGenesisBossBtlResume(battle, reply);

    public override void TellBoss(QuestParam quest, Json_BtlInfo info)
    {
        // The shared telling runs first; the round is then kept with the quest for this kind's own
        // info.
        base.TellBoss(quest, info);
        GenesisBossInfo.SetBossBattleInfo(quest, info.round);
    }

    protected override void ShowGoal(FlowNode_BattleUI ui) => ui.OnQuestStart_GenesisBoss();
    public override void ShowVictory(FlowNode_BattleUI ui) => ui.OnGenesisBossWin();
    public override void ShowResult(FlowNode_BattleUI ui) => ui.OnResult_GenesisBoss();
    /// <summary>
    /// Tests for presence, not content: a reward value that exists but is empty still brings up the
    /// result.
    /// </summary>
    public override bool AlwaysHasResult(BattleCore.Record record) => record.mGenesisBossResultRewards is not null;

    protected override WebAPI Ended(long id, BtlResultTypes result, BattleCore? battle, ResponseCallback reply, string? trophies, string? bingo) =>
        new ReqGenesisBossBtlEnd(id, result, battle, reply, trophies, bingo);
}

internal sealed class AdvanceBossBattle() : MapBossBattle(QuestTypes.AdvanceBoss)
{
    public override RestorePoints Room => RestorePoints.AdvanceStage;

    public override WebAPI? Start(BattleChoice choice, ResponseCallback reply) =>
        new ReqAdvanceBossBtlReq(choice.Quest.ChapterID, choice.Quest.iname, choice.Quest.difficulty, reply);

    public override WebAPI Resume(long battle, ResponseCallback reply) => new ReqAdvanceBossBtlResume(battle, reply);

    public override void TellBoss(QuestParam quest, Json_BtlInfo info)
    {
        base.TellBoss(quest, info);
        AdvanceBossInfo.SetBossBattleInfo(quest, info.round);
    }

    /// <summary>
    /// ShowGoal isn't overridden in this kind, so its goal is shown in the way of BattleKind,
    /// unlike that of the Genesis boss.
    /// </summary>
    public override void ShowVictory(FlowNode_BattleUI ui) => ui.OnAdvanceBossWin();
    public override void ShowResult(FlowNode_BattleUI ui) => ui.OnResult_AdvanceBoss();
    public override bool AlwaysHasResult(BattleCore.Record record) => record.mAdvanceBossResultRewards is not null;

    protected override WebAPI Ended(long id, BtlResultTypes result, BattleCore? battle, ResponseCallback reply, string? trophies, string? bingo) =>
        new ReqAdvanceBossBtlEnd(id, result, battle, reply, trophies, bingo);
}
