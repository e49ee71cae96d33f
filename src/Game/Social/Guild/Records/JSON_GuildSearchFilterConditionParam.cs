/*
 * Names one guild search condition and carries its value, minimum and maximum.
 */
namespace VIDA;

[Wire]
public partial class JSON_GuildSearchFilterConditionParam
{
    public string name;
    public int sval;
    public int sval_min;
    public int sval_max;
}
