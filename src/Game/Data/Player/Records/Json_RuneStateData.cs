namespace VIDA;

public partial class Json_RuneStateData
{
    public Json_RuneBuffData basic;
    public Json_RuneBuffData[] evo;
}
