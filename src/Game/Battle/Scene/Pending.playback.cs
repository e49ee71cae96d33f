namespace VIDA;

// What the playback needs of others; whoever lands one of these deletes it here.
public partial class WeatherInfo : Component
{
    public void Refresh(WeatherData? wd)
    {
    }
}
