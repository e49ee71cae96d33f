namespace VIDA;

[Wire]
public partial class Json_Premium
{
    public int pt;
    public long expired_at;
}
