/*
 * Adapts the versus match to ranked play, with its own start and end requests and the season's
 * missions. Start notes the kind of opponent in the saved LastOpponent, on which the inherited
 * MayResume relies. End stores the result, counts the missions and only then collects the progress
 * string, so that the request carries this match's progress too.
 */
using static VIDA.Network;
using static VIDA.RankMatchMissionType;

namespace VIDA;

/// <summary>A match that counts for the season's ranks.</summary>
internal sealed class RankMatchBattle() : VersusBattle(QuestTypes.RankMatch)
{
    public override PlayerPartyTypes Party => PlayerPartyTypes.RankMatch;
    public override RestorePoints Room => RestorePoints.RankMatch;

    public override string? GivenUpNotice => "sys.RANKED_LEFT";

    public override (string Text, int Yes, int? No) ResumeQuestion => base.ResumeQuestion with { Yes = FlowNode_ResumeTutorial.PIN_OUT_RESUME_RANK_MATCH };

    private static PlayerData Player => GameManager.Instance.Player;

    public override WebAPI? Start(BattleChoice choice, ResponseCallback reply)
    {
        LastOpponent = IsAgainstMachine ? Opponents.Machine : Opponents.Player;
        var (rooms, own) = (PhotonManager.Instance, PhotonManager.Instance.GetSelfPlayerParameter()?.data);
        int seat = own?.seat ?? 0;
        // The opponent is the first started player in another seat. Against the machine, or if
        // nobody else is found, null is sent.
        string? opponent = IsAgainstMachine ? null : rooms.StartedPlayers.Find(other => other.data.seat != seat)?.data.UID;
        return new ReqRankMatch(choice.Quest.iname, own?.photonPlayerID ?? 0, seat, opponent, reply);
    }

    public override WebAPI? End(BattleEnd end)
    {
        Player.RankMatchResult = end.Result;
        // Missions move only while the player has battle points left.
        if (Player.RankMatchBattlePoint > 0) Count(end.Result);
        return Ended(end.Id, end.Result, end.Battle, end.Scene.SubmitResultCallback, end.Trophies, end.Bingo, Player.GetMissionProgressString());
    }

    public override void ShowStart(FlowNode_BattleUI ui, QuestParam quest) => ui.OnQuestStart_RankMatch();
    public override void ShowResult(FlowNode_BattleUI ui) => ui.OnResult_RankMatch();

    protected override WebAPI Ended(long id, BtlResultTypes result, BattleCore? battle, ResponseCallback reply, params string[] progress) =>
        new ReqRankMatchEnd(id, result, battle, reply, progress);

    private static void Count(BtlResultTypes result)
    {
        // Results other than a win, a loss or a draw, such as Cancel or Retire, count for no
        // mission.
        if (result is not (BtlResultTypes.Win or BtlResultTypes.Lose or BtlResultTypes.Draw)) return;
        Player.IncrementRankMatchMission(Battle);
        if (result != BtlResultTypes.Win) return;
        Player.IncrementRankMatchMission(Win);
        // The match just won isn't in RankMatchStreakWin yet, hence the 1: a streak of 2 is
        // reported as 3.
        Player.SetMaxProgRankMatchMission(StreakWin, Player.RankMatchStreakWin + 1);
        var rank = GameManager.Instance.GetVersusRankClass(GameManager.Instance.RankMatchScheduleId, Player.RankMatchClass);
        // Reports the score as it will be with the class's base points for a win; with a score of
        // 100 and a base of 20 that is 120. An unknown class skips this mission.
        if (rank is not null) Player.SetMaxProgRankMatchMission(GetPoint, Player.RankMatchScore + rank.WinPointBase);
    }
}
