/*
 * Connects a world raid battle with its own requests and screens. Start asks WorldRaidBossManager
 * for the current boss, and End sends the battle and stores the reply in GameManager before the
 * scene carries on. An abandoned battle is sent as a Cancel with no battle attached.
 */
using static VIDA.Network;

namespace VIDA;

/// <summary>The week's boss, whose health all players share.</summary>
internal sealed class WorldRaidBattle() : BattleKind(QuestTypes.WorldRaid)
{
    public override PlayerPartyTypes Party => PlayerPartyTypes.WorldRaid;
    public override RestorePoints Room => RestorePoints.WorldRaid;
    public override string? LeaveQuestion => "sys.CONFIRM_GIVEUP_WORLDRAID";
    public override string AbandonedNotice => "sys.ABANDONED_WORLDRAID";

    /// <summary>
    /// With no current boss the request still goes out, with an empty id.
    /// </summary>
    public override WebAPI? Start(BattleChoice choice, ResponseCallback reply) => new ReqWorldRaidBtlReq(WorldRaidBossManager.GetCurrentBossInfo()?.BossId ?? "", reply);
    public override WebAPI Resume(long battle, ResponseCallback reply) => new ReqWorldRaidBtlResume(battle, reply);
    public override WebAPI Abandon(long battle, ResponseCallback reply) => new ReqWorldRaidBtlEnd(battle, BtlResultTypes.Cancel, null, reply);

    public override WebAPI? End(BattleEnd end) => new ReqWorldRaidBtlEnd(end.Id, end.Result, end.Battle, www =>
    {
        // On an error the last battle's response stays; a body that can't be read replaces it with
        // null. The scene gets the reply in either case.
        if (!IsError) GameManager.Instance.RecentWorldRaidBtlEndParam = FlowNode_Network.ReadBody<ReqWorldRaidBtlEnd.Response>(www);
        end.Scene.SubmitResultCallback(www);
    }, end.Trophies, end.Bingo);

    /// <summary>Its name says all, and the server has told it already.</summary>
    public override void TellBoss(QuestParam quest, Json_BtlInfo info)
    {
    }

    public override void ShowDefeat(FlowNode_BattleUI ui, BattleCore battle, bool video)
    {
        // The common defeat is for a team that has wholly fallen. If someone still stands, the
        // battle ended in another way and the world raid's own screen is shown, with or without
        // the video button.
        if (battle.IsAllDead(EUnitSide.Player)) base.ShowDefeat(ui, battle, video);
        else Either(video, ui.OnWorldRaidLoseVideoButton, ui.OnWorldRaidLose);
    }

    public override void ShowResult(FlowNode_BattleUI ui) => ui.OnResult_WorldRaid();
    public override bool AlwaysHasResult(BattleCore.Record record) => true;
    public override bool ShowsLostBattle(QuestParam quest) => true;
}
