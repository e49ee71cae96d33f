/*
 * Groups reward entries under the iname that they share.
 */
namespace VIDA;

[Wire]
public partial class JSON_MultiTowerRewardParam
{
    public string iname;
    public JSON_MultiTowerRewardItem[] rewards;
}
