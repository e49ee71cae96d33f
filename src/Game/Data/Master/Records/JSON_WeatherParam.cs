namespace VIDA;

[Wire]
public partial class JSON_WeatherParam
{
    public string iname;
    public string name;
    public string expr;
    public string icon;
    public string effect;
    public int ch_cl;
    public int is_dead_del;
    public int is_not_overwrite;
    public JSON_WeatherDetailParam[] details;
}
