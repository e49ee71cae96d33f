/*
 * Wire record that gives a set of genesis rewards its name.
 */
namespace VIDA;

[Wire]
public partial class JSON_GenesisRewardParam
{
    public string iname;
    public JSON_GenesisRewardDataParam[] rewards;
}
