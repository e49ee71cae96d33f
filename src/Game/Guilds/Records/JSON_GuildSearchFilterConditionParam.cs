/*
 * Carries one choice of a search filter, as a value or a range.
 */
namespace VIDA;

[Wire]
public partial class JSON_GuildSearchFilterConditionParam
{
    [Words] public string name;
    public int sval;
    public int sval_min;
    public int sval_max;
}
