/*
 * Replays the orders that another player sent for a unit. RecvInput checks and queues the steps;
 * during a turn, between Begin and End, Update takes them from the front through Replay, Play and
 * Apply, and Move then walks the figure to where it should be. Skip applies a step without pace or
 * waiting. If the queue is empty and the owner is absent, TakeOver gives the unit to the machine.
 */
using static VIDA.SceneBattle.EMultiPlayCommand;

namespace VIDA;

public partial class SceneBattle
{
    /// <summary>A unit of another player. In its turn it does what they ordered, at the pace at which they did.</summary>
    private sealed partial class MultiPlayerUnit(SceneBattle scene, int unitID, Unit unit, MultiPlayer owner)
    {
        private readonly List<MultiPlayInput> mRecv = [];
        /// <summary>
        /// Kept from the latest GRID_XY until MOVE_END, which passes this direction on and not its
        /// own.
        /// </summary>
        private EUnitDirection mDir = EUnitDirection.NegativeX;

        // Where the figure was last sent, and where it should be.
        private IntVector2 mGrid, mTarget;
        /// <summary>
        /// mTurnCmdNum is the number of steps in the batch being played; -1 means that none is
        /// open.
        /// </summary>
        private int mRecvTurnNum, mTurnCmdNum = -1, mTurnCmdDoneNum, mTurnUnitID;
        private float mTurnSec;
        private bool mBegin;

        private enum Step { Waits, Passed, Done, Shown }

        public MultiPlayer Owner => owner;
        public int UnitID { get; private set; } = unitID;
        public Unit Unit { get; private set; } = unit;
        public bool IsExistRecvData => mRecv.Count > 0;

        private BattleCore Battle => scene.Core;
        private IntVector2 Cell => new(Unit.x, Unit.y);

        /// <summary>
        /// mTurnUnitID keeps the old number, so Leads still accepts orders that name the earlier
        /// form.
        /// </summary>
        public void SetUnit(int index, Unit form) => (UnitID, Unit) = (index, form);

        /// <summary>Orders name the unit that began the turn, though it may have changed its form since.</summary>
        public bool Leads(int index) => index == UnitID || mBegin && index == mTurnUnitID;

        public void RecvInput(MultiPlayRecvData message)
        {
            foreach (var input in message.Inputs.Where(static input => input.Command != NOP))
            {
                // Replaces whatever t held by a local count, so that Replay can tell which steps
                // came in one message.
                input.t = mRecvTurnNum;
                // A bad step is dropped alone; the rest of its message still counts.
                if (input.IsValid(Battle)) mRecv.Add(input);
                else DebugUtility.LogError("illegal input recv.");
            }
            mRecvTurnNum++;
        }

        public void Begin()
        {
            if (mBegin) return;
            (mBegin, mRecvTurnNum, mTurnUnitID) = (true, 0, UnitID);
            // The queue itself isn't cleared, so orders that came before the turn began are still
            // played.
            CloseBatch();
            mGrid = mTarget = Cell;
            if (Unit.IsDead || scene.FindUnitController(Unit) is not { } figure) return;
            (figure.AutoUpdateRotation, figure.WalkableField) = (false, Battle.MoveMap?.clone());
            if (!Battle.IsMultiVersus) figure.ShowOwnerIndexUI(true);
        }

        public void End()
        {
            if (!mBegin) return;
            mBegin = false;
            mRecv.Clear();
            // The turn is closed by now, even if there is no figure to tidy up.
            if (scene.FindUnitController(Unit) is not { } figure) return;
            // The figure may still be on its way, so it is set on the unit's real cell.
            Put(figure);
            (figure.AutoUpdateRotation, figure.WalkableField) = (true, null);
            figure.ShowOwnerIndexUI(false);
        }

        public void Update()
        {
            bool watches = scene.IsInState<State_MapCommandMultiPlay>() || scene.IsInState<State_MapCommandVersus>() || scene.IsInState<State_SelectTargetV2>();
            if (!mBegin || !watches || Unit.IsDead || scene.FindUnitController(Unit) is not { } figure) return;
            figure.AutoUpdateRotation = false;
            // Nothing is played or moved meanwhile, and the clock of the batch stands still too.
            if (figure.IsPlayingFieldAction) return;
            if (IsExistRecvData) Replay(figure);
            else if (Under(figure) == mGrid && (Hub.IsVSCpuBattle || owner.IsAutoPlayer(scene))) TakeOver(figure);
            // Replay and TakeOver turn the flag on again when they hand over to the battle; the
            // figure must not be sent anywhere then.
            if (!figure.AutoUpdateRotation) Move(figure);
        }

        /// <summary>Carries the next order out, unseen.</summary>
        public void Skip()
        {
            // The queue must not be empty; callers can ask IsExistRecvData first.
            var input = mRecv[0];
            mRecv.RemoveAt(0);
            if (scene.FindUnitController(Unit) is { } figure) Apply(input, figure);
            // Apply only marks the time as up. Replay goes on to the map command after that, but
            // here the turn is ended directly.
            if (input.Command == UNIT_TIME_LIMIT) Battle.CommandWait(false);
        }

        /// <summary>The owner is gone, or has left the turn to the machine.</summary>
        private void TakeOver(TacticsUnitController figure)
        {
            figure.CancelAction();
            scene.ResetUnitPosition(figure);
            figure.AutoUpdateRotation = Battle.EntryBattleMultiPlayTimeUp = Battle.MultiPlayDisconnectAutoBattle = true;
            scene.LeaveWatching();
            scene.GotoMapCommand();
        }

        // The steps of one message are spread over the second in which they were gathered.
        private void Replay(TacticsUnitController figure)
        {
            mTurnSec += Clock.Delta;
            if (mTurnCmdNum < 0) mTurnCmdNum = mRecv.TakeWhile(input => input.t == mRecv[0].t).Count();
            // With 4 steps, 1 is allowed at 0.1 s, 3 at 0.5 s and all 4 from 0.75 s.
            int allowed = Math.Min(mTurnCmdNum, (int)(mTurnSec * mTurnCmdNum) + 1);
            // A step that waits stays at the front and is tried again in the next Update.
            while (mTurnCmdDoneNum < allowed && mRecv is [var input, ..] && Play(input, figure) is not Step.Waits and var step)
            {
                mRecv.RemoveAt(0);
                // A passed step uses up none of the allowance, so the next one can follow in the
                // same frame.
                if (step != Step.Passed) mTurnCmdDoneNum++;
                if (step != Step.Shown) continue;
                figure.AutoUpdateRotation = true;
                scene.LeaveWatching();
                if (input.Command == UNIT_TIME_LIMIT)
                {
                    scene.Notices?.About(StartedPlayer(owner.PlayerIndex));
                    scene.Notices?.OnOthersTimeUp();
                    scene.GotoMapCommand();
                }
                else scene.GotoState<State_WaitForLog>();
                // The battle has left the watching state, so later orders stay queued until Update
                // finds it in one again.
                break;
            }
            if (mTurnCmdDoneNum >= mTurnCmdNum || !IsExistRecvData) CloseBatch();
        }

        private Step Play(MultiPlayInput input, TacticsUnitController figure)
        {
            var command = input.Command;
            bool acts = command == ENTRY_BATTLE && input.d != (int)EBattleCommand.Wait;
            // These steps need the figure at rest, or they would begin while it is still between
            // cells.
            if (figure.isMoving && (acts || command is MOVE_END or UNIT_END)) return Step.Waits;
            if (acts || command is GRID_XY or MOVE_END or GRID_EVENT or UNIT_END)
            {
                (mGrid, mTarget) = (Under(figure), acts ? Cell : new(input.gx, input.gy));
                // mTarget is already set, so Move sends the figure there at the end of this Update
                // and a later try succeeds.
                if (mGrid != mTarget && command != GRID_XY) return Step.Waits;
            }
            if (acts)
            {
                scene.HideAllHPGauges();
                scene.HideAllUnitOwnerIndex();
            }
            Apply(input, figure);
            // A step to a cell not yet reached is Passed: the next GRID_XY may replace its target
            // before the figure sets out, so it skips cells when orders pile up.
            return acts || command is GRID_EVENT or UNIT_END or UNIT_TIME_LIMIT ? Step.Shown : command == GRID_XY && mGrid != mTarget ? Step.Passed : Step.Done;
        }

        /// <summary>
        /// Carries a step into the battle. Skip calls it without the checks in Play, so it can't
        /// rely on where the figure stands.
        /// </summary>
        private void Apply(MultiPlayInput input, TacticsUnitController figure)
        {
            // Means a direction except for ENTRY_BATTLE, where d holds the kind of action; IsValid
            // therefore allows 1 to 4 there and 0 to 3 elsewhere.
            var direction = (EUnitDirection)input.d;
            switch (input.Command)
            {
                case GRID_XY: mDir = direction; break;
                case MOVE_END: Battle.MoveMultiPlayer(Unit, input.gx, input.gy, mDir); break;
                case MOVE_CANCEL:
                    (mGrid, mTarget, mDir) = (new(Unit.startX, Unit.startY), new(Unit.startX, Unit.startY), Unit.startDir);
                    scene.ResetMultiPlayerTransform(Unit);
                    break;
                // Must stand before the general case, which would otherwise take the waiting order
                // too.
                case ENTRY_BATTLE when input.d == (int)EBattleCommand.Wait: Battle.MapCommandEnd(Unit); break;
                case ENTRY_BATTLE:
                    var skill = input.s == "" ? null : Unit.GetSkillData(input.s);
                    if (!Battle.EntryBattleMultiPlay((EBattleCommand)input.d, Unit, Battle.AllUnits.ElementAtOrDefault(input.u), skill, null, input.gx, input.gy, input.ul != 0))
                        Battle.CommandWait(false); // an order that can't be followed must not hold everybody up
                    (mGrid, mTarget, mDir) = (Cell, Cell, Unit.Direction);
                    break;
                case GRID_EVENT: Battle.ExecuteEventTriggerOnGrid(Unit, EEventTrigger.ExecuteOnGrid); break;
                case UNIT_END: Battle.CommandWait(direction); break;
                case UNIT_XYDIR or UNIT_TIME_LIMIT:
                    using (Battle.Change()) (Unit.x, Unit.y, Unit.Direction, mDir) = (input.gx, input.gy, direction, direction);
                    // A change of cell or direction ends here; only the time limit goes on to stop
                    // the figure.
                    if (input.Command == UNIT_XYDIR) break;
                    figure.StopRunning();
                    Put(figure);
                    Battle.EntryBattleMultiPlayTimeUp = true;
                    break;
            }
        }

        /// <summary>Where no way leads, the figure is put: the order behind it would wait for ever.</summary>
        private void Move(TacticsUnitController figure)
        {
            if (mGrid == mTarget) return;
            var route = Battle.MoveMap is null ? null
                : scene.FindPath(Unit, mGrid.x, mGrid.y, mTarget.x, mTarget.y, Unit.DisableMoveGridHeight, scene.CreateCurrentAccessMap());
            if (route is null) figure.Transform.Position = scene.CalcGridCenter(mTarget.x, mTarget.y);
            else figure.StartMove(route);
            // Marks the way as sent, so the same walk isn't started again in the next frame.
            mGrid = mTarget;
        }

        private void Put(TacticsUnitController figure)
        {
            // Both are set, so Move finds no way left to go.
            mGrid = mTarget = Cell;
            figure.Transform.Position = scene.CalcGridCenter(Unit.x, Unit.y);
        }

        private IntVector2 Under(TacticsUnitController figure) => scene.CalcCoord(figure.CenterPosition);

        private void CloseBatch() => (mTurnCmdNum, mTurnCmdDoneNum, mTurnSec) = (-1, 0, 0);
    }

    /// <summary>Puts away what the player had open while somebody else was choosing.</summary>
    private void LeaveWatching()
    {
        CancelMapViewMode();
        BattleUI?.OnCommandSelect();
    }
}
