/*
 * Fights a tower floor with requests that know the floor, and carries the server's answer back
 * into the tower's state. Start and End look the floor up by the quest's name. The reply to the
 * end goes through Take, which stops at errors, then updates decks, ranking, progress and
 * missions, and lastly hands the reply to the scene.
 */
using static VIDA.Network;

namespace VIDA;

/// <summary>A floor of the tower: wounds last, on both sides.</summary>
internal sealed class TowerBattle() : BattleKind(QuestTypes.Tower)
{
    public override PlayerPartyTypes Party => PlayerPartyTypes.Tower;
    public override RestorePoints Room => RestorePoints.Tower;
    public override string? LeaveQuestion => "sys.CONFIRM_GIVEUP_TOWER";
    public override string AbandonedNotice => "sys.ABANDONED_TOWER";
    /// <summary>
    /// Has no number for a refusal, unlike the kinds with several players.
    /// </summary>
    public override (string Text, int Yes, int? No) ResumeQuestion => ("sys.CONFIRM_RESUMEQUEST", FlowNode_ResumeTutorial.PIN_OUT_RESUME_TOWER, null);

    private static GameManager Hub => GameManager.Instance;

    /// <summary>
    /// Null if the quest belongs to no known floor. A chosen support is sent only where the floor
    /// allows help.
    /// </summary>
    public override WebAPI? Start(BattleChoice choice, ResponseCallback reply) =>
        Hub.FindTowerFloor(choice.Quest.iname) is { } floor ? new ReqBtlTowerComReq(floor.tower_id, floor.iname, reply, floor.can_help ? choice.Support : null) : null;

    public override WebAPI Resume(long battle, ResponseCallback reply) => new ReqTowerBtlComResume(battle, reply);
    public override WebAPI Abandon(long battle, ResponseCallback reply) => new ReqTowerBtlComEnd(battle, reply);

    public override WebAPI? End(BattleEnd end) => new ReqTowerBtlComEnd(
        end.Id, end.Battle, Hub.FindTowerFloor(end.Quest.iname), end.Result, www => Take(end, www), end.Trophies, end.Bingo);

    public override void ShowResult(FlowNode_BattleUI ui) => ui.OnResult_Tower();
    public override bool AlwaysHasResult(BattleCore.Record record) => true;
    public override bool ShowsLostBattle(QuestParam quest) => quest.HasMission();

    private static void Take(BattleEnd end, WWWResult www)
    {
        // If either check reports an error, the scene's usual callback isn't run and nothing below
        // is changed. The common check comes first, and the tower's own is asked only if that
        // finds nothing.
        if (FlowNode_Network.HasCommonError(www) || TowerErrorHandle.Error(() => end.Scene.CloseWith(ErrorText))) return;
        if (FlowNode_Network.ReadBody<Json_TowerBtlResult>(www) is { } json)
        {
            var climb = Hub.TowerResuponse;
            climb.Deserialize(json.pdeck);
            // The best score has to be kept before the ranking is read in, or the old value to
            // compare with could be lost.
            climb.OldBestScore = climb.BestScore;
            climb.Deserialize(json.ranking);
            (climb.arrived_num, climb.clear) = (json.arrived_num, json.clear);
            if (json.artis != null) Hub.Deserialize(json.artis, true);
            // Mission values are matched by position: the first progress value goes to mission 0,
            // the next to 1. A missing list changes nothing.
            if (end.Quest.HasMission())
                foreach (var (i, value) in (end.Record.takeoverProgressList ?? []).Index()) end.Quest.SetMissionValue(i, value);
        }
        // Also reached when the body couldn't be read, so the scene goes on even without new tower
        // data.
        end.Scene.SubmitResultCallback(www);
    }
}
