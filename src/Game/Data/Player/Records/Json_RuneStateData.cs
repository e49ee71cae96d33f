namespace VIDA;

[Wire]
public partial class Json_RuneStateData
{
    public Json_RuneBuffData basic;
    public Json_RuneBuffData[] evo;
}
