namespace VIDA;

[Wire]
public partial class JSON_GrowParam
{
    public string type;
    public JSON_GrowCurve[] curve;
}
