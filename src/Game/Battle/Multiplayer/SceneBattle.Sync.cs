using Header = VIDA.SceneBattle.EMultiPlayRecvDataHeader;

namespace VIDA;

// The games begin together, wait for each other after each player's turn, and compare what they have worked out.
public partial class SceneBattle
{
    private const float SYNC_INTERVAL = 0.1f;

    // How the battle stood after each turn, here and at the host's.
    private readonly Dictionary<int, MultiPlayRecvData> mRecvCheckMyData = [], mRecvCheckData = [];
    private readonly TurnSync mTurnSync = new();
    private float mRestSyncInterval;

    private static bool IsHostSeat(int seat) => Room.GetHost()?.data.seat == seat;

    private void UpdateInterval() => mRestSyncInterval = Math.Max(mRestSyncInterval - Clock.Delta, 0);

    /// <summary>True now and then: what has to be said again until it is heard, is said no more often.</summary>
    private bool IsTimeToRepeat()
    {
        if (mRestSyncInterval > 0) return false;
        mRestSyncInterval = SYNC_INTERVAL;
        return true;
    }

    private void SendCheckMultiPlay()
    {
        if (!IsSend && !Hub.AudienceMode) return;
        string draws = Notices is { CheckRandCheat: true } ? $"{Core.CloneRand().Get()} / {Core.CloneRandDamage().Get()}" : "0 / 0";
        MultiPlayInput[] units = [.. Core.AllUnits.Select(unit =>
            new MultiPlayInput { c = (int)unit.CurrentStatus.param.hp, gx = unit.x, gy = unit.y, d = (int)unit.Direction, s = draws })];
        mRecvCheckMyData.TryAdd(mUnitStartCountTotal, IsSend && Room.IsHost() ? Tell(Header.CHECK, 0, units) : ConvertInputToReceiveData(Header.CHECK, 0, units));
    }

    /// <summary>Whoever differs from the host can't go on with the others.</summary>
    private void CheckMultiPlay()
    {
        SequenceErrorSendLogMessage? report = null;
        foreach (var (turn, own) in mRecvCheckMyData.Where(pair => mRecvCheckData.ContainsKey(pair.Key)).ToArray())
        {
            var (mine, hosts) = (MultiPlayCheck.Of(own), MultiPlayCheck.Of(mRecvCheckData[turn]));
            if (!mine.IsEqual(hosts)) (report ??= new()).Add(mine, hosts);
            mRecvCheckMyData.Remove(turn);
            mRecvCheckData.Remove(turn);
        }
        if (report is null) return;
        report.AddLog(mMultiSendLogBuffer);
        report.Send();
        if (Hub.AudienceMode)
        {
            GotoState<State_AudienceForceEnd>();
            return;
        }
        mDisconnectType = EDisconnectType.BAN;
        Room.Disconnect();
    }

    /// <summary>Whether everybody's map has loaded. The first call says that this one has.</summary>
    private bool IsEverybodyReady()
    {
        if (!Core.IsMultiPlay) return true;
        if (Hub.AudienceMode) return HasCaughtUp();
        if (!Core.MultiFinishLoad) SendFinishLoad();
        Core.MultiFinishLoad = true;
        return !IsSend || Core.SyncStart;
    }

    private void SendFinishLoad() => Tell(Header.FINISH_LOAD);

    private void CheckStart()
    {
        if (Core.SyncStart) return;
        if (mResumeMultiPlay) GiveUpResumeIfAlone();
        Core.SyncStart = !mResumeMultiPlay && mMultiPlayer.TrueForAll(static player => player.FinishLoad || player.IsSupportAI || player.Disconnected);
        if (Core.SyncStart) Room.SetPlayerStartBattle();
    }

    /// <summary>Those who are gone, or still on their way back, hold nobody up.</summary>
    private bool CheckSync() => mMultiPlayer.TrueForAll(player =>
        mTurnSync.HasArrived(player.PlayerIndex) || player.Disconnected || player.IsSupportAI || mRecvResumeRequest.Contains(player));

    /// <summary>Waits until all have come as far.</summary>
    private sealed class State_MultiPlaySync : State<SceneBattle>
    {
        public override void Begin(SceneBattle self)
        {
            self.mRestSyncInterval = 0;
            self.mTurnSync.Arrive(self.mUnitStartCountTotal, self.IsExistResume);
            if (!self.CheckSync()) self.Notices?.OnOtherPlayerSyncStart();
        }

        public override void Update(SceneBattle self)
        {
            if (self.IsTimeToRepeat()) self.Tell(self.mTurnSync.WouldStop ? Header.SYNC_RESUME : Header.SYNC);
            if (!self.CheckSync()) return;
            if (self.mTurnSync.Stops)
            {
                self.Core.SetResumeWait();
                self.GotoState<State_SyncResume>();
                return;
            }
            self.Notices?.OnOtherPlayerSyncEnd();
            self.GotoState<State_WaitForLog>();
        }
    }

    /// <summary>The battle stands still while somebody comes back into it.</summary>
    private sealed class State_SyncResume : State<SceneBattle>
    {
        public override void Begin(SceneBattle self) => self.Notices?.OnOtherPlayerSyncStart();

        public override void Update(SceneBattle self)
        {
            if (!self.Core.IsResume) self.GotoState<State_MultiPlaySync>(); // also if the next one asks already
        }
    }

    /// <summary>Waits for the server.</summary>
    private sealed class State_Connect : State<SceneBattle>
    {
        public override void Begin(SceneBattle self) => self.RemoveLog();

        public override void Update(SceneBattle self)
        {
            if (Network.IsBusy) return;
            if (Network.IsError)
            {
                DebugUtility.LogError("connection error.");
                return;
            }
            if (self.Core.Logs.Num == 0) DebugUtility.LogError("failed. logs not found.");
            self.GotoState<State_WaitForLog>();
        }
    }
}
