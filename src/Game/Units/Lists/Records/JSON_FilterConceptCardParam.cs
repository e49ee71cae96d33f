/*
 * Carries one row of concept card filters together with its conditions.
 */
namespace VIDA;

[Wire]
public partial class JSON_FilterConceptCardParam
{
    public string iname;
    public string tab_name;
    public string name;
    public int filter_type;
    public JSON_FilterConceptCardConditionParam[] cnds;
}
