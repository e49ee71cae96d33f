/*
 * Handles lost connections in a battle with others. DisconnetEvent deals with this player's own
 * loss; OtherPlayerDisconnect marks those missing from the room and announces them,
 * OtherPlayerResume announces those who are back, and WinIfOpponentStaysAway ends a versus match.
 * Notices wait until MayInterrupt allows them and are given one at a time, for which
 * CurrentNotifyDisconnectedPlayer and CurrentResumePlayer must be free. Once mExecDisconnected is
 * set, departures and wins are no longer announced.
 */
namespace VIDA;

// Players who lose the room. The machine leads their units from then on.
public partial class SceneBattle
{
    /// <summary>Those who are back, of whom the player hasn't been told yet.</summary>
    private readonly List<MultiPlayer> mRecvResume = [];
    /// <summary>
    /// Chooses which message DisconnetEvent shows.
    /// </summary>
    private EDisconnectType mDisconnectType;

    /// <summary>So many seconds the machine leads the crew of an opponent who lost the way. Then the match is won.</summary>
    private const float VersusPatience = 60;
    /// <summary>
    /// Seconds by the unscaled clock, so the pace of the battle doesn't change the wait.
    /// </summary>
    private float mOpponentAway;
    private bool mIsForceWinTold;

    public enum EDisconnectType { DISCONNECTED, BAN, SEQUENCE_ERROR }

    public enum ENotifyDisconnectedPlayerType { NORMAL, OWNER, OWNER_AND_I_AM_OWNER }

    public ENotifyDisconnectedPlayerType CurrentNotifyDisconnectedPlayerType { get; private set; }

    /// <summary>
    /// While this is false the callers return and leave their state as it was, so a notice comes
    /// later and isn't lost.
    /// </summary>
    private bool MayInterrupt => !mIsWaitingForBattleSignal && !BlockInterrupt.IsBlocked(BlockInterrupt.EType.PHOTON_DISCONNECTED);

    /// <summary>Leaves the room, unless the player goes back into it.</summary>
    public void CleanUpMultiPlay()
    {
        // In a tower, any result but a loss keeps the room; elsewhere only a co-op quest whose
        // restore point is MP does.
        bool stays = Core.IsMultiTower ? Core.GetQuestResult() != BattleCore.QuestResult.Lose
            : mCurrentQuest!.IsMultiCoop && HomeWindow.GetRestorePoint() == RestorePoints.MP;
        if (!stays) PhotonManager.GetInstanceIfInitialized()?.Reset();
        Hub.ForgetCompany();
        DebugUtility.Log("CleanUpMultiPlay done.");
    }

    /// <summary>The others need no notice when this player goes.</summary>
    private void SendIgnoreMyDisconnect()
    {
        // Makes DisconnetEvent pass over the loss of the room that follows.
        mExecDisconnected = true;
        Tell(EMultiPlayRecvDataHeader.IGNORE_MY_DISCONNECT);
    }

    private void SendOtherPlayerDisconnect(int seat) => Tell(EMultiPlayRecvDataHeader.OTHERPLAYER_DISCONNECT, seat);

    /// <summary>True when the room is lost; the player reads why at the first quiet moment.</summary>
    private bool DisconnetEvent()
    {
        // In a tower that only resumes, a loss already dealt with no longer counts as one.
        if (PhotonManager.IsInRoom || Core.IsMultiTower && mExecDisconnected && ResumeOnly) return false;
        // Lost, but either told already or not to be told yet; in the second case the flag stays
        // off and a later call shows it.
        if (mExecDisconnected || !MayInterrupt) return true;
        (mExecDisconnected, Core.ResumeState) = (true, BattleCore.RESUME_STATE.NONE);
        mPhotonErrString = Room.LastError switch { PhotonManager.ErrorCause.FailedRaiseEvent => "3:SendFailed", PhotonManager.ErrorCause.TimeOut => "1:TimeOut", _ => "0" };
        ProgressWindow.Close();
        CloseBattleUI();
        Notices?.OnMyDisconnected();
        if (mDisconnectType == EDisconnectType.BAN) BattleUI?.OnBan();
        else if (mDisconnectType == EDisconnectType.SEQUENCE_ERROR) BattleUI?.OnSequenceError();
        else BattleUI?.OnDisconnected();
        GotoState<State_Disconnected>();
        return true;
    }

    private void OtherPlayerDisconnect()
    {
        foreach (var player in mMultiPlayer.Where(static player => !player.Disconnected && !player.IsSupportAI && Room.FindPlayer(player.PlayerID) is null))
        {
            // Only the host reports it, so the others don't get the same news from several
            // players.
            if (Room.IsHost()) SendOtherPlayerDisconnect(player.PlayerIndex);
            player.Disconnected = true;
        }
        // Whoever asked to resume and left again is dropped, and the queue moves on so that it
        // doesn't wait for them.
        if (mRecvResumeRequest.RemoveAll(static player => Room.FindPlayer(player.PlayerID) is null) > 0) ResumeNext();
        // The marking above is done in any case; only the notice has to wait.
        if (mExecDisconnected || CurrentNotifyDisconnectedPlayer is not null || !MayInterrupt || !mQuestStart) return;
        var gone = mMultiPlayer.Find(static player => player is { Disconnected: true, NotifyDisconnected: false, IsLeaving: false, HasRetired: false });
        if (gone is not null && Core.GetQuestResult() == BattleCore.QuestResult.Pending) ShowDeparture(gone);
    }

    private void WinIfOpponentStaysAway()
    {
        if (!Core.IsMultiVersus || mIsForceWinTold || mExecDisconnected || !mQuestStart) return;
        if (mMultiPlayer.Find(player => player.Disconnected && !mRecvResumeRequest.Contains(player)) is not { } gone)
        {
            // The time away must be unbroken: after 40 seconds and a return, the next absence
            // counts from 0.
            mOpponentAway = 0;
            return;
        }
        mOpponentAway += Clock.UnscaledDelta;
        // An opponent who has retired loses without the wait. Otherwise the time runs on past the
        // limit, so the win comes at the first moment that allows it.
        if (!gone.HasRetired && mOpponentAway < VersusPatience || !MayInterrupt || Core.GetQuestResult() != BattleCore.QuestResult.Pending) return;
        mIsForceWinTold = true;
        Tell(EMultiPlayRecvDataHeader.VS_RETIRE);
        Notices?.OnForceWin();
    }

    private void ShowDeparture(MultiPlayer gone)
    {
        // The one who left is still in here, since NotifyDisconnected is set only below, so there
        // are at least two seats.
        int[] seats = [.. mMultiPlayer.Where(static player => !player.NotifyDisconnected && !player.IsSupportAI).Select(static player => player.PlayerIndex)
            .Append(Core.MyPlayerIndex).Order()];
        CurrentNotifyDisconnectedPlayer = StartedPlayer(gone.PlayerIndex);
        // The lowest seat is the owner. With seats 1, 2 and 3 and this player on 2, the loss of 1
        // gives OWNER_AND_I_AM_OWNER and the loss of 3 gives NORMAL.
        CurrentNotifyDisconnectedPlayerType = seats[0] != gone.PlayerIndex ? ENotifyDisconnectedPlayerType.NORMAL
            : seats[1] == Core.MyPlayerIndex ? ENotifyDisconnectedPlayerType.OWNER_AND_I_AM_OWNER : ENotifyDisconnectedPlayerType.OWNER;
        gone.NotifyDisconnected = true;
        if (CurrentResumePlayer is not null) Notices?.OnOtherPlayerResumeClose();
        Notices?.OnMyPlayerResumeClose();
        Notices?.About(CurrentNotifyDisconnectedPlayer);
        Notices?.OnOtherDisconnected();
    }

    private void OtherPlayerResume()
    {
        if (mRecvResume is not [var back, ..] || CurrentResumePlayer is not null || !MayInterrupt) return;
        // Taken off before the notice, so a return is told once; others who are back wait for
        // CurrentResumePlayer to be free.
        mRecvResume.RemoveAt(0);
        CurrentResumePlayer = StartedPlayer(back.PlayerIndex);
        if (CurrentNotifyDisconnectedPlayer is not null) Notices?.OnOtherDisconnectedForce();
        Notices?.OnMyPlayerResumeClose();
        Notices?.About(CurrentResumePlayer);
        Notices?.OnOtherPlayerResume();
    }

    /// <summary>Nothing happens any more; the notice leads out.</summary>
    private sealed class State_Disconnected : State<SceneBattle>;
}
