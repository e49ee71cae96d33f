namespace VIDA;

public partial class WeatherParam
{
}
