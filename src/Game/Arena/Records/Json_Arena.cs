/*
 * Carries three plain numbers; at is a long, the others ints.
 */
namespace VIDA;

[Wire]
public partial class Json_Arena
{
    public int num;
    public long at;
    public int cnt_resetcost;
}
