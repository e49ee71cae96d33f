using System.Collections;
using Header = VIDA.SceneBattle.EMultiPlayRecvDataHeader;

namespace VIDA;

// Whoever lost the room may come back: the others stop after a player's turn, one of them sends the whole battle, and all go on from there.
public partial class SceneBattle
{
    /// <summary>Who waits for the battle, first come first.</summary>
    private readonly List<MultiPlayer> mRecvResumeRequest = [];

    /// <summary>This game is the one that comes back, and has no battle yet.</summary>
    private bool mResumeMultiPlay;
    private bool mResumeSend;

    /// <summary>The player came back and found nobody.</summary>
    public bool ResumeOnly { get; private set; }
    public bool IsExistResume => mRecvResumeRequest.Count > 0;

    private void SendRequestResume()
    {
        if (!mResumeMultiPlay || mResumeSend || !IsTimeToRepeat()) return;
        if (Room.GetCurrentRoom() is { battle: false }) MissedBattle();
        else Tell(Header.REQUEST_RESUME);
    }

    /// <summary>The others have ended it meanwhile. A floor of the tower still counts for whoever climbs it alone.</summary>
    private void MissedBattle()
    {
        if (Core.IsMultiVersus)
        {
            GoOnAlone();
            return;
        }
        if (Core.IsMultiTower)
        {
            mExecDisconnected = true;
            GoOnAlone();
        }
        Room.Disconnect();
    }

    private void GiveUpResumeIfAlone()
    {
        if (!mResumeSend && !Room.GetCurrentRoomPlayerList().Exists(static player => player.start)) GoOnAlone();
    }

    private void GoOnAlone()
    {
        (mResumeMultiPlay, ResumeOnly) = (false, true);
        foreach (var player in mMultiPlayer) player.NotifyDisconnected = player.Disconnected = !player.IsSupportAI;
        if (Core.IsMultiVersus) GotoState<State_ComfirmFinishbattle>();
        else Notices?.OnMyPlayerResume();
    }

    private void RecvRequestResume(MultiPlayer sender)
    {
        if (mIsForceWinTold)
        {
            Tell(Header.VS_RETIRE); // too late: this player reads already that the match is won
            return;
        }
        if (mRecvResumeRequest.Contains(sender) || Room.FindPlayer(sender.PlayerID) is not { start: false }) return;
        mRecvResumeRequest.Add(sender);
        sender.Disconnected = true;
        if (!Core.IsResume) Core.ResumeState = BattleCore.RESUME_STATE.REQUEST;
    }

    /// <summary>Of those who have the battle, the one who has been longest in the room sends it.</summary>
    private void SendResumeInfo()
    {
        if (!Core.IsResume || mResumeSend || !IsExistResume) return;
        if (!Room.GetSelfPlayerParameter()!.IsEqual(Room.GetCurrentRoomPlayerList().Where(static player => player.start).MinBy(static player => player.photonPlayerID))) return;
        var record = BattleSuspend.Share(this);
        record.resumeID = mRecvResumeRequest[0].PlayerIndex;
        if (mRecvResumeRequest.Count > 1) record.otherresume = [.. mRecvResumeRequest.Skip(1).Select(static player => player.PlayerIndex)];
        mResumeSend = Room.SendRoomMessage(GameUtility.Object2Binary(record), PhotonManager.SendEventCode.Resume);
    }

    private void RecvResumeSuccess(MultiPlayer sender)
    {
        if (sender.NotifyDisconnected) mRecvResume.Add(sender);
        sender.NotifyDisconnected = sender.Disconnected = false;
        mRecvCheckData.Clear();
        mRecvCheckMyData.Clear();
        if (mRecvResumeRequest.Remove(sender)) ResumeNext();
    }

    private void ResumeNext()
    {
        mResumeSend = false;
        if (IsExistResume) return;
        Core.ResumeState = BattleCore.RESUME_STATE.NONE;
        mTurnSync.GoOn();
    }

    private void RecvResume(byte[] bytes)
    {
        if (!mResumeMultiPlay || mResumeSend || !GameUtility.Binary2Object(out MultiPlayResumeParam? record, bytes) || record.resumeID != Core.MyPlayerIndex) return;
        mResumeSend = true;
        BattleSuspend.TakeShared(this, record, Room.GetCurrentRoom()?.continues ?? 0);
        ResumeMultiPlayerUnit();
        if (Core.IsMultiVersus) ArenaActionCountSet(Core.RemainVersusTurnCount);
        StartTask(ShowResumed(record.otherresume ?? []));
    }

    /// <summary>Makes all figures again, since the battle behind them has gone on unseen.</summary>
    private IEnumerator ShowAnew()
    {
        foreach (var figure in mTacticsUnits.ToArray()) RemoveFigure(figure.Unit!);
        yield return Populate(resumed: true);
        foreach (var figure in mTacticsUnits) ShowFirst(figure, resumed: true);
        RefreshJumpSpots();
        TrickData.UpdateMarker();
        yield return ShowFirstWeather(resumed: true);
    }

    private IEnumerator ShowResumed(int[] othersWaiting)
    {
        yield return ShowAnew();
        mRecvResumeRequest.AddRange(othersWaiting.Select(PlayerAt).OfType<MultiPlayer>());
        foreach (var player in mMultiPlayer.Where(static player => !player.IsSupportAI))
            player.NotifyDisconnected = player.Disconnected = Room.FindPlayer(player.PlayerID) is not { start: true };
        (mResumeMultiPlay, mResumeSend, Core.SyncStart) = (false, false, true);
        Room.SetPlayerStartBattle();
        Tell(Header.RESUME_SUCCESS);
        Notices?.OnMyPlayerResume();
    }
}
