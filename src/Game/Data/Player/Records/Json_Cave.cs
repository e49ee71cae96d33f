namespace VIDA;

[Wire]
public partial class Json_Cave
{
    public int pt;
    public long at;
}
