/*
 * One mission's progress as a single number, not a list.
 */
namespace VIDA;

[Wire]
public partial class Json_Trophy
{
    public string iname;
    public int type;
    public int current_prog;
}
