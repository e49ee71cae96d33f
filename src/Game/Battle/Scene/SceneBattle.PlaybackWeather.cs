using System.Collections;

namespace VIDA;

// The weather lies over the picture of the map, under everything that the player reads.
public partial class SceneBattle
{
    private GameObject? GoWeatherEffect;

    /// <summary>The effect that was asked for last is there.</summary>
    internal bool IsSetWeatherEffect;

    /// <summary>The effect that was there last has gone.</summary>
    internal bool IsStoppedWeatherEffect = true;

    public GameObject? GetWeatherEffectAttach() => mGoWeatherAttach.OrNull();

    public IEnumerator SetWeatherEffect(WeatherData? wd)
    {
        IsSetWeatherEffect = false;
        if (wd?.WeatherParam.Effect is { Length: > 0 } name)
        {
            var request = AssetManager.LoadAsync<GameObject>(AssetPath.WeatherEffect(name));
            while (request is { isDone: false }) yield return null;
            if (request?.asset is GameObject template)
            {
                GoWeatherEffect = Objects.Copy(template);
                var parent = mGoWeatherAttach.OrNull()?.Transform ?? OverlayCanvas?.Transform;
                if (parent is not null) GoWeatherEffect.Transform.SetParent(parent, keepWorld: false);
                GoWeatherEffect.SetActive(true);
                if (GoWeatherEffect.Get<CanvasGroup>() is { } group) group.Alpha = 1;
            }
        }
        IsSetWeatherEffect = true;
    }

    /// <summary>Fades the effect out, or takes it away at once.</summary>
    public IEnumerator StopWeatherEffect(bool is_immidiate)
    {
        var effect = GoWeatherEffect.OrNull();
        GoWeatherEffect = null; // the next weather may put its own here while this one fades
        if (!is_immidiate && effect?.Get<CanvasGroup>() is { } group)
        {
            IsStoppedWeatherEffect = false;
            for (float left = GameSettings.Instance.Quest.WeatherEffectChangeTime; left > 0; left -= Clock.Delta)
            {
                group.Alpha = Math.Min(left, 1);
                yield return null;
            }
        }
        if (effect is not null) Objects.Destroy(effect);
        IsStoppedWeatherEffect = true;
    }

    /// <summary>A weather has ended.</summary>
    public void ForceStopWeatherEffect(bool is_immidiate)
    {
        if (WeatherData.CurrentWeatherData is not null && mBattle is { } battle) WeatherData.DeleteAllWeather(battle.AllUnits);
        StartTask(StopWeatherEffect(is_immidiate));
        ReflectWeatherInfo();
    }

    public void ReflectWeatherInfo(WeatherData? wd = null) =>
        GameObjectID.FindGameObject<WeatherInfo>(mBattleUI.OrNull()?.WeatherInfoID)?.Refresh(wd ?? WeatherData.CurrentWeatherData);

    public void EnableWeatherEffect(bool is_enable) => GameUtility.SetGameObjectActive(mGoWeatherAttach, is_enable);
}
