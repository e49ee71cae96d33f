/*
 * Refers to one condition by a type number and a name.
 */
namespace VIDA;

[Wire]
public partial class JSON_TobiraConditionParam
{
    public int conds_type;
    public string conds_iname;
}
