namespace VIDA;

[Wire]
public partial class JSON_GvGPartyUnit : Json_Unit
{
    public int hp;
}
