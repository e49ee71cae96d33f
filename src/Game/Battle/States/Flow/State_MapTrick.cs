using System.Collections;

namespace VIDA;

public partial class SceneBattle
{
    /// <summary>A trap goes off: first its looks on all whom it touches, then what it does to them.</summary>
    private class State_MapTrick : State<SceneBattle>
    {
        private readonly List<(TacticsUnitController Figure, LogMapTrick.TargetInfo Info)> mTouched = [];
        private readonly List<GameObject?> mEffects = [];
        private readonly List<GameObject?> mPopups = [];
        private IEnumerator? mPlay;
        private bool mIsDamaged;

        public override void Begin(SceneBattle self)
        {
            if (self.Core.Logs.Peek is not LogMapTrick { TrickData: { } trick } log) return;
            foreach (var info in log.TargetInfoLists)
                if (self.FindUnitController(info.Target) is { } figure) mTouched.Add((figure, info));
            if (mTouched.Count == 0) return;
            string effect = trick.TrickParam.EffectName;
            var load = string.IsNullOrEmpty(effect) ? null : AssetManager.LoadAsync<GameObject>("MapGimmicks/" + effect);
            foreach (var (figure, info) in mTouched)
                if (info.Damage != 0) figure.LoadDamageAnimations();
            mPlay = Play(self, trick, load);
        }

        public override void Update(SceneBattle self)
        {
            if (mPlay?.MoveNext() == true) return;
            if (self.Core.Logs.Peek is LogMapTrick { TrickData: { } trick }) TrickData.CheckRemoveMarker(trick);
            self.RefreshJumpSpots();
            self.RemoveLog();
            if (mIsDamaged) self.GotoState<State_TriggerHPEvents>();
            else self.GotoState<State_WaitForLog>();
        }

        private IEnumerator Play(SceneBattle self, TrickData trick, LoadRequest? load)
        {
            if (load is not null)
            {
                while (!load.isDone) yield return null;
                if ((load.asset as GameObject).OrNull() is { } template)
                    foreach (var (figure, _) in mTouched) mEffects.Add(TacticsUnitController.createEffect(figure, template));
                float left = GameSettings.Instance.Quest.TrickEffectWaitMaxTime;
                do
                {
                    yield return null;
                    left -= Clock.Delta;
                }
                while (left > 0 && mEffects.Exists(static effect => effect));
            }
            if (!mTouched.Exists(static touched => touched.Info is not { Damage: 0, Heal: 0, KnockBackGrid: null })) yield break;
            while (mTouched.Exists(static touched => touched.Figure.IsLoading)) yield return null;
            foreach (var (figure, info) in mTouched) Act(self, trick, figure, info);
            do yield return null;
            while (mPopups.Exists(static popup => popup) || mTouched.Exists(static touched => touched.Figure.IsBusy));
            foreach (var (figure, _) in mTouched) figure.UnloadBattleAnimations();
        }

        private void Act(SceneBattle self, TrickData trick, TacticsUnitController figure, LogMapTrick.TargetInfo info)
        {
            if (info.Damage != 0)
            {
                mPopups.Add(self.PopupDamageNumber(figure, info.Damage, 0));
                figure.PlayDamage(HitReactionTypes.Normal);
                if (trick.CreateUnit is { } owner) GameManager.Instance.Player.OnDamageToEnemy(owner, info.Target, info.Damage);
                mIsDamaged = true;
            }
            else if (info.Heal != 0)
            {
                mPopups.Add(self.PopupHpHealNumber(figure, info.Heal, 0));
            }
            if (info.KnockBackGrid is null) return;
            figure.KnockBackGrid = info.KnockBackGrid;
            figure.PlayTrickKnockBack(false);
        }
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
