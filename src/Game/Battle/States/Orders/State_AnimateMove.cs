namespace VIDA;

public partial class SceneBattle
{
    /// <summary>Plays back a unit's way. A figure that its player steered is there already.</summary>
    private class State_AnimateMove : State<SceneBattle>
    {
        private Unit mMovingUnit = null!;
        private TacticsUnitController? mController;
        private bool mMoveUnit;
        private float mWaitCount = 1;

        public override void Begin(SceneBattle self)
        {
            var log = (LogMapMove)self.Core.Logs.Peek!;
            mMovingUnit = log.self;
            mController = self.FindUnitController(mMovingUnit);
            if (mController) mController!.WalkableField = self.CreateCurrentAccessMap();
            mMoveUnit = mController && (log.auto || mMovingUnit.IsUnitFlag(EUnitFlag.ForceMoved) ||
                self.Core.IsMultiPlay && !self.Core.IsUnitAuto(mMovingUnit) && self.Core.EntryBattleMultiPlayTimeUp);
            if (mMoveUnit && self.CalcCoord(mController!.CenterPosition) == new IntVector2(mMovingUnit.x, mMovingUnit.y) &&
                mController.CalcUnitDirectionFromRotation() == mMovingUnit.Direction) mMoveUnit = false;
            self.m_UpdateCamera = false;
            if (Overview(self) is { isDisp: true } overview) overview.SetDisp(false);
            if (mMoveUnit)
            {
                self.ShowWalkableGrids(self.CreateCurrentAccessMap(), GRIDLAYER_MOVABLE);
                // After a shot the view is still with whom it has hit.
                self.InterpCameraTarget(mController);
                self.RestoreCameraDistance();
            }
            else while (IsNext(self)) self.RemoveLog();
        }

        public override void Update(SceneBattle self)
        {
            if (mMoveUnit && mWaitCount > 0)
            {
                mWaitCount -= GameSettings.Instance.AiUnit_MoveWait * Clock.Delta;
                if (mWaitCount > 0) return;
                self.m_UpdateCamera = false;
                Move(self);
            }
            if (mController is { isIdle: false })
            {
                self.OnGimmickUpdate();
                return;
            }
            self.ResetCameraTarget();
            self.m_UpdateCamera = true;
            if (self.Core.Logs.Peek is not LogMapMove && Overview(self) is { isDisp: false } overview) overview.SetDisp(true);
            if (self.Core.Logs.Num == 0) self.GotoMapCommand();
            else self.GotoState<State_WaitForLog>();
        }

        private static BattleCameraFukan? Overview(SceneBattle self) =>
            GameObjectID.FindGameObject<BattleCameraFukan>(self.mBattleUI.OrNull()?.FukanCameraID);

        private bool IsNext(SceneBattle self) => self.Core.Logs.Peek is LogMapMove next && next.self == mMovingUnit;

        private void Move(SceneBattle self)
        {
            List<Vector3> route = [];
            while (IsNext(self))
            {
                var log = (LogMapMove)self.Core.Logs.Peek!;
                route.Add(self.CalcGridCenter(log.ex, log.ey));
                self.RemoveLog();
            }
            float seconds = mController!.StartMove([.. route]);
            if (Camera.Main is not { } camera) return;
            var view = camera.Transform;
            ObjectAnimator.Get(camera).AnimateTo(view.Position + route[^1] - route[0], view.Rotation, seconds, ObjectAnimator.CurveType.EaseInOut);
        }
    }
}
