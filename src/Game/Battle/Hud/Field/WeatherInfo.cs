namespace VIDA;

/// <summary>Shows the weather while there is one.</summary>
public class WeatherInfo : Component
{
    public GameObject? GoWeatherInfo;

    public void Refresh(WeatherData? wd)
    {
        if (!GoWeatherInfo) return;
        GoWeatherInfo!.SetActive(wd is not null);
        if (wd is null) return;
        DataSource.Clear(GoWeatherInfo);
        DataSource.Bind(GoWeatherInfo, wd.WeatherParam);
        GameParameter.UpdateAll(GoWeatherInfo);
    }

    // Earlier than its start, which may come after the battle has told it the first weather.
    protected override void Awake() => GameUtility.SetGameObjectActive(GoWeatherInfo, false);
}
