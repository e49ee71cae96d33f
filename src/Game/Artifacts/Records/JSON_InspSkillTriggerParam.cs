/*
 * Groups a list of JSON_TriggerData conditions under one name.
 */
namespace VIDA;

[Wire]
public partial class JSON_InspSkillTriggerParam
{
    public string iname;
    public JSON_TriggerData[] triggers;
}
