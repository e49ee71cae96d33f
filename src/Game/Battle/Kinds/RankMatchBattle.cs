using static VIDA.Network;
using static VIDA.RankMatchMissionType;

namespace VIDA;

/// <summary>A match that counts for the season's ranks.</summary>
internal sealed class RankMatchBattle() : VersusBattle(QuestTypes.RankMatch)
{
    public override PlayerPartyTypes Party => PlayerPartyTypes.RankMatch;
    public override RestorePoints Room => RestorePoints.RankMatch;
    protected override string EndPath => ReqVersusEnd.Ranked;

    private static PlayerData Player => GameManager.Instance.Player;

    public override WebAPI? Start(BattleChoice choice, ResponseCallback reply)
    {
        var (rooms, token) = (PhotonManager.Instance, GlobalVars.SelectedMultiPlayRoomName);
        var own = rooms.GetSelfPlayerParameter()?.data;
        var (plid, seat) = (own?.photonPlayerID ?? 0, own?.seat ?? 0);
        return IsAgainstMachine
            ? new RoomRequest("vs/rankmatch/req", new { choice.Quest.iname, token, plid, seat, npc_id = Math.Max(GlobalVars.VersusCpu.Get()?.RankMatchNpcId ?? 1, 1) }, reply)
            : new RoomRequest("vs/rankmatch/req", new { choice.Quest.iname, token, plid, seat, uid = rooms.StartedPlayers.Find(other => other.data.seat != seat)?.data.UID ?? "" }, reply);
    }

    public override WebAPI? End(BattleEnd end)
    {
        Player.RankMatchResult = end.Result;
        if (Player.RankMatchBattlePoint > 0) Count(end.Result);
        return new ReqVersusEnd(EndPath, end.Id, end.Result, end.Battle, end.Scene.SubmitResultCallback, end.Trophies, end.Bingo, Player.GetMissionProgressString());
    }

    public override void ShowResult(FlowNode_BattleUI ui) => ui.OnResult_RankMatch();
    protected override void ShowOpening(FlowNode_BattleUI ui) => ui.OnQuestStart_RankMatch();

    private static void Count(BtlResultTypes result)
    {
        if (result is not (BtlResultTypes.Win or BtlResultTypes.Lose or BtlResultTypes.Draw)) return;
        Player.IncrementRankMatchMission(Battle);
        if (result != BtlResultTypes.Win) return;
        Player.IncrementRankMatchMission(Win);
        Player.SetMaxProgRankMatchMission(StreakWin, Player.RankMatchStreakWin + 1);
        var rank = GameManager.Instance.GetVersusRankClass(GameManager.Instance.RankMatchScheduleId, Player.RankMatchClass);
        if (rank is not null) Player.SetMaxProgRankMatchMission(GetPoint, Player.RankMatchScore + rank.WinPointBase);
    }
}
