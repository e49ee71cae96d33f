namespace VIDA;

[Wire]
public partial class JSON_RuneSetEffState
{
    public int type;
    public int calc;
    public int vone;
}
