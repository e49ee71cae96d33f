namespace VIDA;

[Wire]
public partial class JSON_InitItem
{
    public string iname;
    public int num;
}
