/*
 * Wire record of a quest's point rules, with variables nested and missions by name.
 */
namespace VIDA;

[Wire]
public partial class JSON_PointQuestParam
{
    public string quest_iname;
    public int skip_rate;
    public JSON_PointQuestVariables[] variables;
    public string mission_iname;
    public int action_num_method;
    public string unit;
}
