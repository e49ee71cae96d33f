/*
 * Lets a room of players fight a quest through the common requests of QuestBattle, with the type
 * multi. Start adds the player's place in the room and whether he is host; End is inherited and
 * gets the partners from here. An interrupted battle is looked up again through FindRoom, or
 * cancelled with the same type. Who took part is read from PhotonManager's started players each
 * time.
 */
using static VIDA.Network;

namespace VIDA;

/// <summary>A quest that the players of a room fight side by side.</summary>
internal class TogetherBattle : QuestBattle
{
    public TogetherBattle() : this(QuestTypes.Multi, QuestTypes.MultiGps)
    {
    }

    protected TogetherBattle(params QuestTypes[] types) : base(types)
    {
    }

    public override PlayerPartyTypes Party => PlayerPartyTypes.Multiplay;
    public override RestorePoints Room => RestorePoints.MP;

    public override (string Text, int Yes, int? No) ResumeQuestion =>
        ("sys.MULTI_CONFIRM_RESUMEQUEST", FlowNode_ResumeTutorial.PIN_OUT_RESUME_MULTI, FlowNode_ResumeTutorial.PIN_OUT_RESUME_MULTI_CANCEL);

    /// <summary>
    /// Used by the inherited End and by Abandon below, so that both name the same type of battle to
    /// the server.
    /// </summary>
    protected override BtlEndTypes Ending => BtlEndTypes.multi;

    public override WebAPI? Start(BattleChoice choice, ResponseCallback reply)
    {
        var (room, self) = (PhotonManager.Instance, PhotonManager.Instance.GetSelfPlayerParameter());
        // No friend or support is sent, as the partners fill that place. A player whom the room
        // doesn't know goes as -1 in seat 0.
        return new ReqBtlComReq(choice.Quest.iname, null, null, reply, true, (int)Party, room.IsHost(), GlobalVars.Location.X, GlobalVars.Location.Y,
            self?.PlayerId ?? -1, self?.data.seat ?? 0, null, false);
    }

    public override WebAPI? FindRoom(long battle, ResponseCallback reply) => new ReqMultiPlayResume(battle, reply);
    public override WebAPI Abandon(long battle, ResponseCallback reply) => Cancel(battle, reply, Ending);
    public override void ShowResult(FlowNode_BattleUI ui) => ui.OnResult_MP();

    /// <summary>Even when nothing was won: a partner who asks for friendship is told of there.</summary>
    public override bool AlwaysHasResult(BattleCore.Record record) =>
        GameManager.Instance.Player.MultiFuids.Exists(static met => met.status == "follower" && PhotonManager.Instance.StartedPlayers.Exists(other => other.data.FUID == met.fuid));

    /// <summary>
    /// Null unless the battle is won and the scene's IsSend is set. The player's own seat and those
    /// with no FUID are left out, so a win can also give an empty array.
    /// </summary>
    protected override string[]? Partners(BattleEnd end) => end is { Result: BtlResultTypes.Win, Scene.IsSend: true }
        ? [.. PhotonManager.Instance.StartedPlayers.Where(player => player.data.seat != end.Battle.MyPlayerIndex && !string.IsNullOrEmpty(player.data.FUID)).Select(static player => player.data.FUID)]
        : null;
}
