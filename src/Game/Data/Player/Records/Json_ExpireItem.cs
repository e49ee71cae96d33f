namespace VIDA;

public partial class Json_ExpireItem
{
    public string iname;
    public int num;
}
