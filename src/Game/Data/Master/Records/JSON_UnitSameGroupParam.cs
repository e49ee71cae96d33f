namespace VIDA;

[Wire]
public partial class JSON_UnitSameGroupParam
{
    public string name;
    public string[] units;
}
