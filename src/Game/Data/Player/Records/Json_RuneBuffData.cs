namespace VIDA;

[Wire]
public partial class Json_RuneBuffData
{
    public string iname;
    public int val;
    public int slot;
}
