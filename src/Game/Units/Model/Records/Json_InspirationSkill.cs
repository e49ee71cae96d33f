/*
 * Carries one inspiration skill's state; is_set travels as an integer.
 */
namespace VIDA;

[Wire]
public partial class Json_InspirationSkill
{
    public long iid;
    public int slot;
    public string iname;
    public int level;
    public int is_set;
}
