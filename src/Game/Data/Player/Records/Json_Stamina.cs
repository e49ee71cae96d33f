namespace VIDA;

public partial class Json_Stamina
{
    public int pt;
    public int max;
    public long at;
}
