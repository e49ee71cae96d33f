namespace VIDA;

public partial class Json_Cave
{
    public int pt;
    public long at;
}
