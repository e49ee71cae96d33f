/*
 * Wire record that gives a set of advance rewards its name.
 */
namespace VIDA;

[Wire]
public partial class JSON_AdvanceRewardParam
{
    public string iname;
    public JSON_AdvanceRewardDataParam[] rewards;
}
