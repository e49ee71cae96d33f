using System.Collections;

namespace VIDA;

public partial class SceneBattle
{
    /// <summary>A trap goes off: first its looks on all whom it touches, then what it does to them.</summary>
    private class State_MapTrick : State<SceneBattle>
    {
        private readonly List<TucMapTrick> mTucMapTrickLists = [];
        private readonly List<GameObject?> mGoEffectLists = [];
        private readonly List<GameObject?> mGoPopupLists = [];
        private IEnumerator? mPlay;
        private bool mIsDamaged;

        public override void Begin(SceneBattle self)
        {
            if (self.Core.Logs.Peek is not LogMapTrick { TrickData: { } trick } log) return;
            foreach (var info in log.TargetInfoLists)
                if (self.FindUnitController(info.Target) is { } figure) mTucMapTrickLists.Add(new(figure, info));
            if (mTucMapTrickLists.Count == 0) return;
            string effect = trick.TrickParam.EffectName;
            var load = string.IsNullOrEmpty(effect) ? null : AssetManager.LoadAsync<GameObject>("MapGimmicks/" + effect);
            foreach (var (figure, info) in mTucMapTrickLists)
                if (info.Damage != 0) figure.LoadDamageAnimations();
            mPlay = Play(self, trick, load);
        }

        public override void Update(SceneBattle self)
        {
            if (mPlay?.MoveNext() == true) return;
            self.mSkillNamePlate.OrNull()?.Close();
            if (self.Core.Logs.Peek is LogMapTrick { TrickData: { } trick }) TrickData.CheckRemoveMarker(trick);
            self.RefreshJumpSpots();
            self.RemoveLog();
            if (mIsDamaged) self.GotoState<State_TriggerHPEvents>();
            else self.GotoState<State_WaitForLog>();
        }

        private IEnumerator Play(SceneBattle self, TrickData trick, LoadRequest? load)
        {
            bool isFelt = mTucMapTrickLists.Exists(static touched => touched.mTargetInfo is not { Damage: 0, Heal: 0, FailCondition: 0, KnockBackGrid: null });
            // Whoever has just shot at somebody far away may stand outside the picture.
            var concerned = mTucMapTrickLists.ConvertAll(static touched => touched.mTargetInfo.Target);
            if (concerned.Exists(self.IsCovered))
            {
                self.FrameFigures(concerned, GameSettings.Instance.GameCamera_DefaultDistance);
                while (self.IsCameraMoving) yield return null;
            }
            // A number on somebody whom nobody has struck would be a riddle, and large figures hide what lies on the ground.
            if (isFelt) ShowName(self, trick);
            if (load is not null)
            {
                while (!load.isDone) yield return null;
                if ((load.asset as GameObject).OrNull() is { } template)
                    foreach (var (figure, _) in mTucMapTrickLists) mGoEffectLists.Add(TacticsUnitController.createEffect(figure, template));
                float left = GameSettings.Instance.Quest.TrickEffectWaitMaxTime;
                do
                {
                    yield return null;
                    left -= Clock.Delta;
                }
                while (left > 0 && mGoEffectLists.Exists(static effect => effect));
            }
            if (!isFelt) yield break;
            while (mTucMapTrickLists.Exists(static touched => touched.mController.IsLoading)) yield return null;
            foreach (var (figure, info) in mTucMapTrickLists) Act(self, trick, figure, info);
            ShowName(self, trick); // numbers close the plate, and some effects are too short for reading it
            do yield return null;
            while (mGoPopupLists.Exists(static popup => popup) || mTucMapTrickLists.Exists(static touched => touched.mController.IsBusy));
            foreach (var (figure, _) in mTucMapTrickLists) figure.UnloadBattleAnimations();
        }

        private void ShowName(SceneBattle self, TrickData trick)
        {
            var first = mTucMapTrickLists[0].mTargetInfo;
            var side = first.Target.Side;
            if (first.Damage != 0) side = side == EUnitSide.Player ? EUnitSide.Enemy : EUnitSide.Player;
            self.ShowSkillNamePlate(trick.TrickParam.Name, side, 1);
        }

        private void Act(SceneBattle self, TrickData trick, TacticsUnitController figure, LogMapTrick.TargetInfo info)
        {
            if (info.Damage != 0)
            {
                mGoPopupLists.Add(self.PopupDamageNumber(figure, info.Damage, 0));
                figure.PlayDamage(HitReactionTypes.Normal);
                if (trick.CreateUnit is { } owner) GameManager.Instance.Player.OnDamageToEnemy(owner, info.Target, info.Damage);
                mIsDamaged = true;
            }
            else if (info.Heal != 0)
            {
                mGoPopupLists.Add(self.PopupHpHealNumber(figure, info.Heal, 0));
            }
            if (info.FailCondition != 0) self.PopupConditionChange(figure.UIDispPosition, info.FailCondition);
            if (info.KnockBackGrid is null) return;
            figure.KnockBackGrid = info.KnockBackGrid;
            figure.PlayTrickKnockBack(false);
        }

        /// <summary>Somebody whom the trap touches, and what it does to them.</summary>
        private readonly record struct TucMapTrick(TacticsUnitController mController, LogMapTrick.TargetInfo mTargetInfo);
    }

    private class State_Weather : State<SceneBattle>
    {
        private const float BeforeChange = 0.5f;
        private bool mIsFinished = true;

        public override void Begin(SceneBattle self)
        {
            if (self.Core.Logs.Peek is not LogWeather { WeatherData: { } weather }) return;
            mIsFinished = false;
            self.StartTask(AsyncWeather(self, weather));
        }

        public override void Update(SceneBattle self)
        {
            if (!mIsFinished) return;
            self.RemoveLog();
            self.GotoState<State_WaitForLog>();
        }

        private IEnumerator AsyncWeather(SceneBattle self, WeatherData weather)
        {
            yield return WaitFor.Seconds(BeforeChange);
            yield return self.StopWeatherEffect(false);
            yield return self.SetWeatherEffect(weather);
            self.ReflectWeatherInfo(weather);
            yield return WaitFor.Seconds(GameSettings.Instance.Quest.WeatherEffectChangeTime);
            mIsFinished = true;
        }
    }
}
