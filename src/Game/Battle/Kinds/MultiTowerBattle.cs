/*
 * Fits the cooperative battle to the tower for several players: the start and end requests name
 * the other players of the room, and both take them from the same filter over the started players.
 * The start sends their UIDs, the end their FUIDs and only after a win. Whatever isn't overridden,
 * such as MayContinue, comes from TogetherBattle and QuestBattle.
 */
using static VIDA.Network;

namespace VIDA;

/// <summary>A floor of the tower that several players climb together.</summary>
internal sealed class MultiTowerBattle() : TogetherBattle(QuestTypes.MultiTower)
{
    public override PlayerPartyTypes Party => PlayerPartyTypes.MultiTower;
    public override RestorePoints Room => RestorePoints.MultiTower;

    public override (string Text, int Yes, int? No) ResumeQuestion =>
        ("sys.MULTI_TOWER_CONFIRM_RESUMEQUEST", FlowNode_ResumeTutorial.PIN_OUT_RESUME_MULTI_TOWER, FlowNode_ResumeTutorial.PIN_OUT_RESUME_MULTI_TOWER_CANCEL);

    /// <summary>
    /// Evaluated anew at each use, so the end request reflects who is listed as started at that
    /// moment, not who was there at the start.
    /// </summary>
    private static IEnumerable<PhotonPlayerParameter> Others => PhotonManager.Instance.StartedPlayers.Where(static other => other.data.UID != PhotonPlayerData.OwnUID);

    public override WebAPI? Start(BattleChoice choice, ResponseCallback reply)
    {
        var self = PhotonManager.Instance.GetSelfPlayerParameter();
        // If the room doesn't know the player, he is sent as player -1 in seat 0.
        return new ReqBtlMultiTwReq(choice.Quest.iname, (int)Party, self?.PlayerId ?? -1, self?.data.seat ?? 0, Others.Select(static other => other.data.UID), reply);
    }

    public override WebAPI? End(BattleEnd end) =>
        new ReqBtlMultiTwEnd(end.Id, end.Result, end.Scene.SubmitResultCallback, end.Battle,
            end.Result == BtlResultTypes.Win ? Others.Select(static other => other.data.FUID) : null, end.Trophies, end.Bingo);

    public override WebAPI? FindRoom(long battle, ResponseCallback reply) => new ReqMultiTwResume(battle, reply);
    /// <summary>
    /// Gives up with Retire through the tower's own end request, where the parent would send a
    /// Cancel.
    /// </summary>
    public override WebAPI Abandon(long battle, ResponseCallback reply) => new ReqBtlMultiTwEnd(battle, BtlResultTypes.Retire, reply);
    public override void ShowResult(FlowNode_BattleUI ui) => ui.OnResult_MultiTower();
    public override bool AlwaysHasResult(BattleCore.Record record) => true;
}
