namespace VIDA;

public partial class SceneBattle
{
    /// <summary>
    /// Lets the acting unit's figure walk freely while its commands are open: by stick or arrow keys, or to a clicked cell. A
    /// click on the gauge of somebody in range chooses whom to strike. The battle hears of the walk when an order is given.
    /// </summary>
    private sealed class VirtualStickInput : MoveInput
    {
        /// <summary>How near a click has to be to a gauge, in units of the canvas.</summary>
        private const float GaugeReach = 80;

        /// <summary>Whoever stands for so many seconds sees what he can strike.</summary>
        private const float StandTime = 0.3f;

        /// <summary>How far the figure stays from the edge of a cell that it can't enter.</summary>
        private const float WallMargin = 0.3f;

        private TacticsUnitController mController = null!;
        private StickSteering mSteering = null!;
        private GridMap<int> mWalkableGrids = null!;
        private int mCurrentX, mCurrentY;

        /// <summary>The cell that the targets were worked out for.</summary>
        private IntVector2 mTargetsCell;

        private GridMap<bool>? mShateiGrid;
        private bool mShateiVisible;
        private float mStopTime;
        private bool mJumping;
        private bool mHasInput;
        private bool mGridSnapping;

        /// <summary>The figure follows a route or jumps, and the stick waits.</summary>
        private bool mRouteSet;

        private SceneBattle Scene => SceneOwner;
        private Unit Unit => mController.Unit!;
        private Vector2 Place => new(mController.CenterPosition.X, mController.CenterPosition.Z);
        private IntVector2 Cell => Scene.CalcCoord(mController.CenterPosition);

        public override bool IsBusy => mHasInput || mRouteSet || mGridSnapping || mSteering.IsSettling;

        /// <summary>Where the player pushes the figure, on the ground.</summary>
        private Vector2 Velocity
        {
            get
            {
                if (Camera.Main is not { } camera || !Scene.IsControlBattleUI(eMaskBattleUI.VS_SWIPE)) return default;
                var push = Scene.mBattleUI.OrNull()?.VirtualStick?.Velocity ?? default;
                if (push == default) push = DeviceInput.Arrows;
                return push == default ? default
                    : GroundAxes.Of(camera.Transform.Right, Scene.isUpView ? camera.Transform.Up : camera.Transform.Forward, push);
            }
        }

        public override void MoveUnit(Vector3 target_screen_pos) => OnClick(new(target_screen_pos.X, target_screen_pos.Y));

        public override void Start()
        {
            Scene.m_AllowCameraTranslation = DragsMoveTheView;
            var unit = Scene.Core.CurrentUnit!;
            mController = Scene.FindUnitController(unit)!;
            mController.AutoUpdateRotation = false;
            Scene.ShowUnitCursor(unit);
            mWalkableGrids = Scene.CreateCurrentAccessMap();
            mController.WalkableField = mWalkableGrids;
            Scene.ShowWalkableGrids(mWalkableGrids, GRIDLAYER_MOVABLE);
            var cell = Cell;
            (mCurrentX, mCurrentY) = (cell.x, cell.y);
            mTargetsCell = cell;
            mSteering = new(mController, mWalkableGrids, new(cell.x + 0.5f, cell.y + 0.5f));
            Scene.ResetMoveCamera();
            var touch = Scene.mTouchController!;
            touch.OnClick += OnClick;
            touch.OnOtherClick += OnOtherClick;
            touch.OnDragEndDelegate += OnDragEnd;
            Scene.RecalcAttackTargets(cell.x, cell.y, out mShateiGrid);
        }

        public override void End()
        {
            if (Scene.mTouchController.OrNull() is { } touch)
            {
                touch.OnClick -= OnClick;
                touch.OnOtherClick -= OnOtherClick;
                touch.OnDragEndDelegate -= OnDragEnd;
            }
            Scene.m_AllowCameraTranslation = true;
            Scene.mDisplayBlockedGridMarker = false;
            Scene.ResetForecasts();
            if (Scene.Core.EntryBattleMultiPlayTimeUp) mController.AutoUpdateRotation = true;
            mController.StopRunning();
            mController.WalkableField = null;
            Scene.HideUnitCursor(Unit);
            Scene.mTacticsSceneRoot!.HideGridLayer(GRIDLAYER_MOVABLE);
        }

        public override bool TakeBack()
        {
            if (Scene.Core.EntryBattleMultiPlayTimeUp || !IsBusy && Cell == new IntVector2(Unit.x, Unit.y)) return false;
            if (mController.IsPlayingFieldAction) return true; // nobody turns round in the air
            mController.StopRunning();
            Reset();
            return true;
        }

        /// <summary>The figure returns to its unit, whose cell is always free.</summary>
        public override void Reset()
        {
            mController.CancelAction();
            Scene.ResetUnitPosition();
            mSteering.Restart(Unit.x, Unit.y);
            UpdateBlockMarker();
            HideShatei(); // it was that of the other cell
            Scene.SetCameraTarget(mController);
            Scene.SendInputMoveEnd(Unit, true);
        }

        public override void Update()
        {
            if (mGridSnapping)
            {
                SyncCameraPosition();
                if (!mController.isIdle) return;
                UpdateBlockMarker();
                mGridSnapping = false;
            }
            if (Scene.IsCameraMoving) return;
            if (mController.IsPlayingFieldAction)
            {
                SyncCameraPosition();
                return;
            }
            mJumping = false;
            if (mSteering.Arrive(Place)) SendDestination(false);
            var stick = Velocity;
            if (mRouteSet)
            {
                FollowRoute(stick);
                return;
            }
            mHasInput = stick != default;
            if (mHasInput) mSteering.Push(stick, Place);
            else if (mSteering.Release()) SnapToGrid();
            bool moved = Advance(mSteering.Turn(stick, Place));
            bool elsewhere = RefreshTargets();
            if (moved)
            {
                UpdateBlockMarker();
                mStopTime = 0;
                HideShatei();
            }
            else
            {
                Stand(elsewhere);
            }
            if (moved || !DragsMoveTheView) SyncCameraPosition();
        }

        private void SnapToGrid()
        {
            mController.StepTo(Scene.CalcGridCenter(mSteering.DestX, mSteering.DestY));
            mGridSnapping = true;
            SendDestination(true);
        }

        private void FollowRoute(Vector2 stick)
        {
            SyncCameraPosition();
            if (!mController.isMoving || stick.Length() >= 0.1f && !mController.IsPlayingFieldAction)
            {
                mRouteSet = mGridSnapping = false;
                mController.StopRunning();
                mSteering.Restart(Cell.x, Cell.y);
            }
            UpdateBlockMarker();
        }

        private bool Advance(Vector3 velocity)
        {
            if (velocity == default) return false;
            mController.StartRunning();
            if (mController.TriggerFieldAction(velocity))
            {
                mSteering.Leap(mController.FieldActionPoint);
                mJumping = mRouteSet = true;
                return false;
            }
            var place = mController.Transform.Position + velocity * Clock.Delta;
            for (int i = -1; i <= 1; i++)
            {
                for (int j = -1; j <= 1; j++)
                {
                    if (i == 0 && j == 0 || !mSteering.IsGridBlocked(place.X + WallMargin * j, place.Z + WallMargin * i)) continue;
                    if (j != 0) TacticsUnitController.AdjustMovePos(j < 0 ? EUnitDirection.NegativeX : EUnitDirection.PositiveX, ref place);
                    if (i != 0) TacticsUnitController.AdjustMovePos(i < 0 ? EUnitDirection.NegativeY : EUnitDirection.PositiveY, ref place);
                }
            }
            mController.Transform.Position = place;
            return true;
        }

        // The targets change with the cell. Answers whether the figure stands elsewhere than it began.
        private bool RefreshTargets()
        {
            var (cell, map) = (Cell, Scene.Core.CurrentMap!);
            (cell.x, cell.y) = (Math.Clamp(cell.x, 0, map.Width - 1), Math.Clamp(cell.y, 0, map.Height - 1));
            if (cell != mTargetsCell) Scene.RecalcAttackTargets(cell.x, cell.y, out mShateiGrid);
            mTargetsCell = cell;
            return cell != new IntVector2(mCurrentX, mCurrentY);
        }

        private void Stand(bool elsewhere)
        {
            mStopTime += Clock.Delta;
            if (mStopTime <= StandTime || mShateiVisible || mSteering.IsSnapDue || !mController.isIdle) return;
            if (mShateiGrid is not null)
                Scene.mTacticsSceneRoot!.ShowGridLayer(GRIDLAYER_SHATEI, mShateiGrid, GameSettings.Instance.Colors.AttackArea, true);
            mShateiVisible = true;
            Scene.ShowCastSkill();
            if (elsewhere) return;
            Scene.Core.TryCell(Cell.x, Cell.y, is_direct: false);
            Scene.Core.CacheClearForcedTargeting();
        }

        private void HideShatei()
        {
            Scene.mTacticsSceneRoot!.HideGridLayer(GRIDLAYER_SHATEI);
            mShateiVisible = false;
            Scene.HideCastSkill();
        }

        private void UpdateBlockMarker()
        {
            var cell = Cell;
            var grid = Scene.Core.CurrentMap![cell.x, cell.y];
            Scene.mDisplayBlockedGridMarker = grid is null || !Scene.Core.CheckMove(Unit, grid);
        }

        private void SyncCameraPosition() => Scene.SetCameraTarget(mController, true);

        private void SendDestination(bool send) => Scene.SendInputGridXY(Unit, mSteering.DestX, mSteering.DestY, Unit.Direction, send);

        private void OnDragEnd() => SendDestination(true);

        private void OnOtherClick()
        {
            if (Scene.IsControlBattleUI(eMaskBattleUI.VS_GRID_TAP)) TakeBack();
        }

        private void OnClick(Vector2 screenPosition)
        {
            if (Scene.Core.EntryBattleMultiPlayTimeUp || !Scene.IsControlBattleUI(eMaskBattleUI.VS_GRID_TAP)) return;
            if (Scene.Notices is { StampWindowIsOpened: true }) return; // the player cheers there
            if (FindClickedTarget(screenPosition) is { } target) SelectAttackTarget(target);
            else WalkTo(Scene.CalcClickedGrid(screenPosition));
        }

        private Unit? FindClickedTarget(Vector2 screenPosition)
        {
            if (mShateiGrid is null || Scene.mTouchController!.GetRectTransform is not { } area) return null;
            if (!area.ToLocal(screenPosition, out var point)) return null;
            point -= area.Rect.Min;
            var skill = Unit.GetAttackSkill()!;
            Unit? nearest = null;
            float best = GaugeReach;
            foreach (var figure in Scene.mTacticsUnits)
            {
                if (figure.Unit is not { } unit || figure.HPGaugeTransform is not { GameObject.ActiveInHierarchy: true } gauge) continue;
                if (!BattleCore.IsTargetUnitForGridMap(unit, mShateiGrid) || !Scene.Core.CheckSkillTarget(Unit, unit, skill)) continue;
                float distance = Vector2.Distance(gauge.AnchoredPosition, point);
                if (distance < best) (nearest, best) = (unit, distance);
            }
            return nearest;
        }

        private void WalkTo(IntVector2 goal)
        {
            var start = Scene.CalcCoord(mController.Transform.Position);
            if (goal == start || mController.IsPlayingFieldAction) return;
            var route = Scene.FindPath(Unit, start.x, start.y, goal.x, goal.y, Unit.DisableMoveGridHeight, mWalkableGrids);
            if (route is null || route.Length == 0) return;
            route[0] = mController.Transform.Position;
            mController.StartMove(route);
            if (!mRouteSet) HideShatei();
            mRouteSet = true;
            mGridSnapping = false;
            mSteering.Head(goal.x, goal.y);
            SendDestination(true);
        }
    }
}
