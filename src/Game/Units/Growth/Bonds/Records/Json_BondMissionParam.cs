/*
 * Raw form of a mission, with its rewards nested in the row.
 */
namespace VIDA;

[Wire]
public partial class Json_BondMissionParam
{
    public string iname;
    public string condition_str;
    public int condition_num;
    [Words] public string explanation;
    public Json_BondMissionRewardParam[] rewards;
}
