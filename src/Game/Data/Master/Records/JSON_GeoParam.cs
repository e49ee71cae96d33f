namespace VIDA;

[Wire]
public partial class JSON_GeoParam
{
    public string iname;
    public string name;
    public int cost;
    public int stop;
}
