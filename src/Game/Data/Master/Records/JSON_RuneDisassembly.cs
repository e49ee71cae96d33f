namespace VIDA;

[Wire]
public partial class JSON_RuneDisassembly
{
    public string success_item;
    public int success_num;
    public string great_item;
    public int great_num;
    public string super_item;
    public int super_num;
}
