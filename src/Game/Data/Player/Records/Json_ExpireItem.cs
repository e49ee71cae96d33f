namespace VIDA;

[Wire]
public partial class Json_ExpireItem
{
    public string iname;
    public int num;
}
