using static VIDA.Network;

namespace VIDA;

/// <summary>The boss at the end of an event's map. What it has lost stays lost.</summary>
internal abstract class MapBossBattle(QuestTypes type) : BattleKind(type)
{
    public override PlayerPartyTypes Party => PlayerPartyTypes.Event;
    public override bool PaysSpoils => true;
    public override string? LeaveQuestion => "sys.CONFIRM_GIVEUP_BOSS";
    private bool IsGenesis => type == QuestTypes.GenesisBoss;

    public override WebAPI? Start(BattleChoice choice, ResponseCallback reply) => ReqMapEvent.BossStart(choice.Quest, reply);
    public override WebAPI Resume(long battle, ResponseCallback reply) => ReqMapEvent.BossResume(IsGenesis, battle, reply);
    public override WebAPI Abandon(long battle, ResponseCallback reply) => ReqMapEvent.BossEnd(IsGenesis, battle, BtlResultTypes.Retire, null, reply);

    public override WebAPI? End(BattleEnd end) => ReqMapEvent.BossEnd(IsGenesis, end.Id, end.Result, end.Battle, www =>
    {
        if (!IsError && FlowNode_Network.ReadBody<ReqMapEvent.EndResponse>(www) is { } answer)
        {
            end.Battle.SetAdvanceBossResult(answer.advance_boss_reward);
            end.Battle.SetGenesisBossResult(answer.genesis_boss_reward);
        }
        end.Scene.SubmitResultCallback(www);
    }, end.Trophies, end.Bingo);

    public override void TellBoss(QuestParam quest, Json_BtlInfo info)
    {
        base.TellBoss(quest, info);
        MapEvents.SetBossBattleInfo(quest, info.round);
    }

    public override bool ShowsLostBattle(QuestParam quest) => true;
}

internal sealed class GenesisBossBattle() : MapBossBattle(QuestTypes.GenesisBoss)
{
    public override RestorePoints Room => RestorePoints.GenesisStage;
    protected override void ShowGoal(FlowNode_BattleUI ui) => ui.OnQuestStart_GenesisBoss();
    public override void ShowVictory(FlowNode_BattleUI ui) => ui.OnGenesisBossWin();
    public override void ShowResult(FlowNode_BattleUI ui) => ui.OnResult_GenesisBoss();
    public override bool AlwaysHasResult(BattleCore.Record record) => record.mGenesisBossResultRewards is not null;
}

internal sealed class AdvanceBossBattle() : MapBossBattle(QuestTypes.AdvanceBoss)
{
    public override RestorePoints Room => RestorePoints.AdvanceStage;
    public override void ShowVictory(FlowNode_BattleUI ui) => ui.OnAdvanceBossWin();
    public override void ShowResult(FlowNode_BattleUI ui) => ui.OnResult_AdvanceBoss();
    public override bool AlwaysHasResult(BattleCore.Record record) => record.mAdvanceBossResultRewards is not null;
}
