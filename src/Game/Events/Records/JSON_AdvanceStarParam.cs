/*
 * Wire record that groups advance star rewards under one name.
 */
namespace VIDA;

[Wire]
public partial class JSON_AdvanceStarParam
{
    public string iname;
    public JSON_AdvanceStarRewardParam[] stars;
}
