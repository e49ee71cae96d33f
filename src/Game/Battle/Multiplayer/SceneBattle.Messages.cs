using static VIDA.SceneBattle.EMultiPlayCommand;
using Header = VIDA.SceneBattle.EMultiPlayRecvDataHeader;

namespace VIDA;

// The player's orders go out in batches, and what the others say is sorted by its kind.
public partial class SceneBattle
{
    private const float SEND_TURN_SEC = 1;

    private readonly List<MultiPlayInput> mSendList = [];
    private readonly List<MultiPlayRecvData> mRecvBattle = [], mRecvContinue = [];
    private readonly MultiSendLogBuffer mMultiSendLogBuffer = new();
    private (int X, int Y, EUnitDirection Direction)? mLastSentPlace;
    private float mSendTime;

    public void SendBattleDamage(uint unit, long hp) => Tell(Header.DAMAGE, (int)unit, new MultiPlayInput { dm = (int)hp });

    private void SendInputMoveStart(Unit unit) => Queue(MOVE_START, unit.x, unit.y);

    private void SendInputGridXY(Unit unit, int gridX, int gridY, EUnitDirection dir, bool send)
    {
        if (mLastSentPlace != (gridX, gridY, dir)) Queue(GRID_XY, gridX, gridY, dir);
        mLastSentPlace = (gridX, gridY, dir);
        if (send && unit == Core.CurrentUnit) SendInputFlush();
    }

    private void SendInputMoveEnd(Unit unit, bool cancel) => Queue(cancel ? MOVE_CANCEL : MOVE_END, unit.x, unit.y, unit.Direction);

    private void SendInputEntryBattle(EBattleCommand type, Unit unit, Unit? enemy, SkillData? skill, ItemData? item, int gx, int gy, bool bUnitLockTarget)
    {
        SendInputUnitXYDir(unit.x, unit.y, unit.Direction);
        Queue(new()
        {
            c = (int)ENTRY_BATTLE, u = SearchUnitIndex(enemy), s = skill?.SkillID ?? "", i = item?.ItemID ?? "", gx = gx, gy = gy, ul = bUnitLockTarget ? 1 : 0, d = (int)type,
        });
        SendInputFlush();
        if (skill is { CastType: ECastTypes.Jump }) MultiPlayInputTimeLimit = 0;
    }

    private void SendInputUnitXYDir(int gridX, int gridY, EUnitDirection dir) => Queue(UNIT_XYDIR, gridX, gridY, dir);

    private void SendInputGridEvent(Unit unit) => Queue(GRID_EVENT, unit.x, unit.y, unit.Direction);

    private void SendInputUnitEnd(Unit unit, EUnitDirection dir)
    {
        Queue(UNIT_END, unit.x, unit.y, dir);
        SendInputFlush();
        MultiPlayInputTimeLimit = 0;
    }

    private void SendInputUnitTimeLimit(Unit unit)
    {
        if (!Core.IsVSForceWin) Notices?.OnTimeUp();
        Queue(UNIT_TIME_LIMIT, unit.x, unit.y, unit.Direction);
        SendInputFlush();
    }

    private void Queue(EMultiPlayCommand command, int x, int y, EUnitDirection direction = EUnitDirection.PositiveY) =>
        Queue(new() { c = (int)command, gx = x, gy = y, d = (int)direction });

    private void Queue(MultiPlayInput input)
    {
        if (IsSend && !Core.EntryBattleMultiPlayTimeUp) mSendList.Add(input);
    }

    private void SendInputFlush()
    {
        if (mSendList.Count > 0) mMultiSendLogBuffer.Add(Tell(Header.INPUT, mCurrentSendInputUnitID, [.. mSendList]));
        mSendList.Clear();
        mSendTime = 0;
    }

    private MultiPlayRecvData Tell(Header header, int unitID = 0, params MultiPlayInput[] inputs)
    {
        var message = ConvertInputToReceiveData(header, unitID, inputs);
        if (IsSend) Room.SendRoomMessage(GameUtility.Object2Binary(message));
        return message;
    }

    private MultiPlayRecvData ConvertInputToReceiveData(Header header, int unitID, MultiPlayInput[] inputs)
    {
        var message = MultiPlayRecvData.Of(header, unitID, inputs);
        (message.b, message.pidx, message.pid) = (mUnitStartCountTotal, Core.MyPlayerIndex, IsSend ? Room.GetSelfPlayerParameter()?.PlayerId ?? 0 : 0);
        return message;
    }

    private void RecvEvent()
    {
        while (Room.Events is [var next, ..])
        {
            Room.Events.RemoveAt(0);

            // The service vouches for who sent it; the seat that the message names has to be theirs.
            if (mMultiPlayer.Find(player => player.PlayerID == next.PlayerId) is not { } sender) continue;
            if (next.code == PhotonManager.SendEventCode.Resume) RecvResume(next.binary);
            else if (next.code == PhotonManager.SendEventCode.Normal && GameUtility.Binary2Object(out MultiPlayRecvData? message, next.binary) &&
                message.pidx == sender.PlayerIndex && message.pid == sender.PlayerID) Recv(sender, message);
        }
    }

    private void Recv(MultiPlayer sender, MultiPlayRecvData message)
    {
        switch (message.Header)
        {
            case Header.FINISH_LOAD: sender.FinishLoad = true; break;
            case Header.CONTINUE: mRecvContinue.Add(message); break;
            case Header.RESUME_SUCCESS: RecvResumeSuccess(sender); break;
            case Header.VS_RETIRE when mResumeMultiPlay: MissedBattle(); break;
            case var _ when mResumeMultiPlay: break; // it is part of what the others will send
            case Header.INPUT: mRecvBattle.Add(message); break;
            case Header.CHECK when IsHostSeat(sender.PlayerIndex): mRecvCheckData.TryAdd(message.b, message); break;
            case Header.GOODJOB when !GameUtility.Config_MultiState.Value: break; // the player wants none
            case Header.GOODJOB: mRecvGoodJob.Add(message); break;
            case Header.IGNORE_MY_DISCONNECT: sender.IsLeaving = true; break;
            case Header.VS_RETIRE_COMFIRM: sender.HasRetired = true; break;
            case Header.REQUEST_RESUME: RecvRequestResume(sender); break;
            case Header.SYNC or Header.SYNC_RESUME: mTurnSync.Hear(sender.PlayerIndex, message.b, message.Header == Header.SYNC_RESUME); break;
            case Header.START_AUTO when message.c is [1, ..]: sender.AutoTurn.Add(message.b); break;
            case Header.START_AUTO: sender.IsAutoForDisplay = message.u is not [1, ..]; break;
        }
    }

    /// <summary>Hands this turn's orders to their unit, if that is the sender's. Those of later turns wait.</summary>
    private void UpdateMultiBattleInfo()
    {
        foreach (var message in mRecvBattle.Where(message => message.b == mUnitStartCountTotal))
        {
            mMultiPlayerUnit.Find(replayer => replayer.Owner.PlayerIndex == message.pidx && replayer.Leads(message.uid))?.RecvInput(message);
            mMultiSendLogBuffer.Add(message);
        }
        mRecvBattle.RemoveAll(message => message.b <= mUnitStartCountTotal);
    }

    private bool HasOrdersFrom(MultiPlayer player) => mRecvBattle.Exists(message => message.pidx == player.PlayerIndex && message.b == mUnitStartCountTotal) ||
        mMultiPlayerUnit.Exists(replayer => replayer.Owner == player && replayer.IsExistRecvData);
}
