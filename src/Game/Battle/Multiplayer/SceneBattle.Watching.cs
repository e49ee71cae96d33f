/*
 * Lets an audience follow a match by feeding the players' messages into its own battle.
 * HasCaughtUp starts SkipLog, which reads the messages so far and runs the log through Skip and
 * SkipCommand without playing it. When that ends it sets MultiFinishLoad, and from then on
 * UpdateAudiencePlayer takes over: it reads new messages, compares turns with the host's and moves
 * the replayers. RecvEventAudience serves both phases and fills mRecvBattle, mRecvCheckData and
 * mWatchedTurns. The match ends here once the orders have run out and a retirement or the end of
 * the data is reached.
 */
using System.Collections;
using Outcome = VIDA.BattleCore.QuestResult;

namespace VIDA;

// A match of others. This game works it out from the players' orders, as theirs do: first all that has happened, unseen, then the rest as it comes.
public partial class SceneBattle
{
    private const int MostCommandsInTurn = 64;

    /// <summary>The last turn that the players have ended.</summary>
    private int mWatchedTurns;

    /// <summary>None before it has begun to.</summary>
    private bool? mHasCaughtUp;

    /// <summary>Says that the other player has left for good.</summary>
    private MultiPlayRecvData? mAudienceRetire;

    /// <summary>Who has won the watched match: a win is that of the first player.</summary>
    public Outcome CheckAudienceResult() => !Core.IsVSForceWin ? Core.GetQuestResult()
        : mMultiPlayer.Find(static player => player.NotifyDisconnected) is not { } gone ? Outcome.Pending
        : gone.PlayerIndex == 1 ? Outcome.Lose : Outcome.Win;

    /// <summary>
    /// Can be asked again and again: the first call starts the skipping, later ones only report on
    /// it.
    /// </summary>
    private bool HasCaughtUp()
    {
        if (mHasCaughtUp is null)
        {
            // Set before the task starts; set afterwards, it could overwrite the true of a task
            // that ends at once.
            mHasCaughtUp = false;
            StartTask(SkipLog());
        }
        return mHasCaughtUp == true;
    }

    private IEnumerator SkipLog()
    {
        RecvEventAudience();
        if (mWatchedTurns > 0)
        {
            int commands = 0;
            // With 5 watched turns this runs until the count is at least 5 and the next record is
            // a unit start. That record stays in the log, so the visible battle begins with it.
            while (Core.Logs.Peek is not LogMapEnd && !(Core.Logs.Peek is LogUnitStart && mUnitStartCountTotal >= mWatchedTurns))
            {
                if (Core.Logs.Num == 0)
                {
                    // Counts commands given on an empty log since the last unit start. The 65th
                    // ends the skipping, so a turn that yields no records can't hold this loop for
                    // ever.
                    if (++commands > MostCommandsInTurn) break;
                    SkipCommand();
                    continue;
                }
                var log = Core.Logs.Peek!;
                RemoveLog();
                if (log is LogUnitStart)
                {
                    commands = 0;
                    // Gives up the frame once per unit start, so a long match isn't worked out in
                    // one go.
                    yield return null;
                }
                Skip(log);
            }
            ArenaActionCountSet(Core.RemainVersusTurnCount);
            yield return ShowAnew();
        }
        (mHasCaughtUp, Core.MultiFinishLoad, Core.SyncStart) = (true, true, true);
    }

    /// <summary>
    /// Does the engine's part of a record and leaves out its display; records without a case here
    /// are dropped.
    /// </summary>
    private void Skip(BattleLog log)
    {
        switch (log)
        {
            case LogUnitStart:
                if (!IsNoCountUpUnitStartCount) (mUnitStartCount, mUnitStartCountTotal) = (mUnitStartCount + 1, mUnitStartCountTotal + 1);
                IsNoCountUpUnitStartCount = false;
                if (Core.UnitStart()) break;
                Core.CurrentUnit!.TurnCount++;
                BeginMultiPlayer();
                UpdateMultiBattleInfo();
                break;
            case LogUnitEnd:
                // Read before Core.UnitEnd, after which CurrentUnit need not be the unit whose
                // turn has ended. Only turns of units with an owner are noted for the comparison
                // with the host.
                bool owned = Core.CurrentUnit is { OwnerPlayerIndex: > 0 };
                Core.VersusTurnCount = (uint)mUnitStartCountTotal;
                EndMultiPlayer();
                Core.UnitEnd();
                if (owned) SendCheckMultiPlay();
                break;
            case LogCastSkillStart: Core.CastSkillStart(); break;
            case LogCastSkillEnd: Core.CastSkillEnd(); break;
            case LogMapCommand: SkipCommand(); break;
        }
    }

    private void SkipCommand()
    {
        var (unit, replayer) = (Core.CurrentUnit!, ReplayerOf(Core.CurrentUnit));
        if (unit.IsJump)
        {
            Core.CommandWait(false);
            return;
        }
        Core.NotifyMapCommand();
        // Takes the received orders one by one until one of them writes to the log, since that
        // record has to be handled before the next order. If none does, a unit led by a player
        // waits and an automatic one is led by the machine.
        while (Core.Logs.Num == 0 && replayer is { IsExistRecvData: true })
            if (!Core.ConditionalUnitEnd(true)) replayer.Skip();
        if (Core.Logs.Num > 0) return;
        if (!Core.IsUnitAuto(unit)) Core.CommandWait(false);
        else if (!Core.ConditionalUnitEnd(false)) Core.UpdateMapAI(false);
    }

    private void UpdateAudiencePlayer()
    {
        if (!Hub.AudienceMode || mBattle is not { MultiFinishLoad: true } || !mQuestStart) return;
        RecvEventAudience();
        ShowThinking();
        if (!mBeginMultiPlay) return;
        CheckMultiPlay();
        UpdateMultiBattleInfo();
        foreach (var replayer in mMultiPlayerUnit) replayer.Update();

        // True only if a player's command is due and no order for it is left, neither unsorted in
        // mRecvBattle nor with a replayer. Until then the match isn't ended, or its last orders
        // would go unseen.
        bool waits = (IsInState<State_MapCommandVersus>() || IsInState<State_MapCommandMultiPlay>()) &&
            ReplayerOf(Core.CurrentUnit)?.Owner.IsAutoPlayer(this) == false && mRecvBattle.Count == 0 && !mMultiPlayerUnit.Exists(static replayer => replayer.IsExistRecvData);
        if (!waits || CheckAudienceResult() != Outcome.Pending) return;
        if (mAudienceRetire is { } left && left.b <= mUnitStartCountTotal)
        {
            // The message carries the ID of the one who stays, so the other is marked as gone. If
            // it names player 2, player 1 is marked and CheckAudienceResult gives Lose. Without
            // this mark a forced win would still count as Pending.
            mMultiPlayer.Find(player => player.PlayerID != left.pid)?.NotifyDisconnected = true;
            Core.IsVSForceWin = true;
            GotoState_WaitSignal<State_AudienceRetire>();
        }
        else if (Hub.AudienceManager.IsEnd) GotoState<State_AudienceForceEnd>();
    }

    private void RecvEventAudience()
    {
        while (Hub.AudienceManager.GetData() is { } message)
        {
            var sender = PlayerAt(message.pidx);
            switch (message.Header)
            {
                case EMultiPlayRecvDataHeader.INPUT: mRecvBattle.Add(message); break;
                case EMultiPlayRecvDataHeader.CHECK:
                    // The maximum keeps a late message from lowering the count. A check without
                    // values moves the count too, but gives nothing to compare.
                    mWatchedTurns = Math.Max(mWatchedTurns, message.b);
                    if (message.c is not null) mRecvCheckData.TryAdd(message.b, message);
                    break;
                case EMultiPlayRecvDataHeader.START_AUTO when message.c is [1, ..]: sender?.AutoTurn.Add(message.b); break;
                case EMultiPlayRecvDataHeader.OTHERPLAYER_DISCONNECT: PlayerAt(message.uid)?.AutoTurn.Add(message.b); break; // the machine leads meanwhile
                case EMultiPlayRecvDataHeader.VS_RETIRE: mAudienceRetire = message; break;
            }
        }
    }
}
