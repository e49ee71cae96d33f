namespace VIDA;

public partial class SceneBattle
{
    private partial class State_MapDead
    {
        /// <summary>One thing that happens while units die.</summary>
        private abstract class DirectionBase(SceneBattle scene, State_MapDead state, int priority)
        {
            protected readonly SceneBattle scene = scene;
            private Proc mProc;

            private enum Proc
            {
                PREPARE = 0,
                BEGIN = 1,
                MAIN = 2,
            }

            /// <summary>Waits for all lower ones.</summary>
            public int Priority => priority;

            /// <summary>Takes one step; whether there is more to do.</summary>
            public bool Update()
            {
                if (state.mList.Exists(other => other.Priority < priority)) return true;
                switch (mProc)
                {
                    case Proc.PREPARE:
                        OnPrepare();
                        mProc = Proc.BEGIN;
                        return true;
                    case Proc.BEGIN:
                        if (OnLoading()) return true;
                        OnBegin();
                        mProc = Proc.MAIN;
                        return true;
                    default:
                        return OnMain();
                }
            }

            protected virtual void OnPrepare()
            {
            }

            protected virtual bool OnLoading() => false;

            protected abstract void OnBegin();

            protected abstract bool OnMain();

            protected bool IsCameraFarFrom(Vector3 place) => scene.IsCameraMoving && GameUtility.CalcDistance2D(scene.mCameraTarget, place) >= Near;
        }

        /// <summary>Lets the camera see all of the given places.</summary>
        private sealed class Camera : DirectionBase
        {
            private readonly Vector3 m_Center;
            private readonly float m_Distance;

            public Camera(SceneBattle scene, State_MapDead state, int priority, Vector3[] targets) : base(scene, state, priority) =>
                scene.GetCameraTargetView(out m_Center, out m_Distance, targets);

            protected override void OnBegin()
            {
                scene.InterpCameraDistance(m_Distance);
                scene.InterpCameraTarget(m_Center);
            }

            protected override bool OnMain() => IsCameraFarFrom(m_Center);
        }

        private class Dead : DirectionBase
        {
            protected readonly TacticsUnitController controller;
            private readonly Unit unit;
            private readonly bool isRevival;

            public Dead(SceneBattle scene, State_MapDead state, int priority, TacticsUnitController controller, bool isRevival) : base(scene, state, priority)
            {
                (this.controller, unit, this.isRevival) = (controller, controller.Unit!, isRevival);
                controller.ReflectDispModel();
                controller.LoadDeathAnimation(TacticsUnitController.DeathAnimationTypes.Normal);
            }

            public Vector3 Place => controller.Transform.Position;

            protected override bool OnLoading() => controller && controller.IsLoading;

            protected override void OnBegin()
            {
                if (!isRevival) scene.OnUnitDeath(unit);
                scene.mTacticsUnits.Remove(controller);
                if (!controller) return;
                controller.PlayDead();
                controller.ShowHPGauge(false);
                controller.ShowVersusCursor(false);
            }

            protected override bool OnMain() => controller;
        }

        /// <summary>Somebody whose time has run out: first one sees the last count.</summary>
        private sealed class CameraForcus(SceneBattle scene, State_MapDead state, int priority, TacticsUnitController controller, bool isRevival)
            : Dead(scene, state, priority, controller, isRevival)
        {
            private const float CountTime = 1;

            private bool mIsCounting;

            protected override void OnPrepare()
            {
                scene.RestoreCameraDistance();
                scene.InterpCameraTarget(controller);
            }

            protected override bool OnLoading()
            {
                if (!controller) return false;
                if (controller.IsLoading) return true;
                if (mIsCounting) return controller.IsDeathSentenceCountDownPlaying();
                if (IsCameraFarFrom(controller.Transform.Position)) return true;
                controller.DeathSentenceCountDown(true, CountTime);
                return mIsCounting = true;
            }
        }

        /// <summary>A chest that opens where somebody carried one.</summary>
        private sealed class TreasureDrop : DirectionBase
        {
            private readonly Unit.UnitDrop m_Drop;
            private readonly TreasureBox? m_TreasureBox;

            public TreasureDrop(SceneBattle scene, State_MapDead state, int priority, Unit owner, Vector3 place) : base(scene, state, priority)
            {
                m_Drop = owner.Drop!;
                owner.BeginDropDirection();
                if (!scene.mTreasureBoxTemplate) return;
                m_TreasureBox = Objects.Copy(scene.mTreasureBoxTemplate!);
                m_TreasureBox.owner = owner;
                m_TreasureBox.Transform.SetParent(scene.Transform);
                m_TreasureBox.Transform.Position = place;
                m_TreasureBox.GameObject.SetActive(false);
            }

            protected override void OnBegin()
            {
                var item = m_Drop.items.FindLast(static item => !Unit.DropItem.IsNullOrEmpty(item));
                if (item is not null) scene.AddTreasureCount(1);
                if (!m_TreasureBox) return;
                m_TreasureBox!.GameObject.SetActive(true);
                m_TreasureBox.Open(item, scene.mTreasureDropTemplate, m_Drop.gold, scene.mTreasureGoldTemplate);
            }

            protected override bool OnMain() => m_TreasureBox;
        }
    }
}
