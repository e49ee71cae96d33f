namespace VIDA;

public partial class SceneBattle
{
    /// <summary>Plays back a unit's way. A figure that its player steered is there already.</summary>
    private class State_AnimateMove : State<SceneBattle>
    {
        private Unit mMovingUnit = null!;
        private TacticsUnitController? mController;
        private bool mMoveUnit;
        private float mWaitCount = 1, mElapsed, mDuration;
        private Vector3 mStartPosition, mEndPosition;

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
            self.m_UpdateCamera = true;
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
                Move(self);
            }
            if (mController is { isIdle: false })
            {
                self.OnGimmickUpdate();
                if (mMoveUnit) Accompany(self);
                return;
            }
            if (mMoveUnit) self.SetCameraTarget(mEndPosition);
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
            (mStartPosition, mEndPosition) = (self.m_CameraPosition, route[^1] + BigUnitHeight(mController!));
            mDuration = mController!.StartMove([.. route]);
        }

        // Straight to the end of the way, so that the view doesn't go round corners and up and down steps.
        private void Accompany(SceneBattle self)
        {
            mElapsed += Clock.Delta;
            float share = mElapsed < mDuration ? ObjectAnimator.CurveType.EaseInOut.Evaluate(mElapsed / mDuration) : 1;
            self.SetCameraTarget(Vector3.Lerp(mStartPosition, mEndPosition, share));
        }
    }
}
