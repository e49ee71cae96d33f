namespace VIDA;

/// <summary>Explains the weather that is bound above it.</summary>
public class WeatherTooltip : HoverTooltip
{
    protected override float Beside => PosUpOffset;

    protected override string? Describe() =>
        DataSource.FindDataOfClass<WeatherParam>(GameObject, null) is { } weather ? LocalizedText.Get("quest.WEATHER_DESC", weather.Name, weather.Expr) : null;
}
