namespace VIDA;

[Wire]
public partial class Json_Stamina
{
    public int pt;
    public int max;
    public long at;
}
