/*
 * Carries a mission, whose type comes with a text and a number value.
 */
namespace VIDA;

[Wire]
public partial class JSON_VersusRankMissionParam
{
    public string iname;
    public string name;
    public string expr;
    public int type;
    public string sval;
    public int ival;
    public string reward_id;
}
