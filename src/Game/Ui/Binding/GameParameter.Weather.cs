/*
 * Fills the entries for weather and map effects: the mark asks the battle's current weather, while
 * names and icon come from bound data and fall back to the author's default.
 */
using static VIDA.ParameterTypes;

namespace VIDA;

// The weather and the ground of a battle.
public partial class GameParameter
{
    private static void AddWeather(ValueTable t)
    {
        t.When(BATTLE_UI_WTH_IS_ENABLE, static _ => WeatherData.CurrentWeatherData is not null);
        t.Text(BATTLE_UI_WTH_NAME, static p => p.Bound<WeatherParam>()?.Name);
        t.Text(ME_UI_NAME, static p => p.Bound<MapEffectParam>()?.Name);
        t.Add(BATTLE_UI_WTH_ICON, static p => p.LoadIconOrReset(p.Bound<WeatherParam>()?.Icon is { Length: > 0 } icon ? AssetPath.WeatherIcon(icon) : null));
    }
}
