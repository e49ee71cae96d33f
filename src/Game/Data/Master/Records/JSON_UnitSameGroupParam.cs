namespace VIDA;

[Wire]
public partial class JSON_UnitSameGroupParam
{
    [Words] public string name;
    public string[] units;
}
