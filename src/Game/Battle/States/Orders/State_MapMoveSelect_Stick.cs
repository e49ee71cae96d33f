namespace VIDA;

public partial class SceneBattle
{
    /// <summary>The player steers the unit to where it shall stand, then confirms or takes it back.</summary>
    private class State_MapMoveSelect_Stick : State<SceneBattle>
    {
        private TacticsUnitController mController = null!;
        private StickSteering mSteering = null!;
        private Vector3 mStart;
        private Grid? mStartGrid;
        private bool mClickedOK;
        private bool mGridSnapping;

        private Unit Unit => mController.Unit!;

        private Vector2 Place => new(mController.Transform.Position.X, mController.Transform.Position.Z - self.mTacticsSceneRoot!.Transform.Position.Z);

        private static Vector2 Velocity
        {
            get
            {
                var stick = VirtualStick.Instance.OrNull()?.GetVelocity(Camera.Main?.Transform) ?? default;
                if (stick != default || DeviceInput.Arrows == default || Camera.Main is not { } camera) return stick;
                return GroundAxes.Of(camera.Transform.Right, camera.Transform.Forward, DeviceInput.Arrows);
            }
        }

        public override void Begin(SceneBattle self)
        {
            self.m_AllowCameraTranslation = false;
            var unit = self.Core.CurrentUnit!;
            mController = self.FindUnitController(unit)!;
            mController.AutoUpdateRotation = false;
            self.ShowUnitCursor(unit);
            var access = self.CreateCurrentAccessMap();
            var walkable = access.clone();
            mController.WalkableField = walkable;
            self.ShowWalkableGrids(walkable, GRIDLAYER_MOVABLE);
            mStartGrid = self.Core.CurrentMap![unit.x, unit.y];
            mStart = self.CalcGridCenter(mStartGrid);
            mSteering = new(mController, access, new(unit.x + 0.5f, unit.y + 0.5f));
            self.SetMoveCamera();
            self.mOnRequestStateChange = OnStateChange;
            self.SendInputMoveStart(unit);
        }

        public override void Update(SceneBattle self)
        {
            if (mGridSnapping)
            {
                SyncCameraPosition();
                if (!mController.isIdle) return;
                mGridSnapping = false;
            }
            bool timeUp = self.Core.EntryBattleMultiPlayTimeUp;
            if (timeUp && !mSteering.IsMoving && !mSteering.IsSnapDue)
            {
                CommitInTime(self);
                return;
            }
            if (mClickedOK)
            {
                self.GotoState_WaitSignal<State_WaitForLog>();
                return;
            }
            if (Camera.Main is { } camera && ObjectAnimator.Get(camera).isMoving) return;
            if (!mController.IsPlayingFieldAction) Steer(timeUp ? default : Velocity);
            SyncCameraPosition();
        }

        public override void End(SceneBattle self)
        {
            self.mOnRequestStateChange = null;
            self.m_AllowCameraTranslation = true;
            if (!mClickedOK) Reset();
            mController.AutoUpdateRotation = true;
            mController.StopRunning();
            mController.WalkableField = null;
            self.HideUnitCursor(Unit);
            self.mTacticsSceneRoot!.HideGridLayer(GRIDLAYER_MOVABLE);
        }

        private void Steer(Vector2 stick)
        {
            mSteering.Arrive(Place);
            if (stick != default)
            {
                mSteering.Push(stick, Place);
            }
            else if (mSteering.Release())
            {
                mController.StepTo(self.CalcGridCenter(mSteering.DestX, mSteering.DestY));
                mGridSnapping = true;
                SendDestination();
            }
            var velocity = mSteering.Turn(stick, Place);
            if (velocity == default) return;
            mController.StartRunning();
            if (mController.TriggerFieldAction(velocity))
            {
                mSteering.Leap(mController.FieldActionPoint);
                SendDestination();
            }
            else
            {
                mController.Transform.Position += velocity * Clock.Delta;
            }
        }

        private void OnStateChange(StateTransitionTypes type)
        {
            if (type == StateTransitionTypes.Back)
            {
                Reset();
                mClickedOK = true;
                self.GotoMapCommand();
                return;
            }
            var goal = self.Core.CurrentMap![mSteering.DestX, mSteering.DestY];
            if (!self.Core.Move(Unit, goal, mController.CalcUnitDirectionFromRotation(), isStickControl: true, forceAI: false))
            {
                self.mCloseBattleUIWindow.Add(UIUtility.NegativeSystemMessage(
                    LocalizedText.Get("sys.TITLE"), LocalizedText.Get("err.TARGET_GRID_BLOCKED"), null));
                return;
            }
            mClickedOK = true;
            self.HideUnitCursor(Unit);
            mController.Transform.Position = self.CalcGridCenter(goal);
            SendDestination();
            self.SendInputMoveEnd(Unit, false);
            self.mBattleUI!.OnInputMoveEnd();
            if (goal != mStartGrid) self.mAutoActivateGimmick = true;
        }

        // The player took too long: the unit stays where it is.
        private void CommitInTime(SceneBattle self)
        {
            self.Core.EntryBattleMultiPlayTimeUp = false; // or nobody would be told
            if (self.Core.MoveMultiPlayer(Unit, mSteering.DestX, mSteering.DestY, mController.CalcUnitDirectionFromRotation()))
            {
                self.SendInputGridXY(Unit, Unit.x, Unit.y, Unit.Direction, true);
                self.SendInputMoveEnd(Unit, false);
                DebugUtility.Log($"MoveEnd x:{Unit.x} y:{Unit.y} action:{mController.IsPlayingFieldAction}");
            }
            else
            {
                Reset();
            }
            self.SendInputUnitTimeLimit(Unit);
            self.Core.EntryBattleMultiPlayTimeUp = true;
            mClickedOK = true;
            self.CloseBattleUI();
            self.GotoMapCommand();
        }

        private void Reset()
        {
            mController.Transform.Position = mStart;
            mController.CancelAction();
            self.SendInputMoveEnd(Unit, true);
        }

        private void SendDestination() => self.SendInputGridXY(Unit, mSteering.DestX, mSteering.DestY, Unit.Direction, true);

        private void SyncCameraPosition() => self.SetCameraTarget(mController, true);
    }
}
