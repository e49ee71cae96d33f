/*
 * Wire record that groups genesis star rewards under one name.
 */
namespace VIDA;

[Wire]
public partial class JSON_GenesisStarParam
{
    public string iname;
    public JSON_GenesisStarRewardParam[] stars;
}
