using System.Collections;

namespace VIDA;

public partial class SceneBattle
{
    /// <summary>A unit takes what lies on its cell.</summary>
    private class State_PickupGimmick : State<SceneBattle>
    {
        // What a buff can show as a change of; other kinds stay silent.
        private const ParamTypes FirstShown = ParamTypes.Atk, LastShown = ParamTypes.Mov;

        private TacticsUnitController? mUnitController;
        private TacticsUnitController? mGimmickController;
        private Unit.UnitDrop? mDrop;
        private MapPickup? mPickup;
        private DropItemEffect? mDropItemEffect;
        private LogMapEvent mLog;
        private bool mLoadFinished;
        private bool mItemDrop;

        public override void Begin(SceneBattle self)
        {
            mLog = (LogMapEvent)self.Core.Logs.Peek!;
            mUnitController = self.FindUnitController(mLog.self);
            if (!mUnitController)
            {
                self.RemoveLog();
                self.GotoState<State_WaitForLog>();
                return;
            }
            mLog.target.BeginDropDirection();
            self.m_UpdateCamera = true;
            self.SetCameraTarget(mUnitController);
            mDrop = mLog.target.Drop;
            mUnitController!.BeginLoadPickupAnimation();
            mGimmickController = self.FindUnitController(mLog.target);
            if (mGimmickController.OrNull() is not { } thing) return;
            thing.ResetScale();
            mItemDrop = mDrop is not null && mLog.target.CheckItemDrop();
            if (mItemDrop) self.AddTreasureCount(1);
            mPickup = thing.InChildren<MapPickup>(inactive: true);
            if (mPickup) mPickup!.OnPickup = () => OnPickupDone(self);
            thing.BeginLoadPickupAnimation();
            if (mItemDrop && mDrop!.items.Count > 0) PrepareItem(self, thing);
        }

        public override void Update(SceneBattle self)
        {
            if (mUnitController!.IsLoading || mGimmickController.OrNull() is { IsLoading: true }) return;
            if (!mLoadFinished)
            {
                mLoadFinished = true;
                if (mGimmickController) mGimmickController!.CollideGround = false;
                if (mLog.type == EEventType.Treasure)
                {
                    MySound.Instance.PlaySEOneShot("SE_0504");
                    MySound.Instance.PlaySEOneShot("SE_0501");
                }
                if (mGimmickController) mUnitController.PlayPickup(mGimmickController!.GameObject);
            }
            if (!mUnitController.isIdle) return;
            self.RemoveLog();
            self.FinishGimmickState();
        }

        public override void End(SceneBattle self)
        {
            if (!mUnitController) return;
            if (mPickup) mPickup!.OnPickup = null;
            if (mGimmickController.OrNull() is { } thing)
            {
                thing.PlayIdle();
                thing.UnloadPickupAnimation();
                thing.GameObject.SetActive(false);
            }
            self.RefreshUnitStatus(mLog.self);
            mLog.target.EndDropDirection();
        }

        private void PrepareItem(SceneBattle self, TacticsUnitController thing)
        {
            if (!self.mTreasureDropTemplate) return;
            mDropItemEffect = Objects.Copy(self.mTreasureDropTemplate!, thing.Transform.Position + (mPickup.OrNull()?.DropEffectOffset ?? default), Quaternion.Identity);
            mDropItemEffect.Transform.SetParent(self.OverlayCanvas.OrNull()?.Transform, keepWorld: false);
            mDropItemEffect.InChildren<IGameParameter>(inactive: true)?.UpdateValue();
            mDropItemEffect.GameObject.SetActive(false);
        }

        private void OnPickupDone(SceneBattle self)
        {
            if (mLog.self.Side != EUnitSide.Player || mGimmickController.OrNull() is not { } thing) return;
            if (mDrop is { gold: > 0 } && self.mTreasureGoldTemplate)
            {
                var coins = Objects.Copy(self.mTreasureGoldTemplate!, thing.Transform.Position, Quaternion.Identity);
                (coins.DropOwner, coins.Gold) = (mLog.target, mDrop.gold);
            }
            if (mDropItemEffect)
            {
                mDropItemEffect!.GameObject.SetActive(true);
                mDropItemEffect.DropOwner = mLog.target;
                mDropItemEffect.SetItem(mDrop!.items[^1]);
            }
            if (mDrop is { gems: > 0 }) self.StartTask(GemPramChangePopup(self, mUnitController!, mDrop.gems, mLog));
            thing.PlayTakenAnimation();
        }

        private static IEnumerator GemPramChangePopup(SceneBattle self, TacticsUnitController figure, int gems, LogMapEvent log)
        {
            self.PopupHpHealNumber(figure, gems);
            self.PopupJewels(figure.UIDispPosition, gems);
            yield return Effect(self.mMapAddGemEffectTemplate);
            if (log.heal > 0)
            {
                self.PopupHpHealNumber(figure, log.heal);
                yield return Effect(self.mAutoHealEffectTemplate);
            }
            if (!log.IsBuffEffect()) yield break;
            var last = Enum.GetValues<ParamTypes>().LastOrDefault(log.buff.CheckBit);
            if (last is >= FirstShown and <= LastShown) self.PopupParamChange(figure.CenterPosition, log.buff, log.debuff, 0);

            IEnumerator Effect(GameObject? template)
            {
                if (!template) yield break;
                var effect = Objects.Copy(template!, figure.CenterPosition, figure.Transform.Rotation);
                effect.RequireComponent<OneShotParticle>();
                while (effect) yield return WaitFor.EndOfFrame;
            }
        }
    }
}
