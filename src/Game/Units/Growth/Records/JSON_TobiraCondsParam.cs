/*
 * Lists the conditions that belong to one unit and tobira category.
 */
namespace VIDA;

[Wire]
public partial class JSON_TobiraCondsParam
{
    public string unit_iname;
    public int category;
    public JSON_TobiraConditionParam[] conds;
}
