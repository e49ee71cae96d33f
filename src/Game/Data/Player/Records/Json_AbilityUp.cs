namespace VIDA;

[Wire]
public partial class Json_AbilityUp
{
    public int num;
    public long at;
}
